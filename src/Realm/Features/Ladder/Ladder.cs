using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The ladder: five players who can be challenged, points for each victory, and silver for consecutive ones.</summary>
sealed class Ladder(World world)
{
    static readonly TimeSpan FreeOpponentsAfter = TimeSpan.FromHours(1);

    [OnNewDay]
    static void BeginDay(Player lord) => lord[_FIN_PC_COMPE_PRESENT] = GameConstants.CONST_MAX_COMPETE_RETURNCOUNT;

    [Request(PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0)]
    void Open(Player lord)
    {
        if (!IsOpenTo(lord))
            return;
        if (lord[_FIN_COMPE_TAID1] == 0)
            Draw(lord);
        Introduce(lord);
        lord.Command(PCCOMMAND_GC_SENT_REFRESH_COMPETE_PAR0);
    }

    [Request(PCCOMMAND_CG_COMPETE_LIST_PAR0)]
    void Renew(Player lord)
    {
        if (!IsOpenTo(lord) || ServerTime.ToDate(lord[_FIN_COMPE_RE_TIME]) > world.Now && !lord.Pay(Goods.Gold(Prices.NewOpponents)))
            return;
        Draw(lord);
        Introduce(lord);
        lord.Command(PCCOMMAND_GC_SENDED_COMPETE_LIST_PAR0);
    }

    [Request(PCCOMMAND_CG_ATTACK_COMPETE_PAR2)]
    void Challenge(Player lord, long opponent, long slot)
    {
        if (IsOpenTo(lord) && slot is >= 1 and <= GameConstants.CONST_MAX_COMPETE_USERCOUNT && lord[_FIN_COMPE_TAID1 + slot - 1] == opponent
            && lord[_FIN_COMPE_ST_TAID1 + slot - 1] == ChallengeState.NotYetFought && world.State.Players.TryGetValue(opponent, out var other))
            BattleRoom.Open(new LadderBattle(lord, other, slot));
    }

    [Request(PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0)]
    static void TakeReward(Player lord)
    {
        // The current battle may end the row of victories.
        if (lord.Battle is not null)
            return;
        var row = Math.Min(lord[_FIN_COMPE_CONWIN], GameConstants.CONST_MAX_COMPETE_RETURNCOUNT);
        var reward = Goods.Silver(Math.Max(0, GameConstants.GetCompeteReturn(lord[_FIN_PC_LEVEL], row)));
        lord.Receive(reward);
        lord.TellGain(reward);
        lord[_FIN_COMPE_CONWIN] = 0;
    }

    static bool IsOpenTo(Player lord) => lord.BuildingLevel(GameConstants.MainBuildingID) >= Limits.LevelForDuels;

    /// <summary>Updates the ranks of all players by their points.</summary>
    public static void Rank(World world)
    {
        var rank = 0;
        foreach (var one in world.State.Players.Values.Where(one => one[_FIN_COMPE_RP] > 0).OrderByDescending(one => one[_FIN_COMPE_RP]))
            one[_FIN_COMPE_MYORDER] = ++rank;
    }

    /// <summary>The power of an opponent. Only his home formation counts, because it fights for him, and may be much weaker than his best commanders.</summary>
    public static long PowerOf(Player other) => other[_FIN_PC_ATTACK_POWER];

    /// <summary>Chooses three players who aren't stronger and two who are, with the nearest power. Those on the last list come later.</summary>
    void Draw(Player lord)
    {
        const int weaker = 3, all = (int)GameConstants.CONST_MAX_COMPETE_USERCOUNT;
        var before = Enumerable.Range(0, all).Select(slot => lord[_FIN_COMPE_TAID1 + slot]).ToHashSet();
        var power = lord.Strength;
        var (below, above) = (Nearest(other => other <= power).ToArray(), Nearest(other => other > power).ToArray());
        var stronger = Math.Min(above.Length, Math.Max(all - weaker, all - below.Length));
        var drawn = below.Take(all - stronger).Concat(above.Take(stronger)).OrderBy(PowerOf).ToArray();
        for (var slot = 0; slot < all; slot++)
        {
            lord[_FIN_COMPE_TAID1 + slot] = slot < drawn.Length ? drawn[slot].Id : 0;
            lord[_FIN_COMPE_ST_TAID1 + slot] = ChallengeState.NotYetFought;
        }
        lord[_FIN_COMPE_RE_TIME] = ServerTime.FromDate(world.Now + FreeOpponentsAfter);

        IEnumerable<Player> Nearest(Func<long, bool> isOnThisSide) => world.State.Players.Values
            .Where(other => other != lord && PowerOf(other) > 0 && isOnThisSide(PowerOf(other)))
            .OrderBy(other => before.Contains(other.Id)).ThenBy(other => Math.Abs(PowerOf(other) - power)).ThenBy(other => other.Id);
    }

    void Introduce(Player lord)
    {
        for (var slot = 0; slot < GameConstants.CONST_MAX_COMPETE_USERCOUNT; slot++)
        {
            if (world.State.Players.TryGetValue(lord[_FIN_COMPE_TAID1 + slot], out var other))
                OtherLords.Introduce(lord, other);
        }
    }
}

/// <summary>A battle of the ladder. It costs no soldiers, but one of the day's challenges.</summary>
sealed class LadderBattle(Player lord, Player other, long slot) : BattleOfLords(lord, other)
{
    // Counted before the battle, because the other player can change his home formation meanwhile.
    readonly long pointsForVictory = GameConstants.GetWinnerCompetePoint(lord.Strength, Ladder.PowerOf(other));

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Compete;

    public override Goods Price => Goods.Of(_FIN_PC_COMPE_PRESENT, 1);

    public override void End(Battle battle)
    {
        var isWon = battle.Winner == BattleSide.Left;
        var row = Challenger[_FIN_COMPE_CONWIN];
        var (points, more) = isWon ? (pointsForVictory, row) : (0, 0);
        Challenger.Command(
            PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7,
            (long)(isWon ? BattleWinType.WinType_COMPETE_WIN : BattleWinType.WinType_COMPETE_LOST), battle.Fallen(BattleSide.Left), battle.Fallen(BattleSide.Right), points, more, 0, 0);

        Challenger[_FIN_COMPE_RP] += points + more;
        Challenger[_FIN_COMPE_CONWIN] = isWon ? row + 1 : 0;
        Challenger[_FIN_COMPE_ACCJOIN_COUNT]++;
        // The player may have a new list by now.
        if (Challenger[_FIN_COMPE_TAID1 + slot - 1] == Other.Id)
            Challenger[_FIN_COMPE_ST_TAID1 + slot - 1] = isWon ? ChallengeState.Won : ChallengeState.Lost;
        if (isWon)
            World.Happened(Challenger, Deed.BeatLord, Other.Id);
        Ladder.Rank(World);
        FullDays.Check(Challenger);
    }

    /// <summary>Makes the client open the ladder again.</summary>
    public override void AfterTheWayHome(Player lord) => lord.Command(PCCOMMAND_GC_SENT_REFRESH_COMPETE_PAR0);
}
