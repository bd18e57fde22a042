/*
 * Checks that nothing is lost or doubled when the realm is killed, when a step throws or when the
 * clock jumps. The parcel test hands one state through three realms by AfterKill and compares
 * things by their JSON text. The other tests let a step or a daily Beat fail, skip several days at
 * once, or write to a player who is away and then to one who is there.
 */
using System.Text.Json;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Goods and commanders on their way between players, also while one of them is offline.</summary>
public sealed class PassingOnTests : IDisposable
{
    const long Horse = 10501, Handbook = 141;

    readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    /// <summary>The realm is restarted after packing, sending and unpacking. Nothing may be missing or exist twice.</summary>
    [Fact]
    public void A_parcel_with_everything_in_it_outlives_the_realm_at_each_step()
    {
        // These outlive the realms. Records have to be looked up anew in each realm, but ids and
        // texts can be compared across them.
        long thing = 0, commander = 0;
        string packed = "", worn = "";
        realm.Realm.Do(world =>
        {
            var from = world.FindPlayer("Corunne")!;
            thing = from.Bag.First(one => one.Value[_FIN_ITEM_ID] == Horse).Key;
            // The horse gets unusual values, so that one that is lost on the way shows in its
            // text. Its slot is set to 0 here and again before the comparison.
            var horse = from.Bag[thing];
            (horse[_FIN_ITEM_CUR_ENCHANT], horse[_FIN_ITEM_PLUS_TYPE1], horse[_FIN_ITEM_PLUS_MOUNT1], horse[_FIN_ITEM_INDEX]) = (7, 13, 4, 0);
            commander = from[_FIN_PC_LEADER_CMDID];
            (packed, worn) = (Text(horse), Text(from.Gear[commander]));
            (from.Commanders[commander][_FIN_CMD_SP2], from.Commanders[commander][_FIN_CMD_SP2_EXPIRETIME]) =
                (Handbook, ServerTime.FromDate(world.Now.AddDays(3)));
            // The commander is in training when he is packed. He has to leave the training place
            // and the formations, which is checked below.
            from.Rest(GameConstants.Training_TimeLine_UNIQUEID + 1, world.Now.AddHours(1))[_FIN_COMMAND_COUNT] = commander;
            var letter = new Letter(world.FindPlayer("Arden")!);
            Assert.True(from.Pack(letter.Parcel, thing) && from.PackCommander(letter.Parcel, commander) && from.PackMoney(letter.Parcel, _FIN_PC_SILVER, 900));
            // The thing has left the bag, so it can't be packed a second time.
            Assert.False(from.Pack(letter.Parcel, thing));
            world.Post(letter);
            Assert.DoesNotContain(from.Formations.Values, formation => Player.PlaceIn(formation, commander) > 0);
            Assert.False(from.IsLearning(commander));
        });
        using var second = realm.AfterKill();
        second.Realm.Do(world =>
        {
            var (from, to) = (world.FindPlayer("Corunne")!, world.FindPlayer("Arden")!);
            var letter = world.State.Letters.Values.Single();
            // The bag is full, so neither the whole parcel nor the single thing may be taken.
            to[_FIN_PC_MAX_ITEMSLOT] = to.Bag.Count;
            Assert.False(to.Unpack(letter.Parcel) || to.Unpack(letter.Parcel, thing));
            // Next there is room for the thing but no bed for the commander, and the whole parcel
            // must still be refused. The number of beds is kept to be restored afterwards.
            var beds = to[_FIN_PC_MAX_CMDSLOT];
            (to[_FIN_PC_MAX_ITEMSLOT], to[_FIN_PC_MAX_CMDSLOT]) = (to.Bag.Count + 1, to.Commanders.Count);
            Assert.False(to.Unpack(letter.Parcel) || to.UnpackCommander(letter.Parcel, commander));
            to[_FIN_PC_MAX_CMDSLOT] = beds;
            Assert.True(to.Unpack(letter.Parcel));
            Assert.False(to.Unpack(letter.Parcel, thing));
            Assert.True(letter.Parcel.IsEmpty && !from.Bag.ContainsKey(thing) && !from.Commanders.ContainsKey(commander));
        });
        using var third = second.AfterKill();
        third.Realm.Do(world =>
        {
            var to = world.FindPlayer("Arden")!;
            to.Bag[thing][_FIN_ITEM_INDEX] = 0; // the slot in the new owner's bag can differ
            // Arden's 5,000 silver and the 900 from the parcel make 5,900.
            Assert.Equal((packed, worn, 5_900), (Text(to.Bag[thing]), Text(to.Gear[commander]), to[_FIN_PC_SILVER]));
            Assert.Equal(Handbook, to.Commanders[commander][_FIN_CMD_SP2]);
        });
        // Four days go past the three that the handbook was given before the parcel was sent, so
        // its end must have travelled with the commander.
        third.Clock.Now += TimeSpan.FromDays(4);
        third.Settle();
        third.Realm.Do(world => Assert.Equal(0, world.FindPlayer("Arden")!.Commanders[commander][_FIN_CMD_SP2]));

        static string Text(object records) => JsonSerializer.Serialize(records);
    }

    [Fact]
    public void What_fails_half_way_is_taken_back_whole_wherever_it_lay() => realm.Realm.Do(world =>
    {
        var (from, to) = (world.FindPlayer("Corunne")!, world.FindPlayer("Arden")!);
        // The whole state as text shows any difference that is left after the failure.
        var state = TestRealm.Text(world.State);
        var commander = from[_FIN_PC_LEADER_CMDID];
        // The steps touch different kinds of state: letter, bag, commander, names, duels, blocked
        // players and an estate. Try has to take all of them back when the last line throws, and
        // the exception must not get out of it.
        world.Try(
            () =>
            {
                var letter = new Letter(to);
                from.PackCommander(letter.Parcel, commander);
                from.Pack(letter.Parcel, from.Bag.Keys.First());
                world.Post(letter);
                to.Unpack(letter.Parcel);
                to.Commanders[commander][_FIN_LV] = 77;
                (to.Name, to.Master) = ("Somebody", from.Id);
                to.Duels[1] = new Duel(from.Id, true, 0, world.Now);
                to.Blocked.Add(from.Id);
                world.Abandon(world.EstateOf(to, Land.Castle)!);
                throw new InvalidOperationException("half-way");
            },
            "a test");
        // The counter for new numbers is set back by hand, read from the old text, because numbers
        // used in the failed step would otherwise make the texts differ.
        world.State.LastId = long.Parse(System.Text.RegularExpressions.Regex.Match(state, "\"LastId\":(\\d+)").Groups[1].Value,
            System.Globalization.CultureInfo.InvariantCulture);
        Assert.Equal(state, TestRealm.Text(world.State));
    });

    [Fact]
    public void What_fails_for_one_lord_at_midnight_costs_no_other_his_day()
    {
        var served = new List<string>();
        realm.Realm.Do(world => world.Repeat(new Beat("A test", TimeSpan.FromDays(1), TimeSpan.Zero, DoFor: (lord, _) =>
        {
            // The silver changes before the exception, so Arden's 5,000 at the end prove that his
            // part was taken back.
            lord[_FIN_PC_SILVER] = 1;
            if (lord.Name == "Arden")
                throw new InvalidOperationException("a broken feature");
            served.Add(lord.Name);
        })));
        foreach (var _ in (int[])[1, 2])
        {
            realm.Clock.Now = realm.Clock.Now.Date.AddDays(1);
            realm.Settle();
        }
        Assert.Equal(["Corunne", "Corunne"], served);
        realm.Realm.Do(world => Assert.Equal(5_000, world.FindPlayer("Arden")![_FIN_PC_SILVER]));
    }

    [Fact]
    public void What_was_missed_is_done_once_for_the_first_time_that_was_missed()
    {
        var midnight = realm.Clock.Now.UtcDateTime.Date.AddDays(1);
        var done = new List<DateTime>();
        realm.Realm.Do(world => world.Repeat(new Beat("A test", TimeSpan.FromDays(1), TimeSpan.Zero, Do: done.Add)));
        // The first jump passes four midnights, and the beat runs once with the first of them. The
        // second jump passes the fifth, which is four days after the first.
        foreach (var days in (int[])[4, 1])
        {
            realm.Clock.Now += TimeSpan.FromDays(days);
            realm.Settle();
        }
        Assert.Equal([midnight, midnight.AddDays(4)], done);
    }

    [Fact]
    public void Whoever_is_away_finds_a_letter_and_whoever_is_there_hears_it()
    {
        realm.Realm.Do(world => world.FindPlayer("Arden")!.Write(Goods.Thing(Horse, 4) + Goods.Fame(3), "CHATLOG_Contest_Paid", 5));
        // Arden is away, so the goods go into letters: the four horses are split into three and
        // one.
        realm.Realm.Do(world => Assert.Equal([3, 1], world.State.Letters.Values.Select(letter => letter.Parcel.Things.Count)));
        var arden = realm.Enter("arden");
        realm.Realm.Do(world => world.FindPlayer("Arden")!.Write("NSYS_DUNGEON_ABANDONED"));
        realm.Settle();
        Assert.Equal("NSYS_DUNGEON_ABANDONED", arden.Last(404).Ascii);
    }
}
