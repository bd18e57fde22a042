/*
 * Runs two similar windows, one for troops and one for formations, with mostly shared handlers: a
 * method named for 5802 also answers for 6010 where a Serves attribute says so. Clicking a row
 * leads to ShowDrill, which gives the drill and its target commander to Seats and to two groups of
 * controls, whose callbacks receive both as arguments. The button asks for confirmation, MakeDrill
 * sends the request, and the server's reply, whether success or refusal, ends in RefreshDrill. The
 * class keeps no state of its own: progress is read from the player's nation and the chosen
 * commanders from Seats.
 */
using Larkon.Client;
using static Larkon.Shared.PacketCommandID;
using static ZPGUIManager.ControlNames;

namespace ZPGUIManager;

/// <summary>The drill yard: four commanders (<see cref="Seats"/>) retire to improve troops (5802) or a formation (6010) for good.</summary>
sealed class DrillWindows : WindowCode<DrillWindows>
{
    const string Table = "MosSpecialAbility";
    const long SearchHint = 5802905;
    const long NothingFound = 5802906;

    static string TroopDrill => GUIPath("GUI/UIGuildAgit/5802_WIN_MOSSpecial");

    static string FormationDrill => GUIPath("GUI/UIGuildAgit/6010_WIN_FormSpecial");

    [OnBuildingMenu("CASTLE_MOSSPECIAL")]
    public static void Open_5802_WIN_AgitResolution() => OpenDrill(TroopDrill);

    [OnBuildingMenu("CASTLE_FORMATION_STREN")]
    public static void Open_6010_WIN_FormSpecial() => OpenDrill(FormationDrill);

    /// <summary>
    /// Does nothing if the window is already open, so a second visit to the building keeps the
    /// current selection and search text. The list's name is built from the window's prefix, which
    /// lets both windows share this method.
    /// </summary>
    static void OpenDrill(string path)
    {
        if (!IsOpened(path) && AddGUIObject(path) is { } window)
            window.GetDefaultSelectedKeyValueInTable(Prefix(window) + "TXT_TargetCmdList");
    }

    static void Onxxx_5802_TXF_Search(PnxTextField field) => field.Hint = Text(SearchHint) ?? "";

    static void ButtonClicked_5802_BTN_Search(PnxButton button) => SearchDrills(button.ParentWindow!);

    static void Entered_5802_TXF_Search(PnxTextField field) => SearchDrills(field.ParentWindow!);

    /// <summary>
    /// Refills the list through Rows_5802_TXT_TargetCmdList, then selects a row. The order matters,
    /// because the row selected before may have been filtered out.
    /// </summary>
    static void SearchDrills(PnxWindow window)
    {
        UpdateContentsGroup(window, "5802_GRP_Targets");
        window.GetControlByType<PnxTextureTable>("5802_TXT_TargetCmdList")?.SelectFirstNotEmptyChild();
    }

    /// <summary>
    /// Filters by the search text, ignoring case. An empty search matches every name, so the whole
    /// list appears; a drill without a name is left out even then, because null doesn't equal true.
    /// </summary>
    static IReadOnlyList<long> Rows_5802_TXT_TargetCmdList(PnxTextureTable list)
    {
        var wanted = list.ParentWindow?.GetControl("5802_TXF_Search")?.Text ?? "";
        return [.. Offered(DrillRules.OfTroops).Where(drill => NameOf(drill)?.Contains(wanted, StringComparison.OrdinalIgnoreCase) == true)];
    }

    /// <summary>
    /// Judges by the rows already in the list instead of searching again, so it is right only once
    /// the list has been filled.
    /// </summary>
    static ControlContent Onxxx_5802_LBL_NothingFound(PnxLabel label) =>
        label.ParentWindow?.GetControlByType<PnxTextureTable>("5802_TXT_TargetCmdList")?.SlotCount > 0 ? ControlContent.Nothing : Text(NothingFound);

    /// <summary>One row for each formation: the next step, or the last one if all are done.</summary>
    static IReadOnlyList<long> Rows_6010_TXT_TargetCmdList() =>
    [
        .. Offered(DrillRules.OfFormations).GroupBy(drill => Column("GroupID", drill))
            .Select(steps => steps.Order().FirstOrDefault(step => !IsOn(step), steps.Max())),
    ];

    [Serves("6010_LBL_TargetCmdName")]
    static string? Onxxx_5802_LBL_TargetCmdName(long drill) => NameOf(drill);

    /// <summary>
    /// The picture is that of the commander whom the drill targets, so his id, not the drill's,
    /// goes to the shared picture method.
    /// </summary>
    [Serves("6010_PIC_TargetCmd")]
    static ControlContent Onxxx_5802_PIC_TargetCmd(long drill) => CommanderKinds.Onxxx_OriginCmdID_BOX_CmdImgMR(Data.GetMosSpecial(drill).TargetID);

    [Serves("6010_BOX_TargetCmdRim")]
    static ControlContent Onxxx_5802_BOX_TargetCmdRim(long drill) =>
        ControlContent.Picture(CommanderPictures.RimOf(Data.GetCSVIntData("Commander2", "CMD_GRADE", Data.GetMosSpecial(drill).TargetID)));

    /// <summary>A tick for a drill that is done.</summary>
    [Serves("6010_PIC_TargetCmdFlag")]
    static ControlContent Onxxx_5802_PIC_TargetCmdFlag(long drill) =>
        ControlContent.Picture(IsOn(drill) ? "GuildIcon/startview_checkbox_01" : ControlContent.NoPicture);

    [Serves("6010_LBL_TargetCmdFlag")]
    static ControlContent Onxxx_5802_LBL_TargetCmdFlag(long drill) => IsOfOneCountry(drill) ? PlayerValues.CountryName(Column("NationID", drill)) : ControlContent.Nothing;

    [Serves("6010_PIC_TargetCountry")]
    static ControlContent Onxxx_5802_PIC_TargetCountry(PnxControl picture, long drill) =>
        IsOfOneCountry(drill) ? PlayerValues.CountryFlag(Column("NationID", drill), picture) : ControlContent.Nothing;

    /// <summary>Whether a drill has a flag. Drills for all countries have none: it could be mistaken for that of the commander in the picture.</summary>
    static bool IsOfOneCountry(long drill) => Column("NationID", drill) <= GlobalVar.CONST_COUNTRY_O;

    /// <summary>
    /// Also the way in which the details get filled, since nothing else here calls ShowDrill.
    /// </summary>
    [Serves("6010_TXT_TargetCmdList")]
    static void Clicked_5802_TXT_TargetCmdList(PnxTextureTable list, long drill) => ShowDrill(list.ParentWindow!, drill);

    /// <summary>
    /// Borrows the text of the details. The 0 stands in for the commander, whom that method
    /// ignores.
    /// </summary>
    [Serves("6010_TXT_TargetCmdList")]
    static void Over_5802_TXT_TargetCmdList(PnxTextureTable list, long drill) =>
        Gui.Open_5131_TLT_DescriptionTip(list, Onxxx_5802_LBL_SelectCmdDesc(drill, 0) ?? "");

    /// <summary>
    /// The two values passed to the groups must match the parameters (drill, origin) of the
    /// callbacks below. That is why some of those take an origin that they don't use.
    /// </summary>
    static void ShowDrill(PnxWindow window, long drill)
    {
        var target = Data.GetMosSpecial(drill).TargetID;
        Seats.Show(window, drill, target);
        UpdateContentsGroup(window, Prefix(window) + "GRP_SelectCmd", drill, target);
        UpdateContentsGroup(window, Prefix(window) + "GRP_SelectCmdCondition", drill, target);
    }

    [Serves("6010_LBL_SelectCmdName")]
    static string? Onxxx_5802_LBL_SelectCmdName(long drill, long origin) => NameOf(drill);

    [Serves("6010_LBL_SelectCmdDesc")]
    static string? Onxxx_5802_LBL_SelectCmdDesc(long drill, long origin) => Data.GetKoreanName(Table, "Mos_SPAbility_Explanation", drill);

    /// <summary>
    /// Differs from the 6010 version just in the text for a drill that isn't done yet; here it is
    /// fixed, there the drill's id is inserted into it.
    /// </summary>
    static string? Onxxx_5802_LBL_MosTile(PnxLabel label, long drill, long origin) => StateOf(label, drill, Text(3941018));

    static string? Onxxx_6010_LBL_MosTile(PnxLabel label, long drill, long origin) =>
        StateOf(label, drill, StringManager.Instance.MakeString(Text(3941031), [drill]));

    [Serves("6010_LBL_MosTile2_Sub")]
    static string Onxxx_5802_LBL_MosTile2_Sub(long drill, long origin) => Column("ReqCMD_Enhance", drill) + Text(3941021);

    /// <summary>The troops that the drill improves.</summary>
    [Serves("5802_PIC_DetailInfantry2..5", "6010_PIC_DetailInfantry1..5")]
    static ControlContent Onxxx_5802_PIC_DetailInfantry1(PnxDrawTexture picture, long drill, long origin) =>
        Column($"TargetMos{picture.Name[^1]}", drill) is > 0 and var troops
            ? ControlContent.Picture(Data.GetStringData("Mos", "MOS_ICON", troops)) : ControlContent.Nothing;

    /// <summary>
    /// Uses the last character of the control's name as the column number, as the picture does: a
    /// name ending in 3 reads TargetMos3. A cell whose column is 0 is hidden, so a drill for two
    /// kinds of troops shows two cells. Controls served here must therefore end in a single digit.
    /// </summary>
    [Serves("5802_BOX_DetailInfantry2..5", "6010_BOX_DetailInfantry1..5")]
    static ControlContent Onxxx_5802_BOX_DetailInfantry1(PnxBox cell, long drill, long origin) =>
        ControlContent.ShownIf(Column($"TargetMos{cell.Name[^1]}", drill) > 0);

    [Serves("5802_PIC_DetailInfantry2..5")]
    static string? Tip_5802_PIC_DetailInfantry1(PnxDrawTexture picture, long drill, long origin) =>
        Data.GetKoreanName("Mos", "MOS_NAME", Column($"TargetMos{picture.Name[^1]}", drill));

    /// <summary>
    /// The two buttons differ only in the command that travels through the dialog to MakeDrill.
    /// </summary>
    static void ButtonClicked_5802_BTN_Resolution(PnxButton button) => AskForDrill(button, PCCOMMAND_CG_REQ_MOSSPECIAL_PAR6);

    static void ButtonClicked_6010_BTN_Resolution(PnxButton button) => AskForDrill(button, PCCOMMAND_CG_REQ_FORMSPECIAL_PAR6);

    /// <summary>Asks for confirmation, because the commanders retire.</summary>
    static void AskForDrill(PnxButton button, long request) =>
        MsgSystem.Ask("NSYS_DRILL_WARNING", [request, Seats.RowIn(button), .. Seats.SeatedIn(button)], Seats.NamesOfSeated(button));

    /// <summary>
    /// Unpacks what AskForDrill packed: the first value is the command, the rest are its arguments,
    /// followed by an added 0. With drill 7 and commanders 21 to 24, the arguments sent are 7, 21,
    /// 22, 23, 24, 0. Changing the order in one of the two methods means changing it in the other.
    /// </summary>
    [DialogAnswer("NSYS_DRILL_WARNING")]
    static void MakeDrill(long[] asked) => CSGameConnector.Instance.Request((int)asked[0], [.. asked[1..], 0]);

    /// <summary>
    /// The drill's id isn't needed, because the whole list is built again from the nation's data.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_REQ_MOSSPECIAL_PAR1)]
    static void OnReceiveMosSpecial(long drill) => RefreshDrill(TroopDrill);

    [OnCommand(PCCOMMAND_GC_REQ_FORMSPECIAL_PAR1)]
    static void OnReceiveFormSpecial(long drill) => RefreshDrill(FormationDrill);

    /// <summary>
    /// A refusal refreshes too, so that the window shows the state as the client knows it now.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_MOSSPECIAL_FAILED_PAR0)]
    static void DrillRefused() => RefreshDrill(TroopDrill);

    [OnCommand(PCCOMMAND_GC_FORMSPECIAL_FAILED_PAR0)]
    static void FormationDrillRefused() => RefreshDrill(FormationDrill);

    /// <summary>Fills the list again and keeps the selected row, which may now show the formation's next step.</summary>
    static void RefreshDrill(string path)
    {
        // The reply may come after the player has closed the window; then there is nothing to
        // refresh.
        if (FindGUIWindow(path) is not { } window || window.GetControlByType<PnxTextureTable>(Prefix(window) + "TXT_TargetCmdList") is not { } list)
            return;
        // Remembers the position, not the drill's id. When step 11 of a formation is done, its row
        // shows step 12, and a search for 11 would find nothing. Without a selection the first row
        // is taken.
        var chosen = Math.Max(0, list.FirstSelected);
        UpdateContentsGroup(window, Prefix(window) + "GRP_Targets");
        list.ChooseOnly(chosen);
    }

    /// <summary>Shows all steps of the selected drill.</summary>
    static void Over_6010_BOX_Question_Form(PnxBox question) =>
        Gui.AddTooltip(question, GUIPath("GUI/ToolTips/6016_TLT_FORMATION_PLUS"), 0, Seats.RowIn(question));

    /// <summary>
    /// Includes steps already done, unlike the main list, which has one row for each formation.
    /// </summary>
    static IReadOnlyList<long> Rows_6016_TXT_Formation(long drill) => Data.GetKeyList_MosSpecial_GameGroup(drill);

    static string? Onxxx_6016_LBL_FormationName(long drill) => NameOf(drill);

    /// <summary>What a step brings, without the line about the kind of drill.</summary>
    static string Onxxx_6016_LBL_FormationDesc(long drill) => CSUtilManager
        .LastPrevSTR(Data.GetKoreanName(Table, "Mos_SPAbility_Explanation", drill) ?? "", "{N}").Replace("{N}", " ", StringComparison.Ordinal);

    /// <summary>
    /// Adds the prefix that the table's columns share: "Type" reads Mos_SPAbility_Type.
    /// </summary>
    static long Column(string column, long drill) => Data.GetCSVIntData(Table, "Mos_SPAbility_" + column, drill);

    static string? NameOf(long drill) => Data.GetKoreanName(Table, "Mos_SPAbility_NAME", drill);

    /// <summary>
    /// False as well while the player has no nation, because null doesn't equal true.
    /// </summary>
    static bool IsOn(long drill) => Player.MyNation?.IsOnMosSpecial(drill) == true;

    /// <summary>The drills of a type that are available for the player's country.</summary>
    static IEnumerable<long> Offered(long type) => Data.GetKeyList_MosSpecial(KeyOption._01).Select(one => one.Value)
        .Where(drill => Column("Type", drill) == type && Column("Release", drill) == 1);

    /// <summary>
    /// Besides returning the text, this colours the label, borrowing the colour from the label's
    /// own styles: Focused for a drill that is done, Active otherwise. Both are set on each call,
    /// so a label used for another drill doesn't keep the old colour.
    /// </summary>
    static string? StateOf(PnxLabel label, long drill, string? notYet)
    {
        label.Style.Normal.TextColor = (IsOn(drill) ? label.Style.Focused : label.Style.Active).TextColor;
        return IsOn(drill) ? Text(3941019) : notYet;
    }
}
