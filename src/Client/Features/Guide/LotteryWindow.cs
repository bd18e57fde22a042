/*
 * Runs the daily lottery from the click on the lottery man to the draw. The click sends a request,
 * and the window opens when the server's packet reaches Open_5801_WIN_LotteryMission. The counts
 * for each grade come from LotteryInfoManager, which refreshes the window and the mark after
 * replacing them, while the day's total is a variable of the player. That total decides whether a
 * draw is free, paid or refused, and whether the mark is shown.
 */
using System.Numerics;
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.ItemGradeGlobalInfo;

namespace ZPGUIManager;

/// <summary>The lottery: ten missions can be drawn each day, half of them free.</summary>
sealed class LotteryWindow : WindowCode<LotteryWindow>
{
    /// <summary>
    /// Serves both as the row of the LotteryInfo table and as the lottery asked of
    /// LotteryInfoManager, which answers for 1 alone.
    /// </summary>
    const long LotteryId = 1;
    const string Mark = "Utils/Mark";

    /// <summary>Small, because there is little room between the lottery man's stall and the name of the castle.</summary>
    const float MarkScale = 0.7f;

    static readonly Vector3 OverHisHead = new(0, 9.7f, -2);

    static string Path => GUIPath("GUI/CompulsoryGUI/HUDMainUI/5801_WIN_LotteryMission");

    static long DrawsToday => Player.Amount(_FIN_PC_LOTTERY_TODAY_COUNT);

    [OnSerialized(PacketCommandID.PCCOMMAND_GC_OPEN_LOTTERYINFO_VAR0)]
    static void Open_5801_WIN_LotteryMission() => ShowAnswer(Path);

    public static void Update_5801_WIN_LotteryMission() => Refresh(Path);

    /// <summary>How many missions of a grade can be drawn each day, or -1.</summary>
    static long GetMaxCountOfLottery(long lottery, long grade)
    {
        // The columns come in numbered pairs starting at 1: if LOTTERY_TYPE_3 holds the grade,
        // LOTTERY_MAXCOUNT_3 holds its limit.
        for (var number = 1; number <= Limits.GradesOfLots; number++)
        {
            if (Data.GetCSVIntData("LotteryInfo", $"LOTTERY_TYPE_{number}", lottery) == grade)
                return Data.GetCSVIntData("LotteryInfo", $"LOTTERY_MAXCOUNT_{number}", lottery);
        }
        return Sentinel.NonSelectedValue;
    }

    static string Onxxx_5801_LBL_MythValue() => Drawn(ItemGradeGI_Mix);

    static string Onxxx_5801_LBL_LegendValue() => Drawn(ItemGradeGI_Legend);

    static string Onxxx_5801_LBL_RareValue() => Drawn(ItemGradeGI_Rare);

    static string Onxxx_5801_LBL_NamedValue() => Drawn(ItemGradeGI_Named);

    static string Onxxx_5801_LBL_TodayPickupCount() => $" {DrawsToday}/{Limits.LotsEachDay}";

    static string? Onxxx_5801_BTN_Lottery(PnxButton button)
    {
        button.Enabled = DrawsToday < Limits.LotsEachDay;
        if (button.ParentWindow?.GetControl("5801_PIC_Gold") is { } coin)
        {
            // The coin appears with the first paid draw. If five draws are free, that is at a
            // total of 5, since the total counts draws already made.
            coin.Visible = DrawsToday >= Limits.FreeLotsEachDay;
            coin.Image = ImgFactory.LoadImage(Player.Amount(_FIN_PC_SILVERCHECK) >= Prices.Lot ? "Img/icons/vouchers" : "Img/icons/gold");
        }
        return DrawsToday < Limits.FreeLotsEachDay ? Text(5801001) : StringManager.Instance.MakeString(Text(5801913), [Prices.Lot]);
    }

    static string? Tip_5801_BTN_Lottery(PnxButton button) => DrawsToday < Limits.FreeLotsEachDay ? DescriptionFromTable(button) : Text(5801912);

    static void ButtonClicked_5801_BTN_Lottery()
    {
        // The daily limit must be tested before the free one, because a total that reaches it has
        // passed the free draws too.
        if (DrawsToday >= Limits.LotsEachDay)
            MsgSystem.OnMsg("TEXTBOX_Reject_Get_LotteryQUESTItem");
        else if (DrawsToday >= Limits.FreeLotsEachDay)
            MsgSystem.OnMsg("NSYS_LOTTERY_PAY", Prices.Lot);
        else
            Draw(isPaid: false);
    }

    /// <summary>
    /// A paid draw is sent from here, after the player has answered the question that the button
    /// raised.
    /// </summary>
    [DialogAnswer("NSYS_LOTTERY_PAY")]
    static void PayForDraw() => Draw(isPaid: true);

    static void Draw(bool isPaid) => CSGameConnector.Instance.SendSerialized(PacketCommandID.PCCOMMAND_CG_CHOOSE_LOTTERYQUEST_VAR1, isPaid ? 1 : 0);

    /// <summary>
    /// LotteryInfoManager gives -1 for a grade it has no count for, which is shown as 0 drawn.
    /// </summary>
    static string Drawn(long grade) => $" {Math.Max(0, LotteryInfoManager.Instance.GetValue(LotteryId, grade))}/{GetMaxCountOfLottery(LotteryId, grade)}";

    [OnSpriteClicked(SpriteObjectType.SPOT_LotteryQuest)]
    static void OnLotteryQuestClicked() => CSGameConnector.Instance.RequestLotteryInfo();

    /// <summary>Shows a mark above the lottery man while draws are free.</summary>
    [OnVarChanged(_FIN_PC_LOTTERY_TODAY_COUNT)]
    public static void UpdateLotteryAlarm()
    {
        var things = CSCharacterObjectInfoManager.Instance;
        // Runs on each change of the total and after new lottery information. If the man is not
        // found beside the castle, no mark is attached.
        if (DrawsToday >= Limits.FreeLotsEachDay)
            things.DeleteSpriteObject(Mark);
        else if (CSLocalMapViewController.FindBesideCastle(SpriteObjectType.SPOT_LotteryQuest) is { } man)
            things.AttatchSprite(man, Mark, OverHisHead)?.Owner.LocalScale = new Vector3(MarkScale);
    }
}
