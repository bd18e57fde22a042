namespace Larkon.Client;

/// <summary>Which commanders the player may have.</summary>
public sealed partial class CSVDataParser
{
    /// <summary>Whether a commander can't be had yet. One that the table does not know is locked.</summary>
    public bool IsLock_Commander(long originCmdID) => CommanderRules.IsLocked(Tables, originCmdID);
}
