using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Enters and leaves a battle.</summary>
public sealed partial class CSBattleObjectMgr
{
    /// <summary>Closes the map and its windows for a battle. The battle is shown when the server sends its commanders.</summary>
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

    /// <summary>Called at the end of the list of commanders. Some servers send the commanders only after it.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_MAKE_START_BATTLE_UI)]
    void OnCommandersSent() => Run(StartWithCommanders(), nameof(StartWithCommanders));

    IEnumerable<Wait> StartWithCommanders()
    {
        if (Battledata.BattleObjects.Count == 0)
            yield return Wait.Until(() => Battledata.BattleObjects.Count > 0);
        OnMakeStartBattleUI();
    }

    /// <summary>Shows the board and lets both sides enter the stage.</summary>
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

    /// <summary>Returns from the battle to the map.</summary>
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

    /// <summary>Updates the list of missions, because the battle may have counted for some.</summary>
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

    /// <summary>Removes everything of the battle, and cancels the steps that have not been played yet.</summary>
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
        StopRoutines(nameof(StartWithCommanders));
    }
}
