using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The marks on the buttons of the lower bar, for something new behind them. Phones have a common mark on their menu.</summary>
sealed class HudAlarms : WindowCode<HudAlarms>
{
    /// <summary>Whether a commander has reached a new level since the player has looked.</summary>
    public bool IsCmdAlarmState { get; set => LightSign(ref field, value, "5115_WIN_General"); }

    /// <summary>Whether something new is in the bag since the player has looked. Only on phones, where the menu hides the bag.</summary>
    public bool IsReinforceAlarmState { get; set => LightSign(ref field, value, "5118_WIN_Reinforce"); }

    public static void LightSign(ref bool sign, bool isLit, string window)
    {
        if (sign == isLit)
            return;
        sign = isLit;
        Refresh(GUIPath(HudFolder + window));
        Refresh(BottomBarPath);
    }

    void Onxxx_5115_BOX_GeneralAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsCmdAlarmState);

    void Onxxx_5118_BOX_ReinforceAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsReinforceAlarmState);

    void Onxxx_5133_BOX_MenuMark(PnxAniBox sign) =>
        WindowLook.PlayWhile(
            sign, IsCmdAlarmState || IsReinforceAlarmState || PubWindow.Instance.IsPubAlarmState || CompeteWindow.Instance.IsPvpAlarmState
            || TradeWindow.Instance.IsTradeAlarmState || StoreAlarms.Instance.IsMileageAlarmState || StoreAlarms.Instance.IsCashPointAlarmState
            || StoreAlarms.WaitsInStore || GuildSigns.Instance.WaitsInGuild);

    [OnRaised("USERLOG_Cmd_LevelUp")]
    void TellOfRisenCommander()
    {
        IsCmdAlarmState = true;
        Sounds.PlayOnce("CompulsorySound/UISound/UI_LevelUp_01");
    }

    [OnRaised("USERLOG_GAIN_ITEM")]
    [OnRaised("USERLOG_GAIN_ITEM_Count")]
    void TellOfNewThing()
    {
        const long levelForMark = 12;
        if (GlobalConfig.Instance.IsMobile && Player.Level > levelForMark)
            IsReinforceAlarmState = true;
    }

    [OnMapLeft]
    void ForgetAlarms() => IsCmdAlarmState = IsReinforceAlarmState = false;
}
