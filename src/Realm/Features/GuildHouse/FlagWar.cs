using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The guilds' week: which has most flag points in its house at the end of it, and what its members get for that.</summary>
sealed class FlagWar(World world)
{
    const int Shown = 100;

    /// <summary>The board in the yard. Its ranking comes first, because the board opens with its log.</summary>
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

    /// <summary>What raiders still carry counts where they have found it.</summary>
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
        // Of other guilds clients know only what they have seen on a visit.
        world.Everybody.Command(PCCOMMAND_GC_INIT_ALLFLAGWARINFO_PAR0);
    }

    /// <summary>What all members of a guild get for its place in a week.</summary>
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
    /// <summary>What lies in its house for raiders.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public long FlagPoints => House.Values.Sum(building => building[_FIN_GCBLD_FLAGWAR_POINT]);
}
