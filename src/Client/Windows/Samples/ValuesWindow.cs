using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What a template shows by a name that says it all needs no code, only somebody or something whom it is about.</summary>
public sealed partial class GUIManager
{
    static IReadOnlyList<long> Rows_9008_TXT_Lord() => [Player.AID];

    static IReadOnlyList<long> Rows_9008_TXT_Guild() => [Guilds.GetMyGuildID()];

    static IReadOnlyList<long> Rows_9008_TXT_Leader() => [Player.GetPlayerData(0, _FIN_PC_LEADER_CMDID)];

    static IReadOnlyList<long> Rows_9008_TXT_Thing() => [Player.MyNation?.Items.MaxBy(item => item.GetCount(_FIN_ITEM_VAL))?.EID ?? 0];

    static IReadOnlyList<long> Rows_9008_TXT_Kind() => [Data.GetColumnSameKey("Item", "ITEM_SKILLBOOK", 1)];

    static IReadOnlyList<long> Rows_9008_TXT_Person() => [Player.LeaderOriginID];

    static IReadOnlyList<long> Rows_9008_TXT_Abroad() => [DungeonManager.Instance.PlayerTOID];

    /// <summary>Beside each value stands the name of its control.</summary>
    [Serves("9008_TXT_Guild", "9008_TXT_Leader", "9008_TXT_Thing", "9008_TXT_Kind", "9008_TXT_Person", "9008_TXT_Abroad")]
    static void Shown_9008_TXT_Lord(PnxTextureTable table, int row)
    {
        var labels = table.GetSlot(row)?.GetControlByTypes<PnxLabel>() ?? [];
        var (names, values) = (labels.FindAll(label => IsOf("9008_LBL_Name", label)), labels.FindAll(label => !IsOf("9008_", label)));
        foreach (var (name, value) in names.Zip(values))
            name.Text = value.Name;

        static bool IsOf(string part, PnxLabel label) => label.Name.StartsWith(part, StringComparison.Ordinal);
    }
}
