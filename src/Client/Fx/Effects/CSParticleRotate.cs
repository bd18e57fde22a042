using System.Numerics;

namespace Larkon.Client;

/// <summary>Plays its particles again after random pauses, and sometimes turns them, like the breath of a fire.</summary>
public sealed class CSParticleRotate : Behaviour
{
    /// <summary>The particles turn to the first side once in this many times.</summary>
    const int Rarely = 10;

    static readonly Vector3 FirstRotation = new(18, -136, 0);
    static readonly Vector3 SecondRotation = new(-21, -16, 0);

    ParticleSystem? particles;
    bool isOnceRotate;

    /// <summary>The shortest pause in seconds, and <see cref="MaxDelay"/> the longest one.</summary>
    public float MinDelay { get; set; } = 4;

    public float MaxDelay { get; set; } = 10;

    public bool IsRotate { get; set; }

    /// <summary>Whether to stop before playing again.</summary>
    public bool IsOnlyOne { get; set; }

    public void SetDelay(float min, float max, bool isRotate, bool isOnce)
    {
        (MinDelay, MaxDelay, IsRotate, isOnceRotate) = (min, max, isRotate, isOnce);
        ChangeRotate();
    }

    /// <summary>Plays the particles, unless they are playing already.</summary>
    public void PlayParticle()
    {
        if (particles is not { IsPlaying: false } ended)
            return;
        ended.Rewind();
        ended.Play();
        ChangeRotate();
    }

    public void ChangeRotate()
    {
        if (!IsRotate)
            return;
        var isFirst = isOnceRotate || Game.Current.Random.Next(Rarely) == 0;
        Owner.LocalRotation = isFirst ? FirstRotation : SecondRotation;
        isOnceRotate &= !isFirst;
    }

    protected override void OnStarted()
    {
        particles = Owner.FirstBelow<ParticleSystem>();
        Run(Cycle());
    }

    IEnumerable<Wait> Cycle()
    {
        while (true)
        {
            yield return Wait.Seconds(MinDelay + (MaxDelay - MinDelay) * Game.Current.Random.NextSingle());
            if (IsOnlyOne)
                yield break;
            PlayParticle();
        }
    }
}
