using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A row of "AE_Commander": what it raises and lowers, and for how long.</summary>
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

    /// <summary>An effect whose values are counted for one battle, for example the help of a supporter.</summary>
    public EffectKind(EffectKind kind, Values values)
    {
        (Id, Rounds, IsAdvantage) = (kind.Id, kind.Rounds, kind.IsAdvantage);
        Values = values;
    }

    public long Id { get; }

    public Values Values { get; } = new();

    /// <summary>How many turns of its bearer it lasts; 0 for the blow that brings it.</summary>
    public int Rounds { get; }

    /// <summary>Percent of his men that the bearer loses before each of his turns.</summary>
    public long Burns { get; }

    /// <summary>Whether it ends the advantages of whom it meets.</summary>
    public bool IsCleansing { get; }

    public bool IsAdvantage { get; }
}
