using System.Collections.Concurrent;
using System.Collections.Immutable;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>
/// Something that the realm keeps: a lord, a guild, a letter, an offer. It has a row of its own in the store, which is written when
/// anything in it has changed. Its values are set by <see cref="Set"/>, and its collections are <see cref="KeptMap{TKey, TValue}"/>,
/// <see cref="KeptSet{T}"/> and <see cref="Records"/>: all of them book their own way back.
/// </summary>
abstract class Kept
{
    static readonly ConcurrentDictionary<Type, ImmutableArray<PropertyInfo>> Parts = [];

    protected Kept()
    {
        foreach (var part in PartsOf(GetType()))
            ((IPart)part.GetValue(this)!).Owner = this;
    }

    public long Id { get; init; }

    /// <summary>What a newer program has kept here.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Unknown { get; set; }

    /// <summary>Where it stands; nowhere while it is being made, or after it has been let go.</summary>
    internal IShelf? Shelf { get; set; }

    /// <summary>Names in its row that this program does not know. They are kept.</summary>
    public IEnumerable<string> UnknownNames() =>
        [.. Unknown?.Keys.AsEnumerable() ?? [], .. PartsOf(GetType()).SelectMany(part => ((IPart)part.GetValue(this)!).UnknownNames)];

    /// <summary>Something in it is about to change.</summary>
    internal void Touch() => Shelf?.Touch(this);

    /// <summary>Sets a plain value: <c>public string Name { get; set => Set(field, value, one => field = one); }</c></summary>
    protected void Set<T>(T before, T value, Action<T> put)
    {
        if (EqualityComparer<T>.Default.Equals(before, value))
            return;
        Touch();
        put(value);
        Attempt.IfItFails(() => put(before));
    }

    /// <summary>A single record comes out of the store as a whole: <c>public Record Purse { get; init => field = Own(value); } = new();</c></summary>
    protected T Own<T>(T part) where T : IPart
    {
        part.Owner = this;
        return part;
    }

    static ImmutableArray<PropertyInfo> PartsOf(Type type) =>
        Parts.GetOrAdd(type, type => [.. type.GetProperties()
            .Where(one => one.PropertyType.IsAssignableTo(typeof(IPart)) && !one.IsDefined(typeof(JsonIgnoreAttribute)))]);
}

/// <summary>A collection or a record that belongs to something the realm keeps, and lets it know of changes.</summary>
interface IPart
{
    Kept? Owner { set; }

    /// <summary>Names in it that this program does not know.</summary>
    IEnumerable<string> UnknownNames => [];
}
