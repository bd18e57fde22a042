/*
 * Plays a guild member who uses the buildings of the guild's house, with GoIn, Click and Lord
 * taken from HouseStory. Lord works on the player within the realm: it hands out goods and levels,
 * and checks what is left afterwards. Between these steps the tests use the windows as a player
 * would, and compare labels and buttons with the realm's state. Two tests also take the player's
 * client away, to see that a window whose answer doesn't come gives its buttons back after some
 * seconds.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Client.Tests;

/// <summary>What members do in the buildings of their house: wheels, workshop, stables, council.</summary>
public sealed class WorkshopWindowTests : HouseStory
{
    [Fact]
    public void The_wheels_turn_until_the_realm_has_told_what_the_guild_gets()
    {
        GoIn();
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_ROULLET_BLDG);
        Assert.Equal((false, "0"), (game.Sees("5133_BTN_World"), game.Text("5700_LBL_TicketCount")));
        // The tokens arrive while the window is open, and its count has to follow without opening
        // it again.
        Lord(lord => lord.World.Supply.Items(lord, WheelRules.Token, 3));
        Assert.Equal("3", game.Text("5700_LBL_TicketCount"));
        game.Wait(1.5);
        game.Click("5700_BTN_Start");
        game.Wait(1);
        // Both buttons must be locked while the wheels turn, as either one being enabled fails
        // this.
        Assert.False(game.Get("5700_BTN_Start").Enabled || game.Get("5700_BTN_End").Enabled);
        game.BothUntil(() => game.Text("5700_LBL_GainResult").EndsWith("gratefully received", StringComparison.Ordinal), minutes: 0.5);
        game.Until(() => game.Get("5700_BTN_Start").Enabled);
        Assert.Equal("2", game.Text("5700_LBL_TicketCount"));

        // The guild gets it, but the player never hears of it.
        Lord(lord => lord.Client = null);
        game.Click("5700_BTN_Start");
        // The window is still locked after 9 seconds and free after 12, so it gives up waiting
        // somewhere between. Both checks are needed to see that it neither gives up at once nor
        // stays locked.
        game.Wait(9);
        Assert.False(game.Get("5700_BTN_End").Enabled);
        game.Wait(3);
        Assert.True(game.Get("5700_BTN_Start").Enabled);
        game.Click("5700_BTN_End");
        Assert.True(game.Sees("5133_BTN_World"));
    }

    [Fact]
    public void Gear_is_taken_apart_and_made_in_the_workshop()
    {
        const long spear = 1101, rivets = 60034, straps = 60035;
        Lord(lord =>
        {
            // Making the sword is to cost 13 straps and 300 iron: 30 straps become 17, and 1,000
            // iron become 700.
            lord.World.Supply.Items(lord, straps, 30);
            (lord[_FIN_PC_IRON], lord[_FIN_PC_LEVEL]) = (1_000, 20);
            lord.Guild!.House[(long)GUILDAGIT_CRAFT_BLDG][_FIN_GCBLD_LV] = 10;
        });
        GoIn();
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_CRAFT_BLDG);
        // The same job is ended in two ways. After the cancel the spear is still there and there
        // are no rivets; after the skip it is the other way round.
        TakeApart();
        game.Click("5513_BTN_DecomposeCancel");
        game.Answer("160_BTN_Select");
        Lord(lord => Assert.Equal((1, 0), (lord.CountOf(spear), lord.CountOf(rivets))));
        TakeApart();
        game.Click("5513_BTN_DecomposeSkip");
        game.Answer("160_BTN_Select");
        Lord(lord => Assert.Equal((0, 1, 99), (lord.CountOf(spear), lord.CountOf(rivets), lord[_FIN_PC_GOLD])));

        game.Click("5513_TAB_02");
        game.Until(() => game.Sees("5513_BTN_Make"));
        game.Click("5513_BTN_Make");
        game.Wait(0.5);
        game.Click("5597_TXF_Search");
        game.Type("turrok"); // Nobody types the capital letter.
        game.Click("5597_BTN_Search");
        game.Click("5597_BTN_Making");
        Assert.StartsWith("Make Turrok's first sword?", game.Text("160_LBL_Message"), StringComparison.Ordinal);
        game.Answer("160_BTN_Select");
        Lord(lord => Assert.Equal((17, 700), (lord.CountOf(straps), lord[_FIN_PC_IRON])));
        // The clock jumps ahead so that the sword gets finished, as this job isn't skipped.
        game.Realm.Clock.Now += TimeSpan.FromHours(2);
        // The sword is recognized by its name, which the client's tables give for the item's ID.
        game.Until(() => CSPlayer.Instance.MyNation!.Items.Any(one => CSVDataParser.Instance.GetKoreanName("Item", "ITEM_NAME", one.ID) == "Turrok's first sword"));

        // Starts a job with the first item in the list and returns while it is still running, as
        // soon as it can be skipped. The caller decides how it ends.
        void TakeApart()
        {
            game.Click("5513_BTN_Decompose");
            game.Wait(0.5);
            game.DoubleClick(game.Get("5596_TXT_MaterialItemList", 0));
            game.Click("5596_BTN_Decompose");
            game.Answer("160_BTN_Select");
            game.Until(() => game.Sees("5513_BTN_DecomposeSkip"));
        }
    }

    [Fact]
    public void A_mount_goes_to_pasture_and_a_cape_is_woven_anew()
    {
        const long mare = 30501, cape = 45501, wool = 60073;
        Lord(lord =>
        {
            lord.World.Supply.Items(lord, mare, 1);
            lord.World.Supply.Items(lord, cape, 1);
            lord.World.Supply.Items(lord, wool, 140);
            lord.Guild!.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_LV] = 10;
        });
        GoIn();
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_HORSE_BLDG);
        // Nothing lies in the slot yet. The button is locked again below, once the mare has gone
        // and left the slot empty.
        Assert.False(game.Get("5705_BTN_Butchery").Enabled);
        game.Drag(game.Get("5705_TXT_MaterialItemList", 0), game.Get("5705_BOX_SlotItem"));
        game.Click("5705_BTN_Butchery");
        game.Click("160_BTN_Select");
        game.Wait(0.5);
        Assert.False(game.Get("5705_BTN_Butchery").Enabled);
        // The order counts here as well. The mare is part of the filter, so it would show up in
        // the list if it were still in the bag.
        Lord(lord => Assert.Equal([cape, wool, 60071], lord.Bag.Values.Select(one => one[_FIN_ITEM_ID]).Where(item => item is mare or cape or wool or 60071)));

        game.Click("5705_TAB_03");
        game.PointAt(game.Get("5705_BOX_ItemSlotQuestion"));
        Assert.True(game.Sees("5131_LBL_Tip"));
        game.Click("5705_BTN_End");
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_LAUNDRY_BLDG);
        game.DoubleClick(game.Get("5517_TXT_MaterialItemList", 0));
        game.Click("5517_BTN_Making");
        game.Click("160_BTN_Select");
        game.Wait(0.5);
        // The wool has to be used up to the last of the 140, as any rest would still be found in
        // the bag.
        Lord(lord => Assert.DoesNotContain(lord.Bag.Values, one => one[_FIN_ITEM_ID] is cape or wool));
        Assert.False(game.Get("5517_BTN_Making").Enabled);
    }

    [Fact]
    public void A_council_that_hears_nothing_more_of_its_appointment_sits_again()
    {
        GoIn();
        LookForOmuk();
        Lord(lord =>
        {
            var recipe = Omuk(lord);
            // These are the four commanders for the four seats that TakeSeats fills.
            foreach (var commander in (long[])[recipe.MetID_01, recipe.MetID_02, recipe.MetID_03, recipe.MetID_03])
                lord.World.Supply.Commander(lord, commander, 1);
        });
        game.PointAt(game.Get("5516_TXT_TargetCmdList", 0));
        Assert.Equal("Omuk", game.Text("5364_LBL_DetailCmdName"));
        TakeSeats();
        Assert.False(game.Get("5516_BTN_Resolution").Enabled);
        // All seats are taken by now, but the button stayed locked, so the seal is what is still
        // missing.
        Lord(lord => lord.Receive(Omuk(lord).Seal));

        // Something else takes its place before anybody has retired. Who sits there next has not been asked for.
        game.Click("5516_BTN_Resolution");
        game.Click("161_BTN_Select");
        // The window is removed in the middle of the appointment. The one opened after it must not
        // stay locked by what was begun here.
        GUIManager.Instance.DeleteGUIObject(CouncilWindow.CouncilPath);
        LookForOmuk();
        TakeSeats();
        game.Wait(5);
        Assert.True(game.Get("5516_BTN_Resolution").Enabled);

        Lord(lord => lord.Client = null);
        game.Click("5516_BTN_Resolution");
        game.Click("161_BTN_Select");
        game.Wait(7);
        // After 7 seconds the window still waits for the realm's answer, and after 9 it can be
        // closed again.
        Assert.False(game.Get("5516_BTN_End").Enabled);
        game.Wait(2);
        Assert.True(game.Get("5516_BTN_End").Enabled);

        // Opens the council and narrows its list by name, so that the first entry is the one that
        // the test points at.
        void LookForOmuk()
        {
            Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_UNITE_BLDG);
            game.Click("5516_TXF_Search");
            game.Type("Omuk");
            game.Click("5516_BTN_Search");
        }

        void TakeSeats()
        {
            // Takes the entries 0 to 3 of the list, so the player needs at least four commanders
            // that are shown there.
            for (var seat = 0; seat < 4; seat++)
                game.DoubleClick(game.Get("5516_TXT_MyCmdList", seat));
        }

        static CSGaResolution Omuk(Player lord) => CSGaResolution.Recipe(lord.World.Tables.Rows("GAResolution").Single(row => row.ID == 1));
    }

    [Fact]
    public void An_open_building_shows_how_it_grows_and_what_the_player_can_do_by_now()
    {
        GoIn();
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_MAIN_BLDG);
        // The price is only compared with the later one, so the test doesn't depend on the figures
        // in the tables.
        var price = game.Text("5511_LBL_Food");
        Lord(lord => lord.Guild!.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_LV] = 9);
        Assert.NotEqual(price, game.Text("5511_LBL_Food"));

        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_CRAFT_BLDG);
        Lord(lord =>
        {
            lord.Guild!.House[(long)GUILDAGIT_CRAFT_BLDG][_FIN_GCBLD_LV] = 9;
            lord.Guild.Members[lord.Id][_FIN_GMEM_DECOMPOSE_ACCEXP] = 4_000;
        });
        Assert.Equal("4,000", game.Text("5513_LBL_MyExp"));
        game.Click("5513_TAB_02");
        game.Wait(0.5);
        game.Click("5513_BTN_Make");
        Assert.False(game.Get("5597_BTN_Making").Enabled);
        // The window tells which item it has chosen. The player then receives just the price that
        // the rules name for it, and that must be enough to unlock the button.
        var item = game.Get("5597_GRP_ItemInfo").VarKeyValue;
        Lord(lord => lord.Receive(new HouseJobRules(lord.World.Tables).PriceOf(JOB_TYPE.JOBTYPE_GUILDBLDG_MAKING1, 0, item)));
        Assert.True(game.Get("5597_BTN_Making").Enabled);
    }
}
