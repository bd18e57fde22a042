/*
 * Writes the server's master and vassal messages into the PlayerInfoManager of the account named
 * first.
 */
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Receives the masters and vassals of accounts.</summary>
static class Vassals
{
    /// <summary>
    /// A master of 0 means none.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_MASTER_PAR2)]
    static void Master(long account, long master) => CSPlayer.Instance.GetPlayerInfo(account).MasterAID = master;

    /// <summary>
    /// For a known vassal, gainedTax replaces the stored total and the list order stays.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_COURTIER_PAR3)]
    static void Courtier(long account, long courtier, long gainedTax) => CSPlayer.Instance.GetPlayerInfo(account).AddCourtier(courtier, gainedTax);

    /// <summary>
    /// An unlisted courtier changes nothing.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_DELETECOURTIER_PAR2)]
    static void Released(long account, long courtier) => CSPlayer.Instance.GetPlayerInfo(account).DeleteCourtier(courtier);
}
