/*
 * Plays Arden's letter box, reading window and writing window through a client with windows, with
 * Corunne as a second player. Write and Change prepare letters and purses in the realm's world,
 * OpenBox and Read click through to a letter, and Ask checks what the realm holds afterwards. The
 * client hears of changes with a delay, so the tests wait with Until for what should appear; some
 * raise game.Delay on purpose, to act while an answer is still on its way.
 */
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class LetterTests : CommanderStory
{
    const string Box = "5557_TXT_MailBox";
    const long Horse = 10501;

    /// <summary>
    /// Filled at the first use of Corunne, which is also the login. Until a test uses that
    /// property, Corunne is offline.
    /// </summary>
    Guest corunne = null!;

    /// <summary>A second player, with a client that has no windows.</summary>
    Guest Corunne => corunne ??= game.Realm.Enter("corunne");

    /// <summary>
    /// The number is that of the letters on the page shown, not of all letters: a page has 8
    /// places, so 11 letters are opened with 8.
    /// </summary>
    void OpenBox(int letters)
    {
        game.Click("5133_BTN_Letter");
        game.Until(() => game.Sees(Box) && game.Get<PnxTextureTable>(Box).SlotCount == letters);
    }

    /// <summary>
    /// This waits only until the text field is visible. When another letter is already open, that
    /// is true at once, so a test then has to wait for something else.
    /// </summary>
    void Read(int place)
    {
        game.Click(Box, place);
        game.Until(() => game.Sees("5261_LBL_SendLatter"));
    }

    /// <summary>
    /// Each gift goes into a letter of its own. Goods that are to share one letter are added with +
    /// before they are passed.
    /// </summary>
    void Write(params Goods[] gifts) => Change(lord =>
    {
        foreach (var gift in gifts)
            lord.Write(gift, "MSYSM_RewardCon");
    });

    [Fact]
    public void Whoever_writes_to_somebody_who_has_blocked_him_reads_the_name()
    {
        Change(lord => lord.World.FindPlayer("Corunne")!.Blocked.Add(lord.Id));
        // The name is sent in small letters, but the message below has to show it as the player
        // writes it.
        CSGameConnector.Instance.SendMail(new NewLetter("corunne", "Hello", "").Write());
        game.Until(() => game.Sees("140_LBL_Message"));
        Assert.Equal("Corunne does not want to hear from you.", game.Text("140_LBL_Message"));
    }

    [Fact]
    public void Whoever_writes_to_a_newcomer_and_the_newcomer_read_when_letters_can_be_opened()
    {
        Change(lord => lord.World.FindPlayer("Corunne")!.Build(GameConstants.MainBuildingID, Limits.LevelForLetters - 1));
        CSGameConnector.Instance.SendMail(new NewLetter("corunne", "Hello", "").Write());
        game.Until(() => game.Screen.Contains("Corunne can open letters from castle level 10 on.", StringComparison.Ordinal));
        // Corunne logs in only here, after the first letter was sent, so this notice has waited
        // for the login. The second letter finds Corunne online and must bring the count to 2.
        Assert.Single(Corunne.Heard, one => one.Ascii == "CHATLOG_Letter_TooEarly");
        CSGameConnector.Instance.SendMail(new NewLetter("corunne", "Are you there?", "").Write());
        game.Until(() => Corunne.Heard.Count(one => one.Ascii == "CHATLOG_Letter_TooEarly") == 2);

        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_OTHER_PLAYERINFO_PAR1, Ask(lord => lord.World.FindPlayer("Corunne")!.Id));
        game.Until(() => game.Sees("5346_LBL_TooEarly"));
        Assert.False(game.Sees("5346_BTN_Send"));
    }

    [Fact]
    public void Letters_that_come_together_neither_turn_a_page_nor_open_the_closed_box()
    {
        // Ten letters fill one page of 8 and leave 2 for the second, so there is a page to turn
        // to.
        Write([.. Enumerable.Repeat(Goods.Silver(1), 10)]);
        game.Click("5133_BTN_Letter");
        game.Until(() => game.Sees(Box));
        game.Click("5557_BTN_MailArrowRight");
        Write(Goods.Silver(1), Goods.Silver(1));
        Change(lord => lord[_FIN_PC_SILVER]++);
        // The two new letters raise the total to 12, but the second page must stay open.
        Assert.Equal("2 / 2 (Letters: 12)", game.Text("5557_LBL_MailMark"));

        // With this delay, news of the next letters can arrive after the box has been closed. The
        // wait of 2 gives it time to come in, and it must not open the box again.
        game.Delay = 0.6;
        Write(Goods.Silver(1), Goods.Silver(1));
        game.Click("5557_BTN_End");
        game.Wait(2);
        Assert.False(game.Sees(Box));
    }

    [Fact]
    public void Two_lords_write_to_each_other_and_see_what_was_typed()
    {
        // The text is full of codes for colours, line breaks and inserted names. What a player has
        // typed must be shown letter by letter, and none of it carried out.
        const string words = "{C ff0000FF}Run!{N}<color=#ff0000ff>@STR[User:USER_NAME:1]@";
        Corunne.Binary(PacketCommandID.PCCOMMAND_CG_SEND_MAIL_BIN, new NewLetter("Arden", "the {N} gate", words).Write());
        game.Until(() => game.Get<PnxAniBox>("5133_BOX_LetterMark").IsPlayAni);
        OpenBox(letters: 1);
        Assert.Contains("the {N} gate", game.Texts(Box, 0));
        Assert.Contains("Corunne", game.Texts(Box, 0));
        // Nothing is enclosed, so there is nothing to take out.
        Assert.False(game.Get("5557_BTN_AutoGet").Enabled);
        Read(0);
        Assert.Equal((words, true), (game.Text("5261_LBL_SendLatter"), game.Get("5261_LBL_SendLatter").IsTextTyped));
        Assert.False(game.Sees("5261_BTN_GetAll") || game.Get<PnxAniBox>("5133_BOX_LetterMark").IsPlayAni);

        game.Click("5261_BTN_Reply");
        Assert.Equal(("Corunne", "re: the {N} gate", "Postage: 50"), (game.Text("5556_TXF_SendManContent"), game.Text("5556_TXF_SendTitleLatterContent"), game.Text("5556_LBL_Charge")));
        // No field is clicked first, so the reply must have put the cursor into the text by
        // itself.
        game.Type("Tomorrow.");
        game.Wait(1);
        // Reading a letter closes the half-written reply, which must come back with all three
        // fields when the writing window is opened again.
        game.Click(Box, 0);
        game.Until(() => game.Sees("5261_LBL_SendLatter") && !game.Sees("5556_TXF_SendLatter"));
        game.Click("5557_BTN_SendMail");
        Assert.Equal(("Corunne", "re: the {N} gate", "Tomorrow."), (game.Text("5556_TXF_SendManContent"), game.Text("5556_TXF_SendTitleLatterContent"), game.Text("5556_TXF_SendLatter")));
        game.Click("5556_BTN_DelCollect");
        // The cleared text and the price of the next letter show that this one has gone. Only 50
        // was charged, which leaves 999,950 of 1,000,000.
        game.Until(() => game.Text("5556_LBL_Charge") == "Postage: 250" && game.Text("5556_TXF_SendLatter").Length == 0);
        Assert.Equal(999_950, Ask(lord => lord[_FIN_PC_SILVER]));
        game.Until(() => game.Text("5101_LBL_ChatOut").Contains("Your letter is on its way to Corunne."));
        Assert.Equal("Tomorrow.", Ask(lord => lord.World.State.Letters.Values.Single(letter => letter.From == lord.Id).Text));
        Assert.Contains(Corunne.Heard, heard => heard.Command == PacketCommandID.PCCOMMAND_GC_NEW_MAIL_ARRIVED_PAR0);

        game.Wait(1);
        // An enclosure is put straight into the draft's list. Now the client has to ask before it
        // leaves the draft for another letter, and the letter may open only after the answer.
        CSMailManager.Instance.ItemAttatchedList.Add(1);
        game.Click(Box, 0);
        game.Until(() => game.Sees("160_BTN_Select"));
        Assert.False(game.Sees("5261_LBL_SendLatter"));
        game.Click("160_BTN_Select");
        game.Until(() => game.Text("5261_LBL_SendLatter") == words);
    }

    [Fact]
    public void Half_a_letter_outlasts_a_logout_and_is_gone_once_it_was_sent()
    {
        string[] fields = ["5556_TXF_SendManContent", "5556_TXF_SendTitleLatterContent", "5556_TXF_SendLatter"], letter = ["Corunne", "Ford", "The river"];
        void open()
        {
            WritingWindow.Instance.Open_5556_WIN_MailSend();
            game.Step();
        }
        void changeTo(string account)
        {
            SceneRoads.ReturnToTitle();
            game.Enter(account);
            game.Until(() => game.Sees("5133_BTN_GoToWar") && !CSUtils.Instance.IsHUDMainBtnState);
            open();
        }
        open();
        foreach (var (field, text) in fields.Zip(letter))
        {
            game.Click(field);
            game.Type(text);
        }
        // The draft belongs to the account: Corunne must find empty fields, and Arden the three
        // texts again.
        changeTo("corunne");
        Assert.All(fields, field => Assert.Empty(game.Text(field)));
        changeTo("arden");
        Assert.Equal(letter, fields.Select(game.Text));
        game.Click("5556_BTN_DelCollect");
        game.Until(() => game.Text("5556_TXF_SendLatter").Length == 0);
        // The window is opened twice, because the sent draft must not come back on a later opening
        // either.
        open();
        open();
        Assert.All(fields, field => Assert.Empty(game.Text(field)));
    }

    /// <summary>
    /// In the first row the realm refuses the letter and says so. In the second the connection is
    /// cut just after the click, so the client hears nothing about the letter's fate.
    /// </summary>
    [Theory]
    [InlineData("Nobody", false)]
    [InlineData("Corunne", true)]
    public void A_letter_that_did_not_go_keeps_its_text_whatever_is_sent_from_another_machine(string to, bool isCutOff)
    {
        WritingWindow.Instance.Open_5556_WIN_MailSend();
        foreach (var (field, text) in ((string, string)[])[("5556_TXF_SendManContent", to), ("5556_TXF_SendTitleLatterContent", "Ford"), ("5556_TXF_SendLatter", "The river")])
        {
            game.Click(field);
            game.Type(text);
        }
        game.Delay = isCutOff ? 1 : 0;
        game.Click("5556_BTN_DelCollect");
        if (isCutOff)
        {
            game.Realm.Realm.Drop();
            Return();
        }
        else
            game.Until(() => game.Sees("140_LBL_Message"));
        // This looks as if Arden had sent a letter from somewhere else. The draft must not be
        // taken for sent just because the day's count has risen.
        Change(lord => lord[_FIN_PC_MAIL_CHARGE_COUNT]++);
        Return();
        WritingWindow.Instance.Open_5556_WIN_MailSend();
        game.Step();
        Assert.Equal("The river", game.Text("5556_TXF_SendLatter"));

        void Return()
        {
            SceneRoads.ReturnToTitle();
            // The delay is taken away before the login, so that it holds up only the sending.
            game.Delay = 0;
            game.Enter("arden");
            game.Until(() => game.Sees("5133_BTN_GoToWar") && !CSUtils.Instance.IsHUDMainBtnState);
            game.Wait(3);
        }
    }

    [Fact]
    public void The_steward_writes_from_home_and_a_game_master_as_what_he_is()
    {
        Write(Goods.Silver(500));
        // The mark has to be set before the next line, where Corunne logs in for the first time.
        game.Realm.Realm.Do(world => world.State.Accounts.Values.First(account => account.Name == "corunne").IsGameMaster = true);
        Corunne.Binary(PacketCommandID.PCCOMMAND_CG_SEND_MAIL_BIN, new NewLetter("Arden", "Order", "The boats stay where they are.").Write());
        OpenBox(letters: 2);
        // The texts of both places are put together, so it doesn't matter which letter is listed
        // first.
        var senders = new[] { 0, 1 }.SelectMany(letter => game.Texts(Box, letter)).ToList();
        Assert.Contains("Your steward", senders);
        Assert.Contains("Game master", senders);
    }

    [Fact]
    public void What_is_selected_while_something_else_is_taken_stays_selected()
    {
        Write(Goods.Thing(Horse, 2) + Goods.Silver(500));
        OpenBox(letters: 1);
        Read(0);
        game.Delay = 0.4;
        game.Click("5261_TST_ItemGoods", 0);
        game.Click("5261_BTN_Get");
        // The second horse is selected while the first is still being taken. The answer to the
        // first must not clear this selection, because the next click on the button relies on it.
        game.Click("5261_TST_ItemGoods", 1);
        game.Until(() => !IsFilled("5261_TST_ItemGoods", 0));
        game.Wait(1);
        game.Click("5261_BTN_Get");
        game.Until(() => !IsFilled("5261_TST_ItemGoods", 1));
    }

    [Fact]
    public void Things_are_taken_one_by_one_or_all_and_only_an_empty_letter_is_thrown_away()
    {
        Write(Goods.Thing(Horse, 2) + Goods.Person(90) + Goods.Silver(500) + Goods.Of(_FIN_PC_SILVERCHECK, 5));
        var (things, people) = Ask(lord => (lord.Bag.Count, lord.Commanders.Count));
        OpenBox(letters: 1);
        Read(0);
        // The letter still holds everything, so the client must explain itself instead of throwing
        // it away.
        game.Click("5261_BTN_DelCollect");
        Assert.StartsWith("There is something in this letter", Told());

        game.Click("5261_TST_Resource", 0);
        game.Click("5261_BTN_Get");
        game.Until(() => game.Text("5261_LBL_SendGrain") == "0");
        // A right click takes the thing at once, without the button. Its neighbour must stay where
        // it is.
        game.Click("5261_TST_ItemGoods", 0, PointerButton.Right);
        game.Until(() => !IsFilled("5261_TST_ItemGoods", 0));
        Assert.True(IsFilled("5261_TST_ItemGoods", 1));
        game.Click("5261_BTN_GetAll");
        game.Until(() => !game.Sees("5261_BTN_GetAll"));
        // The pieces taken singly and the rest taken together must add up to what was enclosed,
        // with nothing counted twice: two things, one commander, 500 silver on top of 1,000,000,
        // and 5 vouchers.
        Assert.Equal((things + 2, people + 1, 1_000_500, 5), Ask(lord => (lord.Bag.Count, lord.Commanders.Count, lord[_FIN_PC_SILVER], lord[_FIN_PC_SILVERCHECK])));

        game.Click("5261_BTN_DelCollect");
        game.Until(() => game.Sees("5557_LBL_Empty"));
    }

    [Fact]
    public void Two_equal_things_are_taken_with_two_quick_clicks()
    {
        Write(Goods.Thing(Horse, 2));
        OpenBox(letters: 1);
        Read(0);
        game.Delay = 0.6;
        game.Click("5261_TST_ItemGoods", 0, PointerButton.Right);
        // This click comes before the answer to the first. The horses are alike, so if both
        // requests meant the same one, only one would reach the bag.
        game.Click("5261_TST_ItemGoods", 1, PointerButton.Right);
        game.Wait(3);
        Assert.Equal(2, Ask(lord => lord.Bag.Values.Count(thing => thing[_FIN_ITEM_ID] == Horse)));
    }

    [Fact]
    public void All_letters_are_emptied_and_thrown_away_page_by_page_until_the_bag_is_full()
    {
        Write([.. Enumerable.Repeat(Goods.Thing(Horse), 11)]);
        // There is room for ten of the eleven horses: eight from the first page and two from the
        // second, so the last letter has to stay.
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = lord.Bag.Count + 10);
        OpenBox(letters: 8);
        Assert.Equal("1 / 2 (Letters: 11)", game.Text("5557_LBL_MailMark"));
        game.Click("5557_BTN_AutoGet");
        // This choice throws the emptied letters away as well, page after page. The other one,
        // Act_01, takes the contents and leaves the letters in the box.
        game.Click("5603_BTN_Act_02");
        game.Until(() => game.Text("5557_LBL_MailMark") == "1 / 1 (Letters: 1)", seconds: 60);
        Assert.StartsWith("Your bag is full", Told());
        Assert.Equal((10, 1), Ask(lord => (lord.Bag.Values.Count(thing => thing[_FIN_ITEM_ID] == Horse), lord.World.State.Letters.Count)));
    }

    [Fact]
    public void What_waits_for_the_letters_to_be_emptied_is_done_when_the_box_is_closed()
    {
        Write([.. Enumerable.Repeat(Goods.Thing(Horse), 7)]);
        Change(lord => lord.World.Post(new Letter(lord) { Title = "MSYSM_NewsTitle", Text = "MSYSM_DrillCon" }));
        OpenBox(letters: 8);
        game.Click("5557_BTN_AutoGet");
        game.Click("5603_BTN_Act_01");
        // Throwing away is asked for while the letters may still be being emptied. It has to wait
        // its turn, and must still happen although the box is closed right after.
        game.Click("5557_BTN_DeleteAll");
        game.Click("5603_BTN_Act_02");
        game.Click("5557_BTN_End");
        game.Until(() => Ask(lord => lord.World.State.Letters.Values.All(letter => letter.Title != "MSYSM_NewsTitle")));
    }

    [Fact]
    public void A_letter_that_has_been_cleared_away_meanwhile_leaves_the_box_when_it_is_opened()
    {
        Write(Goods.Silver(5));
        OpenBox(letters: 1);
        // The letter vanishes in the realm while the client still lists it. Opening it must clear
        // the place instead of waiting for a text that will not come.
        Change(lord => lord.World.State.Letters.Remove(lord.World.State.Letters.Values.Single()));
        game.Click(Box, 0);
        game.Until(() => game.Sees("5557_LBL_Empty"));
    }

    [Fact]
    public void A_full_bag_does_not_keep_the_silver_of_other_letters_back()
    {
        Write(Goods.Thing(Horse), Goods.Silver(70));
        // The limit equals what the bag already holds, so there is no room for the horse, while
        // silver needs none.
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = lord.Bag.Count);
        OpenBox(letters: 2);
        game.Click("5557_BTN_AutoGet");
        game.Click("5603_BTN_Act_01");
        game.Until(() => Ask(lord => lord[_FIN_PC_SILVER]) == 1_000_070);
        // Both letters are still there: one keeps its horse, and the emptied one was not to be
        // thrown away.
        Assert.Equal(2, Ask(lord => lord.World.State.Letters.Count));
    }

    [Fact]
    public void Whoever_takes_everything_has_not_read_what_a_friend_has_written()
    {
        Corunne.Binary(PacketCommandID.PCCOMMAND_CG_SEND_MAIL_BIN, new NewLetter("Arden", "Ford", "The river").Write());
        // Corunne's letter was sent without money, so the silver is added to it in the world. With
        // the 40 of the other letter it makes the 70 expected below.
        Change(lord => lord.World.State.Letters.Values.Single().Parcel.Money[_FIN_PC_SILVER] = 30);
        Write(Goods.Silver(40));
        OpenBox(letters: 2);
        game.Click("5557_BTN_AutoGet");
        game.Click("5603_BTN_Act_01");
        game.Until(() => Ask(lord => lord[_FIN_PC_SILVER]) == 1_000_070);
        Assert.False(game.Sees("5261_LBL_SendLatter"));
        game.Click("5557_BTN_DeleteAll");
        game.Click("5603_BTN_Act_01");
        // Only read letters are thrown away here. Emptying counts as reading for the system's
        // letter but not for one a player wrote, so Corunne's remains.
        game.Until(() => game.Get<PnxTextureTable>(Box).SlotCount == 1);
        Read(0);
        Assert.Equal("The river", game.Text("5261_LBL_SendLatter"));
        Assert.True(Ask(lord => lord.World.State.Letters.Values.Single().IsRead));
    }

    [Fact]
    public void What_was_read_is_thrown_away_and_what_holds_something_stays()
    {
        Write(Goods.Silver(5));
        Change(lord =>
        {
            foreach (var _ in (int[])[1, 2])
                lord.World.Post(new Letter(lord) { Title = "MSYSM_NewsTitle", Text = "MSYSM_DrillCon" });
        });
        OpenBox(letters: 3);
        Read(0);
        // The first choice removes only the news that was read, leaving 2 of 3. The second removes
        // the unread news too, leaving the letter with silver in it.
        foreach (var (button, left) in new[] { ("5603_BTN_Act_01", 2), ("5603_BTN_Act_02", 1) })
        {
            game.Click("5557_BTN_DeleteAll");
            game.Click(button);
            game.Until(() => game.Get<PnxTextureTable>(Box).SlotCount == left);
        }
        Assert.Contains("ever", game.Texts(Box, 0)); // it is kept for ever
        Assert.Equal(5, Ask(lord => lord.World.State.Letters.Values.Single().Parcel.Money[_FIN_PC_SILVER]));
    }

    [Fact]
    public void All_is_taken_even_if_the_list_marks_no_letter_that_holds_something()
    {
        Change(lord =>
        {
            foreach (var _ in (int[])[1, 2, 3])
                lord.World.Post(new Letter(lord) { Title = "MSYSM_NewsTitle", Text = "MSYSM_DrillCon" });
        });
        OpenBox(letters: 3);
        Assert.False(game.Get("5557_BTN_AutoGet").Enabled);
        // The silver is added after the list was loaded, so the client learns of it only by
        // opening a letter. Taking all must then empty all three, 3 × 10 = 30, and not just the
        // one that was opened.
        Change(lord => lord.World.State.Letters.Values.ToList().ForEach(letter => letter.Parcel.Money[_FIN_PC_SILVER] = 10));
        Read(0);
        game.Click("5557_BTN_AutoGet");
        game.Click("5603_BTN_Act_01");
        game.Until(() => Ask(lord => lord[_FIN_PC_SILVER]) == 1_000_030);
        game.Until(() => !game.Get("5557_BTN_AutoGet").Enabled);
    }

    [Fact]
    public void What_is_enclosed_shows_after_a_letter_that_held_nothing()
    {
        Write(Goods.Silver(5) + Goods.Thing(Horse));
        Change(lord => lord.World.Post(new Letter(lord) { Title = "MSYSM_NewsTitle", Text = "MSYSM_DrillCon" }));
        OpenBox(letters: 2);
        Read(0);
        Assert.False(game.Sees("5261_BTN_GetAll"));
        game.Wait(1);
        // Read would not do here, since the text field is still visible from the letter before.
        // The button to take everything appears only with the new letter's contents.
        game.Click(Box, 1);
        game.Until(() => game.Sees("5261_BTN_GetAll"));
        Assert.Equal(("5", true), (game.Text("5261_LBL_SendSilver"), IsFilled("5261_TST_ItemGoods", 0)));
        game.Click("5261_BTN_GetAll");
        game.Until(() => !game.Sees("5261_BTN_GetAll"));
    }

    /// <summary>
    /// All rows get the same three numbers, and the type decides what becomes of them: none is
    /// shown, all three or only the first get lines of their own, two are shown as points and
    /// place, or one is put into the sentence itself.
    /// </summary>
    [Theory]
    [InlineData(MailType.MailTYPE_System, "MSYSM_DrillCon", "Everybody has drilled, and nobody is hurt.")]
    [InlineData(MailType.MailTYPE_SystemAutoBattleReturn_sce, "MSYSM_DrillCon", "Everybody has drilled, and nobody is hurt.\nBattles: 10\nExperience: 2,000\nSilver: 30")]
    [InlineData(MailType.MailTYPE_SystemAutoBattleReturn_exp, "MSYSM_DrillCon", "Everybody has drilled, and nobody is hurt.\nExperience: 10")]
    [InlineData(MailType.MailTYPE_SystemCompeteReward, "MSYSM_RewardCon", "You have earned it.\nMy points: 10\nMy place: 2,000 ")]
    [InlineData(MailType.MailTYPE_System2, "CHATLOG_Contest_Paid", "Last week's contest has paid out. Your place: 10. The reward is enclosed.")]
    public void The_game_writes_in_messages(MailType type, string message, string words)
    {
        Change(lord => lord.World.Post(new Letter(lord) { Type = type, Title = "MSYSM_NewsTitle", Text = message, Numbers = [10, 2_000, 30] }));
        OpenBox(letters: 1);
        Assert.Contains("News from the island", game.Texts(Box, 0));
        Read(0);
        Assert.Equal(words, game.Text("5261_LBL_SendLatter"));
    }
}
