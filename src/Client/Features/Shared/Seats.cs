using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.ControlNames;

namespace ZPGUIManager;

/// <summary>
/// What an appointment in the council hall (window 5516) or a drill (5802, 6010) uses up: four seats for commanders, who retire, and a place for an item.
/// The panel's var is the selected row. The var of a seat is its commander, its key is its number.
/// </summary>
sealed class Seats : WindowCode<Seats>
{
    const long NobodyFits = 5516904;

    /// <summary>The text for a place if the player has only another version of the required commander, or one with too little mastery.</summary>
    public const long NotSuitable = 5516909;

    /// <summary>Shows another row: all seats are free, and the list contains the commanders for them.</summary>
    public static void Show(PnxWindow window, long recipe, long target)
    {
        var prefix = Prefix(window);
        if (window.GetControlByType<PnxGroup>(prefix + "GRP_Material") is not { } panel)
            return;
        (panel.VarKeyName, panel.VarKeyValue) = (recipe, target);
        for (var number = 1; number <= Seat.Count + 1; number++)
            UpdateContentsGroup(window, $"{prefix}GRP_Material{number}", 0, number);
        ListPeopleForSeats(window);
        Update_5516_BTN_Resolution(window);
    }

    /// <summary>The selected row: who is to be appointed, or what is to be drilled.</summary>
    public static long RowIn(PnxControl control) => PanelOf(control)?.VarKeyName ?? 0;

    /// <summary>The commander in each seat, or 0.</summary>
    public static long[] SeatedIn(PnxControl control) => [.. SeatsIn(control).Select(seat => seat.VarKeyName)];

    public static string NamesOfSeated(PnxControl control) => string.Join(", ", SeatedIn(control).Select(CommanderNames.Onxxx_CmdID_LBL_CmdName));

    /// <summary>The commander in the seat, or the one whom it requires.</summary>
    [Serves("5516_BOX_Material2..4", "5802_BOX_Material1..4", "6010_BOX_Material1..4")]
    static ControlContent Onxxx_5516_BOX_Material1(PnxBox place, long commander, long number) =>
        commander > 0 ? CommanderPictures.Onxxx_CmdID_BOX_CmdImgMR(commander)
        : SeatAt(place, number) is { Commander: > 0 and var origin } ? CommanderKinds.Onxxx_OriginCmdID_BOX_CmdImgMR(origin)
        : ControlContent.Picture("CompulsoryImg/Portrait_MR/CMD_00000_MR");

    [Serves("5516_BOX_MaterialRim2..4", "5802_BOX_MaterialRim1..4", "6010_BOX_MaterialRim1..4")]
    static ControlContent Onxxx_5516_BOX_MaterialRim1(PnxBox rim, long commander, long number) =>
        ControlContent.Picture(CommanderPictures.RimOf(StarsAt(rim, commander, number)));

    [Serves("5516_PIC_MaterialEnchant2..4", "5802_PIC_MaterialEnchant1..4", "6010_PIC_MaterialEnchant1..4")]
    static ControlContent Onxxx_5516_PIC_MaterialEnchant1(long commander, long number) => CommanderPictures.Onxxx_CmdID_BOX_CmdMasteryImg(commander);

    [Serves("5516_BOX_MaterialOver2..4", "5802_BOX_MaterialOver1..4", "6010_BOX_MaterialOver1..4")]
    static ControlContent Onxxx_5516_BOX_MaterialOver1(long commander, long number) => ControlContent.ShownIf(commander < 1);

    [Serves("5516_LBL_MaterialName2..4", "5802_LBL_MaterialName1..4", "6010_LBL_MaterialName1..4")]
    static string? Onxxx_5516_LBL_MaterialName1(PnxLabel name, long commander, long number)
    {
        if (commander > 0)
            return CommanderNames.Onxxx_CmdID_LBL_UniqueAndGradeCmdName(name, commander);
        var seat = SeatAt(name, number);
        if (seat.Commander > 0)
            return CommanderKinds.Onxxx_OriginCmdID_LBL_GradeCmdName(name, seat.Commander);
        name.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColor(seat.Stars);
        return seat.Stars > 0 ? seat.Stars + Text(3900079) : "";
    }

    /// <summary>Tells whether the seat is taken. If not, tells whether the player has a commander for it, busy or not, or only one who can't take it.</summary>
    [Serves("5516_LBL_MaterialStatus2..4", "5802_LBL_MaterialStatus1..4", "6010_LBL_MaterialStatus1..4")]
    static string? Onxxx_5516_LBL_MaterialStatus1(PnxLabel label, long commander, long number)
    {
        var (seat, people) = (SeatAt(label, number), Player.MyNation?.UsableCommanders.ToList() ?? []);
        var (look, text) = commander > 0 ? (label.Style.Active, 3900871)
            : people.Exists(one => seat.IsFor(Data.Tables, one)) ? (label.Style.Hover, 3900587)
            : (label.Style.Focused, people.Exists(IsAlike) ? NotSuitable : 3900367);
        label.Style.Normal.TextColor = look.TextColor;
        return Text(text);

        bool IsAlike(Commander one) =>
            seat.Commander > 0 ? one.CmdFormID == CommanderRules.PersonOf(Data.Tables, seat.Commander) : one.Grade == seat.Stars;
    }

    /// <summary>Updates the item. During an appointment the window is disabled, and still shows what is being used up.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    static void CountThingsForSeats()
    {
        foreach (var window in WindowsWithSeats())
        {
            UpdateContentsGroup(window, Prefix(window) + "GRP_Material5", 0, Seat.Count + 1);
            Update_5516_BTN_Resolution(window);
        }
    }

    /// <summary>Updates the list when the player has got or lost a commander. Those in a seat stay there.</summary>
    [OnRecordChanged(_FIN_CMD_ID)]
    static void CountPeopleForSeats(long nation, long commander, ListDataUpdateType type)
    {
        if (type == ListDataUpdateType.CONTENTS)
            return;
        foreach (var window in WindowsWithSeats())
        {
            ListPeopleForSeats(window);
            foreach (var seat in SeatsIn(window))
                Update_5516_GRP_Material(seat, Player.GetCommander(seat.VarKeyName) is null ? 0 : seat.VarKeyName);
        }
    }

    static IEnumerable<PnxWindow> WindowsWithSeats() =>
        Gui.OpenWindows.Select(Gui.FindGUIWindow).OfType<PnxWindow>().Where(window =>
        window.Enabled && window.GetControl(Prefix(window) + "GRP_Material5") != null).ToList();

    [Serves("5802_BOX_Material5", "6010_BOX_Material5")]
    static ControlContent Onxxx_5516_BOX_Material5(PnxBox place) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(ThingAt(place).Id);

    [Serves("5802_BOX_MaterialGrade5", "6010_BOX_MaterialGrade5")]
    static ControlContent Onxxx_5516_BOX_MaterialGrade5(PnxBox place) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(ThingAt(place).Id);

    [Serves("5802_BOX_MaterialOver5", "6010_BOX_MaterialOver5")]
    static ControlContent Onxxx_5516_BOX_MaterialOver5(PnxBox shade) => ControlContent.ShownIf(Player.CountOf(ThingAt(shade).Id) < 1);

    /// <summary>How many of the needed items the player has. The council needs one, a drill uses up several.</summary>
    [Serves("5802_LBL_MaterialStatus5", "6010_LBL_MaterialStatus5")]
    static string? Onxxx_5516_LBL_MaterialStatus5(PnxLabel label)
    {
        var (thing, held) = (ThingAt(label), Player.CountOf(ThingAt(label).Id));
        label.Style.Normal.TextColor = (held < Math.Max(1, thing.Amount) ? label.Style.Focused : label.Style.Active).TextColor;
        return IsCouncil(label) ? Text(held > 0 ? 3900871 : 3900367) : $"{held}/{thing.Amount}";
    }

    [Serves("5516_BOX_Material2..4", "5802_BOX_Material1..4", "6010_BOX_Material1..4")]
    static void Over_5516_BOX_Material1(PnxBox place, long commander) => CommanderTooltips.OpenEIDCmdInfo(place, commander);

    [Serves("5516_BOX_MaterialOver2..4", "5802_BOX_MaterialOver1..4", "6010_BOX_MaterialOver1..4")]
    static void Over_5516_BOX_MaterialOver1(PnxBox place, long number) => CommanderTooltips.OpenIDCmdInfo(place, SeatAt(place, number).Commander);

    [Serves("5516_BOX_MaterialOver5", "5802_BOX_Material5", "5802_BOX_MaterialOver5", "6010_BOX_Material5", "6010_BOX_MaterialOver5")]
    static void Over_5516_BOX_Material5(PnxBox place) => ItemTooltips.OpenIDItemTooltip(place, ThingAt(place).Id);

    [Serves("5802_BOX_MyCmdRim", "6010_BOX_MyCmdRim")]
    static ControlContent Onxxx_5516_BOX_MyCmdRim(long commander) => StrengthenCmdWindow.Onxxx_5361_BOX_InCmdRim(commander);

    /// <summary>Marks the commanders in the list who have a seat.</summary>
    [Serves("5802_LBL_MyCmdState", "6010_LBL_MyCmdState")]
    static ControlContent Onxxx_5516_LBL_MyCmdState(PnxLabel mark, long commander) =>
        IsMyCmdListInCmdState(mark, commander) ? Text(3900638) : ControlContent.Nothing;

    static bool IsMyCmdListInCmdState(PnxControl control, long commander) => SeatsIn(control).Any(seat => seat.VarKeyName == commander);

    [Serves("5802_LBL_NobodyFits", "6010_LBL_NobodyFits")]
    static ControlContent Onxxx_5516_LBL_NobodyFits(PnxLabel label) =>
        label.ParentWindow?.GetControlByType<PnxTextureTable>(Prefix(label) + "TXT_MyCmdList")?.SlotCount > 0
            ? ControlContent.Nothing
            : Text(NobodyFits);

    [Serves("5802_TXT_MyCmdList", "6010_TXT_MyCmdList")]
    static void Over_5516_TXT_MyCmdList(PnxTextureTable people, long commander) => CommanderTooltips.OpenEIDCmdInfo(people, commander);

    [Serves("5802_TXT_MyCmdList", "6010_TXT_MyCmdList")]
    static void DoubleClicked_5516_TXT_MyCmdList(PnxTextureTable people, long commander) => OnRightClicked_5516_BOX_Material(people, commander);

    [Serves("5802_BTN_SelectMaterial", "6010_BTN_SelectMaterial")]
    static bool CanClick_5516_BTN_SelectMaterial(PnxControl button) => ChosenIn(button) > 0;

    [Serves("5802_BTN_SelectMaterial", "6010_BTN_SelectMaterial")]
    static void ButtonClicked_5516_BTN_SelectMaterial(PnxButton button) => OnRightClicked_5516_BOX_Material(button, ChosenIn(button));

    [Serves("5802_BTN_AllFree", "6010_BTN_AllFree")]
    static bool CanClick_5516_BTN_AllFree(PnxControl button) => SettingFree.IsNeeded(ChosenIn(button));

    [Serves("5802_BTN_AllFree", "6010_BTN_AllFree")]
    static void ButtonClicked_5516_BTN_AllFree(PnxButton button)
    {
        if (ChosenIn(button) is > 0 and var commander)
            SettingFree.Begin(commander);
    }

    /// <summary>Puts a commander into the first free seat that is for him.</summary>
    static void OnRightClicked_5516_BOX_Material(PnxControl control, long commander)
    {
        if (commander < 1 || IsMyCmdListInCmdState(control, commander) || !Player.IsAttachableCommander(commander))
            return;
        if (SeatsIn(control).FirstOrDefault(seat => seat.VarKeyName == 0 && IsFor(seat, commander)) is { } free)
            Sit(free, commander);
    }

    [Serves(
        "5516_BOX_Material2..4", "5802_BOX_Material1..4", "6010_BOX_Material1..4",
        "5516_BOX_MaterialOver1..4", "5802_BOX_MaterialOver1..4", "6010_BOX_MaterialOver1..4")]
    static bool Takes_5516_BOX_Material1(PnxBox place) =>
        CarriedTo(place) is > 0 and var commander && place.Parent is { } seat && IsFor(seat, commander);

    /// <summary>Puts a commander into a seat, even if it is taken.</summary>
    [Serves(
        "5516_BOX_Material2..4", "5802_BOX_Material1..4", "6010_BOX_Material1..4",
        "5516_BOX_MaterialOver1..4", "5802_BOX_MaterialOver1..4", "6010_BOX_MaterialOver1..4")]
    static void Dropped_5516_BOX_Material1(PnxBox place)
    {
        if (CarriedTo(place) is > 0 and var commander && place.Parent is PnxGroup seat && Player.IsAttachableCommander(commander)
            && !IsMyCmdListInCmdState(place, commander) && IsFor(seat, commander))
            Sit(seat, commander);
    }

    [Serves("5516_BOX_Material2..4", "5802_BOX_Material1..4", "6010_BOX_Material1..4")]
    static void DoubleClicked_5516_BOX_Material1(PnxBox place, long commander, long number)
    {
        if (commander > 0 && place is { Parent: PnxGroup seat, ParentWindow.Enabled: true })
            Update_5516_GRP_Material(seat, 0);
    }

    static void Sit(PnxGroup seat, long commander)
    {
        if (SeatAt(seat, seat.VarKeyValue).Commander == 0 && Player.GetCommander(commander) is { } found
            && TalentRules.IsPeerless(found))
            MsgSystem.OnMsg("NSYS_RESOLUTION_WARNING", found.OriginCMDID);
        Update_5516_GRP_Material(seat, commander);
    }

    /// <summary>Puts a commander into a seat; 0 clears it.</summary>
    static void Update_5516_GRP_Material(PnxGroup seat, long commander)
    {
        Gui.InUpdateContents(seat, commander, seat.VarKeyValue);
        if (seat.ParentWindow is not { } window)
            return;
        window.GetControlByType<PnxTextureTable>(Prefix(seat) + "TXT_MyCmdList")?.Refresh();
        Update_5516_BTN_Resolution(window);
    }

    static void ListPeopleForSeats(PnxWindow window)
    {
        var people = window.GetControlByType<PnxTextureTable>(Prefix(window) + "TXT_MyCmdList");
        using (people?.KeepChoice())
            people?.Fill(PeopleFor(window), _FIN_CMD_ID);
        if (window.GetControl(Prefix(window) + "LBL_NobodyFits") is { } nobody)
            Gui.UpdateContentsControl(nobody, 0, 0);
    }

    /// <summary>Enables the button if all seats are taken and the item is there. A drill can't be repeated.</summary>
    static void Update_5516_BTN_Resolution(PnxWindow window)
    {
        var thing = ThingAt(window);
        window.SetEnableControl<PnxButton>(
            Prefix(window) + "BTN_Resolution",
            SeatsIn(window).Count(seat => seat.VarKeyName > 0) == Seat.Count
                && (thing.Amount > 0 || IsTroopDrill(window)) && Player.CountOf(thing.Id) >= thing.Amount
                && (IsCouncil(window) || Player.MyNation?.IsOnMosSpecial(RowIn(window)) != true));
    }

    /// <summary>Whether the window is about drills for troops, which may need no item.</summary>
    static bool IsTroopDrill(PnxControl control) => control.Name.StartsWith("5802", StringComparison.Ordinal);

    static bool IsCouncil(PnxControl control) => control.Name.StartsWith("5516", StringComparison.Ordinal);

    static PnxControl? PanelOf(PnxControl control) => control.ParentWindow?.GetControl(Prefix(control) + "GRP_Material");

    static IEnumerable<PnxGroup> SeatsIn(PnxControl control) =>
        Enumerable.Range(1, Seat.Count).Select(number =>
        control.ParentWindow?.GetControlByType<PnxGroup>($"{Prefix(control)}GRP_Material{number}")).OfType<PnxGroup>();

    static Seat SeatAt(PnxControl control, long number) => RowIn(control) is > 0 and var row
        ? IsCouncil(control) ? Seat.OfCouncil(Data.GetGaResolution(row), number) : Seat.OfDrill(Data.Tables, row, number)
        : default;

    static bool IsFor(PnxControl seat, long commander) =>
        Player.GetCommander(commander) is { } found && SeatAt(seat, seat.VarKeyValue).IsFor(Data.Tables, found);

    static long StarsAt(PnxControl control, long commander, long number) => commander > 0 ? Player.GetCommander(commander)?.Grade ?? 0
        : SeatAt(control, number) is { Commander: > 0 and var origin } ? Data.GetCSVIntData("Commander2", "CMD_GRADE", origin)
        : SeatAt(control, number).Stars;

    /// <summary>The commanders who can take a seat.</summary>
    static IReadOnlyList<long> PeopleFor(PnxControl control)
    {
        var row = RowIn(control);
        if (IsCouncil(control))
            return Player.MyNation?.GetGAResolutionMaterialList(Data.GetGaResolution(row)) ?? [];
        var mastery = Data.GetCSVIntData("MosSpecialAbility", "Mos_SPAbility_ReqCMD_Enhance", row);
        return Player.MyNation?.GetMosSpecialMaterialList(Data.GetMosSpecial(row), mastery) ?? [];
    }

    /// <summary>The item that is used up, and how many of it.</summary>
    static Good ThingAt(PnxControl control) =>
        (IsCouncil(control) ? Data.GetGaResolution(RowIn(control)).Seal : Data.GetMosSpecial(RowIn(control)).Wear).All.FirstOrDefault();

    static long ChosenIn(PnxControl control) => control.ParentWindow?.GetSelectedKeyValueInTable(Prefix(control) + "TXT_MyCmdList") ?? 0;

    /// <summary>The commander whom the player drags from the window's own list, or 0.</summary>
    static long CarriedTo(PnxControl place) =>
        Cargo.Current is { Source.Name: var list, Data.KeyValue: var commander } && list == Prefix(place) + "TXT_MyCmdList" ? commander : 0;
}
