using System.Numerics;

namespace Larkon.Client;

/// <summary>How far troops are from each other, and who can be reached. What counts is where they are seen.</summary>
public sealed partial class DungeonManager
{
    static int RangeOfSearch => CSLocalMapViewController.IsGuildWar ? 100 : 150;

    /// <summary>Up to here somebody can be seen. The yard of a guild's house is two screens wide.</summary>
    static int Edge => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House ? mCam.GetMaxEdgeX - 40 : MainScreenController.DefaultXResolution;

    /// <summary>The whole units of the world between two troops.</summary>
    public static int DistanceOf(DunTroopsObject troop, DunTroopsObject other)
    {
        var (a, b) = (CSLocalMapViewController.GetTObjectPosition(troop), CSLocalMapViewController.GetTObjectPosition(other));
        return (int)Vector2.Distance(new(a.X, a.Y), new(b.X, b.Y));
    }

    /// <summary>Whether the player's own troop is so near to a point of the design.</summary>
    public bool IsPlayerInRangeInDungeonInScreenPosition(long x, long y, int range) => GetPlayerDunTroopsObject()?.IsInRangeInScreenPos(x, y, range) == true;

    /// <summary>The nearest enemy who is free and not behind a wall, except one.</summary>
    public DunTroopsObject? GetNearestDunTroopsObject(long except)
    {
        if (GetPlayerDunTroopsObject() is not { } own)
            return null;
        if (CSLocalMapViewController.IsInMine)
            return GetNearestJewelDunTroopsObject(own);
        var here = CSLocalMapViewController.GetTObjectPosition(own);
        return Opponents
            .Where(troop => troop.GetID() != except && IsTarget(troop) && own.IsInRange(troop, RangeOfSearch)
                && !mCam.IsLineCollistionDetection(here, CSLocalMapViewController.GetTObjectPosition(troop)))
            .MinBy(troop => DistanceOf(own, troop));
    }

    /// <summary>The other side. In the yard of a guild's house there may be several, and whom the bell has called is fought on whichever he stands.</summary>
    IEnumerable<DunTroopsObject> Opponents => GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT
        ? GetDefaultDungeon()!.GetListDunTroopsObject().Where(troop => troop.IsRaidBoss() || !IsSameTeamObject(troop.GetID()))
        : GetDefaultDungeon()?.GetOtherDunTeam()?.Troops ?? [];

    /// <summary>The nearest enemy who is free, however far the way to him is.</summary>
    public DunTroopsObject? NextEnemy => GetPlayerDunTroopsObject() is { } own
        ? GetDefaultDungeon()?.GetOtherDunTeam()?.Troops.Where(IsTarget).MinBy(troop => DistanceOf(own, troop)) : null;

    /// <summary>The nearest of all who are free on a floor of the mine, wherever they stand.</summary>
    DunTroopsObject? GetNearestJewelDunTroopsObject(DunTroopsObject own) =>
        GetDefaultDungeon()?.GetListDunTroopsObject().Where(troop => troop != own && IsFree(troop)).MinBy(troop => DistanceOf(own, troop));

    /// <summary>Whether an attack on a troop would be heard, however far away it is.</summary>
    public bool CanBeAttacked(long troop) => GetDunTroopsObject(troop) is { IsFree: true } && !IsSameTeamObject(troop)
        && GetDefaultDungeon()?.M_GWarDun_BattleState is not (GWarDun_BattleState.DunState_Before or GWarDun_BattleState.DunState_After);

    /// <summary>Who fights already, has been beaten, or has walked off the screen is none.</summary>
    static bool IsTarget(DunTroopsObject troop)
    {
        if (!IsFree(troop))
            return false;
        troop.GetCurPos(out var x, out _);
        return x < Edge;
    }

    static bool IsFree(DunTroopsObject troop) => troop.IsFree
        && troop.GetVarValue(ENUMLIST._FIN_TROOPOBJ_TYPE) != (long)Dun_ObjectType.Dun_ObjectType_Item && !troop.IsShield();
}
