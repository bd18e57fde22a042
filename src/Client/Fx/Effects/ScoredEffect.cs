/*
 * Turns the parts of an effect into pictures by recalculating them from the effect's age. Each
 * frame advances the age, empties the list of pieces and lets the method for each part's way add
 * the pieces visible at that moment. Every piece carries a sorting order, for which a drawable
 * layer is made on first need; the layers later call back into Draw, which paints only the pieces
 * of their order. Once the age passes the end of the longest part, the object is destroyed.
 */
using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Plays an effect of the table "Effect/score". What it shows depends only on the
/// time, so it looks the same at any speed. After its last piece it is destroyed.
/// </summary>
public sealed class ScoredEffect : Behaviour
{
    readonly List<EffectPiece> pieces = [];
    /// <summary>
    /// By sorting order. Layers stay when their pieces are gone and are used again when pieces
    /// return to that order.
    /// </summary>
    readonly Dictionary<int, EffectLayer> layers = [];
    EffectPart[] parts = [];
    float end;
    double age;

    /// <summary>The parts to play; empty hides the effect.</summary>
    public EffectPart[] Parts
    {
        get => parts;
        // The age isn't reset here, so parts set later join at the present age.
        set => (parts, end) = (value, value.Length == 0 ? 0 : value.Max(part => part.End));
    }

    /// <summary>The time after which no new particles appear.</summary>
    public float Seconds { get; set; } = float.MaxValue;

    /// <summary>The factor for the speed of the effect.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Whether the effect points to the left.</summary>
    public bool IsMirrored { get; set; }

    /// <summary>The height of the object above the ground, in design units.</summary>
    public float Height { get; set; }

    /// <summary>The country whose colours the flags have.</summary>
    public long Country { get; set; } = 1;

    internal void Draw(Canvas canvas, int layer)
    {
        // Within a layer, pieces are painted in the order they were added, so later parts cover
        // earlier ones.
        foreach (var piece in pieces)
        {
            if (piece.Layer != layer)
                continue;
            canvas.Save();
            // Places are in design units, so the scale to world units has to come last.
            canvas.Transform(piece.Place * Matrix3x2.CreateScale(CSCameraManager.WorldUnit));
            canvas.Picture(piece.Picture, piece.Source, piece.Target, piece.Colour, piece.Blend);
            canvas.Restore();
        }
    }

    protected override void OnFrame()
    {
        var before = age;
        age += Game.Current.Time.Delta * Speed;
        pieces.Clear();
        foreach (var part in parts)
        {
            var now = (float)age - part.At;
            if (now < 0)
                continue;
            switch (part.Way)
            {
                case EffectWay.Sound:
                    // Plays in the frame in which the age passes the part's time: for 0.5, when it
                    // goes from 0.49 to 0.51, but not in the next frame, which begins at 0.51.
                    if (before <= part.At)
                        CSSoundController.Instance.AddAudioSource(null, part.Picture);
                    break;
                case EffectWay.Light:
                    ShowLight(part, now);
                    break;
                case EffectWay.Frames:
                    ShowFrames(part, now);
                    break;
                case EffectWay.Missiles:
                    ShowMissiles(part, now);
                    break;
                case EffectWay.Particles:
                    ShowParticles(part, now);
                    break;
            }
        }
        if (age > end)
            Owner.Destroy();
    }

    void ShowLight(EffectPart part, float now)
    {
        const float Flat = 0.34f;
        const float Below = 20;
        if (now >= part.Till || Picture(part.Picture) is not { } glow)
            return;
        // Rises within 0.1 seconds and falls in the last 0.3. With an end at 2, the strength is a
        // half at 0.05 and again at 1.85. A light needs an end, as it is read here without a
        // check.
        var strength = Math.Min(1, Math.Min(now / 0.1f, (part.Till!.Value - now) / 0.3f));
        // Half the width and height: a size of 100 gives a glow 200 wide and 68 high.
        var size = new Vector2(part.Size.X, part.Size.X * Flat);
        pieces.Add(new EffectPiece(glow, Whole(glow), new Rect(-size, size * 2), Place(new Vector2(0, -Below), 1, 0),
            part.Colour.WithAlpha(strength * 0.6f), Blend.Over, LayerOf(EffectLayer.Light)));
    }

    void ShowFrames(EffectPart part, float now)
    {
        if (SheetOf(part.Picture) is not { } sheet)
            return;
        var (animation, count) = (sheet.Animations[0], sheet.Animations[0].Frames.Length);
        var isEndless = animation.Loops == 0;
        foreach (var (at, size, late) in part.Places)
        {
            var since = now - late;
            // Animations that hide at their end finish piece by piece, each after its own delay.
            // Others stop together at the part's end, or stay if it has none.
            if (since < 0 || (animation.End == AnimationEnd.Hide ? since >= animation.Seconds : now >= part.Till))
                continue;
            var frame = (int)(since * animation.FramesPerSecond);
            // At 10 frames per second, 1.05 seconds give frame 10. Of 8 frames, an endless
            // animation then shows frame 2, and any other holds frame 7.
            frame = isEndless ? frame % count : Math.Min(frame, count - 1);
            // Endless pieces grow from 0.35 to full size in about 0.1 seconds, and shrink in the
            // last 0.2. Others keep their size and fade instead.
            var coming = isEndless ? Math.Min(1, 0.35f + since / 0.15f) : 1;
            var going = animation.End == AnimationEnd.Hide || part.Till is not { } till ? 1 : Math.Min(1, (till - now) / 0.2f);
            Add(part, sheet, frame, at, size * coming * (isEndless ? going : 1), 0, part.Colour.WithAlpha(isEndless ? 1 : going));
        }
    }

    void ShowMissiles(EffectPart part, float now)
    {
        if (Picture(part.Picture) is not { } picture)
            return;
        foreach (var (at, size, late) in part.Places)
        {
            // The share of the flight that is done; the part's end serves as the flight time of
            // each missile. At 0 it is at the start offset, at 1 it would be in its place, where
            // it is no longer shown.
            var way = (now - late) / part.Till!.Value;
            if (way is >= 0 and < 1)
                Add(part, picture, at + part.Start * (1 - way), part.Size.X * size, Pointing(-part.Start), part.Colour);
        }
    }

    void ShowParticles(EffectPart part, float now)
    {
        var sheet = SheetOf(part.Picture);
        var picture = sheet?.Texture ?? Picture(part.Picture);
        if (picture is null)
            return;
        for (var i = 0; i < part.Count; i++)
        {
            var since = part.Rate > 0 ? now - i / part.Rate : now;
            // Later particles appear later still, so none of them can be visible either. The age
            // less the time since is the moment of appearance, so particles that appeared before
            // the limit live on.
            if (since < 0 || age - since >= Seconds)
                break;
            var chances = part.ChancesOf(i);
            // Lives differ by up to 30 percent, so a dead particle doesn't mean that the next is
            // dead too. The part's end allows for the same 1.3; change both together.
            var life = part.Life * (1 + 0.3f * chances[0]);
            if (since >= life)
                continue;
            var angle = float.DegreesToRadians(part.Direction + part.Spread * chances[1]);
            var speed = part.Speed * (1 + (part.PointsItsWay ? 0.06f : 0.3f) * chances[2]);
            var velocity = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * speed;
            var passed = since / life;
            var size = (part.Size.X + (part.Size.Y - part.Size.X) * passed) * (1 + 0.2f * chances[3]);
            // The position follows directly from the time, with the same random values each frame,
            // so no particle needs stored state.
            var at = part.Middle + part.Area * new Vector2(chances[4], chances[5]) / 2 + velocity * since + part.Gravity * since * since / 2;
            var turn = part.PointsItsWay ? Pointing(velocity + part.Gravity * since)
                : part.Spin == 0 ? 0 : float.DegreesToRadians(part.Spin * since + 360 * chances[6]);
            var colour = part.Colour.WithAlpha(1 + (part.EndOpacity - 1) * passed);
            if (sheet is null)
            {
                Add(part, picture, at, size, turn, colour);
                continue;
            }
            var (figure, first) = (sheet.Animations[0], sheet.Animations[0].Frames[0]);
            // This overload takes a scale, not a length. Measuring the first frame for all frames
            // keeps the scale steady when frames differ in size.
            Add(part, sheet, FrameOf(figure, passed, Math.Abs(chances[6])), at, size / Math.Max(first.Width, first.Height), turn, colour);
        }
    }

    /// <summary>The frame of a particle. An animation lasts for its life, an endless one plays twice. At 0 frames per second it is a random frame.</summary>
    static int FrameOf(SpriteAnimation animation, float passed, float chance)
    {
        var count = animation.Frames.Length;
        // The 0.01 keeps the index in range when the share is 1: of 8 frames, 7.99 becomes 7. An
        // endless one at 0.75 gives 12, which wraps to 4.
        return animation.Loops == 0 ? (int)(passed * 2 * count) % count : (int)((animation.FramesPerSecond == 0 ? chance : passed) * (count - 0.01f));
    }

    void Add(EffectPart part, SpriteSheet sheet, int frame, Vector2 at, float size, float turn, Color colour)
    {
        var source = sheet.Animations[0].Frames[frame];
        // The negative width flips the picture itself, while Place only mirrors its position.
        var place = Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateScale(IsMirrored ? -size : size, size) * Place(at, 1, 0);
        pieces.Add(new EffectPiece(sheet.Texture, source, new Rect(-sheet.Foot, source.Size), place, colour, Blend.Over, LayerOf(part, at)));
    }

    void Add(EffectPart part, Texture picture, Vector2 at, float longerSide, float turn, Color colour)
    {
        var size = new Vector2(picture.Width, picture.Height);
        pieces.Add(new EffectPiece(picture, Whole(picture), new Rect(-size / 2, size), Place(at, longerSide / Math.Max(size.X, size.Y), turn),
            colour, Blend.Over, LayerOf(part, at)));
    }

    /// <summary>
    /// Up is positive in the table but negative on the canvas. With a height of 50, a place at 30
    /// forward and 10 up becomes (30, 40), or (-30, 40) when mirrored.
    /// </summary>
    Matrix3x2 Place(Vector2 at, float scale, float turn) =>
        Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(IsMirrored ? -at.X : at.X, Height - at.Y);

    /// <summary>The angle for a picture that points in this direction. The pictures are drawn pointing to the left.</summary>
    float Pointing(Vector2 way) => MathF.Atan2(-way.Y, IsMirrored ? -way.X : way.X) + MathF.PI;

    /// <summary>
    /// Ground pieces are sorted by their world y, on the same scale as the feet of figures. Heights
    /// in bands of 2 world units share a layer, which limits the number of drawables.
    /// </summary>
    int LayerOf(EffectPart part, Vector2 at) => LayerOf(part.Depth switch
    {
        EffectDepth.Sky => EffectLayer.Sky,
        EffectDepth.Front => EffectLayer.Front,
        _ => EffectLayer.Over(Owner.WorldPosition.Y + (at.Y - Height) * CSCameraManager.WorldUnit * Owner.WorldScale.Y),
    });

    /// <summary>
    /// Pieces must get their order here, because without a layer of that order they would never be
    /// drawn.
    /// </summary>
    int LayerOf(int order)
    {
        if (!layers.ContainsKey(order))
            layers[order] = Owner.Add(new EffectLayer { Effect = this, SortingOrder = order });
        return order;
    }

    /// <summary>
    /// If there is no sheet of the plain name, the country's is tried, such as "name-1" for country
    /// 1.
    /// </summary>
    SpriteSheet? SheetOf(string picture) => SpriteSheets.Instance.Find(picture) ?? SpriteSheets.Instance.Find($"{picture}-{Country}");

    static Texture? Picture(string picture) => Game.Current.Assets.Texture("Img/" + picture);

    static Rect Whole(Texture picture) => new(0, 0, picture.Width, picture.Height);

    readonly record struct EffectPiece(Texture Picture, Rect Source, Rect Target, Matrix3x2 Place, Color Colour, Blend Blend, int Layer);
}
