using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>A way to change a commander at random: its button, the question, the price and the request.</summary>
/// <param name="Goods">Converts the price to what is paid.</param>
/// <param name="Purse">What the player can pay with; null for tickets, which only the server counts. Other servers than ours may use other items.</param>
/// <param name="Refusal">The id of the message for players who can't pay.</param>
sealed record Lot(
    string Button, string Question, int Command, long Kind, Func<Commander, long> Price, Func<long, Goods> Goods, Func<long>? Purse,
    string Refusal = "NSYS_NOMONEY_GOLD")
{
    public string Text(long commander) =>
        Player.GetCommander(commander) is { } found ? CSUtils.GetString_Currency(Price(found)) : GUIManager.Text(3900516) ?? "";
}

/// <summary>All ways to change a commander.</summary>
static class Lots
{
    static CSCMDBasicInfo Prices => CSCMDBasicInfo.Instance;

    static Goods InVouchers(long count) => Goods.Of(_FIN_PC_SILVERCHECK, count);

    static Goods InTickets(long count) => Goods.Thing(CommanderRules.TicketForTroops, count);

    static Goods InCertificates(long count) => Goods.Thing(CommanderRules.CertificateForValues, count);

    public static readonly List<Lot> All =
    [
        new("5589_BTN_ResetMosGold", "NSYS_INIT_CMDMOS", PCCOMMAND_CG_REQ_INIT_MOS_PAR2, 0,
            one => Player.GetReqGoldOfInitCMDMOS(one.CMDID), Goods.Gold, () => Player.MyMoney),
        new("5589_BTN_ResetMosItem", "NSYS_INIT_CMDMOS_USETICKET", PCCOMMAND_CG_REQ_INIT_MOS_PAR2,
            1, one => Prices.GetReqTicketOfInitCMDMOS(one.Grade), InTickets, null),
        new("5589_BTN_InitCmdSkill_01", "NSYS_CHANGE_GOLD_CMDSKILL", PCCOMMAND_CG_REQ_INIT_CMDSKILL_ONLYVALUE_PAR2, 0,
            one => Player.GetReqGoldOfInitCMDSkill(one.CMDID), Goods.Gold, () => Player.Amount(_FIN_PC_GOLD), "NSYS_USEDGOLDONLY_WARNING"),
        new("5589_BTN_InitCmdSkill_02", "NSYS_CHANGE_CMDSKILL", PCCOMMAND_CG_REQ_INIT_CMDSKILL_ONLYVALUE_PAR2, 1,
            one => Player.GetReqSilverCheckOfInitCMDSkill(one.CMDID), InVouchers,
            () => Player.Amount(_FIN_PC_SILVERCHECK), "NSYS_NO_VOUCHERS"),
        new("5589_BTN_InitCmdStat", "NSYS_INIT_CMDSTAT_USETICKET", PCCOMMAND_CG_REQ_CHANGE_CMDSTATUS_PAR2, 0,
            one => Prices.GetReqItemCountOfChangeStatus(one.Grade), InCertificates, null),
        new("5589_BTN_InitSPCmdStat", "NSYS_INIT_CMDSTAT_USETICKET2", PCCOMMAND_CG_REQ_CHANGE_CMDSTATUS_PAR2, 0,
            one => Prices.GetReqItemCountOfChangeStatus(one.Grade), InCertificates, null),
    ];

    /// <param name="payment">0 for gold; any other number means the second way to pay.</param>
    public static Lot Find(int command, long payment) => All.Find(lot => lot.Command == command && lot.Kind == (payment == 0 ? 0 : 1))!;

    public static Lot Find(string button) => All.Find(lot => lot.Button == button)!;
}
