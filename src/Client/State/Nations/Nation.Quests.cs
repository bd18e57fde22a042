using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// The missions. The server knows which are under way; the client looks whether one is done, asks for its completion, and starts the
/// scripts that belong to it.
/// </summary>
public sealed partial class Nation
{
    const string Quest = "Quest";
    const double AnswerLimit = 20;

    static CSVDataParser Parser => CSVDataParser.Instance;

    /// <summary>Asks the server to complete every mission whose conditions hold.</summary>
    public void CheckQuestCompleteCondi()
    {
        foreach (var (quest, record) in QuestIngs.ToArray())
        {
            if (FlagOf(record) != MissionFlag.UnderWay || !MissionRules.IsReached(Parser.Tables, CSPlayer.Instance, quest))
                continue;
            RequestCompleteQuest(quest);
            record.Update(_FIN_QUESTING_FLAG, MissionFlag.Asked);
            // Without an answer it may be asked again.
            Game.Current.Calls.Book(AnswerLimit, nameof(CheckQuestCompleteCondi), () =>
            {
                if (FlagOf(record) == MissionFlag.Asked)
                    record.Update(_FIN_QUESTING_FLAG, MissionFlag.UnderWay);
            });
        }
    }

    /// <summary>The player has done something that missions may wait for.</summary>
    public void CheckSpecialQuestComplete(Deed deed)
    {
        foreach (var (quest, record) in QuestIngs.ToArray())
        {
            if (FlagOf(record) == MissionFlag.UnderWay && Parser.GetCSVIntData(Quest, "QUEST_COM_SORT1", quest) == (long)deed)
                RequestCompleteQuest(quest);
        }
    }

    /// <summary>Asks the server to complete a mission, and to finish it where that takes a request of its own.</summary>
    void RequestCompleteQuest(long questID)
    {
        CSGameConnector.Instance.ReqCompleteQuest(questID);
        if (Parser.GetCSVIntData(Quest, "QUEST_COMPLETE_TYPE", questID) > 0)
            CSGameConnector.Instance.ReqFinishQuest(questID);
    }

    /// <summary>The server has marked a mission as done: whoever has asked for it speaks. Before, it may still fail.</summary>
    [OnVarChanged(_FIN_QUESTING_FLAG)]
    static void GoalReached(long flag, long before, long questID)
    {
        if (flag == MissionFlag.Done && before is MissionFlag.UnderWay or MissionFlag.Asked)
            Praise(questID);
    }

    /// <summary>Others are praised when their reward has been taken.</summary>
    internal static void Praise(long questID)
    {
        if (Parser.GetCSVIntData(Quest, "QUEST_COMPLETE_TYPE", questID) == 0)
            Check_QUEST_FINISH_EVENT(questID);
    }

    /// <summary>Starts the script at the end of a mission.</summary>
    public static void Check_QUEST_FINISH_EVENT(long questID) => RunScript(questID, "QUEST_FINISH_EVENT", CSPlayer.SecondsToLook);

    /// <summary>The player has done something with which a mission that is under way lets somebody speak.</summary>
    public void CheckTutorialQuestEvent(long tutorialCondition)
    {
        foreach (var quest in QuestIngs.Keys)
        {
            if (Parser.GetCSVIntData(Quest, "QUEST_TU_START_CON", quest) == tutorialCondition
                && Parser.GetCSVData(Quest, "QUEST_TU_EVENT_NAME", quest) is { Length: > 3 } script)
                KXTimer.ReserveFunctions(0.2, "CallESS", ("ESSName", script));
        }
    }

    public bool IsQuestCompleteByQuestIng(long questID) => QuestIngs[questID] is { } record && FlagOf(record) == MissionFlag.Done;

    /// <summary>Whether a mission stands on the pages of achievements.</summary>
    public bool IsAchieveQuest(long questID) => questID is >= 153 and <= 158 or >= 171 and <= 182 || Parser.IsAchievePageQuest(questID);

    /// <summary>The missions that the player sees: done ones first, then by type.</summary>
    public List<long> GetQuestIngList()
    {
        var ranking = new StructSort();
        foreach (var (quest, record) in QuestIngs)
        {
            var type = Parser.GetCSVIntData(Quest, "QUEST_TYPE", quest);
            var isHidden = type is 9 or < 0 || (type == 7 && !CSPlayer.Instance.IsGM) || quest is 184 or 185;
            if (!isHidden && !IsAchieveQuest(quest) && QuestComs[quest] is null)
                ranking.AddData(quest, FlagOf(record), type, quest);
        }
        ranking.Sort(reverse2: true, reverse3: true);
        return [.. ranking.Rows.Select(row => row.KeyValue)];
    }

    /// <summary>Starts the script that a column names, if it does. Ordinary missions have their scripts made, special ones bring them.</summary>
    internal static void RunScript(long questID, string column, double delay)
    {
        if (Parser.GetCSVData(Quest, column, questID) is not { Length: > 2 } script)
            return;
        if (Parser.GetCSVIntData(Quest, "QUEST_TYPE", questID) == MissionRules.FromList && !script.Contains("_SP", StringComparison.Ordinal))
            KXTimer.ReserveFunctions(0.2, "MakeQuestESS", ("ESSName", script));
        else
            KXTimer.ReserveFunctions(delay, "CallESS", ("ESSName", script));
    }

    static long FlagOf(QuestIng record) => record.GetVarValue(_FIN_QUESTING_FLAG);
}
