using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Closing windows: one by one with their farewell, or all at once with the scene.</summary>
public sealed partial class GUIManager
{
    /// <summary>
    /// Closes a window. One that slides out is gone when its slide is over.
    /// </summary>
    /// <returns>Whether the window is gone now.</returns>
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

    /// <summary>Closes whatever window is open under the path by then.</summary>
    public void DeleteGUIObjectWithDelay(string path, float seconds) =>
        Player.CMDQueue.AddCommand(seconds, new CMDPARAM(CMDID_TYPE.CMDID_DELETEGUI) { strPar1 = path });

    /// <summary>Ends a window without any farewell.</summary>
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

    /// <summary>Closes all big windows.</summary>
    public void DeleteToggledUI() => DeleteWhere(window => window.IsToggled);

    /// <summary>The same, but the missions stay.</summary>
    public void DeleteToggledUINoMission() => DeleteWhere(static window => window is { IsToggled: true, ToggledWith: not "missions" });

    /// <summary>Closes every window but the chat and the state of the war.</summary>
    public void DeleteAllGUIObject() => DeleteWhere(static window => !window.StaysOpen);

    /// <summary>The same, but the outcome of a battle stays, too.</summary>
    public void DeleteAllButBattleResult() => DeleteWhere(static window => !window.StaysOpen && !window.IsBattleResult);

    /// <summary>The same, but the window of this path stays, too.</summary>
    public void DeleteExceptAllGUIObject(string path)
    {
        var kept = FindGUIWindow(path);
        DeleteWhere(window => !window.StaysOpen && window != kept);
    }

    /// <summary>Closes what belongs to the map that the player leaves, and not to the next one.</summary>
    public void DeleteWindowsOfMap(BGMapState map, BGMapState next) => DeleteWhere(window => window.Maps.Contains(map) && !window.Maps.Contains(next));

    /// <summary>The player turns to another thing on the map: windows about one go.</summary>
    public void DeleteResourceSubInfoWindow() => DeleteWhere(static window => window.IsAboutPlace);

    /// <summary>Forgets every window, as a change of the scene does it.</summary>
    public void AllClearGUIInventory() => Windows.Clear();

    /// <summary>Closes windows from the newest to the oldest. One may take others along.</summary>
    void DeleteWhere(Predicate<PnxWindow> isMeant)
    {
        for (var i = Windows.Order.Count - 1; i >= 0; i--)
        {
            if (i < Windows.Order.Count && FindGUIWindow(Windows.Order[i]) is { } window && isMeant(window))
                DeleteGUIObject(window);
        }
    }
}
