namespace Larkon.Client;

/// <summary>Plays one of several sounds at random when its object appears.</summary>
public sealed class OnCreatePlaySound : Behaviour
{
    public SoundClip[] CreateSound { get; set; } = [];

    protected override void OnStarted()
    {
        if (CreateSound.Length > 0)
            CSSoundController.Instance.AddAudioSource(Owner, CreateSound[Game.Current.Random.Next(CreateSound.Length)]);
    }
}
