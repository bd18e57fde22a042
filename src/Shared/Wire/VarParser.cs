using System.Text;

namespace Larkon.Shared;

/// <summary>
/// Writes complete packets to the start of a buffer and returns their length. If a packet doesn't fit, a <see cref="PacketException"/> is thrown.
/// </summary>
public static class VarParser
{
    /// <summary>The longest packet that a client sends. Servers also keep to it, except for serialized packets.</summary>
    public const int MAX_PACKETSIZE = 5120;

    public static int MakeDataPacket(
        Span<byte> dest, ReadOnlySpan<VarDataPair> pairs, VarOwnerType ownerType, long ownerID, int commander1 = 0)
    {
        var writer = Begin(dest, ownerType, ownerID);
        foreach (var (id, value) in pairs)
        {
            writer.WriteVariant64(id);
            writer.WriteVariant64(value);
        }
        return End(writer, PacketHeader.HEADER_DATAPACKET, commander1);
    }

    /// <summary>Writes commands without parameters. Returns 0 if there are none.</summary>
    public static int MakeCommandPacket(Span<byte> dest, ReadOnlySpan<int> commandIDs, VarOwnerType ownerType, long ownerID)
    {
        if (commandIDs.IsEmpty)
            return 0;
        var writer = Begin(dest, ownerType, ownerID);
        foreach (var id in commandIDs)
            writer.WriteInt32(id);
        return End(writer, PacketHeader.HEADER_COMMANDPACKET);
    }

    /// <summary>
    /// Writes a command with parameters: first a data packet for each parameter, with the vars from <see cref="VarTypeDef.VTD_LOCALVAR_1"/> on,
    /// then the command.
    /// </summary>
    public static int MakeCommandWithParameters(Span<byte> dest, int commandID, long ownerID, params ReadOnlySpan<long> parameters)
    {
        var length = 0;
        for (var i = 0; i < parameters.Length; i++)
        {
            var pair = new VarDataPair(VarTypeDef.VTD_LOCALVAR_1 + i, parameters[i]);
            length += MakeDataPacket(dest[length..], [pair], VarOwnerType.DataVarValueList, ownerID);
        }
        return length + MakeCommandPacket(dest[length..], [commandID], VarOwnerType.CommandOwnerType, ownerID);
    }

    /// <summary>Writes an ASCII text for one var.</summary>
    public static int MakeVariableLengthStringPacket(
        Span<byte> dest, int varType, string text, VarOwnerType ownerType, long ownerID)
    {
        var writer = Begin(dest, ownerType, ownerID);
        writer.WriteInt32(varType);
        writer.WriteArray(Encoding.ASCII.GetBytes(text));
        return End(writer, PacketHeader.HEADER_VARLENGTH_STRINGPACKET);
    }

    /// <summary>Writes a command with parameters and a text. Whether this is ASCII or UTF-16 depends on the command.</summary>
    public static int MakeCommandPacketWithVariableLenString(
        Span<byte> dest, in VariableStringPacket_Parameter param, ReadOnlySpan<byte> text, VarOwnerType ownerType, long ownerID) =>
        MakeWithParam(dest, PacketHeader.HEADER_COMMANDPACKET_WITHVARIABLELENGTHSTRING, param, text, ownerType, ownerID);

    public static int MakeBinaryPacket(
        Span<byte> dest, in VariableStringPacket_Parameter param, ReadOnlySpan<byte> data, VarOwnerType ownerType, long ownerID) =>
        MakeWithParam(dest, PacketHeader.HEADER_BINARYDATA_PACKET, param, data, ownerType, ownerID);

    public static int MakeSerialPacket(Span<byte> dest, int commandID, ReadOnlySpan<byte> body)
    {
        var writer = new COutputBuffer(dest);
        writer.Next(CPacketBasicInfo.Size);
        writer.WriteArray(body);
        return End(writer, PacketHeader.HEADER_SERIALIZE_PACKET_VER2, commandID);
    }

    static int MakeWithParam(
        Span<byte> dest, PacketHeader kind, in VariableStringPacket_Parameter param, ReadOnlySpan<byte> body,
        VarOwnerType ownerType, long ownerID)
    {
        var writer = Begin(dest, ownerType, ownerID);
        writer.WriteInt64(param.commandID);
        writer.WriteInt64(param.par1);
        writer.WriteInt64(param.par2);
        writer.WriteInt64(param.par3);
        writer.WriteInt64(param.par4);
        writer.WriteInt64(param.par5);
        writer.WriteArray(body);
        return End(writer, kind);
    }

    /// <summary>Leaves room for the first bytes, because the packet's length isn't known yet.</summary>
    static COutputBuffer Begin(Span<byte> dest, VarOwnerType ownerType, long ownerID)
    {
        var writer = new COutputBuffer(dest);
        writer.Next(CPacketBasicInfo.Size);
        writer.WriteByte((byte)ownerType);
        writer.WriteInt64(ownerID);
        return writer;
    }

    static int End(COutputBuffer packet, PacketHeader kind, int commandID = 0)
    {
        if (packet.Length > short.MaxValue)
            throw new PacketException($"A packet of {packet.Length} bytes is too long.");
        packet.SetBasicHeader(new CPacketBasicInfo(kind, (short)packet.Length, commandID));
        return packet.Length;
    }
}
