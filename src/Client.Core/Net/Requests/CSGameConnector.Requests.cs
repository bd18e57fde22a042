using System.Text;

namespace Larkon.Client;

/// <summary>Sends requests to the game server. The answers arrive later as packets. Many requests are sent directly with <see cref="Request"/>.</summary>
public sealed partial class CSGameConnector
{
    /// <summary>The maximum length of a player's name.</summary>
    const int NameLimit = 32;

    /// <summary>Sends a command for the player's account, with its parameters.</summary>
    public bool Request(int commandID, params ReadOnlySpan<long> parameters) =>
        SendCommand(commandID, CSPlayer.Instance.AID, parameters);

    /// <summary>Sends a command with a text and up to five numbers.</summary>
    public bool RequestWithText(in VariableStringPacket_Parameter param, string text, long ownerID = 0) =>
        SendCommandWithVariableUnicodeString(param, text, VarOwnerType.DataVarValueList, ownerID);

    /// <summary>Sends a command with binary data and up to five numbers.</summary>
    public bool RequestWithData(in VariableStringPacket_Parameter param, ReadOnlySpan<byte> data) =>
        SendBinaryPacket(param, data, VarOwnerType.DataVarValueList, (int)CSPlayer.Instance.AID);

    /// <summary>Sends a command about the player with this name. Returns false if the name is longer than any name can be.</summary>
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
