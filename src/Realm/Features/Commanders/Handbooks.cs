/*
 * Lets a commander read a handbook from the player's bag, which puts its skill and the end of its
 * time into his record. Remember books a timed event for that end, and Forget clears both fields
 * when the event comes or the player asks for it. Write goes the other way and exchanges a
 * commander for the books that he can write.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Handbooks: items that give a commander a skill for some days. Some commanders write one when they leave for good.</summary>
sealed class Handbooks(World world)
{
    /// <summary>
    /// The name joins the event that Remember books to the OnTime handler, so both must use it.
    /// </summary>
    const string Forgotten = "HandbookForgotten";

    [Request(PCCOMMAND_CG_ADD_SPECIALITEM_TOCMD_PAR2)]
    void Read(Player lord, long id, long thing)
    {
        if (lord.Commander(id) is not { } reader || lord.Bag.GetValueOrDefault(thing) is not { } book)
            return;
        var kind = book[_FIN_ITEM_ID];
        var skill = world.Cell("Item", "ITEM_GET_PS", kind);
        // These tests come before the book is removed, so a refused reading doesn't use it up.
        if (!HandbookRules.CanRead(world.Tables, reader, kind) || HandbookRules.Knows(reader, skill))
            return;
        lord.Bag.Remove(thing);
        var end = world.Now.AddDays(world.Cell("Item", "ITEM_USE_TIME", kind));
        (reader[_FIN_CMD_SP2], reader[_FIN_CMD_SP2_EXPIRETIME]) = (skill, ServerTime.FromDate(end));
        // Remember takes the skill and the time from the record, so both must be written before
        // this call.
        Remember(world, lord, reader);
        world.Supply.Count(lord, reader);
        lord.Command(PCCOMMAND_GC_ACK_SPECIALITEM_TOCMD_PAR2, id, kind);
    }

    /// <summary>Books the end of a commander's handbook skill. Needed whenever a commander who may have one enters a player's service.</summary>
    public static void Remember(World world, Player lord, Record reader)
    {
        // The two ids at the end become the parameters of Forget when the time comes.
        if (reader[_FIN_CMD_SP2] > 0)
            world.At(ServerTime.ToDate(reader[_FIN_CMD_SP2_EXPIRETIME]), Forgotten, lord.Id, reader[_FIN_CMD_ID]);
    }

    [OnTime(Forgotten)]
    [Request(PCCOMMAND_CG_DELETE_SPECIALITEM_TOCMD_PAR1)]
    void Forget(Player lord, long id)
    {
        // The event can come when the commander has gone or has no such skill any more; then
        // nothing happens.
        if (lord.Commanders.GetValueOrDefault(id) is not { } reader || reader[_FIN_CMD_SP2] == 0)
            return;
        (reader[_FIN_CMD_SP2], reader[_FIN_CMD_SP2_EXPIRETIME]) = (0, 0);
        world.Supply.Count(lord, reader);
    }

    [Request(PCCOMMAND_CG_REQUEST_WRITING_PAR1)]
    void Write(Player lord, long id)
    {
        if (lord.Commander(id) is not { } writer || HandbookRules.WrittenBy(world.Tables, writer) is not { All.Length: > 0 } books)
            return;
        if (lord.WhyNotLeave(id) is { } refusal)
        {
            lord.Message(refusal);
            return;
        }
        // The books are received before the commander goes, so he stays if the player can't take
        // them.
        if (!lord.Receive(books))
            return;
        lord.LetGo(id);
        lord.Command(PCCOMMAND_GC_ACK_REQUEST_WRITING_PAR0);
    }
}
