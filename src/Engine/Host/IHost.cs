namespace Larkon.Engine;

/// <summary>What a game needs from the machine. The desktop host has a window; the headless one is for tests.</summary>
public interface IHost
{
    ITimeSource Time { get; }

    DeviceInfo Device { get; }

    ISoundDevice Sound { get; }

    string Clipboard { get; set; }

    /// <summary>Adds what the player did since the last call to the list, in order.</summary>
    void TakeInput(List<InputEvent> into);

    /// <summary>Tells the system where text is being typed, so that it shows composed characters there; null ends the typing.</summary>
    void TypeAt(Rect? field);

    /// <summary>Opens an address in the system's browser.</summary>
    void Open(Uri address);

    void Quit();
}

/// <summary>What the program reports about the machine.</summary>
public sealed record DeviceInfo(string Model, string System, string Graphics);
