/*
 * Changes the player in the realm while a window is open and checks that the window shows it
 * without being opened again. The tests read a text, a list or a tab, make a change through Change
 * or Join, and read it again. They also cover the limits: a text written by hand is kept, an
 * unrelated change leaves an open question alone, and nothing moves during a battle.
 */
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Open windows show all changes, without code of their own for each of them.</summary>
public sealed class FollowingTests : CommanderStory
{
    const string Musters = "5391_LBL_RaiseArmyRemainNumber";

    void BecomePatron() => Change(lord => Realm.Buffs.Begin(lord.World, lord, 40141));

    void Muster(long left) => Change(lord => lord[ENUMLIST._FIN_PC_SELF_CALL_UP_LEFT] = left);

    [Fact]
    public void What_has_changed_is_shown_and_what_was_written_over_it_stays()
    {
        BarracksWindow.Add_5391_WIN_RaiseArmy();
        Muster(1);
        Assert.StartsWith("1/", game.Text(Musters));

        // From here on the text is no longer the one the window worked out, so the next change
        // must leave it alone.
        game.Get(Musters).Text = "None today";
        Muster(2);
        Assert.Equal("None today", game.Text(Musters));
    }

    [Fact]
    public void The_barracks_have_more_room_as_soon_as_patronage_begins()
    {
        // With no soldiers and plenty of food, the room in the barracks is what limits the number.
        Change(lord => (lord[ENUMLIST._FIN_PC_TROOPS], lord[ENUMLIST._FIN_PC_FOOD]) = (0, 1_000_000));
        BarracksWindow.Open_5390_WIN_Barracks();
        game.Step();
        // Read before patronage begins, as the same property must give more afterwards. The click
        // then shows that the window uses the new number too.
        var before = CSPlayer.Instance.PossibleCallUpCount;
        BecomePatron();
        game.Click("5390_BTN_Max");
        Assert.True(CSPlayer.Instance.PossibleCallUpCount > before);
        Assert.Equal($"{CSPlayer.Instance.PossibleCallUpCount}", game.Text("5390_TXF_DraftPersonnelNumber"));
    }

    [Fact]
    public void The_fair_gives_its_other_present_as_soon_as_patronage_begins()
    {
        game.Click("5137_BTN_HUDBOTTOM_Store");
        game.Click("5367_TAB_Event");
        Assert.Contains("Guest's gift", game.Texts("5367_TXT_Gear", 0));
        game.Click("5367_TXT_Gear", 1);
        game.Click("5367_BTN_Buy");
        // Another buff changes the lord as well, but not the goods of the fair, so the question
        // about the purchase has to stay open.
        Change(lord => Realm.Buffs.Begin(lord.World, lord, 10001));
        Assert.True(game.Sees("5404_BTN_Purchase"), "this has nothing to do with the fair");
        BecomePatron();
        Assert.Equal(["Patron's gift", "[Named]", "Free"], game.Texts("5367_TXT_Gear", 0));
    }

    [Fact]
    public void Tabs_and_lists_follow_a_castle_that_grows_and_people_who_come()
    {
        const long tarkhai = 167;
        Change(lord => lord.Build(GameConstants.MainBuildingID, 7));
        Open(TroopsWindow.DispositionTab);
        Assert.False(game.Sees(TroopsWindow.MergeTab));
        // The tab for merging comes with level 8, so level 7 before it shows that this very step
        // brings it.
        Change(lord => lord.Build(GameConstants.MainBuildingID, 8));
        Assert.True(game.Sees(TroopsWindow.MergeTab));

        SkillBookWindow.Open_5402_WIN_SkillBookCmd();
        game.Step();
        game.Click("5402_TAB_02");
        // The number of slots is compared with itself, so the test doesn't depend on how many
        // commanders the story starts with.
        var before = game.Get<PnxTextureTable>("5402_TXT_CmdList").SlotCount;
        Join(tarkhai, level: 40);
        Assert.Equal(before + 1, game.Get<PnxTextureTable>("5402_TXT_CmdList").SlotCount);
    }

    [Fact]
    public void What_a_battle_has_changed_is_shown_after_it()
    {
        Muster(1);
        BarracksWindow.Add_5391_WIN_RaiseArmy();
        CSPlayer.Instance.PlayerSpecialState = SPECIALSTATE.TBattle;
        Muster(2);
        // The change has arrived but is held back while the battle lasts. It is not lost: the
        // window catches up once the state is None again.
        Assert.StartsWith("1/", game.Text(Musters));

        CSPlayer.Instance.PlayerSpecialState = SPECIALSTATE.None;
        game.Wait(0.1);
        Assert.StartsWith("2/", game.Text(Musters));
    }
}
