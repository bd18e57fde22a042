/*
 * Compares what the client holds about a player with what the realm has told it, from the login to
 * the logout. The constructor waits for the title, and Enter logs an account in and waits until
 * its silver is shown. The tests then change or read the realm inside Do and look at CSPlayer and
 * its nation. Held finds the client's object for a record of the realm, which the comparison of
 * the whole nation is built on. The logout test compares texts of the memory of singletons, taken
 * before the login and after the return to the title.
 */
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The player's data from the realm, and its removal after the logout.</summary>
public sealed class AccountTests : IDisposable
{
    const long OlderLevel = 31;
    const long Reed = 2;

    readonly TestGame game = TestGame.Started();

    public AccountTests() => AwaitLogin();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_whole_nation_arrives_record_by_record()
    {
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            // These records are added before the login, so that they arrive with the nation and
            // the buffs, halidoms and reputations in Held are tried as well.
            lord.Buffs[40501] = new() { [_FIN_PBUF_ID] = 40501, [_FIN_PBUF_LIFETIME] = 9 };
            lord.Halidoms[11] = new() { [_FIN_HALIDOM_ID] = 11, [_FIN_HALIDOM_COUNT] = 2 };
            lord.Reputations[3] = new() { [_FIN_REPUTE_ID] = 3, [_FIN_REPUTE_PAR1] = 1 };
        });
        Enter("corunne");
        game.Realm.Realm.Do(world =>
        {
            var kept = world.FindPlayer("Corunne")!.Audiences.SelectMany(audience => audience.Kept).ToList();
            // Goes by what the realm keeps for its audiences, which is what it has told the
            // client, and not by its whole state.
            foreach (var told in kept.SelectMany(records => records.Values.Select(records.Whole)))
            {
                var held = Held(told);
                // The first two pairs name the owner and the record itself, so the values start at
                // the third. An object that is missing counts as -1, and its key told[1] stands in
                // both tuples to name the record in a failure.
                foreach (var pair in told[2..])
                    Assert.Equal((told[1], pair), (told[1], new VarDataPair(pair.Var, held?.GetVarValue(pair.Var) ?? -1)));
            }
            var nation = CSPlayer.Instance.MyNation!;
            // Equipped items are held by their commander and not in Items, while the realm counts
            // both kinds as item records. So both are added up here.
            var items = nation.Items.Count + nation.Commanders.Sum(one => one.Value.EquipedItemCount);
            Assert.Equal(
                (Count(RecordKind.Commander), Count(RecordKind.Item), Count(RecordKind.Formation), Count(RecordKind.Quest)),
                (nation.Commanders.Count, items, nation.Formations.Count, nation.QuestIngs.Count));

            int Count(RecordKind kind) => kept.Where(records => records.Kind == kind).Sum(records => records.Count);
        });
    }

    [Fact]
    public void Windows_are_answered_from_the_nation_that_arrived()
    {
        Enter("corunne");
        var (player, nation) = (CSPlayer.Instance, CSPlayer.Instance.MyNation!);
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            // The recruit is the commander with the last key. Below he has to be in training, and
            // therefore not idle, while the leader isn't in training.
            var (leader, recruit) = (lord[_FIN_PC_LEADER_CMDID], lord.Commanders.Keys.Last());
            var gear = lord.Gear[leader].Keys.First();
            Assert.Equal(lord.Commanders.Keys, nation.GetCommanderIDList());
            Assert.Equal(leader, nation.GetCommanderIDList(CommanderSortingType.CST_GradeLevel, CommanderFilterType.CST_All)[0]);
            // The realm also keeps the daily mission and the achievements among the quests. The
            // client's list leaves them out, so they are taken away here.
            Assert.Equal(lord.Quests.Keys.Except([FullDayRules.Mission, .. CSVDataParser.Instance.GetAllAchievePageQuestIDs()]), nation.GetQuestIngList());
            Assert.Equal((leader, leader, gear), (player.LeaderCommander, player.Find_CmdIDbyItemEID_Me(gear), player.GetItemByEID(gear)?.EID));
            Assert.Equal((true, false, false), (player.IsTraingingCMD(recruit), player.IsIdleCommander(recruit), player.IsTraingingCMD(leader)));
            Assert.Contains(leader, player.GetPlayerInfo(0).GetFormationCMDs(FormationType.OFFENSE));
            Assert.Equal((OlderLevel, Reed), (player.GetBuildingLV(GameConstants.MainBuildingID), player.MyCountryID));
            Assert.True(nation.UserCommands[GameConstants.COMMAND_ID_LEVY]?.IsLeftTime);
            Assert.True(player.GetPlayerInfo(0).IsClearTroopsPos(100, 1));
        });
    }

    [Fact]
    public void A_deed_changes_its_records_and_only_those_hear_of_it_who_follow_them()
    {
        Enter("corunne");
        var (player, store) = (CSPlayer.Instance, GameConstants.StoreBuildingID);
        // The old values are read before anything changes. The variable experience holds the value
        // of _FIN_LV.
        var (level, silver, recruit) = (player.GetBuildingLV(store), player.Silver, player.MyNation!.Commanders.Keys[^1]);
        var experience = player.GetPlayerData(recruit, _FIN_LV);
        // Joined after the login, so that the list starts without the news of the arriving nation.
        var heard = Followed.Join();

        // Changes the level in the realm without a request, so the client can learn of it only
        // from the realm. The upgrade below changes the building and the silver in the usual way.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")!.Commanders[recruit][_FIN_LV]++);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2, store, 1);
        game.Until(() => player.GetBuildingLV(store) > level);

        // Order sorts the messages, as the order in which they arrive doesn't matter here. The
        // exact list also proves that nothing else was reported.
        Assert.Equal([$"building {store} {level + 1}", $"commander 1/{recruit} CONTENTS", $"silver {silver} > {player.Silver}"], heard.Order());
        // The value before the last change stays readable under the number of the variable plus
        // _OLD_VAR_DIFF.
        Assert.Equal((silver, experience),
            (player.GetPlayerData(0, _FIN_PC_SILVER + InventoryBase._OLD_VAR_DIFF), player.GetPlayerData(recruit, _FIN_LV + InventoryBase._OLD_VAR_DIFF)));
        Assert.Equal(experience + 1, player.GetPlayerData(recruit, _FIN_LV));
    }

    [Fact]
    public void A_game_master_takes_everything_along_to_the_server_of_all_realms()
    {
        // Set before the login, so that the account enters as a game master and has the button for
        // the move.
        game.Realm.Realm.Do(world => world.State.Accounts.Values.First(account => account.Name == "corunne").IsGameMaster = true);
        Enter("corunne");
        var (before, target) = (CSPlayer.Instance, ServerChange.TargetServerID);
        game.Click("GameMaster_BTN_MoveServer");
        // The server's number alone isn't enough: the silver is shown again when the player has
        // arrived there.
        game.Until(() => GlobalConfig.Instance.CurGameServerID == target && game.Sees("5133_LBL_Silver"));
        var player = CSPlayer.Instance;
        // The move creates a new player object. That is why the old one was kept in before, and
        // why Instance has to be read again.
        Assert.NotSame(before, player);
        Assert.Equal((before.AID, before.Silver, 20), (player.AID, player.Silver, player.MyNation?.CommanderCount));
    }

    /// <summary>Singletons without data of an account: files, tables of methods, connections, scenes, positions of windows, and volumes.</summary>
    static readonly Type[] Lasting =
    [
        typeof(Preferences), typeof(ResourceMgr), typeof(UIPathInfo), typeof(CSSceneManager), typeof(CSLoginConnector), typeof(CSGameConnector),
        typeof(CSSecuritySocketPolicy), typeof(PacketRouter), typeof(ReserveFunctions), typeof(CSObserverProcess),
        typeof(Unhandled), typeof(WindowInventory), typeof(StringManager), typeof(ChosenVolumes),
        typeof(Dictionary<long, Defeats>), // with an entry for each player
    ];

    /// <summary>If this test fails, a new singleton keeps data of an account, and needs the interface <see cref="IAccountState"/>.</summary>
    [Fact]
    public void Nothing_of_a_lord_is_left_after_the_logout()
    {
        // Taken at the title, before any account has logged in. This is the state that the logout
        // has to restore.
        var (initial, objects) = (Memory.Read(game.Game), Objects());
        Enter("corunne");
        CSUsersInfo.Instance.GetPlayerName(4);
        game.Until(() => CSPlayer.Instance.PlayingSecCount > 3);
        CSPlayer.Instance.SetSpecialState(SPECIALSTATE.Event);
        // Opens every window there is, so that singletons which belong to windows are created and
        // filled before the logout is judged.
        foreach (var window in game.Game.Assets.Paths(AssetKind.Template).Where(path => path.Contains("_WIN_", StringComparison.Ordinal)))
            GUIManager.Instance.AddGUIObject(window);
        game.Step();
        GUIManager.Instance.DeleteAllGUIObject();
        // The logout message is given in both ways, directly and as if from the server, and one
        // click on the button has to lead back to the title.
        MsgSystem.OnMsg("SYS_GAME_LOGOUT");
        MsgSystem.Instance.AddMsgFromServer("SYS_GAME_LOGOUT", 0);
        game.Click("160_BTN_Select");
        AwaitLogin();

        // The search below leaves out the first letter of the name, because the account is written
        // corunne and the lord Corunne, and the comparison is ordinal.
        var left = Memory.Read(game.Game);
        foreach (var (type, memory) in left.Where(one => !Lasting.Contains(one.Key)))
        {
            // A singleton that didn't exist at the title has no earlier text. It is compared with
            // a fresh instance, so it needs a constructor without parameters, which may be
            // private.
            var before = initial.GetValueOrDefault(type) ?? Memory.Of(Activator.CreateInstance(type, nonPublic: true)!);
            // The type is put in front of both lists only to be named in a failure.
            Assert.Equal([$"{type}", .. Lines(before)], [$"{type}", .. Lines(memory)]);
        }
        Assert.Equal(objects, Objects());
        // The login name is kept on purpose, and the tables contain a commander with this name.
        foreach (var (type, memory) in left.Where(one => one.Key != typeof(Preferences) && one.Key != typeof(CSVDataParser)))
            Assert.False(memory.Contains("orunne", StringComparison.Ordinal), $"{type} remembers Corunne.");
        // The connector is in the list of lasting singletons and is skipped above, so its output
        // buffer is looked at here: no entry may start with a digit from 1 to 9.
        Assert.DoesNotMatch("sharedOutBuf.* = [1-9]", left[typeof(CSLoginConnector)]);
    }

    /// <summary>Leaves out when the windows of the title were opened.</summary>
    static IEnumerable<string> Lines(string memory) => memory.Split('\n').Where(line => !line.Contains("<Since>", StringComparison.Ordinal));

    /// <summary>The objects of the scene, except for the changing picture in the background and sounds that end by themselves.</summary>
    string Objects() => string.Join('\n', game.Game.Scene.All<Component>(inactiveToo: true)
        .Where(one => one is not (CS3DImage or AudioSource { Loop: false })).Select(one => $"{one.Owner.Name} {one.GetType().Name}").Order());

    /// <summary>
    /// Finds the client's object for one record. The first pair says what the record belongs to,
    /// the second its kind and key. Null means that the client has nothing under this key or that
    /// the kind isn't known here, and the caller then compares with -1.
    /// </summary>
    static InventoryBase? Held(VarDataPair[] told)
    {
        var (own, under, key) = (CSPlayer.Instance.GetPlayerInfo(0), told[0], told[1].Value);
        var nation = own.MyNation!;
        // The arm for items of a commander must stand before the one for all other items. Those
        // are found by _FIN_ITEM_EID, which has to be among the pairs, since First throws without
        // it.
        return told[1].Var switch
        {
            _FIN_GLOBAL_START or _FIN_GLOVAR_START => GlobalInfo.Instance,
            _FIN_COUNTRY_ID => CSCountryManager.Instance.FindCountry(key),
            _FIN_PC_ID => own.NormalData,
            _FIN_NAT_ID => own.GetNation(key),
            _FIN_TROOPS_POS_ID => own.GetTroopsPos(under.Value, key),
            _FIN_CMD_ID => nation.GetCommander(key),
            _FIN_ITEM_ID when under.Var == _FIN_CMD_ID => nation.GetCommander(under.Value)?.GetItem(key),
            _FIN_ITEM_ID => nation.GetItemByEID(told.First(pair => pair.Var == _FIN_ITEM_EID).Value),
            _FIN_PC_BLD_ID => nation.Buildings[key],
            _FIN_POS_UNIQID => nation.GetFormationPosByUNIQ(key),
            _FIN_COMMAND_ID => nation.UserCommands[key],
            _FIN_QUESTING_ID => nation.QuestIngs[key],
            _FIN_QUESTCOM_ID => nation.QuestComs[key],
            _FIN_PBUF_ID => nation.PlayerBufs[key],
            _FIN_HALIDOM_ID => nation.Halidoms[key],
            _FIN_REPUTE_ID => nation.Reputations[key],
            _ => null,
        };
    }

    void AwaitLogin() => game.Until(() => game.Sees("5152_BTN_Select"));

    void Enter(string account)
    {
        // Has to be set before LogIn, as the tests choose no server on the screen.
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = 1;
        CSLoginConnector.Instance.LogIn(account, "lamplight");
        game.Until(() => game.Sees("5133_LBL_Silver"));
    }
}
