namespace Larkon.Shared;

/// <summary>The kinds of letters. In those from the game, title and text are ids of messages.</summary>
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
    /// <summary>Whether the game has written the letter.</summary>
    public static bool IsFromGame(this MailType type) =>
        type is MailType.MailTYPE_System or >= MailType.MailTYPE_SystemBattle and <= MailType.MailTYPE_System2;
}
