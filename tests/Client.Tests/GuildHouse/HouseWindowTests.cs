/*
 * Plays a guild house from the player's side: a test game with its own realm is clicked and typed
 * into, and the texts and buttons of its windows are checked. The constructor makes Arden a guild
 * member with a castle of level 18, and GoIn leads him into the yard. Lord changes the realm
 * directly and gives the change a moment to reach the client. Wait lets a fixed time go by, Until
 * waits for a condition, and BothUntil serves for longer affairs such as battles, with a limit in
 * minutes where one is given.
 */
using System.Numerics;
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Client.Tests;

/// <summary>A member enters his guild's house, works there, and leaves again.</summary>
public sealed class HouseWindowTests : IDisposable
{
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));

    public HouseWindowTests()
    {
        game.EnterAs("arden");
        Lord(lord =>
        {
            lord.World.State.Guilds.Values.First(guild => guild.Name == "Lampkeepers").TakeIn(lord, GuildDuty.GuildDuty_Commoner);
            lord.Build(GameConstants.MainBuildingID, 18);
            (lord[_FIN_PC_FOOD], lord[_FIN_PC_GOLD]) = (20_000, 100);
        });
        game.Until(() => game.Sees("5460_BTN_SkipAll")); // a dialog begins at this castle level
        // Skipping one dialog can bring the next, so the button is looked for again after 1.5
        // seconds.
        while (game.Sees("5460_BTN_SkipAll"))
        {
            game.Click("5460_BTN_SkipAll");
            game.Wait(1.5);
        }
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The change runs inside the realm. The short wait lets the client receive it, so a test can
    /// check the windows straight after the call.
    /// </summary>
    void Lord(Action<Player> change)
    {
        game.Realm.Realm.Do(world => change(world.FindPlayer("Arden")!));
        game.Wait(0.1);
    }

    /// <summary>
    /// The number picks one among the things of the same kind. For troops and guild areas the tests
    /// cast another id to GUILD_AGITBLDG, so the parameter doesn't always hold a building.
    /// </summary>
    void Click(SpriteObjectType kind, GUILD_AGITBLDG building = 0)
    {
        game.ClickThing(kind, (long)building);
        game.Wait(0.5);
    }

    /// <summary>
    /// The gate opens a window whose button starts the way in. The state GuildAgit tells that the
    /// yard has been entered, and one more second passes before anything is clicked there.
    /// </summary>
    void GoIn()
    {
        Click(SpriteObjectType.SPOT_EnterGuild);
        game.Click("5598_BTN_GuildAgit");
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.GuildAgit);
        game.Wait(1);
    }

    /// <summary>Gives the player strong commanders and the patron's pass, which repeated battles need.</summary>
    void BeStrongPatron() => Lord(lord =>
    {
        const long patron = 40141;
        Realm.Buffs.Begin(lord.World, lord, patron);
        // These bonuses and level 90 let the army win its battles. The test of the cellars takes
        // the bonuses away again to make it lose.
        lord[_FIN_PC_ATK_PRO] = lord[_FIN_PC_PDEF_PRO] = lord[_FIN_PC_TDEF_PRO] = 10_000;
        foreach (var commander in lord.Commanders.Values)
        {
            commander[_FIN_LV] = 90;
            lord.World.Supply.Count(lord, commander);
        }
    });

    [Fact]
    public void A_member_feeds_the_keep_digs_and_goes_home_over_the_map()
    {
        GoIn();
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_MAIN_BLDG);
        game.Click("5511_BTN_Upgrade");
        // The question states the time, and two seconds after the agreement the building shows
        // 01:59, so the 120 minutes are running.
        Assert.Contains(" after 120 minutes.", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Select");
        game.Wait(2);
        Assert.StartsWith("01:59", game.Text("5511_LBL_UpgradeTime"));
        game.Click("5511_BTN_UpgradeSkip");
        game.Click("160_BTN_Select");
        game.Wait(0.5);
        Assert.True(game.Sees("5511_BTN_Upgrade"));

        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_MINE_BLDG);
        // The click on another building has replaced the window of the keep.
        Assert.False(game.Sees("5511_BTN_Upgrade"));
        game.Click("5512_BTN_Mininig");
        game.Click("160_BTN_Select");
        game.Wait(0.5);
        Assert.StartsWith("Time left", game.Text("5512_LBL_MiningTime"));

        game.Click("5133_BTN_Farmland");
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Farm && game.Sees("5295_LBL_Name"));
        Assert.False(game.Sees("5512_LBL_MiningTime"));
    }

    [Fact]
    public void A_question_closes_when_other_members_have_changed_its_price()
    {
        GoIn();
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_MAIN_BLDG);
        game.Click("5511_BTN_Upgrade");
        game.Wait(1);
        Assert.True(game.Sees("160_BTN_Select"));
        // Plays the part of another member's work: the level rises while the question is open, so
        // the price in it is out of date.
        Lord(lord => lord.Guild!.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_LV]++);
        game.Until(() => !game.Sees("160_BTN_Select"));
        game.Click("5511_BTN_Upgrade");
        game.Wait(1);
        // The new question must name the same food as the window, which has followed the change.
        Assert.Contains(game.Text("5511_LBL_Food"), game.Text("160_LBL_Message"));
    }

    [Fact]
    public void A_finger_leads_the_troop_or_moves_the_map_but_not_both()
    {
        GlobalConfig.Instance.IsTestTolmiUI = true;
        GoIn();
        var (grass, start) = (new Vector2(560, 560), Place());
        game.MoveTo(grass);
        game.Press();
        // The finger moves 60 to the left while pressed. That is a drag, so the troop must stay
        // where it is.
        game.MoveTo(grass - new Vector2(60, 0));
        game.Release();
        game.Wait(1);
        Assert.Equal(start, Place());
        // Press and release on one spot is a command, and the troop sets out.
        game.Press();
        game.Release();
        game.Until(() => Place() != start);

        Vector3 Place() => CSLocalMapViewController.GetInDunObject(DungeonManager.Instance.GetPlayerDunTroopsObject())!.Owner.WorldPosition;
    }

    [Fact]
    public void Whoever_is_sent_away_from_the_yard_is_at_home_and_paid_for_his_work()
    {
        GoIn();
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)JOB_TYPE.JOBTYPE_GUILDBLDG_MINE1, 0, 0);
        game.Wait(0.2);
        // Another member expels Arden, whose client must then bring him to his own city.
        game.Realm.Enter("corunne").Password(new(PacketCommandID.PCCOMMAND_CG_BANNED_GUILD_BIN, CSPlayer.Instance.AID), "0000");
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_MYCity);
        var silver = CSPlayer.Instance.Silver;
        // He is no longer in the guild when the hour is over, but the finished digging still pays
        // him silver.
        game.Realm.Clock.Now += TimeSpan.FromHours(1);
        game.Until(() => CSPlayer.Instance.Silver > silver);
    }

    [Fact]
    public void A_patron_goes_down_floor_by_floor_until_he_is_beaten()
    {
        BeStrongPatron();
        Lord(lord => lord.World.Supply.Items(lord, CellarRules.Morale, 200));
        GoIn();
        OpenCellars();
        Assert.Equal(("Apple Cellar 1", "Down to Apple Cellar 10 everybody fights better."), (game.Text("5510_LBL_CurFloor"), game.Text("5510_LBL_GainBuffDesc_02")));
        game.Click("5510_BTN_AutoBattle");
        Assert.Equal("Stop", game.Text("5510_BTN_AutoBattle"));

        // The series has to get through two floors by itself before the bonuses are taken away.
        game.BothUntil(() => GuildManager.Instance.FindGuildMemberByAID(CSPlayer.Instance.AID)!.GetVarValue(_FIN_GMEM_AGITDUN_MAX_FLOOR) == 2, minutes: 30);
        Lord(lord => lord[_FIN_PC_ATK_PRO] = lord[_FIN_PC_PDEF_PRO] = lord[_FIN_PC_TDEF_PRO] = 0);
        // Without the bonuses a battle is lost, and the defeat ends the series.
        game.BothUntil(() => !RepeatedDescent.IsOn, minutes: 30);
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.GuildAgit);
        // Ten more seconds in the yard show that no further battle begins.
        game.Wait(10);
        Assert.Equal(SPECIALSTATE.GuildAgit, CSPlayer.Instance.PlayerSpecialState);
        OpenCellars();
        // Floor 2 is the highest one beaten, so floor 3 comes next, and the button offers Repeat
        // again instead of Stop.
        Assert.Equal(("Apple Cellar 3", "Repeat"), (game.Text("5510_LBL_CurFloor"), game.Text("5510_BTN_AutoBattle")));
        game.Click("5510_TAB_03");
        game.Until(() => game.Sees("5510_LBL_MyRank"));
        Assert.Equal("Apple Cellar 2", game.Text("5510_LBL_MyRecordConts"));

        // A series also ends when no enemy is left for today.
        Lord(lord => lord.TroopPositions[CellarRules.Nation].Values.ToList().ForEach(floor => floor[_FIN_TROOPS_POS_TODAY_LEFT] = 0));
        // Begun directly and not with the button. It has to end by itself, since the floors have
        // nothing left for today.
        RepeatedDescent.Begin();
        game.BothUntil(() => !RepeatedDescent.IsOn);

        void OpenCellars()
        {
            Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_DUNGEON_BLDG);
            game.Until(() => game.Sees("5510_LBL_CurFloor"));
        }
    }

    /// <summary>
    /// Looked up anew at each use. It is null without a dungeon and also when no troop is left that
    /// is neither a player's nor clear, so a test can wait for null to know that the boss is
    /// beaten.
    /// </summary>
    static DunTroopsObject? Boss => DungeonManager.Instance.GetDefaultDungeon()?.GetListDunTroopsObject().FirstOrDefault(troop => !troop.IsPlayer() && !troop.IsClear);

    /// <summary>Enters the yard as a patron and calls a raid boss.</summary>
    void RingBell()
    {
        BeStrongPatron();
        // One token pays for the call, and the question names price and stock: 1 of 1.
        Lord(lord => lord.Receive(Goods.Thing(WheelRules.Token)));
        GoIn();
        game.Click("6013_BTN_CallRaid");
        game.Until(() => game.Sees("160_LBL_Message"));
        Assert.EndsWith("Wheel tokens: 1 of your 1.", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Select");
        // A click needs the boss's object on the map, so the wait is for that and not just for the
        // troop's data.
        game.Until(() => CSLocalMapViewController.GetInDunObject(Boss) is not null);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_series_of_attacks_ends_when_somebody_else_wins_or_the_player_leaves(bool isWon)
    {
        RingBell();
        Click(SpriteObjectType.SPOT_DungeonTObj, (GUILD_AGITBLDG)Boss!.GetID());
        game.Click("5912_BTN_RepeatAttack");
        Assert.True(CSPlayer.Instance.IsRepeatRaid);
        // Either another member strikes with long.MaxValue men, which beats the boss at once, or
        // Arden leaves the field. In both cases the series must have ended by the time Lord
        // returns.
        Lord(lord =>
        {
            if (isWon)
                Raids.Strike(lord.Guild!.Lords().First(one => one != lord), lord.World.State.Raids.Values.Last(), men: long.MaxValue);
            else
                lord.Field!.Leave(lord);
        });
        Assert.False(CSPlayer.Instance.IsRepeatRaid);
    }

    [Fact]
    public void A_boss_whom_somebody_else_has_beaten_cannot_be_fought_again()
    {
        RingBell();
        // With 100,000 men the boss outlasts the first battle, so that the offer to fight again
        // appears.
        Lord(lord => lord.World.State.Raids.Values.Last().Men = 100_000);
        Click(SpriteObjectType.SPOT_DungeonTObj, (GUILD_AGITBLDG)Boss!.GetID());
        game.Click("5912_BTN_Attack");
        game.BothUntil(() => game.Sees("5322_BTN_BattleAgain") && game.Get("5322_BTN_BattleAgain").Enabled, minutes: 30);
        Lord(lord => Raids.Strike(lord.Guild!.Lords().First(one => one != lord), lord.World.State.Raids.Values.Last(), men: long.MaxValue));
        Assert.False(game.Get("5322_BTN_BattleAgain").Enabled);
    }

    [Fact]
    public void A_patron_rings_the_bell_and_attacks_until_nobody_stands_in_the_yard()
    {
        RingBell();
        Lord(lord => lord.World.State.Raids.Values.Last().Men = 2_500); // more than one army can defeat at once
        Click(SpriteObjectType.SPOT_DungeonTObj, (GUILD_AGITBLDG)Boss!.GetID());
        Assert.Equal("Nine Hundred Cows  Lv 20", game.Text("5912_LBL_Boss"));
        game.Click("5912_BTN_RepeatAttack");
        game.BothUntil(() => Boss is null, minutes: 30);
        // The boss can be gone while a result is still open. The click on the raid building has to
        // wait until Arden is back in the yard and that window is closed.
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.GuildAgit && !ResultWindow.IsBattleResultOpen);

        // A player who has left the guild since doesn't count.
        Lord(lord =>
        {
            // The raid gets 700 points for a player of another guild. The guild's sum below must
            // stay at 2,500, the men of the boss whom Arden has beaten.
            var stranger = lord.World.State.Players.Values.First(one => one.Guild != lord.Guild);
            lord.World.State.Raids.Values.Last().Points[stranger.Id] = new RaidPoints(700, 1, 0, default);
        });
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_RAID_BLDG);
        game.Until(() => game.Sees("5518_LBL_RaidBossInfoName"));
        Assert.Equal(("Nine Hundred Cows", "Last blow: Arden"), (game.Text("5518_LBL_RaidBossInfoName"), game.Text("5518_LBL_BossInfoDesc_03")));
        Assert.EndsWith("raid-cows", game.Get("5518_PIC_Road").Image!.Name);
        game.Click("5518_TAB_03");
        Assert.Equal(("Our guild in the raid", "2,500"), (game.Text("5518_LBL_Title"), game.Text("5518_LBL_MyRaidRankConts")));
    }

    [Fact]
    public void In_the_yard_one_sees_who_is_a_friend_and_whom_the_bell_has_called()
    {
        GoIn();
        var (friend, boss) = (0L, 0L);
        Lord(lord =>
        {
            var other = lord.Guild!.Lords().First(one => one != lord);
            friend = lord.Field!.Add(other, Field.Left).Id;
            // This boss is put into the field directly, without the bell. The window shows the 40
            // from this record at the end of its label.
            var called = new Realm.Record { [_FIN_TROOPOBJ_TPOSID] = 30051, [_FIN_TROOPOBJ_TYPE] = (long)TroopKind.Boss, [_FIN_TROOPOBJ_KILLTROOPS] = 40 };
            boss = lord.Field.Add(called, Field.Right, new Vector2(1330, 860)).Id;
        });
        game.Wait(1.5);
        Click(SpriteObjectType.SPOT_DungeonTObj, (GUILD_AGITBLDG)friend);
        Assert.False(game.Get("5905_BTN_Attack").Enabled);
        game.Press(Key.Escape);
        Assert.False(game.Sees("5905_BTN_Attack"));

        Click(SpriteObjectType.SPOT_DungeonTObj, (GUILD_AGITBLDG)boss);
        Assert.EndsWith(" 40", game.Text("5912_LBL_Boss"));
        Assert.Contains("3", game.Text("5912_BTN_Attack"));

        // Another player is fighting the boss. The series doesn't begin, and doesn't wait for the end of that battle.
        BeStrongPatron();
        // Only the client's copy of the boss is changed here, not the realm's record. The series
        // must look at this state before it begins.
        DungeonManager.Instance.GetDunTroopsObject(boss)!.UpdateDataPair([new(_FIN_TROOPOBJ_BATTLESTATE, (long)DunTObjBattleState.DunTObjBattleState_Battle)]);
        game.Click("5912_BTN_RepeatAttack");
        Assert.False(CSPlayer.Instance.IsRepeatRaid);
        game.Click("5912_BTN_End");
        Assert.False(game.Sees("5912_LBL_Boss"));

        // A troop stops when its battle begins.
        var fallen = DungeonManager.Instance.GetDunTroopsObject(friend)!;
        var shown = CSLocalMapViewController.GetInDunObject(fallen)!;
        // The troop has to be moving first, so that the change from Move_01 to Stand_01 can only
        // come from the battle.
        shown.MoveToTagert("Move_01", default, 10);
        fallen.UpdateDataPair([new(_FIN_TROOPOBJ_BATTLESTATE, (long)DunTObjBattleState.DunTObjBattleState_Battle)]);
        Assert.Equal("Stand_01", shown.Sprite!.Current!.Name);

        // A defeated troop stays down when its losses are sent later.
        fallen.UpdateDataPair([new(_FIN_TROOPOBJ_BATTLESTATE, (long)DunTObjBattleState.DunTObjBattleState_Dead), new(_FIN_TROOPOBJ_DEADTROOPS, 50)]);
        Assert.Equal("Dead_01", shown.Sprite.Current.Name);
    }

    [Fact]
    public void Lords_are_known_by_their_guild_at_their_castles_and_in_the_yard()
    {
        // On the city map the caption of a castle has the guild in square brackets; in the yard it
        // has angle brackets and the lord's name beneath.
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_City);
        CSBackGroundViewController.Instance.RequestOwnLand(WorldAssetType.WorldAssetType_City);
        game.Until(() => Names().Contains("[Lampkeepers]"));

        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_MYCity);
        game.Wait(1);
        // Other servers send the names of guilds only with their list, after the map has opened.
        GuildManager.Instance.GetMyGuild()!.GuildName = "";
        GoIn();
        // The name was emptied above, so this caption proves that the client has learned it again
        // and has renewed what it shows.
        game.Until(() => Names().Contains("<Lampkeepers>\nArden"));

        // A lazy query over the captions of the scene, run anew each time Until asks.
        IEnumerable<string> Names() => game.Game.Scene.All<Caption>().Select(name => name.Text);
    }

    /// <summary>The guide has a sign while something is left to do today.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void Feuds_are_among_what_a_member_can_do_today(long left, bool isLeft)
    {
        // The other three fields are set so that they leave nothing to do. The fourth alone
        // decides: with 1 the sign is on, with 0 it is off.
        Lord(lord => (lord[_FIN_PC_COMPE_PRESENT], lord[_FIN_PC_MANTOMAN_TODAY_COUNT], lord[_FIN_PC_DUN_GOT_REWARDCOUNT], lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT]) = (0, 8, 5, left));
        Assert.Equal(isLeft, GuideWindow.CheckGuideMissions());
    }

    [Fact]
    public void The_quarter_leads_into_another_guilds_house_and_its_door_home()
    {
        Click(SpriteObjectType.SPOT_EnterGuild);
        game.Click("5598_BTN_GuildArea");
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_City);
        // The house is found by its guild's name and its id is kept, because the name is emptied
        // next and could no longer serve.
        var saltcats = game.Game.Scene.All<CSObjectSprite>().First(thing => GuildManager.Instance.FindGuild(thing.Par1)?.GuildName == "Saltcats").Par1;

        // Other servers send the names of guilds only with their list, which must not open its window now.
        GuildManager.Instance.FindGuild(saltcats)!.GuildName = "";
        // Adds the houses while the name is missing. Until it arrives there must be no empty
        // brackets.
        CSLocalMapViewController.Instance.AddGuildHouses();
        Assert.DoesNotContain("[]", Captions());
        game.Until(() => Captions().Contains("[Saltcats]"));
        // The list was needed only to learn a name, so the guild window must stay closed.
        Assert.False(game.Sees("5540_WIN_Guild"));

        Click(SpriteObjectType.SPOT_GuildArea, (GUILD_AGITBLDG)saltcats);
        Assert.Equal(("Saltcats  Lv 12", "Attacks: 5/5"), (game.Text("5599_LBL_Title"), game.Text("5599_LBL_GuildAgitCount")));
        game.Click("5599_BTN_GuildAgit");
        game.Until(() => game.Sees("5902_BTN_Out"));
        // In another guild's house the button to the world is hidden. The way out is the door's
        // button, which asks first.
        Assert.Equal((false, "Saltcats"), (game.Sees("5133_BTN_World"), game.Text("5903_LBL_GuildName")));
        game.Click("5902_BTN_Out");
        game.Click("160_BTN_Select");
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_MYCity && game.Sees("5133_BTN_World"));

        IEnumerable<string> Captions() => game.Game.Scene.All<Caption>().Select(name => name.Text);
    }

    [Fact]
    public void The_wheels_turn_until_the_realm_has_told_what_the_guild_gets()
    {
        GoIn();
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_ROULLET_BLDG);
        Assert.Equal((false, "0"), (game.Sees("5133_BTN_World"), game.Text("5700_LBL_TicketCount")));
        // The window is already open and has to follow the new number of tokens.
        Lord(lord => lord.World.Supply.Items(lord, WheelRules.Token, 3));
        Assert.Equal("3", game.Text("5700_LBL_TicketCount"));
        game.Wait(1.5);
        var before = Store();
        game.Click("5700_BTN_Start");
        game.Wait(1);
        // While the wheels turn, neither another start nor leaving is possible.
        Assert.False(game.Get("5700_BTN_Start").Enabled || game.Get("5700_BTN_End").Enabled);
        // Comparing the three texts together notices the payment whichever of the goods was won.
        game.BothUntil(() => Store() != before, minutes: 0.5);
        Assert.EndsWith("gratefully received", game.Text("5700_LBL_GainResult"));
        game.Until(() => game.Get("5700_BTN_Start").Enabled);
        Assert.Equal("2", game.Text("5700_LBL_TicketCount"));

        // The realm carries out the request, but the player doesn't get the answer.
        Lord(lord => lord.Client = null);
        game.Click("5700_BTN_Start");
        // Without an answer the window holds the player for more than 9 seconds. By 12 seconds it
        // has given up waiting and lets him start again or leave.
        game.Wait(9);
        Assert.False(game.Get("5700_BTN_End").Enabled);
        game.Wait(3);
        Assert.True(game.Get("5700_BTN_Start").Enabled);
        game.Click("5700_BTN_End");
        Assert.True(game.Sees("5133_BTN_World"));

        (string, string, string) Store() => (game.Text("5700_LBL_SilverCount"), game.Text("5700_LBL_IronCount"), game.Text("5700_LBL_SpiritCount"));
    }

    [Fact]
    public void On_a_slow_line_a_building_opens_and_turns_only_for_whoever_waits_for_it()
    {
        Lord(lord => lord.Guild!.House[(long)GUILDAGIT_CRAFT_BLDG][_FIN_GCBLD_LV] = lord.Guild.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_LV] = 10);
        GoIn();
        // From here on answers come late, so a second click can overtake the answer to the first.
        game.Delay = 0.6;
        game.ClickThing(SpriteObjectType.SPOT_GuildAgitBld, (long)GUILDAGIT_MAIN_BLDG);
        game.Wait(0.2);
        // Clicked 0.2 seconds after the keep, before the answer about it. Only the building that
        // was clicked last may open its window.
        game.ClickThing(SpriteObjectType.SPOT_GuildAgitBld, (long)GUILDAGIT_HORSE_BLDG);
        game.Wait(2);
        Assert.Equal((true, false), (game.Sees("5705_BTN_Butchery"), game.Sees("5511_BTN_Upgrade")));
        game.Click("5705_BTN_End");

        // The realm answers both clicks.
        game.ClickThing(SpriteObjectType.SPOT_GuildAgitBld, (long)GUILDAGIT_DUNGEON_BLDG);
        game.ClickThing(SpriteObjectType.SPOT_GuildAgitBld, (long)GUILDAGIT_DUNGEON_BLDG);
        game.Wait(2);
        Assert.Equal("Apple Cellar 1", game.Text("5510_LBL_CurFloor"));
        game.Click("5510_BTN_End");
        game.Wait(1);

        game.ClickThing(SpriteObjectType.SPOT_GuildAgitBld, (long)GUILDAGIT_CRAFT_BLDG);
        game.Until(() => game.Sees("5513_TAB_02"));
        game.Wait(1);
        game.Click("5513_TAB_02");
        Assert.True(game.Sees("5513_BTN_Make"));
        // The third page is chosen right after the second. A late answer that belongs to the
        // second page must not turn the window back to it.
        game.Click("5513_TAB_03");
        game.Wait(2);
        Assert.False(game.Sees("5513_BTN_Make"));

        // The workshop is behind the window with the plans.
        game.Click("5513_TAB_02");
        game.Click("5513_BTN_Make");
        game.Wait(1);
        game.Click("5597_BTN_End");
        game.Wait(0.5);
        Assert.False(game.Sees("5597_BTN_Making"));
        game.Until(() => game.Sees("5513_BTN_Make"));
    }

    [Fact]
    public void Gear_is_taken_apart_and_made_in_the_workshop()
    {
        const long spear = 1101, rivets = 60034, straps = 60035;
        Lord(lord =>
        {
            lord.World.Supply.Items(lord, straps, 30);
            (lord[_FIN_PC_IRON], lord[_FIN_PC_LEVEL]) = (1_000, 20);
            lord.Guild!.House[(long)GUILDAGIT_CRAFT_BLDG][_FIN_GCBLD_LV] = 10;
        });
        GoIn();
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_CRAFT_BLDG);
        TakeApart();
        // Taking the work back returns the spear and leaves no rivets.
        game.Click("5513_BTN_DecomposeCancel");
        Assert.StartsWith("Stop taking Reed spear apart?", game.Text("160_LBL_Message"), StringComparison.Ordinal);
        game.Answer("160_BTN_Select");
        Lord(lord => Assert.Equal((1, 0), (lord.CountOf(spear), lord.CountOf(rivets))));
        Lord(lord => lord.Bag.Values.Single(one => one[_FIN_ITEM_ID] == spear)[_FIN_ITEM_CUR_ENCHANT] = 7);
        TakeApart("161_BTN_Select"); // with a warning, because the gear was improved
        game.Click("5513_BTN_DecomposeSkip");
        game.Answer("160_BTN_Select");
        // Hurrying costs 1 of the 100 gold. The spear is gone, and one item of rivets has come for
        // it.
        Lord(lord => Assert.Equal((0, 1, 99), (lord.CountOf(spear), lord.CountOf(rivets), lord[_FIN_PC_GOLD])));

        game.Click("5513_TAB_02");
        game.Until(() => game.Sees("5513_BTN_Make"));
        game.Click("5513_BTN_Make");
        game.Wait(0.5);
        game.Click("5597_TXF_Search");
        game.Type("turrok"); // upper and lower case don't matter
        game.Click("5597_BTN_Search");
        game.Click("5597_BTN_Making");
        Assert.StartsWith("Make Turrok's first sword?", game.Text("160_LBL_Message"), StringComparison.Ordinal);
        game.Answer("160_BTN_Select");
        // The sword costs 13 of 30 straps and 300 of 1,000 iron, taken when the work begins.
        Lord(lord => Assert.Equal((17, 700), (lord.CountOf(straps), lord[_FIN_PC_IRON])));
        game.Realm.Clock.Now += TimeSpan.FromHours(2);
        // After two hours the sword is finished and reaches the client's items without another
        // click.
        game.Until(() => CSPlayer.Instance.MyNation!.Items.Any(one => CSVDataParser.Instance.GetKoreanName("Item", "ITEM_NAME", one.ID) == "Turrok's first sword"));

        // The first three characters of agreement are the window's number: 160 for the plain
        // question, 161 for the one with a warning. So the text is read from the same window that
        // is then answered.
        void TakeApart(string agreement = "160_BTN_Select")
        {
            game.Click("5513_BTN_Decompose");
            game.Wait(0.5);
            game.DoubleClick(game.Get("5596_TXT_MaterialItemList", 0));
            game.Click("5596_BTN_Decompose");
            Assert.StartsWith("Take this apart for Rivets ×1?", game.Text(agreement[..3] + "_LBL_Message"), StringComparison.Ordinal);
            game.Answer(agreement);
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
            foreach (var strengthened in lord.Bag.Values.Where(one => one[_FIN_ITEM_ID] is mare or cape))
                strengthened[_FIN_ITEM_CUR_ENCHANT] = 6;
            lord.World.Supply.Items(lord, wool, 140);
            lord.Guild!.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_LV] = 10;
        });
        GoIn();
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_HORSE_BLDG);
        Assert.Equal((false, false), (game.Get("5705_BTN_Butchery").Enabled, game.Get("5705_BTN_Select").Enabled));
        game.Drag(game.Get("5705_TXT_MaterialItemList", 0), game.Get("5705_BOX_SlotItem"));
        game.Click("5705_BTN_Butchery");
        // The mount has _FIN_ITEM_CUR_ENCHANT 6, so the question comes in window 161, the one for
        // warnings.
        Assert.Contains("has been strengthened", game.Text("161_LBL_Message"), StringComparison.Ordinal);
        game.Click("161_BTN_Select");
        game.Wait(0.5);
        Assert.False(game.Get("5705_BTN_Butchery").Enabled);
        // The mare is gone and item 60071 has joined the bag. The filter leaves out whatever else
        // Arden owns, and the order of the things counts.
        Lord(lord => Assert.Equal([cape, wool, 60071], lord.Bag.Values.Select(one => one[_FIN_ITEM_ID]).Where(item => item is mare or cape or wool or 60071)));

        game.Click("5705_TAB_03");
        game.PointAt(game.Get("5705_BOX_ItemSlotQuestion"));
        Assert.True(game.Sees("5131_LBL_Tip"));
        game.Click("5705_BTN_End");
        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_LAUNDRY_BLDG);
        game.DoubleClick(game.Get("5517_TXT_MaterialItemList", 0));
        game.Click("5517_BTN_Making");
        Assert.EndsWith("the new cape begins without a step.", game.Text("161_LBL_Message"), StringComparison.Ordinal);
        game.Click("161_BTN_Select");
        game.Wait(0.5);
        Lord(lord => Assert.DoesNotContain(lord.Bag.Values, one => one[_FIN_ITEM_ID] is cape or wool));
        Assert.False(game.Get("5517_BTN_Making").Enabled);

        // The change of ability below costs exactly these 300 gold.
        Lord(lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (300, 0));
        game.Click("5517_TAB_02");
        game.DoubleClick(game.Get("5517_TXT_MaterialItemList", 0));
        game.Click("5517_BTN_ChangeAbility");
        game.Click("160_BTN_Select");
        game.Wait(0.5);
        Lord(lord => Assert.Equal(0, lord[_FIN_PC_GOLD]));
    }

    [Fact]
    public void A_council_whose_appointment_is_refused_sits_again()
    {
        const long thurraiOnLeave = 5699;
        GoIn();
        LookForOmuk();
        Lord(lord => lord.World.Supply.Commander(lord, thurraiOnLeave, 1));
        // The second seat has no candidate, while the third has one who doesn't meet its demands.
        Assert.Equal(("Missing", "Not suitable"), (game.Text("5516_LBL_MaterialStatus2"), game.Text("5516_LBL_MaterialStatus3")));
        Lord(lord =>
        {
            var recipe = Omuk(lord);
            // The third id is supplied twice, because the recipe names three commanders for four
            // seats.
            foreach (var commander in (long[])[recipe.MetID_01, recipe.MetID_02, recipe.MetID_03, recipe.MetID_03])
                lord.World.Supply.Commander(lord, commander, 1);
        });
        game.PointAt(game.Get("5516_TXT_TargetCmdList", 0));
        Assert.Equal("Omuk", game.Text("5364_LBL_DetailCmdName"));
        var logged = new List<string>();
        Log.Written += entry => logged.Add(entry.Text);
        AppointmentReward.Instance.LogResolutionRewardPreview(game.Get("5516_BTN_End"));
        Assert.Equal(["[ResolutionReward preview] resolID=1 state=0 item1=60031 x40 item2=60019 x80 item3=60123 x1"], logged);
        TakeSeats();
        Assert.False(game.Get("5516_BTN_Resolution").Enabled);
        Lord(lord => lord.Receive(Omuk(lord).Seal));

        // The window is closed before anybody has retired. The commanders who are chosen after that don't belong to the first request.
        game.Click("5516_BTN_Resolution");
        game.Click("161_BTN_Select");
        GUIManager.Instance.DeleteGUIObject(CouncilWindow.Path);
        LookForOmuk();
        TakeSeats();
        // Five seconds are enough for a request left over from the closed window to show itself.
        // The button is still on, so the newly chosen four haven't been sent away.
        game.Wait(5);
        Assert.True(game.Get("5516_BTN_Resolution").Enabled);

        game.Click("5516_BTN_Resolution");
        game.Click("161_BTN_Select");
        // The seal disappears after the agreement, so the appointment can't succeed. The window
        // stays blocked for a while, and within four seconds it can be closed again.
        Lord(lord => lord.Bag.Clear());
        game.Wait(2);
        Assert.False(game.Get("5516_BTN_End").Enabled);
        game.Wait(2);
        Assert.True(game.Get("5516_BTN_End").Enabled);

        void LookForOmuk()
        {
            Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_UNITE_BLDG);
            game.Click("5516_TXF_Search");
            game.Type("Omuk");
            game.Click("5516_BTN_Search");
        }

        void TakeSeats()
        {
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
        var price = game.Text("5511_LBL_Food");
        // The window stays open, and its price must follow the new level without a click.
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
        // Only the materials are missing now, as their arrival below is enough to enable the
        // button.
        Assert.False(game.Get("5597_BTN_Making").Enabled);
        // The window keeps the id of the item it shows in VarKeyValue, so the price can be worked
        // out for just that item.
        var item = game.Get("5597_GRP_ItemInfo").VarKeyValue;
        Lord(lord => lord.Receive(new HouseJobRules(lord.World.Tables).PriceOf(JOB_TYPE.JOBTYPE_GUILDBLDG_MAKING1, 0, item)));
        Assert.True(game.Get("5597_BTN_Making").Enabled);
    }
}
