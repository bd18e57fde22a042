/*
 * Checks how a buff changes a lord's values, how long it lasts and what it does to harvests. The
 * tests begin, count or end buffs inside Realm.Do, let time go by with Pass and then compare the
 * lord's values with those from before. Harvests are measured as the growth of the food store, so
 * the start of the harvest is set first.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Items that give a player a buff for some time.</summary>
public sealed class HelpfulThingTests : IDisposable
{
    readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    [Fact]
    public void Several_of_one_kind_help_as_long_as_all_of_them_and_no_stronger()
    {
        var (buff, minutes, helped, value) = (0L, 0L, 0L, 0L);
        realm.Enter("corunne");
        var lord = realm.Lord("Corunne");
        realm.Realm.Do(world =>
        {
            // The row needs a duration and a positive value, and it must not be running already,
            // or the value read below would include it.
            buff = world.Rows("PBuff").First(row => world.Cell("PBuff", "PBUF_MINUTE", row) > 0
                && world.Cell("PBuff", "PBUFF_VALUE1", row) > 0 && !lord.Buffs.ContainsKey(row));
            (minutes, helped, value) = (world.Cell("PBuff", "PBUF_MINUTE", buff), world.Cell("PBuff", "PBUFF_VAR1", buff), world.Cell("PBuff", "PBUFF_VALUE1", buff));
        });
        var before = lord[helped];
        for (var time = 0; time < 3; time++)
            realm.Realm.Do(world => Buffs.Begin(world, lord, buff));

        // Three beginnings add up to three durations but raise the value once. After 2.5 durations
        // the buff still helps; 0.6 more make 3.1, and it is gone.
        Pass(2.5 * minutes);
        Assert.Equal(before + value, lord[helped]);
        Pass(0.6 * minutes);
        Assert.Equal((before, false), (lord[helped], lord.Buffs.ContainsKey(buff)));
    }

    [Fact]
    public void Richer_plots_quicker_hands_and_a_larger_army_are_what_they_promise()
    {
        const long millersDay = 30011, quickMasons = 30051, standingArmy = 52101;
        realm.Enter("corunne");
        var lord = realm.Lord("Corunne");
        var leader = lord.Commanders.Values.First();
        realm.Realm.Do(world =>
        {
            // Buffs that already run would be part of the plain harvest. The keys are copied
            // because End may change the dictionary.
            foreach (var buff in lord.Buffs.Keys.ToList())
                Buffs.End(world, lord, buff);
            if (world.EstateOf(lord, Land.Farm) is null)
                world.Settle(lord, Land.Farm, lord[_FIN_PC_PROVINCEID]);
            world.EstateOf(lord, Land.Farm)!.HarvestedUntil = world.Now;
            lord[_FIN_PC_FOOD] = 0;
        });
        // A tuple is evaluated from left to right, so the hour in Harvest has passed before the
        // force and the levy's wait are read.
        var (plain, men, wait) = (Harvest(), leader[_FIN_MAX_FORCE], lord.EndOf(GameConstants.COMMAND_ID_LEVY) - realm.Clock.Now);
        Assert.True(plain > 0);
        realm.Realm.Do(world =>
        {
            foreach (var buff in (long[])[millersDay, quickMasons, standingArmy])
            {
                lord.Buffs[buff] = new();
                Buffs.Count(world, lord, buff);
            }
        });
        // Multiplying comes before the whole-number division: a plain harvest of 101 must become
        // 151.
        Assert.Equal((plain * 3 / 2, men + 50), (Harvest(), leader[_FIN_MAX_FORCE]));
        Assert.InRange(lord.EndOf(GameConstants.COMMAND_ID_LEVY) - realm.Clock.Now, wait * 0.8, wait * 0.9);

        long Harvest()
        {
            var before = lord[_FIN_PC_FOOD];
            Pass(60);
            return lord[_FIN_PC_FOOD] - before;
        }
    }

    [Fact]
    public void Each_hour_of_a_night_brings_what_helped_on_its_day()
    {
        const long millersDay = 30011;
        var lord = realm.Lord("Arden");
        Pass((new DateTime(2031, 5, 5, 22, 0, 0) - realm.Clock.Now.UtcDateTime).TotalMinutes); // a Monday; on Tuesdays plots bring 25 % more
        var hour = realm.Look(world =>
        {
            (world.EstateOf(lord, Land.Farm) ?? world.Settle(lord, Land.Farm, lord[_FIN_PC_PROVINCEID])).HarvestedUntil = world.Now;
            lord[_FIN_PC_FOOD] = 0;
            Buffs.Begin(world, lord, millersDay);
            // The buff ends after the first of the four hours, though the clock later passes all
            // of them in one jump.
            world.At(world.Now.AddHours(1), Buffs.Over, lord.Id, millersDay);
            return Plots.Yield(world, Land.Farm, lord[_FIN_PC_PROVINCEID])[_FIN_PC_FOOD];
        });
        Pass(4 * 60);
        // From 22:00 there is one hour with the buff, one plain hour and two hours of Tuesday. If
        // a plain hour yields 100, that makes 150 + 100 + 250 = 500.
        Assert.Equal(hour * 3 / 2 + hour + 2 * (hour * 5 / 4), lord[_FIN_PC_FOOD]);
    }

    /// <summary>The table may have been changed between two runs of the realm.</summary>
    [Fact]
    public void What_a_buff_added_by_an_older_table_goes_again()
    {
        const long millersDay = 30011;
        var lord = realm.Lord("Arden");
        realm.Realm.Do(world =>
        {
            var (value, amount) = Buffs.BonusOf(world, millersDay);
            var before = lord[value];
            Buffs.Begin(world, lord, millersDay);
            // The noted bonus and the lord's value are both 5 too high, so they agree with each
            // other but not with the table. With 10 before and a bonus of 20, the value goes from
            // 35 to 30 when it is counted again, and back to 10 at the end.
            lord.Bonuses[millersDay] = new(value, amount + 5);
            lord[value] += 5;

            Buffs.CountAll(world, lord);
            Assert.Equal(before + amount, lord[value]);
            Buffs.End(world, lord, millersDay);
            Assert.Equal(before, lord[value]);
        });
    }

    void Pass(double minutes)
    {
        realm.Clock.Now += TimeSpan.FromMinutes(minutes);
        realm.Settle();
    }
}
