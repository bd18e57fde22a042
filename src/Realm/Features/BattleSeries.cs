/*
 * Runs a series of campaign battles or drills on a timer, without anybody watching. Begin checks
 * the request and stores kind, position and battles left in the player's own values; a count above
 * 0 means that a series is running. GoOn fights one battle when the timer is due and sets the next
 * timer, while FinishNow takes gold and fights the rest in a loop. Both rely on FightOne to lower
 * the count or set it to 0.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// Commanders repeat a battle that their lord has won, while he does something else. A campaign is like any battle; a drill costs neither
/// orders nor soldiers, and brings experience alone. Whoever loses comes home instead of losing everybody in the next battles.
/// </summary>
sealed class BattleSeries(World world)
{
    /// <summary>
    /// Ties the timers set here to GoOn and, together with the lord's id, to the calls that cancel
    /// them.
    /// </summary>
    const string NextBattle = "NextOfSeries";
    const long ACampaign = 0, ADrill = 1;
    const long GoldForEach = 5;
    const long FirstFront = 121;
    const long Boss = 3;

    static readonly TimeSpan Length = TimeSpan.FromMinutes(5);

    [Request(PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3)]
    void Begin(Player lord, long kind, long count, long position)
    {
        // Orders are checked for the whole series but not paid yet: where a battle needs 2, a
        // campaign of 5 needs 10. Drills skip this check.
        if (kind is not (ACampaign or ADrill) || count < 1 || lord.Battle is not null || lord[_FIN_AUTO_BAT_LEFTTURN] > 0
            || !MayRepeat(lord, position) || count > LeftToday(lord, position)
            || kind == ACampaign && lord[_FIN_PC_ORDER] < world.Cell("TroopsPosition", "TPOS_NEED_ORDER", position) * count)
            return;
        lord[_FIN_AUTO_BAT_TYPE] = kind;
        lord[_FIN_AUTO_BAT_TARGETID] = position;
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
        if (lord[_FIN_AUTO_BAT_LEFTTURN] <= 0 || !lord.Pay(Goods.Gold(GoldForEach) * lord[_FIN_AUTO_BAT_LEFTTURN]))
            return;
        // Cancelled before the fights, so that the timer doesn't start another one afterwards.
        world.Cancel(NextBattle, lord.Id);
        while (lord[_FIN_AUTO_BAT_LEFTTURN] > 0)
            FightOne(lord);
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
        var (position, isDrill) = (lord[_FIN_AUTO_BAT_TARGETID], lord[_FIN_AUTO_BAT_TYPE] == ADrill);
        var occasion = new CampaignBattle(lord, position) { IsDrill = isDrill, IsWatched = false };
        // Pay stands last, so that nothing is taken when no attack is left today or nobody can
        // fight.
        var canFight = LeftToday(lord, position) > 0 && occasion.HasSomebody && lord.Pay(occasion.Price);
        if (canFight)
        {
            Orders.Rest(world, lord);
            var battle = BattleRoom.Prepare(world.Book, occasion, Random.Shared);
            battle.PlayToTheEnd();
            occasion.End(battle);
            if (battle.Winner == BattleSide.Right && !isDrill)
            {
                // A lost campaign battle drops the rest and returns, so that the message of
                // completion isn't sent too. A lost drill goes on.
                lord[_FIN_AUTO_BAT_LEFTTURN] = 0;
                lord.Message("NSYS_AUTOBATTLE_LOST", occasion.Lost);
                return;
            }
        }
        // With 3 left a fight leaves 2; a battle that can't be fought ends the series at once,
        // with the message of completion.
        lord[_FIN_AUTO_BAT_LEFTTURN] = canFight ? lord[_FIN_AUTO_BAT_LEFTTURN] - 1 : 0;
        if (lord[_FIN_AUTO_BAT_LEFTTURN] == 0)
            lord.Message("NSYS_AUTOBATTLE_COMPLETED");
    }

    bool MayRepeat(Player lord, long position)
    {
        var front = world.Cell("TroopsPosition", "TPOS_NAT", position);
        return front >= FirstFront && lord.HasWon(front, position)
            && world.Cell("TroopsPosition", "TPOS_RECHARGE_COUNT", position) > 0 && world.Cell("TroopsPosition", "TPOS_TYPE", position) != Boss;
    }

    /// <summary>
    /// Campaign.Position renews the attacks on the first look of a new day. A front that isn't open
    /// counts as 0.
    /// </summary>
    long LeftToday(Player lord, long position) =>
        Campaign.Position(world, lord, world.Cell("TroopsPosition", "TPOS_NAT", position), position)?[_FIN_TROOPS_POS_TODAY_LEFT] ?? 0;
}
