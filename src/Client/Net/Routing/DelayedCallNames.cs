/*
 * Holds the names of delayed calls as plain strings, a counterpart to the keys that
 * DelayedCallAttribute puts on methods. CSSceneController, for instance, books CallTPhase_0
 * through KXTimer.ReserveFunctions and handles it in a method marked with the same name.
 */
namespace Larkon.Client;

/// <summary>The delayed calls that the client books somewhere or is asked for by its scripts.</summary>
static class DelayedCallNames
{
    /// <summary>
    /// A name ties the booking to the handler, so a changed spelling has to be changed here, in the
    /// attribute and in each booking together; the compiler doesn't compare these strings. That
    /// goes for odd spellings such as ArrangeItemCooTiem too. An entry makes no handler by itself.
    /// </summary>
    public static readonly string[] All =
    [
        "ResultAttackFromServer", "CheckDeadBattleObject", "ResvDeleteBattleObject", "ShowDefenceBoxEffect", "ShowDefenceEffect",
        "ShowRevivalSkillEffect", "BlockSkill", "StartShowBattleWeather", "LeftTimeOfSelectTarget", "TurnOnMouseDetecting", "Update_CmdBackTUI",
        "OnReturnNormalPhaseFromBattle", "UpdatePVPResult", "UpdatePVEResultBtn", "AddAdviceUI", "DeleteAdviceUI", "UpdateResultPDunEffect",
        "DeleteResultPDunEffect", "TryAttack", "SetFalseSendingTryAttack", "RequestMove", "RequestCompete", "ReopenWatchedLordWindow",
        "RequestChaosAutoAttackTimer", "ChaosAutoAttackWatchdog", "OpenGwarResultInfo", "StopRobAniAndRequestServer", "Update_5511_GRP_UpgradeTime",
        "Update_GldAgitTXTInRemainTime", "Delete5906_WIN_AWarAlert", "StartEffectGAResolution", "EndEffectGAResolutionOne",
        "EndEffectGAResolutionTwo", "RequestMixCommander", "RequestMixCMD", "AddCmdToLeftMix", "AddCmdToRightMix", "UpdateGainEventCmd",
        "MovingGainEventCmd", "ResourceAssetCoolTime", "ReRequestOccupation", "OnFinishedCoolTime", "PlayTownBGM", "UpdateContents",
        "UpdateContentsGroup", "ReserveBtnHighLight", "UpdateHUDMainBtnState", "OpenMouseCursorMove", "OpenMouseCursorMoveOnDisPos",
        "EndTutorialCmdMixUI", "EndDeleteBattleTutorialUI", "EndDeleteBattleTutorialUI2", "NonSelectedServer", "ArrangeItemCooTiem",
        "Request_SilverBox", "CheckRequestMailList", "CallTPhase_0", "CallTPhase_1", "CallTPhase_2", "CallESS", "MakeQuestESS",
        "ClientLoadingComplete", "ChatlogPlayingTime", "SYSLogOutDouble",
    ];
}
