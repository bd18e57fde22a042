using System.Numerics;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What becomes of a lord's troop while his client is gone.</summary>
enum Absence
{
    /// <summary>The computer leads it until he comes back.</summary>
    FightsOn,
    /// <summary>The computer ends the fight in which it is. Then it waits where it stands, and nobody can attack it.</summary>
    Rests,
    /// <summary>The same, but then it goes home.</summary>
    Leaves,
}

/// <summary>
/// What lords walk about on a <see cref="Field"/> for: an expedition, a trial, a war, the plunder of a house, a floor of a mine. The field knows
/// teams, ways, fights and who is cut off. The aim knows what the field is built of, who starts where, what comes of a fight, when it ends and
/// what it pays. Each kind is a class of its own, as an <see cref="Occasion"/> is for a battle, and needs nothing else:
/// <code>
/// var field = Field.Open(new Expedition(world, dungeon));
/// field.Join(lord, Field.Left);           // a lord who plays; he is shown the map
/// field.Add(neighbour, Field.Right);      // one whom the computer plays
/// </code>
/// </summary>
/// <param name="row">The row of "Dungeon". By its DG_MODE clients tell the kinds of maps apart.</param>
abstract class Aim(World world, long row)
{
    /// <summary>No circle of its own.</summary>
    public const long Everybody = 0;

    public World World => world;

    public long Row => row;

    /// <summary>The field that is built for this aim. It is there from <see cref="Build"/> on.</summary>
    public Field Field { get; internal set; } = null!;

    /// <summary>The screen that clients show for such a map.</summary>
    public virtual Place Place => Place.Dungeon;

    public virtual Ground Ground { get; } = new();

    public virtual IReadOnlyList<long> Teams { get; } = [Field.Left, Field.Right];

    /// <summary>The channel of the chat on which those on the field talk, or 0.</summary>
    public virtual long Channel => 0;

    /// <summary>Sets up whoever and whatever is there before the lords come, and books what happens by the clock: <see cref="Field.After"/>.</summary>
    public virtual void Build()
    {
    }

    // Coming and going.

    /// <summary>Until then nobody who plays leaves the place where he has come in.</summary>
    public virtual bool HasBegun => true;

    /// <summary>Where the lords of a team come in and get up again, one beside the other.</summary>
    /// <param name="number">How many have come in before, or a place that has become free.</param>
    public virtual Vector2 Start(long team, int number) => new(
        Cell(team == Field.Left ? "DG_PLAYER_XPOS" : "DG_NPC_XPOS"), Cell(team == Field.Left ? "DG_PLAYER_YPOS" : "DG_NPC_YPOS"));

    public virtual Absence WhenCutOff => Absence.FightsOn;

    /// <summary>
    /// How long the field waits when none of its lords is there any more; the last who leaves for good ends it at once. None for one that goes on
    /// without anybody.
    /// </summary>
    public virtual TimeSpan? Patience => TimeSpan.FromMinutes(3);

    /// <summary>With whom a lord sees what others on the field don't, for example the number of his guild.</summary>
    public virtual long CircleOf(Player lord) => Everybody;

    /// <summary>Tells somebody on the field who another lord there is.</summary>
    public virtual void Introduce(Player lord, Player other) => OtherLords.Introduce(lord, other);

    /// <summary>What a lord's client has to know before it hears of the map.</summary>
    public virtual void Announce(Player lord)
    {
    }

    /// <summary>What it is told as soon as it shows the map, also when the lord was cut off and is back.</summary>
    public virtual void Greet(Player lord)
    {
    }

    /// <summary>A lord's client is gone. He may come back: this is no <see cref="Leave"/>.</summary>
    public virtual void Lose(Player lord)
    {
    }

    /// <summary>A lord goes for good: by himself, because somewhere else begins, or because the field closes. Until then he is on it.</summary>
    public virtual void Leave(Player lord)
    {
    }

    // Fights.

    /// <summary>Whether one troop can ever attack another one, wherever they stand.</summary>
    public virtual bool AreFoes(FieldTroop one, FieldTroop other) => one.Team != other.Team;

    /// <summary>Whether nobody may attack somebody for now. Wars know no truce.</summary>
    public virtual bool IsLeftInPeace(FieldTroop troop) => false;

    /// <summary>From how near somebody can be attacked. The troops of clients may be a little ahead of ours.</summary>
    public virtual float Reach(FieldTroop target) => 90;

    /// <summary>A lord has come near to something that is no troop, and goes for it.</summary>
    public virtual void Strike(Player lord, FieldTroop thing)
    {
    }

    /// <summary>What a fight costs, brings and tells. A lord who plays always stands on the left if the computer leads the other side.</summary>
    public virtual FieldBattle Meet(FieldTroop left, FieldTroop right) => new(Field, left, right);

    /// <summary>Whether somebody on the field may fight a battle. In most places that is one of the field only.</summary>
    public virtual bool Allows(Occasion occasion) => occasion is FieldBattle;

    /// <summary>How long a fight takes that nobody watches. It is decided at its end.</summary>
    public virtual TimeSpan UnseenFight => TimeSpan.FromSeconds(world.Random.Next(35, 60));

    /// <summary>A fight is over, and both are free again. Nothing else has been made of it yet.</summary>
    public virtual void EndFight(FieldTroop winner, FieldTroop loser)
    {
    }

    /// <summary>When a beaten troop gets up again, at its <see cref="FieldTroop.Home"/> and with all its men if it has no lord; none for never.</summary>
    public virtual TimeSpan? Recovery(FieldTroop beaten) =>
        beaten.Lord is null ? null : TimeSpan.FromSeconds(RecoveryRules.InCamp + RecoveryRules.WayBack);

    /// <summary>Somebody has come into the <see cref="FieldTroop.Sight"/> of a troop, or sets out there.</summary>
    public virtual void Notice(FieldTroop troop, FieldTroop walker)
    {
    }

    // Whom the computer leads.

    /// <summary>So long those whom the computer plays leave the choice to others, at first and after each fight.</summary>
    public virtual TimeSpan Courtesy => TimeSpan.FromSeconds(20);

    /// <summary>Whom the computer may go for, out of all who can be attacked. It takes the nearest to whom nobody else goes.</summary>
    public virtual IEnumerable<FieldTroop> Choose(FieldTroop hunter, IReadOnlyList<FieldTroop> prey) => prey;

    /// <summary>A lord whom the computer leads finds nobody to go for.</summary>
    public virtual void Linger(FieldTroop hunter) => Field.Lead(hunter);

    /// <summary>A troop without a lord is free again after a fight or a defeat.</summary>
    public virtual void GoOn(FieldTroop troop)
    {
        if (troop.IsHunter)
            Field.Lead(troop);
    }

    // The end.

    /// <summary>
    /// The team that has won by now, if one has. The field asks whenever something has changed and nobody fights any more. An aim that ends by the
    /// clock calls <see cref="Field.End"/> instead, which decides all fights first.
    /// </summary>
    public virtual long? Winner => null;

    /// <summary>The end: pays what there is to win, and tells the clients.</summary>
    public virtual void End(long winner)
    {
    }

    /// <summary>How long everybody may stay after the end, for rewards and a last look.</summary>
    public virtual TimeSpan Farewell => TimeSpan.FromSeconds(90);

    /// <summary>Nobody is on the field any more, and it is gone.</summary>
    public virtual void Close()
    {
    }

    protected long Cell(string column) => world.Cell("Dungeon", column, row);
}
