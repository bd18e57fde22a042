using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The values of a fighter, or the changes by an effect: a number for each <see cref="AE_Field"/>.</summary>
sealed class Values
{
    /// <summary>All fields with their columns in the table "AE_Commander".</summary>
    public static readonly (AE_Field Field, string Column)[] Fields =
        [.. Enum.GetValues<AE_Field>().Where(field => field != AE_Field.CAE_END).Select(field => (field, field.ToString()))];

    // These values belong to a side as a whole, which has the sum over its fighters.
    static readonly AE_Field[] OfWholeSides = [AE_Field.CAE_TBTL_ASPE, AE_Field.CAE_DROP_EXP_PRO, AE_Field.CAE_DROP_ITEM_PRO];

    readonly long[] amounts = new long[(int)AE_Field.CAE_END];

    public long this[AE_Field field]
    {
        get => amounts[(int)field];
        set => amounts[(int)field] = value;
    }

    public void Add(Values more)
    {
        for (var i = 0; i < amounts.Length; i++)
            amounts[i] += more.amounts[i];
    }

    /// <summary>Adds a side's bonuses for a fighter. Values of the side as a whole are left out: they would count once for each fighter.</summary>
    public void AddShareOf(Values side)
    {
        Add(side);
        foreach (var field in OfWholeSides)
            this[field] -= side[field];
    }

    public void CopyTo(Values other) => amounts.CopyTo(other.amounts, 0);
}
