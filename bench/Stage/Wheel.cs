using System.Diagnostics;
using Larkon.Client;
using Larkon.Desktop;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Stage;

/// <summary>
/// Measures the frames per second while the wheel scrolls a list of 300 commanders. This uses the game's own loop, which shows at most sixty.
/// </summary>
static class Wheel
{
    const int Commanders = 300;
    const int NotchesOneWay = 250;
    const double SecondsBefore = 3;
    const double SecondsMeasured = 10;

    public static void Measure(DesktopHost host)
    {
        var realm = Maps.Enter(host);
        var (watch, frames, notches, slowest, last) = (new Stopwatch(), 0, 0, 0.0, 0.0);
        var cpu = TimeSpan.Zero;
        host.Painted += _ =>
        {
            if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_None)
                return;
            if (!watch.IsRunning)
            {
                Hire();
                TroopsWindow.Add_5554_WIN_Troops("5554_TAB_General");
                host.Window.Input.Hear(new SdlEvent { Type = SdlEventType.PointerMoved, X = 240, Y = 400 });
                watch.Start();
            }
            // One notch for each frame is more than a player can do, so each frame has to draw other rows.
            host.Window.Input.Hear(new SdlEvent { Type = SdlEventType.Wheel, Wheel = notches++ / NotchesOneWay % 2 == 0 ? -1 : 1 });
            var now = watch.Elapsed.TotalSeconds;
            if (now < SecondsBefore)
            {
                (cpu, last) = (Environment.CpuUsage.TotalTime, now);
                return;
            }
            (frames, slowest, last) = (frames + 1, Math.Max(slowest, now - last), now);
            if (now < SecondsBefore + SecondsMeasured)
                return;
            Console.WriteLine($"{frames / (now - SecondsBefore):0.0} frames a second, the longest pause {slowest * 1000:0} ms; "
                + $"a frame takes {(Environment.CpuUsage.TotalTime - cpu).TotalMilliseconds / frames:0.0} ms on all cores together; {host.Device.Graphics}");
            host.Quit();
            realm.Dispose();
        };
    }

    /// <summary>Adds commanders until there are enough. Some kinds occur twice.</summary>
    static void Hire()
    {
        var mine = CSPlayer.Instance.MyNation!;
        var origins = CSVDataParser.Instance.Tables.Rows("Commander").Select(row => row.ID).ToArray();
        for (var i = mine.CommanderCount; i < Commanders; i++)
        {
            var id = 900_000 + i;
            mine.Commanders.FindOrAdd(id, out _).UpdateDataPair(
            [
                new(_FIN_CMD_ID, id), new(_FIN_ORIGIN_ID, origins[i % origins.Length]), new(_FIN_LV, i % 90 + 1), new(_FIN_CMD_GRADE, i % 10 + 1),
                new(_FIN_CMD_USESTATE, 0), new(_FIN_CUR_EXP, i), new(_FIN_REQ_EXP, 300),
            ]);
        }
    }
}
