using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The bell beside the things on the lower bar, in the yard of the player's own guild.</summary>
public sealed partial class GUIManager
{
    static void ButtonClicked_6013_BTN_CallRaid() => CSGameConnector.Instance.SendSerialized(PacketCommandID.PCCOMMAND_CG_SUMMON_RAID_INGUILDAGIT_PAR0);
}
