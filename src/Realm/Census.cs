namespace Larkon.Realm;

/// <summary>
/// Something that is counted among everybody on the island. Whoever asks within a few seconds gets the same answer, so that a crowd costs the realm no
/// more than one.
/// </summary>
sealed class Census<T>(World world, Func<T> count)
{
    static readonly TimeSpan Holds = TimeSpan.FromSeconds(5);

    (DateTime Counted, T Result)? last;

    public T Answer
    {
        get
        {
            if (last is not { } known || world.Now - known.Counted >= Holds)
                last = known = (world.Now, count());
            return known.Result;
        }
    }
}
