using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The signs over the main building of the player's castle.</summary>
static class CastleSigns
{
    /// <summary>Above this castle level the player isn't shown how to upgrade the castle.</summary>
    public const long HighestPointedLevel = 9;

    /// <summary>The arrow that shows a new player how to upgrade the castle.</summary>
    public static readonly TutorialArrow MainBuildingArrow =
        new(0, ArrowTarget.Building, GlobalVar.MainBuildingID, ArrowBtnPos.ABP_East, new(632, 160), new(-38, 1.8f, -2));

    static CSPlayer Player => CSPlayer.Instance;

    /// <summary>Points at the main building if it can be upgraded and nothing more important is shown.</summary>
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

    /// <summary>Shows a sign if a set of relics is complete.</summary>
    [OnVarChanged(ENUMLIST._FIN_HALIDOM_COUNT), OnRecordChanged(ENUMLIST._FIN_HALIDOM_ID)]
    public static void CheckHalidom_Alarm()
    {
        if (Player.CurBGMapState == BGMapState.BGMapS_MYCity)
            MapArrows.ShowHalidomAlarm(Player.MyNation?.IsAllCollectHalidom == true);
    }
}
