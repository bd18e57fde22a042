using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Starts scripts and passes the player's clicks to them. Only one script runs at a time. A talk about a mission ends a running one; other scripts are refused.
/// </summary>
public sealed class CSEventController
{
    const double SecondsBetweenTries = 0.3;

    /// <summary>Seconds after the last typed letter for which a player in a text field is assumed to go on writing.</summary>
    const double SecondsBetweenSentences = 20;

    const string SecondTest = "TPhase_Migration_020";

    /// <summary>The scripts that explain battles, and so can start in one.</summary>
    static readonly string[] BattleScripts = ["TPhase_Warlord", "TPhase_Warlord2", "TPhase_1"];

    StepScript? script;
    Quest_ESS_Template? talk;
    int lastId;

    public static CSEventController Instance => Singleton<CSEventController>.Instance;

    static CSClientErrorReporter Reporter => CSClientErrorReporter.Instance;

    /// <summary>Whether no character should speak now, because the screen shows something else or the player is writing.</summary>
    static bool IsScreenOccupied => GainedCards.IsSomebodyIntroduced || GuildWarBanners.IsPresenting || ResultWindow.IsBattleResultOpen
        || MsgSystem.Instance.IsAnswerAwaited || IsWriting;

    /// <summary>
    /// Whether the player is writing. The focus of a field alone doesn't show it: windows give it to their first field, and the chat keeps it after each line.
    /// </summary>
    static bool IsWriting => Game.Current.Router.Typing != null
        && (ChatInput.HasJustOpened || Game.Current.Time.Real < Game.Current.Input.TypedAt + SecondsBetweenSentences);

    public bool IsBusy => script.Exists() || talk.Exists();

    /// <summary>Starts a script by name, unless one is running.</summary>
    /// <returns>Whether the script will start.</returns>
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

    [DelayedCall("CallESS")]
    void CallESS(string essName) => StartInTurn(essName, () => OpenESS(essName));

    /// <summary>
    /// Starts a script or talk as soon as no other one is running. During a battle only scripts about battles start, and after it the player reads the result
    /// first.
    /// </summary>
    void StartInTurn(string essName, Action start)
    {
        var isFighting = CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && !CSSceneController.Instance.IsFirstGame;
        if (IsBusy || IsScreenOccupied || (isFighting && !BattleScripts.Contains(essName)))
            TryLater(essName, start);
        else
            start();
    }

    void TryLater(string essName, Action start) =>
        Game.Current.Calls.Book(SecondsBetweenTries, nameof(StartInTurn), () => StartInTurn(essName, start));

    /// <summary>Starts the talk about a mission, which ends a running script or talk. If it has to wait, it also waits for these.</summary>
    /// <param name="essName">The beginning of the ids of its messages.</param>
    [DelayedCall("MakeQuestESS")]
    public void MakeQuestESS(string essName)
    {
        if (IsScreenOccupied)
        {
            StartInTurn(essName, () => MakeQuestESS(essName));
            return;
        }
        if (talk.Exists())
            talk.AutoRequestNext();
        else if (script.Exists())
            script.AutoRequestNext();
        talk = new SceneObject(essName).Add(new Quest_ESS_Template(essName));
        talk.Init();
    }

    /// <summary>Continues the script or talk. Without one, closes a speech that is still open.</summary>
    public void NextButtonClicked()
    {
        if (!IsBusy && !MsgSystem.Instance.FinishWords())
            MsgSystem.Instance.DeleteCurTutorialMsgUI();
        if (script.Exists())
            script.ReadOn();
        if (talk.Exists())
            talk.ReadOn();
    }

    /// <summary>Skips the rest of the script or talk.</summary>
    public void SkipAll()
    {
        MsgSystem.Instance.DeleteCurTutorialMsgUI();
        if (script.Exists())
            script.AutoRequestNext();
        if (talk.Exists())
            talk.AutoRequestNext();
    }

    /// <summary>Ends the running script or talk, because its speech is about to close.</summary>
    /// <returns>A call that starts it again from its beginning; null if none was running.</returns>
    public Action? Interrupt()
    {
        var isTalk = talk.Exists();
        EventHandlerBase? running = isTalk ? talk : script;
        if (!running.Exists())
            return null;
        var name = running.Owner.Name;
        running.Close();
        return () => TryLater(name, isTalk ? () => MakeQuestESS(name) : () => OpenESS(name));
    }

    /// <summary>Shows a game master what happens when a script is started while another one is running.</summary>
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
