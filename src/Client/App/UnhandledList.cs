namespace Larkon.Client;

/// <summary>What is missing: everything that servers, texts, delayed calls and the player's state may want and no method does yet.</summary>
public static class UnhandledList
{
    public static IEnumerable<string> All =>
    [
        .. PacketHandlers.OfClient.Unhandled, .. ReserveFunctions.OfClient.Unhandled, .. TextFunctions.Unhandled,
        .. Observers.OfClient.Unhandled, .. PlayerCalls.OfClient.Unhandled, .. Elsewhere.Unhandled,
    ];
}
