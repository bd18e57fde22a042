using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Things that a lord uses up, and that help him for a while.</summary>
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
            buff = world.Rows("PBuff").First(row => world.Cell("PBuff", "PBUF_MINUTE", row) > 0 && world.Cell("PBuff", "PBUFF_VALUE1", row) > 0 && !lord.Buffs.ContainsKey(row));
            (minutes, helped, value) = (world.Cell("PBuff", "PBUF_MINUTE", buff), world.Cell("PBuff", "PBUFF_VAR1", buff), world.Cell("PBuff", "PBUFF_VALUE1", buff));
        });
        var before = lord[helped];
        for (var time = 0; time < 3; time++)
            realm.Realm.Do(world => Buffs.Begin(world, lord, buff));

        Pass(2.5 * minutes);
        Assert.Equal(before + value, lord[helped]);
        Pass(0.6 * minutes);
        Assert.Equal((before, false), (lord[helped], lord.Buffs.ContainsKey(buff)));
    }

    [Fact]
    public void Land_bears_more_lessons_end_sooner_and_everybody_leads_more_men()
    {
        const long ownMill = 51_025, newWhistle = 51_065, standingArmy = 52_105;
        var guest = realm.Enter("corunne");
        var lord = realm.Lord("Corunne");
        var pupil = lord.Retinue.First(one => one[_FIN_LV] < lord[_FIN_PC_LEVEL] && !lord.IsLearning(one[_FIN_CMD_ID]));
        var (men, food) = (pupil[_FIN_MAX_FORCE], 0L);
        realm.Realm.Do(world =>
        {
            foreach (var buff in (long[])[ownMill, newWhistle, standingArmy])
                Buffs.Help(world, lord, buff, 1);
            var field = world.Settle(lord, Land.Farm, lord[_FIN_PC_PROVINCEID]);
            field.HarvestedUntil = world.Now.AddHours(-10);
            food = Plots.Yield(world, Land.Farm, field.Province)[_FIN_PC_FOOD];
            lord[_FIN_PC_FOOD] = 0;
        });
        Assert.Equal(men + 250, pupil[_FIN_MAX_FORCE]);

        guest.Ask(PacketCommandID.PCCOMMAND_CG_REQ_TRAINING_PAR1, pupil[_FIN_CMD_ID]);
        Assert.True(lord.IsLearning(pupil[_FIN_CMD_ID]));
        Pass(60);
        Assert.Equal((true, food * 120 / 100 * 11), (food > 0, lord[_FIN_PC_FOOD]));
        Pass(6 * 60 * (100 - lord[_FIN_PC_TRAINING_TIME]) / 100.0 - 61);
        Assert.True(lord.IsLearning(pupil[_FIN_CMD_ID]));
        Pass(2);
        Assert.False(lord.IsLearning(pupil[_FIN_CMD_ID]));
    }

    void Pass(double minutes)
    {
        realm.Clock.Now += TimeSpan.FromMinutes(minutes);
        realm.Settle();
    }
}
