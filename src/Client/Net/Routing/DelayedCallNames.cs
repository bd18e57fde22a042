namespace Larkon.Client;

/// <summary>The delayed calls that the client books somewhere or is asked for by its scripts.</summary>
static class DelayedCallNames
{
    public static readonly string[] All =
    [
        "PlayAnimation", "CommanderMoveToRsv", "BSEffectRsv", "BSCameraShakeRsv", "ResultAttackFromServer",
        "CheckDeadBattleObject", "ResvDeleteBattleObject", "ShowDefenceBoxEffect", "ShowDefenceEffect",
        "ShowRevivalSkillEffect", "BlockSkill", "DeleteEffectInBattle", "DeleteMainBuildingLvUpEffect",
        "StartShowBattleWeather", "LeftTimeOfSelectTarget", "DeleteTutorialsAndAttack", "TurnOnMouseDetecting",
        "Update_CmdBackTUI", "OnReturnNormalPhaseFromBattle", "RequestNextPhaseOnNatLog", "UpdatePVEResult",
        "UpdateAutoPVPResult", "UpdatePVPResult", "UpdatePVEResultBtn", "AddAdviceUI", "DeleteAdviceUI",
        "UpdateResultPDunEffect", "DeleteResultPDunEffect", "TryAttack", "SetFalseSendingTryAttack", "RequestMove",
        "RequestCompete", "ReopenWatchedLordWindow", "RequestChaosAutoAttackTimer", "ChaosAutoAttackWatchdog",
        "OpenGwarResultInfo", "StopRobAniAndRequestServer", "Update_5511_GRP_UpgradeTime",
        "Update_GldAgitTXTInRemainTime", "Delete5906_WIN_AWarAlert", "StartEffectGAResolution",
        "EndEffectGAResolutionOne", "EndEffectGAResolutionTwo", "RequestMixCommander", "RequestMixCMD",
        "AddCmdToLeftMix", "AddCmdToRightMix", "StopShineEffect", "StopSwapBoxEffect", "RequestMixHalidom",
        "UpdateGainEventCmd", "MovingGainEventCmd", "StrengthGemRequest", "StrengthenGemComAniEffect",
        "ChangeGemComAniEffect", "StrengthenCmdBonus", "StartEffectStrengthenCmd", "EndEffectStrengthenCmd",
        "MasteryCmdUpdateGauge", "StartRequestInitMos", "StartRequestInitStat", "StartRequestChangeCmdSkill",
        "CMDElevate", "ResourceAssetCoolTime", "ReRequestOccupation", "OnFinishedCoolTime", "PlayTownBGM",
        "UpdateContents", "UpdateContentsGroup", "DeleteToolTipGUI", "SetIconDragState",
        "SetReleaseDragState", "SwitchCheckHighlight", "ReserveBtnHighLight", "UpdateHUD", "UpdateHUDMainBtnState",
        "CheckHUDEnableDisableUI", "OpenMouseCursorMove", "OpenMouseCursorMoveOnDisPos",
        "EndTutorialCmdMixUI", "EndTutorialItemOptionUI", "EndTutorialCmdMosInitUI", "EndDeleteBattleTutorialUI",
        "EndDeleteBattleTutorialUI2", "NonSelectedServer", "ArrangeItemCooTiem", "Request_SilverBox",
        "CheckRequestMailList", "CallTPhase_0", "CallTPhase_1", "CallTPhase_2", "CallESS", "MakeQuestESS",
        "ClientLoadingComplete", "SetMsgSystemEnable", "ChatlogPlayingTime", "SYSLogOutDouble",
    ];
}
