namespace Larkon.Shared;

/// <summary>The kind of a packet: its first byte. It determines the format of the header and the body.</summary>
public enum PacketHeader : byte
{
    HEADER_BEGIN = 0,

    /// <summary>Vars with their values. With the owner type CatagorieDataSet they are one record.</summary>
    HEADER_DATAPACKET = 1,

    HEADER_COMMANDPACKET = 2,

    /// <summary>A text for one var. Used for the login.</summary>
    HEADER_VARLENGTH_STRINGPACKET = 3,

    /// <summary>A command with five parameters and a text.</summary>
    HEADER_COMMANDPACKET_WITHVARIABLELENGTHSTRING = 4,

    /// <summary>A command with five parameters and a binary body.</summary>
    HEADER_BINARYDATA_PACKET = 5,

    HEADER_DATAPACKET2 = 6,
    HEADER_DATAPACKET3 = 7,

    /// <summary>A record whose vars have consecutive ids, with a bit for each that has a value. Only servers send it.</summary>
    HEADER_DATAPACKET4 = 8,

    HEADER_PLAYER_CACHE = 9,

    /// <summary>A command whose values follow each other, see <see cref="COutputBuffer"/>.</summary>
    HEADER_SERIALIZE_PACKET_VER2 = 10,

    HEADER_END = 11,
}

/// <summary>The purpose of a packet, and the meaning of its owner id.</summary>
public enum VarOwnerType : byte
{
    VarStringOwnerType = 0,
    CommandOwnerType = 1,

    /// <summary>Clients ignore commands with this type.</summary>
    DataList = 2,

    /// <summary>The packet is one record of the owner.</summary>
    CatagorieDataSet = 3,

    /// <summary>The packet contains single values, such as the parameters of the next command.</summary>
    DataVarValueList = 4,
}
