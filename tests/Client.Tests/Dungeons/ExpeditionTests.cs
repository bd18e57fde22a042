/*
 * Plays expeditions and trials with two connected players, corunne as host and arden as guest,
 * against one realm. The tests send packets through the guests and then compare two things: what
 * the clients have heard, and the state of the players inside the realm. Meet, SetOut and Win
 * build on each other, from the room through the field to the victory, so a test calls only the
 * last one that it needs. Some steps skip the packets and change players or fields directly, to
 * reach a state quickly. Where a connection is cut, the realm has to settle before the test goes
 * on, and the player comes back as a new Guest.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Two players on an expedition, as their clients see it. One of them can lose his connection.</summary>
public sealed class ExpeditionTests : IDisposable
{
    const long WreckersCove = 1, TrialOfCove = 101;
    /// <summary>
    /// One test searches all numbers that the clients have heard for this value, so it must not
    /// occur in their packets for another reason.
    /// </summary>
    const long Password = 4711;
    /// <summary>
    /// Values of the system state as PlaceOf returns it.
    /// </summary>
    const long AtHome = 0, InDungeon = 3;

    /// <summary>
    /// The neighbours are needed by the test that sends four of them into a field without any
    /// client.
    /// </summary>
    readonly TestRealm realm = new(hasNeighbours: true);
    readonly Guest host;
    /// <summary>
    /// Not readonly, because a player who returns after a cut gets a new connection, which takes
    /// the place of the old one here.
    /// </summary>
    Guest guest;

    /// <summary>
    /// xUnit creates the class anew for each test case, so each one starts with its own realm and
    /// two fresh logins.
    /// </summary>
    public ExpeditionTests()
    {
        (host, guest) = (realm.Enter("corunne"), realm.Enter("arden"));
        TestExpedition.OpenWay(Lord("arden"));
    }

    public void Dispose() => realm.Dispose();

    /// <summary>
    /// The player as the realm holds him. Values set here take effect without any packet.
    /// </summary>
    Player Lord(string name) => realm.Lord(name);

    void Pass(double seconds) => realm.Pass(seconds);

    /// <summary>
    /// Reads the state from what this client knows, not from the realm, so a check with it also
    /// fails if the realm has changed but the client was not told.
    /// </summary>
    long PlaceOf(Guest who, string name) => who.Know(_FIN_PC_ID, Lord(name).Id, _FIN_SYSTEM_STATE);

    /// <summary>
    /// Brings both players into one locked room and returns its number. The realm chooses that
    /// number, so it is read from the host's answer before the guest can join with it.
    /// </summary>
    long Meet()
    {
        host.Words(new(PCOMMANDID_CG_MAKE_CHANNEL_DUN, WreckersCove, Password), "Low tide");
        var room = host.Last(PCOMMANDID_GC_ENTERED_DUN_PAR1).Numbers[0];
        guest.Words(new(PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2, room, Password), " ");
        return room;
    }

    /// <summary>
    /// Goes from no room at all to the running expedition, with both players on the same field.
    /// </summary>
    void SetOut()
    {
        Meet();
        host.Ask(PCCOMMAND_CG_STARTDUNGEON);
        // Has to come after the start, because the lord has no field before it.
        TestExpedition.Weaken(Lord("corunne").Field!);
    }

    /// <summary>Lets the host fight one enemy, and the helpers the others, until the expedition is won.</summary>
    void Win()
    {
        // Kept in a variable so that the loop watches this same field, whatever becomes of the
        // lord's own reference.
        var field = Lord("corunne").Field!;
        Fight(field);
        for (var minute = 0; !field.IsOver; minute++)
        {
            // Keeps a stuck expedition from hanging the test: it fails after 15 rounds of 60
            // seconds, which is 900 seconds on the realm's clock.
            Assert.True(minute < 15, "The expedition has no end.");
            Pass(60);
        }
    }

    /// <summary>
    /// Walks the host to the first enemy and fights it out. If the attack leads to no battle, the
    /// method returns without failing, and Win then relies on the time that passes.
    /// </summary>
    void Fight(Field field)
    {
        // Troops with an army are the enemies; those of players and helpers have a lord instead.
        var enemy = field.Troops.First(troop => troop.Army is not null);
        // Aims just beside the place where the enemy is heading, and the eight seconds after it
        // are for the walk. An attack sent at once would come from the starting place.
        host.Ask(PCCOMMAND_CG_REQ_MOVE_PAR2, (long)enemy.Goal.X - 20, (long)enemy.Goal.Y);
        Pass(8);
        host.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, enemy.Id, 0, 0, 0, 0, 0);
        if (Lord("corunne").Battle is not null)
            new Captain(realm, host).FightToTheEnd();
    }

    [Fact]
    public void An_expedition_that_does_not_begin_leaves_everybody_in_the_room()
    {
        var room = Meet();
        realm.Realm.Do(world => world.Try(
            () =>
            {
                // The exception comes only after SetOut has returned, so the room must survive a
                // start that had already done its work.
                Lord("corunne").Room!.SetOut();
                throw new TimeoutException("This is part of the test.");
            },
            "An expedition"));
        Assert.Equal([room, room], new[] { "corunne", "arden" }.Select(name => Lord(name).Room?.Id));
        // The second start shows that the room is still usable, and not merely still there.
        host.Ask(PCCOMMAND_CG_STARTDUNGEON);
        Assert.Equal(InDungeon, PlaceOf(guest, "arden"));
    }

    [Fact]
    public void A_password_opens_the_room_and_nobody_ever_hears_it()
    {
        var room = Meet();
        // Gives helpers time to arrive, so that the empty list after it means that none come into
        // a locked room.
        Pass(20);
        Assert.Empty(Lord("corunne").Room!.Helpers);
        var told = guest.Last(PCOMMANDID_GC_CHANNEL_ITEM_DUN);
        // The list of rooms carries LeastPassword where the real password would otherwise be told.
        Assert.Equal((room, DungeonRules.LeastPassword, "Low tide"), (told.Numbers[0], told.Numbers[2], told.Text));
        Assert.DoesNotContain(host.Heard.Concat(guest.Heard), one => one.Numbers.Contains(Password));
        Assert.Equal([Lord("arden").Id, room], host.Last(PCCOMMAND_GC_NEWUSER_ENTERED_INSDUN_PAR2).Numbers);

        // The guest leaves first, so that each of the next two attempts is a real one: first with
        // a wrong password, then with a room number that does not exist.
        guest.Words(new(PCOMMANDID_CG_LEAVE_CHANNEL_DUN, room), " ");
        guest.Words(new(PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2, room, Password + 1), " ");
        Assert.Equal("MSYS_PASSWORD_WARNING", guest.Heard[^1].Ascii);
        guest.Words(new(PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2, room + 1, Password), " ");
        Assert.Equal("MSYS_NOTFOUND_ROOM", guest.Heard[^1].Ascii);

        // Without runs left he can't open a room of his own either, even one for which he gives no
        // password number but zero.
        realm.Realm.Do(_ => Lord("arden")[_FIN_PC_DUN_PLAYLEFTCOUNT] = 0);
        guest.Words(new(PCOMMANDID_CG_MAKE_CHANNEL_DUN, WreckersCove, 0), "High tide");
        Assert.Equal("MSYS_CANNOTJOIN_EXPROOM", guest.Heard[^1].Ascii);
    }

    [Fact]
    public void Only_the_leader_sends_others_home_and_sets_out()
    {
        Meet();
        var (leader, other) = (Lord("corunne"), Lord("arden"));
        // Both requests come from the guest, who does not lead, and must change nothing.
        guest.Ask(PCOMMANDID_CG_EXPELL_OTHER_DUN_PAR1, leader.Id);
        guest.Ask(PCCOMMAND_CG_STARTDUNGEON);
        Assert.Equal((leader.Room, null), (other.Room, other.Field));
        // Needed because the comparison before it would also hold if both had lost their room.
        Assert.NotNull(leader.Room);

        host.Ask(PCOMMANDID_CG_EXPELL_OTHER_DUN_PAR1, other.Id);
        Assert.Null(other.Room);
        guest.Words(new(PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2, leader.Room!.Id, Password), " ");
        Assert.Null(other.Room);
        // Two in all: one from being sent home and one from the refused return.
        Assert.Equal(2, guest.Heard.Count(one => one.Ascii == "MSYS_BANISHMENT_GUEST"));

        // Lifts the ban, so that the guest can be in the room and in a battle elsewhere at the
        // same time, which must stop the start.
        leader.Room.Banished.Clear();
        guest.Words(new(PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2, leader.Room.Id, Password), " ");
        Assert.NotNull(other.Room);
        var (front, positions) = other.TroopPositions.First();
        guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, front, positions.Keys.First());
        Assert.NotNull(other.Battle);
        host.Ask(PCCOMMAND_CG_STARTDUNGEON);
        Assert.Equal((null, "NSYS_EXPROOM_BUSY"), (leader.Field, host.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii));
    }

    [Fact]
    public void Nobody_is_asked_to_a_match_on_the_way_and_the_others_hear_who_has_gone_home()
    {
        SetOut();
        // Raises the level to the one for duels, so that being on the way is what remains as the
        // reason for the refusal.
        realm.Realm.Do(_ => Lord("arden")[_FIN_PC_LEVEL] = Limits.LevelForDuels);
        var third = realm.Enter("oruna");
        third.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, Lord("arden").Id);
        Assert.Equal("CHATLOG_Duel_Busy", third.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);

        host.Ask(PCCOMMAND_CG_EXITDUNGEON);
        Assert.Equal("CHATLOG_Expedition_Left", guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        Assert.NotNull(Lord("arden").Field);
    }

    [Fact]
    public void Two_lords_and_their_helpers_win_and_each_turns_one_card()
    {
        // Taken before setting out, since the start itself costs each player one run.
        var runs = Runs();
        SetOut();
        Assert.Equal(runs.Select(left => left - 1), Runs());
        Assert.Equal((InDungeon, InDungeon), (PlaceOf(host, "corunne"), PlaceOf(guest, "arden")));
        // Two players and two helpers.
        Assert.Equal(4, Lord("arden").Field!.Troops.Count(troop => troop.Lord is not null));
        var silver = Lord("arden")[_FIN_PC_SILVER];

        Win();

        foreach (var one in (Guest[])[host, guest])
            Assert.Equal(1, one.Last(PCCOMMAND_GC_ONEND_DUNGEON_PAR4).Numbers[0]);
        // Checked before any card is turned, because a card can bring silver too and would blur
        // the exact sum.
        Assert.Equal(silver + 53_000, Lord("arden")[_FIN_PC_SILVER]);
        var cards = Enumerable.Range(0, 5).Select(card => (long)card).ToList();
        // Each player asks for all five cards, but only the first request may count: the stock
        // goes from 3 to 2, not to 0.
        foreach (var one in (Guest[])[host, guest])
            cards.ForEach(card => one.Ask(PCCOMMAND_CG_SELECT_RETURN_DUN_PAR1, card));
        Assert.Equal((2, 2), (Lord("corunne")[_FIN_PC_DUN_LEFTCOUNT], Lord("arden")[_FIN_PC_DUN_LEFTCOUNT]));
        var vouchers = Lord("corunne")[_FIN_PC_SILVERCHECK];
        // Buys back the card just used, from 2 to 3, for vouchers.
        host.Ask(PCCOMMAND_CG_RECHARGE_DUNRETURNCOUNT_PAR1, 0);
        Assert.Equal((3, vouchers - DungeonRules.PriceOfCard), (Lord("corunne")[_FIN_PC_DUN_LEFTCOUNT], Lord("corunne")[_FIN_PC_SILVERCHECK]));
        Assert.Equal(guest.Heard.Count(one => one.Command == PCCOMMAND_GC_RETURNINFO_DUN_PAR5),
            host.Heard.Count(one => one.Command == PCCOMMAND_GC_RETURNINFO_DUN_PAR5));

        guest.Ask(PCCOMMAND_CG_EXITDUNGEON);
        // Leaving concerns only the one who asks. The host stays until the time that passes next
        // takes him home without a request.
        Assert.Equal((InDungeon, AtHome), (PlaceOf(host, "corunne"), PlaceOf(guest, "arden")));
        Pass(200);
        Assert.Equal(AtHome, PlaceOf(host, "corunne"));
        Assert.Empty(realm.Reports);

        long[] Runs() => [Lord("corunne")[_FIN_PC_DUN_PLAYLEFTCOUNT], Lord("arden")[_FIN_PC_DUN_PLAYLEFTCOUNT]];
    }

    [Fact]
    public void Lords_for_whom_expeditions_have_just_opened_win_more_fights_than_they_lose()
    {
        const long firstCastle = 15;
        Field field = null!;
        // Opens the field directly in the realm, without room or clients, so the computer leads
        // all four lords.
        realm.Realm.Do(world =>
        {
            field = Field.Open(new Expedition(world, WreckersCove, channel: 1));
            // Picks the four neighbours whose levels are closest to 15, above or below.
            foreach (var lord in world.Neighbours.OrderBy(lord => Math.Abs(lord[_FIN_PC_LEVEL] - firstCastle)).Take(4))
                field.Add(lord, Field.Left);
        });
        var party = field.Troops.Where(troop => troop.Lord is not null).ToList();
        // No two enemy troops may have the same commander in the table of positions.
        Assert.Distinct(field.Troops.Except(party)
            .Select(troop => field.Aim.World.Cell("TroopsPosition", "TPOS_GENERAL_CMD", troop.Record[_FIN_TROOPOBJ_TPOSID])));
        while (!field.IsOver)
            Pass(60);
        var (won, lost) = (party.Sum(troop => troop.Record[_FIN_TROOPOBJ_WINCOUNT]), party.Sum(troop => troop.Record[_FIN_TROOPOBJ_LOSECOUNT]));
        Assert.True(won > lost, $"{won} won, {lost} lost");
    }

    [Fact]
    public void Whoever_has_turned_his_three_cards_gets_no_fourth()
    {
        SetOut();
        Win();
        var lord = Lord("arden");
        // Set after the victory, so the lord stands before the cards with none left to turn.
        lord[_FIN_PC_DUN_LEFTCOUNT] = 0;
        // Read before he leaves, because his troop is found through his field.
        var troop = lord.Field!.TroopOf(lord)!.Id;
        for (var card = 0; card < 5; card++)
            guest.Ask(PCCOMMAND_CG_SELECT_RETURN_DUN_PAR1, card);
        guest.Ask(PCCOMMAND_CG_EXITDUNGEON);
        // The second number of this packet names the troop that turned the card. The host would
        // have heard it, whether asking or leaving had caused it.
        Assert.DoesNotContain(host.Heard, one => one.Command == PCCOMMAND_GC_RETURNINFO_DUN_PAR5 && one.Numbers[1] == troop);
        Assert.Equal(0, lord[_FIN_PC_DUN_LEFTCOUNT]);
    }

    [Fact]
    public void Helpers_do_not_run_after_the_same_enemy()
    {
        SetOut();
        Pass(28);
        // Two helpers with two different targets give 2; if both chased one enemy, the count would
        // be 1.
        Assert.Equal(2, Lord("corunne").Field!.Troops.Select(troop => troop.Prey).OfType<FieldTroop>().Distinct().Count());
    }

    [Theory]
    [InlineData("room")]
    [InlineData("map")]
    [InlineData("battle")]
    [InlineData("cards")]
    public void A_lord_who_is_cut_off_loses_nothing_and_holds_up_nobody(string stage)
    {
        var lord = Lord("arden");
        if (stage == "room")
            Meet();
        else
            SetOut();
        var silver = lord[_FIN_PC_SILVER];
        if (stage == "battle")
        {
            var enemy = lord.Field!.Troops.First(troop => troop.Army is not null);
            // Puts the troop right at the enemy's goal, which saves the walk before the attack.
            lord.Field.Troops.First(troop => troop.Lord == lord).Put(enemy.Goal);
            guest.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, enemy.Id, 0, 0, 0, 0, 0);
            Assert.NotNull(lord.Battle);
            // The second player who attacks is told why he can't.
            lord.Field.Troops.First(troop => troop.Lord == Lord("corunne")).Put(enemy.Goal);
            host.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, enemy.Id, 0, 0, 0, 0, 0);
            Assert.Equal("TEXTBOX_Attack_Taken", host.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        }
        if (stage == "cards")
            Win();

        guest.Socket.Close();
        // Lets the realm notice the closed connection before anything is checked.
        realm.Settle();
        if (stage == "room")
        {
            Assert.Equal(lord.Id, host.Last(PCCOMMAND_GC_USER_OUT_INSDUN_PAR2).Numbers[0]);
            // In the room there is no run to lose: the host simply sets out alone, and the lord
            // who is gone gets no field.
            host.Ask(PCCOMMAND_CG_STARTDUNGEON);
            Assert.Equal((InDungeon, null), (PlaceOf(host, "corunne"), lord.Field));
            return;
        }
        // The host wins without him; at the cards the victory has already come.
        if (stage != "cards")
            Win();
        Assert.Equal(1, host.Last(PCCOMMAND_GC_ONEND_DUNGEON_PAR4).Numbers[0]);

        guest = realm.Enter("arden");
        // Whoever was there for the victory hears that his card was turned for him, the others
        // that it was won without them.
        Assert.Contains(guest.Heard, one => one.Ascii == (stage == "cards" ? "NSYS_DUNGEON_CARD_TURNED" : "NSYS_DUNGEON_WON_WITHOUT"));
        Assert.Null(lord.Field);
        // One of three cards is used at each of these stages, though he chose none himself.
        Assert.Equal(2, lord[_FIN_PC_DUN_LEFTCOUNT]);
        Assert.InRange(lord[_FIN_PC_SILVER] - silver, 53_000, 53_000 + 26_000 + 5_000); // the reward for everybody, and perhaps the card with silver
        Assert.Empty(realm.Reports);
    }

    [Theory]
    [InlineData("gate", "NSYS_DUNGEON_BROKEN_OFF")]
    [InlineData("map, after a defeat", "NSYS_DUNGEON_ABANDONED")] // the player's commanders have gained experience
    [InlineData("cards", "NSYS_DUNGEON_CARD_KEPT")]
    [InlineData("cards, and he has gone", "NSYS_DUNGEON_CARD_TURNED")] // as when a player closes the game together with its realm
    [InlineData("home", null)]
    public void When_the_realm_is_killed_a_run_without_a_fight_is_given_back_and_a_victory_kept(string stage, string? news)
    {
        var (runs, cards, soldiers) = Stores(Lord("corunne"));
        SetOut();
        var field = Lord("corunne").Field!;
        // Makes the enemy that Fight will attack five times as strong. The right side runs first,
        // so the current force gets the raised maximum: 100 of 100 becomes 500 of 500.
        if (stage.EndsWith("defeat", StringComparison.Ordinal))
            field.Troops.First(troop => troop.Army is not null).Army!.People.Values.ToList().ForEach(one => one[_FIN_CUR_FORCE] = one[_FIN_MAX_FORCE] *= 5);
        if (stage != "gate")
            Fight(field);
        // Up to here each stage has cost one run and no card; the differences arise later.
        Assert.Equal((runs - 1, cards), (Lord("corunne")[_FIN_PC_DUN_PLAYLEFTCOUNT], Lord("corunne")[_FIN_PC_DUN_LEFTCOUNT]));
        // The soldiers lost so far, which the next realm must not give back.
        var fallen = soldiers - Lord("corunne")[_FIN_PC_TROOPS];
        var isWon = stage.StartsWith("cards", StringComparison.Ordinal);
        if (isWon)
            Win();
        if (stage == "home")
            host.Ask(PCCOMMAND_CG_EXITDUNGEON);
        if (stage.EndsWith("gone", StringComparison.Ordinal))
        {
            host.Socket.Close();
            realm.Settle();
        }

        // A second realm that carries on from what the killed one has left behind.
        using var next = realm.AfterKill();
        // The login happens here, but the texts are read only when the query runs, in the
        // comparison further down.
        var heard = next.Enter("corunne").Heard.Select(one => one.Ascii);

        Player? lord = null;
        next.Realm.Do(world => lord = world.FindPlayer("Corunne"));
        var read = lord!.World.State.LettersTo(lord.Id).Select(letter => letter.Text);
        // The news may come as a message or as a letter. Union keeps a text that came both ways
        // only once.
        Assert.Equal(news is null ? [] : [news], heard.Union(read).Where(text => text.StartsWith("NSYS_DUNGEON", StringComparison.Ordinal)));
        // Only a run that ended before any fight is given back, and only a victory uses a card.
        // With 3 cards, the stages at the cards leave 2 and the others 3.
        Assert.Equal((stage == "gate" ? runs : runs - 1, isWon ? cards - 1 : cards, soldiers - fallen), Stores(lord!));
        // Makes sure that the defeat has really cost soldiers; otherwise that stage would prove
        // nothing.
        Assert.True(!stage.EndsWith("defeat", StringComparison.Ordinal) || fallen > 0);

        static (long, long, long) Stores(Player of) => (of[_FIN_PC_DUN_PLAYLEFTCOUNT], of[_FIN_PC_DUN_LEFTCOUNT], of[_FIN_PC_TROOPS]);
    }

    [Fact]
    public void On_Saturdays_everybody_finds_one_thing_more()
    {
        var found = new List<int>();
        for (var day = 0; day < 7; day++)
        {
            realm.Clock.Now += TimeSpan.FromDays(1);
            realm.Settle();
            // Seven days hold each weekday once. Saturday's count goes in as a negative number, to
            // tell it from the others.
            realm.Realm.Do(world => found.Add(new DungeonRewards(world, WreckersCove).ForAll().All.Length * (world.Now.DayOfWeek == DayOfWeek.Saturday ? -1 : 1)));
        }
        // With 3 things on other days and 4 on Saturday, the minimum is -4 and the maximum 3,
        // which gives 4 - 3 = 1.
        Assert.Equal(1, -found.Min() - found.Max());
        // The other six days must all have the same count.
        Assert.Single(found.Distinct(), count => count > 0);
    }

    [Fact]
    public void Whoever_comes_back_in_time_may_go_on()
    {
        SetOut();
        guest.Socket.Close();
        realm.Settle();
        guest = realm.Enter("arden");
        Assert.Contains(guest.Heard, one => one.Ascii == "DSYS_DUNGEON_REENTRY");

        guest.Ask(PCCOMMAND_CG_REQ_REJOIN_DUN_PAR0);

        Assert.Equal(InDungeon, PlaceOf(guest, "arden"));
        var channel = guest.Last(PCOMMANDID_GC_ENTERED_DUN_PAR1).Numbers[0];
        // A line from the host that reaches the new connection shows that the guest is back in the
        // channel, not only on the field.
        host.Words(new(PCOMMANDID_CHC_DUNCHATTING_DUN, channel), "Mind the gate");
        Assert.Contains("Mind the gate", guest.Last(PCOMMANDID_CHC_CHATTING).Text);
        guest.Ask(PCCOMMAND_CG_EXITDUNGEON);
        host.Ask(PCCOMMAND_CG_EXITDUNGEON);
        Assert.Equal((AtHome, AtHome), (PlaceOf(host, "corunne"), PlaceOf(guest, "arden")));
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void A_lord_who_fights_elsewhere_before_he_comes_back_is_asked_again_and_holds_up_nobody()
    {
        const long front = 120, landingSteps = 21;
        SetOut();
        var (lord, field) = (Lord("corunne"), Lord("corunne").Field!);
        host.Socket.Close();
        realm.Settle();
        var back = realm.Enter("corunne");
        // He takes up a battle elsewhere instead of rejoining, and gives it up at once.
        back.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, front, landingSteps);
        back.Ask(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0);
        Pass(6);
        // Asked once at the login and once more after the battle.
        Assert.Equal(2, back.Heard.Count(one => one.Ascii == "DSYS_DUNGEON_REENTRY"));

        back.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, front, landingSteps);
        Assert.NotNull(lord.Battle);
        // Lets all enemies fall without fights and has the field judge itself, while the lord is
        // still in the other battle. His absence must not keep it open.
        realm.Realm.Do(_ =>
        {
            foreach (var enemy in field.Troops.Where(troop => troop.Army is not null))
                enemy.Fall();
            field.Check();
        });
        Assert.True(field.IsOver);
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void The_computer_leads_no_other_soldiers_than_a_lord_has_himself()
    {
        var lord = Lord("corunne");
        // Takes away both the reserve and the soldiers of each commander before setting out. If
        // his troop still killed anyone under the computer, it would have to have soldiers that he
        // does not own.
        lord[_FIN_PC_TROOPS] = 0;
        foreach (var commander in lord.Commanders.Values)
            commander[_FIN_CUR_FORCE] = 0;
        SetOut();
        host.Socket.Close();
        Pass(240);
        Assert.Equal(0, lord.Field!.TroopOf(lord)!.Record[_FIN_TROOPOBJ_KILLTROOPS]);
    }

    [Fact]
    public void Whoever_was_cut_off_may_begin_anew_instead()
    {
        SetOut();
        var first = Lord("arden").Field!;
        guest.Socket.Close();
        realm.Settle();
        guest = realm.Enter("arden");
        // Read after the first start, so the run for the second one is the only difference.
        var runs = Lord("arden")[_FIN_PC_DUN_PLAYLEFTCOUNT];

        guest.Words(new(PCOMMANDID_CG_MAKE_CHANNEL_DUN, WreckersCove, 0), "Second try");
        guest.Ask(PCCOMMAND_CG_STARTDUNGEON);

        Assert.Equal((InDungeon, InDungeon), (PlaceOf(host, "corunne"), PlaceOf(guest, "arden")));
        Assert.NotSame(first, Lord("arden").Field);
        Assert.Equal(runs - 1, Lord("arden")[_FIN_PC_DUN_PLAYLEFTCOUNT]);
        // The new expedition has taken him off the first field, which goes on with corunne alone.
        Assert.Equal([Lord("corunne")], first.Lords);
        Assert.Empty(realm.Reports);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_goes_to_a_trial_out_of_a_room_leaves_it_to_the_others(bool isMine)
    {
        var room = Meet();
        // Two ways out of the room, each entered and left again at once; both must hand over the
        // lead.
        if (isMine)
        {
            host.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, 20101);
            host.Serialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1);
        }
        else
        {
            host.Ask(PCCOMMAND_CG_START_PDUNGEON_PAR1, TrialOfCove);
            host.Ask(PCCOMMAND_CG_EXITDUNGEON);
        }
        // The guest who stays becomes the leader, and the room keeps its number.
        Assert.Equal([Lord("arden").Id, room], guest.Last(PCCOMMAND_GC_CHANGE_LEADER_PAR2).Numbers);

        host.Ask(PCCOMMAND_CG_REQ_DUNINSLIST);
        Assert.Equal((room, Lord("arden").Id), (host.Last(PCOMMANDID_GC_CHANNEL_ITEM_DUN).Numbers[0], host.Last(PCOMMANDID_GC_CHANNEL_ITEM_DUN).Numbers[1]));
        Assert.Empty(realm.Reports);
    }

    [Theory]
    [InlineData(24, 60_000)]
    [InlineData(25, 0)] // the player's level is too high for a record
    public void A_trial_too_easy_for_a_record_is_passed_all_the_same(long level, long record)
    {
        var lord = Lord("arden");
        lord[_FIN_PC_LEVEL] = level;
        Trials.Remember(lord, TrialOfCove, 60_000);
        Assert.Equal((record, record), (lord.TrialTimes[TrialOfCove].Best, lord.TrialTimes[TrialOfCove].BestOf(lord.World.Now)));
        // Holds at both levels, so having passed counts even where the best time stays 0.
        Assert.True(RepeatedTrial.IsPossible(lord, TrialOfCove));
    }

    [Theory]
    [InlineData(true, 100, 100)]
    [InlineData(false, 400)] // nobody was there for too long
    public void A_trial_waits_a_little_for_a_lord_who_is_cut_off(bool isStillThere, params int[] absences)
    {
        guest.Ask(PCCOMMAND_CG_START_PDUNGEON_PAR1, TrialOfCove);
        foreach (var seconds in absences)
        {
            Assert.Equal(InDungeon, PlaceOf(guest, "arden"));
            guest.Socket.Close();
            // Settles repeatedly until the realm has let go of the client, so that the absence is
            // counted from there in full.
            Assert.True(SpinWait.SpinUntil(() => { realm.Settle(); return Lord("arden").Client is null; }, TestRealm.Patience));
            Pass(seconds);

            guest = realm.Enter("arden");

            Assert.Contains(guest.Heard, one => one.Ascii == (isStillThere ? "DSYS_DUNGEON_REENTRY" : "NSYS_DUNGEON_ABANDONED"));
            // Sent even after too long an absence, when it must have no effect.
            guest.Ask(PCCOMMAND_CG_REQ_REJOIN_DUN_PAR0);
            Assert.Equal(isStillThere, PlaceOf(guest, "arden") == InDungeon);
        }
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void Commanders_repeat_a_trial_that_was_passed_once()
    {
        var lord = Lord("corunne");
        void Ask() => host.Ask(PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3, 2, 1, TrialOfCove);
        Ask();
        // Before the trial has been passed, the request starts nothing. Math.Max lets a negative
        // value count as no turns.
        Assert.Equal(0, Math.Max(0, lord[_FIN_AUTO_BAT_LEFTTURN]));

        Trials.Remember(lord, TrialOfCove, 60_000);
        Ask();
        Assert.Equal(1, lord[_FIN_AUTO_BAT_LEFTTURN]);
        var silver = lord[_FIN_PC_SILVER];
        // A quarter of an hour for the one turn, with ten seconds to spare.
        Pass(15 * 60 + 10);

        Assert.Equal((0, 9), (lord[_FIN_AUTO_BAT_LEFTTURN], lord[_FIN_PC_PDUN_PLAYLEFTCOUNT]));
        Assert.InRange(lord[_FIN_PC_SILVER] - silver, 32_000, 32_000 + 16_000 + 5_000);
        // The repeated trial also turns a card by itself, although nobody asked for one.
        Assert.Equal(2, lord[_FIN_PC_PDUN_LEFTCOUNT]);
        Assert.Empty(realm.Reports);
    }
}
