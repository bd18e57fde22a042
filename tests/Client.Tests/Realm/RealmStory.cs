using Larkon.Realm;

namespace Larkon.Client.Tests;

/// <summary>For tests that call the realm directly.</summary>
public abstract class RealmStory(bool hasNeighbours = false) : IDisposable
{
    private protected readonly TestRealm realm = new(hasNeighbours: hasNeighbours);

    public void Dispose() => realm.Dispose();

    /// <summary>Changes the world, then waits until all clients know the changes.</summary>
    private protected void Do(Action<World> change)
    {
        realm.Realm.Do(change);
        realm.Settle();
    }

    private protected T Look<T>(Func<World, T> look) => realm.Look(look);
}
