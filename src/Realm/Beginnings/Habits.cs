using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What a neighbour does whom nobody plays, from his row in the list of lords.</summary>
/// <param name="Late">So many minutes after the full hour he comes and goes.</param>
sealed record Habits(TableRow Row, int Late)
{
    /// <summary>For what he lives: "raider", "trader" and so on.</summary>
    public string Plays { get; } = Row.Text("plays") ?? "";

    /// <summary>When he is here, see <see cref="Visits"/>.</summary>
    public string There { get; } = Row.Text("there") ?? "";
}

sealed partial class Player
{
    /// <summary>Those of a neighbour; whoever is played by somebody has none.</summary>
    [JsonIgnore]
    public Habits? Habits { get; set; }

    /// <summary>Since when he is here or was here last, if he is a neighbour.</summary>
    public DateTime CameAt { get; set => Set(field, value, one => field = one); }

    public bool Plays(string what) => Habits?.Plays == what;
}

sealed partial class World
{
    /// <summary>The lords of the island whom nobody plays, in the order of their list.</summary>
    public List<Player> Neighbours { get; } = [];

    /// <summary>See <see cref="OnVisitAttribute"/>.</summary>
    public List<(Action<Player> Visit, bool GoesOn)> Visitors { get; } = [];
}
