using System.Net;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>With what a realm is started. A port of 0 takes any that is free.</summary>
public sealed record RealmOptions
{
    /// <summary>Where clients can reach the realm: only from this machine, unless its owner wants more.</summary>
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    public int LoginPort { get; init; }

    public int GamePort { get; init; }

    public int PatchPort { get; init; }

    /// <summary>How long the patch server waits for a client that is slow to ask or to listen.</summary>
    public TimeSpan PatchPatience { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>The folder with the game's content. Rules and text bundles come from its tables.</summary>
    public required string Content { get; init; }

    /// <summary>The file that keeps the state. Without one the state ends with the realm.</summary>
    public string? StateFile { get; init => field = OldStates.PathOfToday(value); }

    /// <summary>Whether players are told that nothing will last, because the file that was meant for it cannot be used.</summary>
    public bool IsForgetful { get; init; }

    /// <summary>The file that names who may come in from other machines, with their passwords. Without one nobody may.</summary>
    public string? Friends { get; init; }

    /// <summary>The one account whose lords keep order from now on. Without a name it stays as it is.</summary>
    public string? GameMaster { get; init; }

    /// <summary>Whether other lords live on the island from the beginning.</summary>
    public bool HasNeighbours { get; init; } = true;

    /// <summary>New lords begin with the battle in the harbour; without it they come home at once.</summary>
    public bool HasOpening { get; init; } = true;

    /// <summary>The rules that clients play by, with tables of their own where the content has some.</summary>
    public ServerMode Mode { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>What all chances are drawn from.</summary>
    public Random Random { get; init; } = Random.Shared;

    /// <summary>The classes whose methods answer requests and keep the world going. All there are unless a test leaves some out.</summary>
    internal IEnumerable<Type> Features { get; init; } = RequestTable.AllFeatures;

    /// <summary>Hears what goes wrong. It can be called from any thread.</summary>
    public Action<string> Report { get; init; } = _ => { };

    /// <summary>Hears who comes and who goes, and what else happens that an owner may want to know.</summary>
    public Action<string> Follow { get; init; } = _ => { };

    public VersionFile Version { get; init; } = new();

    /// <summary>How slow the hashes of passwords are.</summary>
    public int PasswordRounds { get; init; } = 210_000;
}
