/*
 * Plays the barracks window against a running realm, from the lesson that points at its buttons to
 * the three ways of getting soldiers. Change sets up the lord's record, clicks or direct requests
 * act on it, and Ask reads the outcome back from the realm. The long test carries its numbers from
 * one stage to the next, so its stages can't be reordered.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class BarracksTests : CommanderStory
{
    [Fact]
    public void The_lesson_goes_on_with_the_button_that_comes_next()
    {
        Change(lord => (lord[_FIN_PC_TROOPS], lord[_FIN_PC_FOOD]) = (0, 10));
        // The lesson is marked as running in the client's own quests before the window opens.
        // FindOrAdd creates the entry if there is none.
        CSPlayer.Instance.MyNation!.QuestIngs.FindOrAdd(LessonOf.Barracks, out _).Update(_FIN_QUESTING_FLAG, 1);
        BarracksWindow.Open_5390_WIN_Barracks();
        game.Step();
        Assert.Equal("5390_BTN_Max", GUIManager.Instance.PointedControl?.Name);
        game.Click("5390_BTN_Plus");
        game.Click("5390_BTN_Plus");
        Assert.Equal("5390_BTN_Confirm", GUIManager.Instance.PointedControl?.Name);
        game.Click("5390_BTN_Minus");
        // Two steps up moved the pointer on to Confirm, and one step down has to bring it back to
        // Max.
        Assert.Equal("5390_BTN_Max", GUIManager.Instance.PointedControl?.Name);
    }

    [Fact]
    public void Whoever_opens_a_large_window_over_the_barracks_is_shown_the_way_back()
    {
        Change(lord => (lord[_FIN_PC_TROOPS], lord[_FIN_PC_FOOD], lord[_FIN_PC_SELF_CALL_UP_LEFT]) = (0, 1_000, 0));
        BarracksWindow.Open_5390_WIN_Barracks();
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5390_BTN_Max");
        game.Click("5116_BTN_HUDBOTTOM_Guild");
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5540_BTN_End", seconds: 20);
        game.Click("5540_BTN_End");
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5390_BTN_Max");
    }

    [Fact]
    public void Soldiers_come_for_food_for_gold_and_to_a_muster()
    {
        Change(lord => (lord[_FIN_PC_TROOPS], lord[_FIN_PC_FOOD]) = (0, 100));
        BarracksWindow.Open_5390_WIN_Barracks();
        game.Step();
        game.Click("5390_BTN_Max");
        // Food sets the limit here: 100 food for 3,000 soldiers, which is 30 for each.
        Assert.Equal(("3,000/3,000", "100/100"), (game.Text("5390_LBL_ReserveforcesNumber"), game.Text("5390_LBL_FoodConsumptionNumber")));
        game.Click("5390_BTN_Confirm");
        game.Until(() => Ask(lord => lord[_FIN_PC_TROOPS]) == 3_000);
        Assert.Equal(0, Ask(lord => lord[_FIN_PC_FOOD]));

        for (var muster = 0; muster < 2; muster++)
        {
            BarracksWindow.Add_5391_WIN_RaiseArmy();
            game.Step();
            game.Click("5391_BTN_Confirm");
            game.Wait(0.5);
        }
        Told();
        // Two musters of 2,000 each raise 3,000 to 7,000.
        Assert.Equal((7_000, 9), Ask(lord => (lord[_FIN_PC_TROOPS], lord[_FIN_PC_SELF_CALL_UP_LEFT])));

        BarracksWindow.Open_5390_WIN_Barracks();
        game.Step();
        game.Click("5390_BTN_Draft");
        Assert.Contains("1 gold", game.Text("160_LBL_Message"));
        Yes();
        game.Until(() => Ask(lord => lord[_FIN_PC_TROOPS]) == 12_000);
        Assert.Equal(999, Ask(lord => lord[_FIN_PC_GOLD]));
        // One gold brought the 5,000 that were missing from 12,000. No room is left, so nothing
        // can be chosen and the button goes dead.
        Assert.Equal("0/0", game.Text("5390_LBL_ReserveforcesNumber"));
        game.Until(() => !game.Get("5390_BTN_Draft").Enabled);

        BarracksWindow.Add_5391_WIN_RaiseArmy();
        // The rest between musters is ended, so that full barracks are what the refusal is about.
        Change(lord => lord.EndRest(GameConstants.SELFCALLUP_TimeLine_UNIQUEID + 1));
        game.Step();
        game.Click("5391_BTN_Confirm");
        Assert.StartsWith("The barracks are full", Told());
        // The request is sent past the window, so the realm itself has to refuse it. The count
        // staying at 9 shows that a refused muster costs nothing.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_SELF_CALLUP);
        Told();
        Assert.Equal(9, Ask(lord => lord[_FIN_PC_SELF_CALL_UP_LEFT]));

        Change(lord => (lord[_FIN_PC_TROOPS], lord[_FIN_PC_GOLD]) = (0, 1));
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUSET_REFILL_SOLDIER);
        game.Wait(0.2);
        // With empty barracks a single gold buys the full SoldiersPerGold and is spent.
        Assert.Equal((BarracksRules.SoldiersPerGold, 0), Ask(lord => (lord[_FIN_PC_TROOPS], lord[_FIN_PC_GOLD])));
    }
}
