using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Passes the events of controls to the methods that serve them.</summary>
public sealed partial class GUIManager
{
    static readonly Service[] PointerServices = [Service.Over, Service.Tip, Service.Clicked, Service.DoubleClicked, Service.Dropped];

    /// <summary>
    /// Some players double-click buttons out of habit. If a click has opened or closed a window or requested a change from the server, the button ignores
    /// clicks for this number of seconds. Otherwise all count, for example on buttons that turn a page.
    /// </summary>
    const double SecondsBetweenClicks = 0.35;

    /// <summary>Runs the method that serves a button, as a click does.</summary>
    /// <returns>Whether there is such a method.</returns>
    public bool Process_ButtonClickHandler(PnxControl source)
    {
        if (MethodFor(source) is not { } method)
            return false;
        if (UnderWay.Instance.Has(WishOf(source)))
            return true;
        var window = source.ParentWindow;
        if (window is not { IsBattleResult: true })
            Windows.LastUserButtonClickTime = Game.Current.Time.Real;
        Windows.IsClickUnderWay = true;
        try
        {
            var isAgreed = window is { Param.MsgSystemID: not null };
            Request(isAgreed ? window!.AskedBy : WishOf(source), () => method.Call(source, source.VarKeyName, source.VarKeyValue), isAgreed);
        }
        finally
        {
            Windows.IsClickUnderWay = false;
        }
        EnableUsable(window);
        return true;
    }

    /// <summary>The method that serves a button. In one edition, texts are checked first. A close button without its own method uses a common one.</summary>
    static ControlMethod? MethodFor(PnxControl button) =>
        (GlobalConfig.Instance.IsTessel ? ControlMethods.Find(Service.SpecialButtonClicked, button.Name) : null)
        ?? ControlMethods.Find(Service.ButtonClicked, button.Name)
        ?? (button.Name.EndsWith("_BTN_End", StringComparison.Ordinal) ? ControlMethods.Find(Service.ButtonClicked, "COMMON_BTN_End") : null);

    void ButtonClicked(PnxControl source)
    {
        var now = Game.Current.Time.Real;
        if (source == clicked.Button && now < clicked.Time + SecondsBetweenClicks && Windows.ChangedAt >= clicked.Time)
            return;
        clicked = (source, Game.Current.Input.Pointer, now);
        var sorts = source is PnxButton { IsGridTitle: true } title && Sort(title);
        if (MethodFor(source) != null)
        {
            DeHighLightControl(source);
            Process_ButtonClickHandler(source);
        }
        else if (!sorts)
        {
            Unhandled.Report("button", source.Name);
        }
    }

    /// <summary>Sorts the list below a column title.</summary>
    static bool Sort(PnxButton title)
    {
        if (title.ParentWindow?.GetControlByType<PnxGridGroup>() is not { } grid)
            return false;
        grid.SortData(title.GridIndex, title.GridSortType);
        grid.ReMakeTable();
        return true;
    }

    // The controls may exist longer than this manager, so the handlers use the current instance.
    static void AddEventHanderOnControl(PnxControl control)
    {
        if (control.IsMReleaseDetecting)
            control.Takes = static (place, index) => Instance.Takes(place, index);
        switch (control)
        {
            case PnxSlot:
                return;
            case PnxSlotList list:
                AddEventHanderOnList(list);
                return;
        }
        control.IsServed = Array.Exists(PointerServices, service => ControlMethods.Find(service, control.Name) != null);
        control.IsTold = Instance.HasSomethingToTell(control.Name) || TemplateFor(control) != null;
        control.MouseOver += (source, _) => Instance.ControlMouseOver(source);
        control.MouseOut += (source, _) => Instance.ControlMouseOut(source);
        switch (control)
        {
            case PnxButtonBase button:
                button.ButtonClick += (source, _) => Instance.ButtonClicked(source);
                return;
            case PnxTextInput field:
                field.TextChanged += (source, _) =>
                {
                    Instance.Serve(Service.Changed, source);
                    EnableUsable(source.ParentWindow);
                };
                field.EnterPressed += (source, _) => Instance.Enter(source);
                break;
            case IValueControl chosen:
                chosen.ValueChanged += (source, _) => Instance.ValueChanged(source);
                break;
            case PnxLabel label:
                label.TextLinkClicked += (_, link) => Do(label.Name, link.Account, () => TextLinks.Instance.AskAbout(label, link));
                break;
        }
        control.MouseClicked += (source, e) => Instance.Serve(e.MouseButton == MouseButton.Right ? Service.DoubleClicked : Service.Clicked, source);
        control.MouseDoubleClicked += (source, _) => Instance.Serve(Service.DoubleClicked, source);
        control.MouseDragStart += (source, _) => Instance.Serve(Service.Lifted, source);
        control.MouseReleased += (source, _) => Instance.Serve(Service.Dropped, source);
    }

    void ValueChanged(PnxControl source)
    {
        var window = source.ParentWindow;
        if (source is PnxToggle toggle && IsTab(toggle))
            TabClicked(toggle);
        else
            Serve(Service.Changed, source);
        EnableUsable(window);
    }

    /// <summary>Enter in a text field clicks the window's confirm button, unless the field has an Entered method.</summary>
    void Enter(PnxControl field)
    {
        if (!Serve(Service.Entered, field))
            Confirm(field.ParentWindow);
    }

    /// <summary>Handles Enter in a field: moves the focus to another field if that is empty, and otherwise clicks the window's confirm button.</summary>
    public void GoOn(PnxControl field, string next)
    {
        if (field.ParentWindow?.GetControlByType<PnxTextInput>(next) is { Text: "" } empty)
            empty.SetFocus();
        else
            Confirm(field.ParentWindow);
    }

    void Confirm(PnxWindow? window)
    {
        var confirm = window?.GetControlByTypes<PnxButton>().Find(button => button is { IsConfirm: true, IsShown: true });
        if (confirm is not { Enabled: true })
            return;
        keyHaste.Act();
        Process_ButtonClickHandler(confirm);
    }

    /// <summary>Whether the current cargo can be dropped on a control or one of its entries.</summary>
    bool Takes(PnxControl place, int index) => ControlMethods.Find(Service.Takes, place.Name) is { } method
        ? method.Call(place, place.VarKeyName, place.VarKeyValue, index) is true
        : ControlMethods.Find(Service.Dropped, place.Name) != null;

    bool Serve(Service service, PnxControl control)
    {
        if (ControlMethods.Find(service, control.Name) is not { } method)
            return false;
        Handle(service, WishOf(control), () => method.Call(control, control.VarKeyName, control.VarKeyValue));
        return true;
    }
}
