using System.Numerics;
using static Larkon.Client.CSLocalMapViewController;

namespace Larkon.Client;

/// <summary>The distances between troops, and which can be attacked. They are measured between the objects on the screen.</summary>
static class TroopsInReach
{
    static int RangeOfSearch => IsGuildWar ? 100 : 150;

    /// <summary>The largest x at which a troop is visible, in design units. The yard of a guild's house is two screens wide.</summary>
    static int Edge => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House ? mCam.GetMaxEdgeX - 40 : MainScreenController.DefaultXResolution;

    extension(DunTroopsObject troop)
    {
        /// <summary>The distance between two troops, in whole world units.</summary>
        public int DistanceTo(DunTroopsObject other)
        {
            var (a, b) = (GetTObjectPosition(troop), GetTObjectPosition(other));
            return (int)Vector2.Distance(new(a.X, a.Y), new(b.X, b.Y));
        }

        public bool IsInRange(DunTroopsObject? target, int range) => target != null && troop.DistanceTo(target) <= range;

        /// <summary>Whether a position of the design is within this range, in world units.</summary>
        public bool IsInRangeInScreenPos(long x, long y, int range)
        {
            var way = GetTObjectPosition(troop) - CSCameraManager.Instance.GetWorldPosFromPixelPos(x, MainScreenController.DefaultYResolution - y, 0);
            return (int)new Vector2(way.X, way.Y).Length() <= range;
        }
    }

    extension(DungeonManager dungeons)
    {
        /// <summary>Whether a position of the design is within this range of the player's troop.</summary>
        public bool IsPlayerInRangeInDungeonInScreenPosition(long x, long y, int range) =>
            dungeons.GetPlayerDunTroopsObject()?.IsInRangeInScreenPos(x, y, range) == true;

        /// <summary>The nearest enemy in range and not behind a wall, except this one. In the mine, the nearest troop of all, without exception.</summary>
        public DunTroopsObject? GetNearestDunTroopsObject(long except)
        {
            if (dungeons.GetPlayerDunTroopsObject() is not { } own)
                return null;
            if (IsInMine)
                return dungeons.GetDefaultDungeon()?.GetListDunTroopsObject().Where(troop => troop != own && troop.IsFighter).MinBy(own.DistanceTo);
            var here = GetTObjectPosition(own);
            return dungeons.Opponents
                .Where(troop => troop.GetID() != except && IsTarget(troop) && own.IsInRange(troop, RangeOfSearch)
                    && !mCam.IsLineCollistionDetection(here, GetTObjectPosition(troop)))
                .MinBy(own.DistanceTo);
        }

        /// <summary>The nearest enemy who can be attacked, at any distance.</summary>
        public DunTroopsObject? NextEnemy => dungeons.GetPlayerDunTroopsObject() is { } own
            ? dungeons.GetDefaultDungeon()?.GetOtherDunTeam()?.Troops.Where(IsTarget).MinBy(own.DistanceTo) : null;
    }

    /// <summary>Whether a troop can be attacked: it is free, and hasn't left the screen.</summary>
    static bool IsTarget(DunTroopsObject troop)
    {
        if (!troop.IsFighter)
            return false;
        troop.GetCurPos(out var x, out _);
        return x < Edge;
    }
}
