using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The buttons for the speed of a battle.</summary>
sealed class BattleSpeed : WindowCode<BattleSpeed>
{
    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    /// <summary>Sets the second speed, at which every battle begins. Between players it can't be changed.</summary>
    public static void SetForceBattleSpeedx2() => Set(CSBattleObjectMgr.BattleSpeedx2);

    static void SetForceBattleSpeedx1() => Set(CSBattleObjectMgr.BattleSpeedx1);

    static void ButtonClicked_5479_BTN_Speed01()
    {
        SetForceBattleSpeedx2();
        SayOnPhone("5479_BTN_Speed02");
    }

    [Serves("5479_BTN_Speed03")]
    static void ButtonClicked_5479_BTN_Speed02()
    {
        SetForceBattleSpeedx1();
        SayOnPhone("5479_BTN_Speed01");
    }

    static ControlContent Onxxx_5479_BTN_Speed01() => ControlContent.ShownIf(Shows(CSBattleObjectMgr.BattleSpeedx1));

    static ControlContent Onxxx_5479_BTN_Speed02(PnxControl button)
    {
        button.Enabled = !CSBattleObjectMgr.Instance.IsPVP();
        return ControlContent.ShownIf(Shows(CSBattleObjectMgr.BattleSpeedx2));
    }

    /// <summary>The game itself never sets the third speed. If other code sets it, this button switches back to the first one.</summary>
    static ControlContent Onxxx_5479_BTN_Speed03() => ControlContent.ShownIf(Shows(CSBattleObjectMgr.BattleSpeedx3));

    /// <summary>Shows the description of the button that has appeared. With a mouse, it is the button's tooltip.</summary>
    static void SayOnPhone(string button)
    {
        if (GlobalConfig.Instance.IsMobile)
            CSTextBoardManager.Instance.OnTextBoard(GUIManager.DescriptionOfName(button) ?? "");
    }

    static void Set(float pace)
    {
        Battle.BattleAccParameter = pace;
        UpdateContents(BattleScreen.PathOf("5479_WIN_ActSequnce"));
    }

    static bool Shows(float pace) => (Battle.IsPVP() ? CSBattleObjectMgr.BattleSpeedx2 : Battle.BattleAccParameter) == pace;
}
