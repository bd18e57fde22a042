using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What controls tell reaches the method that carries their name.</summary>
public sealed partial class GUIManager
{
    /// <summary>Does what the button does, as if it had been clicked. A close button needs no method of its own.</summary>
    public void Process_ButtonClickHandler(PnxControl source)
    {
        if (source.ParentWindow is not { IsBattleResult: true })
            lastUserButtonClickTime = Game.Current.Time.Real;
        if (source is PnxButton { IsGridTitle: true } title && title.ParentWindow?.GetControlByType<PnxGridGroup>() is { } grid)
        {
            grid.SortData(title.GridIndex, title.GridSortType);
            grid.ReMakeTable();
            if (ControlMethods.Find(Service.ButtonClicked, title.Name) is null)
                return;
        }
        if (Serve(Service.ButtonClicked, source))
            return;
        if (source.Name.EndsWith("_BTN_End", StringComparison.Ordinal))
            DeleteGUIObject(source.ParentWindow);
        else
            Unhandled.Report("button", source.Name);
    }

    void AddEventHanderOnControl(PnxControl control)
    {
        if (control is PnxButtonBase button)
        {
            button.ButtonClick += (source, _) => Process_ButtonClickHandler(source);
            return;
        }
        if (control is PnxSlot)
            return;
        if (control is PnxSlotList list)
        {
            AddEventHanderOnList(list);
            return;
        }
        control.MouseClicked += (source, e) => Serve(e.MouseButton == MouseButton.Right ? Service.DoubleClicked : Service.Clicked, source);
        control.MouseDoubleClicked += (source, _) => Serve(Service.DoubleClicked, source);
        control.MouseReleased += (source, _) => Serve(Service.Dropped, source);
        switch (control)
        {
            case PnxTextInput field:
                field.TextChanged += (source, _) => Serve(Service.Changed, source);
                field.EnterPressed += (source, _) => Enter(source);
                break;
            case ListControl choice:
                choice.SelectionChange += (source, _) => Serve(Service.Changed, source);
                break;
            case PnxValueSlider slider:
                slider.ValueChanged += (source, _) => Serve(Service.Changed, source);
                break;
            case PnxNewHSlider slider:
                slider.ValueChanged += (source, _) => Serve(Service.Changed, source);
                break;
            case PnxToggle toggle:
                toggle.ValueChanged += (source, _) => Serve(Service.Changed, source);
                break;
        }
    }

    /// <summary>Enter does what the window's confirm button would do now.</summary>
    void Enter(PnxControl field)
    {
        if (Serve(Service.Entered, field) || field.ParentWindow is not { } window)
            return;
        var confirm = window.GetControlByTypes<PnxButton>().Find(button => button.IsConfirm);
        if (confirm is { Enabled: true, Visible: true })
            Process_ButtonClickHandler(confirm);
    }

    bool Serve(Service service, PnxControl control)
    {
        if (ControlMethods.Find(service, control.Name) is not { } method)
            return false;
        method.Call(this, control, control.VarKeyName, control.VarKeyValue);
        return true;
    }
}
