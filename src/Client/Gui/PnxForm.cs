using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// The root of an opened window template. Its object is named after the template's path and carries position, rotation and
/// scale of the whole window; below it lies the one <see cref="PnxWindow"/>.
/// </summary>
public sealed class PnxForm : Component
{
    PnxWindow? window;

    /// <summary>The layer among all windows. Within one, what was opened or focused last is in front.</summary>
    public GUIDepth FormDepth
    {
        get;
        set
        {
            field = value;
            Focus();
        }
    } = GUIDepth.Middle;

    /// <summary>Whether it tells about something else. No window ever comes in front of it.</summary>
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

    /// <summary>When it opened, in real seconds.</summary>
    internal double Since { get; } = Game.Current.Time.Real;

    /// <summary>Whether there was nothing like it before. A window without a frame goes on with what was there, as the next line of a talk does.</summary>
    internal bool IsNew { get; set; }

    /// <summary>The window's picture takes a moment to come.</summary>
    internal bool IsComing { get; set; }

    /// <summary>The step of its first picture.</summary>
    internal long? Came { get; set; }

    /// <summary>Another window had darkened what is behind this one.</summary>
    internal bool CameInTheDark { get; set; }

    /// <summary>The window as it was last drawn.</summary>
    internal WindowMotion.Part Drawn { get; set; }

    public PnxWindow? SingleWindow => window.Exists() ? window : window = FindWindow();

    /// <summary>Leads from the window's frame to the screen.</summary>
    public Matrix3x2 Transform
    {
        get
        {
            var world = Owner.World;
            return new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
        }
    }

    /// <summary>Gives a form its window that comes from no template.</summary>
    public PnxWindow AddWindow() => window = new SceneObject("SingleWindow", Owner).Add<PnxWindow>();

    /// <summary>Shows the window, and lets nothing else be used until it is gone.</summary>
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
