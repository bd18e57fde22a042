using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The campaign: its fronts and their positions, which are won one after the other and can be attacked a limited number of times a day.</summary>
sealed class Campaign(World world)
{
    const string Table = "TroopsPosition";

    /// <summary>Updates the number of the day. When it has changed, clients ask again for the positions that they know.</summary>
    [OnEnter]
    void CountDays(Player lord) => CountDays();

    [Every(Pace.Day)]
    void CountDays() => world.State.Globals[_FIN_GLO_DAYPASSED_TURN] = Today(world);

    [Request(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2)]
    void Attack(Player lord, long front, long position)
    {
        if (front == CellarRules.Nation)
        {
            Cellars.Attack(lord, position);
            return;
        }
        if (Position(world, lord, front, position) is not { } record || !IsOpen(lord, position))
            return;
        if (record[_FIN_TROOPS_POS_TODAY_LEFT] < 1)
            lord.Message("NSYS_ALREADY_OVER_CHANCE");
        else
            BattleRoom.Open(new CampaignBattle(lord, position));
    }

    /// <summary>Remembers the front that the player looks at.</summary>
    [Request(PCCOMMAND_CG_REQ_CHANGE_SCENARIO_PAR1)]
    static void Visit(Player lord, long front)
    {
        if (lord.TroopPositions.ContainsKey(front) && lord.Nations.ContainsKey(front))
            lord[_FIN_LAST_PLAYSCENARO_NATID] = front;
    }

    [Request(PCCOMMAND_CG_UPDATE_SCE_CON_COUNT_PAR2)]
    void Refresh(Player lord, long front, long position)
    {
        if (Position(world, lord, front, position) is not null)
            lord.Command(PCCOMMAND_GC_ACK_UPDATE_SCE_CON_COUNT_PAR2, front, position);
    }

    /// <summary>Allows more attacks on a position today, for gold.</summary>
    [Request(PCCOMMAND_CG_REQUEST_PLUS_CONQUER_COUNT_PAR2)]
    void Recharge(Player lord, long position, long front)
    {
        var more = world.Cell(Table, "TPOS_RECHARGE_COUNT", position);
        if (front < FrontRules.FirstToRepeat || more == 0 || Position(world, lord, front, position) is not { } record
            || !lord.Pay(Goods.Gold(Prices.MoreFights)))
            return;
        record[_FIN_TROOPS_POS_TODAY_LEFT] += more;
        lord.Command(PCCOMMAND_GC_ACK_UPDATE_SCE_CON_COUNT_PAR2, front, position);
    }

    public static long Today(World world) => (world.Now.Date - DateTime.UnixEpoch).Days;

    /// <summary>The player's record of a position, with the attacks left today; null if its front isn't open to him.</summary>
    public static Record? Position(World world, Player lord, long front, long position)
    {
        if (lord.TroopPositions.GetValueOrDefault(front)?.GetValueOrDefault(position) is not { } record)
            return null;
        if (record[_FIN_TROOPS_LASTUPDATED_TURN] != Today(world))
        {
            record[_FIN_TROOPS_LASTUPDATED_TURN] = Today(world);
            record[_FIN_TROOPS_POS_TODAY_LEFT] = world.Cell(Table, "TPOS_MAX_BATTLE", position);
        }
        return record;
    }

    /// <summary>Whether the positions before it are won and the castle is high enough.</summary>
    bool IsOpen(Player lord, long position) =>
        IsWon(lord, world.Cell(Table, "TPOS_REQ_ATK", position)) && IsWon(lord, world.Cell(Table, "TPOS_REQ_SPAWN", position))
        && lord.BuildingLevel(GameConstants.MainBuildingID) >= world.Cell(Table, "TPOS_REQ_SPAWN_CASTLE_LV", position);

    bool IsWon(Player lord, long position) => position == 0 || lord.HasWon(world.Cell(Table, "TPOS_NAT", position), position);
}
