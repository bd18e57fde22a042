using System.Numerics;
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Client.Tests;

/// <summary>A member walks into his guild's house, meets others there and fights below it, and goes home again.</summary>
public sealed class HouseWindowTests : HouseStory
{
    /// <summary>Patrons can let battles follow each other.</summary>
    void BeStrongPatron() => Lord(lord =>
    {
        const long patron = 40141;
        Realm.Buffs.Begin(lord.World, lord, patron);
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
        game.Click("160_BTN_Select");
        game.Wait(2);
        Assert.StartsWith("01:59", game.Text("5511_LBL_UpgradeTime"));
        game.Click("5511_BTN_UpgradeSkip");
        game.Click("160_BTN_Select");
        game.Wait(0.5);
        Assert.True(game.Sees("5511_BTN_Upgrade"));

        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_MINE_BLDG);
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
    public void A_finger_leads_the_troop_or_moves_the_map_but_not_both()
    {
        GlobalConfig.Instance.IsTestTolmiUI = true;
        GoIn();
        var (grass, start) = (new Vector2(560, 560), Place());
        game.MoveTo(grass);
        game.Press();
        game.MoveTo(grass - new Vector2(60, 0));
        game.Release();
        game.Wait(1);
        Assert.Equal(start, Place());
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
        game.Realm.Enter("corunne").Password(new(PacketCommandID.PCCOMMAND_CG_BANNED_GUILD_BIN, CSPlayer.Instance.AID), "0000");
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_MYCity);
        var silver = CSPlayer.Instance.Silver;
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

        game.BothUntil(() => GuildManager.Instance.FindGuildMemberByAID(CSPlayer.Instance.AID)!.GetVarValue(_FIN_GMEM_AGITDUN_MAX_FLOOR) == 2, minutes: 30);
        Lord(lord => lord[_FIN_PC_ATK_PRO] = lord[_FIN_PC_PDEF_PRO] = lord[_FIN_PC_TDEF_PRO] = 0);
        game.BothUntil(() => !RepeatedDescent.IsOn, minutes: 30);
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.GuildAgit);
        game.Wait(10);
        Assert.Equal(SPECIALSTATE.GuildAgit, CSPlayer.Instance.PlayerSpecialState);
        OpenCellars();
        Assert.Equal(("Apple Cellar 3", "Repeat"), (game.Text("5510_LBL_CurFloor"), game.Text("5510_BTN_AutoBattle")));
        game.Click("5510_TAB_03");
        game.Until(() => game.Sees("5510_LBL_MyRank"));
        Assert.Equal("Apple Cellar 2", game.Text("5510_LBL_MyRecordConts"));

        // Nor does he wait for midnight once there is nobody left.
        Lord(lord => lord.TroopPositions[CellarRules.Nation].Values.ToList().ForEach(floor => floor[_FIN_TROOPS_POS_TODAY_LEFT] = 0));
        RepeatedDescent.Begin();
        game.BothUntil(() => !RepeatedDescent.IsOn);

        void OpenCellars()
        {
            Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_DUNGEON_BLDG);
            game.Until(() => game.Sees("5510_LBL_CurFloor"));
        }
    }

    [Fact]
    public void A_patron_rings_the_bell_and_attacks_until_nobody_stands_in_the_yard()
    {
        BeStrongPatron();
        Lord(lord => lord.Receive(Goods.Thing(WheelRules.Token)));
        GoIn();
        game.Click("6013_BTN_CallRaid");
        game.Until(() => game.Sees("160_LBL_Message"));
        Assert.EndsWith("Wheel tokens: 1 of your 1.", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Select");
        game.Until(() => CSLocalMapViewController.GetInDunObject(Boss()) is not null);
        Lord(lord => lord.World.State.Raids.Values.Last().Men = 2_500); // One army has fewer.
        Click(SpriteObjectType.SPOT_DungeonTObj, (GUILD_AGITBLDG)Boss()!.GetID());
        Assert.Equal("Nine Hundred Cows  Lv 20", game.Text("5912_LBL_Boss"));
        game.Click("5912_BTN_RepeatAttack");
        game.BothUntil(() => Boss() is null, minutes: 30);
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.GuildAgit && !GUIManager.Instance.IsBattleResultOpen);

        Click(SpriteObjectType.SPOT_GuildAgitBld, GUILDAGIT_RAID_BLDG);
        game.Until(() => game.Sees("5518_LBL_RaidBossInfoName"));
        Assert.Equal(("Nine Hundred Cows", "Last blow: Arden"), (game.Text("5518_LBL_RaidBossInfoName"), game.Text("5518_LBL_BossInfoDesc_03")));
        game.Click("5518_TAB_03");
        Assert.Equal(("Our guild in the raid", "2,500"), (game.Text("5518_LBL_Title"), game.Text("5518_LBL_MyRaidRankConts")));

        static DunTroopsObject? Boss() => DungeonManager.Instance.GetDefaultDungeon()?.GetListDunTroopsObject().FirstOrDefault(troop => !troop.IsPlayer() && !troop.IsClear);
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
            var called = new Realm.Record { [_FIN_TROOPOBJ_TPOSID] = 30051, [_FIN_TROOPOBJ_TYPE] = (long)TroopKind.Boss, [_FIN_TROOPOBJ_KILLTROOPS] = 40 };
            boss = lord.Field.Add(called, Field.Right, new Vector2(1330, 860)).Id;
        });
        game.Wait(1.5);
        Click(SpriteObjectType.SPOT_DungeonTObj, (GUILD_AGITBLDG)friend);
        Assert.False(game.Get("5905_BTN_Attack").Enabled);

        Click(SpriteObjectType.SPOT_DungeonTObj, (GUILD_AGITBLDG)boss);
        Assert.False(game.Sees("5905_BTN_Attack"));
        Assert.EndsWith(" 40", game.Text("5912_LBL_Boss"));
        Assert.Contains("3", game.Text("5912_BTN_Attack"));
        game.Click("5912_BTN_End");
        Assert.False(game.Sees("5912_LBL_Boss"));

        // Whoever is down stays there, though what it has cost him is told later.
        var fallen = DungeonManager.Instance.GetDunTroopsObject(friend)!;
        fallen.UpdateDataPair([new(_FIN_TROOPOBJ_BATTLESTATE, (long)DunTObjBattleState.DunTObjBattleState_Dead), new(_FIN_TROOPOBJ_DEADTROOPS, 50)]);
        Assert.Equal("Dead_01", CSLocalMapViewController.GetInDunObject(fallen)!.Sprite!.Current!.Name);
    }

    [Fact]
    public void Lords_are_known_by_their_guild_at_their_castles_and_in_the_yard()
    {
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_City);
        CSBackGroundViewController.Instance.RequestOwnLand(WorldAssetType.WorldAssetType_City);
        game.Until(() => Names().Contains("[Lampkeepers]"));

        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_MYCity);
        game.Wait(1);
        GoIn();
        Assert.Contains("<Lampkeepers>\nArden", Names());

        IEnumerable<string> Names() => game.Game.Scene.All<Caption>().Select(name => name.Text);
    }

    /// <summary>Its light on the map tells whether anything is left.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void Feuds_are_among_what_a_member_can_do_today(long left, bool isLeft)
    {
        Lord(lord => (lord[_FIN_PC_COMPE_PRESENT], lord[_FIN_PC_MANTOMAN_TODAY_COUNT], lord[_FIN_PC_DUN_GOT_REWARDCOUNT], lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT]) = (0, 8, 5, left));
        Assert.Equal(isLeft, GuideWindow.CheckGuideMissions());
    }

    [Fact]
    public void The_quarter_leads_into_another_guilds_house_and_its_door_home()
    {
        Click(SpriteObjectType.SPOT_EnterGuild);
        game.Click("5598_BTN_GuildArea");
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_City);
        var saltcats = game.Game.Scene.All<CSObjectSprite>().First(thing => GuildManager.Instance.FindGuild(thing.Par1)?.GuildName == "Saltcats").Par1;
        Click(SpriteObjectType.SPOT_GuildArea, (GUILD_AGITBLDG)saltcats);
        Assert.Equal(("Saltcats  Lv 12", "Attacks: 5/5"), (game.Text("5599_LBL_Title"), game.Text("5599_LBL_GuildAgitCount")));
        game.Click("5599_BTN_GuildAgit");
        game.Until(() => game.Sees("5902_BTN_Out"));
        Assert.Equal((false, "Saltcats"), (game.Sees("5133_BTN_World"), game.Text("5903_LBL_GuildName")));
        game.Click("5902_BTN_Out");
        game.Click("160_BTN_Select");
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_MYCity && game.Sees("5133_BTN_World"));
    }
}
