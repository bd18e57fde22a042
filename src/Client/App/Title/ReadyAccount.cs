namespace Larkon.Client;

/// <summary>An account that is filled into the login window: that of the server on this machine.</summary>
public sealed class ReadyAccount
{
    public string Id { get; init; } = "";

    public string Password { get; init; } = "";
}
