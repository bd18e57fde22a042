/*
 * Shows the keep with either the price of a meal or the progress of the present one, above the
 * list of levels. Update_5511_WIN_AgitCastle switches between the two groups and, during a meal,
 * starts the countdown through CountMeal. The countdown renews the time group and reserves itself
 * until MealIn finds no job, then calls Update_5511_WIN_AgitCastle to bring the price back.
 * Nothing is stored here: level, meal, price and gains are read anew at each use.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.JOB_TYPE;

namespace ZPGUIManager;

/// <summary>The keep of the guild house: members give it food to raise its level, and the list shows what each level opens.</summary>
sealed class KeepWindow : WindowCode<KeepWindow>
{
    const string MealCountdown = "Update_5511_GRP_UpgradeTime";
    /// <summary>
    /// The text for levels that have no entry of their own in GaBldgList.
    /// </summary>
    const long HigherBuildings = 5511902;

    /// <summary>
    /// Counted from 0, so row 0 is shown as Lv 1 and row 14 as Lv 15. A row is reached if its
    /// number is below the keep's level: at level 3, rows 0 to 2 are reached and row 3 is locked.
    /// </summary>
    static readonly long[] Levels = [.. Enumerable.Range(0, 15).Select(level => (long)level)];

    static HouseJobRules Jobs => HouseBuildings.Jobs;

    /// <summary>
    /// What one meal brings at the keep's present level, without item or blessing.
    /// </summary>
    static JobGains Gains => Jobs.GainsOf(JOBTYPE_GUILDBLDG_BUILD, HouseBuildings.LevelOf(GUILDAGIT_MAIN_BLDG), 0, isBlessed: false);

    static long PriceOfMeal => Jobs.PriceOf(JOBTYPE_GUILDBLDG_BUILD, HouseBuildings.LevelOf(GUILDAGIT_MAIN_BLDG), 0)[_FIN_PC_FOOD];

    /// <summary>Shows the price of a meal, or the remaining time of the present one.</summary>
    public static void Update_5511_WIN_AgitCastle(PnxWindow window)
    {
        // Read once, so that exactly one of the two groups is visible.
        var isFed = MealIn(window) is not null;
        window.SetHidableControl<PnxGroup>("5511_GRP_UpgradeIdle", !isFed);
        window.SetHidableControl<PnxGroup>("5511_GRP_UpgradeProgress", isFed);
        UpdateContents(window, 0, (long)GUILDAGIT_MAIN_BLDG);
        if (isFed)
            CountMeal();
    }

    /// <summary>Updates the remaining time every second. At the end, the price is shown again.</summary>
    [DelayedCall(MealCountdown)]
    static void Update_5511_GRP_UpgradeTime()
    {
        // With the window closed nothing is reserved again, and the countdown ends.
        if (FindGUIWindow(HouseBuildings.PathOf(GUILDAGIT_MAIN_BLDG)) is not { } window)
            return;
        if (MealIn(window) is null)
        {
            // No meal is left, so this call shows the price and doesn't start another countdown.
            Update_5511_WIN_AgitCastle(window);
            return;
        }
        // Only the group with the time changes from second to second, so the rest of the window is
        // left alone.
        UpdateContentsGroup(window, "5511_GRP_UpgradeTime", 0, (long)GUILDAGIT_MAIN_BLDG);
        CountMeal();
    }

    static IReadOnlyList<long> Rows_5511_TXT_StatusList() => Levels;

    static ControlContent Onxxx_5511_BOX_StatusBg(long level) =>
        ControlContent.Picture("CompulsoryImg/UI/Box_01_" + (level < HouseBuildings.LevelOf(GUILDAGIT_MAIN_BLDG) ? "normal" : "disable"));

    static ControlContent Onxxx_5511_BOX_StatusLock(long level) =>
        ControlContent.Picture(level < HouseBuildings.LevelOf(GUILDAGIT_MAIN_BLDG) ? null : "CompulsoryImg/UI/Box_Lock_01");

    static string Onxxx_5511_LBL_StatusLevel(PnxLabel label, long level)
    {
        ShowReached(label, level);
        return $"Lv {level + 1}";
    }

    /// <summary>The building that a level opens. Higher levels only let the other buildings grow further.</summary>
    static string? Onxxx_5511_LBL_StatusName(PnxLabel label, long level)
    {
        ShowReached(label, level);
        // The ids are two ahead of the row numbers: row 0, shown as Lv 1, reads the name with id
        // 2.
        return Data.GetKoreanName("GaBldgList", "GA_BLD_BASE_NAME", level + 2) ?? Text(HigherBuildings);
    }

    static void Onxxx_5511_GAU_UpgradeTime(PnxGauge gauge)
    {
        // Without a meal the gauge keeps its last values.
        if (MealIn(gauge.ParentWindow) is { } meal)
            JobRows.ShowProgress(gauge, Jobs.TimeFor(JOBTYPE_GUILDBLDG_BUILD, 0), meal.GetCurRemainTime);
    }

    static string Onxxx_5511_LBL_UpgradeTime(PnxLabel label) => CSUtils.GetTimeStr(MealIn(label.ParentWindow)?.GetCurRemainTime ?? default);

    static string Onxxx_5511_LBL_Hours() => CSUtils.GetTimeStr(Jobs.TimeFor(JOBTYPE_GUILDBLDG_BUILD, 0));

    static string Onxxx_5511_LBL_Food() => CSUtils.GetString_Currency(PriceOfMeal);

    static ControlContent Onxxx_5511_PIC_RewardItem1() => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(Gains.Own.All[0].Id);

    static string Onxxx_5511_LBL_RewardItem1() => $"{Gains.Own.All[0].Amount}";

    static string Onxxx_5511_LBL_RewardItem2() => $"{Gains.Own.All[^1].Amount}";

    static string Onxxx_5511_LBL_SaveItem1() => $"{Gains.FlagPoints}";

    static string Onxxx_5511_LBL_SaveItem2() => $"{Gains.Kept}";

    /// <summary>
    /// The price goes along as a function and as a number, like in the quarry. The minutes are cut
    /// to whole ones, so 90.5 becomes 90.
    /// </summary>
    static void ButtonClicked_5511_BTN_Upgrade() =>
        MsgSystem.Ask(
            "GASYS_BUILD_GACASTLE", [(long)JOBTYPE_GUILDBLDG_BUILD, 0, 0], () => PriceOfMeal,
            PriceOfMeal, Gains.OwnExperience, Gains.Own.All[0].Amount, Gains.Own.All[^1].Amount, (long)Jobs.TimeFor(JOBTYPE_GUILDBLDG_BUILD, 0).TotalMinutes);

    static void ButtonClicked_5511_BTN_UpgradeSkip() =>
        MsgSystem.Ask("GASYS_INIT_COOLTIME_USINGGOLD", [(long)JOBTYPE_GUILDBLDG_BUILD], Jobs.HasteFor(JOBTYPE_GUILDBLDG_BUILD, 0));

    /// <summary>The job that consumes the present meal; null for none.</summary>
    static AgitBldgSlot? MealIn(PnxWindow? window) => HouseBuildings.WorkAt(window, JOBTYPE_GUILDBLDG_BUILD);

    /// <summary>
    /// Reached levels take the colour of the Active style here, whereas JobRows.ShowLack uses that
    /// colour for a condition that isn't met.
    /// </summary>
    static void ShowReached(PnxLabel label, long level) =>
        label.Style.Normal.TextColor = (level < HouseBuildings.LevelOf(GUILDAGIT_MAIN_BLDG) ? label.Style.Active : label.Style.Focused).TextColor;

    /// <summary>
    /// Cancels first because the window can be updated while a countdown is pending; otherwise two
    /// would run side by side, each reserving itself again.
    /// </summary>
    static void CountMeal()
    {
        KXTimer.CancelReserveFunctions(MealCountdown);
        KXTimer.ReserveFunctions(1, MealCountdown);
    }
}
