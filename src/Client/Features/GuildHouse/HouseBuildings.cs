using System.Buffers.Binary;
using Larkon.Client;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>
/// Keep, quarry and workshop of the guild house. The server sends the jobs of a building before its window opens, and after each change. The window's key is
/// the building, its var the tab.
/// </summary>
sealed class HouseBuildings : WindowCode<HouseBuildings>
{
    /// <summary>The buildings in which members can work, and their windows.</summary>
    public static readonly Dictionary<GUILD_AGITBLDG, string> HouseWindows = new()
    {
        [GUILDAGIT_MAIN_BLDG] = "5511_WIN_AgitCastle", [GUILDAGIT_MINE_BLDG] = "5512_WIN_AgitMine", [GUILDAGIT_CRAFT_BLDG] = "5513_WIN_AgitWorkshop",
    };

    public static HouseJobRules Jobs => new(Data.Tables);

    [OpensHouseBuilding(GUILDAGIT_MAIN_BLDG)]
    [OpensHouseBuilding(GUILDAGIT_MINE_BLDG)]
    [OpensHouseBuilding(GUILDAGIT_CRAFT_BLDG)]
    [OpensHouseBuilding(GUILDAGIT_DUNGEON_BLDG)]
    static void RequestStatusGuildAgit(GUILD_AGITBLDG building) => RequestStatusGuildAgit(building, 0);

    public static void RequestStatusGuildAgit(GUILD_AGITBLDG building, long tab) =>
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_STATUS_GUILD_JOB_PAR2, (long)building, tab);

    [OnText(PCCOMMAND_GC_ACK_STATUS_GUILD_JOB_BIN)]
    static void OnStatusGuildAgit(Packet packet)
    {
        const int head = 2 * sizeof(int);
        if (packet.Body.Length < head)
            return;
        var building = (GUILD_AGITBLDG)BinaryPrimitives.ReadInt32LittleEndian(packet.Body);
        var tab = BinaryPrimitives.ReadInt32LittleEndian(packet.Body[sizeof(int)..]);
        // The windows of other buildings don't show jobs.
        if (!HouseWindows.ContainsKey(building))
            return;
        var open = FindOpen(PathOf(building));
        if ((open ?? ShowAnswer(PathOf(building))) is not { } window)
            return;
        (window.Owner.Get<AgitBldgInfo>() ?? window.Owner.Add<AgitBldgInfo>()).ReadSlots(packet.Body[head..]);
        if (open is null)
            ShowHouseTab(window, window.GetControlByType<PnxToggle>(tab == 1 ? "5513_TAB_02" : $"{window.Name[..4]}_TAB_01"), building, tab);
        else
            ShowHouse(window, building, window.VarKeyName);
    }

    /// <summary>Called when a job has begun or ended.</summary>
    [OnText(PCCOMMAND_GC_UPDATE_STATUS_GUILD_JOB_BIN)]
    static void OnUpdateStatusGuildAgit(Packet packet)
    {
        if (packet.Body.Length < AgitBldgSlot.Size || AgitBldgSlot.FromBinary(packet.Body) is not { } slot
            || HouseJobRules.BuildingOf(slot.jobType) is not { } building
            || FindGUIWindow(PathOf(building)) is not { } window || InfoOf(window) is not { } info)
            return;
        info.UpdateSlot(slot);
        ShowHouse(window, building, window.VarKeyName);
    }

    public static void Delete_Win_GuildAgitBld()
    {
        foreach (var building in HouseWindows.Keys)
            DeleteGUIObject(PathOf(building));
    }

    [Serves("5512_GRP_TAB")]
    static void Changed_5511_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is { } window)
            ShowHouseTab(window, tab, (GUILD_AGITBLDG)window.VarKeyValue, 0);
    }

    /// <summary>Opens a tab of the workshop. The jobs for making and for taking apart are requested each time.</summary>
    static void Changed_5513_GRP_TAB(PnxToggle tab)
    {
        if (tab.Value || tab.ParentWindow is not { } window)
            return;
        var number = tab.Name[^1] - '1';
        ShowHouseTab(window, tab, GUILDAGIT_CRAFT_BLDG, number);
        if (number < 2)
            RequestStatusGuildAgit(GUILDAGIT_CRAFT_BLDG, number);
    }

    static void ShowHouseTab(PnxWindow window, PnxToggle? tab, GUILD_AGITBLDG building, long number)
    {
        if (tab is null)
            return;
        ShowPage(window, tab);
        ShowHouse(window, building, number);
    }

    static void ShowHouse(PnxWindow window, GUILD_AGITBLDG building, long tab)
    {
        if (building == GUILDAGIT_MAIN_BLDG)
            KeepWindow.Update_5511_WIN_AgitCastle(window);
        else
            UpdateContents(window, tab, (long)building);
    }

    /// <summary>Requests one more place for this kind of job.</summary>
    public static void RequestAddSlotGuildAgitJob(JOB_TYPE job) =>
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_ADD_SLOT_GUILDBLDG_PAR1, (long)job);

    /// <summary>Starts a job. The workshop is opened first, so that the player sees the job there.</summary>
    [DialogAnswer("GASYS_BUILD_GACASTLE")]
    [DialogAnswer("GASYS_MINE_GAMINE_FORSILVER")]
    [DialogAnswer("GASYS_MINE_GAMINE_FORIRON")]
    [DialogAnswer("GASYS_DECOMPOSE_GACRAFT"), DialogAnswer("GASYS_DECOMPOSE_STEPS_LOST")]
    [DialogAnswer("GASYS_MANUFACTURE_GACRAFT"), DialogAnswer("GASYS_MANUFACTURE_STEPS_LOST")]
    static void OnGASYS_JOB_GAGITBLD_START(long job, long piece, long item)
    {
        if (HouseJobRules.BuildingOf((JOB_TYPE)job) == GUILDAGIT_CRAFT_BLDG)
            RequestStatusGuildAgit(GUILDAGIT_CRAFT_BLDG, HouseJobRules.IsMaking((JOB_TYPE)job) ? 1 : 0);
        CSGameConnector.Instance.Request(PCCOMMAND_CG_START_GUILD_JOB_PAR3, job, piece, item);
    }

    [DialogAnswer("GASYS_INIT_COOLTIME_USINGGOLD")]
    [DialogAnswer("GASYS_INIT_COOLTIME_USINGGOLD_GACRAFT")]
    public static void RequestCompleteGuildAgitJob(long job) => CSGameConnector.Instance.Request(PCCOMMAND_CG_COMPLETE_GUILD_JOB_PAR1, job);

    [DialogAnswer("GASYS_DECOMPOSE_CANCEL")]
    [DialogAnswer("GASYS_MANUFACTURE_CANCEL")]
    static void OnGASYS_JOB_GAGITBLD_CANCEL(long job) => CSGameConnector.Instance.Request(PCCOMMAND_CG_CANCEL_GUILD_JOB_PAR1, job);

    public static string PathOf(GUILD_AGITBLDG building) => GUIPath("GUI/UIGuildAgit/" + HouseWindows[building]);

    /// <summary>The present job at a place; null if there is none.</summary>
    public static AgitBldgSlot? WorkAt(PnxWindow? window, JOB_TYPE place) =>
        InfoOf(window)?.GetSlot(place) is { GetCurRemainTime.Ticks: > 0 } slot ? slot : null;

    static AgitBldgInfo? InfoOf(PnxWindow? window) => window?.Owner.Get<AgitBldgInfo>();

    public static long LevelOf(GUILD_AGITBLDG building) => Math.Max(0, Guilds.GetAgitBldgDataInMyGuild(building, ENUMLIST._FIN_GCBLD_LV));
}
