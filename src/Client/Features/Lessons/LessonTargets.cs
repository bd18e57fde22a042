using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

public enum ArrowTarget { Building, Plot, City, BesideCastle }

/// <summary>A control that is the target of a tutorial mission.</summary>
public readonly record struct TutorialControl(long Quest, string Window, string Control);

/// <summary>An arrow to something on the map that is the target of a tutorial mission.</summary>
/// <param name="Number">The number of the building, the field or the province, or the kind of object beside the castle.</param>
/// <param name="Screen">The position of its button on the screen, relative to the target.</param>
/// <param name="Place">The position of the arrow in the world, relative to the target.</param>
public readonly record struct TutorialArrow(long Quest, ArrowTarget Target, long Number, ArrowBtnPos Side, Vector2 Screen, Vector3 Place);

/// <summary>Finds the targets of the tutorial missions: a control, or something on a map.</summary>
static class LessonTargets
{
    const string Quest = "Quest";

    const long Plots = 10, ElbowRoomMission = 10301;

    /// <summary>The map on which each kind of field or mine is taken, and the table with its positions.</summary>
    static readonly Dictionary<long, (BGMapState Map, string Table, string Column)> Lands = new()
    {
        [(long)Deed.TakeField] = (BGMapState.BGMapS_Farm, "LocalEstate_Farm", "LOCAL_ESTATE_FARM"),
        [(long)Deed.TakeSilverMine] = (BGMapState.BGMapS_Silver, "LocalEstate_Silver", "LOCAL_ESTATE_SILVER"),
        [(long)Deed.TakeIronMine] = (BGMapState.BGMapS_Iron, "LocalEstate_Iron", "LOCAL_ESTATE_IRON"),
    };

    /// <summary>Goals that lead to an object beside the castle, and not to a building.</summary>
    static readonly Dictionary<long, SpriteObjectType> BesideCastle = new()
    {
        [(long)Deed.SeeMine] = SpriteObjectType.SPOT_JewelDungeon, [(long)Deed.SeeTourney] = SpriteObjectType.SPOT_HallofFame, [(long)Deed.WinDuel] = SpriteObjectType.SPOT_ManToMan,
        [(long)Deed.SeeGuildHouse] = SpriteObjectType.SPOT_EnterGuild,
    };

    static CSVDataParser Parser => CSVDataParser.Instance;

    static CSPlayer Player => CSPlayer.Instance;

    public static IEnumerable<TutorialControl> GetTutorialControls() => TutorialQuests.Select(GetTutorialControl).OfType<TutorialControl>();

    /// <summary>The control that is the target of a mission, whether or not the mission is over; null if the target is on a map.</summary>
    public static TutorialControl? GetTutorialControl(long quest) => ControlOf(quest) is { } control
        ? new(quest, UIPathInfo.GetGUIPath(Parser.GetCSVData(Quest, "QUEST_GUI_NAME", quest) ?? ""), control) : null;

    /// <summary>Whether a mission asks for a field or a mine.</summary>
    public static bool IsAboutPlot(long quest) => Lands.ContainsKey(Parser.GetCSVIntData(Quest, "QUEST_COM_SORT1", quest));

    /// <summary>The arrows for the current lessons on a map.</summary>
    public static IEnumerable<TutorialArrow> GetTutorialArrows(BGMapState map) => TutorialQuests
        .Where(quest => ArrowOf(quest).X >= 1)
        .SelectMany(quest => quest switch
        {
            _ when Lands.TryGetValue(Parser.GetCSVIntData(Quest, "QUEST_COM_SORT1", quest), out var land) =>
                map == land.Map ? PlotArrows(quest, land.Table, land.Column) : [],
            LessonOf.Moving => map == BGMapState.BGMapS_World
                ? [new(quest, ArrowTarget.City, 2, ArrowBtnPos.ABP_East, ArrowOf(quest) + new Vector2(110, 26), new(-25.39f, -0.63f, -2))]
                : [],
            _ => map == BGMapState.BGMapS_MYCity ? BuildingArrows(quest) : [],
        });

    static IEnumerable<long> TutorialQuests => (Player.MyNation?.QuestIngs ?? Enumerable.Empty<KeyValuePair<long, QuestIng>>())
        .Where(quest => quest.Value.GetVarValue(ENUMLIST._FIN_QUESTING_FLAG) == MissionFlag.UnderWay
            && Parser.GetCSVIntData(Quest, "QUEST_TYPE", quest.Key) == MissionRules.Lesson)
        .Select(quest => quest.Key).Concat(HasLostField ? [LessonOf.Fields] : []);

    /// <summary>Whether a new player has lost his field. He is shown again how to get one.</summary>
    static bool HasLostField => Player.HasLearned(LessonOf.Fields) && LessonPointers.IsLed && Player.GetPlayerData(0, ENUMLIST._FIN_PC_FARM_INDEX) < 0;

    /// <summary>Whether the player has received the mission to which the lessons about a larger drill yard belong.</summary>
    public static bool IsYardAskedFor => Player.MyNation?.QuestIngs[ElbowRoomMission] != null || Player.HasLearned(ElbowRoomMission);

    static IEnumerable<TutorialArrow> PlotArrows(long quest, string table, string column)
    {
        for (var plot = 0L; plot < Plots; plot++)
        {
            var at = new Vector2(Cell("_X"), Cell("_Y") - 30);
            yield return new(quest, ArrowTarget.Plot, plot + 1, ArrowBtnPos.ABP_South, at, default);

            long Cell(string axis) => Parser.GetCSVIntData(table, column + axis, plot);
        }
    }

    static IEnumerable<TutorialArrow> BuildingArrows(long quest)
    {
        if (quest is LessonOf.Formation or LessonOf.ThirdCommander && !IsYardAskedFor)
            return [];
        if (BesideCastle.TryGetValue(Parser.GetCSVIntData(Quest, "QUEST_COM_SORT1", quest), out var kind))
            return [new(quest, ArrowTarget.BesideCastle, (long)kind, ArrowBtnPos.ABP_South, ArrowOf(quest), default)];
        var building = quest switch
        {
            LessonOf.Formation or LessonOf.ThirdCommander => GlobalVar.TrainingBuildingID,
            LessonOf.Barracks => GlobalVar.CallUPBuildingID,
            LessonOf.Office or LessonOf.Relics => GlobalVar.MainBuildingID,
            LessonOf.Tavern => GlobalVar.TavernBuildingID,
            LessonOf.Smithy => GlobalVar.StoreBuildingID,
            _ => Parser.GetCSVIntData(Quest, "QUEST_COM_TYPE1", quest),
        };
        return [new(quest, ArrowTarget.Building, building, ArrowBtnPos.ABP_East, ArrowOf(quest) + new Vector2(-68, 14), new(-33, -3.2f, -2))];
    }

    static string? ControlOf(long quest) => Parser.GetCSVData(Quest, "QUEST_GUI_CON_NAME", quest) is { Length: > 2 } control ? control : null;

    public static Vector2 ArrowOf(long quest) =>
        new(Parser.GetCSVIntData(Quest, "QUEST_ARROW_XPOS", quest), Parser.GetCSVIntData(Quest, "QUEST_ARROW_YPOS", quest));
}
