/*
 * Checks what happens over time: tasks written as iterators, calls booked by name, tweens and the
 * game's clock. A step is a sixtieth of a second, and Steps moves the game on by a number of them,
 * so each expected moment can be counted. The owner object carries the tasks and tweens; it is
 * made after the game because field initializers run in order and it needs one.
 */
namespace Larkon.Engine.Tests;

public sealed class TimeTests : IDisposable
{
    readonly Game game = new();
    readonly SceneObject owner = new("owner");

    public void Dispose() => game.Dispose();

    sealed class Worker : Component;

    void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            game.Step();
    }

    [Fact]
    public void A_task_runs_at_once_and_resumes_at_the_first_step_after_its_wait()
    {
        var seen = new List<string>();
        var worker = owner.Add<Worker>();
        var task = worker.Run(Work());
        Assert.Equal(["begun"], seen);
        // 0.11 seconds are 6.6 steps, so the wait is not over after six and ends with the seventh.
        Steps(6);
        Assert.Equal(["begun"], seen);
        Steps(1);
        Assert.Equal(["begun", "waited"], seen);
        Steps(2);
        Assert.Equal(["begun", "waited", "inner"], seen);
        Assert.False(task.IsRunning);

        IEnumerable<Wait> Work()
        {
            seen.Add("begun");
            yield return Wait.Seconds(0.11);
            seen.Add("waited");
            // The inner task ends as soon as it is run, so this waits for something already
            // finished and must not hang.
            yield return Wait.For(worker.Run(Nothing()));
            seen.Add("inner");
        }

        static IEnumerable<Wait> Nothing() { yield break; }
    }

    /// <summary>
    /// The first task stops itself by name while its own code is running. An iterator cannot run
    /// its finally block from outside at that moment, so the end has to follow once it has yielded.
    /// The second is ended by the destruction of its owner. The further steps show that no end is
    /// told twice.
    /// </summary>
    [Fact]
    public void What_a_task_does_at_its_end_is_done_once_wherever_it_is_stopped()
    {
        var ends = new List<string>();
        var worker = owner.Add<Worker>();
        worker.Run(Work("by itself", worker.StopRoutines), "by itself");
        Steps(3);
        Assert.Equal(["by itself"], ends);
        worker.Run(Work("by others", _ => { }));
        Steps(3);
        Assert.Equal(["by itself"], ends);
        owner.Destroy();
        Steps(3);
        Assert.Equal(["by itself", "by others"], ends);

        IEnumerable<Wait> Work(string end, Action<string> meanwhile)
        {
            try
            {
                yield return Wait.Frame;
                meanwhile(end);
                yield return Wait.Seconds(9);
            }
            finally
            {
                ends.Add(end);
            }
        }
    }

    sealed class Clockwork : Component
    {
        public List<long> Ticks { get; } = [];

        protected override void OnFrame()
        {
            // Run executes the task up to its first wait, so Ticks is filled before the next frame
            // and a second task is not started.
            if (Ticks.Count == 0)
                Run(Tick());
        }

        IEnumerable<Wait> Tick()
        {
            Ticks.Add(Game.Current.Time.Steps);
            yield return Wait.Frame;
            while (true)
            {
                Ticks.Add(Game.Current.Time.Steps);
                yield return Wait.Seconds(1);
            }
        }
    }

    [Fact]
    public void A_wait_that_begins_in_a_frame_lasts_to_the_next_and_a_second_has_sixty_steps()
    {
        var clock = owner.Add<Clockwork>();
        Steps(182);
        // The wait for a frame begins in step 1 and ends in step 2, not within the same step. From
        // there each second adds 60: 62, 122, 182.
        Assert.Equal([1, 2, 62, 122, 182], clock.Ticks);
    }

    [Fact]
    public void Named_calls_run_in_due_order_and_a_cancel_takes_one()
    {
        var seen = new List<string>();
        game.Calls.Book(0, "now", () => seen.Add("now"));
        game.Calls.Book(0.05, "b", () => seen.Add("b1"));
        game.Calls.Book(0.02, "a", () => seen.Add("a"));
        game.Calls.Book(0.05, "b", () => seen.Add("b2"));
        game.Calls.Book(0.05, "b", () => throw new InvalidOperationException("broken"));
        Assert.Equal(["now"], seen);
        // Takes the earliest of the three calls named "b", so "b1" is missing from the list. The
        // one that throws is used up as well, which leaves a count of 0, and cancelling an unknown
        // name does nothing.
        game.Calls.Cancel("b");
        game.Calls.Cancel("nobody");
        Steps(6);
        Assert.Equal(["now", "a", "b2"], seen);
        Assert.Equal(0, game.Calls.Count("b"));
    }

    [Theory]
    [InlineData(0.1, 0, "easeOutExpo")]
    [InlineData(0, 0, "linear")]
    [InlineData(0, 0.1, "easeInOutBack")]
    public void A_tween_ends_exactly_and_tells_it_once(double seconds, double delay, string ease)
    {
        // Starts at 1, outside the tween's 3 to 7, so a value written during the delay would be
        // noticed.
        var (value, ends) = (1f, 0);
        owner.Tween(3f, 7f, seconds, v => value = v, ease, delay, () => ends++);
        if (delay > 0)
        {
            Steps(2);
            Assert.Equal(1f, value);
        }
        Steps(20);
        // The last value must be 7 itself and not what the curve gives, since an exponential curve
        // merely comes near its end. A tween of no length still sets its value and ends once.
        Assert.Equal((7f, 1), (value, ends));
    }

    [Fact]
    public void A_cancelled_or_orphaned_tween_tells_nothing_more()
    {
        // A value adds 1 and an end adds 100, so a wrong sum tells which of them came through.
        var told = 0;
        owner.Tween(0f, 1f, 0.05, _ => told++, ended: () => told += 100);
        owner.CancelTweens();
        var other = new SceneObject("other");
        other.Tween(0f, 1f, 0.05, _ => told++, ended: () => told += 100);
        other.Destroy();
        var last = new SceneObject("last");
        // Destroys its owner from within the last value, so the end that would follow at once has
        // to be withheld.
        last.Tween(0f, 1f, 0, _ => last.Destroy(), ended: () => told += 100);
        Steps(10);
        Assert.Equal(0, told);
    }

    [Fact]
    public void A_paused_game_stands_still_and_the_device_does_not()
    {
        var host = (HeadlessHost)game.Host;
        game.Time.Scale = 0;
        // Real time comes from the host's clock, which stands still until it is advanced by hand.
        // The ten steps therefore add nothing to the 5.
        host.Clock.Advance(5);
        Steps(10);
        Assert.Equal((0, 5), (game.Time.Now, game.Time.Real));
    }
}
