using Larkon.Shared;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Realm;

/// <summary>The wheels of a guild's house. The guild gets the reward at the beginning of a turn, so that it isn't lost if the player leaves.</summary>
static class HouseWheels
{
    const int SecondsOfTurn = 3;

    public static void Turn(Player lord)
    {
        if (GuildYard.HouseOf(lord) is not { } guild || !guild.IsOpen(GUILDAGIT_ROULLET_BLDG) || !lord.Pay(Goods.Thing(WheelRules.Token)))
        {
            HouseWork.TellTurn(lord, 0, Sentinel.ErrorValue, Sentinel.ErrorValue);
            return;
        }
        var world = lord.World;
        var (goods, luck) = (world.Random.Next(WheelRules.Goods.Length), world.Random.Draw(WheelRules.Luck.Index().Select(one => (one.Index, one.Item.Chance))));
        var (store, amount) = WheelRules.Goods[goods];
        amount *= WheelRules.Luck[luck].Times * guild.LevelOf(GUILDAGIT_MAIN_BLDG);
        guild[store] += amount;
        HouseWork.TellTurn(lord, SecondsOfTurn);
        world.At(world.Now.AddSeconds(SecondsOfTurn), () =>
        {
            lord.Message("USERLOG_GaRoulette_GetLog", lord.Id, goods, amount);
            HouseWork.TellTurn(lord, 0, goods, luck);
        });
    }
}
