namespace Larkon.Client;

/// <summary>Tells which commanders are available.</summary>
public sealed partial class CSVDataParser
{
    /// <summary>Whether a commander is not available yet. Unknown commanders aren't, either.</summary>
    public bool IsLock_Commander(long originCmdID) => CommanderRules.IsLocked(Tables, originCmdID);
}
