namespace Larkon.Engine;

/// <summary>What a sprite does when an animation has been played as often as <see cref="SpriteAnimation.Loops"/> says.</summary>
public enum AnimationEnd
{
    Stay,
    Default,
    Hide,
    /// <summary>The last two pictures go on in turns.</summary>
    Sway,
}

/// <summary>A named series of pictures from one sheet.</summary>
/// <param name="Frames">Where the pictures lie on the sheet, in design units.</param>
/// <param name="Act">The frame in which a blow lands or a missile leaves, or -1.</param>
public sealed record SpriteAnimation(string Name, Rect[] Frames, float FramesPerSecond, int Act = -1)
{
    /// <summary>How often it is played; 0 for endlessly. Each sprite has its own value.</summary>
    public int Loops { get; set; }

    public AnimationEnd End { get; set; }

    public float Seconds => FramesPerSecond <= 0 ? 0 : Frames.Length / FramesPerSecond;

    /// <summary>A copy that ends as this word of the sheet tables says.</summary>
    internal SpriteAnimation EndingWith(string then) => this with
    {
        Loops = then == "loop" ? 0 : 1,
        End = then switch
        {
            "once" => AnimationEnd.Default,
            "hide" => AnimationEnd.Hide,
            "sway" => AnimationEnd.Sway,
            _ => AnimationEnd.Stay,
        },
    };
}

/// <summary>A picture with all animations of one figure, and where its feet stand in each frame.</summary>
public sealed record SpriteSheet(Texture Texture, System.Numerics.Vector2 Foot, IReadOnlyList<SpriteAnimation> Animations);
