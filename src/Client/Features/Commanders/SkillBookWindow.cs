/*
 * Runs the window in which a commander reads a skill book or writes one and leaves. A tab change
 * fills the list of commanders, a click there shows the commander and his books, and ShowBook then
 * decides whether the buttons are enabled. The selection is stored only in the keys of the groups
 * 5402_GRP_CmdInfo and 5402_GRP_ItemInfo, from which KeyOf reads it, so the commander has to be
 * shown before the book. A button only asks a question; the answer sends the request, and the
 * server's acknowledgement updates the window and shows a message.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>
/// Skill books. On the first tab, a commander reads one and has its skill for some days. On the second, he writes a book about his own skill and leaves. The
/// key var of all controls is the number of the tab.
/// </summary>
sealed class SkillBookWindow : WindowCode<SkillBookWindow>
{
    const long Reading = 1;
    const long Writing = 2;

    static string Path => GUIPath("GUI/StrengthenGearUI/5402_WIN_SkillBookCmd");

    static PnxWindow? Window => FindOpen(Path);

    /// <summary>
    /// Goes on only if the toggle yields a window, and then opens the tab that is current in it.
    /// </summary>
    public static void Open_5402_WIN_SkillBookCmd()
    {
        if (ToggleGUIObject(Path) is { } window)
            Gui.OpenTab(window, CurrentTab(window, "5402_GRP_TAB")?.Name ?? "");
    }

    static void Changed_5402_GRP_TAB(PnxToggle toggle)
    {
        if (toggle.ParentWindow is not { } window)
            return;
        ShowPage(window, toggle);
        var tab = GetTabNumber(window);
        // The two margins in a group's style serve as its two possible heights. For reading,
        // 5402_GRP_ItemInfo gets its top margin as position and 5402_GRP_CmdInfo its bottom
        // margin; for writing it is the other way round.
        foreach (var (group, isAbove) in new[] { ("5402_GRP_CmdInfo", tab == Writing), ("5402_GRP_ItemInfo", tab == Reading) })
        {
            if (window.GetControlByType<PnxGroup>(group) is { } found)
                found.ForceSetYPosition(isAbove ? found.Style.Margin.Top : found.Style.Margin.Bottom);
        }
        UpdateControlSpecial(Path, "5402_LBL_Title", tab);
        window.SetHidableControl<PnxButton>("5402_BTN_UseSkillBook", tab == Reading);
        window.SetHidableControl<PnxButton>("5402_BTN_GainSkillBook", tab == Writing);
        window.SetVisibleControl<PnxBox>("5402_BOX_Direction", tab == Writing);
        Tell(window, "");
        UpdateContentsGroup(window, "5402_GRP_CmdList", tab);
        // Selects nobody, so that no commander or book from the other tab stays in the groups'
        // keys. This also disables both buttons.
        OnClicked_5402_TXT_CmdList(window, 0);
    }

    static void Rows_5402_TXT_CmdList(PnxTextureTable table, long tab, long key) => table.Fill(PeopleFor(tab), _FIN_CMD_ID);

    /// <summary>
    /// Gives a text only if the list is empty. The one for reading contains the level that a reader
    /// needs.
    /// </summary>
    static ControlContent Onxxx_5402_LBL_NoCmd(long tab, long key) => PeopleFor(tab).Count > 0 ? ControlContent.Nothing
        : tab == Reading ? StringManager.Instance.MakeString(Text(5402914), [HandbookRules.ReadersLevel])
        : Text(5402915);

    /// <summary>
    /// Only a click by the player removes the last message. ShowAnew calls the next method
    /// directly, so an update leaves the message alone.
    /// </summary>
    static void Clicked_5402_TXT_CmdList(PnxTextureTable table, long commander)
    {
        Tell(table.ParentWindow!, "");
        OnClicked_5402_TXT_CmdList(table.ParentWindow!, commander);
    }

    /// <summary>Shows a commander, and the books that he can read or the one that he can write; 0 for no commander.</summary>
    static void OnClicked_5402_TXT_CmdList(PnxWindow window, long commander)
    {
        var tab = GetTabNumber(window);
        UpdateContentsGroup(window, "5402_GRP_Deed", tab, commander);
        // Has to come before ShowBook, which reads the commander from the key of this group.
        ShowIfThere(window, "5402_GRP_CmdInfo", tab, commander);
        UpdateContentsGroup(window, "5402_GRP_ItemList", tab, commander);
        // Stays empty for reading, so that no book is selected until the player clicks one. For
        // writing, the first entry is shown at once.
        var written = tab == Writing && Player.GetCommander(commander) is { } writer ? HandbookRules.WrittenBy(Data.Tables, writer).All : [];
        ShowBook(window, written.Length > 0 ? written[0].Id : 0);
    }

    /// <summary>
    /// Shows a book and enables the buttons only if a commander and a book are both there; book 0
    /// disables them. Both get the same state, because only the one that fits the tab is shown.
    /// </summary>
    static void ShowBook(PnxWindow window, long book)
    {
        ShowIfThere(window, "5402_GRP_ItemInfo", GetTabNumber(window), book);
        var commander = KeyOf(window, "5402_GRP_CmdInfo");
        window.SetEnableControl<PnxButton>("5402_BTN_UseSkillBook", commander > 0 && book > 0);
        window.SetEnableControl<PnxButton>("5402_BTN_GainSkillBook", commander > 0 && book > 0);
    }

    static void Rows_5402_TXT_ItemList(PnxTextureTable table, long tab, long commander) => table.Fill(BooksFor(tab, commander), _FIN_ITEM_EID);

    /// <summary>The text in place of missing books. Without a selected commander there is none.</summary>
    static ControlContent Onxxx_5402_LBL_NoItem(long tab, long commander) =>
        BooksFor(tab, commander).Count > 0 || (tab == Reading && commander < 1) ? ControlContent.Nothing : Text(tab == Reading ? 5402916 : 5402917);

    /// <summary>
    /// Ignored for writing: the list then holds books that exist already, and its keys are EIDs,
    /// while ShowBook needs a row id on that tab.
    /// </summary>
    static void Clicked_5402_TXT_ItemList(PnxTextureTable table, long book)
    {
        if (table.ParentWindow is { } window && GetTabNumber(window) == Reading)
            ShowBook(window, book);
    }

    static void Over_5402_BOX_ItemGrade(PnxBox picture, long tab, long key) => ItemTooltips.OpenIDItemTooltip(picture, KindOfBook(tab, key));

    static void Over_5402_TXT_ItemList(PnxTextureTable table, long book) => ItemTooltips.OpenEIDItemTooltip(table, book);

    static void ButtonClicked_5402_BTN_UseSkillBook(PnxButton button)
    {
        var window = button.ParentWindow!;
        // Looks both up again, because the commander or the book may have gone since the
        // selection.
        if (Player.GetCommander(KeyOf(window, "5402_GRP_CmdInfo")) is not { } reader
            || Player.GetItemByEID(KeyOf(window, "5402_GRP_ItemInfo")) is not { } book)
            return;
        var (taught, inUse) = (Data.GetCSVIntData("Item", "ITEM_GET_PS", book.ID), reader.GetCount(_FIN_CMD_SP2));
        // These ids are kept with the question and come back as the arguments of
        // RequestSpecialItemTOCmd, so the order must match its parameters.
        long[] kept = [reader.CMDID, book.EID];
        // The order of the cases matters. A known skill ends with a message, and without time left
        // the skill in use plays no role. Otherwise, with skill 12 in use, a book for 12 asks
        // SBSYS_SB_USE_RE, and a book for 15 asks SBSYS_SB_USE_IN, which gets both skills.
        if (HandbookRules.Knows(reader, taught))
            MsgSystem.OnMsg("SBSYS_SB_USE_EQUAL");
        else if (!reader.IsTimeLeftOfSP2)
            MsgSystem.Ask("SBSYS_SB_USE", kept, reader.CMDID, book.ID);
        else if (taught == inUse)
            MsgSystem.Ask("SBSYS_SB_USE_RE", kept, inUse, taught);
        else
            MsgSystem.Ask("SBSYS_SB_USE_IN", kept, reader.CMDID, inUse, taught);
    }

    /// <summary>
    /// All three questions lead to the same request. The window changes nothing itself until
    /// OnReceiveSpecialItemTOCmd gets the acknowledgement.
    /// </summary>
    [DialogAnswer("SBSYS_SB_USE")]
    [DialogAnswer("SBSYS_SB_USE_IN")]
    [DialogAnswer("SBSYS_SB_USE_RE")]
    static void RequestSpecialItemTOCmd(long commander, long book) =>
        CSGameConnector.Instance.Request(PCCOMMAND_CG_ADD_SPECIALITEM_TOCMD_PAR2, commander, book);

    [OnCommand(PCCOMMAND_GC_ACK_SPECIALITEM_TOCMD_PAR2)]
    static void OnReceiveSpecialItemTOCmd(long commander, long book)
    {
        // With the window closed there is neither sound nor message.
        if (Window is not { } window)
            return;
        Sounds.PlayOnce("CompulsorySound/UISound/UI_LevelUp_01");
        ShowAnew(window);
        // Takes the skill from the commander's data and not from the book, so that data has to be
        // updated before this command is handled.
        var skill = Data.GetKoreanName("Skill_Passive", "PSK_NAME", Player.GetPlayerData(commander, _FIN_CMD_SP2));
        Tell(window, $"{CommanderNames.Onxxx_CmdID_LBL_CmdName(commander)} {Text(5402911)} {skill}.");
    }

    static void ButtonClicked_5402_BTN_GainSkillBook(PnxButton button)
    {
        // CanLeave comes last, as it can show a message; this way it appears only for a commander
        // who has something to write.
        if (Player.GetCommander(KeyOf(button.ParentWindow!, "5402_GRP_CmdInfo")) is not { } writer
            || HandbookRules.WrittenBy(Data.Tables, writer).All is not [var books, ..]
            || !StrengthenCmdWindow.CanLeave(writer.CMDID))
            return;
        // The exchange item has its own question, which gets the amount instead of a skill and a
        // circle.
        if (books.Id == GlobalVar.CONST_ITEMID_SBEXCHANGE)
        {
            MsgSystem.Ask("SBSYS_BEXCHANGE_EXPORT", [writer.CMDID], writer.OriginCMDID, books.Id, books.Amount);
            return;
        }
        // The question gets the talent at its highest level, from PSK_MAX_LV. A circle above 0
        // selects the question SBSYS_SB_EXPORT_GIFT.
        var (talent, circle) = (writer.GetCount(_FIN_TPSK_SP), DismissWindow.CircleThatMisses(writer.OriginCMDID));
        MsgSystem.Ask(circle > 0 ? "SBSYS_SB_EXPORT_GIFT" : "SBSYS_SB_EXPORT", [writer.CMDID], writer.OriginCMDID,
            SkillLevels.At(talent, Data.GetCSVIntData("Skill_Passive", "PSK_MAX_LV", talent)), circle);
    }

    [DialogAnswer("SBSYS_SB_EXPORT")]
    [DialogAnswer("SBSYS_SB_EXPORT_GIFT")]
    [DialogAnswer("SBSYS_BEXCHANGE_EXPORT")]
    static void RequestWritingTOCmd(long commander) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQUEST_WRITING_PAR1, commander);

    /// <summary>
    /// The command doesn't name the writer. ShowAnew finds out whether he is still there, and if
    /// his record goes later, PeopleChanged updates the window again.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_ACK_REQUEST_WRITING_PAR0)]
    static void OnReceiveAckWritingTOCmd()
    {
        if (Window is not { } window)
            return;
        Sounds.PlayOnce("CompulsorySound/UISound/UI_GetItem_01");
        ShowAnew(window);
        Tell(window, Text(5402912) ?? "");
    }

    [OnRecordChanged(_FIN_CMD_ID)]
    static void PeopleChanged(long nation, long commander, ListDataUpdateType type)
    {
        // Changes of mere contents are skipped, so the selection of a book survives them.
        if (type != ListDataUpdateType.CONTENTS && Window is { } window)
            ShowAnew(window);
    }

    /// <summary>Updates the window after a change. The selected commander stays selected, unless he has left.</summary>
    static void ShowAnew(PnxWindow window)
    {
        // A commander who has left isn't found and becomes 0, which empties the details. A book
        // selected for reading is lost in either case, because showing the commander resets it.
        var chosen = Player.GetCommander(KeyOf(window, "5402_GRP_CmdInfo"))?.CMDID ?? 0;
        UpdateContentsGroup(window, "5402_GRP_CmdList", GetTabNumber(window));
        OnClicked_5402_TXT_CmdList(window, chosen);
    }

    static string? Onxxx_5402_LBL_Title(long tab, long key) => Text(tab == Reading ? 3900949 : 3900950);

    static string? Onxxx_5402_LBL_CmdList(long tab, long key) => Text(tab == Reading ? 3900951 : 3900952);

    static string? Onxxx_5402_LBL_ItemList(long tab, long key) => Text(tab == Reading ? 3900954 : 3900953);

    static string? Onxxx_5402_LBL_OptionDesc(long tab, long key) => Text(tab == Reading ? 3900956 : 3900955);

    static ControlContent Onxxx_5402_BOX_ItemGrade(long tab, long key) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(KindOfBook(tab, key));

    static ControlContent Onxxx_5402_PIC_ItemIcon(long tab, long key) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(KindOfBook(tab, key));

    static string Onxxx_5402_LBL_ItemName(PnxLabel label, long tab, long key) => ItemValues.Onxxx_ItemID_LBL_ItemName(label, KindOfBook(tab, key));

    static string Onxxx_5402_LBL_ItemGrade(PnxLabel label, long tab, long key)
    {
        // Without a book the text is empty and the color stays as it is.
        if (KindOfBook(tab, key) is not (> 0 and var book))
            return "";
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemColor(book);
        return $"[{Data.GetKoreanName("Item", "ITEM_STRGRADE", book)}]";
    }

    static string Onxxx_5402_LBL_ItemCount(PnxLabel label, long tab, long key)
    {
        if (KindOfBook(tab, key) < 1)
            return "";
        // For writing, the amount comes from the first entry for the selected commander, the same
        // one that was chosen when he was clicked. A book for reading is a single one, so it shows
        // "x1".
        var writer = tab == Writing ? Player.GetCommander(KeyOf(label.ParentWindow!, "5402_GRP_CmdInfo")) : null;
        return $"x{(writer is null ? 1 : HandbookRules.WrittenBy(Data.Tables, writer).All[0].Amount)}";
    }

    /// <summary>
    /// The exchange item shows "-" in place of a time of use.
    /// </summary>
    static string? Onxxx_5402_LBL_ItemRemain(long tab, long key) =>
        KindOfBook(tab, key) is var book && book == GlobalVar.CONST_ITEMID_SBEXCHANGE ? "-" : ItemValues.Onxxx_ItemID_LBL_ItemUseTime(book);

    /// <summary>What the book's skill does.</summary>
    static string Onxxx_5402_LBL_ItemTeaches(long tab, long key) =>
        KindOfBook(tab, key) is > 0 and var book && Data.GetCSVIntData("Item", "ITEM_GET_PS", book) is > 0 and var skill
            ? Data.GetKoreanName("Skill_Passive", "PSK_DESC", skill) ?? ""
            : "";

    /// <summary>
    /// Empty for writing, and for a commander whose second skill has no time left.
    /// </summary>
    static string Onxxx_5402_LBL_RemainTime(long tab, long commander) =>
        tab == Reading && Player.GetCommander(commander) is { IsTimeLeftOfSP2: true } reader ? SkillTexts.KnownUntil(reader) : "";

    /// <summary>
    /// Everything but 5402_TAB_02 counts as reading, even if no tab is current.
    /// </summary>
    static long GetTabNumber(PnxWindow window) => CurrentTab(window, "5402_GRP_TAB")?.Name == "5402_TAB_02" ? Writing : Reading;

    /// <summary>The commanders who have the level for reading, or a skill to write about.</summary>
    static List<long> PeopleFor(long tab) =>
        (Player.MyNation?.GetCommanderIDList(CommanderSortingType.CST_GradeLevel, CommanderFilterType.CST_All) ?? []).FindAll(id =>
            Player.GetCommander(id) is { } one
            && (tab == Reading ? one.Level >= HandbookRules.ReadersLevel : HandbookRules.WrittenBy(Data.Tables, one).All.Length > 0));

    /// <summary>The books that a commander can read, or all that were written.</summary>
    static List<long> BooksFor(long tab, long commander) =>
        tab == Writing ? Player.MyNation?.GetSBookAndExchangeItemList() ?? []
        : Player.GetCommander(commander) is { } reader
            ? Player.MyNation?.GetSkillBookItemListByMosType(Data.GetCSVIntData("Commander2", "CMD_TYPE_TMOS", reader.OriginCMDID)) ?? []
            : [];

    static void Tell(PnxWindow window, string text) => window.GetControlByType<PnxLabel>("5402_LBL_Done")?.Text = text;

    /// <summary>
    /// Reads the selection back from a group; 0 if the group is missing or nothing is selected.
    /// </summary>
    static long KeyOf(PnxWindow window, string group) => window.GetControlByType<PnxGroup>(group)?.VarKeyValue ?? 0;

    /// <summary>The row id of a book. On the first tab, the key is a single book in the bag; on the second it is already the row id.</summary>
    static long KindOfBook(long tab, long key) => tab == Writing ? key : ItemValues.KindOfItem(key);

    /// <summary>
    /// Updates the group even when it hides it, so that its key becomes 0 and KeyOf doesn't return
    /// the former selection.
    /// </summary>
    static void ShowIfThere(PnxWindow window, string group, long tab, long key)
    {
        window.SetVisibleControl<PnxGroup>(group, key > 0);
        Gui.UpdateContentsGroup(window, group, tab, key);
    }
}
