namespace Larkon.Client;

/// <summary>What identifies a click: the control's name, and the key of the thing that the control is bound to.</summary>
public readonly record struct Wish(string Control, long Key);

/// <summary>
/// The requests of each click, until the server has handled them. Meanwhile its button shows an hourglass, and the same click is ignored if it has
/// requested a change, and not only data.
/// After each click's requests the client requests the time. They are done when the time has arrived. A change also needs any other packet, because
/// some servers send the time before their answer.
/// </summary>
public sealed class UnderWay : IAccountState
{
    /// <summary>Seconds before a button shows the hourglass. Most answers arrive sooner, and buttons would flicker.</summary>
    const double HourglassDelay = 0.25;

    /// <summary>Seconds for which a button stays blocked after it has cost gold without a question, so that repeated clicks don't cost more.</summary>
    const double BlockSecondsAfterGold = 0.5;

    /// <summary>
    /// Seconds from the first packet until requests count as done although the time or the answer is missing. Some servers never send the time, and some
    /// requests have no answer.
    /// </summary>
    const double MaxGapSeconds = 3;

    /// <summary>
    /// The same while the time may still arrive, because the server answers pings: the connection may be slow, or have stalled. If the server doesn't answer
    /// them, it limits the whole wait instead, because the first packet may never come.
    /// </summary>
    const double MaxSilenceSeconds = 10;

    /// <summary>Seconds for which an answer may still arrive after the time.</summary>
    const double MaxAnswerSeconds = 10;

    /// <summary>An entry for each request for the time, oldest first, with the click's requests before it.</summary>
    readonly List<ClickRequests> pending = [];

    /// <summary>The last requests that are done and have a view.</summary>
    ClickRequests? latest;

    /// <summary>The requests of the click whose method is running; null if none is.</summary>
    ClickRequests? current;

    public static UnderWay Instance => Singleton<UnderWay>.Instance;

    /// <summary>The click whose method is running. Questions raised by the method belong to it.</summary>
    public Wish? Present => current?.Wish;

    /// <summary>Whether the server has sent the time since the map was opened. Some servers send it only at the login, or never.</summary>
    public bool AnswersPings { get; private set; }

    /// <summary>
    /// What the player looked at when requesting what the server answers now; null without a request. If the server doesn't answer pings, nothing shows
    /// which requests it has answered, so the latest ones count.
    /// </summary>
    public object? ViewOfAsker =>
        (AnswersPings ? Oldest : pending.FindLast(static requests => requests is { IsDone: false, View: not null }))?.View;

    /// <summary>
    /// What the player looked at in the latest requests that are done; null after a while. Other servers than ours may send the time before the answer.
    /// </summary>
    public object? ViewOfLatest => latest is { Age: < MaxAnswerSeconds } ? latest.View : null;

    /// <summary>Whether packets of the server are being handled now.</summary>
    internal bool IsReading { get; set; }

    /// <summary>The oldest requests for which the server hasn't sent the time yet.</summary>
    ClickRequests? Oldest => pending.Find(static requests => requests is { HasTime: false, IsDone: false });

    static double Now => Game.Current.Time.Real;

    static long Gold => CSPlayer.Instance.MyMoney;

    /// <summary>Whether a click is ignored, because the same one has requested a change that isn't done yet.</summary>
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
        var outer = current;
        var requests = current = new ClickRequests(wish, isAgreed);
        try
        {
            act();
            return requests.IsChange;
        }
        finally
        {
            current = outer;
            if (requests.HasAny)
            {
                requests.View = view?.Invoke();
                Send(requests);
            }
        }
    }

    /// <summary>Waits until the server has handled all earlier requests, for tasks that send one after the other.</summary>
    public Wait UntilDone()
    {
        var requests = new ClickRequests { IsChange = true };
        Send(requests);
        return Wait.Until(() => requests.IsDone);
    }

    /// <summary>Called for each command that is sent.</summary>
    internal void Note(int command)
    {
        var isQuestion = MereQuestions.Contain(command);
        // Every request for the time gets an entry, whoever sends it, because the server answers each of them.
        if (command == PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER)
            pending.Add(new ClickRequests());
        else if (current != null)
            (current.HasAny, current.IsChange) = (true, current.IsChange || !isQuestion);
        // The handler of an answer may request more data. It counts for the player's first request, with what he looked at then.
        else if (isQuestion && IsReading && ViewOfAsker is { } view)
            Send(new ClickRequests { View = view });
    }

    /// <summary>Called after each packet of the server.</summary>
    internal void Hear(Packet packet)
    {
        var isTime = packet.Kind == PacketHeader.HEADER_BINARYDATA_PACKET && packet.Param.commandID == PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN;
        // The client requests the time as soon as the map is open. On a slow connection that request may no longer be pending.
        AnswersPings |= isTime && CSPlayer.Instance.IsDBDataDownLoaded;
        if (isTime && Oldest is { } oldest)
        {
            oldest.HasTime = true;
            if (oldest.View != null)
                latest = oldest;
        }
        foreach (var requests in pending)
            requests.Hear(isTime);
        pending.RemoveAll(static requests => requests.IsDone && !requests.IsBlocking);
    }

    /// <summary>Called when the connection is lost: no more answers will arrive.</summary>
    internal void Forget()
    {
        pending.ForEach(static requests => requests.End());
        pending.Clear();
        latest = null;
    }

    /// <summary>Requests the time. Until a character has been chosen, the server doesn't send it, and the requests count as done.</summary>
    void Send(ClickRequests requests)
    {
        if (CSPlayer.Instance.AID != 0 && CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER))
            pending[^1] = requests; // in place of the empty entry that Note has just added
        else
            requests.End();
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
    sealed class ClickRequests(Wish? wish = null, bool isAgreed = false)
    {
        readonly double since = Now;
        readonly long goldBefore = Gold;
        double? heardAt;
        double? doneAt;
        bool hasAnswer;
        bool isExpensive;

        public Wish? Wish => wish;

        /// <summary>What the player looked at.</summary>
        public object? View { get; set; }

        public bool HasAny { get; set; }

        /// <summary>Whether they change anything, so that the same click is ignored meanwhile.</summary>
        public bool IsChange { get; set; }

        /// <summary>Whether the server has sent the time that was requested after them.</summary>
        public bool HasTime { get; set; }

        public double Age => Now - since;

        /// <summary>Whether the server has handled them. While it may not have done so, a second click could pay twice.</summary>
        public bool IsDone => doneAt != null
            || Now >= heardAt + (HasTime || !Instance.AnswersPings ? MaxGapSeconds : MaxSilenceSeconds)
            || (Age >= MaxSilenceSeconds && !Instance.AnswersPings);

        public bool IsBlocking => IsChange && (!IsDone || (isExpensive && Now < doneAt + BlockSecondsAfterGold));

        public bool IsVisible => IsDone ? isExpensive && IsBlocking : Age >= HourglassDelay;

        /// <summary>Called after each packet of the server.</summary>
        public void Hear(bool isTime)
        {
            heardAt ??= Now;
            hasAnswer |= !isTime;
            if (doneAt is null && ((HasTime && (hasAnswer || !IsChange)) || IsDone))
                End();
        }

        public void End() => (doneAt, isExpensive) = (Now, !isAgreed && Gold < goldBefore);
    }
}
