/*
 * Flies its object forward frame by frame until it reaches a random height, then swaps its
 * particles for a blast built from a template and destroys itself after a fixed wait.
 */
using System.Numerics;

namespace Larkon.Client;

/// <summary>A firework rocket. It rises, bursts at a random height, and is removed after the blast.</summary>
public sealed class CSParticleMobeBoom : Behaviour
{
    const float Speed = 4;
    const double BlastSeconds = 2;

    public Vector3 StartPos { get; set; } = new(-1001.74f, -0.97f, 18);

    /// <summary>The template of the blast.</summary>
    public string BoomParticle { get; set; } = "";

    protected override void OnStarted()
    {
        var random = Game.Current.Random;
        Owner.WorldPosition = StartPos;
        Owner.LocalRotation = new Vector3(-90 + 60 * random.NextSingle(), 90, 0);
        // The burst height is a world y from 0.4 to 1, so from the default start at -0.97 the
        // rocket climbs between 1.37 and 1.97.
        Run(Fly(0.4f + 0.6f * random.NextSingle()));
    }

    IEnumerable<Wait> Fly(float height)
    {
        do
        {
            yield return Wait.Frame;
            Owner.WorldPosition += Owner.Forward * Speed * Game.Current.Time.Delta;
        }
        while (Owner.WorldPosition.Y < height);
        // Clearing comes before the blast joins the rocket as a child, or this loop would also
        // stop the blast.
        foreach (var particles in Owner.AllBelow<ParticleSystem>(inactiveToo: false))
        {
            particles.Stop();
            particles.Clear();
        }
        if (Game.Current.Templates.TryBuild(BoomParticle) is { } blast)
        {
            blast.WorldPosition = Owner.WorldPosition;
            blast.SetParent(Owner);
        }
        yield return Wait.Seconds(BlastSeconds);
        Owner.Destroy();
    }
}
