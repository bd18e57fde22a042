/*
 * Proves that a game which has settled allocates no memory on its own thread while it steps and
 * draws. One scene brings together widgets, sprites, colliders, captions, particles, a tween and
 * an endless task, so an allocation in any of these shows up. The order matters: build everything,
 * play a warm-up, and measure after that.
 */
using System.Numerics;

namespace Larkon.Engine.Tests;

public sealed class SettledFrameTests
{
    /// <summary>Garbage from every frame would cause collections, and with them frames that come late.</summary>
    [Fact]
    public void A_game_in_which_nothing_new_happens_allocates_nothing()
    {
        using var screen = new WidgetScreen("""
            <Panel name="window" size="400 300" isTouchable="true">
              <Panel name="list" size="200 200">
                <ScrollView />
                <Rows width="200" height="30">
                  <Repeat count="20"><Toggle name="row{n}"><Label name="text{n}" text="Row {n}" /><ProgressBar name="bar{n}" size="50 8" value="0.5" /></Toggle></Repeat>
                </Rows>
              </Panel>
              <ScrollRail name="rail" size="12 200" view="list" />
              <PopupList name="choice" size="80 20" items="a; b" />
              <Widget name="alarm"><AlphaTween isOn="true" end="TurnBack" ease="easeInOutQuad" /></Widget>
            </Panel>
            """);
        // The screen brings the game with it, so these objects can be made only after it.
        new SceneObject("camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        var frames = Enumerable.Range(0, 6).Select(i => new Rect(i * 10, 0, 10, 10)).ToArray();
        var sheet = new SpriteSheet(Texture.White, new Vector2(5, 10), [new("Stand", frames, 10)]);
        for (var i = 0; i < 100; i++)
        {
            var soldier = new SceneObject("soldier") { LocalPosition = new Vector3(i % 10, 0, i) };
            soldier.Add(new Sprite { Sheet = sheet });
            soldier.Add(new BoxCollider());
            // The strings are put together here, during the set-up, and so do not count in the
            // measured stretch.
            new SceneObject("name", soldier).Add(new Caption { Text = $"Soldier {i}" });
        }
        var smoke = new SceneObject("smoke").Add(new ParticleSystem { Rate = 100, Life = 0.5f });
        smoke.Owner.Add(new BoxCollider()).Run(Forever());
        screen.MoveTo("row3");
        var canvas = new Canvas();
        // Two seconds of warm-up take in whatever is allocated on first use. With a life of 0.5
        // seconds the particles have also reached their steady number by then.
        Play(120);

        // A garbage collection caused by another test adds the rest of this thread's buffer to the count: one run without allocation is proof.
        Assert.Contains(0, Enumerable.Range(0, 3).Select(_ => Allocated()));

        long Allocated()
        {
            // Counts this thread alone, so work that the game moved to another thread would not be
            // seen here.
            var before = GC.GetAllocatedBytesForCurrentThread();
            // Five seconds, long enough for what recurs to recur: the sprites repeat after 0.6
            // seconds and the task resumes about fifty times.
            Play(300);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // Uses the one canvas made above; a new one for each frame would be an allocation of the
        // test itself.
        void Play(int steps)
        {
            for (var i = 0; i < steps; i++)
            {
                screen.Game.Step();
                screen.Game.Draw(canvas);
            }
        }

        static IEnumerable<Wait> Forever()
        {
            // The iterator is created once, before the measurement, but this runs at each
            // resumption, so making and keeping a Wait has to be free of allocation too.
            while (true)
                yield return Wait.Seconds(0.1);
        }
    }
}
