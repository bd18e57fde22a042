using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Foremen: each gallery of the mine has one. A player with full reputation there can call him out, and his whole guild can fight him.</summary>
sealed class Foremen(World world)
{
    [Request(PCCOMMAND_CG_SUMMON_RAID_BIN_VAR1)]
    void Call(Player lord, long gallery)
    {
        if (lord.Field?.Aim is not MineFloor { HasHornStone: true } floor || floor.Gallery != gallery || !Trust.IsFull(lord, gallery))
            return;
        var guild = GuildAgainst(lord, gallery);
        if (guild is null)
            lord.Message("TEXTBOX_FOREMAN_GUILD");
        else if (Find(world, gallery, guild.Value) is not null)
            lord.Message("TEXTBOX_DUNGEON_ALREADY_SUMMONED");
        else
        {
            Trust.Spend(lord, gallery);
            floor.Show(Raids.Call(lord, PositionOf(world, gallery), guild.Value));
            lord.Serialized(PCCOMMAND_GC_UPDATE_HUD_BIN_VAR0);
        }
    }

    /// <summary>The current raids against the foreman of a gallery, each of another guild.</summary>
    public static IEnumerable<Raid> In(World world, long gallery) =>
        PositionOf(world, gallery) is var position ? world.State.Raids.Values.Where(raid => raid.End == RaidEnd.None && raid.Position == position) : [];

    /// <summary>Whether the player can call out the foreman. If he can't, clients tell him why at the horn stone.</summary>
    public static bool CanCall(Player lord, long gallery) => GuildAgainst(lord, gallery) is not null;

    static Raid? Find(World world, long gallery, long guild) => In(world, gallery).FirstOrDefault(raid => raid.Guild == guild);

    /// <summary>The id of the guild that fights the foreman; null if the player has none. At the bottom of the mine it is everybody.</summary>
    static long? GuildAgainst(Player lord, long gallery) => gallery == MineRules.Bottom ? Aim.Everybody : Raids.GuildOf(lord) is > 0 and var guild ? guild : null;

    static long PositionOf(World world, long gallery)
    {
        var nation = world.Rows("Nation")
            .First(row => world.Cell("Nation", "NAT_INDEX", row) == gallery && world.Cell("Nation", "NAT_TYPE", row) == MineRules.ForemansFloor);
        return MineFloor.PeopleOf(world, nation).First();
    }
}

/// <summary>An attack on a foreman. It costs orders of the mine.</summary>
sealed class ForemanBattle(Player lord, Raid raid) : RaidBattle(lord, raid)
{
    long Orders => Lord.World.Cell("TroopsPosition", "TPOS_NEED_ORDER", Position);

    public override bool MayBegin => MineOrders.Of(Lord) >= Orders;

    /// <summary>Takes the orders for the attack, unless the raid ended during the battle.</summary>
    public override void End(Battle battle)
    {
        var cost = IsInTime ? Orders : 0;
        base.End(battle);
        MineOrders.Add(Lord, -cost);
    }
}
