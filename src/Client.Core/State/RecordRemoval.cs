/*
 * Carries out the server's delete commands on the player's records. A handler removes the record
 * and usually hands the outcome to Tell, which reports the deletion to CSObserverProcess if
 * something was really removed and the player's data has been downloaded. Reputation and QuestCom
 * remove without a report.
 */
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Removes records when the game server says so.</summary>
static class RecordRemoval
{
    static PlayerInfoManager Own => CSPlayer.Instance.GetPlayerInfo(0);

    static Nation? Nation => CSPlayer.Instance.MyNation;

    [OnCommand(PCCOMMAND_GC_DELETE_COMMANDER_PAR2)]
    static void Commander(long nation, long id) => Tell(Own.GetNation(nation)?.Commanders.Remove(id), _FIN_CMD_ID, id, nation: nation);

    [OnCommand(PCCOMMAND_GC_REQ_DELETEITEM_ONLIST_PAR2)]
    static void Item(long id, long index) => Tell(Nation?.DeleteItem(id, index), _FIN_ITEM_ID, id, index);

    /// <summary>
    /// The item is found by its row id among the gear of this commander, whose id goes into the
    /// report as well.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_REQ_DELETEITEM_ONEQUIPLIST_PAR2)]
    static void WornItem(long commander, long id) =>
        Tell(Own.GetCommander(commander)?.DeleteItem(id), _FIN_ITEM_ID, id, commander: commander);

    [OnCommand(PCCOMMAND_GC_DELETED_PLAYERBUF_PAR1)]
    static void Buff(long id)
    {
        // A missing nation gives null and an unknown buff gives false; both end here.
        if (Nation?.PlayerBufs.Remove(id) != true)
            return;
        // The type comes from the id alone, so it can still be read after the removal. The stipend
        // is reset before observers are told.
        if (Client.Nation.TypeOf(id) == BuffType.BuffType_Offece)
            CSStipendInfo.Instance.UpdateStipendByBuffID(id, isReset: true);
        Tell(true, _FIN_PBUF_ID, id);
    }

    [OnCommand(PCCOMMAND_GC_INIT_GWARBUF_PAR1)]
    static void BuffsOfGuildWar(long account)
    {
        // The account may be another player's. His buffs are cleared too, but only the player's
        // own are reported, with key 0 instead of a single buff's id.
        CSPlayer.Instance.GetPlayerInfo(account).MyNation?.InitGWarBufList();
        Tell(CSPlayer.Instance.IsMe(account), _FIN_PBUF_ID, 0);
    }

    [OnCommand(PCCOMMAND_GC_DELETE_HALIITEM_PAR1)]
    static void Halidom(long id) => Tell(Nation?.Halidoms.Remove(id), _FIN_HALIDOM_ID, id);

    [OnCommand(PCCOMMAND_GC_DELETE_REPUTE_PAR1)]
    static void Reputation(long id) => Nation?.Reputations.Remove(id);

    [OnCommand(PCCOMMAND_GC_REQ_DELETE_INGQUEST_PAR1)]
    static void QuestIng(long id) => Tell(Nation?.QuestIngs.Remove(id), _FIN_QUESTING_ID, id);

    [OnCommand(PCCOMMAND_GC_REQ_DEL_COMQUEST_PAR1)]
    static void QuestCom(long id) => Nation?.QuestComs.Remove(id);

    static void Tell(bool? isGone, long kind, long key, long index = 0, long commander = 0, long nation = GlobalVar.CONST_PLAYERNATIONID)
    {
        // Null means that the nation or commander wasn't found, and counts as nothing removed.
        if (isGone == true && CSPlayer.Instance.IsDBDataDownLoaded)
            CSObserverProcess.Instance.RecordChanged(kind, nation, key, ListDataUpdateType.DELETE, index, commander);
    }
}
