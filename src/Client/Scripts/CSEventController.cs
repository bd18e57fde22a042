using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Starts scripts and leads the player through them. There is one at a time: a talk about a mission ends whatever is going on, every
/// other script is refused meanwhile.
/// </summary>
public sealed class CSEventController
{
    const double SecondsBetweenTries = 0.3;
    const string SecondTest = "TPhase_Migration_020";

    /// <summary>Lessons about battles.</summary>
    static readonly string[] ToldInBattle = ["TPhase_Warlord", "TPhase_Warlord2", "TPhase_1"];

    StepScript? script;
    Quest_ESS_Template? talk;
    int lastId;

    public static CSEventController Instance => Singleton<CSEventController>.Instance;

    static CSClientErrorReporter Reporter => CSClientErrorReporter.Instance;

    /// <summary>Whether something is shown over which nobody speaks.</summary>
    static bool IsStageTaken => GainedCards.IsSomebodyIntroduced || GuildWarBanners.IsPresenting;

    public bool IsBusy => script.Exists() || talk.Exists();

    /// <summary>Starts a script by its name, unless one is going on.</summary>
    /// <returns>Whether it will begin.</returns>
    public bool OpenESS(string essName)
    {
        if (script.Exists())
        {
            Reporter.ReportAndLog(
                $"[ESS] dropped. running={script.Name} requested={essName}", $"[ESS] dropped. running={script.Name} {script.State} requested={essName}");
            return false;
        }
        if (talk.Exists())
        {
            Reporter.ReportAndLog(
                $"[ESS] dropped. quest ESS running. requested={essName}",
                $"[ESS] dropped. quest ESS running. runningMsgsID={talk.MsgsID} {talk.State} requested={essName}");
            return false;
        }
        if (ScriptLibrary.Instance.Find(essName) is not { } steps)
        {
            Reporter.ReportAndLog("[ESS] type not found. name=" + essName);
            return false;
        }
        script = new SceneObject(essName).Add(new StepScript(essName, steps));
        return true;
    }

    /// <summary>
    /// Starts a script as soon as nobody else is speaking: several things may happen at once, and each has somebody to tell it. Only
    /// lessons about battles are told in a battle, and how one has ended is read before anybody speaks.
    /// </summary>
    [DelayedCall("CallESS")]
    void CallESS(string essName)
    {
        var isFighting = CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && !CSSceneController.Instance.IsFirstGame;
        if (IsBusy || ResultWindow.IsBattleResultOpen || IsStageTaken || (isFighting && !ToldInBattle.Contains(essName)))
            KXTimer.ReserveFunctions(SecondsBetweenTries, "CallESS", ("ESSName", essName));
        else
            OpenESS(essName);
    }

    /// <summary>Starts the talk about a mission.</summary>
    /// <param name="essName">How the names of its messages begin.</param>
    [DelayedCall("MakeQuestESS")]
    public void MakeQuestESS(string essName)
    {
        if (IsStageTaken)
        {
            KXTimer.ReserveFunctions(SecondsBetweenTries, "MakeQuestESS", ("ESSName", essName));
            return;
        }
        if (talk.Exists())
            talk.AutoRequestNext();
        else if (script.Exists())
            script.AutoRequestNext();
        talk = new SceneObject(essName).Add(new Quest_ESS_Template(essName));
        talk.Init();
    }

    /// <summary>The player wants to hear the next line. What a script has left behind can be closed as well.</summary>
    public void NextButtonClicked()
    {
        if (!IsBusy && !MsgSystem.Instance.FinishWords())
            MsgSystem.Instance.DeleteCurTutorialMsgUI();
        if (script.Exists())
            script.ReadOn();
        if (talk.Exists())
            talk.ReadOn();
    }

    /// <summary>The player has heard enough.</summary>
    public void SkipAll()
    {
        MsgSystem.Instance.DeleteCurTutorialMsgUI();
        if (script.Exists())
            script.AutoRequestNext();
        if (talk.Exists())
            talk.AutoRequestNext();
    }

    /// <summary>Shows a game master what becomes of a script that comes too early.</summary>
    public void TestOverlapESS(string first = SecondTest, string? second = null)
    {
        Log.Error($"[ESS] TestOverlap start. first={first} second={second ?? first}");
        var isOpened = OpenESS(first);
        Log.Error($"[ESS] TestOverlap first opened={isOpened} id={(script.Exists() ? script.ESSId : -1)}");
        Game.Current.Calls.Book(2, nameof(TestOverlapESS), () => OpenESS(second ?? first));
    }

    internal int NextId() => ++lastId;

    [OnText(PacketCommandID.PCCOMMAND_GC_OPEN_ESS)]
    void OnOpenESS(Packet packet) => OpenESS(packet.AsciiText);
}
