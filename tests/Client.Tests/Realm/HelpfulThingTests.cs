using Larkon.Realm;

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

    void Pass(double minutes)
    {
        realm.Clock.Now += TimeSpan.FromMinutes(minutes);
        realm.Settle();
    }
}
