/*
 * Sells the places for supporters and fills the texts, tooltips and payment window that go with
 * them. Places are counted from 0, so the number of open places in _FIN_PC_CHEER_COUNT is also the
 * index of the next one for sale, and IsNext rests on that. A purchase goes from the button in a
 * place's row to the payment window, then through AskForPlace to a question, whose answer makes
 * RequestOpenSupportSlot send the request. The acknowledgement closes an outdated payment window
 * and refreshes the formation. SupporterPlaces supplies the costs and the payments on offer.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The places for supporters behind a formation. All but the first are bought, one after the other.</summary>
sealed class SupporterSlots : WindowCode<SupporterSlots>
{
    /// <summary>The ways to pay, in the order of their groups in the window.</summary>
    static readonly SupporterPayment[] Payments =
        [SupporterPayment.Justice, SupporterPayment.Money, SupporterPayment.Vouchers, SupporterPayment.Gold];

    /// <summary>The text ids for each place: what it brings, and how it is opened.</summary>
    static readonly (long Free, long Closed)[] SupportPlaces =
        [(3900718, 3900719), (3900722, 3900723), (3900725, 3900726), (3901108, 3901109), (3901122, 3901123), (3941015, 3941016)];

    public static string Path => GUIPath("GUI/CommanderUI/5204_WIN_ReqSupptor");

    static void Opne_5204_WIN_ReqSupptor(int index)
    {
        // The window is opened for this place, and OnReceiveOpenSupportSlot later compares its
        // VarKeyValue with the next place for sale.
        if (AddGUIObject(Path, index, index) is not { } window)
            return;
        // The groups are numbered from 1 but the index from 0, so Justice belongs to
        // 5204_GRP_Req_01 and Gold to 5204_GRP_Req_04. The order of Payments has to agree with the
        // handlers 5204_BTN_Use_01 to 04 as well.
        foreach (var (number, payment) in Payments.Index())
            window.SetHidableControl<PnxGroup>($"5204_GRP_Req_0{number + 1}", SupporterPlaces.IsOffered(index, payment));
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_CHANGE_CHEEREUP_SLOT_PAR0)]
    static void OnReceiveOpenSupportSlot()
    {
        // Once the count has risen to 3, a window for place 2 is outdated and closes, while one
        // for place 3 may stay. The formation is refreshed in either case.
        if (FindGUIWindow(Path) is { VarKeyValue: var place } window && !IsNext(place))
            DeleteGUIObject(window);
        Disposition.FormationChanged();
    }

    /// <summary>Whether a place is the next one that can be bought.</summary>
    static bool IsNext(long place) => place == Player.Amount(_FIN_PC_CHEER_COUNT);

    static void Rows_5554_TXT_DispositionSupport(PnxTextureTable table, long formation) =>
        Disposition.FillPlaces(table, formation, FormationPos.Main, FormationPos.All);

    static void Over_5554_BOX_SupportQuestion(PnxBox question) =>
        Gui.AddFixedTooltip(question, GUIPath("GUI/CompulsoryGUI/TooltipUI/5354_TLT_SupportDesc"), 0, 0);

    static void Over_5554_TXT_DispositionSupport(PnxTextureTable places, long commander, int place)
    {
        // Places without an entry in SupportPlaces get no tooltip.
        if (place < SupportPlaces.Length)
            Gui.AddTooltip(places, GUIPath("GUI/CompulsoryGUI/TooltipUI/5352_TLT_SupporterInfo"), place, commander);
    }

    /// <summary>
    /// Titles and buffs of supporters are looked up at place + 10, so place 0 uses 10. The
    /// description below needs the same offset.
    /// </summary>
    static string? Onxxx_5352_LBL_SupproterType(long place, long commander) => CSCMDBasicInfo.Instance.GetStringNameOfSupprotTitle(place + 10);

    /// <summary>What a place brings, in general or with the commander who is there.</summary>
    static string? Onxxx_5352_LBL_SupproterDesc(long place, long commander)
    {
        if (commander > 0)
            return CSBuffBasicManager.Instance.GetStringNameOfSupprotBuff(place + 10, Player.GetCommander(commander));
        if (place < 0 || place >= SupportPlaces.Length)
            return "";
        var (free, closed) = SupportPlaces[place];
        // With a count of 2, places 0 and 1 are open and show only the first text. From place 2
        // on, the text on how to open the place follows it.
        var isOpen = place < Player.Amount(_FIN_PC_CHEER_COUNT);
        return Text(free) + (isOpen ? "" : "{N}" + StringManager.Instance.MakeString(Text(closed), [], 0, place));
    }

    /// <summary>The text of the button for buying a place. Shows the button only at the next place that can be bought.</summary>
    static string? Onxxx_5554_BTN_InSupportorActive(PnxButton button, int place)
    {
        // Place 0 is not for sale. IsNext holds for a single index, so at most one row shows the
        // button, and none does while the player's level is too low for that place.
        button.SetHidableControl(place >= 1 && IsNext(place) && Player.Level >= SupporterPlaces.Level(place));
        return Text(5554911);
    }

    static string? Tip_5554_BTN_InSupportorActive(PnxButton button)
    {
        // The tooltip has no place argument, so the place comes from the row that holds the
        // button, or is 0 outside a row.
        var place = (button.Parent as PnxSlot)?.Index ?? 0;
        return DescriptionFromTable(button, Payments.Where(payment => SupporterPlaces.IsOffered(place, payment)).Select(payment => PriceOf(place, payment)));
    }

    static Goods PriceOf(long place, SupporterPayment payment) => Goods.Of(
        payment switch { SupporterPayment.Justice => _FIN_PC_JUSTICE, SupporterPayment.Vouchers => _FIN_PC_SILVERCHECK, _ => _FIN_PC_GOLD },
        SupporterPlaces.Cost(place, payment));

    static void ButtonClicked_5554_BTN_InSupportorActive(PnxButton button)
    {
        if (button.Parent is PnxSlot { Index: var place })
            Opne_5204_WIN_ReqSupptor(place);
    }

    static void ButtonClicked_5204_BTN_Use_01(long place) =>
        AskForPlace(place, SupporterPayment.Justice, Player.Amount(_FIN_PC_JUSTICE), "NSYS_CMDRF_USEJUSTICE", "NSYS_NO_LAURELS");

    static void ButtonClicked_5204_BTN_Use_02(long place) => AskForPlace(place, SupporterPayment.Money, Player.MyMoney, "NSYS_CMDRF_USEGOLD2");

    static void ButtonClicked_5204_BTN_Use_03(long place) =>
        AskForPlace(place, SupporterPayment.Vouchers, Player.Amount(_FIN_PC_SILVERCHECK), "NSYS_CMDRF_USESILVERCHECK", "NSYS_NO_VOUCHERS");

    static void ButtonClicked_5204_BTN_Use_04(long place) =>
        AskForPlace(place, SupporterPayment.Gold, Player.Amount(_FIN_PC_GOLD), "NSYS_CMDRF_USEGOLD", "NSYS_USEDGOLDONLY_WARNING");

    /// <summary>
    /// Closes the payment window and then asks, refuses or does nothing. Owning exactly the cost is
    /// enough: with a cost of 50, 50 leads to the question and 49 to the refusal. A cost of 0 or
    /// less ends silently. Place and payment travel with the question and come back as the
    /// arguments of RequestOpenSupportSlot.
    /// </summary>
    static void AskForPlace(long place, SupporterPayment payment, long owned, string question, string refusal = "NSYS_NOMONEY_GOLD")
    {
        DeleteGUIObject(Path);
        var cost = SupporterPlaces.Cost(place, payment);
        if (cost > owned)
            MsgSystem.OnMsg(refusal);
        else if (cost > 0)
            MsgSystem.Ask(question, [place, (long)payment], cost);
    }

    [DialogAnswer("NSYS_CMDRF_USEJUSTICE")]
    [DialogAnswer("NSYS_CMDRF_USEGOLD2")]
    [DialogAnswer("NSYS_CMDRF_USESILVERCHECK")]
    [DialogAnswer("NSYS_CMDRF_USEGOLD")]
    static void RequestOpenSupportSlot(long place, long payment)
    {
        // The place may have been opened while the question was waiting. The request names only
        // the payment and not the place, so an outdated answer must stop here.
        if (IsNext(place))
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_CHEEREUP_SLOT_PAR1, payment);
    }

    static string Onxxx_5204_LBL_Justice(long place) => Price(place, SupporterPayment.Justice);

    static string Onxxx_5204_LBL_Money(long place) => Price(place, SupporterPayment.Money);

    static string Onxxx_5204_LBL_Vouchers(long place) => Price(place, SupporterPayment.Vouchers);

    static string Onxxx_5204_LBL_Gold(long place) => Price(place, SupporterPayment.Gold);

    static string Price(long place, SupporterPayment payment) => CSUtils.GetString_Currency(SupporterPlaces.Cost(place, payment));
}
