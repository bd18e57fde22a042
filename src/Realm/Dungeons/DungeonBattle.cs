using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A battle against somebody who lives in a dungeon. It brings experience; everything else lies under the cards.</summary>
class DungeonBattle : Occasion
{
    readonly Player lord;

    /// <param name="isRested">The lord only helps: he comes with all his men and loses none.</param>
    public DungeonBattle(Player lord, long position, Party enemy, bool isRested = false)
    {
        (this.lord, Position) = (lord, position);
        Left = new OwnTroops(lord.World.Book).Of(lord, level: lord[_FIN_PC_LEVEL], isRested: isRested);
        Right = enemy with { People = new(enemy.People.Where(one => one.Value[_FIN_CUR_FORCE] > 0).ToDictionary()) };
        Setting = new BattleSetting
        {
            Base = Cell("TPOS_BASE"),
            Rounds = (int)Cell("TPOS_BATTLE_TURN"),
            ChanceOfRain = lord.World.Cell("Sun", "SUN_RAIN_PRO", lord.World.State.Globals[_FIN_SUN]),
        };
    }

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Dungeon;

    public override long Position { get; }

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    /// <summary>The wounds of an enemy stay with him.</summary>
    public override void End(Battle battle)
    {
        Lost = Left.IsRested ? 0 : Losses.Take(lord, battle, BattleSide.Left);
        if (!Left.IsRested)
            Lessons.Give(lord, Left, battle, Cell("TPOS_DROP_EXP"));
        foreach (var one in battle.Fighters.Where(one => one.Side == BattleSide.Right))
            Right.People.Values.First(record => record[_FIN_CMD_ID] == one.Id)[_FIN_CUR_FORCE] = one.Men;
    }

    /// <summary>How many soldiers it has cost the lord.</summary>
    protected long Lost { get; private set; }

    long Cell(string column) => lord.World.Cell("TroopsPosition", column, Position);
}

/// <summary>Such a battle on a dungeon's map.</summary>
sealed class BattleOnMap(DungeonRun run, DungeonTroop attacker, DungeonTroop enemy, bool isRested = false)
    : DungeonBattle(attacker.Lord!, enemy.Record[_FIN_TROOPOBJ_TPOSID], enemy.Army!, isRested)
{
    public override void End(Battle battle)
    {
        base.End(battle);
        if (attacker.Lord!.Venture is { } venture)
            attacker.Lord.Venture = venture with { Fallen = venture.Fallen + Lost };
        attacker.Lord.Command(PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7, (long)battle.For(BattleSide.Left), Lost, battle.Fallen(BattleSide.Right), 0, 0, 0, 0);
        run.EndFight(attacker, enemy, battle.Winner == BattleSide.Left, battle.Fallen(BattleSide.Right), battle.Fallen(BattleSide.Left));
    }

    public override void LeadBack(Player lord) => run.Return(lord);
}
