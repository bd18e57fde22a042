using System.Collections.Concurrent;
using System.Collections.Immutable;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>
/// An object of the state, such as a player, a guild or a letter. It has its own row in the store, which is written when anything in it has changed. Its
/// properties use <see cref="Set"/> or types such as <see cref="KeptMap{TKey, TValue}"/>, which also undo changes if an <see cref="Attempt"/> fails.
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

    /// <summary>Properties that a newer program has saved here. They are kept.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Unknown { get; set; }

    /// <summary>The shelf that contains it; null before it is added and after it is removed.</summary>
    internal IShelf? Shelf { get; set; }

    /// <summary>The names in the object's row that this program does not know. They are kept.</summary>
    public IEnumerable<string> UnknownNames() =>
        [.. Unknown?.Keys.AsEnumerable() ?? [], .. PartsOf(GetType()).SelectMany(part => ((IPart)part.GetValue(this)!).UnknownNames)];

    /// <summary>Marks the object as changed, so that it is saved. Has to be called before the change.</summary>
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

    /// <summary>
    /// For a property with a single record, which is read as a whole: <c>public Record Purse { get; init => field = Own(value); } = new();</c>
    /// </summary>
    protected T Own<T>(T part) where T : IPart
    {
        part.Owner = this;
        return part;
    }

    static ImmutableArray<PropertyInfo> PartsOf(Type type) =>
        Parts.GetOrAdd(type, type => [.. type.GetProperties()
            .Where(one => one.PropertyType.IsAssignableTo(typeof(IPart)) && !one.IsDefined(typeof(JsonIgnoreAttribute)))]);
}

/// <summary>A collection or a record in a <see cref="Kept"/>, which it tells about changes.</summary>
interface IPart
{
    Kept? Owner { set; }

    /// <summary>Names in it that this program does not know.</summary>
    IEnumerable<string> UnknownNames => [];
}
