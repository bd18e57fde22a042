namespace Larkon.Client;

/// <summary>Makes the light of its object flash like lightning, with a bolt each time, after random pauses.</summary>
public sealed class ESS_LightControl : Behaviour
{
    const float Brighter = 2.5f;

    /// <summary>Seconds after which a bolt is removed.</summary>
    const double LongestBolt = 2;

    float? normalIntensity;
    double start;
    double end;
    int frames;

    /// <summary>Seconds between two flashes.</summary>
    public float MinInterval { get; set; } = 2;

    public float MaxInterval { get; set; } = 3;

    /// <summary>Seconds for which a flash lasts.</summary>
    public float MinDuration { get; set; } = 0.2f;

    public float MaxDuration { get; set; } = 0.5f;

    /// <summary>The template of the bolt.</summary>
    public string LightningObj { get; set; } = "";

    protected override void OnEnabled()
    {
        normalIntensity ??= Owner.Get<SceneLight>()?.Intensity;
        BookFlash();
    }

    protected override void OnFrame()
    {
        if (normalIntensity is not { } intensity || Owner.Get<SceneLight>() is not { } light)
            return;
        var now = Game.Current.Time.Now;
        if (now > end)
        {
            light.Intensity = intensity;
            BookFlash();
        }
        else if (now > start)
        {
            if (frames == 0)
                ShowBolt();
            light.Intensity = frames++ % 2 == 0 ? intensity + Brighter : intensity;
        }
    }

    void BookFlash()
    {
        start = Game.Current.Time.Now + Between(MinInterval, MaxInterval);
        end = start + Between(MinDuration, MaxDuration);
        frames = 0;
    }

    void ShowBolt()
    {
        if (Game.Current.Templates.TryBuild(LightningObj) is not { } bolt)
            return;
        bolt.WorldPosition = Owner.WorldPosition;
        bolt.Destroy(LongestBolt);
    }

    static float Between(float least, float most) => least + (most - least) * Game.Current.Random.NextSingle();
}
