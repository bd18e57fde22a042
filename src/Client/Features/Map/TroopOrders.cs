using System.Numerics;

namespace Larkon.Client;

/// <summary>Where the player sends his troop. Of several clicks in a row the server hears the last.</summary>
public sealed class TroopOrders : IAccountState
{
    const double ClickPause = 0.15;
    const double MarkSeconds = 0.8;
    const int MapEdge = 15;
    const float BeforeTroops = -4;

    public static TroopOrders Instance => Singleton<TroopOrders>.Instance;

    /// <summary>Whether an order waits to be sent.</summary>
    bool IsReservedReqMove { get; set; }

    /// <summary>The wanted place as the server counts it: in points of the design from the upper left corner, save in the mine.</summary>
    public (int X, int Y) Destination { get; private set; }

    /// <summary>Goes towards a target, and marks it. False when that lies at the very edge of the map.</summary>
    /// <param name="target">Where it is seen in the world.</param>
    public bool OnRequestMoveInDungeon(int desX, int desY, Vector2 target)
    {
        var screens = CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House ? 2 : 1;
        if (CSPlayer.Instance.CurBGMapState != BGMapState.BGMapS_Jewel_Dungeon
            && !(IsInside(desX, MainScreenController.DefaultXResolution) && IsInside(desY, MainScreenController.DefaultYResolution)))
            return false;
        Reserve((desX, desY));
        Mark(target - new Vector2(0, 6), "Utils/Cursor_01");
        return true;

        bool IsInside(int goal, int screen) => goal >= MapEdge && goal <= screens * screen - MapEdge;
    }

    /// <summary>The way to a place in the world is free.</summary>
    public void OnRightClickedInDungeon(Vector2 target)
    {
        if (PointAt(target) is var wanted && wanted == Destination && IsReservedReqMove)
            return;
        Mark(target, "Utils/Cursor_01");
        CSLocalMapViewController.Instance.StopTryAttack();
        Reserve(wanted);
    }

    /// <summary>The way is barred.</summary>
    /// <param name="wanted">Where the player has clicked.</param>
    /// <param name="target">The place in the world where the way ends.</param>
    public void OnRightClickedInDungeon2(Vector2 wanted, Vector2 target, bool isReqeustMove)
    {
        Mark(wanted, "Utils/Cursor_01/Missing_01");
        if (!isReqeustMove)
            return;
        CSLocalMapViewController.Instance.StopTryAttack();
        Reserve(PointAt(target));
    }

    static (int, int) PointAt(Vector2 place)
    {
        var point = CSLocalMapViewController.ForServer(new Vector3(place, 0));
        return ((int)point.X, (int)point.Y);
    }

    void Reserve((int, int) place)
    {
        if (GuildManager.Instance.IsStartRobAniGAgit)
            GuildManager.Instance.StopRobAniGAgit();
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

    static void Mark(Vector2 place, string sprite)
    {
        if (SpriteFactory.Instance.AllocSprite(sprite) is not { } mark)
            return;
        mark.WorldPosition = new Vector3(place, BeforeTroops);
        mark.Destroy(MarkSeconds);
    }
}
