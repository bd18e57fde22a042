/*
 * Plays battles back to back to show whether memory or scene objects pile up. Run starts the first
 * one, and its Painted handler then drives a cycle of 240 frames: a skill, the end, the cleanup, a
 * count, and the next Begin. The battle counter rises at frame 239, just before frame 0 uses it to
 * pick the next place.
 */
using Larkon.Client;
using Larkon.Desktop;
using Larkon.Engine;

namespace Larkon.Stage;

/// <summary>Plays fifty short battles and prints the memory and the objects that remain.</summary>
static class Campaign
{
    const int Battles = 50;
    const int FramesOfBattle = 240;

    static readonly long[] Kinds = [10, 15, 20, 30, 40, 41, 45, 46, 10, 15, 20, 30];

    public static void Run(DesktopHost host)
    {
        var (painted, battle) = (0, 0);
        Begin(1);
        host.Painted += _ =>
        {
            switch (++painted % FramesOfBattle)
            {
                case 60:
                    // The attacker changes from battle to battle, from 101 to 108, but the target
                    // is 201 each time.
                    Armies.Use(101 + battle % 8, 201, Armies.Skill(20, "Move"), -900);
                    break;
                case 200:
                    BattleViewForDesign.Instance.OnEndBattle(1);
                    break;
                case 230:
                    Armies.Battle.Reset();
                    Armies.Battle.DeleteBackGround();
                    break;
                // The guard also counts the battle, so it must run once per cycle. It prints after
                // battles 1, 2, 3 and each tenth.
                case 239 when ++battle % 10 == 0 || battle < 4:
                    GC.Collect();
                    Console.WriteLine($"after {battle} battles: {Objects()} objects, {GC.GetTotalMemory(true) >> 20} MB held, "
                        + $"{GC.GetGCMemoryInfo().TotalCommittedBytes >> 20} MB kept for more, {Environment.WorkingSet >> 20} MB in all");
                    if (battle == Battles)
                        host.Quit();
                    break;
                case 0:
                    Begin(battle % 6 + 1);
                    break;
            }
        };
    }

    static void Begin(long place)
    {
        Armies.Meet(place);
        for (var i = 0; i < Kinds.Length; i++)
        {
            Armies.Muster(101 + i, Kinds[i], isLeft: true, i % 2 == 0);
            // The right side takes the kinds from the end: for i = 0 the left gets 10 and the
            // right 30.
            Armies.Muster(201 + i, Kinds[^(i + 1)], isLeft: false, i % 2 == 1);
        }
        BattleViewForDesign.Instance.OnBattleStart();
        Armies.Turn(101);
    }

    static int Objects() => Game.Current.Scene.Roots.Sum(Count);

    static int Count(SceneObject root) => 1 + root.Children.Sum(Count);
}
