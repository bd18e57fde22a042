using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>The controls around the camp of a guild: its points and medal, the three best guilds, and what the player can still do today.</summary>
sealed class FeudHud : WindowCode<FeudHud>
{
    const long GoThere = 5917002;

    static string Path => GUIPath("GUI/UIGuildAgitWar/5917_WIN_HUD_GChaosRank");

    static string PointsPath => GUIPath("GUI/UIGuildAgitWar/5916_WIN_HUD_GChaosPoint");

    static long GuildOfCamp => Guilds.GuildChaosGuildID;

    /// <summary>Requests the players in a guild's camp. The answer shows the camp.</summary>
    public static void RequestGuildChaos(long guild) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_OTHERGUILD_ALLMEMBERINFO_PAR1, guild);

    public static void RequestAttackPopularWar(long userAID) => CSGameConnector.Instance.Request(PCCOMMAND_CG_ATTACK_POPULARWAR_PAR2, userAID, 0);

    static void ButtonClicked_5914_BTN_Back() =>
        CSBackGroundViewController.Instance.RequestMoveGuildArea(CSCurLocalMapInfo.Instance.LastRequestGuildCityLayer);

    static string Onxxx_5916_LBL_PopularPointConts() =>
        HouseWays.Onxxx_5599_LBL_GuildPopularPoint(GuildOfCamp);

    static ControlContent Onxxx_5918_BOX_Buff() => ControlContent.Picture(
        Guilds.GetGuildChaosGuildTopRank(GuildOfCamp) is >= 1 and <= 3 and var place ? $"CompulsoryImg/Icon/Icon_64_GChaos_Buff_0{place}" : null);

    static string Onxxx_6012_LBL_MyDefencePower() => $"{Text(3901015)}: {AmountOf(Player.AID, _FIN_PC_ATTACK_POWER)}";

    [OnText(PacketCommandID.PCCOMMAND_GC_POPULARPOINT_GUILDORDER_BIN, Order = 1)]
    public static void Update_5917_WIN_HUD_GChaosRank() => Refresh(Path);

    [Serves("5917_LBL_Rank_02", "5917_LBL_Rank_03")]
    static ControlContent Onxxx_5917_LBL_Rank_01(PnxControl label) =>
        AmongBest(label) is > 0 and var guild ? ControlContent.Typed(Guilds.NameOf(guild)) : "-";

    /// <summary>No button leads to the camp that the player is in.</summary>
    [Serves("5917_BTN_Rank_02", "5917_BTN_Rank_03")]
    static ControlContent Onxxx_5917_BTN_Rank_01(PnxButton button) =>
        Guilds.IsCurrentGChaosRank(Player.CurBGMapState == BGMapState.BGMapS_Guild_Chaos, GuildOfCamp, PlaceAtEnd(button))
            ? Text(GoThere) : ControlContent.Nothing;

    [Serves("5917_BTN_Rank_02", "5917_BTN_Rank_03")]
    static void ButtonClicked_5917_BTN_Rank_01(PnxButton button)
    {
        if (AmongBest(button) is > 0 and var guild)
            RequestGuildChaos(guild);
    }

    /// <summary>Called when the feuds of the week have ended.</summary>
    [OnRaised("GCSYS_GCHAOS_ENDTIME")]
    static void ForgetFeudPoints()
    {
        Guilds.ForgetFeudPoints();
        Update_5917_WIN_HUD_GChaosRank();
        Refresh(PointsPath);
        HouseWays.Update_5599_LBL_GuildNotice();
    }

    /// <summary>The rank that a control is for, from 0.</summary>
    static int PlaceAtEnd(PnxControl control) => control.Name[^1] - '1';

    static long AmongBest(PnxControl control) => Guilds.GetGuildChaosGuildRank(PlaceAtEnd(control));
}
