using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// A run through a dungeon: an <see cref="Expedition"/> or a <see cref="Trial"/>. It is won when all enemies are beaten, and lost when the time is over, but
/// current fights are always finished.
/// </summary>
abstract class DungeonAim(World world, long row) : Aim(world, row)
{
    const string Table = "Dungeon";

    /// <summary>The time for players to read the result of the last fight and see the cards, before neighbours turn theirs.</summary>
    static readonly TimeSpan Reading = TimeSpan.FromSeconds(12);

    Cards? cards;
    bool isLate;
    bool haveHelpersBegun;

    /// <summary>The var with the number of cards that a player can turn today.</summary>
    protected abstract long CardsLeft { get; }

    protected IEnumerable<FieldTroop> Enemies => Field.Troops.Where(one => one.Team == Field.Right);

    public override long? Winner => Enemies.All(one => one.IsBeaten) ? Field.Left : isLate ? Field.Right : null;

    public override void Build()
    {
        foreach (var position in DwellersOf(World, Row))
        {
            Field.Add(position, Field.Right, new(World.Cell("TroopsPosition", "TPOS_POS_X", position), World.Cell("TroopsPosition", "TPOS_POS_Y", position)));
        }
        Field.After(TimeSpan.FromMinutes(Cell("DG_REQ_TIME")), () =>
        {
            isLate = true;
            Field.Check();
        });
    }

    public override FieldBattle Meet(FieldTroop left, FieldTroop right) => new DungeonFight(Field, left, right);

    public override void Greet(Player lord) => lord.Venture = lord.Venture ?? new Venture(Row);

    public override void End(long winner)
    {
        var isWon = winner == Field.Left;
        var time = (long)(World.Now - Field.Began).TotalMilliseconds;
        var rewards = new DungeonRewards(World, Row);
        if (isWon)
            Reward(rewards, time);
        Field.Audience.Command(PCCOMMAND_GC_ONEND_DUNGEON_PAR4, winner, DungeonRules.SecondsForCards, time, rewards.IsFeast ? 1 : 0);
        foreach (var lord in Field.Lords)
        {
            lord.Venture = isWon ? new Venture(Row, IsWon: true) : null;
            if (!Field.IsHere(lord))
                lord.Write(isWon ? "NSYS_DUNGEON_WON_WITHOUT" : "NSYS_DUNGEON_LOST_WITHOUT");
        }
    }

    public void Turn(Player lord, long number)
    {
        if (cards?.Turn(lord, number) is null or false)
            return;
        lord.Venture = null;
        LetHelpersTurn();
    }

    public void Refuse(Player lord)
    {
        if (cards is null)
            return;
        cards.Refuse(lord);
        lord.Venture = null;
        LetHelpersTurn();
    }

    /// <summary>Turns a card for a player who disconnects before he has done so.</summary>
    public override void Lose(Player lord)
    {
        if (cards is null)
            return;
        if (cards.TurnFor(lord) is not null)
            lord.Write("NSYS_DUNGEON_CARD_TURNED");
        lord.Venture = null;
    }

    public override void Leave(Player lord)
    {
        if (cards?.TurnFor(lord) is { } found)
        {
            lord.Write("NSYS_DUNGEON_CARD_TURNED");
            lord.TellGain(found);
        }
        if (!Field.IsOver && lord.Client is null)
            lord.Write("NSYS_DUNGEON_ABANDONED");
        lord.Venture = null;
    }

    /// <summary>The positions of the enemies in a dungeon: the strongest ones, and more of them if it is for more players.</summary>
    public static IEnumerable<long> DwellersOf(World world, long dungeon)
    {
        var nation = world.Cell(Table, "DG_NAT_ID", dungeon);
        var all = world.Tables.Rows("TroopsPosition").Where(position => position.Number("TPOS_NAT") == nation).Select(position => position.ID).ToList();
        return all.TakeLast((int)(world.Cell(Table, "DG_CLEAR_COUNT", dungeon) * world.Cell(Table, "DG_MAX_USER", dungeon)));
    }

    protected virtual void Reward(DungeonRewards rewards, long time)
    {
        cards = new Cards(Field, rewards, CardsLeft);
        foreach (var lord in Field.Lords)
        {
            var party = Field.Troops.Count(one => lord.Guild is { } guild && one.Lord?.Guild == guild);
            lord.ReceiveOrWrite(rewards.ForAll(isGuildParty: party >= DungeonRules.GuildParty), "NSYS_DUNGEON_NO_ROOM");
            World.Happened(lord, Deed.FinishTrial, Row);
        }
        Field.After(Reading, LetHelpersTurn);
    }

    /// <summary>Lets neighbours turn their cards, after the first player has done so or has had enough time.</summary>
    void LetHelpersTurn()
    {
        if (haveHelpersBegun)
            return;
        haveHelpersBegun = true;
        foreach (var helper in Field.Troops.Select(one => one.Lord).OfType<Player>().Except(Field.Lords))
            Field.After(TimeSpan.FromSeconds(World.Random.Next(1, 6)), () => cards!.TurnForHelper(helper));
    }
}

/// <summary>A battle in a dungeon. It gives experience; all other rewards come at the end of the run.</summary>
sealed class DungeonFight(Field field, FieldTroop left, FieldTroop right) : FieldBattle(field, left, right)
{
    protected override void Pay(Player lord, Battle battle, BattleSide side, long lost)
    {
        base.Pay(lord, battle, side, lost);
        if (lord.Venture is { } venture)
            lord.Venture = venture with { HasFought = true };
    }
}
