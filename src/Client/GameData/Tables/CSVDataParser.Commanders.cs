namespace Larkon.Client;

/// <summary>Which commanders the player may have and merge.</summary>
public sealed partial class CSVDataParser
{
    /// <summary>Whether a commander can't be had yet. One that the table does not know is locked.</summary>
    public bool IsLock_Commander(long originCmdID) => CommanderRules.IsLocked(Tables, originCmdID);

    /// <summary>Whether a commander may go into a merge; the player is told when not.</summary>
    public bool Check_ReqMix_Commander(long originCmdID)
    {
        var refusal = CareerRules.Outsider(Tables, originCmdID);
        if (refusal != null)
            MsgSystem.OnMsg(refusal);
        return refusal is null;
    }
}
