using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>How far the player's commanders were when the last battle began, and what they have learned since.</summary>
sealed class LearnedInBattle : IAccountState
{
    readonly Dictionary<long, (long Level, long Experience)> before = [];

    static Dictionary<long, (long Level, long Experience)> Before => Singleton<LearnedInBattle>.Instance.before;

    [On<StateBegun>]
    static void Begin(StateBegun news)
    {
        if (news.State != SPECIALSTATE.TBattle)
            return;
        Before.Clear();
        foreach (var (_, commander) in GUIManager.Player.MyNation?.Commanders.AsEnumerable() ?? [])
            Before[commander.CMDID] = (commander.Level, commander.GetCount(_FIN_CUR_EXP));
    }

    /// <summary>What everybody has learned: the same for all, so the one who has learned most tells it.</summary>
    public static long Most => Before.Keys.Select(By).DefaultIfEmpty(0).Max();

    /// <summary>Whoever rises a level begins the next one with what is left over.</summary>
    static long By(long id)
    {
        if (GUIManager.Player.GetCommander(id) is not { } commander)
            return 0;
        var (level, learned) = (Before[id].Level, commander.GetCount(_FIN_CUR_EXP) - Before[id].Experience);
        for (; level < commander.Level; level++)
            learned += GUIManager.Data.GetCSVIntData("Exp", $"EXP_REQ_{commander.Grade}", level);
        return Math.Max(0, learned);
    }
}
