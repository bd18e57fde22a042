/*
 * Keeps the state of a recipe's reward as the server last reported it, and shows it as a chest. A
 * click requests the reward; the answer comes to OnReceiveResolutionRewardState, which stores the
 * state and updates the chest. The tooltip opens with the recipe as its key, and the 6018 methods
 * fill its title and rows from that recipe and the table GAResolution. Whether the chest appears
 * at all depends on the first item column.
 */
using Larkon.Client;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The reward for the first appointment of a commander: a chest in the council hall, and its tooltip (6018).</summary>
sealed class AppointmentReward : WindowCode<AppointmentReward>
{
    const int Rewards = 3;

    enum ResolutionReward { None, Ready, Taken }

    /// <summary>
    /// A recipe without an entry reads as None, the enum's zero value, so its chest neither shines
    /// nor sends a request.
    /// </summary>
    readonly Dictionary<long, ResolutionReward> _resolutionRewardState = [];

    /// <summary>Shows the chest if there is a reward, and lets it shine while the player can take it.</summary>
    public void Update_5516_BTN_Reward(PnxWindow window)
    {
        var recipe = Seats.RowIn(window);
        var hasReward = GetResolutionRewardItemID(recipe, 1) > 0;
        window.SetHidableControl<PnxButton>("5516_BTN_Reward", hasReward);
        if (window.GetControlByType<PnxAniBox>("5516_BOX_RewardEffect") is not { } light)
            return;
        var shines = hasReward && GetResolutionRewardState(recipe) == ResolutionReward.Ready;
        // Starts or stops the light only on a change, so repeated updates do not restart a running
        // animation.
        if (shines && !light.IsPlayAni)
            light.StartBoxAni();
        else if (!shines && light.IsPlayAni)
            light.StopBoxAni();
    }

    ResolutionReward GetResolutionRewardState(long recipe) => _resolutionRewardState.GetValueOrDefault(recipe);

    void ButtonClicked_5516_BTN_Reward(PnxButton button)
    {
        var recipe = Seats.RowIn(button);
        // The state is left as it is here; it changes when the server answers.
        if (GetResolutionRewardItemID(recipe, 1) > 0 && GetResolutionRewardState(recipe) == ResolutionReward.Ready)
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_RESOLUTION_REWARD_PAR1, recipe);
    }

    [OnCommand(PCCOMMAND_GC_RESOLUTION_REWARD_RESULT_PAR2)]
    void OnReceiveResolutionRewardState(long recipe, long state)
    {
        // The number is cast directly: 1 becomes Ready and 2 Taken, so the order of the enum must
        // match the server's numbers.
        _resolutionRewardState[recipe] = (ResolutionReward)state;
        // The state is stored even if the window is closed or disabled; the chest is then not
        // redrawn here.
        if (FindGUIWindow(CouncilWindow.Path) is { Enabled: true } window)
            Update_5516_BTN_Reward(window);
    }

    /// <summary>Logs the content of the chest, for authors of its table.</summary>
    /// <param name="control">Any control of the council hall.</param>
    public void LogResolutionRewardPreview(PnxControl control)
    {
        var recipe = Seats.RowIn(control);
        // Stops at the first empty column: with items in 1 and 3 only, it logs item 1.
        var items = Enumerable.Range(1, Rewards).Select(number => (Number: number, Item: GetResolutionRewardItemID(recipe, number)))
            .TakeWhile(one => one.Item > 0)
            .Select(one => $" item{one.Number}={one.Item} x{GetResolutionRewardCount(recipe, one.Number)}");
        Log.Info($"[ResolutionReward preview] resolID={recipe} state={(int)GetResolutionRewardState(recipe)}{string.Concat(items)}");
    }

    static void Over_5516_BTN_Reward(PnxButton chest)
    {
        var recipe = Seats.RowIn(chest);
        Gui.AddTooltip(chest, GUIPath("GUI/CompulsoryGUI/TooltipUI/6018_TLT_ResolutionReward"), recipe, recipe);
    }

    /// <summary>
    /// Text 3941065 serves None and Ready, 3941066 serves Taken.
    /// </summary>
    string? Onxxx_6018_LBL_Title(long recipe) => Text(3941065 + (GetResolutionRewardState(recipe) == ResolutionReward.Taken ? 1 : 0));

    /// <summary>
    /// Empty columns are skipped. The recipe goes along as the rows' var, and the cell methods
    /// below receive it before the item.
    /// </summary>
    static RowKeys Rows_6018_TXT_AddComepnItem(long recipe) =>
        new([.. Enumerable.Range(1, Rewards).Select(number => GetResolutionRewardItemID(recipe, number)).Where(item => item > 0)], recipe);

    static ControlContent Onxxx_6018_BOX_InItem(long recipe, long item) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(item);

    static ControlContent Onxxx_6018_BOX_InItemGrade(long recipe, long item) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item);

    static string Onxxx_6018_LBL_InItemName(PnxLabel name, long recipe, long item) => ItemValues.Onxxx_ItemID_LBL_ItemName(name, item);

    /// <summary>The number of items; empty for gear, which is always one piece.</summary>
    static ControlContent Onxxx_6018_LBL_InItemCount(long recipe, long item)
    {
        if (CSItemBasicInfo.Instance.IsEquipable(CSItemBasicInfo.Instance.GetItemType(item)))
            return ControlContent.Nothing;
        // A row knows its item but not its column, so the count is found by comparing items;
        // without a match it is 0.
        var counts = from number in Enumerable.Range(1, Rewards)
                     where GetResolutionRewardItemID(recipe, number) == item
                     select GetResolutionRewardCount(recipe, number);
        return $"{counts.FirstOrDefault()}";
    }

    static long GetResolutionRewardItemID(long recipe, int number) =>
        Data.GetCSVIntData("GAResolution", $"GA_RESOL_REWARD_ITEM_{number}", recipe);

    static long GetResolutionRewardCount(long recipe, int number) =>
        Data.GetCSVIntData("GAResolution", $"GA_RESOL_REWARD_COUNT_{number}", recipe);
}
