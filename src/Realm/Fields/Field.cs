using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A map on which the troops of players and others walk and fight. Like battles, it isn't saved. Its rules are its <see cref="Aim"/>.</summary>
sealed partial class Field
{
    /// <summary>The teams. The numbers are those of the protocol.</summary>
    public const long Left = 1, Right = 2;

    /// <summary>The team of neutral troops and things, if the aim has any.</summary>
    public const long Nobody = 3;

    readonly World world;
    readonly long id;
    readonly Ground ground;
    readonly Dictionary<long, Records> teams = [];
    readonly Records all;

    /// <summary>The groups that see what others don't, see <see cref="Aim.CircleOf"/>.</summary>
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

    /// <summary>The players whose clients show the field.</summary>
    public Audience Audience { get; }

    public IReadOnlyList<FieldTroop> Troops => troops;

    /// <summary>The players who have joined, including disconnected ones. Neighbours whom the computer plays don't count.</summary>
    public IEnumerable<Player> Lords => troops.Where(one => one.Lord?.Field == this).Select(one => one.Lord!);

    /// <summary>Whether the aim has ended. Players can still be here.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Creates a field. Players <see cref="Join"/> it afterwards, or are <see cref="Add(Player, long, Vector2?)">added</see>.</summary>
    public static Field Open(Aim aim)
    {
        var field = new Field(aim);
        aim.Field = field;
        aim.Build();
        return field;
    }

    /// <summary>The record of a team, which tells clients for example its guild.</summary>
    public Record Team(long team) => all[team];

    public FieldTroop? TroopOf(Player lord) => troops.Find(one => one.Lord == lord);

    /// <summary>Adds the enemies of a position in the table "TroopsPosition".</summary>
    /// <param name="army">Their commanders; null for those of the table.</param>
    public FieldTroop Add(long position, long team, Vector2 place, TroopKind kind = TroopKind.Native, Party? army = null)
    {
        var record = new Record
        {
            [_FIN_TROOPOBJ_TPOSID] = position, [_FIN_TROOPOBJ_NID] = world.Cell("TroopsPosition", "TPOS_NAT", position),
            [_FIN_TROOPOBJ_TYPE] = (long)kind, [_FIN_TROOPOBJ_HP] = FieldTroop.Whole,
        };
        return Add(record, team, place, army: army ?? new Party(null, new Muster(world.Book).Enemies(position, world.State.NextId)));
    }

    /// <summary>Adds something that is no troop, such as a stronghold or a flag. An attack on it calls <see cref="Aim.Strike"/>.</summary>
    /// <param name="circle">The only group that sees it, see <see cref="Aim.CircleOf"/>.</param>
    public FieldTroop Add(Record thing, long team, Vector2 place, long circle = Aim.Everybody) => Add(thing, team, place, lord: null, circle: circle);

    /// <summary>Adds a player whom the computer plays. He has no losses, and can be elsewhere at the same time.</summary>
    /// <param name="place">The position; null for the usual one of his team.</param>
    public FieldTroop Add(Player lord, long team, Vector2? place = null)
    {
        var troop = Bring(lord, team, place);
        troop.Later(world, Aim.Courtesy, () => Lead(troop));
        return troop;
    }

    /// <summary>Removes a troop or a thing.</summary>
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

    /// <summary>Calls an action later, unless the field ends before.</summary>
    public Appointment After(TimeSpan time, Action action)
    {
        var appointment = world.At(world.Now + time, action);
        timers.Add(appointment);
        return appointment;
    }

    /// <summary>Decides all fights, and ends the aim.</summary>
    /// <param name="winner">Returns the team that has won. Called after the fights were decided.</param>
    public void End(Func<long> winner)
    {
        if (IsOver)
            return;
        IsOver = true;
        DecideAll();
        Rest();
        After(Aim.Farewell, Close); // booked first, because the aim may close the field at once
        Aim.End(winner());
    }

    /// <summary>Closes the field, whether the aim has ended or not. All players leave.</summary>
    public void Close()
    {
        Rest();
        foreach (var lord in Lords.ToList())
            RemoveFromField(lord);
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

    /// <summary>Ends the aim if it has a winner and nobody fights any more.</summary>
    public void Check()
    {
        if (!IsOver && watching.Count == 0 && fights.Count == 0 && Aim.Winner is { } winner)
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
        var home = place is { } wanted ? RoomNear(wanted)
            : Enumerable.Range(0, troops.Count).Select(number => Aim.Start(team, number))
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
