/*
 * Creates the command queue on first access and gives it ProcessCommand, which passes a command's
 * parameters to the battle singletons.
 */
namespace Larkon.Client;

/// <summary>What the commands do that have waited for their time.</summary>
public sealed partial class CSPlayer
{
    public CMDQUEUE CMDQueue => field ??= new CMDQUEUE(ProcessCommand);

    static void ProcessCommand(CMDPARAM command)
    {
        // Any CMDID but the move ends in the deletion branch.
        if (command.CMDID == CMDID_TYPE.CMDID_UPDATEPOSITION_BATTLEICON)
            CSBattleObjectMgr.Instance.Battledata.UpdateBattleIconPosition(command.par1, command.par2, command.par3);
        else
            CSBattleObjectMgr.Instance.DeleteBattleStateIcon(command.par1);
    }
}
