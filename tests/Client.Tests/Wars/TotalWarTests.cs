/*
 * Loads a small table of three guilds in two rounds and checks the ways GuildTotalWarManager looks
 * them up, including the misses, which give null.
 */
namespace Larkon.Client.Tests;

/// <summary>The data about guilds in the table of past total wars.</summary>
public sealed class TotalWarTests : IDisposable
{
    readonly Lord lord = new(
        """
        GuildTotalWar
        GTWAR_ID GTWAR_COUNT GTWAR_RANK GTWAR_G_NAME GTWAR_G_JOIN_USER_1 GTWAR_G_JOIN_USER_2 GTWAR_G_JOIN_USER_3
        101 1 2 Wetboots Arden - Pike
        102 1 1 Ninepins Hollin - -
        103 2 1 Slagborn Murgo - -
        """);

    public void Dispose() => lord.Dispose();

    [Fact]
    public void A_guild_is_found_by_its_round_its_place_and_itself()
    {
        var wars = GuildTotalWarManager.Instance;
        // The guilds of a round come in the order of the table, not by rank: 101 is second in
        // rank.
        Assert.Equal([101, 102], wars.FindGuildTotalWarGrou(1).Select(guild => guild.GuildID));
        Assert.Equal(wars.GetGuildTotalWarByRank(1, 2), wars.FindGuildTotalWar(1, 101));
        Assert.Equal(("Slagborn", 2), (wars.FindGuildTotalWar(103)!.GuildlName, wars.FindGuildTotalWar(103)!.Count));
        // Guild 101 exists, but only in round 1.
        Assert.Equal([null, null], [wars.FindGuildTotalWar(2, 101), wars.FindGuildTotalWar(7)]);
        // The "-" between the names is an empty place and is skipped.
        Assert.Equal(["Arden", "Pike"], wars.FindGuildTotalWar(101)!.JoinUserList);
    }
}
