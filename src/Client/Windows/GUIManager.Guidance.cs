using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Missions and tutorials show the control to use next: a frame lies around it, and a pointer stands beside it. A window has one
/// frame at a time, the first one.
/// </summary>
public sealed partial class GUIManager
{
    /// <summary>While this is off, missions point at nothing new.</summary>
    public bool SwitchCheckHighlight { get; set; } = true;

    [DelayedCall("SwitchCheckHighlight")]
    [OnMapBegun]
    void CheckHighlightAgain() => SwitchCheckHighlight = true;

    /// <summary>Frames a control and points at it. Without a mission there is no pointer.</summary>
    public void HighLightControl(PnxControl? control, long quest = 0, GUIDepth depth = GUIDepth.MostTop, bool isPointedAt = true)
    {
        if (!control.Exists() || !control.Owner.IsActive || control.Parent is not PnxContainerControl container || control.ParentWindow is not { } window
            || HighlightFrame.IsBehindWindow(control))
            return;
        if (FrameIn(window) is { } other)
        {
            if (other.IsWanted)
            {
                // The pointer has been elsewhere, and comes back.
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

    /// <summary>The same for a control of an open window. The phone's menus hide some of them behind others.</summary>
    public void HighLightControl(string path, string control, long quest) => HighLightControl(PhoneGuidance.FindWayTo(path, control), quest);

    /// <summary>The control is no longer pointed at.</summary>
    public void DeHighLightControl(PnxControl? control)
    {
        if (control?.ParentWindow is { } window && FrameIn(window) is { } frame && frame.Target == control)
            frame.Owner.Destroy();
    }

    /// <summary>Nothing beside the control is pointed at for this mission any more, whichever of them it was.</summary>
    public void DeHighLightControl(PnxControl? control, long quest)
    {
        if (control?.ParentWindow is { } window && FrameIn(window) is { } frame && frame.Owner.Parent == control.Owner.Parent
            && (frame.Target == control || frame.Quest == quest))
            frame.Owner.Destroy();
        DeleteMouseLeftClickUI(quest);
    }

    /// <inheritdoc cref="DeHighLightControl(PnxControl?, long)"/>
    public void DeHighLightControl(string path, string control, long quest) => DeHighLightControl(FindControl<PnxControl>(path, control), quest);

    /// <summary>Nothing inside is pointed at any more.</summary>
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

    /// <summary>Points at a button of a window as long as a mission goes on.</summary>
    public void OnHighLightWindowInBtn(PnxWindow? window, string button, long quest)
    {
        if (Player.IsBusyWith(quest))
            HighLightControl(window?.GetControlByType<PnxButton>(button), quest);
        else
            OffHighLightWindowInBtn(window, button, quest);
    }

    /// <summary>Points at a tab as long as a mission goes on and the player is not there.</summary>
    public void OnHighLightWindowInTgl(PnxWindow? window, string TglName, long QuestID)
    {
        if (!Player.IsBusyWith(QuestID) || window?.GetControlByType<PnxToggle>(TglName) is not { } tab)
            return;
        if (tab.Value)
            DeHighLightControl(tab, QuestID);
        else
            HighLightControl(tab, QuestID);
    }

    /// <summary>The button's part of a mission is done, but the mission goes on.</summary>
    public void StepOffHighLightWindowInBtn(PnxWindow? window, string button, long quest)
    {
        if (Player.IsBusyWith(quest))
            DeHighLightControl(window?.GetControlByType<PnxButton>(button));
    }

    /// <summary>Stops pointing at a button when its mission is over.</summary>
    public void OffHighLightWindowInBtn(PnxWindow? window, string button, long quest)
    {
        if (!Player.IsBusyWith(quest) && window?.GetControlByType<PnxButton>(button) is { } found)
            DeHighLightControl(found, quest);
    }

    /// <summary>
    /// A question to the player comes first. The button that was pointed at is pointed at again after the answer, but for the ways to a larger
    /// castle: the answer may have raised it.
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
