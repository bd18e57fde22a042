/*
 * Plays the rooms in which expeditions gather, from the list to setting out together. Each test
 * starts its own game, clicks through the windows as corunne, and uses guests or direct changes in
 * the realm for what others do. The checks compare the windows with the state of the rooms in the
 * realm.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

public class RoomTests
{
    const long Password = 4711;

    [Fact]
    public void Whoever_comes_later_sees_the_rooms_that_are_open_already_until_they_close()
    {
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true));
        // The room exists before corunne enters, so its announcement can't have reached him while
        // he was playing.
        game.Realm.Enter("oruna").Words(new(PCOMMANDID_CG_MAKE_CHANNEL_DUN, 1, 0), "Low tide");
        game.EnterAs("corunne");
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_NormalDun");
        game.Until(() => game.Sees("5524_LBL_InRoomName"));
        Assert.Equal("Low tide", game.Text("5524_LBL_InRoomName"));

        // Other servers may send nothing but this.
        game.Realm.Lord("Corunne").Words(new(PCOMMANDID_GC_DELETECHANNEL_ITEM_DUN, game.Realm.Lord("Oruna").Room!.Id), " ");
        game.Until(() => game.Sees("5524_LBL_NoRoom"));
    }

    [Fact]
    public void Whoever_clicks_twice_for_a_new_room_types_its_title_all_the_same()
    {
        using var game = TestGame.Started();
        game.EnterAs("corunne");
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_NormalDun");
        // With 0 runs left the button is disabled, with 1 it is enabled. The order matters, as the
        // click below needs the enabled button.
        foreach (var left in (long[])[0, 1]) // a new day can begin while the window is open
        {
            game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![ENUMLIST._FIN_PC_DUN_PLAYLEFTCOUNT] = left);
            game.Wait(0.1);
            Assert.Equal(left > 0, game.Get("5524_BTN_Create").Enabled);
        }
        game.Click("5524_BTN_Create");
        game.Wait(0.15);
        // The second click lands wherever the pointer still is, while the new window opens. The
        // typed text must reach the title nevertheless.
        game.Press();
        game.Release();
        game.Type("Ebb");
        Assert.EndsWith("Ebb", game.Text("5525_TXF_SubjectConts"));
    }

    [Fact]
    public void A_guest_whom_the_leader_has_expelled_leaves_even_if_the_server_waits_for_him()
    {
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true));
        game.EnterAs("corunne");
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_NormalDun");
        game.Click("5524_BTN_Create");
        game.Click("5525_BTN_Create");
        game.Until(() => game.Sees("5526_BTN_Start"));
        // This sends the bare message and leaves the lord in his room on the realm's side. The
        // room becomes null only after the client has reacted to it.
        game.Realm.Lord("Corunne").Message("MSYS_BANISHMENT_GUEST");
        game.Until(() => game.Sees("140_BTN_Confirm"));
        game.Answer("140_BTN_Confirm");
        game.Until(() => game.Realm.Lord("Corunne").Room is null);
        Assert.Equal((false, true), (game.Sees("5526_BTN_Start"), game.Sees("5524_BTN_Create")));
    }

    [Fact]
    public void Whoever_fights_while_friends_wait_in_a_room_still_sets_out_with_them()
    {
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true));
        game.EnterAs("corunne");
        var friend = game.Realm.Enter("oruna");
        var (lord, other) = (game.Realm.Lord("Corunne"), game.Realm.Lord("Oruna"));
        // Puts a lord into a campaign battle at the first position he has, independent of any
        // room.
        void Fight(Player who)
        {
            game.Realm.Realm.Do(_ => BattleRoom.Open(new CampaignBattle(who, who.TroopPositions.First().Value.Keys.First())));
            game.Pass(2);
        }
        // The 6 seconds leave time for the result to reach the players.
        void EndFight(Player who)
        {
            game.Realm.Realm.Do(_ => who.Battle!.EndNow());
            game.Pass(6);
        }

        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_NormalDun");
        game.Click("5524_BTN_Create");
        game.Get("5525_TXF_PasswordConts").Text = $"{Password}";
        game.Click("5525_BTN_Create");
        game.Until(() => game.Sees("5526_BTN_Start"));
        // A visit to the guild's place and back must bring the window of the room up again.
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, lord.Guild!.Id, 0);
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.GuildAgit);
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
        game.Until(() => game.Sees("5526_BTN_Start"));
        // The friend joins with the number that was typed as the password above.
        friend.Words(new(PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2, lord.Room!.Id, Password), " ");
        Fight(lord);
        Assert.False(game.Sees("5526_BTN_Start"));
        EndFight(lord);
        // Closing the result leads back to the room, where the friend who joined meanwhile is in
        // the second slot.
        game.Click("5322_BTN_ResultCancel");
        Assert.Contains("Oruna", game.Texts("5526_TXT_UserList", 1));

        // Now the friend fights, so the start is refused with a message. The same click works once
        // his battle is over.
        Fight(other);
        game.Click("5526_BTN_Start");
        game.Until(() => game.Sees("140_LBL_Message"));
        Assert.StartsWith("Oruna is busy", game.Text("140_LBL_Message"));
        game.Answer("140_BTN_Confirm");
        EndFight(other);
        game.Click("5526_BTN_Start");
        game.Until(() => game.Sees("5531_BTN_Out"));
        // Both are on the same field, and setting out has dissolved the room.
        Assert.Equal((lord.Field, null), (other.Field, lord.Room));
    }
}
