using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Larkon.Desktop;

/// <summary>What the window library can do beyond the graphics framework: all input events in their order, the clipboard, and composed text.</summary>
static unsafe partial class Sdl
{
    const string Library = "SDL2";

    [ModuleInitializer]
    internal static void FindLibrary() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, Load);

    [LibraryImport(Library, EntryPoint = "SDL_SetHint", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetHint(string name, string value);

    /// <summary>The system that shows the windows: "x11", "wayland", "windows" or "cocoa"; "offscreen" or "dummy" if they are invisible.</summary>
    public static string VideoDriver => Marshal.PtrToStringUTF8(GetVideoDriver()) ?? "";

    /// <summary>The message of the last error; empty for none.</summary>
    public static string LastError => Marshal.PtrToStringUTF8(GetError()) ?? "";

    /// <summary>Whether a window is neither hidden nor minimized.</summary>
    public static bool IsVisible(nint window) => (GetWindowFlags(window) & (WindowHidden | WindowMinimized)) == 0;

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, SdlEvent*, int> watch, nint state);

    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static partial void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, SdlEvent*, int> watch, nint state);

    [LibraryImport(Library, EntryPoint = "SDL_StartTextInput")]
    public static partial void StartTextInput();

    [LibraryImport(Library, EntryPoint = "SDL_StopTextInput")]
    public static partial void StopTextInput();

    [LibraryImport(Library, EntryPoint = "SDL_SetTextInputRect")]
    public static partial void SetTextInputRect(in SdlRect rect);

    [LibraryImport(Library, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetClipboardText(string text);

    /// <summary>The part of the pointer's screen that no panel covers, or all of that screen if the system doesn't tell. Empty if it tells neither.</summary>
    public static SdlRect FreeRoom
    {
        get
        {
            _ = GetGlobalMouseState(out var x, out var y);
            var screen = GetPointDisplayIndex(new SdlPoint(x, y));
            if (GetDisplayUsableBounds(screen, out var free) == 0 && free is { Width: > 0, Height: > 0 })
                return free;
            return GetDisplayBounds(screen, out var whole) == 0 ? whole : default;
        }
    }

    /// <summary>Shows a message and waits until it is closed. It needs a screen, but no window. Without a screen nothing happens.</summary>
    public static void ShowMessage(string title, string text, bool isFault)
    {
        const uint error = 0x10, information = 0x40;
        try
        {
            _ = ShowSimpleMessageBox(isFault ? error : information, title, text, 0);
        }
        catch (DllNotFoundException)
        {
            // The library itself is what is missing.
        }
    }

    /// <summary>Sets a window's icon in the system's task bar.</summary>
    public static void SetIcon(nint window, in Engine.Pixels pixels)
    {
        const uint redGreenBlueOpacity = 0x16762004;
        fixed (byte* data = pixels.Data)
        {
            var surface = CreateSurface(data, pixels.Width, pixels.Height, 32, pixels.Width * 4, redGreenBlueOpacity);
            SetWindowIcon(window, surface);
            FreeSurface(surface);
        }
    }

    public static string GetClipboardText()
    {
        var text = GetClipboard();
        try
        {
            return Marshal.PtrToStringUTF8(text) ?? "";
        }
        finally
        {
            Free(text);
        }
    }

    const uint WindowHidden = 0x8, WindowMinimized = 0x40;

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    private static partial uint GetWindowFlags(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_GetError")]
    private static partial nint GetError();

    [LibraryImport(Library, EntryPoint = "SDL_GetGlobalMouseState")]
    private static partial uint GetGlobalMouseState(out int x, out int y);

    [LibraryImport(Library, EntryPoint = "SDL_GetPointDisplayIndex")]
    private static partial int GetPointDisplayIndex(in SdlPoint point);

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayBounds")]
    private static partial int GetDisplayBounds(int display, out SdlRect bounds);

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayUsableBounds")]
    private static partial int GetDisplayUsableBounds(int display, out SdlRect bounds);

    [LibraryImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int ShowSimpleMessageBox(uint flags, string title, string message, nint window);

    [LibraryImport(Library, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint GetVideoDriver();

    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    private static partial nint GetClipboard();

    [LibraryImport(Library, EntryPoint = "SDL_CreateRGBSurfaceWithFormatFrom")]
    private static partial nint CreateSurface(byte* pixels, int width, int height, int depth, int pitch, uint format);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowIcon")]
    private static partial void SetWindowIcon(nint window, nint surface);

    [LibraryImport(Library, EntryPoint = "SDL_FreeSurface")]
    private static partial void FreeSurface(nint surface);

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    private static partial void Free(nint memory);

    static nint Load(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != Library)
            return 0;
        var file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        return NativeLibrary.Load(file, assembly, path);
    }
}

readonly record struct SdlPoint(int X, int Y);

readonly record struct SdlRect(int X, int Y, int Width, int Height);

enum SdlEventType : uint
{
    Window = 0x200, KeyDown = 0x300, KeyUp = 0x301, Composing = 0x302, Text = 0x303,
    PointerMoved = 0x400, ButtonDown = 0x401, ButtonUp = 0x402, Wheel = 0x403,
}

enum SdlWindowEvent : byte { Exposed = 3, PointerLeft = 11, FocusLost = 13 }

/// <summary>An event of the library. Each type of event has its own fields in the same memory.</summary>
[StructLayout(LayoutKind.Explicit, Size = 56)]
unsafe struct SdlEvent
{
    [FieldOffset(0)] public SdlEventType Type;
    [FieldOffset(12)] public SdlWindowEvent Window;
    [FieldOffset(12)] public fixed byte Text[32];
    [FieldOffset(13)] public byte Repeat;
    [FieldOffset(16)] public int Scancode;
    [FieldOffset(16)] public byte Button;
    [FieldOffset(20)] public int Keycode;
    [FieldOffset(20)] public int X;
    [FieldOffset(24)] public int Y;
    [FieldOffset(32)] public float Wheel;
}
