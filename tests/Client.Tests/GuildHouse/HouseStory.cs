/*
 * Lays the ground for tests in a guild house: the constructor enters the game as Arden, puts him
 * into a guild, raises his castle and skips the dialogs that follow. Derived tests can then call
 * GoIn, which opens the gate and waits until the yard is there. Lord changes the realm's state and
 * leaves the client a moment to hear of it.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>A member of a guild who stands before the gate of its house.</summary>
public abstract class HouseStory : IDisposable
{
    private protected readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));

    protected HouseStory()
    {
        game.EnterAs("arden");
        Lord(lord =>
        {
            lord.World.State.Guilds.Values.First(guild => guild.Name == "Lampkeepers").TakeIn(lord, GuildDuty.GuildDuty_Commoner);
            lord.Build(GameConstants.MainBuildingID, 18);
            (lord[_FIN_PC_FOOD], lord[_FIN_PC_GOLD]) = (20_000, 100);
        });
        game.Until(() => game.Sees("5460_BTN_SkipAll")); // There is something to be said about a castle of this size.
        // Another dialog can follow the one that was skipped, so the button is looked for again
        // after a pause.
        while (game.Sees("5460_BTN_SkipAll"))
        {
            game.Click("5460_BTN_SkipAll");
            game.Wait(1.5);
        }
    }

    public void Dispose() => game.Dispose();

    private protected void Lord(Action<Player> change)
    {
        game.Realm.Realm.Do(world => change(world.FindPlayer("Arden")!));
        game.Wait(0.1);
    }

    private protected void Click(SpriteObjectType kind, GUILD_AGITBLDG building = 0)
    {
        game.ClickThing(kind, (long)building);
        game.Wait(0.5);
    }

    private protected void GoIn()
    {
        Click(SpriteObjectType.SPOT_EnterGuild);
        game.Click("5598_BTN_GuildAgit");
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.GuildAgit);
        game.Wait(1);
    }
}
