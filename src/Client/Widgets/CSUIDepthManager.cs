namespace Larkon.Client;

/// <summary>
/// Sets the order of everything made of widgets: what is opened last is in front. Some
/// windows are lifted by a fixed amount, so that what opens after them is still behind them.
/// </summary>
public sealed class CSUIDepthManager
{
    static readonly (int Lift, string[] Windows)[] Lifts =
    [
        (-1000, ["g2_4"]),
        (500, ["g30_5", "g5_10"]),
        (1000, ["s1_1", "s1_3", "s1_4", "s1_5", "s1_6", "s1_7", "s1_8", "s1_9", "s1_10", "s4_1", "s4_2", "s4_3", "s4_4", "s4_5", "s4_6", "g2_7"]),
        (2000, ["c7_1", "c7_7", "g2_8", "g2_9", "g3_6", "g12_2", "g23_5", "g27_4"]),
        (3000, ["g14_2"]),
        (4000, ["9999_3_popup", "9999_4_popup"]),
        (5000, ["viewcollider", "0000_loading"]),
        (10000, ["g2_14"]),
        (20000, ["g2_11", "g2_12"]),
    ];

    int next = 1;

    public static CSUIDepthManager Instance => Singleton<CSUIDepthManager>.Instance;

    /// <summary>Brings all panels below an object to the front. They keep their order among themselves.</summary>
    public void OpenUIDepth(SceneObject opened)
    {
        var panels = opened.AllBelow<Panel>();
        if (panels.Count == 0)
            return;
        var lift = next - panels.Min(panel => panel.Depth);
        next = panels.Max(panel => panel.Depth) + lift + 1;
        foreach (var panel in panels)
            panel.Depth += lift + GetDepthInterval(opened.Name);
    }

    /// <summary>Restarts the depths. Whatever is still open has to be opened again, or it covers everything that opens later.</summary>
    public void Reset() => next = 1;

    static int GetDepthInterval(string name) =>
        name.Contains("9999_1_popup", StringComparison.Ordinal) || name.Contains("9999_2_popup", StringComparison.Ordinal)
            ? 4000
            : Array.Find(Lifts, lift => lift.Windows.Contains(name)).Lift;
}
