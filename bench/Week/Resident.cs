using Larkon.Client.Tests;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

/// <summary>A simulated player of usual strength who has played for some weeks, with his client. Each action takes some simulated time.</summary>
sealed class Resident
{
    const string Name = "Wyn", Account = "wyn", Password = "lamplight"; // the same account as in the test driver
    const long FirstFront = 100, FirstErrand = 10401, LastErrand = 10499;

    /// <summary>The seconds for a click, including the time to look.</summary>
    const double Click = 3;

    static readonly TimeSpan Second = TimeSpan.FromSeconds(1), Minute = TimeSpan.FromMinutes(1);

    /// <summary>The time for which the result of an attack is shown.</summary>
    static readonly TimeSpan Scene = TimeSpan.FromSeconds(2.5);

    readonly TestRealm realm;
    readonly Queue<(DateTime Time, long Skill, long IsSecond)> scenes = [];
    Guest? client;

    public Resident(TestRealm realm, long castle)
    {
        this.realm = realm;
        World world = null!;
        realm.Realm.Do(one => world = one);
        World = world;
        realm.Realm.Do(_ => Lord = MoveIn(castle));
        Ledger = new Ledger(Lord);
    }

    public World World { get; }

    public Player Lord { get; private set; } = null!;

    public Ledger Ledger { get; }

    public Patience Patience { get; } = new();

    /// <summary>What the player is doing. Income is assigned to this.</summary>
    public string Source { get; set; } = Sources.Gifts;

    /// <summary>The time spent on each activity.</summary>
    public Dictionary<string, TimeSpan> Spent { get; } = [];

    public void Enter()
    {
        client = realm.Enter(Account);
        Ledger.Gain(Sources.Guild); // the results of jobs in the guild house
    }

    public void Leave()
    {
        client!.Socket.Close();
        client = null;
        realm.Settle();
    }

    /// <summary>Sends a request.</summary>
    public void Ask(int command, params long[] numbers) => Do(client => client.Ask(command, numbers));

    public void Do(Action<Guest> ask)
    {
        Pass(Click);
        ask(client!);
    }

    /// <summary>Lets time pass. Battles continue meanwhile.</summary>
    public void Pass(double seconds)
    {
        for (var end = World.Now.AddSeconds(seconds); World.Now < end;)
        {
            var (jobs, hour) = (Lord.HouseJobs.Count, World.Now.Hour);
            realm.Clock.Now += Second;
            Spent[Source] = Spent.GetValueOrDefault(Source) + Second;
            realm.Settle();
            Ledger.Gain(hour != World.Now.Hour ? Sources.Land : Lord.HouseJobs.Count < jobs ? Sources.Guild : Source);
            Watch();
            Patience.Look(World.Now, Lord[_FIN_PC_LEVEL], Lord.Quests.Count, Lord.FinishedQuests.Count, Lord.Quests.Values.Sum(one => one[_FIN_QUESTING_COUNT]));
        }
    }

    /// <summary>Lets time pass while the player is logged out.</summary>
    public void Skip(DateTime until)
    {
        while (World.Now < until)
        {
            realm.Clock.Now += until - World.Now < Minute ? until - World.Now : Minute;
            var isOut = Lord[_FIN_AUTO_BAT_LEFTTURN] > 0;
            realm.Settle();
            Ledger.Gain(isOut ? Sources.Campaign : Sources.Land);
        }
    }

    /// <summary>Confirms the results of a battle after the time for showing them.</summary>
    void Watch()
    {
        if (client is null)
            return;
        foreach (var blow in client.Heard.Where(one => one.Command == PCCOMMAND_GC_RESULT_ATTACK_BIN))
        {
            var body = new CInputBuffer(blow.Body);
            var numbers = new long[9];
            foreach (ref var number in numbers.AsSpan())
                number = body.ReadVarint64();
            scenes.Enqueue((World.Now + Scene, numbers[4], numbers[7]));
        }
        client.Heard.Clear();
        while (scenes.TryPeek(out var scene) && scene.Time <= World.Now)
        {
            scenes.Dequeue();
            client.Ask(PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2, scene.Skill, scene.IsSecond);
        }
    }

    /// <summary>Creates the player like a simulated neighbour with this castle level, and marks everything before it as done.</summary>
    Player MoveIn(long castle)
    {
        var row = new CSVStream(Name, $"name\tcountry\tcastle\tprovince\tleader\tplays\tholds\n{Name}\tKiln 1\t{castle}\tHighmoor 3\tUmrai 55\tclimber\tfarm silver iron\n").Rows.Single();
        var lord = new Neighbours(World).MoveIn(row);
        var account = new Account { Id = World.State.NextId(), Name = Account, Password = PasswordHash.Create(Password, 1) };
        World.State.Accounts.Add(account);
        account.Players.Add(lord.Id);

        lord[_FIN_PC_TPHASE] = 10;
        lord[_FIN_PC_OPTION_ENTRUST] = 1;
        lord.Receive(Goods.Fame(GameConstants.CONST_GLD_REQ_FAME) + Goods.Silver(GameConstants.CONST_GLD_REQ_SILVER)); // needed for founding a guild
        lord[_FIN_PC_PUBLIC_OFFICE] = World.Rows("Stipend").Where(office => World.Cell("Stipend", "STIPEND_REQ_CASTLELV", office) <= castle).Max();
        Fronts.Open(World, lord, FirstFront);
        var founding = new Founding(World);
        founding.Line(lord); // as the arrows place an army
        for (var front = FirstFront; LevelOf(front) < castle; front = lord[_FIN_LAST_PLAYSCENARO_NATID])
            founding.WinFront(lord, front);
        foreach (var mission in World.Rows("Quest").Where(mission => IsPast(lord, mission, castle)))
            lord.FinishedQuests[mission] = new Record { [_FIN_QUESTCOM_COUNT] = 1 };
        return lord;
    }

    /// <summary>The level of a front's strongest position.</summary>
    long LevelOf(long front) => World.Tables.Rows("TroopsPosition").Where(row => row.Number("TPOS_NAT") == front).Max(row => row.Number("TPOS_LV"));

    /// <summary>Whether a mission counts as finished. The first errands stay open, and the choice of a country is done.</summary>
    bool IsPast(Player lord, long mission, long castle) => mission is >= FirstErrand and <= LastErrand ? false
        : MissionRules.Goal(World.Tables, mission) is not { } goal ? MissionRules.IsReached(World.Tables, lord, mission)
        : World.Cell("Quest", "QUEST_REQ_LV", mission) < castle || goal.Deed == Deed.ChooseCountry;
}

/// <summary>The sources of income, as they are printed.</summary>
static class Sources
{
    public const string Taxes = "taxes", Salary = "salary", Land = "land", Campaign = "campaign",
        Ladder = "ladder", Trials = "trials", Missions = "missions", Gifts = "gifts",
        CountryWar = "country war", FreeWar = "tourney", GuildWar = "guild war", Mine = "mine", Chests = "chests", Guild = "guild", Market = "market";
}
