namespace Larkon.Client;

/// <summary>A behaviour on a window that wants to do something before it closes, such as sliding out.</summary>
public interface IWindowFarewell
{
    /// <summary>
    /// Asked at each request to close. True holds the window back; the behaviour then closes it itself and answers false.
    /// </summary>
    bool Delays();
}
