using Larkon.Client;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace ZPGUIManager;

/// <summary>The tooltips of the question marks in the windows of the guild house.</summary>
sealed class HouseTooltips : WindowCode<HouseTooltips>
{
    [Serves("5512_BOX_Question", "5513_BOX_Question", "5517_BOX_Question", "5705_BOX_Question")]
    static void Over_5511_BOX_Question(PnxBox question, long building) =>
        Gui.AddTooltip(question, GUIPath("GUI/ToolTips/5384_TLT_GAgitBldInfo"), 0, building);

    static string? Onxxx_5384_LBL_Title(long building) => About((GUILD_AGITBLDG)building, 0);

    static string? Onxxx_5384_LBL_Desc_01(long building) => About((GUILD_AGITBLDG)building, 1);

    static void Over_5596_BOX_AgitDecomposeQ(PnxBox question) =>
        Gui.AddTooltip(question, GUIPath("GUI/ToolTips/5385_TLT_GAgitPropertyInfo"), 0, (long)GUILDAGIT_CRAFT_BLDG);

    static string? Onxxx_5385_LBL_Title(long building) => AboutExperience((GUILD_AGITBLDG)building, 0);

    static string? Onxxx_5385_LBL_Desc_01(long building) => AboutExperience((GUILD_AGITBLDG)building, 1);

    static string? Onxxx_5385_LBL_Desc_02(long building) => AboutExperience((GUILD_AGITBLDG)building, 2);

    static string? Onxxx_5385_LBL_Desc_03(long building) => AboutExperience((GUILD_AGITBLDG)building, 3);

    static void Over_5515_BOX_Question(PnxBox question) => Gui.AddTooltip(question, GUIPath("GUI/GUI_Kor/ToolTips/5394_TLT_GAWarInfo"), 0, 0);

    static void Over_5515_BOX_SumReward(PnxBox chest) =>
        ShowOneChart(Gui.AddTooltip(chest, GUIPath("GUI/ToolTips/5395_TLT_GAWarReward"), 0, 0), "5395_BOX_Chart_01", "5395_BOX_Chart_02");

    /// <summary>Hides one of two tables with rewards. Combat servers can have other rewards, which are in the second one.</summary>
    public static void ShowOneChart(PnxWindow? tooltip, string ordinary, string combat) =>
        tooltip?.SetHidableControl<PnxGroup>(GlobalConfig.Instance.IsPKServer ? ordinary : combat, false);

    [Serves("5395_LBL_Column2_02", "5395_LBL_Column3_02", "5395_LBL_Column4_02", "5395_LBL_Column5_02")]
    static string? Onxxx_5395_LBL_Column1_02(PnxControl label) => Text(PlaceIn(label) is var place && place < 5 ? 1540 + place : 3941048);

    [Serves("5395_LBL_Info2_02", "5395_LBL_Info3_02", "5395_LBL_Info4_02", "5395_LBL_Info5_02")]
    static string Onxxx_5395_LBL_Info1_02(PnxControl label) => CSUtils.GetString_Currency(FlagWarRules.RewardFor(PlaceIn(label)));

    /// <summary>The name of a building, and what members can do there.</summary>
    static string? About(GUILD_AGITBLDG building, int line) => building switch
    {
        GUILDAGIT_MAIN_BLDG => Text(3900755 + line),
        GUILDAGIT_MINE_BLDG => Text(3900760 + line),
        GUILDAGIT_CRAFT_BLDG => Text(3900777 + line),
        GUILDAGIT_HORSE_BLDG => Text(3900882 + line),
        GUILDAGIT_LAUNDRY_BLDG => line == 0 ? Data.GetKoreanName("GaBldgList", "GA_BLD_BASE_NAME", (long)building + 1) : Text(3900905 + line),
        _ => null,
    };

    /// <summary>What a player's own experience in a building is for.</summary>
    static string? AboutExperience(GUILD_AGITBLDG building, int line) => building switch
    {
        GUILDAGIT_CRAFT_BLDG => Text(3900782 + line),
        GUILDAGIT_MINE_BLDG => Text(line == 0 ? 3900754 : 3900764 + line),
        _ => null,
    };

    /// <summary>The place in the ranking: the first digit after "LBL_Column" or "LBL_Info" in the control's name.</summary>
    static long PlaceIn(PnxControl label) => label.Name[9..].First(char.IsDigit) - '0';
}
