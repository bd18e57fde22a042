/*
 * InitUI fills the grid from DropItemList, hides the cells and starts the routine Open, which
 * shows them one by one, sends them to the bag and deletes the window. UpdateGridControls hands
 * over the grid's builder in mGridBuilder, through which InitUI reaches the cells. Filling a
 * commander's icon also announces him in the chat.
 */
using System.Globalization;
using System.Numerics;

namespace Larkon.Client;

/// <summary>Shows what the player has won in the mine: the rewards appear one after the other, and then fly to the bag.</summary>
public sealed class CSS5_1 : MineWindow
{
    const string Name = "s5_1", Grid = "s5_1_1_1_Grid", Part = "s5_1_1_1_0_0_";
    const long Commander = 1, Item = 2;
    const long TextBefore = 3901176, TextAfter = 3900542;

    static readonly Vector3 Above = new(0, 300, 0), Bag = new(500, -310, 0);

    WdgGridBuilder? mGridBuilder;

    /// <summary>The new commanders that have already been announced in the chat.</summary>
    readonly HashSet<long> announced = [];

    public void InitUI()
    {
        // Without rewards the routine wouldn't start, and it is the routine that normally deletes
        // the window.
        if (DungeonManager.Instance.DropItemList.Count == 0)
        {
            UIPrefabManager.Instance.UIDelete(Name);
            return;
        }
        UpdateGridByKeyValue(Grid, 0);
        if (mGridBuilder is null)
            return;
        // Hidden before the routine's first wait, or the rewards would all be visible for half a
        // second before their turn.
        foreach (var cell in mGridBuilder.Cells)
            cell.Get<Widget>()!.Alpha = 0;
        // A routine left from an earlier call would go on moving cells and delete the window while
        // the new rewards are still appearing.
        StopRoutines(nameof(Open));
        Run(Open(mGridBuilder.Cells), nameof(Open));
    }

    protected override void InitUIManager()
    {
        AddValue(Part + "1_Icon", (icon, type, won) => won is [var id, ..] ? ShowIcon(icon, type, id) : ControlContent.Nothing);
        AddValue(Part + "2_Amount", (_, _, won) =>
            won is [_, var amount, ..] ? amount.ToString("N0", CultureInfo.InvariantCulture) : ControlContent.Nothing);
        AddValue(Part + "3_Rarity", (rarity, type, won) =>
        {
            rarity.Get<Picture>()!.Texture = ImgFactory.LoadImage(type == Item && won is [var id, ..]
                ? "Img/" + ItemSymbolicManager.Instance.CellOf(id) : "Img/skin/cell");
            return ControlContent.Nothing;
        });
    }

    protected override void UpdateGridControls(WdgGridBuilder grid, long keyValue)
    {
        grid.ClearData();
        // The order of Par1 and Par2 matters: the patterns in InitUIManager read the ID first and
        // the amount second.
        foreach (var won in DungeonManager.Instance.DropItemList)
            grid.AddData(new SortingData2 { KeyValue = won.type, Par1 = won.tid, Par2 = won.amount });
        grid.ReMakeTable();
        mGridBuilder = grid;
    }

    ControlContent ShowIcon(SceneObject icon, long type, long id)
    {
        var path = CSG46_10.IconOf(type, type == Commander ? CSPlayer.Instance.GetOriginCMDID(id) : id);
        icon.Get<Picture>()!.Texture = path is null ? null : ImgFactory.LoadImage(path);
        // Add returns false for an ID that is already in the set, so filling the cell again sends
        // no second message. The chat gets the ID as it was won, while the icon uses the one from
        // GetOriginCMDID.
        if (type == Commander && announced.Add(id))
            CSChatManager.RequestChat_CommanderPackage(id, TextBefore, TextAfter);
        return ControlContent.Nothing;
    }

    static IEnumerable<Wait> Open(IReadOnlyList<SceneObject> cells)
    {
        yield return Wait.Seconds(0.5);
        foreach (var cell in cells)
        {
            // The place in the grid must be read before the cell is moved away, as it is the
            // target of the flight.
            var place = cell.LocalPosition;
            (cell.LocalPosition, cell.LocalScale) = (Above, new Vector3(2));
            cell.MoveTo(place, 0.2);
            cell.ScaleTo(Vector3.One, 0.2);
            Appear(cell);
            // Longer than the flight of 0.2 seconds, so a cell has landed before the next one
            // starts.
            yield return Wait.Seconds(0.3);
        }
        // Leaves more time to look at more rewards: 4 cells wait 2 seconds.
        yield return Wait.Seconds(0.5 * cells.Count);
        foreach (var cell in cells)
        {
            cell.MoveTo(Bag, 0.15);
            cell.ScaleTo(new Vector3(0.5f), 0.15);
            yield return Wait.Seconds(0.2);
        }
        yield return Wait.Frame;
        UIPrefabManager.Instance.UIDelete(Name);
    }

    static void Appear(SceneObject cell)
    {
        var widget = cell.Get<Widget>()!;
        cell.Tween(0f, 1f, 0.1, alpha => widget.Alpha = alpha, "linear");
    }
}
