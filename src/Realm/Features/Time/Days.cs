using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>What a lord can do again on every new day. Days begin at midnight in Greenwich.</summary>
sealed class Days(World world)
{
    [Request(PacketCommandID.PCCOMMAND_CG_GM_INIT_ONEDAY_PAR1)]
    void BeginAnew(Player master)
    {
        if (!master.IsGameMaster)
            return;
        foreach (var lord in world.State.Players.Values)
        {
            lord.Day = default;
            Begin(lord);
        }
        master.Message(GameMasters.Done);
    }

    /// <summary>Begins the day for a lord, unless he is in it already.</summary>
    [OnEnter(order: -2)]
    [Every(Pace.Day)]
    void Begin(Player player)
    {
        player.TimeLines.TryAdd(GameConstants.COMMAND_ID_LEVY, new Record());
        player.TimeLines.TryAdd(GameConstants.COMMAND_ID_GOTOWAR, new Record());
        var today = DateOnly.FromDateTime(world.Now);
        if (player.Day >= today)
            return;
        player.Day = today;
        player[_FIN_PC_COLLECT_TAX] = player[_FIN_PC_TAX_DAYCOUNT];
        player[_FIN_PC_FORCE_COLLECT_TAX] = player[_FIN_PC_STIPEND_COUNT] = 0;
        player[_FIN_PC_COMPE_PRESENT] = GameConstants.CONST_MAX_COMPETE_RETURNCOUNT;
        player[_FIN_PC_DUN_PLAYLEFTCOUNT] = player[_FIN_PC_PDUN_PLAYLEFTCOUNT] = DungeonRules.RunsPerDay;
        player[_FIN_PC_DUN_LEFTCOUNT] = player[_FIN_PC_PDUN_LEFTCOUNT] = DungeonRules.CardsPerDay;
        player[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] = FeudRules.AttacksPerDay;
        player[_FIN_PC_DUN_GOT_REWARDCOUNT] = player[_FIN_PC_LOTTERY_TODAY_COUNT] = 0;
        player[_FIN_PC_MANTOMAN_TODAY_COUNT] = player[_FIN_PC_TAVERN_VISIT_COUNT] = player[_FIN_PC_BUYORD_COUNT] = player[_FIN_PC_VIP_GRADE] = player[_FIN_PC_MAIL_CHARGE_COUNT] = 0;
        player[_FIN_PC_SELF_CALL_UP_LEFT] = BarracksRules.MustersPerDay;
        player[_FIN_PC_LEFT_PRESENT] = 1;
        if (player[_FIN_PC_ACC_PRESENT] >= Presents.Days)
            player[_FIN_PC_ACC_PRESENT] = 0;
        (player.HasAttended, player.PointsForSilver) = (false, 0);
        player[_FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER] = 0;
        HouseWork.BeginDay(player);
        player.Lots.Clear();
        FullDays.Begin(player);
        Shops.BeginDay(player);
    }
}
