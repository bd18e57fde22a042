using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A letter to a player, from another player or from the realm. The enclosed goods belong to him once he takes them out.</summary>
sealed class Letter : Kept
{
    [JsonConstructor]
    public Letter()
    {
    }

    public Letter(Player to) => (Id, To, Written) = (to.World.State.NextId(), to.Id, to.World.Now);

    public long To { get; init; }

    /// <summary>The id of the sender; 0 for the realm.</summary>
    public long From { get; init; }

    public MailType Type { get; init; } = MailType.MailTYPE_System2;

    /// <summary>The text that a player has written, or the id of a message.</summary>
    public string Title { get; init; } = "";

    public string Text { get; init; } = "";

    /// <summary>Three numbers for the text of the message.</summary>
    public long[] Numbers { get; init; } = [0, 0, 0];

    /// <summary>When the letter arrived. Letters that wait for the reader's letter box arrive when he gets it.</summary>
    public DateTime Written { get; set => Set(field, value, one => field = one); }

    public bool IsRead { get; set => Set(field, value, one => field = one); }

    public Parcel Parcel { get; } = new();
}

sealed partial class RealmState
{
    public Shelf<Letter> Letters { get; } = new("letter");

    /// <summary>The letters to a player, by his id, the oldest first.</summary>
    [JsonIgnore]
    public Func<long, ICollection<Letter>> LettersTo => field ??= Letters.By(one => one.To);
}
