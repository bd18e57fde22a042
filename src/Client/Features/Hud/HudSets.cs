/*
 * Turns a kind of map into the list of window paths that HudMenu opens for it. Small groups of
 * names are combined into Sets, and WindowsOf picks from there by platform and server, then makes
 * paths of the names. The lists hold candidates: HudMenu still filters them with IsDue, and closes
 * open windows whose path the new list lacks. A window shared by two maps therefore stays open
 * only if its path is the same in both. Nothing here changes after initialization.
 */
using Larkon.Client;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.HudSets.HUDType;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>Which windows are around the map: one set for each kind of map, in the order in which they open.</summary>
static class HudSets
{
    /// <summary>
    /// HudMenu.HudOfMap derives the value from the map in view. Each value needs an entry in Sets,
    /// because the lookups there have no fallback and throw for a missing key.
    /// </summary>
    public enum HUDType
    {
        _Default,
        _Scenario,
        _GCity,
        _GHouse_Me,
        _GHouse_Other,
        _GChaos,
        _Dungeon_Normal,
        _Dungeon_Private,
        _Dungeon_GWar,
        _Dungeon_Jewel,
    }

    // Names without a folder are in the HUD's own folder.
    const string Coupon = "CompulsoryGUI_Kor/HUDMainUI/5154_WIN_HudCoupon";
    const string NearEnemy = "UIGuildAgitWar/5913_WIN_SearchNearEnemy";
    const string NearEnemyInDungeon = "HUDDungeon/5539_WIN_SearchNearEnemy";
    const string WarChat = "HUDGWar/5172_WIN_GWarChat";
    /// <summary>
    /// Also serves as a test: on the share server, WindowsOf adds the return window only to sets
    /// with this bar among their common windows.
    /// </summary>
    const string UpperBar = "5133_WIN_MainDeco_Top";
    const string Return = "5159_WIN_Return";
    /// <summary>
    /// Dropped with the others on the share server, but WindowsOf puts it back on phones.
    /// </summary>
    const string Guide = "6004_WIN_GuideOpen";
    const string MasterTools = "GameMaster_WIN_Tools";

    /// <summary>
    /// Part of four sets only; the guild war maps and the dungeons name their windows themselves.
    /// </summary>
    static readonly string[] Everywhere =
    [
        UpperBar, "5107_WIN_Profile", "5134_WIN_MainDeco_Bottom", "5121_WIN_CoolStrengthen", "5143_WIN_PlayerBuff",
        "CompulsoryGUI_Kor/HUDMainUI/5112_WIN_HalidomAlarm", "5299_WIN_GMBuff", "5156_WIN_AchieveCompen",
    ];

    static readonly string[] Wars = ["5142_WIN_CWar", "5117_WIN_GuildWar", "5106_WIN_Event"];

    static readonly string[] OnPhones = ["5126_WIN_CoolMenu", "5127_WIN_CoolInfo", "5146_WIN_TutorialTip"];

    /// <summary>
    /// This group and the next two are also spread into NotOnShareServer, so a window added to one
    /// of them disappears on the share server too.
    /// </summary>
    static readonly string[] Menu = ["5137_WIN_Store", "5118_WIN_Reinforce", "5115_WIN_General"];

    static readonly string[] OnDesktops =
        ["5155_WIN_CurServer", "5120_WIN_CoolLevy", "5122_WIN_CoolGoToWar", "5123_WIN_CoolTraining", "5146_WIN_TutorialTip", .. Menu];

    static readonly string[] TownMenu = ["5145_WIN_Cash", "5138_WIN_Pub", "5298_WIN_Rank", "5116_WIN_Guild"];

    static readonly string[] FightMenu = ["5135_WIN_CombiMission", "5113_WIN_PVP"];

    /// <summary>The windows that the share server doesn't have.</summary>
    static readonly string[] NotOnShareServer =
    [
        "5122_WIN_CoolGoToWar", "5123_WIN_CoolTraining", "5120_WIN_CoolLevy", "5121_WIN_CoolStrengthen", "5126_WIN_CoolMenu",
        "5127_WIN_CoolInfo", "5114_WIN_Trade", Guide, .. Menu, .. TownMenu, .. FightMenu,
    ];

    /// <summary>
    /// Must stay below the arrays it spreads: static fields are initialized in the order of the
    /// text, and spreading one that is still null would throw.
    /// </summary>
    static readonly Dictionary<HUDType, (string[] Common, string[] Phone, string[] Desktop)> Sets = new()
    {
        [_Default] = (
            [.. Everywhere, .. Wars, Guide],
            [.. OnPhones, Coupon],
            [.. OnDesktops, .. TownMenu, "5114_WIN_Trade", .. FightMenu]),
        [_Scenario] = (
            [.. Everywhere, .. Wars, "5111_WIN_ScenarioMode", Guide],
            [.. OnPhones, Coupon],
            [.. OnDesktops, .. FightMenu]),
        [_GCity] = (
            [.. Everywhere, .. Wars, "UIGuildAgitWar/5917_WIN_HUD_GChaosRank", "RankUI/6014_WIN_BadgeBtn", Guide],
            [.. OnPhones, Coupon],
            [.. OnDesktops, .. TownMenu, "5114_WIN_Trade", .. FightMenu]),
        [_GHouse_Me] = (
            [.. Everywhere, "5106_WIN_Event"],
            [.. OnPhones, NearEnemy, Coupon, "UIGuildAgitWar/6013_WIN_CallRaid"],
            [.. OnDesktops, .. TownMenu, "5114_WIN_Trade", "6013_WIN_CallRaid"]),
        [_GHouse_Other] = (
            [
                "UIGuildAgitWar/5900_WIN_AWarTime", "UIGuildAgitWar/5901_WIN_AWarDescHelp", "UIGuildAgitWar/5902_WIN_AWarOut",
                "UIGuildAgitWar/5904_WIN_AWarSwagInfo", "UIGuildAgitWar/5903_WIN_AWarGuildInfo", WarChat, NearEnemy,
            ],
            [],
            ["5155_WIN_CurServer"]),
        [_GChaos] = (
            [
                "UIGuildAgitWar/5916_WIN_HUD_GChaosPoint", "UIGuildAgitWar/5903_WIN_AWarGuildInfo", "5134_WIN_MainDeco_Bottom",
                "UIGuildAgitWar/6012_WIN_ChaosWarMyInfo", "UIGuildAgitWar/5914_WIN_HUD_Back", "UIGuildAgitWar/5917_WIN_HUD_GChaosRank",
                "RankUI/6014_WIN_BadgeBtn", "UIGuildAgitWar/5918_WIN_HUD_GChaosBuff", "UIGuildAgitWar/5921_WIND_HUD_GChaosCount",
            ],
            [],
            [.. Menu, .. FightMenu]),
        [_Dungeon_Normal] = (
            ["HUDDungeon/5531_WIN_Operation", "HUDDungeon/5533_WIN_Reservist", "HUDDungeon/5534_WIN_StrongholdHP", WarChat],
            [NearEnemyInDungeon],
            ["HUDDungeon/5530_WIN_DescHelp"]),
        [_Dungeon_Private] = (
            ["HUDDungeon/5531_WIN_Operation", "HUDDungeon/5533_WIN_Reservist", "HUDDungeon/5441_WIN_DunTime", WarChat],
            [NearEnemyInDungeon],
            ["HUDDungeon/5530_WIN_DescHelp"]),
        [_Dungeon_GWar] = (["HUDGWar/5160_WIN_GWarMainInfo", "HUDGWar/5161_WIN_Guide", WarChat], [NearEnemyInDungeon], []),
        [_Dungeon_Jewel] = (["5134_WIN_MainDeco_Bottom", "6008_WIN_JewelDunHelp"], ["5107_WIN_Profile"], [.. Menu, .. TownMenu]),
    };

    /// <summary>Whether the bars of the desktop have a window on a map.</summary>
    public static bool IsOnDesktop(HUDType map, string window) =>
        Sets[map].Desktop.Contains(window) && !(CSGlobalGameServerInfo.Instance.IsOnShareServer && NotOnShareServer.Contains(window));

    /// <summary>The paths of a set for the current edition and layout.</summary>
    public static List<string> WindowsOf(HUDType type)
    {
        var (common, phone, desktop) = Sets[type];
        IEnumerable<string> names = [.. common, .. GlobalConfig.Instance.IsMobile ? phone : desktop];
        // Except removes the guide too, so phones get it back at the end, if their set had it. For
        // _Default on a phone, 16 names lose 5121, 5126, 5127 and the guide, which leaves 12; the
        // guide and the return window then make 14.
        if (CSGlobalGameServerInfo.Instance.IsOnShareServer)
            names = names.Except(NotOnShareServer).Concat(GlobalConfig.Instance.IsMobile ? names.Intersect([Guide]) : []);
        // The castle button of the top bar is disabled there.
        if (CSGlobalGameServerInfo.Instance.IsOnShareServer && common.Contains(UpperBar))
            names = names.Append(Return);
        else if (type == _Default && Player.IsGM)
            names = names.Append(MasterTools);
        // A name with a slash brings its own folder below GUI, so "RankUI/6014_WIN_BadgeBtn"
        // becomes "GUI/RankUI/6014_WIN_BadgeBtn" before GUIPath. IsDue compares the result with
        // the paths from the HUDMenu table, so both must be built alike.
        return [.. names.Select(name => GUIPath((name.Contains('/') ? "GUI/" : HudFolder) + name))];
    }
}
