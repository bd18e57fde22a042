using System.Buffers.Binary;

namespace Larkon.Shared;

/// <summary>The first seven bytes of each packet. The length is that of the whole packet, including these bytes.</summary>
public readonly record struct CPacketBasicInfo(PacketHeader PacketHeader, short PacketLength, int PacketCommanderID)
{
    public const int Size = 7;

    public static CPacketBasicInfo Read(ReadOnlySpan<byte> bytes) => new(
        (PacketHeader)bytes[0],
        BinaryPrimitives.ReadInt16LittleEndian(bytes[1..]),
        BinaryPrimitives.ReadInt32LittleEndian(bytes[3..]));
}

/// <summary>A var and its value.</summary>
public readonly record struct VarDataPair(long Var, long Value);

/// <summary>The command of a text or binary packet, with its five parameters.</summary>
public readonly record struct VariableStringPacket_Parameter(
    long commandID, long par1 = 0, long par2 = 0, long par3 = 0, long par4 = 0, long par5 = 0);
