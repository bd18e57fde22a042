/*
 * Tests the rules directly on Battle, with small armies of known values and without running a
 * realm or a client. Somebody makes a fighter, Between puts fighters into a battle with a fixed
 * seed, and Until lets the others pass until the wanted one has his turn. A turn goes from Next,
 * which gives the fighter or null once the battle is over, to Take, Step or Withdraw. Places count
 * in threes from rear to front, so 3, 6 and 9 are the first line. Expected numbers also depend on
 * the game's tables, loaded once into the shared Book.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.AE_Field;

namespace Larkon.Client.Tests;

/// <summary>The rules of battles, with commanders who have 1000 soldiers, and 100 in every other value.</summary>
public sealed class BattleRulesTests
{
    const long Thrust = 101, Shot = 221, HammerBlow = 431, DoubleNock = 711, SlowFire = 501, GateStand = 411, WarmBeds = 591;
    const long Volley = 231, FinePrint = 611, SteadyDrum = 481;

    static readonly BattleBook Book = new(Tables());

    [Theory]
    [InlineData(Thrust, 3, 3, 1000, 250)]
    [InlineData(Thrust, 1, 3, 1000, 175)] // two lines between them
    [InlineData(Thrust, 3, 3, 400, 175)] // an army with fewer soldiers does less damage
    [InlineData(Shot, 3, 3, 1000, 135)] // bows are weak in the first line
    [InlineData(Shot, 1, 1, 1000, 225)]
    [InlineData(HammerBlow, 3, 3, 1000, 475)] // half of the armour doesn't count
    public void A_blow_costs_men(long skill, long from, long to, long men, double loss)
    {
        var (striker, target) = (Somebody(BattleSide.Left, from, skill), Somebody(BattleSide.Right, to));
        // The two at place 9 keep the first line of both sides occupied when striker and target
        // stand further back. Men is lowered only after the battle is set up; 400 of 1000 soldiers
        // still do 70 percent of the damage, 175 instead of 250.
        var battle = Between(striker, target, Somebody(BattleSide.Left, 9), Somebody(BattleSide.Right, 9));
        striker.Men = men;

        Assert.Equal(loss, battle.Loss(striker, Skill(skill), target), 6);
    }

    /// <summary>
    /// Without the addition this blow costs 250. Adding 100 to CAE_PDEF, or 100 percent through
    /// CAE_PER_PDEF, doubles the armour of 100 and halves the loss to 125. With -95 percent the
    /// armour stops at a fifth, 20, and the loss is 250 * 100 / 20 = 1250.
    /// </summary>
    [Theory]
    [InlineData(CAE_GRD, 50, 125)]
    [InlineData(CAE_GRD, 300, 50)] // a fifth of the damage goes through any guard
    [InlineData(CAE_GRD, -20, 300)]
    [InlineData(CAE_PDEF, 100, 125)]
    [InlineData(CAE_PER_PDEF, 100, 125)]
    [InlineData(CAE_PER_PDEF, -95, 1250)] // at least a fifth of the armour is left
    [InlineData(CAE_TDEF, 900, 250)] // defence against ruses doesn't help against arms
    public void What_the_target_has_changes_a_blow(AE_Field field, long more, double loss)
    {
        var (striker, target) = (Somebody(BattleSide.Left, 3), Somebody(BattleSide.Right, 3, more: (field, more)));

        Assert.Equal(loss, Between(striker, target).Loss(striker, Skill(Thrust), target), 6);
    }

    [Fact]
    public void A_circle_may_bring_a_talent_along()
    {
        // Circle 1 leads to effect 50, with a CAE_SPD of 8. Its talent 7 leads on to effect 60,
        // with 5, whose own 0 names no further talent.
        var tables = new GameTables();
        tables.Load(name => name switch
        {
            "CommanderSetInfo" => "CSI_ID\tCSI_CAE\n1\t50",
            "AE_Commander" => "CAE_ID\tCAE_SPD\tCAE_CMD_SET_PSKILLID\n50\t8\t7\n60\t5\t0",
            "Skill_Passive" => "PSK_ID\tPSK_CAE_1\n7\t60",
            _ => null,
        });

        Assert.Equal([8, 5], new BattleBook(tables).OfCircle(1).Select(effect => effect.Values[CAE_SPD]));
    }

    [Theory]
    [InlineData(Thrust, 3, 9, true)]
    [InlineData(Thrust, 2, 2, true)]
    [InlineData(Thrust, 2, 1, false)]
    [InlineData(Shot, 3, 3, true)]
    [InlineData(Shot, 1, 1, true)]
    public void Skills_reach_some_lines(long skill, long from, long to, bool isReached) => Assert.Equal(isReached, Skill(skill).Reaches(from, to));

    [Theory]
    [InlineData(SlowFire, 1, false, 0, true)]
    [InlineData(SlowFire, 1, true, 0, false)]
    [InlineData(SlowFire, 1, true, 701, true)] // with a rain cloak
    [InlineData(511, 1, false, 0, false)]
    [InlineData(511, 1, true, 0, true)]
    [InlineData(511, 10, true, 0, false)] // floods are impossible on walls
    public void Weather_and_ground_forbid_skills(long skill, long ground, bool isRaining, long talent, bool isAllowed) =>
        Assert.Equal(isAllowed, Skill(skill).Suits(ground, isRaining, talent));

    [Theory]
    [InlineData(DoubleNock, 3, 0, true)]
    [InlineData(DoubleNock, 2, 0, false)] // too few action points
    [InlineData(DoubleNock, 8, DoubleNock, false)] // not allowed in this battle
    [InlineData(Volley, 8, 0, false)] // the fighter doesn't have this skill
    public void Only_what_is_known_paid_for_and_not_barred_can_be_used(long skill, long points, long barred, bool isAllowed)
    {
        var (striker, target) = (Somebody(BattleSide.Left, 3, DoubleNock), Somebody(BattleSide.Right, 3));
        // Barred holds ids without their last digit: 711 / 10 = 71 bars DoubleNock, and the 0 of
        // the other cases bars none of the skills used here.
        var battle = new Battle(Book, new BattleSetting { Barred = new HashSet<long> { barred / 10 } }, [striker, target], new Random(1));
        // Set only when the striker has his turn, so that earlier turns can't change the points.
        Until(battle, striker).Points = points;

        Assert.Equal(isAllowed, battle.Allows(new Choice(Skill(skill), target)));
    }

    [Fact]
    public void The_quicker_one_acts_more_often_and_the_left_one_first()
    {
        var (quick, slow) = (Somebody(BattleSide.Right, 3, more: (CAE_SPD, 100)), Somebody(BattleSide.Left, 3));
        var battle = Between(slow, quick);
        var turns = new List<Fighter>();

        while (turns.Count < 6 && battle.Next() is { } one)
        {
            Assert.Equal(one, battle.Order().First());
            turns.Add(one);
            battle.Take(null);
        }

        // With a speed of 200 against 100 the quick one is due at 1, 2, 3 and 4, the slow one at 2
        // and 4. Where both are due the left one goes first, which gives these six turns.
        Assert.Equal([quick, slow, quick, quick, slow, quick], turns);
    }

    [Fact]
    public void The_one_who_is_named_next_comes_next()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            var chance = new Random(seed);
            var army = Battle.Sides.SelectMany(side => Enumerable.Range(1, 9).Select(place => Somebody(side, place, more: (CAE_SPD, chance.Next(40))))).ToArray();
            var battle = Between(army);
            while (battle.Next() is { } one)
            {
                // Read before Take, which moves the order on. The one on turn is at 0, so 1 is
                // named next. He must come, unless the same fighter acts twice in a row or the
                // battle is over.
                var named = battle.Order().ElementAt(1);
                battle.Take(null);
                Assert.True(battle.Next() is not { } next || next == named || next == one, $"{seed}: {named.Id} was named, {battle.Current?.Id} came.");
            }
        }
    }

    [Fact]
    public void A_guard_takes_the_blow_for_those_behind_him_and_beside_him()
    {
        var guard = Somebody(BattleSide.Right, 6, GateStand);
        var (behind, beside, far) = (Somebody(BattleSide.Right, 5), Somebody(BattleSide.Right, 3), Somebody(BattleSide.Right, 9));
        var striker = Somebody(BattleSide.Left, 3, Shot, DoubleNock);
        var battle = Between(striker, guard, behind, beside, far);
        Until(battle, guard);
        battle.Take(new Choice(Skill(GateStand), guard));

        Assert.All([behind, beside, far], other => Assert.Equal(guard, battle.Touched(striker, Skill(Shot), other)[0]));
        // Of the row with places 4 to 6 only the guard and the one behind him are there, so two
        // are touched.
        Assert.Equal(2, battle.Touched(striker, Skill(Volley), behind).Count); // guards don't help against skills that hit a whole row
    }

    [Fact]
    public void A_fire_burns_through_turns_of_its_bearer_but_leaves_one_man()
    {
        var (burning, arsonist) = (Somebody(BattleSide.Right, 3, more: (CAE_TDOD, -1000)), Somebody(BattleSide.Left, 3, SlowFire));
        var battle = Between(arsonist, burning);
        Until(battle, arsonist);
        battle.Take(new Choice(Skill(SlowFire), burning));
        burning.Men = 1000;
        var losses = new List<long>();

        for (var turn = 0; turn < 4; turn++)
        {
            // Read before Until, because the fire takes its men when the turn of its bearer
            // begins. It takes 6 percent of those left, without fractions: 60 of 1000, 56 of 940,
            // 53 of 884. In the fourth turn it is out.
            var before = burning.Men;
            Until(battle, burning);
            losses.Add(before - burning.Men);
            battle.Take(null);
        }

        Assert.Equal([60, 56, 53, 0], losses);
        battle = Between(arsonist, burning);
        burning.Men = 1;
        Until(battle, burning);
        Assert.Equal(1, burning.Men);
    }

    [Fact]
    public void Fine_print_ends_what_skills_have_brought_but_not_the_ground()
    {
        var (guard, clerk) = (Somebody(BattleSide.Right, 3, GateStand), Somebody(BattleSide.Left, 3, FinePrint, more: (CAE_HIT, 1000)));
        // This ground gives the guard an effect of its own, 90010, so after his skill he has two.
        var battle = new Battle(Book, new BattleSetting { Base = 6 }, [guard, clerk], new Random(1));
        Until(battle, guard);
        battle.Take(new Choice(Skill(GateStand), guard));
        Assert.Equal(2, guard.Effects.Count);

        Until(battle, clerk);
        battle.Take(new Choice(Skill(FinePrint), guard));

        Assert.Equal(90010, Assert.Single(guard.Effects).Kind.Id);
    }

    [Fact]
    public void A_supporter_takes_the_first_free_place_and_warm_beds_bring_back_the_last_who_fell()
    {
        // Place 10 is beyond the nine of the field, so the helper begins as a supporter.
        var (first, second, nurse, helper) = (Somebody(BattleSide.Left, 3), Somebody(BattleSide.Left, 6),
            Somebody(BattleSide.Left, 7, WarmBeds), Somebody(BattleSide.Left, 10));
        var enemy = Somebody(BattleSide.Right, 3, more: (CAE_PATK, 100_000));
        var battle = Between(first, second, nurse, helper, enemy);

        Strike(first);
        Assert.Equal((3, -1), (helper.Place, first.Place));
        Strike(second);
        Until(battle, nurse);
        battle.Take(new Choice(Skill(WarmBeds), nurse));

        // The second comes back with a quarter of his 1000 men and at place 1, not at 6 where he
        // fell. The first stays fallen; -1 is the place of whoever is off the field.
        Assert.Equal((250, 1), (second.Men, second.Place));
        Assert.Equal((0, -1), (first.Men, first.Place));

        void Strike(Fighter target)
        {
            while (target.Men > 0)
            {
                Until(battle, enemy);
                battle.Take(new Choice(Skill(Thrust), target));
            }
        }
    }

    [Fact]
    public void Steps_change_places_and_whoever_leaves_takes_his_men_along()
    {
        var (front, rear, enemy) = (Somebody(BattleSide.Left, 3), Somebody(BattleSide.Left, 2), Somebody(BattleSide.Right, 3));
        var battle = Between(front, rear, enemy);

        Until(battle, rear);
        battle.Step(1);
        Assert.Equal((2, 3), (front.Place, rear.Place));

        Until(battle, rear);
        battle.Withdraw();
        // The tuple is evaluated from left to right: the rear one has left with all his men, and
        // by the time the front one has his turn he has moved up from 2 to 3.
        Assert.Equal((1000, -1, 3), (rear.Men, rear.Place, Until(battle, front).Place));
        battle.Withdraw();
        Assert.Equal(BattleSide.Right, battle.Winner);
    }

    [Theory]
    [InlineData(1000, SteadyDrum)]
    [InlineData(10, Thrust)] // one attack is enough, so preparing it isn't worth a turn
    public void The_computer_prepares_for_whoever_is_worth_it(long men, long chosen)
    {
        var (drummer, enemy) = (Somebody(BattleSide.Left, 3, SteadyDrum), Somebody(BattleSide.Right, 3));
        var battle = Between([drummer, enemy, .. ((long[])[2, 5, 6, 8, 9]).Select(place => Somebody(BattleSide.Left, place))]);
        Until(battle, drummer);
        // Changed only when the drummer has his turn, so that nothing but his choice depends on
        // it.
        enemy.Men = men;

        Assert.Equal(chosen, Thinking.Best(battle, drummer.Skills)!.Value.Skill.Id);
    }

    [Theory]
    [InlineData(false, 1000, 1, false)] // an attacker has to win in time
    [InlineData(true, 1000, 1, true)]
    [InlineData(true, 1, 1000, false)]
    public void Somebody_has_won_when_the_rounds_are_over(bool isMeeting, long left, long right, bool isLeftWinner)
    {
        var (one, other) = (Somebody(BattleSide.Left, 3), Somebody(BattleSide.Right, 3));
        var battle = new Battle(Book, new BattleSetting { IsMeeting = isMeeting }, [one, other], new Random(1));
        (one.Men, other.Men) = (left, right);

        // Nobody strikes, so only the end of the rounds stops the loop. The left side attacks and
        // loses even with 1000 men against 1, unless it is a meeting, where whoever has more men
        // wins.
        while (battle.Next() is not null)
            battle.Take(null);

        Assert.Equal(isLeftWinner ? BattleSide.Left : BattleSide.Right, battle.Winner);
    }

    [Fact]
    public void A_hundred_battles_with_any_choices_come_to_their_end()
    {
        var muster = new Muster(Book);
        var positions = Book.Tables.Rows("TroopsPosition").Select(row => row.ID).ToList();
        for (var seed = 0; seed < 100; seed++)
        {
            // One seed decides on the armies, the choices and the battle's own luck, so a failing
            // battle can be repeated. The ids go up from 101 through both armies, so no two
            // fighters share one.
            var (chance, id) = (new Random(seed), 100L);
            var setting = new BattleSetting { Base = chance.Next(1, 7), ChanceOfRain = 50 };
            // ToList makes the armies once; without it each pass over them would draw new
            // positions and make other fighters.
            var army = Battle.Sides.SelectMany(side => Army(side, positions[chance.Next(positions.Count)])).ToList();
            var battle = new Battle(Book, setting, army, chance);
            while (battle.Next() is { } one)
            {
                Act(battle, one, chance);
                // These hold after each act, whether it was allowed or not: men and points stay
                // within their limits, and no two fighters of a side share a place on the field.
                Assert.All(army, other => Assert.InRange(other.Men, 0, other.Most));
                Assert.All(army, other => Assert.InRange(other.Points, 0, BattleSkill.MostPoints));
                Assert.Distinct(army.Where(other => other.IsOnField).Select(other => (other.Side, other.Place)));
            }
            Assert.NotNull(battle.Winner);

            List<Fighter> Army(BattleSide side, long position)
            {
                var people = muster.Enemies(position, () => ++id);
                List<Fighter> line = [.. people.Select(one => muster.Fighter(one.Value, side, one.Key))];
                Supporters.Help(Book, people, line);
                return line;
            }
        }
    }

    static void Act(Battle battle, Fighter one, Random chance)
    {
        // Of twelve draws 0 passes, 1 steps by -1 or 1, and 2 withdraws once in ten times;
        // otherwise 2 joins 3 to 7 in the case below. That case takes any skill of the fighter on
        // anybody, even where it isn't allowed, so Take has to cope with such choices. The draws 8
        // to 11 let the computer choose.
        switch (chance.Next(12))
        {
            case 0:
                battle.Take(null);
                break;
            case 1:
                battle.Step(chance.Next(2) * 2 - 1);
                break;
            case 2 when chance.Next(10) == 0:
                battle.Withdraw();
                break;
            case < 8:
                battle.Take(new Choice(one.Skills[chance.Next(one.Skills.Count)], battle.Fighters[chance.Next(battle.Fighters.Count)]));
                break;
            default:
                Thinking.Play(battle, one.Skills);
                break;
        }
    }

    static Battle Between(params Fighter[] fighters) => new(Book, new BattleSetting(), fighters, new Random(1));

    /// <summary>Lets all fighters wait until this one has his turn.</summary>
    static Fighter Until(Battle battle, Fighter wanted)
    {
        // Stops with the turn still open, so the caller ends it by Take, Step or Withdraw. If the
        // battle is over before that, the fighter is returned all the same.
        while (battle.Next() is { } one && one != wanted)
            battle.Take(null);
        return wanted;
    }

    static Fighter Somebody(BattleSide side, long place, params long[] skills) => Somebody(side, place, default, skills);

    static Fighter Somebody(BattleSide side, long place, long skill, (AE_Field, long) more) => Somebody(side, place, more, skill);

    static Fighter Somebody(BattleSide side, long place, (AE_Field Field, long Value) more, params long[] skills)
    {
        var values = new Values { [CAE_HIT] = 1000 };
        foreach (var field in (AE_Field[])[CAE_PATK, CAE_PDEF, CAE_TATK, CAE_TDEF, CAE_SPD])
            values[field] = 100;
        // Added to what is there: 100 more CAE_SPD make 200, while fields that aren't set above,
        // such as CAE_GRD, start from 0.
        values[more.Field] += more.Value;
        // The id is made of side and place, so it differs for each place of each side. Thrust
        // comes first and is left out of the others, so asking for it doesn't give it twice.
        return new Fighter((long)side * 100 + place + 10, side, place, 1000, 1000, values, [Skill(Thrust), .. skills.Where(skill => skill != Thrust).Select(Skill)]);
    }

    static BattleSkill Skill(long id) => Book.Skill(id)!;

    static GameTables Tables()
    {
        var tables = new GameTables();
        tables.Load(new TableFiles(Directory.EnumerateFiles(Path.Combine(TestRealm.Content, TableFiles.Folder))).Text);
        return tables;
    }
}
