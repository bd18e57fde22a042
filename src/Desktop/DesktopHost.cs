using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>
/// A native window with sound and input, and the loop that keeps a game going in it. A process can hold one at a time; everything
/// happens on the thread that calls <see cref="Run"/>.
/// </summary>
public sealed class DesktopHost : IHost, IDisposable
{
    /// <summary>Prepares the window. It opens with <see cref="Run"/>.</summary>
    /// <param name="size">In the screen's own dots; without one the window takes a good part of it.</param>
    /// <exception cref="NoWindowException">This machine has no usable screen.</exception>
    public DesktopHost(Vector2? size, bool fullScreen = false)
    {
        NativeMemory.GiveBackWhatIsFreed();
        Window = NativeWindow.Prepare(size, fullScreen);
    }

    internal NativeWindow Window { get; }

    /// <summary>What is played in the window. It may be exchanged at any time.</summary>
    public Game? Game
    {
        get => Window.Game;
        set => Window.Game = value;
    }

    public ITimeSource Time => Window.Time;

    public DeviceInfo Device => new(RuntimeInformation.OSArchitecture.ToString(), RuntimeInformation.OSDescription, Window.Graphics);

    public ISoundDevice Sound => Window.Sound;

    /// <summary>Whether every picture that is drawn now has been unpacked.</summary>
    public bool IsComplete => Window.IsComplete;

    public string Clipboard
    {
        get => Sdl.GetClipboardText();
        set => Sdl.SetClipboardText(value);
    }

    /// <summary>Raised after each picture, with the commands that are now in the Window.</summary>
    public event PicturePainted? Painted
    {
        add => Window.Painted += value;
        remove => Window.Painted -= value;
    }

    /// <summary>Opens the window and plays until somebody quits.</summary>
    /// <param name="start">Runs once the window stands: the place to make the game.</param>
    /// <exception cref="NoWindowException">This machine has no usable graphics.</exception>
    public void Run(Action start) => Window.Run(start);

    /// <summary>Gives the window a picture for the task bar.</summary>
    public void SetIcon(Texture picture) => Sdl.SetIcon(Window.Window.Handle, picture.Read());

    /// <summary>Puts a board beside the screen where the window has another shape, its left edge against the picture.</summary>
    public void SurroundWith(Texture board) => Window.SurroundWith(board);

    /// <summary>What stands in the window now.</summary>
    public Pixels Capture() => Window.Capture();

    /// <summary>Writes what stands in the window as a PNG file.</summary>
    public void Save(string file) => Window.Save(file);

    public void TakeInput(List<InputEvent> into) => Window.Input.Take(into);

    public void TypeAt(Rect? field) => Window.TypeAt(field);

    public void Open(Uri address)
    {
        if (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp)
        {
            Log.Warning($"'{address}' is not a web address and was not opened.");
            return;
        }
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception failure) when (failure is System.ComponentModel.Win32Exception or PlatformNotSupportedException)
        {
            Log.Warning($"No browser for '{address}': {failure.Message}");
        }
    }

    public void Quit() => Window.Exit();

    public void Dispose() => Window.Dispose();
}

public delegate void PicturePainted(ReadOnlySpan<DrawCommand> commands);

/// <summary>No window can be opened here. The window library often knows better why than whoever has failed without it.</summary>
public sealed class NoWindowException(Exception cause)
    : Exception(Sdl.LastError is { Length: > 0 } reason ? reason : cause.GetBaseException().Message, cause);
