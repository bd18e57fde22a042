namespace Larkon.Client;

/// <summary>The arrow that leads a new lord to what he should click next in his castle. It goes with the building that it points at.</summary>
public sealed class MapArrows : IAccountState
{
    const float NodWidth = 3;

    SceneObject? arrow;

    public static MapArrows Instance => Singleton<MapArrows>.Instance;

    [ServesPlayer(PlayerCall.IsHavingArrowBtns)]
    bool IsHavingArrowBtns() => arrow.Exists();

    [ServesPlayer(PlayerCall.ClearArrowBtns)]
    void ClearArrowBtns()
    {
        if (arrow.Exists())
            arrow.Destroy();
    }

    [ServesPlayer(PlayerCall.PointAtMainBuilding)]
    void PointAtMainBuilding() => PointAt(CSPlayer.MainBuildingArrow);

    /// <summary>Points at a building of the castle.</summary>
    public void PointAt(TutorialArrow pointer)
    {
        var (_, _, building, _, _, place) = pointer;
        if (CSLocalMapViewController.FindBuildingSprite(building) is not { } target
            || SpriteFactory.Instance.AllocSprite("CompulsorySprite/Tutorial/TutorialArrow_Right") is not { } made)
            return;
        ClearArrowBtns();
        arrow = made;
        arrow.SetParent(target.Owner, keepPlace: false);
        arrow.LocalPosition = place;
        arrow.Add<Nod>().Width = NodWidth;
    }
}
