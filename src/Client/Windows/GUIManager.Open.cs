using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Opening windows: a template becomes a window under its path, wired to its handlers and filled with data.</summary>
public sealed partial class GUIManager
{
    const double ResultWindowSeconds = 3;

    /// <summary>
    /// Opens the window of a path, bound to a key; one that is open already is bound again. A big window takes the place of
    /// those that are open.
    /// </summary>
    /// <returns>The window, or none when there is no such template.</returns>
    public PnxWindow? AddGUIObject(string? path, long keyVar = 0, long key = 0, bool update = true)
    {
        if (string.IsNullOrEmpty(path))
            return null;
        if (FindOpen(path) is { } open)
        {
            // Whoever clicks for it wants to see it, also when it has slipped behind another one.
            if (Windows.IsClickUnderWay)
                FindGUIForm(path)?.Focus();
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
            MakeRoomFor(window);
        return AddGUIObject(path, built, keyVar, key, update);
    }

    static bool HasButtons(PnxWindow window) => window.Owner.AllBelow<PnxButtonBase>().Any();

    public PnxWindow? AddGUIObjectWithoutUpdate(string path) => AddGUIObject(path, update: false);

    /// <summary>
    /// Registers a window that the caller has built, under any path: so several of one template can be open. What was open
    /// under the path goes, and big windows stay.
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
            Windows.ChangedAt = Game.Current.Time.Real;
        window.ControlAdded += AddEventHanderOnControl;
        window.Register(window);
        if (window.Draggable && Windows.LastPositions.Remove(path, out var position))
            window.MoveIntoView(position);
        ShowFirstPages(window);
        if (update)
            UpdateContents(window, keyVar, key);
        LetType(window);
        if (window.IsFullViewOnTolmiPhone)
            HudMenu.Instance.ActiveHUDMenu();
        if (window.IsOverWarTags)
            HudLevels.CheckHUDMenu();
        return window;
    }

    /// <summary>
    /// The caret stands in the first field of a new window, unless the player is typing somewhere else that he can reach. Phones have no keys
    /// until somebody touches a field: there only questions ask for words, and the title.
    /// </summary>
    static void LetType(PnxWindow window)
    {
        if (GlobalConfig.Instance.IsMobile && window.FormMode != FormModes.Modal && CSPlayer.Instance.IsMapScene)
            return;
        if (window.FormMode == FormModes.Modal || Game.Current.Router.Typing is null)
            window.GetControlByTypes<PnxTextInput>().Find(static field => field is { Enabled: true, IsShown: true })?.BeginTyping();
    }

    /// <summary>
    /// Builds a window's template without opening it. Where an edition or the phone layout has none of its own, the common one
    /// serves.
    /// </summary>
    /// <param name="name">The name of the built root; none for the one in the template.</param>
    public static SceneObject? BuildGUI(string template, string? name = null)
    {
        var templates = Game.Current.Templates;
        return templates.TryBuild(template, Windows.Root, name) ?? templates.TryBuild(UIPathInfo.GetOriginPath(template), Windows.Root, name);
    }

    /// <summary>Opens the window of a path, or closes it when it is open.</summary>
    public PnxWindow? ToggleGUIObject(string path, long keyVar = 0, long key = 0)
    {
        if (FindOpen(path) is not { } open)
            return AddGUIObject(path, keyVar, key);
        DeleteGUIObject(open);
        return null;
    }

    /// <summary>A window that already slides out no longer counts: whoever wants it gets a new one.</summary>
    internal PnxWindow? FindOpen(string path) => FindGUIWindow(path) is { IsClosing: false } open ? open : null;

    /// <summary>A big window closes the other big ones, unless they are used together: the bag with the commanders, or with the smith.</summary>
    void MakeRoomFor(PnxWindow coming)
    {
        if (!UnderWay.Instance.IsReading)
            Windows.OpenedByPlayer++;
        CloseBattleResultOnUserOpenBigWindow();
        MissionOffers.Instance.ClearQuestDialog();
        if (coming.ToggledWith == PnxWindow.Any)
            return;
        var company = coming.ToggledWith.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        DeleteWhere(other => other.IsToggled && !other.ToggledWith.Split(' ').Intersect(company).Any());
    }

    /// <summary>A big window that the player opens right after a battle takes its result away, unless something goes on with that.</summary>
    void CloseBattleResultOnUserOpenBigWindow()
    {
        var clicked = Windows.LastUserButtonClickTime;
        if (clicked >= 0 && clicked >= Windows.BattleResultOpenTime && Game.Current.Time.Real - clicked <= ResultWindowSeconds)
            ResultWindow.CloseBattleResultWindows();
    }
}
