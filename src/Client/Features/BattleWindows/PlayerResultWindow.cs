using Larkon.Client;
using static ZPGUIManager.BattleResults;

namespace ZPGUIManager;

/// <summary>The outcome of a battle between two players.</summary>
sealed class PlayerResultWindow : WindowCode<PlayerResultWindow>
{
    /// <summary>Seconds until the window opens, so that the player can see the last attack.</summary>
    public const double LastBlow = 2;

    /// <summary>What the window shows of the battle. It is stored early, because the battle or the loot can be gone when the window opens.</summary>
    Fight? fight;

    public static string Path => GUIPath("GUI/PVPUI/5321_WIN_PVP_Result");

    [Serves("5321_BTN_Close", "5321_BTN_ResultCancel")]
    static void ButtonClicked_5321_BTN_ResultOccupation()
    {
        Player.IsRepeatManToMan = false;
        ResultWindow.GoBack(Path);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6)]
    void OnPVPResult(long win, long myLost, long otherLost, long fame, long justice, long points)
    {
        fight = Fight.With((BattleWinType)win);
        KXTimer.ReserveFunctions(LastBlow, "UpdatePVPResult",
            ("intWin", win), ("myLostSoldier", myLost), ("otherLostSoldier", otherLost),
            ("plusFame", fame), ("plusJustice", justice), ("getRP", points));
    }

    [DelayedCall("UpdatePVPResult")]
    void UpdatePVPResult(BattleWinType intWin, long myLostSoldier, long otherLostSoldier, long plusFame, long plusJustice, long getRP)
    {
        var (words, leader, speech, kind) = fight ?? Fight.With(intWin);
        fight = null;
        if (AddGUIObject(Path) is not { } window)
            return;
        ShowOutcome(window, "5321", intWin, Math.Max(0, myLostSoldier), Math.Max(0, otherLostSoldier), leader, speech, kind);
        window.GetControl("5321_LBL_WinFameNumber")?.Text = CSUtils.GetString_Currency(plusFame);
        window.GetControl("5321_LBL_WinPowerNumber")?.Text = CSUtils.GetString_Currency(plusJustice);
        // Points of feuds and of wars have different captions.
        window.GetControl("5321_LBL_WarPoints")?.Text =
            Text(kind == BattleDetailType.BattleDetailType_Conquer ? 3901011 : 5564906) ?? "";
        window.GetControl("5321_LBL_WarPointsNumber")?.Text = CSUtils.GetString_Currency(getRP);
        window.SetVisibleControl<PnxGroup>("5321_GRP_WarPoints", getRP > 0);
        window.SetVisibleControl<PnxGroup>("5321_GRP_Fame", plusFame > 0);
        window.SetVisibleControl<PnxGroup>("5321_GRP_Power", plusJustice > 0);
        window.GetControl("5321_LBL_Rest")?.Visible = getRP + plusFame + plusJustice <= 0;
        window.GetControl("5321_LBL_Rest")?.Text = words ?? "";
    }

    /// <param name="Words">The text for a battle without rewards.</param>
    /// <param name="Leader">The id of the leader among the other player's commanders.</param>
    /// <param name="Speech">The leader's words about the outcome.</param>
    sealed record Fight(string? Words, long Leader, string? Speech, BattleDetailType Kind)
    {
        public static Fight With(BattleWinType result) =>
            new(WordsWithoutSpoils(result), OpponentsLeader(), SpeechAfter(result), CSBattleObjectMgr.Instance.GetBattleDetailType());
    }
}
