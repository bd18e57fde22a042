namespace Larkon.Client;

/// <summary>A login without hands: the name, and the server to enter. The password comes from the environment.</summary>
public sealed record AutomaticLogin(string? Id, long? Server)
{
    const string PasswordVariable = "LARKON_PASSWORD";

    public AutomaticLogin() : this(null, null) { }

    bool isDone;

    /// <summary>Logs in, once, when the login window would open.</summary>
    /// <returns>Whether there is nothing left for the player to do.</returns>
    public bool Run()
    {
        if (Id is null)
            return false;
        // Whoever logs in next chooses the server again.
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = isDone ? 0 : (int)(Server ?? 0);
        if (isDone)
            return false;
        isDone = true;
        CSLoginConnector.Instance.LogIn(Id, Environment.GetEnvironmentVariable(PasswordVariable) ?? "");
        return true;
    }
}
