using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What helps a lord for a while: it adds to one of his values, and takes that back when its time is over.</summary>
sealed class Buffs(World world)
{
    /// <summary>Clients count what is left from the moment at which they came in.</summary>
    [OnEnter]
    void Tell(Player player)
    {
        End(world, player);
        foreach (var (buff, end) in player.BuffEnds)
            player.Buffs[buff][ENUMLIST._FIN_PBUF_LTIME] = (long)(end - world.Now).TotalSeconds;
    }

    public static void Begin(World world, Player player, long buff)
    {
        var end = world.Now.AddMinutes(world.Cell("PBuff", "PBUF_MINUTE", buff));
        if (player.BuffEnds.TryAdd(buff, end))
            Help(world, player, buff, 1);
        player.BuffEnds[buff] = end;
        player.Buffs[buff] = new Record { [ENUMLIST._FIN_PBUF_ID] = buff };
    }

    /// <summary>Ends those whose time is over.</summary>
    public static void End(World world, Player player)
    {
        foreach (var buff in player.BuffEnds.Where(one => one.Value <= world.Now).Select(one => one.Key).ToList())
        {
            player.BuffEnds.Remove(buff);
            player.Buffs.Remove(buff);
            Help(world, player, buff, -1);
            player.Command(PacketCommandID.PCCOMMAND_GC_DELETED_PLAYERBUF_PAR1, buff);
        }
    }

    /// <summary>Adds what a buff brings to the value that it helps, or with the sign -1 takes it back.</summary>
    public static void Help(World world, Player player, long buff, int sign) =>
        player[world.Cell("PBuff", "PBUFF_VAR1", buff)] += sign * world.Cell("PBuff", "PBUFF_VALUE1", buff);
}
