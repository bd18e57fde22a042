namespace Larkon.Client;

/// <summary>Where a troop on a dungeon's map is, and where it goes.</summary>
public class MovePosition
{
    public short CurPosX { get; set; }

    public short CurPosY { get; set; }

    public short DesPosX { get; set; }

    public short DesPosY { get; set; }

    public void SetZero() => CurPosX = CurPosY = DesPosX = DesPosY = 0;

    /// <summary>Goes a step, cut to whole units.</summary>
    /// <param name="disPosX">How far the destination is; only its sign counts, and none counts as behind.</param>
    public void SetCurPosX(float disPosX, float distanceX) => CurPosX = Step(CurPosX, disPosX, distanceX);

    /// <inheritdoc cref="SetCurPosX"/>
    public void SetCurPosY(float disPosY, float distanceY) => CurPosY = Step(CurPosY, disPosY, distanceY);

    static short Step(short from, float way, float distance) => unchecked((short)(from + (int)(way > 0 ? distance : -distance)));
}

/// <summary>A move as the server tells it.</summary>
public sealed class MoveInfo : MovePosition
{
    public short Size { get; set; }

    /// <summary>Map units in a second.</summary>
    public short Speed { get; set; }

    /// <summary>When the move began.</summary>
    public DateTime StartTime { get; set; }
}

/// <summary>The place at which the client draws the troop.</summary>
public sealed class MoveInfo_Client : MovePosition
{
    /// <summary>Whether it has a place yet.</summary>
    public bool IsInit { get; set; }

    public void Init()
    {
        SetZero();
        IsInit = false;
    }
}
