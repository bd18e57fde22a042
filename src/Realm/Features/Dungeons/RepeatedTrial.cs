/*
 * Plays through a trial without opening a field. Play checks IsPossible, spends one play, and
 * decides one TrialFight for each dweller's position in turn. End books a fight's losses and
 * experience, and Play adds up the losses. The first fight that isn't won ends the run, so only a
 * complete run reaches Reward.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>A trial that is repeated automatically after the player has won it. The rewards are the same, but the time isn't ranked.</summary>
static class RepeatedTrial
{
    /// <summary>
    /// An entry in TrialTimes shows an earlier win, even if its times are 0 because they didn't
    /// count.
    /// </summary>
    public static bool IsPossible(Player lord, long trial) =>
        Dungeons.KindOf(lord.World, trial) == DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE && lord.TrialTimes.ContainsKey(trial) && lord[_FIN_PC_PDUN_PLAYLEFTCOUNT] > 0
        && Dungeons.KnowsTheWay(lord.World, lord, trial);

    /// <returns>Whether it was won, and the soldiers lost; null if it isn't possible.</returns>
    public static (bool IsWon, long Lost)? Play(Player lord, long trial)
    {
        if (!IsPossible(lord, trial))
            return null;
        // Spent before the first fight, so a defeat costs a play too.
        lord[_FIN_PC_PDUN_PLAYLEFTCOUNT]--;
        var lost = 0L;
        foreach (var position in DungeonAim.DwellersOf(lord.World, trial))
        {
            // Built inside the loop, so that the left party is drawn up after the previous fight's
            // losses. If two fights cost 30 and 20 soldiers and the second isn't won, the result
            // is (false, 50).
            var fight = new TrialFight(lord, position);
            var battle = fight.Decide(lord.World);
            lost += fight.Lost;
            // A null battle also counts as not won.
            if (battle?.Winner != BattleSide.Left)
                return (false, lost);
        }
        Reward(lord, new DungeonRewards(lord.World, trial));
        return (true, lost);
    }

    static void Reward(Player lord, DungeonRewards rewards)
    {
        var found = rewards.ForAll() + rewards.DrawFor(lord);
        lord.ReceiveOrWrite(found, "NSYS_DUNGEON_NO_ROOM");
        foreach (var thing in found.All.Where(good => good.Kind == GoodKind.Thing))
            lord.TellFind(thing.Id, thing.Amount);
    }

    /// <summary>A battle in a repeated trial, which has no map.</summary>
    sealed class TrialFight : Occasion
    {
        readonly Player lord;

        public TrialFight(Player lord, long position)
        {
            (this.lord, Position) = (lord, position);
            Left = new OwnTroops(lord.World.Book).Of(lord);
            Right = new Party(null, new Muster(lord.World.Book).Enemies(position, lord.World.State.NextId));
            Setting = At(lord.World, position);
        }

        public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Dungeon;

        public override long Position { get; }

        public override BattleSetting Setting { get; }

        public override Party Left { get; }

        public override Party Right { get; }

        public long Lost { get; private set; }

        public override void End(Battle battle)
        {
            // Play reads this after Decide; it stays 0 if End hasn't run.
            Lost = Losses.Take(lord, battle, BattleSide.Left);
            Lessons.Give(lord, Left, battle, lord.World.Cell("TroopsPosition", "TPOS_DROP_EXP", Position));
        }
    }
}
