/*
 * Fills the panels around the field and sends the player's calls for help. UpdateGWarMainUI
 * refreshes the main panel, whose label and gauge methods then run, and opens or closes the
 * waiting window to suit the dungeon; ShowWarTime renews the clock alone. UpdateCallsForHelp
 * writes straight into the guide window instead. Everything about a side starts from GuildIn,
 * which turns the team into a guild ID.
 */
using Larkon.Client;
using static Larkon.Client.DungeonTeamType;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildWarRules;

namespace ZPGUIManager;

/// <summary>The controls around the field of the guild war: the points of both guilds, the time, and what the player can call for (5160, 5161, 5170).</summary>
sealed class GuildWarHud : WindowCode<GuildWarHud>
{
    public static string MainPath => GUIPath("GUI/HUDGWar/5160_WIN_GWarMainInfo");

    static string GuidePath => GUIPath("GUI/HUDGWar/5161_WIN_Guide");

    static string WaitingPath => GUIPath("GUI/HUDGWar/5170_WIN_GWarWaitingMatch");

    /// <summary>Called whenever the field is updated.</summary>
    public static void UpdateGWarMainUI()
    {
        Refresh(MainPath);
        // Without a dungeon the main panel is still refreshed, but the waiting window is left as
        // it is.
        if (DungeonManager.Instance.GetDefaultDungeon() is not { } dungeon)
            return;
        if (dungeon.IsWaitingSecondGWar())
            Open_CurGWarState();
        else
            Delete_CurGwarState();
    }

    public static void ShowWarTime() => UpdateControlSpecial(MainPath, "5160_LBL_Time");

    static void Open_CurGWarState()
    {
        // The field is updated again and again while the second guild is awaited, so the window is
        // added just the first time.
        if (!IsOpened(WaitingPath))
            AddGUIObject(WaitingPath);
    }

    public static void Delete_CurGwarState() => DeleteGUIObject(WaitingPath);

    static ControlContent Onxxx_5160_LBL_LeftGName() => NameOf(DunTeamType_Left);

    static ControlContent Onxxx_5160_LBL_RightGName() => NameOf(DunTeamType_Right);

    /// <summary>
    /// Serves lets the same method fill the guild's name in the left window of the results.
    /// </summary>
    [Serves("5581_LBL_GuildName")]
    static ControlContent Onxxx_NoData_DescDunLeftGuildName() => NameOf(DunTeamType_Left);

    [Serves("5582_LBL_GuildName")]
    static ControlContent Onxxx_NoData_DescDunRightGuildName() => NameOf(DunTeamType_Right);

    static ControlContent Onxxx_NoData_DescDunLeftGuildFlagName() => GuildValues.Onxxx_GuildID_LBL_GuildFlagName(GuildIn(DunTeamType_Left));

    static ControlContent Onxxx_NoData_DescDunRightGuildFlagName() => GuildValues.Onxxx_GuildID_LBL_GuildFlagName(GuildIn(DunTeamType_Right));

    static ControlContent Onxxx_NoData_ImgDunLeftGuildFlagImg() => GuildValues.Onxxx_GuildID_BOX_GuildFlagImg(GuildIn(DunTeamType_Left));

    static ControlContent Onxxx_NoData_ImgDunRightGuildFlagImg() => GuildValues.Onxxx_GuildID_BOX_GuildFlagImg(GuildIn(DunTeamType_Right));

    static void Onxxx_5160_GAU_LeftTeam(PnxGauge gauge) => ShowPoints(gauge, DunTeamType_Left);

    static void Onxxx_5160_GAU_RightTeam(PnxGauge gauge) => ShowPoints(gauge, DunTeamType_Right);

    static string Onxxx_5160_LBL_LeftTeamValue() => PointsText(DunTeamType_Left);

    static string Onxxx_5160_LBL_RightTeamValue() => PointsText(DunTeamType_Right);

    static string Onxxx_5160_LBL_Time()
    {
        // GWarDunRemainTime is not a duration by itself: the current time is taken from it to get
        // what is left. The cast drops fractions, so 754.9 seconds become 754 and are shown as
        // 12:34.
        var left = (long)(GuildWarCourse.Instance.GWarDunRemainTime - Player.CurSyncTime).TotalSeconds;
        // The format has no hours, so 3661 seconds would read 01:01. Values from 3600 up, and
        // those below 1, are shown as 00:00 instead.
        return $@"{TimeSpan.FromSeconds(left is > 0 and < 3600 ? left : 0):mm\:ss}";
    }

    static void ButtonClicked_5161_BTN_GWarRank()
    {
        // Works as a toggle: opening fails if either window of the results is open, and then both
        // are closed.
        if (!GuildWarResults.OpenGwarResultInfo())
            GuildWarResults.DeleteGWarResult();
    }

    static void ButtonClicked_5161_BTN_GWarReservist() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_SELF_CALLUP);

    static void ButtonClicked_5161_BTN_GWarSummon() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_SUMMON_SUPPLYNPC_VAR0);

    /// <summary>Called every second. Shows when the player can call for help again.</summary>
    public static void UpdateCallsForHelp(long command, UserCommand rest)
    {
        // The call comes every second, whether or not the guide window is open.
        if (FindGUIWindow(GuidePath) is not { } window)
            return;
        // Any command other than the self call-up is treated as the summoning of supplies.
        var isMuster = command == GameConstants.COMMAND_ID_SELFCALLUP;
        var button = window.GetControlByType<PnxButton>(isMuster ? "5161_BTN_GWarReservist" : "5161_BTN_GWarSummon");
        var name = Text(isMuster ? 3900597 : 3941017);
        button?.Enabled = !rest.IsLeftTime;
        // Cuts the time after its first colon: "00:01:25" would become "01:25". Without a colon
        // IndexOf gives -1, the cut starts at 0 and the whole text stays.
        button?.Text = rest.IsLeftTime ? $"{name}  {rest.LeftTimeStr[(rest.LeftTimeStr.IndexOf(':') + 1)..]}" : name ?? "";
        if (isMuster)
            return;
        window.SetHidableControl<PnxGroup>("5161_GRP_GWarSummonItem", !rest.IsLeftTime);
        // The colour tells whether the player has at least one horn; it doesn't affect the button.
        if (window.GetControl("5161_LBL_GWarSummonItem")?.Style is { } style)
            style.Normal.TextColor = (CSItemBasicInfo.Instance.GetItemAmountTID(GuildWarRules.Horn) > 0 ? style.OnNormal : style.OnHover).TextColor;
    }

    static string Onxxx_5161_LBL_GWarSummonItem() => "1";

    static long GuildIn(DungeonTeamType team) => DungeonManager.Instance.GetDunTeamGuildID(team);

    /// <summary>Whether a side is the player's own guild, which has the same colours on both sides.</summary>
    public static bool IsOwn(DungeonTeamType team) => GuildIn(team) == Guilds.GetMyGuildID();

    static Guild? GuildOf(DungeonTeamType team) => Guilds.FindGuild(GuildIn(team));

    static ControlContent NameOf(DungeonTeamType team) => ControlContent.Typed(Guilds.NameOf(GuildIn(team)));

    /// <summary>A guild's points, and those that it needs to win. Negative points are shown as 0.</summary>
    static (long Points, long Most) PointsOf(Guild guild) =>
        guild.GetVarValue(_FIN_GLD_GWAR_POINT) is >= 0 and var points ? (Math.Min(points, PointsToWin), PointsToWin) : (0, 1);

    /// <summary>
    /// The text is empty if the guild isn't known. The second pattern matches any pair and just
    /// takes it apart. Points above the goal are capped by PointsOf, and negative ones give "0/1".
    /// </summary>
    static string PointsText(DungeonTeamType team) =>
        GuildOf(team) is { } guild && PointsOf(guild) is var (points, most)
            ? $"{CSUtils.GetString_Currency(points)}/{CSUtils.GetString_Currency(most)}" : "";

    static void ShowPoints(PnxGauge gauge, DungeonTeamType team)
    {
        // The colour is set before the guild is looked up, so a side gets it even while its guild
        // is unknown; the bar then keeps its length.
        gauge.Style.OnNormal.Background = (IsOwn(team) ? gauge.Style.OnActive : gauge.Style.OnFocused).Background;
        if (GuildOf(team) is not { } guild)
            return;
        var (points, most) = PointsOf(guild);
        WindowLook.UpdateGaugeBar(gauge, points, most);
    }
}
