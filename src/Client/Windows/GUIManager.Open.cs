using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Opening windows: a template becomes a window under its path, wired to its handlers and filled with data.</summary>
public sealed partial class GUIManager
{
    const double ResultWindowSeconds = 3;

    readonly Dictionary<string, Vector2> lastPosition = new(StringComparer.OrdinalIgnoreCase);
    SceneObject? root;
    double battleResultOpenTime = -1;
    double lastUserButtonClickTime = -1;

    /// <summary>
    /// Opens the window of a path, bound to a key; one that is open already is bound again. A big window takes the place of
    /// those that are open.
    /// </summary>
    /// <returns>The window, or none when there is no such template.</returns>
    public PnxWindow? AddGUIObject(string? path, long keyVar = 0, long key = 0, bool update = true)
    {
        if (string.IsNullOrEmpty(path))
            return null;
        if (FindGUIWindow(path) is { } open)
        {
            UpdateContents(open, keyVar, key);
            return open;
        }
        if (Game.Current.Templates.TryBuild(path, GuiRoot, path) is not { } built)
        {
            Log.Warning("GUIPrefab cannot find. Name : " + path);
            return null;
        }
        return AddGUIObject(path, built, keyVar, key, update);
    }

    public PnxWindow? AddGUIObjectWithoutUpdate(string path) => AddGUIObject(path, update: false);

    /// <summary>
    /// Registers a window that the caller has built, under any path: so several of one template can be open. What was open
    /// under the path goes.
    /// </summary>
    public PnxWindow? AddGUIObject(string path, SceneObject built, long keyVar, long key, bool update = true)
    {
        RemoveGUI(path);
        built.Name = path;
        if (built.Get<PnxForm>() is not { SingleWindow: { } window } form)
            return null;
        if (window.IsToggled)
            MakeRoomFor(window);
        if (window.IsBattleResult)
            battleResultOpenTime = Game.Current.Time.Real;
        if (window.CreateAudioClip is { } sound)
            Sounds.PlayOnce(sound);
        window.SetVisibleOnlyMe(true);
        if (built.Parent != GuiRoot)
            built.SetParent(GuiRoot, keepPlace: false);
        inventory[path] = form;
        openOrder.Add(path);
        window.ControlAdded += AddEventHanderOnControl;
        window.Register(window);
        if (window.Draggable && lastPosition.Remove(path, out var position))
            window.ForceSetPosition(position.X, position.Y);
        if (update)
            UpdateContents(window, keyVar, key);
        return window;
    }

    /// <summary>Opens the window of a path, or closes it when it is open.</summary>
    public PnxWindow? ToggleGUIObject(string path, long keyVar = 0, long key = 0)
    {
        if (!IsOpened(path))
            return AddGUIObject(path, keyVar, key);
        DeleteGUIObject(path);
        return null;
    }

    SceneObject GuiRoot => root.Exists() ? root : root = new SceneObject("KXGUIRoot");

    /// <summary>A big window closes the other big ones; the two halves of the mission view stay together.</summary>
    void MakeRoomFor(PnxWindow coming)
    {
        CloseBattleResultOnUserOpenBigWindow();
        foreach (var path in openOrder.ToArray())
        {
            if (FindGUIWindow(path) is { IsToggled: true } other && other != coming && (coming.ToggledWith.Length == 0 || other.ToggledWith != coming.ToggledWith))
                DeleteGUIObject(path);
        }
    }

    /// <summary>A big window that the player opens right after a battle takes its result away.</summary>
    void CloseBattleResultOnUserOpenBigWindow()
    {
        if (lastUserButtonClickTime < 0 || lastUserButtonClickTime < battleResultOpenTime
            || Game.Current.Time.Real - lastUserButtonClickTime > ResultWindowSeconds)
            return;
        foreach (var path in openOrder.ToArray())
        {
            if (FindGUIWindow(path) is { IsBattleResult: true })
                DeleteGUIObject(path);
        }
    }
}
