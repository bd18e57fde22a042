using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The kinds of rewards, with their numbers in the protocol and in the tables of raids.</summary>
enum LootKind { Person = 1, Thing, Money }

/// <summary>Rewards from battles in the mine, which clients show one after another.</summary>
static class Loot
{
    const long Nothing = 0;

    static readonly (MoneyType Money, long Var)[] Purses =
    [
        (MoneyType.MoneyType_SilverCheck, _FIN_PC_SILVERCHECK), (MoneyType.MoneyType_Silver, _FIN_PC_SILVER), (MoneyType.MoneyType_Food, _FIN_PC_FOOD),
        (MoneyType.MoneyType_Iron, _FIN_PC_IRON), (MoneyType.MoneyType_RealGold, _FIN_PC_GOLD),
    ];

    public static Goods Of(LootKind kind, long thing, long count) => kind switch
    {
        LootKind.Person => Goods.Person(thing, count),
        LootKind.Thing => Goods.Thing(thing, count),
        _ => Goods.Of(Array.Find(Purses, purse => purse.Money == (MoneyType)thing).Var, count),
    };

    /// <summary>Sends the rewards, which clients show as soon as the battle is over.</summary>
    public static void Show(Player lord, IReadOnlyCollection<Good> won)
    {
        if (won.Count > 0)
            lord.Serialized(PCCOMMAND_GC_PVE_GAINITEMLIST_BIN_VAR, [Nothing, won.Count, .. won.SelectMany(Entry)]);
    }

    static long[] Entry(Good good) => good.Kind switch
    {
        GoodKind.Person => [(long)LootKind.Person, good.Id, good.Amount],
        GoodKind.Thing => [(long)LootKind.Thing, good.Id, good.Amount],
        _ => [(long)LootKind.Money, (long)Array.Find(Purses, purse => purse.Var == good.Id).Money, good.Amount],
    };
}
