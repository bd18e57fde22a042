using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The latest duels, each with a reward or a rematch, and the next duel. The window's key is the number of duels today.</summary>
sealed class ManToManWindow : WindowCode<ManToManWindow>
{
    const double SecondsBeforeNextDuel = 2;
    const string NextDuelCall = "RequestCompete";

    public static bool IsLeftFreeMantoMan => DuelsToday < Player.ManToManMinCoount;

    static bool AreRelicsOpen =>
        Player.Level >= RelicRules.Level && Player.MyCountryID != GlobalVar.CONST_COUNTRY_Share;

    static string Path => GUIPath("GUI/CompulsoryGUI/BuildingUI/5405_WIN_ManToMan");

    static long DuelsToday => Player.Amount(_FIN_PC_MANTOMAN_TODAY_COUNT);

    /// <summary>Opens the list, also after each duel. In a series, the next duel follows, until no free ones are left.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_MANTOMAN_SENDCOMPLETE, Order = 1)]
    static void DuelsAreKnown()
    {
        if (Player is { IsRepeatManToMan: false, CurBGMapState: not BGMapState.BGMapS_MYCity })
            return;
        ShowAnswer(Path, 0, DuelsToday);
        KXTimer.CancelReserveFunctions(NextDuelCall);
        Player.IsRepeatManToMan &= IsLeftFreeMantoMan && FindOpen(Path) is not null;
        if (Player.IsRepeatManToMan)
            KXTimer.ReserveFunctions(SecondsBeforeNextDuel, NextDuelCall);
    }

    /// <summary>Updates the open window. Some servers send a duel after the end of their answer.</summary>
    [OnText(PacketCommandID.PCCOMMAND_GC_MANTOMANINFO_BIN, Order = 1)]
    static void DuelArrived() => Refresh(Path);

    /// <summary>Requests the list of duels, which opens the window.</summary>
    public static void OnClickManToMan()
    {
        if (!DeleteGUIObject(Path))
            CSUsersInfo.Instance.RequestManToManInfoList();
    }

    [OnVarChanged(_FIN_PC_MANTOMAN_TODAY_COUNT)]
    static void CountDuels()
    {
        if (FindOpen(Path) is { } window)
            UpdateContents(window, 0, DuelsToday);
    }

    static string Onxxx_5405_LBL_OptionDesc(long today) =>
        $"{Text(3900972)}: {Math.Max(0, Player.ManToManMinCoount - today)}/{Player.ManToManMinCoount}";

    /// <summary>Shows the button for a free duel, or the one for gold.</summary>
    static void Onxxx_5405_WIN_ManToMan(PnxWindow window, long today)
    {
        window.SetHidableControl<PnxButton>("5405_BTN_Compete", today < Player.ManToManMinCoount);
        window.SetHidableControl<PnxButton>("5405_BTN_CompeteGold", today >= Player.ManToManMinCoount);
    }

    static string Onxxx_5405_BTN_CompeteGold() => GoodsText.DeedForGold(Prices.MoreDuels, Text(3900974));

    static void ButtonClicked_5405_BTN_Compete() => MsgSystem.OnMsg("DUELSYS_COMPETE");

    static void ButtonClicked_5405_BTN_CompeteGold() => MsgSystem.OnMsg("DUELSYS_COMPETE_GOLD");

    [DialogAnswer("DUELSYS_COMPETE")]
    [DialogAnswer("DUELSYS_COMPETE_GOLD")]
    static void FindOpponent()
    {
        CSBattleObjectMgr.Instance.IsManToManRevenge = false;
        CSUsersInfo.Instance.RequestManToManCompete();
    }

    /// <summary>For players with a patron's pass: repeats duels until no free ones are left, or the player closes a window.</summary>
    static void ButtonClicked_5405_BTN_RepeatCompete()
    {
        if (!Player.IsHavingVIPbuf)
        {
            MsgSystem.OnMsg("NSYS_RAID_CON_BATTLE_ERROR");
        }
        else if (!IsLeftFreeMantoMan)
        {
            MsgSystem.OnMsg("SYS_ManToMan_Repeat");
        }
        else
        {
            Player.IsRepeatManToMan = true;
            FindOpponent();
        }
    }

    /// <summary>The text of the button for the relics. It has the same name as in the castle's menu, and appears at the same level.</summary>
    static string? Onxxx_5405_BTN_Halidom(PnxButton button)
    {
        button.SetHidableControl(AreRelicsOpen);
        return Data.GetKoreanName("BldBase", "BLD_MENU_3", GlobalVar.MainBuildingID);
    }

    static void ButtonClicked_5405_BTN_Halidom(PnxButton button)
    {
        DeleteGUIObject(button.ParentWindow);
        RelicWindow.Open5421_WIN_Halidom();
    }

    static string? Onxxx_5405_LBL_NoDuels() => CSUsersInfo.Instance.IsManToManInfoLIst ? "" : Text(5405902);

    static RowKeys Rows_5405_TXT_UserList() => new(CSUsersInfo.Instance.GetManToManInfoList());

    static ControlContent Onxxx_5405_LBL_InUserName(long duel) => PlayerValues.Onxxx_PlayerAID_LBL_Name(OpponentIn(duel));

    static string Onxxx_5405_LBL_InUserLevel(long duel) => PlayerValues.Onxxx_PlayerAID_LBL_Level(OpponentIn(duel));

    static ControlContent Onxxx_5405_PIC_InUserCmd(long duel) => PlayerValues.Onxxx_PlayerAID_PIC_LeaderCmdImgFR(OpponentIn(duel));

    static void Onxxx_5405_BOX_InUserResult(PnxBox box, long duel) => box.Style.Normal.Background = ResultOf(duel) switch
    {
        ManToManResult.WIN => box.Style.Active.Background,
        ManToManResult.Lose => box.Style.Focused.Background,
        _ => null,
    };

    static string Onxxx_5405_LBL_InLoseTroops(long duel) =>
        $"{Text(3942005)}: {CSUtils.GetString_Currency(CSUsersInfo.Instance.FindManToManInfo(duel)?.LoseTroops ?? 0)}";

    static string Onxxx_5405_LBL_InTime(long duel) =>
        CSUtils.GetConvertedStrMMDDDateTimeFromLong(CSUsersInfo.Instance.FindManToManInfo(duel)?.Time ?? 0);

    static string? Onxxx_5405_BTN_InRevenge(PnxButton button, long duel)
    {
        button.SetHidableControl(ResultOf(duel) != ManToManResult.WIN);
        return Text(3900396);
    }

    static string Onxxx_5405_BTN_InReward(PnxButton button, long duel)
    {
        button.SetHidableControl(ResultOf(duel) == ManToManResult.WIN);
        return $"{Text(3900971)}\n<size={button.Style.FontSize - 4}>({Text(3900132)} +{Limits.LaurelsForDuel})</size>";
    }

    static void ButtonClicked_5405_BTN_InRevenge(long duel)
    {
        CSBattleObjectMgr.Instance.IsManToManRevenge = true;
        CSUsersInfo.Instance.RequestManToManRevenge(duel);
    }

    static void ButtonClicked_5405_BTN_InReward(long duel)
    {
        CSUsersInfo.Instance.RequestManToManReward(duel);
        Refresh(Path);
    }

    static long OpponentIn(long duel) => CSUsersInfo.Instance.FindManToManInfo(duel)?.AID ?? 0;

    static ManToManResult ResultOf(long duel) => CSUsersInfo.Instance.FindManToManInfo(duel)?.Result ?? ManToManResult.Default;

    [OnSpriteClicked(SpriteObjectType.SPOT_ManToMan)]
    static void OnRingClicked() => OnClickManToMan();

    /// <summary>Begins the next duel of a series.</summary>
    [DelayedCall(NextDuelCall)]
    static void NextDuel()
    {
        if (Player is { IsHavingVIPbuf: true, IsRepeatManToMan: true } && IsLeftFreeMantoMan)
            FindOpponent();
    }
}
