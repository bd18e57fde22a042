/*
 * Turns the server's letter packets into entries of the shared mails dictionary. The list packet
 * creates or replaces entries; the detail packet, the enclosure records and the two commands that
 * take enclosures out change an entry only if it is already there. A letter therefore has to be
 * listed before its details can be stored. Pages are sorted and windows drawn by LetterBox, from
 * its own handlers.
 */
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

// Handles the server's packets about letters.
public sealed partial class CSMailManager
{
    /// <summary>Stores new letters. Known ones are replaced, so their details must be requested again.</summary>
    [OnBinary(PCCOMMAND_GC_ACKLOAD_MAIL_BIN)]
    static void OnArrivedMailBasicInfo(Packet packet)
    {
        var reader = new CInputBuffer(packet.Body);
        while (reader.Remaining > 0)
        {
            // The values are read from left to right, so their order is the layout of the record.
            // The third one is read only to move past it.
            var (id, sender, _, type) = (reader.ReadInt64(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
            var (read, filled, length) = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
            // The 16 bytes of the date are taken before they are parsed, so an unreadable date
            // doesn't shift the title or the next letter.
            Instance.mails[id] = new MailBasic_INFO
            {
                GMB_EID = id,
                GMB_SrcAID = sender,
                GMB_Type = (MailType)type,
                GMB_Read = read != 0,
                IsFilled = filled != 0,
                GMB_GetTime = ReadDate(reader.Take(16)),
                GMB_Title = reader.ReadFixedLenString(length),
            };
        }
    }

    /// <summary>
    /// IsHavingDetailInfo isn't set here. LetterBox.MailArrived sets it when the completion command
    /// comes.
    /// </summary>
    [OnBinary(PCCOMMAND_GC_ACK_MAILDETAIL_PAR1)]
    static void OnArrivedMailDetailInfo(Packet packet)
    {
        if (Find(packet.Param.par1) is not { } mail)
            return;
        var reader = new CInputBuffer(packet.Body);
        // The packet's parameter has already named the letter, so this value is only skipped.
        reader.ReadInt64();
        mail.GMB_Silver = reader.ReadInt32();
        mail.GMB_SilverCheck = reader.ReadInt32();
        mail.GMB_Read = reader.ReadInt32() != 0;
        mail.GMB_Par1 = reader.ReadInt32();
        mail.GMB_Par2 = reader.ReadInt32();
        mail.GMB_Par3 = reader.ReadInt32();
        mail.GMB_Contents = reader.ReadFixedLenString(reader.ReadInt32());
    }

    [OnRecord(_FIN_MAIL_EID)]
    static void OnArrivedAttatched(CategoryRecord record)
    {
        if (Find(record.Category.Value) is not { } mail)
            return;
        InventoryBase? enclosed = record.Sub.Var switch
        {
            _FIN_ITEM_ID => mail.GetOrAddItem(record.Sub.Value),
            _FIN_CMD_ID => mail.GetOrAddCommander(record.Sub.Value),
            _ => null,
        };
        // A record about anything but an item or a commander has no target and is dropped.
        enclosed?.UpdateDataPair(record.Fields);
    }

    [OnCommand(PCCOMMAND_GC_DELETE_ATTATCHED_COMMANDER_PAR2)]
    static void CommanderTaken(long mail, long commander) => Instance.GetMailBasicInfo(mail)?.DeleteCommander(commander);

    /// <summary>
    /// An item is removed by its place in the letter, a commander by its id.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_DELETE_ATTATCHED_ITEM_PAR2)]
    static void ItemTaken(long mail, long place) => Instance.GetMailBasicInfo(mail)?.DelteByColumn(place);

    /// <summary>The letter that a packet is about; null if it was deleted while the packet was on its way.</summary>
    static MailBasic_INFO? Find(long mail) => Instance.GetMailBasicInfo(mail);

    /// <summary>The date of a letter. One without a date has just arrived.</summary>
    static DateTime ReadDate(ReadOnlySpan<byte> record)
    {
        try
        {
            return CSPlayer.ReadDate(record);
        }
        catch (Exception failure) when (failure is PacketException or ArgumentOutOfRangeException)
        {
            return CSPlayer.Instance.CurSyncTime;
        }
    }
}
