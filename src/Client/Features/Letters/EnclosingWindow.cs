/*
 * Lets a game master choose commanders and items from his nation and put them into the letter that
 * he is writing. A double click or the attach button leads to Enclose, which adds an id to one of
 * the two lists in CSMailManager; a double click on an enclosure in the writing window takes it
 * out again. This class keeps no state of its own, so closing the window leaves the chosen
 * enclosures in place. After each change the group in the writing window is drawn again from the
 * lists.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The enclosures of a game master's letter: their places in the letter, and the window from which he adds them (5262).</summary>
sealed class EnclosingWindow : WindowCode<EnclosingWindow>
{
    public static string Path => GUIPath("GUI/MailUI/5262_WIN_MailAttachItem");

    /// <summary>Opens the window in place of the letter box.</summary>
    static void Open_5262_WIN_MailAttachItem()
    {
        DeleteGUIObject(LetterBox.Path);
        AddGUIObject(Path);
    }

    static void ButtonClicked_5556_BTN_Attach()
    {
        if (IsOpened(Path))
            ButtonClicked_5262_BTN_End();
        else
            Open_5262_WIN_MailAttachItem();
    }

    static void ButtonClicked_5262_BTN_End()
    {
        DeleteGUIObject(Path);
        LetterBox.Open_5557_WIN_MailBox();
    }

    static void Rows_5262_TST_General(PnxTextureTable table) => table.Fill(Player.MyNation?.GetCommanderIDList() ?? [], _FIN_CMD_ID);

    static void Rows_5262_TST_Gear(PnxTextureTable table) => ShowThings(table, Player.MyNation?.Items ?? []);

    static void Rows_5556_TST_GeneralGoods(PnxTextureTable table) => table.Fill(CSMailManager.Instance.CmdAttatchedList, _FIN_CMD_ID);

    /// <summary>
    /// Ids for which no item is found are left out and the rest move up: of the ids 5, 9 and 7,
    /// without an item for 9, 7 is shown at place 1.
    /// </summary>
    static void Rows_5556_TST_ItemGoods(PnxTextureTable table) =>
        ShowThings(table, CSMailManager.Instance.ItemAttatchedList.Select(thing => Player.GetItemByEID(thing)).OfType<ItemComponent>());

    static void ShowThings(PnxTextureTable table, IEnumerable<ItemComponent> things)
    {
        table.IntKeyVarName = _FIN_ITEM_ID;
        table.InitDataWithoutDelete();
        foreach (var (place, thing) in things.Index())
            table.AddThing(place, thing);
        table.ReMakeTable();
    }

    /// <summary>
    /// A place without an item asks for the tooltip of id 0.
    /// </summary>
    [Serves("5556_TST_ItemGoods")]
    static void Over_5262_TST_Gear(PnxTextureTable table, int place) => ItemTooltips.OpenEIDItemTooltip(table, table.GetSortData(place)?.EID ?? 0);

    /// <summary>
    /// The button passes on the double click handlers, so both ways of enclosing obey the same
    /// checks. Without a current tab, the gear table is used.
    /// </summary>
    static void ButtonClicked_5262_BTN_Attach(PnxButton button)
    {
        if (CurrentTab(button.ParentWindow, "5262_GRP_GearTAB")?.Name == "5262_TAB_General")
            EncloseChosen("5262_TST_General", DoubleClicked_5262_TST_General);
        else
            EncloseChosen("5262_TST_Gear", DoubleClicked_5262_TST_Gear);
    }

    static void EncloseChosen(string table, Action<PnxTextureTable, int> enclose)
    {
        // Nothing happens if the window is closed or no row is selected, which a negative
        // FirstSelected means.
        if (FindControl<PnxTextureTable>(Path, table) is { FirstSelected: >= 0 and var place } found)
            enclose(found, place);
    }

    static void DoubleClicked_5262_TST_General(PnxTextureTable table, int place)
    {
        if (table.GetSortData(place) is { KeyValue: var commander } && Player.IsAttachableCommander(commander))
            Enclose(CSMailManager.Instance.CmdAttatchedList, commander, "MSYS_COMMANDER_ATTACHED");
    }

    static void DoubleClicked_5262_TST_Gear(PnxTextureTable table, int place)
    {
        if (table.GetSortData(place) is { EID: > 0 and var thing })
            Enclose(CSMailManager.Instance.ItemAttatchedList, thing, "MSYS_ITEM_ATTACHED");
    }

    static void DoubleClicked_5556_TST_GeneralGoods(PnxTextureTable table, int place) =>
        TakeOutOfLetter(CSMailManager.Instance.CmdAttatchedList, table.GetSortData(place)?.KeyValue);

    static void DoubleClicked_5556_TST_ItemGoods(PnxTextureTable table, int place) =>
        TakeOutOfLetter(CSMailManager.Instance.ItemAttatchedList, table.GetSortData(place)?.EID);

    static void Enclose(List<long> enclosures, long enclosure, string alreadyThere)
    {
        // The duplicate is looked for first, so a full list still answers that the enclosure is
        // already there. The limit holds for each list separately, so commanders don't use up the
        // room for items.
        if (enclosures.Contains(enclosure))
            MsgSystem.OnMsg(alreadyThere);
        else if (enclosures.Count >= NewLetter.MostOfAKind)
            MsgSystem.OnMsg("MSYS_ATTACH_FULL");
        else
            enclosures.Add(enclosure);
        ShowEnclosures();
    }

    static void TakeOutOfLetter(List<long> enclosures, long? enclosure)
    {
        // A place without data becomes 0. Removing an id that isn't in the list changes nothing,
        // and the ids in the item list are above 0.
        enclosures.Remove(enclosure ?? 0);
        ShowEnclosures();
    }

    static void ShowEnclosures() => UpdateContentsGroup(FindGUIWindow(WritingWindow.Path), "5556_GRP_AddItem");

    [OnRecordChanged(_FIN_ITEM_ID)]
    static void RefreshThingsToEnclose() => Refresh(Path);
}
