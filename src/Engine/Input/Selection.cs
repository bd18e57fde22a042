namespace Larkon.Engine;

/// <summary>Which of some numbered things are chosen: one, or several up to a limit, in the order in which they were chosen.</summary>
public sealed class Selection
{
    readonly List<int> chosen = [];

    public event Action? Changed;

    public bool AllowsSeveral { get; set; }

    /// <summary>How many can be chosen at once; 0 for no limit.</summary>
    public int Limit { get; set; }

    public IReadOnlyList<int> Chosen => chosen;

    /// <summary>The thing chosen last, or -1.</summary>
    public int Last => chosen.Count == 0 ? -1 : chosen[^1];

    public bool Has(int index) => chosen.Contains(index);

    /// <summary>A click: chooses the thing, or takes it back where several may be chosen.</summary>
    /// <returns>False when the limit is reached.</returns>
    public bool Toggle(int index)
    {
        if (!AllowsSeveral)
        {
            Set(index);
            return true;
        }
        if (!chosen.Remove(index))
        {
            if (Limit > 0 && chosen.Count >= Limit)
                return false;
            chosen.Add(index);
        }
        Changed?.Invoke();
        return true;
    }

    /// <summary>Chooses exactly these.</summary>
    public void Set(params ReadOnlySpan<int> indexes)
    {
        if (indexes.SequenceEqual(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(chosen)))
            return;
        chosen.Clear();
        chosen.AddRange(indexes);
        Changed?.Invoke();
    }

    public void Clear() => Set();
}
