/*
 * Runs the action behind each CMDPARAM message by switching on its CMDID. The number and text
 * parameters mean something different for each command, so a case and whoever fills the message
 * must agree on them. The class keeps no state and hands the work to the battle, window, network
 * and player objects.
 */
using ZPGUIManager;
using static Larkon.Client.CMDID_TYPE;

namespace Larkon.Client;

/// <summary>Carries out delayed commands when their time has come.</summary>
static class DelayedCommands
{
    [On<CMDPARAM>]
    static void ProcessCommand(CMDPARAM command)
    {
        // A command without a case here is passed over silently.
        switch (command.CMDID)
        {
            case CMDID_CALL_ESS:
                CSEventController.Instance.OpenESS(command.strPar1);
                break;
            case CMDID_REQUEST_NEXTATTACK:
                CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_NEXT_ATTACK);
                break;
            case CMDID_SET_SPECIALSTATE:
                // A number outside 0 to Dungeon becomes None, which takes the player back to the
                // map if he is in a special state.
                CSPlayer.Instance.SetSpecialState(command.par1 is >= 0 and <= (long)SPECIALSTATE.Dungeon ? (SPECIALSTATE)command.par1 : SPECIALSTATE.None);
                break;
            case CMDID_UPDATEPOSITION_BATTLEICON:
                CSBattleObjectMgr.Instance.Battledata.UpdateBattleIconPosition(command.par1, command.par2, command.par3);
                break;
            case CMDID_DELETEBATTLEOBJECT:
                CSBattleObjectMgr.Instance.OnDeleteBattleObject(command.par1);
                break;
            case CMDID_DELETEGUI:
                GUIManager.Instance.DeleteGUIObject(command.strPar1);
                break;
            case CMDID_RETURN_DEFAULT_ANI:
                // The object may be gone when the time comes; then nothing is played.
                if (CSCharacterObjectInfoManager.Instance.FindObjectInfo(command.strPar1) is { } thing)
                    thing.PlayAnim(thing.Rest);
                break;
            case CMDID_DELETE_BATTLE_STATEICON:
                CSBattleObjectMgr.Instance.DeleteBattleStateIcon(command.par1);
                break;
        }
    }
}
