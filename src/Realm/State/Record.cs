using System.Text.Json;
using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// One record of the game's state: values by var. A var without a value counts as 0. Whoever hears of the record is told by itself
/// what has changed.
/// </summary>
[JsonConverter(typeof(Converter))]
sealed class Record : IVarRecord, IPart
{
    readonly VarValues values = new();

    /// <summary>What has changed since its audience was told. Most records are at rest, so they have no list for it.</summary>
    SortedSet<long>? changed;

    /// <summary>Where it lies: in one place, or in none while it is new or moves on. What two audiences see of a battle lies in two.</summary>
    readonly List<Records> places = [];

    /// <summary>Places whose audience has not heard of it yet.</summary>
    List<Records>? newPlaces;

    Kept? owner;

    /// <summary>A record that has never lain anywhere is gone by itself when the attempt fails that made it.</summary>
    bool isKnown;

    bool isEnlisted;

    // What an older or newer program has kept here under a name that this one does not know.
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

    /// <summary>Where the record counts among the kinds of records, for the order in which clients hear of them.</summary>
    internal int Order => places.Count == 0 ? 0 : places[0].Kind.Order;

    /// <summary>Sets a value that clients are to hear of in any case, also when it is the same as before.</summary>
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

    /// <summary>A copy that lies nowhere yet.</summary>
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

    /// <summary>It lies in a place from now on.</summary>
    internal void Enter(Records place)
    {
        isKnown = true;
        places.Add(place);
        if (place.Changes is not null)
            Show(place);
    }

    /// <summary>The audience of a place is to hear of it.</summary>
    internal void Show(Records place)
    {
        (newPlaces ??= []).Add(place);
        Enlist(place.Changes!);
    }

    internal void Leave(Records place)
    {
        if (place.Changes is not null)
            Hide(place);
        places.Remove(place);
    }

    /// <summary>The audience of a place takes it back.</summary>
    internal void Hide(Records place)
    {
        // Changes that nobody has heard of yet would name the record again after its end.
        if (newPlaces?.Remove(place) == true)
            return;
        place.Changes!.Tell();
        place.TellRemoval(this, player => places.Exists(other => other != place && other.Hears(player)));
    }

    Changes? Changes
    {
        get
        {
            foreach (var place in places)
            {
                if (place.Changes is { } changes)
                    return changes;
            }
            return null;
        }
    }

    void Touch()
    {
        owner?.Touch();
        foreach (var place in places)
            place.Touch();
    }

    /// <summary>Tells all of a new record, else what has changed. Who hears of it in two places is told once.</summary>
    internal void Tell()
    {
        foreach (var place in places)
        {
            var news = newPlaces?.Contains(place) == true ? place.Kind.Vars : (IReadOnlyCollection<long>?)changed;
            if (place.Changes is null || news is null)
                continue;
            place.Tell(this, news, one => places.Find(other => other.Hears(one)) == place);
        }
        (newPlaces, changed) = (null, null);
        isEnlisted = false;
    }

    void Enlist(Changes changes)
    {
        if (isEnlisted)
            return;
        isEnlisted = true;
        changes.Enlist(this);
    }

    /// <summary>Writes the values under their names: a person can read them, and their numbers may change.</summary>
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
