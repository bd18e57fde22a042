using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

/// <summary>
/// What comes in from where, and what it is spent on. Things count as much as the smith gives for them, and gold as much as the taxes that it
/// buys out of turn.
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

    /// <summary>Whatever has come in since the last entry came from here.</summary>
    public void Gain(string source)
    {
        if (!HasChanged)
            return;
        var now = (Worth, Fame: lord[_FIN_PC_ACC_FAME]);
        var before = Gains.GetValueOrDefault(source);
        Gains[source] = (before.Worth + now.Worth - last.Worth, before.Fame + now.Fame - last.Fame);
        last = now;
    }

    /// <summary>Whatever has been paid since the last entry was for this.</summary>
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
