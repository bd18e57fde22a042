using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// Every sound of the game: effects on any object of the scene, or on one of their own, and one piece of music at a time. Both
/// have a volume of their own, from 0 to 1, which the player chooses.
/// </summary>
public sealed class CSSoundController : TSingleton<CSSoundController>
{
    const string EffectFolder = "Sound/";
    const string MusicFolder = "Sound/SecondBundles/Sound/";

    /// <summary>How much longer than its clip a sound may last: a device can begin late.</summary>
    const double Tail = 0.2;

    /// <summary>A sound that begins again within so many seconds would only be louder.</summary>
    const double Together = 0.05;

    /// <summary>The name of an object that goes with its sound.</summary>
    const string OneShot = "One shot audio";

    /// <summary>Of the effects that begin from now on.</summary>
    public float EffectSountVolume { get => Volumes.Effects; set => Volumes.Effects = Math.Clamp(value, 0, 1); }

    /// <summary>Of the music, at once.</summary>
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

    /// <summary>Whether any music plays.</summary>
    public bool IsPlayingAudio => Music is { IsPlaying: true };

    static ChosenVolumes Volumes => Singleton<ChosenVolumes>.Instance;

    AudioSource? Music => Owner.Get<AudioSource>();

    /// <summary>The sounds that have no host.</summary>
    static IEnumerable<AudioSource> Alone =>
        Game.Current.Scene.Roots.Where(root => root.Name == OneShot).Select(root => root.Get<AudioSource>()).OfType<AudioSource>();

    /// <summary>Begins an effect. One without a host has an object of its own, which goes with it.</summary>
    /// <param name="audioPath">The clip's path below "Sound/", without the number at its end for any one of its takes.</param>
    /// <returns>The source, which a loop needs to be ended; none when there is no such clip.</returns>
    public AudioSource? AddAudioSource(SceneObject? host, string audioPath, bool loop = false) =>
        Find(EffectFolder + audioPath) is { } clip ? AddAudioSource(host, clip, loop) : null;

    /// <inheritdoc cref="AddAudioSource(SceneObject?, string, bool)"/>
    public AudioSource AddAudioSource(SceneObject? host, SoundClip clip, bool loop = false)
    {
        if (host != null)
            return Play(host, clip, loop, EffectSountVolume);
        var now = Game.Current.Time.Now;
        if (!loop && Alone.FirstOrDefault(sound => sound.Clip == clip && now - sound.BeganAt < Together) is { } same)
            return same;
        return Play(new SceneObject(OneShot) { SurvivesSceneLoad = !loop }, clip, loop, EffectSountVolume);
    }

    /// <summary>Begins an effect that gives way to any other of this step: a place with a sound of its own needs no second one.</summary>
    public void AddAudioSourceUnlessHeard(SoundClip clip)
    {
        Run(AfterTheStep(Game.Current.Time.Now));

        IEnumerable<Wait> AfterTheStep(double asked)
        {
            yield return Wait.Frame;
            if (!Alone.Any(sound => sound.BeganAt >= asked && !Sounds.IsOrdinary(sound.Clip!)))
                AddAudioSource(null, clip);
        }
    }

    /// <summary>Adds a source that is still silent, at the volume of the effects or of the music.</summary>
    public AudioSource AddAudioSource(SceneObject host, bool isEffect) =>
        host.Add(new AudioSource { Volume = isEffect ? EffectSountVolume : BGSountVolume });

    /// <summary>Ends the first sound of an object, now or later; with it goes the object if it was made for the sound.</summary>
    public void DeleteAudioSource(SceneObject? host, double delay = 0)
    {
        if (host.Exists() && host.Get<AudioSource>() is { } source)
            DeleteOnlyAudioSource(source, delay);
    }

    /// <summary>The same with any one of several sounds.</summary>
    public void DeleteOnlyAudioSource(AudioSource source, double delay = 0) => Run(End(source, delay));

    /// <summary>Brings all sounds on an object and below it to the volume of the effects or of the music.</summary>
    public void UpdateSoundVolume(SceneObject host, bool isEffect)
    {
        foreach (var source in host.AllBelow<AudioSource>(inactiveToo: false))
            source.Volume = isEffect ? EffectSountVolume : BGSountVolume;
    }

    /// <summary>Replaces the music. What plays already begins again.</summary>
    /// <param name="audioPath">The clip's path below the folder of the music.</param>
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

    /// <summary>Silences everything; the volumes stay as they are.</summary>
    public void SetSoundTurnOff() => Game.Current.Volume = 0;

    /// <summary>Takes over what the player chose at an earlier time.</summary>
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
            Run(End(source, clip.Seconds + Tail));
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
