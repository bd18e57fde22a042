namespace Larkon.Client;

/// <summary>The current position and the destination of a troop on a dungeon's map.</summary>
public class MovePosition
{
    public short CurPosX { get; set; }

    public short CurPosY { get; set; }

    public short DesPosX { get; set; }

    public short DesPosY { get; set; }

    public void SetZero() => CurPosX = CurPosY = DesPosX = DesPosY = 0;

    /// <summary>Moves one step, rounded down to whole units.</summary>
    /// <param name="disPosX">The distance to the destination. Only its sign is used; 0 counts as negative.</param>
    public void SetCurPosX(float disPosX, float distanceX) => CurPosX = Step(CurPosX, disPosX, distanceX);

    /// <inheritdoc cref="SetCurPosX"/>
    public void SetCurPosY(float disPosY, float distanceY) => CurPosY = Step(CurPosY, disPosY, distanceY);

    static short Step(short from, float direction, float distance) => unchecked((short)(from + (int)(direction > 0 ? distance : -distance)));
}

/// <summary>A movement as the server sends it.</summary>
public sealed class MoveInfo : MovePosition
{
    public short Size { get; set; }

    /// <summary>In map units per second.</summary>
    public short Speed { get; set; }

    public DateTime StartTime { get; set; }
}

/// <summary>The position where the client draws the troop.</summary>
public sealed class MoveInfo_Client : MovePosition
{
    /// <summary>Whether the position was set.</summary>
    public bool IsInit { get; set; }

    public void Init()
    {
        SetZero();
        IsInit = false;
    }
}
