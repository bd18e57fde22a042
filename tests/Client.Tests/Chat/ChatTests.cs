/*
 * Checks the chat from the typed line to what the other side receives. Arden plays in a full
 * client with windows, while Corunne is a guest who sends packets and records what reaches her.
 * Say types a line as Arden, Hear sends one as Corunne, and LastLine gives the newest line of a
 * player as it is read on the screen. Many tests change something between opening the field and
 * sending, such as a guild, a map or a tab, because the line must go to the channel that is right
 * at that moment. State carries over from step to step within a test, so the order of the steps
 * counts.
 */
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>A player in his castle talks with another one, who has a client of his own.</summary>
public sealed class ChatTests : IDisposable
{
    const string Log = "5101_LBL_ChatOut";
    const string Field = "5100_TXF_ChatIn";
    const string Commanders = "5554_TXT_General";
    /// <summary>
    /// The channel that Hear speaks in unless a test names another. Its lines appear with [World]
    /// in front.
    /// </summary>
    const int World = 1000;

    readonly TestGame game = TestGame.Started();
    readonly Guest corunne;

    public ChatTests()
    {
        game.EnterAs("arden");
        // Corunne enters the same realm without windows, so her side is checked by the packets she
        // has received.
        corunne = game.Realm.Enter("corunne");
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Two_lords_talk()
    {
        Say("Who has soup?");
        // The guest gets the raw text, which can begin with markup, so only its end is compared.
        Assert.EndsWith("[Arden] Who has soup?", corunne.Last(24).Text, StringComparison.Ordinal);
        Assert.Equal("[World] Arden: Who has soup?", LastLine);

        // The field stays open for the next line. Enter in an empty field closes it, so that keys work on the map again.
        game.Type("Any");
        // The field is already in use, so Say doesn't press Enter first, and both parts go out as
        // one line.
        Say("body?");
        // Ctrl+Z doesn't bring back what was sent.
        game.Host.Put(new InputEvent(InputKind.KeyDown) { Key = Key.Control });
        game.Press(Key.Z);
        game.Host.Put(new InputEvent(InputKind.KeyUp) { Key = Key.Control });
        Assert.Equal("", game.Text(Field));
        game.Press(Key.Enter);
        Assert.False(game.Sees(Field));
        // With the field closed, the letter belongs to the map. It must not turn up in the field
        // when Enter opens that again.
        game.Type("x");
        game.Press(Key.Enter);
        Assert.Equal("", game.Text(Field));

        // Enter doesn't open the field while a window with a text field is open.
        game.Open("5594_WIN_RecommendName");
        game.Press(Key.Enter);
        Assert.False(game.Sees(Field));
        game.Click("5594_BTN_End");

        // After a click on a list, Enter still opens the field.
        TroopsWindow.Add_5554_WIN_Troops(TroopsWindow.GeneralTab);
        game.Wait(0.5);
        // The click takes the focus to the list, which must not keep Enter for itself as a text
        // field would.
        game.Click(Commanders, 0);
        game.Press(Key.Enter);
        Assert.True(game.Sees(Field));
        game.Press(Key.Enter);
        game.Click("5554_BTN_End");

        // Escape closes first the field, then the chat. The text is kept.
        game.Press(Key.Enter);
        game.Type("Soup is");
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        Assert.False(game.Sees(Field));
        game.Press(Key.Enter);
        Assert.Equal("Soup is", game.Text(Field));

        // Closing the special offers builds the bars anew. The field stays in front of them.
        SpecialOffers.ButtonClicked_5375_BTN_SpecialBuy();
        game.Wait(0.5);
        game.Click("5607_BTN_End");
        // The click reaches the field only if nothing lies over it. The new letters then follow
        // the text that was kept.
        game.Click(Field);
        game.Type(" hot");
        Assert.Equal("Soup is hot", game.Text(Field));

        // Whatever a client sends, the line shows its player's name, and is a single one.
        Hear("{AID 7}[Arden] {C ff0000}<size=40>Me{N}\n[World] \\Arden: {ITM 5 10101}[Sword]{C 00FF00FF} for you");
        // Read removes what works as markup, so braces and tags that remain were shown as plain
        // letters. The name Arden at the start was replaced by the sender's, the line break became
        // a space, and only the item link still works, leaving [Sword].
        Assert.Equal("[World] Corunne: {C ff0000}<size=40>Me{N} [World] \\Arden: [Sword] for you", LastLine);
    }

    /// <summary>The commander may have been dismissed, or the item sold, before anybody clicks the name.</summary>
    [Theory]
    [InlineData("CMD")]
    [InlineData("ITM")]
    public void A_name_in_the_chat_that_leads_to_nobody_any_more_says_so(string kind)
    {
        // The link is made by hand and names number 7 of Corunne's, so no line has to be sent
        // first. The answer comes from the realm and is awaited.
        TextLinks.Instance.AskAbout(game.Get<PnxLabel>(Log), new TextLink(kind, game.Realm.Lord("Corunne").Id, 7, 0));
        game.Until(() => game.Text(Log).Contains("Whoever showed this no longer has it.", StringComparison.Ordinal));
    }

    [Fact]
    public void A_whisper_is_answered_until_its_sender_is_blocked()
    {
        corunne.Whisper("Arden", "Psst.");
        game.Until(() => LastLine == "[Whisper] Corunne Psst.");
        game.Press(Key.Enter);
        // The space after the r completes the command. It selects the whisper channel and the last
        // sender as the listener.
        game.Type("/r ");
        Assert.Equal("Whisper", game.Text("5100_BTN_SelectChannel"));
        Say("Yes?");
        Assert.Equal("[Whisper] Corunne hears: Yes?", LastLine);
        Assert.EndsWith("[Arden] whispers: Yes?", corunne.Last(24).Text, StringComparison.Ordinal);

        // The links of two names are too long for a whisper, so the plain names are sent.
        foreach (var commander in CSPlayer.Instance.MyNation!.UsableCommanders.Take(2))
            ChatInput.LinkChat_Commander(commander.CMDID);
        Say(" have carried the boat up the hill, and now they ask for soup.");
        // Two names in brackets without braces show that the links were dropped, while the rest of
        // the sentence arrived whole.
        Assert.Matches(@"whispers: \[\w+\]\[\w+\] have carried the boat up the hill, and now they ask for soup.$", corunne.Last(24).Text);

        Say("/block corunne");
        Hear("You can't hear me.");
        // The newest line is still Arden's own whisper, so the line that Corunne has just sent
        // wasn't shown.
        Assert.StartsWith("[Whisper] Corunne hears:", LastLine);
        corunne.Whisper("Arden", "Please?");
        // A blocked sender isn't left to wonder: she gets a message of the system instead of an
        // answer.
        Assert.Equal("CHATLOG_User_Unwanted", corunne.Last(PacketCommandID.PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        game.Open("5102_WIN_ChatingBanUser");
        Assert.Contains("Corunne", game.Texts("5102_TXT_BanUserList", 0));
        // The entry is kept before the button removes it from the list, because it is needed below
        // to block the same player again.
        var sender = CSPlayer.Instance.ChatBans[0];
        game.Click("5102_BTN_FreeUser");
        Hear("And now?");
        Assert.Equal("[World] Corunne: And now?", LastLine);

        // Features can block a player without asking the realm.
        Assert.True(CSPlayer.Instance.OnAddChatBanList(sender));
        Hear("Hello?");
        Assert.Equal("[World] Corunne: And now?", LastLine);
        // The tuple is evaluated from left to right, so the second value is asked for after the
        // entry was deleted.
        Assert.Equal((true, false), (CSPlayer.Instance.DeleteChatBanList(sender), CSPlayer.Instance.IsHavingChatBanID(sender)));

        // If a game master has silenced a player, nobody gets his lines or whispers.
        game.Realm.Lord("Corunne")[ENUMLIST._FIN_PC_CHATTING_STATE] = 1;
        // Corunne is no longer blocked at this point, so only the silence can hold her lines back.
        corunne.Whisper("Arden", "Psst?");
        Hear("Hello?");
        Assert.Equal("[World] Corunne: And now?", LastLine);
    }

    [Fact]
    public void What_a_game_master_calls_by_name_is_done_once_he_has_said_yes()
    {
        Say("/lua gold 50");
        game.Realm.Realm.Do(world =>
        {
            // The account and the lord are both marked, and the commands wait until the client has
            // learned of it.
            world.State.Accounts.Values.First(account => account.Name == "arden").IsGameMaster = true;
            world.FindPlayer("Arden")![ENUMLIST._FIN_PC_USERID_TYPE] = 1;
        });
        game.Until(() => CSPlayer.Instance.IsGM);
        var lord = game.Realm.Lord("Corunne");
        var gold = lord[ENUMLIST._FIN_PC_GOLD];

        // The order of these calls matters. Without a name, /lua has nobody to act on; /useronline
        // then names Corunne, and the later calls are meant for her.
        Tells("/lua gold 50", "Name a lord first");
        Tells("/useronline Corunne", "Corunne is in the realm.");
        Tells("/lua gold 5000", "from 1 to 200");
        Tells("/lua gold much", "from 1 to 200");
        Tells("/lua soup 5", "You can call: gold, silver,");
        Tells("/useronlin Corunne", "You can type /useronline,");
        // None of the calls above may have opened the question, since they were refused or only
        // gave information.
        Assert.False(game.Sees("161_BTN_Select"));

        // Each call in the list has its own question, and nothing happens before the answer.
        var answer = game.Text(Log).Split('\n').Last(line => line.Contains("You can call: gold", StringComparison.Ordinal));
        // The names are taken from the answer itself, so a new call is tested without a change
        // here. "You can call: a, b and c." becomes a, b and c as three entries.
        var calls = answer.Split("You can call: ")[1].Trim('.').Replace(" and ", ", ", StringComparison.Ordinal).Split(", ");
        // False sorts before true, so banish comes last. It cuts Corunne's connection, and the
        // other calls need her in the realm.
        foreach (var call in calls.OrderBy(call => call == "banish"))
        {
            Say($"/lua {call} 7");
            game.Until(() => game.Sees("161_BTN_Select"));
            // Gold stands for the rest: the question names the lord and the amount, and her gold
            // is still the old one.
            if (call == "gold")
                Assert.Equal(("Give Corunne 7 gold?", gold), (game.Text("161_LBL_Message"), lord[ENUMLIST._FIN_PC_GOLD]));
            game.Answer("161_BTN_Select");
        }
        // Her client is gone once the last call, banish, has been carried out.
        game.Until(() => lord.Client is null);
        var world = game.Realm.Look(world => world.State.GlobalValues);
        // Gold was added to what she had, while the other values belong to the whole realm and
        // were set to 7.
        Assert.Equal(
            (gold + 7, 7, 7, 7, 7, 7),
            (lord[ENUMLIST._FIN_PC_GOLD], world[ENUMLIST._FIN_GLOVAR_ITEMDROP_GMPRO],
                world[ENUMLIST._FIN_GLOVAR_CMDEXP_GMDIR], world[ENUMLIST._FIN_GLOVAR_CMDMIX_GMPRO],
                world[ENUMLIST._FIN_GLOVAR_GOLD_AMOUNT], world[ENUMLIST._FIN_GLOVAR_ORDER_COUNT]));

        void Tells(string call, string answer)
        {
            Say(call);
            game.Until(() => game.Text(Log).Contains(answer, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void A_game_master_is_heard_though_he_has_silenced_himself_and_his_words_stand_over_the_map_as_he_has_typed_them()
    {
        // The lord is made a game master and silenced at once, so the line below passes only if
        // the first outweighs the second.
        game.Realm.Realm.Do(world =>
        {
            world.State.Accounts.Values.First(account => account.Name == "arden").IsGameMaster = true;
            (world.FindPlayer("Arden")![ENUMLIST._FIN_PC_USERID_TYPE], world.FindPlayer("Arden")![ENUMLIST._FIN_PC_CHATTING_STATE]) = (1, 1);
        });
        game.Until(() => CSPlayer.Instance.IsGM);
        // The tag must appear as letters. If it worked as markup, it would be missing from the
        // line that is read back.
        const string words = "Soup <color=red>at six</color>";
        Say($"/gm {words}");
        game.Until(() => LastLine?.EndsWith(words, StringComparison.Ordinal) == true);
        // The announcement is a label in the scene and not in the chat, so the search goes through
        // all roots. TypedText.Read gives back what was typed from the label's text.
        Assert.Contains(game.Game.Scene.Roots.SelectMany(root => root.AllBelow<ScreenText>()).Select(text => text.Owner.Get<PnxLabel>()!),
            label => TypedText.Read(label.Text).EndsWith(words, StringComparison.Ordinal));
    }

    [Fact]
    public void A_reader_keeps_his_place_while_others_shout()
    {
        game.Wait(4); // the messages after the login
        // An empty log makes the number of lines known, as nothing but the lines sent below is in
        // it.
        game.Click("5101_BTN_Clear");
        for (var line = 0; line < 30; line++)
            Hear($"Line {line}");
        var label = game.Get<PnxLabel>(Log);
        game.PointAt(label);
        game.Picture();
        // Turning the wheel leaves the end of the log. A reader at the end would follow the new
        // lines and have no place to keep.
        game.Wheel(2);
        game.Picture();
        var (fromTop, linesBefore) = (label.View.Offset, Lines());
        for (var line = 30; line < 51; line++)
            Hear($"Line {line}");
        game.Picture();
        // Counts the old lines that the log has dropped. With 30 breaks before and 50 after, 30 +
        // 21 - 50 gives 1.
        var forgotten = linesBefore + 21 - Lines();
        // At least one line must be gone, or the test wouldn't show what happens to the reader's
        // place.
        Assert.InRange(forgotten, 1, 21);
        // Each dropped line moves the text up by one line's height, so the offset must shrink by
        // as much for the same words to stay in view.
        Assert.Equal(fromTop - forgotten * label.Style.LineHeight, label.View.Offset);

        // Only this thread's allocations are counted. The limit of 300,000,000 bytes for 500 lines
        // leaves 600,000 for a line and its picture.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var line = 0; line < 500; line++)
        {
            CSChatManager.Instance.Update_Chat(ChatType.NORMAL, ChatChannel.WORLD, $"Flood {line}");
            game.Picture();
        }
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 300_000_000); // the memory for a line doesn't depend on the number of lines
        // Even after 500 more lines the view hasn't jumped to the end.
        Assert.False(label.View.IsAtEnd);

        // Counts line breaks in the text and not rows on the screen, so a line that is wrapped
        // still counts once.
        int Lines() => label.Text.Count(letter => letter == '\n');
    }

    [Fact]
    public void A_commander_in_a_line_can_be_clicked()
    {
        var commander = CSPlayer.Instance.MyNation!.UsableCommanders.First();
        TroopsWindow.Add_5554_WIN_Troops(TroopsWindow.GeneralTab);
        game.Wait(0.5);
        // The place in the list depends on its sorting, so the commander is found by his ID. This
        // click comes before the field is open and only selects him.
        game.Click(Commanders, game.Get<PnxSlotList>(Commanders).IndexOf(one => one.KeyValue == commander.CMDID));
        game.Press(Key.Enter);
        // This also works for a selected commander. The second click adds nothing.
        for (var i = 0; i < 2; i++)
            game.Click(Commanders, game.Get<PnxSlotList>(Commanders).IndexOf(one => one.KeyValue == commander.CMDID));
        // Read after both clicks. The name must be there once, which the whole lines compared
        // below confirm.
        var name = game.Text(Field);
        Assert.NotEqual("", name);
        Say(" leads us. {C ff0000}");
        // The name travels as a link with the commander's two IDs and a colour that ends it. The
        // braces that the player typed himself became spaces, so his {C ff0000} can't act as
        // markup.
        Assert.EndsWith($"{{CMD {commander.CMDID} {commander.OriginCMDID}}}{name}{{C F05A1EFF}} leads us.  C ff0000 ", corunne.Last(24).Text, StringComparison.Ordinal);
        Assert.Equal($"[World] Arden: {name} leads us.  C ff0000 ", LastLine);
    }

    [Fact]
    public void Whoever_comes_home_from_an_expedition_is_heard_again()
    {
        // The expedition is only pretended: a channel ID and the special state are enough for the
        // party channel to be offered.
        CSDungeonChannelMgr.Instance.CurDunChannelID = 10_001;
        CSPlayer.Instance.SetSpecialState(SPECIALSTATE.Event);
        game.Press(Key.Enter);
        game.Type("/p ");
        Assert.Equal("Party", game.Text("5100_BTN_SelectChannel"));
        // The party channel is still selected when the expedition ends. The player chooses nothing
        // new, yet his next line must go to the world.
        CSPlayer.Instance.SetSpecialState(SPECIALSTATE.None);
        game.Wait(2);
        Say("I am back.");
        Assert.Equal("[World] Arden: I am back.", LastLine);
    }

    [Fact]
    public void Whoever_moves_or_has_no_guild_any_more_is_heard_where_he_is_now()
    {
        var arden = game.Realm.Lord("Arden");
        var guild = game.Realm.Look(world => Realm.Guild.Found(world, arden, "Soupers", "S"));
        // The client has to hear of the new guild before /g can select its channel.
        game.Wait(0.2);
        game.Press(Key.Enter);
        game.Type("/g ");
        Say("Soup?");
        Assert.Equal("[Guild] Arden: Soup?", LastLine);
        game.Realm.Realm.Do(_ => guild.End());
        // The guild ends while its channel is selected and the field is in use, so the client must
        // choose the world by itself.
        game.Until(() => game.Text("5100_BTN_SelectChannel") == "World");
        Say("No soup.");
        Assert.Equal("[World] Arden: No soup.", LastLine);

        game.Type("/c ");
        // The area channel was selected in the old province. The line is sent after the move and
        // must reach the area where the lord is now.
        game.Realm.Realm.Do(_ => arden[ENUMLIST._FIN_PC_PROVINCEID]++);
        game.Wait(0.2);
        Say("Is this the kitchen?");
        Assert.Equal("[Area] Arden: Is this the kitchen?", LastLine);

        // The step is reported to the router directly, without a real change. It sets the channel
        // back to the world.
        PacketRouter.Instance.OnStep(ConnectionStep.ChatJoined); // as after a change to another server
        Say("Who is here?");
        Assert.Equal(("World", "[World] Arden: Who is here?"), (game.Text("5100_BTN_SelectChannel"), LastLine));
    }

    /// <summary>
    /// Five stars are too few to be told to others, and six are enough. On FERRA, the newcomer of a
    /// game master is kept from the others, while on FERRA_TEST he is announced.
    /// </summary>
    [Theory]
    [InlineData(5, ServerType.FERRA_TEST, false, false)]
    [InlineData(6, ServerType.FERRA_TEST, true, true)]
    [InlineData(6, ServerType.FERRA, true, false)]
    [InlineData(6, ServerType.FERRA, false, true)]
    public void The_realm_hears_only_of_newcomers_with_many_stars(int stars, ServerType server, bool isGameMaster, bool isHeard)
    {
        GlobalConfig.Instance.ServerType = server;
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")![ENUMLIST._FIN_PC_USERID_TYPE] = isGameMaster ? 1 : 0);
        game.Until(() => CSPlayer.Instance.IsGM == isGameMaster);
        const string greeting = "Somebody new has come";
        var newcomer = CSPlayer.Instance.MyNation!.UsableCommanders.First();
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Commanders[newcomer.CMDID][ENUMLIST._FIN_CMD_GRADE] = stars);
        // The realm sets the stars, and the client must know of them before it is asked to
        // announce the newcomer.
        game.Until(() => newcomer.Grade == stars);
        CSChatManager.RequestChat_CommanderPackage(newcomer.CMDID, 3900541, 3900542);
        // A line that isn't sent can't be awaited, so a short fixed time must pass before the
        // check that Corunne heard nothing.
        game.Wait(0.2);
        Assert.Equal(isHeard, corunne.Heard.Exists(heard => heard.Command == 24 && heard.Text.Contains(greeting)));
        // Whoever got the newcomer reads the greeting himself in all four cases, also when nobody
        // else does.
        Assert.Contains(greeting, game.Text(Log));
    }

    /// <summary>A player who doesn't see his channel could tell everybody what was meant for a few.</summary>
    [Fact]
    public void Whoever_begins_to_talk_sees_the_channel_that_hears_him()
    {
        // Arden is in no guild here, so the guild's view doesn't show the channel he would speak
        // in. Opening the field must turn the view to one that does.
        game.Click("5101_TAB_Guild");
        game.Press(Key.Enter);
        game.Wait(0.1);
        Assert.True(game.Get<PnxToggle>("5101_TAB_All").Value);
    }

    [Fact]
    public void Whoever_reads_his_guild_or_a_whisper_answers_there()
    {
        var guild = game.Realm.Look(world => Realm.Guild.Found(world, world.FindPlayer("Corunne")!, "Wetfeet", "W"));
        game.Realm.Realm.Do(world => guild.Welcome(world.FindPlayer("Arden")!));
        game.Press(Key.Enter);
        game.Type("Soup");
        game.Click("5101_TAB_Guild");
        // Turning to the guild changes the channel but keeps the text already typed, which the
        // next words complete.
        Assert.Equal(("Guild", "Soup"), (game.Text("5100_BTN_SelectChannel"), game.Text(Field)));
        Say(" is ours.");
        Assert.Equal("[Guild] Arden: Soup is ours.", LastLine);
        ZPGUIManager.ChatInput.Set_ChatChannel_Wishper("Corunne");
        Assert.Equal("Whisper", game.Text("5100_BTN_SelectChannel"));

        // The whisper was chosen by a feature and not by a view, so a typed command is enough to
        // leave it.
        game.Type("/a ");
        Say("Hello.");
        Assert.Equal("[World] Arden: Hello.", LastLine);
        game.Press(Key.Enter); // hides the empty field
        corunne.Whisper("Arden", "Psst.");
        game.Until(() => LastLine == "[Whisper] Corunne Psst.");
        game.Click("5101_TAB_Whisper");
        // The field was hidden when the view changed, so Say opens it first. The answer must still
        // go to Corunne.
        Say("Yes?");
        Assert.Equal("[Whisper] Corunne hears: Yes?", LastLine);

        // The views count only while they are shown, also if the field is hidden when the player turns to another one.
        game.Press(Key.Enter);
        game.Click("5101_TAB_Guild");
        Say("Psst, all of you.");
        Assert.Equal("[Guild] Arden: Psst, all of you.", LastLine);
        game.Type("Good ");
        game.Click("5101_TAB_All");
        Say("evening.");
        Assert.Equal("[World] Arden: Good evening.", LastLine);

        // An answer goes to whoever has whispered last, although the player had chosen somebody else before he turned to his guild.
        ZPGUIManager.ChatInput.Set_ChatChannel_Wishper("Oruna");
        game.Click("5101_TAB_Guild");
        corunne.Whisper("Arden", "Psst.");
        game.Click("5101_TAB_Whisper");
        // Otto is no lord with a client. His line is handed straight to Arden's connection as a
        // whisper from player 77.
        game.Realm.Lord("Arden").Client!.Words(new(PacketCommandID.PCOMMANDID_CHC_CHATTING, CSPlayer.WhisperChannelID, 77), "{AID 77}[Otto] Me first!");
        game.Until(() => LastLine == "[Whisper] Otto Me first!");
        game.Press(Key.Enter);
        // The hint of the empty field names the listener. Otto whispered after the view was
        // opened, and he replaces Corunne.
        Assert.Equal("Otto", game.Get<PnxTextField>(Field).Hint);
        game.Click("5101_TAB_All");
        // Outside the whispers' view, the player's own choice counts again, which was Oruna.
        Assert.Equal("Oruna", game.Get<PnxTextField>(Field).Hint);

        // The player's own channel closes while he reads whispers.
        game.Type("/g ");
        game.Click("5101_TAB_Whisper");
        // The guild ends while the whispers' view hides the player's own channel, so he must not
        // fall back to it when he leaves that view.
        game.Realm.Realm.Do(_ => guild.End());
        game.Wait(6); // so many lines in a row would be refused
        game.Click("5101_TAB_All");
        Say("Who has a guild for me?");
        Assert.Equal("[World] Arden: Who has a guild for me?", LastLine);
        // The world's line alone wouldn't show whether the client had tried the guild first. A
        // refusal in the log would.
        Assert.DoesNotContain("You are in no guild", game.Text(Log));
    }

    /// <summary>The button that opens the chat is marked, and then the tab, until the whisper is read.</summary>
    [Fact]
    public void A_folded_chat_tells_that_somebody_whispers()
    {
        // The first mark belongs to the button of the folded chat, the second to the tab in the
        // open one.
        var (button, view) = ("5134_BOX_WhisperAlarm", "5101_BOX_WhisperAlarm");
        game.Click("5101_TGL_ChattingCheckBox");
        corunne.Whisper("Arden", "Psst.");
        game.Until(() => game.Get<PnxAniBox>(button).IsPlayAni);
        Assert.False(game.Sees("5103_LBL_ChatOut_All"), "the strip is for maps where the chat folds by itself");
        game.Click("5134_BTN_Chat");
        // Opening the chat passes the mark on: the button stops, and the tab shows that there is
        // still something to read.
        Assert.Equal((false, true), (game.Get<PnxAniBox>(button).IsPlayAni, game.Sees(view)));
        game.Click("5101_TAB_Whisper");
        Assert.False(game.Sees(view));

        game.Click("5101_TGL_ChattingCheckBox");
        corunne.Whisper("Arden", "Still there?");
        game.Until(() => game.Get<PnxAniBox>(button).IsPlayAni);
        // The whispers' tab was left selected, so opening the chat shows the new whisper at once
        // and neither mark remains. Here a feature opens the chat, not the button.
        ChatOutput.Instance.SetActive_5101_WIN_ChatingOutput(true);
        game.Step();
        Assert.Equal((false, false), (game.Get<PnxAniBox>(button).IsPlayAni, game.Sees(view)));
    }

    [Fact]
    public void Friends_read_each_other_on_an_expedition_and_in_battles()
    {
        const string strip = "5103_LBL_ChatOut_All";
        TestExpedition.OpenWay(game.Realm.Lord("Arden"));
        corunne.Words(new(PacketCommandID.PCOMMANDID_CG_MAKE_CHANNEL_DUN, 1, 0), "Low tide");
        // The ID of Corunne's room is also the channel of the party. Arden joins with it, and Hear
        // uses it later to speak there.
        var party = game.Realm.Lord("Corunne").Room!.Id;
        CSGameConnector.Instance.RequestJoinChannel(party, 0);
        game.Until(() => CSPlayer.Instance.CurDunChannelID == party);
        game.Press(Key.Enter);
        game.Type("/p ");
        // The line is left half written while the map changes to the expedition. Text and channel
        // must both survive that, because Say only adds the rest.
        game.Type("I am just wri");

        corunne.Ask(PacketCommandID.PCCOMMAND_CG_STARTDUNGEON);
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Dungeon);
        game.Wait(1);
        Say("ting this.");
        Assert.Equal("[Party] Arden: I am just writing this.", LastLine);
        Assert.True(game.Sees(Log));

        game.Click("5101_TGL_ChattingCheckBox");
        // The chat is folded now, so the party's line has to appear on the strip.
        Hear("Mind your left!", party);
        Assert.Equal(("[Party] Corunne: Mind your left!", true), (Read(game.Text(strip)), game.Sees("5172_BOX_WhisperAlarm")));

        // Leaving the map takes the strip away, and the next line brings it back.
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_None);
        Assert.False(game.Sees(strip));
        Hear("And your right!", party);
        // A message of the system comes after Corunne's line but must not push it off the strip.
        CSChatManager.Instance.Update_Chat(ChatType.SYSTEM, ChatChannel.DEFAULT, "You have found a boot.");
        Assert.Equal(("[Party] Corunne: And your right!", true), (Read(game.Text(strip)), game.Sees(strip)));
    }

    [Fact]
    public void The_chat_grows_upwards_and_folds_to_a_button()
    {
        var (top, foot) = (game.Get(Log).ParentWindow!.Rect.Y, game.Get(Log).ParentWindow!.Rect.Bottom);
        game.Click("5101_TGL_ChSizeLevelBox");
        // The window's foot stays where it was and its top moves up by 100, so the chat grows over
        // the map and not out of the screen.
        Assert.Equal((top - 100, foot), (game.Get(Log).ParentWindow!.Rect.Y, game.Get(Log).ParentWindow!.Rect.Bottom));
        game.Click("5101_TGL_ChattingCheckBox");
        Assert.False(game.Sees(Log) || game.Sees(Field));
        game.Click("5134_BTN_Chat");
        Assert.True(game.Sees(Log) && game.Sees(Field));
        game.Wait(0.5);
        game.Click("5101_TGL_ChSizeLevelBox");
        // The second click on the same box brings the old height back, also after the chat was
        // folded in between.
        Assert.Equal(top, game.Get(Log).ParentWindow!.Rect.Y);

        // The empty field closes when the player clicks something else.
        game.Click("5133_BTN_Mission");
        game.Until(() => !game.Sees(Field));
    }

    /// <summary>The newest line of a player, without its markup.</summary>
    string? LastLine => game.Text(Log).Split('\n').Select(Read).LastOrDefault(line => line.StartsWith('['));

    /// <summary>
    /// Lays the line out and joins the text of its runs, which leaves what a player reads. "{CMD 5
    /// 6}[Ann]{C F05A1EFF} leads" becomes "[Ann] leads".
    /// </summary>
    static string Read(string line) =>
        string.Concat(TextLayout.Of(line, new TextFormat(12) { Markup = Markup.Braces | Markup.Tags }).Runs.Select(run => run.Text));

    void Say(string text)
    {
        // Enter is pressed only if no field is in use. In an open field it would send what is
        // already there, or close the field if it is empty.
        if (game.Game.Router.Typing is null)
            game.Press(Key.Enter);
        game.Type(text);
        game.Press(Key.Enter);
    }

    /// <summary>
    /// Sends a line as Corunne. It doesn't wait for the line to appear, so the tests can also check
    /// that one was kept back.
    /// </summary>
    void Hear(string text, long channel = World)
    {
        corunne.Words(new(PacketCommandID.PCOMMANDID_CHC_CHATTING, channel), text);
        game.Step(); // it arrives
        game.Step(); // and is handled
    }
}
