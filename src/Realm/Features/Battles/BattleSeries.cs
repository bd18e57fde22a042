/*
 * Repeats campaign battles, drills and trials on a timer. Begin stores kind, target and battles
 * left in the player's values, and a count above 0 marks a running series. GoOn fights one battle
 * per timer and sets the next; FinishNow takes gold and fights the rest in a loop. Both call
 * FightOne, which leaves trials to RepeatedTrial and the others to FightFor, then lowers the count
 * or ends the series.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// Commanders repeat a battle that their lord has won, while he does something else. A campaign is like any battle; a drill costs neither
/// orders nor soldiers, and brings experience alone. Trials can be repeated as well. Whoever loses comes home instead of losing everybody in
/// the next battles.
/// </summary>
sealed class BattleSeries(World world)
{
    const string NextBattle = "NextOfSeries";
    const long ACampaign = 0, ADrill = 1, ATrial = 2;
    const long GoldForEach = 5, GoldForTrial = 10;
    const long FirstFront = 121;
    const long Boss = 3;

    /// <summary>
    /// The pause before each battle, the first included: a series of 12 takes an hour.
    /// </summary>
    static readonly TimeSpan Length = TimeSpan.FromMinutes(5);

    [Request(PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3)]
    void Begin(Player lord, long kind, long count, long target)
    {
        // A count above 0 means that a series is running, and a second one would overwrite its
        // values.
        if (count < 1 || lord.Battle is not null || lord.Dungeon?.IsHere(lord) == true || lord[_FIN_AUTO_BAT_LEFTTURN] > 0)
            return;
        // Trials are limited by the runs left to the player, the others by the attacks left on the
        // position today. Campaigns also need orders for all battles together, though each battle
        // is paid when it is fought. An unknown kind is refused.
        var isPossible = kind switch
        {
            ATrial => RepeatedTrial.IsPossible(lord, target) && count <= lord[_FIN_PC_PDUN_PLAYLEFTCOUNT],
            ADrill => MayRepeat(lord, target) && count <= LeftToday(lord, target),
            ACampaign => MayRepeat(lord, target) && count <= LeftToday(lord, target)
                && lord[_FIN_PC_ORDER] >= world.Cell("TroopsPosition", "TPOS_NEED_ORDER", target) * count,
            _ => false,
        };
        if (!isPossible)
            return;
        lord[_FIN_AUTO_BAT_TYPE] = kind;
        lord[_FIN_AUTO_BAT_TARGETID] = target;
        lord[_FIN_AUTO_BAT_LEFTTURN] = count;
        world.At(world.Now + Length, NextBattle, lord.Id);
    }

    [Request(PCCOMMAND_CG_CANCEL_AUTOBATTLE_PAR0)]
    void Stop(Player lord)
    {
        lord[_FIN_AUTO_BAT_LEFTTURN] = 0;
        world.Cancel(NextBattle, lord.Id);
    }

    [Request(PCCOMMAND_CG_REQ_FINISH_AUTOBATTLE_PAR0)]
    void FinishNow(Player lord)
    {
        var (price, count) = (lord[_FIN_AUTO_BAT_TYPE] == ATrial ? GoldForTrial : GoldForEach, lord[_FIN_AUTO_BAT_LEFTTURN]);
        if (count <= 0 || !lord.Pay(Goods.Gold(price * count)))
            return;
        world.Cancel(NextBattle, lord.Id);
        // The count falls by one for each battle fought, while the stored value drops to 0 when
        // the series ends early. Five trials cost 50 gold; if the second ends the series, count is
        // 3 and 30 gold come back.
        for (; lord[_FIN_AUTO_BAT_LEFTTURN] > 0; count--)
            FightOne(lord);
        // Who comes home early gets back what the other battles would have cost.
        if (count > 0)
            lord.Receive(Goods.Gold(price * count));
    }

    [OnTime(NextBattle)]
    void GoOn(Player lord)
    {
        FightOne(lord);
        if (lord[_FIN_AUTO_BAT_LEFTTURN] > 0)
            world.At(world.Now + Length, NextBattle, lord.Id);
    }

    void FightOne(Player lord)
    {
        var target = lord[_FIN_AUTO_BAT_TARGETID];
        var (goesOn, lost) = lord[_FIN_AUTO_BAT_TYPE] == ATrial
            ? (RepeatedTrial.Play(lord, target), null)
            : FightFor(lord, target, isDrill: lord[_FIN_AUTO_BAT_TYPE] == ADrill);
        lord[_FIN_AUTO_BAT_LEFTTURN] = goesOn ? lord[_FIN_AUTO_BAT_LEFTTURN] - 1 : 0;
        // Tests for null and not for 0, so a defeat that cost no soldiers is still told as a
        // defeat.
        if (lost is { } soldiers)
            lord.Message("NSYS_AUTOBATTLE_LOST", soldiers);
        else if (lord[_FIN_AUTO_BAT_LEFTTURN] == 0)
            lord.Message("NSYS_AUTOBATTLE_COMPLETED");
    }

    /// <returns>Whether they may fight again, and how many soldiers a defeat has cost.</returns>
    (bool GoesOn, long? Lost) FightFor(Player lord, long position, bool isDrill)
    {
        var occasion = new CampaignBattle(lord, position) { IsDrill = isDrill, IsWatched = false };
        // Pay stands last, so that a battle that can't take place costs nothing. Without a number
        // of lost soldiers, FightOne reports completion and not defeat.
        if (LeftToday(lord, position) < 1 || !occasion.HasSomebody || !lord.Pay(occasion.Price))
            return (false, null);
        Orders.Rest(world, lord);
        var battle = BattleRoom.Prepare(world.Book, occasion, world.Random);
        battle.PlayToTheEnd();
        occasion.End(battle);
        // A lost drill counts like a won one and the series goes on.
        return battle.Winner == BattleSide.Right && !isDrill ? (false, occasion.Lost) : (true, null);
    }

    bool MayRepeat(Player lord, long position)
    {
        // The front comes from the table and not from the request, so it fits the position.
        var front = world.Cell("TroopsPosition", "TPOS_NAT", position);
        return front >= FirstFront && lord.HasWon(front, position)
            && world.Cell("TroopsPosition", "TPOS_RECHARGE_COUNT", position) > 0 && world.Cell("TroopsPosition", "TPOS_TYPE", position) != Boss;
    }

    long LeftToday(Player lord, long position) =>
        Campaign.Position(world, lord, world.Cell("TroopsPosition", "TPOS_NAT", position), position)?[_FIN_TROOPS_POS_TODAY_LEFT] ?? 0;
}
