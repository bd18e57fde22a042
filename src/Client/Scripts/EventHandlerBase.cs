namespace Larkon.Client;

/// <summary>
/// A running talk or lesson. The player goes through it step by step. A step that fails is
/// reported and skipped. Meanwhile the map ignores clicks, and no hints point at anything.
/// </summary>
public abstract class EventHandlerBase : Component
{
    double openTime = -1;

    /// <summary>The number of the script in reports. It is given when it is first needed.</summary>
    public int ESSId => field == 0 ? field = CSEventController.Instance.NextId() : field;

    /// <summary>Whether a click continues the script.</summary>
    public bool BtnClickEnable { get; set; }

    /// <summary>Whether a click anywhere on the screen continues the script.</summary>
    public bool IsAnyClickEnable { get; set; }

    /// <summary>The index of the next step.</summary>
    public int CurrentStep { get; private set; }

    public abstract int StepCount { get; }

    public double OpenedSeconds => openTime < 0 ? -1 : Game.Current.Time.Real - openTime;

    protected abstract string Title { get; }

    /// <summary>The script's state for reports.</summary>
    public string State => FormattableString.Invariant($"id={ESSId} step={CurrentStep}/{StepCount} openSec={OpenedSeconds:F1}");

    /// <summary>
    /// Handles a click of the player. If the text is still appearing, shows all of it; otherwise
    /// continues. It waits for the end of the step, so that a click that is reported twice counts once.
    /// </summary>
    public void ReadOn() => Game.Current.AtEndOfStep(Continue);

    void Continue()
    {
        if (this.Exists() && !MsgSystem.Instance.FinishWords())
            RequestNext();
    }

    /// <summary>Runs the next step or ends the script, if a click may continue it.</summary>
    public void RequestNext()
    {
        if (!BtnClickEnable)
            return;
        MsgSystem.Instance.DeleteCurTutorialMsgUI();
        if (CurrentStep >= StepCount)
            Close();
        else
            RunNext();
    }

    /// <summary>Runs all remaining steps at once, so that their effects aren't lost, and ends the script.</summary>
    public void AutoRequestNext()
    {
        while (this.Exists())
        {
            MsgSystem.Instance.DeleteCurTutorialMsgUI();
            if (CurrentStep >= StepCount)
                Close();
            else
                RunNext();
        }
    }

    public void Close() => Owner.Destroy();

    /// <summary>Shows a picture over the map until the script ends. The parameters are those of <see cref="ResourceMgr.AllocImage"/>.</summary>
    public CS3DImage AllocImage(string imagepath, int x, int y, float z, int width = 0, int height = 0) =>
        ResourceMgr.AllocImage(Owner, imagepath, x, y, z, width, height);

    protected abstract void Run(int step);

    protected void Begin()
    {
        openTime = Game.Current.Time.Real;
        CSPlayer.Instance.IsESSOpened = true;
        RunNext();
    }

    protected override void OnFrame()
    {
        if (IsAnyClickEnable && Game.Current.Input.WasReleased(PointerButton.Left) && MsgSystem.Instance.IsSpeechInFront)
        {
            BtnClickEnable = true;
            ReadOn();
        }
        // Whatever else closes the speech closes the only button that could continue the script.
        if (openTime >= 0 && BtnClickEnable && !MsgSystem.Instance.IsSpeaking)
            AutoRequestNext();
    }

    protected override void OnDestroyed()
    {
        if (openTime >= 0)
            CSPlayer.Instance.IsESSOpened = false;
    }

    void RunNext()
    {
        var step = CurrentStep++;
        try
        {
            Run(step);
        }
        catch (Exception failure)
        {
            CSClientErrorReporter.Instance.ReportAndLog($"[ESS] step failed ess={Title} step={step}/{StepCount}\n{failure}");
            BtnClickEnable = true;
        }
        // Without a speech there is nothing to click.
        if (this.Exists() && !MsgSystem.Instance.IsSpeaking)
            RequestNext();
    }
}
