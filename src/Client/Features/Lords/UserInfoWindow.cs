/*
 * Requests another player's commanders and gear from the server and shows them in a window whose
 * key is the account. A request stores the account and formation in wanted, deletes the data held
 * so far and waits; the answer opens the window only if it is for that account. Rows and labels
 * read _curFormationType, so it must be set before the window is opened or updated. Selecting a
 * commander in either table refills the lists of what he wears.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>Shows a player's formation: its commanders and what they wear. The key is the player's account.</summary>
sealed class UserInfoWindow : WindowCode<UserInfoWindow>
{
    /// <summary>The formation in the window.</summary>
    FormationType _curFormationType;

    /// <summary>The account and formation that were requested last.</summary>
    (long Account, FormationType Type) wanted;

    static string Path => GUIPath("GUI/UIArea/5606_WIN_UserInfo");

    /// <summary>Requests the commanders of a player. The window opens when they have arrived.</summary>
    public void Request_OtherPlayerInfo(long account, FormationType type)
    {
        if (account < 1)
            return;
        // The answer carries only the account, so the formation is kept here until it arrives. A
        // second request overwrites both: after asking for 7 and then 9, the answer for 7 is
        // ignored and that for 9 opens the window.
        wanted = (account, type);
        // Must come before the request, because deleting later could remove what the answer has
        // brought.
        ForgetArmy(account);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_OTHERPLAYERINFO_CMD_ITEM_PAR1, account);
    }

    static void Closed_5606_WIN_UserInfo(long account) => ForgetArmy(account);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_OTHERPLAYERINFO_CMD_ITEM_PAR1)]
    void OnReceive_OtherPlayerInfo(long account)
    {
        if (account == wanted.Account && !GUIManager.HasTurnedAway)
            Open_5606_WIN_UserInfo(account, wanted.Type);
    }

    void Open_5606_WIN_UserInfo(long account, FormationType type)
    {
        // Any type but OFFENSE, such as DEFAULT from the player's own button, becomes DEFENSE.
        // This is set before AddGUIObject because the contents of the window depend on it.
        _curFormationType = type == FormationType.OFFENSE ? type : FormationType.DEFENSE;
        if (AddGUIObject(Path, account, account) is not { } window)
            return;
        Gui.FindGUIForm(Path)?.Focus();
        window.SetToggleValue("5606_TGL_Fomation", type == FormationType.OFFENSE);
        Update_5606_GRP_CMD(window);
    }

    /// <summary>
    /// ForgetArmy leaves the player's own data alone, so this window opens without a request.
    /// </summary>
    void ButtonClicked_5554_BTN_SelfSpy() => Open_5606_WIN_UserInfo(Player.AID, FormationType.DEFAULT);

    void ButtonClicked_5346_BTN_Spy(long account) => Request_OtherPlayerInfo(account, FormationType.OFFENSE);

    void Changed_5606_TGL_Fomation(PnxToggle toggle)
    {
        // The field must change before the update, because rows and labels read it while they are
        // filled.
        _curFormationType = toggle.Value ? FormationType.OFFENSE : FormationType.DEFENSE;
        Update_5606_GRP_CMD(toggle.ParentWindow!);
    }

    void Update_5606_GRP_CMD(PnxWindow window)
    {
        UpdateContents(window, window.VarKeyValue, window.VarKeyValue);
        // The first place can be free, so this looks for the first id above 0: from 0, 12, 7 it
        // takes 12. If all places are free, Find gives 0, and that is passed on as the commander.
        var first = Player.GetPlayerInfo(window.VarKeyValue).GetFormationCMDs(_curFormationType).Find(one => one > 0);
        // Selects without an event, as the gear is updated by the call that follows.
        window.GetControlByType<PnxTextureTable>("5606_TXT_CMD")?.SelectByKeyValue(first, raiseEvent: false);
        Update_5606_GRP_EquipList(window, first);
    }

    void Rows_5606_TXT_CMD(PnxTextureTable table, long account) =>
        FillFormation(table, Player.GetPlayerInfo(account).GetFormationCMDs(_curFormationType));

    void Rows_5606_TXT_CMD_Support(PnxTextureTable table, long account) =>
        FillFormation(table, Player.GetPlayerInfo(account).GetFormationCMD_Support(_curFormationType));

    /// <summary>Selects a commander in the formation or among its supporters, and deselects those in the other table.</summary>
    [Serves("5606_TXT_CMD_Support")]
    static void Clicked_5606_TXT_CMD(PnxTextureTable table, long commander)
    {
        var window = table.ParentWindow!;
        var other = table.Name == "5606_TXT_CMD" ? "5606_TXT_CMD_Support" : "5606_TXT_CMD";
        window.GetControlByType<PnxTextureTable>(other)?.Update_Selected_ItemAll(Sentinel.ErrorValue, raiseEvent: false);
        Update_5606_GRP_EquipList(window, commander);
    }

    static void Update_5606_GRP_EquipList(PnxWindow window, long commander) =>
        UpdateContentsGroup(window, "5606_GRP_EquipList", _FIN_CMD_ID, commander);

    static void Rows_5606_TXT_ItemList(PnxTextureTable table, long commander) => FillWorn(table, commander, WornPlaces.Gear);

    static void Rows_5606_TXT_JewelList(PnxTextureTable table, long commander) => FillWorn(table, commander, ItemRules.Gems);

    static ControlContent Onxxx_5606_LBL_Name(long account) =>
        account < 1 ? "" : ControlContent.Typed($"Lv {LevelOf(account)}  {CSUsersInfo.Instance.GetPlayerName(account)}");

    /// <summary>
    /// Colours the label while giving its text, so both are renewed together.
    /// </summary>
    static string Onxxx_5606_LBL_Country(PnxLabel label, long account)
    {
        label.Style.Normal.TextColor = CSColors.OfCountry(CountryOf(account));
        return $"{Text(3900110)}: {CountryName(CountryOf(account))}";
    }

    string Onxxx_5606_LBL_Defense(PnxLabel label, long account)
    {
        var isAttack = _curFormationType == FormationType.OFFENSE;
        label.Style.Normal.TextColor = isAttack ? CSColors.DarkPinkColor : CSColors.BlueColor;
        return $"{Text(isAttack ? 3901014 : 3901015)}: {AmountOf(account, isAttack ? _FIN_PC_CURRENT_POWER : _FIN_PC_ATTACK_POWER)}";
    }

    string? Onxxx_5606_LBL_Fomation(PnxLabel label)
    {
        var isAttack = _curFormationType == FormationType.OFFENSE;
        label.Style.Normal.TextColor = isAttack ? CSColors.DarkPinkColor : CSColors.BlueColor;
        return Text(isAttack ? 641 : 1860);
    }

    /// <summary>The text of the switch: the name of the other formation, to which it leads.</summary>
    string? Onxxx_5606_TGL_Fomation() => Text(_curFormationType == FormationType.OFFENSE ? 1860 : 641);

    string? Onxxx_5606_LBL_FomationName(long account) => Player.GetPlayerInfo(account).GetFormation(_curFormationType) is { } formation
        ? Data.GetKoreanName("Formation", "FORM_NAME", formation.GetVarValue(_FIN_POS_ID))
        : "";

    static string Onxxx_5606_LBL_EquipCmd(long id)
    {
        // The id can be 0 when the formation has no commander; the label is blank if none is
        // found.
        if (Player.GetCommander(id) is not { } commander)
            return "";
        var (type, rules) = (commander.GetVarValue(_FIN_CMD_TYPE), CSCMDBasicInfo.Instance);
        var name = $"{CommanderNames.GetCommanderName(commander.OriginCMDID)}  {commander.Grade}{Text(3900079)}";
        return $"{rules.GetString_Color_ComplexCmd(type, commander.Grade)}{name}  Lv {commander.Level}, {rules.GetString_CmdType(type)}</color>";
    }

    /// <summary>
    /// A missing item gives null and one without enchantments 0. Neither is above 0, so the label
    /// stays blank; 3 gives "+3".
    /// </summary>
    static string Onxxx_5606_LBL_ItemEnLv(long item) =>
        Player.GetItemByEID_All(item)?.GetCount(_FIN_ITEM_CUR_ENCHANT) is > 0 and var steps ? $"+{steps}" : "";

    static string Onxxx_5606_LBL_ItemReqLv(long item) =>
        Player.GetItemByEID_All(item) is { } found && Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", found.ID) is > 0 and var level ? $"Lv {level}" : "";

    /// <summary>Deletes a player's commanders and items. They could contain gear that he has taken off since, because the server doesn't report that.</summary>
    static void ForgetArmy(long account)
    {
        // The player's own commanders and items must stay: his window opens without a request, so
        // nothing here would bring them back.
        if (account != Player.AID)
            Player.GetPlayerInfo(account).MyNation?.Reset_ItemAndCmd();
    }

    /// <summary>Puts each commander in his place of the table. Free places stay empty.</summary>
    static void FillFormation(PnxTextureTable table, List<long> commanders)
    {
        table.InitDataWithoutDelete();
        table.IntKeyVarName = _FIN_CMD_ID;
        // The index in the list is the place in the table. With 12, 0, 7, places 0 and 2 have data
        // and place 1 is added without any, so 7 doesn't move up.
        foreach (var (place, commander) in commanders.Index())
            table.AddData(place, null, commander, isHavingData: commander > 0);
        table.ReMakeTable();
    }

    /// <summary>
    /// The order of the types in places decides where each item appears. Without a commander, or if
    /// he wears nothing of a type, the id is 0 and the place is added without data.
    /// </summary>
    static void FillWorn(PnxTextureTable table, long commander, ItemType[] places)
    {
        table.InitDataWithoutDelete();
        table.IntKeyVarName = _FIN_ITEM_EID;
        foreach (var (place, type) in places.Index())
        {
            var worn = Player.GetCommander(commander)?.GetItemByType(type)?.EID ?? 0;
            table.AddData(place, null, worn, isHavingData: worn > 0);
        }
        table.ReMakeTable();
    }
}
