using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The signs over the main building of the player's castle.</summary>
static class CastleSigns
{
    /// <summary>A lord with a larger castle knows how to build it up.</summary>
    public const long HighestPointedLevel = 9;

    /// <summary>The arrow that tells a new player to build up the castle.</summary>
    public static readonly TutorialArrow MainBuildingArrow =
        new(0, ArrowTarget.Building, GlobalVar.MainBuildingID, ArrowBtnPos.ABP_East, new(632, 160), new(-38, 1.8f, -2));

    static CSPlayer Player => CSPlayer.Instance;

    /// <summary>Points at the main building when its next level is open, and nothing else wants the player's eye.</summary>
    public static void CheckMainBuildingLevelUP()
    {
        if (Player.CurBGMapState == BGMapState.BGMapS_MYCity
            && Player.Level < UpgradeCastleButton.FirstLevel
            && !LessonPointers.HasBetterThanCastle
            && !Player.IsESSOpened
            && BuildingUpgrades.MayRise(GlobalVar.MainBuildingID)
            && !GUIManager.Instance.IsOpened(BuildingWindow.Path)
            && MissionOffers.Instance.IsPossibleAttatchSpriteArrow()
            && !MapArrows.IsHavingArrowBtns())
            MapArrows.PointAtMainBuilding();
    }

    /// <summary>Tells by a sign that a set of relics is complete.</summary>
    [OnVarChanged(ENUMLIST._FIN_HALIDOM_COUNT), OnRecordChanged(ENUMLIST._FIN_HALIDOM_ID)]
    public static void CheckHalidom_Alarm()
    {
        if (Player.CurBGMapState == BGMapState.BGMapS_MYCity)
            MapArrows.ShowHalidomAlarm(Player.MyNation?.IsAllCollectHalidom == true);
    }
}
