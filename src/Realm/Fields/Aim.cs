using System.Numerics;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What happens to a player's troop while his client is disconnected.</summary>
enum Absence
{
    /// <summary>The computer leads the troop until the player comes back.</summary>
    FightsOn,
    /// <summary>The computer finishes the current fight. Then the troop waits, and can't be attacked.</summary>
    Rests,
    /// <summary>The computer finishes the current fight. Then the troop leaves the field.</summary>
    Leaves,
}

/// <summary>
/// The rules of a kind of <see cref="Field"/>: an expedition, a trial, a war, a raid on a house, or a floor of a mine. The field handles teams, movement,
/// fights and disconnected players. The aim decides how the field is built, where players start, what fights bring, when the field ends and what it pays. Each
/// kind has its own subclass:
/// <code>
/// var field = Field.Open(new Expedition(world, dungeon));
/// field.Join(lord, Field.Left);           // a player with a client, which shows the map
/// field.Add(neighbour, Field.Right);      // a player whom the computer plays
/// </code>
/// </summary>
/// <param name="row">The row id in the table "Dungeon". Its DG_MODE tells clients the kind of map.</param>
abstract class Aim(World world, long row)
{
    /// <summary>The result of <see cref="CircleOf"/> for a player who sees only what everybody sees.</summary>
    public const long Everybody = 0;

    public World World => world;

    public long Row => row;

    /// <summary>The field with this aim. It is set before <see cref="Build"/>.</summary>
    public Field Field { get; internal set; } = null!;

    /// <summary>The screen that clients show for this kind of map.</summary>
    public virtual Place Place => Place.Dungeon;

    public virtual Ground Ground { get; } = new();

    public virtual IReadOnlyList<long> Teams { get; } = [Field.Left, Field.Right];

    /// <summary>The chat channel for the players on the field; 0 for none.</summary>
    public virtual long Channel => 0;

    /// <summary>Adds what is on the field before players join, and books what depends on the time with <see cref="Field.After"/>.</summary>
    public virtual void Build()
    {
    }

    /// <summary>Whether players can move yet.</summary>
    public virtual bool HasBegun => true;

    /// <summary>The position at which a player of a team joins and is revived.</summary>
    /// <param name="number">The number of players who joined before, or of a position that has become free.</param>
    public virtual Vector2 Start(long team, int number) => new(
        Cell(team == Field.Left ? "DG_PLAYER_XPOS" : "DG_NPC_XPOS"), Cell(team == Field.Left ? "DG_PLAYER_YPOS" : "DG_NPC_YPOS"));

    public virtual Absence WhenCutOff => Absence.FightsOn;

    /// <summary>How long the field stays open after all players have disconnected; null if it needs no players. It closes at once if they leave.</summary>
    public virtual TimeSpan? Patience => TimeSpan.FromMinutes(3);

    /// <summary>The group that sees things on the field which others don't see, for example the id of the player's guild.</summary>
    public virtual long CircleOf(Player lord) => Everybody;

    /// <summary>Tells a player's client about another player on the field.</summary>
    public virtual void Introduce(Player lord, Player other) => OtherLords.Introduce(lord, other);

    /// <summary>Sends what the client has to know before the records of the map.</summary>
    public virtual void Announce(Player lord)
    {
    }

    /// <summary>Called as soon as the client shows the map, also when a player comes back after a disconnection.</summary>
    public virtual void Greet(Player lord)
    {
    }

    /// <summary>Called when a player's client has disconnected. Unlike after <see cref="Leave"/>, he can come back.</summary>
    public virtual void Lose(Player lord)
    {
    }

    /// <summary>Called just before a player leaves for good: by himself, for another field, or because the field closes.</summary>
    public virtual void Leave(Player lord)
    {
    }

    /// <summary>Whether a troop can attack another one at all, wherever they are.</summary>
    public virtual bool AreFoes(FieldTroop one, FieldTroop other) => one.Team != other.Team;

    /// <summary>Whether a troop can't be attacked for now.</summary>
    public virtual bool IsLeftInPeace(FieldTroop troop) => false;

    /// <summary>The distance from which a troop can be attacked. Positions on clients may be a little ahead of those here.</summary>
    public virtual float Reach(FieldTroop target) => 90;

    /// <summary>Called when a player attacks something near him that is no troop.</summary>
    public virtual void Strike(Player lord, FieldTroop thing)
    {
    }

    /// <summary>Creates the battle between two troops. If only one of them belongs to a player who has joined, it is the left one.</summary>
    public virtual FieldBattle Meet(FieldTroop left, FieldTroop right) => new(Field, left, right);

    /// <summary>Whether a player on the field can fight a battle. By default only those on the field are allowed.</summary>
    public virtual bool Allows(Occasion occasion) => occasion is FieldBattle;

    /// <summary>The duration of a fight that no player watches. It is decided at the end.</summary>
    public virtual TimeSpan UnseenFight => TimeSpan.FromSeconds(world.Random.Next(35, 60));

    /// <summary>Called when a fight is over, before the next steps of both troops are decided.</summary>
    public virtual void EndFight(FieldTroop winner, FieldTroop loser)
    {
    }

    /// <summary>The time until a defeated troop is revived at its <see cref="FieldTroop.Home"/>; null for never.</summary>
    public virtual TimeSpan? Recovery(FieldTroop beaten) =>
        beaten.Lord is null ? null : TimeSpan.FromSeconds(RecoveryRules.InCamp + RecoveryRules.WayBack);

    /// <summary>Called when a troop enters the <see cref="FieldTroop.Sight"/> of another one, or begins to move there.</summary>
    public virtual void Notice(FieldTroop troop, FieldTroop walker)
    {
    }

    /// <summary>How long troops led by the computer wait, at first and after each fight, so that players can choose their enemies before them.</summary>
    public virtual TimeSpan Courtesy => TimeSpan.FromSeconds(20);

    /// <summary>The enemies that the computer can choose, out of all that can be attacked. It takes the nearest one that isn't hunted yet.</summary>
    public virtual IEnumerable<FieldTroop> Choose(FieldTroop hunter, IReadOnlyList<FieldTroop> prey) => prey;

    /// <summary>Called when the computer finds no enemy for a player's troop. By default it looks again later.</summary>
    public virtual void Linger(FieldTroop hunter) => Field.Lead(hunter);

    /// <summary>Called when a troop without a player is free after a fight or a defeat.</summary>
    public virtual void GoOn(FieldTroop troop)
    {
        if (troop.IsHunter)
            Field.Lead(troop);
    }

    /// <summary>
    /// The team that has won; null if none has yet. The field asks after each change while nobody fights. An aim with a time limit calls <see
    /// cref="Field.End"/> instead, which decides all fights first.
    /// </summary>
    public virtual long? Winner => null;

    /// <summary>Called at the end, to give rewards and tell the clients.</summary>
    public virtual void End(long winner)
    {
    }

    /// <summary>How long players can stay after the end, for example to take their rewards.</summary>
    public virtual TimeSpan Farewell => TimeSpan.FromSeconds(90);

    /// <summary>Called when all players have left and the field is closed.</summary>
    public virtual void Close()
    {
    }

    protected long Cell(string column) => world.Cell("Dungeon", column, row);
}
