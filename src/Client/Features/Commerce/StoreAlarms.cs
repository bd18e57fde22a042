using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The marks that lead to something in the stores: today's free gift, or more credit and tallies to spend.</summary>
sealed class StoreAlarms : WindowCode<StoreAlarms>
{
    const string CashSign = "5145_WIN_Cash";

    /// <summary>Whether today's gift is still waiting.</summary>
    public static bool IsStoreAlarmState =>
        !Player.GetPlayerInfo(0).IsHavingQuestCom(CSItemBasicInfo.Instance.Get_QuestID_OnceItem(ItemRules.GetFreeItem(isPatron: false)));

    /// <summary>Whether today's gift is waiting, and the player can open the store.</summary>
    public static bool WaitsInStore => IsStoreAlarmState && HudLevels.IsUnlocked("5137_WIN_Store");

    public bool IsMileageAlarmState
    {
        get;
        set
        {
            HudAlarms.LightSign(ref field, value, CashSign);
            CheckMileageAlarm();
        }
    }

    public bool IsCashPointAlarmState
    {
        get;
        set
        {
            HudAlarms.LightSign(ref field, value, CashSign);
            CheckCashStoreAlarm();
        }
    }

    [OnMapLeft]
    void ForgetStoreAlarms() => IsMileageAlarmState = IsCashPointAlarmState = false;

    static void Onxxx_5137_BOX_StoreAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, WaitsInStore);

    void Onxxx_5145_BOX_CashAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsMileageAlarmState || IsCashPointAlarmState);

    static void Onxxx_5367_TAB_EventAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsStoreAlarmState);

    void Onxxx_5375_TAB_05_CP_Alarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsCashPointAlarmState);

    void Onxxx_5375_TAB_06_M_Alarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsMileageAlarmState);

    public static void CheckStoreAlarm() => UpdateControlSpecial(StoreWindow.Path, "5367_TAB_EventAlarm");

    public static void CheckMileageAlarm() => UpdateControlSpecial(GoldStoreWindow.Path, "5375_TAB_06_M_Alarm");

    public static void CheckCashStoreAlarm() => UpdateControlSpecial(GoldStoreWindow.Path, "5375_TAB_05_CP_Alarm");

    [OnVarChanged(_FIN_PC_GOLD_MILEAGE)]
    void MoreTallies(long now, long before) => IsMileageAlarmState |= now > before;

    [OnVarChanged(_FIN_PC_CASHPOINT)]
    void MoreCredit(long now, long before) => IsCashPointAlarmState |= now > before;

    /// <summary>Updates the marks for free gifts. A gift that was taken is a completed mission until midnight.</summary>
    [OnRecordChanged(_FIN_QUESTCOM_ID)]
    static void CheckHUDStoreAlarm()
    {
        Refresh(GUIPath(HudFolder + "5137_WIN_Store"));
        Refresh(BottomBarPath);
        CheckStoreAlarm();
    }
}
