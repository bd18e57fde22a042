using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// Plays all sounds: effects, either on an object of the scene or by themselves, and one piece of
/// music at a time. Effects and music have separate volumes from 0 to 1, which the player sets.
/// </summary>
public sealed class CSSoundController : TSingleton<CSSoundController>
{
    const string EffectFolder = "Sound/";
    const string MusicFolder = "Sound/SecondBundles/Sound/";

    /// <summary>Seconds for which a sound exists longer than its clip, as the device may start it late.</summary>
    const double ExtraSeconds = 0.2;

    /// <summary>If the same sound starts twice within this many seconds, it is played only once: two would just be louder.</summary>
    const double SameSoundSeconds = 0.05;

    /// <summary>The name of objects that exist only for one sound.</summary>
    const string OneShot = "One shot audio";

    /// <summary>The volume of effects that start from now on.</summary>
    public float EffectSountVolume { get => Volumes.Effects; set => Volumes.Effects = Math.Clamp(value, 0, 1); }

    /// <summary>The volume of the music. It changes at once.</summary>
    public float BGSountVolume
    {
        get => Volumes.Music;
        set
        {
            Volumes.Music = Math.Clamp(value, 0, 1);
            if (Music is { } music)
                music.Volume = Volumes.Music;
        }
    }

    /// <summary>Whether music is playing.</summary>
    public bool IsPlayingAudio => Music is { IsPlaying: true };

    static ChosenVolumes Volumes => Singleton<ChosenVolumes>.Instance;

    AudioSource? Music => Owner.Get<AudioSource>();

    /// <summary>The sounds that aren't on an object of the scene.</summary>
    static IEnumerable<AudioSource> SoundsWithoutHost =>
        Game.Current.Scene.Roots.Where(root => root.Name == OneShot).Select(root => root.Get<AudioSource>()).OfType<AudioSource>();

    /// <summary>Plays an effect. Without a host it gets an object of its own, which is destroyed at its end.</summary>
    /// <param name="audioPath">The clip's path below "Sound/". Without the number at its end, one of several versions is chosen at random.</param>
    /// <returns>The source, which is needed to end a loop; null if there is no such clip.</returns>
    public AudioSource? AddAudioSource(SceneObject? host, string audioPath, bool loop = false) =>
        Find(EffectFolder + audioPath) is { } clip ? AddAudioSource(host, clip, loop) : null;

    /// <inheritdoc cref="AddAudioSource(SceneObject?, string, bool)"/>
    public AudioSource AddAudioSource(SceneObject? host, SoundClip clip, bool loop = false)
    {
        if (host != null)
            return Play(host, clip, loop, EffectSountVolume);
        var now = Game.Current.Time.Now;
        if (!loop && SoundsWithoutHost.FirstOrDefault(sound => sound.Clip == clip && now - sound.BeganAt < SameSoundSeconds) is { } same)
            return same;
        return Play(new SceneObject(OneShot) { SurvivesSceneLoad = !loop }, clip, loop, EffectSountVolume);
    }

    /// <summary>Plays an effect unless another one starts in the same step. If a click has a special sound, that is enough.</summary>
    public void AddAudioSourceUnlessHeard(SoundClip clip)
    {
        Run(AfterTheStep(Game.Current.Time.Now));

        IEnumerable<Wait> AfterTheStep(double asked)
        {
            yield return Wait.Frame;
            if (!SoundsWithoutHost.Any(sound => sound.BeganAt >= asked && !Sounds.IsOrdinary(sound.Clip!)))
                AddAudioSource(null, clip);
        }
    }

    /// <summary>Adds a source without a clip, at the volume of effects or music.</summary>
    public AudioSource AddAudioSource(SceneObject host, bool isEffect) =>
        host.Add(new AudioSource { Volume = isEffect ? EffectSountVolume : BGSountVolume });

    /// <summary>Ends the first sound of an object after some seconds. An object that exists only for the sound is destroyed.</summary>
    public void DeleteAudioSource(SceneObject? host, double delay = 0)
    {
        if (host.Exists() && host.Get<AudioSource>() is { } source)
            DeleteOnlyAudioSource(source, delay);
    }

    /// <summary>Ends a sound after some seconds. An object that exists only for the sound is destroyed.</summary>
    public void DeleteOnlyAudioSource(AudioSource source, double delay = 0) => Run(End(source, delay));

    /// <summary>Sets all sounds on an object and below it to the volume of effects or music.</summary>
    public void UpdateSoundVolume(SceneObject host, bool isEffect)
    {
        foreach (var source in host.AllBelow<AudioSource>(inactiveToo: false))
            source.Volume = isEffect ? EffectSountVolume : BGSountVolume;
    }

    /// <summary>Replaces the music. If the same piece is playing already, it starts again.</summary>
    /// <param name="audioPath">The clip's path below the folder for music.</param>
    public void PlayBGM(string audioPath, bool loop)
    {
        EndBGM();
        if (Find(MusicFolder + audioPath) is { } clip)
            Play(Owner, clip, loop, BGSountVolume);
    }

    public void EndBGM()
    {
        if (Music is { } music)
            Owner.Remove(music);
    }

    public void SetSoundTurOn() => Game.Current.Volume = 1;

    /// <summary>Silences everything. The separate volumes are kept.</summary>
    public void SetSoundTurnOff() => Game.Current.Volume = 0;

    /// <summary>Sets the volumes to those that the player chose earlier.</summary>
    public void InitSoundVolum()
    {
        BGSountVolume = Chosen(_FIN_PC_OPTION_SOUND) ?? BGSountVolume;
        EffectSountVolume = Chosen(_FIN_PC_OPTION_SOUND_EF) ?? EffectSountVolume;

        static float? Chosen(long option) =>
            CSPlayer.Instance.GetPlayerData(0, option) is >= 0 and var percent ? percent / 100f : null;
    }

    static SoundClip? Find(string path)
    {
        if ((Game.Current.Assets.Sound(path) ?? AnyTake(path)) is { } clip)
            return clip;
        Unhandled.Report("sound", path);
        return null;
    }

    static SoundClip? AnyTake(string path)
    {
        var count = 0;
        while (Take(count + 1) != null)
            count++;
        return count == 0 ? null : Take(1 + Game.Current.Random.Next(count));

        SoundClip? Take(int number) => Game.Current.Assets.Sound($"{path}_{number:00}");
    }

    AudioSource Play(SceneObject host, SoundClip clip, bool loop, float volume)
    {
        var source = host.Add(new AudioSource { Clip = clip, Loop = loop, Volume = volume });
        source.Play();
        if (!loop)
            Run(End(source, clip.Seconds + ExtraSeconds));
        return source;
    }

    static IEnumerable<Wait> End(AudioSource source, double delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        if (!source.Exists())
            yield break;
        if (source.Owner.Name == OneShot)
            source.Owner.Destroy();
        else
            source.Owner.Remove(source);
    }
}
