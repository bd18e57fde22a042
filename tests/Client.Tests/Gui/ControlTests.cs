/*
 * Tests single controls without a realm. Most tests open a sample window with TestGame.Showing,
 * play pointer, wheel and keys into it, and read texts or properties back. Others write a small
 * window themselves or draw a lone control on a Canvas, and then look at the draw commands, which
 * carry place, picture part and text runs. Each test owns its game and disposes of it at the end,
 * and positions for the pointer are taken from where the control is shown.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

public sealed class ControlTests
{
    [Fact]
    public void A_label_shrinks_for_what_is_read_and_not_for_its_colours()
    {
        using var game = TestGame.Showing("9000_WIN_Sample");
        // The tags are far longer than the readable words "at the gate". Were they measured too,
        // the text would seem too wide for 120 and shrink at once.
        var label = new Measured { Rect = new Rect(0, 0, 120, 20), ShrinkContent = true, Text = "<color=#ffffffff>at the</color> <color=#e20403ff>gate</color>" };
        Assert.Equal(label.Style.FontSize, label.ShownSize);
        // Old text, space, old text, space, old text: three times the words, 35 readable signs
        // instead of 11, which no longer fit at full size.
        label.Text += " " + label.Text + " " + label.Text;
        Assert.InRange(label.ShownSize, 1, label.Style.FontSize - 1);
    }

    /// <summary>
    /// Lays the text out as a label does and gives the size of its first run, which a plain label
    /// does not hand out as a property.
    /// </summary>
    sealed class Measured : PnxLabel
    {
        public float ShownSize => Layout(Text, Rect.Width, Markup.Tags).Runs[0].Size;
    }

    [Fact]
    public void Code_can_move_a_wide_content_to_the_side_as_far_as_it_reaches()
    {
        // The button ends at 200 + 60 = 260 in a view 100 wide, so the content can move by 160 at
        // most.
        using var game = new WrittenWindows(("GUI/9", "", """
            <PnxGroup name="9_GRP_View" rect="10 10 100 50" isScrollView="true"><PnxButton name="9_BTN_Far" rect="200 0 60 40" /></PnxGroup>
            """));
        ZPGUIManager.GUIManager.Instance.AddGUIObject("GUI/9");
        var (view, button) = (game.Get<PnxGroup>("9_GRP_View"), game.Get<PnxButton>("9_BTN_Far"));
        // Moved by 150, the button that lies at 200 appears at 50 within the view.
        view.ScrollPosition = new(150, 0);
        Assert.Equal(view.AbsoluteLocation.X + 50, button.AbsoluteLocation.X);
        // 999 is cut to the furthest position, where the right edges of button and view meet.
        view.ScrollPosition = new(999, 0);
        Assert.Equal(view.CurViewPosition.Right, button.CurViewPosition.Right);
    }

    [Fact]
    public void A_slider_follows_pointer_wheel_and_keys()
    {
        using var game = TestGame.Showing("9005_WIN_Settings");
        var slider = game.Get<PnxHorizontalSlider>("9005_HSR_Music");
        var changes = 0;
        slider.ValueChanged += (_, _) => changes++;

        game.Click(slider);
        Assert.Equal("50 %", game.Text("9005_LBL_Music"));
        game.Press();
        // Far to the right of the slider and below it: a drag that began on the slider keeps hold
        // of it until the release.
        game.MoveTo(slider.CurViewPosition.Position + new Vector2(5000, 400));
        game.Release();
        Assert.Equal("100 %", game.Text("9005_LBL_Music"));
        // One key step down and one wheel step up cancel each other, so the text is back at 100 %.
        game.Press(Key.Left);
        game.PointAt(slider);
        game.Wheel(1);
        Assert.Equal("100 %", game.Text("9005_LBL_Music"));
        game.Press(Key.Home);
        Assert.Equal("0 %", game.Text("9005_LBL_Music"));
        // The click to 50, the drag to 100, the key, the wheel and Home make five. Pressing again
        // at the middle changed nothing and is not told.
        Assert.Equal(5, changes);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // the mouse pointer is exact
    public void A_finger_need_not_meet_a_small_button_exactly(bool isPhone)
    {
        using var game = TestGame.Showing("9000_WIN_Sample");
        GlobalConfig.Instance.IsTestTolmiUI = isPhone;
        var presses = 0;
        var button = game.Get<PnxButton>("9000_BTN_End");
        button.ButtonClick += (_, _) => presses++;
        // Seven units left of the button's edge, so an exact pointer misses it and only the wider
        // reach for fingers counts.
        game.MoveTo(button.CurViewPosition.Position + new Vector2(-7, 10));
        game.Press();
        game.Release();
        Assert.Equal(isPhone ? 1 : 0, presses);
    }

    /// <summary>
    /// Held for a second, the finger only reads the tip; after 0.2 seconds the tip is there too,
    /// but letting go still presses.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0.2, 1)]
    public void A_finger_that_stays_reads_the_tip_and_presses_nothing(double seconds, int expected)
    {
        using var game = TestGame.Showing("9000_WIN_Sample");
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = true;
        var presses = 0;
        var button = game.Get<PnxButton>("9000_BTN_End");
        button.ButtonClick += (_, _) => presses++;
        game.MoveTo(button.CurViewPosition.Centre);
        game.Press();
        game.Wait(seconds);
        Assert.True(game.Sees("5131_LBL_Tip"));
        game.Release();
        Assert.Equal(expected, presses);
    }

    [Fact]
    public void A_number_is_chosen_in_whole_steps_between_its_ends()
    {
        using var game = TestGame.Showing("9005_WIN_Settings");
        game.Click("9005_TAB_Watch");
        var slider = game.Get<PnxNewHSlider>("9005_NHS_Men");
        List<object?> told = [];
        slider.ValueChanged += (_, value) => told.Add(value);

        slider.Max = 3;
        // Setting Max leaves the value at the new end without telling ValueChanged, which is kept
        // for what the player does.
        Assert.Equal((3, 0), (slider.Value, told.Count));
        ClickAt(slider.CurViewPosition.Right - 5);
        ClickAt(slider.CurViewPosition.Centre.X); // the middle is 1.5, which counts as 1
        ClickAt(slider.CurViewPosition.X + 5);
        // The first click tells 3 although the value was 3 already. Cast unboxes, so the handler
        // must be given floats and no other number type.
        Assert.Equal([3f, 1f, 0f], told.Cast<float>());

        slider.IsActivated = false;
        ClickAt(slider.CurViewPosition.Right - 5);
        // A slider that is not activated keeps its last value, 0, and tells nothing beyond the
        // three changes before.
        Assert.Equal((0, 3), (slider.Value, told.Count));

        // Keeps the height of the slider's middle and changes only x, so every click lands on the
        // track.
        void ClickAt(float x)
        {
            game.MoveTo(slider.CurViewPosition.Centre with { X = x });
            game.Press();
            game.Release();
        }
    }

    /// <summary>
    /// A # with eight hex digits colours what follows, #! ends the colour, and ## stands for one #.
    /// A code that breaks off at the end is left out. Braces and angle brackets are plain text
    /// here, unlike in other labels. In the expected pieces, square brackets hold a coloured run.
    /// </summary>
    [Theory]
    [InlineData("a#FF0000FFb#!c", "a[ff0000ff b]c")]
    [InlineData("100##, {N} <b>", "100#, {N} <b>")]
    [InlineData("so far#FF00", "so far")]
    [InlineData("and no further#", "and no further")]
    public void Speech_has_signs_of_its_own(string written, string pieces)
    {
        using var game = new TestGame();
        var label = new SceneObject("speech").Add(new PnxFancyLabel { Rect = new Rect(0, 0, 400, 100), Text = written });
        var canvas = new Canvas();
        label.Draw(canvas);
        // Single also demands that the whole speech is drawn as one command, with the colours as
        // runs within it.
        var runs = canvas.Commands.ToArray().Single().Text!.Runs;
        Assert.Equal(pieces, string.Concat(runs.Select(run => run.Color is { } color ? $"[{color} {run.Text}]" : run.Text)));
    }

    [Fact]
    public void A_log_stays_at_its_end_unless_somebody_reads_further_up()
    {
        using var game = TestGame.Showing("9006_WIN_Chat");
        var log = game.Get<PnxTextOutputListBox>("9006_TOL_Boats");
        log.Add("The last one.");
        Assert.Contains("The last one.", Shown());
        game.PointAt(log);
        // A positive wheel step goes up. The log is then no longer at its end, so a new line must
        // not pull the reader down.
        game.Wheel(3);
        log.Add("One more.");
        Assert.DoesNotContain("One more.", Shown());

        // Collects the text of everything drawn in the picture, so it tells what is visible and
        // not what the log stores.
        string Shown() => string.Join('\n', game.Picture().Where(drawn => drawn.Text != null).SelectMany(drawn => drawn.Text!.Runs).Select(run => run.Text));
    }

    [Fact]
    public void A_thing_that_people_talk_about_can_be_clicked()
    {
        using var game = TestGame.Showing("9006_WIN_Chat");
        var talk = game.Picture().Last(drawn => drawn.Text is { Links.Count: > 0 });
        var link = talk.Text!.Links.Last(link => link.Link.Kind == "ITM");
        // The link's rectangle counts from the corner of the drawn text, so the text's position is
        // added first, and then the drawing's transform leads to the place on the screen.
        game.MoveTo(Vector2.Transform(talk.Target.Position + link.Rect.Centre, talk.Transform));
        Assert.Equal(link.Link, game.Get<PnxLabel>("9006_LBL_ChatOut").HoveredLink);
        game.Press();
        game.Release();
        Assert.Equal("ITM 1501", game.Text("9006_LBL_Link"));
    }

    [Fact]
    public void A_plain_text_that_is_too_long_begins_at_its_top_and_can_be_scrolled()
    {
        using var game = TestGame.Showing("9020_WIN_Signs");
        // Drawn once only for its effect: the text must be laid out before its view can tell
        // whether it scrolls.
        game.Picture();
        var text = game.Get<PnxLabel>("9020_LBL_FinePrint");
        Assert.Equal((0, true), (text.View.Offset, text.View.CanScroll));
        game.PointAt(text);
        game.Wheel(-3);
        Assert.True(text.View.IsAtEnd);
    }

    [Fact]
    public void One_control_draws_all_rows_of_a_trial_list()
    {
        using var game = new TestGame();
        var list = new SceneObject("list").Add(new PnxList { Rect = new Rect(10, 20, 100, 90) });
        new SceneObject("row", list.Owner).Add(new PnxLabel { Rect = new Rect(0, 0, 100, 30), Text = "row" });
        var canvas = new Canvas();
        list.Draw(canvas);
        // The list has one child label, which says "row", and yet draws three texts of its own:
        // the child serves as the pattern for each row, 30 high in a list of 90.
        Assert.Equal(["orange", "apple", "lemon"], canvas.Commands.ToArray().Select(drawn => drawn.Text!.Runs[0].Text));
    }

    [Fact]
    public void Tab_leads_to_the_next_field_where_typing_replaces_what_stood_there()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        game.Click("9001_TXF_Mark");
        game.Host.Put(new InputEvent(InputKind.KeyDown) { Key = Key.Tab });
        // Nothing is deleted first, so exactly "12" shows that Tab had selected the old content.
        game.Type("12");
        Assert.Equal("12", game.Text("9001_TXF_Crew"));
    }

    [Fact]
    public void Keys_pressed_together_act_together_however_slow_the_game_is()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        game.Type("Old name");
        // Control goes down, A is pressed and Control goes up again without waiting in between.
        // The game has to take the events in their order; if it looked only at which keys are down
        // at the end, Control would seem released and the old name would stay.
        game.Host.Put(new InputEvent(InputKind.KeyDown) { Key = Key.Control });
        game.Host.Put(new InputEvent(InputKind.KeyDown) { Key = Key.A });
        game.Host.Put(new InputEvent(InputKind.KeyUp) { Key = Key.Control });
        game.Type("New");
        Assert.Equal("New", game.Text("9001_TXF_Name"));
    }

    [Fact]
    public void A_number_below_the_least_one_is_raised_when_the_player_has_done_with_it()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        game.Click("9001_TXF_Crew");
        game.Press(Key.Backspace);
        game.Type("12");
        Assert.Equal("12", game.Text("9001_TXF_Crew"));
        // The field may be empty while the player is still in it; only leaving it with Tab raises
        // it to 1. Raising it earlier would get in the way of typing.
        game.Press(Key.Backspace);
        game.Press(Key.Backspace);
        game.Press(Key.Tab);
        Assert.Equal("1", game.Text("9001_TXF_Crew"));
    }

    [Fact]
    public void Signs_are_painted_until_there_is_no_paint_and_wiped_off()
    {
        using var game = TestGame.Showing("9020_WIN_Signs");
        var (wall, paint) = (game.Get<PnxGroup>("9020_GRP_Wall"), game.Get<PnxGauge>("9020_GAU_Paint"));
        game.Click("9020_BTN_Wipe");
        Assert.Empty(wall.GetControlByTypes<PnxLabel>());

        // Eight tries leave only six signs: 10 % of the paint is left then, which is too little
        // for a seventh.
        for (var sign = 0; sign < 8; sign++)
        {
            game.Click("9020_TXA_Words");
            game.Type("{C ff0000}No entry");
            game.Press(Key.Enter);
            game.Wait(0.5);
        }
        Assert.Equal(6, wall.GetControlByTypes<PnxLabel>().Count);
        // The typed colour mark appears as plain text, so a player's words cannot colour
        // themselves.
        Assert.Equal(("{C ff0000}No entry", "10 %"), (Written("{C ff").Text!.Runs[0].Text, Written("10 %").Text!.Runs[0].Text));
        Assert.Equal(CSColors.RedColor, Written("{C ff").Edge);
        // The first call takes away one sign, although several were painted; the second finds no
        // such label on the wall and changes nothing, so five remain.
        Assert.Equal((true, false), (wall.DeleteChild<PnxLabel>("9020_LBL_Painted"), wall.DeleteChild<PnxLabel>("9020_LBL_Step")));
        Assert.Equal(5, wall.GetControlByTypes<PnxLabel>().Count);

        game.Click("9020_BTN_Wipe");
        game.Wait(0.3);
        // Wiping lets the paint rise bit by bit. ReSetValue halts it on the way, which is why the
        // value lies between 11 and 99 and is the same half a second later.
        paint.ReSetValue();
        var left = paint.CurrentValue;
        game.Wait(0.5);
        Assert.InRange(left, 11, 99);
        Assert.Equal(left, paint.CurrentValue);

        DrawCommand Written(string start) => game.Picture().First(drawn => drawn.Text is { Runs: [var run, ..] } && run.Text.StartsWith(start));
    }

    [Fact]
    public void Who_has_seen_a_blinking_sign_can_calm_it()
    {
        using var game = TestGame.Showing("9020_WIN_Signs");
        var sign = game.Get<PnxLabel>("9020_LBL_Open");
        game.Wait(0.3);
        // After 0.3 seconds the blinking has reached its second colour. Once clicked, the sign
        // must rest at the first.
        Assert.Equal(sign.TextAniColor[1], sign.Style.Normal.TextColor);
        game.Click(sign);
        game.Wait(1);
        Assert.Equal(sign.TextAniColor[0], sign.Style.Normal.TextColor);

        var button = sign.ParentWindow!.AddControl<PnxAniButton>("medal");
        button.TextureList = [Texture.White, sign.ParentWindow!.GetControl("9020_PIC_Broad")!.Image!];
        button.StartBtnAni();
        game.Wait(0.25);
        Assert.Equal(button.TextureList[1], button.Style.Normal.Background);
        button.StopBtnAni();
        // Stopping goes back to the first picture instead of holding the one just shown.
        game.Wait(0.25);
        Assert.Equal(button.TextureList[0], button.Style.Normal.Background);
    }

    [Fact]
    public void A_list_of_several_is_chosen_as_a_whole_and_turned_round()
    {
        using var game = TestGame.Showing("9004_WIN_Choices");
        var list = game.Get<PnxDropDownList>("9004_DDL_Country");
        // While only one entry can be chosen, inverting an empty choice takes just the first
        // entry, and not all of them.
        list.InvertSelection();
        Assert.Equal("Anywhere", list.GetSelectedCaption());
        list.ListSelectionMode = ListSelectionMode.Multiple;
        // "Anywhere" was chosen, so the inversion drops it and takes the other four.
        list.InvertSelection();
        Assert.Equal("Kiln, Reed, Yoke, The isles", list.GetSelectedCaption());
        list.SelectAll();
        Assert.StartsWith("Anywhere, Kiln", list.GetSelectedCaption());
        list.ClearSelection(except: list.Items[1]);
        Assert.Equal("Kiln", list.GetSelectedKeyValue());
        list.SetSelectedAllFree();
        list.SelectAll(except: list.Items[0]);
        Assert.Equal("Kiln, Reed, Yoke, The isles", list.GetSelectedCaption());
    }

    [Fact]
    public void What_is_around_a_list_can_grow_with_its_menu()
    {
        using var game = TestGame.Showing("9020_WIN_Signs");
        var list = game.Get<PnxDropDownList>("9020_DDL_Kind");
        (list.IsParentResizingHegiht, list.ParentMinHeight, list.ParentaMaxHeight) = (true, 520, 560);
        // Opening the menu lets the parent grow to its greatest height, 560, and closing it goes
        // back to the least, 520. The width is not touched.
        game.Click("9020_DDL_Kind");
        Assert.Equal((640, 560), (list.Parent!.Rect.Width, list.Parent.Rect.Height));
        game.Click("9020_DDL_Kind");
        Assert.Equal(520, list.Parent.Rect.Height);
    }

    [Fact]
    public void A_line_lies_in_its_direction_in_a_colour_or_along_a_picture()
    {
        using var game = TestGame.Showing("9020_WIN_Signs");
        var (start, end, picture) = (new Vector2(10, 20), new Vector2(10, 60), game.Get("9020_PIC_Broad").Image!);
        var canvas = new Canvas();
        GuiHelper.DrawLine(canvas, start, end, Color.White, 5);
        GuiHelper.DrawLine(canvas, start, start, Color.White);
        GuiHelper.DrawLineStretched(canvas, start, end, picture, 5);
        GuiHelper.DrawLine(canvas, start, start + new Vector2(picture.Width * 2.5f, 0), picture, 4);
        var drawn = canvas.Commands.ToArray();
        // One line in colour, none for the line without length, one stretched picture and three
        // pieces of the repeated one: 1 + 0 + 1 + 3.
        Assert.Equal(5, drawn.Length);
        foreach (var line in drawn[..2])
        {
            // Both lines run straight down from y 20 to y 60 around x 10, so turned into place
            // they are 5 wide and 40 high. Rounding removes what the turning leaves of fractions.
            var place = line.Target.Transformed(line.Transform);
            Assert.Equal((new Vector2(7, 20), new Vector2(5, 40)), (Vector2.Round(place.Position), Vector2.Round(place.Size)));
        }
        // A line of 2.5 picture widths takes two whole pictures and then half of a third.
        Assert.Equal(picture.Width / 2f, drawn[^1].Source.Width);
    }

    /// <summary>
    /// An aspect of 0 keeps the picture's own, a square: 40 by 40, centred at x 80. An aspect of 2
    /// makes it 80 by 40 at x 60. Cropped, it fills the width of 200 and would be 100 high, so 40 /
    /// 100 = 0.4 of it shows, beginning at 0.3.
    /// </summary>
    [Theory]
    [InlineData(ScaleMode.ScaleToFit, 0, "80 0 40 40", "0 0 1 1")]
    [InlineData(ScaleMode.ScaleToFit, 2, "60 0 80 40", "0 0 1 1")]
    [InlineData(ScaleMode.ScaleAndCrop, 2, "0 0 200 40", "0 0.3 1 0.4")]
    public void A_picture_can_be_taken_for_broader_than_it_is(ScaleMode mode, float aspect, string target, string part)
    {
        using var game = new TestGame();
        var picture = new SceneObject("picture").Add(new PnxDrawTexture
        {
            Rect = new Rect(0, 0, 200, 40), Image = Texture.White, ScaleMode = mode, ImageAspect = aspect,
        });
        var canvas = new Canvas();
        picture.Draw(canvas);
        var (drawn, size) = (canvas.Commands[0], new Vector2(Texture.White.Width, Texture.White.Height));
        // The source is divided by the texture's size, so the part is compared as fractions and
        // the real size does not matter.
        Assert.Equal((target, part), (Numbers(drawn.Target), Numbers(new Rect(drawn.Source.Position / size, drawn.Source.Size / size))));

        // Invariant formatting keeps the decimal point, so the strings match whatever the language
        // of the machine.
        static string Numbers(Rect rect) => FormattableString.Invariant($"{rect.X:0.##} {rect.Y:0.##} {rect.Width:0.##} {rect.Height:0.##}");
    }
}
