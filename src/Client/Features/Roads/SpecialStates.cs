using ZPGUIManager;
using static Larkon.Client.BGMapState;
using static Larkon.Client.SPECIALSTATE;

namespace Larkon.Client;

/// <summary>Tells that the player has entered a battle, a dungeon or a guild house, or has returned to the map. The new map is already shown.</summary>
public sealed record StateBegun(SPECIALSTATE State, SPECIALSTATE Before);

/// <summary>Tells that the player has returned to the map. Questions and windows that waited for this can appear now.</summary>
public sealed record BackOnMap;

/// <summary>
/// Switches between the normal game and battles, dungeons, guild houses and the gem mine. Each step is tried by itself: if one fails, the others still run, so
/// that the player is never stuck between two maps.
/// </summary>
public static class SpecialStates
{
    static CSPlayer Player => CSPlayer.Instance;

    /// <summary>Enters a special state, or returns to the map. Does nothing outside the map scene.</summary>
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
        // The troops in another guild's house don't wait for the player, so the battle result closes by itself there. No series of battles depends on it.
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

    /// <summary>Closes all windows. After a battle its result stays open for some seconds.</summary>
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
        CSDungeonChannelMgr.Instance.LeaveChannel();
        DungeonManager.Instance.Reset();
        KXTimer.ReserveFunctions(1, "OnReturnNormalPhaseFromBattle", ("CurType", "Normal"));

        ShowMapFromBefore();
        Try(HudMenu.Instance.InitHUDMenu);
        Player.PlayerSpecialState = None;
        // If the server refused the attack, the flag is still set. Without this line a later battle would reopen the window.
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
                // The battle has taken the player out of the guild house, dungeon or mine: the server no longer has him there.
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
