using System.Collections.Frozen;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>The conditions for starting and completing missions.</summary>
public static class MissionRules
{
    const string Table = "Quest";

    /// <summary>Types of missions: the column QUEST_TYPE.</summary>
    public const long Lesson = 1, FromList = 2, Drawn = 10;

    /// <summary>Types of conditions: a building with a certain level, and a won position of the campaign.</summary>
    public const long Building = 1001, Position = 1002;

    /// <summary>Type of condition: a finished mission.</summary>
    public const long Mission = 1003;

    const long Thing = 1005;

    /// <summary>Types of rewards: a commander, and soldiers.</summary>
    public const long PaysCommander = 15009, PaysSoldiers = 15010;

    static readonly FrozenSet<Deed> Looks =
        Enum.GetValues<Deed>().Where(deed => typeof(Deed).GetField($"{deed}")!.IsDefined(typeof(LookAttribute), inherit: false)).ToFrozenSet();

    /// <summary>Whether both conditions for starting a mission are met. An empty one counts as met.</summary>
    public static bool MayBegin(GameTables tables, ILord lord, long mission) =>
        Holds(tables, lord, mission, "REQ", 1, isUnsetGood: true) && Holds(tables, lord, mission, "REQ", 2, isUnsetGood: true);

    /// <summary>The castle level at which the next lessons start that have no other open condition; 0 if there are none.</summary>
    public static long CastleForNextLesson(GameTables tables, ILord lord) => AwaitedByLessons(tables, lord, Building)
        .Where(building => building.Target == GameConstants.MainBuildingID).Select(building => building.Value).DefaultIfEmpty().Min();

    /// <summary>The position whose victory is the only open condition of a lesson; 0 if there is none.</summary>
    public static long PositionForNextLesson(GameTables tables, ILord lord) => AwaitedByLessons(tables, lord, Position).FirstOrDefault().Target;

    /// <summary>
    /// Whether all conditions for completing a mission are met. Never true for missions without conditions, and for those that count a <see
    /// cref="Deed"/>: the server does that.
    /// </summary>
    public static bool IsReached(GameTables tables, ILord lord, long mission) =>
        Holds(tables, lord, mission, "COM", 1, isUnsetGood: false) && Holds(tables, lord, mission, "COM", 2, isUnsetGood: true);

    /// <summary>Whether the player can give up a mission. Lessons and achievements stay until they are done.</summary>
    public static bool MayGiveUp(GameTables tables, long mission) => tables.GetCSVIntData(Table, "QUEST_TYPE", mission) is FromList or Drawn;

    /// <summary>The action that a mission counts, its target (0 for any) and the required amount; null if it counts none.</summary>
    public static (Deed Deed, long Target, long Amount)? Goal(GameTables tables, long mission)
    {
        // These types count the same actions, but require them several times.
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

    /// <summary>Types of conditions in a mission that the game doesn't know, so that the mission can't be completed.</summary>
    public static IEnumerable<long> UnknownGoals(GameTables tables, long mission)
    {
        for (var number = Goal(tables, mission) is null ? 1 : 2; number <= 2; number++)
        {
            if (tables.GetCSVIntData(Table, $"QUEST_COM_SORT{number}", mission) is > 0 and not (Building or Position or Thing) and var kind)
                yield return kind;
        }
    }

    /// <summary>Whether only the client can know about an action, see <see cref="LookAttribute"/>.</summary>
    public static bool IsLook(Deed deed) => Looks.Contains(deed);

    /// <summary>
    /// The player's var that a reward of this type raises; 0 for none. The table has up to three types, in the columns "QUEST_RETURN_TYPE1" and so
    /// on.
    /// </summary>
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

    /// <summary>The open conditions of one type in lessons whose other condition is met.</summary>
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
