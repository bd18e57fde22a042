using Larkon.Client;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.HudAlarms;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The small lights on the buttons of the lower bar: something new waits behind them.</summary>
public sealed partial class GUIManager
{
    /// <summary>A commander has risen a level, and nobody has looked yet.</summary>
    public bool IsCmdAlarmState
    {
        get;
        set => Update_HUDAlarm("5115_WIN_General", "5115_BOX_GeneralAlarm", field = value);
    }

    /// <summary>Something has come into the bag, and nobody has looked yet. Only phones tell: their menu hides the bag.</summary>
    public bool IsReinforceAlarmState
    {
        get;
        set => Update_HUDAlarm("5118_WIN_Reinforce", "5118_BOX_ReinforceAlarm", field = value);
    }

    /// <summary>The bar is made anew after each battle, where commanders rise and things are found.</summary>
    public void CheckHUDAlarm()
    {
        IsCmdAlarmState = IsCmdAlarmState;
        IsReinforceAlarmState = IsReinforceAlarmState;
    }

    [OnRaised("USERLOG_Cmd_LevelUp")]
    void TellOfRisenCommander() => IsCmdAlarmState = true;

    [OnRaised("USERLOG_GAIN_ITEM")]
    [OnRaised("USERLOG_GAIN_ITEM_Count")]
    void TellOfNewThing()
    {
        const long levelForMark = 12;
        if (GlobalConfig.Instance.IsMobile && Player.GetBuildingLV(GlobalVar.MainBuildingID) > levelForMark)
            IsReinforceAlarmState = true;
    }

    [OnMapLeft]
    void ForgetAlarms() => IsCmdAlarmState = IsReinforceAlarmState = false;
}

static class HudAlarms
{
    /// <summary>
    /// Lights a sign or puts it out. There is nothing to do while its button isn't on the screen; on phones the menu that holds the
    /// buttons has a light for all of them.
    /// </summary>
    public static void Update_HUDAlarm(string window, string box, bool isLit)
    {
        if (Gui.FindControl<PnxAniBox>(Convert(HudFolder + window), box) is { } sign)
            WindowLook.PlayWhile(sign, isLit);
        if (Gui.FindControl<PnxAniBox>(BottomBarPath, "5133_BOX_MenuMark") is { } onPhones)
            WindowLook.PlayWhile(onPhones, Gui.IsCmdAlarmState || Gui.IsReinforceAlarmState || Gui.IsPubAlarmState || Gui.IsPvpAlarmState);
    }
}
