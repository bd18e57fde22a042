using System.Net;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The settings of a realm. Port 0 stands for any free port.</summary>
public sealed record RealmOptions
{
    /// <summary>The address at which clients reach the realm. By default only clients on this machine do.</summary>
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    public int LoginPort { get; init; }

    public int GamePort { get; init; }

    public int PatchPort { get; init; }

    /// <summary>How long the patch server waits for a slow client.</summary>
    public TimeSpan PatchPatience { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>
    /// The number of an account's requests that are answered in a second, after the first hundreds. The others wait, so that nobody can flood other players with
    /// what the realm passes on to them.
    /// </summary>
    public int Pace { get; init; } = 30;

    /// <summary>The folder with the game's content. Rules and text bundles come from its tables.</summary>
    public required string Content { get; init; }

    /// <summary>The file in which the state is saved; null if it is lost when the realm ends.</summary>
    public string? StateFile { get; init => field = OldStates.PathOfToday(value); }

    /// <summary>Whether players are told that nothing is saved, because the state file can't be used.</summary>
    public bool IsForgetful { get; init; }

    /// <summary>The file with the accounts that can log in from other machines, and their passwords; null if none can.</summary>
    public string? Friends { get; init; }

    /// <summary>The account that becomes the only game master; null if the game masters stay the same.</summary>
    public string? GameMaster { get; init; }

    /// <summary>Whether there are neighbours: players that the realm plays itself.</summary>
    public bool HasNeighbours { get; init; } = true;

    /// <summary>Whether new players begin with the battle in the harbour, and not in their castles.</summary>
    public bool HasOpening { get; init; } = true;

    /// <summary>The rules of the realm. They can replace some of the tables.</summary>
    public ServerMode Mode { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    public Random Random { get; init; } = Random.Shared;

    /// <summary>The classes whose methods handle requests and events. Tests can leave some out.</summary>
    internal IEnumerable<Type> Features { get; init; } = RequestTable.AllFeatures;

    /// <summary>Called for each error, from any thread.</summary>
    public Action<string> Report { get; init; } = _ => { };

    /// <summary>Called when players enter or leave, and for other events that interest the owner of the realm.</summary>
    public Action<string> Follow { get; init; } = _ => { };

    public VersionFile Version { get; init; } = new();

    /// <summary>The number of rounds for new password hashes. More rounds make each login slower.</summary>
    public int PasswordRounds { get; init; } = 210_000;
}
