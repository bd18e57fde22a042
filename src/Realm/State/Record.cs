using System.Text.Json;
using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// One record of the game's state: values by var. A var without a value counts as 0. The record knows which values have changed
/// since its client was told last.
/// </summary>
[JsonConverter(typeof(Converter))]
sealed class Record : IVarRecord
{
    readonly SortedDictionary<long, long> values = [];
    readonly SortedSet<long> changed = [];

    bool isKnown;

    public long this[long var]
    {
        get => values.GetValueOrDefault(var);
        set
        {
            if (this[var] == value)
                return;
            changed.Add(var);
            if (value == 0)
                values.Remove(var);
            else
                values[var] = value;
        }
    }

    long IVarRecord.GetVarValue(long key) => this[key];

    /// <summary>What clients do not know yet: everything of a new record, else the changes.</summary>
    public IReadOnlyCollection<long> Untold(RecordKind kind) => isKnown ? changed : kind.Vars;

    public void Told()
    {
        isKnown = true;
        changed.Clear();
    }

    /// <summary>Writes the values under their names, so that a person can read and change them.</summary>
    sealed class Converter : JsonConverter<Record>
    {
        public override Record Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var record = new Record();
            foreach (var (name, value) in JsonSerializer.Deserialize<Dictionary<string, long>>(ref reader, options)!)
            {
                if (!GameVars.Numbers.TryGetValue(name, out var var))
                    throw new JsonException($"No value of the game is called {name}.");
                record[var] = value;
            }
            return record;
        }

        public override void Write(Utf8JsonWriter writer, Record record, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (var, value) in record.values)
                writer.WriteNumber(GameVars.Names[var], value);
            writer.WriteEndObject();
        }
    }
}
