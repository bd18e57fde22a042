using Larkon.Client;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>What a building provides at its level, and what the next level adds.</summary>
sealed class BuildingProperties : WindowCode<BuildingProperties>
{
    const int People = 3900466;
    const int NewBuildings = 5129954, TaxesInTotal = 5129965, PeopleInTotal = 5129966, ShareOfTaxes = 5129967, NextVassal = 5129951;

    /// <summary>Larger formations than the one of this drill yard level are not announced.</summary>
    const long LastStepTold = 61;

    /// <summary>Above this tavern level, the next stars are not announced.</summary>
    const long LastStarsTold = 75;

    /// <summary>The drill yard levels that allow a larger formation, with the number of commanders in it.</summary>
    public static readonly (long Level, long Places)[] DrillSteps = [.. FormationRules.Steps.Where(step => step.Level <= LastStepTold)];

    /// <summary>The tavern levels from which guests with more stars come.</summary>
    static (long Level, long Stars)[] TavernSteps =>
        [.. Data.Tables.Rows("BldTavern").Select(row => (Level: row.ID, Stars: BldTavernNewCmdGreade(row.ID)))
        .GroupBy(step => step.Stars).Select(alike => alike.First())];

    /// <summary>Whether players can trade. In the Japanese edition this is only so in the mode in which players fight each other.</summary>
    static bool HasTrade =>
        GlobalConfig.Instance is not { ServerType: ServerType.JAPAN or ServerType.JAPAN_TEST, ServerMode: not ServerMode.COMBAT_JP };

    public static int GetStrNumDefaultCExplanation(long building) => BuildingRules.TableOf(Data.Tables, building) switch
    {
        "BldShop" => 3900334,
        "BldTrainingGround" => 3900335,
        "BldBarracks" => 3900336,
        "BldBreadbasket" => 3900337,
        "BldIronStorage" => 3900338,
        "BldTavern" => 3900339,
        "BldVassalHall" => 3900340,
        "BldAccountHall" => 3900341,
        "BldPrivateHouse" => 3900342,
        _ => 3900333,
    };

    public static void UpdateBuildingComent(PnxWindow window, long building, long level)
    {
        var table = BuildingRules.TableOf(Data.Tables, building);
        var (title, value) = table switch
        {
            "BldCastle" => (3900321, at => $"{at}"),
            "BldShop" => (3900322, at => $"{at}"),
            "BldTrainingGround" => (3900323, Amount("BLD_TRAG_EXP_NORMAL")),
            "BldBarracks" => (3900324, Amount("BLD_BARC_MAX_TROOPS", unit: People)),
            "BldBreadbasket" => (3900325, Amount("BLD_BRED_MAX_FOOD", unit: 3900465)),
            "BldIronStorage" => (3900326, Amount("BLD_IRON_MAX_IRON", always: 6000)),
            "BldTavern" => (3900327, at => $"{BldTavernNewCmdGreade(at)}{Text(3900079)}"),
            "BldVassalHall" => (3900328, Amount("BLD_VASS_MAX_VASSAL")),
            "BldAccountHall" => (3900329, at => $"{at}%"),
            "BldPrivateHouse" => (3900330, Amount("BLD_HOUS_DUTY", unit: People)),
            _ => (0, (Func<long, string>)(_ => "")),
        };
        var name = title == 0 ? "" : Text(title) ?? "";
        Write("5129_LBL_CurrentProperty", name);
        Write("5129_LBL_NextProperty", name);
        Write("5129_LBL_CurrentPropertyConts", value(level));
        Write("5129_LBL_NextPropertyConts", value(level + BuildingUpgrades.LevelsAtOnce(building)));
        Write("5129_LBL_CurSpecialProperty", SumOf(table, level));
        Write("5129_LBL_NextAddProperty", NewsOf(table, level));
        var hasSteps = table switch
        {
            "BldTrainingGround" => level < LastStepTold,
            "BldTavern" => level <= LastStarsTold,
            "BldVassalHall" => LevelForNextVassal(level) is not null,
            _ => false,
        };
        window.GetControlByType<PnxGroup>("5129_GRP_SpecialProperty")?.SetHidableControl(hasSteps);
        if (hasSteps)
            UpdateContentsGroup(window, "5129_GRP_SpecialProperty", ENUMLIST._FIN_PC_BLD_ID, building);

        void Write(string label, string text)
        {
            if (window.GetControlByType<PnxLabel>(label) is { } found)
                found.Text = text;
        }

        Func<long, string> Amount(string column, long always = 0, int unit = 0) => at =>
            CSUtils.GetString_Currency(Data.GetCSVIntData(table, column, at) + always) + (unit == 0 ? "" : " " + Text(unit));
    }

    /// <summary>The formation that a level of the drill yard opens, or -1.</summary>
    static long BldTrainingGroundNewDisposition(long level) =>
        Data.Tables.Rows("Formation").Where(row => row.Number("FORM_REQ_LV") == level).Select(row => row.ID).FirstOrDefault(-1);

    /// <summary>The stars of the tavern's best guests at a level.</summary>
    static long BldTavernNewCmdGreade(long level)
    {
        var stars = 9;
        while (stars > 1 && Data.GetCSVIntData("BldTavern", $"BLD_TAVE_CMDPRO_{stars}", level) <= 0)
            stars--;
        return stars;
    }

    static string Onxxx_5129_LBL_SpecialProperty_01(long building) => building switch
    {
        TrainingBuildingID => $"{Text(3900665)} {NextStep(DrillSteps, building).Level}",
        TavernBuildingID => $"{Text(3900664)} {NextStep(TavernSteps, building).Level}",
        VassalsHall_BID => $"{Text(NextVassal)}{LevelForNextVassal(Player.GetBuildingLV(building))}",
        _ => "",
    };

    static string Onxxx_5129_LBL_SpecialProperty_02(long building) => building switch
    {
        TrainingBuildingID => $"{Text(3900666)} {NextStep(DrillSteps, building).Gain}",
        TavernBuildingID => $"{NextStep(TavernSteps, building).Gain}{Text(3900331)}",
        _ => "",
    };

    /// <summary>What else a building provides at its level, or what all buildings of its kind provide together.</summary>
    static string SumOf(string table, long level) => table switch
    {
        "BldTavern" when level <= 20 => Text(3900663) ?? "",
        "BldVassalHall" => ShareAt(level),
        "BldAccountHall" => StringManager.Instance.MakeString(Text(TaxesInTotal), [Player.PlusTaxPercent]) ?? "",
        "BldPrivateHouse" => StringManager.Instance.MakeString(Text(PeopleInTotal), [Player.PeopleCount]) ?? "",
        _ => "",
    };

    /// <summary>The player's share of his vassals' taxes at a level of their hall. The table has it in tenths of a percent.</summary>
    static string ShareAt(long level)
    {
        var percent = Data.GetCSVIntData("BldVassalHall", "BLD_VASS_ADD_SILVER", level) / 10.0;
        return StringManager.Instance.MakeStringWithStrParam(Text(ShareOfTaxes), [$"{percent:0.#}"]) ?? "";
    }

    /// <summary>The next level of the vassals' hall that allows another vassal, or null.</summary>
    static long? LevelForNextVassal(long level)
    {
        var room = Data.GetCSVIntData("BldVassalHall", "BLD_VASS_MAX_VASSAL", level);
        foreach (var row in Data.Tables.Rows("BldVassalHall"))
        {
            if (row.ID > level && row.Number("BLD_VASS_MAX_VASSAL") > room)
                return row.ID;
        }
        return null;
    }

    /// <summary>The buildings that become available at a level of the castle.</summary>
    public static IEnumerable<string> BuiltAt(long castle) => Data.Tables.Rows("BldBase").Where(row => row.Number("BLD_REQ_CASTLE_LV") == castle)
        .Select(row => Data.GetKoreanName("BldBase", "BLD_BASE_NAME", row.ID) ?? "");

    /// <summary>What the next level unlocks; empty for nothing.</summary>
    static string NewsOf(string table, long level) => table switch
    {
        "BldCastle" when BuiltAt(level + 1).Any() => $"{Text(NewBuildings)} {string.Join(", ", BuiltAt(level + 1))}",
        "BldShop" when level == 20 && HasTrade => Text(3900563) ?? "",
        "BldTrainingGround" when BldTrainingGroundNewDisposition(level + 1) is >= 0 and var formation =>
            Data.GetKoreanName("Formation", "FORM_NAME", formation) + Text(3900332),
        "BldVassalHall" => ShareAt(level + 1),
        "BldTavern" when BldTavernNewCmdGreade(level + 1) is var stars && stars > BldTavernNewCmdGreade(level) => $"{stars}{Text(3900331)}",
        "BldTavern" when level > LastStarsTold => Text(3900663) ?? "",
        _ => "",
    };

    public static (long Level, long Gain) NextStep((long Level, long)[] steps, long building) =>
        Array.Find(steps, step => step.Level > Player.GetBuildingLV(building));
}
