using System.Numerics;

namespace Larkon.Engine;

/// <summary>Sparks, smoke, snow: many small pictures that are born, fly and fade. A template sets how.</summary>
public sealed class ParticleSystem : Drawable
{
    readonly List<Particle> particles = [];
    double time;
    double born;

    struct Particle
    {
        public Vector2 Position;
        public Vector2 Speed;
        public float Age;
        public float Life;
        public float Size;
        public float Turn;
    }

    public Texture? Texture { get; set; }

    /// <summary>How many are born in a second, and how many at once at the start.</summary>
    public float Rate { get; set; } = 10;

    public int Burst { get; set; }

    /// <summary>How long new ones are born; 0 for without end.</summary>
    public float Duration { get; set; }

    public float Life { get; set; } = 1;

    /// <summary>The direction in degrees, counter-clockwise from the right, and how far around it they scatter.</summary>
    public float Direction { get; set; } = 90;

    public float Spread { get; set; } = 30;

    public float Speed { get; set; } = 20;

    public Vector2 Gravity { get; set; }

    /// <summary>The area around the object in which they are born.</summary>
    public Vector2 Area { get; set; }

    /// <summary>The longer side of the pictures, when they are born and when they go.</summary>
    public float StartSize { get; set; } = 4;

    public float EndSize { get; set; } = 1;

    public Color EndColor { get; set; } = Color.Clear;

    /// <summary>Degrees in a second.</summary>
    public float Spin { get; set; }

    public bool IsPlaying { get; private set; }

    public int Count => particles.Count;

    public void Play() => IsPlaying = true;

    /// <summary>No new ones; those in the air finish their way.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => particles.Clear();

    public void Rewind() => (time, born) = (0, 0);

    protected internal override void OnEnabled()
    {
        Clear();
        Rewind();
        Play();
    }

    protected internal override void OnFrame()
    {
        var step = Game.Current.Time.Delta;
        for (var i = particles.Count - 1; i >= 0; i--)
        {
            var particle = particles[i];
            particle.Age += step;
            if (particle.Age >= particle.Life)
            {
                particles[i] = particles[^1];
                particles.RemoveAt(particles.Count - 1);
                continue;
            }
            particle.Speed += Gravity * step;
            particle.Position += particle.Speed * step;
            particles[i] = particle;
        }
        if (!IsPlaying)
            return;
        if (time == 0)
        {
            for (var i = 0; i < Burst; i++)
                Bear();
        }
        time += step;
        for (; born < time * Rate; born++)
            Bear();
        if (Duration > 0 && time >= Duration)
            Stop();
    }

    protected override void Draw(Canvas canvas)
    {
        var picture = Texture ?? Texture.White;
        var shape = new Vector2(picture.Width, picture.Height) / Math.Max(picture.Width, picture.Height);
        foreach (var particle in particles)
        {
            var part = particle.Age / particle.Life;
            var size = shape * particle.Size * (StartSize + (EndSize - StartSize) * part);
            canvas.Save();
            // The canvas of a drawable counts downwards, directions and gravity count upwards.
            canvas.Transform(Matrix3x2.CreateRotation(particle.Turn + float.DegreesToRadians(Spin) * particle.Age)
                * Matrix3x2.CreateTranslation(particle.Position.X, -particle.Position.Y));
            canvas.Picture(picture, new Rect(-size / 2, size), Color.Mix(Color, EndColor, part), Blend);
            canvas.Restore();
        }
    }

    void Bear()
    {
        var angle = float.DegreesToRadians(Direction + Spread * Scatter());
        particles.Add(new Particle
        {
            Position = Area * new Vector2(Scatter(), Scatter()) / 2,
            Speed = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Speed * (1 + 0.3f * Scatter()),
            Life = Life * (1 + 0.3f * Scatter()),
            Size = 1 + 0.3f * Scatter(),
            Turn = Spin == 0 ? 0 : Game.Current.Random.NextSingle() * MathF.Tau,
        });
    }

    static float Scatter() => Game.Current.Random.NextSingle() * 2 - 1;
}
