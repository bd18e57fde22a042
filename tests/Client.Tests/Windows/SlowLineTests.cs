/*
 * Lets the answers of the realm come late and checks that the player gets and pays just what he
 * confirmed. The constructor sets a delay of 0.6 seconds, and some tests change it on the way to
 * hold an answer back or let it through. The usual path is to read a value in the realm, click, do
 * something else before the answer, wait, and compare the realm and the screen. Gold is read from
 * the realm and not from the screen, so it shows what was really paid.
 */
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>With slow answers, exactly what the player has confirmed happens, even if he does something else before the answer arrives.</summary>
public sealed class SlowLineTests : CommanderStory
{
    public SlowLineTests() => game.Delay = 0.6;

    long Gold => Ask(lord => lord[_FIN_PC_GOLD]);

    [Fact]
    public void Who_says_yes_twice_pays_once_what_the_question_named()
    {
        game.Click("5114_BTN_HUDBOTTOM_Trade");
        game.Until(() => game.Sees("5576_TAB_Goods"));
        game.Click("5576_TAB_Goods");
        game.Until(() => game.Sees("5576_BTN_AddSlot"));
        game.Wait(1);
        var gold = Gold;
        // The answer to the question sends the request. The next click on the same button comes
        // before the realm has replied, so no second question may appear.
        game.Click("5576_BTN_AddSlot");
        game.Answer("160_BTN_Select");
        game.Click("5576_BTN_AddSlot");
        Assert.False(game.Sees("160_BTN_Select"));
        game.Wait(2);
        // Only the price of the first added slot is gone. A second payment would make the
        // difference larger.
        Assert.Equal(gold - TradeRules.AddTradeSlotGold(0), Gold);
    }

    [Fact]
    public void A_button_that_takes_gold_rests_until_the_realm_has_answered()
    {
        CollectWindow.Open_5561_WIN_Collect();
        game.Wait(1);
        var gold = Gold;
        for (var click = 0; click < 7; click++)
        {
            game.Click(CollectWindow.GoldButton);
            game.Wait(0.1);
        }
        // Opening the window again, even twice, must not wake the button while its request is
        // under way.
        CollectWindow.Open_5561_WIN_Collect();
        CollectWindow.Open_5561_WIN_Collect();
        game.Step();
        game.Click(CollectWindow.GoldButton);
        game.Wait(2);
        // Eight clicks have cost 1 gold, so one of them counted. The next one costs 2, which makes
        // 3 in all and shows that the button works again after the answer.
        Assert.Equal(gold - 1, Gold);
        game.Click(CollectWindow.GoldButton);
        game.Wait(2);
        Assert.Equal(gold - 3, Gold);
    }

    /// <summary>
    /// The numbers are the seconds after the click at which the realm sends some other message.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    [InlineData(1, 5)]
    public void What_a_slow_line_may_still_deliver_is_not_requested_again(params int[] otherNewsAfter)
    {
        game.Delay = 0;
        CollectWindow.Open_5561_WIN_Collect();
        game.Wait(1);
        var gold = Gold;
        // The delay is longer than the nine seconds of the loop, so the second click still comes
        // before the answer.
        game.Delay = 10;
        game.Click(CollectWindow.GoldButton);
        for (var second = 1; second <= 9; second++)
        {
            game.Wait(1);
            if (otherNewsAfter.Contains(second))
            {
                // Other news shows that the line is alive, but it isn't the answer. It must not
                // free the button for a second payment. Ask needs a result, hence the 0.
                Ask(lord =>
                {
                    lord.Message("CHATLOG_User_Stays", lord.Id);
                    return 0;
                });
            }
        }
        game.Click(CollectWindow.GoldButton);
        game.Wait(3);
        game.Delay = 0;
        game.Wait(1);
        Assert.Equal(gold - 1, Gold);
    }

    [Theory]
    [InlineData("5113_BTN_HUDBOTTOM_PVP", "5325_WIN_Compete")]
    [InlineData("5145_BTN_HUDBOTTOM_Cash", "5375_WIN_CashStore")]
    [InlineData("5298_BTN_HUDBOTTOM_Rank", "5500_WIN_MyRanking")]
    [InlineData("5133_BTN_Letter", "5557_WIN_MailBox")]
    [InlineData("5116_BTN_HUDBOTTOM_Guild", "5540_WIN_Guild")]
    [InlineData("5142_BTN_CWar", "5564_WIN_CWar")]
    public void An_answer_opens_only_what_is_still_wanted_and_closes_nothing(string button, string window)
    {
        const string bag = "5118_BTN_HUDBOTTOM_Reinforce";
        game.Click(button);
        // The bag is opened while the first answer is on its way. That answer may neither open its
        // window nor close the bag.
        game.Click(bag);
        game.Wait(3);
        Assert.Equal((false, true), (game.Sees(window), game.Sees("5202_TXT_Gear")));
        game.Click(bag);
        game.Wait(1);
        game.Click(button);
        game.Wait(0.3);
        // The second click comes before the window is there, so it must not count as a wish to
        // close it.
        game.Click(button);
        game.Wait(3);
        Assert.True(game.Sees(window));
    }

    [Fact]
    public void The_gold_store_asks_only_once_and_shows_that_it_does()
    {
        const string Button = "5145_BTN_HUDBOTTOM_Cash";
        // A wish consists of the button and its key, so both must match those of the click.
        var wish = new Wish(Button, game.Get(Button).VarKeyValue);
        game.Click(Button);
        game.Wait(0.4);
        // The button shows that it waits although Has doesn't report the wish. After one second in
        // all the window is open and the sign is gone.
        Assert.Equal((true, false), (UnderWay.Instance.IsSeen(wish), UnderWay.Instance.Has(wish)));
        game.Wait(0.6);
        Assert.Equal((true, false), (game.Sees("5375_WIN_CashStore"), UnderWay.Instance.IsSeen(wish)));
    }

    [Fact]
    public void Growth_stays_with_the_commander_in_the_window()
    {
        var (first, second) = Ask(lord =>
        {
            var two = lord.Commanders.Values.Take(2).ToArray();
            foreach (var one in two)
                one[_FIN_GROW_POINT] = 5;
            return (two[0][_FIN_CMD_ID], two[1][_FIN_CMD_ID]);
        });
        game.Wait(1);
        BuildUpWindow.Instance.Open_5201_WIN_BildUp(first);
        game.Wait(1);
        game.Click(game.Get("5201_TXT_BildUp", 0).GetControl("5201_BTN_Plus")!);
        // The answer for the first commander arrives while the window already shows the second. It
        // must not lead the window back.
        BuildUpWindow.Instance.Open_5201_WIN_BildUp(second);
        game.Wait(1);
        Assert.Equal(second, game.Get<PnxWindow>("5201_WIN_BildUp").VarKeyValue);
    }

    [Fact]
    public void A_letter_on_its_way_goes_once_and_the_next_one_is_not_wiped()
    {
        const string words = "5556_TXF_SendLatter", send = "5556_BTN_DelCollect";
        WritingWindow.Instance.Open_5556_WIN_MailSend();
        game.Wait(1);
        foreach (var (field, text) in ((string, string)[])[("5556_TXF_SendManContent", "Corunne"), ("5556_TXF_SendTitleLatterContent", "Ford"), (words, "One")])
        {
            game.Click(field);
            game.Type(text);
        }
        game.Click(send);
        game.Wait(0.1);
        game.Click(send);
        game.Click(words);
        // The cursor goes to the end first, so that the new words follow the old ones.
        game.Press(Key.End);
        game.Type(", two");
        game.Wait(2);
        Assert.Equal("One, two", game.Text(words));
        // Single throws if the second click has sent another letter. The text is the one from the
        // moment of sending, without the words typed later.
        Assert.Equal("One", Ask(lord => lord.World.State.Letters.Values.Single(letter => letter.From == lord.Id).Text));
    }

    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "One")]
    public void After_a_lost_connection_only_a_letter_that_has_not_arrived_is_still_there(bool hasArrived, string left)
    {
        const string words = "5556_TXF_SendLatter";
        WritingWindow.Instance.Open_5556_WIN_MailSend();
        game.Wait(1);
        foreach (var (field, text) in ((string, string)[])[("5556_TXF_SendManContent", "Corunne"), ("5556_TXF_SendTitleLatterContent", "Ford"), (words, "One")])
        {
            game.Click(field);
            game.Type(text);
        }
        game.Click("5556_BTN_DelCollect");
        // Either the line is dropped before the realm can take the letter, or the realm alone is
        // stepped until it has it. In the second case the player is cut off before he learns of
        // it, and the text must be gone all the same.
        if (!hasArrived)
            game.Realm.Realm.Drop();
        while (hasArrived && Ask(lord => lord.World.State.Letters.Values.All(letter => letter.From != lord.Id)))
            game.Realm.Realm.Step();
        CSGameConnector.Instance.Close();
        game.Delay = 0;
        game.Until(() => game.Sees("141_BTN_Confirm"));
        game.Click("141_BTN_Confirm");
        game.EnterAs("arden");
        WritingWindow.Instance.Open_5556_WIN_MailSend();
        game.Wait(1);
        Assert.Equal(left, game.Text(words));
    }

    [Fact]
    public void Who_waits_long_for_his_login_sees_why()
    {
        SceneRoads.ReturnToTitle();
        // Eight seconds of waiting are shorter than this delay, so the notice has to appear before
        // there is an answer. It goes when the login succeeds.
        game.Delay = 12;
        game.LogIn("arden");
        game.Wait(8);
        Assert.True(game.Sees("5698_LBL_Waiting"));
        game.Delay = 0;
        game.Until(() => game.Sees("5150_BTN_Confirm"));
        Assert.False(game.Sees("5698_LBL_Waiting"));
    }

    [Fact]
    public void Who_is_cut_off_on_his_way_in_reads_so_in_the_castle()
    {
        SceneRoads.ReturnToTitle();
        game.Delay = 0;
        game.Enter("arden");
        // The line is cut in the middle of the entry, after part of the data has come. The message
        // must wait until the castle is shown, and confirming it leads back to the login.
        game.Until(() => CSGameConnector.Instance.Traffic.Received > 10_000);
        game.Realm.Realm.Drop();
        game.Until(() => CSPlayer.Instance.IsMapScene && game.Sees("141_LBL_Message"));
        game.Wait(1);
        game.Click("141_BTN_Confirm");
        game.Until(() => game.Sees("5152_BTN_Select"));
    }
}
