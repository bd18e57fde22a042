using System.Numerics;

namespace Larkon.Engine;

/// <summary>Many small pictures that appear, fly and fade, such as sparks, smoke or snow. A template sets the values.</summary>
public sealed class ParticleSystem : Drawable
{
    readonly List<Particle> particles = [];
    double time;
    double emitted;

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

    /// <summary>New particles per second. At the start <see cref="Burst"/> more appear at once.</summary>
    public float Rate { get; set; } = 10;

    public int Burst { get; set; }

    /// <summary>Seconds in which new particles appear; 0 for no end.</summary>
    public float Duration { get; set; }

    /// <summary>Seconds until a particle disappears, on average.</summary>
    public float Life { get; set; } = 1;

    /// <summary>The direction of flight in degrees, counter-clockwise from the right. Particles deviate from it by up to <see cref="Spread"/>.</summary>
    public float Direction { get; set; } = 90;

    public float Spread { get; set; } = 30;

    /// <summary>The average speed at which particles appear, in the object's units per second.</summary>
    public float Speed { get; set; } = 20;

    public Vector2 Gravity { get; set; }

    /// <summary>The size of the area around the object in which particles appear.</summary>
    public Vector2 Area { get; set; }

    /// <summary>The longer side of a particle when it appears, and <see cref="EndSize"/> when it disappears.</summary>
    public float StartSize { get; set; } = 4;

    public float EndSize { get; set; } = 1;

    public Color EndColor { get; set; } = Color.Clear;

    /// <summary>Rotation in degrees per second.</summary>
    public float Spin { get; set; }

    public bool IsPlaying { get; private set; }

    public int Count => particles.Count;

    public void Play() => IsPlaying = true;

    /// <summary>Ends the creation of new particles; existing ones fly on.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => particles.Clear();

    public void Rewind() => (time, emitted) = (0, 0);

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
        // While game time is paused, the burst would come again in each frame.
        if (!IsPlaying || step == 0)
            return;
        if (time == 0)
        {
            for (var i = 0; i < Burst; i++)
                Emit();
        }
        time += step;
        for (; emitted < time * Rate; emitted++)
            Emit();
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
            // On the canvas y points down; in directions and gravity it points up.
            canvas.Transform(Matrix3x2.CreateRotation(particle.Turn + float.DegreesToRadians(Spin) * particle.Age)
                * Matrix3x2.CreateTranslation(particle.Position.X, -particle.Position.Y));
            canvas.Picture(picture, new Rect(-size / 2, size), Color.Mix(Color, EndColor, part), Blend);
            canvas.Restore();
        }
    }

    void Emit()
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
