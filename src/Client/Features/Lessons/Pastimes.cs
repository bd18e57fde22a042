using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>
/// What the day still has for a young lord when there is nobody left on the road whom his army can beat, or no order for a battle there: cards behind
/// trials and expeditions, and lords of the ladder. None of it takes orders.
/// </summary>
static class Pastimes
{
    static readonly (long Lesson, Func<bool> IsLeft)[] All =
    [
        (LessonOf.Trials, () => HasCards(DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE, _FIN_PC_PDUN_LEFTCOUNT, _FIN_PC_PDUN_PLAYLEFTCOUNT)),
        (LessonOf.Expeditions, () => HasCards(DUNGEON_TYPE.DUNGEON_TYPE_NORMAL, _FIN_PC_DUN_LEFTCOUNT, _FIN_PC_DUN_PLAYLEFTCOUNT)),
        (LessonOf.Duels, () => CompeteWindow.HasMoreToDo),
    ];

    /// <summary>Whether there is any, and soldiers for it.</summary>
    public static bool AreLeft => !BarracksPointers.IsTired && Left.Any();

    /// <summary>Whether the road has nothing more for a young lord today, or not yet.</summary>
    public static bool IsTime => LessonPointers.IsLed && (Defeats.IsDone || SpentOrders.AreSpent || !CSLocalMapViewController.IsRoadOpen)
        && !BarracksPointers.IsTired;

    /// <summary>The lessons that have shown the way.</summary>
    static IEnumerable<long> Left => All.Where(static one => Player.HasLearned(one.Lesson) && one.IsLeft()).Select(static one => one.Lesson);

    /// <returns>Whether there was something to point at.</returns>
    public static bool Show() => IsTime && Left.Any(static lesson => lesson == LessonOf.Duels && CompeteWindow.NextStep is { } step
        ? LessonPointers.Frame(step, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW)
        : CurrentLessons.PointAgain(lesson));

    /// <summary>Whether a way through a dungeon would bring another card, and nobody stands there who is too strong.</summary>
    static bool HasCards(DUNGEON_TYPE kind, long cards, long runs) => Player.GetPlayerData(0, cards) > 0 && Player.GetPlayerData(0, runs) > 0
        && DungeonDetails.FittingDungeon(kind) is > 0 and var dungeon && !DungeonDetails.IsHopeless(dungeon);
}
