/*
 * Sends what a client shows about a player, in two separate packets: one with name, level, country
 * and guild, the other with the notice. Entering the world sends the player his own; later
 * requests reuse the same static methods.
 */
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Tells clients the names, levels and notices of players.</summary>
sealed class Names(World world)
{
    const int LongestNotice = 200;

    [OnEnter]
    void TellOwn(Player player)
    {
        Tell(player, player.Id);
        TellNotice(player, player);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_USERINFO_PAR1)]
    void Tell(Player player, long asked)
    {
        // An unknown id gets no answer.
        if (world.State.Players.TryGetValue(asked, out var found))
            Tell(player, found);
    }

    public static void Tell(Player player, Player of) => player.Words(
        new(
            PacketCommandID.PCCOMMAND_GC_PLAYERNAME_PAR4, of.Id, of[ENUMLIST._FIN_PC_LEVEL], of[ENUMLIST._FIN_PC_COUNTRY],
            OtherLords.GuildOf(player, of)),
        of.Name);

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_MAKE_NOTICE)]
    static void ChangeNotice(Player player, string notice)
    {
        // A longer notice is cut, not refused: of 250 characters the first 200 stay.
        player.Notice = notice.Length > LongestNotice ? notice[..LongestNotice] : notice;
        TellNotice(player, player);
    }

    public static void TellNotice(Player player, Player of) =>
        player.Words(new(PacketCommandID.PCCOMMAND_GC_NOTICETXT_PAR1, of.Id), of.Notice);
}
