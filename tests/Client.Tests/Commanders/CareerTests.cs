/*
 * Plays the windows in which commanders teach each other, take the four career steps and read or
 * write handbooks. A typical test lets commanders join, opens the window, puts them on its places,
 * answers the question in window 161 and then compares the client's labels with the realm's
 * records. Place, LineOf and Asked carry that path, while Change and Ask reach into the realm,
 * also to alter things while a question is open or a lesson is under way. The last two tests check
 * the rules for mastery and luck without any window.
 */
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class CareerTests : CommanderStory
{
    const string List = "5361_TXT_KindOfCmd";
    const long Ferrane = 49;    // two stars
    const long Tarkhai = 167;   // retires when a commander with eight stars is renewed

    /// <summary>
    /// Parts of control names, indexed by the number of a CareerStep, so the order has to match
    /// that enum. Tempering has an empty part, as in 5361_BOX_MaterialOver1.
    /// </summary>
    static readonly string[] Ways = ["", "R", "A", "EV"];

    void OpenCareers(string tab = "5361_TAB_StrengthenCmd")
    {
        StrengthenCmdWindow.Open_5361_WIN_StrengthenCmd();
        game.Step();
        game.Click(tab);
    }

    /// <summary>Puts a commander on the next free place by a double click.</summary>
    void Place(long commander) => game.DoubleClick(LineOf(commander));

    void Place(long commander, string place)
    {
        // Dropping on a named box decides which place is taken, where a double click leaves that
        // to the window.
        game.Drag(LineOf(commander), game.Get(place));
        game.Step();
    }

    PnxSlot LineOf(long commander)
    {
        var list = game.Get<PnxTextureTable>(List);
        // The list is scrolled to the commander first, so that his line is on screen when it is
        // clicked or dragged. The line is looked up by his id, as its index changes when
        // commanders join or leave.
        list.Set_VerticalScrollPosByKeyValue(commander);
        game.Step();
        return game.Get(List, list.GetIndexByKeyValue(commander));
    }

    /// <summary>Lets two commanders join, and one of them teach the other. The question about it stays open.</summary>
    (long Pupil, long Teacher) AskForLesson()
    {
        // Both have the same origin, but Join returns an id of its own for each, and that is what
        // tells pupil from teacher.
        var (pupil, teacher) = (Join(Ferrane), Join(Ferrane));
        OpenCareers();
        Place(pupil);
        Place(teacher);
        game.Click("5361_BTN_UpgradeCmd");
        Asked();
        return (pupil, teacher);
    }

    string Asked()
    {
        game.Until(() => game.Sees("161_LBL_Message"));
        // The question stays open after this. The caller has to answer it with 161_BTN_Select or
        // 161_BTN_Cancel.
        game.Wait(0.5);
        return game.Text("161_LBL_Message");
    }

    [Fact]
    public void Those_who_teach_retire_and_leave_what_they_know()
    {
        // The second teacher shares his origin with a commander the lord already has, so the
        // lesson mixes teachers of different kinds.
        var (pupil, first, second) = (Join(Ferrane), Join(Ferrane), Join(Ask(lord => lord.Commanders.Values.First()[_FIN_ORIGIN_ID])));
        var force = Of(pupil, _FIN_CMD_STR);
        OpenCareers();
        Place(pupil, "5361_BOX_ResultCmd");
        Place(first, "5361_BOX_SlotData1");
        Place(second);
        // The teachers bring 30 where 20 are needed, enough for the first lesson. The pupil's
        // level is 1 afterwards.
        Assert.Equal("30/20", game.Text("5361_LBL_CurExp"));
        Assert.Equal("First lesson", game.Text("5361_LBL_NextRating"));
        game.Click("5361_BTN_UpgradeCmd");
        Assert.Contains("Ferrane, ", Asked());
        game.Click("161_BTN_Select");
        game.Wait(1);
        // A second after the answer all 6 are still there. Teachers retire only when the lesson
        // ends, which leaves 4.
        Assert.Equal(6, Mine.Length);
        game.Until(() => game.Text("5361_LBL_Taught").StartsWith("Ferrane: First lesson"));
        Assert.Equal((4, 1L, true), (Mine.Length, Of(pupil, _FIN_CMD_ENCHANT_LV), Of(pupil, _FIN_CMD_STR) > force));
        Assert.Equal("First lesson", game.Text("5361_LBL_CurRating"));
    }

    [Fact]
    public void What_a_lesson_has_brought_is_read_from_the_pupil_even_if_his_record_comes_late()
    {
        var (pupil, _) = AskForLesson();
        game.Click("161_BTN_Select");
        Change(lord =>
        {
            // The answer to the lesson goes out before the level is raised. A window that read the
            // pupil just once, when the answer came, would find the old level.
            lord.Command(PacketCommandID.PCCOMMAND_GC_REQ_CMDREINFORCE_PAR3, pupil, 0, 0);
            lord.Commanders[pupil][_FIN_CMD_ENCHANT_LV] = 1;
        });
        game.Until(() => game.Text("5361_LBL_Taught").StartsWith("Ferrane: First lesson"));
    }

    [Fact]
    public void Who_turns_to_another_tab_has_broken_a_lesson_off()
    {
        var (pupil, teacher) = (Join(Ferrane), Join(Ferrane));
        OpenCareers();
        Assert.False(game.Get("5361_BTN_SelectResultCmd").Enabled); // no commander is chosen
        Place(pupil);
        Place(teacher);
        // The places move while a lesson runs. Their positions beforehand are kept to show that
        // breaking off puts them back.
        var places = Places();
        game.Click("5361_BTN_UpgradeCmd");
        Asked();
        game.Click("161_BTN_Select");
        game.Wait(1);
        Assert.NotEqual(places, Places());
        game.Click("5361_TAB_Transcend");
        game.Click("5361_TAB_StrengthenCmd");
        // The wait leaves time for a retirement to show if the lesson went on in spite of the
        // change of tab.
        game.Wait(3);
        Assert.Equal(places, Places());
        Assert.Contains(teacher, Mine);

        float[] Places() => [.. Enumerable.Range(1, 4).Select(place => game.Get($"5361_GRP_CmdSlot{place}").Rect.X)];
    }

    [Fact]
    public void Nobody_retires_when_somebody_else_left_meanwhile_or_no_answer_comes()
    {
        var (pupil, teacher) = AskForLesson();
        // The teacher leaves while the question about him is still open, so the client confirms a
        // lesson that the realm can't give. The pupil must gain no mastery from it.
        Change(lord => lord.LetGo(teacher));
        game.Click("161_BTN_Select");
        game.Wait(4);
        Assert.Equal(0, Of(pupil, _FIN_CMD_MASTERY));
        Assert.False(game.Get("5361_BTN_UpgradeCmd").Enabled);

        // A commander with gear by the time of the lesson isn't used for it, and the window can be used again.
        var other = Join(Ferrane);
        Place(other);
        game.Click("5361_BTN_UpgradeCmd");
        Asked();
        game.Click("161_BTN_Select");
        // The gear is put on only after the question has been answered, so the refusal comes at
        // the lesson itself. The pupil kept his place from before, which is why only the teacher
        // is placed again.
        Ask(lord => lord.Gear[other][900_001] = new() { [_FIN_ITEM_ID] = 1 });
        Assert.Contains("gear", Told(), StringComparison.OrdinalIgnoreCase);
        Assert.Contains(other, Mine);
        Ask(lord => lord.Gear[other].Remove(900_001));
        game.Wait(0.5);
        Place(other);
        game.Until(() => game.Get("5361_BTN_UpgradeCmd").Enabled);
    }

    [Fact]
    public void A_career_has_four_steps_and_each_takes_a_colleague_and_material()
    {
        var hero = Join(21);
        Change(lord =>
        {
            lord.Commanders[hero][_FIN_CMD_ENCHANT_LV] = 6;
            lord.Commanders[hero][_FIN_CMD_TYPE] = 2;
            // Room for the colleagues who join in the loop, one for each step.
            lord[_FIN_PC_MAX_CMDSLOT] = 50;
        });
        (string Tab, long Colleague, CareerStep Step)[] steps =
        [
            ("Transcend", 21, CareerStep.Temper), ("Revive", Tarkhai, CareerStep.Renew), ("Awake", 101, CareerStep.Prove), ("Evolution", 21, CareerStep.Crown),
        ];
        OpenCareers();
        foreach (var (tab, who, step) in steps)
        {
            var colleague = Join(who);
            var force = Of(hero, _FIN_CMD_STR);
            game.Click("5361_TAB_" + tab);
            Place(hero, $"5361_BOX_{tab}Col");
            // The first commander fits none of the steps, and the refusal names what the step
            // wants: the same name or somebody else.
            Place(Mine[0]);
            Assert.Contains(who == 21 ? "same name" : "somebody else", Told());
            Assert.Equal(step == CareerStep.Crown ? "Not suitable" : "Not added yet", game.Text($"5361_LBL_{Ways[(int)step]}MaterialStatus0"));
            // Crowning also asks for level 6 of the colleague. Until then he counts as not
            // suitable, and raising him turns the status to not added yet. For the other steps
            // level 0 will do.
            Change(lord => lord.Commanders[colleague][_FIN_CMD_ENCHANT_LV] = step == CareerStep.Crown ? 6 : 0);
            Assert.Equal("Not added yet", game.Text($"5361_LBL_{Ways[(int)step]}MaterialStatus0"));
            Place(colleague);
            Assert.False(game.Get($"5361_BTN_{tab}Cmd").Enabled);
            var lacking = game.Get($"5361_BOX_{Ways[(int)step]}MaterialOver1");
            Assert.Equal((lacking.Style.Focused.Background, step == CareerStep.Crown), (lacking.Style.Normal.Background, game.Sees("5361_LBL_MosTile2_Sub")));
            // The lord gets just what the step costs. The button was dead without it, and the sum
            // of 0 further down shows that the material has been used up.
            Change(lord => lord.Receive(CareerRules.Material(lord.World.Tables, step, lord.Commanders[hero])));
            game.Click($"5361_BTN_{tab}Cmd");
            Assert.Contains("iron", Asked(), StringComparison.OrdinalIgnoreCase);
            game.Click("161_BTN_Select");
            game.Until(() => !Mine.Contains(colleague));
            game.Until(() => game.Text($"5361_LBL_{tab}Done").Length > 0);
            Assert.Equal(0, Ask(lord => CareerRules.Material(lord.World.Tables, step, lord.Commanders[hero]).All.Sum(thing => lord.CountOf(thing.Id))));
            Assert.True(Of(hero, _FIN_CMD_STR) >= force);
            // The hero goes into the next step at level 10. After the last one this also leaves
            // him with nothing more to learn, which the final refusal relies on.
            Change(lord => lord.Commanders[hero][_FIN_CMD_ENCHANT_LV] = 10);
        }
        // Tempering is recorded as 1 in the first field, and the three later steps add up to 3 in
        // the second.
        Assert.Equal((1L, 3L), (Of(hero, _FIN_CMD_INTPAR2), Of(hero, _FIN_CMD_INTPAR3)));
        game.Click("5361_TAB_StrengthenCmd");
        Place(hero);
        Assert.Contains("Nobody can teach", Told());
    }

    [Fact]
    public void Who_is_still_needed_leaves_only_after_a_word()
    {
        var (hero, second, fighter) = (Join(21), Join(21), Mine[0]);
        OpenCareers();
        Place(hero);
        Place(second);
        game.Click("5361_BTN_UpgradeCmd");
        // The second is the only other commander of origin 21, so giving him up brings the
        // warning. Once a third has joined, the same question comes without it.
        Assert.Contains("you have no other", Asked());
        game.Click("161_BTN_Cancel");
        game.Wait(0.5);
        Join(21);
        game.Click("5361_BTN_UpgradeCmd");
        Assert.DoesNotContain("you have no other", Asked());
        game.Click("161_BTN_Cancel");
        game.Wait(0.5);

        Change(lord =>
        {
            foreach (var formation in lord.Formations.Values)
                formation[formation[_FIN_POS_CMD_ID1] == fighter ? _FIN_POS_CMD_ID2 : _FIN_POS_CMD_ID1] = hero;
        });
        game.Get<PnxTextureTable>(List).SelectByKeyValue(fighter);
        game.Click("5361_BTN_AllDispositionCancel");
        // The click alone changes nothing. He fights on until the question is answered with yes.
        Assert.True(CSPlayer.Instance.IsFighting(fighter));
        Yes();
        game.Until(() => !CSPlayer.Instance.IsFighting(fighter));
    }

    [Fact]
    public void Nothing_is_told_about_material_that_lies_there_no_more()
    {
        var hero = Join(21);
        Change(lord => lord.Commanders[hero][_FIN_CMD_ENCHANT_LV] = 6);
        OpenCareers("5361_TAB_Transcend");
        Place(hero);
        game.PointAt(game.Get("5361_BOX_MaterialOver1"));
        Assert.True(game.Sees("5370_TLT_IDItemInfo"));
        Change(lord => lord.LetGo(hero));
        // The pointer hasn't moved, so the tooltip has to vanish because the hero it belongs to is
        // gone.
        game.Until(() => !game.Sees("5370_TLT_IDItemInfo"));
    }

    [Fact]
    public void A_handbook_is_known_for_thirty_days_and_another_one_written_by_somebody_who_leaves()
    {
        const long book = 50613;
        var reader = Join(Ferrane, HandbookRules.ReadersLevel);
        Change(lord =>
        {
            // With an empty bag the handbook is the only thing in it, so index 0 in the tables
            // below is sure to mean the book.
            lord.Bag.Clear();
            lord.Build(GameConstants.MainBuildingID, HandbookRules.ReadersLevel);
            lord.Receive(Goods.Thing(book));
        });
        game.Click("5118_BTN_HUDBOTTOM_Reinforce");
        game.Until(() => game.Sees("5202_TXT_Gear"));
        game.Click("5202_TXT_Gear", 0, PointerButton.Right);
        game.Until(() => game.Sees("5402_TXT_CmdList"));
        game.Click("5402_TXT_CmdList", 0);
        game.Click("5402_TXT_ItemList", 0);
        game.Click("5402_BTN_UseSkillBook");
        Yes();
        game.Until(() => Of(reader, _FIN_CMD_SP2) > 0);
        game.Until(() => game.Text("5402_LBL_Done").Length > 0);
        Assert.Equal((0, "You have no handbook that fits this commander."), (Ask(lord => lord.CountOf(book)), game.Text("5402_LBL_NoItem")));
        // The realm's clock is set forward just past the thirty days, and the knowledge has to run
        // out without another click.
        game.Realm.Clock.Now += TimeSpan.FromDays(30.1);
        game.Until(() => Of(reader, _FIN_CMD_SP2) == 0);

        var writer = Join(Tarkhai);
        game.Click("5402_TAB_02");
        game.Wait(0.5);
        game.Click("5402_TXT_CmdList", 0);
        // The book is worked out while the writer is still there, because his record can't be
        // looked up once he has left.
        var written = Ask(lord => HandbookRules.WrittenBy(lord.World.Tables, lord.Commanders[writer]).All[0].Id);
        game.Click("5402_BTN_GainSkillBook");
        Assert.Contains("leave for good", Asked());
        game.Click("161_BTN_Select");
        game.Until(() => !Mine.Contains(writer));
        Assert.Equal(1, Ask(lord => lord.CountOf(written)));

        const long sorane = 581;
        Join(sorane);
        game.Click("5402_TAB_01");
        game.Click("5402_TAB_02");
        game.Wait(0.5);
        game.Click("5402_TXT_CmdList", 0);
        game.Click("5402_BTN_GainSkillBook");
        // This question warns about what would be lost with her. It is left unanswered, so she
        // doesn't leave.
        Assert.Contains("Nobody else completes White Court.", Asked());
    }

    /// <summary>A commander who isn't tempered yet can use the surplus mastery after that.</summary>
    [Theory]
    [InlineData(0, 5, 0)]
    [InlineData(1, 10, 100)]
    public void Mastery_is_lost_on_whoever_can_learn_no_more(long isTempered, long level, long lost)
    {
        // The rule needs no more than these three fields. At level 5 and untempered, none of the
        // 100 mastery is lost, while at level 10 and tempered all of it is.
        var pupil = new Realm.Record { [_FIN_CMD_GRADE] = 1, [_FIN_CMD_INTPAR2] = isTempered, [_FIN_CMD_ENCHANT_LV] = level };
        Assert.Equal(lost, MasteryRules.Lost(CSVDataParser.Instance.Tables, pupil, 100));
    }

    [Fact]
    public void One_lesson_in_ten_is_a_very_good_one()
    {
        // The fixed seed gives the same draws on each run. Of 10,000 lessons 1,000 should be
        // lucky, and the range allows 15 percent either way.
        var chance = new Random(1);
        // A very good lesson shows as 50 returned for 100 mastery, so other results aren't
        // counted.
        var lucky = Enumerable.Range(0, 10_000).Count(_ => Realm.Careers.Luck(chance, 100) == 50);
        Assert.InRange(lucky, 850, 1_150);
    }
}
