using System.Numerics;

namespace Larkon.Client;

/// <summary>The arrow that leads a new lord to what he should click next on the map. It goes with the thing that it points at.</summary>
public sealed class MapArrows : IAccountState
{
    const float NodWidth = 3;

    static readonly Vector3 OverCastle = new(-12, 18, -1);

    static readonly Vector3 BesideField = new(-30, -2, -2);

    SceneObject? arrow;
    SceneObject? bell;

    public static MapArrows Instance => Singleton<MapArrows>.Instance;

    [ServesPlayer(PlayerCall.IsHavingArrowBtns)]
    bool IsHavingArrowBtns() => arrow.Exists();

    [ServesPlayer(PlayerCall.ClearArrowBtns)]
    void ClearArrowBtns()
    {
        if (arrow.Exists())
            arrow.Destroy();
    }

    /// <summary>A bell over the castle: a set of relics is complete.</summary>
    [ServesPlayer(PlayerCall.ShowHalidomAlarm)]
    void ShowHalidomAlarm(bool isComplete)
    {
        if (isComplete && bell.Exists())
            return;
        if (bell.Exists())
            bell.Destroy();
        if (!isComplete || CSLocalMapViewController.FindBuildingSprite(GlobalVar.MainBuildingID) is not { } castle
            || SpriteFactory.Instance.AllocSprite("Utils/Halidom_Alarm_01") is not { } made)
            return;
        bell = made;
        bell.SetParent(castle.Owner, keepPlace: false);
        bell.LocalPosition = OverCastle;
    }

    [ServesPlayer(PlayerCall.PointAtMainBuilding)]
    void PointAtMainBuilding() => PointAt(CSPlayer.MainBuildingArrow);

    /// <summary>What an arrow belongs to: a building of the castle, a town of the island or a free field, if the map shows it.</summary>
    public static CSObjectSprite? TargetOf(TutorialArrow pointer) => pointer.Target switch
    {
        ArrowTarget.City => CWorldMapViewController.GetCitySprite(pointer.Number),
        ArrowTarget.Farm => CSLocalMapViewController.FindFreeField(pointer.Number - 1),
        _ => CSLocalMapViewController.FindBuildingSprite(pointer.Number),
    };

    public void PointAt(TutorialArrow pointer)
    {
        if (TargetOf(pointer) is { } target)
            PointAt(target, pointer.Place == default ? BesideField : pointer.Place, isAbove: pointer is { Side: ArrowBtnPos.ABP_South, Target: ArrowTarget.Building });
    }

    /// <summary>Points at a thing from its left, or down at it.</summary>
    /// <param name="place">Where the arrow stands, seen from the thing.</param>
    public void PointAt(CSObjectSprite target, Vector3 place, bool isAbove = false)
    {
        if (SpriteFactory.Instance.AllocSprite("CompulsorySprite/Tutorial/TutorialArrow_Right") is not { } made)
            return;
        ClearArrowBtns();
        arrow = made;
        arrow.SetParent(target.Owner, keepPlace: false);
        arrow.LocalPosition = place;
        if (isAbove)
            arrow.LocalRotation = new(0, 0, -90);
        arrow.Add<Nod>().Way = isAbove ? new(0, -NodWidth, 0) : new(NodWidth, 0, 0);
    }
}
