using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Fills lists, and passes their events to the methods that serve them.</summary>
public sealed partial class GUIManager
{
    static void AddEventHanderOnList(PnxSlotList list)
    {
        list.SlotEntered += (source, index, data) => Instance.SlotMouseOver(source, index, data);
        list.SlotLeft += (source, index, data) => Instance.SlotMouseOut(source, index, data);
        list.SlotTouched += (source, index, data) => Instance.Serve(Service.Touched, source, data, index);
        list.SlotClicked += (source, index, data) =>
        {
            Instance.Serve(Service.Clicked, source, data, index);
            Instance.UpdateWindowsLater();
        };
        list.SlotDoubleClicked += (source, index, data) => Instance.Serve(Service.DoubleClicked, source, data, index);
        list.SlotUnselected += (source, index, data) =>
        {
            Instance.Serve(Service.Unselected, source, data, index);
            Instance.UpdateWindowsLater();
        };
        list.SlotLifted += (source, index, data) => Instance.Serve(Service.Lifted, source, data, index);
        list.SlotDropped += (source, index, data) => Instance.Serve(Service.Dropped, source, data, index);
        list.MayChoose = MayChoose;
        if (ControlMethods.Find(Service.Held, list.Name) is { } held)
            list.GoesOn = (index, data) => GoesOn(held, list, data, index);
        if (list is PnxTextureTable table)
            table.CellShown += slot => Instance.FillCell(table, slot);
        if (list is not PnxGridGroup grid)
            return;
        grid.ColumnText = ColumnTexts(grid);
        grid.RowShown += (source, index, data) => Instance.Serve(Service.Shown, source, data, index);
    }

    /// <summary>
    /// Fills a list with the keys that its method returns. A method without a return value has filled the list itself. The selection stays if the
    /// entries are still there.
    /// </summary>
    /// <param name="keyVar">The bound var. A grid may change it for all controls after it.</param>
    void FillList(PnxControl control, IRowList list, ref long keyVar, long key)
    {
        using var choice = (control.VarKeyName, control.VarKeyValue) == (keyVar, key) ? (control as PnxSlotList)?.KeepChoice() : null;
        Bind(control, keyVar, key);
        var method = ControlMethods.Find(Service.Rows, control.Name);
        var answer = method?.Call(control, keyVar, key);
        if (method is { HasAnswer: false })
            return;
        var rows = answer as RowKeys? ?? new RowKeys(answer as IReadOnlyList<long>);
        if (control is PnxGridGroup)
            keyVar = rows.KeyVar;
        list.Fill(rows.Keys ?? [], rows.KeyVar);
    }

    /// <summary>Updates the texts of the row with this key, if there is one.</summary>
    public static void UpdateContentsOneRowGridGroup(PnxGridGroup list, long key) => list.ReadAnew(list.GetRowByPar2(key));

    /// <summary>Updates the texts of all rows. Selection and scroll position stay.</summary>
    public static void UpdateContentsGridGroupWithoutChange(PnxGridGroup list) => list.ReadAnew(list.Data.Made.Select(static row => row.Key).ToArray());

    /// <summary>Fills all controls in a cell for the cell's key.</summary>
    void FillCell(PnxTextureTable table, PnxSlot slot)
    {
        var data = slot.Data;
        if (!data.IsHavingData)
            return;
        FillInside(slot);
        Serve(Service.Shown, table, data, slot.Index);

        void FillInside(PnxContainerControl container)
        {
            foreach (var child in container.ChildControls)
            {
                UpdateContentsControl(child, data.VarName, data.KeyValue, slot.Index);
                if (child is PnxContainerControl inner)
                    FillInside(inner);
            }
        }
    }

    /// <summary>Finds the method for each column: <c>Onxxx_5260_LST_MaillList0</c>, or one that serves "5260_LST_MaillList$0".</summary>
    static Func<int, long, int, ControlContent> ColumnTexts(PnxGridGroup grid)
    {
        var getters = Enumerable.Range(0, grid.GridItemColumn.Length).Select(column =>
            ControlMethods.Find(Service.Onxxx, $"{grid.Name}${column}") ?? ControlMethods.Find(Service.Onxxx, $"{grid.Name}{column}")).ToArray();
        return (column, key, row) => getters[column]?.Call(grid, grid.IntKeyVarName, key, row) as ControlContent? ?? default;
    }

    static bool MayChoose(PnxSlotList list, SortingData data)
    {
        if (ControlMethods.Find(Service.MayChoose, list.Name)?.Call(list, data.VarName, data.KeyValue) is false)
            return false;
        if (list.SelectionMode != SelectionMode.MULTIPLE || data.Stype == SortingDataType.SDT_Selected
            || list.SelectedIndexes.Count < GlobalVar.CONST_MULTISELECT_MAXCOUNT)
            return true;
        MsgSystem.OnMsg("TEXTBOX_NOMORE_SELLBLOCK");
        return false;
    }

    /// <summary>Calls the Held method, unless its previous request is still under way. Returns whether to continue.</summary>
    static bool GoesOn(ControlMethod held, PnxSlotList list, SortingData data, int index)
    {
        var goesOn = true;
        Do(list.Name, data.KeyValue, () => goesOn = held.Call(list, data.VarName, data.KeyValue, index) is true);
        return goesOn;
    }

    bool Serve(Service service, PnxSlotList list, SortingData data, int index)
    {
        if (ControlMethods.Find(service, list.Name) is not { } method)
            return false;
        // Equal items in a letter have the same key. Their parameters tell them apart.
        var entry = new Wish($"{list.Name} {data.Par3} {data.Par4}", data.KeyValue);
        Handle(service, entry, () => method.Call(list, data.VarName, data.KeyValue, index));
        return true;
    }
}
