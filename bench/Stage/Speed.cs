using System.Diagnostics;
using Larkon.Client;
using Larkon.Desktop;
using Larkon.Engine;
using static Larkon.Client.CSBattleObjectMgr.PositionType;

namespace Larkon.Stage;

/// <summary>What a picture of the stage costs.</summary>
static class Speed
{
    const int Pictures = 300;

    public static void Measure(DesktopHost host)
    {
        Armies.Meet();
        long[] kinds = [10, 15, 20, 30, 40, 41, 45, 46, 10, 15, 20, 30];
        for (var i = 0; i < kinds.Length; i++)
        {
            Armies.Muster(101 + i, kinds[i], isLeft: true, i % 2 == 0);
            Armies.Muster(201 + i, kinds[^(i + 1)], isLeft: false, i % 2 == 1);
        }
        Armies.Turn(101);
        var painted = 0;
        host.Painted += _ =>
        {
            switch (++painted)
            {
                case 60:
                    Armies.Use(101, 201, Armies.Skill(20, "Move"), -900);
                    break;
                case 200:
                    Report(host, "two troops at a blow");
                    ShowEverybody(kinds.Length);
                    break;
                case 260:
                    Report(host, "all commanders with all soldiers");
                    host.Quit();
                    break;
            }
        };
    }

    static void ShowEverybody(int count)
    {
        foreach (var troop in Game.Current.Scene.Find(nameof(BattleViewForDesign))!.AllBelow<BattleTroop>(inactiveToo: true))
            troop.Stand(troop.Owner.Name[7] == '1' ? Left : RightMyTeam, troop.Slots);
    }

    static void Report(DesktopHost host, string what)
    {
        var canvas = new Canvas();
        var before = GC.GetAllocatedBytesForCurrentThread();
        var (steps, drawing) = (new Stopwatch(), Stopwatch.StartNew());
        for (var i = 0; i < Pictures; i++)
        {
            steps.Start();
            host.Game!.Step();
            steps.Stop();
            host.Game.Draw(canvas);
            host.Window.Show();
        }
        var each = drawing.Elapsed / Pictures;
        Console.WriteLine($"{what}: a picture takes {each.TotalMilliseconds:0.00} ms ({1 / each.TotalSeconds:0} a second), of which the step {steps.Elapsed.TotalMilliseconds / Pictures:0.00} ms; "
            + $"{canvas.Commands.Length} commands, {(GC.GetAllocatedBytesForCurrentThread() - before) / Pictures} bytes");
    }
}
