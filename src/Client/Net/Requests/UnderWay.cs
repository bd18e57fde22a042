namespace Larkon.Client;

/// <summary>What identifies a click: the control's name, and the key of the thing that the control is bound to.</summary>
public readonly record struct Wish(string Control, long Key);

/// <summary>
/// The requests that each click has caused, until the server has dealt with them. A click on the same control for the same thing is ignored until then,
/// and the button shows an hourglass. A server answers in the order in which it was asked, so the client asks for the time after the requests of each
/// click: when the time arrives, the requests are done.
/// </summary>
public sealed class UnderWay : IAccountState
{
    /// <summary>Seconds after which a request without an answer no longer blocks its button.</summary>
    const double Longest = 60;

    /// <summary>Seconds before a button shows that it waits. Most answers come sooner, and buttons would flicker.</summary>
    const double UnseenSeconds = 0.25;

    /// <summary>Seconds for which a button rests after it has taken gold without a question, so that nobody spends more by hammering on it.</summary>
    const double RestAfterGold = 0.5;

    readonly List<Errand> errands = [];
    long timesAsked;
    long timesTold;
    bool isActing;
    bool asksForNews;
    bool takes;

    public static UnderWay Instance => Singleton<UnderWay>.Instance;

    /// <summary>The click whose method runs now. Questions that the method raises belong to it.</summary>
    public Wish? Present { get; private set; }

    /// <summary>What the player looked at when he asked for what the server answers now. Null when he hasn't asked.</summary>
    public object? ViewOfAsker => errands.Find(static errand => !errand.IsDone)?.View;

    /// <summary>Whether packets of the server are being handled now.</summary>
    internal bool IsReading { get; set; }

    static double Now => Game.Current.Time.Real;

    static long Gold => CSPlayer.Instance.MyMoney;

    public bool Has(Wish wish) => Find(wish) != null;

    /// <summary>Whether the button of a request shows that it rests.</summary>
    public bool IsSeen(Wish wish) => Find(wish) is { IsVisible: true };

    /// <summary>Runs the method of a click. What it requests is under way from then on.</summary>
    /// <param name="wish">Null where each click or drag counts, however quickly they follow each other.</param>
    /// <param name="view">Returns what the player looks at.</param>
    /// <param name="isAgreed">The click was the answer to a question.</param>
    /// <returns>Whether something was requested that changes anything, and not only data.</returns>
    public bool Do(Wish? wish, Action act, Func<object?>? view = null, bool isAgreed = false)
    {
        var before = (Present, isActing, asksForNews, takes);
        (Present, isActing, asksForNews, takes) = (wish, true, false, false);
        try
        {
            act();
            return takes;
        }
        finally
        {
            if (asksForNews || takes)
                Send(new Errand(takes ? wish : null, view?.Invoke(), isAgreed));
            (Present, isActing, asksForNews, takes) = before;
        }
    }

    /// <summary>For tasks that send one request after the other: waits until the server has dealt with all earlier requests.</summary>
    public Wait UntilDone()
    {
        var errand = new Errand(null, null);
        Send(errand);
        return Wait.Until(() => errand.IsDone);
    }

    /// <summary>Hears of each command that is sent.</summary>
    internal void Note(int command)
    {
        if (command == PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER)
        {
            timesAsked++;
            return;
        }
        var isQuestion = MereQuestions.Contain(command);
        asksForNews |= isQuestion;
        takes |= !isQuestion;
        // A handler of an answer may ask for more. That belongs to the player's first request, and is judged by what he looked at then.
        if (isQuestion && IsReading && !isActing && ViewOfAsker is { } view)
            Send(new Errand(null, view));
    }

    /// <summary>The connection is lost, and all answers with it.</summary>
    internal void Forget()
    {
        errands.ForEach(static errand => errand.End());
        errands.Clear();
        timesTold = timesAsked;
    }

    /// <summary>A server may also tell the time unasked, which must not count for a later question.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN)]
    void TimeTold(Packet packet)
    {
        timesTold = Math.Min(timesTold + 1, timesAsked);
        foreach (var errand in errands)
        {
            if (!errand.IsDone && errand.Number <= timesTold)
                errand.End();
        }
        errands.RemoveAll(static errand => errand.IsDone && !errand.Rests);
    }

    /// <summary>Before a character has been chosen, servers don't tell the time.</summary>
    void Send(Errand errand)
    {
        if (CSPlayer.Instance.AID == 0 || !CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER))
            errand.End();
        errand.Number = timesAsked;
        errands.Add(errand);
    }

    Errand? Find(Wish wish)
    {
        foreach (var errand in errands)
        {
            if (errand.Wish == wish && errand.Rests)
                return errand;
        }
        return null;
    }

    /// <summary>The requests of one click.</summary>
    /// <param name="wish">The click that is ignored meanwhile. Null when the requests only ask for data, and may be repeated.</param>
    /// <param name="view">What the player looked at.</param>
    sealed class Errand(Wish? wish, object? view, bool isAgreed = false)
    {
        readonly double since = Now;
        readonly long goldBefore = Gold;
        double? doneAt;
        bool isExpensive;

        public Wish? Wish => wish;

        public object? View => view;

        /// <summary>Which question for the time tells of its end: 1 is the first one of the connection.</summary>
        public long Number { get; set; }

        public bool IsDone => doneAt != null;

        public bool Rests => wish != null && Now < (doneAt is { } done ? (isExpensive ? done + RestAfterGold : done) : since + Longest);

        public bool IsVisible => isExpensive || (!IsDone && Now >= since + UnseenSeconds);

        public void End() => (doneAt, isExpensive) = (Now, !isAgreed && Gold < goldBefore);
    }
}
