namespace Larkon.Client;

/// <summary>Everything that the client knows of an account.</summary>
public static class AccountState
{
    /// <summary>
    /// Forgets all of it. Who the player is for the servers stays: another game server wants to know, and a logout forgets that with
    /// <see cref="CSPlayer.ForgetAccount"/>.
    /// </summary>
    public static void Clear()
    {
        CSPlayer.Instance.Owner.Destroy();
        Game.Current.Singletons.RemoveAll<IAccountState>();
        _ = CSPlayer.Instance;
    }
}
