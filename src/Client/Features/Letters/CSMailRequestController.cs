using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Takes the enclosures out of all letters on a page, and can then delete the letters. If there is no room, they stay in the letter. Letters that the player
/// has not opened stay unread. Ends with the letter box.
/// </summary>
public sealed class CSMailRequestController : Behaviour
{
    public enum RequestType
    {
        _GetAll,

        /// <summary>Also deletes the letters, and continues with the next page.</summary>
        _GetAllDelete,
    }

    Routine? run;
    Action? afterwards;

    static CSMailManager Mails => CSMailManager.Instance;

    public void GetAllMailItem(RequestType type)
    {
        if (run?.IsRunning != true)
            run = Run(Empty(type == RequestType._GetAllDelete));
    }

    /// <summary>Does something that changes the list, after the present run has ended.</summary>
    public void WhenFree(Action action)
    {
        if (run?.IsRunning == true)
            afterwards += action;
        else
            action();
    }

    IEnumerable<Wait> Empty(bool throwsAway)
    {
        var taken = 0;
        try
        {
            do
            {
                foreach (var mail in Mails.GetMailBasicInfoList().Where(mail => throwsAway || mail.MayHaveEnclosures))
                {
                    if (!mail.IsHavingDetailInfo && Mails.CanLookInto)
                    {
                        CSGameConnector.Instance.LookIntoMail(mail.GMB_EID);
                        yield return Answer(() => mail.IsHavingDetailInfo || IsGone(mail));
                        Mails.CanLookInto = mail.IsHavingDetailInfo || IsGone(mail);
                    }
                    // The usual request marks the letter as read.
                    if (!mail.IsHavingDetailInfo)
                    {
                        CSGameConnector.Instance.RequestDetailInfoOfMail(mail.GMB_EID);
                        yield return Answer(() => mail.IsHavingDetailInfo || IsGone(mail));
                    }
                    if (!mail.IsHavingDetailInfo || (!mail.SetRequestGetMailGoods() && throwsAway))
                        yield break;
                    var wanted = mail.MoveRequestCount;
                    mail.RequestGetMailGoodsAll();
                    // After each enclosure the next one is requested automatically. If the server has refused one, the number no longer falls.
                    for (var before = int.MaxValue; mail.MoveRequestCount is > 0 and var left && left < before; before = left)
                        yield return Answer(() => mail.MoveRequestCount < left);
                    taken += wanted - mail.MoveRequestCount;
                    if (mail.MoveRequestCount > 0)
                        yield break;
                    if (!throwsAway)
                        continue;
                    if (!mail.CheckDeletable())
                        yield break;
                    CSGameConnector.Instance.RequestDeleteMail(mail.GMB_EID);
                    yield return Answer(() => IsGone(mail));
                    if (!IsGone(mail))
                        yield break;
                }
            }
            while (throwsAway && Mails.GetTotalMailCount > 0);
        }
        finally
        {
            if (taken > 0)
                MsgSystem.OnMsg("CHATLOG_Letters_Emptied", taken);
            if (throwsAway)
                GUIManager.Instance.DeleteGUIObject(LetterWindow.Path);
            var next = afterwards;
            afterwards = null;
            next?.Invoke();
        }
    }

    /// <summary>
    /// Waits for an answer of the server, at most three seconds. <see cref="UnderWay.UntilDone"/> would end too early where the server takes longer
    /// for letters than for the requests after them.
    /// </summary>
    static Wait Answer(Func<bool> hasArrived)
    {
        const double longestWait = 3;
        var end = Game.Current.Time.Real + longestWait;
        return Wait.Until(() => hasArrived() || Game.Current.Time.Real >= end);
    }

    static bool IsGone(MailBasic_INFO mail) => Mails.GetMailBasicInfo(mail.GMB_EID) is null;
}
