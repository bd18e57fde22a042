using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Duels with players of similar power, fought by the computer: eight a day are free, more cost gold. Victories bring laurels.</summary>
sealed class Duels(World world)
{
    [OnNewDay]
    static void BeginDay(Player lord) => lord[_FIN_PC_MANTOMAN_TODAY_COUNT] = 0;

    [Request(PCCOMMAND_CG_REQ_MANTOMANINFO_PAR0)]
    void List(Player lord)
    {
        var body = new COutputBuffer(new byte[lord.Duels.Count * 5 * 10]);
        foreach (var (id, duel) in lord.Duels)
        {
            if (world.State.Players.TryGetValue(duel.Opponent, out var other))
                OtherLords.Introduce(lord, other);
            foreach (var number in (long[])[id, duel.Opponent, duel.IsWon ? 0 : 1, duel.Lost, ServerTime.FromDate(duel.Time)])
                body.WriteVariant64(number);
        }
        lord.Client!.Words(new(PCCOMMAND_GC_MANTOMANINFO_BIN), body.Written);
        lord.Command(PCCOMMAND_GC_ACK_MANTOMAN_SENDCOMPLETE);
    }

    /// <summary>Chooses an opponent with a similar power. Those who have beaten the player come later, and protected ones last.</summary>
    [Request(PCCOMMAND_CG_REQ_MANTOMAN_PAR0)]
    void Fight(Player lord)
    {
        if (lord[_FIN_PC_LEVEL] < Limits.LevelForDuels
            || OtherLords.LikeHim(world, lord).OrderBy(Feuds.IsSafe).ThenBy(HasBeatenHim).FirstOrDefault() is not { } other)
            return;
        OtherLords.Introduce(lord, other);
        var price = lord[_FIN_PC_MANTOMAN_TODAY_COUNT] < Limits.DuelsEachDay ? Goods.None : Goods.Gold(Prices.MoreDuels);
        BattleRoom.Open(new DuelBattle(lord, other, price));

        bool HasBeatenHim(Player one) => lord.Duels.Values.Any(duel => duel.Opponent == one.Id && !duel.IsWon);
    }

    /// <summary>Fights against the same opponent again. This time the player chooses for his commanders.</summary>
    [Request(PCCOMMAND_CG_REQ_REVENGE_MANTOMAN_PAR1)]
    void TakeRevenge(Player lord, long id)
    {
        if (lord.Duels.TryGetValue(id, out var duel) && !duel.IsWon && world.State.Players.TryGetValue(duel.Opponent, out var other))
            BattleRoom.Open(new DuelBattle(lord, other, Goods.None, revengeFor: id));
    }

    [Request(PCCOMMAND_CG_REQ_GAINPOINT_MANTOMAN_PAR1)]
    public static void TakeLaurels(Player lord, long id)
    {
        if (!lord.Duels.TryGetValue(id, out var duel) || !duel.IsWon || !lord.Duels.Remove(id))
            return;
        var reward = Goods.Of(_FIN_PC_JUSTICE, Limits.LaurelsForDuel);
        lord.Receive(reward);
        lord.TellGain(reward);
    }
}

/// <summary>A duel, or revenge for one. It is counted only at its end, so that nothing is lost if the realm ends before.</summary>
/// <param name="revengeFor">The id of the lost duel; 0 for none.</param>
sealed class DuelBattle(Player lord, Player other, Goods price, long revengeFor = 0)
    : BattleOfLords(lord, other)
{
    const int Remembered = 20;

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_ManToMan;

    public override Goods Price => price;

    public override bool PlaysItself => revengeFor == 0;

    public override void End(Battle battle)
    {
        if (revengeFor == 0)
            Challenger[_FIN_PC_MANTOMAN_TODAY_COUNT]++;
        else
            Challenger.Duels.Remove(revengeFor);
        FullDays.Check(Challenger);
        var isWon = battle.Winner == BattleSide.Left;
        Challenger.Command(
            PCCOMMAND_GC_AUTOPVP_BATTLE_RESULT_PAR6,
            (long)battle.ResultFor(BattleSide.Left), battle.Fallen(BattleSide.Left), battle.Fallen(BattleSide.Right), 0, 0, 0);
        Challenger.Duels[World.State.NextId()] = new Duel(Other.Id, isWon, battle.Fallen(BattleSide.Left), World.Now);
        while (Challenger.Duels.Count > Remembered)
        {
            // Laurels that the player hasn't taken yet are still his.
            var oldest = Challenger.Duels.Keys.First();
            Duels.TakeLaurels(Challenger, oldest);
            Challenger.Duels.Remove(oldest);
        }
        if (!isWon)
            return;
        World.Happened(Challenger, Deed.WinDuel, Other.Id);
        Vassalage.Win(Challenger, Other);
    }

    public override void AfterTheWayHome(Player lord) => lord.Command(PCCOMMAND_GC_ENDED_MANTOMAN);
}

/// <summary>A duel in the player's list, until he has taken his laurels or his revenge.</summary>
sealed record Duel(long Opponent, bool IsWon, long Lost, DateTime Time);

sealed partial class Player
{
    public KeptMap<long, Duel> Duels { get; } = [];
}
