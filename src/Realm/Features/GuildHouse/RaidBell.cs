using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The bell in the yard of a guild's house. It calls a strong enemy, whom all members of the guild fight there.</summary>
sealed class RaidBell(World world)
{
    const string Prices = "RaidSummon", Positions = "TroopsPosition";

    /// <param name="answer">The number of tokens that the player has agreed to; empty before he has been told the price.</param>
    [Request(PCCOMMAND_CG_SUMMON_RAID_INGUILDAGIT_PAR0)]
    void Ring(Player lord, byte[] answer)
    {
        if (GuildYard.HouseOf(lord) is not { } guild)
            return;
        if (StandingBefore(guild) is not null)
        {
            lord.Message("TEXTBOX_Raid_Stands");
            return;
        }
        var next = PeopleOf(world).MinBy(position => Raids.Last(world, position, guild.Id)?.Called ?? DateTime.MinValue);
        var price = PriceOf(Raids.LevelOf(world, next, guild.Id));
        if (lord.CountOf(WheelRules.Token) < price)
            lord.Message("TEXTBOX_Raid_Tokens", price);
        else if (answer.Length == 0 || new CInputBuffer(answer).ReadVarint64() < price)
            lord.Message("SYS_Raid_Ring", price, lord.CountOf(WheelRules.Token), about: price);
        else if (lord.Pay(Goods.Thing(WheelRules.Token, price)))
            Show(Raids.Call(lord, next, guild.Id), guild.Yard!);
    }

    /// <summary>Shows an enemy who was called earlier, when the first member enters the yard.</summary>
    public static void Build(Guild guild, Field yard)
    {
        if (StandingBefore(guild) is { } raid)
            Show(raid, yard);
    }

    public static void Close(Guild guild, Field yard) => StandingBefore(guild)?.Hide(yard);

    /// <summary>
    /// Attacks the enemy before the house, which several members can do at the same time. If it isn't possible, the answer ends automatic attacks.
    /// </summary>
    public static void Attack(Player lord, FieldTroop thing)
    {
        if (GuildYard.HouseOf(lord) is not { } guild || StandingBefore(guild) is not { } raid || raid.Shown != thing.Record
            || !BattleRoom.Open(new BellBattle(lord, raid)))
            lord.Serialized(PCCOMMAND_GC_FAILED_ATTACK_RAID_VAR0);
    }

    static void Show(Raid raid, Field yard)
    {
        var world = yard.Aim.World;
        raid.Show(yard, new Vector2(world.Cell(Positions, "TPOS_POS_X", raid.Position), world.Cell(Positions, "TPOS_POS_Y", raid.Position)));
    }

    static Raid? StandingBefore(Guild guild) => Raids.Standing(guild.World, guild.Id).FirstOrDefault(raid => PeopleOf(guild.World).Contains(raid.Position));

    static IEnumerable<long> PeopleOf(World world) =>
        world.Rows("Nation").Where(nation => world.Cell("Nation", "NAT_INDEX", nation) == RaidRules.CalledByBell)
            .SelectMany(nation => MineFloor.PeopleOf(world, nation));

    long PriceOf(long level) =>
        Cell("SUMMONTEM_COUNT", world.Rows(Prices).First(row => level >= Cell("ENEMYLV_FROM", row) && level <= Cell("ENEMYLV_TO", row)));

    long Cell(string column, long row) => world.Cell(Prices, "RAIDSUMMON_" + column, row);
}

/// <summary>An attack on an enemy who was called by the bell. It costs orders, as in the campaign.</summary>
sealed class BellBattle(Player lord, Raid raid) : RaidBattle(lord, raid)
{
    public override Goods Price { get; } = Goods.Orders(RaidRules.OrdersAgainst(raid.Level));

    /// <summary>Gives back the orders if the raid ended during the battle.</summary>
    public override void End(Battle battle)
    {
        var refund = IsInTime ? Goods.None : Price;
        base.End(battle);
        Lord.Receive(refund);
    }
}
