/*
 * Lets the player pick a grade and, once he confirms, merges its commanders pair by pair.
 * StartAutoMixing queues their ids, and RequestNextAutoMixing takes two of them and schedules
 * three delayed steps: left card, right card, then the request. After a request the chain pauses
 * until RequestNextAutoMixing is called again, while a refused pair continues it at once.
 * IsAutoMixing guards each round, and stopping clears the queue and the pending steps.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Merges all commanders of one grade in pairs, until fewer than two are left.</summary>
sealed class AutomaticMerging : WindowCode<AutomaticMerging>
{
    readonly Queue<long> waitingToMerge = [];
    /// <summary>
    /// Selected when the list is filled again, so the player finds the grade he merged last.
    /// </summary>
    long lastMergedGrade = 1;

    public bool IsAutoMixing { get; private set; }

    public void Update_5554_DDL_MixGradeList(PnxWindow window)
    {
        const int highest = 8;
        if (window.GetControlByType<PnxDropDownList>("5554_DDL_MixGradeList") is not { } list)
            return;
        list.Clear();
        var grades = Enumerable.Range(1, highest);
        // Lists 1 to 8 on mobile devices and 8 to 1 elsewhere.
        foreach (var grade in GlobalConfig.Instance.IsMobile ? grades : grades.Reverse())
            list.AddItem(grade, grade + Text(3900079)).Selected = grade == lastMergedGrade;
    }

    static void ButtonClicked_5554_BTN_MixGrade()
    {
        if (TroopsWindow.Window is not { } window || window.GetSelectedDownListValue("5554_DDL_MixGradeList") is not (>= 1 and <= 8 and var grade))
            return;
        var filter = Math.Max(0, window.GetSelectedDownListValue("5554_DDL_GeneralFilterList"));
        // The answer handler takes the two values in brackets as its grade and filter, so their
        // order must match its parameters.
        MsgSystem.Ask("NSYS_MIX_GRADE_WARNING", [grade, filter], grade, grade, grade);
    }

    [DialogAnswer("NSYS_MIX_GRADE_WARNING")]
    void StartAutoMixing(long grade, long filter)
    {
        if (Merging.Instance.IsMerging)
            return;
        Merging.Instance.TakeFromCards(isLeft: true, isRight: true);
        lastMergedGrade = grade;
        waitingToMerge.Clear();
        foreach (var commander in Player.MyNation?.GetMixableCommanderIDList((CommanderFilterType)filter, grade) ?? [])
            waitingToMerge.Enqueue(commander);
        // Must be set before the first round is requested, which would otherwise return at once.
        IsAutoMixing = true;
        Merging.Instance.Update5554_BTN_Mix();
        RequestNextAutoMixing();
    }

    public void RequestNextAutoMixing()
    {
        if (!IsAutoMixing)
            return;
        // Of five queued commanders, two pairs are taken and the fifth stays unmerged.
        if (waitingToMerge.Count < 2)
        {
            StopAutoMixing();
            return;
        }
        // Both ids leave the queue now, though the cards are laid later. The growing delays keep
        // the order: left, right, then the check of both cards.
        KXTimer.ReserveFunctions(0.4, "AddCmdToLeftMix", ("CMDID", waitingToMerge.Dequeue()));
        KXTimer.ReserveFunctions(0.8, "AddCmdToRightMix", ("CMDID", waitingToMerge.Dequeue()));
        KXTimer.ReserveFunctions(1.2, "RequestNextPair");
    }

    [DelayedCall("AddCmdToLeftMix")]
    static void AddCmdToLeftMix(long cmdid) => Merging.Instance.Lay(cmdid, isLeft: true);

    [DelayedCall("AddCmdToRightMix")]
    static void AddCmdToRightMix(long cmdid) => Merging.Instance.Lay(cmdid, isLeft: false);

    /// <summary>Requests the merge of the pair on the cards. If one of them was refused, the next pair follows.</summary>
    [DelayedCall("RequestNextPair")]
    void RequestNextPair()
    {
        if (!IsAutoMixing)
            return;
        if (PnxFormsManager.Instance.IsModalWindowOpened)
        {
            // While a dialog is open, the player couldn't stop the merging.
            KXTimer.ReserveFunctions(0.4, "RequestNextPair");
            return;
        }
        if (Merging.Instance.MixLeftCMDID > 0 && Merging.Instance.MixRightCMDID > 0)
        {
            Merging.Instance.RequestMixCMD();
            return;
        }
        (Merging.Instance.MixLeftCMDID, Merging.Instance.MixRightCMDID) = (0, 0);
        RequestNextAutoMixing();
    }

    void StopAutoMixing()
    {
        ForceStopAutoMixing();
        MsgSystem.OnMsg("TEXTBOX_FINISH_GRADEMIX", lastMergedGrade);
        Merging.Instance.MergingChanged();
    }

    /// <summary>Called when the window has closed. When it opens again, the lowest grade is selected.</summary>
    public void Forget()
    {
        lastMergedGrade = 1;
        ForceStopAutoMixing();
    }

    void ForceStopAutoMixing()
    {
        IsAutoMixing = false;
        waitingToMerge.Clear();
        // Without this, a step already scheduled could still lay a card after the stop.
        foreach (var step in (string[])["AddCmdToLeftMix", "AddCmdToRightMix", "RequestNextPair"])
            KXTimer.CancelReserveFunctions(step);
    }
}
