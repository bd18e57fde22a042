using System.Collections.Immutable;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// A kind of record: the var that identifies it on clients, all its vars, and the command that deletes one, if the protocol has such a command. Clients are
/// told of the kinds in the order in which they are declared here.
/// </summary>
sealed class RecordKind
{
    public static readonly RecordKind Globals = new(_FIN_GLOBAL_START, _FIN_GLOBAL_START);
    public static readonly RecordKind GlobalValues = new(_FIN_GLOVAR_START, _FIN_GLOVAR_START);
    public static readonly RecordKind Country = new(_FIN_COUNTRY_ID, _FIN_COUNTRY_START);
    public static readonly RecordKind Lord = new(_FIN_PC_ID, _FIN_PC_START);
    public static readonly RecordKind Nation = new(_FIN_NAT_ID, _FIN_NAT_START);
    public static readonly RecordKind TroopPosition = new(_FIN_TROOPS_POS_ID, _FIN_TROOPS_START);
    public static readonly RecordKind Building = new(_FIN_PC_BLD_ID, _FIN_PC_BLD_START);
    public static readonly RecordKind Commander = new(_FIN_CMD_ID, _FIN_CMD_START)
    {
        Removal = (at, commander) => new PlainCommand(PCCOMMAND_GC_DELETE_COMMANDER_PAR2, at.Value, commander[_FIN_CMD_ID]),
    };
    public static readonly RecordKind Item = new(_FIN_ITEM_ID, _FIN_ITEM_START)
    {
        Id = _FIN_ITEM_EID,
        Always = [_FIN_ITEM_INDEX, _FIN_ITEM_EID],
        Removal = (at, item) => at.Var == _FIN_CMD_ID
            ? new PlainCommand(PCCOMMAND_GC_REQ_DELETEITEM_ONEQUIPLIST_PAR2, at.Value, item[_FIN_ITEM_ID])
            : new PlainCommand(PCCOMMAND_GC_REQ_DELETEITEM_ONLIST_PAR2, item[_FIN_ITEM_ID], item[_FIN_ITEM_INDEX]),
    };
    public static readonly RecordKind Formation = new(_FIN_POS_UNIQID, _FIN_POS_START);
    public static readonly RecordKind TimeLine = new(_FIN_COMMAND_ID, _FIN_COMMAND_START);
    public static readonly RecordKind Quest = new(_FIN_QUESTING_ID, _FIN_QUESTING_START)
    {
        Removal = (_, quest) => new PlainCommand(PCCOMMAND_GC_REQ_DELETE_INGQUEST_PAR1, quest[_FIN_QUESTING_ID]),
    };
    public static readonly RecordKind FinishedQuest = new(_FIN_QUESTCOM_ID, _FIN_QUESTCOM_START)
    {
        Removal = (_, quest) => new PlainCommand(PCCOMMAND_GC_REQ_DEL_COMQUEST_PAR1, quest[_FIN_QUESTCOM_ID]),
    };
    public static readonly RecordKind Buff = new(_FIN_PBUF_ID, _FIN_PBUF_START)
    {
        Removal = (_, buff) => new PlainCommand(PCCOMMAND_GC_DELETED_PLAYERBUF_PAR1, buff[_FIN_PBUF_ID]),
    };
    public static readonly RecordKind Halidom = new(_FIN_HALIDOM_ID, _FIN_HALIDOM_START)
    {
        Removal = (_, halidom) => new PlainCommand(PCCOMMAND_GC_DELETE_HALIITEM_PAR1, halidom[_FIN_HALIDOM_ID]),
    };
    public static readonly RecordKind Reputation = new(_FIN_REPUTE_ID, _FIN_REPUTE_START)
    {
        Removal = (_, reputation) => new PlainCommand(PCCOMMAND_GC_DELETE_REPUTE_PAR1, reputation[_FIN_REPUTE_ID]),
    };
    public static readonly RecordKind Battle = new(_FIN_BTL_ID, _FIN_BTL_START);

    public static readonly RecordKind Guild = new(_FIN_GLD_ID, _FIN_GLD_START);
    public static readonly RecordKind GuildMember = new(_FIN_GMEM_AID, _FIN_GMEM_START)
    {
        Removal = (_, member) => new PlainCommand(PCCOMMAND_GC_WITHDRAW_GUILD_PAR1, member[_FIN_GMEM_AID]),
    };
    public static readonly RecordKind GuildSkill = new(_FIN_GBLD_ID, _FIN_GBLD_START)
    {
        Removal = (_, skill) => new PlainCommand(PCCOMMAND_GC_DELETED_GUILDSKILL_PAR1, skill[_FIN_GBLD_ID]),
    };
    public static readonly RecordKind HouseBuilding = new(_FIN_GCBLD_ID, _FIN_GCBLD_START);

    public static readonly RecordKind Dungeon = new(_FIN_DUN_ID, _FIN_DUN_START);
    public static readonly RecordKind DungeonTeam = new(_FIN_DUN_TEAM_ID, _FIN_DUN_TEAM_START);
    public static readonly RecordKind DungeonTroop = new(_FIN_TROOPOBJ_ID, _FIN_TROOPOBJ_START);

    /// <summary>Records whose kind isn't known yet.</summary>
    public static readonly RecordKind Loose = new(0, 0) { Vars = [] };

    static int kinds;

    public RecordKind(long key, long family)
    {
        Key = Id = key;
        Vars = GameVars.Family(family);
        Order = kinds++;
    }

    public int Order { get; }

    public long Key { get; }

    /// <summary>The var with the id that the realm uses, if clients need another one.</summary>
    public long Id { get; init; }

    public ImmutableArray<long> Vars { get; private init; }

    /// <summary>Vars that are sent with every change, because clients find the record by them.</summary>
    public ImmutableArray<long> Always { get; init; } = [];

    /// <summary>Returns the command that deletes a record, from the pair under which clients store it; null if the protocol has none.</summary>
    public Func<VarDataPair, Record, PlainCommand>? Removal { get; init; }
}
