using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// The base of all controls of a window. Each is a component on an object of its own, whose name is the control's name; the
/// objects' tree is the controls' tree. A control draws itself and hears events; it never reads input while it draws.
/// </summary>
public abstract partial class PnxControl : Component
{
    Style? style;

    /// <summary>Where a control stands in its parent. Templates write design units, which become screen units when it is made.</summary>
    public Rect Rect { get; set; }

    public Vector2 Location => Rect.Position;

    public Vector2 Size => Rect.Size;

    /// <summary>The rectangle as it was when the control was made.</summary>
    public Rect InitRect { get; private set; }

    /// <summary>The layer inside the parent.</summary>
    public GUIDepth DrawOrderInWindow { get; set; } = GUIDepth.Middle;

    /// <summary>The control's own look. Without one in the template it is a copy of the skin's style for its type.</summary>
    public Style Style
    {
        get => style ??= DefaultStyle();
        set => style = value;
    }

    /// <summary>The name of the skin's style for this kind of control.</summary>
    protected abstract string TypeName { get; }

    /// <summary>What the control shows: a text, a picture, or both.</summary>
    public virtual string Text { get; set; } = "";

    /// <summary>The picture that the control shows now; "no picture" is none.</summary>
    public virtual Texture? Image { get; set; }

    /// <summary>The picture of the template, which <see cref="SetImageToOrigin"/> brings back.</summary>
    public Texture? InitialImage { get; private set; }

    /// <summary>A background while the control is enabled, and one while it is not.</summary>
    public Texture? NormalImage { get; set; }

    public Texture? DisableImage { get; set; }

    public Color Color { get; set; } = Color.White;

    public string ToolTip { get; set; } = "";

    /// <summary>What the window manager has bound to the control: a var id and a value, which handlers read back.</summary>
    public long VarKeyName { get; set; }

    public long VarKeyValue { get; set; }

    /// <summary>What the control showed when it was last asked for its content.</summary>
    internal (string Text, Texture? Image)? Answer { get; set; }

    /// <summary>A free place for whoever made the control.</summary>
    public object? Tag { get; set; }

    public string Name => Owner.Name;

    /// <summary>The control on the object above, or none.</summary>
    public PnxControl? Parent => Owner.Parent?.Get<PnxControl>();

    /// <summary>The window around the control; a window is its own.</summary>
    public PnxWindow? ParentWindow => Owner.GetAbove<PnxWindow>();

    public void SetImageToOrigin() => Image = InitialImage;

    public override string ToString() => IsAlive ? Owner.Name : GetType().Name;

    protected internal virtual void Init() { }

    protected sealed override void OnCreated()
    {
        ConvertToScreen();
        (InitRect, InitialImage) = (Rect, Image);
        Init();
    }

    Style DefaultStyle() => Game.Current.Templates.Skin.Find(TypeName)?.Copy() ?? new Style { Name = TypeName };

    void ConvertToScreen()
    {
        var screen = MainScreenController.Instance;
        if (screen is { CurScaleFactorX: 1, CurScaleFactorY: 1 })
            return;
        Style.FontSize = (int)screen.GetMinLengthBetweenXAndY(Style.FontSize);
        var at = this is PnxWindow ? screen.CalculationSizeByViewRect(Rect.Position) : screen.CalculationSize(Rect.Position);
        var size = screen.CalculationSize(Rect.Size);
        Rect = new Rect(MathF.Truncate(at.X), MathF.Truncate(at.Y), MathF.Truncate(size.X), MathF.Truncate(size.Y));
    }
}
