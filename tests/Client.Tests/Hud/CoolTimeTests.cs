/*
 * Checks timed states, namely the rest between taxes and buffs, by moving the realm's clock
 * instead of waiting in real time. The first test goes through the client's windows. The other two
 * talk to a TestRealm directly and compare the lord's values in the world before and after a
 * request.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Tasks that take some time, and buffs.</summary>
public sealed class CoolTimeTests
{
    const long Clerk = 30021;
    const int EndWork = 94;

    [Fact]
    public void A_rest_between_taxes_runs_down_ends_for_gold_and_a_buff_ends_by_itself()
    {
        using var game = TestGame.Started();
        var clock = game.Realm.Clock;
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            lord[ENUMLIST._FIN_PC_SILVERCHECK] = 0;
            // Scheduled before the login, so that four buffs are shown at first and three once ten
            // seconds of realm time have passed.
            world.At(world.Now.AddSeconds(10), Buffs.Over, lord.Id, Clerk);
        });
        game.Enter("corunne");

        game.Until(() => ShownBuffs() == 4);
        game.Until(() => ShownBuffs() == 3);
        Assert.StartsWith("00:09:", Taxes().Text);

        // The label stood at nine minutes and some seconds. Twenty seconds later the price is
        // still 10, which takes the gold from 5,000 to 4,990.
        clock.Now = clock.Now.AddSeconds(20);
        GoldUse.Make5130_WIN_GoldUse(GameConstants.COMMAND_ID_LEVY);
        game.Until(() => game.Sees("160_LBL_Message"));
        Assert.Contains(" 10 gold", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Select");
        game.Until(() => Taxes().Text == "");
        Assert.Equal("4,990", game.Text("5133_LBL_Gold"));
        Assert.Equal("(15)", game.Text("5120_LBL_Count"));

        static int ShownBuffs() => GUIManager.Instance.OpenWindows.Count(path => path.Contains("5104_WIN_PBuff"));
        static PnxLabel Taxes() => GUIManager.Instance.FindControl<PnxLabel>(CoolTimes.CoolLevyPath, "LBL_CoolTime")!;
    }

    /// <summary>
    /// Full minutes left plus one give the price: 600 / 60 + 1 = 11 and 59 / 60 + 1 = 1. 9,000
    /// seconds would cost 151, but Arden has 100 gold.
    /// </summary>
    [Theory]
    [InlineData(GameConstants.COMMAND_ID_LEVY, 600, 11)]
    [InlineData(GameConstants.COMMAND_ID_LEVY, 59, 1)]
    [InlineData(GameConstants.COMMAND_ID_LEVY, 0, 0)]   // over already
    [InlineData(GameConstants.COMMAND_ID_LEVY, 9_000, 0)] // costs more than the player has
    [InlineData(4711, 600, 0)]
    public void The_realm_takes_what_a_work_costs_and_nothing_for_nothing(long work, int secondsLeft, long price)
    {
        using var realm = new TestRealm();
        realm.Realm.Do(world => world.FindPlayer("Arden")!.Rest(GameConstants.COMMAND_ID_LEVY, world.Now.AddSeconds(secondsLeft)));

        realm.Enter("arden").Ask(EndWork, work);

        realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            Assert.Equal(100 - price, lord[ENUMLIST._FIN_PC_GOLD]);
            // The rest goes on where nothing was paid, unless its time was already over.
            Assert.Equal(secondsLeft > 0 && price == 0, lord.IsResting(GameConstants.COMMAND_ID_LEVY));
        });
    }

    [Fact]
    public void A_buff_adds_to_a_value_and_takes_it_back_at_its_end()
    {
        using var realm = new TestRealm();
        var guest = realm.Enter("corunne");
        realm.Realm.Do(world => Assert.Equal(20, world.FindPlayer("Corunne")![ENUMLIST._FIN_PC_TAX_PRO]));

        realm.Clock.Now = realm.Clock.Now.AddDays(2);
        guest.Ask(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);

        Assert.Contains(guest.Heard, one => one.Command == PacketCommandID.PCCOMMAND_GC_DELETED_PLAYERBUF_PAR1);
        realm.Realm.Do(world => Assert.Equal(0, world.FindPlayer("Corunne")![ENUMLIST._FIN_PC_TAX_PRO]));
    }
}
