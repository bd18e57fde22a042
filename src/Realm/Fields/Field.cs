using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// A map on which several lords and others walk about and fight. It lives in memory, as battles do. What they are there for is its
/// <see cref="Aim"/>.
/// </summary>
sealed partial class Field
{
    /// <summary>The teams, as clients number them.</summary>
    public const long Left = 1, Right = 2;

    /// <summary>Those who stand between the two, if the aim has any.</summary>
    public const long Nobody = 3;

    readonly World world;
    readonly long id;
    readonly Ground ground;
    readonly Dictionary<long, Records> teams = [];
    readonly Records all;

    /// <summary>Who sees what others don't: see <see cref="Aim.CircleOf"/>.</summary>
    readonly Dictionary<long, Audience> circles = [];

    readonly List<FieldTroop> troops = [];
    readonly List<Appointment> timers = [];

    Field(Aim aim)
    {
        (Aim, world, ground, id, Began) = (aim, aim.World, aim.Ground, aim.World.State.NextId(), aim.World.Now);
        Audience = new Audience(world.Changes);
        Audience.Keep(RecordKind.Dungeon, new Record { [_FIN_DUN_ID] = id, [_FIN_DUN_OID] = aim.Row, [_FIN_DUN_TYPE] = world.Cell("Dungeon", "DG_MODE", aim.Row) }, id);
        all = new Records(RecordKind.DungeonTeam, new VarDataPair(_FIN_DUN_ID, id));
        foreach (var team in aim.Teams)
            all.Add(team, new Record());
        Audience.Keep(all, id);
        foreach (var team in all.Keys)
            teams[team] = TroopsOf(Audience, team);
    }

    public Aim Aim { get; }

    public DateTime Began { get; }

    /// <summary>The lords whose clients show the field.</summary>
    public Audience Audience { get; }

    public IReadOnlyList<FieldTroop> Troops => troops;

    /// <summary>The lords who have joined, also those whose clients are gone for a while. Whom the computer plays is not among them.</summary>
    public IEnumerable<Player> Lords => troops.Where(one => one.Lord?.Field == this).Select(one => one.Lord!);

    /// <summary>The aim has ended; whoever is still here looks around.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Builds a field. It is empty of lords until they <see cref="Join"/> or are <see cref="Add(Player, long, Vector2?)">added</see>.</summary>
    public static Field Open(Aim aim)
    {
        var field = new Field(aim);
        aim.Field = field;
        aim.Build();
        return field;
    }

    /// <summary>What clients know of a team, for example its guild.</summary>
    public Record Team(long team) => all[team];

    public FieldTroop? TroopOf(Player lord) => troops.Find(one => one.Lord == lord);

    /// <summary>Whoever stands at a position of "TroopsPosition".</summary>
    /// <param name="army">His people, if they are not those of the table.</param>
    public FieldTroop Add(long position, long team, Vector2 place, TroopKind kind = TroopKind.Native, Party? army = null)
    {
        var record = new Record
        {
            [_FIN_TROOPOBJ_TPOSID] = position, [_FIN_TROOPOBJ_NID] = world.Cell("TroopsPosition", "TPOS_NAT", position),
            [_FIN_TROOPOBJ_TYPE] = (long)kind, [_FIN_TROOPOBJ_HP] = FieldTroop.Whole,
        };
        return Add(record, team, place, army: army ?? new Party(null, new Muster(world.Book).Enemies(position, world.State.NextId)));
    }

    /// <summary>Something that is no troop: a stronghold, a flag. Who attacks it, <see cref="Aim.Strike"/> does.</summary>
    /// <param name="circle">Who alone sees it, see <see cref="Aim.CircleOf"/>.</param>
    public FieldTroop Add(Record thing, long team, Vector2 place, long circle = Aim.Everybody) => Add(thing, team, place, lord: null, circle: circle);

    /// <summary>A lord whom the computer plays. He loses nothing, and nothing keeps him from being elsewhere, too.</summary>
    /// <param name="place">Where he comes in, if not where the others of his team do.</param>
    public FieldTroop Add(Player lord, long team, Vector2? place = null)
    {
        var troop = Bring(lord, team, place);
        troop.Later(world, Aim.Courtesy, () => Lead(troop));
        return troop;
    }

    /// <summary>Takes somebody or something off the field.</summary>
    public void Remove(FieldTroop troop)
    {
        if (fights.Find(battle => battle.IsOf(troop)) is { } fight)
            BreakOff(fight);
        troop.SeenBy.Command(PCCOMMAND_GC_USER_OUT_DUNGEON_PAR2, troop.Id, troop.Lord?.Id ?? 0);
        troop.Among.Remove(troop.Id);
        troops.Remove(troop);
        Attempt.IfItFails(() => troops.Add(troop));
        troop.Free(world);
    }

    /// <summary>Something that happens on the field, unless it ends before.</summary>
    public void After(TimeSpan time, Action action) => timers.Add(world.At(world.Now + time, action));

    /// <summary>Ends the aim.</summary>
    /// <param name="winner">Asked for the team that has won once the fights that are still on have been decided.</param>
    public void End(Func<long> winner)
    {
        if (IsOver)
            return;
        IsOver = true;
        DecideAll();
        Rest();
        After(Aim.Farewell, Close); // first, for the aim may close it at once
        Aim.End(winner());
    }

    /// <summary>Sends everybody home, whether the aim has ended or not.</summary>
    public void Close()
    {
        Rest();
        foreach (var lord in Lords.ToList())
            Part(lord);
        IsOver = true;
        Audience.End();
        foreach (var circle in circles.Values)
            circle.End();
        Aim.Close();
    }

    void Rest()
    {
        timers.ForEach(timer => world.Cancel(timer));
        timers.Clear();
        troops.ForEach(troop => troop.Free(world));
    }

    /// <summary>Asks the aim whether it has ended. Fights are fought out first.</summary>
    public void Check()
    {
        if (!IsOver && watching.Count == 0 && !troops.Exists(one => one.State == TroopState.InBattle) && Aim.Winner is { } winner)
            End(() => winner);
    }

    Records TroopsOf(Audience audience, long team) => audience.Keep(new Records(RecordKind.DungeonTroop, new VarDataPair(_FIN_DUN_TEAM_ID, team)), id);

    Audience Circle(long circle)
    {
        if (!circles.TryGetValue(circle, out var audience))
            circles[circle] = audience = new Audience(world.Changes);
        foreach (var lord in Audience.Members.Where(one => Aim.CircleOf(one) == circle))
            audience.Join(lord);
        return audience;
    }

    FieldTroop Bring(Player lord, long team, Vector2? place)
    {
        foreach (var other in Audience.Members)
            Aim.Introduce(other, lord);
        var home = place ?? Enumerable.Range(0, troops.Count).Select(number => Aim.Start(team, number))
            .FirstOrDefault(start => !troops.Exists(one => one.Home == start), Aim.Start(team, troops.Count));
        var record = new Record { [_FIN_TROOPOBJ_AID] = lord.Id, [_FIN_TROOPOBJ_NID] = GameConstants.CONST_PLAYERNATIONID, [_FIN_TROOPOBJ_HP] = FieldTroop.Whole };
        return Add(record, team, home, lord);
    }

    FieldTroop Add(Record record, long team, Vector2 place, Player? lord = null, Party? army = null, long circle = Aim.Everybody)
    {
        var seenBy = circle == Aim.Everybody ? Audience : Circle(circle);
        var among = circle == Aim.Everybody ? teams[team] : TroopsOf(seenBy, team);
        among.Add(world.State.NextId(), record);
        var troop = new FieldTroop(ground, record, team, place) { Lord = lord, Army = army, SeenBy = seenBy, Among = among };
        troops.Add(troop);
        Attempt.IfItFails(() => troops.Remove(troop));
        TellMove(troop);
        return troop;
    }
}
