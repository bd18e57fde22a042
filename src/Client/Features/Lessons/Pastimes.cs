using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What new players can still do today when the campaign has no battles for them: trials, expeditions and the ladder. They need no orders.</summary>
static class Pastimes
{
    static readonly (long Lesson, Func<bool> IsLeft)[] All =
    [
        (LessonOf.Trials, () => HasCards(DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE, _FIN_PC_PDUN_LEFTCOUNT, _FIN_PC_PDUN_PLAYLEFTCOUNT)),
        (LessonOf.Expeditions, () => HasCards(DUNGEON_TYPE.DUNGEON_TYPE_NORMAL, _FIN_PC_DUN_LEFTCOUNT, _FIN_PC_DUN_PLAYLEFTCOUNT)),
        (LessonOf.Duels, () => CompeteWindow.HasMoreToDo),
    ];

    /// <summary>Whether a trial, an expedition or a duel is left today, and the player has soldiers for it.</summary>
    public static bool AreLeft => !BarracksPointers.IsTired && Left.Any();

    /// <summary>Whether the campaign has nothing more for a new player today, or at the moment.</summary>
    public static bool IsTime => LessonPointers.IsLed && (Defeats.IsDone || SpentOrders.AreSpent || !CSLocalMapViewController.IsRoadOpen)
        && !BarracksPointers.IsTired;

    /// <summary>The lessons that have explained what is left.</summary>
    static IEnumerable<long> Left => All.Where(static one => Player.HasLearned(one.Lesson) && one.IsLeft()).Select(static one => one.Lesson);

    /// <returns>Whether something is highlighted.</returns>
    public static bool Show() => IsTime && Left.Any(static lesson => lesson == LessonOf.Duels && CompeteWindow.NextStep is { } step
        ? LessonPointers.Frame(step, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW)
        : CurrentLessons.PointAgain(lesson));

    /// <summary>Whether the player can still earn a card in a dungeon of this kind, and isn't too weak for it.</summary>
    static bool HasCards(DUNGEON_TYPE kind, long cards, long runs) => Player.Amount(cards) > 0 && Player.Amount(runs) > 0
        && DungeonDetails.FittingDungeon(kind) is > 0 and var dungeon && !DungeonDetails.IsHopeless(dungeon);
}
