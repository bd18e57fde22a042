/*
 * Arranges practice battles by invitation. Invite checks both players, records the invitation
 * under its host and sets a timer that withdraws it if it is still open. Accept and Refuse both go
 * through TakeInvitation, which uses the invitation up; Accept then opens a SparringBattle, and
 * Refuse starts the pause that Invite respects. Note and Remind work as a pair: the first marks a
 * player who enters without a battle, the second repeats waiting invitations to him once.
 */
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Battles for practice between two players who are online. They cost nothing and bring nothing.</summary>
sealed class Sparring(World world)
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>The time before a player can invite another one again who has refused.</summary>
    static readonly TimeSpan PauseAfterRefusal = TimeSpan.FromMinutes(5);

    /// <summary>
    /// Keyed by the host, with the guest and the deadline as the value.
    /// </summary>
    readonly Dictionary<Player, (Player Other, DateTime Until)> invitations = [];
    readonly Dictionary<(Player Host, Player Guest), DateTime> refusals = [];

    /// <summary>Players whose clients are opening the map after a login, and not a battle that has gone on.</summary>
    readonly HashSet<Player> entering = [];

    [Request(PCCOMMAND_CG_REQ_DUEL_PAR1)]
    void Invite(Player lord, long other)
    {
        // Both players must reach the level, as the lower of the two is compared.
        if (world.State.Players.GetValueOrDefault(other) is not { } guest || guest == lord
            || Math.Min(lord[ENUMLIST._FIN_PC_LEVEL], guest[ENUMLIST._FIN_PC_LEVEL]) < Limits.LevelForDuels)
            return;
        if (guest.Client is null)
        {
            lord.Message("CHATLOG_NoConnect_User", guest.Id);
            return;
        }
        if (BattleRoom.IsBusy(lord))
        {
            lord.Message("NSYS_COMMANDERS_AWAY");
            return;
        }
        // The host comes first in the search, so he is the one named when both are busy.
        if (Array.Find([lord, guest], IsBusy) is { } busy)
        {
            lord.Message("CHATLOG_Duel_Busy", busy.Id);
            return;
        }
        if (!guest.Hears(lord))
            return;
        // A pair without a refusal yields the earliest possible date, so the test fails. After a
        // refusal at 12:00 an invitation at 12:04 is turned down, and one at 12:05 passes.
        if (refusals.GetValueOrDefault((lord, guest)) + PauseAfterRefusal > world.Now)
        {
            lord.Message("CHATLOG_Duel_Declined", guest.Id);
            return;
        }
        // Each player can have one open invitation.
        if (invitations.TryGetValue(lord, out var standing))
        {
            lord.Message("TEXTBOX_Duel_Invited", standing.Other.Id);
            return;
        }
        var invitation = invitations[lord] = (guest, world.Now + Patience);
        Ask(guest, lord);
        OtherLords.Introduce(lord, guest);
        lord.Message("TEXTBOX_Duel_Invited", guest.Id);
        world.At(invitation.Until, () =>
        {
            // The deadline is part of the comparison, so an old timer leaves a newer invitation to
            // the same guest alone. One due at 12:01:00 that finds 12:01:30 stored does nothing.
            if (invitations.GetValueOrDefault(lord) != invitation)
                return;
            Withdraw(lord);
            lord.Message("CHATLOG_Duel_Unanswered", guest.Id);
        });
    }

    static void Ask(Player guest, Player host)
    {
        OtherLords.Introduce(guest, host);
        guest.Command(PCCOMMAND_GC_NOTIFY_DUEL_PAR1, host.Id);
    }

    [OnEnter]
    void Note(Player lord)
    {
        if (lord.Battle is null)
            entering.Add(lord);
    }

    /// <summary>Repeats unanswered invitations after a login. After a battle, clients would decline them and close its result.</summary>
    [OnBack]
    void Remind(Player lord)
    {
        if (!entering.Remove(lord))
            return;
        foreach (var host in invitations.Where(one => one.Value.Other == lord).Select(one => one.Key))
            Ask(lord, host);
    }

    [Request(PCCOMMAND_CG_ACCEPT_DUEL_PAR1)]
    void Accept(Player lord, long host)
    {
        // The invitation is already used up here, even if the host is offline or the battle can't
        // be opened.
        if (TakeInvitation(lord, host) is not { Client: not null } other)
            lord.Message("TEXTBOX_Duel_TooLate", host);
        else if (!BattleRoom.Open(new SparringBattle(other, lord)))
            lord.Message("CHATLOG_Duel_Busy", host);
        else
        {
            // ToList collects the hosts first, because the loop removes entries from the
            // dictionary that the query reads.
            foreach (var late in invitations.Where(one => one.Value.Other == lord).Select(one => one.Key).ToList())
            {
                invitations.Remove(late);
                late.Message("CHATLOG_Duel_Busy", lord.Id);
            }
        }
    }

    [Request(PCCOMMAND_CG_DENY_DUEL_PAR1)]
    void Refuse(Player lord, long host)
    {
        if (TakeInvitation(lord, host) is not { } other)
            return;
        // Host first, then guest, as Invite looks it up. The guest himself may still invite this
        // host.
        refusals[(other, lord)] = world.Now;
        other.Message("CHATLOG_Duel_Declined", lord.Id);
    }

    /// <summary>Withdraws the player's invitation. The other player is told that it is too late.</summary>
    [OnLeave]
    void Withdraw(Player lord)
    {
        if (invitations.Remove(lord, out var invitation))
            invitation.Other.Message("TEXTBOX_Duel_TooLate", lord.Id);
    }

    static bool IsBusy(Player lord) => BattleRoom.IsBusy(lord) || lord.Field?.IsHere(lord) == true;

    /// <summary>
    /// The order matters. An invitation to somebody else stops the chain before Remove and stays
    /// open, while an expired one is removed and still gives null.
    /// </summary>
    Player? TakeInvitation(Player lord, long host) =>
        world.State.Players.TryGetValue(host, out var other) && invitations.GetValueOrDefault(other) is var (guest, until) && guest == lord
        && invitations.Remove(other) && until > world.Now ? other : null;
}

sealed class SparringBattle(Player challenger, Player other) : BattleOfLords(challenger, other, bothPlay: true)
{
    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Duel;

    public override void End(Battle battle)
    {
        Tell(Challenger, BattleSide.Left);
        Tell(Other, BattleSide.Right);

        // Each player gets the result from his own side: the challenger sees the fallen of Left as
        // his own, the other player those of Right.
        void Tell(Player lord, BattleSide side) =>
            ShowResult(lord, PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6, (long)battle.ResultFor(side), battle.Fallen(side), battle.Fallen(Battle.Against(side)), 0, 0, 0);
    }
}
