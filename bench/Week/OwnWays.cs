using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

/// <summary>
/// New players who follow the guidance, but now and then do something else: log out, click at random, spend, sell or dismiss. Every other one uses
/// the phone layout. Prints who can't continue, with his last actions.
/// </summary>
sealed partial class OwnWays(int luck)
{
    /// <summary>The highest number of actions. A player who only follows the guidance needs far fewer.</summary>
    const int Patience = 3000;

    const int DeedsBetween = 15;
    const long Goal = 12;

    static readonly TimeSpan[] Pauses = [TimeSpan.FromSeconds(20), TimeSpan.FromMinutes(5), TimeSpan.FromHours(9)];

    readonly Random chance = new(luck);
    readonly List<string> ways = [];

    TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true, hasOpening: true, luck: luck));

    static CSPlayer Player => CSPlayer.Instance;

    static IEnumerable<Commander> People => Player.MyNation?.UsableCommanders.ToList() ?? [];

    public static void Play(int lords)
    {
        var lost = 0;
        Parallel.For(1, lords + 1, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount / 2 }, luck =>
        {
            if (new OwnWays(luck).Lose() is not { } story)
                return;
            Interlocked.Increment(ref lost);
            Console.WriteLine($"With luck {luck}:\n{story}\n");
        });
        Console.WriteLine($"{lords - lost} of {lords} new lords have come to castle {Goal}.");
    }

    /// <returns>The last actions before the player couldn't continue; null if he has reached the goal.</returns>
    string? Lose()
    {
        try
        {
            HoldPhone();
            var lord = new ObedientLord(game);
            lord.Begin();
            for (var deeds = 0; ObedientLord.Castle < Goal; deeds++)
            {
                if (SpentOrders.AreSpent || Defeats.IsDone)
                    lord = ComeBack(TimeSpan.FromDays(1));
                else if (chance.Next(3 * DeedsBetween) == 0)
                    lord = ComeBack(Pauses[chance.Next(Pauses.Length)]);
                else if (chance.Next(DeedsBetween) == 0)
                    GoOwnWay();
                if (deeds > Patience || !GoOn(lord))
                    return $"{string.Join('\n', ways.TakeLast(10))}\n{lord.Road}";
            }
            return null;
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            return $"{string.Join('\n', ways.TakeLast(10))}\n{failure}";
        }
        finally
        {
            game.Dispose();
        }
    }

    void HoldPhone() => GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = luck % 2 == 1;

    /// <summary>
    /// Does the next step of the guidance. If a window covers it, closes the window. The phone's chat is closed too, since it covers dialogs.
    /// </summary>
    bool GoOn(ObedientLord lord)
    {
        if (GlobalConfig.Instance.IsMobile && game.Sees("ChatSendButton"))
            game.Click("5101_TGL_ChattingCheckBox");
        try
        {
            return lord.GoOn();
        }
        catch (InvalidOperationException covered) when (covered.Message.Contains("is covered by"))
        {
            game.Press(Key.Escape);
            return true;
        }
    }

    ObedientLord ComeBack(TimeSpan pause)
    {
        ways.Add($"He leaves for {pause}.");
        var (realm, memory) = (game.Realm.AfterKill(), Preferences.Instance);
        game.Dispose();
        realm.Clock.Now += pause;
        game = TestGame.Started(realm);
        game.Host.Clock.Now = realm.Clock.Now.UtcDateTime;
        game.Game.Singletons.Set(memory);
        HoldPhone();
        game.EnterRealm();
        return new ObedientLord(game);
    }
}
