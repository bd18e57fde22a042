namespace Larkon.Client;

public enum ManToManResult { WIN, Lose, Default }

/// <summary>A duel with another player.</summary>
/// <param name="AID">The opponent's account.</param>
/// <param name="LoseTroops">The soldiers that the player lost.</param>
/// <param name="Time">The date, in the server's number format.</param>
public sealed record ManToManInfo(long AID, ManToManResult Result, long LoseTroops, long Time);
