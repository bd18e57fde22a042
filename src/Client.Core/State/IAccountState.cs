namespace Larkon.Client;

/// <summary>
/// Marks a singleton that holds data of the logged-in account. All of them are removed when the player logs out, so that the next account starts
/// without them.
/// </summary>
public interface IAccountState;
