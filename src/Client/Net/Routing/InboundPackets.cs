/*
 * Lists the keys of inbound messages in five arrays, split by the form of the message as the
 * handler attributes are: plain commands, texts, bodies of bytes, serialized commands and records.
 * A command number stands in one array, so moving it to another form means taking it out of the
 * first. The arrays hold data and bind no method.
 */
namespace Larkon.Client;

/// <summary>
/// Everything that the servers can send and that has an effect, to tell what no method handles yet. A few more commands are
/// part of the protocol but ask nothing of the client.
/// </summary>
static class InboundPackets
{
    /// <summary>
    /// Counterpart of OnCommandAttribute, whose methods take the command's own parameters. The
    /// numbers ascend, which makes a gap or a duplicate easy to spot.
    /// </summary>
    public static readonly int[] Commands =
    [
        2, 5, 8, 18, 34, 39, 46, 51, 54, 55, 57, 60, 61, 63, 72, 73, 74, 80, 81, 87, 89, 106, 115, 116, 123, 125, 134,
        141, 147, 148, 149, 150, 151, 153, 154, 161, 163, 167, 169, 170, 171, 172, 179, 180, 182, 183, 184, 186, 187,
        190, 191, 192, 193, 194, 197, 201, 202, 203, 205, 206, 207, 209, 211, 214, 219, 221, 222, 230, 235, 237, 239,
        258, 267, 269, 270, 271, 273, 277, 278, 279, 280, 282, 288, 294, 296, 306, 308, 313, 314, 316, 319, 321, 326,
        333, 335, 340, 344, 346, 360, 361, 366, 370, 372, 375, 379, 381, 383, 385, 386, 389, 396, 399, 407, 409, 415,
        418, 421, 438, 440, 442, 447, 450, 451, 452, 463, 464, 473, 474, 475, 479, 480, 481, 482, 483, 487, 488, 490,
        491, 493, 495, 497, 500, 506, 508, 517, 518, 520, 521, 523, 528, 531, 533, 538, 544, 548, 549, 551, 552, 554,
        556, 595, 609, 618, 644,
    ];

    /// <summary>
    /// Counterpart of OnTextAttribute; the method gets the whole Packet and reads the text from it,
    /// as OnOpenESS does with AsciiText.
    /// </summary>
    public static readonly int[] Texts =
    [
        24, 25, 26, 43, 83, 84, 337, 391, 404, 423, 427, 433, 436, 461, 477, 478, 502, 503, 504, 505, 511, 513, 514,
        524, 534, 535, 539, 542, 638, 639, 641,
    ];

    /// <summary>
    /// Counterpart of OnBinaryAttribute, which accepts no parameter but the Packet.
    /// </summary>
    public static readonly int[] Binaries =
    [
        1, 85, 91, 92, 107, 155, 156, 157, 174, 176, 217, 234, 246, 247, 248, 264, 323, 342, 348, 350, 352, 356,
        368, 371, 377, 378, 387, 400, 413, 414, 443, 448, 449, 546,
    ];

    /// <summary>
    /// Counterpart of OnSerializedAttribute.
    /// </summary>
    public static readonly int[] Serialized =
    [
        558, 560, 563, 564, 565, 568, 569, 573, 577, 578, 582, 584, 585, 591, 592, 598, 603, 613, 616, 620, 623,
        629, 630, 631, 632, 634, 637,
    ];

    /// <summary>
    /// Categories, not command numbers: they are long like the key of OnRecordAttribute.
    /// </summary>
    public static readonly long[] Records =
    [
        ENUMLIST._FIN_GLOBAL_START, ENUMLIST._FIN_PROVI_ID, ENUMLIST._FIN_PROVIASSET_ID, ENUMLIST._FIN_PRIC_SUBINDEX,
        ENUMLIST._FIN_GLOVAR_START, ENUMLIST._FIN_COUNTRY_ID, ENUMLIST._FIN_CWAR_USER_AID, ENUMLIST._FIN_PC_ID,
        ENUMLIST._FIN_NAT_ID, ENUMLIST._FIN_CMD_ID, ENUMLIST._FIN_BTL_ID, ENUMLIST._FIN_BTL_CMD_ID, ENUMLIST._FIN_INSROOM_START,
        ENUMLIST._FIN_DUN_ID, ENUMLIST._FIN_DUN_TEAM_ID, ENUMLIST._FIN_GLD_ID, ENUMLIST._FIN_MAIL_EID, ENUMLIST._FIN_TRD_EID,
    ];
}
