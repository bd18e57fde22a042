using System.Text.Json;
using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>
/// Everything that survives a restart. New members need a value of their own for states that do not have them yet; what changes
/// its meaning needs a new <see cref="Version"/> and a step in <see cref="StateFile"/>.
/// </summary>
sealed partial class RealmState
{
    public int Version { get; set; }

    public List<Account> Accounts { get; init; } = [];

    public SortedDictionary<long, Player> Players { get; init; } = [];

    /// <summary>What is the same for everybody: the calendar, wars and events.</summary>
    public Record Globals { get; init; } = new();

    public Record GlobalValues { get; init; } = new();

    /// <summary>What is to happen later.</summary>
    public List<Appointment> Appointments { get; init; } = [];

    /// <summary>The number given out last. Small ones have meanings of their own in the protocol.</summary>
    public long LastId { get; set; } = 1000;

    /// <summary>What a newer program has kept here.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Unknown { get; set; }

    public long NextId() => ++LastId;

    /// <summary>Whatever this program does not know.</summary>
    public IEnumerable<string> UnknownNames() =>
    [
        .. Unknown?.Keys.AsEnumerable() ?? [], .. Accounts.SelectMany(one => one.Unknown?.Keys.AsEnumerable() ?? []),
        .. Players.Values.SelectMany(player => player.UnknownNames()), .. Globals.Unknown, .. GlobalValues.Unknown,
    ];
}
