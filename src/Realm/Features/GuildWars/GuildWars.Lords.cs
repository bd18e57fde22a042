using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// The ways to the fields: whoever fights for his guild is called there as soon as he is free, and whoever was cut off may come back.
sealed partial class GuildWars
{
    static readonly TimeSpan NextLook = TimeSpan.FromSeconds(5);

    /// <summary>As clients count it.</summary>
    static readonly TimeSpan WayBack = TimeSpan.FromSeconds(15);

    /// <summary>Players who are to come onto a field, and from when on.</summary>
    readonly Dictionary<Player, DateTime> expected = [];

    /// <summary>Who has heard that he is called as soon as he is free.</summary>
    readonly HashSet<Player> reminded = [];

    /// <summary>How many soldiers this war has cost.</summary>
    readonly Dictionary<Player, long> losses = [];

    /// <summary>So many soldiers this war can still take from a lord.</summary>
    public long SoldiersAtStake(Player lord) => Losses.AtStake(lord, losses.GetValueOrDefault(lord));

    public void Spend(Player lord, long soldiers) => losses[lord] = losses.GetValueOrDefault(lord) + soldiers;

    /// <summary>Nobody is called out of a battle, an expedition or somebody else's house, but whoever waits in the yard of his own guild.</summary>
    static bool IsFree(Player lord) => !BattleRoom.IsBusy(lord)
        && (lord.Field is not { } field || !field.IsHere(lord) || field.Aim is GuildMatch || GuildYard.HouseOf(lord) is not null);

    void LookAround()
    {
        if (World.Now - World.BookedFor > LongestNap)
        {
            BreakOff();
            return;
        }
        CallIn();
        Book(World.Now + NextLook, LookAround);
    }

    /// <summary>Leads everybody onto his field who is free. Where the first round is over already, he waits there for the second one.</summary>
    void CallIn()
    {
        foreach (var lord in expected.Where(one => one.Value <= World.Now).Select(one => one.Key).ToList())
        {
            var match = MatchOf(lord);
            if (IsSecond && match is not { Field.IsOver: false })
                TurnAway(lord);
            else if (!IsFree(lord))
            {
                if (lord.Battle is null && reminded.Add(lord))
                    lord.Message("GWARSYS_WAITS");
            }
            else if (match is not null)
            {
                expected.Remove(lord);
                if (lord.Field != match.Field)
                    World.Try(() => Call(lord, match), $"The way of {lord.Name} to the war");
            }
        }
        // Whoever has left his guild fights for it no more.
        foreach (var match in matches)
        {
            foreach (var lord in match.Field.Lords.Where(lord => match.TeamOf(lord) is null).ToList())
                match.Field.Leave(lord);
        }
    }

    void Call(Player lord, GuildMatch match)
    {
        // Clients show when a lord may call for help again only if they know of such times.
        lord.TimeLines.TryAdd(GameConstants.COMMAND_ID_SELFCALLUP, new Record());
        lord.TimeLines.TryAdd(GameConstants.COMMAND_ID_SUMMONSUPPLYNPC, new Record());
        Enlist(lord);
        match.Field.Join(lord, match.TeamOf(lord)!.Value);
    }

    /// <summary>His guild's book says how strong he was. By that clients know who has been there.</summary>
    static void Enlist(Player lord) => lord.Guild!.Members[lord.Id][_FIN_GMEM_LAST_ATTACKPOWER] = Math.Max(1, lord[_FIN_PC_ATTACK_POWER]);

    GuildMatch? MatchOf(Player lord) => lord.Guild?.Fighters().Contains(lord) == true ? matches.Find(match => match.TeamOf(lord) is not null) : null;

    /// <summary>Who comes in the middle of a war in which he fights can still join it. So can he who has left the field and asks how it stands.</summary>
    [OnBack]
    void Ask(Player lord)
    {
        if (CanComeBack(lord) && !expected.ContainsKey(lord))
            lord.Message("GWARSYS_REENTRY_WARNING");
    }

    [Request(PCCOMMAND_CG_GWAR_RECONNECT_PAR1)]
    void ComeBack(Player lord, long comes)
    {
        if (comes != 1)
            return;
        if (!CanComeBack(lord))
        {
            TurnAway(lord);
            return;
        }
        expected.TryAdd(lord, World.Now + WayBack);
        reminded.Remove(lord);
    }

    /// <summary>There is no match left to which he could come.</summary>
    void TurnAway(Player lord)
    {
        expected.Remove(lord);
        lord.Message("GWARSYS_MATCH_OVER");
    }

    /// <summary>Lords who have fallen too often don't get up again by going home. They are called for the second match.</summary>
    bool CanComeBack(Player lord) => State == GuildWarState.War && MatchOf(lord) is { } match && lord.Field != match.Field
        && (match.Field.IsOver ? !IsSecond : !match.Fallen.Contains(lord));

    [OnLeave]
    void Forget(Player lord) => expected.Remove(lord);

    /// <summary>A horn calls a wagon with supplies.</summary>
    [Request(PCCOMMAND_CG_REQUEST_SUMMON_SUPPLYNPC_VAR0)]
    void CallWagon(Player lord)
    {
        const long line = GameConstants.COMMAND_ID_SUMMONSUPPLYNPC;
        if (lord.Field is not { Aim: GuildMatch match } field || match.TeamOf(lord) is null || lord.IsResting(line))
            return;
        if (!IsFighting || field.IsOver)
        {
            lord.Message("TEXTBOX_GuildWar_NoWagon");
            return;
        }
        if (lord.CountOf(GuildWarRules.Horn) == 0)
        {
            lord.Message("NSYS_NO_HORN");
            return;
        }
        lord.Pay(Goods.Thing(GuildWarRules.Horn));
        match.CallWagon(lord);
        lord.Rest(line, World.Now.AddSeconds(World.Cell("TimeLine", "TIME_SECONDS", line)));
    }
}
