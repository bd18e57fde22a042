namespace Larkon.Client;

/// <summary>Clears everything that the client knows about an account.</summary>
public static class AccountState
{
    /// <summary>
    /// Clears the state, but not the login, because another game server asks for it. At a logout, <see cref="CSPlayer.ForgetAccount"/> clears that
    /// too.
    /// </summary>
    public static void Clear()
    {
        CSPlayer.Instance.Owner.Destroy();
        Game.Current.Singletons.RemoveAll<IAccountState>();
        _ = CSPlayer.Instance;
    }
}
