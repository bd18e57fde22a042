using System.Numerics;
using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Engine;

/// <summary>
/// A simulated player who clicks, drags and types at random, on a server of his own. Time jumps to midnight and to the starts of wars. Regularly he
/// has to find the way back to his castle, so that dead ends are noticed.
/// </summary>
/// <param name="lord">An account name, or "new" for a new player in the first battles.</param>
sealed class BlindPlayer(string lord, int seed)
{
    const int ActionsBetweenLooks = 300;
    const int LooksBetweenJumps = 2;
    const int Remembered = 25;

    /// <summary>The delay of the server's answers in every third run, in seconds.</summary>
    const double SlowLine = 0.6;

    static readonly Key[] Strokes = [Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.Tab, Key.Backspace, Key.Up, Key.Down, Key.F1, Key.F5];

    /// <summary>Times shortly before something begins: midnight, a country war, a guild war, a tourney.</summary>
    static readonly TimeSpan[] Moments = [new(23, 59, 50), new(11, 59, 50), new(12, 59, 50), new(13, 34, 50)];

    readonly Random random = new(seed);
    readonly Queue<string> lastActions = [];

    /// <summary>The number of actions in each place.</summary>
    public Dictionary<string, int> Places { get; } = [];

    /// <summary>Plays a number of actions. Returns null, or a text about the dead end: the first line says what it is, the others how it happened.</summary>
    public string? Play(int actions)
    {
        var isNew = lord == "new";
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true, hasOpening: isNew));
        game.Delay = seed % 3 == 0 ? SlowLine : 0;
        var eyes = new Eyes(game);
        try
        {
            if (isNew)
                game.EnterRealm();
            else
                game.EnterAs(lord);
            for (var action = 1; action <= actions; action++)
            {
                var place = CSPlayer.Instance is { PlayerSpecialState: not SPECIALSTATE.None and var state } ? $"{state}" : $"{CSPlayer.Instance.CurBGMapState}";
                Places[place] = Places.GetValueOrDefault(place) + 1;
                Remember(Act(game, eyes));
                if (action % ActionsBetweenLooks != 0)
                    continue;
                new WayHome(game, eyes, isNew ? "arden" : lord).Find();
                Remember("went home");
                if (action / ActionsBetweenLooks % LooksBetweenJumps == 0)
                    JumpTo(game, Moments[random.Next(Moments.Length)]);
                if (!isNew && !CSSceneController.Instance.IsFirstGame)
                    Remember(Excursions.Begin(game, random));
            }
            return null;
        }
        catch (Exception exception)
        {
            return $"{exception.Message}\nHe did: {string.Join("; ", lastActions)}\n{exception.StackTrace}";
        }
    }

    void Remember(string text)
    {
        lastActions.Enqueue(text);
        if (lastActions.Count > Remembered)
            lastActions.Dequeue();
    }

    string Act(TestGame game, Eyes eyes)
    {
        switch (random.Next(100))
        {
            case < 55 when eyes.Buttons.ToList() is { Count: > 0 } buttons:
                var button = buttons[random.Next(buttons.Count)];
                Click(game, button.At, PointerButton.Left);
                return button.Name;
            case < 80:
                return Click(game, Anywhere(), PointerButton.Left);
            case < 86:
                return "right at " + Click(game, Anywhere(), PointerButton.Right);
            case < 90:
                var from = Anywhere();
                game.MoveTo(from);
                game.Press();
                game.MoveTo(Anywhere());
                game.Release();
                return $"drag from {from}";
            case < 94:
                var key = Strokes[random.Next(Strokes.Length)];
                game.Press(key);
                return $"{key}";
            case < 96:
                game.Type($"{random.Next(1000)}");
                return "digits";
            case < 97:
                game.Wheel(random.Next(2) * 2 - 1);
                return "wheel";
            default:
                game.Pass(random.Next(1, 6));
                return "wait";
        }
    }

    static string Click(TestGame game, Vector2 at, PointerButton button)
    {
        game.MoveTo(at);
        game.Press(button);
        game.Release(button);
        return $"{at.X:0} {at.Y:0}";
    }

    Vector2 Anywhere() => new(random.Next(1152), random.Next(720));

    void JumpTo(TestGame game, TimeSpan hour)
    {
        var now = game.Realm.Clock.Now;
        var ahead = hour - now.TimeOfDay;
        if (ahead < TimeSpan.Zero)
            ahead += TimeSpan.FromDays(1);
        game.Realm.Clock.Now += ahead;
        game.Host.Clock.Now += ahead;
        Remember($"{hour} o'clock");
    }
}
