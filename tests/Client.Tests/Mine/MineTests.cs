/*
 * Plays the gem mine through a whole client joined to a test realm. The constructor signs Corunne
 * in and clicks down to floor 20101, where each test starts. Tests set up the realm's data
 * directly with Lord, then act on the screen: Touch finds an object by its name, and Click brings
 * the camera to it and presses. Whatever needs troops to walk is awaited with the local Until, and
 * the rest with game.Until.
 */
using System.Numerics;
using Larkon.Engine;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The gem mine on the screen: down through its floors, past their masters, and up again.</summary>
public sealed class MineTests : IDisposable
{
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));

    /// <summary>
    /// xUnit builds the class anew for each test, so no test inherits a floor or a beaten master
    /// from another. The waits between the clicks are needed because a widget can be clicked only
    /// once it is there.
    /// </summary>
    public MineTests()
    {
        game.Game.Singletons.Set(new ReadyAccount { Id = "corunne", Password = "lamplight" });
        game.EnterRealm();
        game.Until(() => game.Sees("5135_BTN_HUDBOTTOM_Combination"));
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_Jewel_Nation);
        game.Until(() => game.SeesWidget("g46_2_0_Icon"));
        game.ClickWidget("g46_2_0_Icon");
        game.ClickWidget("g46_3_1_3_1_EnterBtn");
        game.Until(() => Floor == 20101);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Zero anywhere outside the mine, whatever id DungeonManager holds then. A positive value
    /// therefore also means that the player is back on a floor after a battle.
    /// </summary>
    static long Floor => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Jewel_Dungeon ? DungeonManager.Instance.JewelNationTID : 0;

    void Lord(Action<Realm.Player> change) => game.Realm.Realm.Do(world => change(world.FindPlayer("Corunne")!));

    /// <summary>Waits for something. Meanwhile the realm's clock runs too, which troops need for walking.</summary>
    void Until(Func<bool> happened) => game.BothUntil(happened, minutes: 2);

    /// <summary>
    /// Collected anew at each use, because the objects change with the floor.
    /// </summary>
    static IEnumerable<SceneObject> Touchable => [.. Game.Current.Scene.Roots.SelectMany(root => root.AllBelow<MineTouch>()).Select(touch => touch.Owner)];

    /// <summary>Clicks an object on the floor that has this text in its name.</summary>
    void Touch(string name)
    {
        // Single throws if no object or more than one matches, so the text must be unique on the
        // floor.
        var thing = Touchable.Single(one => one.Name.Contains(name, StringComparison.Ordinal));
        Click(thing);
    }

    /// <summary>Waits before the click, because the camera follows the player's troop while it walks.</summary>
    void Click(SceneObject thing)
    {
        var cameraStops = game.Game.Time.Now + 2;
        Until(() => game.Game.Time.Now > cameraStops);
        // The camera moves first, since the screen point in the next step depends on where it
        // stands. The point lies 3 units above the object's origin.
        CSCameraManager.Instance.MCam!.UpdateMainCamearaPosition(thing.WorldPosition);
        game.MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(thing.WorldPosition + new Vector3(0, 3, 0)));
        game.Press();
        game.Release();
    }

    /// <summary>Leaves the master of the floor a single soldier, and fights him.</summary>
    void BeatMaster()
    {
        // The master is the one troop whose row in TroopsPosition has TPOS_IS_LAST_POS above zero.
        var master = DungeonManager.Instance.GetDefaultDungeon()!.GetListDunTroopsObject().Single(troop =>
            CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_IS_LAST_POS", troop.GetVarValue(_FIN_TROOPOBJ_TPOSID)) > 0);
        Lord(lord => TestExpedition.Weaken(lord.Field!));
        Click(CSLocalMapViewController.GetInDunObject(master)!.Owner);
        game.ClickWidget("g46_5_0_7_InfoBtn");
        Assert.True(game.Sees("5292_LBL_CorpsEnemySpeech"));
        // Closes the window with the master's speech before the attack button is clicked.
        game.Press(Key.Escape);
        game.ClickWidget("g46_5_0_6_AttackBtn");
        // The toggle is clicked only when automatic play is off, because a click would otherwise
        // turn it off and the battle would wait for orders.
        Until(() => game.Sees("WIN_TGL_Entrust"));
        if (!AutomaticPlay.IsOn)
            game.Click("WIN_TGL_Entrust");
        Until(() => game.Sees("5322_BTN_ResultOccupation"));
        game.Wait(0.5);
        game.Press(Key.Enter);
        game.Until(() => Floor > 0 && master.IsClear, seconds: 1);
        // The one press of Enter must close the result and must not open the chat line as well.
        Assert.Equal((false, false), (game.Sees("5322_BTN_ResultOccupation"), game.Sees("5100_TXF_ChatIn")));
    }

    [Fact]
    public void A_finger_sends_the_troop_down_the_shaft_that_it_touches()
    {
        GlobalConfig.Instance.IsTestTolmiUI = true;
        Touch("Portal2");
        // No master is beaten yet, so this answer shows that the touch has reached the shaft. The
        // chat can still be null at first, hence the comparison with true.
        Until(() => CSChatManager.Instance.GetChatString(ChatType.ALL)?.Contains("The shaft is guarded", StringComparison.Ordinal) == true);
    }

    [Fact]
    public void More_orders_cost_more_gold_each_time()
    {
        long Gold() => game.Realm.Lord("Corunne")[_FIN_PC_GOLD];
        // With the second purse empty, the whole price shows in the one field that Gold reads.
        Lord(lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (1_000, 0));
        var prices = new List<long>();
        for (var time = 0; time < 3; time++)
        {
            var before = Gold();
            CSGameConnector.Instance.Request(Shared.PacketCommandID.PCCOMMAND_CG_BUY_JEWELORDER_CMD_VAR0);
            // Each purchase must arrive before the next request, or two prices would be measured
            // as one.
            game.Until(() => Gold() < before);
            prices.Add(before - Gold());
        }
        // Holds only if the prices rise strictly: 50, 52, 52 would shrink to two entries and fail.
        Assert.Equal(prices.Distinct().Order(), prices);
    }

    [Fact]
    public void The_ranking_of_a_raid_leads_to_the_lords_in_it()
    {
        const long wetGallery = 10001;
        game.Realm.Realm.Do(world =>
        {
            var caller = world.FindPlayer("Corunne")!;
            Realm.Guild.Found(world, caller, "Wetfeet", "W");
            Realm.Trust.Gain(caller, wetGallery, 100);
        });
        DungeonManager.RequestSummonRaid(wetGallery);
        game.Until(() => game.Realm.Look(world => world.State.Raids.Count) > 0);
        // Eelpie gets his points without a fight, so that the ranking has a row to click.
        game.Realm.Realm.Do(world => world.State.Raids.Values.Last().Points[world.FindPlayer("Eelpie")!.Id] = new(700, 1, 700, world.Now));
        // Set before the request, so that it is in place when the answer arrives.
        CSRaidInfo.Instance.IsOpenJewelRaidUI = true;
        CSRaidInfo.Instance.RequestRaidInfo(wetGallery);
        game.Until(() => game.SeesWidget("g46_7_1_2_1_0_1_0_0_8_InfoBtn"));
        game.ClickWidget("g46_7_1_2_1_0_1_0_0_8_InfoBtn");
        game.Until(() => game.Sees("5606_LBL_Name"));
        Assert.EndsWith("Eelpie", game.Text("5606_LBL_Name"));
        Assert.EndsWith(", Ordinary</color>", game.Text("5606_LBL_EquipCmd"));
    }

    [Fact]
    public void Whom_the_horn_has_called_is_reached_and_beaten()
    {
        const long wetGallery = 10001;
        Lord(lord => Realm.Trust.Gain(lord, wetGallery, 100));
        game.Wait(0.5);
        Assert.Equal("100%", Reputation());
        Touch("Altar");
        Until(() => game.SeesWidget("g46_8_1_2_2_SummonBtn"));
        game.ClickWidget("g46_8_1_2_2_SummonBtn");
        Until(() => Shown() is not null);
        // With one man left, a single attack is enough to win.
        Lord(lord => lord.World.State.Raids.Values.Last().Men = 1);
        Click(Shown()!.Owner);
        Until(() => game.SeesWidget("g46_7_1_2_5_AttackBtn"));
        game.ClickWidget("g46_7_1_2_5_AttackBtn");
        Until(() => game.Sees("WIN_TGL_Entrust"));
        if (!AutomaticPlay.IsOn)
            game.Click("WIN_TGL_Entrust");
        Until(() => game.Realm.Look(world => world.State.Raids.Values.Last().End) == Realm.RaidEnd.Won);

        // Null until the client knows of the foreman and also has an object for him on the floor.
        CSObjectSprite? Shown() => DungeonManager.Instance.GetForeman(wetGallery) is { } foreman ? CSLocalMapViewController.GetInDunObject(foreman) : null;

        string Reputation() => CS2DAssetManager.UIMainRoot.AllBelow<Label>().First(label => label.Owner.Name == "g46_5_1_0_1_2_Value").Text;
    }

    [Fact]
    public void Three_floors_down_and_up_again()
    {
        Touch("Portal2");
        Until(() => game.Text("5101_LBL_ChatOut").Contains("The shaft is guarded", StringComparison.Ordinal));
        // Each floor's master must fall before its shaft opens: 20101 leads to 20102, and that to
        // 20104. The way up needs no fight.
        foreach (var deeper in (long[])[20102, 20104])
        {
            BeatMaster();
            Touch("Portal2");
            Until(() => Floor == deeper);
        }
        foreach (var higher in (long[])[20102, 20101])
        {
            Touch("Portal1");
            Until(() => Floor == higher);
        }
        // The highest floor has no shaft up, so the mine is left by the button, first to the map
        // of the nation and then to the city.
        Assert.DoesNotContain(Touchable, thing => thing.Name.Contains("Portal1", StringComparison.Ordinal));

        game.ClickWidget("g46_5_2_4_LeaveBtn");
        game.Until(() => game.SeesWidget("g46_2_0_Icon"));
        game.ClickWidget("g46_1_1_4_BackBtn");
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_MYCity);
    }
}
