/*
 * Plays raids on guild houses against a test realm whose clock is set by hand. Commands go in
 * through a guest's Ask, rarer situations are forced with realm.Realm.Do, and results are read
 * from the lord, the guilds and the messages the guest has heard. A raid runs in a fixed order:
 * enter the yard, stand at a building's door, start the search, wait, take, then run away at the
 * portal. The constructor sets the stock of the raided guild, and nearly all expected numbers are
 * worked out from it.
 */
using System.Numerics;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Raids on the houses of other guilds.</summary>
public sealed class PlunderTests : IDisposable
{
    readonly TestRealm realm = new(hasNeighbours: true);
    readonly Guest guest;
    readonly Player lord;
    readonly Realm.Guild theirs;

    /// <summary>
    /// The clock is set before the guest enters, so the visit begins on Wednesday at noon, a day on
    /// which raids are open.
    /// </summary>
    public PlunderTests()
    {
        Now = new(2031, 5, 7, 12, 0, 0, TimeSpan.Zero);
        guest = realm.Enter("corunne");
        (lord, theirs) = Look(world => (world.FindPlayer("Corunne")!, world.State.Guilds.Values.First(guild => guild.Name == "Saltcats")));
        realm.Realm.Do(_ =>
        {
            // Guards appear for members who are online, so with everybody offline the yard starts
            // empty and a raider meets nobody unless a test arranges it.
            foreach (var member in theirs.Lords())
                member[_FIN_PC_ISONLINE] = 0;
            (theirs[_FIN_GLD_SILVER], theirs[_FIN_GLD_IRON]) = (50_000, 900);
            theirs.House[(long)GUILDAGIT_MINE_BLDG][_FIN_GCBLD_FLAGWAR_POINT] = 300;
        });
    }

    /// <summary>
    /// Setting the time also settles the realm, so whatever falls due at the new time has happened
    /// before the next line of a test.
    /// </summary>
    DateTimeOffset Now
    {
        get => realm.Clock.Now;
        set
        {
            realm.Clock.Now = value;
            realm.Settle();
        }
    }

    /// <summary>
    /// Can only be read while the lord is in a yard: without a field, or with another aim, the
    /// access throws.
    /// </summary>
    GuildYard Yard => (GuildYard)lord.Field!.Aim;

    (long Points, long Silver, long Iron) Left => (PointsOf(theirs), theirs[_FIN_GLD_SILVER], theirs[_FIN_GLD_IRON]);

    /// <summary>
    /// Runs after each test and makes it fail if the realm reported anything, even when the test's
    /// own assertions held.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(realm.Reports);
        realm.Dispose();
    }

    static long PointsOf(Realm.Guild guild) => guild.House[(long)GUILDAGIT_MINE_BLDG][_FIN_GCBLD_FLAGWAR_POINT];

    T Look<T>(Func<World, T> look) => realm.Look(look);

    void Pass(double seconds) => realm.Pass(seconds);

    /// <summary>
    /// Puts the troop straight at the door instead of letting it walk, so no guard meets it on the
    /// way and no time passes. The lord must already be in a yard.
    /// </summary>
    void GoTo(GUILD_AGITBLDG building)
    {
        realm.Realm.Do(_ => lord.Field!.TroopOf(lord)!.Put(Yard.DoorOf(building)));
        realm.Settle();
    }

    /// <summary>
    /// Starts the search, lets time pass and then asks for the goods. Five seconds are enough for
    /// the goods to be handed over, two are not. A refusal doesn't throw, so callers check Left or
    /// the loot.
    /// </summary>
    void Search(GUILD_AGITBLDG building, double seconds = 5)
    {
        guest.Ask(PCCOMMAND_CG_START_STEALANI_GUILDAGIT_PAR1, 0);
        Pass(seconds);
        guest.Ask(PCCOMMAND_CG_REQ_STEAL_GUILDAGIT_PAR2, (long)building, 0);
    }

    [Fact]
    public void What_leaves_by_the_postern_is_the_raiders()
    {
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        Search(GUILDAGIT_MINE_BLDG); // refused, because the player is at the gate
        GoTo(GUILDAGIT_MINE_BLDG);
        Search(GUILDAGIT_MINE_BLDG, seconds: 2);
        // Both requests fail here: the search was too short, and the mine isn't the portal. Stock
        // and loot must therefore be untouched.
        guest.Ask(PCCOMMAND_CG_REQ_RUNAWAY_GUILDAGIT_PAR1, 0);
        Assert.Equal((300, 50_000, 900), Left);
        Assert.Empty(lord.Loot);

        Search(GUILDAGIT_MINE_BLDG);
        // The second search of the same building yields nothing. One tenth is gone, 300 - 30 =
        // 270; a second tenth would have left less.
        Search(GUILDAGIT_MINE_BLDG);
        Assert.Equal((270, 45_000, 810), Left);
        Assert.Equal((30, 5_000, 90), (lord[_FIN_PC_STEAL_FLAGWAR_POINT], lord[_FIN_PC_STEAL_SILVER], lord[_FIN_PC_STEAL_IRON]));

        // Adds loot from another building that holds only morale, to show that morale too reaches
        // the guild's spirit when the raider gets away.
        realm.Realm.Do(_ => lord.Take((long)GUILDAGIT_CRAFT_BLDG, new(theirs.Id, Points: 0, Silver: 0, Iron: 0, Morale: 7)));
        var (silver, points, morale) = (lord[_FIN_PC_SILVER], lord.Guild!.FlagPoints, lord.Guild[_FIN_GLD_SPIRIT]);
        // Still at the mine's door, so running away is refused and the silver stays where it is.
        guest.Ask(PCCOMMAND_CG_REQ_RUNAWAY_GUILDAGIT_PAR1, 0);
        Assert.Equal(silver, lord[_FIN_PC_SILVER]);
        GoTo(GUILDAGIT_PORTAL_BLDG);
        guest.Ask(PCCOMMAND_CG_REQ_RUNAWAY_GUILDAGIT_PAR1, 0);
        // Silver goes to the lord himself, points and morale go to his guild, and the counter of
        // stolen silver returns to 0.
        Assert.Equal((silver + 5_000, points + 30, morale + 7, 0),
            (lord[_FIN_PC_SILVER], lord.Guild.FlagPoints, lord.Guild[_FIN_GLD_SPIRIT], lord[_FIN_PC_STEAL_SILVER]));
        Assert.Contains(guest.Heard, one => one.Command == PCCOMMAND_GC_SUCCESS_GFW_PAR0);
        // The raider's troop stands in the yard for a few seconds after his escape. A defender
        // placed right beside him must not be able to start a battle in that time.
        realm.Realm.Do(_ =>
        {
            lord.Field!.Add(theirs.Master, Field.Left, Yard.DoorOf(GUILDAGIT_PORTAL_BLDG));
            lord.Field.Attack(theirs.Master, lord.Field.TroopOf(lord)!.Id);
        });
        Assert.Null(lord.Battle); // too late
        Pass(6);
        Assert.Null(lord.Field);
        Assert.Equal((270, 45_000, 810), Left);
        Assert.Equal([FlagDeedKind.Taken], theirs.FlagLog.Values.Select(deed => deed.Kind));
        Assert.Equal([FlagDeedKind.BroughtHome], lord.Guild.FlagLog.Values.Select(deed => deed.Kind));

        // The same house can't be raided again at once.
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        Assert.Null(lord.Field);
        Assert.Equal("GAWSYS_ATTACK_WAITING_TIME", guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
    }

    /// <summary>
    /// Each case takes the same loot and then ends the raid differently. Those that leave the
    /// switch share the checks below it; the killed realm and the locked doors return early,
    /// because their outcome has to be checked elsewhere or is different.
    /// </summary>
    [Theory]
    [InlineData("is beaten")]
    [InlineData("has no time left")]
    [InlineData("leaves over the map")]
    [InlineData("is cut off")]
    [InlineData("is banished from his guild")]
    [InlineData("is there when the realm is killed")]
    [InlineData("is there when the doors are locked")]
    public void Everything_goes_back_when_the_raider(string does)
    {
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        GoTo(GUILDAGIT_MINE_BLDG);
        Search(GUILDAGIT_MINE_BLDG);
        Assert.Equal((270, 45_000, 810), Left);
        switch (does)
        {
            case "is beaten":
                realm.Realm.Do(_ =>
                {
                    // Without troops the raider is bound to lose. The defender is set at the same
                    // door and made to notice him, so a minute is enough for the battle to begin
                    // and end.
                    lord[_FIN_PC_TROOPS] = 0;
                    foreach (var commander in lord.Commanders.Values)
                        commander[_FIN_CUR_FORCE] = 0;
                    lord.Field!.Add(theirs.Master, Field.Left, Yard.DoorOf(GUILDAGIT_MINE_BLDG)).Sight = 200;
                    Yard.Notice(lord.Field.TroopOf(theirs.Master)!, lord.Field.TroopOf(lord)!);
                });
                Pass(60);
                break;
            case "has no time left":
                Pass(FlagWarRules.Visit.TotalSeconds);
                Assert.Contains(guest.Heard, one => one.Ascii == "TEXTBOX_Plunder_TimeOver");
                break;
            case "is banished from his guild":
                realm.Realm.Do(_ =>
                {
                    // Another member takes over the guild before the lord is let go.
                    lord.Guild!.HandOver(lord.Guild.Lords().First(one => one != lord));
                    lord.Guild.LetGo(lord);
                });
                break;
            case "leaves over the map":
                guest.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
                break;
            case "is cut off":
                guest.Socket.Close();
                realm.Settle();
                break;
            case "is there when the realm is killed":
                // The goods must be back in the realm that starts after the kill, and the player
                // learns of it when he enters there. The first realm goes on with its raid still
                // open, so the guest leaves it afterwards.
                using (var next = realm.AfterKill())
                {
                    next.Realm.Do(world => Assert.Equal((300, 50_000), (PointsOf(world.State.Guilds[theirs.Id]), world.State.Guilds[theirs.Id][_FIN_GLD_SILVER])));
                    Assert.Contains(next.Enter("corunne").Heard, one => one.Ascii == "TEXTBOX_Plunder_Dropped");
                }
                guest.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
                return;
            default:
                // The raid from Wednesday is given up and a new one begun on Sunday at 23:59, so
                // that it is still under way when Monday begins.
                guest.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
                Now = new(2031, 5, 11, 23, 59, 0, TimeSpan.Zero);
                guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
                GoTo(GUILDAGIT_MINE_BLDG);
                Search(GUILDAGIT_MINE_BLDG);
                Assert.NotEmpty(lord.Loot);
                // The week of the flag war ends, and all loot is lost.
                Now = new(2031, 5, 12, 0, 0, 1, TimeSpan.Zero);
                Assert.Empty(lord.Loot);
                Assert.Equal(0, PointsOf(theirs));
                return;
        }
        Assert.Equal((300, 50_000, 900), Left);
        Assert.Equal(0, lord[_FIN_PC_STEAL_SILVER]);
        // A raider whose raid is over is taken out of the yard after a short delay, which six
        // seconds cover.
        Pass(6);
        Assert.Null(lord.Field);
    }

    [Fact]
    public void Whoever_comes_again_at_once_after_a_raid_may_stay()
    {
        realm.Realm.Do(_ => theirs.TakeIn(realm.Lord("Oruna"), GuildDuty.GuildDuty_Commoner));
        realm.Enter("oruna").Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0); // keeps the yard open
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        // A failed raid leaves the raider's removal pending. He leaves and returns before it is
        // due, and it must not throw him out of his second visit.
        realm.Realm.Do(_ => GuildYard.RaidOf(lord)!.Fail());
        guest.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        Pass(6);
        Assert.NotNull(lord.Field);
    }

    [Fact]
    public void However_many_come_a_guild_loses_a_fifth_and_whoever_was_away_reads_of_it_once()
    {
        var absentMember = realm.Lord("Oruna");
        realm.Realm.Do(_ => theirs.TakeIn(absentMember, GuildDuty.GuildDuty_Commoner));
        for (var time = 0; time < 3; time++)
            Raid();
        // Three raids, but only two bring anything. Each takes a tenth of the first stock, not of
        // what is left: 300, 270, 240, and the third finds the rest locked.
        Assert.Equal((240, 40_000, 720), Left);

        // The rest is locked. If that is so in the whole house, nobody can enter it or has to pay for that.
        Raid(isLeaving: false);
        Assert.Equal((240, 40_000, 720), Left);
        Assert.Equal("TEXTBOX_Plunder_Locked", guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        guest.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
        // Empties what the other buildings and the guild's spirit could still yield, so that
        // nothing in the house is left to take.
        realm.Realm.Do(_ =>
        {
            foreach (var building in theirs.House.Where(one => one.Key != (long)GUILDAGIT_MINE_BLDG))
                building.Value[_FIN_GCBLD_FLAGWAR_POINT] = 0;
            theirs[_FIN_GLD_SPIRIT] = 0;
        });
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 1);
        Assert.Null(lord.Field);

        // Stolen goods aren't replaced until a member was online. After that, each new day brings new ones.
        Now = new(2031, 5, 8, 0, 1, 0, TimeSpan.Zero);
        Assert.NotEmpty(theirs.Gone);
        var home = realm.Enter("oruna");
        // One message sums up all raids: 50,000 - 40,000 = 10,000 silver and 900 - 720 = 180 iron.
        var news = Assert.Single(home.Heard, one => one.Ascii == "TEXTBOX_Plunder_News");
        Assert.Equal([10_000, 180], news.Numbers[..2]);
        Now = new(2031, 5, 9, 0, 1, 0, TimeSpan.Zero);
        Assert.Empty(theirs.Gone);

        void Raid(bool isLeaving = true)
        {
            // An hour is long enough for the same house to be open to this raider again.
            Now += TimeSpan.FromHours(1);
            guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
            GoTo(GUILDAGIT_MINE_BLDG);
            Search(GUILDAGIT_MINE_BLDG);
            if (!isLeaving)
                return;
            GoTo(GUILDAGIT_PORTAL_BLDG);
            guest.Ask(PCCOMMAND_CG_REQ_RUNAWAY_GUILDAGIT_PAR1, 0);
            Pass(6);
        }
    }

    [Fact]
    public void Whoever_begins_to_search_in_passing_goes_no_further()
    {
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        GoTo(GUILDAGIT_MINE_BLDG);
        // The troop is on its way to the portal when the search starts. The search still succeeds,
        // and the two equal groups at the start of the last movement message show that the troop
        // has stopped.
        realm.Realm.Do(_ => lord.Field!.Send(lord.Field.TroopOf(lord)!, Yard.DoorOf(GUILDAGIT_PORTAL_BLDG)));
        Search(GUILDAGIT_MINE_BLDG);
        Assert.Equal((270, 45_000, 810), Left);
        var told = guest.Last(PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN).Body;
        Assert.Equal(told[..4], told[4..8]);
    }

    [Fact]
    public void On_Mondays_nobody_gets_in()
    {
        // This is a Monday. The same request succeeds on other days, so only the day keeps him
        // out.
        Now = new(2031, 5, 12, 12, 0, 0, TimeSpan.Zero);
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 1);
        Assert.Null(lord.Field);
    }

    [Fact]
    public void As_many_guards_are_there_as_members_and_come_when_they_see_somebody()
    {
        realm.Realm.Do(_ =>
        {
            foreach (var member in theirs.Lords().Where(one => one.Habits is not null).Take(3))
                member[_FIN_PC_ISONLINE] = 1;
        });
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        var guards = lord.Field!.Troops.Where(one => one.Team == Field.Left).ToList();
        Assert.Equal(3, guards.Count);
        // At the gate the raider is out of sight, so a whole minute brings no battle. Only after
        // he walks to a place near the mine do the guards come.
        Pass(60);
        Assert.Null(lord.Battle);
        realm.Realm.Do(_ => lord.Field!.Send(lord.Field.TroopOf(lord)!, Yard.DoorOf(GUILDAGIT_MINE_BLDG) + new Vector2(60, 0)));
        Pass(40);
        Assert.NotNull(lord.Battle);
        guest.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
    }

    [Fact]
    public void Members_who_play_keep_their_house_themselves()
    {
        var keeper = Look(world => world.FindPlayer("Oruna")!);
        realm.Realm.Do(_ => theirs.TakeIn(keeper, GuildDuty.GuildDuty_Commoner));
        var home = realm.Enter("oruna");
        home.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        Assert.Contains(home.Heard, one => one.Ascii == "GAWSYS_GUILDAREA_ALARM");
        GoTo(GUILDAGIT_MINE_BLDG);
        Search(GUILDAGIT_MINE_BLDG);
        Assert.Equal((270, 45_000, 810), Left);
        home.Ask(PCCOMMAND_CG_REQ_STEAL_GUILDAGIT_PAR2, (long)GUILDAGIT_MINE_BLDG, 0); // a player can't plunder his own guild's house

        realm.Realm.Do(_ =>
        {
            var (own, raider) = (lord.Field!.TroopOf(keeper)!, lord.Field.TroopOf(lord)!);
            // Puts the keeper on the raider's exact place at this moment, so that the attack
            // begins without a march.
            own.Put(raider.PlaceAt(lord.World.Now));
            lord.Field.Attack(keeper, raider.Id);
        });
        Assert.Same(keeper.Battle, lord.Battle);
        // Needed besides the check above, which would also hold if neither of them were in a
        // battle.
        Assert.NotNull(lord.Battle);
        GoTo(GUILDAGIT_PORTAL_BLDG);
        guest.Ask(PCCOMMAND_CG_REQ_RUNAWAY_GUILDAGIT_PAR1, 0);
        Assert.NotEmpty(lord.Loot); // a player can't flee from a battle
        // Lets the battle play out second by second, with a limit so that a battle without end
        // fails the test instead of hanging it.
        for (var second = 0; second < 1500 && lord.Battle is not null; second++)
            Pass(1);
        Assert.Equal((300, 50_000, 900), Left);
        Assert.Equal((FlagDeedKind.Saved, keeper.Id, lord.Id), theirs.FlagLog.Values.Select(deed => (deed.Kind, deed.First, deed.Second)).Last());
        Assert.Contains(home.Heard, one => one.Ascii == "TEXTBOX_Plunder_Saved");
        Pass(6);
        Assert.Null(lord.Field);
        Assert.NotNull(keeper.Field);

        // A defeated player isn't revived sooner if he leaves and enters again.
        var merit = lord.Guild!.Members[lord.Id][_FIN_GMEM_CONTRI];
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 1);
        // Decides the fight at once in the raider's favour, without a battle being played. The
        // keeper is down afterwards and needs time to recover.
        realm.Realm.Do(_ => keeper.Field.EndFight(keeper.Field.TroopOf(lord)!, keeper.Field.TroopOf(keeper)!, isLeftWinner: true));
        home.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
        home.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        Assert.Equal(TroopState.Down, keeper.Field.TroopOf(keeper)!.State);
        Pass(30);
        Assert.Equal(TroopState.Ready, keeper.Field.TroopOf(keeper)!.State);

        // Only the first victory over him brings merit, or friends could win against each other all evening.
        realm.Realm.Do(_ => keeper.Field.EndFight(keeper.Field.TroopOf(lord)!, keeper.Field.TroopOf(keeper)!, isLeftWinner: true));
        Assert.Equal(merit + GuildRules.PointsForVictory, lord.Guild.Members[lord.Id][_FIN_GMEM_CONTRI]);
    }

    [Fact]
    public void Neighbours_come_on_a_Saturday_evening_and_whoever_beats_them_gets_it_all_back()
    {
        // Steps through 18:01, 18:16 and so on to 19:46, and no yard may be open at any of them.
        // The loop ends at 20:01, and from then on the neighbours have forty minutes to come.
        for (Now = new(2031, 5, 10, 18, 1, 0, TimeSpan.Zero); Now.Hour < 20; Now += TimeSpan.FromMinutes(15))
            Assert.Null(lord.Guild!.Yard);
        for (var minute = 0; minute < 40 && lord.Guild!.Yard is null; minute++)
            Pass(60);
        var raider = lord.Guild!.Yard!.Troops.Single(one => one.Team == Field.Right);
        Assert.Contains(guest.Heard, one => one.Ascii == "GAWSYS_GUILDAREA_ALARM");
        for (var second = 0; second < 300 && raider.Lord!.Loot.Count == 0; second++)
            Pass(1);
        var (building, taken) = raider.Lord!.Loot.Single();
        // Neighbours take half of what players could take on a Saturday.
        Assert.Equal(FlagWarRules.TakenOf(lord.Guild!.House[building][_FIN_GCBLD_FLAGWAR_POINT] + taken.Points, 75), taken.Points);
        var points = lord.Guild.FlagPoints;

        // The lord enters his own guild's yard, so he is there as a defender. The points were
        // noted after the theft, so a win must raise them by exactly the loot.
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, lord.Guild.Id, 0);
        realm.Realm.Do(_ =>
        {
            lord.Field!.TroopOf(lord)!.Put(raider.PlaceAt(lord.World.Now));
            lord.Field.Attack(lord, raider.Id);
        });
        Assert.NotNull(lord.Battle);
        realm.Realm.Do(_ => Yard.EndFight(lord.Field!.TroopOf(lord)!, raider));
        Assert.Equal(points + taken.Points, lord.Guild.FlagPoints);
        Assert.Equal((FlagDeedKind.Saved, lord.Id), lord.Guild.FlagLog.Values.Select(deed => (deed.Kind, deed.First)).Last());
        Assert.DoesNotContain(raider, lord.Guild.Yard!.Troops);
    }
}
