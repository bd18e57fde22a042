/*
 * Plays the world map, the city map and the maps of fields and mines against a realm in the same
 * process, and checks what the player sees as well as what the realm holds. Most tests start with
 * Grow, which gives the castle, fronts and province that they need. After that GoTo opens a map,
 * Spot finds a sprite on it and Click presses it through the camera. Lord reaches into the realm,
 * to change it or to assert on it, and then lets the client catch up. Fight and End settle battles
 * without playing them.
 */
using System.Numerics;
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The maps outside of the castle: provinces, neighbours, and their land.</summary>
public sealed class WorldMapTests : IDisposable
{
    /// <summary>
    /// Ids of provinces, as the realm and GetCitySprite both take them. Province 1 is where the
    /// castle stands before Grow moves it.
    /// </summary>
    const long Ropewalk = 2, Highmoor = 3, Reedwater = 4;
    const long PetrelStack = 120, NinthPin = 131;

    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so every row of a theory has a
    /// realm and a game of its own, and nothing that a test changes reaches another.
    /// </summary>
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));

    public WorldMapTests()
    {
        game.EnterAs("arden");
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Runs a change inside the realm's own Do, then lets the game run for a moment so that the
    /// news reaches the client before the test looks at a window. Changes that must be seen
    /// together belong into one call, since game time passes between two. Asserts may stand in the
    /// change too.
    /// </summary>
    void Lord(Action<Player> change)
    {
        game.Realm.Realm.Do(world => change(world.FindPlayer("Arden")!));
        game.Wait(0.1);
    }

    /// <summary>Lessons that begin or end with a dialog.</summary>
    static readonly long[] Talkative = [145, 148];

    /// <summary>Sets the level of the castle, the last front and the province of the player.</summary>
    void Grow(long castle, long front, long province)
    {
        // Order matters here: the castle's level, the finished lessons and then Openings.Update,
        // which works on both. The fronts come last.
        Lord(lord =>
        {
            lord.Build(GameConstants.MainBuildingID, castle);
            foreach (var lesson in Talkative)
            {
                lord.Quests.Remove(lesson);
                lord.FinishedQuests[lesson] = new();
            }
            Openings.Update(lord.World, lord);
            // The front after 120 is 130, and from there the ids run on by one. With PetrelStack
            // as the last front only 120 is opened, because 130 is already beyond it; with
            // NinthPin it is 120, 130 and 131. Each is also marked as cleared, which the move to
            // another province asks for.
            for (var next = PetrelStack; next <= front; next = next == PetrelStack ? 130 : next + 1)
            {
                Fronts.Open(lord.World, lord, next);
                lord.Nations[next][_FIN_NAT_CLEAR] = 1;
            }
        });
        // Province 1 needs no move. For another one the old castle is given up before the new one
        // is settled, and the lord's own province field is set as well, because tests and rules
        // read it apart from the estate.
        if (province > 1)
            Lord(lord =>
            {
                lord.World.Abandon(lord.World.EstateOf(lord, Land.Castle)!);
                lord.World.Settle(lord, Land.Castle, province);
                Plots.TellPlaces(lord.World, lord);
                lord[_FIN_PC_PROVINCEID] = province;
            });
        game.Wait(1);
    }

    /// <summary>
    /// The second of waiting gives the map behind the button time to arrive and be drawn, so that
    /// Spot finds its sprites right afterwards.
    /// </summary>
    void GoTo(string button)
    {
        game.Click(button);
        game.Wait(1);
    }

    /// <summary>
    /// Clicks at the middle of the picture, not at the owner's origin: the sprite's centre is added
    /// to the position in the world, and the main camera turns the sum into a point on the screen.
    /// The thing must therefore be in view and have a sprite.
    /// </summary>
    void Click(CSObjectSprite thing)
    {
        game.MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(thing.Owner.WorldPosition + new Vector3(thing.Sprite!.Centre, 0)));
        game.Press();
        game.Release();
        game.Wait(0.1);
    }

    /// <summary>
    /// Searches the scene anew at each call, because a redrawn map has new sprites and an old
    /// reference would point at one that is gone. Sprites without a type are passed over. Of
    /// several matches the last counts, and with none Last throws, which fails the test.
    /// </summary>
    CSObjectSprite Spot(Func<CSObjectSprite, bool> which) => game.Game.Scene.All<CSObjectSprite>().Last(thing => thing.SPType != default && which(thing));

    [Fact]
    public void A_lord_moves_his_castle_and_meets_his_new_neighbours()
    {
        Grow(castle: 10, PetrelStack, province: 1);
        Lord(lord =>
        {
            // This farm exists only to be lost: after the move the realm must no longer know an
            // estate of this kind for the lord.
            lord.World.Settle(lord, Land.Farm, 1, 0, 3);
            Plots.TellPlaces(lord.World, lord);
        });
        GoTo("5133_BTN_World");
        Click(CWorldMapViewController.GetCitySprite(Highmoor)!); // too far away: the caption says so, and no window opens
        Assert.Equal("Highmoor  (Needs level 20)", CWorldMapViewController.GetCitySprite(Highmoor)!.Owner.FirstBelow<Caption>()!.Text);
        Assert.False(game.Sees("5281_WIN_WorldCity"));
        // Puts a label of the test's own on the world map. It is looked for again after the move,
        // when no clone of it may be left.
        CWorldMapViewController.MakeObjectName_Wdg(CWorldMapViewController.GetCitySprite(Ropewalk)!, "Soon mine", Color.White);
        Assert.Equal("Soon mine", CS2DAssetManager.Instance.GetClones("s7_1").Single().Get<Label>()!.Text);

        Click(CWorldMapViewController.GetCitySprite(1)!);
        Assert.Equal((false, "Your castle is here."), (game.Get("5281_BTN_CityMigration").Enabled, game.Text("5281_LBL_MoveHint")));
        Click(CWorldMapViewController.GetCitySprite(Ropewalk)!);
        Assert.Equal(("Ropewalk", "Lv 10", "Petrel Stack has been won"), (game.Text("5281_WIN_WorldCity"), game.Text("5281_LBL_ReqLevel"), game.Text("5281_LBL_ReqNation")));
        Assert.Equal("Your fields and mines will stay behind.", game.Text("5281_LBL_MoveHint"));
        game.Click("5281_BTN_CityMigration");
        // The move is over only when the client is on the city map and its window is open. Either
        // alone could come earlier than the other.
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_City && game.Sees("5294_LBL_Name"));
        game.Wait(0.1);

        Assert.Equal("Ropewalk", game.Text("5294_LBL_Name"));
        Assert.Empty(CS2DAssetManager.Instance.GetClones("s7_1"));
        Lord(lord => Assert.Null(lord.World.EstateOf(lord, Land.Farm)));
        // Par1 of a spot is the id of the player who owns it, and 0 where nobody does, so
        // comparing it with AID finds the player's own castle.
        Click(Spot(thing => thing.Par1 == CSPlayer.Instance.AID));
        Assert.StartsWith("Arden", game.Text("5289_LBL_MyCastleName"));
        Lord(lord => lord.Build(GameConstants.MainBuildingID, 11));
        // The level stands between tags in the caption, so ">11<" matches the number alone and not
        // digits within a longer one. The sprite is looked up on each try, since the new level may
        // redraw the map.
        game.Until(() => Spot(thing => thing.Par1 == CSPlayer.Instance.AID).Owner.FirstBelow<Caption>()!.Text.Contains(">11<"));
        game.Click("5294_BTN_LeftArrow");
        game.Wait(0.1);
        Click(Spot(thing => thing.Par1 != CSPlayer.Instance.AID));
        Assert.NotEmpty(game.Text("5290_LBL_AllyNoticComent"));
    }

    [Fact]
    public void The_neighbour_who_was_clicked_last_is_shown()
    {
        Grow(castle: 10, PetrelStack, Ropewalk);
        GoTo("5133_BTN_World");
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_City);
        CSBackGroundViewController.Instance.RequestOwnLand(WorldAssetType.WorldAssetType_City);
        game.Wait(1);
        // The delay is longer than the 0.1 that Click waits, so the second neighbour is clicked
        // before the answer about the first is there. The 1.5 afterwards leave room for both
        // answers, and the one that belongs to the last click must win.
        game.Delay = 1;
        var others = game.Game.Scene.All<CSObjectSprite>()
            .Where(thing => thing is { SPType: SpriteObjectType.SPOT_LocalOtherUser, Par1: > 0 } && thing.Par1 != CSPlayer.Instance.AID).Take(2).ToArray();
        Click(others[0]);
        Click(others[1]);
        game.Wait(1.5);
        Assert.Equal(others[1].Par1, game.Get<PnxWindow>("5290_WIN_AreaAlly").VarKeyValue);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the player isn't asked: against other players the commanders fight automatically
    public void A_field_is_fought_for_and_the_battle_leads_back_to_it(bool isHeld)
    {
        Grow(castle: 14, PetrelStack, Ropewalk);
        GoTo("5133_BTN_Farmland");
        // The comparison with 0 binds first, so this reads (Par1 > 0) == isHeld: an owned field
        // for true, a free one for false.
        Click(Spot(thing => thing.Par1 > 0 == isHeld));
        Assert.Equal(isHeld ? "Free" : "No lord", game.Text("5220_LBL_CityFlag"));
        Assert.False(game.Sees("5220_BTN_FarmAbandon"));
        game.Click("5220_BTN_FarmOccupation");
        game.Click("160_BTN_Select"); // a warning that the drill yard is small
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle);
        // Against the defenders of a free field the player would have to fight himself, so he
        // gives up to end it. A battle for a held field runs to its end alone, for which the next
        // wait allows two minutes.
        if (!isHeld)
            Lord(lord => lord.Battle!.GiveUp(lord));
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None, minutes: 2);
        game.Until(() => game.Sees("5295_LBL_Name"));
        game.Wait(0.1);
        // A free spot of the farm type shows that the battle has led back to the map of fields and
        // not to the castle.
        Assert.Equal(SpriteObjectType.SPOT_LocalFarm, Spot(thing => thing.Par1 == 0).SPType);
    }

    [Fact]
    public void A_field_brings_its_lord_what_he_was_promised()
    {
        const long millersDay = 30011;
        Grow(castle: 14, PetrelStack, Ropewalk);
        // The buff begins before the window opens, so that the promised number and the harvest are
        // both reckoned with it.
        Lord(lord => Buffs.Begin(lord.World, lord, millersDay));
        GoTo("5133_BTN_Farmland");
        var field = Spot(thing => thing.Par1 == 0);
        Click(field);
        var promised = game.Text("5220_LBL_FarmOutputNumber");
        Lord(lord =>
        {
            // Exactly one hour is left to harvest and the store is emptied first, so the food
            // afterwards is one hour's yield and nothing else. It is put through the client's own
            // formatting, because the promise was read as text from the window.
            lord.World.Settle(lord, Land.Farm, Ropewalk, lord.MapInView!.Floor, field.Par2).HarvestedUntil = lord.World.Now.AddHours(-1);
            lord[_FIN_PC_FOOD] = 0;
            Plots.BringIn(lord.World, lord);
            Assert.Equal(promised, CSUtils.GetString_Currency(lord[_FIN_PC_FOOD]));
        });
    }

    [Fact]
    public void A_field_that_somebody_takes_or_lets_go_meanwhile_shows_its_new_lord()
    {
        Grow(castle: 14, PetrelStack, Ropewalk);
        GoTo("5133_BTN_Farmland");
        var field = Spot(thing => thing.Par1 == 0);
        Click(field);
        // The window stays open and nothing is clicked again, so the new owner can only appear if
        // the news from the realm updates it.
        Lord(lord => Plots.HandOver(lord.World, lord.World.FindPlayer("Corunne")!, lord.MapInView!, field.Par2));
        Assert.Equal(("Corunne", false), (game.Text("5220_LBL_OwnerName"), game.Get("5220_BTN_FarmOccupation").Enabled));
        Lord(lord =>
        {
            lord.World.Abandon(lord.World.EstateAt(Land.Farm, Ropewalk, lord.MapInView!.Floor, field.Par2)!);
            // Abandon changes the estate, and TellViewers then passes the change on to those who
            // have this map in view. HandOver above needed no such call.
            Provinces.TellViewers(lord.World, lord.MapInView!);
        });
        Assert.Equal(("No lord", true), (game.Text("5220_LBL_CityFlag"), game.Get("5220_BTN_FarmOccupation").Enabled));
    }

    [Fact]
    public void The_name_of_an_owner_appears_on_the_map_and_in_windows_when_it_arrives_late()
    {
        Grow(castle: 14, PetrelStack, Ropewalk);
        GoTo("5133_BTN_Farmland");
        var owner = Spot(thing => thing.Par1 > 0).Par1;
        Click(Spot(thing => thing.Par1 == owner));
        var name = game.Text("5220_LBL_OwnerName");
        // Takes the name away as if it had not arrived yet, then redraws the map and the window
        // without it. By the time Lord has waited, the name must have been asked for and be back
        // in both places.
        CSUsersInfo.Instance.GetUserInfo(owner)!.PlayerName = null;
        CSLocalMapViewController.Instance.MakeLocalObjectSprite(WorldAssetType.WorldAssetType_Farm);
        Lord(lord => lord[_FIN_PC_SILVER]++); // updates the window
        var shown = Spot(thing => thing.Par1 == owner);
        Assert.Equal((name, name), (game.Text("5220_LBL_OwnerName"), shown.Owner.FirstBelow<Caption>()?.Text));

        // A name that is known already doesn't draw the map again under the pointer.
        CSGameConnector.Instance.RequestUserInfo(owner);
        game.Wait(0.5);
        // A redraw replaces the sprites, so the same object means that the map was left alone, and
        // a different one further down means that it was drawn again.
        Assert.Same(shown, Spot(thing => thing.Par1 == owner));

        // A new one does, but only after a click that has begun.
        CSUsersInfo.Instance.GetUserInfo(owner)!.PlayerName = null;
        game.Press();
        CSGameConnector.Instance.RequestUserInfo(owner);
        game.Wait(0.5);
        Assert.Same(shown, Spot(thing => thing.Par1 == owner));
        game.Release();
        game.Wait(0.1);
        Assert.NotSame(shown, Spot(thing => thing.Par1 == owner));
    }

    [Fact]
    public void The_window_about_a_field_closes_when_the_castle_moves_away()
    {
        Grow(castle: 14, PetrelStack, Ropewalk);
        GoTo("5133_BTN_Farmland");
        Click(Spot(thing => thing.Par1 == 0));
        Assert.True(game.Sees("5220_WIN_NaturalResources"));
        // The second Grow moves the castle while the window about the field is still open, which
        // is the case to be tested.
        Grow(castle: 14, PetrelStack, Highmoor);
        game.Until(() => game.Sees("5294_LBL_Name"));
        Assert.False(game.Sees("5220_WIN_NaturalResources"));
    }

    [Fact]
    public void Nobody_takes_the_land_of_his_own_guild_without_noticing()
    {
        Grow(castle: 14, PetrelStack, Ropewalk);
        GoTo("5133_BTN_Farmland");
        var field = Spot(thing => thing.Par1 > 0);
        var name = "";
        Lord(lord =>
        {
            var friend = lord.World.State.Players[field.Par1];
            // The owner of the field may be in no guild. Then the first guild of the realm takes
            // in both him and the lord; otherwise only the lord joins, and the two end up in the
            // same one either way.
            var guild = friend.Guild ?? lord.World.State.Guilds.Values.First();
            guild.TakeIn(lord, GuildDuty.GuildDuty_Commoner);
            if (friend.Guild is null)
                guild.TakeIn(friend, GuildDuty.GuildDuty_Commoner);
            name = guild.Name;
        });
        Click(Spot(thing => thing.Par1 == field.Par1));
        Assert.Equal(name, game.Text("5220_LBL_CityFlag"));
        game.Click("5220_BTN_FarmOccupation");
        Assert.EndsWith("is in your guild. Take this land all the same?", game.Text("160_LBL_Message"));
        // The question is still open when the field passes to a third player. It must close by
        // itself, since its text speaks of an owner who is gone.
        Lord(lord => Plots.HandOver(lord.World, lord.World.FindPlayer("Corunne")!, lord.MapInView!, field.Par2));
        Assert.False(game.Sees("160_LBL_Message"), "the land belongs to somebody else now");
    }

    [Fact]
    public void A_lesson_about_a_mine_leads_to_a_free_one()
    {
        const long ironMine = 194;
        Grow(castle: 21, PetrelStack, Ropewalk);
        Lord(lord =>
        {
            // With the other lessons finished and none running, the iron mine is the only one that
            // can move the pointer.
            foreach (var mission in lord.World.Rows("Quest").Where(mission => mission != ironMine))
                lord.FinishedQuests[mission] = new();
            lord.Quests.Clear();
            Missions.Begin(lord.World, lord, ironMine);
            lord.World.Settle(lord, Land.Farm, Ropewalk);
            Plots.TellPlaces(lord.World, lord);
            lord[_FIN_PC_TROOPS] = Stores.Troops(lord.World.Tables, lord);
            lord.Bag.Clear();
        });
        GoTo("5133_BTN_Farmland");
        // The lesson starts on the wrong map on purpose: it has to point at the tab of the iron
        // mines first, and only on that map do the arrows lead on to a mine.
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5295_TAB_Iron");
        game.Click("5295_TAB_Iron");
        game.Until(MapArrows.IsHavingArrowBtns);
        Assert.Equal(BGMapState.BGMapS_Iron, CSPlayer.Instance.CurBGMapState);
    }

    [Fact]
    public void The_farmland_is_explained_to_whoever_looks_for_his_first_field()
    {
        const long firstField = 14;
        Grow(castle: 14, PetrelStack, Ropewalk);
        Lord(lord => Missions.Begin(lord.World, lord, firstField));
        GoTo("5133_BTN_Farmland");
        // The explanation comes up by itself some time after the map has opened. It is skipped
        // here, because the click on a field below has to get through again.
        game.Until(() => game.Sees("5460_BTN_SkipAll"));
        game.Click("5460_BTN_SkipAll");
        game.Wait(0.5);
        Click(Spot(thing => thing.Par1 == 0));
        Assert.True(game.Sees("5220_BTN_FarmOccupation"), "the fields can be clicked again");

        GoTo("5133_BTN_Castle");
        GoTo("5133_BTN_Farmland");
        // Two seconds give the explanation time to appear, without which its absence would prove
        // little.
        game.Wait(2);
        Assert.False(game.Sees("5460_BTN_SkipAll"));
    }

    [Fact]
    public void A_field_that_was_won_feeds_its_lord_until_he_lets_it_go_or_loses_it()
    {
        Grow(castle: 14, PetrelStack, Ropewalk);
        var map = new MapInView(Ropewalk, Land.Farm, 0);
        // The same field is fought for twice, at spot 9 of floor 0. The lost battle must leave the
        // lord without land, so that the farm found later comes from the won one.
        Lord(lord => Fight(lord, map, 9, null, isWon: false));
        Lord(lord => Assert.Null(lord.World.EstateOf(lord, Land.Farm)));
        Lord(lord => Fight(lord, map, 9, null, isWon: true));

        Lord(lord => lord[_FIN_PC_FOOD] = 0);
        // Three hours on the realm's clock bring three times the province's product per hour, and
        // as the food was set to 0 just before, the sum must match exactly.
        game.Realm.Clock.Now += TimeSpan.FromHours(3);
        game.Wait(0.1);
        Lord(lord => Assert.Equal(3 * lord.World.Cell("WorldProvince", "WP_PRODUCT_FOOD", Ropewalk), lord[_FIN_PC_FOOD]));

        game.Click("5322_BTN_ResultCancel");
        GoTo("5133_BTN_Farmland");
        Click(Spot(thing => thing.Par1 == 0));
        // A lord holds one field at a time, so the attempt on a second is refused while he still
        // has the first.
        game.Click("5220_BTN_FarmOccupation");
        Assert.Contains("Let go of yours first", game.Text("140_LBL_Message"));
        game.Click("140_BTN_Confirm");
        game.Click("5220_BTN_End");
        game.Wait(0.5);
        Click(Spot(thing => thing.Par1 == CSPlayer.Instance.AID));
        game.Click("5220_BTN_FarmAbandon");
        game.Click("160_BTN_Select");
        game.Wait(0.1);
        Assert.DoesNotContain(game.Game.Scene.All<CSObjectSprite>(), thing => thing.Par1 == CSPlayer.Instance.AID);

        Lord(lord =>
        {
            Fight(lord, map, 9, null, isWon: true);
            // The winner has to live in the same province. When he takes the field, the lord's
            // estate is gone and his farm index is back at -1, which stands for no field.
            var other = lord.World.State.Players.Values.First(one => one != lord && one[_FIN_PC_PROVINCEID] == Ropewalk);
            Fight(other, map, 9, lord, isWon: true);
            Assert.Equal((null, -1), (lord.World.EstateOf(lord, Land.Farm), lord[_FIN_PC_FARM_INDEX]));
        });
        // Asks the realm directly, without the window, for the field that has just changed hands.
        // The answer must speak of the truce.
        CSGameConnector.Instance.SendRequestOccupation((long)Land.Farm, 0, 9, Ropewalk, 0);
        game.Wait(0.1);
        Assert.Contains("truce", game.Text("140_LBL_Message"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Of_two_who_attack_the_same_free_field_the_first_has_it(bool isHeld)
    {
        var map = new MapInView(Ropewalk, Land.Farm, 0);
        Grow(castle: 14, PetrelStack, Ropewalk);
        Lord(lord =>
        {
            // Neither the slower attacker nor the holder may have a farm already, or it would blur
            // the result. They are sought from opposite ends of the list, and the holder is also
            // kept apart from the slower one.
            var slower = lord.World.State.Players.Values.First(one => one != lord && one[_FIN_PC_PROVINCEID] == Ropewalk && lord.World.EstateOf(one, Land.Farm) is null);
            var holder = isHeld ? lord.World.State.Players.Values.Last(one => one != lord && one != slower && lord.World.EstateOf(one, Land.Farm) is null) : null;
            if (holder is not null)
                lord.World.Settle(holder, Land.Farm, Ropewalk, 0, 9);
            // This battle is made before the lord's, so it still carries the holder of that
            // moment, or none. When it ends as a victory the field belongs to the lord already,
            // and the latecomer must get nothing.
            var late = new PlotBattle(slower, map, 9, holder);
            Fight(lord, map, 9, holder, isWon: true);
            End(late, lord.World, isWon: true);
            Assert.Equal((9, null), (lord.World.EstateOf(lord, Land.Farm)?.Spot, lord.World.EstateOf(slower, Land.Farm)));
        });
    }

    /// <summary>
    /// A record takes 16 bytes, with the owner at byte 0 and the spot at byte 4. Of 40 bytes two
    /// records are complete, for owners 7 and 8 at spots 0 and 1; 15 bytes hold none. Reading must
    /// stop there without an exception.
    /// </summary>
    [Theory]
    [InlineData(40, 2, "7 8")] // the last eight bytes are no complete record
    [InlineData(40, 1, "7 8")]
    [InlineData(15, 2, "")]
    [InlineData(0, 9, "")]
    public void Damaged_maps_show_what_can_be_read(int length, long land, string owners)
    {
        var body = new byte[length];
        for (var record = 0; record < length / 16; record++)
        {
            body[16 * record] = (byte)(7 + record);
            body[16 * record + 4] = (byte)record;
        }
        var map = CSCurLocalMapInfo.Instance;
        // An entry from before the map arrives. It must not show up as an owner in the result, not
        // even when the new map is empty.
        map.AddNewLocalResource(5);
        map.OnArrivedNewLocalInfo(Ropewalk, land, 0, body);
        Assert.Equal(owners, string.Join(' ', Enumerable.Range(0, 10).Select(spot => map.GetLocalResources(spot)?.Owner).Where(owner => owner != null)));
    }

    [Fact]
    public void A_raider_comes_for_what_was_taken_from_him()
    {
        var (taken, raider) = (default(Estate), default(Player));
        Lord(lord =>
        {
            raider = lord.World.FindPlayer("Drywell")!;
            taken = lord.World.EstateOf(raider, Land.SilverMine)!;
            Fight(lord, new MapInView(taken.Province, taken.Land, taken.Floor), taken.Spot, raider, isWon: true);
        });
        // Looks the place up again at each call, because the question is who holds it at that
        // moment.
        Estate Now() => raider!.World.EstateAt(taken!.Land, taken.Province, taken.Floor, taken.Spot)!;

        // One minute before the truce ends the mine must still be out of the raider's hands. The
        // next step of 20 minutes leads 19 minutes past the end, by when he must have it back.
        game.Realm.Clock.Now += Plots.Truce - TimeSpan.FromMinutes(1);
        game.Wait(0.1);
        Assert.NotEqual(raider!.Id, Now().Owner);
        game.Realm.Clock.Now += TimeSpan.FromMinutes(20);
        game.Wait(0.1);
        Assert.Equal(raider.Id, Now().Owner);
    }

    /// <summary>Castles of the highest levels can also move to provinces of other countries.</summary>
    [Theory]
    [InlineData(11, 59, false)]
    [InlineData(11, 60, true)]
    [InlineData(11, 80, false)]
    [InlineData(17, 150, true)]
    public void A_province_takes_in_castles_of_its_size(long province, long level, bool isRight) =>
        Assert.Equal(isRight, MoveRules.IsLevelRight(CSVDataParser.Instance.Tables, province, level));

    /// <summary>
    /// Since gives null while a neighbour is away. The two rows for "sundays" differ only in the
    /// day, a Sunday and the Monday after it, and "gone" is away at the same hour at which
    /// "sundays" is there.
    /// </summary>
    [Theory]
    [InlineData("nights", "2026-12-23 23:10", true)]
    [InlineData("nights", "2026-12-23 22:10", false)] // half an hour too late
    [InlineData("nights", "2026-12-23 03:10", true)]
    [InlineData("sundays", "2026-12-27 16:00", true)]
    [InlineData("sundays", "2026-12-28 16:00", false)]
    [InlineData("gone", "2026-12-27 16:00", false)]
    public void Neighbours_keep_their_hours(string habit, string now, bool isThere) =>
        Assert.Equal(isThere, Visits.Since(habit, DateTime.Parse(now, System.Globalization.CultureInfo.InvariantCulture), late: 30) is not null);

    [Fact]
    public void A_hand_drags_the_view_over_maps_that_are_larger_than_the_screen()
    {
        var camera = CSCameraManager.Instance.MCam!;
        var from = new Vector2(340, 340);
        Drag(-200, -100);
        // This map fits on the screen, so the camera stays where it was.
        Assert.Equal(Vector3.Zero with { Z = -10 }, camera.Owner.WorldPosition);

        from = new Vector2(500, 200); // on the castle, for which the drag doesn't count as a click
        CSPlayer.Instance.CurBGMapState = BGMapState.BGMapS_Guild_Chaos;
        camera.InitMainCameraSizeAndPosition();
        Drag(-200, -100);
        // The camera goes against the hand and by half the distance: 200 to the left moves it 100
        // to the right. The screen counts downwards and the world upwards, so 100 up on the screen
        // moves it 50 down.
        Assert.Equal(new Vector3(100, -50, -10), camera.Owner.WorldPosition);
        Assert.False(game.Sees("5129_WIN_Building"));
        Drag(-200, 300);
        // From (100, -50) this drag would lead to (200, 100), but the edge of the map stops the
        // camera at 160 and 0.
        Assert.Equal(new Vector3(160, 0, -10), camera.Owner.WorldPosition);

        // Starts at whatever from holds at the time of the call, so setting it anew moves the
        // later drags.
        void Drag(float x, float y)
        {
            game.MoveTo(from);
            game.Press();
            game.MoveTo(from + new Vector2(x, y));
            game.Release();
        }
    }

    static void Fight(Player lord, MapInView map, long spot, Player? holder, bool isWon) => End(new PlotBattle(lord, map, spot, holder), lord.World, isWon);

    /// <summary>
    /// Decides a battle without playing it: the lord is on the left, so he wins when the right side
    /// gives up. The fixed seed makes the preparation the same in each run, and End of the occasion
    /// then carries the result into the world.
    /// </summary>
    static void End(PlotBattle occasion, World world, bool isWon)
    {
        var battle = occasion.Prepare(world.Book, new Random(1));
        battle.GiveUp(isWon ? BattleSide.Right : BattleSide.Left);
        occasion.End(battle);
    }

    [Fact]
    public void Who_has_come_far_enough_chooses_a_country_on_the_map()
    {
        Grow(castle: 19, NinthPin, Ropewalk);
        GoTo("5133_BTN_World");
        Assert.False(game.Sees("5560_BTN_YuiSelect"));
        Lord(lord => lord.Build(GameConstants.MainBuildingID, 20));
        Lord(lord => Openings.Update(lord.World, lord));
        Lord(lord =>
        {
            // There are no other lessons left.
            foreach (var lesson in lord.World.Rows("Quest"))
            {
                lord.Quests.Remove(lesson);
                lord.FinishedQuests[lesson] = new();
            }
            // The lesson was marked as finished with the others, so that mark has to go before it
            // can begin.
            lord.FinishedQuests.Remove(LessonOf.Countries);
            Missions.Begin(lord.World, lord, LessonOf.Countries);
        });
        // The world map was opened before the castle had its level, so the player leaves it and
        // comes back to be given the choice.
        GoTo("5133_BTN_Castle");
        GoTo("5133_BTN_World");

        game.Click("5560_BTN_ChocSelect");
        game.Click("160_BTN_Select");
        game.Until(() => !game.Sees("5560_BTN_ChocSelect"));
        Assert.Equal(GameConstants.CONST_COUNTRY_CHOC, CSPlayer.Instance.MyCountryID);
        // The choice is followed by a marker on a province of the chosen country. It hangs below
        // the city's sprite, so its parent tells which province is meant.
        game.Until(() => game.Game.Scene.All<Nod>().FirstOrDefault()?.Owner.Parent == CWorldMapViewController.GetCitySprite(Reedwater)!.Owner);
        Click(CWorldMapViewController.GetCitySprite(Reedwater)!);
        Assert.True(game.Get("5281_BTN_CityMigration").Enabled);
        Click(CWorldMapViewController.GetCitySprite(Highmoor)!);
        Assert.Equal((false, "Only lords of its own country live here."), (game.Get("5281_BTN_CityMigration").Enabled, game.Text("5281_LBL_MoveHint")));
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("5281_BTN_CityMigration"));
    }
}
