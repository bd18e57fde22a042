using System.Numerics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

public sealed class ControlTests
{
    [Fact]
    public void A_label_shrinks_for_what_is_read_and_not_for_its_colours()
    {
        using var game = TestGame.Showing("9000_WIN_Sample");
        var label = new Measured { Rect = new Rect(0, 0, 120, 20), ShrinkContent = true, Text = "<color=#ffffffff>at the</color> <color=#e20403ff>gate</color>" };
        Assert.Equal(label.Style.FontSize, label.ShownSize);
        label.Text += " " + label.Text + " " + label.Text;
        Assert.InRange(label.ShownSize, 1, label.Style.FontSize - 1);
    }

    sealed class Measured : PnxLabel
    {
        public float ShownSize => Layout(Text, Rect.Width, Markup.Tags).Runs[0].Size;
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
        game.MoveTo(slider.CurViewPosition.Position + new Vector2(5000, 400));
        game.Release();
        Assert.Equal("100 %", game.Text("9005_LBL_Music"));
        game.Press(Key.Left);
        game.PointAt(slider);
        game.Wheel(1);
        Assert.Equal("100 %", game.Text("9005_LBL_Music"));
        game.Press(Key.Home);
        Assert.Equal("0 %", game.Text("9005_LBL_Music"));
        Assert.Equal(5, changes);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // a pointer has a tip
    public void A_finger_need_not_meet_a_small_button_exactly(bool isPhone)
    {
        using var game = TestGame.Showing("9000_WIN_Sample");
        GlobalConfig.Instance.IsTestTolmiUI = isPhone;
        var presses = 0;
        var button = game.Get<PnxButton>("9000_BTN_End");
        button.ButtonClick += (_, _) => presses++;
        game.MoveTo(button.CurViewPosition.Position + new Vector2(-7, 10));
        game.Press();
        game.Release();
        Assert.Equal(isPhone ? 1 : 0, presses);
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
        Assert.Equal((3, 0), (slider.Value, told.Count));
        ClickAt(slider.CurViewPosition.Right - 5);
        ClickAt(slider.CurViewPosition.Centre.X); // The middle is one and a half: it counts as one.
        ClickAt(slider.CurViewPosition.X + 5);
        Assert.Equal([3f, 1f, 0f], told.Cast<float>());

        slider.IsActivated = false;
        ClickAt(slider.CurViewPosition.Right - 5);
        Assert.Equal((0, 3), (slider.Value, told.Count));

        void ClickAt(float x)
        {
            game.MoveTo(slider.CurViewPosition.Centre with { X = x });
            game.Press();
            game.Release();
        }
    }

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
        game.Wheel(3);
        log.Add("One more.");
        Assert.DoesNotContain("One more.", Shown());

        string Shown() => string.Join('\n', game.Picture().Where(drawn => drawn.Text != null).SelectMany(drawn => drawn.Text!.Runs).Select(run => run.Text));
    }

    [Fact]
    public void A_thing_that_people_talk_about_can_be_clicked()
    {
        using var game = TestGame.Showing("9006_WIN_Chat");
        var talk = game.Picture().Last(drawn => drawn.Text is { Links.Count: > 0 });
        var link = talk.Text!.Links.Last(link => link.Link.Kind == "ITM");
        game.MoveTo(Vector2.Transform(talk.Target.Position + link.Rect.Centre, talk.Transform));
        game.Press();
        game.Release();
        Assert.Equal("ITM 1501", game.Text("9006_LBL_Link"));
    }

    [Fact]
    public void One_control_draws_all_rows_of_a_trial_list()
    {
        using var game = new TestGame();
        var list = new SceneObject("list").Add(new PnxList { Rect = new Rect(10, 20, 100, 90) });
        new SceneObject("row", list.Owner).Add(new PnxLabel { Rect = new Rect(0, 0, 100, 30), Text = "row" });
        var canvas = new Canvas();
        list.Draw(canvas);
        Assert.Equal(["orange", "apple", "lemon"], canvas.Commands.ToArray().Select(drawn => drawn.Text!.Runs[0].Text));
    }

    [Fact]
    public void Tab_leads_to_the_next_field_where_typing_replaces_what_stood_there()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        game.Click("9001_TXF_Mark");
        game.Host.Put(new InputEvent(InputKind.KeyDown) { Key = Key.Tab });
        game.Type("12");
        Assert.Equal("12", game.Text("9001_TXF_Crew"));
    }

    [Fact]
    public void Keys_pressed_together_act_together_however_slow_the_game_is()
    {
        using var game = TestGame.Showing("9001_WIN_Form");
        game.Type("Old name");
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
        game.Press(Key.Backspace);
        game.Press(Key.Backspace);
        game.Press(Key.Tab);
        Assert.Equal("1", game.Text("9001_TXF_Crew"));
    }
}
