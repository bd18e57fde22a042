/*
 * Turns actions on commanders, items and formations into commands for the game server. Nearly all
 * go through Request, which adds the player's AID and passes the numbers on in the given order.
 * None of the methods changes local data or waits for an answer. RequestUseCamp sends only
 * variables, and RequestOtherDataInfo addresses another account.
 */
namespace Larkon.Client;

/// <summary>Requests about commanders, their items and formations.</summary>
public sealed partial class CSGameConnector
{
    /// <summary>
    /// The commander goes first on the wire although the item is the first parameter here. As all
    /// three are long, the compiler wouldn't notice a swap.
    /// </summary>
    public void RequestEquipItem(long itemID, long commanderID, long itemIndex) =>
        Request(PacketCommandID.PCCOMMAND_CG_EQUIPITEM_PAR3, commanderID, itemID, itemIndex);

    /// <summary>
    /// Uses the same order as RequestEquipItem: commander, item, index.
    /// </summary>
    public void RequestUnEquipItem(long itemID, long commanderID, long wantedIndex) =>
        Request(PacketCommandID.PCCOMMAND_CG_UNEQUIPTEM_PAR3, commanderID, itemID, wantedIndex);

    /// <summary>
    /// The skill is sent before the enemy, the reverse of the parameters.
    /// </summary>
    public void RequestUseSkill(long enemyID, long skillID) => Request(PacketCommandID.PCCOMMAND_CG_USESKILL_PAR2, skillID, enemyID);

    /// <summary>
    /// The flag travels as a number: 1 for true, 0 for false.
    /// </summary>
    public void SendToggleEntrust(bool flag) => Request(PacketCommandID.PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1, flag ? 1 : 0);

    public void RequestConfirmCMDPOS(long index, long commanderID, long formationID) =>
        Request(PacketCommandID.PCCOMMAND_CG_REQ_CONFIRM_CMDPOS_PAR3, index, commanderID, formationID);

    public void RequestUseDispositionOffense(long formationID) =>
        Request(PacketCommandID.PCCOMMAND_CG_SET_DEFAULT_FORMATION_PAR1, formationID);

    public void RequestUseDispositionDefense(long formationID) =>
        Request(PacketCommandID.PCCOMMAND_CG_SET_DEFAULT_DEFENCE_FORMATION_PAR1, formationID);

    public void RequestChangeLeaderCMD(long commanderID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_LEADERCMD_PAR1, commanderID);

    public void RequestEntChangeOption(long commanderID, long varID, long option) =>
        Request(PacketCommandID.PCCOMMAND_CG_CMDSKILL_ENT_OPTION_PAR3, commanderID, varID, option);

    /// <summary>Sends the commander and formation for the next command, which has to be sent separately.</summary>
    public void RequestUseCamp(long commanderID, long formationID)
    {
        // Both variables are stored under the player's AID, the commander in the first and the
        // formation in the second. They must be sent before the command that uses them, and
        // another call overwrites the same two variables.
        SendVarOne(VarTypeDef.VTD_LOCALVAR_1, commanderID, VarOwnerType.DataVarValueList, CSPlayer.Instance.AID);
        SendVarOne(VarTypeDef.VTD_LOCALVAR_2, formationID, VarOwnerType.DataVarValueList, CSPlayer.Instance.AID);
    }

    public void RequestPackingItem(long itemID, long itemIndex) =>
        Request(PacketCommandID.PCCOMMAND_CG_INIT_MYITEM_PAR2, itemID, itemIndex);

    public void RequestUnPackingItem(long itemID, long itemIndex) =>
        Request(PacketCommandID.PCCOMMAND_CG_SET_MYITEM_PAR2, itemID, itemIndex);

    public void RequestPackingCommander(long commanderID) => Request(PacketCommandID.PCCOMMAND_CG_INIT_MYCMD_PAR1, commanderID);

    public void RequestUnPackingCommander(long commanderID) => Request(PacketCommandID.PCCOMMAND_CG_SET_MYCMD_PAR1, commanderID);

    public void RequestUserInfo(long userAID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_USERINFO_PAR1, userAID);

    /// <summary>Requests data of another player: a commander (1), an item (2) or everything (3).</summary>
    public void RequestOtherDataInfo(long accountID, long parameterID, long type)
    {
        // Any other type sends nothing, and the caller isn't told.
        switch (type)
        {
            case 1:
                // The other account stands where Request would put the player's own AID, and is
                // repeated as the first parameter. For account 500 and commander 7 the command is
                // sent for 500 with the numbers 500 and 7.
                SendCommand(PacketCommandID.PCCOMMAND_CG_REQUEST_OTHER_CMDINFO_PAR2, accountID, accountID, parameterID);
                break;
            case 2:
                SendCommand(PacketCommandID.PCCOMMAND_CG_REQUEST_OTHER_ITEMINFO_PAR2, accountID, accountID, parameterID);
                break;
            case 3:
                // Everything is requested here, so parameterID is ignored.
                SendCommand(PacketCommandID.PCCOMMAND_CG_REQUEST_OTHER_PLAYERINFO_PAR1, accountID, accountID);
                break;
        }
    }
}
