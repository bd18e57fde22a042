using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// The root of an open window. Its object is named after the template's path, and has the
/// position, rotation and scale of the whole window. The only <see cref="PnxWindow"/> is below it.
/// </summary>
public sealed class PnxForm : Component
{
    PnxWindow? window;

    /// <summary>The layer among all windows. Within a layer, the window that was opened or focused last is in front.</summary>
    public GUIDepth FormDepth
    {
        get;
        set
        {
            field = value;
            Focus();
        }
    } = GUIDepth.Middle;

    /// <summary>Whether the window is a tooltip, which stays in front of all other windows.</summary>
    public bool IsTip
    {
        get;
        set
        {
            field = value;
            Focus();
        }
    }

    public bool Visible { get; set; } = true;

    /// <summary>When the window opened, in real seconds.</summary>
    public double Since { get; } = Game.Current.Time.Real;

    /// <summary>
    /// Whether the window shows something new. False if it was refilled, or has no frame and continues what was shown, like the next line of a conversation.
    /// </summary>
    public bool IsNew { get; set; }

    /// <summary>Whether the window's opening animation has not ended yet.</summary>
    internal bool IsComing { get; set; }

    /// <summary>The step in which the opening animation began; null until the window is first drawn.</summary>
    internal long? Came { get; set; }

    /// <summary>Whether a window that was closing when this one opened had already darkened the background. Then it stays dark.</summary>
    internal bool CameInTheDark { get; set; }

    /// <summary>The commands with which the window was last drawn.</summary>
    internal WindowMotion.Part Drawn { get; set; }

    public PnxWindow? SingleWindow => window.Exists() ? window : window = FindWindow();

    /// <summary>Converts from the window's coordinates to the screen.</summary>
    public Matrix3x2 Transform
    {
        get
        {
            var world = Owner.World;
            return new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
        }
    }

    /// <summary>Adds the window to a form that has no template.</summary>
    public PnxWindow AddWindow() => window = new SceneObject("SingleWindow", Owner).Add<PnxWindow>();

    /// <summary>Shows the window, and blocks all modeless windows until it closes.</summary>
    public void ShowModal()
    {
        SingleWindow?.FormMode = FormModes.Modal;
        Visible = true;
        Focus();
    }

    /// <summary>Brings the window to the front of its layer.</summary>
    public void Focus() => PnxFormsManager.Instance.BringToFront(this);

    protected override void OnCreated() => PnxFormsManager.Instance.Add(this);

    protected override void OnDestroyed() => PnxFormsManager.Instance.Remove(this);

    protected override void OnFrame()
    {
        if (SingleWindow is { } opened)
            ApplyDelayed(opened, Game.Current.Time.Now);
    }

    static void ApplyDelayed(PnxControl control, double now)
    {
        control.ApplyDelayed(now);
        foreach (var child in control.ChildControls)
            ApplyDelayed(child, now);
    }

    PnxWindow? FindWindow()
    {
        foreach (var child in Owner.Children)
        {
            if (child.Get<PnxWindow>() is { } found)
                return found;
        }
        return null;
    }
}
