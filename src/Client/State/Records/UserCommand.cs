using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Something in the player's realm that takes its time: a building site, the taxes, a training.</summary>
public sealed class UserCommand() : InventoryBase(_FIN_COMMAND_START, _FIN_COMMAND_END)
{
    /// <summary>How long it goes on; below zero when it is over.</summary>
    TimeSpan LeftTimeSpan => CSUtils.GetConvertedDateTimeFromLong(GetVarValue(_FIN_COMMAND_LEFT_TIME)) - CSPlayer.Instance.CurSyncTime;

    public bool IsLeftTime => LeftTimeSpan > TimeSpan.Zero;

    public double LeftTimeSec => Math.Max(LeftTimeSpan.TotalSeconds, 0);

    /// <summary>What is left as hours, minutes and seconds; empty when it is over.</summary>
    public string LeftTimeStr => CSUtils.GetLeftTimeStr(LeftTimeSpan);

    /// <summary>The server has ended one: what the client remembers of it starts anew.</summary>
    [OnVarChanged(_FIN_COMMAND_PAR1)]
    static void Ended(long value, long before, long command)
    {
        if (value == 0)
            CSPlayer.Instance.MyNation?.UserCommands[command]?.Update(_PRO_FIN_USERCOMMAND_STATE, 0);
    }
}
