using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Writes errors that clients report into the realm's log. Most reports arrive before the player is in the world.</summary>
sealed class ErrorReports(World world)
{
    /// <summary>The most reports of an account until the realm ends. More could fill the disk.</summary>
    const int Most = 100;

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_DEBUGPACKET_PAR3)]
    void Write(Connection client, byte[] body)
    {
        if (client.Account is not { } account || ++account.Reports > Most)
            return;
        var reader = new CInputBuffer(body);
        reader.ReadVarint64();
        reader.ReadVarint64();
        var text = string.Concat(reader.ReadAsciiString().Select(sign => char.IsControl(sign) && sign != '\n' ? ' ' : sign));
        world.Options.Follow($"{client.Player?.Name ?? account.Name}'s client reports: {text.Replace("\n", "\n    ")}"); // No line of it looks like one of the realm's own.
    }
}

sealed partial class Account
{
    /// <summary>The number of errors that the account's clients have reported.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public int Reports { get; set; }
}
