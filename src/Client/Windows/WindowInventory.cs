using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The open windows, and data about closed ones. This is not part of <see cref="GUIManager"/> because it is kept when an account logs out: the
/// login window is open then.
/// </summary>
sealed class WindowInventory
{
    SceneObject? root;

    public static WindowInventory Instance => Singleton<WindowInventory>.Instance;

    public Dictionary<string, PnxForm> Forms { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The paths of the open windows, the newest last.</summary>
    public List<string> Order { get; } = [];

    /// <summary>The windows to fill again at the end of the step.</summary>
    public HashSet<PnxWindow> Stale { get; } = [];

    /// <summary>The last positions of closed windows that can be dragged. They are used when the windows open again.</summary>
    public Dictionary<string, Vector2> LastPositions { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>When the result of a battle was last shown, in real seconds; negative for never.</summary>
    public double BattleResultOpenTime { get; set; } = -1;

    /// <summary>When the player last clicked a button outside the result of a battle, in real seconds; negative for never.</summary>
    public double LastUserButtonClickTime { get; set; } = -1;

    /// <summary>
    /// When a window with buttons was last opened or closed, or a click has requested a change from the server, in real seconds; negative for
    /// never.
    /// </summary>
    public double ChangedAt { get; set; } = -1;

    /// <summary>The number of windows that clicks have opened at once, without an answer of the server.</summary>
    public int OpenedByPlayer { get; set; }

    /// <summary>Whether a button's method is running.</summary>
    public bool IsClickUnderWay { get; set; }

    /// <summary>The parent of all windows. It is destroyed with the scene, and created again when it is needed.</summary>
    public SceneObject Root => root.Exists() ? root : root = new SceneObject("KXGUIRoot");

    /// <summary>Removes all windows at once, without closing them one by one.</summary>
    public void Clear()
    {
        Forms.Clear();
        Order.Clear();
        root?.Destroy();
        root = null;
    }
}
