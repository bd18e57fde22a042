using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>
/// A native window with sound and input, and the loop that runs a game in it. A process can have one window at a time. Everything happens on the thread that
/// calls <see cref="Run"/>.
/// </summary>
public sealed class DesktopHost : IHost, IDisposable
{
    /// <summary>Prepares the window. <see cref="Run"/> opens it.</summary>
    /// <param name="size">In pixels of the screen; null for a size that suits the screen.</param>
    /// <exception cref="NoWindowException">This machine has no usable screen.</exception>
    public DesktopHost(Vector2? size, bool fullScreen = false)
    {
        NativeMemory.GiveBackWhatIsFreed();
        Window = NativeWindow.Prepare(size, fullScreen);
    }

    internal NativeWindow Window { get; }

    /// <summary>The game in the window. It can be replaced at any time.</summary>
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

    /// <summary>Raised after each frame, with the commands that are now in the window.</summary>
    public event FramePainted? Painted
    {
        add => Window.Painted += value;
        remove => Window.Painted -= value;
    }

    /// <summary>Opens the window and runs the game until it quits.</summary>
    /// <param name="start">Called when the window is open, to create the game.</param>
    /// <exception cref="NoWindowException">This machine has no usable graphics.</exception>
    public void Run(Action start) => Window.Run(start);

    /// <summary>Sets the window's icon in the task bar.</summary>
    public void SetIcon(Texture picture) => Sdl.SetIcon(Window.Window.Handle, picture.Read());

    /// <summary>Sets the picture for the borders of a window with another shape than the screen. Its left edge is next to the screen.</summary>
    public void SurroundWith(Texture board) => Window.SurroundWith(board);

    /// <summary>The present content of the window.</summary>
    public Pixels Capture() => Window.Capture();

    /// <summary>Saves the present content of the window as a PNG file.</summary>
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

public delegate void FramePainted(ReadOnlySpan<DrawCommand> commands);

/// <summary>No window can be opened. The message is that of the window library if it has one, because that usually names the cause.</summary>
public sealed class NoWindowException(Exception cause)
    : Exception(Sdl.LastError is { Length: > 0 } reason ? reason : cause.GetBaseException().Message, cause);
