namespace Larkon.Client;

public enum ManToManResult { WIN, Lose, Default }

/// <summary>A duel with another lord.</summary>
/// <param name="AID">The opponent.</param>
/// <param name="LoseTroops">What it cost the player.</param>
/// <param name="Time">When it was, as the server counts.</param>
public sealed record ManToManInfo(long AID, ManToManResult Result, long LoseTroops, long Time);
