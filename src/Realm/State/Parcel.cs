using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// Goods between two lords, in a letter, an offer, a guild's store or a raider's sack: things with their steps, gems and extras, people
/// with all that they have learnt and wear, and money. What goes in is nowhere else, and what comes out neither.
/// </summary>
sealed class Parcel : IPart
{
    public Records Things { get; } = new(RecordKind.Item);

    public Records People { get; } = new(RecordKind.Commander);

    /// <summary>What the people wear.</summary>
    public RecordGroups Gear { get; } = new(RecordKind.Item, _FIN_CMD_ID);

    /// <summary>Amounts by the lord's values to which they go, for example <see cref="_FIN_PC_SILVER"/>.</summary>
    public KeptMap<long, long> Money { get; } = [];

    [JsonIgnore]
    public bool IsEmpty => Things.Count == 0 && People.Count == 0 && Money.Count == 0;

    Kept? IPart.Owner
    {
        set
        {
            foreach (var part in (IPart[])[Things, People, Gear, Money])
                part.Owner = value;
        }
    }

    IEnumerable<string> IPart.UnknownNames => ((IPart[])[Things, People, Gear]).SelectMany(part => part.UnknownNames);

    /// <summary>Puts everything into another parcel.</summary>
    public void MoveTo(Parcel other)
    {
        foreach (var (from, to) in new[] { (Things, other.Things), (People, other.People) })
            Move(from, to);
        foreach (var (person, gear) in Gear.ToList())
            Move(gear, other.Gear[person]);
        foreach (var (var, amount) in Money.ToList())
        {
            Money.Remove(var);
            other.Money[var] = other.Money.GetValueOrDefault(var) + amount;
        }

        static void Move(Records from, Records to)
        {
            foreach (var (id, record) in from.ToList())
            {
                from.Remove(id);
                to[id] = record;
            }
        }
    }

    /// <summary>Puts in what has belonged to nobody so far.</summary>
    public void Add(World world, Goods goods)
    {
        foreach (var good in goods.All)
        {
            if (good.Kind == GoodKind.Thing)
            {
                foreach (var thing in world.Supply.Make(good.Id, good.Amount))
                    Things[world.State.NextId()] = thing;
            }
            else if (good.Kind == GoodKind.Person)
            {
                var person = world.Supply.MakeCommander(good.Id, good.Amount);
                People[person[_FIN_CMD_ID]] = person;
            }
            else
                Money[good.Id] = Money.GetValueOrDefault(good.Id) + good.Amount;
        }
    }
}
