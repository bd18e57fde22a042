namespace Larkon.Client;

/// <summary>What the player can take part in by himself.</summary>
public enum ContentsEnum { MULTI_DUNGEON, GUILD_HellGate, CWar, FreeWar }

/// <summary>A standing wish to take part in something. It is asked every second whether it is time, and lets some seconds pass before it acts.</summary>
/// <param name="initDelayCounter">So many seconds the player has nothing else to do before.</param>
public abstract class ContentsInfo(int initDelayCounter)
{
    int passed;

    /// <returns>Whether the wish still stands.</returns>
    public abstract bool Check();

    /// <summary>One more second has passed in peace.</summary>
    /// <returns>Whether it is time to act.</returns>
    protected bool CountDown() => ++passed >= initDelayCounter;

    /// <summary>The player is busy: the seconds are counted from the beginning.</summary>
    protected void BeginAnew() => passed = 0;
}

/// <summary>The player's standing wishes, one for each kind of thing. Features that don't know each other can ask here what else he wants.</summary>
public sealed class Reservation : IAccountState
{
    readonly OrderedDictionary<ContentsEnum, ContentsInfo> contents = [];

    public static Reservation Instance => Singleton<Reservation>.Instance;

    /// <summary>A wish for something that the player already waits for changes nothing.</summary>
    public void Reserve(ContentsEnum contentsID, ContentsInfo info) => contents.TryAdd(contentsID, info);

    public void Cancel(ContentsEnum contentsID) => contents.Remove(contentsID);

    public bool IsReserved(ContentsEnum contentsID) => contents.ContainsKey(contentsID);

    [On<SecondPassed>]
    void Check()
    {
        foreach (var (contentsID, info) in contents.ToArray())
        {
            // One wish may have taken back another.
            if (contents.GetValueOrDefault(contentsID) == info && !info.Check())
                Cancel(contentsID);
        }
    }
}
