using System.Collections.Immutable;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>A price or a reward: amounts of money and resources, items, and commanders. Immutable; sums and multiples are new objects.</summary>
public sealed class Goods
{
    public static readonly Goods None = new([]);

    Goods(ImmutableArray<Good> all) => All = all;

    public ImmutableArray<Good> All { get; }

    /// <summary>An amount of one of the player's own values, for example <see cref="_FIN_PC_ORDER"/>.</summary>
    public static Goods Of(long var, long amount) => amount == 0 ? None : new([new Good(GoodKind.Amount, var, amount)]);

    /// <summary>Gold. As a price, vouchers can pay for it too and are taken first.</summary>
    public static Goods Gold(long amount) => Of(_FIN_PC_GOLD, amount);

    public static Goods Silver(long amount) => Of(_FIN_PC_SILVER, amount);

    public static Goods Fame(long amount) => Of(_FIN_PC_FAME, amount);

    public static Goods Food(long amount) => Of(_FIN_PC_FOOD, amount);

    public static Goods Iron(long amount) => Of(_FIN_PC_IRON, amount);

    public static Goods Orders(long amount) => Of(_FIN_PC_ORDER, amount);

    /// <summary>Items with a row id of the table "Item".</summary>
    public static Goods Thing(long item, long count = 1) => count == 0 ? None : new([new Good(GoodKind.Thing, item, count)]);

    /// <summary>A commander with a row id of the table "Commander".</summary>
    public static Goods Person(long commander, long level = 1) => new([new Good(GoodKind.Person, commander, level)]);

    public static Goods operator +(Goods one, Goods other)
    {
        var sum = one.All.ToBuilder();
        foreach (var good in other.All)
        {
            var same = good.Kind == GoodKind.Person ? -1 : IndexOf(sum, good);
            if (same < 0)
                sum.Add(good);
            else
                sum[same] = good with { Amount = checked(sum[same].Amount + good.Amount) };
        }
        return new(sum.ToImmutable());
    }

    /// <summary>Multiplies all amounts. Commanders are not multiplied.</summary>
    public static Goods operator *(Goods one, long times) => times <= 0
        ? None
        : new([.. one.All.Select(good => good.Kind == GoodKind.Person ? good : good with { Amount = checked(good.Amount * times) })]);

    /// <summary>A percentage of each amount. Items and commanders stay the same.</summary>
    public Goods Percent(long percent) =>
        new([.. All.Select(good => good.Kind == GoodKind.Amount ? good with { Amount = good.Amount * percent / 100 } : good)]);

    static int IndexOf(ImmutableArray<Good>.Builder goods, Good good)
    {
        for (var i = 0; i < goods.Count; i++)
        {
            if (goods[i].Kind == good.Kind && goods[i].Id == good.Id)
                return i;
        }
        return -1;
    }

    /// <summary>The amount of one of the player's own values.</summary>
    public long this[long var] => All.FirstOrDefault(good => good.Kind == GoodKind.Amount && good.Id == var).Amount;

    /// <summary>The first part that the player doesn't have enough of; null if he can pay everything.</summary>
    public Good? Lacking(ILord lord)
    {
        foreach (var good in All)
        {
            if (good.HeldBy(lord) < good.Amount)
                return good;
        }
        return null;
    }
}

public enum GoodKind { Amount, Thing, Person }

/// <summary>One part of <see cref="Goods"/>.</summary>
/// <param name="Id">The var of an amount, or the row id of an item or commander.</param>
/// <param name="Amount">The amount. For a commander it is the level.</param>
public readonly record struct Good(GoodKind Kind, long Id, long Amount)
{
    /// <summary>How much of this a player has; 0 for commanders, which can't be used for paying.</summary>
    public long HeldBy(ILord lord) => Kind switch
    {
        GoodKind.Amount when Id == _FIN_PC_GOLD => lord[_FIN_PC_GOLD] + lord[_FIN_PC_SILVERCHECK],
        GoodKind.Amount => lord[Id],
        GoodKind.Thing => lord.CountOf(Id),
        _ => 0,
    };

    /// <summary>The message for a player who doesn't have enough of it; null if there is none.</summary>
    public string? Refusal => Kind != GoodKind.Amount ? "NSYS_ITEM_REVIVE_NOTENOUGH" : Id switch
    {
        _FIN_PC_GOLD => "NSYS_NOMONEY_GOLD",
        _FIN_PC_SILVERCHECK => "NSYS_NO_VOUCHERS",
        _FIN_PC_SILVER => "NSYS_NOMONEY_SILVER",
        _FIN_PC_FAME => "NSYS_NO_FAME",
        _FIN_PC_FOOD => "NSYS_NO_FOOD",
        _FIN_PC_IRON => "NSYS_NO_IRON",
        _FIN_PC_ORDER => "NSYS_NO_MILITARY",
        _FIN_PC_JUSTICE => "NSYS_NO_LAURELS",
        _FIN_PC_KEEPSAKE => "NSYS_NO_TROPHIES",
        _FIN_PC_COMPETE_MONEY => "NSYS_NO_MEDALS",
        _FIN_PC_GOLD_MILEAGE => "NSYS_NOMONEY_MILEAGE",
        _FIN_PC_CASHPOINT => "NSYS_LACKSCASHPOINT_MILEAGE",
        _ => null,
    };
}
