/*
 * Sets two lords on the same floor of the mine and checks when one may attack the other, what
 * defeats cost and how long the way back is barred. The constructor brings both in. Attack tries
 * to start a battle and FightToTheEnd lets time pass until it is over. The tests alter the realm
 * inside Do, while entering and leaving go through the players' own commands, so that the server's
 * refusals apply.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Attacks between players in the mine, where they meet without having agreed to fight.</summary>
public sealed class MinePeaceTests : RealmStory
{
    const long DripStairs = 20101;

    readonly Guest corunne, oruna;
    readonly Player strong, weak;

    public MinePeaceTests() : base(hasNeighbours: true)
    {
        (corunne, oruna) = (realm.Enter("corunne"), realm.Enter("oruna"));
        (weak, strong) = (realm.Lord("Corunne"), realm.Lord("Oruna"));
        Do(_ =>
        {
            if (strong.Guild is { } guild && guild == weak.Guild)
                guild.LetGo(strong);
            // The basis for the figures below: a third of 9,000 is 3,000, so no fewer than 6,000
            // may be left.
            weak[_FIN_PC_TROOPS] = 9_000;
        });
        corunne.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
        oruna.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
    }

    /// <summary>Attacks another player. Returns false if that is refused.</summary>
    bool Attack(Player attacker, Player other)
    {
        Do(_ =>
        {
            var (own, enemy) = (attacker.Field!.TroopOf(attacker)!, other.Field!.TroopOf(other)!);
            // The attacker is put where the other troop stands at this moment, so distance can't
            // be the cause of a refusal.
            own.Put(enemy.PlaceAt(attacker.World.Now));
            attacker.Field.Attack(attacker, enemy.Id);
        });
        // Tells the outcome by the battle alone, so the attacker must not be in one beforehand.
        return attacker.Battle is not null;
    }

    void FightToTheEnd()
    {
        // Ends after 1,800 rounds even if the battle goes on. The check below then fails instead
        // of the test hanging.
        for (var second = 0; second < 1_800 && (weak.Battle ?? strong.Battle) is not null; second++)
            realm.Pass(1);
        Assert.Null(weak.Battle);
    }

    [Fact]
    public void Friends_who_come_in_together_stand_side_by_side() => Do(world =>
    {
        var places = new[] { weak, strong }.Select(lord => lord.Field!.TroopOf(lord)!.PlaceAt(world.Now)).ToList();
        // At least 40 apart, so they don't stand on one spot, and at most 200, so they are still
        // neighbours.
        Assert.InRange((places[0] - places[1]).Length(), 40, 200);
    });

    [Fact]
    public void A_truce_holds_until_its_lord_attacks_somebody_himself()
    {
        Do(world => weak.LeaveInPeaceUntil(world.Now.AddHours(8)));
        Assert.False(Attack(strong, weak));
        Assert.Equal("TEXTBOX_Attack_Truce", oruna.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        Assert.True(Attack(weak, strong));
        FightToTheEnd();
        // The weak lord's troop is put on its feet first, so the refusal that follows comes from
        // the other lord's protection.
        Do(_ => weak.Field!.Raise(weak.Field.TroopOf(weak)!));
        Assert.False(Attack(weak, strong)); // a player who was attacked is left alone, even if he has won
        var forfeited = weak[_FIN_PC_LAST_DEFTIME];
        Do(_ => weak[_FIN_PC_LAST_DEFTIME] = ServerTime.FromDate(weak.World.Now.AddHours(16))); // a truce that is bought afterwards counts
        Assert.False(Attack(strong, weak));
        // Putting the earlier value back removes the bought truce. The attack then succeeds
        // although the first eight hours are not over, because he gave up that truce by attacking.
        Do(_ => weak[_FIN_PC_LAST_DEFTIME] = forfeited);
        Assert.True(Attack(strong, weak));
        FightToTheEnd();
    }

    [Fact]
    public void However_often_he_is_beaten_a_lord_loses_no_more_than_a_third_of_his_barracks()
    {
        for (var fight = 0; fight < 4; fight++)
        {
            Assert.True(Attack(strong, weak));
            FightToTheEnd();
            Assert.False(Attack(strong, weak)); // the weak player's troop is defeated, and can't be attacked for a while
            Do(_ => weak.Field!.Raise(weak.Field.TroopOf(weak)!));
            // The troop is up again and still can't be attacked, so having been attacked protects
            // him apart from being down.
            Assert.False(Attack(strong, weak));
            Do(_ =>
            {
                weak.Field!.Leave(weak);
                strong.Field!.Leave(strong);
            });
            // Longer than the 180 for which a beaten lord is kept out, as the next test shows.
            // Otherwise the weak lord would not get back in for the next fight.
            realm.Pass(200);
            corunne.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
            oruna.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
        }
        // The upper limit of 8,999 makes sure that the defeats cost something at all.
        Assert.InRange(weak[_FIN_PC_TROOPS], 6_000, 8_999);
    }

    /// <summary>A defeated player must not be able to fight again at once by returning, because others pay for that with a horn.</summary>
    [Fact]
    public void Whoever_goes_home_beaten_comes_back_to_no_floor_until_his_people_are_up()
    {
        Assert.True(Attack(strong, weak));
        FightToTheEnd();
        corunne.Serialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1);
        corunne.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
        // The 3 sent with the refusal agrees with the 180 seconds that pass below. The empty field
        // shows that he was really kept out.
        Assert.Equal(("NSYS_MINE_BEATEN", 3, null), (corunne.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii, corunne.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Numbers[0], weak.Field));
        realm.Pass(180);
        corunne.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
        Assert.NotNull(weak.Field);
    }

    [Fact]
    public void A_floor_waits_as_long_each_time_that_its_last_lord_leaves()
    {
        var floor = weak.Field;
        // Oruna goes first, which makes Corunne the last lord on the floor each time she leaves.
        oruna.Serialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1);
        for (var visit = 0; visit < 2; visit++)
        {
            corunne.Serialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1);
            realm.Pass(120);
            corunne.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
            // The two absences add up to 240, but each lasts only 120. Finding the same object
            // both times shows that the waiting starts afresh.
            Assert.Same(floor, weak.Field);
        }
    }

    [Fact]
    public void A_heavy_defeat_counts_against_the_barracks_as_they_were_before_it()
    {
        Do(_ =>
        {
            Assert.Equal(3_000, Toll.LeftFor(weak));
            // The loss is taken off before Toll hears of it, which leaves 6,100. The third is
            // still reckoned from 9,000: 3,000 less 2,900 leaves 100. A third of 6,100 would
            // already be used up.
            weak[_FIN_PC_TROOPS] -= 2_900;
            Toll.Take(weak, 2_900);
            Assert.Equal(100, Toll.LeftFor(weak));
        });
    }
}
