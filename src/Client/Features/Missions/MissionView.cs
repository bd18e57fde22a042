using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.MissionTexts;
using static ZPGUIManager.WindowLook;

namespace ZPGUIManager;

/// <summary>
/// The short list of missions below the portrait (5139). A click opens a mission. The list can be folded; its header is a part of the top bar.
/// </summary>
sealed class MissionView : WindowCode<MissionView>
{
    const int MostMissionsInView = 6;

    /// <summary>False if the player has folded the list.</summary>
    bool showsMissions = true;

    public static string Path => GUIPath(WindowPaths.HudFolder + "5139_WIN_MissionView");

    /// <summary>Whether there is room for the header. On the desktop, the map of the guilds has other controls in its place.</summary>
    public static bool HasMissionHead => GlobalConfig.Instance.IsMobile || HudMenu.HudOfMap != HudSets.HUDType._GCity;

    /// <summary>Shows or hides the header and the list after the map has changed.</summary>
    public void ShowWithHead()
    {
        FindGUIWindow(TopBar.Path)?.SetVisibleControl<PnxGroup>("5133_GRP_Mission", HasMissionHead);
        ShowMissionView();
    }

    /// <summary>Opens the list if the player has not folded it and there is room, otherwise closes it. The bag window uses the same place.</summary>
    public void ShowMissionView()
    {
        if (showsMissions && HasMissionHead && HudMenu.Instance.HUDUIList.Contains(TopBar.Path) && FindOpen(BagWindow.Path) is null)
            OpenMissionView();
        else
            CloseMissionView();
    }

    /// <summary>Unfolds the list when a mission is done, to show that there is a reward.</summary>
    [OnVarChanged(_FIN_QUESTING_FLAG)]
    void UnfoldMissions(long flag, long before)
    {
        if (flag != MissionFlag.Done || before == MissionFlag.Done)
            return;
        showsMissions = true;
        ShowMissionView();
    }

    /// <summary>Opens the list of missions. Phones only have room for its header.</summary>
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
        // Phones have no short list that highlights done missions, so select the first of them here.
        MissionListWindow.OpenMissionLeft(GlobalConfig.Instance.IsMobile ? ShownMissions().Find(CheckQuestComleteButton) : 0);
    }

    void ButtonClicked_5133_BTN_OpenView() => Unfold(true);

    void ButtonClicked_5133_BTN_CloseView() => Unfold(false);

    /// <summary>
    /// Unfolds or folds the list. Both count as looking at the missions, because the arrow of that lesson points at the edge of the header, where the buttons
    /// for it are.
    /// </summary>
    void Unfold(bool isOpen)
    {
        HudMenu.CloseSubMenus();
        Player.CheckSpecialQuestComplete(Deed.SeeMissions);
        showsMissions = isOpen;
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

    /// <summary>Updates the header: the button that folds or unfolds the list, and the background, which continues in the open list.</summary>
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

    /// <summary>Glows while a reward can be collected but the list that shows it is closed.</summary>
    static void Onxxx_5133_BOX_MissionMark(PnxAniBox box)
    {
        CheckMissionState(out _, out var done);
        PlayWhile(box, done > 0 && !IsOpened(Path));
    }

    /// <summary>Adjusts the height of the window to the number of missions.</summary>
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

    static void Over_5139_TXT_MissionViewList(PnxTextureTable missions, long quest)
    {
        if (Data.GetKoreanName(Quest, "QUEST_INFO", quest) is { Length: > 0 } content)
            Gui.Open_5131_TLT_DescriptionTip(missions, content);
    }

    static ControlContent Onxxx_5139_PIC_Mission(long quest) => IsLesson(quest) ? ControlContent.Picture("icons/book") : SignOfQuest(quest);

    static string? Onxxx_5139_BOX_Mission(PnxAniBox box, long quest)
    {
        box.Style.Normal.TextColor = GetQuestFlagColor(FlagOfQuest(quest));
        return NameOfQuest(quest);
    }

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
