using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Closes windows, one by one or all at once.</summary>
public sealed partial class GUIManager
{
    /// <summary>Closes a window. If it has a closing animation, it is removed after that.</summary>
    /// <returns>Whether the window is removed already.</returns>
    public bool DeleteGUIObject(string? path) => DeleteGUIObject(FindGUIWindow(path));

    /// <inheritdoc cref="DeleteGUIObject(string)"/>
    public bool DeleteGUIObject(PnxWindow? window)
    {
        if (!window.Exists() || window.Owner.Parent is not { } form)
            return false;
        if (!window.IsClosing)
        {
            window.IsClosing = true;
            if (HasButtons(window))
                Windows.ChangedAt = Game.Current.Time.Real;
            DeHighLightControls(window);
            Serve(Service.Closed, window);
            if (window.IsOverWarTags)
                HudLevels.CheckHUDMenu();
        }
        if (!window.Exists())
            return true;
        if (window.Owner.Get<IWindowFarewell>()?.Delays() == true)
            return false;
        DeleteTooltipGUI(window);
        Sounds.PlayOnce(window.DestroyAudioClip);
        if (window.Draggable)
            Windows.LastPositions[form.Name] = window.Location;
        if (form.Get<PnxForm>() is { } leaving)
            PnxFormsManager.Instance.Motion.Go(leaving);
        RemoveGUI(form.Name);
        return true;
    }

    /// <summary>Closes a window after some seconds, if one is open under this path then.</summary>
    public void DeleteGUIObjectWithDelay(string path, float seconds) =>
        Player.CMDQueue.AddCommand(seconds, new CMDPARAM(CMDID_TYPE.CMDID_DELETEGUI) { strPar1 = path });

    /// <summary>Removes a window at once, without sound, animation or its Closed method.</summary>
    public void RemoveGUI(string path)
    {
        if (!Windows.Forms.Remove(path, out var form))
            return;
        Windows.Order.Remove(path);
        if (!form.Exists())
            return;
        var window = form.SingleWindow;
        form.Owner.Destroy();
        if (window is { IsFullViewOnTolmiPhone: true })
            HudMenu.Instance.ActiveHUDMenu();
    }

    /// <summary>Closes all large windows.</summary>
    public void DeleteToggledUI() => DeleteWhere(window => window.IsToggled);

    /// <summary>Closes all large windows except the missions.</summary>
    public void DeleteToggledUINoMission() => DeleteWhere(static window => window is { IsToggled: true, ToggledWith: not "missions" });

    /// <summary>Closes all windows except those that always stay open, such as the chat.</summary>
    public void DeleteAllGUIObject() => DeleteWhere(static window => !window.StaysOpen);

    /// <summary>Closes all windows except those that always stay open, and the result of a battle.</summary>
    public void DeleteAllButBattleResult() => DeleteWhere(static window => !window.StaysOpen && !window.IsBattleResult);

    /// <summary>Closes all windows except those that always stay open, and the one with this path.</summary>
    public void DeleteExceptAllGUIObject(string path)
    {
        var kept = FindGUIWindow(path);
        DeleteWhere(window => !window.StaysOpen && window != kept);
    }

    /// <summary>Closes the windows that belong to the map that the player leaves, unless they belong to the next one too.</summary>
    public void DeleteWindowsOfMap(BGMapState map, BGMapState next) => DeleteWhere(window => window.Maps.Contains(map) && !window.Maps.Contains(next));

    /// <summary>Closes the windows that describe one thing on the map, because the player has selected another one.</summary>
    public void DeleteResourceSubInfoWindow() => DeleteWhere(static window => window.IsAboutPlace);

    /// <summary>Removes all windows, as when the scene changes.</summary>
    public void AllClearGUIInventory() => Windows.Clear();

    /// <summary>Closes windows from the newest to the oldest. Closing one may close others.</summary>
    void DeleteWhere(Predicate<PnxWindow> matches)
    {
        for (var i = Windows.Order.Count - 1; i >= 0; i--)
        {
            if (i < Windows.Order.Count && FindGUIWindow(Windows.Order[i]) is { } window && matches(window))
                DeleteGUIObject(window);
        }
    }
}
