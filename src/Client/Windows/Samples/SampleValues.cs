using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Sample: controls that show values by their names alone. The code only provides the keys: the player, a guild, a commander, an item.</summary>
sealed class SampleValues : WindowCode<SampleValues>
{
    [Serves("9008_TXT_RankedLord")]
    static IReadOnlyList<long> Rows_9008_TXT_Lord() => [Player.AID];

    [Serves("9008_TXT_RankedGuild")]
    static IReadOnlyList<long> Rows_9008_TXT_Guild() => [Guilds.GetMyGuildID()];

    [Serves("9008_TXT_Marks")]
    static IReadOnlyList<long> Rows_9008_TXT_Leader() => [Player.Amount(_FIN_PC_LEADER_CMDID)];

    static IReadOnlyList<long> Rows_9008_TXT_Thing() => [Player.MyNation?.Items.MaxBy(item => item.GetCount(_FIN_ITEM_VAL))?.EID ?? 0];

    static IReadOnlyList<long> Rows_9008_TXT_Kind() => [Data.GetColumnSameKey("Item", "ITEM_SKILLBOOK", 1)];

    static IReadOnlyList<long> Rows_9008_TXT_Person() => [Player.LeaderOriginID];

    static IReadOnlyList<long> Rows_9008_TXT_Abroad() => [DungeonManager.Instance.PlayerTOID];
}
