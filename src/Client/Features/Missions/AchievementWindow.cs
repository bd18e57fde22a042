using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;
using static ZPGUIManager.MissionTexts;
using static ZPGUIManager.WindowLook;

namespace ZPGUIManager;

/// <summary>The achievements: missions that need not be accepted, on five pages, each with its own reward.</summary>
sealed class AchievementWindow : WindowCode<AchievementWindow>
{
    const long BringsThing = 0;
    const long BringsCommander = 1;

    /// <summary>The open page, 1 to 5.</summary>
    long _currentAchievePageStep = 1;

    /// <summary>On servers where players fight each other the window has no pages.</summary>
    public static string Path =>
        GUIPath($"GUI/CompulsoryGUI/QuestUI/{(GlobalConfig.Instance.IsPKServer ? 5751 : 5592)}_WIN_AchieveCompenUI");

    void ButtonClicked_5156_BTN_AchieveCompen()
    {
        HudMenu.CloseSubMenus();
        _currentAchievePageStep = 1;
        ToggleGUIObject(Path);
    }

    /// <summary>Glows while the reward of an achievement can be collected.</summary>
    static void Onxxx_5156_BOX_AchieveEffect(PnxAniBox box) => PlayWhile(box, IsAchieveQuestCom());

    static bool IsAchieveQuestCom() => Player.MyNation is { } nation && Data.GetAllAchievePageQuestIDs().Exists(nation.IsQuestCompleteByQuestIng);

    [Serves("5592_TAB_Step2..5")]
    static string? Onxxx_5592_TAB_Step1(PnxToggle tab) => Text(Data.GetAchievePageTabStr(PageOf(tab)));

    /// <summary>Marks a page with a reward that can be collected.</summary>
    [Serves("5592_BOX_Waits_2..5")]
    static ControlContent Onxxx_5592_BOX_Waits_1(PnxControl mark) => ControlContent.ShownIf(
        Player.MyNation is { } nation && new[] { BringsThing, BringsCommander }.SelectMany(kind => Data.GetList_AchievePageQuest(PageOf(mark), kind))
            .Any(nation.IsQuestCompleteByQuestIng));

    /// <summary>Opens one of the five pages, if the window is open.</summary>
    public static void SetCurrentAchievePageStep(long step) => FindControl<PnxToggle>(Path, $"5592_TAB_Step{Math.Clamp(step, 1, 5)}")?.Value = true;

    void Changed_5592_GRP_TAB(PnxToggle tab)
    {
        Gui.SelectTab(tab);
        _currentAchievePageStep = PageOf(tab);
        // Both lists have the same place in the window. The rewards of a page are either all commanders or all items.
        var hasCommanders = Data.GetList_AchievePageQuest(_currentAchievePageStep, BringsCommander).Count > 0;
        tab.ParentWindow?.SetVisibleControl<PnxTextureTable>("5592_TXT_AchieveCmdList", hasCommanders);
        tab.ParentWindow?.SetVisibleControl<PnxTextureTable>("5592_TXT_AchieveItemList", !hasCommanders);
        UpdateContents(Path);
    }

    /// <summary>Shows the tooltip of the reward: a commander or an item.</summary>
    [Serves("5592_TXT_AchieveCmdList", "5751_TXT_AchieveItemList", "5751_TXT_AchieveCmdList")]
    static void Over_5592_TXT_AchieveItemList(PnxTextureTable deeds, long quest)
    {
        if (CommanderTooltips.OpenIDCmdInfo(deeds, Data.GetCSVIntData(Quest, "QUEST_RETURN_CMD", quest)) is null)
            ItemTooltips.OpenIDItemTooltip(deeds, Data.GetCSVIntData(Quest, "QUEST_RETURN_ITEM", quest));
    }

    IReadOnlyList<long> Rows_5592_TXT_AchieveItemList() => Data.GetList_AchievePageQuest(_currentAchievePageStep, BringsThing);

    IReadOnlyList<long> Rows_5592_TXT_AchieveCmdList() => Data.GetList_AchievePageQuest(_currentAchievePageStep, BringsCommander);

    static IReadOnlyList<long>? Rows_5751_TXT_AchieveItemList() => Data.GetList_AchieveQuest(GoodsType.ITEM);

    static IReadOnlyList<long>? Rows_5751_TXT_AchieveCmdList() => Data.GetList_AchieveQuest(GoodsType.COMMANDER);

    [Serves("5592_PIC_CmdIcon", "5751_PIC_CmdIcon")]
    static ControlContent Onxxx_5592_PIC_ItemIcon(long quest) => Data.GetCSVIntData(Quest, "QUEST_RETURN_CMD", quest) is > 0 and var commander
        ? ControlContent.Picture(Data.GetCSVData("Commander2", "CMD_PORTRAIT_MR", commander))
        : Data.GetCSVIntData(Quest, "QUEST_RETURN_ITEM", quest) is > 0 and var item ? ControlContent.Picture(Data.GetCSVData("Item", "ITEM_ICON", item))
        : ControlContent.Picture(MissionRewards.GetIconPathReturnType(Data.GetCSVIntData(Quest, "QUEST_RETURN_TYPE1", quest)));

    [Serves("5592_LBL_CmdQuestName", "5751_LBL_ItemQuestName", "5751_LBL_CmdQuestName")]
    static string? Onxxx_5592_LBL_ItemQuestName(long quest) => NameOfQuest(quest);

    /// <summary>The goal of a mission, which is the last line of its text.</summary>
    [Serves("5592_LBL_CmdGoal")]
    static string Onxxx_5592_LBL_ItemGoal(long quest) => CSUtilManager.LastNextSTR(Data.GetKoreanName(Quest, "QUEST_INFO", quest) ?? "", "{N}");

    [Serves("5592_BOX_CmdCheck", "5751_BOX_ItemCheck", "5751_BOX_CmdCheck")]
    static ControlContent Onxxx_5592_BOX_ItemCheck(long quest) => IsTaken(quest) ? ControlContent.Done : ControlContent.Picture(ControlContent.NoPicture);

    [Serves("5592_BTN_CmdComplete", "5751_BTN_ItemIcon", "5751_BTN_CmdComplete")]
    static string? Onxxx_5592_BTN_ItemComplete(PnxButton button, long quest)
    {
        button.Enabled = CheckQuestComleteButton(quest);
        button.Style.Disabled.TextColor = IsTaken(quest) ? button.Style.Normal.TextColor : CSColors.PinkColor;
        return Text(IsTaken(quest) ? 3900675 : button.Enabled ? 3900676 : 3900677);
    }

    [Serves("5592_BTN_CmdComplete", "5751_BTN_ItemIcon", "5751_BTN_CmdComplete")]
    static void ButtonClicked_5592_BTN_ItemComplete(long quest)
    {
        if (Data.GetAchievePageQuestCheckUnlock(quest) == 1 && Player.Amount(_FIN_PC_ACHIEVE_PAGE_UNLOCK) <= 0)
            MsgSystem.OnMsg("NSYS_GETRIGHT_GAINLEVELQUEST", Prices.LockedPages);
        else
            MissionWindow.ReqFinishQuest(quest);
    }

    [DialogAnswer("NSYS_GETRIGHT_GAINLEVELQUEST")]
    static void OpenAllPages() => CSGameConnector.Instance.ReqAchievePageUnlock();

    /// <summary>Whether the reward has been collected.</summary>
    public static bool IsTaken(long quest) => Player.MyNation?.QuestComs[quest] != null;

    static long PageOf(PnxControl tab) => tab.Name[^1] - '0';
}
