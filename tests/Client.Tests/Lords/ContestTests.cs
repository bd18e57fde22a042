/*
 * Lets a lord gain a single point of fame in a contest week and reads his payment on Monday. The
 * payment must still come, but stay small.
 */
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The contest of the week.</summary>
public class ContestTests
{
    [Fact]
    public void A_single_point_of_fame_does_not_win_the_contest()
    {
        var friday = new DateTimeOffset(2031, 5, 9, 12, 0, 0, TimeSpan.Zero); // in a week in which fame counts
        using var realm = new TestRealm(hasNeighbours: true, now: friday);
        realm.Enter("arden");
        realm.Realm.Do(world => world.FindPlayer("Arden")![_FIN_PC_ACC_FAME]++);
        // Monday is 60 hours away, and each hour is settled on its own.
        while (realm.Clock.Now.DayOfWeek != DayOfWeek.Monday)
        {
            realm.Clock.Now += TimeSpan.FromHours(1);
            realm.Settle();
        }
        var pay = realm.Look(world => world.State.LettersTo(world.FindPlayer("Arden")!.Id).Single(letter => letter.Text == "CHATLOG_Contest_Paid"));
        Assert.InRange(pay.Numbers[0], 50, 100);
    }
}
