namespace Larkon.Client;

/// <summary>Greets the player in the chat, and tells him each hour how long he has played.</summary>
sealed class HoursPlayed : IAccountState
{
    const string NextHour = "ChatlogPlayingTime";
    const double Hour = 3600;

    long hours;

    public static HoursPlayed Instance => Singleton<HoursPlayed>.Instance;

    /// <summary>Called first: a message shows the phone's chat, and later methods hide it again on maps where it is in the way.</summary>
    [OnMapBegun(3, Order = -1)]
    static void GreetInChat()
    {
        var type = GlobalConfig.Instance.ServerType;
        if (type is not (ServerType.FERRA_MOBILE or ServerType.FERRA_MOBILE_Test))
        {
            MsgSystem.OnMsg(CSGlobalGameServerInfo.Instance.IsOnShareServer ? "CHATLOG_SEA_GATE" : "CHATLOG_Stealth_UserInfo");
            MsgSystem.OnMsg("CHATLOG_Changed_UserInfo");
        }
        if (type != ServerType.CHINA || CSPlayer.Instance.Amount(ENUMLIST._FIN_PC_USERID_STATE) == 1)
            KXTimer.ReserveFunctions(Hour, NextHour);
    }

    [DelayedCall(NextHour)]
    void TellHours()
    {
        MsgSystem.OnMsg(GlobalConfig.Instance.ServerType == ServerType.CHINA ? "SYS_Game_TimeLimit_Rest" : "CHATLOG_PlayingTime_Warning", ++hours);
        KXTimer.ReserveFunctions(Hour, NextHour);
    }
}
