using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>An activity that takes time, such as construction, taxes or training.</summary>
public sealed class UserCommand() : InventoryBase(_FIN_COMMAND_START, _FIN_COMMAND_END)
{
    /// <summary>The remaining time; negative after the end.</summary>
    TimeSpan LeftTimeSpan => CSUtils.GetConvertedDateTimeFromLong(GetVarValue(_FIN_COMMAND_LEFT_TIME)) - CSPlayer.Instance.CurSyncTime;

    public bool IsLeftTime => LeftTimeSpan > TimeSpan.Zero;

    public double LeftTimeSec => Math.Max(LeftTimeSpan.TotalSeconds, 0);

    /// <summary>The remaining time as hours, minutes and seconds; empty after the end.</summary>
    public string LeftTimeStr => CSUtils.GetLeftTimeStr(LeftTimeSpan);

    /// <summary>Resets the client's own state of an activity that the server has ended.</summary>
    [OnVarChanged(_FIN_COMMAND_PAR1)]
    static void Ended(long value, long before, long command)
    {
        if (value == 0)
            CSPlayer.Instance.MyNation?.UserCommands[command]?.Update(_PRO_FIN_USERCOMMAND_STATE, 0);
    }
}
