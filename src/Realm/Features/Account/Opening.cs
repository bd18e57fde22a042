/*
 * Settles the lord through Founding and confirms this to his client, but only while his
 * _FIN_PC_TPHASE is 0; otherwise nothing happens.
 */
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Lets a new player skip the first battles.</summary>
sealed class Opening(World world)
{
    [Request(PCCOMMAND_CG_SKIP_DEPUTY_PAR0)]
    void Skip(Player lord)
    {
        if (lord[_FIN_PC_TPHASE] != 0)
            return;
        new Founding(world).Settle(lord);
        lord.Command(PCCOMMAND_GC_COMPLETE_SKIP_DEPUTY_PAR0);
    }
}
