using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Buffs: each adds to one of the player's values, and takes that back when its time is over.</summary>
sealed class Buffs(World world)
{
    public const string Over = "BuffOver";

    /// <summary>Sends the remaining seconds of all buffs. Clients count them from the login on.</summary>
    [OnEnter]
    void Tell(Player player)
    {
        foreach (var (buff, record) in player.Buffs)
        {
            if (world.When(Over, player.Id, buff) is { } end)
                record[ENUMLIST._FIN_PBUF_LTIME] = player.SecondsUntil(end);
        }
    }

    /// <summary>Begins a buff. If it is already active, it lasts longer.</summary>
    public static void Begin(World world, Player player, long buff)
    {
        var end = (world.When(Over, player.Id, buff) ?? world.Now).AddMinutes(world.Cell("PBuff", "PBUF_MINUTE", buff));
        player.Buffs[buff] = new Record { [ENUMLIST._FIN_PBUF_LTIME] = player.SecondsUntil(end) };
        Count(world, player, buff);
        world.At(end, Over, player.Id, buff);
        if (world.Cell("PBuff", "PBUFF_VAR1", buff) == ENUMLIST._FIN_PC_LAST_DEFTIME)
            player.LeaveInPeaceUntil(end);
    }

    /// <summary>Ends an active buff before its time.</summary>
    public static void End(World world, Player player, long buff)
    {
        if (!player.Buffs.Remove(buff))
            return;
        Count(world, player, buff);
        world.Cancel(Over, player.Id, buff);
    }

    /// <summary>Updates the player's value for a buff: takes back what the buff had added, and adds its current bonus.</summary>
    public static void Count(World world, Player player, long buff)
    {
        var before = player.Bonuses.GetValueOrDefault(buff);
        var now = player.HasBuff(buff) ? BonusOf(world, buff) : default;
        if (now == before)
            return;
        Plots.BringIn(world, player);
        player[before.Value] -= before.Amount;
        player[now.Value] += now.Amount;
        if (now == default)
            player.Bonuses.Remove(buff);
        else
            player.Bonuses[buff] = now;
        // Only the limit of soldiers is stored with each commander; other bonuses are read when they are used.
        foreach (var commander in ENUMLIST._FIN_PC_PLUS_MAX_FORCE == before.Value || ENUMLIST._FIN_PC_PLUS_MAX_FORCE == now.Value ? player.Commanders.Values.ToList() : [])
            world.Supply.Count(player, commander);
    }

    /// <summary>Updates the player's values for all buffs that he has or had.</summary>
    public static void CountAll(World world, Player player)
    {
        foreach (var buff in player.Buffs.Keys.Union(player.Bonuses.Keys).ToList())
            Count(world, player, buff);
    }

    public static Bonus BonusOf(World world, long buff) => new(world.Cell("PBuff", "PBUFF_VAR1", buff), world.Cell("PBuff", "PBUFF_VALUE1", buff));

    [OnTime(Over)]
    void End(Player player, long buff)
    {
        if (!player.Buffs.ContainsKey(buff))
            return;
        End(world, player, buff);
        if (world.Rows("Item").FirstOrDefault(item => world.Cell("Item", "ITEM_PBUF", item) == buff) is > 0 and var used)
            player.Write("CHATLOG_ItemBuff_End", used);
    }
}

/// <summary>The amount that a buff adds, and the var of the player to which it does.</summary>
readonly record struct Bonus(long Value, long Amount);

sealed partial class Player
{
    /// <summary>What each buff has added. The table may have changed since.</summary>
    public KeptMap<long, Bonus> Bonuses { get; } = [];
}
