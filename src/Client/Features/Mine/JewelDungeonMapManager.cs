/*
 * Reads the current floor's row in the Nation table when it starts, and adds a shaft for the way
 * back, or the horn stone if there is none, and a shaft for the way on if there is one. Add gives
 * each sprite a MineTouch, which tells the objects apart by the names given here, so "Portal1" and
 * "Portal2" must stay in them. The sprites are destroyed together with this component.
 */
using System.Numerics;

namespace Larkon.Client;

/// <summary>Adds the objects on a floor of the mine: the shafts with their names, and on the top floor the horn stone.</summary>
public sealed class JewelDungeonMapManager : Behaviour
{
    static readonly Vector3 HornStone = new(203, -97, 0);

    readonly List<SceneObject> m_BuildingList = [];

    /// <summary>Moves the camera to the horn stone, if it is on this floor.</summary>
    public static void ShowHornStone()
    {
        // The same test as in OnStarted: the stone stands only on a floor without a way back.
        if (CSVDataParser.Instance.GetCSVIntData("Nation", "NAT_PORTAL_BACK", DungeonManager.Instance.JewelNationTID) <= 0)
            CSCameraManager.Instance.MCam?.UpdateMainCamearaPosition(HornStone);
    }

    protected override void OnStarted()
    {
        var floor = DungeonManager.Instance.JewelNationTID;
        if (Cell("NAT_PORTAL_BACK") is > 0 and var back)
            AddShaft("Dungeon_Portal1", back, Cell("NAT_PORTAL_BACK_POSX"), Cell("NAT_PORTAL_BACK_POSY"));
        else
            Add("Dungeon_Altar", HornStone, CSUtils.GetLocalString("CSG46_11__1"));
        if (Cell("NAT_PORTAL_NEXT") is > 0 and var next)
            AddShaft("Dungeon_Portal2", next, Cell("NAT_PORTAL_NEXT_POSX"), Cell("NAT_PORTAL_NEXT_POXY"));

        long Cell(string column) => CSVDataParser.Instance.GetCSVIntData("Nation", column, floor);
    }

    protected override void OnDestroyed() => m_BuildingList.ForEach(building => building.Destroy());

    void AddShaft(string name, long floor, long x, long y) =>
        Add(name, new Vector3(x, y, 0), CSVDataParser.Instance.GetKoreanName("Nation", "NAT_STRING", floor));

    void Add(string name, Vector3 place, string? title)
    {
        if (CS2DAssetManager.Instance.OpenClone("g46_11", name + "/Label")?.Get<CSG46_11>() is { } label)
        {
            label.Set_Name(title ?? "");
            label.SetPosition(place.X, place.Y, 0);
        }
        if (SpriteFactory.Instance.AllocSprite("JewelDungeon/" + name) is not { } made)
            return;
        m_BuildingList.Add(made);
        made.SetParent(Owner, keepPlace: false);
        // Set after SetParent, which is told not to keep the place. The depth is computed from the
        // height on the map and replaces the Z of 0 that the callers pass.
        made.WorldPosition = place with { Z = CSLocalMapViewController.DepthAt(CSLocalMapViewController.PointOf(place).Y) };
        made.Add<MineTouch>();
    }
}
