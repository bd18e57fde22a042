using System.Text;

namespace Larkon.Client;

/// <summary>
/// Requests. Each is built whole and then sent or not: one that does not fit into a packet fails in its caller, one on a closed
/// connection is dropped.
/// </summary>
public abstract partial class CSConnector2
{
    readonly byte[] sharedOutBuf = new byte[VarParser.MAX_PACKETSIZE];

    /// <summary>Sends whole packets. False when the connection is not up.</summary>
    public bool Send(ReadOnlySpan<byte> packets) => IsConnected && socket!.Send(packets);

    public bool SendVarOne(long varID, long value, VarOwnerType ownerType, long ownerID) =>
        SendVar([new VarDataPair(varID, value)], ownerType, ownerID);

    /// <summary>Sends several values in one packet.</summary>
    public bool SendVar(ReadOnlySpan<VarDataPair> values, VarOwnerType ownerType, long ownerID) =>
        Sent(VarParser.MakeDataPacket(sharedOutBuf, values, ownerType, ownerID));

    /// <summary>Sends a command and nothing with it.</summary>
    public bool SendCommandOne(int commandID, VarOwnerType ownerType, long ownerID) =>
        Sent(VarParser.MakeCommandPacket(sharedOutBuf, [commandID], ownerType, ownerID));

    /// <summary>Sends a command after its parameters, which the server finds in the slots from 17 on.</summary>
    public bool SendCommand(int commandID, long ownerID, params ReadOnlySpan<long> parameters) =>
        Sent(VarParser.MakeCommandWithParameters(sharedOutBuf, commandID, ownerID, parameters));

    /// <summary>Sends a text of the login.</summary>
    public bool SendASCIIString(int varType, string text) =>
        Sent(VarParser.MakeVariableLengthStringPacket(sharedOutBuf, varType, text, VarOwnerType.VarStringOwnerType, 10));

    public bool SendCommandWithVariableASCIIString(
        in VariableStringPacket_Parameter param, string text, VarOwnerType ownerType, long ownerID) =>
        Sent(VarParser.MakeCommandPacketWithVariableLenString(sharedOutBuf, param, Encoding.ASCII.GetBytes(text), ownerType, ownerID));

    public bool SendCommandWithVariableUnicodeString(
        in VariableStringPacket_Parameter param, string text, VarOwnerType ownerType, long ownerID) =>
        Sent(VarParser.MakeCommandPacketWithVariableLenString(sharedOutBuf, param, Encoding.Unicode.GetBytes(text), ownerType, ownerID));

    public bool SendBinaryPacket(
        in VariableStringPacket_Parameter param, ReadOnlySpan<byte> data, VarOwnerType ownerType, long ownerID) =>
        Sent(VarParser.MakeBinaryPacket(sharedOutBuf, param, data, ownerType, ownerID));

    /// <summary>Sends a command with a body that was written by a <see cref="COutputBuffer"/>.</summary>
    public bool SendSerialPacket(int commandID, ReadOnlySpan<byte> body) =>
        Sent(VarParser.MakeSerialPacket(sharedOutBuf, commandID, body));

    /// <summary>Sends a command with its numbers one after another.</summary>
    public bool SendSerialized(int commandID, params ReadOnlySpan<long> values)
    {
        var body = new COutputBuffer(stackalloc byte[256]);
        foreach (var value in values)
            body.WriteVariant64(value);
        return SendSerialPacket(commandID, body.Written);
    }

    bool Sent(int length) => Send(sharedOutBuf.AsSpan(0, length));
}
