namespace Larkon.Client;

/// <summary>Plays one of a few sounds, by chance, when the object around it appears.</summary>
public sealed class OnCreatePlaySound : Behaviour
{
    public SoundClip[] CreateSound { get; set; } = [];

    protected override void OnStarted()
    {
        if (CreateSound.Length > 0)
            CSSoundController.Instance.AddAudioSource(Owner, CreateSound[Game.Current.Random.Next(CreateSound.Length)]);
    }
}
