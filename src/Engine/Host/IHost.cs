namespace Larkon.Engine;

/// <summary>Everything that a game needs of the machine. The desktop host has a window; the headless one is for tests.</summary>
public interface IHost
{
    ITimeSource Time { get; }

    DeviceInfo Device { get; }

    ISoundDevice Sound { get; }

    string Clipboard { get; set; }

    /// <summary>Hands over what the player did since the last call, in order, and forgets it.</summary>
    void TakeInput(List<InputEvent> into);

    /// <summary>Tells where text is being typed, so that composed characters appear there; none ends the typing.</summary>
    void TypeAt(Rect? field);

    /// <summary>Opens an address in the system's browser.</summary>
    void Open(Uri address);

    void Quit();
}

/// <summary>What the program reports about the machine.</summary>
public sealed record DeviceInfo(string Model, string System, string Graphics);
