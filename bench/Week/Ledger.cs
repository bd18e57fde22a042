using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

/// <summary>
/// Counts income and expenses by their sources, in silver. Items count with the price for which they can be sold, gold with the taxes that it could
/// buy.
/// </summary>
sealed class Ledger
{
    const long GoldForRound = 5;

    readonly Player lord;
    readonly ItemRules items;
    readonly long silverOfGold;
    (long Worth, long Fame) last;
    (long Silver, long Gold, long Things) seen;

    public Ledger(Player lord)
    {
        (this.lord, items) = (lord, new ItemRules(lord.World.Tables));
        silverOfGold = Income.TaxesOf(lord.World, lord)[_FIN_PC_SILVER] / GoldForRound;
        last = (Worth, lord[_FIN_PC_ACC_FAME]);
    }

    public Dictionary<string, (long Worth, long Fame)> Gains { get; } = [];

    public Dictionary<string, long> Expenses { get; } = [];

    /// <summary>Assigns everything that was gained since the last entry to this source.</summary>
    public void Gain(string source)
    {
        if (!HasChanged)
            return;
        var now = (Worth, Fame: lord[_FIN_PC_ACC_FAME]);
        var before = Gains.GetValueOrDefault(source);
        Gains[source] = (before.Worth + now.Worth - last.Worth, before.Fame + now.Fame - last.Fame);
        last = now;
    }

    /// <summary>Assigns everything that was paid since the last entry to this use.</summary>
    public void Spend(string use)
    {
        if (!HasChanged)
            return;
        Expenses[use] = Expenses.GetValueOrDefault(use) + last.Worth - Worth;
        last = (Worth, lord[_FIN_PC_ACC_FAME]);
    }

    bool HasChanged
    {
        get
        {
            var before = seen;
            seen = (lord[_FIN_PC_SILVER] + lord[_FIN_PC_ACC_FAME], lord[_FIN_PC_GOLD] + lord[_FIN_PC_SILVERCHECK],
                lord.Bag.Values.Sum(thing => thing[_FIN_ITEM_ID] + thing[_FIN_ITEM_VAL]));
            return seen != before;
        }
    }

    long Worth =>
        lord[_FIN_PC_SILVER] + silverOfGold * (lord[_FIN_PC_GOLD] + lord[_FIN_PC_SILVERCHECK]) + lord.Bag.Values.Sum(thing => items.GetSellPrice(thing));
}
