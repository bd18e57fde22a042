using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>An account for the login.</summary>
sealed partial class Account : Kept
{
    public string Name { get; init; } = "";

    /// <summary>The hash of the password with which the realm created the account; empty if the account comes from the file of friends.</summary>
    public string Password { get; init; } = "";

    public bool IsGameMaster { get; set => Set(field, value, one => field = one); }

    public bool IsBlocked { get; set => Set(field, value, one => field = one); }

    /// <summary>The ids of the players, at most one on each server.</summary>
    public KeptSet<long> Players { get; } = [];

    public int LastServer { get; set => Set(field, value, one => field = one); }

    /// <summary>The code from the last login on the login server, which the game server asks for. 0 is never valid.</summary>
    [JsonIgnore]
    public long AuthCode { get; set; }

    /// <summary>The id of the server to which the player is changing; 0 if he comes from the title.</summary>
    [JsonIgnore]
    public int ChangingTo { get; set; }

    /// <summary>The connection that plays with this account; null if there is none.</summary>
    [JsonIgnore]
    public Connection? Client { get; set; }

    /// <summary>The last day on which the account has caused lines in the realm's log, and their number.</summary>
    [JsonIgnore]
    public (DateTime Day, int Lines) Logged { get; set; }

    /// <summary>When all requests so far would be answered at <see cref="RealmOptions.Pace"/>, as a timestamp. A new login doesn't change it.</summary>
    [JsonIgnore]
    public long Answered { get; set; }
}

sealed partial class RealmState
{
    /// <summary>Accounts by their names in capitals, because a login ignores upper and lower case.</summary>
    [JsonIgnore]
    public Func<string, ICollection<Account>> AccountsNamed => field ??= Accounts.By(one => one.Name.ToUpperInvariant());
}
