/*
 * Raises a lord's troop count in three ways. CallUp and Refill stop at what Missing returns and
 * take their price before they add soldiers. Muster costs nothing, but uses up one of the day's
 * musters and starts a pause on MusterLine.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Soldiers for the barracks: for food, for gold, or from a muster, which is free.</summary>
sealed class Barracks(World world)
{
    const long MusterLine = SELFCALLUP_TimeLine_UNIQUEID + 1;

    [OnNewDay]
    static void BeginDay(Player lord) => lord[_FIN_PC_SELF_CALL_UP_LEFT] = BarracksRules.MustersPerDay;

    [Request(PCCOMMAND_CG_REQUEST_CALLUP_PAR1)]
    void CallUp(Player lord, long soldiers)
    {
        // Payment is the last condition, so a refused number of soldiers costs nothing.
        if (soldiers < 1 || soldiers > Missing(lord) || !lord.Pay(Goods.Food(BarracksRules.Food(soldiers, lord[_FIN_PC_REFORCE_PRO]))))
            return;
        lord[_FIN_PC_TROOPS] += soldiers;
        world.Happened(lord, Deed.CallUpSoldiers, amount: soldiers);
    }

    [Request(PCCOMMAND_CG_REQUEST_SELF_CALLUP)]
    void Muster(Player lord)
    {
        if ((lord.Field?.Aim is MineFloor ? "NSYS_NO_RAISEARMY" : BarracksRules.WhyNoMuster(world.Tables, lord, lord.IsResting(MusterLine))) is { } refusal)
        {
            lord.Message(refusal);
            return;
        }
        // The message reports the difference in troops, which is what Earn really added, not what
        // the rules offered.
        var before = lord[_FIN_PC_TROOPS];
        lord[_FIN_PC_SELF_CALL_UP_LEFT]--;
        lord.Earn(Goods.Of(_FIN_PC_TROOPS, BarracksRules.Muster(lord.BuildingLevel(CallUPBuildingID))));
        lord.Rest(MusterLine, lord.EndOf(MusterLine));
        lord.Message("TEXTBOX_Muster", lord[_FIN_PC_TROOPS] - before);
    }

    /// <summary>Fills the barracks, or as much of them as the player can pay.</summary>
    [Request(PCCOMMAND_CG_REQUSET_REFILL_SOLDIER)]
    void Refill(Player lord)
    {
        var missing = Missing(lord);
        // Gold and silver cheques count together as the lord's means, which limit the price.
        var gold = BarracksRules.GoldForRefill(missing, lord[_FIN_PC_GOLD] + lord[_FIN_PC_SILVERCHECK]);
        if (missing < 1 || gold < 1 || !lord.Pay(Goods.Gold(gold)))
            return;
        // The last gold may buy more than is missing: if one gold brought 10 soldiers, 3 gold
        // would pay for 30, but only 25 join if 25 are missing.
        lord[_FIN_PC_TROOPS] += Math.Min(missing, gold * BarracksRules.SoldiersPerGold);
        world.Happened(lord, Deed.RefillBarracks);
    }

    long Missing(Player lord) => BarracksRules.Missing(world.Tables, lord);
}
