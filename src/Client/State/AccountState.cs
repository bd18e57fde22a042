namespace Larkon.Client;

/// <summary>Everything that the client knows of an account.</summary>
public static class AccountState
{
    /// <summary>Forgets all of it.</summary>
    public static void Clear() => Game.Current.Singletons.RemoveAll<IAccountState>();
}
