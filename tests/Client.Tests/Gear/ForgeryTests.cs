/*
 * Checks that the realm itself refuses what it should, whatever the client sends. Some tests go
 * past the windows and send numbers straight through CSGameConnector, others answer the questions
 * of the windows or cut the connection so that an answer is lost. The usual proof is Everything,
 * the realm's state as text, taken before and compared after. Requests need a little game time to
 * be carried out, so a wait comes before each comparison. Join, Ask and Change prepare and read
 * the realm's side.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Requests that no window sends, but that a forged client can send.</summary>
public sealed class ForgeryTests : CommanderStory
{
    const long Sword = 1501;
    const long Spear = 1101;
    const long Noble = 1701;
    const long RoughRuby = 65001;
    const long Heartfire = 65011;
    const long Chest = 52115;
    const long LargeChest = 52116;
    const long Book = 50613;
    const long BookForArms = 50611;
    const long Ferrane = 49;

    /// <summary>The whole state of the realm, except for the time when the player was last online.</summary>
    string Everything => Ask(lord =>
    {
        // This value is set to 0 just while the text is made and then put back, so two texts can
        // be equal at different times and taking one leaves no trace.
        var played = lord[_FIN_PC_LAST_PLAYTIME];
        lord[_FIN_PC_LAST_PLAYTIME] = 0;
        var state = TestRealm.Text(lord.World.State);
        lord[_FIN_PC_LAST_PLAYTIME] = played;
        return state;
    });

    /// <summary>
    /// Gives the key under which the bag holds the thing, which some requests want in place of item
    /// id and place. Single fails if the bag has none or two of the kind, so the tests keep one
    /// entry of each that they ask for.
    /// </summary>
    long Thing(long item) => Ask(lord => lord.Bag.Single(one => one.Value[_FIN_ITEM_ID] == item).Key);

    long PlaceOf(long item) => Ask(lord => lord.Bag.Values.Single(one => one[_FIN_ITEM_ID] == item)[_FIN_ITEM_INDEX]);

    [Fact]
    public void Requests_for_what_is_not_ones_own_or_not_there_change_nothing()
    {
        // Each commander stands for one reason to refuse: dressed wears gear, expert already has
        // what the book teaches, posted stands in a formation, and drilled is of another kind than
        // riser. The pupil is the one who is to gain from them.
        var (pupil, dressed, drilled, reader, riser) = (Join(Ferrane), Join(Ferrane), Join(Ferrane), Join(101, 60), Join(21));
        var (expert, posted) = (Join(101, 60), Join(21));
        Change(lord =>
        {
            lord.Bag.Clear();
            // Iron and plenty of material are given so that a request isn't refused merely because
            // the player can't pay for it.
            lord[_FIN_PC_IRON] = 100_000;
            foreach (var (thing, count) in ((long, long)[])[(Sword, 1), (RoughRuby, 1), (Heartfire, 1), (Chest, 1),
                (LargeChest, 1), (Book, 1), (BookForArms, 1), (60019, 5_000), (60200, 5_000)])
                lord.World.Supply.Items(lord, thing, count);
            // One item has the highest level that exists, the other the highest that this market allows.
            lord.Build(GameConstants.StoreBuildingID, 30);
            lord.World.Supply.Item(lord, Spear)[_FIN_ITEM_CUR_ENCHANT] = 20;
            lord.World.Supply.Item(lord, Noble)[_FIN_ITEM_CUR_ENCHANT] = 30;
            lord.Commanders[riser][_FIN_CMD_ENCHANT_LV] = 6;
            // The riser has the level and the material for tempering. What is left to refuse is
            // the partner: one of another kind, or one who is posted.
            lord.Receive(CareerRules.Material(lord.World.Tables, CareerStep.Temper, lord.Commanders[riser]));
            // Sets the skill to the very value that the book would give, so reading it would bring
            // nothing new.
            lord.Commanders[expert][_FIN_TPSK_SP] = lord.World.Cell("Item", "ITEM_GET_PS", Book);
            lord.Commanders[posted][_FIN_CMD_TYPE] = 2;
            lord.Formations.Values.First()[_FIN_POS_CMD_ID9] = posted;
            // A second spear is made in the bag and then moved to the commander's gear. It has to
            // leave the bag, because PlaceOf(Spear) below allows just one spear there.
            var spear = lord.World.Supply.Item(lord, Spear);
            lord.Bag.Remove(spear[_FIN_ITEM_EID]);
            lord.Gear[dressed][spear[_FIN_ITEM_EID]] = spear;
        });
        // The places are read once everything lies in the bag. Some requests add 1 to them on
        // purpose, so that item and place don't belong together.
        var (swordAt, rubyAt) = (PlaceOf(Sword), PlaceOf(RoughRuby));
        var worn = Ask(lord => lord.Gear[dressed].Keys.Single());
        // The pattern "is var other" matches whatever First finds and merely gives it a name, so
        // the default is never used. First throws if no other player has both a commander and a
        // thing in the bag.
        var (theirs, theirThing) = Ask(lord => lord.World.State.Players.Values.First(one => one != lord && one.Commanders.Count > 0 && one.Bag.Count > 0) is var other
            ? (other.Commanders.Keys.Last(), other.Bag.Keys.First()) : default);
        // Taken after the whole setup. It isn't renewed within the loop, so each request is
        // measured against the same state.
        var before = Everything;

        (int Command, long[] Numbers)[] forged =
        [
            (PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2, [Sword, swordAt + 1]), (PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2, [Spear, 0]),
            (PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2, [Chest, PlaceOf(Chest)]),
            (PCCOMMAND_CG_REQ_MOVEITEM_PAR4, [Sword, swordAt, 0, -1]), (PCCOMMAND_CG_REQ_MOVEITEM_PAR4, [Sword, swordAt, 0, 10_000]),
            (PCCOMMAND_CG_EQUIPITEM_PAR3, [-1, LargeChest, PlaceOf(LargeChest)]),
            (PCCOMMAND_CG_REQUEST_STRENGTH_ITEM_PAR2, [Spear, PlaceOf(Spear)]), (PCCOMMAND_CG_REQUEST_STRENGTH_ITEM_PAR2, [Noble, PlaceOf(Noble)]),
            (PCCOMMAND_CG_REQUEST_STRENGTH_ITEM_PAR2, [RoughRuby, rubyAt]), (PCCOMMAND_CG_REQUEST_STRENGTH_ITEMINCMD_PAR2, [theirs, 10]),
            (PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEM_PAR4, [Sword, swordAt, 3, 1]), (PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEM_PAR4, [Sword, swordAt, 1, -1]),
            (PCCOMMAND_CG_REQ_CARVES_JEWEL_PAR2, [Sword, swordAt]), (PCCOMMAND_CG_REQ_CHANGE_JEWEL_PAR2, [Sword, swordAt]),
            (PCCOMMAND_CG_REQ_UPGRADE_MYTHJEWEL_PAR3, [RoughRuby, rubyAt, Heartfire]),
            (PCCOMMAND_CG_REQ_UPGRADE_MYTHJEWEL_PAR3, [Heartfire, rubyAt + 1, Heartfire + 2]),
            (PCCOMMAND_CG_REQ_DECOMPOSE_JEWEL_PAR2, [Thing(Sword), 0]), (PCCOMMAND_CG_REQ_DECOMPOSE_JEWEL_PAR2, [worn, 1]),
            (PCCOMMAND_CG_REQ_DECOMPOSE_JEWEL_PAR2, [theirThing, 1]),
            (PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5, [pupil, drilled, drilled, 0, 0]), (PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5, [pupil, pupil, 0, 0, 0]),
            (PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5, [pupil, dressed, 0, 0, 0]), (PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5, [pupil, theirs, 0, 0, 0]),
            (PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5, [pupil, -drilled, 0, 0, 0]), (PCCOMMAND_CG_REQ_CMDTSD_PAR2, [pupil, pupil]),
            (PCCOMMAND_CG_REQ_CMDTSD_PAR2, [pupil, drilled]),
            (PCCOMMAND_CG_REQ_CMDTSD_PAR2, [riser, drilled]), (PCCOMMAND_CG_REQ_CMDTSD_PAR2, [riser, posted]),
            (PCCOMMAND_CG_ADD_SPECIALITEM_TOCMD_PAR2, [expert, Thing(Book)]),
            (PCCOMMAND_CG_ADD_SPECIALITEM_TOCMD_PAR2, [theirs, Thing(Book)]), (PCCOMMAND_CG_ADD_SPECIALITEM_TOCMD_PAR2, [reader, Thing(RoughRuby)]),
            (PCCOMMAND_CG_ADD_SPECIALITEM_TOCMD_PAR2, [pupil, Thing(Book)]), (PCCOMMAND_CG_ADD_SPECIALITEM_TOCMD_PAR2, [reader, Thing(BookForArms)]),
            (PCCOMMAND_CG_DELETE_SPECIALITEM_TOCMD_PAR1, [theirs]), (PCCOMMAND_CG_REQUEST_WRITING_PAR1, [theirs]), (PCCOMMAND_CG_REQUEST_WRITING_PAR1, [dressed]),
        ];
        foreach (var (command, numbers) in forged)
        {
            CSGameConnector.Instance.Request(command, numbers);
            game.Wait(0.1);
            // Names the command and its numbers on failure, as the loop runs through many of them
            // and the texts of the state would be too long to read.
            Assert.True(before == Everything, $"{PacketCommandID.Names[command]} {string.Join(' ', numbers)}");
        }
        // There is enough material to renew it, but it has to be tempered first.
        Change(lord => lord.Receive(new ItemRules(lord.World.Tables).GetRevivePrice(Noble)));
        // The material just received has changed the state, so the old text no longer fits.
        before = Everything;
        foreach (var (command, thing) in ((int, long)[])
            [(PCCOMMAND_CG_INITITEM_REINFORCE_PAR2, Sword), (PCCOMMAND_CG_TRANSCEND_ITEM_PAR2, Spear), (PCCOMMAND_CG_REVIVE_ITEM_PAR2, Noble)])
        {
            // These three commands go out through SendSerialized, with the item and its place as
            // numbers.
            CSGameConnector.Instance.SendSerialized(command, thing, PlaceOf(thing));
            game.Wait(0.1);
            Assert.True(before == Everything, PacketCommandID.Names[command]);
        }
    }

    [Fact]
    public void What_is_asked_for_twice_happens_once()
    {
        var (pupil, teacher) = (Join(Ferrane), Join(Ferrane));
        Change(lord =>
        {
            lord.Bag.Clear();
            lord.World.Supply.Items(lord, RoughRuby, 1);
            lord.World.Supply.Items(lord, Sword, 1);
        });
        // The ruby was supplied first and the sword second, so they are the first and the last
        // value and lie at the places 0 and 1. The sale below relies on that 1.
        var (ruby, sword) = Ask(lord => (lord.Bag.Values.First()[_FIN_ITEM_EID], lord.Bag.Values.Last()));
        var price = Ask(lord => new ItemRules(lord.World.Tables).GetSellPrice(sword));
        var shards = Ask(lord => new ItemRules(lord.World.Tables).GetPiecesOfGem(RoughRuby, false).All[0]);
        // No game time passes between the two rounds, so the second requests leave before any
        // answer to the first has come. By then the ruby, the sword and the teacher that they name
        // are used up.
        for (var time = 0; time < 2; time++)
        {
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_DECOMPOSE_JEWEL_PAR2, ruby, 0);
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2, Sword, 1);
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5, pupil, teacher, 0, 0, 0);
        }
        game.Wait(0.3);
        // The shards and the price have come once, on top of the 1,000,000 silver at the start.
        // The one entry left in the bag is the stack of shards.
        Assert.Equal((shards.Amount, 1_000_000 + price, 1), Ask(lord => (lord.CountOf(shards.Id), lord[_FIN_PC_SILVER], lord.Bag.Count)));
        Assert.Equal(1, Ask(lord => lord.Commanders[pupil][_FIN_CMD_ENCHANT_LV]));
    }

    [Fact]
    public void Whoever_says_no_keeps_everything()
    {
        var (riser, colleague) = (Join(21), Join(21));
        // Prepares what the questions below ask about: a riser ready for tempering, a colleague
        // who can read the book, a sword with steps to lose, and enough silver and material.
        // Otherwise a state without change might come from a lack of means and not from the no.
        Change(lord =>
        {
            lord.Bag.Clear();
            lord.Commanders[riser][_FIN_CMD_ENCHANT_LV] = 6;
            (lord.Commanders[colleague][_FIN_CMD_TYPE], lord.Commanders[colleague][_FIN_LV]) = (2, HandbookRules.ReadersLevel);
            lord.Receive(CareerRules.Material(lord.World.Tables, CareerStep.Temper, lord.Commanders[riser]));
            foreach (var (thing, count) in ((long, long)[])[(Sword, 1), (Heartfire, 1), (Book, 1), (60019, 5_000), (60200, 5_000)])
                lord.World.Supply.Items(lord, thing, count);
            lord.Bag.Values.Single(one => one[_FIN_ITEM_ID] == Sword)[_FIN_ITEM_CUR_ENCHANT] = 5;
            lord[_FIN_PC_SILVER] = 100_000_000;
        });
        var (sword, gem, book) = (Thing(Sword), Thing(Heartfire), Thing(Book));
        var before = Everything;
        (string Question, long[] About)[] questions =
        [
            ("NSYS_CONFIRM_SELLRARE", [sword]), ("NSYS_CONFIRM_SELLITEM_GROUP", [sword]),
            ("NSYS_INIT_ITEM_REINFORCE", [sword]), ("NSYS_CRV_UPGRADE", [gem, Heartfire + 1, 7_000_000]),
            ("NSYS_JEWEL_DECOMPOSITION_NM", [gem, 0, 0]), ("NSYS_JEWEL_DECOMPOSITION_SP", [gem, 1, 50]), ("NSYS_TRANSCEND_WARNING", [riser, colleague]),
            ("SYS_SWAP_GEM", [gem, 50]), ("SYS_CHANGE_EXTRA", [sword, 1, 1, 50]), ("SBSYS_SB_USE", [colleague, book]),
            ("SBSYS_SB_EXPORT", [colleague]), ("NSYS_ADDSLOT_ITEM_USINGGOLD", []),
        ];
        // The state is compared after each question with the one text from the start, so the
        // message of the failure names the question that cost something.
        foreach (var (question, about) in questions)
        {
            Answer(question, about, "_BTN_Cancel");
            Assert.True(before == Everything, question);
        }
        // The counter-check: a yes to one of the same questions must change the state. Without it,
        // the loop would also pass if no answer ever reached the realm.
        Answer("NSYS_JEWEL_DECOMPOSITION_NM", [gem, 0, 0], "_BTN_Select");
        Assert.True(before != Everything);

        // Puts a question by its name and clicks one of its buttons. The question may come up in
        // either of two dialogs, 160 or 161, whose buttons have the same endings, so the number of
        // the visible one is put before the given ending.
        void Answer(string question, long[] about, string button)
        {
            MsgSystem.Ask(question, about, "a", "b", "c", "d");
            game.Until(() => game.Sees("160_LBL_Message") || game.Sees("161_LBL_Message"));
            game.Wait(0.5);
            var dialog = game.Sees("161_LBL_Message") ? "161" : "160";
            game.Click(dialog + button);
            // Gives the realm time to act on the click before the caller compares.
            game.Wait(0.5);
        }
    }

    /// <summary>The realm carries out the request, but the player doesn't get the answer.</summary>
    [Theory]
    [InlineData("5362_TAB_StrengthenGem", "5362_BTN_Manufacture")]
    [InlineData("5362_TAB_ChangeGem", "5362_BTN_Change")]
    [InlineData("", "5930_BTN_Transend")]
    public void A_lost_answer_locks_no_button(string tab, string button)
    {
        // Supplies the means for all three cases at once: a gem with shards for the first two, and
        // a sword with the price of its transcendence for the last.
        Change(lord =>
        {
            lord.Bag.Clear();
            lord.World.Supply.Items(lord, RoughRuby, 1);
            lord.World.Supply.Items(lord, 60019, 500);
            lord.Receive(new ItemRules(lord.World.Tables).GetTranscendPrice(Sword));
            lord.World.Supply.Items(lord, Sword, 1);
        });
        // An empty tab stands for the gear window, which is reached in another way than the two
        // tabs of the gem window.
        if (tab.Length > 0)
        {
            GemWindow.Instance.Open_5362_WIN_StrengthenGem();
            game.Step();
            game.Click(tab);
            game.Click("5362_TXT_KindOfGem", 0);
        }
        else
        {
            StrengthenGearWindow.Add_5366_WIN_StrengthenGear();
            game.Step();
            game.Click("5366_TXT_AllKind", 0);
            game.Click("5366_BTN_Transcend");
        }
        // Keeps the connection and takes it from the player. The realm still carries out what it
        // is asked, but has nobody to send the answer to.
        var connection = Ask(lord => lord.Client);
        Ask(lord => lord.Client = null);
        game.Click(button);
        // Not all of these buttons ask first, so the question is answered only if there is one.
        if (game.Sees("160_BTN_Select"))
            Yes();
        game.Wait(11);
        Ask(lord => lord.Client = connection);
        // After the connection is back, a ping gives the realm something to answer. The lost
        // answer itself is not sent again by the test, and the button has to be free without it.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
        game.Wait(4);
        Assert.True(game.Get<PnxButton>(button).Enabled);
    }

    [Fact]
    public void A_lost_answer_empties_no_bag()
    {
        Change(lord =>
        {
            lord.Bag.Clear();
            // The chests are needed for the double click below, which starts the gauge while no
            // answer can come.
            lord.World.Supply.Items(lord, Chest, 2);
        });
        game.Click("5118_BTN_HUDBOTTOM_Reinforce");
        game.Until(() => game.Sees("5202_TXT_Gear"));
        var connection = Ask(lord => lord.Client);
        Ask(lord => lord.Client = null);
        game.Click("5202_BTN_Sort");
        game.DoubleClick(game.Get("5202_TXT_Gear", 0));
        // Longer than the twenty seconds for which sorting rests, so the button must be enabled
        // again even without an answer. The gauge must be gone too, and the first cell must still
        // show something.
        game.Wait(21);
        Assert.True(IsFilled("5202_TXT_Gear", 0) && !game.Sees("5579_GAU_WaitingGauge") && game.Get("5202_BTN_Sort").Enabled);
        Ask(lord => lord.Client = connection);
        Change(lord => lord.World.Supply.Items(lord, Spear, 1));
        game.Until(() => IsFilled("5202_TXT_Gear", 2) || IsFilled("5202_TXT_Gear", 1));
    }

    [Theory]
    [InlineData("5149_BTN_Item", "5366_BTN_BuildUp")]
    [InlineData("5149_BTN_Gem", "5362_BTN_Manufacture")]
    public void The_menu_below_the_anvil_leads_to_the_work(string button, string work)
    {
        game.Click("5121_TGL_CoolStrengthen");
        game.Until(() => game.Sees(button));
        // One click has to do two things: open the window with the work button and close the menu
        // in which it was made.
        game.Click(button);
        Assert.True(game.Sees(work));
        Assert.False(game.Sees(button));
    }
}
