/*
 * Plays a raid on a guild's house through the client's windows, against a realm that the tests can
 * also read and change directly. The constructor prepares both guilds, enters the realm, then the
 * house of Saltcats, and returns once the raid's clock is shown, so a test starts with Arden
 * inside. GoTo moves his troop on the realm's side, Touch clicks a building on the client's side,
 * and the waiting calls let the two catch up. What the windows show is then compared with what the
 * realm holds.
 */
using System.Numerics;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Client.Tests;

/// <summary>A raid on another guild's house, as the raider sees it.</summary>
public sealed class PlunderWindowTests : IDisposable
{
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));
    Player lord = null!;
    Realm.Guild theirs = null!;

    public PlunderWindowTests()
    {
        // These changes come before EnterRealm, so the client meets the guilds as they are meant
        // to be for the raid.
        game.Realm.Realm.Do(world =>
        {
            (lord, theirs) = (world.FindPlayer("Arden")!, world.State.Guilds.Values.First(guild => guild.Name == "Saltcats"));
            world.State.Guilds.Values.First(guild => guild.Name == "Halfpints").TakeIn(lord, GuildDuty.GuildDuty_Commoner);
            lord[_FIN_PC_COUNTRY] = GameConstants.CONST_COUNTRY_O;
            foreach (var member in theirs.Lords())
                member[_FIN_PC_ISONLINE] = 0;
            // The numbers below rest on these 250 points: the window first shows 250, later 37
            // carried and 213 left.
            theirs.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_FLAGWAR_POINT] = 250;
        });
        game.EnterRealm();
        game.Until(() => game.Sees("5133_BTN_World"));
        // The request goes out directly and not through a window. It has to wait for the world
        // button, which shows that the client has entered the realm.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        game.Until(() => game.Sees("5900_LBL_Time"));
    }

    public void Dispose() => game.Dispose();

    void GoTo(GUILD_AGITBLDG building) => GoTo(((GuildYard)lord.Field!.Aim).DoorOf(building));

    /// <summary>
    /// Acts on the realm without a click, then lets a second pass before the client is looked at.
    /// It needs lord.Field, so it works only while Arden is in the house.
    /// </summary>
    void GoTo(Vector2 place)
    {
        game.Realm.Realm.Do(_ => lord.Field!.Raise(lord.Field.TroopOf(lord)!, place));
        game.Wait(1);
    }

    /// <summary>Whether the player's troop is shown plundering.</summary>
    static bool IsSearching =>
        DungeonManager.Instance.GetPlayerDunTroopsObject() is { SpriteKeyName: var key } && key.Contains("plunderer", StringComparison.Ordinal);

    void Touch(GUILD_AGITBLDG building) => game.ClickThing(SpriteObjectType.SPOT_GuildAgitBld, (long)building);

    /// <summary>The notice board is between the player and the keep.</summary>
    [Fact]
    public void Whoever_stands_at_a_wall_is_led_around_it()
    {
        var behind = new Vector2(956, 800);
        GoTo(new Vector2(956, 905));
        // The y coordinate is turned over against the screen's height for the camera, while the
        // check at the end uses the place as the realm counts it.
        var place = CSCameraManager.Instance.GetWorldPosFromPixelPos(behind.X, MainScreenController.DefaultYResolution - behind.Y, 0);
        CSCameraManager.Instance.MCam!.OnMouseRightClickedInDungeon(CSCameraManager.Instance.MainCamera!.WorldToScreen(place));
        game.BothUntil(() => Vector2.Distance(lord.Field!.TroopOf(lord)!.PlaceAt(lord.World.Now), behind) < 4, minutes: 1);
    }

    [Fact]
    public void What_is_taken_is_carried_to_the_postern()
    {
        Assert.Equal("Saltcats", game.Text("5903_LBL_GuildName"));
        // The pattern isn't anchored: 10:00, 9:57 and 09:50 all match, so entering may have cost
        // up to ten seconds.
        Assert.Matches("0?9:5|10:00", game.Text("5900_LBL_Time"));
        Assert.Equal(CSColors.BlueColor, game.Game.Scene.All<Engine.Caption>().Single(name => name.Text == "<Halfpints>\nArden").Color);
        Touch(GUILDAGIT_MAIN_BLDG);
        game.Step();
        // Arden hasn't gone to the keep yet, so touching it from afar must not offer the plunder.
        // The same touch works after GoTo.
        Assert.False(game.Sees("5907_BTN_Plunder"));

        GoTo(GUILDAGIT_MAIN_BLDG);
        Touch(GUILDAGIT_MAIN_BLDG);
        game.Until(() => game.Sees("5907_BTN_Plunder"));
        Assert.Equal("250", game.Text("5907_LBL_ForceSoul"));
        game.Click("5907_BTN_Plunder"); // 50 % more on Sundays
        game.Until(() => IsSearching);
        // Asks to leave while nothing is carried. The question stays open until the first loot has
        // come, so the answer meets a changed situation.
        game.Click("5902_BTN_Out");
        game.BothUntil(() => game.Text("5904_LBL_ForceSoulVal") != "0", minutes: 1);
        game.Click("160_BTN_Select"); // agrees to leave without loot, but has some by now
        game.Until(() => game.Sees("160_LBL_Message") && game.Text("160_LBL_Message").Contains("What you carry stays here", StringComparison.Ordinal));
        game.Answer("160_BTN_Cancel");
        // 37 and 213 make up the 250 from the start: what Arden carries is missing from the keep.
        Assert.Equal(("37", "213"), (game.Text("5904_LBL_ForceSoulVal"), game.Text("5907_LBL_ForceSoul")));
        Assert.False(game.Get("5907_BTN_Plunder").Enabled);
        Assert.False(IsSearching);

        // A player who joins country wars automatically doesn't do so before he has left with his loot.
        game.Realm.Realm.Do(world => world.State.GlobalValues[_FIN_GLO_CWARING] = 1);
        CSGameConnector.Instance.SendAutoCWarFreewarJoin(true);
        game.Wait(3);
        Assert.Equal(SPECIALSTATE.GuildAgit, CSPlayer.Instance.PlayerSpecialState);
        CSGameConnector.Instance.SendAutoCWarFreewarJoin(false);

        game.Click("5902_BTN_Out");
        Assert.Contains("What you carry stays here", game.Text("160_LBL_Message"), StringComparison.Ordinal);
        game.Answer("160_BTN_Cancel");
        GoTo(GUILDAGIT_PORTAL_BLDG);
        game.Wait(1);
        Assert.False(game.Sees("5907_BTN_Plunder"));
        Touch(GUILDAGIT_PORTAL_BLDG);
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None, minutes: 1);
        // The loot left with Arden, so the 37 points haven't gone back to the keep.
        Assert.Equal(213, theirs.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_FLAGWAR_POINT]);
    }

    [Fact]
    public void Whoever_is_caught_sees_how_it_went_and_is_put_out()
    {
        // The defender with the highest attack power waits at the door where Arden goes next. Only
        // the ID is kept, as the client's request asks for it.
        var guard = game.Realm.Look(_ => lord.Field!.Add(
            theirs.Lords().MaxBy(one => one[_FIN_PC_ATTACK_POWER])!, Field.Left, ((GuildYard)lord.Field.Aim).DoorOf(GUILDAGIT_MAIN_BLDG)).Id);
        GoTo(GUILDAGIT_MAIN_BLDG);
        CSLocalMapViewController.Instance.RequestAttackInDungeon(guard);
        game.BothUntil(() => game.Sees("5322_LBL_ResultData"));
        game.BothUntil(() => game.Sees("5900_LBL_Time"));
        game.Pass(1);
        Assert.False(game.Sees("5169_LBL_Time")); // a defeated raider can't get up again
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None, minutes: 1);
    }

    [Fact]
    public void Whoever_is_caught_by_a_player_reads_what_becomes_of_his_loot()
    {
        var guard = game.Realm.Enter("oruna");
        game.Realm.Realm.Do(world =>
        {
            theirs.TakeIn(world.FindPlayer("Oruna")!, GuildDuty.GuildDuty_Commoner);
            // The loot is handed over directly, so there is something to lose without plundering
            // first.
            lord.Take((long)GUILDAGIT_MAIN_BLDG, new(theirs.Id, Points: 10, Silver: 0, Iron: 0, Morale: 0));
        });
        guard.Ask(PacketCommandID.PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, theirs.Id, 0);
        GoTo(GUILDAGIT_MAIN_BLDG);
        CSLocalMapViewController.Instance.RequestAttackInDungeon(game.Realm.Look(world => lord.Field!.TroopOf(world.FindPlayer("Oruna")!)!.Id));
        game.BothUntil(() => game.Sees("5321_LBL_Rest"), minutes: 20);
        Assert.Equal(StringManager.Instance.GetString_KR(5901907), game.Text("5321_LBL_Rest"));
    }
}
