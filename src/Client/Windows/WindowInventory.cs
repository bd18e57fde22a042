using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The open windows, and what has to be remembered of closed ones. They stand apart from the manager because they outlive an
/// account: the login is a window too.
/// </summary>
sealed class WindowInventory
{
    SceneObject? root;

    public static WindowInventory Instance => Singleton<WindowInventory>.Instance;

    /// <summary>Each window's form by its path.</summary>
    public Dictionary<string, PnxForm> Forms { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The paths of the open windows, the newest last.</summary>
    public List<string> Order { get; } = [];

    /// <summary>Windows that show something that has changed, until the end of the step.</summary>
    public HashSet<PnxWindow> Stale { get; } = [];

    /// <summary>Where windows stood that a player can drag, until they are opened again.</summary>
    public Dictionary<string, Vector2> LastPositions { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>When the result of a battle was last shown, in real seconds; negative for never.</summary>
    public double BattleResultOpenTime { get; set; } = -1;

    /// <summary>When the player last clicked a button outside of such a result.</summary>
    public double LastUserButtonClickTime { get; set; } = -1;

    /// <summary>
    /// When a window with buttons was last opened or closed, or the player has requested a change of the server, in real seconds. Negative for never.
    /// </summary>
    public double ChangedAt { get; set; } = -1;

    /// <summary>How often the player has opened a large window himself, and not an answer of the server.</summary>
    public int OpenedByPlayer { get; set; }

    /// <summary>What a button does is being done.</summary>
    public bool IsClickUnderWay { get; set; }

    /// <summary>The object above all windows. A scene takes it along.</summary>
    public SceneObject Root => root.Exists() ? root : root = new SceneObject("KXGUIRoot");

    /// <summary>Ends every window without any farewell.</summary>
    public void Clear()
    {
        Forms.Clear();
        Order.Clear();
        root?.Destroy();
        root = null;
    }
}
