using System.Globalization;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Fills windows. A window is bound to a var and a key, such as a commander's id, and each visible control is asked for its content. Each control
/// keeps var and key for the methods that serve it.
/// </summary>
public sealed partial class GUIManager
{
    public void UpdateContents(string? path, long keyVar = 0, long key = 0) => UpdateContents(FindGUIWindow(path), keyVar, key);

    public void UpdateContents(PnxWindow? window, long keyVar = 0, long key = 0)
    {
        if (window is null)
            return;
        using (LateComers.Instance.Filling())
        {
            UpdateContentsControl(window, keyVar, key);
            InUpdateContents(window, keyVar, key);
        }
        if (window.IsFitting)
            window.FitContent();
    }

    /// <summary>Fills an open window again at the end of the step, for the same key. Several calls in a step fill it only once.</summary>
    public void Refresh(string? path)
    {
        if (FindGUIWindow(path) is { } window && Windows.Stale.Add(window))
            Game.Current.AtEndOfStep(FillStale);
    }

    void FillStale()
    {
        var stale = Windows.Stale.ToArray();
        Windows.Stale.Clear();
        foreach (var window in stale.Where(window => window.Exists()))
            UpdateContents(window, window.VarKeyName, window.VarKeyValue);
    }

    /// <summary>Fills one group of a window.</summary>
    public void UpdateContentsGroup(PnxWindow? window, string group, long keyVar = 0, long key = 0)
    {
        if (window?.GetControlByType<PnxGroup>(group) is { } found)
            InUpdateContents(found, keyVar, key);
    }

    /// <summary>Fills one control of an open window.</summary>
    public void UpdateControlSpecial(string? path, string control, long keyVar = 0, long key = 0)
    {
        if (FindControl<PnxControl>(path, control) is { } found)
            UpdateContentsControl(found, keyVar, key);
    }

    [DelayedCall("UpdateContents")]
    void UpdateLater(string guiPath, long keyVar, long keyValue) => UpdateContents(guiPath, keyVar, keyValue);

    [DelayedCall("UpdateContentsGroup")]
    void UpdateLater(string guiPath, string groupName, long keyVar, long keyValue) =>
        UpdateContentsGroup(FindGUIWindow(guiPath), groupName, keyVar, keyValue);

    /// <summary>
    /// Fills all visible controls in a container. Hidden ones are filled when they are shown. A list may change the var for the controls after it.
    /// </summary>
    public void InUpdateContents(PnxContainerControl container, long keyVar, long key)
    {
        Bind(container, keyVar, key);
        using var filling = LateComers.Instance.Filling();
        foreach (var child in container.ChildControls)
        {
            if (child is { Visible: false, IsBlank: false })
                child.FillWhenShown = LateComers.Fill;
            else
                TryFill(child, ref keyVar, key);
        }
    }

    /// <summary>Fills a control. An exception is logged, and the control keeps its content.</summary>
    internal void TryFill(PnxControl control, ref long keyVar, long key)
    {
        try
        {
            Fill(control, ref keyVar, key);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Binding {control}");
        }
    }

    static void Bind(PnxControl control, long keyVar, long key) =>
        (control.VarKeyName, control.VarKeyValue, control.FillWhenShown) = (keyVar, key, null);

    /// <summary>Fills a list with rows, a group with its controls, and any other control with its own content.</summary>
    void Fill(PnxControl control, ref long keyVar, long key)
    {
        if (control is IRowList list)
            FillList(control, list, ref keyVar, key);
        else if (control is PnxGroup group)
            InUpdateContents(group, keyVar, key);
        else
            UpdateContentsControl(control, keyVar, key);
    }

    /// <summary>Asks for the content of a control and shows it. A method without a return value adds to what the tables say.</summary>
    /// <param name="parameters">Numbers for the placeholders in the control's text from the tables.</param>
    public void UpdateContentsControl(PnxControl control, long keyVar, long key, int row = 0, params ReadOnlySpan<long> parameters)
    {
        Bind(control, keyVar, key);
        var getter = ControlMethods.Find(Service.Onxxx, control.Name);
        if (getter is not { HasAnswer: true } && StringManager.Instance.GetStringFromUITable(control, keyVar, key, parameters) is { } content)
            Show(control, content);
        var answer = getter?.Call(control, keyVar, key, row);
        if (getter is { HasAnswer: true })
            Show(control, answer as ControlContent? ?? default);
        control.Answer = (control.Text, control.Image);
        EnableIfUsable(control, keyVar, key);
    }

    static void EnableIfUsable(PnxControl control, long keyVar, long key)
    {
        if (ControlMethods.Find(Service.CanClick, control.Name) is { } answer)
            control.Enabled = answer.Call(control, keyVar, key) is true;
    }

    internal static void Show(PnxControl control, ControlContent content)
    {
        (control.IsBlank, control.IsTextTyped) = (content.IsNothing, content.IsTyped);
        if (content.IsNothing)
            return;
        if (!content.IsPicture)
            control.Text = control is PnxLabel { IsOnlyString: false } && !content.IsTyped ? Grouped(content.Value ?? "") : content.Value ?? "";
        else if (string.IsNullOrEmpty(content.Value))
            control.SetImageToOrigin();
        else if (content.Value != ControlContent.Unchanged)
            control.Image = ImgFactory.LoadImage("Img/" + content.Value);
    }

    /// <summary>Adds thousands separators if the text is a plain number.</summary>
    static string Grouped(string text) =>
        text.Length is >= 2 and <= 11 && text[0] != '0' && long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? CSUtils.GetString_Currency(number)
            : text;
}
