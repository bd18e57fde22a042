using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// One run through a dungeon, from the way in to the cards at its end. It is won when everybody who lives there is beaten, and lost when
/// the stronghold falls or the time is over. Fights are always fought out first.
/// </summary>
sealed partial class DungeonRun
{
    public const long Party = 0, Trial = 1;

    const string Table = "Dungeon";
    const long Comers = 1, Dwellers = 2;
    const long Whole = 100;
    const long SecondsForCards = 10;

    static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(90);
    static readonly TimeSpan LongestAbsence = TimeSpan.FromMinutes(3);

    readonly World world;
    readonly long row;
    readonly long id;
    readonly Audience audience;
    readonly DungeonGround ground;
    readonly DateTime began;
    readonly Dictionary<long, Records> teams = [];
    readonly List<DungeonTroop> troops = [];
    readonly List<Appointment> timers = [];

    /// <summary>Lords whose screens show a battle.</summary>
    readonly HashSet<Player> fighting = [];

    readonly DungeonTroop? stronghold;
    bool isLate;
    bool isOver;

    DungeonRun(World world, long row)
    {
        (this.world, this.row, id, began) = (world, row, world.State.NextId(), world.Now);
        audience = new Audience(world.Changes);
        audience.Keep(RecordKind.Dungeon, new Record { [_FIN_DUN_ID] = id, [_FIN_DUN_OID] = row, [_FIN_DUN_TYPE] = Mode }, id);
        var both = new Records(RecordKind.DungeonTeam, new VarDataPair(_FIN_DUN_ID, id)) { { Comers, new Record() }, { Dwellers, new Record() } };
        audience.Keep(both, id);
        foreach (var team in both.Keys)
            teams[team] = audience.Keep(new Records(RecordKind.DungeonTroop, new VarDataPair(_FIN_DUN_TEAM_ID, team)), id);
        ground = Mode == Party ? DungeonGround.Read(world.Options.Content, "Mesh/DunCollision/ShieldBrg_Col") : new([]);
        if (Mode == Party)
            stronghold = Add(Comers, Point("SHIELD"), new Record { [_FIN_TROOPOBJ_NID] = -1, [_FIN_TROOPOBJ_HP] = Cell("DG_SHIELD_HP") });
        foreach (var position in DwellersOf(world, row))
            Add(position);
    }

    /// <summary>The lords who came in, also those whose clients are gone for a while.</summary>
    public IEnumerable<Player> Lords => troops.Where(one => one.Lord?.Dungeon == this).Select(one => one.Lord!);

    public long Row => row;

    public bool IsOver => isOver;

    bool IsWon => cards[0] is not null;

    public IReadOnlyList<DungeonTroop> Troops => troops;

    long Mode => Cell("DG_MODE");

    IEnumerable<DungeonTroop> Enemies => troops.Where(one => one.Team == Dwellers);

    /// <summary>Whether a lord sees the dungeon. Others may have been cut off, and stayed at home.</summary>
    public bool IsHere(Player lord) => audience.Has(lord);

    /// <summary>Leads lords into a dungeon.</summary>
    /// <param name="helpers">Lords whom the computer plays. They lose nothing, and keep nothing.</param>
    public static DungeonRun Open(World world, long row, IReadOnlyList<Player> lords, IReadOnlyList<Player> helpers)
    {
        var run = new DungeonRun(world, row);
        foreach (var (number, lord) in lords.Concat(helpers).Index())
        {
            run.Add(Comers, run.Start(number), new Record { [_FIN_TROOPOBJ_AID] = lord.Id, [_FIN_TROOPOBJ_NID] = GameConstants.CONST_PLAYERNATIONID, [_FIN_TROOPOBJ_HP] = Whole }, lord);
            if (helpers.Contains(lord))
                continue;
            lord.Dungeon?.Leave(lord);
            lord.Dungeon = run;
            lord.Venture = new Venture(row);
        }
        foreach (var lord in lords)
            run.Enter(lord);
        run.After(TimeSpan.FromMinutes(run.Cell("DG_REQ_TIME")), () =>
        {
            run.isLate = true;
            run.CheckEnd();
        });
        run.March();
        foreach (var helper in run.troops.Where(one => one.Lord is { } lord && lord.Dungeon != run))
            run.After(Patience, () => run.Lead(helper));
        return run;
    }

    /// <summary>Shows a lord the dungeon, when he comes or when he has found his way back.</summary>
    public void Enter(Player lord)
    {
        foreach (var other in troops.Where(one => one.Lord is not null && one.Lord != lord))
        {
            OtherLords.Introduce(lord, other.Lord!);
            OtherLords.ShowArmy(lord, other.Lord!);
        }
        audience.Join(lord);
        Return(lord);
        if (Mode == Trial)
            lord.Command(PCCOMMAND_GC_PDUN_LEFTTIME, 0);
    }

    /// <summary>Back from a battle, where he has not seen who went where.</summary>
    public void Return(Player lord)
    {
        fighting.Remove(lord);
        if (lord.Client is not null)
        {
            foreach (var troop in troops)
                lord.Binary(MoveOf(troop, PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN), troop.Move(world.Now));
            lord.TellPlace(Place.Dungeon);
        }
        if (TroopOf(lord) is { State: TroopState.InBattle, FightsAlone: false } stuck)
            stuck.State = TroopState.Ready;
        CheckEnd();
    }

    /// <summary>A lord goes home. If he has still a card to turn, one is turned for him.</summary>
    public void Leave(Player lord)
    {
        if (lord.Dungeon != this)
            return;
        TurnForHim(lord);
        lord.Venture = null;
        var (troop, isHere) = (TroopOf(lord)!, IsHere(lord));
        audience.Command(PCCOMMAND_GC_USER_OUT_DUNGEON_PAR2, troop.Id, lord.Id);
        audience.Leave(lord);
        teams[Comers].Remove(troop.Id);
        troops.Remove(troop);
        troop.Free(world);
        lord.Dungeon = null;
        lord.Room?.Leave(lord);
        fighting.Remove(lord);
        if (isHere)
            lord.TellPlace(Place.Home);
        if (!Lords.Any())
            Close();
        else if (audience.Members.Count == 0)
            After(LongestAbsence, CloseEmpty);
    }

    /// <summary>
    /// A lord's client is gone. His people stay and fight on without him. If nobody is there to see it any more, they wait a little for
    /// somebody to come back.
    /// </summary>
    public void Lose(Player lord)
    {
        audience.Leave(lord);
        fighting.Remove(lord);
        if (isOver)
        {
            TurnForHim(lord);
            lord.Write(News);
        }
        else
            CheckEnd();
        if (audience.Members.Count == 0)
            After(LongestAbsence, CloseEmpty);
        else if (!isOver && TroopOf(lord) is { State: TroopState.Ready } troop)
            Lead(troop);
    }

    void CloseEmpty()
    {
        if (audience.Members.Count == 0)
            Close();
    }

    void Finish(bool isWon)
    {
        isOver = true;
        timers.ForEach(timer => world.Cancel(timer));
        timers.Clear();
        troops.ForEach(troop => troop.Free(world));
        var time = (long)(world.Now - began).TotalMilliseconds;
        var rewards = new DungeonRewards(world, row);
        if (isWon)
            Reward(time, rewards);
        audience.Command(PCCOMMAND_GC_ONEND_DUNGEON_PAR4, isWon ? Comers : Dwellers, SecondsForCards, time, rewards.IsFeast ? 1 : 0);
        foreach (var lord in Lords)
        {
            lord.Venture = isWon ? new Venture(row, IsWon: true) : null;
            if (!IsHere(lord))
                lord.Write(News);
        }
        After(LongestFarewell, Close);
    }

    /// <summary>What somebody will be told who was not there at the end.</summary>
    string News => !isOver ? "NSYS_DUNGEON_ABANDONED" : IsWon ? "NSYS_DUNGEON_WON_WITHOUT" : "NSYS_DUNGEON_LOST_WITHOUT";

    /// <summary>Nobody is left to play, or has stayed long enough.</summary>
    void Close()
    {
        if (!isOver)
        {
            foreach (var lord in Lords.Where(lord => lord.Client is null))
                lord.Write(News);
        }
        isOver = true;
        timers.ForEach(timer => world.Cancel(timer));
        troops.ForEach(troop => troop.Free(world));
        foreach (var lord in Lords.ToList())
        {
            TurnForHim(lord);
            lord.Venture = null;
            lord.Dungeon = null;
            lord.Room?.Leave(lord);
            if (IsHere(lord))
                lord.TellPlace(Place.Home);
        }
        audience.End();
    }

    void After(TimeSpan time, Action action) => timers.Add(world.At(world.Now + time, action));

    DungeonTroop? TroopOf(Player lord) => troops.Find(one => one.Lord == lord);

    /// <summary>Who lives in a dungeon: the strongest, as many as there is work for.</summary>
    public static IEnumerable<long> DwellersOf(World world, long dungeon)
    {
        var nation = world.Cell(Table, "DG_NAT_ID", dungeon);
        var all = world.Tables.Rows("TroopsPosition").Where(position => position.Number("TPOS_NAT") == nation).Select(position => position.ID).ToList();
        return all.TakeLast((int)(world.Cell(Table, "DG_CLEAR_COUNT", dungeon) * world.Cell(Table, "DG_MAX_USER", dungeon)));
    }

    void Add(long position)
    {
        var place = new Vector2(PositionCell("TPOS_POS_X", position), PositionCell("TPOS_POS_Y", position));
        Add(
            Dwellers, place,
            new Record { [_FIN_TROOPOBJ_TPOSID] = position, [_FIN_TROOPOBJ_NID] = Cell("DG_NAT_ID"), [_FIN_TROOPOBJ_TYPE] = Native, [_FIN_TROOPOBJ_HP] = Whole },
            army: new Party(null, new Muster(world.Book).Enemies(position, world.State.NextId)));
    }

    DungeonTroop Add(long team, Vector2 place, Record record, Player? lord = null, Party? army = null)
    {
        var number = world.State.NextId();
        teams[team].Add(number, record);
        var troop = new DungeonTroop(record, team, place) { Lord = lord, Army = army };
        troops.Add(troop);
        return troop;
    }

    /// <summary>Where the lords come in, one beside the other.</summary>
    Vector2 Start(int number) => Point("PLAYER") + new Vector2(number % 2 * 100, number * 50);

    Vector2 Point(string of) => new(Cell($"DG_{of}_XPOS"), Cell($"DG_{of}_YPOS"));

    long Cell(string column) => world.Cell(Table, column, row);

    long PositionCell(string column, long position) => world.Cell("TroopsPosition", column, position);
}

sealed partial class Player
{
    /// <summary>The dungeon that he is in, also while his client is gone for a moment.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public DungeonRun? Dungeon { get; set; }
}
