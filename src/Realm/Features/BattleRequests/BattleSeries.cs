using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// Battles that are repeated automatically while the player waits or is offline: campaign battles, drills that cost nothing and give only experience, and
/// trials. A defeat ends the series.
/// </summary>
sealed class BattleSeries(World world)
{
    const string NextBattle = "NextOfSeries";

    [Request(PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3)]
    void Begin(Player lord, long kind, long count, long target)
    {
        if (count < 1 || lord.Battle is not null || lord.Field?.IsHere(lord) == true || lord[_FIN_AUTO_BAT_LEFTTURN] > 0)
            return;
        var isPossible = kind switch
        {
            (long)SeriesKind.Trial => RepeatedTrial.IsPossible(lord, target) && count <= lord[_FIN_PC_PDUN_PLAYLEFTCOUNT],
            (long)SeriesKind.Drill => MayRepeat(lord, target) && count <= LeftToday(lord, target),
            (long)SeriesKind.Campaign => MayRepeat(lord, target) && count <= LeftToday(lord, target)
                && lord[_FIN_PC_ORDER] >= world.Cell("TroopsPosition", "TPOS_NEED_ORDER", target) * count,
            _ => false,
        };
        if (!isPossible)
            return;
        lord[_FIN_AUTO_BAT_TYPE] = kind;
        lord[_FIN_AUTO_BAT_TARGETID] = target;
        lord[_FIN_AUTO_BAT_LEFTTURN] = count;
        lord.SeriesYield = new();
        Wait(lord);
    }

    [OnEnter]
    void Wait(Player lord)
    {
        if (lord[_FIN_AUTO_BAT_LEFTTURN] > 0)
            lord[_FIN_AUTO_BAT_NEXT] = ServerTime.FromDate(world.AtLatest(world.Now + SeriesRules.TimeOf(KindOf(lord)), NextBattle, lord.Id));
    }

    [Request(PCCOMMAND_CG_CANCEL_AUTOBATTLE_PAR0)]
    void Stop(Player lord)
    {
        lord[_FIN_AUTO_BAT_LEFTTURN] = 0;
        world.Cancel(NextBattle, lord.Id);
    }

    /// <summary>Fights all battles of a series at once. Each is paid when it is fought, so that a player doesn't pay for battles after a defeat.</summary>
    [Request(PCCOMMAND_CG_REQ_FINISH_AUTOBATTLE_PAR0)]
    void FinishNow(Player lord)
    {
        var kind = KindOf(lord);
        if (lord[_FIN_AUTO_BAT_LEFTTURN] <= 0 || !lord.CanPay(Goods.Gold(SeriesRules.PriceOf(kind, lord[_FIN_AUTO_BAT_LEFTTURN]))))
            return;
        world.Cancel(NextBattle, lord.Id);
        var price = Goods.Gold(SeriesRules.PriceOf(kind, 1));
        while (lord[_FIN_AUTO_BAT_LEFTTURN] > 0 && lord.CanPay(price) && FightOne(lord))
            lord.Pay(price);
    }

    /// <summary>Fights the next battle of a series. After a pause of the realm, missed battles are made up for.</summary>
    [OnTime(NextBattle)]
    void GoOn(Player lord)
    {
        FightOne(lord);
        Wait(lord);
    }

    /// <returns>Whether a battle was fought.</returns>
    bool FightOne(Player lord)
    {
        var (target, purse) = (lord[_FIN_AUTO_BAT_TARGETID], lord[_FIN_PC_SILVER]);
        var fought = KindOf(lord) == SeriesKind.Trial
            ? RepeatedTrial.Play(lord, target)
            : FightFor(lord, target, KindOf(lord) == SeriesKind.Drill);
        lord[_FIN_AUTO_BAT_LEFTTURN] = fought is { IsWon: true } ? lord[_FIN_AUTO_BAT_LEFTTURN] - 1 : 0;
        if (fought is not null)
            lord.SeriesYield = lord.SeriesYield with { Battles = lord.SeriesYield.Battles + 1, Silver = lord.SeriesYield.Silver + lord[_FIN_PC_SILVER] - purse };
        if (lord[_FIN_AUTO_BAT_LEFTTURN] > 0)
            return true;
        if (fought is { IsWon: false, Lost: var soldiers })
            lord.Write("NSYS_AUTOBATTLE_LOST", soldiers);
        else
            lord.Message("NSYS_AUTOBATTLE_COMPLETED");
        if (lord.Client is null)
            world.Post(lord.SeriesYield.ListFor(lord, KindOf(lord)));
        return fought is not null;
    }

    /// <returns>Whether it counts as won, and the soldiers lost; null if it couldn't be fought.</returns>
    (bool IsWon, long Lost)? FightFor(Player lord, long position, bool isDrill)
    {
        var occasion = new CampaignBattle(lord, position) { IsDrill = isDrill, IsWatched = false };
        if (LeftToday(lord, position) < 1 || occasion.Decide(world) is not { } battle)
            return null;
        Orders.Rest(world, lord);
        lord.SeriesYield = lord.SeriesYield with { Experience = lord.SeriesYield.Experience + occasion.Learned };
        return (battle.Winner == BattleSide.Left || isDrill, occasion.Lost);
    }

    static SeriesKind KindOf(Player lord) => (SeriesKind)lord[_FIN_AUTO_BAT_TYPE];

    bool MayRepeat(Player lord, long position)
    {
        var front = world.Cell("TroopsPosition", "TPOS_NAT", position);
        return front >= FrontRules.FirstToRepeat && lord.HasWon(front, position)
            && world.Cell("TroopsPosition", "TPOS_RECHARGE_COUNT", position) > 0 && world.Cell("TroopsPosition", "TPOS_TYPE", position) != FrontRules.Boss;
    }

    long LeftToday(Player lord, long position) =>
        Campaign.Position(world, lord, world.Cell("TroopsPosition", "TPOS_NAT", position), position)?[_FIN_TROOPS_POS_TODAY_LEFT] ?? 0;
}
