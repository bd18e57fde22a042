/*
 * Holds the scripts that the film program plays, each a list of steps with a time in seconds and
 * an action. A step whose action is null asks for a picture, and Pictures makes these steps.
 * Nearly all scenes begin with Prepare, which lays out the battlefield and one commander on each
 * side, and then call Use or an effect method directly, so the results are fixed and need no
 * server. The steps of each scene are written in ascending order of time; keep this when adding
 * one.
 */
using Larkon.Client;
using Larkon.Shared;
using static Larkon.Client.CSBattleObjectMgr.USESKILL_RESULT_TYPE;
using static Larkon.Stage.Armies;

namespace Larkon.Stage;

/// <summary>The scenes for <see cref="Film"/>: actions and pictures with their times in seconds.</summary>
static class Scenes
{
    /// <summary>
    /// The first digit gives the side: 101 and 102 stand on the left, 201 and 202 on the right.
    /// Prepare musters only Left and Right, so a scene that needs Friend or Guard has to muster
    /// them itself.
    /// </summary>
    const long Left = 101, Right = 201, Friend = 102, Guard = 202;

    /// <summary>The time of the first result. By then all commanders are in their positions.</summary>
    const double Start = 2;

    /// <summary>
    /// The lists are built once, when the class is first used, but the lambdas run only when a
    /// scene is played. The keys are the names for the command line; an unknown one throws
    /// KeyNotFoundException.
    /// </summary>
    public static readonly Dictionary<string, IEnumerable<(double, Action?)>> All = new()
    {
        ["strike"] =
        [
            (0, () => Prepare(20, true, 10, false)),
            (Start, () => Use(Left, Right, Skill(20, "Move"), 0, AVOID)),
            .. Pictures(Start, 0.2, 1.2, 2, 2.3),
            (Start + 3.5, () => Use(Right, Left, Skill(20, "Move"), -820, again: true)),
            .. Pictures(Start + 3.5, 0.54, 0.92, 1.3, 1.98),
        ],
        ["arrows"] =
        [
            (0, () => Prepare(40, false, 30, true)),
            (Start, () => Use(Left, Right, Skill(30, "Shot"), -1200)),
            .. Pictures(Start, 0.12, 0.52, 0.78, 1.2, 1.74, 2.24, 2.75, 3.36),
        ],
        ["answer"] =
        [
            (0, () => Prepare(20, true, 30, false)),
            (Start, () => Use(Left, Right, Skill(20, "Move"), -300)),
            .. Pictures(Start, 3.2),
            (Start + 3.5, () => Use(Right, Left, Skill(30, "Shot"), -820, again: true, next: true)),
            .. Pictures(Start + 3.5, 0.1, 0.3, 0.5, 0.65, 1, 1.5, 2),
        ],
        ["ruse"] =
        [
            (0, () => Prepare(20, false, 10, false)),
            (Start, () => Use(Left, Right, Skill(33, hit: "Fire"), -960)),
            .. Pictures(Start, 0.46, 0.85, 2.2, 2.72, 3.22),
        ],
        ["help"] =
        [
            (0, () =>
            {
                // Both commanders of this skill stand on the left, and its value is positive,
                // whereas the blows in the other scenes pass zero or a negative number.
                Prepare(46, false, 10, false);
                Muster(Friend, 30, isLeft: true, onHorse: true);
            }),
            (Start, () => Use(Left, Friend, Skill(10), 430)),
            .. Pictures(Start, 0.1, 0.6, 1.1, 1.8, 2.17, 2.6),
        ],
        ["end"] =
        [
            (0, () => Prepare(15, true, 20, false)),
            (Start, () => Use(Left, Right, Skill(20, "Move"), -2400, CRITICAL, next: true)),
            .. Pictures(Start, 1.98, 2.13, 2.6, 3.16, 3.3),
            (Start + 4.5, () => BattleViewForDesign.Instance.OnEndBattle(1)),
            .. Pictures(Start + 4.5, 0.25, 0.9, 1.7),
        ],
        ["start"] =
        [
            (0, () => Prepare(15, true, 20, false, turn: false)),
            (0.5, () => BattleViewForDesign.Instance.OnBattleStart()),
            .. Pictures(0.5, 0.1, 0.3, 0.5, 1, 2, 2.6),
        ],
        ["guard"] =
        [
            (0, () =>
            {
                Prepare(30, false, 40, false);
                Muster(Guard, 20, isLeft: false);
                Battle.BattleAccParameter = CSBattleObjectMgr.BattleSpeedx2;
            }),
            (Start, () =>
            {
                // The guard's id has to be in the battle data before Use plays the blow, because
                // Use itself names only the attacker and the target.
                Battle.Battledata.UpdateDataPair([new(SystemVarInProgram.USED_GUARDSKILL, Guard)]);
                Use(Left, Right, Skill(20, "Move"), 0);
            }),
            .. Pictures(Start, 0.7, 0.8, 0.9, 1, 1.15, 1.4, 1.6, 2),
        ],
        ["words"] =
        [
            (0, () => Prepare(20, false, 10, false)),
            (Start, () => Battle.ShowJoinSupportorEffect(KXDirection.LEFT)),
            .. Pictures(Start, 0.12, 0.5),
            (Start + 1.5, () => Battle.ShowDefenceEffect(1)),
            .. Pictures(Start + 1.5, 0.05, 0.5),
            (Start + 3, () => Battle.ShowBlockedSkillEffect(101)),
            .. Pictures(Start + 3, 0.8),
            (Start + 5, () => Battle.ShowRevivalSkillEffect(Left)),
            .. Pictures(Start + 5, 0.1, 0.8),
            (Start + 7, () => Use(Left, Right, Skill(20, "Move"), 3, DefenceBox)),
            .. Pictures(Start + 7, 2.4, 2.9),
        ],
        ["places"] = [.. Enumerable.Range(1, 6).SelectMany(place => new (double, Action?)[]
        {
            (place * 3, () =>
            {
                // The old background goes before Meet brings the next place. Place 1 comes at 3
                // seconds and place 6 at 18, and each picture is taken 2.5 seconds later, half a
                // second before the next change.
                Battle.DeleteBackGround();
                Meet(place);
                // The troops are mustered in the first round only; later rounds just pass their
                // ids to Turn.
                if (place == 1)
                    Prepare(20, false, 10, false);
                // Places 2, 4 and 6 pass true, the odd ones false. The turn goes to the right at
                // places 3 and 6, so the six pictures mix both settings.
                BattleViewForDesign.Instance.OnShowBattleWeather(place % 2 == 0);
                Turn(place % 3 == 0 ? Right : Left);
            }),
            (place * 3 + 2.5, null),
        })],
    };

    /// <summary>
    /// The times count from start, not from the beginning of the scene: Pictures(2, 0.2, 1.2) gives
    /// pictures at 2.2 and 3.2 seconds.
    /// </summary>
    static IEnumerable<(double, Action?)> Pictures(double start, params double[] times) => times.Select(time => (start + time, (Action?)null));

    /// <summary>
    /// Without turn nobody has the turn yet, which the "start" scene needs because it shows the
    /// opening of the battle.
    /// </summary>
    static void Prepare(long left, bool leftOnHorse, long right, bool rightOnHorse, bool turn = true)
    {
        Meet();
        Muster(Left, left, isLeft: true, leftOnHorse);
        Muster(Right, right, isLeft: false, rightOnHorse);
        if (turn)
            Turn(Left);
    }
}
