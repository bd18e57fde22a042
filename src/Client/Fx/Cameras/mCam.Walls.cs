using System.Numerics;

namespace Larkon.Client;

/// <summary>Handles orders to move on a dungeon's map, and the walls that block the way.</summary>
public sealed partial class mCam
{
    const float ShortestStep = 4;
    const float WallDistance = 10;

    /// <summary>Whether there is a wall between two places.</summary>
    public static bool IsLineCollistionDetection(Vector3 src, Vector3 des) => Game.Current.Scenery.LineCast(Flat(src), Flat(des)) != null;

    /// <summary>Sends the player's troop to a point of the screen, or as close to it as the walls allow.</summary>
    public void OnMouseRightClickedInDungeon(Vector2 point)
    {
        if (!CSBackGroundViewController.Instance.IsMovableMapState || CSCameraManager.Instance.MainCamera is not { } camera
            || CSLocalMapViewController.GetInDunObject(DungeonManager.Instance.GetPlayerDunTroopsObject()) is not { } own)
            return;
        MineTouch.DeselectBuildObj();
        var target = Flat(camera.ScreenToWorld(point));
        var (here, wanted) = (Flat(own.Owner.WorldPosition), target);
        // A troop that already stands at the wall gets an ordinary order, which leads it around, unless the target is inside a wall.
        if (IsLineCollistionDetection2(here, ref target, out var isReqeustMove)
            && (isReqeustMove || Vector2.Distance(here, wanted) < ShortestStep || Game.Current.Scenery.LineCast(wanted, wanted) != null))
            TroopOrders.Instance.OnRightClickedInDungeon2(wanted, target, isReqeustMove);
        else
            TroopOrders.Instance.OnRightClickedInDungeon(wanted);
    }

    /// <summary>Whether a way is blocked by a wall, or too short to move.</summary>
    /// <param name="des">Changed to the last place before the wall.</param>
    /// <param name="isReqeustMove">Whether the troop should move there.</param>
    public static bool IsLineCollistionDetection2(Vector2 src, ref Vector2 des, out bool isReqeustMove)
    {
        isReqeustMove = false;
        if (Vector2.Distance(src, des) < ShortestStep)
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
        else if (distance <= WallDistance)
            return true;
        else
            des = src + Vector2.Normalize(des - src) * (distance - 1);
        isReqeustMove = true;
        return true;
    }

    /// <summary>The place in whose direction a troop leaves a wall that it has got into.</summary>
    static Vector2 WayOut(Vector2 src) => DungeonManager.Instance.GetDefaultDungeonType() switch
    {
        DUNGEON_TYPE.DUNGEON_TYPE_GWAR => new(src.X < 0 ? -100 : 100, -40),
        DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT => new(160, -100),
        _ => new(-100, -50),
    };

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
