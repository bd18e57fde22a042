using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A dungeon for a single player, who is ranked by his time.</summary>
sealed class Trial(World world, long row) : DungeonAim(world, row)
{
    protected override long CardsLeft => ENUMLIST._FIN_PC_PDUN_LEFTCOUNT;

    public override Ground Ground { get; } = new() { Ends = Ground.Screens(1, Expedition.Horizon, Expedition.Foreground) };

    /// <summary>Sends the time since the beginning, which the client then shows, also after a disconnection.</summary>
    public override void Greet(Player lord)
    {
        base.Greet(lord);
        lord.Command(PacketCommandID.PCCOMMAND_GC_PDUN_LEFTTIME, (long)(World.Now - Field.Began).TotalMilliseconds);
    }

    protected override void Reward(DungeonRewards rewards, long time)
    {
        base.Reward(rewards, time);
        foreach (var lord in Field.Lords)
            Trials.Remember(lord, Row, time);
    }
}
