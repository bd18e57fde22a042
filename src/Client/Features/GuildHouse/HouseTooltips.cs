using Larkon.Client;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace ZPGUIManager;

/// <summary>What the question marks in the windows of the guild house explain.</summary>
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

    /// <summary>What lies behind a floor of the cellars.</summary>
    static void Over_5510_BOX_CompensationQ(PnxBox question, long floor) =>
        Gui.AddTooltip(question, GUIPath("GUI/ToolTips/5392_TLT_GDunCompensInfo"), 0, floor);

    static string Onxxx_5392_LBL_Title(long floor) => $"{Data.GetKoreanName("TroopsPosition", "TPOS_STRING", floor)} ({Text(3900655)})";

    [Serves("5392_PIC_Item_02_Icon", "5392_PIC_Item_03_Icon")]
    static ControlContent Onxxx_5392_PIC_Item_01_Icon(PnxControl picture, long floor) =>
        FindIn(floor, picture) is > 0 and var item ? ItemValues.Onxxx_ItemID_BOX_ItemIconImg(item) : ControlContent.Nothing;

    [Serves("5392_PIC_Item_02_Grade", "5392_PIC_Item_03_Grade")]
    static ControlContent Onxxx_5392_PIC_Item_01_Grade(PnxControl picture, long floor) =>
        FindIn(floor, picture) is > 0 and var item ? ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item) : ControlContent.Nothing;

    [Serves("5392_LBL_Item_02", "5392_LBL_Item_03")]
    static ControlContent Onxxx_5392_LBL_Item_01(PnxControl label, long floor) =>
        FindIn(floor, label) is > 0 and var item ? Data.GetKoreanName("Item", "ITEM_NAME", item) : ControlContent.Nothing;

    /// <summary>Who of the guild has come deepest, and which floor he has won last.</summary>
    static void Over_5510_BOX_GDunBuffQ(PnxBox question) => Gui.AddTooltip(question, GUIPath("GUI/ToolTips/5393_TLT_GDunBuffInfo"), 0, 0);

    static string Onxxx_5393_LBL_Desc_03()
    {
        var top = Guilds.GetGuildDungeonTopMemberList() ?? [];
        return string.Join("{N}", top.Chunk(2)
            .Select((one, place) => $"{(place + 1 + Text(3900670)).Trim()}: {TypedText.Quote(CSUsersInfo.Instance.GetPlayerName(one[0]) ?? "")}"
            + (one is [_, > 0 and var won] ? $" ({CellarWindow.NameOf(CellarRules.PositionOf(won - 1))})" : "")));
    }

    /// <summary>What an enemy of the whole guild leaves behind.</summary>
    static void Over_5518_BOX_BossInfoQ(PnxBox chest) => Gui.AddTooltip(chest, GUIPath("GUI/ToolTips/5388_TLT_RaidReward"), 0, 0);

    static void Over_5515_BOX_Question(PnxBox question) => Gui.AddTooltip(question, GUIPath("GUI/GUI_Kor/ToolTips/5394_TLT_GAWarInfo"), 0, 0);

    static void Over_5515_BOX_SumReward(PnxBox chest) =>
        ShowOneChart(Gui.AddTooltip(chest, GUIPath("GUI/ToolTips/5395_TLT_GAWarReward"), 0, 0), "5395_BOX_Chart_01", "5395_BOX_Chart_02");

    /// <summary>What a place brings may be something else on a combat server: its chart is the second one.</summary>
    public static void ShowOneChart(PnxWindow? tooltip, string ordinary, string combat) =>
        tooltip?.SetHidableControl<PnxGroup>(GlobalConfig.Instance.IsPKServer ? ordinary : combat, false);

    static string? Onxxx_5395_LBL_ChartTitle_02() => Text(1539);

    static string? Onxxx_5395_LBL_RowHead_02() => Text(1548);

    static string? Onxxx_5395_LBL_ColumnHead_02() => Text(1540);

    [Serves("5395_LBL_Column2_02", "5395_LBL_Column3_02", "5395_LBL_Column4_02", "5395_LBL_Column5_02")]
    static string? Onxxx_5395_LBL_Column1_02(PnxControl label) => Text(PlaceIn(label) is var place && place < 5 ? 1540 + place : 3941048);

    [Serves("5395_LBL_Info2_02", "5395_LBL_Info3_02", "5395_LBL_Info4_02", "5395_LBL_Info5_02")]
    static string Onxxx_5395_LBL_Info1_02(PnxControl label) => CSUtils.GetString_Currency(FlagWarRules.RewardFor(PlaceIn(label)));

    /// <summary>The name of a building, and what is done there.</summary>
    static string? About(GUILD_AGITBLDG building, int line) => building switch
    {
        GUILDAGIT_MAIN_BLDG => Text(3900755 + line),
        GUILDAGIT_MINE_BLDG => Text(3900760 + line),
        GUILDAGIT_CRAFT_BLDG => Text(3900777 + line),
        GUILDAGIT_HORSE_BLDG => Text(3900882 + line),
        GUILDAGIT_LAUNDRY_BLDG => line == 0 ? Data.GetKoreanName("GaBldgList", "GA_BLD_BASE_NAME", (long)building + 1) : Text(3900905 + line),
        _ => null,
    };

    /// <summary>What one's own experience in a building is good for.</summary>
    static string? AboutExperience(GUILD_AGITBLDG building, int line) => building switch
    {
        GUILDAGIT_CRAFT_BLDG => Text(3900782 + line),
        GUILDAGIT_MINE_BLDG => Text(line == 0 ? 3900754 : 3900764 + line),
        _ => null,
    };

    /// <summary>The first digit behind "LBL_Column" or "LBL_Info".</summary>
    static long PlaceIn(PnxControl label) => label.Name[9..].First(char.IsDigit) - '0';

    /// <summary>One of the three things to be found on a floor; the control's name tells which.</summary>
    static long FindIn(long floor, PnxControl control)
    {
        const string before = "Item_0";
        var number = control.Name[control.Name.IndexOf(before, StringComparison.Ordinal) + before.Length];
        return Data.GetCSVIntData("TroopsPosition", $"TPOS_DROPITEM_{number}", floor);
    }
}
