using Larkon.Shared;
using static Larkon.Shared.GameConstants;

namespace Larkon.Realm;

/// <summary>Founds guilds, with a name and a letter for the flag.</summary>
sealed class GuildFounding(World world)
{
    static readonly Goods Price = Goods.Fame(CONST_GLD_REQ_FAME) + Goods.Silver(CONST_GLD_REQ_SILVER);

    /// <param name="words">The letter, followed by the name.</param>
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_MAKEGUILD_BIN)]
    void Found(Player lord, string words)
    {
        if (lord[ENUMLIST._FIN_PC_GUILD_ID] != 0 || words.Length < 2)
            return;
        var (mark, name) = (words[..1], words[1..]);
        if (!Naming.IsAllowed(world, mark) || !Naming.IsAllowed(world, name))
            lord.Message("GDSYS_INPUT_WARNING");
        else if (world.State.Guilds.Values.Any(guild => NameLook.AreAlike(guild.Name, name)))
            lord.Message("GDSYS_NAME_TAKEN");
        else if (lord.Pay(Price))
            GuildList.ShowNew(lord, Guild.Found(world, lord, name, mark));
    }

    /// <summary>Gives the guild the same country when its master chooses his first one.</summary>
    [OnDeed]
    static void ChooseCountry(Player lord, Deed deed, long target, long amount)
    {
        if (deed == Deed.ChooseCountry)
            lord.GuildIf(GuildRules.IsMaster)?[ENUMLIST._FIN_GLD_NATION] = lord[ENUMLIST._FIN_PC_COUNTRY];
    }
}
