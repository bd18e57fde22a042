/*
 * Feeds pointer events to the router of a game without a window and checks which targets hear
 * what, and in which order. All targets write to the one list `heard`, so the order across targets
 * can be compared too. `Put` queues an event and steps the game, `Click` is a press and a release,
 * and `Turn` moves only the clock. Layers are asked in list order, so what is added first lies in
 * front. Several tests change the targets between two clicks, because the router must judge
 * whether the second was meant for what is there now.
 */
using System.Numerics;

namespace Larkon.Engine.Tests;

public sealed class RouterTests : IDisposable
{
    readonly Game game = new();
    readonly List<string> heard = [];

    public void Dispose() => game.Dispose();

    sealed class Target(string name, Rect rect, List<string> heard) : IPointerTarget
    {
        public Rect Rect { get; set; } = rect;
        public bool IsAlive { get; set; } = true;
        public int Meaning { get; set; }
        public Action<PointerAct>? Also { get; set; }

        public bool OnPointer(in PointerEvent e)
        {
            // The event is noted before `Also` runs, so it is in the list even when `Also` removes
            // this target.
            heard.Add($"{name} {e.Act}");
            Also?.Invoke(e.Act);
            return true;
        }
    }

    sealed class Layer(params Target[] targets) : IPointerLayer
    {
        public IPointerTarget? Hit(Vector2 point) => targets.FirstOrDefault(t => t.IsAlive && t.Rect.Contains(point));
    }

    void Put(InputKind kind, float x, float y, PointerButton button = PointerButton.Left)
    {
        ((HeadlessHost)game.Host).Put(new InputEvent(kind) { Position = new Vector2(x, y), Button = button });
        // The event is handled in this step, so each call is a step of its own.
        game.Step();
    }

    Target Add(string name, Rect rect)
    {
        var target = new Target(name, rect, heard);
        game.Router.Layers.Add(new Layer(target));
        return target;
    }

    [Fact]
    public void A_click_is_one_event_on_the_frontmost_target()
    {
        Add("front", new Rect(0, 0, 50, 50));
        Add("back", new Rect(0, 0, 100, 100));
        Put(InputKind.ButtonDown, 10, 10);
        Put(InputKind.ButtonUp, 12, 10);
        Assert.Equal(["front Over", "front Press", "front Release", "front Click"], heard);

        heard.Clear();
        Put(InputKind.ButtonDown, 10, 10);
        Put(InputKind.ButtonUp, 80, 10);
        // The pointer is already over the front target, so no second `Over` comes. The release
        // still goes to where the press was, but it is no click because the pointer has left.
        Assert.Equal(["front Press", "front Release", "front Out", "back Over"], heard);
    }

    [Fact]
    public void The_second_click_of_a_double_click_does_not_mean_what_has_come_since_the_first()
    {
        var opening = Add("opening", new Rect(0, 0, 50, 50));
        opening.Also = act =>
        {
            if (act != PointerAct.Click)
                return;
            opening.IsAlive = false;
            // The new target takes exactly the place of the old one, so a second click at the same
            // point would hit it.
            Add("opened", new Rect(0, 0, 50, 50));
        };
        Click(10);
        Click(10);
        Assert.DoesNotContain("opened Click", heard);

        // After the pointer has moved, the player has seen what it points at.
        Click(30);
        Assert.Contains("opened Click", heard);
    }

    /// <summary>Example: a commander's icon in a battle, on which the skills appear when the pointer comes.</summary>
    [Fact]
    public void What_opens_because_the_pointer_has_come_can_be_clicked_at_once()
    {
        Add("icon", new Rect(50, 0, 50, 50)).Also = act =>
        {
            // The layer goes in at 0, before the icon's own, so the skill covers the icon while
            // the pointer rests there.
            if (act == PointerAct.Over)
                game.Router.Layers.Insert(0, new Layer(new Target("skill", new Rect(50, 0, 50, 50), heard) { Meaning = 1 }));
        };
        Put(InputKind.PointerMoved, 10, 10);
        Put(InputKind.PointerMoved, 70, 10);
        // A tenth of a second without another move must be enough for the click to count.
        Turn(0.1);
        Click(70);
        Assert.Contains("skill Click", heard);
    }

    /// <summary>Example: the button that submits a wrong code puts the focus back into the field.</summary>
    [Fact]
    public void Whoever_clicks_twice_what_leads_to_a_field_can_type_there()
    {
        var field = new Field();
        Add("button", new Rect(0, 0, 50, 50)).Also = act =>
        {
            // The focus is set only by the first click. The press that follows lands on the
            // button, outside the field, and must not take the focus away again.
            if (act == PointerAct.Click && game.Router.KeyTarget is null)
                game.Router.KeyTarget = field;
        };
        Add("elsewhere", new Rect(50, 0, 50, 50));
        Click(10);
        ((HeadlessHost)game.Host).Put(new InputEvent(InputKind.ButtonDown) { Position = new Vector2(10, 10) });
        game.Step();
        Assert.Same(field, game.Router.KeyTarget);
        // A press somewhere else does end the focus.
        Click(70);
        Assert.Null(game.Router.KeyTarget);
    }

    sealed class Field : IKeyTarget
    {
        public bool IsAlive => true;

        public void OnFocus(bool has) { }

        public void OnKey(in InputEvent e) { }
    }

    [Fact]
    public void Whoever_taps_something_away_in_haste_does_not_press_what_lay_behind_it()
    {
        game.Router.IsFinger = true;
        var talk = Add("talk", new Rect(0, 0, 50, 50));
        Add("shop", new Rect(0, 0, 50, 50));
        Add("neighbour", new Rect(50, 0, 50, 50));
        Click(45);
        // This tap is only 10 away from the last one, but the neighbour was there all along and so
        // may be pressed.
        Click(55);
        Assert.Contains("neighbour Click", heard);

        Click(10);
        // From now on the shop is the frontmost target under the finger.
        talk.IsAlive = false;
        for (var tap = 0; tap < 4; tap++)
        {
            Click(10 + 2 * tap);
            Assert.DoesNotContain("shop Click", heard);
            // The taps come 0.2 seconds apart. The fourth is 0.6 seconds after the first and is
            // still ignored, so each hasty tap prolongs the wait.
            Turn(0.2);
        }
        // Together with the last 0.2 this makes half a second without a tap, after which the shop
        // can be pressed.
        Turn(0.3);
        Click(10);
        Assert.Contains("shop Click", heard);
    }

    [Fact]
    public void A_finger_that_comes_back_later_presses_what_is_there_now()
    {
        game.Router.IsFinger = true;
        var button = Add("button", new Rect(0, 0, 50, 50));
        Click(10);
        Turn(5);
        heard.Clear();
        // The target stays the same but its `Meaning` changes. After five seconds this must no
        // longer hold the tap back.
        button.Meaning = 1;
        Click(10);
        Assert.Contains("button Click", heard);
    }

    /// <summary>
    /// No step is made here; the new time is noticed with the next `Put`.
    /// </summary>
    void Turn(double seconds) => ((HeadlessHost)game.Host).Clock.Advance(seconds);

    void Click(float x)
    {
        Put(InputKind.ButtonDown, x, 10);
        Put(InputKind.ButtonUp, x, 10);
    }

    [Fact]
    public void A_drag_keeps_its_source_and_ends_with_a_drop()
    {
        Add("bag", new Rect(0, 0, 50, 50));
        Add("slot", new Rect(100, 0, 50, 50));
        Put(InputKind.ButtonDown, 10, 10);
        Put(InputKind.PointerMoved, 110, 10);
        Assert.NotNull(game.Router.Dragged);
        Put(InputKind.ButtonUp, 110, 10);
        // The first two entries, `Over` and `Press`, are skipped. The bag hears the drag to its
        // end although the pointer is over the slot, which gets its `Drop` last. There is no
        // `Click`.
        Assert.Equal(["bag DragStart", "bag Drag", "bag Out", "slot Over", "bag Release", "bag DragEnd", "slot Drop"], heard.Skip(2));
    }

    [Fact]
    public void A_control_that_moves_away_under_a_resting_pointer_is_left()
    {
        var moving = Add("moving", new Rect(0, 0, 50, 50));
        Put(InputKind.PointerMoved, 10, 10);
        moving.Rect = new Rect(500, 0, 50, 50);
        // No event is put in: the step itself must look again at what lies under the resting
        // pointer.
        game.Step();
        Assert.Equal(["moving Over", "moving Out"], heard);
    }

    [Fact]
    public void A_target_that_dies_in_its_own_press_hears_no_more()
    {
        var dying = Add("dying", new Rect(0, 0, 50, 50));
        // The target is alive for any act but `Press`, so it dies while it handles the press and
        // must not hear the release.
        dying.Also = act => dying.IsAlive = act != PointerAct.Press;
        Put(InputKind.ButtonDown, 10, 10);
        Put(InputKind.ButtonUp, 10, 10);
        Assert.Equal(["dying Over", "dying Press"], heard);
    }
}
