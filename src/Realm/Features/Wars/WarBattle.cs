/*
 * Sets two players' own armies against each other and, when the battle ends, books the outcome for
 * each of them in turn. Begin registers the battle with the war, and End or BreakOff releases it;
 * of these, only End takes soldiers, gives fame and counts points.
 */
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A battle between two players in a war. The whole war takes only a part of a player's soldiers. Neighbours always have complete troops.</summary>
sealed class WarBattle : Occasion
{
    readonly War war;

    /// <summary>The power of both players at the beginning.</summary>
    readonly Dictionary<Player, long> strengths;

    public WarBattle(War war, Player lord, Player other)
    {
        this.war = war;
        var troops = new OwnTroops(war.World.Book);
        (Left, Right, Setting) = (Army(lord), Army(other), Meeting(war.World));
        // Read once here, so that the points for a victory don't depend on anything that settling
        // the left player changes before the right one is settled.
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
            // The limit has to be read before Count below adds these losses to the tally that
            // SoldiersAtStake looks at. Players with habits lose nothing and get no fame.
            var lost = lord.Habits is null ? Losses.Take(lord, battle, side, war.SoldiersAtStake(lord)) : 0;
            var fame = lord.Habits is null && isWon ? War.FameFor(enemy) : 0;
            lord.Receive(Goods.Fame(fame));
            var points = isWon ? War.PointsForVictory(strengths[lord], strengths[enemy]) : War.PointsForDefeat(battle.Standing(Battle.Against(side)));
            war.Count(lord, enemy, isWon, points, lost);
            ShowResult(lord, PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6, (long)battle.ResultFor(side), lost, battle.Fallen(Battle.Against(side)), fame, 0, points);
        }
    }
}
