using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>What players are told about each other.</summary>
sealed class OtherLords(World world)
{
    static readonly long[] Public =
    [
        _FIN_PC_LEVEL, _FIN_PC_COUNTRY, _FIN_PC_GUILD_ID, _FIN_PC_PROVINCEID, _FIN_PC_LEADER_CMDID, _FIN_PC_LEADER_ORI_CMDID, _FIN_PC_ATTACK_POWER,
        _FIN_PC_CURRENT_POWER, _FIN_PC_POS_UNIQID, _FIN_PC_DEFPOS_UNIQID, _FIN_PC_CASTLEFLOOR_INDEX,
        _FIN_PC_CASTLE_INDEX, _FIN_COMPE_RP, _FIN_COMPE_MYORDER, _FIN_PC_ISONLINE,
        _FIN_PC_LAST_DEFTIME, _FIN_PC_ACC_FAME, _FIN_PC_ACCUMULATE_JUSTICE, _FIN_PC_LAST_PLAYTIME, _FIN_PC_HALIDOM_ISHAVING, _FIN_PC_USERID_TYPE,
    ];

    [Request(PacketCommandID.PCCOMMAND_CG_REQUEST_OTHER_PLAYERINFO_PAR1)]
    void Tell(Player player, long asked)
    {
        if (!world.State.Players.TryGetValue(asked, out var other))
            return;
        Introduce(player, other);
        player.Command(PacketCommandID.PCCOMMAND_GC_SENDED_OTHER_PLAYERINFO_PAR1, other.Id);
    }

    /// <summary>Shows the formations of another player, with their commanders and gear.</summary>
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_OTHERPLAYERINFO_CMD_ITEM_PAR1)]
    void Show(Player player, long asked)
    {
        if (!world.State.Players.TryGetValue(asked, out var other))
            return;
        if (other != player)
        {
            Introduce(player, other);
            ShowArmy(player, other);
        }
        player.Command(PacketCommandID.PCCOMMAND_GC_ACK_OTHERPLAYERINFO_CMD_ITEM_PAR1, other.Id);
    }

    /// <summary>Sends another player's formations for attack and defence, with their commanders and gear.</summary>
    public static void ShowArmy(Player player, Player other)
    {
        var families = new[] { other[_FIN_PC_POS_UNIQID], other[_FIN_PC_DEFPOS_UNIQID] }.Distinct();
        var formations = families.Select(family => other.Formations.GetValueOrDefault(family)).OfType<Record>().ToList();
        foreach (var (id, commander) in other.Commanders.Where(one => formations.Exists(formation => Player.PlaceIn(formation, one.Key) > 0)))
        {
            player.Client?.Record(other.Commanders.Whole(commander), other.Id);
            foreach (var thing in other.Gear[id].Values)
                player.Client?.Record(other.Gear[id].Whole(thing), other.Id);
        }
        foreach (var formation in formations)
            player.Client?.Record(other.Formations.Whole(formation), other.Id);
    }

    /// <summary>Tells a player about the owner of a plot on the map.</summary>
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_OTHERPLAYERINFO_INLOCAL_PAR1)]
    void TellOfNeighbour(Player player, long asked)
    {
        if (!world.State.Players.TryGetValue(asked, out var other))
            return;
        Introduce(player, other);
        Names.TellNotice(player, other);
        player.Command(PacketCommandID.PCCOMMAND_GC_ACK_OTHERPLAYERINFO_INLOCAL_PAR1, other.Id);
    }

    /// <summary>Some players whose home formations have a similar power, in random order. These fight in duels.</summary>
    public static Player[] LikeHim(World world, Player lord)
    {
        const int several = 10;
        var power = lord.Strength;
        var others = world.State.Players.Values.Where(other => other != lord && Ladder.PowerOf(other) > 0)
            .OrderBy(other => Math.Abs(Ladder.PowerOf(other) - power)).Take(several).ToArray();
        world.Random.Shuffle(others);
        return others;
    }

    /// <summary>Tells a player that his castle is attacked.</summary>
    public static void TellOfAttack(Player lord, Player attacker)
    {
        Introduce(lord, attacker);
        lord.Message("USERLOG_City_Attacked", attacker.Id);
    }

    /// <summary>Sends a player the public values of another one.</summary>
    public static void Introduce(Player player, Player other)
    {
        if (player.Client is not { } client)
            return;
        Names.Tell(player, other);
        Span<VarDataPair> told = stackalloc VarDataPair[2 + Public.Length];
        told[0] = told[1] = new VarDataPair(_FIN_PC_ID, other.Id);
        for (var i = 0; i < Public.Length; i++)
            told[2 + i] = new VarDataPair(Public[i], Public[i] == _FIN_PC_GUILD_ID ? GuildOf(player, other) : other[Public[i]]);
        client.Record(told, other.Id);
    }

    /// <summary>The id of the other player's guild; 0 for none. An application is shown only to himself and to members of that guild.</summary>
    public static long GuildOf(Player player, Player other) =>
        other[_FIN_PC_GUILD_ID] is var guild && (guild == player[_FIN_PC_GUILD_ID] || other.Guild is not null) ? guild : 0;
}
