using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Larkon.Realm;

/// <summary>One row of the store: what the realm keeps, as a person can read it.</summary>
/// <param name="Text">None when it is let go.</param>
readonly record struct Written(string Kind, long Number, string? Text)
{
    public static readonly JsonSerializerOptions Format = new()
    {
        RespectNullableAnnotations = true,
        PreferredObjectCreationHandling = System.Text.Json.Serialization.JsonObjectCreationHandling.Populate,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutShelves } },
    };

    /// <summary>Why nobody can read it, if that is so.</summary>
    public string? FindFlaw()
    {
        try
        {
            if (Text is not (null or ""))
                JsonDocument.Parse(Text).Dispose();
            return null;
        }
        catch (JsonException damage)
        {
            return damage.Message;
        }
    }

    public static Written Of(IShelf shelf, Kept one) =>
        new(shelf.Kind, one.Id, one.Shelf is null ? null : JsonSerializer.Serialize(one, one.GetType(), Format));

    /// <param name="leap">What has happened to the clock since it was written, if anything.</param>
    /// <exception cref="JsonException">It is damaged.</exception>
    public static Kept Read(Type type, string text, ClockLeap? leap = null) =>
        (Kept?)JsonSerializer.Deserialize(text, type, leap?.Format ?? Format) ?? throw new JsonException("There is nothing in it.");

    /// <summary>What stands on a shelf has rows of its own.</summary>
    static void LeaveOutShelves(JsonTypeInfo type)
    {
        foreach (var one in type.Properties.Where(one => one.PropertyType.IsAssignableTo(typeof(IShelf))).ToList())
            type.Properties.Remove(one);
    }
}
