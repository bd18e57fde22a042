/*
 * Sends the simulated player to a random place by calling the client's own request methods or
 * sending the command directly. Begin draws one entry of the table, runs it, lets some game time
 * pass and returns the name for the player's list of last actions. Nothing here checks whether the
 * request succeeded, so the name tells what was tried, not where he is.
 */
using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.PacketCommandID;

/// <summary>Requests to go to places that random clicks would rarely reach. The server may refuse them.</summary>
static class Excursions
{
    /// <summary>
    /// Next(9) gives 0 to 8, so the trials asked for are 101 to 109.
    /// </summary>
    const long FirstFloor = 20101, FirstTrial = 101, Trials = 9;

    static readonly (string Name, Action<TestGame, Random> Go)[] All =
    [
        ("to the guilds' quarter", (_, _) => CSBackGroundViewController.Instance.RequestMoveGuildArea(0)),
        ("to the guild's house", (_, _) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, GuildManager.Instance.GetMyGuildID(), 0)),
        ("to another guild's house", (game, random) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, AnyHouse(game, random), 1)),
        ("into the mine", (_, _) => DungeonManager.RequestEnterJewelDun(FirstFloor, 0)),
        ("into a trial", (_, random) => CSGameConnector.Instance.Request(PCCOMMAND_CG_START_PDUNGEON_PAR1, FirstTrial + random.Next((int)Trials))),
        ("through the sea gate", (_, _) => CSPlayer.Instance.ReqChangeGameServer()),
        ("into the country war", (_, _) => CountryWar.Request_Join_Cwar()),
        ("into the tourney", (_, _) => HallOfFameWindow.RequestJoinFreeWar(isJoining: true)),
        ("into the guild war", (_, _) =>
            CSGameConnector.Instance.Request(PCCOMMAND_CG_GWAR_APPLY_PAR3, (long)GWAR_APPLY_COMMAND.GWAR_APPLY_COMMAND_APPLY, CSPlayer.Instance.AID, 0)),
    ];

    /// <returns>The name of the place.</returns>
    public static string Begin(TestGame game, Random random)
    {
        var (name, go) = All[random.Next(All.Length)];
        go(game, random);
        // Gives the answer time to arrive before the next random click.
        game.Pass(5);
        return name;
    }

    static long AnyHouse(TestGame game, Random random) => game.Realm.Look(world =>
    {
        // Sorted by Id, so that the same seed finds the same guild whatever order the dictionary
        // has. Without any house the request goes out with 0.
        var houses = world.State.Guilds.Values.Where(guild => guild.House.Count > 0).Select(guild => guild.Id).Order().ToList();
        return houses.Count == 0 ? 0 : houses[random.Next(houses.Count)];
    });
}
