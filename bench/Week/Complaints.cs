using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

/// <summary>Collects what would annoy a player who follows the game's guidance: each problem once, with the number of times.</summary>
sealed class Complaints(TestGame game)
{
    const double LongWait = 60;
    const int TooOften = 3;

    readonly Dictionary<string, int> heard = [];
    readonly Dictionary<long, int> defeats = [];

    /// <summary>The positions where the player was defeated too often in an evening without a victory.</summary>
    readonly Dictionary<(int Evening, long Position), (long Castle, int Times)> beaten = [];

    int evening;
    (long Silver, object Goods) before;
    long victories;

    static Nation Own => CSPlayer.Instance.MyNation!;

    /// <summary>Everything that silver can be spent on. If this is unchanged after paying, the silver was wasted.</summary>
    static object Goods => (Own.Buildings.Sum(one => one.Value.GetVarValue(_FIN_PC_BLD_LV)), Own.Items.Sum(one => one.ID), Own.CommanderCount, Own.UserCommands.Count(),
        Own.Commanders.Sum(one => one.Value.EquipedItems.Sum(worn => worn.ID + worn.GetCount(_FIN_ITEM_CUR_ENCHANT))), Of(_FIN_PC_TROOPS), Of(_FIN_PC_PUBLIC_OFFICE));

    /// <summary>Starts a new evening. Earlier defeats no longer count.</summary>
    public void Begin()
    {
        evening++;
        defeats.Clear();
    }

    public void Add(string complaint) => heard[complaint] = heard.GetValueOrDefault(complaint) + 1;

    /// <summary>Checks the player's state after each action.</summary>
    public void Look(ObedientLord lord)
    {
        if (lord.Idle > LongWait)
            Add($"Castle {ObedientLord.Castle}: waited more than a minute before {lord.Deed}");
        var now = (Silver: Of(_FIN_PC_SILVER), Goods);
        if (now.Silver < before.Silver && now.Goods.Equals(before.Goods))
            Add($"Castle {ObedientLord.Castle}: paid {before.Silver - now.Silver:N0} silver for nothing: {lord.Deed}");
        before = now;
        if (lord.Deed == ObedientLord.Battled && CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Scenario)
            Remember(lord.Fought);
    }

    void Remember(long position)
    {
        var won = game.Realm.Look(world => world.FindPlayer("Arden")!.Done.GetValueOrDefault((long)Deed.WinBattle));
        defeats[position] = won > victories ? 0 : defeats.GetValueOrDefault(position) + 1;
        victories = won;
        if (defeats[position] >= TooOften)
            beaten[(evening, position)] = (ObedientLord.Castle, defeats[position]);
    }

    public override string ToString() => string.Concat(heard.Select(one => $"{one.Key}{(one.Value > 1 ? $", {one.Value} times" : "")}\n")
        .Concat(beaten.Select(one => $"Castle {one.Value.Castle}: beaten {one.Value.Times} times on one evening by "
            + $"{CSVDataParser.Instance.GetKoreanName("TroopsPosition", "TPOS_STRING", one.Key.Position)}\n")));

    static long Of(long value) => CSPlayer.Instance.GetPlayerData(0, value);
}
