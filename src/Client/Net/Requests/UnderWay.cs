namespace Larkon.Client;

/// <summary>Who has made the player's wish known: a control, and what it was about.</summary>
public readonly record struct Wish(string Control, long Key);

/// <summary>
/// What the player has asked the realm for, until it is done. The realm answers in the order in which it was asked, so an echo behind the requests
/// of each click tells when. The same wish isn't heard a second time meanwhile, in whatever window, and its button shows an hourglass.
/// </summary>
public sealed class UnderWay : IAccountState
{
    /// <summary>Every realm answers. One that is no longer there doesn't lock a button for ever.</summary>
    const double Longest = 60;

    /// <summary>Most answers come at once. Nobody is to see buttons flash for them.</summary>
    const double UnseenSeconds = 0.25;

    /// <summary>Longer than between the two clicks of a double click.</summary>
    const double SecondsToReadPrice = 0.5;

    readonly List<Errand> errands = [];
    readonly Dictionary<Wish, (Goods Price, double At)> paid = [];
    long lastEcho;
    bool isActing;
    bool asksForNews;
    bool takes;
    bool isAgreed;
    Goods? price;

    /// <param name="Takes">Something may be taken or changed. A mere question can be asked again.</param>
    /// <param name="View">What the player was looking at when he had asked.</param>
    sealed record Errand(long Echo, Wish Wish, bool Takes, object? View, Goods? Price, double Since);

    public static UnderWay Instance => Singleton<UnderWay>.Instance;

    /// <summary>Whose method runs now. Questions that it raises are his, and so is what the answer asks for.</summary>
    public Wish? Present { get; private set; }

    /// <summary>What the player looked at when he asked for what the realm answers now; none when he hasn't asked.</summary>
    public object? ViewOfAsker => errands.Count > 0 ? errands[0].View : null;

    /// <summary>What the realm has sent is being read.</summary>
    internal bool IsReading { get; set; }

    static double Now => Game.Current.Time.Real;

    public bool Has(Wish wish) => Find(wish) != null;

    /// <summary>Whether it takes so long that the player should see it.</summary>
    public bool IsSeen(Wish wish) => Find(wish) is { } errand && Now >= errand.Since + UnseenSeconds;

    /// <summary>Does what somebody wishes. If the realm has been asked for something, that is under way from now on.</summary>
    /// <param name="isAgreed">The player has been asked, and has said yes.</param>
    /// <param name="view">Tells what the player looks at.</param>
    public void Do(Wish? wish, Action act, bool isAgreed = false, Func<object?>? view = null)
    {
        var before = (Present, isActing, asksForNews, takes, this.isAgreed, price);
        (Present, isActing, asksForNews, takes, this.isAgreed, price) = (wish, true, false, false, isAgreed, null);
        try
        {
            act();
        }
        finally
        {
            if (asksForNews || takes)
                Send(new(++lastEcho, wish ?? default, takes, view?.Invoke(), price, Now));
            (Present, isActing, asksForNews, takes, this.isAgreed, price) = before;
        }
    }

    /// <summary>For what goes on step by step: waits until the realm has done, or refused, all that it has been asked for.</summary>
    public Wait UntilDone()
    {
        var errand = new Errand(++lastEcho, default, false, null, null, Now);
        Send(errand);
        return Wait.Until(() => !errands.Contains(errand));
    }

    /// <summary>Whoever clicks on in haste doesn't pay gold again, and no price that has just gone up: he can't have read it.</summary>
    internal bool MayPay(Goods now)
    {
        if (!isAgreed && Present is { } wish && paid.TryGetValue(wish, out var last) && Now < last.At + SecondsToReadPrice
            && (now[ENUMLIST._FIN_PC_GOLD] > 0 || now.Beyond(last.Price) != null))
            return false;
        price = now;
        return true;
    }

    internal void Note(int command)
    {
        if (command == PacketCommandID.PCOMMANDID_CG_PING)
            return;
        var isQuestion = MereQuestions.Contain(command);
        asksForNews |= isQuestion;
        takes |= !isQuestion;
        // What an answer asks in turn is for whoever has asked first.
        if (isQuestion && IsReading && !isActing && ViewOfAsker is { } view)
            Send(new(++lastEcho, default, false, view, null, Now));
    }

    /// <summary>The line is gone, and with it all answers.</summary>
    internal void Forget() => errands.Clear();

    [OnCommand(PacketCommandID.PCOMMANDID_CG_PING)]
    void Done(long echo)
    {
        foreach (var errand in errands.Where(errand => errand.Echo <= echo && errand.Price != null))
            paid[errand.Wish] = (errand.Price!, Now);
        errands.RemoveAll(errand => errand.Echo <= echo);
    }

    void Send(Errand errand)
    {
        if (CSGameConnector.Instance.Request(PacketCommandID.PCOMMANDID_CG_PING, errand.Echo))
            errands.Add(errand);
    }

    Errand? Find(Wish wish)
    {
        foreach (var errand in errands)
        {
            if (errand.Takes && errand.Wish == wish && Now < errand.Since + Longest)
                return errand;
        }
        return null;
    }
}
