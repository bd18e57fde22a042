using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Remembers where the player's army was too weak, so that he isn't led there again before it is stronger. On the next day, positions that he had won before
/// are forgotten.
/// </summary>
sealed class Defeats
{
    const double Stronger = 1.05, MuchStronger = 1.15;

    /// <summary>After this many defeats another attack is hopeless. Narrow defeats count less, because such a battle is won now and then.</summary>
    const int Enough = 2, EnoughClose = 5;

    /// <summary>For each position: the power of the army at the last defeat, the number of defeats, and whether the last one was narrow.</summary>
    readonly Dictionary<long, (long Power, int Times, bool IsClose)> powers = [];

    /// <summary>The day on which nobody was left whom the army could beat, and its power then.</summary>
    (long Day, long Power) lastDone;

    long day, toldDay = -1;

    /// <summary>The defeats of the current player. They are kept when he logs in again.</summary>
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
                foreach (var (position, last) in defeats.powers.ToList())
                {
                    if (IsWon(position))
                        defeats.powers.Remove(position);
                    else
                        defeats.powers[position] = last with { Times = Math.Min(last.Times, Enough - 1) }; // allows one more attack
                }
            }
            defeats.day = Today;
            return defeats.powers;
        }
    }

    static bool IsWon(long position) =>
        CSPlayer.Instance.GetPlayerInfo(0).IsClearTroopsPos(GUIManager.Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position), position);

    static long Power => CSPlayer.Instance.Amount(ENUMLIST._FIN_PC_CURRENT_POWER);

    /// <summary>Whether the army was too weak somewhere, and has not become stronger since.</summary>
    public static bool Hurt => Powers.Keys.Any(IsTooStrong);

    /// <summary>
    /// Whether the army must become stronger before it attacks again: slightly after a narrow defeat or one that cost nothing, otherwise more.
    /// </summary>
    public static bool IsTooStrong(long position) => Powers.TryGetValue(position, out var last)
        && Power < last.Power * (last.IsClose || AreSoldiersFree ? Stronger : MuchStronger);

    /// <summary>Whether the player still gets soldiers for free.</summary>
    static bool AreSoldiersFree => CSPlayer.Instance.Level < BarracksRules.FirstLevel;

    /// <summary>Whether another attack would only cost soldiers.</summary>
    public static bool IsHopeless(long position) => !AreSoldiersFree && IsTooStrong(position)
        && Powers[position] is var (_, times, isClose) && times >= (isClose ? EnoughClose : Enough);

    /// <summary>Whether nobody is left today whom the army can beat. If it has become stronger since, the player can try again.</summary>
    public static bool IsDone => Own.lastDone is var (day, power) && day == Today && Power < power * Stronger;

    static long Today => GlobalInfo.Instance.GetCount(ENUMLIST._FIN_GLO_DAYPASSED_TURN);

    /// <summary>Remembers that nobody is left whom the army can beat, and tells the player once a day.</summary>
    public static void Rest()
    {
        var defeats = Own;
        if (defeats.toldDay != Today)
            MsgSystem.OnMsg(Pastimes.AreLeft ? "NSYS_NOBODY_ON_THE_ROAD" : "NSYS_NOBODY_TO_BEAT");
        (defeats.toldDay, defeats.lastDone) = (Today, (Today, Power));
    }

    /// <summary>Forgets that nobody is left whom the army can beat, if a new mission asks for a victory over any opponent.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACCEPTED_QUEST_PAR1)]
    static void LookAgain(long quest)
    {
        if (MissionRules.Goal(GUIManager.Data.Tables, quest) is { Deed: Deed.WinBattle })
            Own.lastDone = default;
    }

    /// <param name="position">0 for a battle between players, which is ignored.</param>
    public static void Learn(long position, bool isWon, bool isClose = false)
    {
        if (isWon)
            Powers.Remove(position);
        else if (position > 0)
            Powers[position] = (Power, IsTooStrong(position) ? Powers[position].Times + 1 : 1, isClose);
    }
}
