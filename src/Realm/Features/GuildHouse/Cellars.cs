using System.Buffers.Binary;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The cellars below the guilds' houses: who can attack which floor today, and who has been deepest.</summary>
sealed class Cellars(World world)
{
    /// <summary>The highest number of players in the ranking.</summary>
    const int Places = 100;

    /// <summary>Shows the cellars to a player. His floors have to be sent before the client shows them.</summary>
    public static void Show(Player lord)
    {
        if (OpenTo(lord) is not { } guild)
            return;
        CellarGuides.GoAhead(guild);
        OpenFloors(lord, guild);
        lord.Command(PCCOMMAND_GC_REFRESH_AGITDUN_PAR0);
    }

    public static void Attack(Player lord, long position)
    {
        if (OpenTo(lord) is not { } guild)
            return;
        if (!CellarRules.IsOpen(CellarRules.FloorAt(position), guild.DepthOf(lord), guild.LevelOf(GUILDAGIT_DUNGEON_BLDG)))
        {
            lord.Message("GASYS_LEGACY_NOTOPEN");
            return;
        }
        OpenFloors(lord, guild);
        if (lord.TroopPositions[CellarRules.Nation][position][_FIN_TROOPS_POS_TODAY_LEFT] < 1)
            lord.Message("NSYS_ALREADY_OVER_CHANCE");
        else if (CellarRules.PriceOf(lord.World.Tables, position).Lacking(lord) is not null)
            lord.Message("GASYS_LEGACY_NOSPIRIT");
        else
            BattleRoom.Open(new CellarBattle(lord, guild, position));
    }

    /// <summary>Updates the floors of players who are in the yard at midnight.</summary>
    [OnNewDay]
    static void BeginDay(Player lord)
    {
        if (OpenTo(lord) is { } guild)
            OpenFloors(lord, guild);
    }

    /// <summary>Sends a player all floors that he can reach, with the attacks left today.</summary>
    public static void OpenFloors(Player lord, Guild guild)
    {
        var floors = lord.TroopPositions[CellarRules.Nation];
        for (var floor = 0; floor <= Math.Min(guild.DepthOf(lord), CellarRules.Floors - 1); floor++)
        {
            var position = CellarRules.PositionOf(floor);
            if (!floors.ContainsKey(position))
                floors.Add(position, new Record());
            Campaign.Position(lord.World, lord, CellarRules.Nation, position);
        }
    }

    /// <summary>The experience that a floor gives to the building and to the player.</summary>
    public static JobGains GainsAt(World world, long position)
    {
        var taught = world.Cell("TroopsPosition", "TPOS_LV", position);
        return new(Goods.None, taught, 0, 0, HouseJobRules.FlagPoints, taught);
    }

    [Request(PCCOMMAND_CG_REQ_AGITDUNRANK_LIST_PAR0)]
    void Rank(Player lord)
    {
        const int size = 16;
        var best = world.State.Guilds.Values.SelectMany(guild => guild.Lords().Select(one => (Lord: one, Member: guild.Members[one.Id])))
            .Where(one => one.Member[_FIN_GMEM_AGITDUN_MAX_FLOOR] > 0)
            .OrderByDescending(one => one.Member[_FIN_GMEM_AGITDUN_MAX_FLOOR]).ThenByDescending(one => one.Member[_FIN_GMEM_AGITDUN_ACCEXP]).Take(Places).ToList();
        var body = new byte[best.Count * size];
        foreach (var (place, (other, member)) in best.Index())
        {
            if (other != lord)
                OtherLords.Introduce(lord, other);
            var row = body.AsSpan(place * size);
            BinaryPrimitives.WriteInt32LittleEndian(row, (int)other.Id);
            BinaryPrimitives.WriteInt32LittleEndian(row[4..], (int)member[_FIN_GMEM_AGITDUN_MAX_FLOOR]);
            BinaryPrimitives.WriteInt64LittleEndian(row[8..], member[_FIN_GMEM_AGITDUN_ACCEXP]);
        }
        lord.Binary(new(PCCOMMAND_GC_RANK_AGITDUN_LIST), body);
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_AGITDUNRANK);
    }

    /// <summary>The player's guild if he is in the yard of its house and the cellars are open; otherwise null.</summary>
    static Guild? OpenTo(Player lord) => GuildYard.HouseOf(lord) is { } guild && guild.IsOpen(GUILDAGIT_DUNGEON_BLDG) ? guild : null;
}

sealed partial class Guild
{
    /// <summary>The number of floors of the cellars that a member has won.</summary>
    public long DepthOf(Player member) => Members[member.Id][_FIN_GMEM_AGITDUN_MAX_FLOOR];
}
