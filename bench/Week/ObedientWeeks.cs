using System.Diagnostics;
using Larkon.Client;
using Larkon.Client.Tests;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

/// <summary>
/// A new lord, on the client itself, who does nothing but what arrows, lessons and missions say, an hour each evening or until his army is tired. It tells
/// where he had to wait, what he paid for and didn't get, and who has beaten him again and again.
/// </summary>
static class ObedientWeeks
{
    static readonly TimeSpan Evening = TimeSpan.FromHours(1);

    public static void Play(int evenings, int luck)
    {
        var clock = Stopwatch.StartNew();
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true, hasOpening: true, luck: luck));
        var lord = new ObedientLord(game);
        lord.Begin();

        var (played, patience, complaints) = (TimeSpan.Zero, new Patience(), new Complaints(game));
        Console.WriteLine("evening   played  castle  missions   fame   silver  orders  battles (soldiers lost)  soldiers   food  land  "
            + "castle (minute); what comes next; who marches, and who doesn't: stars and level");
        for (var evening = 1; evening <= evenings && IsLed; evening++)
        {
            var (begun, missions, before) = (game.Host.Clock.Now, 0, played);
            List<string> reached = [];
            var (battles, lost, troops) = (0, 0L, Of(_FIN_PC_TROOPS));
            patience.Begin(begun);
            while (played - before < Evening && IsLed && !SpentOrders.AreSpent)
            {
                var castle = ObedientLord.Castle;
                if (!lord.GoOn())
                {
                    complaints.Add($"On evening {evening} nothing was left to do");
                    break;
                }
                played = before + (game.Host.Clock.Now - begun);
                if (ObedientLord.Castle > castle)
                    reached.Add($"{ObedientLord.Castle} ({(played - before).TotalMinutes:0})");
                complaints.Look(lord);
                if (lord.Deed == ObedientLord.Battled)
                    (battles, lost) = (battles + 1, lost + Math.Max(0, troops - Of(_FIN_PC_TROOPS)));
                troops = Of(_FIN_PC_TROOPS);
                if (lord.Deed.StartsWith("5520_BTN_Complete", StringComparison.Ordinal))
                    missions++;
                var (open, done) = (CSPlayer.Instance.MyNation!.QuestIngs, CSPlayer.Instance.MyNation.QuestComs);
                patience.Look(game.Host.Clock.Now, ObedientLord.Castle, open.Count(), done.Count(), open.Sum(one => Math.Max(0, one.Value.GetVarValue(_FIN_QUESTING_COUNT))));
            }
            Console.WriteLine(
                $"{evening,7} {(played - before).TotalMinutes,4:0} min {ObedientLord.Castle,7} {missions,9} {Of(_FIN_PC_FAME),6:N0} {Of(_FIN_PC_SILVER),8:N0} "
                + $"{Of(_FIN_PC_ORDER),7} {battles,8} {$"({lost:N0})",15} {Of(_FIN_PC_TROOPS),9:N0} {Of(_FIN_PC_FOOD),6:N0}  {Land,-4}  "
                + $"{string.Join(' ', reached)}; {Next()}; {Army}");
            var night = begun + TimeSpan.FromDays(1) - game.Host.Clock.Now;
            game.Realm.Clock.Now += night;
            game.Host.Clock.Now += night;
            game.Wait(2);
        }
        Console.WriteLine($"{patience}\n{complaints}{clock.Elapsed.TotalSeconds:0} s");
    }

    /// <summary>The next lesson for which his castle is still too small.</summary>
    static string Next()
    {
        const long lesson = 1;
        var data = CSVDataParser.Instance;
        var next = data.Tables.Rows("Quest").Where(row => row.Number("QUEST_TYPE") == lesson && row.Number("QUEST_REQ_LV") > ObedientLord.Castle)
            .MinBy(row => row.Number("QUEST_REQ_LV"));
        return $"{next!.Number("QUEST_REQ_LV")} \"{data.GetKoreanName("Quest", "QUEST_NAME", next.ID)}\"";
    }

    /// <summary>What he holds of field, silver mine and iron mine.</summary>
    static string Land => string.Concat(new[] { (_FIN_PC_FARM_INDEX, 'f'), (_FIN_PC_SMINE_INDEX, 's'), (_FIN_PC_IRON_INDEX, 'i') }
        .Where(one => Of(one.Item1) >= 0).Select(one => one.Item2));

    /// <summary>His commanders: those who march, and the others.</summary>
    static string Army => string.Join(" | ", CSPlayer.Instance.MyNation!.UsableCommanders
        .GroupBy(one => ArmyPointers.WhoFights().Contains(one.CMDID)).OrderByDescending(group => group.Key)
        .Select(group => string.Join(' ', group.OrderByDescending(one => one.Grade).ThenByDescending(one => one.Level).Select(one => $"{one.Grade}*{one.Level}"))));

    static bool IsLed => ObedientLord.Castle < LessonPointers.LedUntil;

    static long Of(long value) => CSPlayer.Instance.GetPlayerData(0, value);
}
