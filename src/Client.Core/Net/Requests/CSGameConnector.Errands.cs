/*
 * Sends the player's actions on letters and missions to the game server, each as a single command
 * through Request or, for an encoded letter, RequestWithData. Nothing is checked or changed
 * locally, and the methods return nothing, so a caller learns the outcome only from later packets.
 */
namespace Larkon.Client;

/// <summary>Requests about letters and missions.</summary>
public sealed partial class CSGameConnector
{
    /// <summary>
    /// The command takes one number, and it is always 0 here.
    /// </summary>
    public void RequestLoadMail() => Request(PacketCommandID.PCCOMMAND_CG_LOAD_MAIL_PAR1, 0);

    public void RequestDetailInfoOfMail(long mailID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_MAILDETAIL_PAR1, mailID);

    public void LookIntoMail(long mail) => Request(PacketCommandID.PCCOMMAND_CG_LOOK_INTO_MAIL_PAR1, mail);

    /// <summary>
    /// The four numbers are sent in the order of the parameters; being all long, they can be
    /// swapped unnoticed.
    /// </summary>
    public void SendRequestMoveAttatchedData(long mailID, long type, long dataID, long column) =>
        Request(PacketCommandID.PCCOMMAND_CG_REQUEST_MOVE_ATTATCHED_DATA_PAR3, mailID, type, dataID, column);

    /// <summary>Sends a letter, as its window has encoded it.</summary>
    public void SendMail(ReadOnlySpan<byte> mail) => RequestWithData(new(PacketCommandID.PCCOMMAND_CG_SEND_MAIL_BIN), mail);

    public void RequestDeleteMail(long mailID) => Request(PacketCommandID.PCCOMMAND_CG_DELETE_MAIL_PAR1, mailID);

    /// <summary>
    /// The type is passed on unchecked, so its meaning is up to the server.
    /// </summary>
    public void RequestDeleteAllMaill(long deleteType) => Request(PacketCommandID.PCCOMMAND_CG_DELETE_MAILALL_PAR1, deleteType);

    /// <summary>
    /// This and the next three methods differ only in the command; each sends just the mission's
    /// ID.
    /// </summary>
    public void ReqAcceptQuest(long questID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1, questID);

    public void ReqCompleteQuest(long questID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1, questID);

    public void ReqFinishQuest(long questID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1, questID);

    public void ReqDeleteQuestIng(long questID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_DELETE_QUEST_PAR1, questID);

    public void ReqAchievePageUnlock() => Request(PacketCommandID.PCCOMMAND_CG_REQ_ACHIEVE_PAGE_UNLOCK_PAR0);
}
