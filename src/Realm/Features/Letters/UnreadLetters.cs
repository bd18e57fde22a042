using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// Lets a client read what is enclosed in a letter, without marking the letter as read. Clients don't need this request: other servers don't know it.
/// </summary>
sealed class UnreadLetters(World world)
{
    [Request(PCCOMMAND_CG_LOOK_INTO_MAIL_PAR1)]
    void LookInto(Player lord, long id)
    {
        if (world.State.Letters.GetValueOrDefault(id) is { } letter && letter.To == lord.Id)
            Letters.ShowContent(lord, letter);
    }
}
