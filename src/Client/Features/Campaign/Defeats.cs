using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Where the player's army was too weak. Whoever goes back there just as weak would lose again, also on the next day; but a bad day at a position that
/// he has won before is forgotten then.
/// </summary>
sealed class Defeats
{
    const double Stronger = 1.05, MuchStronger = 1.15;

    /// <summary>So many defeats tell enough. Battles between equals are won now and then: whoever was close to it may try more often.</summary>
    const int Enough = 2, EnoughClose = 5;

    /// <summary>How strong the army was at each position, how often it has lost there since, and whether the last defeat was a narrow one.</summary>
    readonly Dictionary<long, (long Power, int Times, bool IsClose)> powers = [];

    /// <summary>How strong the army was, and on which day, when nobody was left whom it could beat.</summary>
    (long Day, long Power) end;

    long day, told = -1;

    /// <summary>Those of the lord who plays. He still knows of them after a new login.</summary>
    static Defeats Own => Singleton<Dictionary<long, Defeats>>.Instance is var all && all.TryGetValue(CSPlayer.Instance.AID, out var own)
        ? own
        : all[CSPlayer.Instance.AID] = new();

    static Dictionary<long, (long Power, int Times, bool IsClose)> Powers
    {
        get
        {
            var defeats = Own;
            if (defeats.day != Today)
            {
                foreach (var (position, then) in defeats.powers.ToList())
                {
                    if (IsWon(position))
                        defeats.powers.Remove(position);
                    else
                        defeats.powers[position] = then with { Times = Math.Min(then.Times, Enough - 1) }; // one more try
                }
            }
            defeats.day = Today;
            return defeats.powers;
        }
    }

    static bool IsWon(long position) =>
        CSPlayer.Instance.GetPlayerInfo(0).IsClearTroopsPos(GUIManager.Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position), position);

    static long Power => CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_CURRENT_POWER);

    /// <summary>Whether there is a reason to become stronger.</summary>
    public static bool Hurt => Powers.Keys.Any(IsTooStrong);

    /// <summary>Until the army has become stronger: a little after a narrow defeat, or one that has cost nothing, and more after a clear one.</summary>
    public static bool IsTooStrong(long position) => Powers.TryGetValue(position, out var then)
        && Power < then.Power * (then.IsClose || IsFree ? Stronger : MuchStronger);

    /// <summary>The soldiers of a young lord cost nothing.</summary>
    static bool IsFree => CSPlayer.Instance.Level < BarracksRules.FirstLevel;

    /// <summary>Whether another try would only cost soldiers.</summary>
    public static bool IsHopeless(long position) => !IsFree && IsTooStrong(position)
        && Powers[position] is var (_, times, isClose) && times >= (isClose ? EnoughClose : Enough);

    /// <summary>Whether all on the road who can be beaten have been beaten today. Whoever has become stronger may try again.</summary>
    public static bool IsDone => Own.end is var (day, power) && day == Today && Power < power * Stronger;

    static long Today => GlobalInfo.Instance.GetCount(ENUMLIST._FIN_GLO_DAYPASSED_TURN);

    /// <summary>Nobody is left on the road whom the army can beat. Its lord hears so once a day, and goes home.</summary>
    public static void Rest()
    {
        var defeats = Own;
        if (defeats.told != Today)
            MsgSystem.OnMsg(Pastimes.AreLeft ? "NSYS_NOBODY_ON_THE_ROAD" : "NSYS_NOBODY_TO_BEAT");
        (defeats.told, defeats.end) = (Today, (Today, Power));
    }

    /// <summary>Whoever asks for victories doesn't mind against whom.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACCEPTED_QUEST_PAR1)]
    static void LookAgain(long quest)
    {
        if (MissionRules.Goal(GUIManager.Data.Tables, quest) is { Deed: Deed.WinBattle })
            Own.end = default;
    }

    /// <param name="position">0 where lords have fought each other: that says nothing about the road.</param>
    public static void Learn(long position, bool isWon, bool isClose = false)
    {
        if (isWon)
            Powers.Remove(position);
        else if (position > 0)
            Powers[position] = (Power, IsTooStrong(position) ? Powers[position].Times + 1 : 1, isClose);
    }
}
