using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Where the player's army was too weak. Whoever goes back there just as weak would lose again, also on the next day.</summary>
sealed class Defeats : IAccountState
{
    const double MuchStronger = 1.05;

    /// <summary>How strong the army was at each position.</summary>
    readonly Dictionary<long, long> powers = [];

    static Dictionary<long, long> Powers => Singleton<Defeats>.Instance.powers;

    static long Power => CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_CURRENT_POWER);

    /// <summary>Whether there is a reason to become stronger.</summary>
    public static bool Hurt => Powers.Keys.Any(IsTooStrong);

    /// <summary>Until the army has become stronger.</summary>
    public static bool IsTooStrong(long position) => Powers.TryGetValue(position, out var power) && Power < power * MuchStronger;

    public static void Learn(long position, bool isWon)
    {
        if (isWon)
            Powers.Remove(position);
        else
            Powers[position] = Power;
    }
}
