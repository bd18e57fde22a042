using Larkon.Client;

namespace ZPGUIManager;

/// <summary>A step of a career as its tab shows it: who takes it, and who retires for it.</summary>
/// <param name="Name">What its controls are called after.</param>
/// <param name="Way">What the names of its material begin with.</param>
/// <param name="Question">The message that asks before anything is lost.</param>
sealed record CareerPlaces(CareerStep Step, string Name, string Way, string Question)
{
    public string Tab => "5361_TAB_" + Name;

    public long Commander { get; set; }

    public long Colleague { get; set; }

    /// <summary>What the last step has brought.</summary>
    public string Result { get; set; } = "";

    /// <summary>Whoever has just taken the step. He stands in the light for a moment.</summary>
    public long Risen { get; set; }

    public Commander? Riser => CSPlayer.Instance.GetCommander(Commander);

    public Goods Material => Riser is { } riser ? CareerRules.Material(CSVDataParser.Instance.Tables, Step, riser) : Goods.None;

    public bool Serves(long colleague) => Riser is { } riser && CSPlayer.Instance.GetCommander(colleague) is { } found
        && CareerRules.Serves(CSVDataParser.Instance.Tables, Step, riser, found);

    public bool IsReady => Serves(Colleague) && Material.Lacking(CSPlayer.Instance) is null;

    public void Clear() => (Commander, Colleague, Risen, Result) = (0, 0, 0, "");
}
