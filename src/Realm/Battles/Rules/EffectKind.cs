using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A row of "AE_Commander": the changes of a fighter's values, and their duration.</summary>
sealed class EffectKind
{
    const long Hostile = 1;

    public EffectKind(TableRow row)
    {
        Id = row.ID;
        foreach (var (field, column) in Values.Fields)
            Values[field] = row.Number(column);
        Rounds = (int)row.Number("CAE_USE_TURN");
        Burns = -row.Number("CAE_PER_FORCE");
        IsCleansing = row.Number("CAE_CLEAR") != 0;
        IsAdvantage = row.Number("CAE_BUFF_TYPE") != Hostile;
    }

    /// <summary>An effect whose values are calculated for one battle, for example the bonus of a supporter.</summary>
    public EffectKind(EffectKind kind, Values values)
    {
        (Id, Rounds, IsAdvantage) = (kind.Id, kind.Rounds, kind.IsAdvantage);
        Values = values;
    }

    public long Id { get; }

    public Values Values { get; } = new();

    /// <summary>The number of the fighter's turns for which it lasts; 0 if it only counts for the attack that brings it.</summary>
    public int Rounds { get; }

    /// <summary>The share of its soldiers that a troop loses before each turn, in percent.</summary>
    public long Burns { get; }

    /// <summary>Whether it ends the advantages of the target.</summary>
    public bool IsCleansing { get; }

    public bool IsAdvantage { get; }
}
