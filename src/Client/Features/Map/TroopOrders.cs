using System.Numerics;

namespace Larkon.Client;

/// <summary>Sends the player's troop to a place on the map. Of several quick clicks, the server receives only the last one.</summary>
public sealed class TroopOrders : IAccountState
{
    const double ClickPause = 0.15;
    const double MarkSeconds = 0.8;
    const int MapEdge = 15;
    const float BeforeTroops = -4;

    public static TroopOrders Instance => Singleton<TroopOrders>.Instance;

    /// <summary>Whether an order waits to be sent.</summary>
    bool IsReservedReqMove { get; set; }

    /// <summary>The destination as the server counts it: in design units from the upper left corner, or in world units in the mine.</summary>
    (int X, int Y) Destination { get; set; }

    /// <summary>Sends the troop to a target, and marks it. Returns false if the target is too close to the edge of the map.</summary>
    /// <param name="target">The position of the target in the world.</param>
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

    /// <summary>Sends the troop to a position in the world. No wall is in the way.</summary>
    public void OnRightClickedInDungeon(Vector2 target)
    {
        if (PointAt(target) is var wanted && wanted == Destination && IsReservedReqMove)
            return;
        Mark(target, "Utils/Cursor_01");
        CSLocalMapViewController.Instance.StopTryAttack();
        Reserve(wanted);
    }

    /// <summary>Marks a place that can't be reached, and sends the troop as far as possible.</summary>
    /// <param name="wanted">The position that was clicked.</param>
    /// <param name="target">The position where the way ends.</param>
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
