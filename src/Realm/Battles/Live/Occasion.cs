using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Why two sides fight: what it costs, who stands there, and what it brings. Each kind of battle is a class of its own, and needs
/// nothing else.
/// </summary>
abstract class Occasion
{
    const long Plain = 1, UnderGround = 7;

    public abstract BattleDetailType Kind { get; }

    /// <summary>The row of "TroopsPosition" where it is fought, or 0.</summary>
    public virtual long Position => 0;

    public abstract BattleSetting Setting { get; }

    /// <summary>The attacker.</summary>
    public abstract Party Left { get; }

    public abstract Party Right { get; }

    public virtual Goods Price => Goods.None;

    /// <summary>Whether the attacker may begin it, besides its price.</summary>
    public virtual bool MayBegin => true;

    /// <summary>Nobody chooses anything; the computer plays both sides.</summary>
    public virtual bool PlaysItself => false;

    /// <summary>The lord is learning how it is done: nobody hurries him.</summary>
    public virtual bool IsLesson => false;

    /// <summary>
    /// Whether others or the clock count. Then it goes on at its usual pace also while nobody watches it; any other one ends as soon as its lord
    /// has gone.
    /// </summary>
    public virtual bool TakesItsTime => IsBetweenPlayers;

    /// <summary>Whether somebody who plays waits for its end. Then nobody may think for ever.</summary>
    public virtual bool HoldsOthersUp => IsBetweenPlayers;

    public bool IsBetweenPlayers => Left.Player is not null && Right.Player is not null;

    /// <summary>Where it is fought, unless it is decided at once.</summary>
    public BattleRoom? Room { get; set; }

    /// <summary>Whether anybody is there to fight.</summary>
    public bool HasSomebody => Left.HasSomebody && Right.HasSomebody;

    /// <summary>The battle has been paid for, and begins.</summary>
    public virtual void Begin()
    {
    }

    /// <summary>Something has gone wrong, and nobody will know how it would have ended.</summary>
    public virtual void BreakOff()
    {
    }

    /// <summary>The battle is over: gives and takes what comes of it, and tells the lords.</summary>
    public abstract void End(Battle battle);

    /// <summary>Whether a lord sees it. On a field his people may fight while he has stayed at home.</summary>
    public bool IsSeenBy(Player lord) => lord.Client is not null && !(lord.Field is { } field && field.Aim.Allows(this) && !field.IsHere(lord));

    /// <summary>Opens the window with the result for a lord who has seen the battle. The others have a letter.</summary>
    protected void ShowResult(Player lord, int command, params ReadOnlySpan<long> numbers)
    {
        if (Room?.IsWatchedBy(lord) == true)
            lord.Command(command, numbers);
    }

    /// <summary>What a lord is told once he is out of the battle.</summary>
    public virtual void AfterTheWayHome(Player lord)
    {
    }

    /// <summary>
    /// Decides the battle at once, without anybody who watches it, and gives and takes what comes of it. None if the attacker cannot pay or nobody
    /// stands on one side.
    /// </summary>
    public Battle? Decide(World world)
    {
        if (!HasSomebody || Left.Lord?.Pay(Price) == false)
            return null;
        Begin();
        var battle = Prepare(world.Book, world.Random);
        battle.PlayToTheEnd();
        End(battle);
        return battle;
    }

    /// <summary>Lines both sides up.</summary>
    public Battle Prepare(BattleBook book, Random chance)
    {
        var muster = new Muster(book);
        List<Fighter> fighters = [.. Line(Left, BattleSide.Left), .. Line(Right, BattleSide.Right)];
        var sides = new Dictionary<BattleSide, Values> { [BattleSide.Left] = Left.Values, [BattleSide.Right] = Right.Values };
        var battle = new Battle(book, Setting, fighters, chance, sides);
        battle.NextSupporter[BattleSide.Left] = Left.Lord?[ENUMLIST._FIN_PC_NEXTSUPPORTOR_POSID] ?? 0;
        battle.NextSupporter[BattleSide.Right] = Right.Lord?[ENUMLIST._FIN_PC_NEXTSUPPORTOR_POSID] ?? 0;
        return battle;

        List<Fighter> Line(Party party, BattleSide side)
        {
            var line = party.People.Select(one => muster.Fighter(one.Value, side, one.Key, party.Values, Drills.Of(book, party.Lord, one.Value))).ToList();
            foreach (var one in line)
            {
                one.HasLord = party.Lord is not null;
                one.Men = party.IsRested ? one.Most : one.Men;
            }
            Supporters.Help(book, party.People, line);
            foreach (var effect in party.Effects.Select(book.Effect).OfType<EffectKind>())
                line.ForEach(one => one.Help.Add(effect));
            return line;
        }
    }

    /// <summary>The ground of a position of "TroopsPosition", and the skills for which nobody falls there.</summary>
    protected static BattleSetting At(World world, long position)
    {
        var barred = world.Cell("TroopsPosition", "TPOS_BATTLE_BANSKILL", position);
        return On(world, world.Cell("TroopsPosition", "TPOS_BASE", position)) with
        {
            Rounds = (int)world.Cell("TroopsPosition", "TPOS_BATTLE_TURN", position),
            Barred = Enumerable.Range(1, 15).Select(number => barred > 0 ? world.Cell("BanSkill", $"BS_{number}", barred) / 10 : 0).ToHashSet(),
        };
    }

    /// <summary>In the second half of the year lords leave attacks on castles to their officers.</summary>
    protected static bool IsLeftToOfficers(World world)
    {
        const long autumn = 3;
        return world.State.Globals[ENUMLIST._FIN_SUN] >= autumn;
    }

    /// <summary>Plain ground, where lords meet.</summary>
    protected static BattleSetting InTheOpen(World world) => On(world, Plain);

    /// <summary>The same, for two who go for each other.</summary>
    protected static BattleSetting Meeting(World world) => InTheOpen(world) with { IsMeeting = true };

    /// <summary>The weather comes with the season, but not under the ground.</summary>
    /// <param name="ground">A row of "Base".</param>
    protected static BattleSetting On(World world, long ground)
    {
        var season = world.State.Globals[ENUMLIST._FIN_SUN];
        return new()
        {
            Base = ground, Rounds = (int)world.Cell("Sun", "SUN_TBTL_LEN", season),
            ChanceOfRain = world.Cell("Base", "BASE_TYPE", ground) == UnderGround ? 0 : world.Cell("Sun", "SUN_RAIN_PRO", season),
        };
    }
}
