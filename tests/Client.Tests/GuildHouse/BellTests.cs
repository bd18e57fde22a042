/*
 * Tells the story of the boss whom the guild bell calls, from the ringing through the blows to the
 * payment for the week. RaidStory brings the realm, the two guests and the helpers that look into
 * the world, change it and attack. The constructor adds one guild for both, nine tokens and their
 * way into the yard. Requests go through the guests as packets, and results are read from the
 * world or from what a guest has heard. Time passes when a test moves the clock, and Settle then
 * lets the realm do what is due.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The raid boss whom the bell of a guild house calls. Two members fight him, and rewards are paid at the end of the week.</summary>
public sealed class BellTests : RaidStory
{
    const long Cows = 30051, Parade = 30071, Level = 20;

    public BellTests()
    {
        Do(world => Lord(world, "Corunne").Guild!.Welcome(Lord(world, "Oruna")));
        // Pays the surplus away, so that exactly nine tokens are left and the price of a ring can
        // be counted.
        Do(world => Lord(world, "Corunne").Pay(Goods.Thing(WheelRules.Token, Lord(world, "Corunne").CountOf(WheelRules.Token) - 9)));
        ComeIn(corunne, realm);
        ComeIn(oruna, realm);
    }

    /// <summary>
    /// The realm is a parameter, because guests also come into the one that goes on after a kill.
    /// </summary>
    static void ComeIn(Guest guest, TestRealm realm) =>
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, realm.Look(world => Lord(world, "Corunne").Guild!.Id), 0);

    long Tokens => Look(world => Lord(world, "Corunne").CountOf(WheelRules.Token));

    void Ring() => corunne.Serialized(PCCOMMAND_CG_SUMMON_RAID_INGUILDAGIT_PAR0, 100);

    [Fact]
    public void Two_members_beat_whom_the_bell_has_called_though_the_realm_is_killed_between_their_blows()
    {
        Ring();
        // The second ring finds the boss still there and has no effect: there is one raid, and one
        // of nine tokens is paid.
        Ring();
        Assert.Equal((Cows, Level, 8, 1), (TheRaid.Position, TheRaid.Level, Tokens, Look(world => world.State.Raids.Count)));
        Do(world => TheRaidIn(world).Men = 2_500);
        // Read before the attacks, because an attack takes its orders when it begins.
        var orders = Look(world => Lord(world, "Oruna")[_FIN_PC_ORDER]);
        // Both battles are open before either is fought to its end, so the kill meets a finished
        // and an unfinished one.
        var (first, second) = (Attack(corunne, "Corunne"), Attack(oruna, "Oruna"));
        // The first number of the result is the outcome, and the one at index 4 is how many men
        // the boss has lost.
        var blow = first.FightToTheEnd();
        Assert.Equal((Struck, 2_500 - blow[4]), (blow[0], TheRaid.Men));

        using (var next = realm.AfterKill())
        {
            // The finished attack counts, the unfinished battle doesn't. The boss is still in the yard.
            Assert.Equal((2_500 - blow[4], orders), next.Look(world => (TheRaidIn(world).Men, Lord(world, "Oruna")[_FIN_PC_ORDER])));
            // It isn't enough that the world still has the boss. A guest who comes back must be
            // told where he stands.
            var back = next.Enter("corunne");
            ComeIn(back, next);
            Assert.Equal(Cows, back.Know(_FIN_TROOPOBJ_ID,
                next.Look(world => Lord(world, "Corunne").Field!.Troops.Single(one => one.Kind == TroopKind.Boss).Id), _FIN_TROOPOBJ_TPOSID));
        }
        // The first realm goes on after its kill has been tried out in the copy, so the second
        // battle can still be ended here.
        var before = Look(Belongings);
        Assert.Equal(Felled, second.FightToTheEnd()[0]);
        var after = Look(Belongings);
        // The first three numbers belong to one of the two and the rest to the other, so both sums
        // have to grow.
        Assert.True(after[..3].Sum() > before[..3].Sum() && after[3..].Sum() > before[3..].Sum(), "both have got something");
        using var last = realm.AfterKill();
        // Rewards count when they are stored, so the realm after another kill must show the same
        // belongings.
        Assert.Equal(after, last.Look(Belongings));
        Assert.True(last.Look(world => Lord(world, "Oruna")[_FIN_PC_ORDER]) < orders);

        // The next boss is another one, and as strong as the first.
        realm.Clock.Now += TimeSpan.FromMinutes(1);
        // After this minute the bell can be rung again. Two bosses have then cost two of the nine
        // tokens, which leaves 7.
        realm.Settle();
        Ring();
        Assert.Equal((Parade, Level, 7), (TheRaid.Position, TheRaid.Level, Tokens));
    }

    [Fact]
    public void A_blow_that_comes_too_late_costs_no_orders()
    {
        Ring();
        Do(world => TheRaidIn(world).Men = 1);
        var orders = Look(world => Lord(world, "Oruna")[_FIN_PC_ORDER]);
        var (first, second) = (Attack(corunne, "Corunne"), Attack(oruna, "Oruna"));
        first.FightToTheEnd();
        // The orders are gone as soon as the attack has begun. The other blow has already felled
        // the boss with his one man, so this battle comes to nothing and the orders are given
        // back.
        Assert.True(Look(world => Lord(world, "Oruna")[_FIN_PC_ORDER]) < orders);
        second.FightToTheEnd();
        Assert.Equal(orders, Look(world => Lord(world, "Oruna")[_FIN_PC_ORDER]));
    }

    [Fact]
    public void Whoever_gives_up_at_once_has_no_part_in_the_reward()
    {
        Ring();
        // The battle has to be under way before it is given up, but it ends without a move by the
        // guest.
        Attack(corunne, "Corunne").WatchUntilMyTurn();
        corunne.Serialized(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0, 0);
        realm.Pass(3);
        Assert.Empty(TheRaid.Points);
        // Whoever leaves the guild leaves its yard too, so the field becomes null.
        Do(world => Lord(world, "Corunne").Guild!.LetGo(Lord(world, "Oruna")));
        Assert.Null(Look(world => Lord(world, "Oruna").Field));
    }

    [Fact]
    public void A_series_of_attacks_ends_when_there_are_no_orders_left_and_the_bell_waits_for_its_tokens()
    {
        Ring();
        // One order is too little for an attack, so it is refused and leaves no points.
        Do(world => Lord(world, "Corunne")[_FIN_PC_ORDER] = 1);
        Attack(corunne, "Corunne");
        Assert.Contains(corunne.Heard, one => one.Command == PCCOMMAND_GC_FAILED_ATTACK_RAID_VAR0);
        Assert.Empty(TheRaid.Points);

        // Strong bosses cost more tokens.
        Do(world =>
        {
            world.State.Raids.Remove(TheRaid);
            // A won raid of level 98 at both positions makes the next boss an expensive one.
            foreach (var position in (long[])[Cows, Parade])
                world.State.Raids.Add(new Raid
                {
                    Id = world.State.NextId(), Guild = Lord(world, "Corunne").Guild!.Id, Position = position, Level = 98, End = RaidEnd.Won,
                });
            // Eight tokens are left after the first ring, and paying 6 leaves 2. That is below the
            // price now, so the ring changes neither the tokens nor the two raids and is answered
            // with a message.
            Lord(world, "Corunne").Pay(Goods.Thing(WheelRules.Token, 6));
        });
        Ring();
        Assert.Equal((2, 2), (Tokens, Look(world => world.State.Raids.Count)));
        Assert.Contains(corunne.Heard, one => one.Ascii == "TEXTBOX_Raid_Tokens");
    }

    [Fact]
    public void The_week_pays_the_best_of_the_best_guilds_once_and_remembers_only_how_strong_the_next_enemy_is()
    {
        Ring();
        Do(world => TheRaidIn(world).Men = 1);
        Attack(corunne, "Corunne").FightToTheEnd();
        // Taken after the victory, so that the difference holds what the week pays. The two first
        // places bring 1,000 each, which is why at least 2,000 are expected.
        var merit = Merit();
        realm.Clock.Now += TimeSpan.FromDays(7);
        realm.Settle();
        Assert.True(Merit() >= merit + 2_000, "first of the first guild, and first of all lords");
        Assert.Equal((true, 1), Look(world =>
            (world.State.Raids.Values.Single().IsSettled, world.State.Letters.Values.Count(letter => letter.Text == "TEXTBOX_Raids_FirstBlows"))));
        // The settled raid is still in the state, but the guest is told nothing about it.
        corunne.Serialized(PCCOMMAND_CG_REQUEST_RAIDINFO_VAR1, RaidRules.CalledByBell);
        Assert.DoesNotContain(corunne.Heard, one => one.Command == PCCOMMAND_GC_RAID_MYGUILDINFO_BIN);

        // Another week must not pay again, so each of the two rewards has been heard once in the
        // end.
        realm.Clock.Now += TimeSpan.FromDays(7);
        realm.Settle();
        Assert.Equal([("TEXTBOX_Raids_BestGuilds", 1_000), ("TEXTBOX_Raids_BestLords", 1_000)],
            corunne.Heard.Where(one => one.Ascii.StartsWith("TEXTBOX_Raids", StringComparison.Ordinal)).Select(one => (one.Ascii, one.Numbers[0])));

        long Merit() => Look(world => Lord(world, "Corunne") is var lord ? lord.Guild!.Members[lord.Id][_FIN_GMEM_CONTRI] : 0);
    }
}
