/*
 * Lets the player enter a new name and sends it to the server together with the item that pays for
 * it. The item and its index are kept in the window's parameters from opening until ChangeName
 * reads them. Both confirm handlers take the name from the field, and ChangeName either sends it
 * or shows a warning. A refusal by the server leaves the window open; success reaches it
 * indirectly, when the item's record is deleted and CloseWithItem closes it.
 */
using Larkon.Client;
using static ZPGUIManager.NameFields;

namespace ZPGUIManager;

/// <summary>Changes the player's name. This uses up the item that opens the window, once the server has accepted the name.</summary>
sealed class RenameWindow : WindowCode<RenameWindow>
{
    const string RenameField = "5153_TXF_NameInput";
    const string RenameWarning = "5153_LBL_Warning";

    static string Path => GUIPath("GUI/TitleUI/5153_WIN_ChangedName");

    public static void Add_5153_WIN_ChangedName(long itemID, long itemIndex)
    {
        // A second call while the window is open changes nothing, so the item of the first call
        // stays in use.
        if (IsOpened(Path) || AddGUIObject(Path, ENUMLIST._FIN_ITEM_ID, itemID) is not { } window
            || window.GetControlByType<PnxTextField>(RenameField) is not { } field)
            return;
        // ChangeName expects exactly these two values in this order.
        window.Param.Param = [itemID, itemIndex];
        if (GlobalConfig.Instance.IsTessel)
            field.MaxLenght = GlobalVar.CONST_TESSEL_MAXINPUT;
    }

    [OnRaised("NSYS_NO_INVENTORY")]
    static void Delete_5153_WIN_ChangedName() => DeleteGUIObject(Path);

    static void ButtonClicked_5153_BTN_End() => Delete_5153_WIN_ChangedName();

    static void ButtonClicked_5153_BTN_Confirm(PnxControl source)
    {
        // Without a name from TakeName nothing more happens. Otherwise the result of the word
        // check travels with the name, and ChangeName decides.
        if (TakeName(source, RenameField, RenameWarning) is { } name)
            ChangeName(new CheckedText(CSTextBoardManager.Instance.IsCheckUseingkOfString(name), name));
    }

    static void SpecialButtonClicked_5153_BTN_Confirm(PnxControl source) => LetCheckName(source, RenameField, RenameWarning);

    /// <summary>Called when the server has refused the name. If the name itself is allowed, another player has it.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_CHANGE_NAME_ERROR_PAR0)]
    static void UpdateChangedName()
    {
        var window = FindGUIWindow(Path);
        // The handler gets no name from the server, so it checks what the field holds now.
        var isFine = CSTextBoardManager.Instance.IsCheckUseingkOfString(window?.GetControl(RenameField)?.Text ?? "");
        RefuseName(window, RenameWarning, isFine ? NameIsTaken : NameIsForbidden);
    }

    /// <summary>
    /// The new name is stored for whichever account the packet names, but the profile is refreshed
    /// just for the player's own. The rename window isn't closed here.
    /// </summary>
    [OnText(PacketCommandID.PCCOMMAND_GC_CHANGENAME_BIN)]
    static void OnReceiveChangeName(Packet packet)
    {
        var account = packet.Param.par1;
        CSUsersInfo.Instance.UpdateUserPlayerNameInfo(packet.UnicodeText, account);
        if (account == Player.AID)
            UpdateContents(ProfileWindow.Path, ENUMLIST._FIN_PC_ID, account);
    }

    [OnNGWord("5153_BTN_Confirm", TellsRefusal = true)]
    static void ChangeName(CheckedText name)
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        // A forbidden name and missing item parameters both end in the warning, and no request is
        // sent.
        if (name.IsValid && window.Param.Param is [long item, long index])
            CSGameConnector.Instance.RequestWithText(new(PacketCommandID.PCCOMMAND_CG_CHANGENAME_BIN, item, index), name.Text);
        else
            RefuseName(window, RenameWarning, NameIsForbidden);
    }

    /// <summary>Closes a window when the item that it was opened for has been used up.</summary>
    [OnRecordChanged(ENUMLIST._FIN_ITEM_ID)]
    static void CloseWithItem(long nation, long item, ListDataUpdateType type)
    {
        // Other changes to an item's record leave the windows open.
        if (type != ListDataUpdateType.DELETE)
            return;
        // The item for changing country is handled here too, so this method closes a window of
        // another class.
        if (item == GlobalVar.CONST_CHANGED_ITEMID)
            Delete_5153_WIN_ChangedName();
        else if (item == GlobalVar.CONST_CHANGECONTRY_ITEMID)
            ChangeCountryWindow.Delete_10001_WIN_ChangeCountry();
    }
}
