/*
 * Plays windows from their opening to their end and checks how they fade, move, overlap, take
 * input and use memory. The tests drive a TestGame like a player and then read the controls, the
 * forms in PnxFormsManager, of which the last is the front one, and the open windows in
 * GUIManager. Closing has two stages: a deleted window is out of reach at once, while its picture
 * fades during the next steps. The managers are singletons, and each test sets up and disposes a
 * TestGame of its own.
 */
using System.Numerics;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class WindowTests
{
    /// <summary>Memory that is allocated in every frame leads to pauses for garbage collection.</summary>
    [Theory]
    [InlineData("9001_WIN_Form")]
    [InlineData("9002_WIN_List")]
    [InlineData("9003_WIN_Bag")]
    [InlineData("9004_WIN_Choices")]
    [InlineData("9005_WIN_Settings")]
    [InlineData("9006_WIN_Chat")]
    [InlineData("9007_WIN_Dialog")]
    public void A_window_in_which_nothing_happens_allocates_nothing(string window)
    {
        using var game = TestGame.Showing(window);
        // Reached once before the measuring, so that whatever its first use allocates isn't
        // counted.
        _ = CSPlayer.Instance;
        var canvas = new Canvas();
        // A warm-up: the opening of the window and what the first frames create once must be over
        // before the measuring begins.
        Play(60);
        // Something may be allocated once a second, and garbage collections of other tests count the rest of this thread's buffer as used. So one run without
        // allocations is enough.
        Assert.Contains(0, Enumerable.Range(0, 3).Select(_ => Allocated()));

        // The counter belongs to the current thread, so the steps and drawings have to run on this
        // one. The result is what 25 frames have allocated.
        long Allocated()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Play(25);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // Both parts of a frame are played, since either could allocate. The canvas is the same
        // throughout, so making one isn't counted.
        void Play(int steps)
        {
            for (var i = 0; i < steps; i++)
            {
                game.Game.Step();
                game.Game.Draw(canvas);
            }
        }
    }

    /// <summary>Only the animation takes time. An opened window can be used at once, and a closed one no longer exists.</summary>
    [Fact]
    public void A_window_comes_and_goes_in_a_moment()
    {
        using var game = TestGame.Showing("5148_WIN_Option");
        var early = Strength();
        game.Wait(0.2);
        var whole = Strength();
        // The lower bound catches a window that can't be seen yet, the upper one a window that is
        // there at full strength from the start.
        Assert.InRange(early, 1, whole - 1);

        GUIManager.Instance.DeleteGUIObject(game.Get("5148_LBL_BgmVolume").ParentWindow);
        // The control is gone for the player at once, although the picture below still shows its
        // text getting weaker.
        Assert.False(game.Sees("5148_LBL_BgmVolume"));
        game.Step();
        Assert.InRange(Strength(), 1, whole - 1);
        game.Wait(0.1);
        Assert.Equal(0, Strength());

        // The alpha of the strongest text in the picture. DefaultIfEmpty supplies a 0 when no text
        // is drawn, where Max alone would throw.
        int Strength() => game.Picture().Where(command => command.Text != null).Select(command => (int)command.Tint.A).DefaultIfEmpty().Max();
    }

    [Theory]
    [InlineData(-3000, -3000)]
    [InlineData(3000, 3000)]
    public void A_window_that_is_pulled_by_a_text_stays_within_reach(int x, int y)
    {
        using var game = TestGame.Showing("5148_WIN_Option");
        var text = game.Get("5148_LBL_BgmVolume");
        var window = text.ParentWindow!;
        game.PointAt(text);
        game.Press();
        game.MoveTo(new(x, y));
        game.Release();
        // Shows that the pull has moved the window at all. Otherwise the limits below would hold
        // without having been tested.
        Assert.NotEqual(window.InitRect, window.Rect);
        GUIManager.Instance.DeleteGUIObject(window);

        // The window is opened again, so the limits cover the remembered place too. At least 80 of
        // its width stays on the screen: with a screen 1000 wide and a window of 400, Right may
        // lie between 80 and 1320, which puts the left edge at 920 at most. The top stays on the
        // screen, at least 40 above its lower edge.
        var place = game.Open("5148_WIN_Option").Rect;
        Assert.InRange(place.Right, 80, game.Game.Screen.X + place.Width - 80);
        Assert.InRange(place.Y, 0, game.Game.Screen.Y - 40);
    }

    [Fact]
    public void One_click_is_one_event()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        var clicks = 0;
        game.Get<PnxButton>("9001_BTN_HandIn").ButtonClick += (_, _) => clicks++;
        game.Get("9001_LBL_Why").MouseClicked += (_, _) => clicks++;
        game.Click("9001_BTN_HandIn");
        game.Click("9001_LBL_Why");
        // Gives a belated second event the time to arrive. It would raise the count above 2, which
        // is one for the button and one for the label.
        game.Wait(1);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void Enter_presses_the_main_button_unless_that_is_grey()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        var button = game.Get("9001_BTN_HandIn");
        game.Click("9001_TXF_Name");
        // The grey button comes first, because an answer given earlier would still be there for
        // the second check. The click has put the focus into the name field, so Enter has to find
        // its way from there to the button.
        foreach (var isEnabled in (bool[])[false, true])
        {
            button.Enabled = isEnabled;
            game.Press(Key.Enter);
            Assert.Equal(isEnabled, game.Text("9001_LBL_Answer").Length > 0);
        }
    }

    /// <summary>The window is enabled again while another one covers it.</summary>
    [Fact]
    public void What_was_enabled_out_of_sight_can_be_used_when_it_comes_back()
    {
        using var game = TestGame.Showing("5148_WIN_Option");
        var button = game.Get("5148_BTN_LogOut");
        var window = button.ParentWindow!;
        window.Enabled = false;
        Assert.False(button.Enabled);

        // While the owner is inactive, the window is enabled out of sight. The button must have
        // caught up by the time the owner is active again, or it would stay grey.
        window.Owner.ActiveSelf = false;
        window.Enabled = true;
        window.Owner.ActiveSelf = true;
        Assert.True(button.Enabled);
    }

    [Fact]
    public void A_window_that_is_opened_twice_is_one_window()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        game.Click("9001_TXF_Name");
        game.Type("하린");
        var first = game.Get("9001_WIN_Form");
        // An open window is handed out again with the text typed into it. After its end button,
        // opening builds a new one with an empty field.
        Assert.Same(first, game.Open("9001_WIN_Form"));
        Assert.Equal("하린", game.Text("9001_TXF_Name"));

        game.Click("9001_BTN_End");
        Assert.NotSame(first, game.Open("9001_WIN_Form"));
        Assert.Equal("", game.Text("9001_TXF_Name"));
    }

    [Fact]
    public void A_window_opens_where_the_player_has_left_it()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        var before = game.Get<PnxWindow>("9002_WIN_List").Location;
        // The window is gripped at 100 and 20 from its corner and let go at 60 and 50. The
        // difference, -40 and 30, is how far it moves.
        game.MoveTo(before + new Vector2(100, 20));
        game.Press();
        game.MoveTo(before + new Vector2(60, 50));
        game.Release();
        game.Click("9002_BTN_End");
        Assert.Equal(before + new Vector2(-40, 30), game.Open("9002_WIN_List").Location);
    }

    [Fact]
    public void The_window_that_the_player_turns_to_comes_to_the_front()
    {
        using var game = TestGame.Showing("9001_WIN_Form", "9005_WIN_Settings");
        game.Click("9001_BTN_HandIn");
        Assert.Equal("9001_WIN_Form", PnxFormsManager.Instance.Forms[^1].SingleWindow?.Name);
    }

    [Fact]
    public void Nothing_is_left_of_twenty_windows_after_a_change_of_the_scene()
    {
        using var game = new TestGame();
        string[] samples = ["9001_WIN_Form", "9002_WIN_List", "9003_WIN_Bag", "9004_WIN_Choices"];
        // The four samples take turns, which makes five windows of each, under twenty different
        // names.
        for (var i = 0; i < 20; i++)
            GUIManager.Instance.AddGUIObject($"window {i}", game.Game.Templates.TryBuild("GUI/Samples/" + samples[i % 4])!, 0, 0);
        game.Step();
        // The opened menu is one more thing that the change of the scene has to clear away.
        game.Click("9004_DDL_Country");
        Assert.Equal(20, PnxFormsManager.Instance.Forms.Count);

        CSSceneManager.Instance.LoadScene("SCN_Temp");
        game.Wait(0.1);
        Assert.Empty(PnxFormsManager.Instance.Forms);
        Assert.Empty(GUIManager.Instance.OpenWindows);
        Assert.True(game.Open("9004_WIN_Choices").IsAlive);
        // Needs no assertion, because Click throws when something lies over the control, such as a
        // leftover of the old scene.
        game.Click("9004_DDL_Country");
    }

    [Fact]
    public void A_menu_lies_over_the_buttons_and_closes_with_a_press_elsewhere()
    {
        using var game = TestGame.Showing("9004_WIN_Choices");
        var clicked = new List<string>();
        foreach (var button in game.Get<PnxWindow>("9004_WIN_Choices").GetControlByTypes<PnxButton>())
            button.ButtonClick += (source, _) => clicked.Add(source.Name);

        // The choice in the menu must not reach a button that lies beneath it, which the empty
        // list of clicks shows.
        game.Choose("9004_DDL_Grade", "A living legend");
        Assert.Equal("A living legend", game.Text("9004_DDL_Grade"));
        Assert.Contains("a living legend from anywhere", game.Text("9004_LBL_Letter"));
        Assert.Empty(clicked);

        game.Click("9004_DDL_Grade");
        // Up moves within the open menu, but Escape drops that, and the former choice stays.
        game.Press(Key.Up);
        game.Press(Key.Escape);
        Assert.Equal("A living legend", game.Text("9004_DDL_Grade"));

        // The press beside the menu closes it and isn't swallowed: the same click also presses the
        // button, once.
        game.Click("9004_DDL_Grade");
        game.Click("9004_BTN_Send");
        Assert.False(game.Get<PnxDropDownList>("9004_DDL_Grade").DropDown);
        Assert.Equal(["9004_BTN_Send"], clicked);
    }

    [Fact]
    public void What_lies_behind_a_modal_window_rests_until_it_closes()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        game.Click("9001_BTN_TearUp");
        // TestGame refuses to click what is covered, so the exception shows that the form is out
        // of reach.
        Assert.Throws<InvalidOperationException>(() => game.Click("9001_BTN_HandIn"));

        // The text reaches the modal window without a click into it, and its button then takes the
        // form away.
        game.Type("ROCK");
        game.Click("9007_BTN_Tear");
        Assert.False(game.Sees("9001_WIN_Form"));
    }

    [Fact]
    public void A_window_is_as_high_as_what_it_has_to_say()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        var (rules, answer) = (game.Get<PnxLabel>("9001_LBL_Rules"), game.Get<PnxLabel>("9001_LBL_Answer"));
        var (window, words) = (rules.ParentWindow!, string.Join(' ', Enumerable.Repeat("Boats without lamps are rocks.", 30)));
        // Read before the resizing, which may change the rectangles that these numbers come from.
        var (top, width) = (rules.Rect.Y, rules.Rect.Width);
        // The window gets the top of the label, the height of the words at the width of the label,
        // and 10 more below.
        window.ResizingWindow(rules, words, 10);
        Assert.Equal(top + rules.HeightFor(words, width) + 10, window.Rect.Height);

        // With two labels, the words are measured at twice the width of the first one. The second
        // label gets that height plus the top, and the window ends together with it.
        window.ResizingWindow(rules, answer, words);
        Assert.Equal(top + rules.HeightFor(words, 2 * width), answer.Rect.Height);
        Assert.Equal(answer.Rect.Height, window.Rect.Height);
    }
}
