/*
 * Builds the texts that describe a letter from its id. Each method looks the letter up in
 * CSMailManager and gives an empty text, or 0 days, if it isn't there. Text from players goes
 * through ControlContent.Typed, while letters from the game take a message from MsgSystem, and
 * WordsOf adds the letter's numbers to it.
 */
using Larkon.Client;
using static Larkon.Shared.MailType;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The texts of a letter. Those from the game name messages, those from players are shown as they were typed.</summary>
static class LetterWords
{
    /// <summary>The report of an attack that counts soldiers, not points.</summary>
    const string AttackOnSoldiers = "MSYSM_AFCon";

    /// <summary>
    /// If no message belongs to the title of a game letter, the title itself is used.
    /// </summary>
    public static ControlContent TitleOf(long id) => CSMailManager.Instance.GetMailBasicInfo(id) switch
    {
        null => "",
        { IsFromGame: true } mail => StringManager.GetDeleteString('{', '}', MsgSystem.TextOf(mail.GMB_Title) ?? mail.GMB_Title),
        var mail => ControlContent.Typed(mail.GMB_Title),
    };

    /// <summary>
    /// The arm for game masters must come before the one for other senders, which matches them too
    /// and would show their name. Letters without a sender's account reach the last arm.
    /// </summary>
    public static ControlContent SenderOf(long id) => CSMailManager.Instance.GetMailBasicInfo(id) switch
    {
        null => "",
        { GMB_SrcAID: > 0 and var sender } when Player.GetPlayerInfo(sender).IsGameMaster => Text(3900020),
        { GMB_SrcAID: > 0 and var sender } => ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(sender)),
        _ => Text(5557952),
    };

    /// <summary>The number of days until a letter without enclosures is deleted.</summary>
    public static long GetDeadline(long id) => CSMailManager.Instance.GetMailBasicInfo(id) is { } mail
        ? TimeLeft.Days(mail.GMB_GetTime.AddDays(GameConstants.CONST_MAIL_DAELINE) - Player.CurSyncTime)
        : 0;

    public static ControlContent WordsOf(long id)
    {
        if (CSMailManager.Instance.GetMailBasicInfo(id) is not { } mail)
            return "";
        if (!mail.IsFromGame)
            return ControlContent.Typed(mail.GMB_Contents);
        var (first, second, third) = (mail.GMB_Par1, mail.GMB_Par2, mail.GMB_Par3);
        // The type decides what the three numbers mean, and the last arm ignores them. The report
        // on soldiers must stand before the general battle arm, which would also match it. For
        // MailTYPE_SystemAutoBattleReturn_exp with a first number of 50, the result is the message
        // and a second line ending in 50.
        string?[] lines = mail.GMB_Type switch
        {
            MailTYPE_SystemBattle when mail.GMB_Contents == AttackOnSoldiers => [Said(first), Text(3900130) + Amount(third)],
            MailTYPE_SystemBattle => [Said(first, second), $"{Text(3901032)}: {Amount(third)}"],
            MailTYPE_SystemAutoBattleReturn_sce => [Said(), $"{Text(3900643)}: {Amount(first)}",
                $"{Text(3900644)}: {Amount(second)}", $"{Text(3900645)}: {Amount(third)}"],
            MailTYPE_SystemAutoBattleReturn_exp => [Said(), $"{Text(3900644)}: {Amount(first)}"],
            MailTYPE_SystemAutoBattleReturn_pdun => [Said(), $"{DungeonCards.GetRetLableName((Dun_ReturnType)first)} {Text(3900514)}: {Amount(second)}"],
            MailTYPE_SystemPDunReward => [Said(), Text(3900669) + Amount(first) + Text(3900670),
                Text(142) + Amount(second) + Text(3900671) + Amount(third) + Text(3900672)],
            MailTYPE_SystemCompeteReward => [Said(), Text(3900673) + Amount(first), Text(3900674) + Amount(second) + Text(3900670)],
            MailTYPE_System2 => [Said(first, second, third)],
            _ => [Said()],
        };
        return string.Join('\n', lines);

        static string Amount(long amount) => CSUtils.GetString_Currency(amount);

        // Puts the numbers into the message named by the contents. If there is no such message,
        // the contents are shown as they are and the numbers are dropped.
        string? Said(params ReadOnlySpan<long> numbers) =>
            MsgSystem.TextOf(mail.GMB_Contents) is { } text ? StringManager.Instance.MakeString(text, numbers) : mail.GMB_Contents;
    }

    public static string DateOf(long id) =>
        CSMailManager.Instance.GetMailBasicInfo(id) is { } mail ? CSUtils.Write(mail.GMB_GetTime, "yyyy-MM-dd, HH:mm") : "";
}
