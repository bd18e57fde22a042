/*
 * Logs the text of a client's debug packet under the player's name.
 */
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Writes what went wrong in clients into the realm's log.</summary>
sealed class ErrorReports(World world)
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_DEBUGPACKET_PAR3)]
    void Write(Player player, byte[] body)
    {
        var reader = new CInputBuffer(body);
        // Two numbers precede the text and are skipped.
        reader.ReadVarint64();
        reader.ReadVarint64();
        // A tab or carriage return becomes a space; line feeds stay.
        var text = reader.ReadAsciiString().Select(sign => char.IsControl(sign) && sign != '\n' ? ' ' : sign);
        world.Report($"{player.Name}'s client reports: {string.Concat(text)}");
    }
}
