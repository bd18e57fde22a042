using System.Text;

namespace Larkon.Client;

/// <summary>Sends requests. One that is too large for a packet causes an exception. Without a connection the methods return false.</summary>
public abstract partial class CSConnector2
{
    readonly byte[] sharedOutBuf = new byte[VarParser.MAX_PACKETSIZE];

    /// <summary>Sends complete packets. Returns false if there is no connection.</summary>
    public bool Send(ReadOnlySpan<byte> packets) => IsConnected && socket!.Send(packets);

    public bool SendVarOne(long varID, long value, VarOwnerType ownerType, long ownerID) =>
        SendVar([new VarDataPair(varID, value)], ownerType, ownerID);

    public bool SendVar(ReadOnlySpan<VarDataPair> values, VarOwnerType ownerType, long ownerID) =>
        Flush(VarParser.MakeDataPacket(sharedOutBuf, values, ownerType, ownerID));

    /// <summary>Sends a command without parameters.</summary>
    public bool SendCommandOne(int commandID, VarOwnerType ownerType, long ownerID) =>
        Flush(VarParser.MakeCommandPacket(sharedOutBuf, [commandID], ownerType, ownerID), commandID);

    /// <summary>Sends the parameters, which the server stores in the vars from 17 on, and then the command.</summary>
    public bool SendCommand(int commandID, long ownerID, params ReadOnlySpan<long> parameters) =>
        Flush(VarParser.MakeCommandWithParameters(sharedOutBuf, commandID, ownerID, parameters), commandID);

    /// <summary>Sends a text for the login, such as the account's name.</summary>
    public bool SendASCIIString(int varType, string text) =>
        Flush(VarParser.MakeVariableLengthStringPacket(sharedOutBuf, varType, text, VarOwnerType.VarStringOwnerType, 10));

    public bool SendCommandWithVariableASCIIString(
        in VariableStringPacket_Parameter param, string text, VarOwnerType ownerType, long ownerID) =>
        Flush(VarParser.MakeCommandPacketWithVariableLenString(sharedOutBuf, param, Encoding.ASCII.GetBytes(text), ownerType, ownerID), (int)param.commandID);

    public bool SendCommandWithVariableUnicodeString(
        in VariableStringPacket_Parameter param, string text, VarOwnerType ownerType, long ownerID) =>
        Flush(VarParser.MakeCommandPacketWithVariableLenString(sharedOutBuf, param, Encoding.Unicode.GetBytes(text), ownerType, ownerID), (int)param.commandID);

    public bool SendBinaryPacket(
        in VariableStringPacket_Parameter param, ReadOnlySpan<byte> data, VarOwnerType ownerType, long ownerID) =>
        Flush(VarParser.MakeBinaryPacket(sharedOutBuf, param, data, ownerType, ownerID), (int)param.commandID);

    /// <summary>Sends a command with a body written by <see cref="COutputBuffer"/>.</summary>
    public bool SendSerialPacket(int commandID, ReadOnlySpan<byte> body) =>
        Flush(VarParser.MakeSerialPacket(sharedOutBuf, commandID, body), commandID);

    /// <summary>Sends a command with several numbers as its body.</summary>
    public bool SendSerialized(int commandID, params ReadOnlySpan<long> values)
    {
        var body = new COutputBuffer(stackalloc byte[256]);
        foreach (var value in values)
            body.WriteVariant64(value);
        return SendSerialPacket(commandID, body.Written);
    }

    /// <summary>Called for each command that has been sent.</summary>
    protected virtual void OnRequested(int commandID) { }

    bool Flush(int length, int commandID = 0)
    {
        if (!Send(sharedOutBuf.AsSpan(0, length)))
            return false;
        if (commandID > 0)
            OnRequested(commandID);
        return true;
    }
}
