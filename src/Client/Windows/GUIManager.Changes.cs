using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Keeps open windows up to date, also those that wait for none of the values that they show.</summary>
public sealed partial class GUIManager
{
    /// <summary>The player has chosen something else, or turned to another tab: what depends on that follows at the end of the step.</summary>
    void AskWindowsAnew() => Game.Current.AtEndOfStep(AskAllAnew);

    /// <summary>
    /// Something has changed that any window may show: all that can be seen is asked again, each part for the key that it has. Lists keep their rows;
    /// what is chosen, typed or set stays, and so does what somebody has written over an answer. Battles tell their own windows.
    /// </summary>
    [OnVarChanged(OnVarChangedAttribute.Any)]
    [OnRecordChanged(OnVarChangedAttribute.Any)]
    [ServesPlayer(PlayerCall.BeginDay)]
    void AskAllAnew()
    {
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
            return;
        foreach (var window in Windows.Order.Select(FindGUIWindow).OfType<PnxWindow>().ToArray())
        {
            if (window is not { Visible: true, IsClosing: false })
                continue;
            AskControlAnew(window);
            AskAnew(window);
        }
    }

    void AskAnew(PnxContainerControl container)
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
                AskAnew(group);
            else
                AskControlAnew(child);
        }
    }

    void AskControlAnew(PnxControl control)
    {
        if (control.Answer == (control.Text, control.Image))
            UpdateContentsControl(control, control.VarKeyName, control.VarKeyValue);
        else
            EnableIfUsable(control, control.VarKeyName, control.VarKeyValue);
    }
}
