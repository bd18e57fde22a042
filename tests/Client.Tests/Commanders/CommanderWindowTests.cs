/*
 * Checks the list of commanders and the hints around it by clicking in the client and comparing
 * what it shows with the player's data in the realm. The order of the list is read through Listed,
 * and the data through Ask. Only the last test also sends requests directly, with a value that the
 * tick box doesn't send.
 */
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class CommanderWindowTests : CommanderStory
{
    const long Ferrane = 49;    // two stars
    const long Wadrin = 17;     // four stars

    /// <summary>
    /// The IDs in the order in which the list shows them, so that a test can compare order and
    /// filter in one step.
    /// </summary>
    long[] Listed
    {
        get
        {
            var list = game.Get<PnxTextureTable>("5554_TXT_General");
            return [.. Enumerable.Range(0, list.SlotCount).Select(place => list.GetSlot(place)!.Data.KeyValue)];
        }
    }

    [Fact]
    public void The_leader_comes_first_then_stars_or_levels_and_only_those_who_are_asked_for()
    {
        var (old, few) = (Join(Ferrane, 15), Join(Wadrin));
        var leader = Mine[0];
        game.Click("5115_BTN_HUDBOTTOM_General");
        // By stars, Wadrin with four at level 1 is before Ferrane with two at level 15. The switch
        // below sorts by level, and the two change places.
        Assert.Equal([leader, few, old], Listed[..3]);
        game.Click("5554_TGL_GeneralList");
        Assert.Equal([leader, old], Listed[..2]);
        game.Choose("5554_DDL_GeneralFilterList", "In a formation");
        // Compares the whole list this time, since nobody else may be left in it.
        Assert.Equal([leader], Listed);

        game.Choose("5554_DDL_GeneralFilterList", "All");
        game.Click(Line(few));
        game.Click("5554_TGL_DetailCheckBox");
        game.Until(() => Ask(lord => lord[_FIN_PC_LEADER_CMDID]) == few);
        // The new leader is first although the list is still sorted by level and he has only level
        // 1.
        Assert.Equal([few, old], Listed[..2]);
    }

    [Fact]
    public void Whoever_is_clicked_while_the_player_talks_is_named_in_the_line()
    {
        Open("5554_TAB_General");
        game.Click("5134_BTN_Chat");
        game.Wait(0.5);
        var line = Line(Mine[1]);
        game.Click(line);
        game.Wait(0.5);
        // The expected name comes from the row itself, so it doesn't matter who the second
        // commander is.
        Assert.Contains(line.GetControl("5554_LBL_GeneralName")!.Text, game.Text("5100_TXF_ChatIn"));
    }

    [Fact]
    public void What_gold_buys_tells_its_price_and_coins_and_close_buttons_tell_what_they_are()
    {
        Open("5554_TAB_General");
        game.PointAt(game.Get("5554_BTN_SlotAdd"));
        Assert.EndsWith("{N}{C FFC85A}20 gold{C ?}", game.Text("5131_LBL_Tip"));
        game.PointAt(game.Get("5554_BTN_End"));
        Assert.StartsWith("Closes the window.", game.Text("5131_LBL_Tip"));
        game.Click("5554_BTN_End");
        CollectWindow.Open_5561_WIN_Collect();
        game.PointAt(game.Get("5561_PIC_LevyMoney"));
        Assert.StartsWith("Silver builds", game.Text("5131_LBL_Tip"));
    }

    [Fact]
    public void A_skill_without_a_tick_is_kept_for_orders()
    {
        var commander = Mine[0];
        Open("5554_TAB_General");
        game.Click("5554_TGL_TroopsSkillBox_1");
        // The 0 must have arrived before the requests go out. Otherwise the 1 at the end could be
        // the old value. The 7 that is sent ends up as 1.
        game.Until(() => Ask(lord => lord.Commanders[commander][_FIN_TASK_ENT_BS]) == 0);
        CSGameConnector.Instance.RequestEntChangeOption(commander, _FIN_LV, 1);
        CSGameConnector.Instance.RequestEntChangeOption(commander, _FIN_TASK_ENT_BS, 7);
        game.Wait(0.3);
        Assert.Equal(1, Ask(lord => lord.Commanders[commander][_FIN_TASK_ENT_BS]));
    }
}
