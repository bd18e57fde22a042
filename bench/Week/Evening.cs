/*
 * Runs one evening from login to logout; the other parts of the class supply most of the duties
 * and the pastimes. In each round Play calls the duties in order until one returns true, then
 * starts again from the first. Only when none has anything to do does a pastime get its turn, and
 * if that fails too, time passes. Earn and Spend connect the requests with the ledger. An instance
 * serves for one evening, since its flags and its sets of lost and refused things are never
 * cleared.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static Larkon.Shared.PacketCommandID;

/// <summary>
/// An evening of a simulated player. He does what the game suggests, the most urgent first, and joins wars when they begin. Otherwise he plays one
/// kind of battle after the other.
/// </summary>
sealed partial class Evening
{
    readonly Resident resident;
    readonly DateTime end;
    readonly Func<bool>[] duties;
    readonly Func<bool>[] pastimes;

    /// <summary>Missions that can't be finished now: their page is locked, or there is no room for the reward.</summary>
    readonly HashSet<long> refused = [];

    DateTime begun;
    /// <summary>
    /// Counts on with each pastime tried, even one that fails. Starting at the day's number, it
    /// lets day 0 begin with Campaign and day 1 with Mine.
    /// </summary>
    int next;

    public Evening(Resident resident, DateTime end, int day)
    {
        (this.resident, this.end, next, items) = (resident, end, day, new ItemRules(resident.World.Tables));
        gear = Gear();
        // The order is the priority. JoinWar has to stay first: while Fight waits for an opponent
        // it runs the others with Skip(1), and would otherwise call itself again.
        duties = [JoinWar, CollectTaxes, FinishMission, TakeMission, Build, LookAfterGuild, Grow, Dress, TidyUp, Strengthen, Muster];
        // Campaign stands here twice, so it gets two of five turns.
        pastimes = [Campaign, Mine, Campaign, Climb, Try];
    }

    World World => resident.World;

    Player Lord => resident.Lord;

    bool IsLate => World.Now >= end;

    public void Play()
    {
        begun = World.Now;
        resident.Patience.Begin(begun);
        resident.Enter();
        Arrive();
        // The time is only checked between rounds, so a battle or war that has begun may run
        // beyond the end.
        while (!IsLate)
        {
            // A duty may return true only if it has done something. Otherwise it would be chosen
            // again in each round, and nothing after it would get a turn.
            if (!duties.Any(duty => duty()) && !TakePastime())
                resident.Pass(1);
        }
        BeginJobs();
        SendOut();
        resident.Leave();
    }

    /// <summary>Collects everything that is waiting after the login.</summary>
    void Arrive()
    {
        if (Lord[_FIN_PC_LEFT_PRESENT] > 0)
            Earn(Sources.Gifts, PCCOMMAND_CG_REQ_PRESENT);
        if (Lord[_FIN_PC_STIPEND_COUNT] == 0)
            Earn(Sources.Salary, PCCOMMAND_CG_REQ_STIPEND);
        OpenLetters();
        Trade();
    }

    /// <summary>
    /// The source is set before the request and booked after it. The ledger assigns the whole
    /// change since its last entry, so gains not booked before also fall to this source.
    /// </summary>
    void Earn(string source, int command, params long[] numbers)
    {
        resident.Source = source;
        resident.Ask(command, numbers);
        resident.Ledger.Gain(source);
    }

    void Spend(string use, int command, params long[] numbers)
    {
        resident.Ask(command, numbers);
        resident.Ledger.Spend(use);
    }

    void OpenLetters()
    {
        foreach (var letter in World.State.LettersTo(Lord.Id).Where(letter => !letter.Parcel.IsEmpty).ToList())
        {
            var source = letter.Text switch
            {
                "TEXTBOX_War_Result" => Sources.CountryWar,
                var text when text.Contains("Guild", StringComparison.Ordinal) => Sources.Guild,
                _ => Sources.Gifts,
            };
            // Collected before the first request, since each one takes something out of the
            // parcel. Money has no id of its own and is asked for with 0.
            List<(Enclosure Kind, long Id)> enclosed =
            [
                .. letter.Parcel.Money.Keys.Select(var => (var == _FIN_PC_SILVER ? Enclosure.Silver : Enclosure.Vouchers, 0L)),
                .. letter.Parcel.Things.Keys.Select(thing => (Enclosure.Thing, thing)), .. letter.Parcel.People.Keys.Select(person => (Enclosure.Person, person)),
            ];
            foreach (var (kind, id) in enclosed)
                Earn(source, PCCOMMAND_CG_REQUEST_MOVE_ATTATCHED_DATA_PAR3, letter.Id, (long)kind, id, 0);
        }
    }

    bool CollectTaxes()
    {
        if (Lord.IsResting(COMMAND_ID_LEVY) || Lord[_FIN_PC_COLLECT_TAX] < 1)
            return false;
        Earn(Sources.Taxes, PCCOMMAND_CG_REQ_GAINTAX);
        return true;
    }

    bool FinishMission()
    {
        foreach (var (mission, quest) in Lord.Quests)
        {
            // A mission with a goal counts as reached at once if it only asks for a look,
            // otherwise when its counter has come up to the amount. One without a goal is judged
            // by the player's state.
            var isReached = MissionRules.Goal(World.Tables, mission) is { } goal
                ? MissionRules.IsLook(goal.Deed) || quest[_FIN_QUESTING_COUNT] >= goal.Amount
                : MissionRules.IsReached(World.Tables, Lord, mission);
            if (!isReached || refused.Contains(mission))
                continue;
            resident.Ask(PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1, mission);
            Earn(Sources.Missions, PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1, mission);
            // If the mission is still open, the server hasn't closed it. Without this entry it
            // would be tried again in each round and block the duties after it.
            if (Lord.Quests.ContainsKey(mission))
                refused.Add(mission);
            // Leaves the loop at once, because finishing a mission changes the collection that it
            // runs through.
            return true;
        }
        return false;
    }

    bool TakeMission()
    {
        const long lesson = 1, fromList = 2;
        var mission = World.Rows("Quest").FirstOrDefault(row => World.Cell("Quest", "QUEST_TYPE", row) is lesson or fromList
            && World.Cell("Quest", "QUEST_REQ_LV", row) <= Lord[_FIN_PC_LEVEL]
            && !Lord.Quests.ContainsKey(row) && !Lord.HasFinished(row) && MissionRules.MayBegin(World.Tables, Lord, row));
        // Row 0 stands for no mission found.
        if (mission > 0)
            resident.Ask(PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1, mission);
        return mission > 0;
    }

    /// <summary>Upgrades a building. While the player saves for the castle, no other building is upgraded.</summary>
    bool Build()
    {
        // False sorts before true, so the castle comes first.
        foreach (var building in Lord.Buildings.Keys.Where(building => Lord.BuildingLevel(building) > 0).OrderBy(building => building != MainBuildingID))
        {
            var level = Lord.BuildingLevel(building);
            if (level >= BuildingRules.HighestLevel(World.Tables, Lord, building) || !BuildingRules.Exists(World.Tables, building, level + 1))
                continue;
            var price = BuildingRules.Price(World.Tables, building, level + 1);
            if (price.Lacking(Lord) is null)
            {
                Spend(building == MainBuildingID ? "castle" : "buildings", PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2, building, 1);
                return true;
            }
            // He saves only when the fame is sufficient and something else is lacking. If the
            // castle needs 500 fame, he waits with 600, but with 400 the loop goes on to the other
            // buildings.
            if (building == MainBuildingID && price[_FIN_PC_FAME] <= Lord[_FIN_PC_FAME])
                return false;
        }
        return false;
    }
}
