/*
 * Sets the stage for tests about commanders: the constructor enters a game as one player, marks
 * the quests as finished, raises his buildings to 20 and fills his purse. Derived tests then work
 * on two sides at once. Ask and Change reach the player's data in the realm directly, while Open,
 * Line, In, Yes and Told look at the client's windows or click in them. xUnit builds and disposes
 * an instance for each test, so this setup runs again before each one.
 */
using Larkon.Realm;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>For tests with a player who can use everything in his castle, and has three commanders and enough money.</summary>
public abstract class CommanderStory : IDisposable
{
    private protected readonly TestGame game = TestGame.Started();

    protected CommanderStory()
    {
        game.EnterAs("arden");
        Change(lord =>
        {
            // Otherwise missions could pay rewards during a test.
            foreach (var mission in lord.World.Rows("Quest"))
                lord.FinishedQuests[mission] = new();
            lord.Quests.Clear();
            foreach (var building in lord.Buildings.Keys)
                lord.Build(building, 20);
            Openings.Update(lord.World, lord);
            lord[_FIN_PC_SILVER] = 1_000_000;
            lord[_FIN_PC_GOLD] = 1_000;
        });
        HearOut();
    }

    protected void HearOut() => game.HearOut();

    public void Dispose() => game.Dispose();

    private protected T Ask<T>(Func<Player, T> question)
    {
        // Do takes an action without a result, so the answer gets out through this captured
        // variable. That works only because the action has run by the time Do returns.
        T answer = default!;
        game.Realm.Realm.Do(world => answer = question(world.FindPlayer("Arden")!));
        return answer;
    }

    private protected void Change(Action<Player> change)
    {
        Ask(lord =>
        {
            change(lord);
            return 0;
        });
        // Lets some game time pass, so that the windows can follow the change before the test
        // looks at them.
        game.Wait(0.2);
    }

    /// <summary>Adds a commander from the table, with unused growth points. Returns his id.</summary>
    private protected long Join(long origin, long level = 1)
    {
        var joined = Ask(lord => lord.World.Supply.Commander(lord, origin, level)[_FIN_CMD_ID]);
        game.Wait(0.2);
        return joined;
    }

    /// <summary>Puts items into the player's bag.</summary>
    private protected void Put(long item, long count = 1) => Change(lord => lord.World.Supply.Items(lord, item, count));

    private protected long Of(long commander, long var) => Ask(lord => lord.Commanders[commander][var]);

    protected void Open(string tab)
    {
        TroopsWindow.Add_5554_WIN_Troops(tab);
        game.Step();
    }

    /// <summary>
    /// A place with data but with key 0 counts as empty.
    /// </summary>
    protected bool IsFilled(string list, int place) => game.Get(list, place).Data is { IsHavingData: true, KeyValue: > 0 };

    protected PnxControl In(string list, int place, string control) => game.Get(list, place).GetControl(control)!;

    /// <summary>
    /// Finds a row by the commander's ID, which is its key. Whoever the chosen filter hides has no
    /// row and causes the exception, which tests also use as proof that he is hidden.
    /// </summary>
    protected PnxSlot Line(long commander)
    {
        var list = game.Get<PnxTextureTable>("5554_TXT_General");
        for (var place = 0; place < list.SlotCount; place++)
        {
            if (list.GetSlot(place) is { Data: { IsHavingData: true, KeyValue: var key } } line && key == commander)
                return line;
        }
        throw new KeyNotFoundException($"{commander} is not in view.");
    }

    /// <summary>
    /// Tests count on the order: the first is the leader at the start, the last are those who
    /// joined last.
    /// </summary>
    protected long[] Mine => Ask(lord => lord.Commanders.Keys.ToArray());

    protected void Yes() => game.Click("160_BTN_Select");

    /// <summary>Waits for a message and closes it. Returns its text.</summary>
    protected string Told()
    {
        game.Until(() => game.Sees("140_LBL_Message"));
        var text = game.Text("140_LBL_Message");
        game.Wait(0.5);
        game.Click("140_BTN_Confirm");
        game.Step();
        return text;
    }
}
