/*
 * Plays two offline battle series through the client's windows, against the realm that comes with
 * the test game. The first test writes a running series straight into the lord's record before the
 * player enters, so the client has to learn of it on arrival, keep its countdown right and be able
 * to cancel it. The second reads the announced length per battle without starting anything.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Battles that are repeated while the player is offline.</summary>
public sealed class SeriesTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Whoever_comes_back_during_a_series_sees_it_and_can_stop_it()
    {
        game.Realm.Realm.Do(world =>
        {
            // Two trials are left and the next step is due in 10 minutes. At 15 minutes a trial
            // that makes 10 + 15 = 25, hence 00:24 once a few seconds have passed.
            var lord = world.FindPlayer("Corunne")!;
            (lord[_FIN_AUTO_BAT_TYPE], lord[_FIN_AUTO_BAT_TARGETID], lord[_FIN_AUTO_BAT_LEFTTURN]) = ((long)SeriesKind.Trial, 101, 2);
            // Without this planned call the record would name a series that nothing carries on.
            world.At(world.Now.AddMinutes(10), "NextOfSeries", lord.Id);
        });
        game.EnterAs("corunne");
        game.Until(() => game.Sees("5284_LBL_AutoBattleCount"));
        Assert.StartsWith("Wreckers' Cove", game.Text("5284_LBL_CurAutoType"));
        Assert.EndsWith("2", game.Text("5284_LBL_AutoBattleCount"));
        game.Wait(1);
        Assert.Matches("00:24:[0-9]{2}$", game.Text("5284_LBL_RemainTime"));
        // Only the realm's clock jumps. The client must drop 4 minutes as well, from 00:24 to
        // 00:20.
        game.Realm.Clock.Now += TimeSpan.FromMinutes(4); // the laptop was closed
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
        game.Wait(1.5);
        Assert.Matches("00:20:[0-9]{2}$", game.Text("5284_LBL_RemainTime"));
        game.Until(() => TestGame.Seen.Any(control => control.Name == "LBL_CoolTime" && control.Text.Length > 0)); // the time until the next taxes

        game.Click("5284_BTN_Cancel");
        game.Click("160_BTN_Select");
        game.Until(() => !game.Sees("5284_LBL_AutoBattleCount"));
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Until(() => game.Sees("5522_BTN_PrivateDun"));
    }

    [Fact]
    public void How_long_a_series_takes_is_told_before_it_begins()
    {
        game.EnterAs("corunne");
        AutoBattleWindows.Open_5282_WIN_AutoBattleScenario(3);
        game.Click("5282_BTN_SpecialAuto");
        Assert.StartsWith("Each battle takes 5 minutes.", game.Text("5283_LBL_Time"));
        game.Click("5283_BTN_End");
        game.Wait(0.5);
        AutoBattleWindows.Instance.Open_5283_WIN_AutoBattle(AutoBattleWindows.OfTrials, 101);
        Assert.StartsWith("Each battle takes 15 minutes.", game.Text("5283_LBL_Time"));
    }
}
