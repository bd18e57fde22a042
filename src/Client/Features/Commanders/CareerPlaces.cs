using Larkon.Client;

namespace ZPGUIManager;

/// <summary>A step of a career and what its tab shows: the commander who takes it, and the colleague who retires for it.</summary>
/// <param name="Name">A part of the names of the tab's controls.</param>
/// <param name="Way">The beginning of "MaterialCmd" and "Material1" in the names of the tab's groups.</param>
/// <param name="Question">The id of the message that asks for confirmation.</param>
sealed record CareerPlaces(CareerStep Step, string Name, string Way, string Question)
{
    public string Tab => "5361_TAB_" + Name;

    public long Commander { get; set; }

    public long Colleague { get; set; }

    /// <summary>The text about the last step taken.</summary>
    public string Result { get; set; } = "";

    /// <summary>The commander who has just taken the step, while he is shown in the light; otherwise 0.</summary>
    public long Risen { get; set; }

    public Commander? Riser => CSPlayer.Instance.GetCommander(Commander);

    public Goods Material => Riser is { } riser ? CareerRules.Material(CSVDataParser.Instance.Tables, Step, riser) : Goods.None;

    public bool Serves(long colleague) => Riser is { } riser && CSPlayer.Instance.GetCommander(colleague) is { } found
        && CareerRules.Serves(CSVDataParser.Instance.Tables, Step, riser, found);

    public bool IsReady => Serves(Colleague) && Material.Lacking(CSPlayer.Instance) is null;

    public void Clear() => (Commander, Colleague, Risen, Result) = (0, 0, 0, "");
}
