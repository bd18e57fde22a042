using Larkon.Client;
using Larkon.Shared;

namespace ZPGUIManager;

/// <summary>Where the player's army was too weak. Whoever goes back there just as weak would lose again.</summary>
sealed class LastDefeat : IAccountState
{
    const double MuchStronger = 1.05;

    long position, power, day;

    static LastDefeat Instance => Singleton<LastDefeat>.Instance;

    /// <summary>The position, until the army has become stronger or another day has come; else 0.</summary>
    public static long Position => Instance is var last && last.day == Today && Power < last.power * MuchStronger ? last.position : 0;

    static long Power => CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_ATTACK_POWER);

    static long Today => GlobalInfo.Instance.GetCount(ENUMLIST._FIN_GLO_DAYPASSED_TURN);

    public static void Learn(long position, bool isWon)
    {
        if (!isWon)
            (Instance.position, Instance.power, Instance.day) = (position, Power, Today);
        else if (position == Instance.position)
            Instance.position = 0;
    }
}
