/*
 * Lets the player take the gift of the day and shows the calendar of gifts as a tooltip. A click
 * on the button asks the server for the gift while one waits, and otherwise opens the calendar,
 * whose rows come from Player.ReturnInfoList. The state of the gifts is read from the player's
 * vars, so a request changes nothing here by itself: the calendar is filled again when the list
 * arrives or the number of taken gifts changes, and the latter can also show the reward.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The gift for each day on which the player logs in. The calendar with all gifts opens beside the button.</summary>
sealed class DailyGift : WindowCode<DailyGift>
{
    const long LastGift = 28;
    const long NextGift = 5106951;

    /// <summary>The type of gifts that are items.</summary>
    const int Thing = 5;

    /// <summary>From this castle level on, the calendar also opens when the pointer is on the button.</summary>
    const long CalendarLevel = 6;

    /// <summary>
    /// Keeps the result of the request, so one that returned false is tried again at the next
    /// opening. Once true it stays true here, even if the list remains empty.
    /// </summary>
    bool isListRequested;

    public static string Path => GUIPath(WindowPaths.HudFolder + "5106_WIN_Event");

    static string CalendarPath => GUIPath("GUI/CompulsoryGUI/TooltipUI/5335_TLT_EventInfo");

    static long GiftsTaken => Player.Amount(_FIN_PC_ACC_PRESENT);

    public static bool HasGift => Player.Amount(_FIN_PC_LEFT_PRESENT) == 1;

    /// <summary>
    /// With 27 gifts taken this can still be true; with 28 it is false.
    /// </summary>
    public static bool IsGiftTime => GlobalInfo.Instance.IsPresentIng && GiftsTaken < LastGift;

    void ButtonClicked_5106_BTN_Event(PnxButton button)
    {
        HudMenu.CloseSubMenus();
        if (HasGift)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_PRESENT);
        else
            OpenCalendar(button.ParentWindow!);
    }

    static void Onxxx_5106_BOX_Glow(PnxAniBox glow) => WindowLook.PlayWhile(glow, HasGift);

    static ControlContent Onxxx_5106_BOX_EvemtEffect() => HasGift ? "1" : ControlContent.Nothing;

    void Over_5106_BTN_Event(PnxButton button)
    {
        if (Player.Level >= CalendarLevel)
            OpenCalendar(button);
    }

    static string? Tip_5106_BTN_Event(PnxButton button) =>
        HasGift ? DescriptionFromTable(button) : $"{DescriptionFromTable(button)}{{N}}{Text(NextGift)}";

    [OnBinary(PacketCommandID.PCCOMMAND_GC_PRESENT_LIST_BIN, Order = 1)]
    static void GiftsArrived() => UpdateContents(CalendarPath);

    void OpenCalendar(PnxControl beside)
    {
        // Some servers send the list only now. While a gift waits, the request would take it.
        if (!HasGift && Player.ReturnInfoList.Count == 0 && !isListRequested)
            isListRequested = CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_PRESENT);
        Gui.AddFixedTooltip(beside, CalendarPath, 0, 0);
    }

    static string Onxxx_5335_LBL_TotalPresent() => $"{Text(3900509)} {GiftsTaken}{Text(3900510)}";

    static List<long> Rows_5335_TXT_DayEventList() => [.. Player.ReturnInfoList.Select(present => (long)present.Order)];

    static string Onxxx_5335_LBL_Day(long day) => $"{day}{Text(3900510)}";

    /// <summary>
    /// Days count from 1 and gifts are taken in order: after 3 gifts, days 1 to 3 are marked and
    /// day 4 is not.
    /// </summary>
    static ControlContent Onxxx_5335_BOX_Check(long day) => GiftsTaken < day ? ControlContent.Picture(ControlContent.NoPicture) : ControlContent.Done;

    /// <summary>
    /// The first case must stay before the last one, or a type 2 gift with a value below 2 would
    /// get the picture of silver.
    /// </summary>
    static ControlContent Onxxx_5335_BOX_Icon(long day) => ControlContent.Picture(Player.FindPresentReturnInfo((int)day) switch
    {
        { Type: 2, Val_1: < 2 } => "CompulsoryImg/UI/Box_Lock_01",
        { Type: Thing, Val_1: var item } => Data.GetCSVData("Item", "ITEM_ICON", item),
        var gift => GoodsLook.PictureOf(CountedIn(gift)),
    });

    /// <summary>
    /// A count is written only above 1. A missing or unknown gift gives an empty text, on which
    /// GiftTaken relies to show nothing.
    /// </summary>
    static string Onxxx_5335_LBL_Compensation(long day) => Player.FindPresentReturnInfo((int)day) switch
    {
        null or { Type: 2, Val_1: < 2 } => "",
        { Type: Thing } gift => $"{Data.GetKoreanName("Item", "ITEM_NAME", gift.Val_1)}{(gift.Val_2 > 1 ? $"{{N}}{gift.Val_2}" : "")}",
        var gift when CountedIn(gift) is > 0 and var var => $"{Text(GoodsLook.NameOf(var))}{{N}}{CSUtils.GetString_Currency(gift.Val_1)}",
        _ => "",
    };

    /// <summary>The player's var that a gift adds to; 0 for an item.</summary>
    static long CountedIn(PresentReturnInfo? gift) => gift?.Type switch
    {
        1 => _FIN_PC_SILVERCHECK,
        2 => _FIN_PC_SILVER,
        3 => _FIN_PC_FOOD,
        4 => _FIN_PC_ORDER,
        6 => _FIN_PC_IRON,
        _ => 0,
    };

    /// <summary>Shows the gift that the player has received.</summary>
    [OnVarChanged(_FIN_PC_ACC_PRESENT)]
    static void GiftTaken(long taken, long before)
    {
        UpdateContents(CalendarPath);
        // Only a step of one counts as a new gift: 4 to 5 shows the gift of day 5, while a jump
        // from 0 to 12 or a fall back to 0 shows none.
        if (!Player.IsMapScene || taken != before + 1 || Onxxx_5335_LBL_Compensation(taken) is not { Length: > 0 } inTwoLines)
            return;
        // The calendar has name and amount on two lines, but the slip needs them on one.
        var (title, gift) = (Text(5106001) ?? "", inTwoLines.Replace("{N}", " "));
        RewardSlip.Show(title, [new RewardPart(ImgFactory.LoadImage("Img/" + Onxxx_5335_BOX_Icon(taken).Value), gift)], $"{title}: {gift}");
    }
}
