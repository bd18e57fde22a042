/*
 * Plays a whole trial at once, without a dungeon run or its map. Play checks the conditions,
 * spends one of the lord's remaining goes, computes a battle for each position of dwellers in
 * turn, and hands out the rewards only if all are won.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>A trial that a lord has passed and leaves to his commanders from now on. They find what he would, but no record is theirs.</summary>
static class RepeatedTrial
{
    const long WithoutWindow = -1;

    public static bool IsPossible(Player lord, long trial) =>
        lord.World.Cell("Dungeon", "DG_MODE", trial) == DungeonRun.Trial && lord.TrialTimes.ContainsKey(trial) && lord[_FIN_PC_PDUN_PLAYLEFTCOUNT] > 0
        && Dungeons.KnowsTheWay(lord.World, lord, trial);

    /// <returns>Whether they have passed it, and may go again.</returns>
    public static bool Play(Player lord, long trial)
    {
        if (!IsPossible(lord, trial))
            return false;
        Orders.Rest(lord.World, lord);
        // Spent before the first battle, so a lost trial costs a go too; IsPossible has made sure
        // that at least one is left.
        lord[_FIN_PC_PDUN_PLAYLEFTCOUNT]--;
        // All stops at the first position that isn't beaten, so later ones are not fought.
        if (!DungeonRun.DwellersOf(lord.World, trial).All(position => IsBeaten(lord, position)))
            return false;
        Reward(lord, new DungeonRewards(lord.World, trial));
        return true;
    }

    static bool IsBeaten(Player lord, long position)
    {
        var (book, chance) = (lord.World.Book, lord.World.Random);
        var occasion = new DungeonBattle(lord, position, new Party(null, new Muster(book).Enemies(position, lord.World.State.NextId)));
        if (!occasion.HasSomebody)
            return false;
        var battle = BattleRoom.Prepare(book, occasion, chance);
        battle.PlayToTheEnd();
        occasion.End(battle);
        // Any outcome but a victory of the left side ends the trial.
        return battle.Winner == BattleSide.Left;
    }

    static void Reward(Player lord, DungeonRewards rewards)
    {
        var found = rewards.ForAll() + rewards.DrawFor(lord);
        lord.ReceiveOrWrite(found, "NSYS_DUNGEON_CARD_KEPT");
        foreach (var thing in found.All.Where(good => good.Kind == GoodKind.Thing))
            lord.Message("USERLOG_GAIN_ITEM_Count", thing.Id, thing.Amount, WithoutWindow);
    }
}
