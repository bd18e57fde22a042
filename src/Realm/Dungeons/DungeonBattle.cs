using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A battle on a dungeon's map. It brings experience; everything else lies under the cards.</summary>
sealed class DungeonBattle : Occasion
{
    readonly DungeonRun run;
    readonly DungeonTroop attacker;
    readonly DungeonTroop enemy;

    /// <param name="isRested">The lord only helps: he comes with all his men and loses none.</param>
    public DungeonBattle(DungeonRun run, DungeonTroop attacker, DungeonTroop enemy, bool isRested = false)
    {
        (this.run, this.attacker, this.enemy) = (run, attacker, enemy);
        var (world, lord) = (attacker.Lord!.World, attacker.Lord);
        Position = enemy.Record[_FIN_TROOPOBJ_TPOSID];
        Left = new OwnTroops(world.Book).Of(lord, level: lord[_FIN_PC_LEVEL], isRested: isRested);
        Right = enemy.Army! with { People = new(enemy.Army!.People.Where(one => one.Value[_FIN_CUR_FORCE] > 0).ToDictionary()) };
        Setting = new BattleSetting
        {
            Base = Cell("TPOS_BASE"),
            Rounds = (int)Cell("TPOS_BATTLE_TURN"),
            ChanceOfRain = world.Cell("Sun", "SUN_RAIN_PRO", world.State.Globals[_FIN_SUN]),
        };
    }

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Dungeon;

    public override long Position { get; }

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    public override void End(Battle battle)
    {
        var lord = attacker.Lord!;
        var lost = Left.IsRested ? 0 : Losses.Take(lord, battle, BattleSide.Left);
        if (!Left.IsRested)
            Lessons.Give(lord, Left, battle, Cell("TPOS_DROP_EXP"));
        lord.Command(PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7, (long)battle.For(BattleSide.Left), lost, battle.Fallen(BattleSide.Right), 0, 0, 0, 0);
        foreach (var one in battle.Fighters.Where(one => one.Side == BattleSide.Right))
            Right.People.Values.First(record => record[_FIN_CMD_ID] == one.Id)[_FIN_CUR_FORCE] = one.Men;
        run.EndFight(attacker, enemy, battle.Winner == BattleSide.Left, battle.Fallen(BattleSide.Right), battle.Fallen(BattleSide.Left));
    }

    public override void LeadBack(Player lord) => run.Return(lord);

    long Cell(string column) => attacker.Lord!.World.Cell("TroopsPosition", column, Position);
}
