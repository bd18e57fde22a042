using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What helps a lord for a while: it adds to one of his values, and takes that back when its time is over.</summary>
sealed class Buffs(World world)
{
    public const string Over = "BuffOver";

    /// <summary>Clients count what is left from the moment at which they came in.</summary>
    [OnEnter]
    void Tell(Player player)
    {
        foreach (var (buff, record) in player.Buffs)
        {
            if (world.When(Over, player.Id, buff) is { } end)
                record[ENUMLIST._FIN_PBUF_LTIME] = player.SecondsUntil(end);
        }
    }

    /// <summary>Lets a buff help. One that does already helps so much longer.</summary>
    public static void Begin(World world, Player player, long buff)
    {
        if (!player.Buffs.ContainsKey(buff))
            Help(world, player, buff, 1);
        var end = (world.When(Over, player.Id, buff) ?? world.Now).AddMinutes(world.Cell("PBuff", "PBUF_MINUTE", buff));
        player.Buffs[buff] = new Record { [ENUMLIST._FIN_PBUF_LTIME] = player.SecondsUntil(end) };
        world.At(end, Over, player.Id, buff);
        if (world.Cell("PBuff", "PBUFF_VAR1", buff) == ENUMLIST._FIN_PC_LAST_DEFTIME)
            player.LeaveInPeaceUntil(end);
    }

    /// <summary>Ends a buff before its time, if it helps him at all.</summary>
    public static void End(World world, Player player, long buff)
    {
        if (!player.Buffs.Remove(buff))
            return;
        Help(world, player, buff, -1);
        world.Cancel(Over, player.Id, buff);
    }

    /// <summary>Adds what a buff brings to the value that it helps, or with the sign -1 takes it back.</summary>
    public static void Help(World world, Player player, long buff, int sign)
    {
        Plots.BringIn(world, player);
        var helped = world.Cell("PBuff", "PBUFF_VAR1", buff);
        player[helped] += sign * world.Cell("PBuff", "PBUFF_VALUE1", buff);
        // Everything else is asked for when it counts.
        foreach (var commander in helped == ENUMLIST._FIN_PC_PLUS_MAX_FORCE ? player.Commanders.Values.ToList() : [])
            world.Supply.Count(player, commander);
    }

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
