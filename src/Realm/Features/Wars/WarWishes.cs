using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Whether a player joins each war automatically. His client does that, because it knows whether he is busy.</summary>
sealed class WarWishes
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_CWAR_FREEWAR_AUTO_PAR1)]
    static void Remember(Player lord, long joins) => lord[ENUMLIST._FIN_PC_AUTO_CWAR_FREEWAR_OPTION] = joins != 0 ? 1 : 0;
}
