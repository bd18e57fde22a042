using System.Numerics;

namespace Larkon.Client;

/// <summary>Where the player sends his troop. Of several clicks in a row the server hears the last.</summary>
public sealed partial class CSPlayer
{
    const double ClickPause = 0.15;
    const double MarkSeconds = 0.8;
    const int MapEdge = 15;
    const float BeforeTroops = -2;

    /// <summary>Whether an order waits to be sent.</summary>
    public bool IsReservedReqMove { get; private set; }

    /// <summary>The wanted place in points of the design, counted from the upper left corner.</summary>
    public (int X, int Y) Destination { get; private set; }

    /// <summary>Goes towards a target. False when that lies at the very edge of the map.</summary>
    public bool OnRequestMoveInDungeon(int desX, int desY)
    {
        if (desX < MapEdge || desX > MainScreenController.DefaultXResolution - MapEdge || desY < MapEdge || desY > MainScreenController.DefaultYResolution - MapEdge)
            return false;
        Reserve((desX, desY));
        return true;
    }

    /// <summary>The way to a point of the screen is free.</summary>
    public void OnRightClickedInDungeon(Vector2 point)
    {
        var place = MainScreenController.Instance.GetDefaultResolutionPoint(point);
        if (((int)place.X, (int)place.Y) is var wanted && wanted == Destination && IsReservedReqMove)
            return;
        Mark(point, "Utils/Cursor_01");
        CSLocalMapViewController.Instance.StopTryAttack();
        Reserve(wanted);
    }

    /// <summary>The way is barred.</summary>
    /// <param name="target">The place in the world where it ends.</param>
    public void OnRightClickedInDungeon2(Vector2 point, Vector2 target, bool isReqeustMove)
    {
        Mark(point, "Utils/Cursor_01/Missing_01");
        if (!isReqeustMove)
            return;
        CSLocalMapViewController.Instance.StopTryAttack();
        var end = CSLocalMapViewController.PointOf(new Vector3(target, 0));
        Reserve(((int)end.X, (int)end.Y));
    }

    void Reserve((int, int) place)
    {
        Destination = place;
        if (IsReservedReqMove)
            return;
        IsReservedReqMove = true;
        KXTimer.ReserveFunctions(ClickPause, "RequestMove");
    }

    [DelayedCall("RequestMove")]
    void RequestMove()
    {
        if (!IsReservedReqMove)
            return;
        IsReservedReqMove = false;
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_MOVE_PAR2, Destination.X, Destination.Y);
    }

    static void Mark(Vector2 point, string sprite)
    {
        if (SpriteFactory.Instance.AllocSprite(sprite) is not { } mark)
            return;
        CSCameraManager.Instance.SetMouseGOPixelToWorldPos(mark, point.X, Game.Current.Screen.Y - point.Y, BeforeTroops);
        mark.Destroy(MarkSeconds);
    }
}
