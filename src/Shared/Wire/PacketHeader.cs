namespace Larkon.Shared;

/// <summary>The kind of a packet, its first byte. It decides what stands between the basic header and the body.</summary>
public enum PacketHeader : byte
{
    HEADER_BEGIN = 0,

    /// <summary>Pairs of a var and its value; a whole record when the owner type says so.</summary>
    HEADER_DATAPACKET = 1,

    HEADER_COMMANDPACKET = 2,

    /// <summary>A text for one var slot, used for the login.</summary>
    HEADER_VARLENGTH_STRINGPACKET = 3,

    /// <summary>A command with five numbers and a text.</summary>
    HEADER_COMMANDPACKET_WITHVARIABLELENGTHSTRING = 4,

    /// <summary>A command with five numbers and a body of bytes.</summary>
    HEADER_BINARYDATA_PACKET = 5,

    HEADER_DATAPACKET2 = 6,
    HEADER_DATAPACKET3 = 7,

    /// <summary>A record whose vars follow each other, with a bit for each that has a value. Only servers send it.</summary>
    HEADER_DATAPACKET4 = 8,

    HEADER_PLAYER_CACHE = 9,

    /// <summary>A command whose values are written one after another, see <see cref="COutputBuffer"/>.</summary>
    HEADER_SERIALIZE_PACKET_VER2 = 10,

    HEADER_END = 11,
}

/// <summary>What the owner id of a packet means.</summary>
public enum VarOwnerType : byte
{
    VarStringOwnerType = 0,
    CommandOwnerType = 1,

    /// <summary>Clients ignore commands of this type.</summary>
    DataList = 2,

    /// <summary>The pairs of the packet are one record of the owner.</summary>
    CatagorieDataSet = 3,

    /// <summary>The pairs are single values, among them the parameters of the command that follows.</summary>
    DataVarValueList = 4,
}
