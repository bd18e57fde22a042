using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// Two lords meet in a war. Soldiers fall, but one war takes no more than a part of the barracks; neighbours come with all their men each
/// time.
/// </summary>
sealed class WarBattle : Occasion
{
    readonly War war;

    /// <summary>How strong both were when it began.</summary>
    readonly Dictionary<Player, long> strengths;

    public WarBattle(War war, Player lord, Player other)
    {
        this.war = war;
        var troops = new OwnTroops(war.World.Book);
        (Left, Right, Setting) = (Army(lord), Army(other), Meeting(war.World));
        strengths = new() { [lord] = lord.Strength, [other] = other.Strength };

        Party Army(Player one) => troops.Of(one, isRested: one.Habits is not null) with { PlaysItself = one.Habits is not null };
    }

    public override BattleDetailType Kind => war.Kind;

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    public override bool TakesItsTime => true;

    public override void Begin() => war.Hold(this);

    public override void BreakOff() => war.Release(this);

    public override void End(Battle battle)
    {
        war.Release(this);
        Settle(Left.Lord!, Right.Lord!, BattleSide.Left);
        Settle(Right.Lord!, Left.Lord!, BattleSide.Right);

        void Settle(Player lord, Player enemy, BattleSide side)
        {
            var isWon = battle.Winner == side;
            var lost = lord.Habits is null ? Losses.Take(lord, battle, side, war.SoldiersAtStake(lord)) : 0;
            var fame = lord.Habits is null && isWon ? War.FameFor(enemy) : 0;
            lord.Receive(Goods.Fame(fame));
            // A lord who withdraws before anybody has fallen gets no points.
            var points = isWon || battle.Fallen(Battle.Against(side)) > 0 ? War.PointsFor(strengths[lord], strengths[enemy], isWon) : 0;
            war.Count(lord, enemy, isWon, points, lost);
            ShowResult(lord, PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6, (long)battle.For(side), lost, battle.Fallen(Battle.Against(side)), fame, 0, points);
        }
    }
}
