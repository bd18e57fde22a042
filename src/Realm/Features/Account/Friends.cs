using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// The accounts that can log in from other machines. Only <see cref="FriendsFile"/> decides that: a new password there replaces the old one, and an account
/// without a line is closed.
/// </summary>
sealed class Friends(World world)
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(0.5);

    readonly FriendsFile? file = world.Options.Friends is { } path ? new(path, world.Options.PasswordRounds) : null;

    /// <summary>The last check of the file. It runs on another thread, because hashing takes long.</summary>
    Task<IReadOnlyDictionary<string, string>?>? check;

    long checkedAt;

    /// <summary>The error of the last check; null if there was none.</summary>
    string? trouble;

    /// <exception cref="IOException">The file can't be read.</exception>
    /// <exception cref="InvalidDataException">A line of the file has no name or no password.</exception>
    public void Open()
    {
        if (file is not null)
            SetHashes(file.Read());
    }

    /// <summary>Applies changes of the file. It has to be called again and again.</summary>
    public void Step()
    {
        var clock = world.Options.Clock;
        if (file is null || check is { IsCompleted: false } || check is not null && clock.GetElapsedTime(checkedAt) < Interval)
            return;
        if (check is not null)
            HandleCheck(check);
        checkedAt = clock.GetTimestamp();
        check = Task.Run(file.Look);
    }

    /// <summary>Waits for the last check, which may be writing the file. If it has read new passwords instead, another one writes their hashes.</summary>
    public void Close()
    {
        if (check is null)
            return;
        Task.WaitAny(check); // doesn't throw if the check has failed
        if (check is { IsCompletedSuccessfully: true, Result: not null })
            Task.WaitAny(Task.Run(file!.Look));
    }

    void HandleCheck(Task<IReadOnlyDictionary<string, string>?> check)
    {
        var before = trouble;
        trouble = check.Exception?.InnerException switch
        {
            (InvalidDataException or FileNotFoundException) and var slip => $"No account has changed. {slip.Message}",
            var failure => failure?.Message,
        };
        if (trouble is null && check.Result is { } hashes)
            world.Try(() => SetHashes(hashes), "Reading the file of friends.");
        else if (trouble is not null && trouble != before)
            world.Report(trouble);
    }

    void SetHashes(IReadOnlyDictionary<string, string> hashes)
    {
        foreach (var name in hashes.Keys.Where(name => world.State.AccountsNamed(name.ToUpperInvariant()).Count == 0).ToList())
            world.State.Accounts.Add(new Account { Id = world.State.NextId(), Name = name });
        foreach (var account in world.State.Accounts.Values)
        {
            account.Given = hashes.GetValueOrDefault(account.Name);
            if (account.Client is { } client && account.HashFor(client.Socket) is null)
                account.EndVisit();
        }
        world.Options.Follow($"From other machines can come: {string.Join(", ", hashes.Keys)}.");
    }
}

sealed partial class Account
{
    /// <summary>The hash of the password in the file of friends; null if the account isn't there, and can only log in from the realm's machine.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public string? Given
    {
        get;
        set
        {
            if (field != value)
                (AuthCode, Trace) = (0, null);
            field = value;
        }
    }

    /// <summary>The hash that a password has to match on this connection; null if the account can't log in there.</summary>
    public string? HashFor(PacketSocket line) => Given ?? (Password.Length > 0 && line.IsFromHere ? Password : null);

    /// <summary>Ends the player's session with a message.</summary>
    public void EndVisit()
    {
        Client?.Message("SYS_LogOut_Banishment");
        Client?.Leave();
    }
}

sealed partial class World
{
    public Friends Friends => field ??= new(this);
}
