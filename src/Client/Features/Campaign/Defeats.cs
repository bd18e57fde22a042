using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Where the player's army was too weak today. Whoever goes back there just as weak would lose again.</summary>
sealed class Defeats : IAccountState
{
    const double MuchStronger = 1.05;

    /// <summary>How strong the army was at each position.</summary>
    readonly Dictionary<long, long> powers = [];

    long day;

    static Defeats Today
    {
        get
        {
            var (defeats, today) = (Singleton<Defeats>.Instance, GlobalInfo.Instance.GetCount(ENUMLIST._FIN_GLO_DAYPASSED_TURN));
            if (defeats.day != today)
                defeats.powers.Clear();
            defeats.day = today;
            return defeats;
        }
    }

    static long Power => CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_CURRENT_POWER);

    /// <summary>Whether there is a reason to become stronger.</summary>
    public static bool Hurt => Today.powers.Keys.Any(IsTooStrong);

    /// <summary>Until the army has become stronger, or another day has come.</summary>
    public static bool IsTooStrong(long position) => Today.powers.TryGetValue(position, out var power) && Power < power * MuchStronger;

    public static void Learn(long position, bool isWon)
    {
        if (isWon)
            Today.powers.Remove(position);
        else
            Today.powers[position] = Power;
    }
}
