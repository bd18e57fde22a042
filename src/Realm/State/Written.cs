using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Larkon.Realm;

/// <summary>A row of the store: a saved object as readable JSON.</summary>
/// <param name="Text">Null if the object was deleted.</param>
readonly record struct Written(string Kind, long Number, string? Text)
{
    public static readonly JsonSerializerOptions Format = new()
    {
        RespectNullableAnnotations = true,
        PreferredObjectCreationHandling = System.Text.Json.Serialization.JsonObjectCreationHandling.Populate,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutShelves } },
    };

    /// <summary>What is wrong with the text; null if it can be read.</summary>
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

    /// <param name="leap">Corrects the times if the clock was wrong; null if it was right.</param>
    /// <exception cref="JsonException">The text is damaged.</exception>
    public static Kept Read(Type type, string text, ClockLeap? leap = null) =>
        (Kept?)JsonSerializer.Deserialize(text, type, leap?.Format ?? Format) ?? throw new JsonException("There is nothing in it.");

    /// <summary>Leaves out the shelves of an object, because what is on them has its own rows.</summary>
    static void LeaveOutShelves(JsonTypeInfo type)
    {
        foreach (var one in type.Properties.Where(one => one.PropertyType.IsAssignableTo(typeof(IShelf))).ToList())
            type.Properties.Remove(one);
    }
}
