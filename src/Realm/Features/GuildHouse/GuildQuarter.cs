using System.Buffers.Binary;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The quarter with the guilds' houses, and the ways in and out of them.</summary>
sealed class GuildQuarter(World world)
{
    const int HousesOnMap = 10;

    [OnNewDay]
    static void BeginDay(Player lord) => lord[_FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER] = 0;

    /// <summary>Founds the house of a guild, which any member can do. All members then get a buff that multiplies experience there.</summary>
    [Request(PCCOMMAND_CG_CREATE_GUILDAGIT_PAR0)]
    void Found(Player lord)
    {
        if (lord.Guild is not { House.Count: 0 } guild)
            return;
        guild.Settle();
        foreach (var member in guild.Lords())
            Buffs.Begin(world, member, GameConstants.CONST_GABLD_NEW_BUFFID);
        lord.Command(PCCOMMAND_GC_CREATE_GUILDAGIT_PAR0);
    }

    /// <param name="part">The part of the quarter, from 1; 0 for the one with the house of the player's guild.</param>
    [Request(PCCOMMAND_CG_REQ_ENTER_GUILDAREA_PAR1)]
    void Show(Player lord, long part)
    {
        var houses = world.State.Guilds.Values.Where(guild => guild.House.Count > 0).ToDictionary(guild => guild[_FIN_GLD_AREA_INDEX]);
        var parts = houses.Keys.DefaultIfEmpty().Max() / HousesOnMap + 1;
        if (part == 0 && lord.Guild is { House.Count: > 0 } own)
            part = own[_FIN_GLD_AREA_INDEX] / HousesOnMap + 1;
        part = Math.Clamp(part, 1, parts);
        var body = new byte[2 * sizeof(int) + HousesOnMap * sizeof(long)];
        BinaryPrimitives.WriteInt32LittleEndian(body, (int)part);
        BinaryPrimitives.WriteInt32LittleEndian(body.AsSpan(sizeof(int)), (int)parts);
        for (var spot = 0; spot < HousesOnMap; spot++)
        {
            if (!houses.TryGetValue((part - 1) * HousesOnMap + spot, out var guild))
                continue;
            GuildYard.Describe(lord, guild);
            if (guild.Master != lord)
                OtherLords.Introduce(lord, guild.Master);
            BinaryPrimitives.WriteInt64LittleEndian(body.AsSpan(2 * sizeof(int) + spot * sizeof(long)), guild.Id);
        }
        lord.Client?.Words(new(PCCOMMAND_GC_ACK_ENTER_GUILDAREA_BIN), body);
    }

    /// <param name="isAgreed">Whether the player has agreed to the price.</param>
    [Request(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2)]
    void Enter(Player lord, long id, long isAgreed)
    {
        if (lord.Guild is not { } own || lord.Field?.IsHere(lord) == true || BattleRoom.KeepsHimWaiting(lord))
            return;
        if (!world.State.Guilds.TryGetValue(id, out var guild))
        {
            lord.Message("GDSYS_GONE");
            return;
        }
        if (guild.House.Count == 0 || guild != own && !PayVisit(lord, guild, isAgreed == 1))
            return;
        var yard = GuildYard.Of(guild);
        yard.Field.Join(lord, guild == own ? Field.Left : Field.Right);
        if (guild != own)
            yard.BeginRaid(lord);
    }

    /// <summary>Pays for a visit to another guild's house. Five a day are free, unless raiders have just been there. Others cost more each time.</summary>
    bool PayVisit(Player lord, Guild guild, bool isAgreed)
    {
        var visits = lord[_FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER];
        var price = visits < HouseVisitRules.Free && guild.RaidedAt + FlagWarRules.Tidying > world.Now ? FlagWarRules.PriceOfHaste : HouseVisitRules.PriceOf(visits);
        var percent = world.State.GlobalValues[_FIN_GLOVAR_FLAGWAR_STEALPERCENT];
        if (visits >= HouseVisitRules.Most || percent == 0)
            return false;
        if (guild.Gone.Count > 0 && !guild.OpenDoors(percent).Any())
        {
            lord.Message(HouseRaid.LockedUp);
            return false;
        }
        if (price > 0 && !isAgreed)
        {
            if (visits < HouseVisitRules.Free)
                lord.Message("GAWSYS_ATTACK_WAITING_TIME", price, about: guild.Id);
            return false;
        }
        if (!lord.Pay(Goods.Gold(price)))
            return false;
        lord[_FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER]++;
        return true;
    }

    [Request(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0)]
    static void Leave(Player lord)
    {
        if (lord.Field is { Aim: GuildYard } yard && lord.Battle is null)
            yard.Leave(lord);
    }
}
