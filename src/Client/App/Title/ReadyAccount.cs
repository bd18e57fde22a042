namespace Larkon.Client;

/// <summary>The account that is filled into the login window, for the server on this machine.</summary>
public sealed class ReadyAccount
{
    public string Id { get; init; } = "";

    public string Password { get; init; } = "";
}
