using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Writes errors that clients report into the realm's log. Most reports arrive before the player is in the world.</summary>
sealed class ErrorReports(World world)
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_DEBUGPACKET_PAR3)]
    void Write(Connection client, byte[] body)
    {
        if (client.Account is not { } account)
            return;
        var reader = new CInputBuffer(body);
        reader.ReadVarint64();
        reader.ReadVarint64();
        // Further lines are indented, so that none looks like one of the realm's own.
        var text = string.Concat(reader.ReadAsciiString().Select(sign => sign == '\n' ? "\n    " : char.IsControl(sign) ? " " : $"{sign}"));
        world.Log(account, world.Options.Follow, $"{client.Player?.Name ?? account.Name}'s client reports: {text}");
    }
}
