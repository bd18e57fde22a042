namespace Larkon.Realm;

/// <summary>The values of a record, ordered by their vars. Arrays, because records have few values and are read far more often than changed.</summary>
sealed class VarValues
{
    long[] vars = [];
    long[] values = [];

    public int Count { get; private set; }

    /// <summary>A var without a value returns 0, and setting 0 removes the value.</summary>
    public long this[long var]
    {
        get => Place(var) is >= 0 and var place ? values[place] : 0;
        set
        {
            var place = Place(var);
            if (place >= 0 && value != 0)
                values[place] = value;
            else if (place >= 0)
                RemoveAt(place);
            else if (value != 0)
                Insert(~place, var, value);
        }
    }

    public (long Var, long Value) At(int place) => (vars[place], values[place]);

    int Place(long var) => vars.AsSpan(0, Count).BinarySearch(var);

    void Insert(int place, long var, long value)
    {
        if (Count == vars.Length)
        {
            Array.Resize(ref vars, Math.Max(4, Count + Count / 2));
            Array.Resize(ref values, vars.Length);
        }
        Array.Copy(vars, place, vars, place + 1, Count - place);
        Array.Copy(values, place, values, place + 1, Count - place);
        (vars[place], values[place]) = (var, value);
        Count++;
    }

    void RemoveAt(int place)
    {
        Count--;
        Array.Copy(vars, place + 1, vars, place, Count - place);
        Array.Copy(values, place + 1, values, place, Count - place);
    }
}
