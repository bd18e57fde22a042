using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The flag war. Each week the guilds are ranked by the flag points in their houses, and their members get rewards.</summary>
sealed class FlagWar(World world)
{
    const int Shown = 100;

    /// <summary>Shows the notice board in the yard. The ranking is sent first, because the client opens the board when it gets the log.</summary>
    [Request(PCCOMMAND_CG_REQ_FLAGWARLOGLIST_PAR0)]
    void ShowBoard(Player lord)
    {
        if (GuildYard.HouseOf(lord) is null)
            return;
        var rows = new COutputBuffer(new byte[4096]);
        foreach (var guild in Rank().Take(Shown))
        {
            rows.WriteVariant64(guild.Id);
            rows.WriteVariant64(guild.FlagPoints);
        }
        lord.Client?.Words(new(PCCOMMAND_GC_ACK_FLAGWARLOG_GUILDLIST_BIN), rows.Written);
        lord.Guild!.TellFlagLog(lord);
    }

    /// <summary>
    /// Rewards the guilds for the week, and sets all points back to 0. Points that raiders still carry count for the guild that they belong to.
    /// </summary>
    [Every(Pace.Week)]
    void Settle()
    {
        HouseRaids.EndAll(world);
        foreach (var (index, guild) in Rank().Index())
        {
            Reward(guild, index + 1, "TEXTBOX_FlagWar_Settled");
            foreach (var member in guild.Books)
                member[_FIN_GMEM_ACC_FLAGWAR_POINT] = 0;
            foreach (var building in guild.House.Values)
                building[_FIN_GCBLD_FLAGWAR_POINT] = 0;
        }
        // Clients can know points of any guild that they have visited.
        world.Everybody.Command(PCCOMMAND_GC_INIT_ALLFLAGWARINFO_PAR0);
    }

    /// <summary>Gives all members of a guild the reward for its place.</summary>
    public static void Reward(Guild guild, long place, string message)
    {
        var reward = FlagWarRules.RewardFor(place);
        foreach (var lord in guild.Lords())
        {
            guild.Honour(lord, reward);
            lord.Write(message, place, reward);
        }
    }

    List<Guild> Rank() =>
        [.. world.State.Guilds.Values.Where(guild => guild.FlagPoints > 0).OrderByDescending(guild => guild.FlagPoints).ThenBy(guild => guild.Id)];
}

sealed partial class Guild
{
    /// <summary>The points in its house, which raiders can take.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public long FlagPoints => House.Values.Sum(building => building[_FIN_GCBLD_FLAGWAR_POINT]);
}
