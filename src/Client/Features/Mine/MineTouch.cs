/*
 * Touch remembers the clicked object in Wanted and, if the troop is too far away, orders it to
 * walk there. OnFrame compares the distance until the troop is near, and Arrive then changes the
 * floor or asks for the raid. Wanted lies in the map's controller and is shared by all these
 * objects, so a later click replaces an earlier one.
 */
using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Handles clicks on a shaft or the horn stone. The player's troop walks there first. The click takes effect when it arrives, unless the player has sent it
/// elsewhere since.
/// </summary>
public sealed class MineTouch : Behaviour
{
    /// <summary>
    /// Must stay larger than the distance of Beside, which is about 10.8 (the root of 81 + 36).
    /// Otherwise a troop that has reached its goal would never count as near.
    /// </summary>
    const float WithinReach = 12;

    /// <summary>Where the troop stops, relative to the object.</summary>
    static readonly Vector2 Beside = new(-9, -6);

    static MineTouch? Wanted { get => CSLocalMapViewController.Instance.WantedInMine; set => CSLocalMapViewController.Instance.WantedInMine = value; }

    /// <summary>Forgets the last click, because the player wants something else.</summary>
    public static void DeselectBuildObj() => Wanted = null;

    protected override void OnCreated()
    {
        var thing = Owner.Add<CSObjectSprite>();
        Owner.Add(new BoxCollider { Centre = thing.Sprite!.Centre, Size = thing.Sprite.Size }).Pointer += (_, e) =>
        {
            // Events that are neither hovering nor a plain left click go to the camera, so it can
            // also be dragged from on top of an object. The left click that ends such a drag isn't
            // taken as a touch.
            if (e.Act is PointerAct.Over or PointerAct.Out)
                thing.Light(e.Act == PointerAct.Over);
            else if (e is { Act: PointerAct.Click, Button: PointerButton.Left } && CSCameraManager.Instance.MCam?.IsDragged != true)
                Touch();
            else
                CSCameraManager.Instance.MCam?.OnPointer(e);
            DungeonGround.Hear(e);
        };
    }

    protected override void OnFrame()
    {
        if (Wanted == this && IsNear)
            Arrive();
    }

    protected override void OnDestroyed()
    {
        // Another object may have been clicked since, and its click must survive the end of this
        // one.
        if (Wanted == this)
            Wanted = null;
    }

    bool IsNear =>
        Vector2.Distance(Flat(Owner.WorldPosition),
            Flat(CSLocalMapViewController.GetTObjectPosition(DungeonManager.Instance.GetPlayerDunTroopsObject()))) < WithinReach;

    void Touch()
    {
        if (!CSCharacterObjectInfoManager.Instance.IsEventHandlerEnable || MsgSystem.Instance.IsMSGDialogOpend || ChatInput.IsPhoneTalking)
            return;
        if (!IsNear)
            TroopOrders.Instance.OnRightClickedInDungeon(Flat(Owner.WorldPosition) + Beside);
        // Also set when the troop is already near: no order is sent then, and OnFrame calls
        // Arrive.
        Wanted = this;
    }

    void Arrive()
    {
        // Cleared first, or OnFrame would call this method again in the next frame and repeat the
        // request.
        Wanted = null;
        var manager = DungeonManager.Instance;
        var floor = manager.JewelNationTID;
        // The names come from JewelDungeonMapManager; an object with neither portal name is
        // treated as the horn stone.
        if (Owner.Name.Contains("Portal1", StringComparison.Ordinal))
            DungeonManager.RequestEnterJewelDun(Cell("NAT_PORTAL_BACK", floor), 0);
        else if (Owner.Name.Contains("Portal2", StringComparison.Ordinal))
            GoDown(Cell("NAT_PORTAL_NEXT", floor));
        else if (manager.IsSummonRaidByNationGID(manager.JewelNationGID))
            MsgSystem.OnMsg("TEXTBOX_DUNGEON_ALREADY_SUMMONED");
        else
        {
            CSRaidInfo.Instance.IsOpenJewelRaidUI = true;
            CSRaidInfo.Instance.RequestRaidInfo(manager.JewelNationGID);
        }
    }

    static void GoDown(long next)
    {
        if (CSUtilManager.IsOpenableNationTID(next))
            DungeonManager.RequestEnterJewelDun(next, 0);
        else
            MsgSystem.OnMsg("TEXTBOX_DUNGEON_NEXTPORTAL_FAIL", Cell("NAT_REQ_SPAWN_TROOP", next));
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    static long Cell(string column, long nation) => CSVDataParser.Instance.GetCSVIntData("Nation", column, nation);
}
