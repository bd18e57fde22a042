/*
 * Checks what a game shows and how the pointer meets it: drawing order, cameras, colliders, walls,
 * sprites and particles. Tests place objects, let time pass with game.Step() and then read the
 * commands that game.Draw leaves on the shared canvas. The expected numbers rest on a screen whose
 * middle is (576, 360) and on 3.6 pixels to a world unit, with y pointing up in the world and down
 * on the screen. A second has sixty steps.
 */
using System.Numerics;

namespace Larkon.Engine.Tests;

public sealed class SceneryTests : IDisposable
{
    readonly Game game = new();
    readonly Canvas canvas = new();

    public void Dispose() => game.Dispose();

    static Camera AddCamera(float x = 0) =>
        new SceneObject("Main Camera") { LocalPosition = new Vector3(x, 0, -10) }.Add<Camera>();

    static SceneObject AddPicture(string name, float z, float x = 0)
    {
        var thing = new SceneObject(name) { LocalPosition = new Vector3(x, 0, z) };
        // The texture bears the name of the object, which is how Drawn can tell the pictures
        // apart.
        thing.Add(new PictureQuad { Texture = Texture.OfColor(name, Color.White), Size = new Vector2(20, 10) });
        return thing;
    }

    /// <summary>
    /// Lists the texture names in the order of drawing. The canvas is used again on each call; Draw
    /// begins its commands afresh, or the second picture of a test would still contain the first.
    /// </summary>
    string Drawn()
    {
        game.Draw(canvas);
        return string.Join(" ", canvas.Commands.ToArray().Select(command => command.Texture!.Name));
    }

    /// <summary>
    /// Larger z is farther and drawn earlier. The mark's depth is its parent's plus its own, 4 - 1
    /// = 3 and later 20 - 1 = 19, so it follows the map. The camera stands at -10, yet "near" at
    /// -13 is still drawn: without perspective, depth decides the order and not what is visible.
    /// </summary>
    [Fact]
    public void The_world_is_drawn_from_far_to_near_whatever_the_camera_depth()
    {
        AddCamera();
        AddPicture("near", -13);
        AddPicture("far", 10);
        var map = AddPicture("map", 4);
        map.AddChild("mark").Add(new PictureQuad { Texture = Texture.OfColor("mark", Color.White), Size = Vector2.One });
        map.Child("mark")!.LocalPosition = new Vector3(0, 0, -1);
        Assert.Equal("far map mark near", Drawn());
        map.LocalPosition = new Vector3(0, 0, 20);
        Assert.Equal("map mark far near", Drawn());
    }

    [Fact]
    public void Panning_moves_the_picture_and_not_the_conversions_of_another_camera()
    {
        var main = AddCamera();
        var fixedView = new SceneObject("Static Camera").Add(new Camera { Draws = false });
        AddPicture("house", 0);
        main.Owner.LocalPosition = new Vector3(50, 0, -10);
        game.Draw(canvas);
        var command = canvas.Commands[0];
        // The camera went 50 units to the right, so the house appears 50 * 3.6 = 180 pixels to the
        // left of the middle, at 396.
        Assert.Equal(new Vector2(576 - 50 * 3.6f, 360), Vector2.Transform(command.Target.Centre, command.Transform));
        // The other camera stayed at the origin. The upper left corner is 576 / 3.6 = 160 units
        // left of the middle and 360 / 3.6 = 100 above it; the 4 is the depth that was asked for.
        Assert.Equal(new Vector3(-160, 100, 4), fixedView.ScreenToWorld(Vector2.Zero, 4));
        Assert.Equal(new Vector2(576, 360), fixedView.WorldToScreen(Vector3.Zero));
    }

    [Fact]
    public void The_frontmost_collider_takes_the_pointer()
    {
        AddCamera();
        var touched = new List<string>();
        foreach (var (name, z) in new[] { ("back", 5f), ("front", 1f) })
        {
            // The scale counts for the collider: a size of 10 becomes 20, which reaches 10 units
            // to each side. A pointer at 9 units hits and one at 11 misses.
            var thing = new SceneObject(name) { LocalPosition = new Vector3(0, 0, z), LocalScale = new Vector3(2, 2, 1) };
            thing.Add(new BoxCollider { Size = new Vector2(10, 10) }).Pointer += (_, e) => touched.Add($"{name} {e.Act}");
        }
        var host = (HeadlessHost)game.Host;
        host.Put(new InputEvent(InputKind.ButtonDown) { Position = new Vector2(576 + 9 * 3.6f, 360) });
        host.Put(new InputEvent(InputKind.ButtonUp) { Position = new Vector2(576 + 9 * 3.6f, 360) });
        game.Step();
        // Both events were put before a single step and are handled in their order. Over comes
        // first although no move was sent, and the collider behind hears nothing.
        Assert.Equal(["front Over", "front Press", "front Release", "front Click"], touched);
        Assert.Null(game.Router.Hit(new Vector2(576 + 11 * 3.6f, 360)));
    }

    /// <summary>
    /// The wall reaches from -5 to 5 both ways. A way from -20 meets it after 15, and one that
    /// begins inside has a distance of 0. Passing at a height of 6, or stopping at -6, gives null.
    /// </summary>
    [Theory]
    [InlineData(-20, 0, 20, 0, 15f)]
    [InlineData(0, 0, 20, 0, 0f)]
    [InlineData(-20, 6, 20, 6, null)]
    [InlineData(-20, 0, -6, 0, null)]
    public void A_way_ends_at_the_first_wall(float x1, float y1, float x2, float y2, float? distance)
    {
        new SceneObject("wall").Add(new Wall { Size = new Vector2(10, 10) });
        Assert.Equal(distance, game.Scenery.LineCast(new Vector2(x1, y1), new Vector2(x2, y2)));
    }

    [Fact]
    public void A_sprite_plays_its_animation_as_often_as_it_should_and_returns_to_its_own()
    {
        var ended = new List<string>();
        var rows = Enumerable.Range(0, 3).Select(i => new Rect(i * 10, 0, 10, 10)).ToArray();
        var sheet = new SpriteSheet(Texture.White, new Vector2(5, 10), [new("Stand", rows, 10), new("Attack", rows, 10) { Loops = 2, End = AnimationEnd.Default }]);
        var sprite = new SceneObject("soldier").Add(new Sprite { Sheet = sheet });
        sprite.Ended += (_, animation) => ended.Add(animation.Name);
        Assert.False(sprite.Play("Swim"));
        Assert.True(sprite.Play("Attack"));
        // Three pictures at 10 a second take 18 steps, so two loops take 36. After 35 steps the
        // attack still runs; after 40 it has ended once and the first animation of the sheet is
        // back.
        for (var i = 0; i < 35; i++)
            game.Step();
        Assert.Equal("Attack", sprite.Current!.Name);
        for (var i = 0; i < 5; i++)
            game.Step();
        Assert.Equal(("Stand", 1), (sprite.Current!.Name, ended.Count));
        // Find hands out the sprite's own copy of the animation, so this change must not reach the
        // sheet, which other sprites may share.
        sprite.Find("Attack")!.Loops = 7;
        Assert.Equal(2, sheet.Animations[1].Loops);
    }

    [Fact]
    public void A_sprite_goes_on_a_little_before_the_next_animation_and_sways_in_its_last_pictures()
    {
        var frames = Enumerable.Range(0, 5).Select(i => new Rect(i * 10, 0, 10, 10)).ToArray();
        var sheet = new SpriteSheet(Texture.White, new Vector2(5, 10),
            [new("Stand", frames[..1], 10), new("Order", frames[1..], 10) { Loops = 1, End = AnimationEnd.Sway }]);
        var sprite = new SceneObject("soldier").Add(new Sprite { Sheet = sheet });
        AddCamera();
        // The old animation goes on for 0.1 seconds, which is 6 steps and thus one sample of the
        // loop below.
        sprite.Play("Order", late: 0.1);
        var seen = new List<int>();
        for (var step = 0; step < 60; step += 6)
        {
            game.Draw(canvas);
            // Picture i starts at x = 10 * i in the texture, so the source rectangle gives its
            // number back. Drawing before the six steps puts the first sample at time 0.
            seen.Add((int)canvas.Commands[0].Source.X / 10);
            for (var i = 0; i < 6; i++)
                game.Step();
        }
        Assert.Equal([0, 1, 2, 3, 4, 4, 3, 4, 3, 4], seen);
    }

    [Fact]
    public void With_perspective_the_near_moves_farther_than_the_far()
    {
        var camera = AddCamera();
        camera.Distance = 100;
        AddPicture("far", 90);
        AddPicture("near", 15);
        AddPicture("behind", -20);
        Assert.Equal("far near", Drawn());
        camera.Owner.LocalPosition += new Vector3(10, 0, 0);
        game.Draw(canvas);
        // At the camera's Distance of 100 a unit has its usual 3.6 pixels. "far" is 90 + 10 = 100
        // away and moves 10 * 3.6 = 36 pixels; "near" is 25 away, appears four times as large and
        // moves 144. What lies behind the camera is left out here.
        Assert.Equal([576 - 36, 576 - 144],
            canvas.Commands.ToArray().Select(command => (int)MathF.Round(Vector2.Transform(command.Target.Centre, command.Transform).X)));
    }

    [Fact]
    public void Particles_are_born_fly_and_die()
    {
        var smoke = new SceneObject("smoke").Add(new ParticleSystem { Burst = 5, Rate = 60, Duration = 0.5f, Life = 0.2f });
        game.Time.Scale = 0;
        game.Step();
        game.Step();
        Assert.Equal(0, smoke.Count);
        game.Time.Scale = 1;
        game.Step();
        // One step gives the burst of 5 and about one more from the rate of 60 a second. The range
        // leaves room for how the fraction is rounded.
        Assert.InRange(smoke.Count, 5, 9);
        // Sixty steps are a second, longer than the 0.5 of giving birth and the 0.2 a particle
        // lives, so nothing may be left.
        for (var i = 0; i < 60; i++)
            game.Step();
        Assert.Equal((0, false), (smoke.Count, smoke.IsPlaying));
    }
}
