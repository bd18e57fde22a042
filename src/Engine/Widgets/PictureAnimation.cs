/*
 * Each frame the time since Play picks one of Frames for the object's Picture; a NaN start time
 * means that nothing plays.
 */
namespace Larkon.Engine;

/// <summary>Shows a series of pictures on the widget of its object.</summary>
public sealed class PictureAnimation : Behaviour
{
    double startedAt = double.NaN;

    public Texture[] Frames { get; set; } = [];

    public float FramesPerSecond { get; set; } = 10;

    public bool Loops { get; set; }

    public bool IsPlaying => !double.IsNaN(startedAt);

    public void Play() => startedAt = Game.Current.Time.Now;

    protected internal override void OnFrame()
    {
        if (!IsPlaying || Frames.Length == 0 || Owner.Get<Picture>() is not { } picture)
            return;
        // At 10 frames per second, 0.25 seconds give frame 2. Without looping, the last picture
        // stays once playing ends.
        var frame = (int)((Game.Current.Time.Now - startedAt) * FramesPerSecond);
        picture.Texture = Frames[Loops ? frame % Frames.Length : Math.Min(frame, Frames.Length - 1)];
        if (!Loops && frame >= Frames.Length)
            startedAt = double.NaN;
    }
}
