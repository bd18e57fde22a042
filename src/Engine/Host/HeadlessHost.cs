/*
 * Keeps in memory what a real machine would do: Put queues input until the game's step collects it
 * through TakeInput, while opened addresses and the wish to quit are only recorded for inspection.
 */
namespace Larkon.Engine;

/// <summary>A host without window, sound and player. Tests advance its clock and add the input.</summary>
public sealed class HeadlessHost : IHost, ISoundDevice
{
    readonly List<InputEvent> waiting = [];

    public ManualTime Clock { get; } = new(new DateTime(2026, 1, 1, 12, 0, 0));

    public ITimeSource Time => Clock;

    public DeviceInfo Device { get; } = new("Headless", "None", "None");

    public ISoundDevice Sound => this;

    public string Clipboard { get; set; } = "";

    public List<Uri> Opened { get; } = [];

    public bool HasQuit { get; private set; }

    public void Put(InputEvent input) => waiting.Add(input);

    public void TakeInput(List<InputEvent> into)
    {
        into.AddRange(waiting);
        // Otherwise the next step would get the same events again.
        waiting.Clear();
    }

    public void TypeAt(Rect? field)
    {
    }

    public void Open(Uri address) => Opened.Add(address);

    public void Quit() => HasQuit = true;

    /// <summary>
    /// Nothing is played, so there is no sound to hand back.
    /// </summary>
    IPlayingSound? ISoundDevice.Play(SoundClip clip, float volume, bool loop) => null;
}
