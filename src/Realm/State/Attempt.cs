namespace Larkon.Realm;

/// <summary>
/// A change of the state that happens as a whole or not at all. While an attempt is active on the current thread, everything in the state adds a step that
/// undoes each change. Attempts can be nested.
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

    /// <summary>Begins an attempt. Disposing it undoes all changes unless <see cref="Succeed"/> was called.</summary>
    public static Attempt Begin() => current = new Attempt();

    /// <summary>Adds a step that undoes a change if the attempt fails.</summary>
    public static void IfItFails(Action takeBack) => current?.waysBack.Add(takeBack);

    public void Succeed() => hasSucceeded = true;

    public void Dispose()
    {
        if (hasSucceeded)
            outer?.waysBack.AddRange(waysBack);
        else
        {
            // Undoing also calls IfItFails, which must not add further steps.
            current = null;
            for (var step = waysBack.Count - 1; step >= 0; step--)
                waysBack[step]();
        }
        current = outer;
    }
}
