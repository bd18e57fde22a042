using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Saves the volumes of music and effects that a player has chosen, in percent.</summary>
sealed class Volumes
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQUEST_SOUND_VOL_PAR2)]
    static void Keep(Player player, long music, long effects)
    {
        player[ENUMLIST._FIN_PC_OPTION_SOUND] = Math.Clamp(music, 0, 100);
        player[ENUMLIST._FIN_PC_OPTION_SOUND_EF] = Math.Clamp(effects, 0, 100);
    }
}
