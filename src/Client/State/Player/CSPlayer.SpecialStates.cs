using ZPGUIManager;
using static Larkon.Client.PlayerCall;
using static Larkon.Client.SPECIALSTATE;

namespace Larkon.Client;

/// <summary>
/// The ways from the ordinary game into battles, dungeons and guild houses, and back. Each has its own steps, in a fixed order.
/// </summary>
public sealed partial class CSPlayer
{
    /// <summary>What is shown instead of the ordinary game. Who sets it here leaves out all steps: see <see cref="SetSpecialState"/>.</summary>
    public SPECIALSTATE PlayerSpecialState { get; set; }

    /// <summary>The map behind the windows. The map itself sets it.</summary>
    public BGMapState CurBGMapState { get; set; }

    /// <summary>The map that comes back when the special state ends.</summary>
    public BGMapState BeforeMapState { get; set; }

    public bool IsSpecialState => PlayerSpecialState != None;

    /// <summary>Whether the player walks among others' troops: in a dungeon, a guild's house or the mine.</summary>
    public bool IsDungeionSpecialState => PlayerSpecialState is SPECIALSTATE.Dungeon or GuildAgit or JewelDun;

    /// <summary>Whether a script is on the stage. It sets this itself.</summary>
    public bool IsESSOpened { get; set; }

    /// <summary>The room of a dungeon that the player is in, 0 for none. The rooms set it.</summary>
    public long CurDunChannelID { get; set; }

    /// <summary>The dungeon that the player is in.</summary>
    public long CurDunID { get; set; }

    /// <summary>A dungeon that attacks begin in by themselves.</summary>
    public long TempAutoDungeonID { get; set; }

    /// <summary>Leads into a special state, or out of it. Only the map scene has them.</summary>
    public void SetSpecialState(SPECIALSTATE state)
    {
        if (!IsMapScene || (state == None && PlayerSpecialState == None))
            return;
        PlayerCalls.Do(Update_5103_WIN_ChatingOutputOneLine);
        switch (state)
        {
            case TBattle:
                if (GuildManager.Instance.IsStartRobAniGAgit)
                    GuildManager.Instance.StopRobAniGAgit();
                PlayerCalls.Do(OnSetBattleState);
                break;
            case Event:
                PlayerSpecialState = Event;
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
        PlayerCalls.Do(DisableInitHUD);
    }

    [OnVarChanged(ENUMLIST._FIN_SYSTEM_STATE)]
    void OnChangedSpecialState(SPECIALSTATE state)
    {
        if (state != PlayerSpecialState)
            SetSpecialState(state);
    }

    void EnterDungeon()
    {
        if (PlayerSpecialState == TBattle)
            PlayerCalls.Do(OnDungeonFromBattle);
        CloseWindows();
        PlayerCalls.Do(SleepHUDMenu);
        BeforeMapState = CurBGMapState;
        ChangeMap(BGMapState.BGMapS_Dungeon);
        PlayerCalls.Do(EnableSpriteEvents);
        PlayerSpecialState = SPECIALSTATE.Dungeon;
        PlayerCalls.Do(AddPlayerBuffUI); // their pictures belong to the map
    }

    void EnterGuildHouse()
    {
        if (PlayerSpecialState != TBattle)
            PlayerCalls.Do(ResetFlagwarInfo);
        // In another guild's house the time goes on, and nothing repeats itself.
        if (PlayerSpecialState == TBattle && GuildManager.Instance.IsEquipableGuildAgitID)
            ResultWindow.KeepOutcomeOnly();
        else
            GUIManager.Instance.DeleteAllButBattleResult();
        PlayerCalls.Do(SleepHUDMenu);
        BeforeMapState = BGMapState.BGMapS_City;
        if (PlayerSpecialState == TBattle)
            PlayerCalls.Do(OnAgitFromBattle);
        ChangeMap(BGMapState.BGMapS_Guild_House);
        PlayerSpecialState = GuildAgit;
        PlayerCalls.Do(AddPlayerBuffUI);
        PlayerCalls.Do(Update_TempGuildAgitUpdate);
    }

    /// <summary>Whoever comes out of a battle reads its outcome where he is now.</summary>
    void CloseWindows()
    {
        if (PlayerSpecialState == TBattle)
        {
            ResultWindow.KeepOutcomeOnly();
            return;
        }
        MsgSystem.KeepUnread();
        GUIManager.Instance.DeleteAllGUIObject();
    }

    void EnterJewelDungeon()
    {
        if (PlayerSpecialState == TBattle)
            PlayerCalls.Do(OnJewelDunFromBattle);
        CloseWindows();
        BeforeMapState = CurBGMapState;
        ChangeMap(BGMapState.BGMapS_Jewel_Dungeon);
        PlayerCalls.Do(EnableSpriteEvents);
        PlayerSpecialState = JewelDun;
    }

    void ReturnToMap()
    {
        var isFromFeud = CSBattleObjectMgr.Instance.GetBattleDetailType() == BattleDetailType.BattleDetailType_Conquer;
        PlayerCalls.Do(SleepHUDMenu);
        Leave(PlayerSpecialState);
        PlayerCalls.Do(Delete_CurGwarState);
        PlayerCalls.Do(Delete_5171_BOX_RightBattleAI);
        PlayerCalls.Do(DeleteTextBoardCountObj);
        PlayerCalls.Do(ResetDungeons);
        KXTimer.ReserveFunctions(1, "OnReturnNormalPhaseFromBattle", ("CurType", "Normal"));
        ShowMapFromBefore();
        PlayerCalls.Do(InitHUDMenu);
        PlayerSpecialState = None;
        // An attack that the server has refused is forgotten with the next battle.
        var shouldReopen = ShouldReopenWatchedLordWindow && isFromFeud;
        ShouldReopenWatchedLordWindow = false;
        if (shouldReopen)
        {
            KXTimer.CancelReserveFunctions("ChaosAutoAttackWatchdog");
            KXTimer.ReserveFunctions(2, "ReopenWatchedLordWindow");
        }
        if (BeforeMapState != BGMapState.BGMapS_Guild_Chaos)
            PlayerCalls.Do(AddPlayerBuffUI);
        PlayerCalls.Do(ResumeWindows);
    }

    void Leave(SPECIALSTATE state)
    {
        switch (state)
        {
            case JewelDun:
                BeforeMapState = BGMapState.BGMapS_Jewel_Nation;
                GUIManager.Instance.DeleteAllGUIObject();
                PlayerCalls.Do(ForgetJewelNation);
                break;
            case GuildAgit:
                BeforeMapState = (BGMapState)PlayerCalls.Ask(GetWantingMapState);
                PlayerCalls.Do(ResetFlagwarInfo);
                PlayerCalls.Do(DeleteUIOnExitOtherGuildAgit);
                PlayerCalls.Do(OnAgitFromBattle);
                break;
            case TBattle:
                PlayerCalls.Do(OnNoneFromBattle);
                // The server has meanwhile let him go from where he was called to the battle.
                if (BeforeMapState is BGMapState.BGMapS_Guild_House or BGMapState.BGMapS_Dungeon or BGMapState.BGMapS_Jewel_Dungeon)
                    BeforeMapState = BGMapState.BGMapS_MYCity;
                break;
        }
    }

    void ShowMapFromBefore()
    {
        if (BeforeMapState == BGMapState.BGMapS_None || (BeforeMapState == BGMapState.BGMapS_Guild_Chaos && !PlayerCalls.Is(IsStayGuildChaos)))
            BeforeMapState = BGMapState.BGMapS_MYCity;
        ChangeMap(BeforeMapState, isMakeHUD: false);
        switch (BeforeMapState)
        {
            case BGMapState.BGMapS_World:
                PlayerCalls.Do(LoadGlobalCityInfo);
                break;
            case BGMapState.BGMapS_City or BGMapState.BGMapS_Farm or BGMapState.BGMapS_Silver or BGMapState.BGMapS_Iron:
                PlayerCalls.Do(ReRequestCurLocalInfo, (long)BeforeMapState);
                break;
            case BGMapState.BGMapS_Guild_City:
                PlayerCalls.Do(RequestMoveLastGuildArea);
                break;
        }
    }

    static void ChangeMap(BGMapState state, bool isMakeHUD = true) => PlayerCalls.Do(ChangeMapState, (long)state, isMakeHUD ? 1 : 0);
}
