using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>An attack on a player's castle for feud points. It can cost a third of the attacker's soldiers. The computer plays the defender.</summary>
sealed class FeudBattle : Occasion
{
    const int Remembered = 50;

    readonly World world;
    readonly Player lord;
    readonly Player other;
    readonly Guild guild;
    readonly Guild otherGuild;

    public FeudBattle(Player lord, Player other)
    {
        (world, this.lord, this.other, guild, otherGuild) = (lord.World, lord, other, lord.Guild!, other.Guild!);
        var troops = new OwnTroops(world.Book);
        Left = troops.Of(lord, isRested: lord.Habits is not null);
        Right = troops.Of(other, isRested: true, isAtHome: true) with { PlaysItself = true };
        Setting = InTheOpen(world);
    }

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Conquer;

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    public override bool PlaysItself => IsLeftToOfficers(world);

    public override void Begin() => OtherLords.TellOfAttack(other, lord);

    public override void End(Battle battle)
    {
        var isWon = battle.Winner == BattleSide.Left;
        // Two players can attack the same one at a time. The second winner gets no points, and the attack doesn't count.
        var isLate = isWon && Feuds.IsSafe(other);
        var (points, stolen) = isWon && !isLate ? Take() : (0, 0);
        var lost = 0L;
        if (lord.Habits is null)
        {
            lost = Losses.Take(lord, battle, BattleSide.Left, Losses.AtStake(lord));
            if (!isLate)
                lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT]--;
            FullDays.Check(lord);
            if (lord.Watched.TryGetValue(other.Id, out var watched))
            {
                // Otherwise the automatic attacks would never get past an opponent who is too strong.
                lord.Watched[other.Id] = isWon ? watched with { Won = watched.Won + 1 }
                    : watched with { Lost = watched.Lost + 1, IsAttacked = false };
                WatchedLords.Tell(lord);
            }
        }
        Remember(lord, isWon ? FeudKind.Won : FeudKind.Lost, otherGuild);
        Remember(other, isWon ? FeudKind.Beaten : FeudKind.Held, guild);
        if (isWon)
            world.Happened(lord, Deed.BeatLord, other.Id);
        OtherLords.Introduce(lord, other);
        Feuds.TellPoints(lord, other);
        lord.Command(
            PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7,
            (long)(isWon ? BattleWinType.WinType_Conquer_WIN : BattleWinType.WinType_Conquer_LOST),
            lost, battle.Fallen(BattleSide.Right), 0, points, stolen, other.Id);
        if (isLate)
            lord.Write("NSYS_PLOT_TAKEN");
        Report(isWon, stolen);

        void Remember(Player who, FeudKind kind, Guild enemy)
        {
            if (who.Habits is not null)
                return;
            who.Feuds[world.State.NextId()] = new(kind, lord.Id, other.Id, enemy.Id, points, stolen, world.Now);
            while (who.Feuds.Count > Remembered)
                who.Feuds.Remove(who.Feuds.Keys.First());
        }
    }

    /// <summary>Books the points. The winner gets all points for the battle, but the loser and his guild lose no more than they have.</summary>
    (long Points, long Stolen) Take()
    {
        var points = FeudRules.PointsFor(lord.Strength, other.Strength);
        other.LeaveInPeaceUntil(world.Now + FeudRules.Truce);
        var stolen = Math.Min(points, otherGuild.BookOf(other)?[_FIN_GMEM_POPULAR_POINT] ?? 0);
        Add(guild, lord, points);
        Add(otherGuild, other, -stolen);
        if (other.Plays("raider") && lord.Habits is null)
            other.FeudWith = lord.Id;
        return (points, stolen);

        // If the player has left his guild meanwhile, his points there are kept in case he returns.
        static void Add(Guild guild, Player who, long points)
        {
            if (guild.Members.ContainsKey(who.Id))
                guild[_FIN_GLD_POPULAR_POINT] = Math.Max(0, guild[_FIN_GLD_POPULAR_POINT] + points);
            guild.BookOf(who)?[_FIN_GMEM_POPULAR_POINT] += points;
        }
    }

    /// <summary>Tells the defender. After a defeat he gets a letter, from which he can take revenge.</summary>
    void Report(bool isWon, long stolen)
    {
        if (other.Habits is not null)
            return;
        if (!isWon)
        {
            other.Write("TEXTBOX_Feud_Held", lord.Id);
            return;
        }
        // A player without a letter box can't read the letter yet. If he is offline, he is told when he logs in.
        if (other.HasLetterBox)
            other.Message("USERLOG_CityDef_Failed", lord.Id);
        else
            other.Write("USERLOG_CityDef_Failed", lord.Id);
        world.Post(new Letter(other)
        {
            From = lord.Id, Type = MailType.MailTYPE_SystemBattle, Title = "MSYSM_AFTitle", Text = "TEXTBOX_Feud_Beaten", Numbers = [lord.Id, guild.Id, stolen],
        });
    }
}

/// <summary>A practice battle against the army that a feud would meet, without losses and points.</summary>
sealed class Practice(Player lord, Player other) : BattleOfLords(lord, other)
{
    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Chaos_Mock;

    public override Goods Price { get; } = Goods.Silver(FeudRules.SilverForPractice);

    public override void End(Battle battle) => Challenger.Command(
        PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6, (long)battle.ResultFor(BattleSide.Left), battle.Fallen(BattleSide.Left), battle.Fallen(BattleSide.Right), 0, 0, 0);
}
