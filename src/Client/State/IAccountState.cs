namespace Larkon.Client;

/// <summary>
/// Marks a singleton that knows something of the account that is logged in. All of them are forgotten when the account leaves,
/// so that nothing is left for the next one.
/// </summary>
public interface IAccountState;
