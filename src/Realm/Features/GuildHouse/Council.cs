using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The council hall of a guild's house: four commanders retire, and a new one is appointed. The first time brings gifts.</summary>
sealed class Council(World world)
{
    const string Table = "GAResolution";
    const int Gifts = 3;

    [Request(PCCOMMAND_CG_REQ_CMDUNITE_PAR5)]
    void Appoint(Player lord, long origin, long first, long second, long third, long fourth)
    {
        if (Appoint(lord, origin, [first, second, third, fourth]) is not { } appointed)
        {
            lord.Command(PCCOMMAND_GC_CMDUNITE_FAILED_PAR0);
            return;
        }
        if (lord[_FIN_PC_LEADER_CMDID] == 0)
            lord.Lead(appointed);
        lord.Command(PCCOMMAND_GC_REQ_CMDUNITE_PAR2, appointed[_FIN_CMD_ID], 0);
    }

    /// <summary>Adds the new commander, with the lowest level of those who retire.</summary>
    Record? Appoint(Player lord, long origin, long[] retiring)
    {
        var (row, recipe) = world.Tables.Rows(Table).Select(one => (one.ID, CSGaResolution.Recipe(one))).FirstOrDefault(one => one.Item2.TargetID == origin);
        var level = retiring.Min(one => lord.Commander(one)?[_FIN_LV] ?? 0);
        if (row == 0 || GuildYard.HouseOf(lord)?.IsOpen(GUILD_AGITBLDG.GUILDAGIT_UNITE_BLDG) != true
            || !lord.Retire(retiring, number => Seat.OfCouncil(recipe, number), recipe.Seal))
            return null;
        if (!lord.Appointments.ContainsKey(row))
        {
            lord.Appointments.Add(row, GiftState.Ready);
            Tell(lord, row);
        }
        return world.Supply.Commander(lord, origin, level);
    }

    [Request(PCCOMMAND_CG_REQ_RESOLUTION_REWARD_PAR1)]
    void TakeGifts(Player lord, long recipe)
    {
        if (lord.Appointments.GetValueOrDefault(recipe) != GiftState.Ready)
            return;
        var gifts = Enumerable.Range(1, Gifts).Aggregate(Goods.None, (sum, number) =>
            sum + Goods.Thing(world.Cell(Table, $"GA_RESOL_REWARD_ITEM_{number}", recipe), world.Cell(Table, $"GA_RESOL_REWARD_COUNT_{number}", recipe)));
        if (!lord.Receive(gifts))
            return;
        lord.TellGain(gifts);
        lord.Appointments[recipe] = GiftState.Taken;
        Tell(lord, recipe);
    }

    [OnEnter]
    static void Tell(Player lord)
    {
        foreach (var recipe in lord.Appointments.Keys)
            Tell(lord, recipe);
    }

    static void Tell(Player lord, long recipe) => lord.Command(PCCOMMAND_GC_RESOLUTION_REWARD_RESULT_PAR2, recipe, (long)lord.Appointments[recipe]);
}

/// <summary>The state of the gifts for the first appointment of a commander.</summary>
enum GiftState { None, Ready, Taken }

sealed partial class Player
{
    /// <summary>The state of the gifts, by the row id in the table "GAResolution".</summary>
    public KeptMap<long, GiftState> Appointments { get; } = [];
}
