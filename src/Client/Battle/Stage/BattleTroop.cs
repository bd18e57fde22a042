using System.Numerics;
using static Larkon.Client.CSBattleObjectMgr;

namespace Larkon.Client;

/// <summary>A commander on the stage, with the soldiers who still stand. They play the same animations, each slightly later or earlier.</summary>
public sealed class BattleTroop : Behaviour
{
    /// <summary>The size of the box for which the sprites are drawn.</summary>
    const float FigureBox = 180;

    /// <summary>The offset of a commander's feet from the middle of his box.</summary>
    static readonly Vector2 Feet = new(-10, -44.4f);

    /// <summary>The length of the effect for fallen soldiers, in seconds. <see cref="FadeSeconds"/> is the time in which they fade at its end.</summary>
    const double RemainsSeconds = 1.3;
    const double FadeSeconds = 0.3;

    /// <summary>Seconds before the first soldier falls: the weapons must have arrived.</summary>
    const double FirstFallDelay = 0.2;

    readonly List<Figure> soldiers = [];
    Figure commander = null!;
    Routine? leaving;
    Routine? arriving;
    Tween? movement;

    /// <summary>A member of the troop. The commander has the index 0.</summary>
    sealed record Figure(Sprite Sprite, int Index)
    {
        public SceneObject Owner => Sprite.Owner;

        public bool IsStanding { get; set; }
    }

    /// <summary>The number of soldiers in a complete troop.</summary>
    public int Slots => soldiers.Count;

    /// <summary>The number of soldiers who still stand.</summary>
    public int ChildSoldiers { get; private set; }

    public PositionType Position { get; private set; }

    /// <summary>The country whose colours the troop wears.</summary>
    long Country { get; init; }

    /// <summary>Whether the troop has been sent off the stage, but is still visible for a moment.</summary>
    public bool IsLeaving => leaving is { IsRunning: true };

    public bool LooksRight => IsLeftTeamPosition(Position);

    /// <summary>The sprite sheets of the troop, and the scales at which they are drawn.</summary>
    public IEnumerable<(SpriteSheet Sheet, float Unit)> Sheets
    {
        get
        {
            const float largestSoldier = 320;
            yield return (commander.Sprite.Sheet!, 2 * CSCameraManager.WorldUnit);
            if (soldiers.Count > 0)
                yield return (soldiers[0].Sprite.Sheet!, largestSoldier / FigureBox * CSCameraManager.WorldUnit);
        }
    }

    /// <summary>Creates a hidden troop.</summary>
    /// <param name="soldier">The sprite of the soldiers; null for a commander without soldiers.</param>
    /// <param name="kind">The kind of troops, a row of "Mos".</param>
    public static BattleTroop? Make(SceneObject parent, long cmd_id, string sprite, string? soldier, long kind, long country)
    {
        if (SpriteFactory.Instance.AllocSprite(sprite, country) is not { } made)
            return null;
        made.Name = SpritePositionInfoMgr.GetKeyName(0, cmd_id);
        made.SetParent(parent);
        var troop = made.Add(new BattleTroop { Country = country, commander = new Figure(made.Get<Sprite>()!, 0) });
        for (var index = 1; index < SpritePositionInfoMgr.MOSBattleObjectCount && soldier != null; index++)
        {
            if (!BattleView.IsMakingSoldiers(index, kind))
                continue;
            if (CSManagedSpriteMgr.Instance.MakeSpriteUsingMG(soldier, country) is not { } one)
                break;
            one.Name = SpritePositionInfoMgr.GetKeyName(index, cmd_id);
            one.SetParent(made);
            troop.soldiers.Add(new Figure(one.Get<Sprite>()!, index));
        }
        made.ActiveSelf = false;
        return troop;
    }

    /// <summary>Shows the troop in its place.</summary>
    /// <param name="standing">The number of soldiers.</param>
    public void Stand(PositionType position, int standing)
    {
        (Position, ChildSoldiers) = (position, standing);
        StopRoutines(nameof(Fall));
        Stay();
        movement?.Cancel();
        foreach (var remains in Owner.Children.Where(child => child.Get<ScoredEffect>() != null).ToArray())
            remains.Destroy();
        Owner.ActiveSelf = true;
        var middle = SpritePositionInfoMgr.GetSpritePositionInfo(0, position).Place;
        commander.Sprite.Offset = new Vector2(LooksRight ? Feet.X : -Feet.X, Feet.Y);
        Place(commander, middle, isStanding: true);
        for (var i = 0; i < soldiers.Count; i++)
            Place(soldiers[i], middle, i < standing);
        Turn(isBack: false);
        Play("Stand_01");
    }

    /// <summary>Removes the troop from the stage after some seconds, unless <see cref="Stay"/> is called before.</summary>
    public void Leave(double delay)
    {
        Stay();
        if (delay > 0)
            leaving = Run(Leaving(delay));
        else
            Owner.ActiveSelf = false;
    }

    public void Stay() => leaving?.Stop();

    /// <summary>Plays an animation for all who stand. If a sprite has a separate version for battles, that is played.</summary>
    public void Play(string animation)
    {
        arriving?.Stop();
        var pace = CSBattleObjectMgr.Instance.BattleAccParameter;
        foreach (var figure in Everybody())
        {
            figure.Sprite.Speed = 1 / pace;
            var late = figure.Index * 7 % 5 * 0.025 * pace;
            if (!figure.Sprite.Play("battle/" + animation, late))
                figure.Sprite.Play(animation, late);
        }
    }

    /// <summary>Moves the troop to another place. Any earlier movement ends.</summary>
    public void MoveTo(Vector3 place, double seconds, string ease)
    {
        movement?.Cancel();
        movement = Owner.MoveTo(place, seconds, ease);
    }

    /// <summary>Moves the troop from somewhere else to its place. It runs, unless another animation is played meanwhile.</summary>
    public void Arrive(Vector3 from, Vector3 place, double seconds)
    {
        if (from == place)
        {
            Turn(isBack: false);
            Owner.LocalPosition = place;
            Play("Stand_01");
            return;
        }
        MoveIn(from, place, seconds, "easeOutExpo", seconds / 2);
    }

    /// <summary>Moves the troop onto the stage at an even speed.</summary>
    public void March(Vector3 from, Vector3 place, double seconds) => MoveIn(from, place, seconds, "easeOutQuad", seconds * 0.9);

    /// <summary>Turns everybody away from the enemy, or back.</summary>
    public void Turn(bool isBack)
    {
        foreach (var figure in Everybody())
            figure.Sprite.IsMirrored = LooksRight != isBack;
    }

    /// <summary>Lets soldiers fall one after the other, beginning at the back, until only this many stand, and then the commander.</summary>
    /// <param name="last">When the last one falls, in seconds at normal speed.</param>
    /// <param name="end">When all of them have disappeared.</param>
    public void Fall(int standing, bool commanderToo, double last, double end)
    {
        var count = ChildSoldiers - standing;
        for (var i = 1; i <= count; i++)
            Run(Falling(soldiers[ChildSoldiers - i], double.Lerp(FirstFallDelay, last, (double)i / count), end), nameof(Fall));
        ChildSoldiers = Math.Min(ChildSoldiers, standing);
        if (commanderToo)
            Run(Falling(commander, last, end), nameof(Fall));
    }

    /// <summary>Lets soldiers return until this many stand.</summary>
    public void Rise(int standing)
    {
        const double seconds = 0.4;
        var middle = SpritePositionInfoMgr.GetSpritePositionInfo(0, Position).Place;
        for (; ChildSoldiers < standing; ChildSoldiers++)
        {
            var sprite = soldiers[ChildSoldiers].Sprite;
            Place(soldiers[ChildSoldiers], middle, isStanding: true);
            sprite.IsMirrored = LooksRight;
            sprite.Play("Stand_01");
            sprite.Owner.Tween(0f, 1f, seconds, part => sprite.Color = Color.White.WithAlpha(part), "linear");
        }
    }

    void MoveIn(Vector3 from, Vector3 place, double seconds, string ease, double runsFor)
    {
        Owner.LocalPosition = from;
        Turn(isBack: false);
        MoveTo(place, seconds, ease);
        Play("Move_01");
        arriving = Run(Arriving(runsFor));
    }

    IEnumerable<Figure> Everybody() => soldiers.Prepend(commander).Where(figure => figure.IsStanding);

    IEnumerable<Wait> Arriving(double seconds)
    {
        yield return Wait.Seconds(seconds);
        Play("Stand_01");
    }

    IEnumerable<Wait> Leaving(double delay)
    {
        yield return Wait.Seconds(delay);
        Owner.ActiveSelf = false;
    }

    IEnumerable<Wait> Falling(Figure figure, double start, double end)
    {
        var pace = CSBattleObjectMgr.Instance.BattleAccParameter;
        var (sprite, lies) = (figure.Sprite, (end - start) * pace);
        yield return Wait.Seconds(start * pace);
        figure.IsStanding = false;
        sprite.Play("Dead_01");
        var remains = EffectFactory.Instance.Make(figure.Index == 0 ? "CompulsoryEffect/Dead/Dead_02" : "CompulsoryEffect/Dead/Dead_01", Owner);
        if (remains?.Get<ScoredEffect>() is { } effect)
        {
            remains.WorldPosition = figure.Owner.WorldPosition + new Vector3(sprite.Offset, 0);
            remains.LocalScale = new Vector3(sprite.Unit / CSCameraManager.WorldUnit);
            (effect.IsMirrored, effect.Speed, effect.Country) = (!LooksRight, (float)(RemainsSeconds / lies), Country);
        }
        figure.Owner.Tween(1f, 0f, FadeSeconds * pace, rest => sprite.Color = Color.White.WithAlpha(rest), "linear", lies - FadeSeconds * pace,
            () => sprite.IsShown = false);
    }

    /// <summary>Puts a figure in its place, and ends all that was happening to it.</summary>
    void Place(Figure figure, Vector2 middle, bool isStanding)
    {
        var (place, size) = SpritePositionInfoMgr.GetSpritePositionInfo(figure.Index, Position);
        var sprite = figure.Sprite;
        figure.IsStanding = isStanding;
        if (figure != commander)
            figure.Owner.ActiveSelf = isStanding;
        figure.Owner.CancelTweens();
        figure.Owner.LocalPosition = new Vector3(figure.Index == 0 ? place : place - middle, 0);
        sprite.Unit = size / FigureBox * CSCameraManager.WorldUnit;
        sprite.SortingOrder = EffectLayer.Order(place.Y + sprite.Offset.Y);
        (sprite.Color, sprite.IsShown) = (Color.White, true);
    }
}
