using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Shows the control that the player should use next, for missions and tutorials: with a frame around it and a pointer beside it. A window has at
/// most one frame.
/// </summary>
public sealed partial class GUIManager
{
    /// <summary>While this is false, lessons show no new pointers.</summary>
    public bool SwitchCheckHighlight { get; set; } = true;

    [DelayedCall("SwitchCheckHighlight")]
    [OnMapBegun]
    void CheckHighlightAgain() => SwitchCheckHighlight = true;

    /// <summary>Shows a frame around a control, and a pointer beside it. Without a mission there is no pointer.</summary>
    public void HighLightControl(PnxControl? control, long quest = 0, GUIDepth depth = GUIDepth.MostTop, bool isPointedAt = true)
    {
        if (!control.Exists() || !control.Owner.IsActive || control.Parent is not PnxContainerControl container || control.ParentWindow is not { } window
            || HighlightFrame.IsBehindWindow(control))
            return;
        if (FrameIn(window) is { } other)
        {
            if (other.IsWanted)
            {
                // The pointer was at another frame in the meantime.
                if (isPointedAt && pointed is null)
                    PointAt(other);
                return;
            }
            other.Owner.Destroy();
        }
        var frame = HighlightFrame.Lay(container, control, quest, depth);
        if (isPointedAt)
            PointAt(frame);
    }

    /// <summary>
    /// Shows the frame and pointer at a control of an open window. On phones, if the control is in a menu, they are at the button that opens the menu.
    /// </summary>
    public void HighLightControl(string path, string control, long quest) => HighLightControl(PhoneGuidance.FindWayTo(path, control), quest);

    /// <summary>Removes the frame around a control.</summary>
    public void DeHighLightControl(PnxControl? control)
    {
        if (control?.ParentWindow is { } window && FrameIn(window) is { } frame && frame.Target == control)
            frame.Owner.Destroy();
    }

    /// <summary>
    /// Removes the frame around a control and the mission's pointer. If the frame is around another control of the same container, it is removed if
    /// it belongs to the mission.
    /// </summary>
    public void DeHighLightControl(PnxControl? control, long quest)
    {
        if (control?.ParentWindow is { } window && FrameIn(window) is { } frame && frame.Owner.Parent == control.Owner.Parent
            && (frame.Target == control || frame.Quest == quest))
            frame.Owner.Destroy();
        DeleteMouseLeftClickUI(quest);
    }

    public void DeHighLightControl(string path, string control, long quest) => DeHighLightControl(FindControl<PnxControl>(path, control), quest);

    /// <summary>Removes all frames in a container.</summary>
    public static void DeHighLightControls(PnxContainerControl container)
    {
        foreach (var frame in container.GetControlByTypes<HighlightFrame>())
            frame.Owner.Destroy();
    }

    public void DeHighLightControlFromAllControl()
    {
        foreach (var path in Windows.Order.ToArray())
        {
            if (FindGUIWindow(path) is { } window)
                DeHighLightControls(window);
        }
    }

    /// <summary>Shows a frame around a button while a mission is active, otherwise removes it.</summary>
    public void OnHighLightWindowInBtn(PnxWindow? window, string button, long quest)
    {
        if (Player.IsBusyWith(quest))
            HighLightControl(window?.GetControlByType<PnxButton>(button), quest);
        else
            OffHighLightWindowInBtn(window, button, quest);
    }

    /// <summary>Shows a frame around a tab while a mission is active and the tab isn't open.</summary>
    public void OnHighLightWindowInTgl(PnxWindow? window, string TglName, long QuestID)
    {
        if (!Player.IsBusyWith(QuestID) || window?.GetControlByType<PnxToggle>(TglName) is not { } tab)
            return;
        if (tab.Value)
            DeHighLightControl(tab, QuestID);
        else
            HighLightControl(tab, QuestID);
    }

    /// <summary>Removes the frame around a button while its mission is still active, because the player has done this step.</summary>
    public void StepOffHighLightWindowInBtn(PnxWindow? window, string button, long quest)
    {
        if (Player.IsBusyWith(quest))
            DeHighLightControl(window?.GetControlByType<PnxButton>(button));
    }

    /// <summary>Removes the frame around a button if its mission is no longer active.</summary>
    public void OffHighLightWindowInBtn(PnxWindow? window, string button, long quest)
    {
        if (!Player.IsBusyWith(quest) && window?.GetControlByType<PnxButton>(button) is { } found)
            DeHighLightControl(found, quest);
    }

    /// <summary>
    /// Removes all frames before a question is shown. The button with the pointer gets its frame back after the answer, except the buttons for
    /// upgrading the castle, which the answer may have upgraded.
    /// </summary>
    void SleepHighLightControl()
    {
        if (pointed is { Target: PnxButton { ParentWindow.Owner.Parent: { } form } button, Quest: var quest }
            && button.Name is not ("5133_BTN_Castle" or "5133_BTN_UpgradeCastle"))
            PointLater(1, form.Name, button.Name, quest);
        DeHighLightControlFromAllControl();
    }

    [DelayedCall("ReserveBtnHighLight")]
    void ReserveBtnHighLight(string guiName, string btnName, long questID)
    {
        if (!IsOpened(guiName))
            return;
        if (MsgSystem.Instance.IsMSGDialogOpend)
            PointLater(0.5, guiName, btnName, questID);
        else
            HighLightControl(FindControl<PnxControl>(guiName, btnName), questID);
    }

    static void PointLater(double seconds, string window, string button, long quest) =>
        KXTimer.ReserveFunctions(seconds, nameof(ReserveBtnHighLight), ("GUIName", window), ("BtnName", button), ("QuestID", quest));

    static HighlightFrame? FrameIn(PnxWindow window) => window.GetControlByType<HighlightFrame>();
}
