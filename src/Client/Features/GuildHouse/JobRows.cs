/*
 * Fills the three job lists of quarry and workshop and handles the buttons in their rows. Each
 * list gets its rows from PlacesFrom, which also remembers the busy places in agitSlotActivePrev
 * and, if there are any, starts a countdown. Every second the countdown compares the busy places
 * with the remembered ones: if they are equal, it renews only the time labels, otherwise it has
 * the whole window updated. The other methods look up the job at a place through
 * HouseBuildings.WorkAt each time, so a row keeps no state of its own. Requirements, prices and
 * gains come from HouseJobRules.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.JOB_TYPE;
using static ZPGUIManager.JobRows.GABldInSlotState;

namespace ZPGUIManager;

/// <summary>The places for jobs in quarry and workshop. The var of a row is the first job of its list, its key is its own job.</summary>
sealed class JobRows : WindowCode<JobRows>
{
    /// <summary>
    /// Must stay equal in DelayedCall, ReserveFunctions and CancelReserveFunctions, since the
    /// countdown is found by this name.
    /// </summary>
    const string Countdown = "Update_GldAgitTXTInRemainTime";

    /// <summary>The list for each first job, and the label for the remaining time in it.</summary>
    static readonly Dictionary<JOB_TYPE, (GUILD_AGITBLDG Building, string List, string Time)> Lists = new()
    {
        [JOBTYPE_GUILDBLDG_MINE1] = (GUILDAGIT_MINE_BLDG, "5512_TXT_MiningList", "5512_LBL_MiningTime"),
        [JOBTYPE_GUILDBLDG_DECOMPOSE1] = (GUILDAGIT_CRAFT_BLDG, "5513_TXT_DecomposeList", "5513_LBL_DecomposeTime"),
        [JOBTYPE_GUILDBLDG_MAKING1] = (GUILDAGIT_CRAFT_BLDG, "5513_TXT_MakeList", "5513_LBL_MakeTime"),
    };

    /// <summary>
    /// Returned by GainsAt for a job without a building, so that the reward labels need no null
    /// check.
    /// </summary>
    static readonly JobGains Nothing = new(Goods.None, 0, 0, 0, 0, 0);

    /// <summary>The busy places of each list at the last update, by its first job.</summary>
    readonly Dictionary<JOB_TYPE, HashSet<JOB_TYPE>> agitSlotActivePrev = [];

    /// <summary>
    /// GetSlotState chooses the state. The lock, idle and active groups of a row each show for one
    /// of them; for Slot_Default all three stay hidden.
    /// </summary>
    public enum GABldInSlotState
    {
        /// <summary>
        /// The level of the building or the experience of the member is below what the job needs.
        /// </summary>
        Slot_Lock,
        Slot_Idle,
        /// <summary>
        /// A job is running at this place.
        /// </summary>
        Slot_Active,
        /// <summary>The player has left his guild.</summary>
        Slot_Default,
    }

    static HouseJobRules Jobs => HouseBuildings.Jobs;

    RowKeys Rows_5512_TXT_MiningList(PnxTextureTable list) => PlacesFrom(JOBTYPE_GUILDBLDG_MINE1, list);

    RowKeys Rows_5513_TXT_DecomposeList(PnxTextureTable list) => PlacesFrom(JOBTYPE_GUILDBLDG_DECOMPOSE1, list);

    RowKeys Rows_5513_TXT_MakeList(PnxTextureTable list) => PlacesFrom(JOBTYPE_GUILDBLDG_MAKING1, list);

    /// <summary>
    /// Makes the rows of one list and restarts its countdown. The first job goes along as the var
    /// of the rows, which is how the methods for a label receive it.
    /// </summary>
    RowKeys PlacesFrom(JOB_TYPE first, PnxTextureTable list)
    {
        // Has to be stored before the countdown first runs, because the countdown reads this entry
        // without checking that it exists.
        agitSlotActivePrev[first] = BusyPlaces(first, list);
        KXTimer.CancelReserveFunctions(Countdown);
        // A list without running jobs needs no countdown. The argument has the same name as the
        // parameter of the delayed method.
        if (agitSlotActivePrev[first].Count > 0)
            KXTimer.ReserveFunctions(1, Countdown, ("JobTpye", (long)first));
        return new([.. PlacesOf(first).Select(job => (long)job)], (long)first);
    }

    /// <summary>Updates the remaining times every second. When a job ends, the whole window is updated.</summary>
    [DelayedCall(Countdown)]
    void Update_GldAgitTXTInRemainTime(JOB_TYPE JobTpye)
    {
        // If the window is closed or the list isn't found, the method returns without reserving
        // itself again, and so the countdown ends.
        if (!Lists.TryGetValue(JobTpye, out var shown)
            || FindControl<PnxTextureTable>(HouseBuildings.PathOf(shown.Building), shown.List) is not { ParentWindow: { } window } list)
            return;
        var busy = BusyPlaces(JobTpye, list);
        // The sets differ when a job has ended and also when one has begun, for example {1, 2}
        // before and {2} now. New labels alone wouldn't do then, because the row has to switch
        // between its groups.
        if (!busy.SetEquals(agitSlotActivePrev[JobTpye]))
        {
            // Nothing is reserved on this path; the next countdown comes from PlacesFrom when the
            // rows are made again.
            UpdateContents(window, window.VarKeyName, window.VarKeyValue);
            return;
        }
        foreach (var job in busy)
        {
            // A row or label that doesn't exist is skipped, and the other busy places are still
            // updated.
            if (list.GetSlot(HouseJobRules.PlaceOf(job))?.GetControl(shown.Time) is { } time)
                Gui.UpdateContentsControl(time, (long)JobTpye, (long)job);
        }
        // A reservation runs once, so each run has to order the next one.
        KXTimer.ReserveFunctions(1, Countdown, ("JobTpye", (long)JobTpye));
    }

    [Serves("5512_GRP_MiningActive", "5513_GRP_DecomposeActive", "5513_GRP_MakeActive")]
    static ControlContent Onxxx_ABldInSlotState_GRP_Active(PnxControl group, long job) =>
        ControlContent.ShownIf(GetSlotState(group, (JOB_TYPE)job) == Slot_Active);

    [Serves("5512_GRP_MiningIdle", "5513_GRP_DecomposeIdle", "5513_GRP_MakeIdle")]
    static ControlContent Onxxx_ABldInSlotState_GRP_Idle(PnxControl group, long job) =>
        ControlContent.ShownIf(GetSlotState(group, (JOB_TYPE)job) == Slot_Idle);

    [Serves("5512_GRP_MiningLock", "5513_GRP_DecomposeLock", "5513_GRP_MakeLock")]
    static ControlContent Onxxx_ABldInSlotState_GRP_Lock(PnxControl group, long job) =>
        ControlContent.ShownIf(GetSlotState(group, (JOB_TYPE)job) == Slot_Lock);

    /// <summary>
    /// The needed level, highlighted while the building is below it. Reaching it exactly is enough:
    /// if 5 is needed, level 4 is lacking and level 5 is not. GetSlotState uses the same
    /// comparison, so lock and highlight agree.
    /// </summary>
    [Serves("5512_LBL_ReqDesc1", "5513_LBL_DecomposeReqDesc1", "5513_LBL_MakeReqDesc1")]
    static string Onxxx_GABldInSlotState_LBL_InReqLevelDesc(PnxControl label, long job)
    {
        if (HouseJobRules.BuildingOf((JOB_TYPE)job) is not { } building)
            return "";
        var needed = Jobs.Needs((JOB_TYPE)job).Level;
        ShowLack(label, HouseBuildings.LevelOf(building) < needed);
        return Text(building == GUILDAGIT_MINE_BLDG ? 3900752 : 3900786) + needed;
    }

    /// <summary>
    /// The needed experience in the kind of work that belongs to the building. As with the level,
    /// an equal value counts as met.
    /// </summary>
    [Serves("5512_LBL_ReqDesc2", "5513_LBL_DecomposeReqDesc2", "5513_LBL_MakeReqDesc2")]
    static string Onxxx_GABldInSlotState_LBL_InReqExpDesc(PnxControl label, long job)
    {
        if (HouseJobRules.BuildingOf((JOB_TYPE)job) is not { } building)
            return "";
        var needed = Jobs.Needs((JOB_TYPE)job).Experience;
        ShowLack(label, Guilds.GetKeyValueByKeyName(Player.AID, HouseJobRules.ExperienceIn(building)) < needed);
        return Text(building == GUILDAGIT_MINE_BLDG ? 3900768 : 3900787) + CSUtils.GetString_Currency(needed);
    }

    /// <summary>The text of the button, with the number of times that the pit can still be used today.</summary>
    static string Onxxx_5512_BTN_Mininig(PnxButton button, long job)
    {
        // With 2 uses left the text ends in 2 and the daily limit. At 0 the button is disabled,
        // and the cover from Onxxx_ABldInSlotState_BOX_LockOver appears under the same condition.
        var left = UsesLeft((JOB_TYPE)job);
        button.Enabled = left > 0;
        return $"{Text(3900750)} ( {left}/{HouseJobRules.UsesPerDay} )";
    }

    /// <summary>Darkens a place that can't be used any more today, and prevents clicks on it.</summary>
    [Serves("5512_BOX_MiningLockOver", "5513_BOX_DecomposeOver", "5513_BOX_MakeOver")]
    static ControlContent Onxxx_ABldInSlotState_BOX_LockOver(long job) => ControlContent.ShownIf(UsesLeft((JOB_TYPE)job) < 1);

    /// <summary>
    /// Shows the same price that ButtonClicked_5513_BTN_DecomposeSkip asks for, as both take it
    /// from HasteFor.
    /// </summary>
    [Serves("5513_BTN_DecomposeSkip", "5513_BTN_MakeSkip")]
    static string Onxxx_5512_BTN_MiningSkip(PnxControl button, long job) => $"{HasteFor(button, (JOB_TYPE)job)}";

    [Serves("5512_LBL_MiningTime", "5513_LBL_DecomposeTime")]
    static string Onxxx_ABldInSlotState_LBL_RemainTime(PnxControl label, long job) => $"{Text(3900652)} {TimeLeft(label, (JOB_TYPE)job)}";

    /// <summary>The remaining time. Also updates the gauge beside it.</summary>
    static string Onxxx_5513_LBL_MakeTime(PnxControl label, long job)
    {
        // The countdown renews only the label named in Lists, so the gauge has to be updated from
        // here to keep moving.
        if ((label.Parent as PnxContainerControl)?.GetControlByType<PnxGauge>("5513_GAU_MakeTime") is { } gauge)
            Gui.UpdateContentsControl(gauge, (long)JOBTYPE_GUILDBLDG_MAKING1, job);
        return TimeLeft(label, (JOB_TYPE)job);
    }

    static void Onxxx_5513_GAU_MakeTime(PnxGauge gauge, long job)
    {
        // The whole time depends on the item being made, so it is taken from the running job.
        // Without a job the gauge is left as it is.
        if (HouseBuildings.WorkAt(gauge.ParentWindow, (JOB_TYPE)job) is { } slot)
            ShowProgress(gauge, Jobs.TimeFor(slot.jobType, slot.itemOID), slot.GetCurRemainTime);
    }

    static string? Onxxx_5513_LBL_MakeName(PnxLabel label, long job) => ItemValues.Onxxx_ItemID_LBL_ItemName(label, ItemOf(label, (JOB_TYPE)job));

    [Serves("5513_PIC_MakeStatus")]
    static ControlContent Onxxx_5513_PIC_DecomposeStatus(PnxControl picture, long job) =>
        ItemValues.Onxxx_ItemID_BOX_ItemIconImg(ItemOf(picture, (JOB_TYPE)job));

    [Serves("5513_BOX_MakeStatusBG")]
    static ControlContent Onxxx_5513_BOX_DecomposeStatusBG(PnxControl box, long job) =>
        ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(ItemOf(box, (JOB_TYPE)job));

    [Serves("5513_PIC_MakeStatus")]
    static void Over_5513_PIC_DecomposeStatus(PnxControl picture, long job) =>
        ItemTooltips.OpenIDItemTooltip(picture, ItemOf(picture, (JOB_TYPE)job));

    static string Onxxx_5512_LBL_Food(long job) => CSUtils.GetString_Currency(FoodFor((JOB_TYPE)job));

    /// <summary>
    /// Pits work without an item, hence the 0.
    /// </summary>
    static string Onxxx_5512_LBL_MiningHours(long job) => CSUtils.GetTimeStr(Jobs.TimeFor((JOB_TYPE)job, 0));

    [Serves("5512_PIC_RewardItem1", "5512_PIC_SaveItem1")]
    static ControlContent Onxxx_5512_PIC_MiningStatus(long job) =>
        ControlContent.Picture("CompulsoryImg/Icon/Icon_64_" + (HouseJobRules.BringsIron((JOB_TYPE)job) ? "Iron" : "Silver"));

    /// <summary>
    /// The first entry of the player's gains is the thing itself, the last one the tokens.
    /// FirstOrDefault and LastOrDefault also cope with an empty list.
    /// </summary>
    static ControlContent Onxxx_5513_PIC_RewardItem1(PnxControl picture, long job) =>
        ItemValues.Onxxx_ItemID_BOX_ItemIconImg(GainsAt(picture, (JOB_TYPE)job).Own.All.FirstOrDefault().Id);

    /// <summary>The reward for the player.</summary>
    [Serves("5513_LBL_RewardItem1")]
    static string Onxxx_5512_LBL_RewardItem1(PnxControl label, long job) =>
        CSUtils.GetString_Currency(GainsAt(label, (JOB_TYPE)job).Own.All.FirstOrDefault().Amount);

    /// <summary>The number of tokens for the wheel.</summary>
    [Serves("5513_LBL_RewardItem2")]
    static string Onxxx_5512_LBL_RewardItem2(PnxControl label, long job) => $"{GainsAt(label, (JOB_TYPE)job).Own.All.LastOrDefault().Amount}";

    [Serves("5513_LBL_RewardItem3")]
    static string Onxxx_5512_LBL_RewardItem3(PnxControl label, long job) => $"{GainsAt(label, (JOB_TYPE)job).OwnExperience}";

    /// <summary>The reward for the guild.</summary>
    [Serves("5513_LBL_SaveItem1")]
    static string Onxxx_5512_LBL_SaveItem1(PnxControl label, long job) => CSUtils.GetString_Currency(GainsAt(label, (JOB_TYPE)job).Stored);

    [Serves("5513_LBL_SaveItem2")]
    static string Onxxx_5512_LBL_SaveItem2(PnxControl label, long job) => $"{GainsAt(label, (JOB_TYPE)job).FlagPoints}";

    [Serves("5513_LBL_SaveItem3")]
    static string Onxxx_5512_LBL_SaveItem3(PnxControl label, long job) => $"{GainsAt(label, (JOB_TYPE)job).Kept}";

    /// <summary>
    /// Asks before the pit is used. The food price is passed twice: as a function that calculates
    /// it anew when called, and as the present number.
    /// </summary>
    static void ButtonClicked_5512_BTN_Mininig(long job)
    {
        var place = (JOB_TYPE)job;
        // Calculated without the blessing, whereas GainsAt counts it while the player has the
        // buff. The index requires that a pit brings the player at least one thing.
        var brought = Jobs.GainsOf(place, HouseBuildings.LevelOf(GUILDAGIT_MINE_BLDG), 0, isBlessed: false).Own.All[0].Amount;
        var question = HouseJobRules.BringsIron(place) ? "GASYS_MINE_GAMINE_FORIRON" : "GASYS_MINE_GAMINE_FORSILVER";
        MsgSystem.Ask(question, [job, 0, 0], () => FoodFor(place), FoodFor(place), brought);
    }

    /// <summary>
    /// Sends the request at once, while the workshop first asks with the price.
    /// </summary>
    static void ButtonClicked_5512_BTN_MiningSkip(long job) => HouseBuildings.RequestCompleteGuildAgitJob(job);

    [Serves("5513_BTN_MakeSkip")]
    static void ButtonClicked_5513_BTN_DecomposeSkip(PnxButton button, long job) =>
        MsgSystem.Ask("GASYS_INIT_COOLTIME_USINGGOLD_GACRAFT", [job], HasteFor(button, (JOB_TYPE)job));

    static void ButtonClicked_5513_BTN_DecomposeCancel(PnxButton button, long job) =>
        MsgSystem.Ask("GASYS_DECOMPOSE_CANCEL", [job], ItemOf(button, (JOB_TYPE)job));

    static void ButtonClicked_5513_BTN_MakeCancel(PnxButton button, long job) =>
        MsgSystem.Ask("GASYS_MANUFACTURE_CANCEL", [job], ItemOf(button, (JOB_TYPE)job));

    /// <summary>
    /// The window gets the place within the list, not the job.
    /// </summary>
    static void ButtonClicked_5513_BTN_Decompose(long job) => TakeApartWindow.Open_5596_WIN_AgitDecompose(HouseJobRules.PlaceOf((JOB_TYPE)job));

    static void ButtonClicked_5513_BTN_Make(long job) => MakingWindow.Open_5597_WIN_AgitMaking(HouseJobRules.PlaceOf((JOB_TYPE)job));

    /// <summary>
    /// Counts up from the first job, so the jobs of one list must have consecutive values in
    /// JOB_TYPE.
    /// </summary>
    static IEnumerable<JOB_TYPE> PlacesOf(JOB_TYPE first) => Enumerable.Range((int)first, HouseJobRules.Places).Select(job => (JOB_TYPE)job);

    static HashSet<JOB_TYPE> BusyPlaces(JOB_TYPE first, PnxControl list) =>
        [.. PlacesOf(first).Where(job => HouseBuildings.WorkAt(list.ParentWindow, job) != null)];

    /// <summary>
    /// The lock is tested before the running job, so a place that no longer meets its needs appears
    /// locked even while work goes on there. If level 3 and 100 experience are needed, a member
    /// with 99 sees the lock; with 100 he sees the idle or the active group.
    /// </summary>
    static GABldInSlotState GetSlotState(PnxControl control, JOB_TYPE job)
    {
        if (Guilds.FindGuildMemberByAID(Player.AID) is not { } member || HouseJobRules.BuildingOf(job) is not { } building)
            return Slot_Default;
        var (level, experience) = Jobs.Needs(job);
        return HouseBuildings.LevelOf(building) < level || member.GetCount(HouseJobRules.ExperienceIn(building)) < experience ? Slot_Lock
            : HouseBuildings.WorkAt(control.ParentWindow, job) is null ? Slot_Idle
            : Slot_Active;
    }

    static long UsesLeft(JOB_TYPE job) => Player.Amount(HouseJobRules.UsesLeft(job));

    /// <summary>
    /// The item in work at a place; 0 if no job runs there or the job has no item.
    /// </summary>
    static long ItemOf(PnxControl control, JOB_TYPE job) => HouseBuildings.WorkAt(control.ParentWindow, job)?.itemOID ?? 0;

    static long FoodFor(JOB_TYPE pit) => Jobs.PriceOf(pit, HouseBuildings.LevelOf(GUILDAGIT_MINE_BLDG), 0)[_FIN_PC_FOOD];

    static long HasteFor(PnxControl control, JOB_TYPE job) => Jobs.HasteFor(job, ItemOf(control, job));

    /// <summary>
    /// The gains depend on the building's present level, the item in work and whether the player
    /// has the buff.
    /// </summary>
    static JobGains GainsAt(PnxControl control, JOB_TYPE job) => HouseJobRules.BuildingOf(job) is { } building
        ? Jobs.GainsOf(job, HouseBuildings.LevelOf(building), ItemOf(control, job), Player.GetMyPlayerBuf(GlobalVar.CONST_GABLD_NEW_BUFFID) != null)
        : Nothing;

    /// <summary>
    /// Gives the text for a time of zero when no job runs.
    /// </summary>
    static string TimeLeft(PnxControl control, JOB_TYPE job) =>
        CSUtils.GetTimeStr(HouseBuildings.WorkAt(control.ParentWindow, job)?.GetCurRemainTime ?? default);

    /// <summary>Highlights a condition that isn't met.</summary>
    static void ShowLack(PnxControl label, bool isLacking) =>
        label.Style.Normal.TextColor = (isLacking ? label.Style.Active : label.Style.Focused).TextColor;

    /// <summary>
    /// Fills the gauge with the elapsed time: of 600 seconds with 150 left, it shows 450 of 600.
    /// The maximum is at least 2, so that a job without duration doesn't leave the gauge with an
    /// empty range. KeepWindow uses this too.
    /// </summary>
    public static void ShowProgress(PnxGauge gauge, TimeSpan whole, TimeSpan left)
    {
        gauge.Max_Value = Math.Max(2, (float)whole.TotalSeconds);
        gauge.CurrentValue = (float)(whole - left).TotalSeconds;
    }
}
