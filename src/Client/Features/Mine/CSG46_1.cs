/*
 * Fills the mine's entrance window with a background and one clone of g46_2 for each gallery.
 * InitUIManager registers the two fillers, which can run again on later updates, so each of them
 * copes with what it left before: ShowGround swaps two pictures, and ShowGalleries clears its
 * clones first. CSG46_2 then runs each entrance by itself.
 */
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The entrance of the gem mine: the entrances of its galleries, and a button to fill the barracks first.</summary>
public sealed class CSG46_1 : MineWindow
{
    const string Marker = "g46_2";

    /// <summary>
    /// Tells which of the ground's two children takes the next picture: the first while false, the
    /// second while true.
    /// </summary>
    bool m_IsUsedBuffer;

    protected override void InitUIManager()
    {
        AddOwn("g46_1_0_0_BG", (ground, _) => ShowGround(ground));
        AddOwn("g46_1_0_1_IconList", (list, _) => ShowGalleries(list));
        AddText("g46_1_1_5_Label", "CSG46_4__1");
        EventButtonAdder("g46_1_1_4_BackBtn", static () => CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_MYCity));
        EventButtonAdder("g46_1_1_0_2_3_Btn", static () => UIPrefabManager.Instance.UIOpen("g46_6"));
    }

    protected override void OnDestroyed() => CS2DAssetManager.Instance.DestroyClones(Marker);

    /// <summary>Shows the new picture in front of the previous one.</summary>
    void ShowGround(SceneObject ground)
    {
        // A cell of one character or none doesn't count as a path, so the default picture is used.
        var path = CSVDataParser.Instance.Tables.GetCSVData("ConfigVar", "CF_DESC", "Jewel_Dun_GateMap") is { Length: > 1 } cell
            ? cell
            : "UI/Wdg/JEWEL_NAT_BG_001";
        var (shown, covered) = m_IsUsedBuffer ? (ground.Children[1], ground.Children[0]) : (ground.Children[0], ground.Children[1]);
        shown.Get<Picture>()!.Texture = ImgFactory.LoadImage(path);
        (shown.Get<Picture>()!.Depth, covered.Get<Picture>()!.Depth) = (2, 1);
        m_IsUsedBuffer = !m_IsUsedBuffer;
    }

    static void ShowGalleries(SceneObject list)
    {
        CS2DAssetManager.Instance.DestroyClones(Marker);
        // Floors of the same gallery share a NAT_INDEX, so Distinct leaves one entrance for each
        // gallery.
        var galleries = CSVDataParser.Instance.Tables.Rows("Nation").Where(row => row.Number("NAT_TYPE") == MineRules.Floor)
            .Select(row => row.Number("NAT_INDEX")).Distinct();
        foreach (var (number, gallery) in galleries.Index())
        {
            var mouth = CS2DAssetManager.Instance.OpenClone(Marker, $"{gallery}", list)?.Get<CSG46_2>();
            mouth?.SetData(gallery);
            // During the mine lesson, the arrow appears on the first gallery found and on no
            // other.
            if (number == 0 && GUIManager.Player.IsBusyWith(LessonOf.Mine))
                mouth?.PointHere();
        }
    }
}
