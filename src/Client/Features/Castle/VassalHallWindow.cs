/*
 * Shows the player's master with the tax for him, lists the vassals with what each has brought in,
 * and offers letters, an attack on the master and the release of a vassal. Opening draws the hall
 * from known data through ShowHall and then asks the server about the master; that answer and the
 * messages about masters and vassals lead to VassalsChanged, which draws an open hall again.
 * Nothing is stored here: the lists and amounts are read from Player each time.
 */
using Larkon.Client;
using static Larkon.Client.GlobalVar;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The vassals' hall: the player's master, and the player's vassals.</summary>
sealed class VassalHallWindow : WindowCode<VassalHallWindow>
{
    const int NewVassal = 5420913, HowToGetVassals = 5420914;

    public static string Path => GUIPath("GUI/VassalHallUI/5420_WIN_VassalHall");

    /// <summary>
    /// Taken from the player's own record, which is read with the key 0. A value of 0 or less means
    /// that he has no master.
    /// </summary>
    static long Master => Player.GetPlayerInfo(0).MasterAID;

    [OnBuildingMenu("VASSAL_TEX")]
    public static void Add_5420_WIN_VassalHall()
    {
        if (ToggleGUIObject(Path, _FIN_PC_ID, Player.AID) is not { } window)
            return;
        ShowHall(window);
        // The master may have moved his castle. What is known about him stays in view until the answer arrives.
        if (Master > 0)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_OTHERPLAYERINFO_INLOCAL_PAR1, Master);
    }

    /// <summary>
    /// The last of these commands answers the request sent on opening, so fresh data about the
    /// master replaces the old in the view.
    /// </summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_MASTER_PAR2, Order = 1)]
    [OnCommand(PacketCommandID.PCCOMMAND_GC_COURTIER_PAR3, Order = 1)]
    [OnCommand(PacketCommandID.PCCOMMAND_GC_DELETECOURTIER_PAR2, Order = 1)]
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_OTHERPLAYERINFO_INLOCAL_PAR1, Order = 1)]
    static void VassalsChanged()
    {
        if (FindGUIWindow(Path) is { IsClosing: false } window)
            ShowHall(window);
    }

    /// <summary>Announces a new vassal: a player who was defeated in a duel. When he collects taxes, this player gets silver, too.</summary>
    [OnRaised("USERLOG_VASSAL_WON")]
    static void WelcomeVassal(long vassal) => NamelessLines.Instance.Add(() => CSUsersInfo.Instance.GetPlayerName(vassal),
        static name => RewardSlip.Show(Text(NewVassal) ?? "", [new RewardPart(ImgFactory.LoadImage("Img/icons/crown"), name ?? "")]));

    static void ShowHall(PnxWindow window)
    {
        window.SetHidableControl<PnxGroup>("5420_GRP_LordInfo", Master > 0);
        window.SetHidableControl<PnxGroup>("5420_GRP_LordNon", Master <= 0);
        UpdateContents(window, _FIN_PC_ID, Player.AID);
        window.SetHidableControl<PnxButton>("5420_BTN_LordBribeReceipt", !GlobalConfig.Instance.IsTessel);
    }

    static void Rows_5420_TXT_VassalLst(PnxTextureTable table) => table.Fill(Player.GetPlayerInfo(0).CourtierList, _FIN_PC_ID);

    static string? Onxxx_5420_LBL_NoVassals() => Player.GetPlayerInfo(0).CourtierList.Count > 0 ? "" : Text(HowToGetVassals);

    static ControlContent Onxxx_5420_PIC_LordCmd() => PlayerValues.Onxxx_PlayerAID_PIC_LeaderCmdImgMR(Master);

    static ControlContent Onxxx_5420_LBL_LordName() => Master > 0 ? PlayerValues.Onxxx_PlayerAID_LBL_Name(Master) : "";

    static string Onxxx_5420_LBL_LordAccumulateBribeMoney() => CSUtils.GetString_Currency(Player.Amount(_FIN_PC_MASTER_TAX));

    static string Onxxx_5420_LBL_AllVassalHall()
    {
        // A negative limit is shown as 0. With 2 vassals and a limit of 3 the text ends in (2/3).
        var most = Data.GetCSVIntData("BldVassalHall", "BLD_VASS_MAX_VASSAL", Player.GetBuildingLV(GameConstants.VassalsHall_BID));
        return $"{Text(3900401)} ({Player.GetPlayerInfo(0).CourtierList.Count}/{Math.Max(0, most)})";
    }

    static string Onxxx_5420_LBL_AccumulateBribeMoney(long vassal) =>
        CSUtils.GetString_Currency(Math.Max(0, Player.GetPlayerInfo(0).GetGainedTax(vassal)));

    static ControlContent Onxxx_5420_BTN_BribeReceipt() => GlobalConfig.Instance.IsTessel ? ControlContent.Nothing : Text(327);

    static void ButtonClicked_5420_BTN_LordBribeReceipt() => WriteFromHall(Master);

    static void ButtonClicked_5420_BTN_BribeReceipt(long vassal) => WriteFromHall(vassal);

    /// <summary>
    /// Closes the hall and starts a letter to the master or to a vassal, depending on the button.
    /// </summary>
    static void WriteFromHall(long lord)
    {
        DeleteGUIObject(Path);
        WritingWindow.Instance.ReplyLatter(lord, isGuildWide: false);
    }

    /// <summary>Attacks the castle of the player's master. A warning may come first.</summary>
    static void ButtonClicked_5420_BTN_LordReverseAttack()
    {
        // With Master at 0 this reads the player's own record, so the test of Master below has to
        // come before any attack on the place found here. IsAttackState gets the same target as
        // the order, and if it returns false, no order is sent from here.
        var lord = Player.GetPlayerInfo(Master).NormalData;
        var (province, floor, spot) = (lord.GetCount(_FIN_PC_PROVINCEID), lord.GetCount(_FIN_PC_CASTLEFLOOR_INDEX),
            lord.GetCount(_FIN_PC_CASTLE_INDEX));
        if (Master > 0 && Player.IsAttackState(CONST_LACKTROOPS_SUBJECTUSERATTACK, floor, spot, province))
            AttackOrders.RequestAttackOrder(CONST_LACKTROOPS_SUBJECTUSERATTACK, floor, spot, province);
    }

    /// <summary>
    /// The vassal's ID travels with the question to ReleaseVassal, so nothing is sent until the
    /// player has answered.
    /// </summary>
    static void ButtonClicked_5420_BTN_VassalGiveUp(long vassal) =>
        MsgSystem.Ask("NSYS_VASSAL_RELEASE", [vassal], CSUsersInfo.Instance.GetPlayerName(vassal) ?? "");

    [DialogAnswer("NSYS_VASSAL_RELEASE")]
    static void ReleaseVassal(long vassal) => CSGameConnector.Instance.RequestReleaseCourtier(vassal);
}
