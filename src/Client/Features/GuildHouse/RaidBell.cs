using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The button on the lower bar that calls a boss into the yard of the player's own guild.</summary>
sealed class RaidBell : WindowCode<RaidBell>
{
    /// <summary>Asks the realm for the price in tokens. It answers with the question below.</summary>
    static void ButtonClicked_6013_BTN_CallRaid() =>
        CSGameConnector.Instance.SendSerialized(PacketCommandID.PCCOMMAND_CG_SUMMON_RAID_INGUILDAGIT_PAR0);

    [DialogAnswer("SYS_Raid_Ring")]
    static void CallRaid(long tokens) => CSGameConnector.Instance.SendSerialized(PacketCommandID.PCCOMMAND_CG_SUMMON_RAID_INGUILDAGIT_PAR0, tokens);
}
