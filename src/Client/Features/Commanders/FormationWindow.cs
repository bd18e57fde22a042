/*
 * Lists formations on two tabs and lets the player select one, or appoint it for attack or
 * defence. The selection lives in Player.CurSelectedFormationID, not here; a click writes it and
 * tells Disposition, while Update_5573_WIN_Formation reads it to redraw the window and set the
 * buttons. Appointing is left to Disposition.LetFight.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The list of all formations: the basic ones, and those that need special drills.</summary>
sealed class FormationWindow : WindowCode<FormationWindow>
{
    const string DrilledTab = "5573_TAB_Advance";
    /// <summary>
    /// Ids from here on belong to the drilled tab: 999 opens the normal one, 1000 the other.
    /// </summary>
    const long FirstDrilled = 1000;
    const long NothingDrilled = 5573951;

    public static string Path => GUIPath("GUI/CompulsoryGUI/CommanderUI/5573_WIN_Formation");

    /// <summary>
    /// The toggle comes first, and without a window from it the rest is skipped. The tab is then
    /// opened before the contents are updated.
    /// </summary>
    static void Open_5573_WIN_Formation(long formation)
    {
        if (formation <= 0 || ToggleGUIObject(Path, _FIN_POS_ID, formation) is null)
            return;
        TroopsWindow.BeAloneBesideCommanders(Path);
        TurnToFormation(formation);
        Update_5573_WIN_Formation();
    }

    static void ButtonClicked_5554_BTN_FomationChange() => Open_5573_WIN_Formation(Player.CurSelectedFormationID);

    /// <summary>Opens the tab that contains a formation.</summary>
    public static void TurnToFormation(long formation) =>
        Gui.OpenTab(FindGUIWindow(Path), formation < FirstDrilled ? "5573_TAB_Normal" : DrilledTab);

    public static void Delete_5573_WIN_Formation() => DeleteGUIObject(Path);

    /// <summary>The first word of a formation's name, for places with little room.</summary>
    public static string ShortNameOf(long formation) => Data.GetKoreanName("Formation", "FORM_NAME", formation)?.Split(' ')[0] ?? "";

    /// <summary>
    /// Can be called at any time; without an open window it does nothing.
    /// </summary>
    public static void Update_5573_WIN_Formation()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        UpdateContents(window, _FIN_POS_ID, Player.CurSelectedFormationID);
        // On mobile a formation must also hold at least one commander; a missing nation counts as
        // none. Elsewhere an empty formation can be appointed too.
        var isUsable = Player.IsEnabledFormation(Player.CurSelectedFormationID)
            && !(GlobalConfig.Instance.IsMobile && Player.MyNation?.GetTotalCountCMDOnFormation(Player.CurSelectedFormationID) is not > 0);
        // A formation that already has the role can't be given it again, but the other button
        // stays usable.
        window.SetEnableControl<PnxButton>("5573_BTN_Offense", isUsable && !Player.IsEqualPosUniqOffenseID(Player.CurSelectedFormationID));
        window.SetEnableControl<PnxButton>("5573_BTN_Defense", isUsable && !Player.IsEqualPosUniqDefenseID(Player.CurSelectedFormationID));
    }

    /// <summary>
    /// Fills both lists: a name ending in "_A" gets kind 2, the other kind 1. Formations that
    /// aren't enabled stay in the list, marked as impossible.
    /// </summary>
    [Serves("5573_TXT_FormationList_A")]
    static void Rows_5573_TXT_FormationList(PnxTextureTable list, long chosen)
    {
        // Kept because the table is rebuilt below; it is put back after ReMakeTable, so the list
        // doesn't jump when the player selects a row.
        var view = list.ScrollPosition;
        list.IntKeyVarName = _FIN_POS_ID;
        list.InitDataWithoutDelete();
        var kind = list.Name.EndsWith("_A", StringComparison.Ordinal) ? 2 : 1;
        foreach (var (index, formation) in (Player.MyNation?.GetDisposIDList(kind) ?? []).Index())
            list.AddData(index, null, formation, Player.IsEnabledFormation(formation) ? SortingDataType.SDT_Normal : SortingDataType.SDT_Impossible);
        list.ReMakeTable();
        list.ScrollPosition = view;
        // Raises no event, so that marking the row isn't taken for a click, which would report a
        // changed formation during a redraw.
        list.SelectByKeyValue(chosen, raiseEvent: false);
    }

    /// <summary>
    /// Looks at kind 2 alone, the same ids that fill the "_A" list.
    /// </summary>
    static ControlContent Onxxx_5573_LBL_Empty() =>
        Player.MyNation?.GetDisposIDList(2) is { Count: > 0 } ? ControlContent.Nothing : Text(NothingDrilled);

    /// <summary>
    /// The selection must be stored before Disposition is told, since the notice carries no id.
    /// </summary>
    [Serves("5573_TXT_FormationList_A")]
    static void Clicked_5573_TXT_FormationList(long formation)
    {
        Player.CurSelectedFormationID = formation;
        Disposition.FormationChanged();
    }

    static void ButtonClicked_5573_BTN_Offense() => Disposition.LetFight(Player.CurSelectedFormationID, isAttack: true);

    static void ButtonClicked_5573_BTN_Defense() => Disposition.LetFight(Player.CurSelectedFormationID, isAttack: false);

    static void ButtonClicked_5573_BTN_Select() => Delete_5573_WIN_Formation();

    /// <summary>
    /// Empty, rather than "0", for a formation without commanders or a player without a nation.
    /// </summary>
    static string Onxxx_5573_LBL_InPerson(long formation) =>
        Player.MyNation?.GetTotalCountCMDOnFormation(formation) is > 0 and var people ? $"{people}{Text(3900466)}".TrimEnd() : "";

    static ControlContent Onxxx_5573_PIC_InPerson(long formation) =>
        ControlContent.Picture(Player.MyNation?.GetTotalCountCMDOnFormation(formation) > 0 ? "icons/commander" : ControlContent.NoPicture);

    /// <summary>
    /// The attack sign takes precedence over the lock, so the lock appears only on a formation that
    /// is neither enabled nor appointed for attack.
    /// </summary>
    static ControlContent Onxxx_5573_BOX_InIcon_01(long formation) => ControlContent.Picture(
        Player.IsEqualPosUniqOffenseID(formation) ? "CompulsoryImg/Icon/Icon_64_Offense_01"
        : Player.IsEnabledFormation(formation) ? ControlContent.NoPicture : "CompulsoryImg/UI/Box_Lock_01");

    /// <summary>
    /// Shows no lock, as the first icon already does.
    /// </summary>
    static ControlContent Onxxx_5573_BOX_InIcon_02(long formation) =>
        ControlContent.Picture(Player.IsEqualPosUniqDefenseID(formation) ? "CompulsoryImg/Icon/Icon_64_Defense_01" : ControlContent.NoPicture);

    /// <summary>Describes the selected formation.</summary>
    static void Over_5573_BOX_FormQuestion(PnxBox question) =>
        Gui.AddFixedTooltip(question, GUIPath("GUI/ToolTips/6011_TLT_AVFormTooltip"), _FIN_POS_ID, Player.CurSelectedFormationID);

    static string? Onxxx_6011_LBL_Name(long formation) => Data.GetKoreanName("Formation", "FORM_NAME", formation);

    static string? Onxxx_6011_LBL_Desc(long formation) => Data.GetKoreanName("Formation", "FORM_DESC", formation);
}
