using System.Numerics;

namespace Larkon.Client;

/// <summary>The arrow that shows new players what to click next on the map. It moves with its object.</summary>
public static class MapArrows
{
    const float NodWidth = 3;
    const float HalfArrow = 7;
    const float WidthOfHouses = 30;

    const string Arrow = "CompulsorySprite/Tutorial/TutorialArrow_Right";
    const string Bell = "Utils/Halidom_Alarm_01";

    static readonly Vector3 OverCastle = new(-12, 18, -1);

    static readonly Vector3 BesideField = new(-30, -2, -2);

    static CSCharacterObjectInfoManager Things => CSCharacterObjectInfoManager.Instance;

    /// <summary>The arrow's position on the screen; null without an arrow.</summary>
    public static Vector2? Place =>
        Things.FindObjectInfo(Arrow) is { Owner: var arrow } ? CSCameraManager.Instance.MainCamera?.WorldToScreen(arrow.WorldPosition) : null;

    public static bool IsHavingArrowBtns() => Things.FindObjectInfo(Arrow) != null;

    public static bool IsPointingAt(CSObjectSprite target) => Things.FindObjectInfo(Arrow)?.Owner.Parent == target.Owner;

    public static void ClearArrowBtns() => Things.DeleteSpriteObject(Arrow);

    /// <summary>Shows a bell above the castle while a set of relics is complete.</summary>
    public static void ShowHalidomAlarm(bool isComplete)
    {
        if (!isComplete)
            Things.DeleteSpriteObject(Bell);
        else if (CSLocalMapViewController.FindBuildingSprite(GlobalVar.MainBuildingID) is { } castle)
            Things.AttatchSprite(castle, Bell, OverCastle);
    }

    public static void PointAtMainBuilding() => PointAt(CastleSigns.MainBuildingArrow);

    /// <summary>The object to which an arrow points: a building, something beside the castle, a town or a free field; null for none.</summary>
    public static CSObjectSprite? TargetOf(TutorialArrow pointer) => pointer.Target switch
    {
        ArrowTarget.City => CWorldMapViewController.GetCitySprite(pointer.Number),
        ArrowTarget.Plot => CSLocalMapViewController.FindFreePlot(pointer.Number - 1) is { } plot && !IsBelowMissions(plot) ? plot : null,
        ArrowTarget.BesideCastle => CSLocalMapViewController.FindBesideCastle((SpriteObjectType)pointer.Number),
        _ => CSLocalMapViewController.FindBuildingSprite(pointer.Number),
    };

    /// <summary>Whether the list of missions covers an object, so that it can't be clicked.</summary>
    public static bool IsBelowMissions(CSObjectSprite? thing) => thing is { Sprite: { } shown }
        && ZPGUIManager.GUIManager.Instance.FindGUIWindow(ZPGUIManager.MissionView.Path) is { } missions
        && CSCameraManager.Instance.MainCamera?.WorldToScreen(thing.Owner.WorldPosition + new Vector3(shown.Centre, 0)) is { } at
        && missions.Rect.Contains(at);

    public static void PointAt(TutorialArrow pointer)
    {
        if (TargetOf(pointer) is not { } target)
            return;
        if (pointer.Target == ArrowTarget.BesideCastle)
        {
            PointDownAt(target);
            return;
        }
        var place = pointer.Place == default ? BesideField : pointer.Place;
        if (pointer.Target == ArrowTarget.Building && target.Sprite is { } building)
        {
            // Players also click the arrow itself. It must be on its building then, and not on the next one.
            place.X = Math.Max(place.X, building.Centre.X - building.Size.X / 2 + 2 * HalfArrow);
            // Small houses have no room for that, and beside the outermost building the arrow would be outside the screen.
            if (building.Size.X < WidthOfHouses
                || CSCameraManager.Instance.MainCamera?.WorldToScreen(target.Owner.WorldPosition + place - new Vector3(HalfArrow, 0, 0)).X < 0)
            {
                PointDownAt(target);
                return;
            }
        }
        PointAt(target, place);
    }

    /// <summary>Puts the arrow at a place without an object. It points to the right, or to the left at the left edge.</summary>
    /// <param name="y">Counted from the upper edge.</param>
    public static void AttatchArrowSprite(float x, float y)
    {
        const float leftEdge = 100;
        AttatchArrowSprite(x <= leftEdge ? ArrowBtnPos.ABP_West : ArrowBtnPos.ABP_East, x, y);
    }

    /// <summary>Puts the arrow at a place without an object, in the given direction.</summary>
    public static void AttatchArrowSprite(ArrowBtnPos direction, float x, float y)
    {
        const float inFront = -2;
        ClearArrowBtns();
        if (direction == ArrowBtnPos.ABP_Non || Things.AddSpriteObject(Arrow, Arrow, x, y, inFront) is not { Owner: var arrow })
            return;
        arrow.Get<BoxCollider>()?.IsOn = false; // Clicks are meant for what is below the arrow.
        Turn(arrow, direction);
    }

    public static void PointDownAt(CSObjectSprite target)
    {
        const float inFront = -2;
        if (target.Sprite is { } shown)
            PointAt(target, new(shown.Centre.X, shown.Centre.Y + shown.Size.Y / 2 + HalfArrow, inFront), isAbove: true);
    }

    /// <summary>Points at an object from the left, or from above.</summary>
    /// <param name="place">The position of the arrow, relative to the object.</param>
    public static void PointAt(CSObjectSprite target, Vector3 place, bool isAbove = false)
    {
        ClearArrowBtns();
        if (Things.AttatchSprite(target, Arrow, place) is not { Owner: var arrow })
            return;
        Turn(arrow, isAbove ? ArrowBtnPos.ABP_South : ArrowBtnPos.ABP_East);
    }

    /// <summary>Turns the arrow, and lets it move back and forth.</summary>
    static void Turn(SceneObject arrow, ArrowBtnPos direction)
    {
        var (angle, way) = direction switch
        {
            ArrowBtnPos.ABP_West => (180, new Vector3(-NodWidth, 0, 0)),
            ArrowBtnPos.ABP_South => (-90, new Vector3(0, -NodWidth, 0)),
            ArrowBtnPos.ABP_North => (90, new Vector3(0, NodWidth, 0)),
            _ => (0, new Vector3(NodWidth, 0, 0)),
        };
        arrow.LocalRotation = new(0, 0, angle);
        arrow.Add<Nod>().Way = way;
    }
}
