/*
 * Drives the whole client with touch input switched on and checks how the open chat holds back the
 * buttons and the map until it is closed. The constructor enters the game as corunne for each test
 * case, since xUnit builds a new instance per case, and Dispose ends that game. Clicks, taps and
 * keys go to the client, while Realm.Do changes the player's record in the realm. The two sides
 * catch up only as the game runs, so a Wait or Until has to stand between a change and the check
 * on it.
 */
using System.Numerics;
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>On a phone only the chat can be used while it is open.</summary>
public sealed class PhoneChatTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    public PhoneChatTests()
    {
        // Touch input is switched on before the player enters, so the screens that entering opens
        // already find it on.
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = true;
        game.EnterAs("corunne");
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tap_beside_it_or_the_key_that_leads_back_ends_it(bool isTap)
    {
        var world = game.Get("5133_BTN_World");
        game.Click("5134_BTN_Chat");
        game.Click("5101_TAB_Guild");
        game.Wait(1);
        Assert.True(game.Sees("5100_TXF_ChatIn"));

        if (isTap)
            game.Click(world); // the button can't be used, and only closes the chat
        else
            game.Press(Key.Escape);
        game.Wait(1);
        // The map state is still the city, which shows that the first tap never reached the World
        // button. The same click a moment later does change it.
        Assert.Equal((false, false, BGMapState.BGMapS_MYCity), (game.Sees("5100_TXF_ChatIn"), game.Sees("5101_TAB_Guild"), CSPlayer.Instance.CurBGMapState));

        game.Click(world);
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_World);
    }

    [Fact]
    public void The_back_key_of_an_Android_phone_ends_it_and_asks_whether_to_leave()
    {
        // On this platform one key press has two results: the chat closes and the question about
        // leaving opens.
        GlobalConfig.Instance.Platform = HostPlatform.AndroidPlayer;
        game.Click("5134_BTN_Chat");
        game.Press(Key.Escape);
        game.Wait(1);
        Assert.Equal((true, false), (game.Sees("164_WIN_EndApp"), game.Sees("5100_TXF_ChatIn")));
    }

    [Fact]
    public void It_can_be_used_while_commanders_repeat_battles()
    {
        game.Realm.Realm.Do(static world => world.FindPlayer("Corunne")![ENUMLIST._FIN_AUTO_BAT_LEFTTURN] = 1);
        game.Until(() => game.Sees("5284_BTN_Chat"));
        game.Click("5284_BTN_Chat");
        game.Click("5100_TXF_ChatIn");
        game.Type("Still at it.");
        game.Click("ChatSendButton");
        game.Until(() => game.Text("5101_LBL_ChatOut").Contains("Still at it."));
        game.Press(Key.Escape);
        game.Wait(1);
        // The flag stays true although the chat is closed, because one repeated battle is still
        // left. Both causes block the map on their own.
        Assert.Equal((false, true, true), (game.Sees("5100_TXF_ChatIn"), game.Sees("5284_BTN_Chat"), CSUtils.Instance.IsDisalbeDisPlay));

        // If the last battle ends while the chat is open, the map still can't be used.
        game.Click("5284_BTN_Chat");
        game.Realm.Realm.Do(static world => world.FindPlayer("Corunne")![ENUMLIST._FIN_AUTO_BAT_LEFTTURN] = 0);
        game.Wait(1);
        Assert.Equal((true, true), (game.Sees("5100_TXF_ChatIn"), CSUtils.Instance.IsDisalbeDisPlay));
        game.Press(Key.Escape);
        game.Wait(1);
        // Battles ended earlier, so closing the chat removes the last cause and only now may the
        // flag fall.
        Assert.False(CSUtils.Instance.IsDisalbeDisPlay);
    }

    [Fact]
    public void A_tap_beside_it_sends_no_troop_away()
    {
        game.Click("5133_BTN_MainMenu");
        game.Wait(1);
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_PrivateDun");
        game.Until(() => game.Sees("5523_BTN_Start"));
        game.Click("5523_BTN_Start");
        game.Until(() => game.Sees("5441_LBL_DunTime"));
        var start = Place();
        game.Click("5172_BTN_Chat");
        game.Realm.Realm.Do(static world => // the troop is beaten, and gets up again
        {
            var lord = world.FindPlayer("Corunne")!;
            lord.Field!.EndFight(lord.Field.Troops.First(troop => troop.Army is not null), lord.Field.TroopOf(lord)!, isLeftWinner: true);
        });
        // The countdown has to be seen first. Waiting only for its absence would succeed at once,
        // before the defeat has reached the client.
        game.Until(() => game.Sees("5169_LBL_Time"));
        game.BothUntil(() => !game.Sees("5169_LBL_Time"), minutes: 0.5);
        Assert.True(CSUtils.Instance.IsDisalbeDisPlay);
        // Both taps hit the same point. The first may only close the chat and must leave the troop
        // at its start, the second has to move it.
        Tap();
        game.Wait(1);
        Assert.Equal((start, false), (Place(), game.Sees("5100_TXF_ChatIn")));
        Tap();
        game.Until(() => Place() != start);

        static Vector3 Place() => CSLocalMapViewController.GetTObjectPosition(DungeonManager.Instance.GetPlayerDunTroopsObject());

        void Tap()
        {
            game.MoveTo(new Vector2(600, 400));
            game.Press();
            game.Release();
        }
    }

    [Fact]
    public void A_new_line_leaves_the_buttons_free_also_after_something_has_floated_over_the_map()
    {
        CSTextBoardManager.Instance.OnTextBoard("The gate is open.");
        game.Wait(5);
        game.Realm.Realm.Do(static world => world.FindPlayer("Corunne")!.TellFind(10101, 1));
        game.Until(() => game.Sees("5103_LBL_ChatOut_All"));
        game.Wait(1);
        var line = game.Get("5103_LBL_ChatOut_All").CurViewPosition;
        // An empty intersection means that the line covers no part of the button. The button's
        // name is passed as the message, so a failure tells which one is covered.
        Assert.All(["5134_BTN_Chat", "5133_BTN_MainMenu"], button => Assert.True(line.Intersect(game.Get(button).CurViewPosition).IsEmpty, button));

        game.Open("5802_WIN_MOSSpecial");
        game.Realm.Realm.Do(static world => world.FindPlayer("Corunne")!.TellFind(10101, 1));
        game.Until(() => game.Sees("5103_LBL_ChatOut_All"));
        game.Wait(1);
        // Y grows downwards, so the line has to begin at or below the lower edge of the open
        // window.
        Assert.True(game.Get("5103_LBL_ChatOut_All").CurViewPosition.Y >= game.Get("5802_WIN_MOSSpecial").Rect.Bottom);
    }
}
