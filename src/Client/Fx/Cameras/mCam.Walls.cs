using System.Numerics;

namespace Larkon.Client;

/// <summary>Orders to walk on a dungeon's map, and the walls that end them.</summary>
public sealed partial class mCam
{
    const float NoStep = 4;
    const float NearWall = 10;

    /// <summary>Whether a wall stands between two places.</summary>
    public static bool IsLineCollistionDetection(Vector3 src, Vector3 des) => Game.Current.Scenery.LineCast(Flat(src), Flat(des)) != null;

    /// <summary>Sends the player's troop to a point of the screen, or as near as the walls let it come.</summary>
    public void OnMouseRightClickedInDungeon(Vector2 point)
    {
        if (!CSBackGroundViewController.Instance.IsMovableMapState || CSCameraManager.Instance.MainCamera is not { } camera
            || CSLocalMapViewController.GetInDunObject(DungeonManager.Instance.GetPlayerDunTroopsObject()) is not { } own)
            return;
        MineTouch.DeselectBuildObj();
        var target = Flat(camera.ScreenToWorld(point));
        var (here, wanted) = (Flat(own.Owner.WorldPosition), target);
        // Whoever stands at a wall already is led around it, if there is a place to stand behind it.
        if (IsLineCollistionDetection2(here, ref target, out var isReqeustMove)
            && (isReqeustMove || Vector2.Distance(here, wanted) < NoStep || Game.Current.Scenery.LineCast(wanted, wanted) != null))
            TroopOrders.Instance.OnRightClickedInDungeon2(wanted, target, isReqeustMove);
        else
            TroopOrders.Instance.OnRightClickedInDungeon(wanted);
    }

    /// <summary>Whether a way is barred, or too short to go.</summary>
    /// <param name="des">Becomes the last place before the wall.</param>
    /// <param name="isReqeustMove">Whether it is worth while to go there.</param>
    public static bool IsLineCollistionDetection2(Vector2 src, ref Vector2 des, out bool isReqeustMove)
    {
        isReqeustMove = false;
        if (Vector2.Distance(src, des) < NoStep)
            return true;
        var scenery = Game.Current.Scenery;
        if (scenery.LineCast(src, des) is not { } distance)
            return false;
        if (distance == 0)
        {
            var way = Vector2.Normalize(WayOut(src) - src);
            for (var step = 10; step <= 40; step += 10)
            {
                des = src + way * step;
                if (scenery.LineCast(des, des) is null)
                    break;
            }
        }
        else if (distance <= NearWall)
            return true;
        else
            des = src + Vector2.Normalize(des - src) * (distance - 1);
        isReqeustMove = true;
        return true;
    }

    /// <summary>Towards which place somebody comes out who has got into a wall.</summary>
    static Vector2 WayOut(Vector2 src) => DungeonManager.Instance.GetDefaultDungeonType() switch
    {
        DUNGEON_TYPE.DUNGEON_TYPE_GWAR => new(src.X < 0 ? -100 : 100, -40),
        DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT => new(160, -100),
        _ => new(-100, -50),
    };

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
