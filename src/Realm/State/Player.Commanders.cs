using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// The commanders of a lord: those in his service, and guests of his tavern who wait to be hired.
sealed partial class Player
{
    [JsonIgnore]
    public IEnumerable<Record> Retinue => Commanders.Values.Where(one => one[_FIN_CMD_USESTATE] == 0);

    [JsonIgnore]
    public IEnumerable<Record> Guests => Commanders.Values.Where(one => one[_FIN_CMD_USESTATE] != 0);

    [JsonIgnore]
    public long FreeBeds => this[_FIN_PC_MAX_CMDSLOT] - Retinue.Count();

    /// <summary>Somebody in the lord's service, or none.</summary>
    public Record? Commander(long id) => Commanders.GetValueOrDefault(id) is { } found && found[_FIN_CMD_USESTATE] == 0 ? found : null;

    /// <summary>The message that says why somebody can neither leave nor become another, or none. Nobody leaves in the middle of a battle.</summary>
    public string? WhyBusy(long commander) => Battle is not null ? "MSYS_COMMANDER_FORMATION"
        : IsLearning(commander) ? "MSYS_COMMANDER_TRAINING"
        : Formations.Values.Any(formation => PlaceIn(formation, commander) > 0) ? "MSYS_COMMANDER_FORMATION"
        : Gear.GetValueOrDefault(commander)?.Count > 0 ? "MSYS_COMMANDER_EQUIPITEM"
        : null;

    public bool IsLearning(long commander) =>
        TimeLines.Any(one => IsTraining(one.Key) && one.Value[_FIN_COMMAND_COUNT] == commander && IsResting(one.Key));

    /// <summary>The message that says why a commander can't leave for good, or none. Somebody always stays.</summary>
    public string? WhyNotLeave(long commander) => WhyBusy(commander) ?? (Retinue.Skip(1).Any() ? null : "NSYS_NOFORMATION_CMD_MINIMUM");

    /// <summary>Where a commander stands in a formation, from 1 on; 0 for nowhere.</summary>
    public static int PlaceIn(Record formation, long commander) =>
        Enumerable.Range(1, BattlePlaces.LastHelper).FirstOrDefault(place => formation[_FIN_POS_CMD_ID1 + place - 1] == commander);

    /// <summary>Whether a person stands in the first line of one of his formations.</summary>
    public bool HasInFront(long person) => Retinue.Any(one => WhoIs(one[_FIN_ORIGIN_ID]) == person
        && Formations.Values.Any(formation => PlaceIn(formation, one[_FIN_CMD_ID]) is var place && BattlePlaces.IsOnField(place) && BattlePlaces.Line(place) == 1));

    /// <summary>Whether somebody wears a thing, or anything at all when it is 0.</summary>
    public bool Wears(long item) => Gear.Values.SelectMany(worn => worn.Values).Any(piece => item == 0 || piece[_FIN_ITEM_ID] == item);

    /// <summary>How many stand on the field in a formation.</summary>
    public static int CountIn(Record formation) =>
        BattlePlaces.All.Count(place => formation[_FIN_POS_CMD_ID1 + place - 1] > 0);

    /// <summary>The circles that help one of his formations.</summary>
    public IEnumerable<long> CirclesIn(long formation)
    {
        var placed = CircleRules.Placed(formation, one => PeopleIn(one, BattlePlaces.LastHelper));
        return CircleRules.AtWork(World.Tables, PeopleIn(formation, BattlePlaces.Last), placed);
    }

    IEnumerable<long> PeopleIn(long formation, int places) => Formations.GetValueOrDefault(FormationRules.FamilyOf(formation)) is { } record
        ? Enumerable.Range(0, places).Select(place => Commanders.GetValueOrDefault(record[_FIN_POS_CMD_ID1 + place])).OfType<Record>()
            .Select(one => WhoIs(one[_FIN_ORIGIN_ID]))
        : [];

    /// <summary>The lord's strongest commanders, as many as may stand in a formation.</summary>
    [JsonIgnore]
    public IEnumerable<Record> Best => Retinue.OrderByDescending(one => one[_FIN_ATTACK_POWER])
        .Take(FormationRules.MostCommanders(BuildingLevel(GameConstants.TrainingBuildingID)));

    /// <summary>
    /// The power of the lord's best commanders. Enemies are chosen by it, and pay by it: the power of a formation can be changed by a click between the
    /// choice and the battle. Neighbours always march with their best, and wars compare thousands of them in a minute.
    /// </summary>
    [JsonIgnore]
    public long Strength => Habits is null ? Best.Sum(one => one[_FIN_ATTACK_POWER]) : this[_FIN_PC_CURRENT_POWER];

    /// <summary>Adds up the power of the formation that marches out, and of the one that stays at home, for clients to show.</summary>
    public void CountPower()
    {
        this[_FIN_PC_CURRENT_POWER] = PowerOf(this[_FIN_PC_POS_UNIQID]);
        this[_FIN_PC_ATTACK_POWER] = PowerOf(this[_FIN_PC_DEFPOS_UNIQID]);
    }

    long PowerOf(long family) => Formations.GetValueOrDefault(FormationRules.FamilyOf(family)) is { } formation
        ? BattlePlaces.All.Sum(place => Commanders.GetValueOrDefault(formation[_FIN_POS_CMD_ID1 + place - 1])?[_FIN_ATTACK_POWER] ?? 0)
        : 0;
}
