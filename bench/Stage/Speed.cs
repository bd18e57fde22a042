/*
 * Measures how long frames take in two states of a battle: while two troops fight, and with all
 * troops in view. Measure musters the armies and subscribes to Painted, then returns; the rest
 * happens in the handler, which counts painted frames and acts at 60, 130 and 190. Report steps
 * and draws the game itself in a loop, so the host's own loop stands still meanwhile.
 */
using System.Diagnostics;
using Larkon.Client;
using Larkon.Desktop;
using Larkon.Engine;
using static Larkon.Client.CSBattleObjectMgr.PositionType;

namespace Larkon.Stage;

/// <summary>Measures the time for each frame in a battle.</summary>
static class Speed
{
    const int Frames = 300;

    public static void Measure(DesktopHost host)
    {
        Armies.Meet();
        // Twelve kinds for twelve commanders on each side. The right side takes them from the end,
        // so 201 gets 30 and 212 gets 10, and riders alternate in opposite order.
        long[] kinds = [10, 15, 20, 30, 40, 41, 45, 46, 10, 15, 20, 30];
        for (var i = 0; i < kinds.Length; i++)
        {
            Armies.Muster(101 + i, kinds[i], isLeft: true, i % 2 == 0);
            Armies.Muster(201 + i, kinds[^(i + 1)], isLeft: false, i % 2 == 1);
        }
        Armies.Turn(101);
        var (painted, isMeasuring) = (0, false);
        host.Painted += _ =>
        {
            // Report shows frames from inside this handler. If that raises Painted again, the
            // nested call returns here, so it neither counts a frame nor starts another report.
            if (isMeasuring)
                return;
            isMeasuring = true;
            switch (++painted)
            {
                case 60:
                    Armies.Use(101, 201, Armies.Skill(20, "Move"), -900);
                    break;
                case 130:
                    // The blow began 70 painted frames earlier, so it is under way when the
                    // measurement starts.
                    Report(host, "two troops at a blow");
                    ShowEverybody();
                    break;
                case 190:
                    Report(host, "all commanders with all soldiers");
                    host.Quit();
                    break;
            }
            isMeasuring = false;
        };
    }

    static void ShowEverybody()
    {
        // The eighth character of the owner's name decides the side. Inactive troops are included,
        // as they are the ones that have to appear.
        foreach (var troop in Game.Current.Scene.Find(nameof(BattleViewForDesign))!.AllBelow<BattleTroop>(inactiveToo: true))
            troop.Stand(troop.Owner.Name[7] == '1' ? Left : RightMyTeam, troop.Slots);
        BattleViewForDesign.Instance.ProcessBattleCameraOnNewTurn(isLeft: true, 101);
    }

    static void Report(DesktopHost host, string what)
    {
        var canvas = host.Window.Canvas;
        var (cpu, before) = (Environment.CpuUsage.TotalTime, GC.GetAllocatedBytesForCurrentThread());
        var (steps, all) = (new Stopwatch(), Stopwatch.StartNew());
        var commands = 0;
        for (var i = 0; i < Frames; i++)
        {
            // This watch covers only step and recording, while the other one also includes Show.
            // For 300 frames in 1500 ms the report gives 5.00 ms and 200 a second.
            steps.Start();
            host.Game!.Step();
            host.Game.Draw(canvas);
            steps.Stop();
            host.Window.Show();
            commands = Math.Max(commands, canvas.Commands.Length);
        }
        var each = all.Elapsed.TotalMilliseconds / Frames;
        Console.WriteLine($"{what}: a frame takes {each:0.00} ms ({1000 / each:0} a second), {(Environment.CpuUsage.TotalTime - cpu).TotalMilliseconds / Frames:0.00} ms on all cores together, "
            + $"of which step and recording {steps.Elapsed.TotalMilliseconds / Frames:0.00} ms; {commands} commands, {(GC.GetAllocatedBytesForCurrentThread() - before) / Frames} bytes");
    }
}
