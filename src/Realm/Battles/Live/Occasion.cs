using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A kind of battle: its price, its armies and its consequences. Each kind has its own subclass, and needs nothing else.</summary>
abstract class Occasion
{
    const long Plain = 1, UnderGround = 7;

    public abstract BattleDetailType Kind { get; }

    /// <summary>The row id in the table "TroopsPosition"; 0 if the battle isn't at one of its positions.</summary>
    public virtual long Position => 0;

    public abstract BattleSetting Setting { get; }

    /// <summary>The attacker.</summary>
    public abstract Party Left { get; }

    public abstract Party Right { get; }

    public virtual Goods Price => Goods.None;

    /// <summary>Whether the attacker can begin it, apart from the price.</summary>
    public virtual bool MayBegin => true;

    /// <summary>Whether the computer plays both sides.</summary>
    public virtual bool PlaysItself => false;

    /// <summary>Whether the battle is part of the tutorial, where players get much time for each choice.</summary>
    public virtual bool IsLesson => false;

    /// <summary>Whether the battle keeps its pace while nobody watches it. Others are decided at once when their player has gone.</summary>
    public virtual bool TakesItsTime => IsBetweenPlayers;

    /// <summary>Whether other players wait for its end, so that the time for choices is limited.</summary>
    public virtual bool HoldsOthersUp => IsBetweenPlayers;

    public bool IsBetweenPlayers => Left.Player is not null && Right.Player is not null;

    /// <summary>The room in which the battle is played; null if it is decided at once.</summary>
    public BattleRoom? Room { get; set; }

    /// <summary>Whether both sides have commanders on the field.</summary>
    public bool HasSomebody => Left.HasSomebody && Right.HasSomebody;

    /// <summary>Called when the battle has been paid for and begins.</summary>
    public virtual void Begin()
    {
    }

    /// <summary>Called when the battle has failed, and will have no result.</summary>
    public virtual void BreakOff()
    {
    }

    /// <summary>Applies the result: gives rewards, takes losses, and tells the players.</summary>
    public abstract void End(Battle battle);

    /// <summary>Whether a player sees the battle. On a field, his commanders can fight while he is at home.</summary>
    public bool IsSeenBy(Player lord) => lord.Client is not null && !(lord.Field is { } field && field.Aim.Allows(this) && !field.IsHere(lord));

    /// <summary>Opens the window with the result for a player who has watched the battle. Others get a letter.</summary>
    protected void ShowResult(Player lord, int command, params ReadOnlySpan<long> numbers)
    {
        if (Room?.IsWatchedBy(lord) == true)
            lord.Command(command, numbers);
    }

    /// <summary>Called when a player's client has left the battle.</summary>
    public virtual void AfterTheWayHome(Player lord)
    {
    }

    /// <summary>Decides the battle at once, without spectators, and applies the result. Null if the attacker can't pay or a side has no commanders.</summary>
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

    /// <summary>Creates the battle with the fighters of both sides.</summary>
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
            foreach (var fighter in line)
            {
                fighter.HasLord = party.Lord is not null;
                fighter.Men = party.IsRested ? fighter.Most : fighter.Men;
            }
            Supporters.Help(book, party.People, line);
            foreach (var effect in party.Effects.Select(book.Effect).OfType<EffectKind>())
                line.ForEach(one => one.Help.Add(effect));
            return line;
        }
    }

    /// <summary>The ground, the rounds and the barred skills at a position of "TroopsPosition".</summary>
    protected static BattleSetting At(World world, long position)
    {
        var barred = world.Cell("TroopsPosition", "TPOS_BATTLE_BANSKILL", position);
        return On(world, world.Cell("TroopsPosition", "TPOS_BASE", position)) with
        {
            Rounds = (int)world.Cell("TroopsPosition", "TPOS_BATTLE_TURN", position),
            Barred = Enumerable.Range(1, 15).Select(number => barred > 0 ? world.Cell("BanSkill", $"BS_{number}", barred) / 10 : 0).ToHashSet(),
        };
    }

    /// <summary>Whether the computer plays both sides in attacks on castles, as it does in autumn and winter.</summary>
    protected static bool IsLeftToOfficers(World world)
    {
        const long autumn = 3;
        return world.State.Globals[ENUMLIST._FIN_SUN] >= autumn;
    }

    /// <summary>Plain ground, for battles between players.</summary>
    protected static BattleSetting InTheOpen(World world) => On(world, Plain);

    /// <summary>Plain ground, for a battle that both players play, so that neither of them is the attacker.</summary>
    protected static BattleSetting Meeting(World world) => InTheOpen(world) with { IsMeeting = true };

    /// <summary>A ground with the weather of the season. Underground it never rains.</summary>
    /// <param name="ground">The row id in the table "Base".</param>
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
