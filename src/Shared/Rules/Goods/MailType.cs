namespace Larkon.Shared;

/// <summary>What kind of letter somebody reads. All but the lords' own have the ids of messages as their texts.</summary>
public enum MailType
{
    MailTYPE_System,
    MailTYPE_User,
    MailTYPE_Return,
    MailTYPE_Total,
    MailTYPE_SystemBattle,
    MailTYPE_SystemAutoBattleReturn_sce,
    MailTYPE_SystemAutoBattleReturn_exp,
    MailTYPE_SystemAutoBattleReturn_pdun,
    MailTYPE_SystemPDunReward,
    MailTYPE_SystemCompeteReward,
    MailTYPE_System2,
}

public static class MailTypes
{
    /// <summary>Whether the game has written it: then its words are those of messages.</summary>
    public static bool IsFromGame(this MailType type) =>
        type is MailType.MailTYPE_System or >= MailType.MailTYPE_SystemBattle and <= MailType.MailTYPE_System2;
}
