namespace Larkon.Client;

/// <summary>The activities that the player can join automatically.</summary>
public enum ContentsEnum { MULTI_DUNGEON, GUILD_HellGate, CWar, FreeWar }

/// <summary>
/// An activity that the player wants to join automatically. It is checked once a second, and starts after some seconds in which the player isn't
/// busy.
/// </summary>
/// <param name="initDelayCounter">The number of these seconds.</param>
public abstract class ContentsInfo(int initDelayCounter)
{
    int passed;

    /// <returns>False if the reservation can be removed.</returns>
    public abstract bool Check();

    /// <summary>Counts a second in which the player isn't busy.</summary>
    /// <returns>Whether the activity can start.</returns>
    protected bool CountDown() => ++passed >= initDelayCounter;

    /// <summary>Counts from 0 again, because the player is busy.</summary>
    protected void BeginAnew() => passed = 0;
}

/// <summary>The player's reservations, one for each activity. Features can check here what else the player is waiting for.</summary>
public sealed class Reservation : IAccountState
{
    readonly OrderedDictionary<ContentsEnum, ContentsInfo> contents = [];

    public static Reservation Instance => Singleton<Reservation>.Instance;

    /// <summary>Adds a reservation. If there is already one for this activity, it stays.</summary>
    public void Reserve(ContentsEnum contentsID, ContentsInfo info) => contents.TryAdd(contentsID, info);

    public void Cancel(ContentsEnum contentsID) => contents.Remove(contentsID);

    public bool IsReserved(ContentsEnum contentsID) => contents.ContainsKey(contentsID);

    [On<SecondPassed>]
    void Check()
    {
        foreach (var (contentsID, info) in contents.ToArray())
        {
            // An earlier check in this loop may have removed or replaced this reservation.
            if (contents.GetValueOrDefault(contentsID) == info && !info.Check())
                Cancel(contentsID);
        }
    }
}
