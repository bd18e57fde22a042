using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Checks the missions during the game: accepts lessons automatically, finds the missions on offer, and reports reached goals. The server decides what follows.
/// </summary>
public sealed class CSQuestUpdate : Component
{
    const string Quest = "Quest";

    /// <summary>Missions that require more levels than this above the player's level are ignored.</summary>
    const long LevelsAhead = 15;

    readonly List<long> candidates = [];
    readonly List<long> offered = [];
    readonly HashSet<long> requested = [];

    /// <summary>The instance of the current scene.</summary>
    public static CSQuestUpdate Instance => SceneService.Of<CSQuestUpdate>();

    static CSVDataParser Parser => CSVDataParser.Instance;

    static Nation? Nation => CSPlayer.Instance.MyNation;

    /// <summary>Starts the check that runs each second. Called whenever the player enters the map scene.</summary>
    [OnMapBegun(1)]
    public void Init()
    {
        StopRoutines(nameof(EverySecond));
        candidates.Clear();
        offered.Clear();
        requested.Clear();
        UpdateQuestList();
        Run(EverySecond(), nameof(EverySecond));
    }

    /// <summary>
    /// Finds missions that can be offered, and requests lessons that can begin. A lesson is requested once; an errand again after it was accepted.
    /// </summary>
    [OnMapBegun(3)]
    public void UpdateQuestList()
    {
        candidates.Clear();
        foreach (var row in Parser.Tables.Rows(Quest))
        {
            var level = row.Number("QUEST_REQ_LV");
            if (Nation?.QuestIngs[row.ID] != null)
                requested.Remove(row.ID);
            if (level < 0 || level > CSPlayer.Instance.Level + LevelsAhead || Nation?.QuestIngs[row.ID] != null || Nation?.QuestComs[row.ID] != null)
                continue;
            if (row.Number("QUEST_TYPE") == MissionRules.FromList)
                candidates.Add(row.ID);
            else if (row.Number("QUEST_TYPE") == MissionRules.Lesson && IsQuestStartCondi(row.ID) && requested.Add(row.ID))
                CSGameConnector.Instance.ReqAcceptQuest(row.ID);
        }
    }

    /// <summary>Finds the current offers again, and removes the balloons if one of their missions is no longer offered.</summary>
    public void ClearReadyAcceptQuest()
    {
        offered.Clear();
        LookForOffers();
        MissionOffers.Instance.CheckOffers(offered);
    }

    void LookForOffers() => offered.AddRange(candidates.Where(quest => !IsHavingAcceptQuest(quest) && IsQuestStartCondi(quest)));

    bool IsHavingAcceptQuest(long quest) => offered.Contains(quest);

    static bool IsQuestStartCondi(long quest) => MissionRules.MayBegin(Parser.Tables, CSPlayer.Instance, quest);

    /// <summary>Whether the goal of a mission is reached, as far as the client can tell. Deeds are reported separately when they are done.</summary>
    public static bool CheckQuestCompleteCondi(long quest) => MissionRules.IsReached(Parser.Tables, CSPlayer.Instance, quest);

    /// <summary>Whether a mission is offered on the map in view.</summary>
    public bool HasOfferHere => offered.Exists(quest => PlaceOf(CSPlayer.Instance.CurBGMapState, quest) != null);

    /// <summary>Whether a mission is offered whose goal is on this front.</summary>
    public bool HasOfferOn(long front) => offered.Exists(quest => FrontOf(GoalOf(quest)) == front);

    IEnumerable<Wait> EverySecond()
    {
        while (true)
        {
            if (CSPlayer.Instance is { IsMapScene: true, IsAutoBattling: false, PlayerSpecialState: not SPECIALSTATE.TBattle } player)
                Check(player);
            yield return Wait.Seconds(1);
        }
    }

    void Check(CSPlayer player)
    {
        LookForOffers();
        if (player.PlayerSpecialState is SPECIALSTATE.None or SPECIALSTATE.GuildAgit)
        {
            // A completed mission may start a dialog. It must not appear while the player reads the result of a battle.
            if (!ResultWindow.IsBattleResultOpen)
                Nation?.CheckQuestCompleteCondi();
        }
        else if (player.PlayerSpecialState == SPECIALSTATE.Dungeon)
            TrialLesson.CheckHUDInDungeon();
        if (offered.Count > 0 && MissionOffers.Instance.IsPossibleToOffer())
            ShowOffers(player.CurBGMapState);
    }

    /// <summary>Shows a balloon for each offer. At one place they are stacked, with more distance on fronts: a troop and its name are between them.</summary>
    void ShowOffers(BGMapState map)
    {
        var height = map == BGMapState.BGMapS_Scenario ? 140 : 50;
        foreach (var place in offered.GroupBy(quest => PlaceOf(map, quest)))
        {
            if (place.Key is not var (x, y))
                continue;
            foreach (var (number, quest) in place.Index())
                MissionOffers.Instance.AddQuestDialogUI(quest, MainScreenController.Instance.GetXLength(x),
                    MainScreenController.Instance.GetYLength(y - number * height));
        }
    }

    /// <summary>
    /// The point of a mission's balloon on a map: at a building or at a position of the campaign. Null if the mission isn't offered there. On a front, a
    /// mission from the castle is offered at its goal, because the player may have come without it.
    /// </summary>
    static (long X, long Y)? PlaceOf(BGMapState map, long quest)
    {
        var (sort, number) = (Parser.GetCSVIntData(Quest, "QUEST_CLIENT_SORT", quest), Parser.GetCSVIntData(Quest, "QUEST_CLIENT_TYPE", quest));
        if (map == BGMapState.BGMapS_Scenario && GoalOf(quest) is > 0 and var goal)
            (sort, number) = (MissionRules.Position, goal);
        if (map == BGMapState.BGMapS_MYCity && sort == MissionRules.Building)
        {
            var (x, y) = number == GlobalVar.MainBuildingID ? (46, -84) : (-73, -150);
            return (x + Parser.GetCSVIntData("BldBase", "BLD_BASE_XPOS", number), y + Parser.GetCSVIntData("BldBase", "BLD_BASE_YPOS", number));
        }
        if (map == BGMapState.BGMapS_Scenario && sort == MissionRules.Position && FrontOf(number) == CSLocalMapViewController.PlayedFront)
            return PlaceAt(number);
        return null;
    }

    /// <summary>Puts a balloon below the name of a position or beside its swords, where it covers neither another name nor the chat.</summary>
    static (long X, long Y) PlaceAt(long position)
    {
        var (x, y) = (Parser.GetCSVIntData("TroopsPosition", "TPOS_POS_X", position), Parser.GetCSVIntData("TroopsPosition", "TPOS_POS_Y", position));
        (long X, long Y)[] places = [(x - 100, y + 30), (x + 95, y - 90), (x + 95, y - 45)];
        Rect[] taken = [new(0, 576, 415, 80), .. Parser.Tables.Rows("TroopsPosition").Where(row => row.Number("TPOS_NAT") == FrontOf(position))
            .Select(row => new Rect(row.Number("TPOS_POS_X") - 75, row.Number("TPOS_POS_Y") + 6, 150, 24))];
        return places.FirstOrDefault(place => taken.All(one => one.Intersect(new(place.X, place.Y, 200, 38)).IsEmpty), places[0]);
    }

    /// <summary>The position that must be won for a mission, or 0.</summary>
    public static long GoalOf(long quest) =>
        Parser.GetCSVIntData(Quest, "QUEST_COM_SORT1", quest) == MissionRules.Position ? Parser.GetCSVIntData(Quest, "QUEST_COM_TYPE1", quest) : 0;

    public static long FrontOf(long position) => Parser.GetCSVIntData("TroopsPosition", "TPOS_NAT", position);
}
