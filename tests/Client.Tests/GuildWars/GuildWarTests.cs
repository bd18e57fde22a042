/*
 * Lets the guild war run on a realm whose clock the tests move, and checks what the realm decides
 * and what its clients are told. The tests apply from 23:01, find the fighters on the field after
 * 23:10, the second match at 23:18:50 and the war over at 23:28. Guests send commands as clients
 * do, and what they have heard or know is compared with the realm's own state. Many tests begin
 * with EnterBoth, which fixes the places of the guilds, and then use PassTo to reach the moment
 * they need.
 */
using System.Numerics;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GWAR_APPLY_COMMAND;
using static Larkon.Shared.GWAR_STATE;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The guild war on the realm, with clients on its fields.</summary>
public sealed class GuildWarTests : IDisposable
{
    /// <summary>
    /// Values that Place returns for a player who is at home or on the field of the war.
    /// </summary>
    const long AtHome = 0, OnField = 3;
    const long DripStairs = 20101;

    readonly TestRealm realm = new(hasNeighbours: true);

    public GuildWarTests()
    {
        // The evening begins before anybody can apply. In this class Settle follows wherever the
        // clock is set by hand instead of being passed.
        realm.Clock.Now = new(2031, 5, 4, 22, 50, 0, TimeSpan.Zero);
        realm.Settle();
    }

    public void Dispose()
    {
        // Runs after each test, so a test whose own checks have passed still fails if the realm
        // has reported anything.
        Assert.Empty(realm.Reports);
        realm.Dispose();
    }

    T Look<T>(Func<World, T> look) => realm.Look(look);

    Player Lord(string name) => realm.Lord(name);

    static Realm.Guild Named(World world, string name) => world.State.Guilds.Values.First(guild => guild.Name == name);

    /// <summary>
    /// Asks the realm for the guild on each call. Named does the same for code that already has the
    /// world in hand.
    /// </summary>
    Realm.Guild Guild(string name) => Look(world => Named(world, name));

    /// <summary>The names of the guilds in the war, in the order of their places.</summary>
    static List<string> Places(TestRealm realm) =>
        realm.Look(world => world.State.Guilds.Values.Where(guild => guild.WarPlace > 0).OrderBy(guild => guild.WarPlace).Select(guild => guild.Name).ToList());

    static void BeginNextWar(TestRealm realm)
    {
        // Jumps over the hours in between to a moment when the next war has taken up its places.
        realm.Clock.Now = new(2031, 5, 5, 1, 10, 1, TimeSpan.Zero);
        realm.Settle();
    }

    /// <summary>
    /// Reads what this client has been told about the player, not what the realm holds.
    /// </summary>
    long Place(Guest guest, string name) => guest.Know(_FIN_PC_ID, Lord(name).Id, _FIN_SYSTEM_STATE);

    void PassTo(int hour, int minute, int second = 0)
    {
        // Goes on in steps of a second, so that whatever is due on the way happens in its order.
        // The clock doesn't go back: if the time has already passed, nothing happens. It reaches
        // only times on the evening of the war.
        for (var end = new DateTimeOffset(2031, 5, 4, hour, minute, second, TimeSpan.Zero); realm.Clock.Now < end;)
            Pass(1);
    }

    void Pass(double seconds) => realm.Pass(seconds);

    /// <summary>
    /// The guest who sends this needn't be the player it is about, so an officer can use it to
    /// accept or deny somebody else.
    /// </summary>
    void Apply(Guest guest, string name, GWAR_APPLY_COMMAND command = GWAR_APPLY_COMMAND_APPLY) =>
        guest.Ask(PCCOMMAND_CG_GWAR_APPLY_PAR3, (long)command, Lord(name).Id, 0);

    [Fact]
    public void A_lord_lives_through_a_whole_war_with_his_guild()
    {
        var guest = realm.Enter("corunne");
        var (lord, guild, idle) = (Lord("Corunne"), Guild("Lampkeepers"), Lord("Arden"));
        realm.Realm.Do(_ =>
        {
            lord[_FIN_PC_LEVEL] = Limits.LevelForGuildWar;
            guild.TakeIn(idle, GuildDuty.GuildDuty_Commoner);
        });
        PassTo(22, 56);
        Assert.Equal("GMSYS_GuildWar_Soon", guest.Heard.Last(one => one.Command == 404).Ascii);
        Apply(guest, "Corunne");
        Assert.Equal([(long)GWAR_APPLY_COMMAND_APPLY, 7], guest.Last(PCCOMMAND_GC_GWAR_APPLY_BIN).Numbers[..2]); // too early
        PassTo(23, 1);
        Apply(guest, "Corunne");
        // 2 means accepted. Nobody had to answer the application here, unlike that of Arden in
        // Officers_choose_who_fights.
        Assert.Equal(2, guest.Know(_FIN_GMEM_AID, lord.Id, _FIN_GMEM_GWAR_APPLY_STATE));
        // Arden is accepted too, but doesn't log in during this test. He must therefore get no
        // letter about the result.
        realm.Realm.Do(_ => guild.Members[idle.Id][_FIN_GMEM_GWAR_APPLY_STATE] = (long)GWAR_APPLY_STATE.GWAR_APPLY_STATE_ACCEPT);
        PassTo(23, 10, 1);

        Assert.Equal(OnField, Place(guest, "Corunne"));
        var shown = guest.Last(PCCOMMAND_GC_GWAR_NOTIFY_BIN);
        // Eight guilds make four matches, and the message has a block of 36 bytes for each.
        Assert.Equal(((long)GWAR_STATE_SHOW_VS1, 4 * 36), (shown.Numbers[0], shown.Body.Length));
        var troop = lord.Field!.TroopOf(lord)!;
        guest.Ask(PCCOMMAND_CG_REQ_MOVE_PAR2, 500, 400);
        Assert.Equal(troop.Home, troop.Goal); // the match hasn't begun
        PassTo(23, 10, 26);
        Assert.Equal([(long)GWAR_STATE_ROUND1, 480], guest.Last(PCCOMMAND_GC_GWAR_NOTIFY_BIN).Numbers[..2]);
        PassTo(23, 10, 45);
        var fighters = Look(_ => lord.Field!.Troops.Where(one => one.Foe is not null).Select(one => one.Goal).ToList());
        Assert.InRange(fighters.Count, 6, 20);
        Assert.All(fighters, place => Assert.DoesNotContain(fighters, other => other != place && Vector2.Distance(place, other) < 60)); // they are spread out

        // These are the values from before the first fight. At the end the gain in merit and the
        // loss of soldiers are measured against them.
        var (merit, soldiers, third) = (guild.Members[lord.Id][_FIN_GMEM_CONTRI], Soldiers(), lord[_FIN_PC_TROOPS] / 3);
        Fight(guest, lord, until: (23, 18, 25));
        // Each victory is to be told once, so the messages and the guild's own count have to
        // agree.
        Assert.Equal(guest.Heard.Count(one => one.Ascii == "TEXTBOX_GuildWar_Points"), guild.Members[lord.Id][_FIN_GMEM_LAST_GWAR_WIN_COUNT]);
        PassTo(23, 18, 30);
        Assert.Equal(1, guest.Last(PCCOMMAND_GC_GWAR_LEFT_SECONDS_PAR3).Numbers[2]);
        Assert.Contains(guest.Heard, one => one.Command == PCCOMMAND_GC_GWAR_1END_BIN);
        var first = PointsShown();
        Assert.Equal(PointsTold(), first);
        PassTo(23, 18, 50);
        // The points shown start at 0 again for the second match, while PointsTold goes on adding
        // up those of both.
        Assert.Equal((OnField, (long)GWAR_STATE_SHOW_VS2, 0), (Place(guest, "Corunne"), guest.Last(PCCOMMAND_GC_GWAR_NOTIFY_BIN).Numbers[0], PointsShown()));
        Fight(guest, lord, until: (23, 27, 10));
        PassTo(23, 27, 15);
        Assert.Equal(PointsTold() - first, PointsShown()); // the players' results are those of the second match, as the guilds' are
        var victories = guest.Heard.Count(one => one.Ascii == "TEXTBOX_GuildWar_Points");
        Assert.InRange(victories, 2, 30);
        // Merit is paid for the victories of both matches, so it isn't set back between them as
        // the points are.
        Assert.Equal(victories * GuildRules.PointsForVictory, guild.Members[lord.Id][_FIN_GMEM_CONTRI] - merit);
        // The fights have to cost something, but no more than a third of the soldiers that the
        // lord himself had at first.
        Assert.InRange(soldiers - Soldiers(), 1, third);

        PassTo(23, 28);
        Assert.Equal((AtHome, null), (Place(guest, "Corunne"), lord.Field));
        // After the war the client shows the points of both matches together, and the letter names
        // the same sum.
        Assert.Equal((PointsTold(), PointsTold()), (PointsShown(), Look(world => world.State.Letters.Values.Single(letter => letter.Text == "TEXTBOX_GuildWar_Result").Numbers[1])));
        Assert.InRange(guild.WarPlace, 1, 8);
        // The places 1 to 8 are all taken, and none of them twice.
        Assert.Equal(Enumerable.Range(1, 8).Select(place => (long)place),
            Look(world => world.State.Guilds.Values.Select(one => one.WarPlace).Where(place => place > 0).Order().ToList()));
        // A victory in the first match counts 2 and one in the second counts 1. So 3 stands for
        // both won, 2 for the first only, 1 for the second only and 0 for none. The places 1 to 4
        // and 5 to 8 each form a group with all four results.
        Assert.Equal([3, 2, 1, 0, 3, 2, 1, 0], // the first match counts more than the second
            Look(world => world.State.Guilds.Values.Where(one => one.WarPlace > 0).OrderBy(one => one.WarPlace).Select(one => one.WarVictories).ToList()));
        Assert.Equal([lord.Id], Look(world => world.State.Letters.Values.Where(letter => letter.Text == "TEXTBOX_GuildWar_Result").Select(letter => letter.To).ToList())); // Arden didn't fight
        Assert.Equal((long)GuildWarState.Over, Look(world => world.State.Globals[_FIN_GLO_GWAR_STATE]));

        var fought = Places(realm);
        BeginNextWar(realm);
        // Only the fourth and the fifth change places between two wars: A B C D E F G H becomes A
        // B C E D F G H.
        Assert.Equal([.. fought[..3], fought[4], fought[3], .. fought[5..]], Places(realm));

        // Counts the lord's own soldiers and those of all his commanders.
        long Soldiers() => lord[_FIN_PC_TROOPS] + lord.Commanders.Values.Sum(one => one[_FIN_CUR_FORCE]);

        long PointsShown() => guest.Know(_FIN_GMEM_AID, lord.Id, _FIN_GMEM_LAST_GWAR_POINT);

        // Adds up all the messages heard so far, so after the second match it includes the points
        // of the first.
        long PointsTold() => guest.Heard.Where(one => one.Ascii == "TEXTBOX_GuildWar_Points").Sum(one => one.Numbers[0]);
    }

    /// <summary>Logs in Corunne and Arden, whose guilds meet in the first round.</summary>
    (Guest Corunne, Guest Arden) EnterBoth()
    {
        // With the place 0 a guild isn't set for the next war, so all are cleared before the eight
        // named here get 1 to 8 in this order. Lampkeepers are 6th and Halfpints 7th, which makes
        // them opponents in the first match. Slagborn and Eelbrook, 5th and 8th, are the other
        // pair of that group. Corunne fights for Lampkeepers and Arden is taken into Halfpints.
        realm.Realm.Do(world =>
        {
            foreach (var guild in world.State.Guilds.Values)
                guild.NextWarPlace = 0;
            foreach (var (index, name) in new[] { "Inkfingers", "Ledgermen", "Nightlatch", "Saltcats", "Slagborn", "Lampkeepers", "Halfpints", "Eelbrook" }.Index())
                Named(world, name).NextWarPlace = index + 1;
            Named(world, "Halfpints").TakeIn(world.FindPlayer("Arden")!, GuildDuty.GuildDuty_Commoner);
        });
        return (realm.Enter("corunne"), realm.Enter("arden"));
    }

    [Fact]
    public void Two_lords_fight_for_two_guilds_and_only_for_those()
    {
        var (corunne, arden) = EnterBoth();
        PassTo(23, 1);
        Apply(corunne, "Corunne");
        Apply(arden, "Arden");
        PassTo(23, 10, 20);
        var (host, lord) = (Lord("Corunne"), Lord("Arden"));
        Assert.Same(host.Field, lord.Field);
        var field = host.Field!;
        // Puts the two troops in the same spot, so the attack can't fail because of the distance.
        realm.Realm.Do(_ => field.TroopOf(host)!.Put(field.TroopOf(lord)!.Goal));
        corunne.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, field.TroopOf(lord)!.Id, 0, 0, 0, 0, 0);
        Assert.Null(host.Battle); // the match hasn't begun
        // Corunne goes back to the home place before the next attack, which is aimed at somebody
        // of the same guild.
        realm.Realm.Do(_ => field.TroopOf(host)!.Put(field.TroopOf(host)!.Home));
        PassTo(23, 10, 30);
        corunne.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, field.Troops.First(one => one.Lord?.Name == "Sennet").Id, 0, 0, 0, 0, 0);
        Assert.Null(host.Battle); // both are in the same guild
        realm.Realm.Do(_ => field.TroopOf(host)!.Put(field.TroopOf(lord)!.Goal));
        corunne.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, field.TroopOf(lord)!.Id, 0, 0, 0, 0, 0);
        Assert.NotNull(lord.Battle);
        Assert.Same(host.Battle, lord.Battle);
        // Neither side gives any orders, so the battle runs by itself. The limit of 400 seconds
        // keeps the loop from going on forever if it doesn't end.
        for (var second = 0; second < 400 && host.Battle is not null; second++)
            Pass(1);

        Assert.Equal((1L, GuildWarRules.PointsForLord), Record("Lampkeepers", host));
        Assert.Equal(1, Guild("Halfpints").Members[lord.Id][_FIN_GMEM_LAST_GWAR_LOSE_COUNT]);
        // Each side gets the other one's points.
        Assert.Equal(Guild("Lampkeepers")[_FIN_GLD_GWAR_POINT], arden.Know(_FIN_GLD_ID, Guild("Lampkeepers").Id, _FIN_GLD_GWAR_POINT));
        Assert.Equal(1, arden.Know(_FIN_GMEM_AID, host.Id, _FIN_GMEM_LAST_GWAR_WIN_COUNT));

        // Victories in a row bring more points, until a defeat.
        realm.Realm.Do(_ =>
        {
            var (one, other) = (field.TroopOf(host)!, field.TroopOf(lord)!);
            // Corunne has already won once, and now wins, loses and wins. The second victory in a
            // row brings PointsInRow on top, the defeat ends the row, and the last victory counts
            // as a first one again. That makes three times PointsForLord and once PointsInRow.
            foreach (var (winner, loser) in new[] { (one, other), (other, one), (one, other) })
                field.Aim.EndFight(winner, loser);
        });
        Assert.Equal((3L, 3 * GuildWarRules.PointsForLord + GuildWarRules.PointsInRow), Record("Lampkeepers", host));

        // A player who leaves his guild no longer fights.
        realm.Realm.Do(_ => lord.Guild!.LetGo(lord));
        // The realm gets some seconds to notice that Arden no longer belongs to the guild.
        Pass(6);
        Assert.Equal((AtHome, null), (Place(arden, "Arden"), lord.Field));

        realm.Realm.Do(_ =>
        {
            // One point is missing, so a single victory over anybody from Halfpints must end the
            // match before its time.
            Guild("Lampkeepers")[_FIN_GLD_GWAR_POINT] = GuildWarRules.PointsToWin - 1;
            field.Aim.EndFight(field.TroopOf(host)!, field.Troops.First(one => one.Lord?.Guild?.Name == "Halfpints"));
        });
        Pass(1);
        Assert.True(field.IsOver);

        (long, long) Record(string guild, Player who) =>
            (Guild(guild).Members[who.Id][_FIN_GMEM_LAST_GWAR_WIN_COUNT], Guild(guild).Members[who.Id][_FIN_GMEM_LAST_GWAR_POINT]);
    }

    [Fact]
    public void Whoever_is_cut_off_or_late_is_asked_and_whoever_leaves_is_left_alone()
    {
        var (corunne, arden) = EnterBoth();
        PassTo(23, 1);
        Apply(corunne, "Corunne");
        Apply(arden, "Arden");
        // Arden has applied but is gone before the war begins, so he is missing from the field at
        // 23:11.
        arden.Socket.Close();
        PassTo(23, 11);
        var (host, lord) = (Lord("Corunne"), Lord("Arden"));
        Assert.Null(lord.Field);
        while (host.Battle is null)
        {
            // GoFor does nothing while the troop isn't ready or has no enemy, so it is tried again
            // each second until a battle has begun.
            GoFor(corunne, host);
            Pass(1);
        }
        corunne.Socket.Close();
        Pass(1);
        Assert.NotNull(host.Battle);
        // This client doesn't show the map yet. The question is looked for only after it has told
        // that loading is complete.
        var late = realm.Enter("corunne", showsMap: false);
        Pass(240);
        Assert.Equal((null, null), (host.Battle, host.Field)); // the computer has finished the player's battle
        late.Ask(PCOMMANDID_CG_CLIENT_LOADING_COMPLETE);
        Assert.Contains(late.Heard, one => one.Ascii == "GWARSYS_REENTRY_WARNING");
        // The loop below logs in anew, so that both players start from the same situation.
        late.Socket.Close();
        Pass(1);

        var guests = new List<Guest>();
        // One was cut off in the middle of a battle and the other was never on the field, but both
        // have to be treated alike.
        foreach (var (name, who) in new[] { ("corunne", host), ("arden", lord) })
        {
            var guest = realm.Enter(name);
            guests.Add(guest);
            Assert.Contains(guest.Heard, one => one.Ascii == "GWARSYS_REENTRY_WARNING");
            // 1 accepts the way back and 0 declines it.
            guest.Ask(PCCOMMAND_CG_GWAR_RECONNECT_PAR1, 1);
            // Coming back takes time: after 10 seconds the player isn't there yet, after 20 he is.
            Pass(10);
            Assert.Null(who.Field);
            Pass(10);
            Assert.Equal((OnField, (long)GWAR_STATE_ROUND1), (Place(guest, who.Name), guest.Last(PCCOMMAND_GC_GWAR_LEFT_SECONDS_PAR3).Numbers[0]));
            guest.Ask(PCCOMMAND_CG_EXITDUNGEON);
            Assert.Equal(AtHome, Place(guest, who.Name));
            guest.Ask(PCCOMMAND_CG_GWAR_RANK_PAR0);
            // The first question came at login. Leaving the field and asking for the ranking bring
            // just one more.
            Assert.Equal(2, guest.Heard.Count(one => one.Ascii == "GWARSYS_REENTRY_WARNING"));
        }
        PassTo(23, 20);
        // Neither has answered the second question, so neither is brought into the second match.
        Assert.Equal((null, null), (host.Field, lord.Field));

        // One answers too late to arrive in time, the other when the match is over.
        PassTo(23, 27, 5);
        // The way back takes more than 10 seconds, so an answer at 23:27:05 can't bring the player
        // to the field before the match ends.
        guests[0].Ask(PCCOMMAND_CG_GWAR_RECONNECT_PAR1, 1);
        PassTo(23, 28);
        guests[1].Ask(PCCOMMAND_CG_GWAR_RECONNECT_PAR1, 1);
        Assert.All(guests, guest => Assert.Single(guest.Heard, one => one.Ascii == "GWARSYS_MATCH_OVER"));
    }

    [Fact]
    public void A_guild_that_is_new_enters_at_the_end_and_its_master_finds_a_place_among_its_best()
    {
        var (corunne, _) = EnterBoth();
        realm.Realm.Do(world =>
        {
            // Slowboats take the sixth place, so Lampkeepers have none when Corunne applies.
            Named(world, "Lampkeepers").NextWarPlace = 0;
            Named(world, "Slowboats").NextWarPlace = 6;
            // Two more than may fight join Lampkeepers, so there is a choice to make. They come
            // from guilds without a place or from none at all. ToList is needed because the loop
            // changes the guilds that the filter looks at.
            foreach (var lord in world.Neighbours.Where(lord => lord.Guild is null or { NextWarPlace: 0 }).Take(GuildWarRules.MostFighters + 2).ToList())
            {
                lord.Guild?.LetGo(lord);
                Named(world, "Lampkeepers").TakeIn(lord, GuildDuty.GuildDuty_Commoner);
            }
        });
        PassTo(23, 1);
        Apply(corunne, "Corunne");
        // The number stays at the limit, and the master is among the chosen although there were
        // enough without him.
        Assert.Equal((GuildWarRules.MostFighters, true),
            Look(_ => (Guild("Lampkeepers").Fighters().Count(), Guild("Lampkeepers").Fighters().Contains(Lord("Corunne")))));
        PassTo(23, 10, 5);
        // Lampkeepers enter at the eighth place, and Eelbrook, who were set for it, are out of the
        // war.
        Assert.Equal((8, 0), (Guild("Lampkeepers").WarPlace, Guild("Eelbrook").WarPlace));
    }

    [Fact]
    public void The_enemy_sees_when_the_help_of_a_flag_is_over()
    {
        var (corunne, arden) = EnterBoth();
        PassTo(23, 1);
        Apply(corunne, "Corunne");
        Apply(arden, "Arden");
        PassTo(23, 11);
        // HasHelp looks only at what Arden's client has heard since the latest list for Corunne
        // began, so help from an earlier list doesn't count. Without any such list FindLastIndex
        // gives -1, Skip leaves nothing out, and all messages are searched.
        Assert.True(HasHelp());
        PassTo(23, 11, 45);
        Assert.False(HasHelp());

        // The list of a player's help begins with this command.
        bool HasHelp() => arden.Heard.Skip(arden.Heard.FindLastIndex(one => one.Command == PCCOMMAND_GC_INIT_GWARBUF_PAR1 && one.Numbers[0] == Lord("Corunne").Id))
            .Any(one => one.Record.Any(pair => pair.Var == _FIN_PBUF_ID));
    }

    [Fact]
    public void A_horn_calls_one_wagon()
    {
        var (corunne, _) = EnterBoth();
        PassTo(23, 1);
        Apply(corunne, "Corunne");
        PassTo(23, 10, 30);
        var lord = Lord("Corunne");
        // Without a horn there is only a message. With one, the same command uses up the horn and
        // brings the wagon.
        corunne.Serialized(PCCOMMAND_CG_REQUEST_SUMMON_SUPPLYNPC_VAR0);
        Assert.Equal("NSYS_NO_HORN", corunne.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        realm.Realm.Do(_ => lord.Receive(Goods.Thing(GuildWarRules.Horn)));
        corunne.Serialized(PCCOMMAND_CG_REQUEST_SUMMON_SUPPLYNPC_VAR0);
        Assert.Equal((0, 1), (lord.CountOf(GuildWarRules.Horn), lord.Field!.Troops.Count(one => one.Record[_FIN_TROOPOBJ_TPOSID] == GuildWarRules.SupplyWagon)));

        // A player who has just left his guild can't call a wagon.
        realm.Realm.Do(_ =>
        {
            // The waiting time after the first call is ended and there is a new horn, so leaving
            // the guild is the only reason left for a refusal. The horn must not be used up by it.
            lord.EndRest(GameConstants.COMMAND_ID_SUMMONSUPPLYNPC);
            lord.Receive(Goods.Thing(GuildWarRules.Horn));
            lord.Guild!.LetGo(lord);
        });
        corunne.Serialized(PCCOMMAND_CG_REQUEST_SUMMON_SUPPLYNPC_VAR0);
        Assert.Equal(1, lord.CountOf(GuildWarRules.Horn));
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void Whoever_has_fallen_too_often_does_not_get_up_by_going_home()
    {
        var (corunne, _) = EnterBoth();
        PassTo(23, 1);
        Apply(corunne, "Corunne");
        PassTo(23, 10, 5);
        var lord = Lord("Corunne");
        realm.Realm.Do(world =>
        {
            // All recoveries count as used, so the defeat that follows is one too many.
            lord.Guild!.Members[lord.Id][_FIN_GMEM_LAST_GWAR_LOSE_COUNT] = GuildWarRules.Recoveries(world.Tables);
            lord.Field!.Aim.EndFight(winner: lord.Field.Troops.First(one => one.Team == Field.Right), loser: lord.Field.TroopOf(lord)!);
        });
        corunne.Ask(PCCOMMAND_CG_EXITDUNGEON);
        corunne.Ask(PCCOMMAND_CG_GWAR_RECONNECT_PAR1, 1);
        // Elsewhere 20 seconds are enough to come back, so after 30 it is certain that the request
        // was refused.
        Pass(30);
        Assert.Null(lord.Field);
        // The limit holds for one match only, and Corunne is brought into the second without
        // asking.
        PassTo(23, 18, 50);
        Assert.IsType<GuildMatch>(lord.Field?.Aim); // the second match
    }

    [Fact]
    public void The_last_fights_count_when_time_is_up()
    {
        var (corunne, _) = EnterBoth();
        PassTo(23, 1);
        Apply(corunne, "Corunne");
        PassTo(23, 11);
        var match = (GuildMatch)Lord("Corunne").Field!.Aim;
        realm.Realm.Do(_ =>
        {
            // Up to now the right side was ahead by one point.
            (match.LeftGuild[_FIN_GLD_GWAR_POINT], match.RightGuild![_FIN_GLD_GWAR_POINT]) = (0, 1);
            // The left side was behind and wins all the same, so the fights still going on must
            // have been counted before the match was decided.
            match.Decide();
        });
        Assert.True(match.LeftGuild[_FIN_GLD_GWAR_POINT] > match.RightGuild![_FIN_GLD_GWAR_POINT]);
        // The first match is worth 2 victories to the winner.
        Assert.Equal((2, 0), (match.LeftGuild.WarVictories, match.RightGuild.WarVictories));
    }

    [Fact]
    public void Guilds_that_nobody_fights_for_any_more_leave_the_second_round_to_others()
    {
        var (corunne, _) = EnterBoth();
        PassTo(23, 1);
        Apply(corunne, "Corunne");
        // The first match is over by now and the second isn't shown yet, so the guilds lose their
        // fighters just between the two.
        PassTo(23, 18, 30);
        realm.Realm.Do(world =>
        {
            // These two met each other in the first match, and one of them would be the next
            // opponent of Lampkeepers. ToList is needed because LetGo changes the members while
            // they are gone through.
            foreach (var guild in new[] { Named(world, "Slagborn"), Named(world, "Eelbrook") })
                guild.Fighters().ToList().ForEach(guild.LetGo);
        });
        PassTo(23, 18, 50);
        var shown = corunne.Last(PCCOMMAND_GC_GWAR_NOTIFY_BIN);
        Assert.Equal((OnField, (long)GWAR_STATE_SHOW_VS2, 1), (Place(corunne, "Corunne"), shown.Numbers[0], shown.Body[24])); // wins without a fight
        PassTo(23, 28);
        // The second match is won without a fight and gives 1. Together with a victory in the
        // first it is 3.
        Assert.InRange(Guild("Lampkeepers").WarVictories, 1, 3);
    }

    [Fact]
    public void Whoever_is_cut_off_as_the_first_round_ends_can_come_back_for_the_second()
    {
        var guest = realm.Enter("corunne");
        var lord = Lord("Corunne");
        PassTo(23, 1);
        Apply(guest, "Corunne");
        // Moments before the first match ends, so that the battle begun here is still going on
        // when time is up.
        PassTo(23, 18, 24);
        realm.Realm.Do(_ =>
        {
            var enemy = lord.Field!.Troops.First(troop => troop is { Army: not null, State: TroopState.Ready });
            // Brings the troop to where the enemy is heading, so the attack begins at once and not
            // after a walk.
            lord.Field.Raise(lord.Field.TroopOf(lord)!, enemy.Goal);
            lord.Field.Attack(lord, enemy.Id);
        });
        Assert.NotNull(lord.Battle);
        guest.Socket.Close();
        PassTo(23, 18, 55);
        // Nobody is at the other end of the line, so Corunne isn't brought into the second match
        // by herself.
        Assert.Null(lord.Field);

        guest = realm.Enter("corunne");
        Assert.Contains(guest.Heard, one => one.Ascii == "GWARSYS_REENTRY_WARNING");
        guest.Ask(PCCOMMAND_CG_GWAR_RECONNECT_PAR1, 1);
        Pass(20);
        Assert.Equal(OnField, Place(guest, "Corunne"));
    }

    [Fact]
    public void Whoever_is_cut_off_in_a_match_as_the_war_begins_is_asked_after_each_battle_until_he_answers()
    {
        var (corunne, arden) = EnterBoth();
        PassTo(23, 1);
        Apply(corunne, "Corunne");
        // The duel has to begin seconds before the fighters are called, so that the war starts
        // while Corunne is in a battle.
        PassTo(23, 9, 55);
        Lord("Arden")[_FIN_PC_LEVEL] = Limits.LevelForDuels;
        corunne.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, Lord("Arden").Id);
        arden.Ask(PCCOMMAND_CG_ACCEPT_DUEL_PAR1, Lord("Corunne").Id);
        PassTo(23, 10, 5);
        corunne.Socket.Close();
        Pass(1);
        corunne = realm.Enter("corunne");
        // No question comes while the duel is still going on. The first follows its end.
        Assert.Equal(0, Questions());
        while (Lord("Corunne").Battle is not null)
            Pass(1);
        Assert.Equal(1, Questions());
        Fight();
        Assert.Equal(2, Questions());
        // This declines. The next battle must not bring the question up again.
        corunne.Ask(PCCOMMAND_CG_GWAR_RECONNECT_PAR1, 0);
        Fight();
        Assert.Equal(2, Questions());

        int Questions() => corunne.Heard.Count(one => one.Ascii == "GWARSYS_REENTRY_WARNING");

        // Begins a battle of the scenario and gives it up at once, because only the end of a
        // battle matters here. The seconds after it leave time for a question to arrive.
        void Fight()
        {
            corunne.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, 120, 21);
            Assert.NotNull(Lord("Corunne").Battle);
            corunne.Ask(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0);
            Pass(6);
        }
    }

    /// <summary>The realm was ended and started again, or its machine has slept.</summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 2)]
    [InlineData(false, 0)]
    public void A_war_that_breaks_off_changes_no_places_and_pays_what_was_won(bool isClosed, int victories)
    {
        var guest = realm.Enter("corunne");
        PassTo(23, 1);
        Apply(guest, "Corunne");
        PassTo(23, 20);
        var places = Places(realm);
        Assert.Equal(8, places.Count);
        // Sets the victories directly, so that what is to be paid doesn't depend on how the first
        // match went.
        realm.Realm.Do(_ => Guild("Lampkeepers").WarVictories = victories);

        // Either a new realm goes on from what the closed one has left, or the same realm sees its
        // clock jump. If next is null, there is nothing to dispose of at the end.
        using var next = isClosed ? realm.AfterKill() : null;
        var now = next ?? realm;
        // The clock goes from 23:20 to 23:22, when the second match would still be running.
        now.Clock.Now = realm.Clock.Now.AddMinutes(2);
        now.Settle();

        Assert.Equal(places, Places(now));
        now.Realm.Do(world =>
        {
            Assert.Equal((long)GuildWarState.Over, world.State.Globals[_FIN_GLO_GWAR_STATE]);
            // The letter with its parcel comes only if something was won. With 0 victories there
            // must be none.
            Assert.Equal(victories > 0, world.State.LettersTo(Lord("Corunne").Id).Any(letter => letter.Text == "TEXTBOX_GuildWar_BrokenOff" && !letter.Parcel.IsEmpty));
        });
        now.Pass(10);
        // The war doesn't go on by itself after the break, so nobody is brought back to a field.
        now.Realm.Do(world => Assert.Null(world.FindPlayer("Corunne")!.Field));
        BeginNextWar(now);
        // After a whole war the fourth and the fifth would have changed places, but after this one
        // nobody moves.
        Assert.Equal(places, Places(now));
    }

    [Theory]
    [InlineData("plunders")]
    [InlineData("is in the mine")]
    [InlineData("repeats battles")]
    [InlineData("repeats battles until it is over")]
    public void Whoever_is_held_up_reads_that_it_begins_and_comes_when_he_is_home(string deed)
    {
        var guest = realm.Enter("corunne");
        var lord = Lord("Corunne");
        PassTo(23, 1);
        Apply(guest, "Corunne");
        PassTo(23, 9, 50);
        // Each deed keeps Corunne busy in its own way when the war begins: in another guild's
        // house with loot, in the mine, or at home with battles still to repeat.
        if (deed == "plunders")
        {
            guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, Guild("Saltcats").Id, 0);
            realm.Realm.Do(_ => lord.Take((long)GUILD_AGITBLDG.GUILDAGIT_MINE_BLDG, new(Guild("Saltcats").Id, Points: 0, Silver: 5_000, Iron: 0, Morale: 0)));
        }
        else if (deed == "is in the mine")
            guest.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
        else
            realm.Realm.Do(_ => lord[_FIN_AUTO_BAT_LEFTTURN] = 5);
        var field = lord.Field;
        // Only the player who repeats battles is on no field. The others must stay on theirs when
        // the war calls.
        Assert.Equal(deed.StartsWith("repeats", StringComparison.Ordinal), field is null);
        PassTo(23, 12);
        Assert.Same(field, lord.Field);
        // He is told once that the war waits for him, though two minutes have gone by since it
        // began.
        Assert.Single(guest.Heard, one => one.Ascii == "GWARSYS_WAITS");
        if (deed == "repeats battles until it is over")
        {
            PassTo(23, 28);
            Assert.Single(guest.Heard, one => one.Ascii == "GWARSYS_MATCH_OVER");
            return;
        }

        // Ends whichever deed it was. A player who repeats battles has no field to leave, so the
        // second step is skipped for him.
        realm.Realm.Do(_ =>
        {
            lord[_FIN_AUTO_BAT_LEFTTURN] = 0;
            field?.Leave(lord);
        });
        Pass(6);
        Assert.IsType<GuildMatch>(lord.Field?.Aim);
    }

    /// <summary>The realm starts again when the war is nearly over, or when members apply for the next one.</summary>
    [Theory]
    [InlineData(40)]
    [InlineData(120)]
    public void Whoever_has_applied_reads_that_there_was_no_war_while_the_realm_was_closed(int minutes)
    {
        var guest = realm.Enter("corunne");
        PassTo(23, 5);
        Apply(guest, "Corunne");
        using var next = realm.AfterKill();
        // The application was made at 23:05, so the realm opens again at 23:45 or at 1:05 on the
        // next day. The war that Corunne applied for has passed in both cases.
        next.Clock.Now = realm.Clock.Now.AddMinutes(minutes);
        next.Settle();
        Assert.Single(next.Look(world => world.State.LettersTo(Lord("Corunne").Id).ToList()), letter => letter.Text == "TEXTBOX_GuildWar_CalledOff");
    }

    /// <summary>If no officer is online who could answer, the player fights in the war.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_not_taken_in_reads_it(bool isOfficerHere)
    {
        var (corunne, arden) = EnterBoth();
        realm.Realm.Do(world =>
        {
            // Arden changes to the guild of Corunne, who is the officer that could answer him.
            Named(world, "Halfpints").LetGo(world.FindPlayer("Arden")!);
            Named(world, "Lampkeepers").TakeIn(world.FindPlayer("Arden")!, GuildDuty.GuildDuty_Commoner);
        });
        PassTo(23, 1);
        Apply(arden, "Arden");
        if (!isOfficerHere)
            corunne.Socket.Close();
        // Nobody answers the application in either case. With an officer online it lapses, and
        // without one it counts as accepted.
        PassTo(23, 10, 1);
        Assert.Equal((isOfficerHere, !isOfficerHere), (arden.Heard.Any(one => one.Ascii == "TEXTBOX_GuildWar_NotTaken"), Lord("Arden").Field is not null));
    }

    /// <summary>The master takes part himself and is online, so he decides.</summary>
    [Fact]
    public void Officers_choose_who_fights()
    {
        var (corunne, arden) = EnterBoth();
        realm.Realm.Do(world =>
        {
            Named(world, "Halfpints").LetGo(world.FindPlayer("Arden")!);
            Named(world, "Lampkeepers").TakeIn(world.FindPlayer("Arden")!, GuildDuty.GuildDuty_Commoner);
        });
        PassTo(23, 1);
        // Answer gives 0 if the command was carried out. Arden can't accept himself, and for
        // Tidewater there is another refusal.
        Assert.Equal(0, Answer(arden, GWAR_APPLY_COMMAND_APPLY, "Arden"));
        // State is 1 while the application waits for an officer, 2 once it is accepted and 0 after
        // it was denied.
        Assert.Equal(1, State("Arden"));
        Assert.Contains(corunne.Heard, one => one.Ascii == "USERLOG_GuildWar_Applied");
        Assert.Equal(1, Answer(arden, GWAR_APPLY_COMMAND_ACCEPT, "Arden"));
        Assert.Equal(2, Answer(corunne, GWAR_APPLY_COMMAND_ACCEPT, "Tidewater"));
        Assert.Equal(0, Answer(corunne, GWAR_APPLY_COMMAND_ACCEPT, "Arden"));
        Assert.Equal(2, State("Arden"));
        // A guild has one leader in the war. Arden is chosen, so the master doesn't become the leader when he applies.
        corunne.Ask(PCCOMMAND_CG_GWAR_APPLY_PAR3, (long)GWAR_APPLY_COMMAND_ROLE, Lord("Arden").Id, (long)GWAR_ROLE.GWAR_ROLE_GENERAL);
        Apply(corunne, "Corunne");
        Assert.Equal([Lord("Arden").Id],
            Guild("Lampkeepers").Members.Where(one => one.Value[_FIN_GMEM_GWAR_ROLE] == (long)GWAR_ROLE.GWAR_ROLE_GENERAL).Select(one => one.Key));
        Assert.Equal(0, Answer(corunne, GWAR_APPLY_COMMAND_DENY, "Arden"));
        Assert.Equal(0, State("Arden"));
        corunne.Socket.Close();
        Pass(1);
        // No officer is online any more, so the same application is accepted at once and goes
        // straight to 2.
        Assert.Equal(0, Answer(arden, GWAR_APPLY_COMMAND_APPLY, "Arden"));
        Assert.Equal(2, State("Arden"));

        long State(string lord) => Guild("Lampkeepers").Members[Lord(lord).Id][_FIN_GMEM_GWAR_APPLY_STATE];

        long Answer(Guest guest, GWAR_APPLY_COMMAND command, string about)
        {
            Apply(guest, about, command);
            // Takes the latest reply, so it has to be read right after the command and before
            // anything else is asked.
            return guest.Last(PCCOMMAND_GC_GWAR_APPLY_BIN).Numbers[1];
        }
    }

    /// <summary>Walks to one enemy after the other, and fights them with normal attacks.</summary>
    void Fight(Guest guest, Player lord, (int Hour, int Minute, int Second) until)
    {
        Captain? captain = null;
        // Passing the second is part of the loop's head, so time also goes on after continue.
        for (var end = new DateTimeOffset(2031, 5, 4, until.Hour, until.Minute, until.Second, TimeSpan.Zero); realm.Clock.Now < end; Pass(1))
        {
            if (lord.Battle is null)
            {
                // A captain belongs to one battle. It is dropped here, so the next battle gets a
                // new one.
                captain = null;
                GoFor(guest, lord);
                continue;
            }
            captain ??= new Captain(realm, guest);
            captain.Watch();
            // An order is given only when there is a current commander and an enemy with soldiers
            // left. If none is left, FirstOrDefault gives 0, which the comparison rules out.
            if (captain.Current != 0 && captain.Of(own: false).FirstOrDefault(id => captain.Men(id) > 0) is > 0 and var target)
                guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, guest.Know(_FIN_CMD_ID, captain.Current, _FIN_TASK_BS), target);
        }
    }

    void GoFor(Guest guest, Player lord)
    {
        // Looks for the unbeaten enemy whose goal is nearest to where the own troop is at this
        // moment. Nothing is sent if there is no field, the match is over, the troop isn't ready
        // or no enemy is left, so callers can simply try again later.
        if (lord.Field is not { IsOver: false } field || field.TroopOf(lord) is not { State: TroopState.Ready } own
            || field.Troops.Where(one => one.Army is not null && !one.IsBeaten)
                .MinBy(one => Vector2.Distance(one.Goal, own.PlaceAt(field.Aim.World.Now))) is not { } enemy)
            return;
        // Heads for a spot 20 to the left of where the enemy is going, and attacks right after:
        // with an enemy bound for 500, 400 the troop goes to 480, 400.
        guest.Ask(PCCOMMAND_CG_REQ_MOVE_PAR2, (long)enemy.Goal.X - 20, (long)enemy.Goal.Y);
        guest.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, enemy.Id, 0, 0, 0, 0, 0);
    }
}
