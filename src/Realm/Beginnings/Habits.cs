using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>How the realm plays a neighbour, from his row in the list of neighbours.</summary>
/// <param name="Late">The minutes after the full hour at which he comes and goes.</param>
sealed record Habits(TableRow Row, int Late)
{
    /// <summary>What the neighbour mostly does: "raider", "trader" and so on.</summary>
    public string Plays { get; } = Row.Text("plays") ?? "";

    /// <summary>The kind of hours at which the neighbour is online, see <see cref="Visits"/>.</summary>
    public string There { get; } = Row.Text("there") ?? "";
}

sealed partial class Player
{
    /// <summary>Null if the player isn't a neighbour.</summary>
    [JsonIgnore]
    public Habits? Habits { get; set; }

    /// <summary>For a neighbour, the beginning of his current or last visit.</summary>
    public DateTime CameAt { get; set => Set(field, value, one => field = one); }

    public bool Plays(string what) => Habits?.Plays == what;
}

sealed partial class World
{
    /// <summary>The players whom the realm plays, in the order of their list.</summary>
    public List<Player> Neighbours { get; } = [];

    /// <summary>The methods with <see cref="OnVisitAttribute"/>.</summary>
    public List<(Action<Player> Visit, bool GoesOn)> Visitors { get; } = [];
}
