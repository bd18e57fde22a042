using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// The commanders of a player: those in his service, and the guests of his tavern, who can be hired.
sealed partial class Player
{
    [JsonIgnore]
    public IEnumerable<Record> Retinue => Commanders.Values.Where(one => one[_FIN_CMD_USESTATE] == 0);

    [JsonIgnore]
    public IEnumerable<Record> Guests => Commanders.Values.Where(one => one[_FIN_CMD_USESTATE] != 0);

    [JsonIgnore]
    public long FreeBeds => this[_FIN_PC_MAX_CMDSLOT] - Retinue.Count();

    /// <summary>A commander in the player's service; null if there is none with this id.</summary>
    public Record? Commander(long id) => Commanders.GetValueOrDefault(id) is { } found && found[_FIN_CMD_USESTATE] == 0 ? found : null;

    /// <summary>The message that tells why a commander can't leave or be changed now; null if he can. During a battle nobody can.</summary>
    public string? WhyBusy(long commander) => Battle is not null ? "MSYS_COMMANDER_FORMATION"
        : IsLearning(commander) ? "MSYS_COMMANDER_TRAINING"
        : Formations.Values.Any(formation => PlaceIn(formation, commander) > 0) ? "MSYS_COMMANDER_FORMATION"
        : Gear.GetValueOrDefault(commander)?.Count > 0 ? "MSYS_COMMANDER_EQUIPITEM"
        : null;

    public bool IsLearning(long commander) =>
        TimeLines.Any(one => IsTraining(one.Key) && one.Value[_FIN_COMMAND_COUNT] == commander && IsResting(one.Key));

    /// <summary>The message that tells why a commander can't leave for good; null if he can. The last one has to stay.</summary>
    public string? WhyNotLeave(long commander) => WhyBusy(commander) ?? (Retinue.Skip(1).Any() ? null : "NSYS_NOFORMATION_CMD_MINIMUM");

    /// <summary>The position of a commander in a formation, from 1; 0 if he isn't in it.</summary>
    public static int PlaceIn(Record formation, long commander) =>
        Enumerable.Range(1, BattlePlaces.LastHelper).FirstOrDefault(place => formation[_FIN_POS_CMD_ID1 + place - 1] == commander);

    /// <summary>Whether a person is in the first line of one of the player's formations.</summary>
    public bool HasInFront(long person) => Retinue.Any(one => WhoIs(one[_FIN_ORIGIN_ID]) == person
        && Formations.Values.Any(formation => PlaceIn(formation, one[_FIN_CMD_ID]) is var place && BattlePlaces.IsOnField(place) && BattlePlaces.Line(place) == 1));

    /// <summary>Whether a commander wears an item with this row id. 0 stands for any item.</summary>
    public bool Wears(long item) => Gear.Values.SelectMany(worn => worn.Values).Any(piece => item == 0 || piece[_FIN_ITEM_ID] == item);

    /// <summary>The number of commanders in a formation, without supporters.</summary>
    public static int CountIn(Record formation) =>
        BattlePlaces.All.Count(place => formation[_FIN_POS_CMD_ID1 + place - 1] > 0);

    /// <summary>The active circles of one of the player's formations.</summary>
    public IEnumerable<long> CirclesIn(long formation)
    {
        var placed = CircleRules.Placed(formation, one => PeopleIn(one, BattlePlaces.LastHelper));
        return CircleRules.AtWork(World.Tables, PeopleIn(formation, BattlePlaces.Last), placed);
    }

    IEnumerable<long> PeopleIn(long formation, int places) => Formations.GetValueOrDefault(FormationRules.FamilyOf(formation)) is { } record
        ? Enumerable.Range(0, places).Select(place => Commanders.GetValueOrDefault(record[_FIN_POS_CMD_ID1 + place])).OfType<Record>()
            .Select(one => WhoIs(one[_FIN_ORIGIN_ID]))
        : [];

    /// <summary>The player's strongest commanders, as many as fit into a formation.</summary>
    [JsonIgnore]
    public IEnumerable<Record> Best => Retinue.OrderByDescending(one => one[_FIN_ATTACK_POWER])
        .Take(FormationRules.MostCommanders(BuildingLevel(GameConstants.TrainingBuildingID)));

    /// <summary>
    /// The power of the player's best commanders, with the gear that they have worn lately. Opponents and rewards depend on it, because a few clicks before
    /// the battle change a formation, and put on gear again. For neighbours it is the saved value: they always fight with their best, and wars compare
    /// thousands of them.
    /// </summary>
    [JsonIgnore]
    public long Strength => Habits is null ? Math.Max(RecentPower, PowerOfBest) : this[_FIN_PC_CURRENT_POWER];

    /// <summary>The highest power of the best commanders in the last days. A tenth of it is forgotten each day.</summary>
    public long RecentPower { get; set => Set(field, value, one => field = one); }

    long PowerOfBest => Best.Sum(one => one[_FIN_ATTACK_POWER]);

    public void ForgetPower() => RecentPower = Math.Max(RecentPower - RecentPower / 10, PowerOfBest);

    /// <summary>Updates the power of the attacking and of the defending formation, which clients show, and that of the best commanders.</summary>
    public void CountPower()
    {
        this[_FIN_PC_CURRENT_POWER] = PowerOf(this[_FIN_PC_POS_UNIQID]);
        this[_FIN_PC_ATTACK_POWER] = PowerOf(this[_FIN_PC_DEFPOS_UNIQID]);
        if (Habits is null)
            RecentPower = Math.Max(RecentPower, PowerOfBest);
    }

    long PowerOf(long family) => Formations.GetValueOrDefault(FormationRules.FamilyOf(family)) is { } formation
        ? BattlePlaces.All.Sum(place => Commanders.GetValueOrDefault(formation[_FIN_POS_CMD_ID1 + place - 1])?[_FIN_ATTACK_POWER] ?? 0)
        : 0;
}
