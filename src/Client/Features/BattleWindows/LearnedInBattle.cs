using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Remembers level and experience of the player's commanders at the beginning of a battle, to tell how much they have gained in it.</summary>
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

    /// <summary>The experience gained by each commander in the battle. All who fought gain the same, so this is the maximum.</summary>
    public static long Most => Before.Keys.Select(GainOf).DefaultIfEmpty(0).Max();

    /// <summary>The experience that a commander has gained. Each new level has consumed some of it, which is added again.</summary>
    static long GainOf(long id)
    {
        if (GUIManager.Player.GetCommander(id) is not { } commander)
            return 0;
        var (level, learned) = (Before[id].Level, commander.GetCount(_FIN_CUR_EXP) - Before[id].Experience);
        for (; level < commander.Level; level++)
            learned += GUIManager.Data.GetCSVIntData("Exp", $"EXP_REQ_{commander.Grade}", level);
        return Math.Max(0, learned);
    }
}
