/*
 * Checks the life of scene objects in a running Game: hook order, destruction, failures, hiding,
 * scene changes and attaching. xUnit makes a new instance of the class for each test, so each
 * starts with its own game and an empty call list. Recorder components write lines such as "a
 * frame" into that shared list, which tests clear before the stretch they compare. Scene objects
 * are made without naming a game, so the game field has to exist before the first of them. Time
 * moves on through game.Step().
 */
namespace Larkon.Engine.Tests;

public sealed class SceneTests : IDisposable
{
    readonly Game game = new();
    readonly List<string> calls = [];

    public void Dispose() => game.Dispose();

    sealed class Recorder : Component
    {
        public string Label { get; set; } = "";
        public List<string> Calls { get; set; } = [];
        public Action<string>? Also { get; set; }

        protected override void OnCreated() => Note("created");
        protected override void OnEnabled() => Note("enabled");
        protected override void OnStarted() => Note("started");
        protected override void OnFrame() => Note("frame");
        protected override void OnLateFrame() => Note("late");
        protected override void OnDisabled() => Note("disabled");
        protected override void OnDestroyed() => Note("destroyed");

        void Note(string hook)
        {
            Calls.Add($"{Label} {hook}");
            // Runs after the call is noted, so a hook that throws or destroys its object from here
            // has still left its line in the list.
            Also?.Invoke(hook);
        }
    }

    Recorder Add(SceneObject to, string label) => to.Add(new Recorder { Label = label, Calls = calls });

    /// <summary>
    /// Build holds the hooks back until the callback has returned. That is why Also can still be
    /// set after Add, and why "a" already finds the child when its created hook runs. Creating and
    /// enabling go through the whole tree one phase at a time, as do start, frame and late frame,
    /// while Destroy finishes both hooks of one object before it goes on to the next.
    /// </summary>
    [Fact]
    public void A_tree_stands_before_its_hooks_run_and_starts_at_its_first_frame()
    {
        var root = SceneObject.Build("window", null, built =>
        {
            Add(built, "a").Also = hook => Assert.True(hook != "created" || built.FindBelow("child")!.Get<Recorder>() != null);
            Add(built.AddChild("child"), "b");
        });
        Assert.Equal(["a created", "b created", "a enabled", "b enabled"], calls);

        calls.Clear();
        game.Step();
        Assert.Equal(["a started", "b started", "a frame", "b frame", "a late", "b late"], calls);

        calls.Clear();
        root.Destroy();
        Assert.Equal(["a disabled", "a destroyed", "b disabled", "b destroyed"], calls);
    }

    [Fact]
    public void A_destroyed_object_is_gone_when_the_call_returns()
    {
        var old = new SceneObject("GUI/Bag");
        var held = Add(new SceneObject("cell", old), "a");
        old.Destroy();

        // The component belongs to the child "cell", so this also shows that destroying a parent
        // takes what is below it, without waiting for a step.
        Assert.False(held.Exists());
        Assert.Null(game.Scene.Find("cell", inactiveToo: true));
        Assert.Same(new SceneObject("GUI/Bag"), game.Scene.Find("GUI/Bag"));
        calls.Clear();
        // Neither a new child under the destroyed object nor a destroyed child moved to the root
        // may come back to life: no hook runs for them and the search still finds no cell.
        Add(new SceneObject("late", old), "b");
        held.Owner.SetParent(null);
        game.Step();
        Assert.Empty(calls);
        Assert.Null(game.Scene.Find("cell", inactiveToo: true));
    }

    [Fact]
    public void A_hook_may_destroy_its_own_object_and_others()
    {
        var other = new SceneObject("other");
        var own = new SceneObject("own");
        // "a" is added before "b", so its frame hook comes first although the object "other" is
        // older. Were it the other way round, "b frame" would be noted before the destruction. The
        // object made within the hook gets its first frame in the following step.
        Add(own, "a").Also = hook =>
        {
            if (hook != "frame")
                return;
            other.Destroy();
            own.Destroy();
            Add(new SceneObject("next"), "c");
        };
        Add(other, "b");
        game.Step();

        Assert.DoesNotContain("b frame", calls);
        Assert.DoesNotContain("c frame", calls);
        game.Step();
        Assert.Contains("c frame", calls);
    }

    [Fact]
    public void A_failing_hook_costs_one_call_and_is_logged_as_an_exception()
    {
        var failures = new List<LogEntry>();
        Log.Written += failures.Add;
        // Throws in each of the two steps, which gives two log entries: a failure does not switch
        // the hook off, and "b" still gets both its frames.
        Add(new SceneObject("bad"), "a").Also = hook => { if (hook == "frame") throw new InvalidOperationException("no"); };
        Add(new SceneObject("good"), "b");
        game.Step();
        game.Step();

        Assert.Equal(2, failures.Count(entry => entry.Level == LogLevel.Exception));
        Assert.Equal(2, calls.Count(call => call == "b frame"));
    }

    sealed class Torn
    {
        public Torn() => throw new FormatException("line 7");
    }

    [Fact]
    public void A_failure_is_told_by_its_cause()
    {
        var failures = new List<LogEntry>();
        Log.Written += failures.Add;
        // A call booked with a delay of 0 runs before Book returns, so the log can be read without
        // a step. The text has to name the FormatException from the constructor, whatever
        // Singleton may wrap around it.
        game.Calls.Book(0, "read", () => _ = Singleton<Torn>.Instance);
        Assert.Contains("FormatException: line 7", Assert.Single(failures).Text);
    }

    sealed class Broken : Drawable
    {
        protected override void Draw(Canvas canvas)
        {
            // Leaves a saved state behind when it throws, so the picture drawn next shows whether
            // the canvas gets over an unbalanced Save.
            canvas.Save();
            throw new InvalidOperationException("no");
        }

        public IEnumerable<Wait> WaitForNothing()
        {
            yield return Wait.Until(() => throw new InvalidOperationException("no"));
        }
    }

    /// <summary>
    /// Provokes three failures, one each from a listener, a wait condition and a picture. The
    /// throwing listener is registered first, so the second gets "next" only if the event goes on
    /// past it. The good picture lies at z -1, nearer than the broken one at 0, and is therefore
    /// drawn after it. The objects are made after the step that completes the load, since a scene
    /// change would remove them.
    /// </summary>
    [Fact]
    public void A_failure_in_a_picture_a_condition_or_a_listener_costs_only_itself()
    {
        var failures = new List<LogEntry>();
        Log.Written += failures.Add;
        game.Scene.Loaded += _ => throw new InvalidOperationException("no");
        game.Scene.Loaded += calls.Add;
        game.Scene.Load("next");
        game.Step();
        new SceneObject("camera").Add<Camera>();
        var broken = new SceneObject("bad").Add<Broken>();
        broken.Run(broken.WaitForNothing());
        new SceneObject("good") { LocalPosition = new(0, 0, -1) }.Add(new PictureQuad { Texture = Texture.White });
        game.Step();
        var canvas = new Canvas();
        game.Draw(canvas);

        Assert.Equal(["next"], calls);
        Assert.Equal(1, canvas.Commands.Length);
        Assert.Equal(3, failures.Count(entry => entry.Level == LogLevel.Exception));
    }

    [Fact]
    public void Hidden_objects_rest_and_their_tasks_end()
    {
        var parent = new SceneObject("parent");
        var child = Add(new SceneObject("child", parent), "a");
        var steps = 0;
        child.Run(Forever());
        game.Step();
        // Hiding the parent is enough to silence the child. The list is cleared afterwards, so the
        // disabled hook is not part of the comparison.
        parent.ActiveSelf = false;
        calls.Clear();
        game.Step();
        Assert.Empty(calls);

        var before = steps;
        parent.ActiveSelf = true;
        game.Step();
        Assert.Equal(before, steps);
        // No "a started" here: an object that is shown again is enabled anew but starts once in
        // its life. The unchanged counter shows that its task was ended, not paused.
        Assert.Equal(["a enabled", "a frame", "a late"], calls);

        IEnumerable<Wait> Forever()
        {
            while (true)
            {
                steps++;
                yield return Wait.Frame;
            }
        }
    }

    [Fact]
    public void A_scene_change_spares_what_survives_and_drops_named_calls()
    {
        var ran = false;
        // The mark is set on the player alone, and its child is spared with it.
        new SceneObject("player") { SurvivesSceneLoad = true }.AddChild("scene");
        _ = new SceneObject("map");
        game.Calls.Book(0.1, "later", () => ran = true);
        var load = game.Scene.Load("SCN_Temp");
        Assert.False(load.IsDone);
        // Ten steps are about 0.167 seconds, past the 0.1 at which "later" was due, so the call
        // would have run had the load not dropped it.
        for (var i = 0; i < 10; i++)
            game.Step();

        Assert.True(load.IsDone);
        Assert.NotNull(game.Scene.Find("scene"));
        Assert.Null(game.Scene.Find("map"));
        Assert.False(ran);
    }

    [Fact]
    public void Attaching_keeps_the_place_in_the_world_or_the_local_values()
    {
        var parent = new SceneObject("parent") { LocalPosition = new(10, 20, 0), LocalScale = new(2, 2, 1), LocalRotation = new(0, 0, 90) };
        var child = new SceneObject("child") { LocalPosition = new(14, 20, 5) };
        child.SetParent(parent);
        Assert.Equal(new(14, 20, 5), Rounded(child.WorldPosition));
        // The child is 4 to the right of the parent. Turned back by 90 degrees that is (0, -4),
        // and divided by the scale of 2 it is (0, -2). The depth keeps its 5 because the scale in
        // z is 1.
        Assert.Equal(new(0, -2, 5), Rounded(child.LocalPosition));

        child.SetParent(null);
        child.SetParent(parent, keepPlace: false);
        parent.LocalPosition = default;
        // Detaching restored the local (14, 20, 5), and keepPlace: false leaves these numbers as
        // they are. Under the parent, now at the origin, they are doubled to (28, 40) and turned
        // by 90 degrees to (-40, 28).
        Assert.Equal(new(-40, 28, 5), Rounded(child.WorldPosition));

        // The rotation goes through floating-point sines and cosines, so the results are compared
        // to three decimals.
        static System.Numerics.Vector3 Rounded(System.Numerics.Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), MathF.Round(v.Z, 3));
    }
}
