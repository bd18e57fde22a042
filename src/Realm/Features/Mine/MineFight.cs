using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>A battle on a floor of the mine. It costs orders at its end, so that none are lost if the realm ends before. Victories bring reputation.</summary>
sealed class MineFight(Field field, FieldTroop left, FieldTroop right) : FieldBattle(field, left, right)
{
    /// <summary>The row id in the table "Base" for battles between players.</summary>
    const long Mine = 7;

    long Orders => Position > 0 ? Cell("TPOS_NEED_ORDER") : 0;

    public override BattleDetailType Kind =>
        Position > 0 ? BattleDetailType.BattleDetailType_DungeonJewel_PVE : BattleDetailType.BattleDetailType_DungeonJewel_PVP;

    public override BattleSetting Setting => Position > 0 ? base.Setting : On(World, Mine);

    public override bool MayBegin => MineOrders.Of(Left.Lord!) >= Orders;

    /// <summary>The computer plays both sides if one of the players has no client: clients don't ask for choices then.</summary>
    public override bool PlaysItself => Position == 0 && (Left.Player is null || Right.Player is null);

    /// <summary>Remembers who has attacked whom. Only players with clients attack others here, so the attacker is on the left.</summary>
    public override void Begin()
    {
        base.Begin();
        if (Position == 0)
            ((MineFloor)Field.Aim).Remember(LeftTroop.Lord!, RightTroop.Lord!);
    }

    protected override long MostLosses(Player lord) => Position > 0 ? base.MostLosses(lord) : Toll.LeftFor(lord);

    protected override void Pay(Player lord, Battle battle, BattleSide side, long lost)
    {
        base.Pay(lord, battle, side, lost);
        if (Position == 0)
        {
            Toll.Take(lord, lost);
            return;
        }
        MineOrders.Add(lord, -Orders);
        if (battle.Winner != side)
            return;
        var luck = battle.Sum(side, AE_Field.CAE_DROP_ITEM_PRO) + Math.Max(0, lord[_FIN_PC_ITEM_PRO])
            + World.State.GlobalValues[_FIN_GLOVAR_ITEMDROP_GMPRO];
        Find(lord, new Finds(World.Tables, World.Random).At(Position, luck));
        Trust.Gain(lord, World.Cell("Nation", "NAT_INDEX", Cell("TPOS_NAT")), Cell("TPOS_GETREPUTE"));
        Remember(lord);
    }

    static void Find(Player lord, Goods finds)
    {
        var taken = finds.All.Where(find => lord.Receive(Goods.Thing(find.Id, find.Amount))).ToList();
        foreach (var find in taken)
            lord.TellFind(find.Id, find.Amount);
        Loot.Show(lord, taken);
    }

    /// <summary>Saves a victory over the boss of a floor, which opens the next one.</summary>
    void Remember(Player lord)
    {
        var floor = Cell("TPOS_NAT");
        if (Cell("TPOS_IS_LAST_POS") > 0 && !lord.HasWon(floor, Position))
            lord.TroopPositions[floor][Position] = new Record { [_FIN_TROOPS_POS_WIN] = 1 };
    }

    long Cell(string column) => World.Cell("TroopsPosition", column, Position);
}
