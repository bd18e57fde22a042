/*
 * Runs the window of the guild war, from the button that asks for it to the texts on its pages. A
 * click requests the ranking, and the window opens when the answer arrives. A change of tab, war
 * state, application or role leads to UpdateGuildWar, whose refresh runs Onxxx_5580_WIN_GuildWar
 * to show the groups that fit the current tab. Applications are sent through GuildWarFighters, and
 * refusals come back to ReceiveGwarApply.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GWAR_APPLY_COMMAND;
using static Larkon.Shared.GWAR_APPLY_STATE;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The guild war (5580): its state, the last ranking, the results of the members, and the fighters for the next war.</summary>
sealed class GuildWarWindow : WindowCode<GuildWarWindow>
{
    /// <summary>
    /// These are names of controls in the window, compared with the current tab's name. They must
    /// be constants because the switch in Update5580_GRP_MyRank uses them as patterns.
    /// </summary>
    const string WarTab = "5580_TAB_GWar";
    const string RankTab = "5580_TAB_GWarRank";
    const string OwnTab = "5580_TAB_MyGWarInfo";
    const string FighterTab = "5580_TAB_EditGWar";

    /// <summary>
    /// The number is cast without a range check, so users of the state need a default case for
    /// values that have no name.
    /// </summary>
    public static GuildWarState WarState => (GuildWarState)GlobalInfo.Instance.GetVarValue(_FIN_GLO_GWAR_STATE);

    /// <summary>Whether the player is a full member of a guild.</summary>
    public static bool IsMember => Guilds.IsGuildJoin() && Guilds.CheckGuildJoinComplete(Player.AID);

    static string Path => GUIPath("GUI/UIGuild/5580_WIN_GuildWar");

    static void ButtonClicked_5117_BTN_GWar()
    {
        HudMenu.CloseSubMenus();
        Player.CheckSpecialQuestComplete(Deed.SeeGuildWar);
        // Deleting succeeds if the window was open, which makes the button a toggle. Otherwise
        // just the request is sent, and ReceiveGuildWarRank opens the window.
        if (!DeleteGUIObject(Path))
            Guilds.RequestGWarRankList();
    }

    /// <summary>Opens the window when the ranking has arrived.</summary>
    [OnCommand(PCCOMMAND_GC_GWAR_RANK_PAR0)]
    static void ReceiveGuildWarRank()
    {
        if (ShowAnswer(Path) is { } window)
            Gui.OpenTab(window, WarTab);
    }

    [OnBinary(PCCOMMAND_GC_GWAR_APPLY_BIN)]
    static void GwarApplyAnswered(Packet packet) => ReceiveGwarApply(packet.Param.par1, packet.Param.par2);

    /// <summary>Says why a request has failed. A success needs no message.</summary>
    static void ReceiveGwarApply(long command, long result)
    {
        if (result == 0)
            return;
        // Several codes share a message, and any code not listed is reported as a matter of the
        // opening time.
        MsgSystem.OnMsg(result switch
        {
            1 or 6 => "GWARSYS_IMPOSSIBLE_ORDER",
            2 => "GWARSYS_UNDFOUND_MEMBER",
            3 => "GDSYS_EXCESSIVE_MEMBER",
            4 or 5 => "GWARSYS_EXCESSIVE_LEADER",
            _ => "GWARSYS_OPENING_TIME",
        });
        // A refusal changes no variable, so the window is refreshed by hand. After a success the
        // changed application state or role does it.
        UpdateGuildWar();
    }

    static void Changed_5580_GRP_TAB(PnxToggle tab)
    {
        // The page must be switched first, because the refresh decides by the current tab what to
        // show.
        ShowPage(tab.ParentWindow!, tab);
        UpdateGuildWar();
    }

    /// <summary>
    /// Logins and logouts count too, since the background of a fighter's row shows whether he is
    /// online.
    /// </summary>
    [OnVarChanged(_FIN_GLO_GWAR_STATE), OnVarChanged(_FIN_GMEM_GWAR_APPLY_STATE), OnVarChanged(_FIN_GMEM_GWAR_ROLE)]
    [OnRaised("USERLOG_Login", Order = 1), OnSerialized(PCCOMMAND_GC_GUILD_MEMBER_LOGOUT_PAR1, Order = 1)]
    static void UpdateGuildWar() => Refresh(Path);

    static void Onxxx_5580_WIN_GuildWar(PnxWindow window)
    {
        // Until a tab is selected there is no page to fill.
        if (CurrentTab(window, "5580_GRP_TAB") is not { } tab)
            return;
        if (tab.Name == WarTab)
            Update_5580_GRP_GWar(window);
        else if (tab.Name == FighterTab)
            GuildWarFighters.Update_5580_GRP_EditGWar(window);
        // Runs for every tab, as the pages without a method of their own also need the right title
        // and captions.
        Update5580_GRP_MyRank(window, tab.Name);
    }

    static void Update_5580_GRP_GWar(PnxWindow window)
    {
        window.SetHidableControl<PnxGroup>("5580_GRP_GWarBtn", WarState == GuildWarState.Applications);
        window.SetHidableControl<PnxGroup>("5580_GRP_GWarReady", WarState == GuildWarState.Applications);
        window.SetHidableControl<PnxGroup>("5580_GRP_GWarPlaying", WarState == GuildWarState.War);
        // Takes every state that is neither applications nor war, so one of the groups Ready,
        // Playing and End is visible whatever the value is.
        window.SetHidableControl<PnxGroup>("5580_GRP_GWarEnd", WarState is not (GuildWarState.Applications or GuildWarState.War));
        window.SetHidableControl<PnxGroup>("5580_GRP_Clock", WarState != GuildWarState.War);
        // Those without full membership still see the button while applications are open, but
        // can't press it.
        window.SetEnableControl<PnxButton>("5580_BTN_GWarBtn", IsMember);
    }

    /// <summary>Shows the rank and the points of the player or his guild below a ranking, and a general text below the other pages.</summary>
    static void Update5580_GRP_MyRank(PnxWindow window, string tab)
    {
        var isPrepared = WarState == GuildWarState.Applications;
        // A rank of 0 means none. For the player's own results it is his index in the list plus 1:
        // the third member has index 2 and rank 3, while one who isn't found has -1 and gets 0. A
        // missing guild or member gives a score of 0.
        var (title, rankCaption, scoreCaption, score, rank) = tab switch
        {
            RankTab => (Text(3900417), $"{Text(3900418)}{Text(3900417)?.ToLowerInvariant()}:", $"{Text(3900599)}:",
                Guilds.GetMyGuild()?.GetVarValue(_FIN_GLD_GWAR_ATTACKPOWER_SUM) ?? 0, PlaceOf(Guilds.GetMyGuild())),
            OwnTab => (Text(3900556), $"{Text(3900418)}{Text(3900557)?.ToLowerInvariant()}:", $"{Text(3900598)}:",
                Guilds.FindGuildMemberByAID(Player.AID)?.GetVarValue(_FIN_GMEM_LAST_GWAR_POINT) ?? 0,
                (Rows_5580_LST_MyGWarInfoList().Keys?.ToList().IndexOf(Player.AID) ?? -1) + 1),
            _ => (Text(tab == WarTab ? 3900590 : 5580001), Text(3900418), "", 0, 0),
        };
        var isRanking = tab is RankTab or OwnTab;
        window.SetHidableControl<PnxGroup>("5580_GRP_MyInfomation", isRanking);
        window.SetHidableControl<PnxLabel>("5580_LBL_OptionDesc1", !isRanking);
        window.SetHidableControl<PnxLabel>("5580_LBL_OptionDesc2", !isRanking);
        window.SetHidableControl<PnxBox>("5580_BOX_TitleFlag", tab != WarTab);
        window.GetControl("5580_LBL_Tilte")?.Text = title?.Trim() ?? "";
        window.GetControl("5580_LBL_MyRank")?.Text = rankCaption ?? "";
        // Rank 7 is shown as 007. While applications are open, rank and score are both replaced by
        // a dash, even if values of the last war are still there.
        window.GetControl("5580_LBL_MyRankConts")?.Text = rank < 1 || isPrepared ? "-" : $"{rank:000}";
        window.GetControl("5580_LBL_MyScore")?.Text = scoreCaption;
        window.GetControl("5580_LBL_MySocreConts")?.Text = isPrepared ? "-" : CSUtils.GetString_Currency(Math.Max(0, score));
    }

    // The state of the war, and the three best guilds of the last one.

    [Serves("5580_LBL_GWarRankName2", "5580_LBL_GWarRankName3")]
    static ControlContent Onxxx_5580_LBL_GWarRankName1(PnxControl label) => GuildValues.Onxxx_GuildID_LBL_GuildName(OnPodium(label));

    [Serves("5580_LBL_GWarRankLeader2", "5580_LBL_GWarRankLeader3")]
    static ControlContent Onxxx_5580_LBL_GWarRankLeader1(PnxControl label) => GuildValues.Onxxx_GuildID_LBL_GuildLeaderName(OnPodium(label));

    /// <summary>
    /// If no guild holds the rank, the ID is not above 0 and the box stays without a flag.
    /// </summary>
    [Serves("5580_BOX_GWarRankFlag2", "5580_BOX_GWarRankFlag3")]
    static ControlContent Onxxx_5580_BOX_GWarRankFlag1(PnxControl box) =>
        OnPodium(box) is > 0 and var guild ? GuildValues.Onxxx_GuildID_BOX_GuildFlagImg(guild) : ControlContent.Nothing;

    [Serves("5580_LBL_GWarRankFlag2", "5580_LBL_GWarRankFlag3")]
    static ControlContent Onxxx_5580_LBL_GWarRankFlag1(PnxControl label) => GuildValues.Onxxx_GuildID_LBL_GuildFlagName(OnPodium(label));

    [Serves("5580_BTN_GWarParticipation")]
    static string? Onxxx_5580_BTN_GWarBtn(PnxControl button)
    {
        var hasApplied = GuildWarFighters.OwnState is GWAR_APPLY_STATE_APPLY or GWAR_APPLY_STATE_ACCEPT;
        // The command is stored as the button's key, which ButtonClicked_5580_BTN_GWarBtn gets on
        // a click. It is set together with the caption, so a click does what the button says even
        // if the state has changed since.
        button.VarKeyValue = (long)(hasApplied ? GWAR_APPLY_COMMAND_CANCEL : GWAR_APPLY_COMMAND_APPLY);
        return Text(hasApplied ? 3900594 : 3900577);
    }

    /// <summary>The time until applications open, or until the war begins. During the war there is a clock on the field.</summary>
    public static string Onxxx_5580_LBL_Clock() => WarState switch
    {
        GuildWarState.War => "",
        GuildWarState.Applications => WarSigns.TimeOf(_FIN_GLOVAR_GWAR_NEXTTIME),
        _ => WarSigns.TimeUntil(_FIN_GLOVAR_GWAR_NEXTTIME, 5580961),
    };

    /// <summary>Applies or withdraws. The button's key is the command.</summary>
    [Serves("5580_BTN_GWarParticipation")]
    static void ButtonClicked_5580_BTN_GWarBtn(long command) => GuildWarFighters.RequestForWar((GWAR_APPLY_COMMAND)command, Player.AID);

    /// <summary>
    /// Membership is tested first, as someone outside a guild has no application to describe. A
    /// state that couldn't be read gives an empty text.
    /// </summary>
    static string? Onxxx_5580_LBL_GWarDesc1() => !IsMember ? Text(3900609) : GuildWarFighters.OwnState switch
    {
        GWAR_APPLY_STATE_INIT => Text(3900608),
        GWAR_APPLY_STATE_APPLY => Text(3900610),
        GWAR_APPLY_STATE_ACCEPT => Text(3900611),
        _ => "",
    };

    static string? Onxxx_5580_LBL_GWarDesc2() =>
        !IsMember ? Text(3900613) : GuildWarFighters.OwnState is GWAR_APPLY_STATE_APPLY or GWAR_APPLY_STATE_ACCEPT ? Text(3900612) : "";

    /// <summary>The guild's rank in its league, if it was in the last war.</summary>
    static string? Onxxx_5580_LBL_GWarEndDesc1()
    {
        if (!IsMember)
            return Text(3900609);
        // A place below 1 means that the guild has no rank from the last war.
        if (Guilds.GetMyGuild() is not { } guild || PlaceOf(guild) < 1)
            return Text(5580941);
        var league = $"{Guilds.GetStrGWarLeagueByGuildID(Guilds.GetMyGuildID())} {Text(5580926)?.ToLowerInvariant()}";
        // The rank shown is the one within the league; the place among all guilds was needed just
        // for the test above.
        return $"{Text(3900417)}: {league}, {Text(3900557)?.ToLowerInvariant()} {guild.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_ORDER)}";
    }

    /// <summary>
    /// Empty if the guild has no place. If it has one but the player doesn't, a dash stands for
    /// his.
    /// </summary>
    static string Onxxx_5580_LBL_GWarEndDesc2() => PlaceOf(Guilds.GetMyGuild()) < 1 ? ""
        : $"{Text(3900614)}: " + (Guilds.GetGWarMemberRank(Player.AID) is > 0 and var place ? $"{place}{Text(3900670)}" : "-");

    // The results of the members.

    static ControlContent Onxxx_5580_LBL_MyGWarInfomationDesc() => GuildValues.Onxxx_GuildID_LBL_GuildName(Guilds.GetMyGuildID());

    /// <summary>
    /// Outside a guild the keys are null, not an empty list. The search for the player's rank and
    /// the text for an empty list both allow for that.
    /// </summary>
    static RowKeys Rows_5580_LST_MyGWarInfoList() => new(IsMember ? Guilds.GetMyGuild()?.GetMyGWarResultInfoList() : null, _FIN_GMEM_AID);

    /// <summary>
    /// An empty list has two reasons: the next war is being prepared, or nobody has results to
    /// show.
    /// </summary>
    static ControlContent Onxxx_5580_LBL_NobodyFought() =>
        Rows_5580_LST_MyGWarInfoList().Keys is { Count: > 0 } ? ControlContent.Nothing
            : Text(WarState == GuildWarState.Applications ? GuildWarRanking.NotYet : 5564959);

    [Serves("5581_LST_ChartList", "5582_LST_ChartList")]
    static void Shown_5580_LST_MyGWarInfoList(PnxGridGroup list, long member, int row)
    {
        // The columns are counted on the list itself, because the method also serves the charts of
        // the results, which may have another number of them. A cell that doesn't exist is
        // skipped.
        for (var column = 0; column < list.GridItemColumn.Length; column++)
        {
            if (list.GetChild(row, column) is { } cell)
                RankRows.MarkOwn(cell, member);
        }
    }

    static string Onxxx_5580_LST_MyGWarInfoList4(long member)
    {
        var (won, lost) = (CountOf(_FIN_GMEM_LAST_GWAR_WIN_COUNT), CountOf(_FIN_GMEM_LAST_GWAR_LOSE_COUNT));
        // The share of wins: 7 won and 2 lost give 77.8%, 1 and 1 give 50%. No fights give 0%, as
        // 0 / 0 would be NaN. Without the cast to float the division would drop the fraction.
        return $"{(won + lost == 0 ? 0 : (float)won / (won + lost) * 100):0.#}%";

        // Negative or missing counts become 0, so the sum above is 0 just when both counts are.
        long CountOf(long var) => Math.Max(0, Guilds.FindGuildMemberByAID(member)?.GetVarValue(var) ?? 0);
    }

    /// <summary>The guild with a rank from 1 to 3, which is the last digit of the control's name.</summary>
    static long OnPodium(PnxControl control) => Guilds.GetGuilDIdByGWarRank(control.Name[^1] - '0');

    /// <summary>
    /// Joins the league's number and the order within it into one place among all guilds. Callers
    /// take a result below 1 as no place, which is why a missing guild gives 0.
    /// </summary>
    static long PlaceOf(Guild? guild) => guild is null ? 0
        : GuildWarRules.PlaceAmongAll(guild.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_NO), guild.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_ORDER));
}
