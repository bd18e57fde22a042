using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.MissionTexts;
using static ZPGUIManager.WindowLook;

namespace ZPGUIManager;

/// <summary>
/// The short list of missions below the portrait (5139). A click leads to the mission itself; the list folds to its head, which belongs to the top
/// bar.
/// </summary>
sealed class MissionView : WindowCode<MissionView>
{
    const int MostMissionsInView = 6;

    /// <summary>The player has not folded the list.</summary>
    bool showsMissions = true;

    public static string Path => GUIPath(WindowPaths.HudFolder + "5139_WIN_MissionView");

    /// <summary>In the guilds' quarter the desktop has other things there.</summary>
    public static bool HasMissionHead => GlobalConfig.Instance.IsMobile || HudMenu.HudOfMap != HudSets.HUDType._GCity;

    /// <summary>The same when another map is shown, which may have no room for the head either.</summary>
    public void ShowWithHead()
    {
        FindGUIWindow(TopBar.Path)?.SetVisibleControl<PnxGroup>("5133_GRP_Mission", HasMissionHead);
        ShowMissionView();
    }

    /// <summary>Opens or closes the list as the player wants it, where there is room: the bag takes its place.</summary>
    public void ShowMissionView()
    {
        if (showsMissions && HasMissionHead && HudMenu.Instance.HUDUIList.Contains(TopBar.Path) && FindOpen(BagWindow.Path) is null)
            OpenMissionView();
        else
            CloseMissionView();
    }

    /// <summary>A folded list opens when something in it is done: a reward waits.</summary>
    [OnVarChanged(_FIN_QUESTING_FLAG)]
    void UnfoldMissions(long flag, long before)
    {
        if (flag != MissionFlag.Done || before == MissionFlag.Done)
            return;
        showsMissions = true;
        ShowMissionView();
    }

    /// <summary>There is no room for it on phones.</summary>
    static void OpenMissionView()
    {
        if (!GlobalConfig.Instance.IsMobile)
            AddGUIObject(Path);
        CheckBtnMissionView();
    }

    public static void CloseMissionView()
    {
        DeleteGUIObject(Path);
        CheckBtnMissionView();
    }

    static void ButtonClicked_5133_BTN_Mission()
    {
        HudMenu.CloseSubMenus();
        Player.CheckSpecialQuestComplete(Deed.SeeMissions);
        // Phones have no list below the head in which the done ones glow.
        MissionListWindow.OpenMissionLeft(GlobalConfig.Instance.IsMobile ? ShownMissions().Find(CheckQuestComleteButton) : 0);
    }

    void ButtonClicked_5133_BTN_OpenView()
    {
        HudMenu.CloseSubMenus();
        showsMissions = true;
        ShowMissionView();
    }

    void ButtonClicked_5133_BTN_CloseView()
    {
        HudMenu.CloseSubMenus();
        showsMissions = false;
        ShowMissionView();
    }

    void ButtonClicked_5133_BTN_MissionCount()
    {
        if (GlobalConfig.Instance.IsMobile)
            ButtonClicked_5133_BTN_Mission();
        else if (IsOpened(Path))
            ButtonClicked_5133_BTN_CloseView();
        else
            ButtonClicked_5133_BTN_OpenView();
    }

    /// <summary>The head tells which way the list folds, and ends where the list begins.</summary>
    static void CheckBtnMissionView()
    {
        if (FindGUIWindow(TopBar.Path) is not { } head)
            return;
        var isOpen = IsOpened(Path);
        head.SetVisibleControl<PnxButton>("5133_BTN_OpenView", !isOpen && !GlobalConfig.Instance.IsMobile);
        head.SetVisibleControl<PnxButton>("5133_BTN_CloseView", isOpen);
        UpdateControlSpecial(TopBar.Path, "5133_BOX_MissionMark");
        head.GetControl("5133_BOX_MissionHead")?.Image = ImgFactory.LoadImage(isOpen && ShownMissions().Count > 0
            ? "Img/skin/veil-head"
            : "Img/skin/veil");
    }

    static string Onxxx_5133_BTN_MissionCount()
    {
        CheckMissionState(out var maxCount, out var curCount);
        return maxCount == 0 ? "" : $"{curCount} / {maxCount}";
    }

    /// <summary>Glows while a reward waits that can't be seen.</summary>
    static void Onxxx_5133_BOX_MissionMark(PnxAniBox box)
    {
        CheckMissionState(out _, out var done);
        PlayWhile(box, done > 0 && !IsOpened(Path));
    }

    /// <summary>The window is as high as its missions need.</summary>
    static void Rows_5139_TXT_MissionViewList(PnxTextureTable table)
    {
        var missions = ShownMissions();
        table.Fill(missions, _FIN_QUESTING_ID);
        var rows = MainScreenController.Instance.GetYLength(25 * Math.Min(missions.Count, MostMissionsInView));
        if (table.ParentWindow is not { } window)
            return;
        window.ForceSetSize(window.Rect.Width, rows + MainScreenController.Instance.GetYLength(30));
        window.GetControl("5139_BOX_Ground")?.ForceSetSize(window.Rect.Width, rows);
        CheckBtnMissionView();
    }

    /// <summary>What there is to do, without opening the mission.</summary>
    static void Over_5139_TXT_MissionViewList(PnxTextureTable missions, long quest)
    {
        if (Data.GetKoreanName(Quest, "QUEST_INFO", quest) is { Length: > 0 } content)
            Gui.Open_5131_TLT_DescriptionTip(missions, content);
    }

    /// <summary>Lessons have a sign of their own.</summary>
    static ControlContent Onxxx_5139_PIC_Mission(long quest) => IsLesson(quest) ? ControlContent.Picture("icons/book") : SignOfQuest(quest);

    static string? Onxxx_5139_BOX_Mission(PnxAniBox box, long quest)
    {
        box.Style.Normal.TextColor = GetQuestFlagColor(FlagOfQuest(quest));
        return NameOfQuest(quest);
    }

    /// <summary>Glows while a reward waits.</summary>
    static void Onxxx_5139_BOX_MissionHighLight(PnxAniBox box, long quest) => PlayWhile(box, CheckQuestComleteButton(quest));

    static void Clicked_5139_TXT_MissionViewList(long quest)
    {
        if (FindGUIWindow(Path) is { } view)
            GUIManager.DeHighLightControls(view);
        Player.CheckSpecialQuestComplete(Deed.SeeMissions);
        if (FindGUIWindow(MissionListWindow.Path) is { } list)
            list.SelectGridGroupByKeyValue("5521_LST_MissionList", quest);
        else
            MissionListWindow.OpenMissionLeft(quest);
    }
}
