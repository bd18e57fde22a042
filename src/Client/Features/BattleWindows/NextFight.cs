using Larkon.Client;
using static Larkon.Shared.BattleWinType;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.BattleResults;

namespace ZPGUIManager;

/// <summary>Repeats a battle: by a button in the result window (5322), or by itself if the player has started a series.</summary>
sealed class NextFight : WindowCode<NextFight>
{
    /// <summary>Seconds until the next fight can begin.</summary>
    const double SecondsBeforeNext = 6;

    /// <summary>How often a position can still be attacked today.</summary>
    public static long FightsLeft(long position) => Math.Max(0, Player.GetPlayerData(position, _FIN_TROOPS_POS_TODAY_LEFT));

    static bool IsRaid(long position) =>
        Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position) is GlobalVar.CONST_RAID_NATIONID or GlobalVar.CONST_RAID_NATIONID_2;

    /// <summary>Shows the buttons: to stop a series of attacks on a raid boss, to open the list of raids, or to fight again.</summary>
    public static void ShowButtons(PnxWindow window, BattleWinType win, long position)
    {
        if (win == WinType_RAID_WIN)
            Player.IsRepeatRaid = false;
        // Bosses in the mine have the same outcomes, but the player attacks them again from the map.
        var isRaid = win is WinType_RAID_LOST or WinType_RAID_WIN && IsRaid(position);
        var isSeries = isRaid && Player.IsRepeatRaid;
        if (isSeries)
            window.GetControl("5322_BTN_BattleAgain")?.SetHidableControl(false);
        window.GetControl("5322_BTN_ViewRaidInfo")?.SetHidableControl(isRaid && !isSeries);
        window.GetControl("5322_BTN_ViewRaidInfo")?.Enabled = false;
        window.GetControl("5322_BTN_ViewRaidInfo2")?.SetHidableControl(isSeries);
        window.GetControl("5322_BTN_ViewRaidInfo2")?.Enabled = false;
        window.GetControl("5322_BTN_BattleAgain2")?.SetHidableControl(isSeries);
        if (!CanBeRepeated(position))
            return;
        window.GetControl("5322_BTN_BattleAgain")?.Enabled = false;
        KXTimer.CancelReserveFunctions("UpdatePVEResultBtn");
        KXTimer.ReserveFunctions(SecondsBeforeNext, "UpdatePVEResultBtn", ("TPOS_ID", position));
    }

    static bool CanBeRepeated(long position) => IsRaid(position)
        || Data.GetCSVIntData("Nation", "NAT_TYPE", Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position)) == 1;

    /// <summary>The text of the button, with the number of fights that are left today. Hides the button if the enemy can't be attacked again.</summary>
    static ControlContent Onxxx_5322_BTN_BattleAgain(long win, long position)
    {
        if (!CanBeRepeated(position))
        {
            GoingToWar.Instance.ResetScenarioBoss();
            return ControlContent.Nothing;
        }
        return (BattleWinType)win is WinType_RAID_LOST or WinType_RAID_WIN ? Text(3900860)
            : $"{Text(3900860)} {FightsLeft(position)}/{Data.GetCSVIntData("TroopsPosition", "TPOS_MAX_BATTLE", position)}";
    }

    /// <summary>Updates the buttons. They are already visible, because the realm counts a victory only after it has sent the outcome.</summary>
    [OnVarChanged(_FIN_TROOPS_POS_TODAY_LEFT)]
    static void CountFightsLeft()
    {
        foreach (var name in (string[])["5322_BTN_BattleAgain", "5322_BTN_ResultOccupation"])
        {
            if (FindControl<PnxButton>(ResultWindow.Path, name) is { Visible: true } button)
                Gui.UpdateContentsControl(button, button.VarKeyName, button.VarKeyValue);
        }
    }

    /// <summary>Called when the waiting time after a battle is over. Continues a series, or enables the button.</summary>
    [DelayedCall("UpdatePVEResultBtn")]
    static void OnUpdatePVEResultBtn(long tposId)
    {
        if (FindGUIWindow(ResultWindow.Path) is not { } window)
            return;
        if (IsRaid(tposId))
        {
            window.GetControl("5322_BTN_ViewRaidInfo")?.Enabled = true;
            if (DungeonManager.Instance.RaidBossInYard is not { } boss || GoOnWithRaid(boss))
                return;
        }
        else if (FightsLeft(tposId) < 1)
        {
            GoingToWar.Instance.ResetScenarioBoss();
            return;
        }
        else if (GoingToWar.Instance.IsSetScenarioBoss())
        {
            GoingToWar.Instance.RequestGoToWarScenarioBoss();
            return;
        }
        window.GetControl("5322_BTN_BattleAgain")?.Enabled = true;
    }

    /// <summary>Disables the button when the boss is beaten by another player, or leaves.</summary>
    [On<TroopFell>]
    static void EndRaid(TroopFell news)
    {
        if (news.Troop == DungeonManager.Instance.RaidBossInYard)
            FindControl<PnxButton>(ResultWindow.Path, "5322_BTN_BattleAgain")?.Enabled = false;
    }

    /// <returns>False if the player decides whether to attack again.</returns>
    static bool GoOnWithRaid(DunTroopsObject boss)
    {
        if (!boss.IsClear && !Player.IsRepeatRaid)
            return false;
        if (boss.IsClear)
            Player.IsRepeatRaid = false;
        else if (Player.IsHavingVIPbuf)
            CSLocalMapViewController.Instance.AttackRaidBoss();
        else
            MsgSystem.OnMsg("NSYS_RAID_CON_BATTLE_ERROR");
        // The series has ended: the boss is beaten, or the attack was refused.
        if (!Player.IsRepeatRaid)
            ResultWindow.LetOutcomeGo();
        return true;
    }

    static void ButtonClicked_5322_BTN_BattleAgain(long position)
    {
        if (IsRaid(position))
            CSLocalMapViewController.Instance.AttackRaidBoss();
        else
            GoingToWar.ReqeustGoToWarOnScenario(Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position), position);
    }

    [Serves("5322_BTN_ViewRaidInfo2")]
    static void ButtonClicked_5322_BTN_ViewRaidInfo() => RaidWindow.Instance.Request_5518_WIN_RaidRank();

    /// <summary>Stops a series of attacks on a raid boss.</summary>
    static void ButtonClicked_5322_BTN_BattleAgain2(PnxButton button)
    {
        KXTimer.CancelReserveFunctions("UpdatePVEResultBtn");
        Player.IsRepeatRaid = false;
        button.Enabled = false;
    }
}
