using System.Text;

namespace Larkon.Shared;

/// <summary>
/// Writes whole packets, one at the start of the given buffer, and tells their length. A packet that does not fit is refused
/// with a <see cref="PacketException"/>.
/// </summary>
public static class VarParser
{
    /// <summary>No client sends a longer packet, and servers keep to it with all but serialized ones.</summary>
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

    /// <summary>Commands without parameters. Without any there is no packet.</summary>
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
    /// A command with its parameters: a data packet for each, in the slots from <see cref="VarTypeDef.VTD_LOCALVAR_1"/> on, then
    /// the command.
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

    /// <summary>A text in ASCII for one var slot.</summary>
    public static int MakeVariableLengthStringPacket(
        Span<byte> dest, int varType, string text, VarOwnerType ownerType, long ownerID)
    {
        var writer = Begin(dest, ownerType, ownerID);
        writer.WriteInt32(varType);
        writer.WriteArray(Encoding.ASCII.GetBytes(text));
        return End(writer, PacketHeader.HEADER_VARLENGTH_STRINGPACKET);
    }

    /// <summary>A command with its numbers and a text, which the request defines to be ASCII or UTF-16.</summary>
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

    /// <summary>Leaves room for the basic header, whose length is known at the end only.</summary>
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
