/*
 * Drives the tavern window, from the button or building menu that opens it to the requests that
 * hire guests, invite new ones and buy seats. Server commands and changed records lead to a
 * refresh, and Rows_5555_TXT_PubSlot then gives each seat a key: a guest's id, or one of two
 * constants for seats without a guest. The methods that fill or handle a slot get that key and
 * must tell the three cases apart. Actions that cost gold first raise a message with the price,
 * and the method marked with the same message name sends the request. UpdatePubCoolTime has to be
 * called every second, as it keeps both the waiting time and the alarm sign current.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The tavern: guests whom the player can hire, and commanders on leave.</summary>
sealed class PubWindow : WindowCode<PubWindow>
{
    public const string GuestTab = "5555_TAB_Pub";
    const string LeaveTab = "5555_TAB_OutOfOffice";
    public const string LeaveTable = "5555_TXT_OfficePubSlot";
    /// <summary>
    /// The first level at which the leave tab is shown; the comparison includes 8 itself.
    /// </summary>
    const long LevelForLeave = 8;

    /// <summary>The keys of seats without a guest.</summary>
    const long FreeSeat = 0, SeatForSale = -1;

    public static string Path => GUIPath("GUI/PubUI/5555_WIN_Pub");

    /// <summary>The ids of the guests, the cheapest first.</summary>
    public static List<long> Guests => [.. (Player.MyNation?.GetStoreCommanderIDList(1) ?? []).OrderBy(Player.GetReqSilverOnTavern)];

    /// <summary>Whether the player can invite new guests for free. Then the tavern's button is marked.</summary>
    public bool IsPubAlarmState { get; set => HudAlarms.LightSign(ref field, value, "5138_WIN_Pub"); }

    /// <summary>
    /// True as soon as no waiting time is left for the tavern command. The alarm, the button's text
    /// and the choice between a free and a paid visit all depend on it.
    /// </summary>
    public static bool IsTavernVisitFree => !TimeLines.IsCoolTimeLeft(COMMAND_ID_TAVERN);

    public void Open5555_WIN_Pub(string tabName)
    {
        // The path is toggled, so a call may yield no window; then there is no tab to choose and
        // no sound to play.
        if (ToggleGUIObject(Path) is not { } window)
            return;
        Sounds.PlayOnce("Effect/UI2/UI_CitySelect_Village_01");
        ShowTab(window, LeaveTab, Player.Level >= LevelForLeave);
        Gui.OpenTab(window, tabName);
        // Fills in the time at once, so that the label needn't wait for the next call of the
        // second.
        UpdatePubCoolTime();
    }

    void ButtonClicked_5138_BTN_HUDBOTTOM_Pub()
    {
        HudMenu.CloseSubMenus();
        Open5555_WIN_Pub(GuestTab);
    }

    [OnBuildingMenu("TAVERN_RECRUIT")]
    void OpenGuests() => Open5555_WIN_Pub(GuestTab);

    [OnBuildingMenu("TAVERN_SHADOW")]
    void OpenLeave() => Open5555_WIN_Pub(LeaveTab);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_UPDATE_TAVERNUI)]
    [OnCommand(PacketCommandID.PCCOMMAND_GC_REFRESH_TARVERN)]
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_ADD_TARVERNSLOT)]
    [OnRecordChanged(_FIN_CMD_ID)]
    [OnVarChanged(_FIN_PC_MAX_TAVERN_CMDCOUNT)]
    static void Update_TXT_PubSlot() => Refresh(Path);

    /// <summary>Shows the time until new guests can be invited for free. Called every second.</summary>
    public void UpdatePubCoolTime()
    {
        // The mark needs a level above 12, so it first appears at level 13.
        const long levelForMark = 12;
        // Set before the window is looked up, because the sign belongs to the HUD and must also
        // change while the tavern is closed.
        IsPubAlarmState = IsTavernVisitFree && Player.Level > levelForMark;
        if (FindGUIWindow(Path) is not { } window || window.GetControlByType<PnxLabel>("5555_LBL_CoolTime") is not { IsShown: true } label)
            return;
        // An empty label stands for a free visit. The state before and after writing is compared,
        // so the button's contents are updated only when the wait begins or ends, and not every
        // second.
        var wasFree = label.Text.Length == 0;
        CoolTimes.WriteTime(label, Player.MyNation?.UserCommands[COMMAND_ID_TAVERN]);
        if (wasFree != (label.Text.Length == 0))
            Gui.UpdateContentsControl(window.GetControl("5555_BTN_FreeInitializationVisit")!, 0, 0);
        window.SetVisibleControl<PnxLabel>("5555_LBL_NextVisit", label.Text.Length > 0);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SUCCESS_RECRUIT_CMD_PAR1)]
    static void Recruited()
    {
        Update_TXT_PubSlot();
        Sounds.PlayOnce("Effect/UI2/UI_Placate_01");
    }

    /// <summary>Shows the guests, the free seats, and those that the player can still buy.</summary>
    static void Rows_5555_TXT_PubSlot(PnxTextureTable table)
    {
        // An entry below 1 in this list counts as a place without a guest.
        var guests = table.KeepPlaces(Guests);
        // Limited before use, so an amount below 0 or above MostSeats can't give a wrong number of
        // free seats.
        var seats = (int)Math.Clamp(Player.Amount(_FIN_PC_MAX_TAVERN_CMDCOUNT), 0, TavernRules.MostSeats);
        table.IntKeyVarName = _FIN_CMD_ID;
        table.InitDataWithoutDelete();
        // Runs past MostSeats if there are more guests, so none is left out. A guest comes before
        // the question of whether the seat is bought. With 3 seats and one guest in the first
        // place, the keys are his id, 0, 0, and then -1 for the rest.
        for (var seat = 0; seat < Math.Max(TavernRules.MostSeats, guests.Count); seat++)
            table.AddData(seat, null, guests.ElementAtOrDefault(seat) is > 0 and var guest ? guest : seat < seats ? FreeSeat : SeatForSale);
        table.ReMakeTable();
        table.ParentWindow?.SetEnableControl<PnxButton>("5555_BTN_SlotAdd", Player.HasLearned(LessonOf.Tavern));
        // Asks the guest list itself, as the table also has rows for seats without guests.
        table.ParentWindow?.SetEnableControl<PnxButton>("5555_BTN_AllVisitTavern", Guests.Count > 0);
    }

    /// <summary>
    /// The constants have to be handled before the default case, which takes the key for a
    /// commander's id and looks up his picture.
    /// </summary>
    static ControlContent Onxxx_5555_PIC_Cmd(long commander) => commander switch
    {
        FreeSeat => ControlContent.Picture("backgrounds/tavern-chair"),
        SeatForSale => ControlContent.Picture(ControlContent.NoPicture),
        _ => CommanderPictures.CutOut(Player.GetOriginCMDID(commander)),
    };

    static ControlContent Onxxx_5555_PIC_SeatForSale(long commander) =>
        ControlContent.Picture(commander == SeatForSale ? "icons/lock" : ControlContent.NoPicture);

    /// <summary>
    /// Only seats for sale react. Before the tavern lesson is learned, the click explains what is
    /// missing, since the button for buying a seat is disabled then too.
    /// </summary>
    static void Clicked_5555_TXT_PubSlot(long commander)
    {
        if (commander != SeatForSale)
            return;
        if (Player.HasLearned(LessonOf.Tavern))
            ButtonClicked_5555_BTN_SlotAdd();
        else
            CSTextBoardManager.Instance.OnTextBoard(HudTips.WaitsForMission(LessonOf.Tavern));
    }

    static void Over_5555_TXT_PubSlot(PnxTextureTable guests, long commander) =>
        CommanderTooltips.OpenIDCmdInfo(guests, Player.GetOriginCMDID(commander));

    static string Onxxx_5555_LBL_Name(PnxLabel label, long commander)
    {
        // Besides returning the name, this sets the label's flag. Without a guest the background
        // is cleared, so the label can't keep the flag of an earlier one.
        label.Style.Normal.Background = commander < 1 ? null
            : ImgFactory.LoadImage(GetPubFlagPath(Data.GetCSVIntData("Commander", "CMD_NATION", commander)));
        return CommanderNames.Onxxx_CmdID_LBL_CmdName(commander);
    }

    static string GetPubFlagPath(long country) => "Img/CompulsoryImg/UI/Pub_CmdInfo_Deco2_Normal_" + country switch
    {
        CONST_COUNTRY_YUI => "R",
        CONST_COUNTRY_CHOC => "G",
        CONST_COUNTRY_O => "Y",
        _ => "B",
    };

    static ControlContent Onxxx_5555_PIC_MosType(long commander) =>
        ControlContent.Picture(commander < 1 ? ControlContent.NoPicture : GetOrgCmdIDKindofMosTypeIcon(Player.GetOriginCMDID(commander)));

    /// <summary>The icon for the way in which a commander's troops fight: by arms, by ruse, or either way.</summary>
    public static string GetOrgCmdIDKindofMosTypeIcon(long origin) =>
        Data.GetCSVIntData("Commander2", "CMD_TYPE_TMOS", origin) is >= 1 and <= 3 and var type
            ? $"CompulsoryImg/Mos/MOS_Type_0{type}"
            : "CompulsoryImg/UI/Question";

    /// <summary>
    /// The icon is found in three steps: the commander's row names a passive skill, the skill's row
    /// names an entry of AE_Commander, and that entry has the icon. A skill of 0 or less gives no
    /// picture.
    /// </summary>
    static ControlContent Onxxx_5555_PIC_DuranSkill(long commander)
    {
        var skill = commander < 1 ? 0 : Data.GetCSVIntData("Commander", "CMD_TPSK_SP", commander);
        return ControlContent.Picture(skill > 0
            ? Data.GetStringData("AE_Commander", "CAE_ICON", Data.GetCSVIntData("Skill_Passive", "PSK_CAE_1", skill))
            : ControlContent.NoPicture);
    }

    static ControlContent Onxxx_5555_PIC_Silver(long commander) => ControlContent.Picture(commander > 0 ? "icons/silver" : ControlContent.NoPicture);

    static string Onxxx_5555_LBL_CostMoney(long commander) => commander > 0 ? CSUtils.GetString_Currency(Player.GetReqSilverOnTavern(commander)) : "";

    /// <summary>
    /// The label is empty for a guest, and otherwise tells a free seat from one for sale.
    /// </summary>
    static string? Onxxx_5555_LBL_Free(long commander) => commander > 0 ? "" : Text(commander == FreeSeat ? 5555907 : 5555006);

    static string? Onxxx_5555_BTN_Promotion(PnxButton button, long commander)
    {
        button.SetHidableControl(commander > 0);
        return Text(3900491);
    }

    /// <summary>
    /// A single guest goes through Hire as well, so the same check of silver applies to him.
    /// </summary>
    static void ButtonClicked_5555_BTN_Promotion(long commander) => Hire([commander]);

    /// <summary>Hires guests as long as there is silver.</summary>
    static void Hire(List<long> guests)
    {
        // Read once and then counted down here, so that each guest is checked against what the
        // earlier requests will cost. With 1000 silver and prices of 300, 400 and 500, the rest is
        // 700, 300 and -200: two guests are requested, then the message appears. Requests already
        // sent stay valid.
        var silver = Player.Amount(_FIN_PC_SILVER);
        foreach (var guest in guests)
        {
            silver -= Player.GetReqSilverOnTavern(guest);
            if (silver < 0)
            {
                MsgSystem.OnMsg("NSYS_NOMONEY_SILVER");
                return;
            }
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_ELEVATE_ONTAVERN_PAR1, guest);
            KXTimer.ReserveFunctions(1, "CMDElevate"); // the server first has to carry out the request
        }
    }

    /// <summary>The guests for whom the player has beds, the cheapest first.</summary>
    static List<long> GuestsWithBeds =>
        [.. Guests.Take((int)Math.Max(0, Player.Amount(_FIN_PC_MAX_CMDSLOT) - (Player.MyNation?.CommanderCount ?? 0)))];

    /// <summary>
    /// The price is the sum for all guests who have a bed, even if the silver is enough for only
    /// some of them. With a sum of 0, only the plain text is shown.
    /// </summary>
    static string? Onxxx_5555_BTN_AllVisitTavern() => GuestsWithBeds.Sum(Player.GetReqSilverOnTavern) is > 0 and var silver
        ? $"{Text(5555003)}  <color=#ffe3a0><size=12>{Goods.Silver(silver).InWords()}</size></color>"
        : Text(5555003);

    /// <summary>Hires guests as long as there are beds and silver.</summary>
    static void ButtonClicked_5555_BTN_AllVisitTavern()
    {
        // Empty if no bed is left or no guest is there; the click then does what the button for
        // more beds does. Otherwise the guests come cheapest first, so when Hire stops, no later
        // guest would have been affordable.
        var guests = GuestsWithBeds;
        if (guests.Count == 0)
            CommanderBedsButton.ButtonClicked_5554_BTN_SlotAdd();
        else
            Hire(guests);
    }

    void Onxxx_5138_BOX_PubAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsPubAlarmState);

    /// <summary>
    /// Checks the wait again at the click. If it isn't over, nothing is requested yet: the message
    /// shows the price, and VisitForGold sends a different command after the answer.
    /// </summary>
    static void ButtonClicked_5555_BTN_FreeInitializationVisit()
    {
        if (IsTavernVisitFree)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_VISITTAVERN);
        else
            MsgSystem.OnMsg("NSYS_REVISIT_COMMANDER", Player.Cost_TavernVisit);
    }

    [DialogAnswer("NSYS_REVISIT_COMMANDER")]
    static void VisitForGold()
    {
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FORCE_VISITTAVERN);
        Player.CheckSpecialQuestComplete(Deed.InviteGuests);
    }

    static string Onxxx_5555_BTN_FreeInitializationVisit() =>
        IsTavernVisitFree ? Text(3900517) ?? "" : $"{Text(3900517)}  <color=#ffe3a0><size=12>{Player.Cost_TavernVisit} {Text(5555908)}</size></color>";

    static string? Tip_5555_BTN_SlotAdd(PnxButton button) => !Player.HasLearned(LessonOf.Tavern) ? HudTips.WaitsForMission(LessonOf.Tavern)
        : DescriptionFromTable(button, Goods.Gold(TavernRules.GoldForSeat(Player.Amount(_FIN_PC_MAX_TAVERN_CMDCOUNT))));

    /// <summary>
    /// The price depends on the seats the player already has. BuySeat sends the request without a
    /// number of seats or a price.
    /// </summary>
    static void ButtonClicked_5555_BTN_SlotAdd()
    {
        var seats = Player.Amount(_FIN_PC_MAX_TAVERN_CMDCOUNT);
        if (seats >= TavernRules.MostSeats)
            MsgSystem.OnMsg("NSYS_NOADDTAVERN_COMMANDER");
        else
            MsgSystem.OnMsg("NSYS_ADDTAVERN_COMMANDER", TavernRules.GoldForSeat(seats));
    }

    [DialogAnswer("NSYS_ADDTAVERN_COMMANDER")]
    static void BuySeat()
    {
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_ADD_TARVERNSLOT);
        Player.CheckSpecialQuestComplete(Deed.BuySeat);
    }

    static void ButtonClicked_5555_BTN_End() => DeleteGUIObject(Path);
}
