using System.Numerics;
using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>The native window. It runs the game at sixty steps a second, and paints the commands that the game has recorded.</summary>
sealed class NativeWindow : Xna.Game
{
    const double LongestWait = 0.25;

    readonly Xna.GraphicsDeviceManager graphics;
    readonly Rect place;
    readonly Pacer pacer = new();
    readonly Tempo tempo = new();
    readonly Canvas canvas = new();
    Painter? painter;
    Stage? stage;
    Action? start;
    double? waitingSince;
    bool pointsAtText;

    NativeWindow(Vector2? wanted, bool fullScreen)
    {
        if (Sdl.VideoDriver is "" or "offscreen" or "dummy")
            throw new PlatformNotSupportedException("There is no screen.");
        var room = Sdl.FreeRoom;
        place = View.FirstPlace(new Rect(room.X, room.Y, room.Width, room.Height), wanted);
        graphics = new Xna.GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = (int)place.Width, PreferredBackBufferHeight = (int)place.Height, IsFullScreen = fullScreen,
            HardwareModeSwitch = false, GraphicsProfile = GraphicsProfile.HiDef, PreferredDepthStencilFormat = DepthFormat.None,
        };
        graphics.PreparingDeviceSettings += (_, e) =>
            e.GraphicsDeviceInformation.PresentationParameters.RenderTargetUsage = RenderTargetUsage.PreserveContents;
        Window.Title = "Larkon";
        Window.AllowUserResizing = true;
        IsMouseVisible = true;
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        Sound = new SoundDevice();
    }

    public event FramePainted? Painted;

    /// <summary>The commands of the next frame.</summary>
    internal Canvas Canvas => canvas;

    public Game? Game { get; set; }

    public SystemTime Time { get; } = new();

    public InputSource Input { get; } = new();

    public SoundDevice Sound { get; }

    public Vector2 Size => new(Back.BackBufferWidth, Back.BackBufferHeight);

    /// <summary>Whether every picture that is drawn now has been unpacked.</summary>
    public bool IsComplete { get; private set; }

    public string Graphics => GraphicsAdapter.DefaultAdapter.Description;

    PresentationParameters Back => GraphicsDevice.PresentationParameters;

    public static NativeWindow Prepare(Vector2? size, bool fullScreen)
    {
        Sdl.SetHint("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2");
        Sdl.SetHint("SDL_IME_SHOW_UI", "1");
        try
        {
            return new NativeWindow(size, fullScreen);
        }
        catch (Exception failure)
        {
            throw new NoWindowException(failure);
        }
    }

    public void Run(Action begin)
    {
        start = begin;
        try
        {
            Run();
        }
        catch (Exception failure) when (painter is null)
        {
            throw new NoWindowException(failure);
        }
    }

    public void SurroundWith(Engine.Texture board) => painter!.SurroundWith(board);

    /// <summary>Paints all commands of the last frame, with the textures that are there, even if nothing has changed.</summary>
    public void Show()
    {
        painter!.Prepare(canvas.Commands, Input.View, Time.Seconds);
        painter.Paint(canvas.Commands, Input.View);
        Painted?.Invoke(canvas.Commands);
        GraphicsDevice.Present();
    }

    /// <summary>Paints what has changed since the last frame.</summary>
    public void Refresh()
    {
        GraphicsDevice.Viewport = new Viewport(0, 0, Back.BackBufferWidth, Back.BackBufferHeight); // software graphics notice a new size only here
        if (Input.IsExposed)
            stage!.Renew();
        Input.IsExposed = false;
        var isNew = stage!.Paint(canvas.Commands, Input.View, Back.BackBufferWidth, Back.BackBufferHeight);
        tempo.Drawn(!stage.IsCalm, Time.Seconds);
        Painted?.Invoke(canvas.Commands);
        if (isNew)
            GraphicsDevice.Present();
    }

    /// <summary>Paints all commands of the last frame, and returns the pixels.</summary>
    public Pixels Capture()
    {
        painter!.Paint(canvas.Commands, Input.View);
        return Read();
    }

    /// <summary>Returns the pixels that were painted last. After the window has shown them, they may be lost.</summary>
    internal Pixels Read()
    {
        var pixels = new Pixels(Back.BackBufferWidth, Back.BackBufferHeight, new byte[Back.BackBufferWidth * Back.BackBufferHeight * 4]);
        GraphicsDevice.GetBackBufferData(pixels.Data);
        for (var i = 3; i < pixels.Data.Length; i += 4)
            pixels.Data[i] = 255;
        return pixels;
    }

    public void Save(string file)
    {
        var pixels = Capture();
        using var image = new Texture2D(GraphicsDevice, pixels.Width, pixels.Height);
        image.SetData(pixels.Data);
        using var stream = File.Create(file);
        image.SaveAsPng(stream, pixels.Width, pixels.Height);
    }

    public void TypeAt(Rect? field)
    {
        if (field is not { } at)
        {
            Sdl.StopTextInput();
            return;
        }
        var place = Input.View.ToWindowRect(at);
        Sdl.SetTextInputRect(new SdlRect((int)place.X, (int)place.Y, (int)place.Width, (int)place.Height));
        Sdl.StartTextInput();
    }

    protected override void LoadContent()
    {
        if (!graphics.IsFullScreen)
            Window.Position = new Xna.Point((int)place.X, (int)place.Y);
        // Without this, software graphics cut the first frame to the window's original size.
        GraphicsDevice.Present();
        painter = new Painter(GraphicsDevice);
        stage = new Stage(GraphicsDevice, painter);
        FitView();
        start?.Invoke();
    }

    /// <summary>One turn of the loop. It waits at its end, so that the next one begins with the latest input.</summary>
    protected override void Update(Xna.GameTime _)
    {
        FitView();
        var steps = pacer.Take(Time.Seconds);
        if (Input.HasCome)
            tempo.Stir(Time.Seconds);
        for (var step = 0; step < steps; step++)
            Game?.Step();
        ShowPointer(isOverText: Game?.Router.Over is ITypingTarget);
        if (tempo.IsDue(steps, Time.Seconds, IsActive, Sdl.IsVisible(Window.Handle)))
        {
            Game?.Draw(canvas);
            if (IsDue())
                Refresh();
        }
        if (tempo.IsTimeToTidy(painter!.PicturesRead, Time.Seconds))
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        Sound.Update();
        Thread.Sleep((int)Math.Ceiling(pacer.Rest(Time.Seconds) * 1000));
    }

    /// <summary><see cref="Update"/> has already painted.</summary>
    protected override bool BeginDraw() => false;

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            Input.Dispose();
            Sound.Dispose();
            stage?.Dispose();
            painter?.Dispose();
        }
        base.Dispose(disposing);
    }

    /// <summary>Shows the pointer as a thin line over text fields, otherwise as an arrow.</summary>
    void ShowPointer(bool isOverText)
    {
        if (isOverText == pointsAtText)
            return;
        pointsAtText = isOverText;
        Xna.Input.Mouse.SetCursor(isOverText ? Xna.Input.MouseCursor.IBeam : Xna.Input.MouseCursor.Arrow);
    }

    void FitView() => Input.View = View.Fit(Game?.Screen ?? Size, Back.BackBufferWidth, Back.BackBufferHeight);

    /// <summary>Whether to paint now. While pictures are being unpacked, the last frame stays, but not for long.</summary>
    bool IsDue()
    {
        var now = Time.Seconds;
        var isReady = painter!.Prepare(canvas.Commands, Input.View, now);
        IsComplete = isReady && painter.IsSharp;
        if (isReady)
        {
            waitingSince = null;
            return true;
        }
        waitingSince ??= now;
        return now - waitingSince > LongestWait;
    }
}
