using System.Numerics;
using System.Text.Json.Serialization;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>How a raid has ended, as clients number it.</summary>
enum RaidEnd { None, Won, Lost }

/// <summary>What a lord has done against an enemy of his guild.</summary>
/// <param name="Points">The men whom he has cost him.</param>
/// <param name="First">Those of the first attack.</param>
/// <param name="Last">When the last attack was.</param>
sealed record RaidPoints(long Points, long Attacks, long First, DateTime Last);

/// <summary>
/// An enemy whom somebody has called out, for a whole guild to beat: the foreman of a gallery, or whoever follows the bell of a guild's house. He
/// stands for a day. He has the men of several armies, and whom he has lost does not come back.
/// </summary>
sealed class Raid : Kept
{
    const string Table = "TroopsPosition";

    static readonly TimeSpan LastLook = TimeSpan.FromSeconds(20);

    /// <summary>The guild that fights him; <see cref="Aim.Everybody"/> if it is the whole realm.</summary>
    public long Guild { get; init; }

    /// <summary>Who he is: a row of "TroopsPosition".</summary>
    public long Position { get; init; }

    public long Level { get; init; }

    public long Caller { get; init; }

    public DateTime Called { get; init; }

    /// <summary>How many men he came with, and how many of them still stand.</summary>
    public long Most { get; init; }

    public long Men { get; set => Set(field, value, one => field = one); }

    /// <summary>Who has struck him last.</summary>
    public long LastBlow { get; set => Set(field, value, one => field = one); }

    public RaidEnd End { get; set => Set(field, value, one => field = one); }

    /// <summary>Whether his week has been settled. After that he only tells how strong the next one is.</summary>
    public bool IsSettled { get; set => Set(field, value, one => field = one); }

    /// <summary>By the lords who have attacked him.</summary>
    public KeptMap<long, RaidPoints> Points { get; } = [];

    /// <summary>How clients see him, wherever he stands.</summary>
    [JsonIgnore]
    public Record Shown => field ??= new Record
    {
        [_FIN_TROOPOBJ_TPOSID] = Position, [_FIN_TROOPOBJ_TYPE] = (long)TroopKind.Boss, [_FIN_TROOPOBJ_KILLTROOPS] = Level, [_FIN_TROOPOBJ_HP] = Health,
    };

    /// <summary>In percent; nothing only when nobody is left.</summary>
    [JsonIgnore]
    public long Health => (Men * FieldTroop.Whole + Most - 1) / Math.Max(1, Most);

    /// <summary>Called when he has fallen or gone, while he stands somewhere.</summary>
    [JsonIgnore]
    public Action? Over { get; private set; }

    /// <summary>The lords who have attacked him, the best first.</summary>
    [JsonIgnore]
    public IEnumerable<long> Places => Points.OrderByDescending(one => one.Value.Points).ThenByDescending(one => one.Value.Attacks).Select(one => one.Key);

    public bool IsFor(Player lord) => Guild == Aim.Everybody || Guild == Raids.GuildOf(lord);

    /// <summary>Lets him stand on a field, for those who can fight him, until he falls or his day is over.</summary>
    public FieldTroop Show(Field field, Vector2 place)
    {
        Shown[_FIN_TROOPOBJ_NID] = field.Aim.World.Cell(Table, "TPOS_NAT", Position);
        var troop = field.Add(Shown, Field.Right, place, Guild);
        Over = () =>
        {
            troop.Free(field.Aim.World);
            if (End == RaidEnd.Won)
                troop.Fall();
            field.After(LastLook, () => field.Remove(troop));
        };
        return troop;
    }

    /// <summary>The field on which he stands will be built anew when somebody comes there.</summary>
    public void Hide(Field field)
    {
        Over = null;
        if (field.Troops.FirstOrDefault(troop => troop.Record == Shown) is { } shown)
            field.Remove(shown);
    }

    /// <summary>The men whom he sends into one battle.</summary>
    public Party Army(World world)
    {
        var people = ArmyOf(world, Position, Level);
        var most = MenOf(people);
        foreach (var one in people.People.Values)
            one[_FIN_CUR_FORCE] = Math.Min(one[_FIN_MAX_FORCE], (one[_FIN_MAX_FORCE] * Men + most - 1) / most);
        return people;
    }

    static Party ArmyOf(World world, long position, long level) => new(null, new Muster(world.Book).Enemies(position, world.State.NextId, level));

    public static long MenOf(Party party) => party.People.Values.Sum(one => one[_FIN_CUR_FORCE]);

    /// <summary>As many armies as the table counts fights.</summary>
    public static long MenOf(World world, long position, long level) =>
        MenOf(ArmyOf(world, position, level)) * Math.Max(1, world.Cell(Table, "TPOS_MAX_BATTLE", position));
}

sealed partial class RealmState
{
    public Shelf<Raid> Raids { get; } = new("raid");
}
