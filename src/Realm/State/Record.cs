using System.Text.Json;
using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// One record of the game's state: values by var. A var without a value counts as 0. Whoever hears of the record is told by itself
/// what has changed.
/// </summary>
[JsonConverter(typeof(Converter))]
sealed class Record : IVarRecord
{
    readonly SortedDictionary<long, long> values = [];
    readonly SortedSet<long> changed = [];
    readonly List<Records> places = [];
    readonly List<Records> newPlaces = [];

    bool isEnlisted;

    // What an older or newer program has kept here under a name that this one does not know.
    Dictionary<string, long>? unknown;

    public long this[long var]
    {
        get => values.GetValueOrDefault(var);
        set
        {
            if (this[var] != value)
                Say(var, value);
        }
    }

    long IVarRecord.GetVarValue(long key) => this[key];

    /// <summary>The names of values that this program does not know. They are kept.</summary>
    public IEnumerable<string> Unknown => unknown?.Keys ?? Enumerable.Empty<string>();

    /// <summary>Sets a value that clients are to hear of in any case, also when it is the same as before.</summary>
    public void Say(long var, long value)
    {
        var before = this[var];
        if (value == 0)
            values.Remove(var);
        else
            values[var] = value;
        if (places.Count == 0)
            return;
        changed.Add(var);
        Enlist(places[0].Changes);
        if (before != value)
            places[0].Changes.IfItFails(() => this[var] = before);
    }

    /// <summary>Where the record counts among the kinds of records, for the order in which clients hear of them.</summary>
    internal int Order => places.Count == 0 ? 0 : places[0].Kind.Order;

    internal void Enter(Records place)
    {
        places.Add(place);
        newPlaces.Add(place);
        Enlist(place.Changes);
    }

    internal void Leave(Records place)
    {
        // Changes that nobody has heard of yet would name the record again after its end.
        if (!newPlaces.Remove(place))
        {
            place.Changes.Tell();
            place.TellRemoval(this, player => places.Exists(other => other != place && other.Hears(player)));
        }
        places.Remove(place);
        var last = new SortedDictionary<long, long>(values);
        place.Changes.IfItFails(() =>
        {
            foreach (var var in values.Keys.Union(last.Keys).ToList())
                this[var] = last.GetValueOrDefault(var);
        });
    }

    /// <summary>Tells all of a new record, else what has changed. Who hears of it in two places is told once.</summary>
    internal void Tell()
    {
        foreach (var place in places)
        {
            var isNew = newPlaces.Contains(place);
            if (!isNew && changed.Count == 0)
                continue;
            place.Tell(this, isNew ? place.Kind.Vars : changed, one => places.Find(other => other.Hears(one)) == place);
        }
        newPlaces.Clear();
        changed.Clear();
        isEnlisted = false;
    }

    void Enlist(Changes changes)
    {
        if (isEnlisted)
            return;
        isEnlisted = true;
        changes.Enlist(this);
    }

    /// <summary>Writes the values under their names, so that a person can read and change them.</summary>
    sealed class Converter : JsonConverter<Record>
    {
        public override Record Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var record = new Record();
            foreach (var (name, value) in JsonSerializer.Deserialize<Dictionary<string, long>>(ref reader, options)!)
            {
                if (GameVars.Numbers.TryGetValue(name, out var var))
                    record[var] = value;
                else
                    (record.unknown ??= [])[name] = value;
            }
            return record;
        }

        public override void Write(Utf8JsonWriter writer, Record record, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (var, value) in record.values)
            {
                if (GameVars.Names.TryGetValue(var, out var name))
                    writer.WriteNumber(name, value);
            }
            foreach (var (name, value) in record.unknown ?? [])
                writer.WriteNumber(name, value);
            writer.WriteEndObject();
        }
    }
}
