/*
 * Opens the sample templates in a running game and checks that they work as they are. One test
 * goes through all sample windows, tabs and widgets and collects what the log says above the
 * normal level. Another puts controls that code fills by name into a foreign window. The rest read
 * or click single samples. xUnit makes a new instance for each test, so each one has its own game
 * and realm, entered in the constructor and ended by Dispose.
 */
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>The sample windows, which authors of templates copy.</summary>
public sealed class SampleTests : IDisposable
{
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));

    public SampleTests() => game.EnterAs("corunne");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_sample_opens_without_a_complaint()
    {
        var complaints = new List<string>();
        Log.Written += entry =>
        {
            if (entry.Level > LogLevel.Normal)
                complaints.Add(entry.Text);
        };
        var samples = game.Game.Assets.Paths(AssetKind.Template).Where(path => path.Contains("/Samples/", StringComparison.OrdinalIgnoreCase)).ToList();
        foreach (var path in samples.Where(path => path.Contains("_WIN_", StringComparison.Ordinal)))
        {
            var window = GUIManager.Instance.AddGUIObject(path)!;
            // Each tab is opened in turn, because contents behind a closed tab could otherwise
            // fail unnoticed. The step afterwards lets the game work on them.
            foreach (var tab in window.GetControlByTypes<PnxToggle>().Where(toggle => toggle.Name.Contains("_TAB_", StringComparison.Ordinal)))
                GUIManager.Instance.OpenTab(window, tab.Name);
            game.Step();
        }
        // Not each widget template can be opened on its own. Only those that can be built and
        // carry a UIManager2 are taken.
        foreach (var path in samples.Where(path => path.StartsWith("Widgets/", StringComparison.OrdinalIgnoreCase) && game.Game.Templates.TryBuild(path)?.Get<UIManager2>() is not null))
        {
            Assert.NotNull(UIPrefabManager.Instance.UIOpen(path));
            game.Wait(0.5);
        }
        Assert.Empty(complaints);
    }

    /// <summary>New templates can contain any control of the game, with any key.</summary>
    [Fact]
    public void Everything_that_is_filled_by_name_can_stand_in_another_window()
    {
        // There is no assertion in this test. It fails when filling one of the controls throws.
        var own = game.Open("9000_WIN_Sample");
        // The type of the control is known only at run time, so the generic method is called by
        // reflection. That is also why the optional last argument has to be passed below.
        var add = typeof(PnxContainerControl).GetMethod(nameof(PnxContainerControl.AddControl))!;
        foreach (var (service, name, method) in ControlMethods.Served.Where(one => one.Service is Service.Rows or Service.Onxxx && !one.Control.StartsWith("90")))
        {
            // The method itself tells which control it needs: the first parameter type that is a
            // concrete kind of PnxControl. If it names none, the service and the name decide, so a
            // name with _LST_ gets a grid group and other rows get a texture table.
            var wanted = WindowCode.Methods.First(one => one.Name == method.Name).GetParameters().Select(one => one.ParameterType)
                .FirstOrDefault(type => type is { IsAbstract: false } && type.IsAssignableTo(typeof(PnxControl)) && type != typeof(PnxControl));
            var usual = service == Service.Onxxx ? typeof(PnxLabel) : name.Contains("_LST_") ? typeof(PnxGridGroup) : typeof(PnxTextureTable);
            var control = (PnxControl)add.MakeGenericMethod(wanted ?? usual).Invoke(own, [name, default(Rect), null])!;
            // Templates may pass any key, so besides the player's own AID there are keys that fit
            // nothing, such as -1.
            foreach (var key in (long[])[0, 1, CSPlayer.Instance.AID, -1])
                GUIManager.Instance.UpdateContents(own, 0, key);
            // Removed at once, so that the next control is filled in a window without the earlier
            // ones.
            control.Owner.Destroy();
        }
        game.Step();
    }

    [Fact]
    public void Controls_with_telling_names_need_no_code()
    {
        game.Open("9008_WIN_Values");
        // The texts stand in the order of the names given to Shown. A new name needs its text at
        // the same place.
        Assert.Equal(["Corunne", "Lv 31", "[Reed]", "Lampkeepers", "7", "Master", "Fighter"], Shown(
            "PlayerAID_LBL_Name", "PlayerAID_LBL_Level", "PlayerAID_LBL_CountryColorAndName", "PlayerAID_LBL_GuildName", "PlayerAID_LBL_GuildLevel",
            "PlayerAID_LBL_GuildGrade", "PlayerAID_LBL_GWarUserRoleName"));

        game.Click("9008_TAB_Guild");
        Assert.Equal(["Lampkeepers Guild", "Lv 7", "Master: Corunne"], Shown("GuildID_LBL_GuildNameStr", "GuildID_LBL_GuildLevel", "GuildID_LBL_GuildLeaderNameStr"));

        game.Click("9008_TAB_Leader");
        Assert.Equal(["Pallisane", "2★", "40", "Lv 20"], Shown("CmdID_LBL_GradeCmdName", "CmdID_LBL_GradeStr", "CmdID_LBL_ReqMasteryExp", "5554_LBL_WeaponReqLv"));
        Assert.NotNull(game.Get("5554_PIC_Helmet").Image);
        Assert.False(game.Sees("5554_LBL_HorseEnLv")); // the mount isn't improved

        game.Click("9008_TAB_Kinds");
        Assert.Equal(["Supplies", "One commander", "Lasts 30 d"], Shown("1420_LBL_Type", "1420_LBL_Target", "ItemID_LBL_ItemUseTime"));
    }

    [Fact]
    public void A_click_in_a_plain_list_of_relics_tells_about_the_relic()
    {
        game.Open("9013_WIN_Castle");
        game.Click("5421_LST_HalidomList", 1);
        Assert.Equal("Crate of plates", game.Text("5380_LBL_ReturnItem"));
    }

    [Fact]
    public void Whoever_leaves_for_an_event_can_go_on_to_the_title()
    {
        game.Open("9011_WIN_Deeds");
        game.Click("201_BTN_Cancel");
        game.Until(() => game.Sees("164_BTN_GotoTitle"));
        // Closing this window must not cut off the way to the title. Its button still has to be
        // there five seconds later.
        game.Click("164_BTN_End");
        game.Wait(5);
        game.Click("164_BTN_GotoTitle");
        game.Until(() => game.Sees("5152_TXF_IDIn"));
    }

    string[] Shown(params string[] controls) => [.. controls.Select(game.Text)];
}
