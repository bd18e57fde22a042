namespace Larkon.Client;

/// <summary>What identifies a click: the control's name, and the key of the thing that the control is bound to.</summary>
public readonly record struct Wish(string Control, long Key);

/// <summary>
/// The requests of each click, until the server has handled them. Meanwhile its button shows an hourglass, and the same click is ignored if it has
/// requested a change, and not only data.
/// The server answers in order: the client requests the time after each click's requests, and when the time arrives, they are done.
/// </summary>
public sealed class UnderWay : IAccountState
{
    /// <summary>Seconds after which a request without an answer no longer blocks its button.</summary>
    const double MaxBlockSeconds = 60;

    /// <summary>Seconds before a button shows the hourglass. Most answers arrive sooner, and buttons would flicker.</summary>
    const double HourglassDelay = 0.25;

    /// <summary>Seconds for which a button stays blocked after it has cost gold without a question, so that repeated clicks don't cost more.</summary>
    const double BlockSecondsAfterGold = 0.5;

    /// <summary>Seconds after which a request for the time counts as ignored, for example during the login. Otherwise each later answer would count for the one before.</summary>
    const double MaxAnswerSeconds = 10;

    readonly List<ClickRequests> pending = [];
    long timeRequests;
    long timeAnswers;
    double waitingSince;
    bool isHandlingClick;
    bool requestsData;
    bool requestsChange;

    public static UnderWay Instance => Singleton<UnderWay>.Instance;

    /// <summary>The click whose method is running. Questions raised by the method belong to it.</summary>
    public Wish? Present { get; private set; }

    /// <summary>What the player looked at when requesting what the server answers now; null without a request.</summary>
    public object? ViewOfAsker => pending.Find(static requests => !requests.IsDone)?.View;

    /// <summary>Whether packets of the server are being handled now.</summary>
    internal bool IsReading { get; set; }

    static double Now => Game.Current.Time.Real;

    static long Gold => CSPlayer.Instance.MyMoney;

    public bool Has(Wish wish) => Any(wish, static requests => requests.IsBlocking);

    /// <summary>Whether a button shows that its request is under way. If it has only requested data, it can still be clicked.</summary>
    public bool IsSeen(Wish wish) => Any(wish, static requests => requests.IsVisible);

    /// <summary>Runs the method of a click. Its requests are under way from then on.</summary>
    /// <param name="wish">Null if every click or drag counts, however fast.</param>
    /// <param name="view">Returns what the player looks at.</param>
    /// <param name="isAgreed">Whether the click was the answer to a question.</param>
    /// <returns>Whether the method has requested a change, and not only data.</returns>
    public bool Do(Wish? wish, Action act, Func<object?>? view = null, bool isAgreed = false)
    {
        var before = (Present, isHandlingClick, requestsData, requestsChange);
        (Present, isHandlingClick, requestsData, requestsChange) = (wish, true, false, false);
        try
        {
            act();
            return requestsChange;
        }
        finally
        {
            if (requestsData || requestsChange)
                Send(new ClickRequests(wish, view?.Invoke(), requestsChange, isAgreed));
            (Present, isHandlingClick, requestsData, requestsChange) = before;
        }
    }

    /// <summary>Waits until the server has handled all earlier requests, for tasks that send one after the other.</summary>
    public Wait UntilDone()
    {
        var requests = new ClickRequests(null, null);
        Send(requests);
        return Wait.Until(() => requests.IsDone);
    }

    /// <summary>Called for each command that is sent.</summary>
    internal void Note(int command)
    {
        if (command == PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER)
        {
            if (timeRequests == timeAnswers || Now > waitingSince + MaxAnswerSeconds)
                (timeAnswers, waitingSince) = (timeRequests, Now);
            timeRequests++;
            return;
        }
        var isQuestion = MereQuestions.Contain(command);
        requestsData |= isQuestion;
        requestsChange |= !isQuestion;
        // The handler of an answer may request more data. It counts for the player's first request, with what he looked at then.
        if (isQuestion && IsReading && !isHandlingClick && ViewOfAsker is { } view)
            Send(new ClickRequests(null, view));
    }

    /// <summary>Called when the connection is lost: no more answers will arrive.</summary>
    internal void Forget()
    {
        pending.ForEach(static requests => requests.End());
        pending.Clear();
        timeAnswers = timeRequests;
    }

    /// <summary>Called when the server has sent the time. It may do so without a request, which must not count for a later one.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN)]
    void TimeTold(Packet packet)
    {
        (timeAnswers, waitingSince) = (Math.Min(timeAnswers + 1, timeRequests), Now);
        foreach (var requests in pending)
        {
            if (!requests.IsDone && requests.Number <= timeAnswers)
                requests.End();
        }
        pending.RemoveAll(static requests => requests.IsDone && !requests.IsBlocking);
    }

    /// <summary>Requests the time. Until a character has been chosen, the server doesn't send it, and the requests count as done.</summary>
    void Send(ClickRequests requests)
    {
        if (CSPlayer.Instance.AID == 0 || !CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER))
            requests.End();
        requests.Number = timeRequests;
        pending.Add(requests);
    }

    bool Any(Wish wish, Func<ClickRequests, bool> isMeant)
    {
        foreach (var requests in pending)
        {
            if (requests.Wish == wish && isMeant(requests))
                return true;
        }
        return false;
    }

    /// <summary>The requests of one click.</summary>
    /// <param name="view">What the player looked at.</param>
    /// <param name="isChange">Whether they change anything, so that the same click is ignored meanwhile.</param>
    sealed class ClickRequests(Wish? wish, object? view, bool isChange = false, bool isAgreed = false)
    {
        readonly double since = Now;
        readonly long goldBefore = Gold;
        double? doneAt;
        bool isExpensive;

        public Wish? Wish => wish;

        public object? View => view;

        /// <summary>The number of the request for the time that follows, counted from the beginning of the connection.</summary>
        public long Number { get; set; }

        public bool IsDone => doneAt != null;

        public bool IsBlocking => isChange && Now < (doneAt is { } done ? (isExpensive ? done + BlockSecondsAfterGold : done) : since + MaxBlockSeconds);

        public bool IsVisible => IsDone ? isExpensive && IsBlocking : Now >= since + HourglassDelay && Now < since + MaxBlockSeconds;

        public void End() => (doneAt, isExpensive) = (Now, !isAgreed && Gold < goldBefore);
    }
}
