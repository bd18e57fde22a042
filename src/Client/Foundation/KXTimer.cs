namespace Larkon.Client;

/// <summary>
/// Calls by name after some seconds of game time. The method that carries <see cref="DelayedCallAttribute"/> with the name runs;
/// without one nothing does. A scene change drops all of them.
/// </summary>
public static class KXTimer
{
    /// <summary>Books a call. A delay of 0 or less runs it before this returns.</summary>
    public static void ReserveFunctions(double seconds, string name, params (string Key, object? Value)[] arguments) =>
        Game.Current.Calls.Book(seconds, name, () =>
            Client.ReserveFunctions.Instance.OnMsg(name, arguments.ToDictionary(pair => pair.Key, pair => pair.Value)));

    /// <summary>Cancels one pending call of this name, if there is any.</summary>
    public static void CancelReserveFunctions(string name) => Game.Current.Calls.Cancel(name);
}
