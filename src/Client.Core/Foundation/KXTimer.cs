namespace Larkon.Client;

/// <summary>
/// Calls methods by name after some seconds of game time: those with a <see cref="DelayedCallAttribute"/>
/// of that name. If there is none, nothing happens. A change of the scene cancels all calls.
/// </summary>
public static class KXTimer
{
    /// <summary>Books a call. With 0 seconds or less the method runs at once.</summary>
    public static void ReserveFunctions(double seconds, string name, params (string Key, object? Value)[] arguments) =>
        Game.Current.Calls.Book(seconds, name, () =>
            Client.ReserveFunctions.Instance.OnMsg(name, arguments.ToDictionary(pair => pair.Key, pair => pair.Value)));

    /// <summary>Cancels one booked call of this name, if there is any.</summary>
    public static void CancelReserveFunctions(string name) => Game.Current.Calls.Cancel(name);
}
