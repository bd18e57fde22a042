using ZPGUIManager;
using static Larkon.Client.BGMapState;
using static Larkon.Client.SPECIALSTATE;

namespace Larkon.Client;

/// <summary>The player has come into a battle or to where others' troops are, or back to the map, which is there by now.</summary>
public sealed record StateBegun(SPECIALSTATE State, SPECIALSTATE Before);

/// <summary>A battle or a visit is over: what it had interrupted, and somebody else still waits for, can go on.</summary>
public sealed record BackOnMap;

/// <summary>
/// The ways from the ordinary game into battles, dungeons and guild houses, and back. Each has its own steps, in a fixed order. One that fails costs
/// only itself: nobody stays between two maps.
/// </summary>
public static class SpecialStates
{
    static CSPlayer Player => CSPlayer.Instance;

    /// <summary>Leads into a special state, or out of it. Only the map scene has them.</summary>
    public static void SetSpecialState(this CSPlayer player, SPECIALSTATE state)
    {
        var before = player.PlayerSpecialState;
        if (!player.IsMapScene || (state == None && before == None))
            return;
        Try(() => ChatOutput.Update_5103_WIN_ChatingOutputOneLine(false));
        switch (state)
        {
            case TBattle:
                if (GuildManager.Instance.IsStartRobAniGAgit)
                    Try(GuildManager.Instance.StopRobAniGAgit);
                Try(CSBattleObjectMgr.Instance.OnSetBattleState);
                break;
            case Event:
                player.PlayerSpecialState = Event;
                break;
            case SPECIALSTATE.Dungeon:
                EnterDungeon();
                break;
            case GuildAgit:
                EnterGuildHouse();
                break;
            case JewelDun:
                EnterJewelDungeon();
                break;
            case None:
                ReturnToMap();
                break;
        }
        News.Tell(new StateBegun(state, before));
        if (state == None)
            News.Tell(new BackOnMap());
        CSUtils.Instance.IsEnableInitHUD = false;
    }

    [OnVarChanged(ENUMLIST._FIN_SYSTEM_STATE)]
    static void OnChangedSpecialState(SPECIALSTATE state)
    {
        if (state != Player.PlayerSpecialState)
            Player.SetSpecialState(state);
    }

    static void EnterDungeon()
    {
        if (Player.PlayerSpecialState == TBattle)
            Try(CSBattleObjectMgr.Instance.OnDungeonFromBattle);
        Try(CloseWindows);
        Try(HudMenu.Instance.SleepHUDMenu);
        Player.BeforeMapState = Player.CurBGMapState;
        ChangeMap(BGMapS_Dungeon);
        CSCharacterObjectInfoManager.Instance.IsEventHandlerEnable = true;
        Player.PlayerSpecialState = SPECIALSTATE.Dungeon;
    }

    static void EnterGuildHouse()
    {
        if (Player.PlayerSpecialState != TBattle)
            GuildManager.Instance.ResetFlagwarInfo();
        // In another guild's house the time goes on, and nothing repeats itself.
        if (Player.PlayerSpecialState == TBattle && GuildManager.Instance.IsEquipableGuildAgitID)
            Try(ResultWindow.KeepOutcomeOnly);
        else
            Try(GUIManager.Instance.DeleteAllButBattleResult);
        Try(HudMenu.Instance.SleepHUDMenu);
        Player.BeforeMapState = BGMapS_City;
        if (Player.PlayerSpecialState == TBattle)
            Try(CSBattleObjectMgr.Instance.OnAgitFromBattle);
        ChangeMap(BGMapS_Guild_House);
        Player.PlayerSpecialState = GuildAgit;
        Try(DisplaySwitch.Instance.Update_TempGuildAgitUpdate);
    }

    /// <summary>Whoever comes out of a battle reads its outcome where he is now.</summary>
    static void CloseWindows()
    {
        if (Player.PlayerSpecialState == TBattle)
        {
            ResultWindow.KeepOutcomeOnly();
            return;
        }
        MsgSystem.KeepUnread();
        GUIManager.Instance.DeleteAllGUIObject();
    }

    static void EnterJewelDungeon()
    {
        if (Player.PlayerSpecialState == TBattle)
            Try(CSBattleObjectMgr.Instance.OnJewelDunFromBattle);
        Try(CloseWindows);
        Player.BeforeMapState = Player.CurBGMapState;
        ChangeMap(BGMapS_Jewel_Dungeon);
        CSCharacterObjectInfoManager.Instance.IsEventHandlerEnable = true;
        Player.PlayerSpecialState = JewelDun;
    }

    static void ReturnToMap()
    {
        var isFromFeud = CSBattleObjectMgr.Instance.GetBattleDetailType() == BattleDetailType.BattleDetailType_Conquer;
        Try(HudMenu.Instance.SleepHUDMenu);
        Leave(Player.PlayerSpecialState);
        Try(GuildWarHud.Delete_CurGwarState);
        Try(BattleLords.Delete_5171_BOX_RightBattleAI);
        Try(CSTextBoardManager.Instance.DeleteTextBoardCountObj);
        DungeonManager.Instance.Reset();
        CSDungeonChannelMgr.Instance.LeaveChannel();
        KXTimer.ReserveFunctions(1, "OnReturnNormalPhaseFromBattle", ("CurType", "Normal"));

        ShowMapFromBefore();
        Try(HudMenu.Instance.InitHUDMenu);
        Player.PlayerSpecialState = None;
        // An attack that the server has refused is forgotten with the next battle.
        var shouldReopen = Player.ShouldReopenWatchedLordWindow && isFromFeud;
        Player.ShouldReopenWatchedLordWindow = false;
        if (shouldReopen)
        {
            KXTimer.CancelReserveFunctions("ChaosAutoAttackWatchdog");
            KXTimer.ReserveFunctions(2, "ReopenWatchedLordWindow");
        }
    }

    static void Leave(SPECIALSTATE state)
    {
        switch (state)
        {
            case JewelDun:
                Player.BeforeMapState = BGMapS_Jewel_Nation;
                Try(GUIManager.Instance.DeleteAllGUIObject);
                DungeonManager.Instance.ForgetFloor();
                CSRaidInfo.Instance.ForgetRequest();
                break;
            case GuildAgit:
                Player.BeforeMapState = CSBackGroundViewController.Instance.WantingBGMapState;
                CSBackGroundViewController.Instance.WantingBGMapState = BGMapS_None;
                GuildManager.Instance.ResetFlagwarInfo();
                Try(HouseYard.DeleteAllGuildAgitBldUI);
                Try(CSBattleObjectMgr.Instance.OnAgitFromBattle);
                break;
            case TBattle:
                Try(CSBattleObjectMgr.Instance.OnNoneFromBattle);
                // The server has meanwhile let him go from where he was called to the battle.
                if (Player.BeforeMapState is BGMapS_Guild_House or BGMapS_Dungeon or BGMapS_Jewel_Dungeon)
                    Player.BeforeMapState = BGMapS_MYCity;
                break;
        }
    }

    static void ShowMapFromBefore()
    {
        if (Player.BeforeMapState == BGMapS_None || (Player.BeforeMapState == BGMapS_Guild_Chaos && !GuildManager.Instance.IsStayGuildChaos()))
            Player.BeforeMapState = BGMapS_MYCity;
        ChangeMap(Player.BeforeMapState, isMakeHUD: false);
        switch (Player.BeforeMapState)
        {
            case BGMapS_World:
                Try(CSBackGroundViewController.LoadGlobalCityInfo);
                break;
            case BGMapS_City or BGMapS_Farm or BGMapS_Silver or BGMapS_Iron:
                Try(() => CSCurLocalMapInfo.Instance.ReRequestCurLocalInfo(Player.BeforeMapState));
                break;
            case BGMapS_Guild_City:
                CSBackGroundViewController.Instance.RequestMoveGuildArea(CSCurLocalMapInfo.Instance.LastRequestGuildCityLayer);
                break;
        }
    }

    static void ChangeMap(BGMapState state, bool isMakeHUD = true) => Try(() => CSBackGroundViewController.Instance.ChangeState(state, isMakeHUD));

    static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "On the way to another map");
        }
    }
}
