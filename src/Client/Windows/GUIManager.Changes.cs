using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Keeps open windows up to date. After each change, the controls are asked again for their content and whether they are enabled. Only a window
/// whose list gets other rows has to wait for the change itself, and call <see cref="Refresh"/>.
/// </summary>
public sealed partial class GUIManager
{
    /// <summary>
    /// Updates all windows at the end of the step, after the player has selected something or opened a tab, or data about others has arrived.
    /// </summary>
    [On<OtherPlayerChanged>]
    [OnText(PacketCommandID.PCCOMMAND_GC_PLAYERNAME_PAR4, Order = 1), OnBinary(PacketCommandID.PCCOMMAND_GC_REQ_GUILDLIST_BIN, Order = 1)]
    void UpdateWindowsLater() => Game.Current.AtEndOfStep(AskAllAnew);

    /// <summary>
    /// Asks each control again for its bound key. Rows, selections, input and scroll positions stay, and so does content that code has changed
    /// since the last answer. During a battle this waits until its end: battles update their own windows.
    /// </summary>
    [OnVarChanged(OnVarChangedAttribute.Any)]
    [OnRecordChanged(OnVarChangedAttribute.Any)]
    [On<DayBegun>]
    void AskAllAnew()
    {
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
        {
            UpdateWindowsLater();
            return;
        }
        foreach (var path in Windows.Order.ToArray())
        {
            if (FindOpen(path) is not { } window)
                continue;
            UpdateControl(window);
            UpdateInside(window);
        }
    }

    /// <summary>Updates the controls in a container. Hidden ones are skipped, because they are filled when they are shown.</summary>
    void UpdateInside(PnxContainerControl container)
    {
        foreach (var child in container.ChildControls)
        {
            if (child is IValueControl or PnxTextInput or { Visible: false, IsBlank: false })
                continue;
            if (child is PnxGridGroup grid && ControlMethods.Find(Service.Rows, grid.Name) is { HasAnswer: true })
                UpdateContentsGridGroupWithoutChange(grid);
            else if (child is PnxSlotList list)
                list.Refresh();
            else if (child is PnxGroup group)
                UpdateInside(group);
            else
                UpdateControl(child);
        }
    }

    /// <summary>
    /// Updates a control. If code has changed its content since the last answer, for example to show the result of a click, the content stays.
    /// </summary>
    void UpdateControl(PnxControl control)
    {
        if (control.Answer == (control.Text, control.Image))
            UpdateContentsControl(control, control.VarKeyName, control.VarKeyValue);
        else
            EnableIfUsable(control, control.VarKeyName, control.VarKeyValue);
    }

    /// <summary>
    /// Updates which buttons are enabled, since a click may have changed a list. Contents stay: the data that the click has requested may not have
    /// arrived.
    /// </summary>
    static void EnableUsable(PnxWindow? window)
    {
        if (!window.Exists())
            return;
        foreach (var button in window.Owner.AllBelow<PnxButton>())
            EnableIfUsable(button, button.VarKeyName, button.VarKeyValue);
    }
}
