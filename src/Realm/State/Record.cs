using System.Text.Json;
using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A record: values by their vars. A var without a value counts as 0. Changes are sent to the clients that know the record.</summary>
[JsonConverter(typeof(Converter))]
sealed class Record : IVarRecord, IPart
{
    readonly VarValues values = new();

    /// <summary>The vars that have changed since clients were told. Created when needed, because most records never change.</summary>
    SortedSet<long>? changed;

    /// <summary>The collections that contain the record: none while it is new or moved, two if two audiences see it in a battle, otherwise one.</summary>
    readonly List<Records> collections = [];

    /// <summary>The collections whose audiences don't know the record yet.</summary>
    List<Records>? newCollections;

    Kept? owner;

    /// <summary>Whether the record was ever part of the state. If not, changes needn't be undone: a failed attempt drops the whole record.</summary>
    bool isKnown;

    bool isEnlisted;

    // Values that an older or newer program has saved under names that this one doesn't know.
    Dictionary<string, long>? unknown;

    public long this[long var]
    {
        get => values[var];
        set
        {
            if (this[var] != value)
                Say(var, value);
        }
    }

    Kept? IPart.Owner { set => (owner, isKnown) = (value, true); }

    long IVarRecord.GetVarValue(long key) => this[key];

    /// <summary>The names of values that this program does not know. They are kept.</summary>
    public IEnumerable<string> Unknown => unknown?.Keys ?? Enumerable.Empty<string>();

    IEnumerable<string> IPart.UnknownNames => Unknown;

    /// <summary>The order in which clients are told of this kind of record.</summary>
    internal int Order => collections.Count == 0 ? 0 : collections[0].Kind.Order;

    /// <summary>Sets a value and tells the clients, even if it is the same as before.</summary>
    public void Say(long var, long value)
    {
        var before = this[var];
        if (before != value)
        {
            Touch();
            values[var] = value;
            if (isKnown)
                Attempt.IfItFails(() => this[var] = before);
        }
        if (Changes is not { } changes)
            return;
        (changed ??= []).Add(var);
        Enlist(changes);
    }

    /// <summary>A copy that is in no collection yet.</summary>
    public Record Copy()
    {
        var copy = new Record { unknown = unknown };
        for (var place = 0; place < values.Count; place++)
        {
            var (var, value) = values.At(place);
            copy.values[var] = value;
        }
        return copy;
    }

    /// <summary>Called when the record was added to a collection.</summary>
    internal void Enter(Records collection)
    {
        isKnown = true;
        collections.Add(collection);
        if (collection.Changes is not null)
            Show(collection);
    }

    /// <summary>Tells the audience of a collection about the record, together with the next changes.</summary>
    internal void Show(Records collection)
    {
        (newCollections ??= []).Add(collection);
        Enlist(collection.Changes!);
    }

    internal void Leave(Records collection)
    {
        if (collection.Changes is not null)
            Hide(collection);
        collections.Remove(collection);
    }

    /// <summary>Deletes the record on the clients that a collection tells.</summary>
    internal void Hide(Records collection)
    {
        // Pending changes are sent first: after the deletion they would create the record again. If it is new to the clients, there is nothing to delete.
        if (newCollections?.Remove(collection) == true)
            return;
        collection.Changes!.Tell();
        collection.TellRemoval(this, player => collections.Exists(other => other != collection && other.Hears(player)));
    }

    Changes? Changes
    {
        get
        {
            foreach (var collection in collections)
            {
                if (collection.Changes is { } changes)
                    return changes;
            }
            return null;
        }
    }

    void Touch()
    {
        owner?.Touch();
        foreach (var collection in collections)
            collection.Touch();
    }

    /// <summary>Sends all values of a new record, or those that have changed. A player who is in two of its audiences is told once.</summary>
    internal void Tell()
    {
        foreach (var collection in collections)
        {
            var news = newCollections?.Contains(collection) == true ? collection.Kind.Vars : (IReadOnlyCollection<long>?)changed;
            if (collection.Changes is null || news is null)
                continue;
            collection.Tell(this, news, one => collections.Find(other => other.Hears(one)) == collection);
        }
        (newCollections, changed) = (null, null);
        isEnlisted = false;
    }

    void Enlist(Changes changes)
    {
        if (isEnlisted)
            return;
        isEnlisted = true;
        changes.Enlist(this);
    }

    /// <summary>Writes the values under the names of their vars: people can read them, and the numbers may change.</summary>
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
            for (var place = 0; place < record.values.Count; place++)
            {
                var (var, value) = record.values.At(place);
                if (GameVars.Names.TryGetValue(var, out var name))
                    writer.WriteNumber(name, value);
            }
            foreach (var (name, value) in record.unknown ?? [])
                writer.WriteNumber(name, value);
            writer.WriteEndObject();
        }
    }
}
