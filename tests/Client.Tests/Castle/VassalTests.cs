/*
 * Plays both sides of vassalage with the lord Corunne: she pays taxes as a vassal, is set free,
 * rules over the player as his lord, and rises against him. The tests bind the two directly in the
 * realm, work with the vassals' hall in the client, and then ask the realm who is whose master. In
 * Vassalage.Bind and Vassalage.Win the master comes first and the vassal second.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class VassalTests : CommanderStory
{
    /// <summary>
    /// The given lord only provides the world to search. Corunne is looked up at each use, inside
    /// the Change or Ask that needs her.
    /// </summary>
    static Player Corunne(Player lord) => lord.World.FindPlayer("Corunne")!;

    [Fact]
    public void A_vassal_brings_more_with_each_level_of_the_hall_until_he_is_set_free()
    {
        Change(lord =>
        {
            // Level 21 gives 16.3% of a vassal's taxes and the next level 16.6%. The number of
            // vassals grows more slowly: one until level 60.
            lord.Build(GameConstants.VassalsHall_BID, 21);
            Vassalage.Bind(lord, Corunne(lord));
        });
        BuildingWindow.Open_5129_WIN_Building(GameConstants.VassalsHall_BID);
        game.Step();
        Assert.Equal(
            ("16.3% of their taxes", "16.6% of their taxes", "Room for one more at level 60"),
            (game.Text("5129_LBL_CurSpecialProperty"), game.Text("5129_LBL_NextAddProperty"), game.Text("5129_LBL_SpecialProperty_01")));
        game.Click("5129_BTN_BuildingEnd");
        // Of taxes of 1,000 the hall takes 16.3%, which are the 163 that the list shows next to
        // her name.
        Change(lord => Vassalage.Share(Corunne(lord), 1_000));
        VassalHallWindow.Add_5420_WIN_VassalHall();
        game.Step();
        Assert.Equal(["Corunne", "163"], game.Texts("5420_TXT_VassalLst", 0)[..2]);
        Assert.Equal("Vassals (1/1)", game.Text("5420_LBL_AllVassalHall"));
        // The taxes are asked for twice, but the silver rises by 163 only once, because the first
        // request has emptied what was waiting.
        for (var time = 0; time < 2; time++)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_COURTIER_GAINTAX);
        game.Wait(0.2);
        Assert.Equal(1_000_163, Ask(lord => lord[_FIN_PC_SILVER]));

        game.Click(In("5420_TXT_VassalLst", 0, "5420_BTN_VassalGiveUp"));
        game.Until(() => game.Sees("161_BTN_Select"));
        game.Wait(0.5);
        game.Click("161_BTN_Select");
        game.Until(() => game.Text("5420_LBL_AllVassalHall") == "Vassals (0/1)");
        // A master of 0 means that she has no lord any more. The letter tells her so.
        Assert.Equal((0, "USERLOG_VASSAL_FREE"),
            Ask(lord => (Corunne(lord).Master, lord.World.State.Letters.Values.Last(letter => letter.To == Corunne(lord).Id).Text)));
    }

    [Fact]
    public void A_vassal_marches_against_his_lord_unless_that_one_has_just_been_beaten()
    {
        Change(lord =>
        {
            lord.World.SettleAll();
            // The sides are exchanged here: Corunne is the master, and the player is her vassal.
            Vassalage.Bind(Corunne(lord), lord);
        });
        VassalHallWindow.Add_5420_WIN_VassalHall();
        game.Until(() => game.Sees("5420_LBL_LordName") && game.Text("5420_LBL_LordName") == "Corunne");
        // A last defence that lies an hour ahead of the realm's clock still protects her, so the
        // march ends in a message and no battle begins.
        Change(lord => Corunne(lord)[_FIN_PC_LAST_DEFTIME] = ServerTime.FromDate(lord.World.Now.AddHours(1)));
        March();
        game.Until(() => game.Sees("140_LBL_Message"));
        Assert.Null(Ask(lord => lord.Battle));
        game.Click("140_BTN_Confirm");

        Change(lord => Corunne(lord)[_FIN_PC_LAST_DEFTIME] = 0);
        // The player names himself in the request. If that freed him, he would have no lord left
        // to march against, and the battle awaited below wouldn't begin.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_RELEASE_COURTIER_PAR1, Ask(lord => lord.Id)); // a vassal can't free himself
        March();
        game.Until(() => Ask(lord => lord.Battle != null));

        // Both marches go through the same warning and confirm it, so the first is refused only
        // after the player has said yes.
        void March()
        {
            game.Click("5420_BTN_LordReverseAttack");
            game.Until(() => game.Sees("160_BTN_Select")); // a warning about empty places in the formation
            game.Click("160_BTN_Select");
        }
    }

    [Fact]
    public void A_full_hall_takes_no_more_vassals_and_none_who_has_no_hall_to_rise_from()
    {
        Change(lord =>
        {
            // With a hall of level 0 Corunne can't become a vassal, although she was beaten. Level
            // 1 below is enough.
            Corunne(lord).Build(GameConstants.VassalsHall_BID, 0);
            Vassalage.Win(lord, Corunne(lord));
        });
        // The keys are copied to a list inside Ask, so later changes to the vassals can't touch
        // what is compared here.
        Assert.Empty(Ask(lord => lord.Vassals.Keys.ToList()));
        Change(lord => Corunne(lord).Build(GameConstants.VassalsHall_BID, 1));
        Change(lord =>
        {
            // The order matters: the first victory takes the only place, and Oruna, who comes
            // second, is turned away. Corunne stays.
            Vassalage.Win(lord, Corunne(lord));
            Vassalage.Win(lord, lord.World.FindPlayer("Oruna")!);
        });
        Assert.Equal(["Corunne"], Ask(lord => lord.Vassals.Keys.Select(id => lord.World.State.Players[id].Name).ToList()));
    }

    [Fact]
    public void A_lord_sees_who_stands_before_his_castle_until_that_is_decided()
    {
        Change(lord =>
        {
            Vassalage.Bind(lord, Corunne(lord));
            // Corunne must be a vassal before she can rise, so she is bound first.
            BattleRoom.Open(new Uprising(Corunne(lord), lord));
        });
        game.Until(() => game.Sees("5141_LBL_AttackState"));
        GUIManager.Instance.DeleteAllGUIObject(); // as at the beginning of a battle
        // The label has to be there directly after all GUI objects were deleted, with no step of
        // the game in between.
        Assert.StartsWith("Corunne", game.Text("5141_LBL_AttackState"));
        game.BothUntil(() => !game.Sees("5141_LBL_AttackState"));
        // Corunne is free, and the player has a truce.
        Assert.Equal((0, true), Ask(lord => (Corunne(lord).Master, Feuds.IsSafe(lord))));
        Assert.Contains("TEXTBOX_VASSAL_RISEN", Ask(lord => lord.World.State.LettersTo(Corunne(lord).Id).Select(letter => letter.Text).ToList())); // she was away
    }
}
