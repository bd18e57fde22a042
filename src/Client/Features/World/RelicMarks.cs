/*
 * Hangs or removes the mark over a castle, both when Hang is called directly and when the variable
 * for having a relic changes while the city map shows.
 */
using System.Numerics;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A bell above the castles in which there is a relic.</summary>
static class RelicMarks
{
    const string Mark = "Utils/Halidom_01";

    static readonly Vector3 BesideRoof = new(12, 10, -0.02f);

    public static void Hang(CSObjectSprite castle, long owner, long spot)
    {
        // Deleting first keeps a second call from doubling the mark, and takes it off an owner
        // whose relic is gone.
        CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(Mark + spot);
        if (CSPlayer.Instance.GetPlayerInfo(owner).NormalData.GetVarValue(_FIN_PC_HALIDOM_ISHAVING) == 1)
            CSCharacterObjectInfoManager.Instance.AttatchSprite(castle, Mark, BesideRoof, Mark + spot, isSign: true);
    }

    [OnVarChanged(_FIN_PC_HALIDOM_ISHAVING)]
    static void Update(long has, long before, long owner)
    {
        if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_City && CSCurLocalMapInfo.Instance.GetLocalResourcesIndex(owner) is >= 0 and var spot
            && CSLocalMapViewController.FindCastle(spot) is { } castle)
            Hang(castle, owner, spot);
    }
}
