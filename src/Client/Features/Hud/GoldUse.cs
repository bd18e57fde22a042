using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Ends a work at once for gold, after a question.</summary>
public sealed partial class GUIManager
{
    /// <summary>The work that the player was asked about last.</summary>
    internal long lastSelectedCoolTimeCommand;

    /// <summary>Asks whether the player pays for what is left of a work.</summary>
    public void Make5130_WIN_GoldUse(long command)
    {
        if (Player.MyNation?.UserCommands[command] is not { } work || Data.GetCSVIntData("TimeLine", "TIME_COST_PER1GOLD", command) is not (>= 1 and var perGold))
            return;
        lastSelectedCoolTimeCommand = command;
        MsgSystem.OnMsg("NSYS_INIT_COOLTIME_USINGGOLD", Waiting.Gold(work.LeftTimeSec, perGold));
    }
}

file static class GoldUse
{
    const long WorkEndedForGold = 12001;

    [DialogAnswer("NSYS_INIT_COOLTIME_USINGGOLD")]
    static void EndCoolTime()
    {
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_INIT_USERCOMMAND_PAR1, Gui.lastSelectedCoolTimeCommand);
        Player.CheckSpecialQuestComplete(WorkEndedForGold);
    }
}
