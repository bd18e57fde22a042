/*
 * Follows commanders through training, growth points, skills, troops and the values of nobles. A
 * story usually prepares the lord with Join and Change, clicks through the windows, waits with
 * game.Until for the realm's answer, and reads the result back with Of and Ask. Some stories also
 * send a request directly through CSGameConnector, past disabled or absent buttons, to show that
 * the realm itself keeps the rule. After such a request they wait briefly and check that nothing
 * was paid or changed.
 */
using System.Text.RegularExpressions;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class LearningTests : CommanderStory
{
    const string Places = "5554_TXT_Traning";
    const long Wadrin = 17;     // a commander with four stars and two skills of his own

    /// <summary>
    /// The clock first moves 5.9 hours and then 0.2 more, so the two checks lie on either side of
    /// the six-hour mark.
    /// </summary>
    [Fact]
    public void Six_hours_in_the_yard_bring_experience_and_one_hour_none()
    {
        var pupil = Mine[1];
        Open("5554_TAB_Training");
        game.Click(Line(pupil));
        game.Click("5554_BTN_Training");
        game.Until(() => IsFilled(Places, 0));
        // The countdown may already have lost a second when it is read, so both texts are right.
        Assert.True(In(Places, 0, "5554_LBL_TrainingTimeValue").Text[..5] is "05:59" or "06:00");
        game.Realm.Clock.Now += TimeSpan.FromHours(5.9);
        game.Wait(0.5);
        Assert.Equal((1L, 0L), (Of(pupil, _FIN_LV), Of(pupil, _FIN_CUR_EXP)));
        game.Realm.Clock.Now += TimeSpan.FromHours(0.2);
        game.Wait(0.5);
        Assert.True(Of(pupil, _FIN_LV) > 1);
        // Each level above the first gives one growth point: level 4 would mean 3 points.
        Assert.Equal(Of(pupil, _FIN_LV) - 1, Of(pupil, _FIN_GROW_POINT));

        // The sign moves to announce the finished lesson and stops once the player opens the
        // commanders' window.
        var sign = game.Get<PnxAniBox>("5115_BOX_GeneralAlarm");
        Assert.True(sign.IsPlayAni);
        game.Click("5115_BTN_HUDBOTTOM_General");
        Assert.False(sign.IsPlayAni);
    }

    [Fact]
    public void A_lesson_can_be_bought_to_its_end_or_broken_off()
    {
        var (first, second) = (Mine[0], Mine[1]);
        // With a single place, the second pupil must be turned away until another place is bought.
        Change(lord => lord[_FIN_PC_TRAING_SLOT_COUNT] = 1);
        Open("5554_TAB_Training");
        game.Click(Line(first));
        game.Click("5554_BTN_Training");
        game.Until(() => IsFilled(Places, 0));
        game.Click(Line(second));
        game.Click("5554_BTN_Training");
        Told();

        game.Click("5554_BTN_TrainingSlotAdd");
        Yes();
        game.Until(() => Ask(lord => lord[_FIN_PC_TRAING_SLOT_COUNT]) == 2);
        game.Click("5554_BTN_TrainingCancel");
        Yes();
        game.Until(() => !IsFilled(Places, 0));
        // Breaking off gives nothing for the time already spent.
        Assert.Equal(0, Of(first, _FIN_CUR_EXP));
        // The second pupil is still the selected one, so this starts his lesson and not the first
        // one's again.
        game.Click("5554_BTN_Training");
        game.Until(() => IsFilled(Places, 0));
        game.Click("5554_BTN_NomalMode");
        Yes();
        game.Until(() => Of(second, _FIN_LV) > 1);
        // From the 1,000 gold at the start, the additional place and the bought ending together
        // took 250.
        Assert.Equal(750, Ask(lord => lord[_FIN_PC_GOLD]));
    }

    [Fact]
    public void Showing_off_costs_fame_and_needs_a_rest()
    {
        var pupil = Mine[1];
        Change(lord => lord[_FIN_PC_FAME] = 500);
        Open("5554_TAB_Training");
        game.Click(Line(pupil));
        game.Click("5554_BTN_FameTraining");
        Assert.Contains("110 fame", game.Text("160_LBL_Message"));
        Yes();
        game.Until(() => Of(pupil, _FIN_LV) > 1);
        // 500 fame less the 110 that the question named.
        Assert.Equal(390, Ask(lord => lord[_FIN_PC_FAME]));
        game.Until(() => !game.Get("5554_BTN_FameTraining").Enabled);
        // The button is disabled during the rest, so the request goes out without it. Unchanged
        // fame shows that the realm refuses it too.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FAME_TRAINING_PAR1, pupil);
        game.Wait(0.3);
        Assert.Equal(390, Ask(lord => lord[_FIN_PC_FAME]));
    }

    [Fact]
    public void Points_make_values_and_skills_better_and_gold_brings_them_back()
    {
        // Level 15 brings 14 growth points, which is the number that must come back at the end.
        var pupil = Join(Wadrin, 15);
        Open("5554_TAB_General");
        game.Click(Line(pupil));
        var (values, skill) = (Values(), Of(pupil, _FIN_TASK_CMD1));
        game.Click(Line(pupil).GetControl("5554_BTN_GeneralBuildUp")!);
        game.Click("5201_BTN_PlusMax");
        game.Click("160_BTN_Select");
        // The window spends 9 of the 14 points on values and leaves 5 for the skill below.
        game.Until(() => Of(pupil, _FIN_GROW_POINT) == 5);
        game.Wait(0.5);
        // While the window for growth is open, the ways to other changes are closed. They open
        // again once it is closed.
        Assert.False(game.Get("5554_BTN_CmdInitSkill").Enabled || game.Get("5133_BTN_Castle").Enabled);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3, pupil, 101, 4);
        // The skill has already risen by 4 through the first request. This one must change
        // nothing, so one of the 5 points is left over and the skill stays at 4 above its start.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3, pupil, 101, 1);
        game.Wait(0.3);
        Assert.Equal((1, skill + 4), (Of(pupil, _FIN_GROW_POINT), Of(pupil, _FIN_TASK_CMD1)));
        Assert.True(Values().Sum() > values.Sum());

        game.Click("5201_BTN_Close");
        Assert.True(game.Get("5133_BTN_Castle").Enabled);
        Change(lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (6, 5)); // vouchers count as gold
        game.Click("5554_BTN_CmdInitSkill");
        Yes();
        // Both kinds of spending are undone: the 9 points in values and the 4 in the skill join
        // the one left over.
        game.Until(() => Of(pupil, _FIN_GROW_POINT) == 14);
        Assert.Equal(values, Values());
        // The price is 10, and vouchers go first: 5 vouchers and 5 of the 6 gold are taken, which
        // leaves 1 gold.
        Assert.Equal((skill, 1L, 0L), (Of(pupil, _FIN_TASK_CMD1), Ask(lord => lord[_FIN_PC_GOLD]), Ask(lord => lord[_FIN_PC_SILVERCHECK])));

        long[] Values() => [Of(pupil, _FIN_MOS_PATK), Of(pupil, _FIN_MOS_PDEF), Of(pupil, _FIN_MOS_TATK), Of(pupil, _FIN_MOS_TDEF)];
    }

    [Fact]
    public void Lots_bring_other_troops_and_skills_for_their_price()
    {
        var commander = Join(Wadrin, 15);
        // The last digit is the level. Two more make it 3, so the draw can be checked for keeping
        // it.
        Ask(lord => lord.Commanders[commander][_FIN_TASK_BS] += 2);
        var troops = Of(commander, _FIN_CUR_TMOS);
        // Without the tavern this request must neither change the troops nor cost anything.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_INIT_MOS_PAR2, commander, 0);
        game.Wait(0.3);
        Assert.Equal((troops, 1_000L), (Of(commander, _FIN_CUR_TMOS), Ask(lord => lord[_FIN_PC_GOLD])));

        Change(lord => lord.Build(GameConstants.TavernBuildingID, 21));
        Open("5554_TAB_General");
        game.Click(Line(commander));
        game.Click("5554_BTN_CmdInitMos");
        game.Click("5474_BTN_End"); // an explanation, which is shown before the first draw
        game.Step();
        Assert.Equal("5", game.Text("5589_BTN_ResetMosGold"));
        game.Click("5589_BTN_ResetMosGold");
        Yes();
        game.Until(() => Of(commander, _FIN_CUR_TMOS) != troops);
        Told();
        // One draw costs 5 gold, raises the count of draws from 0 to 1 and keeps level 3 whatever
        // troops were drawn.
        Assert.Equal((995L, 1L, 3L), (Ask(lord => lord[_FIN_PC_GOLD]), Of(commander, _FIN_TASK_CMD3), Of(commander, _FIN_TASK_BS) % 10));

        game.Click("5589_BTN_ResetMosItem");
        Yes();
        game.Until(() => game.Sees("140_LBL_Message"));
        // The lord has no ticket, so paying with one ends in a message and not in a draw.
        Assert.Contains("ticket", Told());

        game.Click("5589_BTN_InitCmdSkill_01");
        Yes();
        game.Until(() => Ask(lord => lord[_FIN_PC_GOLD]) == 990);
        Assert.Contains("new skill is learned", Told());
        // A new skill may not be the same as the other one that he already has.
        Assert.NotEqual(Of(commander, _FIN_TASK_CMD1), Of(commander, _FIN_TASK_CMD2));
    }

    /// <summary>For other prices, vouchers can replace gold.</summary>
    [Theory]
    [InlineData("5589_BTN_InitCmdSkill_01", 0, 50, "Only gold counts here")]
    [InlineData("5589_BTN_InitCmdSkill_02", 50, 0, "You need more vouchers")]
    public void Who_cannot_pay_for_new_skills_hears_what_he_lacks(string button, long gold, long vouchers, string told)
    {
        // Each case gives plenty of the one currency and none of the other, so a refusal shows
        // that the wrong one isn't accepted in its place.
        var commander = Join(Wadrin, 15);
        Change(lord =>
        {
            lord.Build(GameConstants.TavernBuildingID, 21);
            (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (gold, vouchers);
        });
        ResetWindow.Open_5589_WIN_ResetMos(commander);
        game.Step();
        game.Click(button);
        Assert.StartsWith(told, Told());
    }

    [Fact]
    public void A_noble_commander_gets_better_values_by_the_chance_that_the_question_names()
    {
        const long maroha = 453;
        var noble = Join(maroha, 15);
        Change(lord =>
        {
            lord.Build(GameConstants.TavernBuildingID, 21);
            lord.Receive(Goods.Thing(60242, 900));
        });
        ResetWindow.Open_5589_WIN_ResetMos(noble);
        game.Step();
        var (failures, successes) = (0, 0);
        // Goes on until both outcomes have been seen at least once, since either may come first.
        // The limit of 100 draws uses at most 500 of the 900 certificates.
        for (var draws = 0; failures == 0 || successes == 0; draws++)
        {
            Assert.True(draws < 100);
            // The column counts failures since the last success, and each adds one percent to the
            // base of 10. After three failures in a row the question must say 13%.
            var (failed, before) = (Of(noble, _FIN_CMD_INTPAR1), Values());
            game.Click("5589_BTN_InitSPCmdStat");
            Assert.Contains($"Chance: {10 + failed}%", Plain(game.Text("160_LBL_Message")));
            Yes();
            if (Told().Contains("did not work"))
            {
                failures++;
                // A failure costs certificates and raises the count, but leaves the three values
                // as they were.
                Assert.Equal((failed + 1, before), (Of(noble, _FIN_CMD_INTPAR1), Values()));
                continue;
            }
            successes++;
            Assert.Equal(0, Of(noble, _FIN_CMD_INTPAR1));
            // No value may sink, and since the tuples differ, at least one has risen.
            Assert.True(Values().Force >= before.Force && Values().Wits >= before.Wits && Values().Charm >= before.Charm && Values() != before);
        }
        // Failures and successes cost the same 5 certificates: 12 draws would leave 840.
        Assert.Equal(900 - 5 * (failures + successes), Ask(lord => lord.CountOf(60242)));

        (long Force, long Wits, long Charm) Values() => (Of(noble, _ORD_CMD_STR), Of(noble, _ORD_CMD_INT), Of(noble, _ORD_CMD_WIL));

        // Takes out colour marks of the form {C ...}, which would otherwise stand between the
        // words and the number.
        static string Plain(string text) => Regex.Replace(text, "{C [^}]*}", "");
    }

    [Fact]
    public void A_sure_draw_makes_a_noble_commander_better_until_he_is_at_his_best()
    {
        const long maroha = 453;
        var noble = Join(maroha, 15);
        long[] talents = [_ORD_CMD_STR, _ORD_CMD_INT, _ORD_CMD_WIL];
        Change(lord =>
        {
            lord.Build(GameConstants.TavernBuildingID, 21);
            lord.Receive(Goods.Thing(CommanderRules.CertificateForValues, 900));
            // Each talent starts one below its limit. Only three points are left to gain, so the
            // loop below ends after three draws at the latest.
            foreach (var (talent, column) in TalentRules.Talents)
                lord.Commanders[noble][talent] = TalentRules.Range(CSVDataParser.Instance.Tables, lord.Commanders[noble], column).Most - 1;
        });
        ResetWindow.Open_5589_WIN_ResetMos(noble);
        game.Step();
        while (game.Get("5589_BTN_InitSPCmdStat").Enabled)
        {
            var before = Sum();
            // Set anew in each round, because a success puts the count back to 0. 10 + 95 would be
            // 105, but the question must stop at 100%.
            Change(lord => lord.Commanders[noble][_FIN_CMD_INTPAR1] = 95);
            game.Click("5589_BTN_InitSPCmdStat");
            Assert.Contains("100%", game.Text("160_LBL_Message"));
            Yes();
            Told();
            // A sure draw may not be wasted on a talent that is already at its limit, so the sum
            // must grow in every round.
            Assert.True(Sum() > before);
        }
        Assert.Contains("None can get any better", game.Text("5589_LBL_Values"));
        var left = Ask(lord => lord.CountOf(CommanderRules.CertificateForValues));
        // Sent past the disabled button. The realm must not take certificates when there is
        // nothing left to gain.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_CMDSTATUS_PAR2, noble, 0);
        game.Wait(0.3);
        Assert.Equal(left, Ask(lord => lord.CountOf(CommanderRules.CertificateForValues)));

        long Sum() => talents.Sum(talent => Of(noble, talent));
    }

    [Fact]
    public void Troops_become_others_by_name_too()
    {
        const long catapults = 45, wagons = 46;
        var commander = Join(Wadrin, 15);
        Change(lord => lord.Build(GameConstants.TavernBuildingID, 21));
        // The draw is random, so one right result proves little. If it were right only half the
        // time, eight in a row would come once in 256 runs.
        for (var change = 0; change < 8; change++)
        {
            // Puts the old troops back, so that each round starts from the same place and the wait
            // below sees a change.
            Ask(lord => lord.Commanders[commander][_FIN_CUR_TMOS] = wagons);
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_INIT_MOS_PAR2, commander, 0);
            game.Until(() => Of(commander, _FIN_CUR_TMOS) != wagons);
            Assert.Equal(catapults, Of(commander, _FIN_CUR_TMOS));
        }
    }

    [Fact]
    public void Lots_without_an_answer_can_be_drawn_again()
    {
        var commander = Join(Wadrin, 15);
        Change(lord => lord.Build(GameConstants.TavernBuildingID, 21));
        ResetWindow.Open_5589_WIN_ResetMos(commander);
        game.Step();
        // With no troops to exchange, the draw brings no result, and the window has to recover by
        // itself.
        Ask(lord => lord.Commanders[commander][_FIN_CUR_TMOS] = 0);
        game.Click("5589_BTN_ResetMosGold");
        Yes();
        game.Wait(0.5);
        // The button is locked while an answer is awaited. It must open again without one, or the
        // player could not go on until he reopened the window.
        Assert.False(game.Get("5589_BTN_ResetMosGold").Enabled);
        game.Until(() => game.Get("5589_BTN_ResetMosGold").Enabled);
    }

    [Fact]
    public void Another_skill_keeps_the_level_of_the_old_one()
    {
        var commander = Join(Wadrin, 15);
        Change(lord =>
        {
            lord[_FIN_PC_GOLD] = 1_500;
            lord.Build(GameConstants.TavernBuildingID, 21);
            // Raises the skill from level 1 to 3. A new skill at level 1 would show that the level
            // was lost.
            lord.Commanders[commander][_FIN_TASK_CMD1] += 2;
        });
        var old = Of(commander, _FIN_TASK_CMD1);
        ResetWindow.Open_5589_WIN_ResetMos(commander);
        game.Step();
        game.Click("5589_BTN_ChangeSkill_1");
        Assert.Equal("1,000", game.Text("6009_BTN_Change"));
        game.Click("6009_TXT_SkillList", 1);
        Assert.Contains("Reach", game.Text("6009_LBL_SkillHead"));
        game.Click("6009_BTN_Change");
        Yes();
        game.Until(() => Of(commander, _FIN_TASK_CMD1) != old);
        // The last digit is still 3, and 1,000 of the 1,500 gold are gone.
        Assert.Equal((3, 500), (Of(commander, _FIN_TASK_CMD1) % 10, Ask(lord => lord[_FIN_PC_GOLD])));
        // Asks for the old skill back with only 500 gold, past the window. The realm must refuse
        // and take nothing.
        CSGameConnector.Instance.SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_CMDSKILL_PAR3, commander, Of(commander, _FIN_TASK_CMD1), old);
        game.Wait(0.3);
        Assert.Equal(500, Ask(lord => lord[_FIN_PC_GOLD]));

        // Two messages are waiting, and both must be closed before the windows can be clicked
        // again.
        Told();
        Told();
        game.Click("5589_BTN_ChangeSkill_1");
        game.Click("6009_TXT_SkillList", 2);
        game.Click("6009_BTN_Change");
        // This time the window is used, and it too must name the missing gold.
        Assert.Contains("gold", Told());

        // Other servers confirm the new skill only with this message.
        Change(lord => lord.Message("NSYS_CONFIRM_CMDMOS"));
        game.Until(() => !game.Sees("6009_BTN_Change"));
    }
}
