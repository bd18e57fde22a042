/*
 * Checks the realm's rules for the mine by sending commands as two guests and reading the realm's
 * world, without a client's screen. The constructor puts Oruna and Corunne in one guild and on the
 * first floor. CallFor then brings a foreman with a chosen number of men, and Attack from the base
 * class starts a battle that a test fights to its end, leaves open or cuts off. Look reads the
 * world and Do changes it. AfterKill gives a second realm that knows only what was saved, while
 * the first one can go on.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Foremen of the mine, whom a guild fights together, and lamp oil. Answers can be lost, and the realm can be killed.</summary>
public sealed class RaidTests : RaidStory
{
    /// <summary>
    /// The first five are floors, which are entered one by one. The last two are galleries, for
    /// which trust is counted and foremen are called.
    /// </summary>
    const long DripStairs = 20101, PumpRoom = 20102, BlackPool = 20104, BlindGalleryStairs = 20201, ForemansPlace = 20103, WetGallery = 10001, BlindGallery = 10002;

    public RaidTests()
    {
        // Both guests have entered already in the base constructor. Oruna founds the guild, so she
        // is the one who calls foremen in these tests.
        Do(world => Realm.Guild.Found(world, Lord(world, "Oruna"), "Wetfeet", "W").Welcome(Lord(world, "Corunne")));
        GoDown();
    }

    /// <summary>
    /// Some tests call this again when both are down already, which must not add a second troop for
    /// either.
    /// </summary>
    void GoDown()
    {
        corunne.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
        oruna.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
    }

    /// <summary>Calls a foreman for Oruna, and gives him this number of soldiers.</summary>
    void CallFor(long men)
    {
        // A call uses up the 100 trust, so it is given anew each time. The men are set last,
        // because the raid exists only after the call, and TheRaidIn takes the latest one.
        Do(world => Trust.Gain(Lord(world, "Oruna"), WetGallery, 100));
        oruna.Serialized(PCCOMMAND_CG_SUMMON_RAID_BIN_VAR1, WetGallery);
        Do(world => TheRaidIn(world).Men = men);
    }

    /// <summary>
    /// Works only for a lord who is in the mine: without a field, or on another kind of field, it
    /// throws.
    /// </summary>
    long FloorOf(string name) => Look(world => ((MineFloor)Lord(world, name).Field!.Aim).Floor);

    [Fact]
    public void A_shaft_opens_when_its_keeper_is_beaten_which_costs_oil_and_brings_trust()
    {
        // All four must be refused while the keeper of the first floor stands, so Corunne doesn't
        // move.
        foreach (var closed in (long[])[PumpRoom, BlackPool, BlindGalleryStairs, ForemansPlace])
            corunne.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, closed);
        Assert.Equal(DripStairs, FloorOf("Corunne"));

        var oil = OilOf("Corunne");
        Do(world => TestExpedition.Weaken(Lord(world, "Corunne").Field!));
        var keeper = Look(world => MineFloor.PeopleOf(world, DripStairs).Single(position => world.Cell("TroopsPosition", "TPOS_IS_LAST_POS", position) > 0));
        // The keeper is found by his position, because Attack looks for a boss if it isn't told
        // otherwise.
        Attack(corunne, "Corunne", troop => troop.Record[_FIN_TROOPOBJ_TPOSID] == keeper).FightToTheEnd();
        Assert.Equal((true, true), Look(world => (MineOrders.Of(Lord(world, "Corunne")) < oil, Lord(world, "Corunne").Reputations[WetGallery][_FIN_REPUTE_VALUE] > 0)));
        corunne.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, PumpRoom);
        // Only Corunne goes down. Oruna stays, since each lord has a floor of his own.
        Assert.Equal((PumpRoom, DripStairs), (FloorOf("Corunne"), FloorOf("Oruna")));
    }

    [Fact]
    public void No_foreman_comes_for_whom_nobody_knows_or_to_another_gallery()
    {
        // 99 is one short of the trust that a call needs. The second call has enough, but for a
        // gallery in which Oruna doesn't stand.
        Do(world => Trust.Gain(Lord(world, "Oruna"), WetGallery, 99));
        oruna.Serialized(PCCOMMAND_CG_SUMMON_RAID_BIN_VAR1, WetGallery);
        Do(world => Trust.Gain(Lord(world, "Oruna"), BlindGallery, 100));
        oruna.Serialized(PCCOMMAND_CG_SUMMON_RAID_BIN_VAR1, BlindGallery);
        Assert.Equal(0, Look(world => world.State.Raids.Count));
    }

    [Fact]
    public void Two_lords_of_a_guild_beat_a_foreman_and_share_what_he_leaves_though_the_realm_dies_in_between()
    {
        CallFor(men: 4_500);
        // Both battles begin before either ends, so the second is still open when the first blow
        // is counted.
        var (first, second) = (Attack(corunne, "Corunne"), Attack(oruna, "Oruna"));
        var blow = first.FightToTheEnd();
        // In the result, entry 0 is the kind of ending and entry 4 the points. Each point is one
        // man lost: a blow of 1,500 would leave 3,000 of 4,500.
        Assert.Equal([Struck, TheRaid.Points[IdOf("Corunne")].Points], [blow[0], blow[4]]);
        Assert.Equal(4_500 - blow[4], TheRaid.Men);

        // Taken after the first blow and before the victory, so any later gain is the reward.
        var before = Look(Belongings);
        using (var next = realm.AfterKill())
        {
            // The finished attack counts, the unfinished battle doesn't.
            next.Realm.Do(world => Assert.Equal(4_500 - blow[4], TheRaidIn(world).Men));
            next.Realm.Do(world => Assert.Equal(before, Belongings(world)));
            // A day later the raid has run out in this second realm, and a letter tells of the
            // loss. The first realm isn't touched by that.
            next.Clock.Now = realm.Clock.Now + TimeSpan.FromDays(1);
            next.Settle();
            next.Realm.Do(world => Assert.Contains(world.State.Letters.Values, letter => letter.Text == "CHATLOG_Raid_Lost"));
        }
        // Oruna's battle goes on in the first realm and takes the men that Corunne has left.
        Assert.Equal(Felled, second.FightToTheEnd()[0]);
        var after = Look(Belongings);
        // Belongings lists three counts for Corunne and then three for Oruna, so the two halves
        // are compared separately.
        Assert.True(after[..3].Sum() > before[..3].Sum() && after[3..].Sum() > before[3..].Sum(), "both have got something");

        // The reward is saved together with the attack, and is paid once.
        using var last = realm.AfterKill();
        last.Realm.Do(world => Assert.Equal(after, Belongings(world)));
        last.Clock.Now += TimeSpan.FromDays(2);
        last.Settle();
        // Two more days bring no letter about the raid, so the victory was saved too.
        last.Realm.Do(world => Assert.DoesNotContain(world.State.Letters.Values, letter => letter.Text.StartsWith("CHATLOG_Raid", StringComparison.Ordinal)));
    }

    [Fact]
    public void Neighbours_help_but_cannot_win_alone_and_each_victory_makes_the_next_enemy_stronger()
    {
        Do(world =>
        {
            // The list is made before the loop, because Welcome changes the guild by which the
            // neighbours are chosen.
            foreach (var neighbour in world.Neighbours.Where(one => one.Guild is null).Take(5).ToList())
                Lord(world, "Oruna").Guild!.Welcome(neighbour);
        });
        CallFor(men: 20_000);
        var best = Attack(oruna, "Oruna").FightToTheEnd()[4];
        // 25 hours are more than the day that a raid lasts, so it ends unbeaten.
        Wait(hours: 25);
        var points = TheRaid.Points.Where(one => one.Key != IdOf("Oruna")).Sum(one => one.Value.Points);
        // The neighbours must have done something, but together at most a third of Oruna's one
        // blow. The division drops the remainder.
        Assert.InRange(points, 1, best / 3);
        Assert.Equal((RaidEnd.Lost, 25), (TheRaid.End, TheRaid.Level));
        Assert.Contains(Assert.Single(WonBy(oruna)), HalfOfFirstPlace());

        CallFor(men: 1);
        Do(world => TheRaidIn(world).Points[Lord(world, "Oruna").Id] = new(best, 1, best, world.Now));
        // 20 hours are within the day, so the raid is still open. Though the foreman has one man,
        // the neighbours must leave him standing, or Oruna's attack couldn't fell him.
        Wait(hours: 20);
        Assert.Equal(Felled, Attack(oruna, "Oruna").FightToTheEnd()[0]);
        CallFor(men: 1);
        // The level has risen from 25 to 30 after the victory.
        Assert.Equal(30, TheRaid.Level);

        void Wait(int hours)
        {
            // Goes hour by hour, so that the realm settles after each one instead of once after a
            // long leap.
            for (; hours > 0; hours--)
            {
                realm.Clock.Now += TimeSpan.FromHours(1);
                realm.Settle();
            }
        }
    }

    [Fact]
    public void A_foreman_fights_the_guild_that_has_called_him_and_nobody_else()
    {
        CallFor(men: 100);
        Attack(corunne, "Corunne", troop => troop.Lord?.Name == "Oruna"); // refused, because she is in the same guild
        Do(world => Lord(world, "Corunne").Guild!.LetGo(Lord(world, "Corunne")));
        Attack(corunne, "Corunne");
        Attack(oruna, "Oruna");
        // Attack returns a Captain even when the realm refuses, so only the lord's Battle tells
        // whether a fight has begun.
        Assert.Equal((false, true), Look(world => (Lord(world, "Corunne").Battle is not null, Lord(world, "Oruna").Battle is not null)));
    }

    /// <summary>The kind, id and number of everything that a client has won last.</summary>
    static List<(long, long, long)> WonBy(Guest lord)
    {
        // The reads must keep this order, since each one moves on in the body: one number that
        // isn't needed, the count, then three numbers for each thing. A count of 2 is followed by
        // six numbers.
        var body = new CInputBuffer(lord.Last(PCCOMMAND_GC_PVE_GAINITEMLIST_BIN_VAR).Body);
        body.ReadVarint64();
        var won = new List<(long, long, long)>();
        for (var left = body.ReadVarint64(); left > 0; left--)
            won.Add((body.ReadVarint64(), body.ReadVarint64(), body.ReadVarint64()));
        return won;
    }

    /// <summary>The possible rewards for the best player if the foreman isn't defeated within a day. One of them is drawn.</summary>
    List<(long, long, long)> HalfOfFirstPlace() => Look(world =>
    {
        var row = world.Rows("RaidRandomReward").First(row => Cell("TPOS_ID", row) == TheRaidIn(world).Position && Cell("RANK_TYPE", row) == 0);
        // Leaves out kinds with a rate of zero. Counts are halved but stay at least 1: 5 becomes
        // 2, and 1 stays 1.
        return Enumerable.Range(1, 10).Where(kind => Cell($"RATE_{kind}", row) > 0)
            .Select(kind => (Cell($"CLASS_TYPE_{kind}", row), Cell($"DEATIL_TYPE_{kind}", row), Math.Max(1, Cell($"COUNT_{kind}", row) / 2))).ToList();

        // Adds the table's prefix, so COUNT_3 reads RAIDRANDOM_REWARD_COUNT_3.
        long Cell(string column, long row) => world.Cell("RaidRandomReward", "RAIDRANDOM_REWARD_" + column, row);
    });

    [Fact]
    public void Whoever_strikes_when_the_foreman_has_fallen_already_brings_nobody_a_second_reward()
    {
        CallFor(men: 1);
        var (first, second) = (Attack(corunne, "Corunne"), Attack(oruna, "Oruna"));
        first.FightToTheEnd();
        // The belongings are joined into a text, because a tuple would compare two lists by
        // reference. Oruna's oil is included, since the late blow must cost her nothing.
        var after = (string.Join(' ', Look(Belongings)), OilOf("Oruna"));
        second.FightToTheEnd();
        Assert.Equal(after, (string.Join(' ', Look(Belongings)), OilOf("Oruna")));
        Assert.Contains(oruna.Heard, one => one.Ascii == "TEXTBOX_Raid_Late");
    }

    [Fact]
    public void Whoever_asks_again_because_an_answer_was_lost_gets_and_pays_everything_once()
    {
        GoDown();
        Assert.Equal(2, Look(world => Lord(world, "Oruna").Field!.Troops.Count(troop => troop.Lord?.Client is not null)));

        CallFor(men: 100_000);
        oruna.Serialized(PCCOMMAND_CG_SUMMON_RAID_BIN_VAR1, WetGallery);
        // The first call took the trust to zero, and the repeated one neither adds a raid nor
        // takes more.
        Assert.Equal((1, 0), Look(world => (world.State.Raids.Count, Lord(world, "Oruna").Reputations[WetGallery][_FIN_REPUTE_VALUE])));

        var oil = OilOf("Oruna");
        Attack(oruna, "Oruna");
        Attack(oruna, "Oruna").FightToTheEnd();
        // The second attack was asked for while the first battle was open, yet one attack is
        // counted and 10 oil are paid.
        Assert.Equal((1, oil - 10), (TheRaid.Points.Values.Single().Attacks, OilOf("Oruna")));

        Do(world => Lord(world, "Oruna").Receive(Goods.Thing(MineRules.RallyHorn, 2)));
        // She must have fallen before the horn is asked for. Of her two horns, the repeated
        // request must leave one.
        Do(world => Lord(world, "Oruna").Field!.TroopOf(Lord(world, "Oruna"))!.Fall());
        oruna.Serialized(PCCOMMAND_CG_REQUEST_USE_REVIVAL_ITEM_VAR0, 0);
        oruna.Serialized(PCCOMMAND_CG_REQUEST_USE_REVIVAL_ITEM_VAR0, 0);
        Assert.Equal(1, Look(world => Lord(world, "Oruna").CountOf(MineRules.RallyHorn)));

        oruna.Socket.Close();
        // Lets the realm notice the closed connection before she enters again.
        realm.Settle();
        var back = realm.Enter("oruna");
        back.Serialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1);
        Assert.Equal((null, oil - 10), (Look(world => Lord(world, "Oruna").Field), OilOf("Oruna")));
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void Whoever_is_cut_off_in_a_fight_in_the_mine_hears_at_home_how_it_has_ended()
    {
        GoDown();
        Attack(oruna, "Oruna", troop => troop.Army is not null);
        // Without a running battle here, the message at the end would prove nothing.
        Assert.NotNull(Look(world => Lord(world, "Oruna").Battle));
        oruna.Socket.Close();
        realm.Pass(300);
        Assert.Contains(realm.Enter("oruna").Heard, one => one.Ascii == "NSYS_BATTLE_WON_WITHOUT");
    }

    [Fact]
    public void Whoever_comes_back_in_the_last_scene_with_a_foreman_sees_the_reward_at_home()
    {
        CallFor(men: 1);
        Attack(oruna, "Oruna");
        oruna.Socket.Close();
        realm.Pass(2);
        var back = realm.Enter("oruna");
        // The battle ends only after she is back, so the reward must reach the new connection.
        Do(world => Lord(world, "Oruna").Battle!.EndNow());
        realm.Settle();
        Assert.Contains(back.Heard, one => one.Command == PCCOMMAND_GC_PVE_GAINITEMLIST_BIN_VAR);
        Assert.Contains(back.Heard, one => one.Command == PCCOMMAND_GC_SHOW_GETREWARDUI_s5_1_VAR0);
    }

    long OilOf(string name) => Look(world => MineOrders.Of(Lord(world, name)));

    [Fact]
    public void Neighbours_who_live_by_gems_walk_on_the_floor_that_suits_them()
    {
        var seen = new HashSet<string>();
        for (var quarter = 0; quarter < 72; quarter++)
        {
            realm.Clock.Now += TimeSpan.FromMinutes(15);
            realm.Settle();
            // Names are gathered over 72 quarters of an hour, which are 18 hours, because
            // neighbours come and go.
            seen.UnionWith(Look(world => Lord(world, "Corunne").Field!.Troops.Where(troop => troop.Lord is { Habits: not null }).Select(troop => troop.Lord!.Name)));
        }
        Assert.Contains("Turniptop", seen);
        Assert.DoesNotContain("Tongs", seen);

        // In a battle against neighbours the client doesn't ask the player, and his commanders fight automatically.
        while (!Look(world => Lord(world, "Corunne").Field!.Troops.Any(IsNeighbour)))
        {
            // The names above don't tell who is here now, so the clock goes on until a neighbour
            // is.
            realm.Clock.Now += TimeSpan.FromMinutes(15);
            realm.Settle();
        }
        var fight = Attack(corunne, "Corunne", IsNeighbour);
        fight.WatchUntilMyTurn();
        var scenes = fight.Scenes.Count;
        realm.Clock.Now += TimeSpan.FromSeconds(5);
        // No order is given in these five seconds, so new scenes can come only from commanders who
        // act by themselves.
        realm.Settle();
        fight.Watch();
        Assert.True(fight.Scenes.Count > scenes);
        Assert.Empty(realm.Reports);
    }

    static bool IsNeighbour(FieldTroop troop) => troop.Lord is { Habits: not null };

    [Fact]
    public void Lamp_oil_comes_by_itself_up_to_a_limit_and_musters_stay_what_they_are()
    {
        var (most, musters) = (OilOf("Corunne"), Look(world => Lord(world, "Corunne")[_FIN_PC_SELF_CALL_UP_LEFT]));
        // In the mine, the client is told the oil in the field that otherwise holds the musters.
        // The realm's own field keeps the musters.
        Assert.Equal((MineRules.MostOrders(31), MineRules.MostOrders(31)), (most, corunne.Know(_FIN_PC_ID, IdOf("Corunne"), _FIN_PC_SELF_CALL_UP_LEFT)));
        Do(world => MineOrders.Add(Lord(world, "Corunne"), -15));
        realm.Clock.Now += TimeSpan.FromHours(1);
        realm.Settle();
        // 15 were taken and 5 are still missing after an hour, so 10 have come back.
        Assert.Equal((most - 5, most - 5), (OilOf("Corunne"), corunne.Know(_FIN_PC_ID, IdOf("Corunne"), _FIN_PC_SELF_CALL_UP_LEFT)));

        var gold = GoldOfCorunne();
        corunne.Serialized(PCCOMMAND_CG_BUY_JEWELORDER_CMD_VAR0, 0);
        corunne.Serialized(PCCOMMAND_CG_BUY_JEWELORDER_CMD_VAR0, 0);
        // The two purchases bring 200 together: from 5 below the limit to 195 above it. The second
        // costs 52 after 50.
        Assert.Equal((most + 195, gold - 50 - 52), (OilOf("Corunne"), GoldOfCorunne()));
        realm.Clock.Now += TimeSpan.FromDays(1);
        // Above the limit, a whole day neither adds oil nor takes any away.
        Assert.Equal(most + 195, OilOf("Corunne"));
        corunne.Serialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1);
        Assert.Equal(musters, corunne.Know(_FIN_PC_ID, IdOf("Corunne"), _FIN_PC_SELF_CALL_UP_LEFT));
    }

    /// <summary>
    /// The pattern always matches and only gives the lord a name within the expression. Both purses
    /// are added, because a price may be taken from either.
    /// </summary>
    long GoldOfCorunne() => Look(world => Lord(world, "Corunne") is var lord ? lord[_FIN_PC_GOLD] + lord[_FIN_PC_SILVERCHECK] : 0);

    long IdOf(string name) => Look(world => Lord(world, name).Id);
}
