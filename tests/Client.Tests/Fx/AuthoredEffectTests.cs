/*
 * Runs two effects on bare scene objects, with the test game's clock moved forward by hand: a
 * rocket that bursts and removes itself, and a cog turned by two separate actions.
 */
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>Effects that authors of templates can use, although no template of the game does.</summary>
public sealed class AuthoredEffectTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_rocket_climbs_bursts_and_is_gone()
    {
        var rocket = new SceneObject("Rocket");
        rocket.Add(new ParticleSystem());
        rocket.Add(new CSParticleMobeBoom { BoomParticle = "Effect/SkillMagic/Effects/fireBreathBase" });
        game.Step();
        // The height is read after one step and compared with that of the burst, which appears as
        // a child of the rocket.
        var start = rocket.WorldPosition.Y;
        game.Until(() => rocket.Children.Count > 0);
        Assert.InRange(rocket.Children[0].WorldPosition.Y, start + 1, 1.2f);
        game.Wait(2.1);
        Assert.False(rocket.Exists());
    }

    [Fact]
    public void A_cog_turns_ten_times_backwards()
    {
        var cog = new SceneObject("Cog");
        var action = cog.Add<KXObjectAction>();
        action.Setp_01();
        game.Wait(10.1);
        Assert.Equal(-3600, cog.LocalRotation.Z);
        action.Setp_02();
        game.Wait(4.1);
        // The angle is summed up and not wrapped at 360: the second action adds -405 degrees to
        // -3600.
        Assert.Equal(-4005, cog.LocalRotation.Z);
    }
}
