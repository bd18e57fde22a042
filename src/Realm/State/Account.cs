using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>Who may log in, and with what.</summary>
sealed partial class Account : Kept
{
    public string Name { get; init; } = "";

    /// <summary>The hash with which the account began; none for one that somebody has been given.</summary>
    public string Password { get; init; } = "";

    public bool IsGameMaster { get; set => Set(field, value, one => field = one); }

    public bool IsBlocked { get; set => Set(field, value, one => field = one); }

    /// <summary>The characters, one on each server at most.</summary>
    public KeptSet<long> Players { get; } = [];

    public int LastServer { get; set => Set(field, value, one => field = one); }

    /// <summary>What the login server gave out last. It opens the game server; 0 opens nothing.</summary>
    [JsonIgnore]
    public long AuthCode { get; set; }

    /// <summary>The server to which the player is on his way, 0 if he comes from the title.</summary>
    [JsonIgnore]
    public int ChangingTo { get; set; }

    /// <summary>The connection that plays with this account.</summary>
    [JsonIgnore]
    public Connection? Client { get; set; }
}

sealed partial class RealmState
{
    /// <summary>Accounts by their names in capitals: nobody has to remember how he once wrote his.</summary>
    [JsonIgnore]
    public Func<string, ICollection<Account>> AccountsNamed => field ??= Accounts.By(one => one.Name.ToUpperInvariant());
}
