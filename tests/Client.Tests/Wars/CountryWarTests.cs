/*
 * Plays wars in a test realm with neighbours and writes what happened to text files under
 * /tmp/wars, a folder that must exist beforehand. Nothing is asserted; the logs are meant to be
 * read. The first class follows one lord through a country war by moving the realm's clock, second
 * by second. The second leaves the clock alone and fights many battles directly, to compare
 * attackers with defenders of similar power.
 */
using System.Diagnostics;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

public sealed class CountryWarTests : IDisposable
{
    readonly TestRealm realm = new(hasNeighbours: true);

    public void Dispose() => realm.Dispose();

    [Fact]
    public void Trial()
    {
        var guest = realm.Enter("corunne");
        var lord = Lord("corunne");
        Pass(60 * 25);
        Pass(60 * 5);
        var log = new List<string>();
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);
        lord[_FIN_PC_OPTION_ENTRUST] = 1;
        log.Add($"{lord.World.Now} on {lord.World.State.Globals[_FIN_GLO_CWARING]} join {lord[_FIN_PC_CWAR_JOINING]} country {lord[_FIN_PC_COUNTRY]} troops {lord[_FIN_PC_TROOPS]}");
        Captain? captain = null;
        var timer = Stopwatch.StartNew();
        // 1830 steps of one second cover 30.5 minutes of the realm's time. Small steps matter,
        // because the captain can act only between them.
        for (var second = 0; second < 1830; second++)
        {
            Pass(1);
            // One captain serves one battle: he is made in the first second that shows a battle
            // and dropped when it is over, so the next battle gets a new one. Watch still runs
            // once after the end, before he is dropped.
            if (lord.Battle is not null && captain is null)
            {
                captain = new Captain(realm, guest);
                log.Add($"{second} battle");
            }
            captain?.Watch();
            if (lord.Battle is null && captain is not null)
            {
                captain = null;
                log.Add($"{second} over {lord[_FIN_PC_TROOPS]}");
            }
        }
        log.Add($"took {timer.Elapsed}");
        foreach (var heard in guest.Heard.Where(one => one.Command == PCCOMMAND_GC_MSGSYSTEM_BIN))
            log.Add($"{heard.Ascii} {string.Join(' ', heard.Numbers)}");
        realm.Realm.Do(world =>
        {
            foreach (var one in Tally.Ranking(world, WarTerm.CountryWar, world.State.Wars[WarTerm.CountryWar]))
                log.Add($"{one.Place} {one.Lord.Name} {one.Lord[_FIN_PC_COUNTRY]} {one.Lord[_FIN_PC_CURRENT_POWER]} {one.Lord.Habits?.Plays} {one.Tally}");
            foreach (var (id, country) in world.State.Countries)
                log.Add($"{id} {country[_FIN_COUNTRY_WARPOINT]} {country[_FIN_COUNTRY_SILVERBUF]}");
        });
        log.AddRange(realm.Reports);
        File.WriteAllLines("/tmp/wars/trial.txt", log);
    }

    void Pass(double seconds)
    {
        // Time in the realm moves only by this clock. Settle then lets the realm deal with what
        // has come due before the test looks again.
        realm.Clock.Now += TimeSpan.FromSeconds(seconds);
        realm.Settle();
    }

    Player Lord(string name)
    {
        Player? found = null;
        realm.Realm.Do(world => found = world.FindPlayer(name));
        // The mark only quiets the compiler: an unknown name still returns null.
        return found!;
    }
}

public sealed class WarOddsTests
{
    [Fact]
    public void Trial()
    {
        using var realm = new TestRealm(hasNeighbours: true);
        var log = new List<string>();
        realm.Realm.Do(world =>
        {
            world.State.Globals[_FIN_SUN] = 1;
            var war = new SpecimenWar(world);
            // Sorted by power, so each lord meets the next stronger one and the pairs stay close.
            // Those without power are left out.
            var all = world.State.Players.Values.Where(one => one[_FIN_PC_CURRENT_POWER] > 0).OrderBy(one => one[_FIN_PC_CURRENT_POWER]).ToList();
            int left = 0, total = 0, timeouts = 0;
            var timer = Stopwatch.StartNew();
            for (var i = 0; i + 1 < all.Count; i++)
            {
                var (one, other) = (all[i], all[i + 1]);
                int w1 = 0, w2 = 0;
                for (var n = 0; n < 10; n++)
                {
                    // Each pair fights in both roles. The attacker is always on the left, so w1
                    // counts the attacks won by one and w2 those won by other. With w1 = 7 and w2
                    // = 4 the log gives one 7/10 as attacker and 10 - 4 = 6/10 when attacked, and
                    // left grows by 11.
                    var a = new WarBattle(war, one, other).Prepare(world.Book, world.Random);
                    a.PlayToTheEnd();
                    var b = new WarBattle(war, other, one).Prepare(world.Book, world.Random);
                    b.PlayToTheEnd();
                    w1 += a.Winner == BattleSide.Left ? 1 : 0;
                    w2 += b.Winner == BattleSide.Left ? 1 : 0;
                    timeouts += (a.RoundsLeft == 0 ? 1 : 0) + (b.RoundsLeft == 0 ? 1 : 0);
                    total += 2;
                }
                left += w1 + w2;
                log.Add($"{one.Name} {one[_FIN_PC_CURRENT_POWER]} {one.Habits?.Plays} vs {other.Name} {other[_FIN_PC_CURRENT_POWER]}: as attacker {w1}/10, attacked {10 - w2}/10");
            }
            log.Add($"attackers win {left}/{total}, timeouts {timeouts}, {timer.Elapsed / total}");
        });
        File.WriteAllLines("/tmp/wars/odds.txt", log);
    }

    /// <summary>
    /// Supplies the war that a WarBattle needs and nothing more: everybody is an enemy and ready,
    /// and rest, dismissal, rewards and settlement do nothing, so the battles are not followed by
    /// the usual consequences.
    /// </summary>
    sealed class SpecimenWar(World world) : War(world, WarTerm.FreeWar, WarCalendar.OfFreeWar, _FIN_GLO_FREEWARSTATE)
    {
        public override BattleDetailType Kind => BattleDetailType.BattleDetailType_FreeWar;
        protected override bool AreEnemies(Player one, Player other) => true;
        protected override void Dismiss(Player lord) { }
        protected override bool IsReady(Player lord) => true;
        protected override void Rest(Player lord) { }
        protected override Goods RewardOf(Placed one) => Goods.None;
        protected override void Settle(List<Placed> ranking) { }
    }
}
