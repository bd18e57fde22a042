using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The player's missions: their states, and the names, colours and pictures that all windows show for them.</summary>
static class MissionTexts
{
    public const string Quest = "Quest";
    const long FirstErrand = 10401, ErrandText = 5520903;

    /// <summary>All missions of the player except achievements.</summary>
    public static List<long> ShownMissions() => Player.MyNation?.GetQuestIngList() ?? [];

    /// <summary>Counts the player's missions except achievements, and how many of them are done.</summary>
    public static void CheckMissionState(out int maxCount, out int curCount)
    {
        var missions = ShownMissions();
        maxCount = missions.Count;
        curCount = missions.Count(CheckQuestComleteButton);
    }

    /// <summary>Whether the reward of a mission can be collected.</summary>
    public static bool CheckQuestComleteButton(long quest) => FlagOfQuest(quest) == MissionFlag.Done;

    /// <summary>Whether an active mission requires this deed.</summary>
    /// <param name="target">The id of what the deed must be done to; 0 for any.</param>
    public static bool IsAskedFor(Deed deed, long target = 0) => ShownMissions().Exists(quest => FlagOfQuest(quest) != MissionFlag.Done
        && MissionRules.Goal(Data.Tables, quest) is { } goal && goal.Deed == deed && (target == 0 || goal.Target == target));

    public static long FlagOfQuest(long quest) => Player.MyNation?.QuestIngs[quest]?.GetVarValue(_FIN_QUESTING_FLAG) ?? 0;

    public static string? NameOfQuest(long quest) => Data.GetKoreanName(Quest, "QUEST_NAME", quest);

    /// <summary>The progress of a mission: a count if something must be done more than once, otherwise a word.</summary>
    public static string? ProgressOfQuest(long quest)
    {
        var flag = FlagOfQuest(quest);
        if (flag != MissionFlag.UnderWay || MissionRules.Goal(Data.Tables, quest) is not { Amount: > 1 and var amount })
            return Text(flag switch { 1 => 3900198, 2 => 3900199, 3 => 3900200, 4 => 3900201, _ => 0 });
        var done = Math.Max(0, Player.MyNation?.QuestIngs[quest]?.GetVarValue(_FIN_QUESTING_COUNT) ?? 0);
        return $"{CSUtils.GetString_Currency(done)} / {CSUtils.GetString_Currency(amount)}";
    }

    /// <summary>The name of a mission's type. Errands have the type of lessons, because they begin automatically too, but no dialog explains them.</summary>
    public static string? KindOfQuest(long quest) => Data.GetCSVIntData(Quest, "QUEST_TYPE", quest) is var type
        && type == MissionRules.Lesson && !IsLesson(quest) ? Text(ErrandText) : GetStrQuestType(type);

    public static bool IsLesson(long quest) => Data.GetCSVIntData(Quest, "QUEST_TYPE", quest) == MissionRules.Lesson && quest < FirstErrand;

    static string? GetStrQuestType(long type) => Text(type switch
    {
        1 => 3900192,
        2 => 3900193,
        3 => 3900194,
        4 => 3900195,
        5 => 3900196,
        6 => 3900197,
        8 => 3901139,
        10 => 3941030,
        _ => 0,
    });

    public static Color GetQuestFlagColor(long flag) => flag == MissionFlag.Done ? CSColors.BrightGreenColor : CSColors.BeigeColor;

    /// <summary>The picture for the kind of goal.</summary>
    public static ControlContent SignOfQuest(long quest) => ControlContent.Picture(Data.GetCSVIntData(Quest, "QUEST_COM_SORT1", quest) switch
    {
        MissionRules.Building => "icons/hammer",
        MissionRules.Position => "icons/battle",
        _ => "icons/scroll",
    });
}
