using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The rankings of who has been deepest in the cellars: in the player's guild, and in all guilds (5510, second and third tab).</summary>
sealed class CellarRanking : WindowCode<CellarRanking>
{
    const long OwnGuild = 2;
    const long AllGuilds = 3;
    const int MostPlaces = 100;
    const long NobodyYet = 5510905;

    public static void RequestGuildDungeonRankList()
    {
        CSRankManager.Instance.ResetGDungeonList();
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_AGITDUNRANK_LIST_PAR0);
    }

    /// <summary>The rows of the open tab. Their var is the number of the tab.</summary>
    static RowKeys Rows_5510_TXT_RankList(PnxTextureTable table) => CurrentTab(table.ParentWindow, "5510_GRP_TAB")?.Name switch
    {
        "5510_TAB_02" => new(Guilds.GetMyGuildInMemberListAscendValue(_FIN_GMEM_AGITDUN_MAX_FLOOR), OwnGuild),
        "5510_TAB_03" => new(CSRankManager.Instance.GetGDungeonList, AllGuilds),
        _ => default,
    };

    /// <summary>Highlights the player, and in the ranking of all guilds also the members of his guild.</summary>
    static void Shown_5510_TXT_RankList(PnxTextureTable table, long list, long player, int row) => RankRows.Colour(
        table, row, list == AllGuilds || player == Player.AID ? RankRows.ColourOf(player, CSColors.BeigeColor) : CSColors.BeigeColor);

    static ControlContent Onxxx_5510_LBL_NobodyYet(PnxLabel label)
    {
        var isEmpty = label.ParentWindow?.GetControlByType<PnxTextureTable>("5510_TXT_RankList") is { } ranking
            && Rows_5510_TXT_RankList(ranking).Keys is not { Count: > 0 };
        return isEmpty ? Text(NobodyYet) : ControlContent.Nothing;
    }

    static string? Onxxx_5510_LBL_RankListDuty(PnxLabel label) =>
        Text(CurrentTab(label.ParentWindow, "5510_GRP_TAB")?.Name == "5510_TAB_02" ? 3900804 : 3900803);

    static ControlContent Onxxx_5510_LBL_RankDuty(long list, long player) =>
        list == AllGuilds ? GuildValues.Onxxx_PlayerAID_LBL_GuildName(player) : GuildValues.Onxxx_PlayerAID_LBL_GuildGrade(player);

    static string? Onxxx_5510_LBL_RankFloor(long list, long player) =>
        list == AllGuilds ? DeepestFloor(CSRankManager.Instance.GetGDunRank(player)?.MaxFloor ?? 0) : Onxxx_PlayerAID_LBL_GuildDungeonMaxFloor(player);

    static string? Onxxx_PlayerAID_LBL_GuildDungeonMaxFloor(long player) =>
        DeepestFloor(Guilds.GetKeyValueByKeyName(player, _FIN_GMEM_AGITDUN_MAX_FLOOR));

    static string Onxxx_5510_LBL_RankExp(long list, long player) =>
        CSUtils.GetString_Currency(list == AllGuilds
            ? CSRankManager.Instance.GetGDunRank(player)?.Exp ?? 0 : Guilds.GetKeyValueByKeyName(player, _FIN_GMEM_AGITDUN_ACCEXP));

    static string? Onxxx_5510_LBL_MyRecordConts(long won) => DeepestFloor(won);

    static string? Onxxx_5510_LBL_MyRank() =>
        CSRankManager.Instance.GetGDunRank(Player.AID) is { Order: < MostPlaces } own ? $"{Text(3900812)}{own.Order + 1}" : Text(3900419);

    static string Onxxx_5510_LBL_MyScore() =>
        Text(3900673) + CSUtils.GetString_Currency(CSRankManager.Instance.GetGDunRank(Player.AID)?.Exp ?? 0);

    static string? DeepestFloor(long won) => won < 1 ? "-" : CellarWindow.NameOf(CellarRules.PositionOf(won - 1));

    /// <summary>Shows the player's own place below the ranking of all guilds. The ranking of his guild uses that space for more rows.</summary>
    public static void ShowOwnPlace(PnxWindow window, bool isShown)
    {
        if (window.GetControl("5510_TXT_RankList") is not { } list || window.GetControl("5510_GRP_MyInfomation") is not { } own)
            return;
        own.SetHidableControl(isShown);
        list.ForceSetSize(list.InitRect.Width, list.InitRect.Height + (isShown ? 0 : own.InitRect.Height));
    }
}
