using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Realm;

/// <summary>A battle for a floor of the cellars. It costs morale and no orders, and members of the guild who have been deeper give a bonus.</summary>
sealed class CellarBattle : CampaignBattle
{
    readonly Player lord;
    readonly long guild;

    public CellarBattle(Player lord, Guild guild, long position) : base(lord, position)
    {
        (this.lord, this.guild) = (lord, guild.Id);
        var (helpers, _) = CellarRules.HelpOn(CellarRules.FloorAt(position), guild.Lords().Select(guild.DepthOf));
        var blessing = lord.World.Cell("GWar", "GWAR_OBJ_USEBUF", CellarRules.BlessingOf(helpers));
        Left = base.Left with { Effects = base.Left.Effects.Add(lord.World.Cell("PBuff", "PBUFF_AE_BUFF", blessing)) };
    }

    public override Party Left { get; }

    public override Goods Price => CellarRules.PriceOf(lord.World.Tables, Position);

    /// <summary>Opens the next floor, and gives experience to the guild too, if the player is still a member.</summary>
    protected override void Advance()
    {
        base.Advance();
        if (lord.Guild is not { } own || own.Id != guild)
            return;
        var member = own.Members[lord.Id];
        member[_FIN_GMEM_AGITDUN_MAX_FLOOR] = Math.Max(member[_FIN_GMEM_AGITDUN_MAX_FLOOR], CellarRules.FloorAt(Position) + 1);
        HouseWork.Book(own, lord, GUILDAGIT_DUNGEON_BLDG, Cellars.GainsAt(lord.World, Position));
        own.Credit(lord, GuildRules.PointsForVictory);
        Cellars.OpenFloors(lord, own);
    }
}
