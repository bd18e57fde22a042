using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// The accounts that can be entered from other machines. <see cref="FriendsFile"/> alone decides: a new password there replaces the old one, and an account
/// without a line is closed.
/// </summary>
sealed class Friends(World world)
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(0.5);

    readonly FriendsFile? file = world.Options.Friends is { } path ? new(path, world.Options.PasswordRounds) : null;

    /// <summary>Looks into the file. Hashing takes long, so that happens beside the realm's own thread.</summary>
    Task<IReadOnlyDictionary<string, string>?>? look;

    long looked;

    /// <summary>What the last look has reported.</summary>
    string? trouble;

    /// <exception cref="IOException">The file can't be read.</exception>
    /// <exception cref="InvalidDataException">A line of it has no name or no password.</exception>
    public void Open()
    {
        if (file is not null)
            Give(file.Read());
    }

    /// <summary>Follows the file. Call it again and again.</summary>
    public void Step()
    {
        var clock = world.Options.Clock;
        if (file is null || look is { IsCompleted: false } || look is not null && clock.GetElapsedTime(looked) < Interval)
            return;
        if (look is not null)
            Take(look);
        looked = clock.GetTimestamp();
        look = Task.Run(file.Look);
    }

    void Take(Task<IReadOnlyDictionary<string, string>?> look)
    {
        var before = trouble;
        trouble = look.Exception?.InnerException switch
        {
            InvalidDataException slip => $"No account has changed. {slip.Message}",
            var failure => failure?.Message,
        };
        if (trouble is null && look.Result is { } hashes)
            world.Try(() => Give(hashes), "Reading the file of friends.");
        else if (trouble is not null && trouble != before)
            world.Report(trouble);
    }

    void Give(IReadOnlyDictionary<string, string> hashes)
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
    /// <summary>The hash of the password that its owner has been given. Without one an account can only be entered from the realm's own machine.</summary>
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

    /// <summary>The hash that a password has to match on a connection; null when the account can't be entered there.</summary>
    public string? HashFor(PacketSocket line) => Given ?? (Password.Length > 0 && line.IsFromHere ? Password : null);

    /// <summary>Tells the player that the visit is over, and lets the lord leave.</summary>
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
