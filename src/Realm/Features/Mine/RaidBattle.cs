using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A battle in a raid. Several players can attack the same enemy at the same time.</summary>
class RaidBattle : Occasion
{
    readonly Raid raid;

    public RaidBattle(Player lord, Raid raid)
    {
        (Lord, this.raid) = (lord, raid);
        Left = new OwnTroops(lord.World.Book).Of(lord);
        Right = raid.Army(lord.World);
        Setting = At(lord.World, raid.Position);
    }

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_RaidBoss;

    public override long Position => raid.Position;

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    /// <summary>True, because there is a reward for the last attack, so no battle must end early.</summary>
    public override bool TakesItsTime => true;

    protected Player Lord { get; }

    /// <summary>Whether the raid isn't over yet, so that the attack counts.</summary>
    protected bool IsInTime => raid.End == RaidEnd.None;

    public override void End(Battle battle)
    {
        var lost = Losses.Take(Lord, battle, BattleSide.Left);
        Lessons.Give(Lord, Left, battle, Lord.World.Cell("TroopsPosition", "TPOS_DROP_EXP", Position));
        var fallen = Math.Max(0, Raid.MenOf(Right) - battle.Fighters.Where(one => one.Side == BattleSide.Right).Sum(one => one.Men));
        var before = raid.End;
        Raids.Strike(Lord, raid, fallen);
        var own = raid.Points.GetValueOrDefault(Lord.Id);
        if (battle.Winner == BattleSide.Left)
            Lord.Guild?.Credit(Lord, GuildRules.PointsForVictory);
        ShowResult(Lord, PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7, (long)(raid.End == RaidEnd.Won ? BattleWinType.WinType_RAID_WIN : BattleWinType.WinType_RAID_LOST),
            lost, fallen, own?.Attacks ?? 0, own?.Points ?? 0, 0, 0);
        if (before == RaidEnd.Lost)
            Lord.Write("TEXTBOX_Raid_Over");
        else if (before == RaidEnd.Won && Lord.World.State.Players.TryGetValue(raid.LastBlow, out var faster))
        {
            OtherLords.Introduce(Lord, faster);
            Lord.Write("TEXTBOX_Raid_Late", faster.Id);
        }
    }
}
