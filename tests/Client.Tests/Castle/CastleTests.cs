/*
 * Plays a started test game as the lord Arden and checks the castle map by what he sees and clicks
 * there: buildings, their names, marks, arrows and the ways to other maps. The constructor logs in
 * and Dispose ends the game, so each test begins with a map of its own. The On helpers turn a
 * building or sprite into a point on the screen, to which the tests move the pointer before they
 * press and release. Changes are made in the realm with Do, and since the client learns of them
 * later, the tests then wait with Until for the map to show them.
 */
using System.Numerics;
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>The castle on the map, and what a player can do there.</summary>
public sealed class CastleTests : IDisposable
{
    /// <summary>
    /// The place exists on the map from the start, but nothing stands there until the castle has
    /// reached level 5.
    /// </summary>
    const long Market = 2;

    readonly TestGame game = TestGame.Started();

    public CastleTests() => game.EnterAs("arden");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The building must have a sprite on the map. The exclamation mark only quiets the compiler,
    /// so a missing sprite ends in a NullReferenceException in the overload below.
    /// </summary>
    static Vector2 On(long building) => On(CSLocalMapViewController.FindBuildingSprite(building)!);

    /// <summary>
    /// The sprite's centre is added to its owner's position, so the pointer meets the middle of the
    /// picture and not the object's origin.
    /// </summary>
    static Vector2 On(CSObjectSprite thing) =>
        CSCameraManager.Instance.MainCamera!.WorldToScreen(thing.Owner.WorldPosition + new Vector3(thing.Sprite!.Centre, 0));

    /// <summary>
    /// Null means either that there is no sprite or that no active caption hangs below it. The
    /// empty market place is the second case: it has a sprite to point at, but no name.
    /// </summary>
    static string? NameOf(long building) =>
        CSLocalMapViewController.FindBuildingSprite(building)?.Owner.FirstBelow<Caption>(inactiveToo: false)?.Text;

    [Fact]
    public void The_town_grows_before_the_lords_eyes()
    {
        Assert.StartsWith("Arden Castle  ", NameOf(GameConstants.MainBuildingID));
        Assert.Null(NameOf(Market));
        game.MoveTo(On(Market));
        Assert.Equal(("Market", "Castle level needed: 5"), (game.Text("5382_LBL_Name"), game.Text("5382_LBL_Level")));

        // The old sprite is kept to show below that a castle of level 45 gets a new object and the
        // old one is gone. Code that holds a building's sprite must therefore look it up again
        // after a change.
        var small = CSLocalMapViewController.FindBuildingSprite(GameConstants.MainBuildingID)!;
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            lord.Build(GameConstants.MainBuildingID, 45);
            lord.Build(Market, 1);
        });
        // Both buildings change within one Do, so once the market has its name, the castle is
        // checked without further waiting.
        game.Until(() => NameOf(Market)?.StartsWith("Market  ", StringComparison.Ordinal) == true);
        Assert.False(game.Sees("5382_LBL_Name"));
        Assert.False(small.Exists());
        Assert.Contains("45", NameOf(GameConstants.MainBuildingID));
        var seller = CSLocalMapViewController.FindBesideCastle(SpriteObjectType.SPOT_LotteryQuest);
        // The mark hangs below the seller's sprite, so the way up from the mark has to end at the
        // same object that the search beside the castle finds.
        Assert.Same(seller, CSCharacterObjectInfoManager.Instance.FindObjectInfo("Utils/Mark")?.Owner.Parent!.Get<CSObjectSprite>()); // a free draw
        Assert.Contains(game.Picture(), IsGround);
        // The ground is looked for among the draw commands, by its texture. The checks before and
        // after show that it is missing only while it is switched off.
        CSLocalMapViewController.Instance.ActiveBackGround(false);
        Assert.DoesNotContain(game.Picture(), IsGround);
        CSLocalMapViewController.Instance.ActiveBackGround(true);
        Assert.Contains(game.Picture(), IsGround);
        Assert.Contains(game.Game.Scene.All<Caption>(), name => name.Text == "Duels");

        static bool IsGround(DrawCommand command) => command.Texture?.Name == "Img/Background/MyCityMap/MyCityMap_3";
    }

    [Fact]
    public void A_click_on_a_building_or_its_name_opens_its_window()
    {
        game.MoveTo(On(Market));
        game.Press();
        game.Release();
        Assert.False(game.Sees("5129_WIN_Building"));

        game.MoveTo(On(GameConstants.MainBuildingID));
        game.Press();
        game.Release();
        Assert.True(game.Sees("5129_WIN_Building"));

        // The window must be gone before the second click, or the last check would hold because of
        // the first one.
        game.Press(Key.Escape);
        game.Wait(1);
        Assert.False(game.Sees("5129_WIN_Building"));
        var name = CSLocalMapViewController.FindBuildingSprite(GameConstants.MainBuildingID)!.Owner.FirstBelow<Caption>()!;
        game.MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(name.Owner.WorldPosition));
        game.Press();
        game.Release();
        Assert.True(game.Sees("5129_WIN_Building"));
    }

    [Fact]
    public void An_author_can_clear_the_map_point_at_a_place_and_let_a_thing_act_once()
    {
        var things = CSCharacterObjectInfoManager.Instance;
        var castle = CSLocalMapViewController.FindBuildingSprite(GameConstants.MainBuildingID)!;
        things.ActiveAllSpriteObject(false);
        Assert.False(castle.Owner.IsActive);
        things.ActiveAllSpriteObject(true);
        Assert.True(castle.Owner.IsActive);

        var (rest, hover) = (castle.Sprite!.Current!.Name, castle.Hover);
        castle.PlayAnimOnce(hover);
        Assert.Equal(hover, castle.Sprite.Current!.Name);
        // The wait lasts as long as the animation and a little more, after which the sprite must
        // be back at the one it showed before.
        game.Wait(castle.Sprite.Current.Seconds + 0.1);
        Assert.Equal(rest, castle.Sprite.Current!.Name);

        MapArrows.ShowHalidomAlarm(true);
        things.DetatchAllChildSprite(castle);
        // The castle is left out of the search, so anything still found would be a mark hanging on
        // it.
        Assert.DoesNotContain(castle.Owner.AllBelow<CSObjectSprite>(), mark => mark != castle);

        // The arrow covers the castle, but a click there still selects the castle.
        var at = On(castle);
        MapArrows.AttatchArrowSprite(at.X, at.Y);
        Assert.True(MapArrows.IsHavingArrowBtns());
        game.MoveTo(at);
        game.Press();
        game.Release();
        Assert.True(game.Sees("5129_WIN_Building"));

        things.DeleteAllSpriteObject();
        Assert.False(castle.Exists() || MapArrows.IsHavingArrowBtns());
    }

    [Fact]
    public void The_sea_gate_leads_to_the_server_of_all_realms_and_a_button_back()
    {
        // The gate is looked up anew at each call, because it comes and goes with the server and
        // the realm's settings.
        static CSObjectSprite? Gate() => CSCharacterObjectInfoManager.Instance.FindObjectInfo("CompulsorySprite/Building/ShareServer_010");
        var home = GlobalConfig.Instance.CurGameServerID;
        game.MoveTo(On(Gate()!));
        game.Press();
        game.Release();
        game.Click("160_BTN_Select");
        // A new server ID alone isn't enough: the button that leads back must be there too before
        // the new map is examined.
        game.Until(() => GlobalConfig.Instance.CurGameServerID != home && game.Sees("5159_BTN_Return"));
        Assert.Null(Gate());
        game.Until(() => CSLocalMapViewController.FindBesideCastle(SpriteObjectType.SPOT_HallofFame) != null);
        Assert.Null(CSLocalMapViewController.FindBuildingSprite(GameConstants.MainBuildingID)); // the shared server has no castle
        // Sees comes first, so the frame's target is read only once the frame is shown.
        game.Until(() => game.Sees("HighLightAniBox123") && game.Get<HighlightFrame>("HighLightAniBox123").Target.Name == "5159_BTN_Return");

        // On phones, the guide also leads to the guilds' quarter, where the castle's button can't be used either.
        CSBackGroundViewController.Instance.RequestMoveGuildArea(0);
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_City);
        game.Click("5159_BTN_Return");
        game.Until(() => GlobalConfig.Instance.CurGameServerID == home && Gate() != null);
        Assert.False(game.Sees("5159_BTN_Return"));

        // Closing the shared server takes the gate from the map while the player looks at it,
        // without a click or a new login.
        game.Realm.Realm.Do(world => world.State.GlobalValues[ENUMLIST._FIN_GLOVAR_SHARE_SERVER_OPENSTATE] = 0);
        game.Until(() => Gate() is null);
    }

    [Fact]
    public void A_map_that_nobody_knows_leaves_the_lord_where_he_is()
    {
        Assert.False(CSBackGroundViewController.Instance.ChangeState((BGMapState)99));
        // The castle's map is refused as well, because the player is already there. Neither
        // refusal may change the state or clear the buildings.
        Assert.False(CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_MYCity));
        Assert.Equal(BGMapState.BGMapS_MYCity, CSPlayer.Instance.CurBGMapState);
        Assert.NotNull(NameOf(GameConstants.MainBuildingID));
    }

    [Fact]
    public void The_back_key_of_a_phone_asks_whether_to_leave()
    {
        // The platform has to be set before the key is pressed. No window is open here that Escape
        // could close instead.
        GlobalConfig.Instance.Platform = HostPlatform.AndroidPlayer;
        game.Press(Key.Escape);
        Assert.True(game.Sees("164_WIN_EndApp"));
    }
}
