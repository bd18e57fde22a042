using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>Plundering another guild's house: the content of the buildings and the player's loot. Also the alarm in the player's own house.</summary>
sealed class Plunder : WindowCode<Plunder>
{
    const long ShareOfRaider = 5907901;

    const double SecondsOfAlert = 120;

    /// <summary>Whether raiders are in the house of the player's guild, and he hasn't closed the notice.</summary>
    bool isAlarmed;

    public static string LootPath => GUIPath("GUI/UIGuildAgitWar/5904_WIN_AWarSwagInfo");

    static string AlertPath => GUIPath("GUI/UIGuildAgitWar/5906_WIN_AWarAlert");

    static string Onxxx_5900_LBL_Time() =>
        $@"{(Guilds.VisitEnds > Player.CurSyncTime ? Guilds.VisitEnds - Player.CurSyncTime : TimeSpan.Zero):mm\:ss}";

    static string Onxxx_5904_LBL_ForceSoulVal() => Carried(_FIN_PC_STEAL_FLAGWAR_POINT);

    static string Onxxx_5904_LBL_SilverVal() => Carried(_FIN_PC_STEAL_SILVER);

    static string Onxxx_5904_LBL_IronVal() => Carried(_FIN_PC_STEAL_IRON);

    static string Onxxx_5904_LBL_BattleSoulVal() => Carried(_FIN_PC_STEAL_SPIRIT);

    [Serves("5908_LBL_Building", "5909_LBL_Building", "5910_LBL_Building")]
    static string? Onxxx_5907_LBL_Building(long building) => Data.GetKoreanName("GaBldgList", "GA_BLD_BASE_NAME", building + 1);

    [Serves("5908_LBL_ForceSoul", "5909_LBL_ForceSoul", "5910_LBL_ForceSoul")]
    static string Onxxx_5907_LBL_ForceSoul(long building) =>
        CSUtils.GetString_Currency(Math.Max(
            0, Guilds.GetAgitBldgDataInGuild(Guilds.CurGuildAgit_GuildID, (GUILD_AGITBLDG)building, _FIN_GCBLD_FLAGWAR_POINT)));

    static string Onxxx_5908_LBL_Silver() => GuildValues.InStore(Guilds.CurGuildAgit_GuildID, _FIN_GLD_SILVER);

    static string Onxxx_5908_LBL_Iron() => GuildValues.InStore(Guilds.CurGuildAgit_GuildID, _FIN_GLD_IRON);

    static string Onxxx_5909_LBL_BattleSoul() => GuildValues.InStore(Guilds.CurGuildAgit_GuildID, _FIN_GLD_SPIRIT);

    /// <summary>The part that the raider gets, which depends on the day.</summary>
    [Serves("5908_LBL_Hint", "5909_LBL_Hint", "5910_LBL_Hint")]
    static string? Onxxx_5907_LBL_Hint()
    {
        var share = FlagWarRules.TakenOf(100, GlobalInfo.Instance.GetVarValue(_FIN_GLOVAR_FLAGWAR_STEALPERCENT));
        return StringManager.Instance.MakeString(Text(ShareOfRaider), [share]);
    }

    [Serves("5908_BTN_Plunder", "5909_BTN_Plunder", "5910_BTN_Plunder")]
    static string? Onxxx_5907_BTN_Plunder(PnxButton button, long building)
    {
        button.Enabled = !Guilds.IsStartRobAniGAgit && Guilds.CanRobGAgit((GUILD_AGITBLDG)building);
        return Text(3900865);
    }

    [Serves("5908_BTN_Plunder", "5909_BTN_Plunder", "5910_BTN_Plunder")]
    static void ButtonClicked_5907_BTN_Plunder(PnxButton button, long building)
    {
        if (Guilds.IsStartRobAniGAgit || !Guilds.CanRobGAgit((GUILD_AGITBLDG)building))
            return;
        if (!CSLocalMapViewController.IsAtDoor((GUILD_AGITBLDG)building))
        {
            MsgSystem.OnMsg("TEXTBOX_NoAttack_Distance");
            return;
        }
        Guilds.StartRobAniGAgit((GUILD_AGITBLDG)building);
        button.Enabled = false;
    }

    [On<PlunderStopped>]
    static void TellFailure() => MsgSystem.OnMsg("GAWSYS_TAKE_FAIL");

    [OnCommand(PCCOMMAND_GC_START_STEALANI_GUILDAGIT_PAR1)]
    static void SomebodySearches(long troop) => CSLocalMapViewController.PlayInDunObjAni(troop, "Work_01");

    [OnCommand(PCCOMMAND_GC_CANCEL_STEALANI_GUILDAGIT_PAR1)]
    static void SomebodyStopsSearching(long troop) => CSLocalMapViewController.PlayInDunObjAni(troop, "Stand_01");

    /// <summary>Closes the windows of troops that have left, and of buildings from which the player has walked away. Called every second in the yard.</summary>
    public static void UdpateGuildAgitFlagWarUI()
    {
        foreach (var path in (string[])[YardTroops.SomebodyPath, YardTroops.BossPath])
        {
            if (FindOpen(path) is { } window && DungeonManager.Instance.GetDunTroopsObject(window.VarKeyValue) is null)
                DeleteGUIObject(window);
        }
        for (var building = GUILD_AGITBLDG.GUILDAGIT_MAIN_BLDG; building <= GUILD_AGITBLDG.GUILDAGIT_DUNGEON_BLDG; building++)
        {
            if (FindOpen(CSLocalMapViewController.GetOtherGuildAgitBuildingInfo(building)) is { } window && !CSLocalMapViewController.IsAtDoor(building))
                DeleteGUIObject(window);
        }
    }

    [OnRaised("GAWSYS_GUILDAREA_ALARM")]
    void HearAlarm()
    {
        isAlarmed = true;
        Open5906_WIN_AWarAlert();
    }

    /// <summary>Shows the notice. During a battle it waits until the player is back on the map.</summary>
    [OnMapBegun(3)]
    [On<StateBegun>]
    void Open5906_WIN_AWarAlert()
    {
        if (!isAlarmed || !Player.IsMapScene || Player.PlayerSpecialState == SPECIALSTATE.TBattle || IsOpened(AlertPath))
            return;
        AddGUIObject(AlertPath);
        KXTimer.CancelReserveFunctions("Delete5906_WIN_AWarAlert");
        KXTimer.ReserveFunctions(SecondsOfAlert, "Delete5906_WIN_AWarAlert");
    }

    void ButtonClicked_5906_BTN_End() => Delete5906_WIN_AWarAlert();

    /// <summary>Closes the notice: after some time, or when a raider has left.</summary>
    [DelayedCall("Delete5906_WIN_AWarAlert")]
    [OnRaised("TEXTBOX_Plunder_Saved"), OnRaised("TEXTBOX_Plunder_Lost"), OnRaised("TEXTBOX_Plunder_Empty")]
    void Delete5906_WIN_AWarAlert()
    {
        isAlarmed = false;
        DeleteGUIObject(AlertPath);
    }

    /// <summary>What a battle in the yard of a guild house means for the loot; null for battles elsewhere.</summary>
    public static string? WordsOfFight(bool isWon)
    {
        if (CSBattleObjectMgr.Instance.GetBattleDetailType()
            is not (BattleDetailType.BattleDetailType_DungeonAGit_PVP or BattleDetailType.BattleDetailType_DungeonAGit_PVE))
            return null;
        var isLaden = Guilds.IsStealResourceAtFlagWar;
        return Text((Guilds.IsEquipableGuildAgitID, isWon) switch
        {
            (true, true) => isLaden ? 5901905 : 5901906,
            (true, false) => isLaden ? 5901907 : BattleResults.NothingWon,
            (false, true) => 5906904,
            _ => 5906905,
        });
    }

    static string Carried(long var) => CSUtils.GetString_Currency(Player.Amount(var));
}
