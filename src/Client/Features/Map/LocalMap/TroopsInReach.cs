using System.Numerics;
using static Larkon.Client.CSLocalMapViewController;

namespace Larkon.Client;

/// <summary>How far troops are from each other, and who can be reached. What counts is where they are seen.</summary>
static class TroopsInReach
{
    static int RangeOfSearch => IsGuildWar ? 100 : 150;

    /// <summary>Up to here somebody can be seen. The yard of a guild's house is two screens wide.</summary>
    static int Edge => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House ? mCam.GetMaxEdgeX - 40 : MainScreenController.DefaultXResolution;

    extension(DunTroopsObject troop)
    {
        /// <summary>The whole units of the world between two troops.</summary>
        public int DistanceTo(DunTroopsObject other)
        {
            var (a, b) = (GetTObjectPosition(troop), GetTObjectPosition(other));
            return (int)Vector2.Distance(new(a.X, a.Y), new(b.X, b.Y));
        }

        public bool IsInRange(DunTroopsObject? target, int range) => target != null && troop.DistanceTo(target) <= range;

        /// <summary>The same for a point of the design.</summary>
        public bool IsInRangeInScreenPos(long x, long y, int range)
        {
            var way = GetTObjectPosition(troop) - CSCameraManager.Instance.GetWorldPosFromPixelPos(x, MainScreenController.DefaultYResolution - y, 0);
            return (int)new Vector2(way.X, way.Y).Length() <= range;
        }
    }

    extension(DungeonManager dungeons)
    {
        /// <summary>Whether the player's own troop is so near to a point of the design.</summary>
        public bool IsPlayerInRangeInDungeonInScreenPosition(long x, long y, int range) =>
            dungeons.GetPlayerDunTroopsObject()?.IsInRangeInScreenPos(x, y, range) == true;

        /// <summary>The nearest enemy who is free and not behind a wall, except one. In the mine it is the nearest of all who are free, wherever they stand.</summary>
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

        /// <summary>The nearest enemy who is free, however far the way to him is.</summary>
        public DunTroopsObject? NextEnemy => dungeons.GetPlayerDunTroopsObject() is { } own
            ? dungeons.GetDefaultDungeon()?.GetOtherDunTeam()?.Troops.Where(IsTarget).MinBy(own.DistanceTo) : null;
    }

    /// <summary>Who fights already, has been beaten, or has walked off the screen is none.</summary>
    static bool IsTarget(DunTroopsObject troop)
    {
        if (!troop.IsFighter)
            return false;
        troop.GetCurPos(out var x, out _);
        return x < Edge;
    }
}
