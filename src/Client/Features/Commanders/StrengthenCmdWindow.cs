using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// The window for mastery and careers. The first tab is for teaching, each of the others for one step of a career. A double click in the list puts a commander
/// into the next free place.
/// </summary>
sealed class StrengthenCmdWindow : WindowCode<StrengthenCmdWindow>
{
    const string CandidateTable = "5361_TXT_KindOfCmd";

    static readonly Dictionary<string, long> Titles = new()
    {
        ["5361_TAB_StrengthenCmd"] = 1223, ["5361_TAB_Transcend"] = 3901113, ["5361_TAB_Revive"] = 3901125, ["5361_TAB_Awake"] = 3901158,
        ["5361_TAB_Evolution"] = 3901177,
    };

    static string Path => GUIPath("GUI/StrengthenGearUI/5361_WIN_StrengthenCmd");

    public static PnxWindow? Window => FindOpen(Path);

    /// <summary>The id of the commander whom the player drags from the list; 0 for none.</summary>
    public static long CarriedCandidate => Cargo.Current is { Source.Name: CandidateTable, Data.KeyValue: var commander } ? commander : 0;

    /// <summary>The step whose tab is open; null on the tab for teaching.</summary>
    public static CareerPlaces? CurrentCareer => Careers.Instance.Steps.FirstOrDefault(career => career.Tab == Tab);

    static string? Tab => CurrentTab(Window, "5361_GRP_TAB")?.Name;

    static long Candidate => Window?.GetSelectedKeyValueInTable(CandidateTable) ?? 0;

    [OnBuildingMenu("GET_MASTERY")]
    public static void Open_5361_WIN_StrengthenCmd()
    {
        if (ToggleGUIObject(Path) is { } window)
            Gui.OpenTab(window, Tab ?? "");
    }

    /// <summary>Updates the window when the server has changed a commander or an item.</summary>
    [OnRecordChanged(_FIN_CMD_ID)]
    [OnRecordChanged(_FIN_ITEM_ID)]
    public static void RefreshStrengthenCmd()
    {
        if (Window != null && !Mastery.Instance.Lesson.IsRunning)
            ShowPlaces();
    }

    /// <summary>Whether a commander can retire now. If not, a message tells the reason.</summary>
    public static bool CanLeave(long commander) => Player.IsMyCommander(commander) && Player.IsAttachableCommander(commander);

    /// <summary>Opens the window with the commander who is selected in the list of all commanders.</summary>
    static void ButtonClicked_5554_BTN_Mastery()
    {
        var commander = TroopsWindow.GetSelectedCommanderInCommanderListT();
        Open_5361_WIN_StrengthenCmd();
        if (Window != null)
            PlaceNext(commander);
    }

    /// <summary>Cancels a lesson that hasn't been requested yet.</summary>
    static void Closed_5361_WIN_StrengthenCmd() => ClearPlaces();

    static void Changed_5361_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        ClearPlaces();
        ShowPage(window, tab);
        window.Text = Text(Titles[tab.Name]) ?? "";
        ShowPlaces();
    }

    static void ClearPlaces()
    {
        Mastery.Instance.BreakOff();
        foreach (var career in Careers.Instance.Steps)
            career.Clear();
    }

    static void ShowPlaces()
    {
        if (CurrentCareer is { } career)
            Careers.Show(career);
        else
            Mastery.Instance.Show();
    }

    static void Rows_5361_TXT_KindOfCmd(PnxTextureTable table)
    {
        var view = table.ScrollPosition;
        table.Fill(Player.MyNation?.GetMasteryCommanderIDList() ?? [], _FIN_CMD_ID);
        table.ScrollPosition = view;
    }

    static void DoubleClicked_5361_TXT_KindOfCmd(long commander) => PlaceNext(commander);

    static void PlaceNext(long commander)
    {
        if (CurrentCareer is { } career)
            Careers.Place(career, commander, isColleague: career.Commander > 0);
        else if (Mastery.Instance.Lesson.Pupil == 0)
            Mastery.Instance.PlacePupil(commander);
        else
            Mastery.Instance.PlaceTeacher(commander);
    }

    static bool CanClick_5361_BTN_SelectResultCmd() => Candidate > 0;

    /// <summary>Whether a teacher can be selected. The pupil has to be selected first.</summary>
    static bool CanClick_5361_BTN_SelectSacrificeCmd() => Candidate > 0 && (CurrentCareer is not null || Mastery.Instance.Lesson.Pupil > 0);

    static bool CanClick_5361_BTN_AllDispositionCancel() => SettingFree.IsNeeded(Candidate);

    static void ButtonClicked_5361_BTN_SelectResultCmd()
    {
        if (CurrentCareer is { } career)
            Careers.Place(career, Candidate, isColleague: false);
        else
            Mastery.Instance.PlacePupil(Candidate);
    }

    static void ButtonClicked_5361_BTN_SelectSacrificeCmd()
    {
        if (CurrentCareer is { } career)
            Careers.Place(career, Candidate, isColleague: true);
        else
            Mastery.Instance.PlaceTeacher(Candidate);
    }

    static void ButtonClicked_5361_BTN_AllDispositionCancel()
    {
        if (Candidate is > 0 and var commander)
            SettingFree.Begin(commander);
    }

    [Serves("5402_BOX_InCmdRim", "5577_BOX_CmdRim")]
    public static ControlContent Onxxx_5361_BOX_InCmdRim(long commander) =>
        ControlContent.Picture(CommanderPictures.RimOf(Player.GetCommander(commander)?.Grade ?? 0));

    /// <summary>Tells whether a commander rises or retires with what the player has selected.</summary>
    [Serves("5361_LBL_TranscendState", "5361_LBL_ReviveState", "5361_LBL_AwakeState", "5361_LBL_EvolutionState")]
    static string? Onxxx_5361_LBL_InState(PnxLabel label, long commander)
    {
        var (career, lesson) = (CurrentCareer, Mastery.Instance.Lesson);
        var isRising = commander > 0 && (commander == lesson.Pupil || commander == career?.Commander);
        var isRetiring = commander > 0 && (lesson.Teachers.Contains(commander) || commander == career?.Colleague);
        label.Style.Normal.TextColor = (isRetiring ? label.Style.Focused : label.Style.Active).TextColor;
        return isRising ? Text(3900642) : isRetiring ? Text(3900638) : "";
    }
}
