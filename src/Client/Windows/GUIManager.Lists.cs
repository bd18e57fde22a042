using Larkon.Client;

namespace ZPGUIManager;

/// <summary>How lists get their rows and what is in them, and whom they tell what a player does there.</summary>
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
            Instance.AskWindowsAnew();
        };
        list.SlotDoubleClicked += (source, index, data) => Instance.Serve(Service.DoubleClicked, source, data, index);
        list.SlotUnselected += (source, index, data) =>
        {
            Instance.Serve(Service.Unselected, source, data, index);
            Instance.AskWindowsAnew();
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
    /// Gives a list the rows that its method names. A method without an answer has filled the list itself. What is chosen stays so if it is
    /// still there.
    /// </summary>
    /// <param name="keyVar">The var of the window's key; a grid may change it for everything that comes after it.</param>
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

    /// <summary>Asks anew what the row of a key says. A list that has no such row stays as it is.</summary>
    public static void UpdateContentsOneRowGridGroup(PnxGridGroup list, long key) => list.ReadAnew(list.GetRowByPar2(key));

    /// <summary>Asks anew what all rows of a list say. What is chosen stays chosen, and the view stays where it is.</summary>
    public static void UpdateContentsGridGroupWithoutChange(PnxGridGroup list) => list.ReadAnew(list.Data.Made.Select(static row => row.Key).ToArray());

    /// <summary>Everything in a cell is bound to the cell's key.</summary>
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

    /// <summary>Each column has a getter: <c>Onxxx_5260_LST_MaillList0</c>, or a method that serves "5260_LST_MaillList$0".</summary>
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

    /// <summary>The next one waits until the last is done.</summary>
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
        Handle(service, new Wish(list.Name, data.KeyValue), () => method.Call(list, data.VarName, data.KeyValue, index));
        return true;
    }
}
