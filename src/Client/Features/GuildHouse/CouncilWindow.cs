/*
 * Lists commanders, searches them by name and shows the selected one with his seats, reward, items
 * and circles. The list holds recipes, which are rows of the appointment table, and each recipe
 * leads to a commander through its TargetID. A click goes to ShowAppointment, which fills the
 * seats and then the details with both numbers as keys. The detail tabs read these keys back from
 * the details group, so that group must be filled before a tab can show the right commander.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The council hall: the commanders who can be appointed, and details of the selected one. The seats are in <see cref="Seats"/>.</summary>
sealed class CouncilWindow : WindowCode<CouncilWindow>
{
    const long NothingFound = 5516905;
    const long NoOwnThings = 5516906;

    public static string Path => GUIPath("GUI/UIGuildAgit/5516_WIN_AgitResolution");

    [OpensHouseBuilding(GUILD_AGITBLDG.GUILDAGIT_UNITE_BLDG)]
    static void Open_5516_WIN_AgitResolution()
    {
        // An open window is left as it is, with its search and selection. A new one gets its
        // list's default selection.
        if (!IsOpened(Path) && AddGUIObject(Path) is { } window)
            window.GetDefaultSelectedKeyValueInTable("5516_TXT_TargetCmdList");
    }

    static void Onxxx_5516_TXF_Search(PnxTextField field) => field.Hint = Text(3901089) ?? "";

    static void ButtonClicked_5516_BTN_Search(PnxButton button) => SearchCouncil(button.ParentWindow!);

    static void Entered_5516_TXF_Search(PnxTextField field) => SearchCouncil(field.ParentWindow!);

    static void SearchCouncil(PnxWindow window)
    {
        // Updating the group runs the search, because the list reads the text field when it is
        // filled. Only then can the first result be selected; the other order would select from
        // the old list.
        UpdateContentsGroup(window, "5516_GRP_Targets");
        window.GetControlByType<PnxTextureTable>("5516_TXT_TargetCmdList")?.SelectFirstNotEmptyChild();
    }

    /// <summary>The commanders who are open to the player's country, the best first, or those whose names contain the typed text.</summary>
    static IReadOnlyList<long> Rows_5516_TXT_TargetCmdList(PnxTextureTable list) =>
        CSVDataSearch.Instance.GetList_SearchName(SearchType.RESOLUTION_CMD, list.ParentWindow?.GetControl("5516_TXF_Search")?.Text.Trim())
        ?? [.. Data.GetKeyList_GaResolution(KeyOption._01).Order().Select(one => one.Value)];

    /// <summary>
    /// Looks at the slots that the list has at this moment, so the list has to be filled before
    /// this label. A missing list counts as empty and shows the text.
    /// </summary>
    static ControlContent Onxxx_5516_LBL_NothingFound(PnxLabel label) =>
        label.ParentWindow?.GetControlByType<PnxTextureTable>("5516_TXT_TargetCmdList")?.SlotCount > 0 ? ControlContent.Nothing : Text(NothingFound);

    static string? Onxxx_5516_LBL_TargetCmdName(long recipe) => CommanderNames.GetCommanderName(Data.GetGaResolution(recipe).TargetID);

    static ControlContent Onxxx_5516_PIC_TargetCmd(long recipe) =>
        CommanderKinds.Onxxx_OriginCmdID_BOX_CmdImgMR(Data.GetGaResolution(recipe).TargetID);

    static ControlContent Onxxx_5516_BOX_TargetCmdRim(long recipe) => ControlContent.Picture(CommanderPictures.RimOf(StarsOf(recipe)));

    static ControlContent Onxxx_5516_PIC_TargetCmdFlag(PnxControl picture, long recipe) =>
        CommanderKinds.Onxxx_OriginCmdID_PIC_CmdCountryFlagImg(picture, Data.GetGaResolution(recipe).TargetID);

    static string? Onxxx_5516_LBL_TargetCmdFlag(long recipe) =>
        CommanderKinds.Onxxx_OriginCmdID_LBL_CmdCountryName(Data.GetGaResolution(recipe).TargetID);

    static string Onxxx_5516_LBL_TargetCmdGrade(PnxLabel label, long recipe)
    {
        // The colour belongs to the label's style and the number to its text, and both come from
        // the same grade, as does the rim of the picture.
        label.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColor(StarsOf(recipe));
        return StarsOf(recipe) + Text(3900079);
    }

    static void Clicked_5516_TXT_TargetCmdList(PnxTextureTable list, long recipe) => ShowAppointment(list.ParentWindow!, recipe);

    static void Over_5516_TXT_TargetCmdList(PnxTextureTable list, long recipe) =>
        CommanderTooltips.OpenIDCmdInfo(list, Data.GetGaResolution(recipe).TargetID);

    public static void ShowAppointment(PnxWindow window, long recipe)
    {
        // The recipe becomes the first key of the details group and the commander the second.
        // Handlers in that group with a single number receive the second, which is why they call
        // it origin.
        var target = Data.GetGaResolution(recipe).TargetID;
        Seats.Show(window, recipe, target);
        UpdateContentsGroup(window, "5516_GRP_SelectCmd", recipe, target);
        AppointmentReward.Instance.Update_5516_BTN_Reward(window);
    }

    static string? Onxxx_5516_LBL_SelectCmdDesc(long recipe, long origin) => Data.GetKoreanName("GAResolution", "GA_RESOL_SCRIPT", recipe);

    /// <summary>
    /// Game masters also see the commander's id behind the skill.
    /// </summary>
    static string Onxxx_5516_LBL_SelectCmdSkill(long origin) => WantedInCouncil.Onxxx_5401_LBL_PassiveSkill(origin) + (Player.IsGM ? $" {origin}" : "");

    /// <summary>Shows the items that only this commander can use, or the circles to which he belongs.</summary>
    static void Changed_5516_GRP_DetailGoodsTAB(PnxToggle tab)
    {
        // The details group holds the keys of the selected commander. Without it there is nobody
        // to describe, so the tab doesn't change.
        if (tab.ParentWindow is not { } window || window.GetControl("5516_GRP_SelectCmd") is not { } about)
            return;
        ShowPage(window, tab);
        // Each page gets the keys from the details group, so a page that was hidden while another
        // commander was selected is brought up to date.
        foreach (var page in GUIManager.PagesOf(tab))
            UpdateContentsGroup(window, page, about.VarKeyName, about.VarKeyValue);
    }

    /// <summary>
    /// An item must pass both filters. It has to be a skill book or be marked for view in the
    /// workshop, and if it can be equipped, its ITEM_MNF_OPTION must also be 1. So equipment with
    /// ITEM_MNF_VIEW 1 and ITEM_MNF_OPTION 2 is left out, while a skill book that can't be equipped
    /// stays. Duplicates are dropped, and no list gives an empty one.
    /// </summary>
    static IReadOnlyList<long> Rows_5516_TXT_PrivateItemList(long origin) =>
    [
        .. from item in (Data.GetPrivateItemList(origin) ?? []).Distinct()
           let type = CSItemBasicInfo.Instance.GetItemType(item)
           where Data.GetCSVIntData("Item", "ITEM_SKILLBOOK", item) > 0 || Data.GetCSVIntData("Item", "ITEM_MNF_VIEW", item) > 0
           where !CSItemBasicInfo.Instance.IsEquipable(type) || Data.GetCSVIntData("Item", "ITEM_MNF_OPTION", item) == 1
           orderby type, Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item)
           select item,
    ];

    /// <summary>
    /// Builds the list again instead of counting slots, so unlike the label for an empty search it
    /// doesn't depend on the table being filled first.
    /// </summary>
    static ControlContent Onxxx_5516_LBL_NoOwnThings(long origin) =>
        Rows_5516_TXT_PrivateItemList(origin).Count > 0 ? ControlContent.Nothing : Text(NoOwnThings);

    /// <summary>Darkens an item if the workshop could make it but the player lacks the material.</summary>
    static ControlContent Onxxx_5516_BOX_PrivateItemOver(PnxBox box, long item) => Data.GetCSVIntData("Item", "ITEM_MNF_REQ_MINELV", item) > 0
        ? MakingWindow.Onxxx_5597_BOX_GainItemOver(box, HouseBuildings.LevelOf(GUILD_AGITBLDG.GUILDAGIT_CRAFT_BLDG), item)
        : ControlContent.Nothing;

    /// <summary>
    /// An item without a required level shows nothing instead of "Lv 0".
    /// </summary>
    static ControlContent Onxxx_5516_LBL_PrivateItemReqLv(long item) =>
        Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item) is > 0 and var level ? $"Lv {level}" : ControlContent.Nothing;

    static void Over_5516_TXT_PrivateItemList(PnxTextureTable things, long item) => ItemTooltips.OpenIDItemTooltip(things, item);

    static RowKeys Rows_5516_TXT_CmdBufList(long origin) => new(CSCMDSetBufInfo.Instance.GetCMDSetBufList(origin));

    /// <summary>
    /// The grade belongs to the commander, not to the recipe, so the recipe is first turned into
    /// its TargetID.
    /// </summary>
    static long StarsOf(long recipe) => Data.GetCSVIntData("Commander2", "CMD_GRADE", Data.GetGaResolution(recipe).TargetID);
}
