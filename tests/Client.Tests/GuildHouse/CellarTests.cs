/*
 * Checks the battles for the cellar floors of a guild house: what a victory costs and brings, what
 * outlasts a kill of the realm, and who is turned away. The constructor gives Corunne a fixed
 * amount of morale and strong commanders and takes the guest down, so a test can ask for a battle
 * at once. Change prepares the world, the guest sends the requests, and Look reads the outcome.
 * After a kill the story goes on in a second realm, which the guest has to enter anew.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The way down through the cellars of a guild house.</summary>
public sealed class CellarTests : IDisposable
{
    const long Keep = (long)GUILDAGIT_MAIN_BLDG;
    const long Cellars = (long)GUILDAGIT_DUNGEON_BLDG;
    const long First = GameConstants.CONST_GDUNGEON_TROOPS_START;
    /// <summary>
    /// This id is looked for in the records of the battle to see that help was given at its start.
    /// </summary>
    const long HelpOfThree = 80013;
    /// <summary>
    /// The amount that a test starts with, whereas CellarRules.Morale is the thing that is counted.
    /// </summary>
    const long Morale = 100;

    readonly TestRealm realm = new(hasNeighbours: true);
    readonly Guest corunne;

    public CellarTests()
    {
        corunne = realm.Enter("corunne");
        Change(lord =>
        {
            // Supplies the difference, so that there are exactly 100, whatever the lord had
            // before.
            lord.World.Supply.Items(lord, CellarRules.Morale, Morale - lord.CountOf(CellarRules.Morale));
            foreach (var commander in lord.Commanders.Values)
            {
                commander[_FIN_LV] = 60;
                lord.World.Supply.Count(lord, commander);
            }
        });
        GoDown(corunne, realm);
    }

    public void Dispose() => realm.Dispose();

    /// <summary>
    /// Takes the realm as a parameter, because it is used again in the one after a kill. The check
    /// at the end makes a guest who wasn't let down fail here and not in the middle of a story.
    /// </summary>
    static void GoDown(Guest guest, TestRealm realm)
    {
        guest.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, Look(realm, lord => lord.Guild!.Id), 0);
        guest.Ask(PCCOMMAND_CG_REQ_STATUS_GUILD_JOB_PAR2, Cellars, 0);
        Assert.Contains(guest.Heard, one => one.Command == PCCOMMAND_GC_REFRESH_AGITDUN_PAR0);
    }

    void Change(Action<Player> change) => realm.Realm.Do(world => change(world.FindPlayer("Corunne")!));

    /// <summary>
    /// Reads the realm of this test. The static form below takes the realm after a kill as well.
    /// </summary>
    T Look<T>(Func<Player, T> look) => Look(realm, look);

    static T Look<T>(TestRealm realm, Func<Player, T> look) => realm.Look(world => look(world.FindPlayer("Corunne")!));

    [Fact]
    public void A_climb_begins_with_help_and_goes_on_after_a_restart()
    {
        // The values before the battle, since the victory is measured by what it adds to them.
        var (learnt, merit) = Look(lord => (lord.Guild!.House[Cellars][_FIN_GCBLD_EXP], lord.Guild.Members[lord.Id][_FIN_GMEM_CONTRI]));
        corunne.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, CellarRules.Nation, First);
        var captain = new Captain(realm, corunne);
        Assert.Contains(corunne.Records, one => one.Contains(new(_FIN_BTL_BO_AE_ID, HelpOfThree)));
        // The outcomes 3 to 5 are victories: after them the depth is 1 and the merit has grown by
        // PointsForVictory.
        Assert.InRange(captain.FightToTheEnd()[0], 3, 5);

        // The level of the floor is what both the member and the cellar gain in experience. The
        // price is the most that the battle may cost in morale.
        var (level, price) = Look(lord => (lord.World.Cell("TroopsPosition", "TPOS_LV", First), lord.World.Cell("TroopsPosition", "TPOS_REQ_GUILDSPRIIT", First)));
        Assert.Equal((1, level, merit + GuildRules.PointsForVictory), Look(lord =>
            (lord.Guild!.DepthOf(lord), lord.Guild.Members[lord.Id][_FIN_GMEM_AGITDUN_ACCEXP], lord.Guild.Members[lord.Id][_FIN_GMEM_CONTRI])));
        Assert.Equal(learnt + level, Look(lord => lord.Guild!.House[Cellars][_FIN_GCBLD_EXP]));
        // Something is spent, but no more than the price. With a price of 20, between 80 and 99
        // would be left.
        Assert.InRange(Look(lord => lord.CountOf(CellarRules.Morale)), Morale - price, Morale - 1);

        using var next = realm.AfterKill();
        // Both clocks have to agree. Otherwise the new realm could be on another day, and the
        // attempts would not be those of today.
        next.Clock.Now = realm.Clock.Now;
        var again = next.Enter("corunne");
        GoDown(again, next);
        // The floor that was won has no attempt left for today, and the next one has opened with
        // one. Midnight gives the first floor its attempt back.
        Assert.Equal((0, 1), (Left(First), Left(First + 1)));
        next.Clock.Now += TimeSpan.FromHours(3); // midnight
        next.Settle();
        Assert.Equal((1, 1), (Left(First), Left(First + 1)));

        // Asks what the guest has been told and not what the world holds, so the realm must also
        // have sent the change.
        long Left(long position) => again.Know(_FIN_TROOPS_POS_ID, position, _FIN_TROOPS_POS_TODAY_LEFT);
    }

    [Fact]
    public void Whoever_wins_an_upper_floor_again_has_still_been_deeper()
    {
        // The recorded depth is a maximum, so a victory on the first floor must not lower it from
        // 5 to 1.
        Change(lord => lord.Guild!.Members[lord.Id][_FIN_GMEM_AGITDUN_MAX_FLOOR] = 5);
        corunne.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, CellarRules.Nation, First);
        Assert.InRange(new Captain(realm, corunne).FightToTheEnd()[0], 3, 5);
        Assert.Equal(5, Look(lord => lord.Guild!.DepthOf(lord)));
    }

    [Fact]
    public void Morale_comes_back_when_the_realm_is_killed_during_a_battle()
    {
        corunne.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, CellarRules.Nation, First);
        // The morale is taken when the battle begins. As the kill breaks the battle off, the next
        // realm gives the full amount back, counts no floor and tells the guest why.
        Assert.InRange(Look(lord => lord.CountOf(CellarRules.Morale)), 1, Morale - 1);

        using var next = realm.AfterKill();
        Assert.Equal((Morale, 0), Look(next, lord => (lord.CountOf(CellarRules.Morale), lord.Guild!.DepthOf(lord))));
        Assert.Contains(next.Enter("corunne").Heard, one => one.Ascii == "NSYS_BATTLE_BROKEN_OFF");
    }

    /// <summary>With the reason why the player can't go down, and the id of the message to him; null if he gets none.</summary>
    [Theory]
    [InlineData("nobody is in the yard", null)]
    [InlineData("the keep is too low", null)]
    [InlineData("the floor before is not won", "GASYS_LEGACY_NOTOPEN")]
    [InlineData("the cellar is not open", "GASYS_LEGACY_NOTOPEN")]
    [InlineData("it is no floor", "GASYS_LEGACY_NOTOPEN")]
    [InlineData("he was there today", "NSYS_ALREADY_OVER_CHANCE")]
    [InlineData("there is too little morale", "GASYS_LEGACY_NOSPIRIT")]
    public void Nobody_goes_down_where(string isInTheWay, string? answer)
    {
        // The first floor is open to the guest as the test starts, so a case has to put its own
        // obstacle in the way.
        var position = First;
        switch (isInTheWay)
        {
            case "nobody is in the yard":
                corunne.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
                break;
            case "the keep is too low":
                Change(lord => lord.Guild!.House[Keep][_FIN_GCBLD_LV] = 2);
                break;
            case "the floor before is not won":
                // This is the second floor, while the first has not been won.
                position++;
                break;
            case "the cellar is not open":
                // The recorded depth is raised as well, because a floor beyond it is refused with
                // the same message and would hide the closed cellar.
                Change(lord => (lord.Guild!.House[Cellars][_FIN_GCBLD_LV], lord.Guild.Members[lord.Id][_FIN_GMEM_AGITDUN_MAX_FLOOR]) = (1, 10));
                position += CellarRules.FloorsOfCellar;
                break;
            case "it is no floor":
                // With all floors won, the position itself is what is wrong. The floors go from
                // First to First + Floors - 1, and this is one further.
                Change(lord => lord.Guild!.Members[lord.Id][_FIN_GMEM_AGITDUN_MAX_FLOOR] = CellarRules.Floors);
                position += CellarRules.Floors;
                break;
            case "he was there today":
                Change(lord => lord.TroopPositions[CellarRules.Nation][First][_FIN_TROOPS_POS_TODAY_LEFT] = 0);
                break;
            case "there is too little morale":
                // Leaves 1 of the 100, which is less than the floor costs.
                Change(lord => lord.Pay(Goods.Thing(CellarRules.Morale, Morale - 1)));
                break;
        }
        // The whole state is compared as text, because a refusal may not change anything in it.
        // The count separates what was heard before from the answer to this request.
        var (before, heard) = (Look(lord => TestRealm.Text(lord.World.State)), corunne.Heard.Count);
        corunne.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, CellarRules.Nation, position);
        Assert.Equal(before, Look(lord => TestRealm.Text(lord.World.State)));
        Assert.Equal(answer is null ? [] : [answer], corunne.Heard.Skip(heard).Where(one => one.Command == PCCOMMAND_GC_MSGSYSTEM_BIN).Select(one => one.Ascii));
    }

    [Fact]
    public void Everybody_hears_who_has_been_deepest()
    {
        Change(lord => lord.Guild!.Members[lord.Id][_FIN_GMEM_AGITDUN_MAX_FLOOR] = CellarRules.Floors);
        corunne.Ask(PCCOMMAND_CG_REQ_AGITDUNRANK_LIST_PAR0);
        var list = corunne.Last(PCCOMMAND_GC_RANK_AGITDUN_LIST).Body;
        // The entry begins with the id of the lord, followed by his depth at byte 4, both as
        // 32-bit numbers.
        Assert.Equal((Look(lord => lord.Id), CellarRules.Floors), (BitConverter.ToInt32(list), BitConverter.ToInt32(list, 4)));
        // The closing command has to come after the list, as the last thing heard.
        Assert.Equal(PCCOMMAND_GC_SENDCOMPLETE_AGITDUNRANK, corunne.Heard[^1].Command);
    }
}
