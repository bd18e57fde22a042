namespace Larkon.Realm;

/// <summary>
/// Something that is done wholly or not at all. Whatever the realm keeps books its own way back while an attempt is under way on its
/// thread, so a feature that throws half-way leaves nothing behind. One attempt may lie within another.
/// </summary>
sealed class Attempt : IDisposable
{
    [ThreadStatic]
    static Attempt? current;

    readonly Attempt? outer = current;
    readonly List<Action> waysBack = [];
    bool hasSucceeded;

    Attempt()
    {
    }

    /// <summary>Begins one. Unless <see cref="Succeed"/> is called, everything is again what it was when it is disposed.</summary>
    public static Attempt Begin() => current = new Attempt();

    /// <summary>How to take back what has just been done, should the attempt fail.</summary>
    public static void IfItFails(Action takeBack) => current?.waysBack.Add(takeBack);

    public void Succeed() => hasSucceeded = true;

    public void Dispose()
    {
        if (hasSucceeded)
            outer?.waysBack.AddRange(waysBack);
        else
        {
            // Steps back are changes as well, but nobody takes them back.
            current = null;
            for (var step = waysBack.Count - 1; step >= 0; step--)
                waysBack[step]();
        }
        current = outer;
    }
}
