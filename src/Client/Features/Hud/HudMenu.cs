using Larkon.Client;
using static Larkon.Client.BGMapState;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DailyGift;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.HudLevels;
using static ZPGUIManager.HudMenu;
using static ZPGUIManager.HudSets;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>
/// Everything that lies around the map. It is made for the map that is shown, stays over changes of the map, and makes way for
/// battles and dungeons.
/// </summary>
public sealed partial class GUIManager
{
    /// <summary>The windows that are open now, in the order in which they were opened.</summary>
    public List<string> HUDUIList { get; } = [];

    /// <summary>Opens what belongs to the map, and closes what belonged to the one before.</summary>
    [ServesPlayer(PlayerCall.InitHUDMenu)]
    public void InitHUDMenu()
    {
        var set = WindowsOf(Player.CurBGMapState switch
        {
            BGMapS_Scenario => HUDType._Scenario,
            BGMapS_Guild_House => HUDType._GHouse_Me,
            BGMapS_Guild_Chaos => HUDType._GChaos,
            BGMapS_Guild_City => HUDType._GCity,
            BGMapS_Jewel_Dungeon => HUDType._Dungeon_Jewel,
            _ => HUDType._Default,
        }).FindAll(path => IsThere(path) && IsDue(path));
        foreach (var path in HUDUIList.Except(set))
            DeleteGUIObject(path);
        HUDUIList.Clear();
        HUDUIList.AddRange(set.Where(path => AddGUIObject(path, _FIN_PC_ID, Player.AID) != null));
        OpenMissionView();
        CheckHUDMenu();
        UpdateHUDMainBtnFontsize();
    }

    /// <summary>Closes it all; the next map or the end of the battle brings it back.</summary>
    [ServesPlayer(PlayerCall.SleepHUDMenu)]
    public void SleepHUDMenu()
    {
        foreach (var path in HUDUIList.ToArray())
            DeleteGUIObject(path);
        HUDUIList.Clear();
        CloseMissionView();
    }

    [OnVarChanged(_FIN_PC_GOLD)]
    [OnVarChanged(_FIN_PC_SILVERCHECK)]
    [OnVarChanged(_FIN_PC_SILVER)]
    [OnVarChanged(_FIN_PC_FAME)]
    [OnVarChanged(_FIN_PC_TROOPS)]
    [OnVarChanged(_FIN_PC_IRON)]
    [OnVarChanged(_FIN_PC_FOOD)]
    [OnVarChanged(_FIN_PC_LEVEL)]
    [OnVarChanged(_FIN_PC_COUNTRY)]
    [OnVarChanged(_FIN_QUESTING_FLAG)]
    [OnRecordChanged(_FIN_QUESTING_ID)]
    public void UpdateHUD()
    {
        foreach (var path in HUDUIList.ToArray())
            UpdateContents(path, _FIN_PC_ID, Player.AID);
    }
}

file static class HudMenu
{
    /// <summary>Windows that come only when their building has the level for them. The others wait in the dark.</summary>
    static readonly string[] ComeWithLevel =
    [
        "5106_WIN_Event", "5117_WIN_GuildWar", "5142_WIN_CWar", "6004_WIN_GuideOpen", "5120_WIN_CoolLevy", "5123_WIN_CoolTraining",
    ];

    /// <summary>A building has grown, or a new day has come: there may be more to do.</summary>
    [OnVarChanged(_FIN_PC_BLD_LV)]
    [OnVarChanged(_FIN_PC_LEFT_PRESENT)]
    [OnVarChanged(_FIN_GLOVAR_ATTENDING)]
    static void ExtendHUD()
    {
        if (Gui.HUDUIList.Count > 0 && !CSUtils.Instance.IsDisalbeDisPlay)
            Gui.InitHUDMenu();
    }

    public static bool IsThere(string path) => Game.Current.Templates.Has(path) || Game.Current.Templates.Has(UIPathInfo.GetOriginPath(path));

    public static bool IsDue(string path) => (path != GiftPath || IsGiftTime)
        && (!ComeWithLevel.Any(path.EndsWith) || Data.Tables.Rows(HUDMenu).Any(row => Convert(row.Text(HUDMenuPath)!) == path && IsUnlocked(row)));
}
