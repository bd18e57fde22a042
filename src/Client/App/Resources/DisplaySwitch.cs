using ZPGUIManager;
using static Larkon.Client.SPECIALSTATE;

namespace Larkon.Client;

/// <summary>
/// Disables the windows around the map while something else needs the player's attention,
/// such as a shop, a letter or an automatic battle. They are still visible, but dark.
/// </summary>
public sealed class DisplaySwitch : IAccountState
{
    static readonly Color Dark = new(100, 100, 100, 255);

    public static DisplaySwitch Instance => Singleton<DisplaySwitch>.Instance;

    public bool IsOff
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
                DisalbeAllDisplay();
            else
                EnableAllDisplay();
        }
    }

    /// <summary>Whether the menus needn't be built again when the windows are enabled.</summary>
    public bool IsEnableInitHUD { get; set; }

    /// <summary>Whether the windows were disabled in a battle in the guild house. Then they stay disabled when the player returns there.</summary>
    public bool IsTempDisplayGuildHouse { get; set; }

    static CSPlayer Player => CSPlayer.Instance;

    public void Update_TempGuildAgitUpdate()
    {
        if (!IsTempDisplayGuildHouse)
            return;
        IsTempDisplayGuildHouse = false;
        DisableWindows(FrontSign.Path);
    }

    void DisalbeAllDisplay()
    {
        CSCameraManager.Instance.Set_EnableDisPlay(true);
        switch (Player.PlayerSpecialState)
        {
            case None:
                DisableWindows(FrontSign.Path, FloorWindows.AreaPath);
                break;
            case GuildAgit:
                DisableWindows(FrontSign.Path);
                break;
            case SPECIALSTATE.Dungeon:
                SetHUD(false);
                break;
            case TBattle when Player.CurBGMapState == BGMapState.BGMapS_Guild_House:
                IsTempDisplayGuildHouse = true;
                break;
        }
    }

    void EnableAllDisplay()
    {
        CSCameraManager.Instance.Set_EnableDisPlay(false);
        if (Player.PlayerSpecialState is not (None or GuildAgit or SPECIALSTATE.Dungeon))
            return;
        SetHUD(true);
        Enable(true, FrontSign.Path, FloorWindows.AreaPath);
        FrontSign.Update5293_WIN_GoToWarScenario();
        if (Player.PlayerSpecialState != SPECIALSTATE.Dungeon && !IsEnableInitHUD)
            HudMenu.Instance.InitHUDMenu();
    }

    static void DisableWindows(params string[] paths)
    {
        SetHUD(false);
        Enable(false, paths);
        GUIManager.Instance.DeleteGUIObject(MissionWindow.Path);
        GUIManager.Instance.DeleteGUIObject(MissionListWindow.Path);
    }

    static void Enable(bool flag, params string[] windows)
    {
        foreach (var path in windows)
        {
            if (GUIManager.Instance.FindGUIWindow(path) is { } window)
                Switch(window, flag);
        }
    }

    /// <summary>Switches the windows around the map, which are those of the lowest layer. The chat always works.</summary>
    static void SetHUD(bool flag)
    {
        var windows = GUIManager.Instance;
        foreach (var path in windows.OpenWindows)
        {
            if (path != ChatInput.Path && path != ChatOutput.Path && windows.FindGUIForm(path) is { FormDepth: GUIDepth.Bottom, SingleWindow: { } window })
                Switch(window, flag);
        }
    }

    /// <summary>Enables or disables a window. Disabled controls are fainter by themselves; the colour of the window also darkens its texts.</summary>
    static void Switch(PnxWindow window, bool flag) => (window.Enabled, window.Color) = (flag, flag ? Color.White : Dark);
}
