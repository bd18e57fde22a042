using System.Collections.Immutable;
using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>
/// Everything that survives a restart: what stands on its shelves, and the realm's own affairs. New members need a value of their own
/// for states that do not have them yet; what changes its meaning needs a higher <see cref="Version"/> and a step in <see cref="OldStates"/>.
/// </summary>
sealed partial class RealmState : Kept
{
    public const int Version = 3;

    /// <summary>The kind of the row that holds the realm's own affairs.</summary>
    public const string Own = "realm";

    public RealmState()
    {
        var shelves = typeof(RealmState).GetProperties().Where(one => one.PropertyType.IsAssignableTo(typeof(IShelf)));
        Shelves = [.. shelves.Select(one => (IShelf)one.GetValue(this)!), new Shelf<RealmState>(Own)];
        Shelves[^1].Load(this);
    }

    /// <summary>All that the store has to know, the state itself last.</summary>
    [JsonIgnore]
    public ImmutableArray<IShelf> Shelves { get; }

    public Shelf<Account> Accounts { get; } = new("account");

    public Shelf<Player> Players { get; } = new("lord");

    /// <summary>What is the same for everybody: the calendar, wars and events.</summary>
    public Record Globals { get; init => field = Own(value); } = new();

    /// <summary>What game masters grant to everybody, and what all pay: fees and sales.</summary>
    public Record GlobalValues { get; init => field = Own(value); } = new();

    /// <summary>What is to happen later.</summary>
    public Shelf<Appointment> Appointments { get; } = new("appointment");

    /// <summary>The number given out last. Small ones have meanings of their own in the protocol.</summary>
    public long LastId
    {
        get;
        set
        {
            Touch();
            field = value;
        }
    } = 1000;

    /// <summary>All rows as the store should have them.</summary>
    public IEnumerable<Written> Rows() => Shelves.SelectMany(shelf => shelf.All.Select(one => Written.Of(shelf, one))).Concat(Strangers);

    /// <summary>All of it has to be written.</summary>
    public void TouchAll()
    {
        foreach (var one in Shelves.SelectMany(shelf => shelf.All))
            one.Touch();
    }

    /// <summary>A number that nothing else has ever had, not even for a moment.</summary>
    public long NextId() => ++LastId;
}
