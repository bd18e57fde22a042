using System.Collections.Immutable;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A kind of record: the var that tells one record from another, and every value that a record can have.</summary>
sealed class RecordKind(long key, long family)
{
    public static readonly RecordKind Globals = new(ENUMLIST._FIN_GLOBAL_START, ENUMLIST._FIN_GLOBAL_START);
    public static readonly RecordKind GlobalValues = new(ENUMLIST._FIN_GLOVAR_START, ENUMLIST._FIN_GLOVAR_START);
    public static readonly RecordKind Lord = new(ENUMLIST._FIN_PC_ID, ENUMLIST._FIN_PC_START);
    public static readonly RecordKind Nation = new(ENUMLIST._FIN_NAT_ID, ENUMLIST._FIN_NAT_START);
    public static readonly RecordKind Commander = new(ENUMLIST._FIN_CMD_ID, ENUMLIST._FIN_CMD_START);
    public static readonly RecordKind TroopPosition = new(ENUMLIST._FIN_TROOPS_POS_ID, ENUMLIST._FIN_TROOPS_START);
    public static readonly RecordKind Item = new(ENUMLIST._FIN_ITEM_ID, ENUMLIST._FIN_ITEM_START);
    public static readonly RecordKind Halidom = new(ENUMLIST._FIN_HALIDOM_ID, ENUMLIST._FIN_HALIDOM_START);
    public static readonly RecordKind Formation = new(ENUMLIST._FIN_POS_UNIQID, ENUMLIST._FIN_POS_START);
    public static readonly RecordKind Building = new(ENUMLIST._FIN_PC_BLD_ID, ENUMLIST._FIN_PC_BLD_START);
    public static readonly RecordKind TimeLine = new(ENUMLIST._FIN_COMMAND_ID, ENUMLIST._FIN_COMMAND_START);
    public static readonly RecordKind Quest = new(ENUMLIST._FIN_QUESTING_ID, ENUMLIST._FIN_QUESTING_START);
    public static readonly RecordKind FinishedQuest = new(ENUMLIST._FIN_QUESTCOM_ID, ENUMLIST._FIN_QUESTCOM_START);
    public static readonly RecordKind Buff = new(ENUMLIST._FIN_PBUF_ID, ENUMLIST._FIN_PBUF_START);
    public static readonly RecordKind Reputation = new(ENUMLIST._FIN_REPUTE_ID, ENUMLIST._FIN_REPUTE_START);

    public long Key { get; } = key;

    public ImmutableArray<long> Vars { get; } = GameVars.Family(family);
}
