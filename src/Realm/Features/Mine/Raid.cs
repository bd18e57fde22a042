using System.Numerics;
using System.Text.Json.Serialization;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The result of a raid. The numbers are those of the protocol.</summary>
enum RaidEnd { None, Won, Lost }

/// <summary>The attacks of a player in a raid.</summary>
/// <param name="Points">The number of soldiers that they have cost the enemy.</param>
/// <param name="First">The number for the first attack alone.</param>
/// <param name="Last">The time of the last attack.</param>
sealed record RaidPoints(long Points, long Attacks, long First, DateTime Last);

/// <summary>
/// A raid: a strong enemy whom a whole guild can fight for a day, either the foreman of a gallery or one called by the bell of a guild's house. He has the
/// soldiers of several armies, and those that he loses don't return.
/// </summary>
sealed class Raid : Kept
{
    const string Table = "TroopsPosition";

    static readonly TimeSpan LastLook = TimeSpan.FromSeconds(20);

    /// <summary>The id of the guild that fights the enemy; <see cref="Aim.Everybody"/> for all players.</summary>
    public long Guild { get; init; }

    /// <summary>The enemy's row id in the table "TroopsPosition".</summary>
    public long Position { get; init; }

    public long Level { get; init; }

    public long Caller { get; init; }

    public DateTime Called { get; init; }

    /// <summary>The number of soldiers that the enemy had at the beginning. <see cref="Men"/> is the number that is left.</summary>
    public long Most { get; init; }

    public long Men { get; set => Set(field, value, one => field = one); }

    /// <summary>The id of the player who has attacked last.</summary>
    public long LastBlow { get; set => Set(field, value, one => field = one); }

    public RaidEnd End { get; set => Set(field, value, one => field = one); }

    /// <summary>Whether the rewards of the week have been given. After that, the raid only decides the level of the next one.</summary>
    public bool IsSettled { get; set => Set(field, value, one => field = one); }

    /// <summary>The attacks, by the ids of the players.</summary>
    public KeptMap<long, RaidPoints> Points { get; } = [];

    /// <summary>The record with which clients show the enemy on a field.</summary>
    [JsonIgnore]
    public Record Shown => field ??= new Record
    {
        [_FIN_TROOPOBJ_TPOSID] = Position, [_FIN_TROOPOBJ_TYPE] = (long)TroopKind.Boss, [_FIN_TROOPOBJ_KILLTROOPS] = Level, [_FIN_TROOPOBJ_HP] = Health,
    };

    /// <summary>The enemy's remaining soldiers in percent. It is 0 only if none are left.</summary>
    [JsonIgnore]
    public long Health => (Men * FieldTroop.Whole + Most - 1) / Math.Max(1, Most);

    /// <summary>Called when the raid ends while the enemy is shown on a field.</summary>
    [JsonIgnore]
    public Action? Over { get; private set; }

    /// <summary>The ids of the players who have attacked, the best first.</summary>
    [JsonIgnore]
    public IEnumerable<long> Places => Points.OrderByDescending(one => one.Value.Points).ThenByDescending(one => one.Value.Attacks).Select(one => one.Key);

    public bool IsFor(Player lord) => Guild == Aim.Everybody || Guild == Raids.GuildOf(lord);

    /// <summary>Shows the enemy on a field, to the players who can fight him, until the raid ends.</summary>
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

    /// <summary>Removes the enemy from a field that is being closed. He is shown again when there is a new one.</summary>
    public void Hide(Field field)
    {
        Over = null;
        if (field.Troops.FirstOrDefault(troop => troop.Record == Shown) is { } shown)
            field.Remove(shown);
    }

    /// <summary>The army that the enemy uses in one battle.</summary>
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

    /// <summary>The number of soldiers in all armies of the enemy. The table says how many armies there are.</summary>
    public static long MenOf(World world, long position, long level) =>
        MenOf(ArmyOf(world, position, level)) * Math.Max(1, world.Cell(Table, "TPOS_MAX_BATTLE", position));
}

sealed partial class RealmState
{
    public Shelf<Raid> Raids { get; } = new("raid");
}
