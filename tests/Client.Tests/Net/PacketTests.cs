/*
 * Holds the wire format still: the writers of VarParser and the readers of Packet and CInputBuffer
 * are each compared with literal bytes. Writing and reading are tested apart, so a mistake made
 * alike in both can't cancel itself out. Written runs a writer on a full-size buffer and compares
 * just the bytes it reports, while Hex and Pairs turn literals and packets into comparable values.
 * Numbers of fixed size are low byte first; the others are varints with seven bits to a byte.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Compares each kind of packet, as written and as read, with bytes that were written by hand.</summary>
public class PacketTests
{
    /// <summary>
    /// All eight bytes differ, so a wrong byte order or a shifted field shows up in OwnerBytes.
    /// </summary>
    const long Owner = 0x1122334455667788;
    const string OwnerBytes = "88 77 66 55 44 33 22 11";

    /// <summary>
    /// Six numbers of eight bytes each, 48 in all. The values differ so that two swapped fields are
    /// noticed, and -1 covers the sign.
    /// </summary>
    static readonly VariableStringPacket_Parameter Param = new(24, 1, -1, 3, 4, 5);

    const string ParamBytes =
        "18 00 00 00 00 00 00 00  01 00 00 00 00 00 00 00  FF FF FF FF FF FF FF FF " +
        "03 00 00 00 00 00 00 00  04 00 00 00 00 00 00 00  05 00 00 00 00 00 00 00";

    /// <summary>
    /// Returns how many bytes were written, which Written uses to cut the buffer.
    /// </summary>
    delegate int Make(Span<byte> dest);

    [Fact]
    public void Packets_are_written_to_the_byte()
    {
        // Byte 0 is the kind, and the next two are the length of the whole packet: 0x12 = 18, made
        // of 16 bytes up to the end of the owner and 2 for the pair 17, 5.
        Written($"01 12 00 00 00 00 00 04 {OwnerBytes} 11 05",
            dest => VarParser.MakeDataPacket(dest, [new(17, 5)], VarOwnerType.DataVarValueList, Owner));
        // 300 is 2 * 128 + 44, so it becomes AC 02, with the high bit saying that more follows. A
        // value of -1 takes the full ten bytes. The commander 7 sits right after the length.
        Written($"01 21 00 07 00 00 00 03 {OwnerBytes} AC 02 FF FF FF FF FF FF FF FF FF 01 91 BF 05 80 01",
            dest => VarParser.MakeDataPacket(dest, [new(300, -1), new(90001, 128)], VarOwnerType.CatagorieDataSet, Owner, 7));
        Written($"02 14 00 00 00 00 00 01 {OwnerBytes} 4E 00 00 00",
            dest => VarParser.MakeCommandPacket(dest, [78], VarOwnerType.CommandOwnerType, Owner));
        // The 5 before the text is the kind of variable and not a length. The text has no length
        // of its own: it is what remains of the packet, 23 - 20 = 3 bytes.
        Written("03 17 00 00 00 00 00 00 0A 00 00 00 00 00 00 00 05 00 00 00 62 6F 62",
            dest => VarParser.MakeVariableLengthStringPacket(dest, 5, "bob", VarOwnerType.VarStringOwnerType, 10));
        Written($"04 42 00 00 00 00 00 04 {OwnerBytes} {ParamBytes} E9 00",
            dest => VarParser.MakeCommandPacketWithVariableLenString(dest, Param, [0xE9, 0], VarOwnerType.DataVarValueList, Owner));
        Written($"05 43 00 00 00 00 00 04 {OwnerBytes} {ParamBytes} 01 02 03",
            dest => VarParser.MakeBinaryPacket(dest, Param, [1, 2, 3], VarOwnerType.DataVarValueList, Owner));
        Written("0A 07 00 55 02 00 00", dest => VarParser.MakeSerialPacket(dest, 597, []));
        // The command 597 is 0x255, hence 55 02. Both strings begin with their size in bytes, not
        // characters: "hi" has 2, and the two UTF-16 characters of "é!" have 4.
        Written("0A 11 00 55 02 00 00 AC 02 02 68 69 04 E9 00 21 00", dest =>
        {
            var body = new COutputBuffer(stackalloc byte[64]);
            body.WriteVariant64(300);
            body.WriteASCIIString("hi");
            body.WriteUnicodeString("é!");
            return VarParser.MakeSerialPacket(dest, 597, body.Written);
        });
    }

    /// <summary>
    /// One call writes three packets, 18 + 18 + 20 = 56 bytes. The values 5 and 6 go to slots 17
    /// and 18 (0x11 and 0x12), and must come before command 44, because the receiver looks for them
    /// in the slots when the command arrives.
    /// </summary>
    [Fact]
    public void The_parameters_of_a_command_go_before_it_in_their_slots() => Written(
        $"01 12 00 00 00 00 00 04 {OwnerBytes} 11 05 " +
        $"01 12 00 00 00 00 00 04 {OwnerBytes} 12 06 " +
        $"02 14 00 00 00 00 00 01 {OwnerBytes} 2C 00 00 00",
        dest => VarParser.MakeCommandWithParameters(dest, 44, Owner, 5, 6));

    [Fact]
    public void Data_and_command_packets_are_read()
    {
        var data = new Packet(Hex($"01 1E 00 07 00 00 00 03 {OwnerBytes} AC 02 FF FF FF FF FF FF FF FF FF 01 11 05"));
        Assert.Equal((VarOwnerType.CatagorieDataSet, Owner, 7), (data.OwnerType, data.OwnerID, data.PacketCommanderID));
        Assert.Equal([new(300, -1), new(17, 5)], Pairs(data));

        // The count is not stored but follows from the length: (24 - 16) / 4 = 2 commands. They
        // are signed, so four FF bytes read as -1.
        var commands = new Packet(Hex($"02 18 00 00 00 00 00 01 {OwnerBytes} 4E 00 00 00 FF FF FF FF"));
        Assert.Equal((2, 78, -1), (commands.CommandCount, commands.Command(0), commands.Command(1)));
    }

    [Fact]
    public void Packets_with_a_text_or_a_body_are_read()
    {
        var login = new Packet(Hex("03 17 00 00 00 00 00 00 0A 00 00 00 00 00 00 00 05 00 00 00 62 6F 62"));
        Assert.Equal((VarTypeDef.VTD_LOGINID, 10L, "bob"), (login.VarType, login.OwnerID, login.AsciiText));

        var text = new Packet(Hex($"04 42 00 00 00 00 00 04 {OwnerBytes} {ParamBytes} E9 00"));
        Assert.Equal((Param, "é"), (text.Param, text.UnicodeText));

        var binary = new Packet(Hex($"05 43 00 00 00 00 00 04 {OwnerBytes} {ParamBytes} 01 02 03"));
        Assert.Equal(Param, binary.Param);
        Assert.Equal([1, 2, 3], binary.Body.ToArray());

        var serialized = new Packet(Hex("0A 11 00 55 02 00 00 AC 02 02 68 69 04 E9 00 21 00"));
        var body = new CInputBuffer(serialized.Body);
        Assert.Equal((597, 300L, "hi", "é!"),
            (serialized.PacketCommanderID, body.ReadVarint64(), body.ReadAsciiString(), body.ReadUnicodeString()));
    }

    /// <summary>
    /// The last record starts at variable 100 and spans three. Its bitmap 05 has bits 0 and 2 set,
    /// so 7 and 9 belong to 100 and 102. The fill decides about the unset bit: 01 yields 101:0, and
    /// 00 leaves 101 out. The two records before it each hold one variable with a value of eight
    /// bytes.
    /// </summary>
    [Theory]
    [InlineData("01", "1:-9 2:8 100:7 101:0 102:9")]
    [InlineData("00", "1:-9 2:8 100:7 102:9")]
    public void Bitmap_records_are_read(string fill, string pairs)
    {
        var packet = new Packet(Hex(
            $"08 2C 00 00 00 00 00 {OwnerBytes} {fill} 01 00 F7 FF FF FF FF FF FF FF 02 00 08 00 00 00 00 00 00 00 " +
            "64 00 03 00 01 05 07 09"));
        Assert.Equal(Owner, packet.OwnerID);
        Assert.Equal(pairs, string.Join(' ', Pairs(packet).Select(pair => $"{pair.Var}:{pair.Value}")));
    }

    [Fact]
    public void A_number_ends_after_ten_bytes()
    {
        // All ten FF bytes ask for another byte, but the number stops there, and the eleventh byte
        // starts the next one.
        var reader = new CInputBuffer(Hex("FF FF FF FF FF FF FF FF FF FF 05"));
        Assert.Equal((-1, 5L), (reader.ReadVarint32(), reader.ReadVarint64()));
    }

    [Fact]
    public void What_does_not_fit_is_refused_whole()
    {
        var small = new byte[20];
        // The 16 leading bytes and the first pair take 18 of the 20. The second pair needs 1 + 9
        // more, and the writer throws instead of returning a packet with one pair.
        Assert.Throws<PacketException>(() => VarParser.MakeDataPacket(small, [new(1, 1), new(2, long.MaxValue)], default, 0));
        // Here the buffer is big enough, but 32,761 + 7 = 32,768 is one more than the signed
        // 16-bit length can hold.
        Assert.Throws<PacketException>(() => VarParser.MakeSerialPacket(new byte[70_000], 597, new byte[32_761]));
    }

    [Fact]
    public void Commands_have_names()
    {
        Assert.Equal("PCCOMMAND_GC_AID_LIST", PacketCommandID.NameOf(461));
        Assert.Equal("700", PacketCommandID.NameOf(700));
    }

    static void Written(string bytes, Make make)
    {
        var buffer = new byte[VarParser.MAX_PACKETSIZE];
        Assert.Equal(Hex(bytes), buffer[..make(buffer)]);
    }

    static List<VarDataPair> Pairs(Packet packet)
    {
        var pairs = new List<VarDataPair>();
        packet.ReadPairs(pairs);
        return pairs;
    }

    static byte[] Hex(string bytes) => Convert.FromHexString(bytes.Replace(" ", ""));
}
