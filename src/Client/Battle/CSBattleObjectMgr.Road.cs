using ZPGUIManager;
namespace Larkon.Client;

/// <summary>The way into a battle and out of it.</summary>
public sealed partial class CSBattleObjectMgr
{
    /// <summary>The map makes way for a battle. What it shows comes with the server's next words.</summary>
    public void OnSetBattleState()
    {
        CSCameraManager.Instance.MCam?.SetMainCamPosCenter();
        CSUtils.Instance.IsEnableInitHUD = true;
        MsgSystem.KeepUnread();
        GUI.DeleteAllGUIObject();
        HudMenu.Instance.SleepHUDMenu();
        Player.BeforeMapState = Player.CurBGMapState;
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_None, isMakeHUD: false);
        if (Player.PlayerSpecialState == SPECIALSTATE.GuildAgit && !GlobalConfig.Instance.IsMobile)
            CSUtils.Instance.IsDisalbeDisPlay = false;
        Player.PlayerSpecialState = SPECIALSTATE.TBattle;
    }

    /// <summary>Everybody is known: the board is laid out, and both sides march in.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_MAKE_START_BATTLE_UI)]
    public void OnMakeStartBattleUI()
    {
        Battledata.InitTroopsBanSkillIDList();
        BattleScreen.SetBattleFieldUI(true);
        MakeTurnInfoOfBattleObject();
        Battledata.MakeSupportorData();
        MakeBattleFieldObject();
        CheckSP2_LeftDays();
        AllLoadBattleSprites();
        MakeBattleBackGround(0);
        BattleViewForDesign.Instance.OnBattleStart();
        BattleScreen.OnMakeBattleAttackUI();
        Battledata.Set_Buff_BattleObject(KXTarget.HIMSELF);
        Battledata.Set_Buff_BattleObject(KXTarget.ANOTHER_01);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_BATTLE_END_PAR1)]
    public void OnEndBattle(long winner)
    {
        StopCountDown();
        BattleViewForDesign.Instance.OnEndBattle(winner);
        MapArrows.ClearArrowBtns();
    }

    /// <summary>Back to the map.</summary>
    public void OnNoneFromBattle()
    {
        var view = BattleViewForDesign.Instance;
        view.OnShowWeatherEffect(false, view.GetWeatherPath());
        Leave();
    }

    public void OnAgitFromBattle() => OnDungeonFromBattle();

    public void OnDungeonFromBattle()
    {
        KXTimer.ReserveFunctions(1.3, "OnReturnNormalPhaseFromBattle", ("CurType", "Dungeon"));
        Leave();
    }

    public void OnJewelDunFromBattle() => Leave();

    /// <summary>Missions may have gone on.</summary>
    [DelayedCall("OnReturnNormalPhaseFromBattle")]
    static void OnReturnNormalPhaseFromBattle() => CSQuestUpdate.Instance.UpdateQuestList();

    void Leave()
    {
        BattleScreen.SetBattleFieldUI(false);
        Reset();
        Player.ResetOtherAINationInfoInMyNation();
        DeleteBackGround();
        CSCameraManager.Instance.MCam?.SetMainCamPosCenter();
    }

    /// <summary>Forgets the battle with all that is shown of it. Steps that were still to come never do.</summary>
    public void Reset()
    {
        KXTimerHandler.CancelAll();
        Player.CMDQueue.DeleteCommandS(CMDID_TYPE.CMDID_UPDATEPOSITION_BATTLEICON);
        Player.CMDQueue.DeleteCommandS(CMDID_TYPE.CMDID_DELETE_BATTLE_STATEICON);
        GUI.DeleteGUIObject(BattleUI("WIN_TBattlePortrait_Cmd"));
        GUI.DeleteGUIObject(BattleUI("WIN_TBattlePortrait_Enemy"));
        ResetLeftCommanderSprite();
        ResetRightCommanderSprite();
        foreach (var (id, _) in Battledata.BattleObjects)
            OnDeleteBattleObject(id);
        Battledata.InitBattleData();
        (Cur_ASPE, CurEnemyID, CurSkillID, CurAttackerID) = (-1, 0, 0, 0);
        (PlayerAttackTurn, IsNewTurn, IsManToManRevenge) = (false, true, false);
        (CurForm_ID, Cur_Ge_Commander_ID, RaidBoossLevel) = (0, 0, 0);
        GuildWarBuffs.DeleteAllGwarBuff();
        DeleteBuffUI(KXDirection.LEFT);
        DeleteBuffUI(KXDirection.RIGHT);
        ClearSkillTooltipOnBattleField();
        DeleteSkillNameUI(0, 0);
        ResetStage();
        StopRoutines("UpdateArrowValue");
    }
}
