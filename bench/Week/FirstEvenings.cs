using System.Diagnostics;
using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

/// <summary>A new lord, on the client itself, who does nothing but what the game points at, an hour each evening.</summary>
static class FirstEvenings
{
    static readonly TimeSpan Evening = TimeSpan.FromHours(1);

    public static void Play(int evenings)
    {
        var clock = Stopwatch.StartNew();
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true, hasOpening: true));
        var lord = new ObedientLord(game);
        lord.Begin();

        Console.WriteLine("evening  played  castle  missions   fame     silver  orders  idle at most  reached (minute)");
        for (var evening = 1; evening <= evenings; evening++)
        {
            var (begun, missions, idle, hasMore) = (game.Host.Clock.Now, Missions, 0.0, true);
            List<string> reached = [];
            while (hasMore && game.Host.Clock.Now - begun < Evening)
            {
                var castle = ObedientLord.Castle;
                hasMore = lord.GoOn();
                idle = Math.Max(idle, lord.Idle);
                if (ObedientLord.Castle > castle)
                    reached.Add($"{ObedientLord.Castle} ({(game.Host.Clock.Now - begun).TotalMinutes:0})");
            }
            Console.WriteLine(
                $"{evening,7} {(game.Host.Clock.Now - begun).TotalMinutes,3:0} min {ObedientLord.Castle,7} {Missions - missions,9} {Of(_FIN_PC_FAME),6:N0} {Of(_FIN_PC_SILVER),10:N0} {Of(_FIN_PC_ORDER),7} "
                + $"{idle,11:0} s  {string.Join(' ', reached)}{(hasMore ? "" : " nothing to do")}");
            if (!hasMore) Console.Error.WriteLine(lord.Road);
            var night = begun + TimeSpan.FromDays(1) - game.Host.Clock.Now;
            game.Realm.Clock.Now += night;
            game.Host.Clock.Now += night;
            game.Wait(2);
        }
        Console.WriteLine($"{clock.Elapsed.TotalSeconds:0} s");
    }

    static int Missions => CSPlayer.Instance.MyNation!.QuestComs.Count();

    static long Of(long value) => CSPlayer.Instance.GetPlayerData(0, value);
}
