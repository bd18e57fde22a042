/*
 * Plays feuds between lords against a realm held in memory, with neighbours that the computer
 * plays. The constructor fixes the clock, settles the realm and enters as Corunne, whose lord is
 * the attacker in these tests. A test first sets state inside realm.Realm.Do, then sends a packet
 * command through the guest, and FightItOut passes time until the battle is over. Results are read
 * from the lords and guilds in the realm, and from what the guest has heard. A refusal arrives as
 * command 404 with the key of its text in Ascii.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

public sealed class FeudTests : IDisposable
{
    readonly TestRealm realm = new(hasNeighbours: true);
    readonly Guest guest;
    readonly Player lord;

    public FeudTests()
    {
        // 7 May 2031 is a Wednesday, so the week's end lies a few days ahead, and the test of
        // victories can move the clock past it. The clock has to be set before Settle, which
        // brings the realm to that time, and before the guest enters.
        realm.Clock.Now = new(2031, 5, 7, 12, 0, 0, TimeSpan.Zero);
        realm.Settle();
        guest = realm.Enter("corunne");
        lord = Lord("Corunne");
    }

    public void Dispose()
    {
        // A test that passes its own assertions still fails here if the realm has reported
        // something meanwhile.
        Assert.Empty(realm.Reports);
        realm.Dispose();
    }

    Player Lord(string name) => realm.Lord(name);

    void Pass(double seconds) => realm.Pass(seconds);

    /// <summary>Attacks a player, and lets the computer fight. Returns false if there was no battle.</summary>
    bool Attack(Player other, long isPractice = 0)
    {
        // FightItOut looks at lord.Battle directly afterwards, so the request must have been
        // handled when Ask returns. A refused attack leaves Battle null and gives false.
        guest.Ask(PCCOMMAND_CG_ATTACK_POPULARWAR_PAR2, other.Id, isPractice);
        return FightItOut();
    }

    bool FightItOut()
    {
        if (lord.Battle is null)
            return false;
        // Time goes on in steps of one second, 1500 at most. A battle that hasn't ended by then
        // fails at Assert.Null instead of hanging the test.
        for (var second = 0; second < 1500 && lord.Battle is not null; second++)
            Pass(1);
        Assert.Null(lord.Battle);
        return true;
    }

    [Fact]
    public void Whoever_buys_a_truce_is_left_in_peace_with_all_his_land()
    {
        // The id of an item, not of a buff: the buff that Begin needs is looked up in the item's
        // ITEM_PBUF cell.
        const long smallTruce = 53113;
        var (other, spot) = (Lord("Eelpie"), 0L);
        realm.Realm.Do(world =>
        {
            // _FIN_PC_LAST_DEFTIME holds the time until which a lord is left in peace. With 0 no
            // earlier peace is left, so that only the bought truce can protect Eelpie.
            other[_FIN_PC_LAST_DEFTIME] = 0;
            if (world.EstateOf(other, Land.Farm) is { } before)
                world.Abandon(before);
            if (world.EstateOf(lord, Land.Farm) is { } own)
                world.Abandon(own);
            // Eelpie's farm has to lie in the lord's province, because TakeField asks for that
            // province. Both lords gave up their old farms before, and the new spot is kept for
            // the request.
            spot = world.Settle(other, Land.Farm, lord[_FIN_PC_PROVINCEID]).Spot;
            Buffs.Begin(world, other, world.Cell("Item", "ITEM_PBUF", smallTruce));
            other.LeaveInPeaceUntil(world.Now); // a shorter truce doesn't replace it
        });
        // The tuple is evaluated from left to right, so the field is tried before the lord
        // himself. Two times false means that neither request began a battle.
        Assert.Equal((false, false), (TakeField(), Attack(other)));
        // Eight hours are enough for this truce to run out. Settle lets the realm catch up with
        // the clock before the same two requests are made again, and now both must lead to a
        // battle.
        realm.Clock.Now += TimeSpan.FromHours(8);
        realm.Settle();
        Assert.Equal((true, true), (TakeField(), Attack(other)));

        // Reads the floor of Eelpie's farm anew for each attempt, asks for the local information
        // of that floor, and then for the occupation of the spot. Eelpie must own a farm at that
        // moment, or the lookup fails.
        bool TakeField()
        {
            var (province, floor) = (lord[_FIN_PC_PROVINCEID], realm.Look(world => world.EstateOf(other, Land.Farm)!.Floor));
            guest.Ask(PCCOMMAND_CG_REQ_LOCALINFO_PAR3, province, (long)Land.Farm, floor);
            guest.Ask(PCCOMMAND_CG_REQ_OCCUPATION_PAR5, (long)Land.Farm, floor, spot, province, 0);
            return FightItOut();
        }
    }

    [Fact]
    public void Whoever_leaves_his_guild_when_he_is_attacked_does_not_save_his_points()
    {
        var weak = Lord("Eelpie");
        var theirs = weak.Guild!;
        realm.Realm.Do(_ => (theirs.Members[weak.Id][_FIN_GMEM_POPULAR_POINT], weak[_FIN_PC_LAST_DEFTIME]) = (7, 0));
        // Ask is used instead of Attack, which would fight the battle to its end: the loser has to
        // leave his guild while it is still going on.
        guest.Ask(PCCOMMAND_CG_ATTACK_POPULARWAR_PAR2, weak.Id, 0);
        realm.Realm.Do(_ => theirs.LetGo(weak));
        Assert.True(FightItOut());
        // Points are kept with the membership, so he must be a member again before they can be
        // read. The 7 points from before the attack must be gone.
        realm.Realm.Do(_ => theirs.TakeIn(weak, GuildDuty.GuildDuty_Commoner));
        Assert.Equal(0, theirs.Members[weak.Id][_FIN_GMEM_POPULAR_POINT]);
    }

    [Fact]
    public void A_victory_takes_points_and_leaves_the_loser_in_peace_for_a_while()
    {
        var weak = Lord("Eelpie");
        var (own, theirs) = (lord.Guild!, weak.Guild!);
        realm.Realm.Do(_ =>
        {
            // Round starting values make the sums below exact: the own guild rises from 0 to
            // points, and the other one falls from 1,000 to 993.
            own[_FIN_GLD_POPULAR_POINT] = 0;
            theirs.Members[weak.Id][_FIN_GMEM_POPULAR_POINT] = 7;
            theirs[_FIN_GLD_POPULAR_POINT] = 1_000;
            weak[_FIN_PC_LAST_DEFTIME] = 0;
        });
        // Calculated before the attack, from the powers that both lords have when it begins.
        var points = FeudRules.PointsFor(lord[_FIN_PC_CURRENT_POWER], weak[_FIN_PC_ATTACK_POWER]);
        // The client has to know the 7 points before the battle. Only then does the later check
        // for 0 show that the realm sends the change without being asked again.
        guest.Ask(PCCOMMAND_CG_REQ_OTHERGUILD_ALLMEMBERINFO_PAR1, theirs.Id);
        Assert.Equal(theirs.Id, guest.Last(PCCOMMAND_GC_OTHERGUILD_ALLMEMBERINFO_SEND_COMPLETE_PAR1).Numbers[0]);
        Assert.Equal(7, guest.Know(_FIN_GMEM_AID, weak.Id, _FIN_GMEM_POPULAR_POINT));

        Assert.True(Attack(weak));
        // In the result of a battle, index 4 holds the points won and index 6 the id of the
        // opponent.
        Assert.Equal([points, weak.Id], guest.Last(PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7).Numbers.Where((_, index) => index is 4 or 6));

        Assert.Equal((points, points), (own[_FIN_GLD_POPULAR_POINT], own.Members[lord.Id][_FIN_GMEM_POPULAR_POINT]));
        Assert.Equal((0, 1_000 - 7), (theirs.Members[weak.Id][_FIN_GMEM_POPULAR_POINT], theirs[_FIN_GLD_POPULAR_POINT]));
        Assert.Equal(0, guest.Know(_FIN_GMEM_AID, weak.Id, _FIN_GMEM_POPULAR_POINT));
        Assert.Equal(FeudRules.AttacksPerDay - 1, lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT]);
        // The victory has put the loser under a truce, so a second attack is refused. The first
        // number of the refusal is the rest of the truce in seconds, and up to 60 of them may have
        // passed already.
        Assert.False(Attack(weak));
        var refusal = guest.Heard.Last(one => one.Command == 404);
        Assert.Equal("NSYS_PLOT_TRUCE", refusal.Ascii);
        Assert.InRange(refusal.Numbers[0], FeudRules.Truce.TotalSeconds - 60, FeudRules.Truce.TotalSeconds);

        guest.Ask(PCCOMMAND_CG_REQUEST_POPULARPOINT_INFO_PAR0);
        var log = new CInputBuffer(guest.Last(PCCOMMAND_GC_CHAOSLOG_PERSONAL_BIN).Body);
        // The numbers are read one after another, so their order here is the order in the packet.
        // The points won are split in two: with 20 points, 13 would come first and then the 7 that
        // the loser had.
        foreach (var number in (long[])[1, lord.Id, weak.Id, theirs.Id, points - 7, 7])
            Assert.Equal(number, log.ReadVarint64());

        // At the end of the week the guild is paid, and all points are deleted.
        var merit = own.Members[lord.Id][_FIN_GMEM_CONTRI];
        // Two minutes into Monday, 12 May 2031, the first new week after the Wednesday on which
        // the test began.
        realm.Clock.Now = new(2031, 5, 12, 0, 2, 0, TimeSpan.Zero);
        realm.Settle();
        Assert.InRange(own.Members[lord.Id][_FIN_GMEM_CONTRI] - merit, FlagWarRules.RewardFor(99), FlagWarRules.RewardFor(1) * 2);
        Assert.Equal(0, own.Members[lord.Id][_FIN_GMEM_POPULAR_POINT]);
        // The guild had 993 points before, so a value up to 900 shows that the old ones were
        // deleted, even if new ones have been won since.
        Assert.InRange(theirs[_FIN_GLD_POPULAR_POINT], 0, 900); // neighbours have begun the next week
        Assert.Equal(FeudRules.AttacksPerDay, lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT]);
    }

    [Theory]
    [InlineData("Sennet", 12, "NSYS_FEUD_NO_GUILD")] // of the player's own guild
    [InlineData("Arden", 12, "NSYS_FEUD_NO_GUILD")] // without a guild
    [InlineData("Eelpie", 0, "NSYS_CHAOS_CON_NOLEFTCOUNT")]
    public void Not_everybody_can_be_attacked(string name, long left, string reason)
    {
        // With 12 attacks left, the first two cases can't be refused for a lack of attacks, so the
        // reason must lie in the guild. The last case has none left.
        realm.Realm.Do(_ => lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] = left);
        Assert.False(Attack(Lord(name)));
        Assert.Equal(reason, guest.Heard.Last(one => one.Command == 404).Ascii);
    }

    [Fact]
    public void A_newcomer_who_was_beaten_while_he_was_away_hears_of_it_when_he_comes()
    {
        var newcomer = Lord("Arden");
        // Arden has no guild and couldn't be attacked without one, so he joins the first guild
        // that isn't the lord's.
        realm.Realm.Do(world => world.State.Guilds.Values.First(guild => guild != lord.Guild).TakeIn(newcomer, GuildDuty.GuildDuty_Commoner));
        Assert.True(Attack(newcomer));
        realm.Realm.Do(world => world.Post(new Letter(newcomer) { From = lord.Id, Type = MailType.MailTYPE_User, Title = "Sorry" }));
        // Arden enters for the first time here, after the battle and the letter, so both messages
        // must have been waiting for him.
        var told = realm.Enter("arden").Heard.Select(one => one.Ascii).ToList();
        Assert.Contains("USERLOG_CityDef_Failed", told);
        Assert.Contains("CHATLOG_Letter_TooEarly", told);
    }

    /// <summary>The attack costs at most a third of the soldiers in the barracks. The result contains their number.</summary>
    [Fact]
    public void A_lost_attack_costs_soldiers()
    {
        var strong = Lord("Hammerhat");
        // A third of 300 soldiers is 100, the loss expected below. The peace of the strong lord is
        // ended so that the attack can begin.
        realm.Realm.Do(_ => (lord[_FIN_PC_TROOPS], strong[_FIN_PC_LAST_DEFTIME]) = (300, 0));
        var before = Soldiers();
        Assert.True(Attack(strong));
        Assert.Equal(100, before - Soldiers());
        Assert.Equal(100, guest.Last(PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7).Numbers[1]);

        // Counts the barracks and the forces of the commanders together, so that soldiers who only
        // move between them don't look like losses.
        long Soldiers() => lord[_FIN_PC_TROOPS] + lord.Commanders.Values.Sum(commander => commander[_FIN_CUR_FORCE]);
    }

    [Fact]
    public void Who_has_been_beaten_by_somebody_else_meanwhile_loses_nothing_more()
    {
        var weak = Lord("Eelpie");
        realm.Realm.Do(_ => weak[_FIN_PC_LAST_DEFTIME] = 0);
        var points = weak.Guild![_FIN_GLD_POPULAR_POINT];
        guest.Ask(PCCOMMAND_CG_ATTACK_POPULARWAR_PAR2, weak.Id, 0);
        // Stands for the victory of another lord during the battle: the loser is now in peace for
        // a whole truce. The battle still counts as won, but it takes no points and uses up no
        // attack.
        realm.Realm.Do(world => weak[_FIN_PC_LAST_DEFTIME] = ServerTime.FromDate(world.Now + FeudRules.Truce));
        Assert.True(FightItOut());
        Assert.Equal(FeudKind.Won, lord.Feuds.Values.Last().Kind);
        Assert.Equal((points, FeudRules.AttacksPerDay), (weak.Guild[_FIN_GLD_POPULAR_POINT], lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT]));
        Assert.Equal("NSYS_PLOT_TAKEN", guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
    }

    [Fact]
    public void A_watch_list_has_an_end()
    {
        var others = new List<long>();
        // Takes one neighbour more than the list can hold. The last request must be refused, and
        // the others must stay in the order in which they were added.
        realm.Realm.Do(world => others.AddRange(world.Neighbours.Take(FeudRules.MostWatched + 1).Select(one => one.Id)));
        foreach (var other in others)
            guest.Serialized(PCCOMMAND_CG_REQ_ADD_WATCHED_LORD_PAR1, other);
        Assert.Equal(others.SkipLast(1), lord.Watched.Keys);
        Assert.Equal("NSYS_FEUD_WATCH_FULL", guest.Heard.Last(one => one.Command == 404).Ascii);
    }

    [Fact]
    public void Practice_costs_silver_and_nothing_else()
    {
        var before = (lord[_FIN_PC_SILVER], lord[_FIN_PC_TROOPS], lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT], lord.Guild![_FIN_GLD_POPULAR_POINT]);
        Assert.True(Attack(Lord("Eelpie"), isPractice: 1));
        // The items are silver, soldiers, attacks left and guild points, in this order. Only the
        // first may differ, by the price of a practice.
        Assert.Equal((before.Item1 - FeudRules.SilverForPractice, before.Item2, before.Item3, before.Item4),
            (lord[_FIN_PC_SILVER], lord[_FIN_PC_TROOPS], lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT], lord.Guild![_FIN_GLD_POPULAR_POINT]));
    }

    [Fact]
    public void Patrons_let_their_people_attack_each_lord_on_a_list_once()
    {
        // The strongest neighbour with a guild is there to beat the lord, and Eelpie to be beaten,
        // so that one series shows both outcomes.
        var (first, second) = (realm.Look(world => world.Neighbours.Where(one => one.Guild is not null).MaxBy(one => one[_FIN_PC_ATTACK_POWER])!), Lord("Eelpie"));
        realm.Realm.Do(_ => first[_FIN_PC_LAST_DEFTIME] = second[_FIN_PC_LAST_DEFTIME] = 0);
        foreach (var other in new[] { first, second })
        {
            guest.Serialized(PCCOMMAND_CG_REQ_ADD_WATCHED_LORD_PAR1, other.Id);
            guest.Serialized(PCCOMMAND_CG_REQ_WATCHED_LORD_AUTOATTACK_PAR2, other.Id, 1);
        }
        guest.Serialized(PCCOMMAND_CG_REQ_CHAOS_AUTOATTACK_PAR0);
        // Without the buff begun in the next line, the request starts no battle, although both
        // lords are on the list and marked for attack.
        Assert.False(FightItOut());
        realm.Realm.Do(world => Buffs.Begin(world, lord, 40141));
        for (var attack = 0; attack < 2; attack++)
        {
            guest.Serialized(PCCOMMAND_CG_REQ_CHAOS_AUTOATTACK_PAR0);
            Assert.True(FightItOut());
        }
        // The lost attack has switched off the mark of the first lord and counts as a loss. The
        // second lord keeps his mark and has one victory against him.
        Assert.Equal((new(false, 0, 1), new(true, 1, 0)), (lord.Watched[first.Id], lord.Watched[second.Id]));
        var answers = guest.Heard.Count(one => one.Command == PCCOMMAND_GC_ACK_CHAOS_AUTOATTACK_NOTARGET_PAR0);
        // Nobody is left to attack: the first lord is no longer marked, and the second is under
        // the truce of his defeat. Answers are counted before and after because earlier ones may
        // be among those heard.
        guest.Serialized(PCCOMMAND_CG_REQ_CHAOS_AUTOATTACK_PAR0);
        Assert.Equal(answers + 1, guest.Heard.Count(one => one.Command == PCCOMMAND_GC_ACK_CHAOS_AUTOATTACK_NOTARGET_PAR0));
        Assert.Equal("NSYS_FEUD_ALL_SAFE", guest.Heard.Last(one => one.Command == 404).Ascii);
    }

    /// <summary>The raider attacks once, and only while the player who has beaten him is online.</summary>
    [Fact]
    public void A_raider_wins_back_what_was_taken_from_him()
    {
        Player raider = null!;
        realm.Realm.Do(world =>
        {
            // The weakest raider of another guild is chosen, so that the lord wins and the raider
            // has something to win back.
            raider = world.Neighbours.Where(one => one.Plays("raider") && one.Guild is not null && one.Guild != lord.Guild).MinBy(one => one[_FIN_PC_ATTACK_POWER])!;
            raider[_FIN_PC_LAST_DEFTIME] = 0;
        });
        Assert.True(Attack(raider));
        guest.Socket.Close();
        // With the lord offline the raider must hold back for the full 48 hours, so FeudWith still
        // names the lord afterwards.
        Wait(hours: 48);
        Assert.Equal(lord.Id, raider.FeudWith);
        realm.Enter("corunne");
        Wait(hours: 48);
        Assert.Equal(0, raider.FeudWith);
        Assert.Single(lord.Feuds.Values, feud => feud.Attacker == raider.Id);

        void Wait(int hours)
        {
            // Goes hour by hour, so that the realm can act in between, and stops as soon as the
            // raider's feud is over.
            for (; hours > 0 && raider.FeudWith != 0; hours--)
            {
                realm.Clock.Now += TimeSpan.FromHours(1);
                realm.Settle();
            }
        }
    }
}
