using System.Diagnostics;
using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Realm;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

/// <summary>
/// A new player, on the real client, who does only what the game's guidance says, for an hour each evening. Prints evenings that ended early
/// because nothing was left to do, long waits, wasted silver and repeated defeats.
/// </summary>
/// <param name="folder">The folder for copies of the server's state after each evening, and for the last screens of early ends; null for none.</param>
/// <param name="kept">Such a copy to continue from; null for a new player.</param>
sealed class ObedientWeeks(int luck, bool isPhone, string? folder, string? kept)
{
    static readonly TimeSpan Evening = TimeSpan.FromHours(1);

    static bool IsLed => ObedientLord.Castle < LessonPointers.LedUntil;

    /// <summary>The plots that the player has: f for a farm, s for a silver mine, i for an iron mine.</summary>
    static string Land => string.Concat(new[] { (_FIN_PC_FARM_INDEX, 'f'), (_FIN_PC_SMINE_INDEX, 's'), (_FIN_PC_IRON_INDEX, 'i') }
        .Where(one => Of(one.Item1) >= 0).Select(one => one.Item2));

    /// <summary>The grades and levels of the commanders: first those in the formation for attacks, then the others.</summary>
    static string Army => string.Join(" | ", CSPlayer.Instance.MyNation!.UsableCommanders
        .GroupBy(one => ArmyPointers.WhoFights().Contains(one.CMDID)).OrderByDescending(group => group.Key)
        .Select(group => string.Join(' ', group.OrderByDescending(one => one.Grade).ThenByDescending(one => one.Level)
            .Select(one => $"{one.Grade}*{one.Level}"))));

    /// <summary>What the player could still do today: cards after trials, cards after expeditions, and attacks on the ladder.</summary>
    static string Unused => $"{Of(_FIN_PC_PDUN_LEFTCOUNT)} {Of(_FIN_PC_DUN_LEFTCOUNT)} {Of(_FIN_PC_COMPE_PRESENT)}";

    public void Play(int evenings)
    {
        var clock = Stopwatch.StartNew();
        var first = kept is null ? 1 : int.Parse(Path.GetFileNameWithoutExtension(kept)) + 1;
        var realm = kept is null ? new TestRealm(hasNeighbours: true, hasOpening: true, luck: luck) : GoOnFrom(kept, first);
        using var game = TestGame.Started(realm);
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = isPhone;
        var lord = new ObedientLord(game);
        if (kept is null)
            lord.Begin();
        else
            game.EnterAs("arden");

        var (played, patience, complaints, rivals, early) = (TimeSpan.Zero, new Patience(), new Complaints(game), new Rivals(), new List<int>());
        Console.WriteLine("evening   played  castle  missions   fame   silver  orders  battles (soldiers lost)  soldiers   food  land  "
            + "trials, expeditions, duels left  castle (minute); what comes next; who marches, and who doesn't: stars and level");
        for (var evening = first; evening < first + evenings && IsLed; evening++)
        {
            var (begun, missions, before) = (game.Host.Clock.Now, 0, played);
            List<string> reached = [];
            var (battles, lost, troops) = (0, 0L, Of(_FIN_PC_TROOPS));
            patience.Begin(begun);
            complaints.Begin();
            while (played - before < Evening && IsLed)
            {
                var castle = ObedientLord.Castle;
                if (!lord.GoOn())
                {
                    early.Add(evening);
                    if (folder is not null)
                        File.WriteAllText(Path.Combine(Directory.CreateDirectory(folder).FullName, $"{evening}.txt"), lord.Road);
                    break;
                }
                played = before + (game.Host.Clock.Now - begun);
                if (ObedientLord.Castle > castle)
                {
                    reached.Add($"{ObedientLord.Castle} ({(played - before).TotalMinutes:0})");
                    game.Realm.Realm.Do(world => rivals.Measure(world, world.FindPlayer("Arden")!, castle));
                }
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
                + $"{Of(_FIN_PC_ORDER),7} {battles,8} {$"({lost:N0})",15} {Of(_FIN_PC_TROOPS),9:N0} {Of(_FIN_PC_FOOD),6:N0}  {Land,-4}  {Unused,-6}  "
                + $"{string.Join(' ', reached)}; {Next()}; {Army}");
            var night = begun + TimeSpan.FromDays(1) - game.Host.Clock.Now;
            game.Realm.Clock.Now += night;
            game.Host.Clock.Now += night;
            game.Wait(2);
            if (folder is not null)
                Keep(game.Realm, evening);
        }
        Console.WriteLine($"Evenings that ended early: {early.Count} ({string.Join(", ", early)})");
        Console.WriteLine($"{patience}\n{complaints}{rivals}\n{clock.Elapsed.TotalSeconds:0} s");
    }

    void Keep(TestRealm realm, int evening)
    {
        var path = Path.Combine(Directory.CreateDirectory(folder!).FullName, $"{evening}.db");
        realm.Realm.Do(world => RowFile.Write(path, world.State.Rows()));
    }

    /// <summary>Starts a server with a copy of the saved state, on the next evening.</summary>
    TestRealm GoOnFrom(string kept, int evening)
    {
        var copy = Path.Combine(Directory.CreateTempSubdirectory("larkon-").FullName, "realm.db");
        File.Copy(kept, copy);
        return new TestRealm(stateFile: copy, now: new StoppedClock().Now + TimeSpan.FromDays(evening - 1), hasNeighbours: true, luck: luck);
    }

    /// <summary>The next lesson that requires a higher castle level.</summary>
    static string Next()
    {
        const long lesson = 1;
        var data = CSVDataParser.Instance;
        var next = data.Tables.Rows("Quest").Where(row => row.Number("QUEST_TYPE") == lesson && row.Number("QUEST_REQ_LV") > ObedientLord.Castle)
            .MinBy(row => row.Number("QUEST_REQ_LV"));
        return $"{next!.Number("QUEST_REQ_LV")} \"{data.GetKoreanName("Quest", "QUEST_NAME", next.ID)}\"";
    }

    static long Of(long value) => CSPlayer.Instance.GetPlayerData(0, value);
}
