using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Ends a waiting time at once for gold, after a question.</summary>
sealed class GoldUse : WindowCode<GoldUse>
{
    const long RestOfArmy = 31;

    /// <summary>Asks whether the player pays for the rest of a waiting time.</summary>
    public static void Make5130_WIN_GoldUse(long command)
    {
        if (PriceOfWaiting(command)[_FIN_PC_GOLD] is > 0 and var gold)
            MsgSystem.Ask("NSYS_INIT_COOLTIME_USINGGOLD", [command], gold);
    }

    /// <summary>The price for ending a waiting time now; none if this isn't for sale.</summary>
    public static Goods PriceOfWaiting(long command) =>
        Player.MyNation?.UserCommands[command] is { } work && Data.GetCSVIntData("TimeLine", "TIME_COST_PER1GOLD", command) is >= 1 and var perGold
            ? Goods.Gold(Waiting.Gold(work.LeftTimeSec, perGold))
            : Goods.None;

    [DialogAnswer("NSYS_INIT_COOLTIME_USINGGOLD")]
    static void EndCoolTime(long command)
    {
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_INIT_USERCOMMAND_PAR1, command);
        Player.CheckSpecialQuestComplete(Deed.EndWork);
    }

    /// <summary>Ends the rest of the army after a battle, which some servers require.</summary>
    [DialogAnswer("NSYS_COOLTIME_MILITARY")]
    static void EndRestOfArmy() => EndCoolTime(RestOfArmy);
}
