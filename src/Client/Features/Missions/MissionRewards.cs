/*
 * Turns the reward columns of the quest table into a sentence, a list of pictures with texts, or
 * the controls of the mission window. AmountsOf supplies the amounts for all three, so they agree
 * on which ones count and in what order. The two Update methods also store keys in the pictures,
 * and the Over methods get these keys back to choose a tooltip. Sentence and list name both an
 * item and a commander, while the window has room for one of them and prefers the item.
 */
using Larkon.Client;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>The rewards of missions: up to three amounts, and an item or a commander.</summary>
sealed class MissionRewards : WindowCode<MissionRewards>
{
    /// <summary>
    /// Counts the numbered columns of the table as well as the numbered groups of the window, so a
    /// fourth amount needs both.
    /// </summary>
    const int RewardKinds = 3;

    /// <summary>
    /// Count and item are the two values that ShowReward stored in the picture, in that order.
    /// </summary>
    static void Over_5520_PIC_Item(PnxControl picture, long count, long item) => ItemTooltips.OpenIDItemTooltip(picture, item, count);

    /// <summary>
    /// The key of this picture is the mission, not the commander, who is looked up here.
    /// </summary>
    static void Over_5520_PIC_Cmd(PnxControl picture, long quest) =>
        CommanderTooltips.OpenIDCmdInfo(picture, Data.GetCSVIntData(Quest, "QUEST_RETURN_CMD", quest));

    /// <summary>Shows the name of the reward that the picture stands for.</summary>
    [Serves("5520_BOX_Return_2", "5520_BOX_Return_3")]
    static void Over_5520_BOX_Return_1(PnxBox picture, long kind) =>
        Gui.AddTooltip(picture, GUIPath("GUI/CompulsoryGUI/TooltipUI/5377_TLT_MissionReturnType"), 0, kind);

    static string Onxxx_5377_LBL_MissionReturnType(long kind) => kind > 0 ? GetStrReturnType(kind) : "";

    /// <summary>
    /// Soldiers and commanders have texts of their own; the name of any other kind comes from its
    /// purse. A missing text gives an empty string.
    /// </summary>
    static string GetStrReturnType(long kind) => Text(kind switch
    {
        MissionRules.PaysSoldiers => 3900191,
        MissionRules.PaysCommander => 3900190,
        _ => GoodsLook.NameOf(MissionRules.PurseOf(kind)),
    })?.Trim() ?? "";

    /// <summary>The path of the picture below "Img".</summary>
    public static string GetIconPathReturnType(long kind) =>
        kind == MissionRules.PaysCommander ? "icons/unknown" : GoodsLook.PictureOf(MissionRules.PurseOf(kind));

    /// <summary>All rewards of a mission in one sentence; empty if there are none.</summary>
    public static string GetQuestCompensationString(long quest)
    {
        // The order is amounts, item, commander, the same as in GetQuestCompensation.
        List<string> parts = [.. AmountsOf(quest).Select(one => $"{GetStrReturnType(one.Kind)} {CSUtils.GetString_Currency(one.Value)}")];
        if (Data.GetCSVIntData(Quest, "QUEST_RETURN_ITEM", quest) is > 0 and var item)
            parts.Add($"{Text(3900134)}: {Data.GetKoreanName("Item", "ITEM_NAME", item)}");
        if (Data.GetCSVIntData(Quest, "QUEST_RETURN_CMD", quest) is > 0 and var commander)
            parts.Add($"{Text(3900190)}: {CommanderNames.GetCommanderName(commander)}");
        // Two parts A and B become "A, B" followed by the closing text. Without parts the closing
        // text is dropped too, because MissionNews shows no reward slip for an empty string.
        return parts.Count == 0 ? "" : $"{string.Join(", ", parts)} {Text(3900344)}";
    }

    /// <summary>All rewards of a mission, with pictures.</summary>
    public static List<RewardPart> GetQuestCompensation(long quest)
    {
        List<RewardPart> parts = [.. AmountsOf(quest)
            .Select(one => new RewardPart(ImgFactory.LoadImage("Img/" + GetIconPathReturnType(one.Kind)), CSUtils.GetString_Currency(one.Value)))];
        if (Data.GetCSVIntData(Quest, "QUEST_RETURN_ITEM", quest) is > 0 and var item)
            parts.Add(new RewardPart(ImgFactory.GetImageFromCSV("Item", "ITEM_ICON", item), Data.GetKoreanName("Item", "ITEM_NAME", item) ?? ""));
        if (Data.GetCSVIntData(Quest, "QUEST_RETURN_CMD", quest) is > 0 and var commander)
            parts.Add(new RewardPart(ImgFactory.GetImageFromCSV("Commander2", "CMD_PORTRAIT_MR", commander),
                CommanderNames.GetCommanderName(commander) ?? ""));
        return parts;
    }

    /// <summary>Shows the amounts side by side, without gaps.</summary>
    public static void UpdateCompensation(PnxWindow window, long quest)
    {
        // Places are filled from the left, whatever columns the amounts came from. If only columns
        // 1 and 3 are filled, the array has two entries: the amount of column 3 goes to place 2,
        // and place 3 is hidden.
        var amounts = AmountsOf(quest).ToArray();
        for (var place = 1; place <= RewardKinds; place++)
        {
            // Set for unused places as well, since the same window may have shown a mission with
            // more amounts before.
            window.SetVisibleControl<PnxGroup>($"5520_GRP_Return_{place}", place <= amounts.Length);
            if (place > amounts.Length)
                continue;
            var (kind, value) = amounts[place - 1];
            var icon = window.GetControl($"5520_BOX_Return_{place}");
            icon?.Image = ImgFactory.LoadImage("Img/" + GetIconPathReturnType(kind));
            // The tooltip of the picture gets its kind from here.
            icon?.VarKeyValue = kind;
            window.GetControl($"5520_LBL_ReturnValue_{place}")?.Text = CSUtils.GetString_Currency(value);
        }
    }

    /// <summary>Shows the item of the reward, or the commander if there is no item.</summary>
    public static void UpdateQuestPIC(PnxWindow window, long quest)
    {
        var item = Data.GetCSVIntData(Quest, "QUEST_RETURN_ITEM", quest);
        var commander = Data.GetCSVIntData(Quest, "QUEST_RETURN_CMD", quest);
        window.SetVisibleControl<PnxGroup>("5520_GRP_Item", item > 0);
        // The commander is shown only without an item; if there is neither, both groups are
        // hidden.
        window.SetVisibleControl<PnxGroup>("5520_GRP_Cmd", item <= 0 && commander > 0);
        if (item > 0)
        {
            var count = Data.GetCSVIntData(Quest, "QUEST_RETURN_ITEM_VALUE", quest);
            // Picture and grade box get the same count and item as keys.
            ShowReward(window, "5520_PIC_Item", ControlContent.Picture(Data.GetCSVData("Item", "ITEM_ICON", item)), count, item);
            ShowReward(window, "5520_BOX_ItemGrade", ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item), count, item);
            // The count is visible only for items that can be stacked, though its text is set in
            // either case.
            window.SetVisibleControl<PnxLabel>("5520_LBL_ItemCount", CSItemBasicInfo.Instance.IsOverlapItemCounts(item));
            window.GetControl("5520_LBL_ItemCount")?.Text = CSUtils.GetString_Currency(count);
        }
        else if (commander > 0)
        {
            // Passes the mission as the key, because Over_5520_PIC_Cmd finds the commander through
            // it.
            ShowReward(window, "5520_PIC_Cmd", ControlContent.Picture(Data.GetCSVData("Commander2", "CMD_PORTRAIT_MR", commander)), 0, quest);
        }
    }

    /// <summary>
    /// Skips a column pair unless both kind and value are above zero, so a kind with value 0 is no
    /// reward. The table is read anew each time the result is enumerated.
    /// </summary>
    static IEnumerable<(long Kind, long Value)> AmountsOf(long quest) =>
        from number in Enumerable.Range(1, RewardKinds)
        let kind = Data.GetCSVIntData(Quest, $"QUEST_RETURN_TYPE{number}", quest)
        let value = Data.GetCSVIntData(Quest, $"QUEST_RETURN_VALUE{number}", quest)
        where kind > 0 && value > 0
        select (kind, value);

    /// <summary>
    /// Stores the keys for the tooltip and then shows the content; a control that the window lacks
    /// is passed over. VarKeyName holds a number here: the count of an item, or 0 for a commander.
    /// </summary>
    static void ShowReward(PnxWindow window, string control, ControlContent content, long keyVar, long key)
    {
        if (window.GetControl(control) is not { } found)
            return;
        (found.VarKeyName, found.VarKeyValue) = (keyVar, key);
        GUIManager.Show(found, content);
    }
}
