/*
 * Pays a player on request: taxes with a waiting time, extra taxes for gold, a daily salary and
 * the share from vassals. Both tax requests go through Raise, which also credits the player's
 * master. Counters kept on the player limit or price the requests, and BeginDay sets them anew for
 * each day.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace Larkon.Realm;

/// <summary>The income of a castle: taxes, additional taxes for gold, the salary of an office, and the share of the vassals' taxes.</summary>
sealed class Income(World world)
{
    const string NotToday = "NSYS_ALREADY_OVER_CHANCE";

    /// <summary>The fame for collecting taxes.</summary>
    static readonly Goods FameOfRound = Goods.Fame(2);

    [OnNewDay]
    static void BeginDay(Player lord)
    {
        // A record that exists is kept; only a player without one gets an empty one.
        lord.TimeLines.TryAdd(COMMAND_ID_LEVY, new Record());
        lord[_FIN_PC_COLLECT_TAX] = lord[_FIN_PC_TAX_DAYCOUNT];
        lord[_FIN_PC_FORCE_COLLECT_TAX] = lord[_FIN_PC_STIPEND_COUNT] = 0;
    }

    /// <summary>Collects the taxes. After each collection there is a waiting time.</summary>
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_GAINTAX)]
    void Collect(Player player)
    {
        if (player.IsResting(COMMAND_ID_LEVY))
            return;
        if (player.BuildingLevel(MainBuildingID) < Taxes.LowestLevel)
        {
            player.Message("NSYS_NO_REQLV_USEITEM");
            return;
        }
        if (player[_FIN_PC_COLLECT_TAX] <= 0)
        {
            player.Message(NotToday);
            return;
        }
        player[_FIN_PC_COLLECT_TAX]--;
        Raise(player, FameOfRound);
        player.Rest(COMMAND_ID_LEVY, player.EndOf(COMMAND_ID_LEVY));
        world.Happened(player, Deed.CollectTaxes);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_FORCE_GAINTAX)]
    void CollectForGold(Player player)
    {
        if (player.BuildingLevel(MainBuildingID) < Taxes.LevelForGold)
        {
            player.Message("NSYS_NO_REQLV_USEITEM");
            return;
        }
        // The price follows the extra collections already made today, so the first is priced with
        // a count of 0. The count rises only once the player has paid.
        if (!player.Pay(Goods.Gold(Taxes.Gold(player[_FIN_PC_FORCE_COLLECT_TAX]))))
            return;
        player[_FIN_PC_FORCE_COLLECT_TAX]++;
        Raise(player, Goods.None);
        world.Happened(player, Deed.CollectTaxes);
    }

    /// <summary>Pays the daily salary of the player's office. The lowest office has none.</summary>
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_STIPEND)]
    void TakeSalary(Player player)
    {
        var salary = Taxes.Salary(world.Tables, player[_FIN_PC_PUBLIC_OFFICE], player[_FIN_PC_STIPEND_PRO]);
        // A salary already taken today and an office without one get the same answer.
        if (player[_FIN_PC_STIPEND_COUNT] > 0 || salary == 0)
        {
            player.Message(NotToday);
            return;
        }
        player[_FIN_PC_STIPEND_COUNT] = 1;
        player.Earn(Goods.Silver(salary));
    }

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_COURTIER_GAINTAX)]
    static void TakeShareOfVassals(Player player)
    {
        // Pays out what Vassalage.Share has gathered since the last request. Emptying it
        // afterwards keeps the same silver from being paid twice.
        player.Earn(Goods.Silver(player[_FIN_PC_GAIN_TAX]));
        player[_FIN_PC_GAIN_TAX] = 0;
    }

    void Raise(Player player, Goods more)
    {
        var taxes = TaxesOf(world, player);
        player.Earn(taxes + more + Goods.Gold(world.State.GlobalValues[_FIN_GLOVAR_GOLD_AMOUNT]));
        // The master's share is reckoned from the tax silver alone, without the fame or gold
        // earned above.
        Vassalage.Share(player, taxes[_FIN_PC_SILVER]);
    }

    /// <summary>
    /// Only calculates and changes nothing, so Presents can use it to size gifts and Vassalage to
    /// credit the masters of offline vassals.
    /// </summary>
    internal static Goods TaxesOf(World world, Player player)
    {
        var people = Taxes.People(player.BuildingLevel, Math.Max(0, player[_FIN_PC_CIVILIAN_PRO]));
        // Without a matching country, or with a country that has no record, this part of the
        // percentage is 0.
        var ofCountry = world.State.Countries.GetValueOrDefault(player[_FIN_PC_COUNTRY])?[_FIN_COUNTRY_SILVERBUF] ?? 0;
        var percent = Taxes.Percent(player.BuildingLevel(AccountHall_BID), player[_FIN_PC_TAX_PRO], world.State.GlobalValues[_FIN_GLOVAR_TAX_PLUSPRO], ofCountry);
        return Goods.Silver(Taxes.Amount(people, percent));
    }
}
