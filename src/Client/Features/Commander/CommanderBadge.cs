using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The badge on the commanders' button: somebody has gained a level, and the player has not looked yet.</summary>
public sealed partial class GUIManager
{
    static string CommandersButtonPath => Convert(WindowPaths.HudFolder + "5115_WIN_General");

    public bool IsCmdAlarmState
    {
        get;
        set
        {
            field = value;
            Refresh(CommandersButtonPath);
        }
    }

    void Onxxx_5115_BOX_GeneralAlarm(PnxAniBox badge) => WindowLook.PlayWhile(badge, IsCmdAlarmState);

    [OnRaised("USERLOG_Cmd_LevelUp")]
    void MarkGrown() => IsCmdAlarmState = true;

    [OnMapLeft]
    void ForgetGrown() => IsCmdAlarmState = false;
}
