/*
 * Tests widgets from their template to what the player sees and what handlers hear: clicks,
 * drawing, text, tabs, lists, tweens and triggers. Each test builds its own WidgetScreen, and most
 * then send input and compare what the widgets have reported. Handlers are added after the screen
 * has been built, so nothing that happens during the building is collected. The virtual screen is
 * 1152 by 720, and the widgets' origin lies at its centre, (576, 360).
 */
using System.Numerics;

namespace Larkon.Engine.Tests;

public sealed class WidgetTests
{
    /// <summary>
    /// A layer of its own beside the widgets, which is also the target that it returns.
    /// </summary>
    sealed class Window(Rect place) : IPointerLayer, IPointerTarget
    {
        public int Clicks { get; private set; }
        public bool IsAlive => true;
        public IPointerTarget? Hit(Vector2 point) => place.Contains(point) ? this : null;

        public bool OnPointer(in PointerEvent e)
        {
            Clicks += e.Act == PointerAct.Click ? 1 : 0;
            // The click ends here even so: the test expects that nothing behind the window gets
            // it.
            return false;
        }
    }

    [Fact]
    public void A_click_goes_to_the_frontmost_thing_that_can_be_seen()
    {
        // Both buttons lie at the centre, with the house behind them. The panel with the greater
        // depth is in front, and the label on its button doesn't catch the click.
        using var screen = new WidgetScreen("""
            <Panel name="late" depth="1"><Button name="under" size="100 40" /></Panel>
            <Panel name="early" depth="5"><Button name="over" size="100 40" /><Label name="text" text="Go" /></Panel>
            """);
        var clicked = new List<string>();
        foreach (var name in new[] { "under", "over" })
            screen.Get<Button>(name).Clicked.Add(() => clicked.Add(name));
        new SceneObject("camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        new SceneObject("house").Add(new BoxCollider { Size = new Vector2(300, 200) }).Pointer += (_, e) =>
        {
            if (e.Act == PointerAct.Click)
                clicked.Add("house");
        };

        screen.Click("over");
        // The transparent panel is still active, but lets the click through to the button under
        // it.
        screen.Get<Widget>("early").Alpha = 0;
        screen.Click("over");
        screen["late"].ActiveSelf = false;
        screen.Click("over");
        Assert.Equal(["over", "under", "house"], clicked);

        // Covers the whole virtual screen, and as the first layer it gets the click before the
        // widgets.
        var window = new Window(new Rect(0, 0, 1152, 720));
        screen.Game.Router.Layers.Insert(0, window);
        // With the lower button back, a click that got past the window would make a fourth entry.
        screen["late"].ActiveSelf = true;
        screen.Click("over");
        Assert.Equal((1, 3), (window.Clicks, clicked.Count));
    }

    [Fact]
    public void Fading_and_growing_hold_for_everything_inside()
    {
        using var screen = new WidgetScreen("""<Panel name="window"><Widget name="box"><Picture name="lamp" size="20 10" position="30 0 0" /></Widget></Panel>""");
        screen.Get<Picture>("lamp").Texture = Texture.White;
        screen.Get<Widget>("window").Alpha = 0.5f;
        screen.Get<Widget>("box").Alpha = 0.5f;
        // Doubles distances inside the box too: the lamp's centre moves from 30 to 60 and its size
        // becomes 40 by 20, so its left edge is at 60 - 20 = 40.
        screen["box"].LocalScale = new Vector3(2);
        var canvas = new Canvas();
        screen.Game.Draw(canvas);

        var drawn = canvas.Commands[0];
        // The opacities multiply: 0.5 * 0.5 * 255 = 63.75, rounded to 64.
        Assert.Equal((1, 64), (canvas.Commands.Length, drawn.Tint.A));
        // One unit of the widgets is 1.2 units of the virtual screen.
        Assert.Equal(new Rect(576 + (60 - 20) * 1.2f, 360 - 10 * 1.2f, 48, 24), drawn.Target.Transformed(drawn.Transform));
    }

    [Fact]
    public void Effects_and_figures_among_widgets_are_drawn_with_their_panel()
    {
        // The front panel is written first, so that only its depth can put the lid on top.
        using var screen = new WidgetScreen("""
            <Panel name="front" depth="2"><Picture name="lid" size="10 10" /></Panel>
            <Panel name="back" depth="1"><Object name="spot"><PictureQuad name="glow" size="20 20" position="100 0 0" /></Object><Picture name="pot" size="10 10" /></Panel>
            """);
        new SceneObject("camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        new SceneObject("house").Add(new PictureQuad { Size = Vector2.One, Texture = Texture.OfColor("house", Color.White) });
        screen.Get<PictureQuad>("glow").Texture = Texture.OfColor("glow", Color.White);
        foreach (var name in new[] { "lid", "pot" })
            screen.Get<Picture>(name).Texture = Texture.OfColor(name, Color.White);
        var canvas = new Canvas();
        screen.Game.Draw(canvas);
        // The scene comes first, then the panels by depth. The glow isn't a widget, but still has
        // to come before the lid of the next panel.
        Assert.Equal(["house", "pot", "glow", "lid"], canvas.Commands.ToArray().Select(command => command.Texture!.Name));
        Assert.Equal(new Vector2(576 + 120, 360), canvas.Commands[2].Target.Transformed(canvas.Commands[2].Transform).Centre);
    }

    [Fact]
    public void A_text_has_its_width_as_soon_as_it_is_set()
    {
        using var screen = new WidgetScreen("""<Panel name="strip"><Label name="notice" /></Panel>""");
        var notice = screen.Get<Label>("notice");
        Assert.Equal(0, notice.Width);
        notice.Text = "The [ffc85a]river[-] is low";
        // The colour marks in brackets take no room, and no step is needed between setting the
        // text and reading its width.
        Assert.Equal(TextLayout.WidthOf("The river is low", notice.FontSize), notice.Width, 0.01f);
    }

    [Fact]
    public void Tabs_exclude_each_other_and_turn_their_pages()
    {
        using var screen = new WidgetScreen("""
            <Panel name="window">
              <Toggle name="a" group="1" size="40 20" startsOn="true" page="first" />
              <Toggle name="b" group="1" size="40 20" position="60 0 0" page="second" />
              <Widget name="first" /><Widget name="second" />
            </Panel>
            """);
        var changes = new List<string>();
        foreach (var name in new[] { "a", "b" })
            screen.Get<Toggle>(name).Changed.Add(() => changes.Add($"{name} {screen.Get<Toggle>(name).Value}"));
        Assert.Equal((true, false), (screen["first"].IsActive, screen["second"].IsActive));

        screen.Click("b");
        // The tab is already on, so this click must neither switch it off nor report another
        // change.
        screen.Click("b");
        Assert.Equal((false, true), (screen["first"].IsActive, screen["second"].IsActive));
        Assert.Equal(["a False", "b True"], changes);
    }

    [Fact]
    public void A_choice_is_made_from_the_open_list_and_a_press_elsewhere_closes_it()
    {
        using var screen = new WidgetScreen("""<Panel name="window"><PopupList name="drink" size="120 24" items="Tea; Soup" /><Widget name="elsewhere" position="300 0 0" /></Panel>""");
        var drink = screen.Get<PopupList>("drink");
        var changes = 0;
        drink.Changed.Add(() => changes++);
        screen.Click("drink");
        // An entry of the open list is an object named after its text, without the space that
        // follows the semicolon.
        screen.Click("Soup");
        Assert.Equal(("Soup", 1), (drink.Value, changes));

        screen.Click("drink");
        Assert.NotNull(screen.Game.Scene.Find("Tea"));
        // A press without a release is enough to close the list, and it leaves the value alone.
        screen.Press("elsewhere");
        Assert.Equal((null, "Soup"), (screen.Game.Scene.Find("Tea"), drink.Value));
    }

    [Fact]
    public void A_described_change_plays_forwards_and_back()
    {
        using var screen = new WidgetScreen("""<Panel name="window"><Widget name="alarm"><AlphaTween from="0.2" delay="0.1" duration="0.5" /></Widget></Panel>""");
        var tween = screen.Get<AlphaTween>("alarm");
        var alarm = screen.Get<Widget>("alarm");
        Assert.Equal(1, alarm.Alpha);
        tween.IsOn = true;
        screen.Wait(0.35);
        // After the delay, 0.25 of the 0.5 seconds have passed, so the change is half way: 0.2 +
        // 0.8 / 2 = 0.6.
        Assert.Equal(0.6f, alarm.Alpha, 0.05f);
        screen.Wait(0.5);
        Assert.Equal((1f, false), (alarm.Alpha, tween.IsOn));
        tween.Play(forwards: false);
        screen.Wait(1);
        Assert.Equal((0.2f, false), (alarm.Alpha, tween.IsOn));
    }

    [Fact]
    public void A_window_may_close_itself_in_its_own_click()
    {
        using var screen = new WidgetScreen("""<Panel name="window"><Button name="close" size="20 20"><EventTrigger /></Button></Panel>""");
        var heard = 0;
        screen.Get<Button>("close").Clicked.Add(() => screen["window"].Destroy());
        screen.Get<Button>("close").Clicked.Add(() => heard++);
        screen.Get<EventTrigger>("close")[TriggerKind.Click].Add(() => heard++);
        screen.Click("close");
        // The first handler destroys the window, so neither the second nor the trigger may run.
        // Inactive objects are searched too, because a window that was only hidden would not do.
        Assert.Equal((null, 0), (screen.Game.Scene.Find("window", inactiveToo: true), heard));
    }

    [Fact]
    public void A_trigger_tells_what_happens_to_any_widget()
    {
        using var screen = new WidgetScreen("""
            <Panel name="window"><Picture name="icon" size="40 40"><EventTrigger /></Picture><Button name="other" size="40 40" position="100 0 0" /></Panel>
            """);
        var heard = new List<TriggerKind>();
        foreach (var kind in Enum.GetValues<TriggerKind>())
            screen.Get<EventTrigger>("icon")[kind].Add(() => heard.Add(kind));
        screen.Click("icon");
        // The button stays down, so the way back to the icon also counts as dragging over it.
        screen.Press("other");
        screen.MoveTo("icon");
        Assert.Equal([TriggerKind.HoverOver, TriggerKind.Select, TriggerKind.Press, TriggerKind.Release, TriggerKind.Click,
            TriggerKind.HoverOut, TriggerKind.Deselect, TriggerKind.HoverOver, TriggerKind.DragOver], heard);
    }
}
