using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Keeps how loud a player likes music and effects, in percent.</summary>
sealed class Volumes
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQUEST_SOUND_VOL_PAR2)]
    static void Keep(Player player, long music, long effects)
    {
        player[ENUMLIST._FIN_PC_OPTION_SOUND] = Math.Clamp(music, 0, 100);
        player[ENUMLIST._FIN_PC_OPTION_SOUND_EF] = Math.Clamp(effects, 0, 100);
    }
}
