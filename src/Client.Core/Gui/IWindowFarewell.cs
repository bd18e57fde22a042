namespace Larkon.Client;

/// <summary>A component of a window that does something before the window closes, such as sliding out.</summary>
public interface IWindowFarewell
{
    /// <summary>Called at each request to close the window. True keeps it open for now; the component later closes it itself, and then returns false.</summary>
    bool Delays();
}
