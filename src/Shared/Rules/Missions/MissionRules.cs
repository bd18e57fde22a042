using System.Collections.Frozen;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>When a mission begins, and when its goal is reached.</summary>
public static class MissionRules
{
    const string Table = "Quest";

    /// <summary>Kinds of missions.</summary>
    public const long Lesson = 1, FromList = 2, Drawn = 10;

    /// <summary>Kinds of goals: a building of some level, and a position of the campaign that is won.</summary>
    public const long Building = 1001, Position = 1002;

    /// <summary>What a mission waits for: another one that is done.</summary>
    public const long Mission = 1003;

    const long Thing = 1005;

    /// <summary>Kinds of rewards that are people.</summary>
    public const long PaysCommander = 15009, PaysSoldiers = 15010;

    static readonly FrozenSet<Deed> Looks =
        Enum.GetValues<Deed>().Where(deed => typeof(Deed).GetField($"{deed}")!.IsDefined(typeof(LookAttribute), inherit: false)).ToFrozenSet();

    /// <summary>Whether both conditions for taking a mission hold; one that is not set does.</summary>
    public static bool MayBegin(GameTables tables, ILord lord, long mission) =>
        Holds(tables, lord, mission, "REQ", 1, isUnsetGood: true) && Holds(tables, lord, mission, "REQ", 2, isUnsetGood: true);

    /// <summary>The level of the castle at which the next lessons begin that wait for nothing else; 0 when there are none.</summary>
    public static long CastleForNextLesson(GameTables tables, ILord lord) => AwaitedByLessons(tables, lord, Building)
        .Where(building => building.Target == GameConstants.MainBuildingID).Select(building => building.Value).DefaultIfEmpty().Min();

    /// <summary>A position of the campaign whose victory is all that a lesson waits for; 0 when there is none.</summary>
    public static long PositionForNextLesson(GameTables tables, ILord lord) => AwaitedByLessons(tables, lord, Position).FirstOrDefault().Target;

    /// <summary>
    /// Whether all that a mission asks for is there. One that asks for nothing is never reached, nor is one for a <see cref="Deed"/>,
    /// which the realm counts.
    /// </summary>
    public static bool IsReached(GameTables tables, ILord lord, long mission) =>
        Holds(tables, lord, mission, "COM", 1, isUnsetGood: false) && Holds(tables, lord, mission, "COM", 2, isUnsetGood: true);

    /// <summary>Lessons and deeds go on until they are done.</summary>
    public static bool MayGiveUp(GameTables tables, long mission) => tables.GetCSVIntData(Table, "QUEST_TYPE", mission) is FromList or Drawn;

    /// <summary>What a mission asks a lord to do, how often or how much, and with what; a target of 0 is anything.</summary>
    public static (Deed Deed, long Target, long Amount)? Goal(GameTables tables, long mission)
    {
        // Some goals ask for the same as others, but more often.
        var deed = tables.GetCSVIntData(Table, "QUEST_COM_SORT1", mission) switch
        {
            20002 => Deed.CollectTaxes,
            20003 => Deed.StrengthenGear,
            20004 => Deed.CallUpSoldiers,
            20006 => Deed.FinishTrial,
            20007 => Deed.MergeCommanders,
            20009 => Deed.HireCommander,
            20010 => Deed.TrainCommander,
            var sort => (Deed)sort,
        };
        return Enum.IsDefined(deed)
            ? (deed, tables.GetCSVIntData(Table, "QUEST_COM_TYPE1", mission), Math.Max(tables.GetCSVIntData(Table, "QUEST_COM_VALUE1", mission), 1))
            : null;
    }

    /// <summary>Kinds of goals that a mission asks for and nobody can reach, because there is no such <see cref="Deed"/> or condition.</summary>
    public static IEnumerable<long> UnknownGoals(GameTables tables, long mission)
    {
        for (var number = Goal(tables, mission) is null ? 1 : 2; number <= 2; number++)
        {
            if (tables.GetCSVIntData(Table, $"QUEST_COM_SORT{number}", mission) is > 0 and not (Building or Position or Thing) and var kind)
                yield return kind;
        }
    }

    /// <summary>Whether only a client can know that something was done (<see cref="LookAttribute"/>).</summary>
    public static bool IsLook(Deed deed) => Looks.Contains(deed);

    /// <summary>The lord's value to which a reward of this kind is added; 0 for none. The table pays up to three kinds, "QUEST_RETURN_TYPE1" and so on.</summary>
    public static long PurseOf(long kind) => kind switch
    {
        15001 => _FIN_PC_SILVER,
        15002 => _FIN_PC_FOOD,
        15003 => _FIN_PC_ORDER,
        15004 => _FIN_PC_IRON,
        15005 => _FIN_PC_FAME,
        15006 => _FIN_PC_JUSTICE,
        15007 or PaysSoldiers => _FIN_PC_TROOPS,
        15008 => _FIN_PC_SILVERCHECK,
        _ => 0,
    };

    /// <summary>What is missing, of one kind, where a lesson could begin otherwise.</summary>
    static IEnumerable<(long Target, long Value)> AwaitedByLessons(GameTables tables, ILord lord, long kind) => tables.Rows(Table)
        .Where(mission => mission.Number("QUEST_TYPE") == Lesson && !lord.HasFinished(mission.ID))
        .SelectMany(mission => new[] { (This: 1, Other: 2), (This: 2, Other: 1) }
            .Where(one => mission.Number($"QUEST_REQ_SORT{one.This}") == kind && !Holds(tables, lord, mission.ID, "REQ", one.This, isUnsetGood: true)
                && Holds(tables, lord, mission.ID, "REQ", one.Other, isUnsetGood: true))
            .Select(one => (mission.Number($"QUEST_REQ_TYPE{one.This}"), mission.Number($"QUEST_REQ_VALUE{one.This}"))));

    static bool Holds(GameTables tables, ILord lord, long mission, string when, int number, bool isUnsetGood)
    {
        var target = tables.GetCSVIntData(Table, $"QUEST_{when}_TYPE{number}", mission);
        var value = tables.GetCSVIntData(Table, $"QUEST_{when}_VALUE{number}", mission);
        return tables.GetCSVIntData(Table, $"QUEST_{when}_SORT{number}", mission) switch
        {
            < 1 => isUnsetGood,
            Building => BuildingRules.SameKind(target).Any(building => lord.BuildingLevel(building) >= value),
            Position => lord.HasWon(tables.GetCSVIntData("TroopsPosition", "TPOS_NAT", target), target),
            Mission => when == "REQ" && lord.HasFinished(target),
            Thing => when == "COM" && lord.CountOf(target) > 0,
            _ => false,
        };
    }
}
