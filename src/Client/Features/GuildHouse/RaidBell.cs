using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The bell beside the things on the lower bar, in the yard of the player's own guild.</summary>
sealed class RaidBell : WindowCode<RaidBell>
{
    /// <summary>Everybody hears it, and it takes tokens: the realm names the price first.</summary>
    static void ButtonClicked_6013_BTN_CallRaid() =>
        CSGameConnector.Instance.SendSerialized(PacketCommandID.PCCOMMAND_CG_SUMMON_RAID_INGUILDAGIT_PAR0);

    [DialogAnswer("SYS_Raid_Ring")]
    static void CallRaid(long tokens) => CSGameConnector.Instance.SendSerialized(PacketCommandID.PCCOMMAND_CG_SUMMON_RAID_INGUILDAGIT_PAR0, tokens);
}
