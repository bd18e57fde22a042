namespace Larkon.Realm;

/// <summary>A result that is calculated from all players. It is kept for five seconds, so that many requests cost only one calculation.</summary>
sealed class Census<T>(World world, Func<T> count)
{
    static readonly TimeSpan MaxAge = TimeSpan.FromSeconds(5);

    (DateTime Counted, T Result)? cached;

    public T Answer
    {
        get
        {
            if (cached is not { } known || world.Now - known.Counted >= MaxAge)
                cached = known = (world.Now, count());
            return known.Result;
        }
    }
}
