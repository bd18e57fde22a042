using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Opens windows: builds them from their templates, connects the event handlers and fills them.</summary>
public sealed partial class GUIManager
{
    const double ResultWindowSeconds = 3;

    /// <summary>
    /// Opens the window with this path and fills it for a key. If it is already open, it is only filled. A large window closes other large ones.
    /// </summary>
    /// <param name="update">Whether to fill the window; false if the caller does it.</param>
    /// <returns>The window, or null if there is no such template.</returns>
    public PnxWindow? AddGUIObject(string? path, long keyVar = 0, long key = 0, bool update = true)
    {
        if (string.IsNullOrEmpty(path))
            return null;
        if (FindOpen(path) is { } open)
        {
            // The window may be behind another one. After a click the player expects to see it.
            if (Windows.IsClickUnderWay)
                FindGUIForm(path)?.Focus();
            if (update)
                UpdateContents(open, keyVar, key);
            return open;
        }
        if (BuildGUI(path, path) is not { } built)
        {
            Log.Warning("GUIPrefab cannot find. Name : " + path);
            return null;
        }
        if (built.Get<PnxForm>()?.SingleWindow is not { } window)
        {
            Log.Warning($"The template {path} has no window.");
            built.Destroy();
            return null;
        }
        if (window.IsToggled)
            CloseOtherLargeWindows(window);
        return AddGUIObject(path, built, keyVar, key, update);
    }

    static bool HasButtons(PnxWindow window) => window.Owner.AllBelow<PnxButtonBase>().Any();

    public PnxWindow? AddGUIObjectWithoutUpdate(string path) => AddGUIObject(path, update: false);

    /// <summary>
    /// Opens a window that the caller has built, under any path, so that several windows of one template can be open. A window with the same path
    /// is replaced. Large windows aren't closed.
    /// </summary>
    public PnxWindow? AddGUIObject(string path, SceneObject built, long keyVar, long key, bool update = true)
    {
        var isNew = !IsOpened(path);
        RemoveGUI(path);
        built.Name = path;
        if (built.Get<PnxForm>() is not { SingleWindow: { } window } form)
            return null;
        if (window.IsBattleResult)
            Windows.BattleResultOpenTime = Game.Current.Time.Real;
        if (window.FormMode == FormModes.Modal)
        {
            SleepHighLightControl();
            DeleteAllToolTip();
        }
        if (GlobalConfig.Instance.IsMobile && !window.Enabled)
            window.Enabled = true;
        Sounds.PlayOnce(window.CreateAudioClip);
        window.Visible = true;
        if (built.Parent != Windows.Root)
            built.SetParent(Windows.Root, keepPlace: false);
        Windows.Forms[path] = form;
        Windows.Order.Add(path);
        if (isNew)
            PnxFormsManager.Instance.Motion.Come(form);
        if (isNew && HasButtons(window))
        {
            Windows.ChangedAt = Game.Current.Time.Real;
            if (UnderWay.Instance.Present != null)
                Windows.OpenedByPlayer++;
        }
        window.ControlAdded += AddEventHanderOnControl;
        window.Register(window);
        if (window.Draggable && Windows.LastPositions.Remove(path, out var position))
            window.MoveIntoView(position);
        ShowFirstPages(window);
        if (update)
            UpdateContents(window, keyVar, key);
        FocusFirstField(window);
        if (window.IsFullViewOnTolmiPhone)
            HudMenu.Instance.ActiveHUDMenu();
        if (window.IsOverWarTags)
            HudLevels.CheckHUDMenu();
        return window;
    }

    /// <summary>
    /// Sets the focus to the first text field of a new window, unless the player is typing elsewhere. On phones this opens the keyboard, so it is
    /// done only for questions and on the title screen.
    /// </summary>
    static void FocusFirstField(PnxWindow window)
    {
        if (GlobalConfig.Instance.IsMobile && window.FormMode != FormModes.Modal && CSPlayer.Instance.IsMapScene)
            return;
        if (window.FormMode == FormModes.Modal || Game.Current.Router.Typing is null)
            window.GetControlByTypes<PnxTextInput>().Find(static field => field is { Enabled: true, IsShown: true })?.BeginTyping();
    }

    /// <summary>
    /// Builds a window from its template without opening it. If the edition or phone layout has no template of its own, the common one is used.
    /// </summary>
    /// <param name="name">The name of the root object; null for that of the template.</param>
    public static SceneObject? BuildGUI(string template, string? name = null)
    {
        var templates = Game.Current.Templates;
        return templates.TryBuild(template, Windows.Root, name) ?? templates.TryBuild(UIPathInfo.GetOriginPath(template), Windows.Root, name);
    }

    /// <summary>Opens a window, or closes it if it is open.</summary>
    public PnxWindow? ToggleGUIObject(string path, long keyVar = 0, long key = 0)
    {
        if (FindOpen(path) is not { } open)
            return AddGUIObject(path, keyVar, key);
        DeleteGUIObject(open);
        return null;
    }

    /// <summary>An open window; null if it is not open or already closing.</summary>
    internal PnxWindow? FindOpen(string path) => FindGUIWindow(path) is { IsClosing: false } open ? open : null;

    /// <summary>Closes the other large windows, except those that can be open together with the new one (<see cref="PnxWindow.ToggledWith"/>).</summary>
    void CloseOtherLargeWindows(PnxWindow opened)
    {
        CloseBattleResultOnUserOpenBigWindow();
        MissionOffers.Instance.ClearQuestDialog();
        if (opened.ToggledWith == PnxWindow.Any)
            return;
        var words = opened.ToggledWith.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        DeleteWhere(other => other.IsToggled && !other.ToggledWith.Split(' ').Intersect(words).Any());
    }

    /// <summary>Closes the result of a battle when the player opens a large window shortly after a click.</summary>
    void CloseBattleResultOnUserOpenBigWindow()
    {
        var clicked = Windows.LastUserButtonClickTime;
        if (clicked >= 0 && clicked >= Windows.BattleResultOpenTime && Game.Current.Time.Real - clicked <= ResultWindowSeconds)
            ResultWindow.CloseBattleResultWindows();
    }
}
