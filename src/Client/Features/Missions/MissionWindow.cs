using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>Shows one mission and its rewards. Here the player accepts it, collects the reward or gives it up.</summary>
sealed class MissionWindow : WindowCode<MissionWindow>
{
    /// <summary>Types of missions that have a grade and a count.</summary>
    static readonly long[] GradedMissions = [8, 10];

    /// <summary>Up to this level, the player is shown which button to click.</summary>
    const long HighestShownLevel = 9;

    const long FirstOffer = 10101;

    /// <summary>The first missions whose rewards must be collected with a click.</summary>
    static readonly long[] FirstRewards = [1, 10002];

    public static string Path => GUIPath("GUI/CompulsoryGUI/QuestUI/5520_WIN_MissionRight");

    /// <summary>Shows a mission with one group of buttons: "5520_GRP_MissionAccept" for an offer, "5520_GRP_MissionOk" for an active mission.</summary>
    public static void Open_5520_WIN_MissionRight(string group, long questID)
    {
        if (AddGUIObject(Path, _FIN_QUESTING_ID, questID) is not { } window)
            return;
        StrengtheningMenu.Set_5121_TGL_CoolStrengthen(false); // its menu would be behind this window
        foreach (var one in (string[])["5520_GRP_MissionAccept", "5520_GRP_MissionOk"])
            window.SetVisibleControl<PnxGroup>(one, one == group);
        UpdateMission(window, questID);
        if (group == "5520_GRP_MissionAccept" && Data.GetCSVIntData(Quest, "QUEST_REQ_LV", questID) <= HighestShownLevel)
            PointAtButton(window, "5520_BTN_Confirm", isFirst: questID == FirstOffer);
    }

    static ControlContent Onxxx_5520_PIC_Mission(long quest) =>
        Data.GetCSVIntData(Quest, "QUEST_COM_SORT1", quest) == MissionRules.Building
            ? ControlContent.Picture(Data.GetCSVData("BldBase", "BLD_UI_IMG_PATH", Data.GetCSVIntData(Quest, "QUEST_COM_TYPE1", quest)))
            : SignOfQuest(quest);

    static string? Onxxx_5520_LBL_Name(long quest) => NameOfQuest(quest);

    static string Onxxx_5520_LBL_KindContent(long quest) => $"[{KindOfQuest(quest)}]";

    static string? Onxxx_5520_LBL_MissionContent(long quest) => Data.GetKoreanName(Quest, "QUEST_INFO", quest);

    static string? Onxxx_5520_LBL_Grade(PnxLabel label, long quest)
    {
        if (!IsGraded(quest))
            return "";
        var grade = Data.GetCSVIntData(Quest, "QUEST_GRADE", quest);
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemGradeColor(grade);
        return $"[{ItemSymbolicManager.Instance.GetStrGradeName(grade)}]";
    }

    /// <summary>The progress of the mission; a count for graded ones.</summary>
    static string? Onxxx_5520_LBL_Progressing(PnxLabel label, long quest)
    {
        label.Style.Normal.TextColor = GetQuestFlagColor(FlagOfQuest(quest));
        if (!IsGraded(quest))
            return ProgressOfQuest(quest);
        var target = Data.GetCSVIntData(Quest, "QUEST_COM_VALUE1", quest);
        var count = Math.Clamp(Player.MyNation?.QuestIngs[quest]?.GetVarValue(_FIN_QUESTING_COUNT) ?? 0, 0, target);
        return $"[{CSUtils.GetString_Currency(count)}/{CSUtils.GetString_Currency(target)}]";
    }

    static void ButtonClicked_5520_BTN_Confirm(PnxButton button)
    {
        CSGameConnector.Instance.ReqAcceptQuest(button.ParentWindow!.VarKeyValue);
        DeleteGUIObject(Path);
    }

    /// <summary>Collects the reward of a mission.</summary>
    public static void ReqFinishQuest(long questID)
    {
        DeleteGUIObject(Path);
        CSGameConnector.Instance.ReqFinishQuest(questID);
    }

    static void ButtonClicked_5520_BTN_Complete(PnxButton button) => ReqFinishQuest(button.ParentWindow!.VarKeyValue);

    static string? Tip_5520_BTN_GiveUp(PnxButton button) =>
        MissionRules.MayGiveUp(Data.Tables, button.ParentWindow!.VarKeyValue) ? DescriptionFromTable(button) : Text(7000265);

    static void ButtonClicked_5520_BTN_GiveUp(PnxButton button)
    {
        var quest = button.ParentWindow!.VarKeyValue;
        if (MissionRules.MayGiveUp(Data.Tables, quest))
            MsgSystem.Ask("QSYS_QUESTING_REQDELETE", [quest]);
        else
            MsgSystem.OnMsg("QSYS_QUESTING_DELETE_WARNING");
    }

    public static void UpdateMission(PnxWindow window, long quest)
    {
        UpdateContents(window, _FIN_QUESTING_ID, quest);
        var isDone = CheckQuestComleteButton(quest);
        window.SetEnableControl<PnxButton>("5520_BTN_Complete", isDone);
        window.SetEnableControl<PnxButton>("5520_BTN_GiveUp", !isDone && MissionRules.MayGiveUp(Data.Tables, quest));
        if (isDone)
            PointAtReward(window, quest);
        else
            Gui.DeHighLightControl(window.GetControl("5520_BTN_Complete"));
        MissionRewards.UpdateQuestPIC(window, quest);
        MissionRewards.UpdateCompensation(window, quest);
    }

    public static void PointAtReward(PnxWindow window, long quest) =>
        PointAtButton(window, "5520_BTN_Complete", isFirst: Player.Level <= HighestShownLevel || FirstRewards.Contains(quest));

    /// <summary>Shows a frame around the next button to click, and the first time also the pointer.</summary>
    static void PointAtButton(PnxWindow window, string button, bool isFirst) =>
        Gui.HighLightControl(window.GetControl(button), isFirst ? GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW : Sentinel.NonSelectedValue,
            isPointedAt: isFirst);

    [DialogAnswer("QSYS_QUESTING_REQDELETE")]
    static void GiveUpMission(long quest)
    {
        CSGameConnector.Instance.ReqDeleteQuestIng(quest);
        if (FindOpen(Path) is { } window && window.VarKeyValue == quest)
            DeleteGUIObject(window);
    }

    static bool IsGraded(long quest) => GradedMissions.Contains(Data.GetCSVIntData(Quest, "QUEST_TYPE", quest));
}
