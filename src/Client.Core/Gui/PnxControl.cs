using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// The base of all controls of a window. Each is a component on an object of its own, from which it has its
/// name and its parent. A control draws itself and handles events; it never reads input while it draws.
/// </summary>
public abstract partial class PnxControl : Component
{
    Style? style;

    /// <summary>The rectangle inside the parent. Templates use design units, which are converted to screen units when the control is created.</summary>
    public Rect Rect { get; set; }

    public Vector2 Location => Rect.Position;

    public Vector2 Size => Rect.Size;

    /// <summary>The rectangle when the control was created.</summary>
    public Rect InitRect { get; private set; }

    /// <summary>The layer inside the parent.</summary>
    public GUIDepth DrawOrderInWindow { get; set; } = GUIDepth.Middle;

    /// <summary>The control's own style. If the template has none, it is a copy of the skin's style for this type of control.</summary>
    public Style Style
    {
        get => style ??= DefaultStyle();
        set => style = value;
    }

    /// <summary>The name of the skin's style for this type of control.</summary>
    protected abstract string TypeName { get; }

    public virtual string Text { get; set; } = "";

    /// <summary>The picture that the control shows; null for none.</summary>
    public virtual Texture? Image { get; set; }

    /// <summary>The picture of the template, which <see cref="SetImageToOrigin"/> restores.</summary>
    public Texture? InitialImage { get; private set; }

    /// <summary>The background while the control is enabled, and <see cref="DisableImage"/> while it is disabled. Null leaves the present one.</summary>
    public Texture? NormalImage { get; set; }

    public Texture? DisableImage { get; set; }

    public Color Color { get; set; } = Color.White;

    public string ToolTip { get; set; } = "";

    /// <summary>The id of the var that the window manager has bound to the control, for use by handlers. <see cref="VarKeyValue"/> is its value.</summary>
    public long VarKeyName { get; set; }

    public long VarKeyValue { get; set; }

    /// <summary>What the control showed after it was last asked for its content. If it shows something else now, code has changed it since.</summary>
    public (string Text, Texture? Image)? Answer { get; set; }

    /// <summary>Free for use by the code that created the control.</summary>
    public object? Tag { get; set; }

    public string Name => Owner.Name;

    /// <summary>The control on the parent object, or null.</summary>
    public PnxControl? Parent => Owner.Parent?.Get<PnxControl>();

    /// <summary>The window that the control is in. For a window, itself.</summary>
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
