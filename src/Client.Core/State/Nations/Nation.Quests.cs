using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// The missions. The server knows which are active. The client checks whether one is reached, asks the server to complete it, and starts its
/// scripts.
/// </summary>
public sealed partial class Nation
{
    const string Quest = "Quest";
    const double AnswerLimit = 20;

    static CSVDataParser Parser => CSVDataParser.Instance;

    /// <summary>Asks the server to complete each mission whose conditions are met.</summary>
    public void CheckQuestCompleteCondi()
    {
        foreach (var (quest, record) in QuestIngs.ToArray())
        {
            if (FlagOf(record) != MissionFlag.UnderWay || !MissionRules.IsReached(Parser.Tables, CSPlayer.Instance, quest))
                continue;
            RequestCompleteQuest(quest);
            record.Update(_FIN_QUESTING_FLAG, MissionFlag.Asked);
            // If the server doesn't answer, the mission can be asked for again.
            Game.Current.Calls.Book(AnswerLimit, nameof(CheckQuestCompleteCondi), () =>
            {
                if (FlagOf(record) == MissionFlag.Asked)
                    record.Update(_FIN_QUESTING_FLAG, MissionFlag.UnderWay);
            });
        }
    }

    /// <summary>Asks the server to complete each mission that waits for what the player has just done.</summary>
    public void CheckSpecialQuestComplete(Deed deed)
    {
        foreach (var (quest, record) in QuestIngs.ToArray())
        {
            if (FlagOf(record) == MissionFlag.UnderWay && Parser.GetCSVIntData(Quest, "QUEST_COM_SORT1", quest) == (long)deed)
                RequestCompleteQuest(quest);
        }
    }

    /// <summary>Asks the server to complete a mission. Some missions need a second request to finish them.</summary>
    void RequestCompleteQuest(long questID)
    {
        CSGameConnector.Instance.ReqCompleteQuest(questID);
        if (Parser.GetCSVIntData(Quest, "QUEST_COMPLETE_TYPE", questID) > 0)
            CSGameConnector.Instance.ReqFinishQuest(questID);
    }

    /// <summary>Starts the end script when the server has marked a mission as done. Before that, the request to complete it could still fail.</summary>
    [OnVarChanged(_FIN_QUESTING_FLAG)]
    static void GoalReached(long flag, long before, long questID)
    {
        if (flag == MissionFlag.Done && before is MissionFlag.UnderWay or MissionFlag.Asked)
            Praise(questID);
    }

    /// <summary>Starts the end script of a mission that has no separate request to finish. For the others it starts when they are finished.</summary>
    public static void Praise(long questID)
    {
        if (Parser.GetCSVIntData(Quest, "QUEST_COMPLETE_TYPE", questID) == 0)
            Check_QUEST_FINISH_EVENT(questID);
    }

    /// <summary>Starts the script for the end of a mission.</summary>
    public static void Check_QUEST_FINISH_EVENT(long questID) => RunScript(questID, "QUEST_FINISH_EVENT", CSPlayer.SecondsToLook);

    /// <summary>Starts the scripts of active missions that react to what the player has just done.</summary>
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

    /// <summary>Whether a mission is shown on the pages of achievements.</summary>
    public bool IsAchieveQuest(long questID) => questID is >= 153 and <= 158 or >= 171 and <= 182 || Parser.IsAchievePageQuest(questID);

    /// <summary>The missions for the player's list: done ones first, then by type.</summary>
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

    /// <summary>
    /// Starts the script that a column names, if there is one. For missions of type FromList it is generated, unless its name contains "_SP".
    /// </summary>
    public static void RunScript(long questID, string column, double delay)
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
