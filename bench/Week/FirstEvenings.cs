/*
 * Plays a new game through the real client and prints a line for each evening. ObedientLord takes
 * one step at a time, and after each step the time played, the castle and the missions are read
 * again from the client's shared player data. Between evenings the clocks of server and client are
 * moved on together. It ends after the given number of evenings or once the castle is past the
 * last level with guidance.
 */
using System.Diagnostics;
using Larkon.Client;
using Larkon.Client.Tests;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

/// <summary>
/// A new lord, on the client itself, who does nothing but what the game points at, an hour each evening or until his army is tired. From castle 21 on
/// nothing points any more.
/// </summary>
static class FirstEvenings
{
    static readonly TimeSpan Evening = TimeSpan.FromHours(1);

    public static void Play(int evenings)
    {
        var clock = Stopwatch.StartNew();
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true, hasOpening: true));
        var lord = new ObedientLord(game);
        lord.Begin();

        var (played, patience) = (TimeSpan.Zero, new Patience());
        Console.WriteLine("evening   played  castle  missions   fame   silver  orders  idle at most  castle (minute); what comes next");
        for (var evening = 1; evening <= evenings && IsLed; evening++)
        {
            // The total played so far is kept in before, so played - before is the time of this
            // evening alone.
            var (begun, missions, idle, before) = (game.Host.Clock.Now, Missions, 0.0, played);
            List<string> reached = [];
            patience.Begin(begun);
            while (played - before < Evening && IsLed && Of(_FIN_PC_ORDER) > 0)
            {
                var castle = ObedientLord.Castle;
                // Having no step left is an error only while the game should still be guiding him;
                // otherwise the loop simply ends.
                if (lord.GoOn())
                    idle = Math.Max(idle, lord.Idle);
                else if (IsLed)
                    throw new InvalidOperationException($"There is nothing to do.\n{lord.Road}");
                played = before + (game.Host.Clock.Now - begun);
                // An entry such as "5 (12)" means that castle 5 was reached in minute 12.
                if (ObedientLord.Castle > castle)
                    reached.Add($"{ObedientLord.Castle} ({(played - before).TotalMinutes:0})");
                patience.Look(game.Host.Clock.Now, ObedientLord.Castle, CSPlayer.Instance.MyNation!.QuestIngs.Count(), Missions, CSPlayer.Instance.MyNation.QuestIngs.Sum(one => Math.Max(0, one.Value.GetVarValue(_FIN_QUESTING_COUNT))));
            }
            Console.WriteLine(
                $"{evening,7} {(played - before).TotalMinutes,4:0} min {ObedientLord.Castle,7} {Missions - missions,9} {Of(_FIN_PC_FAME),6:N0} {Of(_FIN_PC_SILVER),8:N0} {Of(_FIN_PC_ORDER),7} "
                + $"{idle,11:0} s  {string.Join(' ', reached)}; {Next()}");
            // Fills up to 24 hours from the evening's start: after 40 minutes of play, 23 hours
            // and 20 minutes are skipped. Both clocks need the same step, or server and client
            // would disagree about the time.
            var night = begun + TimeSpan.FromDays(1) - game.Host.Clock.Now;
            game.Realm.Clock.Now += night;
            game.Host.Clock.Now += night;
            game.Wait(2);
        }
        Console.WriteLine($"{patience} {clock.Elapsed.TotalSeconds:0} s");
    }

    /// <summary>The next lesson for which his castle is still too small.</summary>
    static string Next()
    {
        const long lesson = 1;
        var data = CSVDataParser.Instance;
        var next = data.Tables.Rows("Quest").Where(row => row.Number("QUEST_TYPE") == lesson && row.Number("QUEST_REQ_LV") > ObedientLord.Castle).MinBy(row => row.Number("QUEST_REQ_LV"));
        return $"{next!.Number("QUEST_REQ_LV")} \"{data.GetKoreanName("Quest", "QUEST_NAME", next.ID)}\"";
    }

    static bool IsLed => ObedientLord.Castle <= LessonPointers.LedUntil;

    static int Missions => CSPlayer.Instance.MyNation!.QuestComs.Count();

    static long Of(long value) => CSPlayer.Instance.GetPlayerData(0, value);
}
