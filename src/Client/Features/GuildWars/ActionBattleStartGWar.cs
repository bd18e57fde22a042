using System.Numerics;
using static Larkon.Client.KXDirection;

namespace Larkon.Client;

/// <summary>Moves a guild's banner in from its side of the screen before a match, and out again. The sign that belongs to it is removed with it.</summary>
public sealed class ActionBattleStartGWar : KXWindowAction
{
    CS3DImage? sign;

    /// <summary>LEFT or RIGHT.</summary>
    static KXDirection GetContainTypeReq_Horizontal(KXDirection type) => type.HasFlag(LEFT) ? LEFT : RIGHT;

    /// <summary>TOP, MIDDLE or BOTTOM.</summary>
    public static KXDirection GetContainTypeReq_Vertical(KXDirection type) => type.HasFlag(TOP) ? TOP : type.HasFlag(MIDDLE) ? MIDDLE : BOTTOM;

    public void Move(KXDirection type, CS3DImage? obj_Img)
    {
        sign = obj_Img;
        var y = GetContainTypeReq_Vertical(type) switch { TOP => 122, MIDDLE => 240, _ => 414 };
        var (outside, inside) = GetContainTypeReq_Horizontal(type) == LEFT ? (-500, 26) : (1146, 666);
        (StartPosition, TargetPosition, EndPosition) = (new(outside, y), new Vector2(inside, y), new(outside, y));
        (Duration, MoveType) = (0.4f, "easeInSine");
        WaitAtStart();
    }

    public override bool Delays()
    {
        MoveType = "easeOutExpo";
        return base.Delays();
    }

    protected override void OnDestroyed()
    {
        if (sign.Exists())
            sign.Owner.Destroy();
    }
}
