/*
 * Exercises widget windows on the sample windows Foreman and StoreRoom: reused list rows, grids,
 * depths, the stack for going back, tips, effects and messages. Each test has a game of its own,
 * opens windows through UIPrefabManager and then looks at the tree of scene objects below them.
 * Much is built or laid out during a step, so tests call Step or Wait between a change and its
 * check. The helpers at the end read texts, rows and depths out of that tree.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>Windows of widgets: long lists, cells, and the order of windows.</summary>
public sealed class WidgetWindowTests : IDisposable
{
    /// <summary>
    /// Windows are kept under the exact spelling of their path. Tests use the same path with a
    /// small f to get a second window beside this one.
    /// </summary>
    const string Foreman = "Widgets/Samples/Foreman";

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no window or game speed is carried
    /// over. Dispose ends the game after the test.
    /// </summary>
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_list_of_20_000_lines_has_few_cells_and_remembers_which_line_was_chosen()
    {
        var list = Open().Owner.FirstBelow<UIReuseGrid>()!;
        Assert.Equal("Shift 1", Crews(list)[0]);

        // Positions count from 0 and shifts from 1, so 14,999 brings shift 15,000 to the top.
        list.SetPostion(14_999);
        game.Step();
        Assert.Equal("Shift 15,000", Crews(list)[0]);
        // The rows are reused while scrolling: about a dozen objects at most stand for all 20,000
        // lines.
        Assert.InRange(list.Owner.Children.Count, 5, 12);
        // The third line from the top is chosen by its key, since the order of the children says
        // nothing about the order of lines.
        list.Owner.Children.First(row => UIContents.KeyOf(row) == 15_002).Get<Toggle>()!.Click();

        list.SetPostion(0);
        game.Step();
        // The cell that was clicked may now show another line. It must not bring its mark along.
        Assert.DoesNotContain(list.Owner.Children, row => row.ActiveSelf && row.Get<Toggle>()!.Value);
        list.SetPostion(19_999);
        game.Step();
        // At the end of the list the last line is the lowest one shown, so the last text is
        // checked instead of the first.
        Assert.Equal("Shift 20,000", Crews(list)[^1]);
        list.SetPostion(15_000);
        game.Step();
        // The choice belongs to the line and not to the cell: once 15,002 is in view again, its
        // row alone is marked.
        Assert.Equal(15_002, UIContents.KeyOf(Assert.Single(list.Owner.Children, row => row.ActiveSelf && row.Get<Toggle>()!.Value)));
    }

    [Fact]
    public void The_window_opened_last_lies_in_front_and_a_closed_one_keeps_its_state()
    {
        var first = Open();
        var second = UIPrefabManager.Instance.UIOpen("Widgets/Samples/foreman")!;
        // Even the highest panel of the first window has to be below the lowest of the second, or
        // parts of the two would mix.
        Assert.True(Depths(first).Max() < Depths(second).Min());
        UIPrefabManager.Instance.ResetDepths();
        // The depths are numbered anew from 1, and the order of the windows stays.
        Assert.Equal(1, Depths(first).Min());
        Assert.True(Depths(first).Max() < Depths(second).Min());

        UIPrefabManager.Instance.UIClose(Foreman);
        Assert.False(UIPrefabManager.Instance.IsUIActivate(Foreman));
        // Closing only hid the window, so the same object comes back, and opening puts it in front
        // of the other.
        Assert.Same(first, Open());
        Assert.True(Depths(first).Min() > Depths(second).Max());

        UIPrefabManager.Instance.UIDelete(Foreman);
        // Deleting destroys it, so the next opening has to build a new one. An unknown name gives
        // null and doesn't throw.
        Assert.NotSame(first, Open());
        Assert.Null(UIPrefabManager.Instance.UIOpen("no such window"));
    }

    [Fact]
    public void A_grid_is_looked_into_sorted_and_added_to_and_what_was_chosen_stays_chosen()
    {
        var window = UIPrefabManager.Instance.UIOpen("Widgets/Samples/StoreRoom")!;
        var grid = window.Owner.FirstBelow<WdgGridBuilder>()!;
        game.Step();
        Assert.InRange(grid.Cells.Count, 1, 2); // the rows are built one after the other
        game.Wait(0.1);
        Assert.Equal(["Lamps", "Lost things", "Iron"], Names());

        // Key 2 is the box "Lost things". Look then replaces the three boxes by what lies in the
        // chosen one.
        Assert.True(grid.SelectToggleByKeyValue(2));
        game.ClickWidget("Look");
        game.Wait(0.1);
        Assert.Equal(["Ring", "Boot, left", "Key to another mine", "Stone, nobody's"], Names());
        game.ClickWidget("More");
        // The new ring is added at the end, and the sum counts it.
        Assert.Equal(("Ring", "1 of 5 chosen"), (Names()[^1], Text(window.Owner, "Sum")));
        game.ClickWidget("ByName");
        Assert.Equal(["Boot, left", "Key to another mine", "Ring", "Ring", "Stone, nobody's"], Names());
        // Sorting moves the cells, and two of them have the same name. So the choice is checked by
        // key, which has to be the same thing as before.
        Assert.Equal(5, UIContents.KeyOf(Assert.Single(grid.Cells, cell => cell.Get<Toggle>()!.Value)));

        // A second click on Look leads back from the contents to the three boxes.
        game.ClickWidget("Look");
        game.Wait(0.1);
        Assert.Equal(3, grid.Cells.Count);
        Assert.Null(grid.GetChild(3, 0));

        string[] Names() => [.. grid.Cells.Select(cell => Text(cell, "ThingName"))];
    }

    [Fact]
    public void A_shelf_keeps_its_places_and_what_comes_next_goes_where_something_was_taken()
    {
        const string room = "Widgets/Samples/StoreRoom";
        var shelf = UIPrefabManager.Instance.UIOpen(room)!.Owner.FirstBelow<WdgGridBuilder>()!;
        (shelf.IsFixedHeight, shelf.RowCount) = (true, 5);
        // Empties the grid of what the window put there, so that the shelf holds nothing but the
        // test's own things.
        UIPrefabManager.Instance.DeleteGrid(room);
        // Par1 is ten times the key, so a lookup by Par1 can't succeed by mistaking it for the key
        // or the place.
        foreach (var thing in new[] { 1, 2, 3 })
            shelf.AddData(new SortingData2 { KeyValue = thing, Par1 = thing * 10 });
        shelf.ReMakeTable();
        // AddData alone makes no cells; ReMakeTable does. Three things on five fixed rows leave
        // two blank cells at the end.
        Assert.Equal(["Lamps", "Lost things", "Iron", "", ""], Names());

        // The number is a key: 2 takes away "Lost things", and "Iron" is still found by its Par1
        // of 30.
        shelf.DestroyGridItem(2);
        Assert.Null(shelf.GetChild_Par1(20));
        Assert.Equal("Iron", Text(shelf.GetChild_Par1(30)!, "ThingName"));
        shelf.PlusDataAndMakeChild(new SortingData2 { KeyValue = 1 });
        // The new lamp fills the gap in the second place and isn't added behind "Iron", which
        // hasn't moved.
        Assert.Equal(["Lamps", "Lamps", "Iron", "", ""], Names());

        string[] Names() => [.. shelf.Cells.Select(cell => Text(cell, "ThingName"))];
    }

    [Fact]
    public void Time_can_be_held_and_goes_on_as_fast_as_before()
    {
        UIPrefabManager.Instance.UIOpen("Widgets/Samples/StoreRoom");
        game.Step();
        CSUtilManager.SetGameSpeed(3);
        game.ClickWidget("Hold");
        // Hold stops time with a scale of 0. The second click must return to 3, the speed from
        // before, and not to 1.
        Assert.Equal(0, game.Game.Time.Scale);
        game.ClickWidget("Hold");
        Assert.Equal(3, game.Game.Time.Scale);

        game.ClickWidget("BlowOut");
        // The button closes the window at once, and after two seconds it is back without anybody
        // opening it.
        Assert.False(UIPrefabManager.Instance.IsUIActivate("Widgets/Samples/StoreRoom"));
        game.Wait(2);
        Assert.True(UIPrefabManager.Instance.IsUIActivate("Widgets/Samples/StoreRoom"));
        UIPrefabManager.Instance.GoBack();
        game.Step();
        Assert.False(UIPrefabManager.Instance.IsUIActivate("Widgets/Samples/StoreRoom"));
        // The speed was still 3, so going back out of this window also sets it to normal.
        Assert.Equal(1, game.Game.Time.Scale);
    }

    [Fact]
    public void A_tip_lies_over_all_windows_and_goes_with_what_it_is_about()
    {
        var window = Open();
        window.Owner.FindBelow("Reward")!.Get<Toggle>()!.Click();
        var cells = window.Owner.FirstBelow<WdgGridBuilder>()!.Cells;
        Assert.Equal("Find_0x3", cells[3].Name);
        PointAt(cells[3]);

        // The tip is looked for below the main root, as it belongs to no window. That is why its
        // depth has to be compared with theirs.
        var tip = CS2DAssetManager.UIMainRoot.FirstBelow<WidgetTip>()!;
        Assert.Equal("A key", tip.Heading!.Text);
        Assert.True(tip.Owner.Get<Panel>()!.Depth > Depths(window).Max());
        // This closes the tip and also takes the cell out of use: pointing elsewhere and back
        // doesn't bring the tip again, while the neighbouring cell still opens it.
        CSTooltipManager.OnDelEvent(cells[3]);
        Assert.False(tip.Owner.IsActive);
        PointAt(cells[2]);
        PointAt(cells[3]);
        Assert.False(tip.Owner.IsActive);
        PointAt(cells[2]);
        Assert.True(tip.Owner.IsActive);
        // The pointer stays on the cell, but the cell is destroyed with its window, and the tip
        // must not outlive it.
        UIPrefabManager.Instance.UIDelete(Foreman);
        Assert.False(tip.Owner.IsActive);

        void PointAt(SceneObject cell)
        {
            // The cell's place in the world is turned into screen coordinates, as pointer input is
            // given in those. The step then handles the event.
            var place = game.Game.Widgets.Root!.ToScreen(new Vector2(cell.WorldPosition.X, cell.WorldPosition.Y));
            game.Host.Put(new InputEvent(InputKind.PointerMoved) { Position = place });
            game.Step();
        }
    }

    [Fact]
    public void An_effect_lies_over_its_own_window_and_behind_the_next_unless_it_is_for_all()
    {
        const string glow = "Effect/Environment/IconHighlight/eff_timepvp_icon";
        const string burst = "SkillMagic/Effects/manaRitual";
        var back = Open();
        UIPrefabManager.Instance.UIOpen("Widgets/Samples/foreman");
        Assert.NotNull(CSEffectManager.OnPlay(glow, Vector3.Zero, back.Owner));
        // Effects can be played by number too. 201 to 208 are known, 209 isn't and gives null,
        // like an unknown name.
        Assert.All(Enumerable.Range(201, 8), icon => Assert.NotNull(CSEffectManager.OnPlay(icon, Vector3.Zero, back.Owner)));
        Assert.Null(CSEffectManager.OnPlay(209, Vector3.Zero, back.Owner));
        Assert.Null(CSEffectManager.OnPlayOneShot("no such effect", Vector3.Zero, back.Owner));
        Assert.NotNull(CSEffectManager.OnPlayOneShot(burst, Vector3.Zero, back.Owner));
        // Particles need some steps before there is anything to draw.
        for (var step = 0; step < 30; step++)
            game.Game.Step();

        var drawn = Drawn();
        // A place in the drawing order tells what covers what: a later command is drawn over an
        // earlier one.
        var (sparks, portraits) = (PlacesOf("particles/"), PlacesOf("CMD_00581"));
        Assert.Equal(2, portraits.Length);
        // Each window draws one portrait, the back one first. A spark between the two lies over
        // its own window and behind the next.
        Assert.Contains(sparks, spark => spark > portraits[0] && spark < portraits[1]);
        // The last thing drawn is a spark, so one effect lies over both windows.
        Assert.Equal(drawn.Length - 1, sparks[^1]);

        int[] PlacesOf(string picture) => [.. Enumerable.Range(0, drawn.Length).Where(at => drawn[at].Contains(picture, StringComparison.OrdinalIgnoreCase))];
    }

    [Fact]
    public void A_window_can_wait_unseen_and_goes_when_the_screen_is_cleared()
    {
        var windows = UIPrefabManager.Instance;
        windows.preCreate(Foreman);
        game.Step();
        // The window exists and can be fetched before it is shown, and its controls can be found
        // by name. Opening it later uses this same object.
        var made = windows.GetUIManager(Foreman)!;
        Assert.False(windows.IsUIActivate(Foreman));
        Assert.Same(made.Owner.FindBelow("Reward"), windows.GetUIControlObject("Reward"));
        Assert.Same(made, Open());
        windows.AllUICleanup();
        // Cleaning up removes the window altogether, where closing would have kept it.
        Assert.Null(windows.GetUIManager(Foreman));
    }

    [Fact]
    public void Escape_closes_the_windows_that_it_is_told_to()
    {
        const string other = "Widgets/Samples/foreman";
        var windows = UIPrefabManager.Instance;
        Open();
        windows.UIOpen(other);
        windows.UIOpen("Widgets/Samples/StoreRoom");
        windows.UIClose("Widgets/Samples/StoreRoom");
        // The list runs from the window opened first to the one opened last, and a closed window
        // is taken out.
        Assert.Equal([Foreman, other], windows.mUIStackedList);

        // The window is in the list already. Adding it again moves it to the end, so GoBack takes
        // it and leaves the other, although that was opened later.
        windows.AddUIStack(Foreman);
        windows.GoBack();
        // Null means that going back deletes the window instead of hiding it.
        Assert.Equal((null, true), (windows.GetUIManager(Foreman), windows.IsUIActivate(other)));
        Open();
        windows.ResetUIStack();
        Assert.Equal([Foreman], windows.mUIStackedList);
        windows.RemoveUIStack(Foreman);
        windows.GoBack();
        // With the last entry removed, GoBack finds nothing to close and both windows stay open,
        // though they are no longer in the list.
        Assert.True(windows.IsUIActivate(Foreman) && windows.IsUIActivate(other));
    }

    [Fact]
    public void A_window_can_stay_when_another_scene_comes()
    {
        var kept = UIPrefabManager.Instance.UIOpen(Foreman, isKept: true)!;
        var other = UIPrefabManager.Instance.UIOpen("Widgets/Samples/StoreRoom")!;
        // The change of scene destroys the windows, except for those opened with isKept. The
        // manager still knows the kept one and gives it back on the next opening.
        game.Game.Scene.Load("another one");
        game.Step();
        Assert.Equal((true, false), (kept.IsAlive, other.IsAlive));
        Assert.Same(kept, Open());
    }

    [Fact]
    public void What_was_set_on_a_widget_can_be_set_on_others_and_its_listeners_sent_away()
    {
        var (written, blank) = (new SceneObject("written", CS2DAssetManager.UIMainRoot), new SceneObject("blank", CS2DAssetManager.UIMainRoot));
        var heard = 0;
        var label = written.Add(new Label { Text = "Shift 1", Depth = 3 });
        var copy = blank.CopyComponent(label);
        // The copy is a label of its own on the other object, with the values that the first one
        // has at this moment.
        Assert.Equal(("Shift 1", 3, blank), (copy.Text, copy.Depth, copy.Owner));
        label.Text = "Shift 2";
        // A second copy finds the label that is there and overwrites it, so the object doesn't
        // gather several labels.
        Assert.Same(copy, blank.CopyComponent(label));
        Assert.Equal("Shift 2", copy.Text);

        written.Tag = blank.Tag = "shift";
        List<SceneObject> shifts = [];
        UtilHelper.AddTagGroup("shift", shifts);
        // The list comes back with "blank" first, although "written" was made before it.
        Assert.Equal([blank, written], shifts);

        copy.Size = new Vector2(100, 100);
        var trigger = blank.Add<EventTrigger>();
        trigger[TriggerKind.HoverOver].Add(() => heard++);
        trigger[TriggerKind.HoverOut].Add(() => heard++);
        // Removes the listener for leaving. The pointer goes in at 0, 0 and out at 300, 200, so
        // one call is heard instead of two.
        trigger.DelEvent(TriggerKind.HoverOut);
        foreach (var at in new Vector2[] { new(0, 0), new(300, 200) })
        {
            game.Host.Put(new InputEvent(InputKind.PointerMoved) { Position = game.Game.Widgets.Root!.ToScreen(at) });
            game.Step();
        }
        Assert.Equal(1, heard);
    }

    [Fact]
    public void Things_come_into_lists_and_grids_and_go_again_one_by_one()
    {
        var window = Open().Owner;
        var (list, grid) = (window.FirstBelow<UIReuseGrid>()!, window.FirstBelow<WdgGridBuilder>()!);
        // The line goes in at position 1, yet it is found last below, because Crews sorts by key
        // and 30,000 is the highest.
        list.InsertItem(1, new UIReuseContentsData(30_000));
        game.Step();
        Assert.Equal(("Shift 1", "Shift 2"), (Crews(list)[0], Crews(list)[1]));
        Assert.Equal("Shift 30,000", Crews(list)[^1]);
        // Takes out the inserted line, after which position 1 holds the line with key 2 again.
        list.RemoveItem(list.GetCellData(1)!);
        Assert.Equal(2, list.GetCellData(1)!.KeyValue);
        list.ClearItem();
        game.Step();
        Assert.Empty(Crews(list));

        var finds = grid.Cells.Count;
        grid.DestroyGridItem(3);
        Assert.Equal((finds - 1, null), (grid.Cells.Count, grid.GetChild(0, 3)));
        grid.ClearAndDestroy();
        Assert.Empty(grid.Cells);

        var things = UIPrefabManager.Instance.UIOpen("Widgets/Samples/StoreRoom")!.Owner.FirstBelow<WdgGridBuilder>()!;
        // Cells are made after the template, so the tween has to be there first. The cells that
        // existed before are cleared away.
        things.Template!.Add(new AlphaTween { From = 0.5f, Duration = 0 });
        things.ClearAndDestroy();
        var thing = things.PlusDataAndMakeChild(new SortingData2 { KeyValue = 1 })!.Get<Widget>()!;
        // The new cell starts at the tween's 0.5. Choosing it plays the tween, which with no
        // duration ends at 1 at once.
        Assert.Equal(0.5f, thing.Alpha);
        Assert.True(things.SelectToggleByIndex(0));
        Assert.Equal(1, thing.Alpha);
    }

    [Fact]
    public void A_list_can_run_to_the_right()
    {
        var list = Open().Owner.FirstBelow<UIReuseGrid>()!;
        list.Owner.GetAbove<ScrollView>()!.Movement = ScrollMovement.Horizontal;
        // A line now takes 200 units of width. The cells have to be updated afterwards, since they
        // were laid out for a list that runs down.
        list.Pitch = new Vector2(200, 45);
        list.UpdateAllCellData();

        list.SetPostion(9_999);
        game.Step();

        Assert.InRange(list.Owner.Children.Count, 3, 12);
        Assert.Equal("Shift 10,000", Crews(list)[0]);
        var (first, second) = (Row(list, 10_000), Row(list, 10_001));
        // Neighbours differ by the width of one line and nothing else, so the rows lie side by
        // side at the same height.
        Assert.Equal(new Vector3(200, 0, 0), second.LocalPosition - first.LocalPosition);
    }

    /// <summary>The window has a group with a visible and a hidden label. Each of them keeps the key with which it was filled; 0 if it wasn't.</summary>
    [Theory]
    [InlineData(UIMessage.UI_UPDATE, 5, 5, true, false)]
    [InlineData(UIMessage.UI_UPDATE_PAR_GAMEOBJECT, 5, 5, true, true)]
    [InlineData(UIMessage.UI_DISABLEACTIVE_GAMEOBJECT, 0, 0, false, false)]
    [InlineData(UIMessage.UI_UPDATE_IN_CHILDRENS, 5, 0, true, false)]
    [InlineData(UIMessage.UI_UPDATE_DE_CHILDRENS, 5, 5, true, false)]
    public void Messages_fill_show_and_hide_parts_of_a_window(UIMessage message, long seen, long hidden, bool isGroupThere, bool isHiddenThere)
    {
        // The window component has to be on the root, as it receives the message. The group starts
        // active, with one child shown and one switched off.
        var window = SceneObject.Build("window", CS2DAssetManager.UIMainRoot, built =>
        {
            built.Add<BareWindow>();
            var group = built.AddChild("group");
            group.AddChild("seen");
            group.AddChild("hidden").ActiveSelf = false;
        });

        // The 5 is the key to fill in, and "group" is the part that it is for. Two of the updates
        // reach the hidden label without showing it, one also shows it, and UI_UPDATE_IN_CHILDRENS
        // passes it by. The disabling message fills nothing and switches the group off.
        window.Get<UIManager2>()!.OnMsg2(message, 0, 5, "group");

        Assert.Equal((seen, hidden), (UIContents.KeyOf(window.FindBelow("seen")!), UIContents.KeyOf(window.FindBelow("hidden")!)));
        Assert.Equal((isGroupThere, isHiddenThere), (window.FindBelow("seen")!.IsActive, window.FindBelow("hidden")!.IsActive));
    }

    [Fact]
    public void Things_beside_the_windows_are_there_once_or_many_times()
    {
        var things = CS2DAssetManager.Instance;
        var tip = things.OpenGO("Widgets/Tip", CS2DAssetManager.UIMainRoot, new Vector3(5, 0, 0))!;
        things.CloseGO("Widgets/Tip");
        // Closing only hides the tip. Opened again without a place, it is the same object at the X
        // of 5 that it had.
        Assert.Same(tip, things.OpenGO("Widgets/Tip"));
        Assert.Equal((true, 5), (tip.IsActive, tip.LocalPosition.X));
        Assert.True(things.IsGO("Widgets/Tip"));
        tip.Destroy();
        // The tip was destroyed directly and not through the manager, which must notice this and
        // not hand out a dead object.
        Assert.False(things.IsGO("Widgets/Tip"));
        Assert.Null(things.GetGO("Widgets/Tip"));
        // Nothing of this name exists at this point, so the call makes the tip and leaves it
        // switched off.
        things.SetActiveGO("Widgets/Tip", false);
        Assert.False(things.GetGO("Widgets/Tip")!.IsActive);
        Assert.Null(things.OpenGO("no such thing"));

        var (sorane, other, last) = (things.OpenClone("Widgets/Tip", "Sorane")!, things.OpenClone("Widgets/Tip", "Sorane")!, things.OpenClone("Widgets/Tip", "Marl")!);
        // Two clones have the same name, and the first one made is returned.
        Assert.Same(sorane, things.GetClone("Widgets/Tip", "Sorane"));
        var byName = new[] { sorane, last }.Select(one => one.Components[0]).ToList();
        byName.Sort(UtilHelper.SortByName);
        Assert.Equal(last, byName[0].Owner);
        // Destroys both clones with this name and leaves the one called "Marl". Clearing the
        // account's state then takes that one as well.
        things.DestroyClone("Widgets/Tip", "Sorane");
        Assert.Equal((false, false, true), (sorane.IsAlive, other.IsAlive, last.IsAlive));
        AccountState.Clear();
        Assert.False(last.IsAlive);
    }

    /// <summary>
    /// Opens the Foreman and runs one step, so that its lists have their rows when a test looks at
    /// them. Called again, it returns the window that is still kept.
    /// </summary>
    UIManager2 Open()
    {
        var window = UIPrefabManager.Instance.UIOpen(Foreman)!;
        game.Step();
        return window;
    }

    /// <summary>
    /// The texture names of a whole picture in drawing order. Commands without a texture stay in as
    /// empty texts, so that an index is still the place in that order.
    /// </summary>
    string[] Drawn()
    {
        var canvas = new Canvas();
        game.Game.Draw(canvas);
        return [.. canvas.Commands.ToArray().Select(command => command.Texture?.Name ?? "")];
    }

    static string Text(SceneObject tree, string label) => tree.FindBelow(label)!.Get<Label>()!.Text;

    /// <summary>
    /// Single also checks that no two active rows show the same line.
    /// </summary>
    static SceneObject Row(UIReuseGrid list, long shift) => list.Owner.Children.Single(row => row.IsActive && UIContents.KeyOf(row) == shift);

    /// <summary>
    /// Rows kept in reserve are inactive and left out. Reused rows lie in any order among the
    /// children, so they are sorted by key, which makes [0] the lowest shift in view.
    /// </summary>
    static string[] Crews(UIReuseGrid list) => [.. list.Owner.Children.Where(row => row.IsActive).OrderBy(UIContents.KeyOf)
        .Select(row => row.FindBelow("Crew")!.Get<Label>()!.Text)];

    static IEnumerable<int> Depths(UIManager2 window) => window.Owner.AllBelow<Panel>().Select(panel => panel.Depth);

    /// <summary>
    /// The least that can receive messages: a window component with nothing to set up, so whatever
    /// changes in the test comes from the message.
    /// </summary>
    sealed class BareWindow : UIManager2
    {
        protected override void InitUIManager() { }
    }
}
