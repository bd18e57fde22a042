using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Whether a lord joins each war as soon as it begins. His client does that, since it knows what he is busy with.</summary>
sealed class WarWishes
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_CWAR_FREEWAR_AUTO_PAR1)]
    static void Remember(Player lord, long joins) => lord[ENUMLIST._FIN_PC_AUTO_CWAR_FREEWAR_OPTION] = joins != 0 ? 1 : 0;
}
