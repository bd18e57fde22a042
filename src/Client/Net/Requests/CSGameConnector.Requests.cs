using System.Text;

namespace Larkon.Client;

/// <summary>
/// Requests to the game server. None waits: the answer is a packet like any other. A request that has no method of its own goes
/// out through <see cref="Request"/>.
/// </summary>
public sealed partial class CSGameConnector
{
    /// <summary>No name is longer.</summary>
    const int NameLimit = 32;

    /// <summary>Sends a command of the player with its parameters.</summary>
    public bool Request(int commandID, params ReadOnlySpan<long> parameters) =>
        SendCommand(commandID, CSPlayer.Instance.AID, parameters);

    /// <summary>Sends a command with a text and up to five numbers.</summary>
    public bool RequestWithText(in VariableStringPacket_Parameter param, string text, long ownerID = 0) =>
        SendCommandWithVariableUnicodeString(param, text, VarOwnerType.DataVarValueList, ownerID);

    /// <summary>Sends a command with a body of bytes and up to five numbers.</summary>
    public bool RequestWithData(in VariableStringPacket_Parameter param, ReadOnlySpan<byte> data) =>
        SendBinaryPacket(param, data, VarOwnerType.DataVarValueList, (int)CSPlayer.Instance.AID);

    /// <summary>Sends a command about the player of this name. No name is as long as one that does not fit.</summary>
    bool RequestAbout(string name, int commandID, long par1 = 0)
    {
        if (name.Length > NameLimit)
            return false;
        var body = new COutputBuffer(stackalloc byte[sizeof(long) + 2 * NameLimit]);
        body.WriteInt64(2 * name.Length);
        body.WriteArray(Encoding.Unicode.GetBytes(name));
        return RequestWithData(new(commandID, par1), body.Written);
    }

    internal void SendDebugPacket(long type, long val, string text)
    {
        var body = new COutputBuffer(stackalloc byte[VarParser.MAX_PACKETSIZE]);
        body.WriteVariant64(type);
        body.WriteVariant64(val);
        body.WriteASCIIString(text);
        SendSerialPacket(PacketCommandID.PCCOMMAND_CG_REQ_DEBUGPACKET_PAR3, body.Written);
    }
}
