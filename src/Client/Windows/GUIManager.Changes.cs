using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Open windows follow whatever changes: what their controls show, and whether their buttons can be used, is asked again. A feature that only has such
/// answers waits for no value. One whose list gets other rows does, and fills its window with <see cref="Refresh"/>.
/// </summary>
public sealed partial class GUIManager
{
    /// <summary>The player has chosen something else, or turned to another tab: what depends on that follows at the end of the step.</summary>
    void AskWindowsAnew() => Game.Current.AtEndOfStep(AskAllAnew);

    /// <summary>
    /// Each control is asked for the key that it has. Rows, what is chosen, typed or set, and where one reads in a list stay, and so does what a window has
    /// written over an answer. Battles tell their own windows; all others follow when the battle is over.
    /// </summary>
    [OnVarChanged(OnVarChangedAttribute.Any)]
    [OnRecordChanged(OnVarChangedAttribute.Any)]
    [On<DayBegun>]
    void AskAllAnew()
    {
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
        {
            AskWindowsAnew();
            return;
        }
        foreach (var path in Windows.Order.ToArray())
        {
            if (FindOpen(path) is not { } window)
                continue;
            AskControlAnew(window);
            AskInsideAnew(window);
        }
    }

    /// <summary>What is hidden is left out: whoever shows it fills it.</summary>
    void AskInsideAnew(PnxContainerControl container)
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
                AskInsideAnew(group);
            else
                AskControlAnew(child);
        }
    }

    /// <summary>A control that no longer shows the last answer has been written on since, such as with the result of a click.</summary>
    void AskControlAnew(PnxControl control)
    {
        if (control.Answer == (control.Text, control.Image))
            UpdateContentsControl(control, control.VarKeyName, control.VarKeyValue);
        else
            EnableIfUsable(control, control.VarKeyName, control.VarKeyValue);
    }

    /// <summary>
    /// A click may have emptied a list, or filled it with something else to choose from. All else is for whoever serves the click: what he has asked the
    /// server for may still be on its way.
    /// </summary>
    static void EnableUsable(PnxWindow? window)
    {
        if (!window.Exists())
            return;
        foreach (var button in window.Owner.AllBelow<PnxButton>())
            EnableIfUsable(button, button.VarKeyName, button.VarKeyValue);
    }
}
