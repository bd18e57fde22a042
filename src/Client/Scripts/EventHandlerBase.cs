namespace Larkon.Client;

/// <summary>
/// A talk or a lesson that is going on. The player goes through it step by step; a step that fails is reported and left out. While
/// there is one, the map takes no clicks and nothing is pointed at.
/// </summary>
public abstract class EventHandlerBase : Component
{
    double openTime = -1;

    /// <summary>Its number among all that were asked for theirs, in reports.</summary>
    public int ESSId => field == 0 ? field = CSEventController.Instance.NextId() : field;

    /// <summary>Whether a click leads on.</summary>
    public bool BtnClickEnable { get; set; }

    /// <summary>Whether a click leads on wherever it is.</summary>
    public bool IsAnyClickEnable { get; set; }

    /// <summary>The next step.</summary>
    public int CurrentStep { get; private set; }

    public abstract int StepCount { get; }

    public double OpenedSeconds => openTime < 0 ? -1 : Game.Current.Time.Real - openTime;

    protected abstract string Title { get; }

    /// <summary>How it stands, for reports.</summary>
    public string State => FormattableString.Invariant($"id={ESSId} step={CurrentStep}/{StepCount} openSec={OpenedSeconds:F1}");

    /// <summary>
    /// The player has clicked. Who has read faster than the words come sees all of them first. A click on the button that leads on may count
    /// anywhere as well: it is still one click.
    /// </summary>
    public void ReadOn() => Game.Current.AtEndOfStep(GoOn);

    void GoOn()
    {
        if (this.Exists() && !MsgSystem.Instance.FinishWords())
            RequestNext();
    }

    /// <summary>Does the next step, if a click leads on, or ends.</summary>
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

    /// <summary>Does all that is left at once, so that nothing of it is lost, and ends.</summary>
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

    /// <summary>Puts a picture over the map, placed like those of <see cref="ResourceMgr.AllocImage"/>. It goes with the script.</summary>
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
        // A battle that begins by itself takes the words away, and with them the only buttons that lead on.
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
        // Nobody can click on words that have not been said.
        if (this.Exists() && !MsgSystem.Instance.IsSpeaking)
            RequestNext();
    }
}
