using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// Brings the fighters to their fields as soon as they are free, and lets disconnected ones return.
sealed partial class GuildWars
{
    static readonly TimeSpan NextLook = TimeSpan.FromSeconds(5);

    /// <summary>The time until a returning player is on the field, as clients show it.</summary>
    static readonly TimeSpan WayBack = TimeSpan.FromSeconds(15);

    /// <summary>Players who shall join a field, with the time from which on they can.</summary>
    readonly Dictionary<Player, DateTime> expected = [];

    /// <summary>Players who were told that they are called as soon as they are free.</summary>
    readonly HashSet<Player> reminded = [];

    /// <summary>Players who have logged in during this war and haven't answered yet whether they want to join it.</summary>
    readonly HashSet<Player> undecided = [];

    /// <summary>The number of soldiers that each player has lost in this war.</summary>
    readonly Dictionary<Player, long> losses = [];

    /// <summary>The number of soldiers that this war can still take from a player.</summary>
    public long SoldiersAtStake(Player lord) => Losses.AtStake(lord, losses.GetValueOrDefault(lord));

    public void Spend(Player lord, long soldiers) => losses[lord] = losses.GetValueOrDefault(lord) + soldiers;

    /// <summary>Whether a player can be called: not from a battle, an expedition or another guild's house, but from the yard of his own.</summary>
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

    /// <summary>Brings players who are free to their fields. If the first round is over there, they wait for the second one.</summary>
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
        // Players who have left their guild don't fight for it any more.
        foreach (var match in matches)
        {
            foreach (var lord in match.Field.Lords.Where(lord => match.TeamOf(lord) is null).ToList())
                match.Field.Leave(lord);
        }
    }

    void Call(Player lord, GuildMatch match)
    {
        // Clients show when the player can call for help again only if these time lines exist.
        lord.TimeLines.TryAdd(GameConstants.COMMAND_ID_SELFCALLUP, new Record());
        lord.TimeLines.TryAdd(GameConstants.COMMAND_ID_SUMMONSUPPLYNPC, new Record());
        Enlist(lord);
        match.Field.Join(lord, match.TeamOf(lord)!.Value);
    }

    /// <summary>Saves the player's power in his record of the guild. Clients take that as a sign that he has taken part.</summary>
    static void Enlist(Player lord) => lord.Guild!.Members[lord.Id][_FIN_GMEM_LAST_ATTACKPOWER] = Math.Max(1, lord.Strength);

    GuildMatch? MatchOf(Player lord) => lord.Guild?.Fighters().Contains(lord) == true ? matches.Find(match => match.TeamOf(lord) is not null) : null;

    [OnEnter]
    void AwaitAnswer(Player lord) => undecided.Add(lord);

    [OnBack]
    void AskBack(Player lord)
    {
        if (undecided.Contains(lord))
            Ask(lord);
    }

    /// <summary>Asks whether the player wants to join the war: after a login, or when he has left the field and looks at the ranks.</summary>
    void Ask(Player lord)
    {
        if (CanComeBack(lord) && !expected.ContainsKey(lord))
            lord.Message("GWARSYS_REENTRY_WARNING");
    }

    [Request(PCCOMMAND_CG_GWAR_RECONNECT_PAR1)]
    void ComeBack(Player lord, long comes)
    {
        undecided.Remove(lord);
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

    /// <summary>Tells a player that there is no match left for him.</summary>
    void TurnAway(Player lord)
    {
        expected.Remove(lord);
        lord.Message("GWARSYS_MATCH_OVER");
    }

    /// <summary>Whether a player can return to the war. If he was defeated too often, he can't return to the same match, only to the second one.</summary>
    bool CanComeBack(Player lord) => State == GuildWarState.War && MatchOf(lord) is { } match && lord.Field != match.Field
        && (match.Field.IsOver ? !IsSecond : !match.Fallen.Contains(lord));

    [OnLeave]
    void Forget(Player lord) => expected.Remove(lord);

    /// <summary>Calls a supply wagon, for a horn.</summary>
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
