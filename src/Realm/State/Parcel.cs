using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// Goods that are with no player: in a letter, an offer, a guild's store or a raider's loot. Items and commanders keep all their values. They are moved and
/// never copied, so each is in one place only.
/// </summary>
sealed class Parcel : IPart
{
    public Records Things { get; } = new(RecordKind.Item);

    public Records People { get; } = new(RecordKind.Commander);

    /// <summary>The gear of the commanders.</summary>
    public RecordGroups Gear { get; } = new(RecordKind.Item, _FIN_CMD_ID);

    /// <summary>Amounts by the player's vars to which they are added, for example <see cref="_FIN_PC_SILVER"/>.</summary>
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

    /// <summary>Creates new goods in the parcel.</summary>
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
