using System.Text;

namespace Larkon.Client;

/// <summary>The effects that share one icon: their sums by property, and the part of each effect.</summary>
public sealed class BBuffInfo(BBuffinfoType type)
{
    const string Better = "<color=#00ae48ff>";
    const string Worse = "<color=#b2153cff>";

    readonly OrderedDictionary<AE_Field, long> totals = [];
    readonly OrderedDictionary<long, OrderedDictionary<AE_Field, CSBuffValue>> effects = [];
    bool isRemembered;

    public IEnumerable<long> Effects => effects.Keys;

    static CSBuffBasicManager Signs => CSBuffBasicManager.Instance;

    long Total => totals.GetValueOrDefault(Signs.GetFieldByBuffType(type));

    public void Add(long effect, AE_Field field, long value)
    {
        totals[field] = totals.GetValueOrDefault(field) + value;
        if (!effects.TryGetValue(effect, out var values))
            effects[effect] = values = [];
        if (values.TryGetValue(field, out var known))
            known.CurValue = new(known.CurValue.Key + 1, known.CurValue.Value + value);
        else
            values[field] = new CSBuffValue(1, value);
    }

    /// <summary>Sets all values to 0. The properties and effects stay known, so that changes can be marked.</summary>
    public void Reset()
    {
        foreach (var field in totals.Keys.ToArray())
            totals[field] = 0;
        foreach (var value in effects.Values.SelectMany(values => values.Values))
            value.CurValue = default;
    }

    /// <summary>Removes effects that have ended. The first call stores the values with which later ones are compared.</summary>
    /// <returns>Whether any effect is left.</returns>
    public bool KeepWhatCounts()
    {
        if (!isRemembered)
        {
            isRemembered = true;
            foreach (var value in effects.Values.SelectMany(values => values.Values))
                value.Set_OriginValue();
        }
        foreach (var (effect, values) in effects.ToArray())
        {
            if (values.Values.All(value => value.CurValue.Key == 0))
                effects.Remove(effect);
        }
        return effects.Count > 0;
    }

    /// <summary>The sum of the effects, or their number for corrections of damage. Below 0 the icon shows a weakness.</summary>
    public long GetTotlaValueByBuffType() => type is BBuffinfoType._PDMG_COR or BBuffinfoType._TDMG_COR ? effects.Count : Total;

    /// <summary>The sum on the icon. Empty if it is 0: then only lesser properties are changed, and a 0 would look as if nothing was.</summary>
    public string GetString_TotlaValueByBuffType() => type == BBuffinfoType._TACTICS
        ? $"x{effects.Count}"
        : Total == 0 ? ""
        : Signs.GetStringOfSupprotBuffValue(Signs.GetFieldByBuffType(type), Total);

    /// <summary>Writes the names and values into two columns: for each property the sum, and then its effects.</summary>
    /// <param name="endOf">Returns the text that says when an effect ends.</param>
    public void GetString_ToBuffProperty(StringBuilder names, StringBuilder values, int fontSize, Func<long, string> endOf)
    {
        foreach (var (field, total) in totals)
        {
            if (names.Length > 0)
            {
                names.Append("\n\n");
                values.Append("\n\n");
            }
            names.Append($"<size={fontSize}>{CSVDataParser.Instance.GetKoreanName("AEProperty", "AP_KORNAME", (long)field)}</size>");
            values.Append($"<size={fontSize}>{Signs.GetStringOfSupprotBuffValue(field, total)}</size>");
            if (Signs.GetBattleAeField(type)?.Contains(field) != true)
                continue;
            foreach (var (effect, parts) in effects)
            {
                if (parts.TryGetValue(field, out var part))
                    Write(effect, field, part, endOf(effect), names, values);
            }
        }
    }

    static void Write(long effect, AE_Field field, CSBuffValue part, string end, StringBuilder names, StringBuilder values)
    {
        var (count, sum) = (part.CurValue.Key, part.CurValue.Value);
        var (colour, plain) = part.IsChange ? (sum < 1 ? Worse : Better, "</color>") : ("", "");
        names.Append($"\n · {colour}{CSVDataParser.Instance.GetKoreanName("AE_Commander", "CAE_NAME", effect)}{(count > 1 ? $"({count})" : "")}{plain}");
        values.Append($"\n {colour}{Signs.GetStringOfSupprotBuffValue(field, sum)}{plain}{end}");
    }
}
