using System.Collections.Immutable;
using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>
/// Everything that survives a restart: the objects on the shelves, and the realm's own values. New members need an initial value for older states. If a member
/// changes its meaning, raise <see cref="Version"/> and add a step to <see cref="OldStates"/>.
/// </summary>
sealed partial class RealmState : Kept
{
    public const int Version = 3;

    /// <summary>The kind of the row with the realm's own values.</summary>
    public const string Own = "realm";

    public RealmState()
    {
        var shelves = typeof(RealmState).GetProperties().Where(one => one.PropertyType.IsAssignableTo(typeof(IShelf)));
        Shelves = [.. shelves.Select(one => (IShelf)one.GetValue(this)!), new Shelf<RealmState>(Own)];
        Shelves[^1].Load(this);
    }

    /// <summary>All objects that the store contains. The state itself is on the last shelf.</summary>
    [JsonIgnore]
    public ImmutableArray<IShelf> Shelves { get; }

    public Shelf<Account> Accounts { get; } = new("account");

    public Shelf<Player> Players { get; } = new("lord");

    /// <summary>Values that are the same for everybody: the calendar, wars and events.</summary>
    public Record Globals { get; init => field = Own(value); } = new();

    /// <summary>Bonuses that game masters give to everybody, and the fees and discounts of the trading post.</summary>
    public Record GlobalValues { get; init => field = Own(value); } = new();

    public Shelf<Appointment> Appointments { get; } = new("appointment");

    /// <summary>The last id that was given out. Low ids have special meanings in the protocol.</summary>
    public long LastId
    {
        get;
        set
        {
            Touch();
            field = value;
        }
    } = 1000;

    /// <summary>All rows, as the store should contain them.</summary>
    public IEnumerable<Written> Rows() => Shelves.SelectMany(shelf => shelf.All.Select(one => Written.Of(shelf, one))).Concat(Strangers);

    /// <summary>Marks everything as changed, so that it is written again.</summary>
    public void TouchAll()
    {
        foreach (var one in Shelves.SelectMany(shelf => shelf.All))
            one.Touch();
    }

    /// <summary>An id that was never used before, not even in a failed attempt.</summary>
    public long NextId() => ++LastId;
}
