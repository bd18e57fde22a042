using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Dialogs. They are shown at once, or wait while the player must not be disturbed.</summary>
public sealed partial class MsgSystem
{
    const string TemplateRoot = "Prefabs/";

    /// <summary>The dialogs of the present account. They are dropped at logout.</summary>
    sealed class Questions : IAccountState
    {
        public Queue<Message> Waiting { get; } = new();

        /// <summary>The messages that were open when a battle or a visit closed all windows.</summary>
        public List<Message> Unread { get; } = [];

        /// <summary>Starts the talk again that was running when the windows were closed; null if none was.</summary>
        public Action? Talk { get; set; }

        public bool IsEnabled { get; set; } = true;

        public string Last { get; set; } = "";

        /// <summary>The path of the last window with a speech.</summary>
        public string Speech { get; set; } = "";

        /// <summary>The text field that had the focus before the dialog.</summary>
        public PnxTextInput? Field { get; set; }
    }

    static Questions Dialogs => Singleton<Questions>.Instance;

    /// <summary>Whether a dialog is open that has not been answered. Maps and lists ignore clicks then.</summary>
    public bool IsMSGDialogOpend => IsDialogOpen(except: null);

    /// <summary>Whether a message or question is open that the player has not answered. A character's speech doesn't count.</summary>
    public bool IsAnswerAwaited => IsDialogOpen(except: Dialogs.Speech);

    /// <summary>Whether dialogs are shown. While this is off, they wait.</summary>
    public bool IsMsgSystemEnable
    {
        get => Dialogs.IsEnabled;
        set
        {
            Dialogs.IsEnabled = value;
            CheckMsgSystemQueue();
        }
    }

    /// <summary>Shows dialogs again, after code has switched them off and booked this call.</summary>
    [DelayedCall("SetMsgSystemEnable")]
    void SetMsgSystemEnable() => IsMsgSystemEnable = true;

    public bool IsMsgQueueEmpty => Dialogs.Waiting.Count == 0;

    /// <summary>Adds a dialog to those that wait, without showing it.</summary>
    public void AddMsgFromServer(string id, long key, params long[] parameters) =>
        Dialogs.Waiting.Enqueue(new Message(id, key, [], parameters) { IsUnheard = true });

    /// <summary>Shows the next waiting dialog.</summary>
    /// <returns>Whether a dialog was waiting.</returns>
    [OnMapBegun(2)]
    public bool CheckMsgSystemQueue()
    {
        if (IsMsgQueueEmpty)
            return false;
        if (IsMsgSystemEnable)
            Open(Dialogs.Waiting.Dequeue());
        return true;
    }

    /// <summary>
    /// Called before all windows close. Stores open messages, but not questions, to show them again when the player is back on the map. A talk begins again.
    /// </summary>
    public static void KeepUnread()
    {
        if (CSEventController.Instance.Interrupt() is { } talk)
        {
            Dialogs.Talk = talk;
            GUIManager.Instance.DeleteGUIObject(Dialogs.Speech);
        }
        Instance.FinishWords();
        foreach (var path in GUIManager.Instance.OpenWindows)
        {
            if (GUIManager.Instance.FindGUIWindow(path) is { IsClosing: false, Param.MsgSystemID: { } id } window && MessageHandlers.Answers.Find(id) is null)
                Dialogs.Unread.Add(new Message(id, window.VarKeyValue, [], []) { Text = LabelOf(window)?.Text });
        }
    }

    [On<BackOnMap>]
    void ShowUnread()
    {
        var unread = Dialogs.Unread.ToList();
        Dialogs.Unread.Clear();
        unread.ForEach(Show);
        Dialogs.Talk?.Invoke();
        Dialogs.Talk = null;
    }

    /// <summary>Closes the dialog of a message, as if the player had cancelled it.</summary>
    public void DeleteMsgUI(string id)
    {
        Dialogs.Unread.RemoveAll(message => message.Id == id);
        if (TemplateOf(id) is { } template && GUIManager.Instance.FindGUIWindow(template + id) is { } window)
            MsgUIButtonClicked(MSGButtonClickType.Cancel, window);
    }

    /// <summary>Passes the answer on, closes the dialog and shows the next one.</summary>
    public void MsgUIButtonClicked(MSGButtonClickType clicked, PnxWindow window)
    {
        if (window.IsClosing)
            return;
        var id = window.Param.MsgSystemID;
        try
        {
            if (id != null)
                MessageHandlers.Answers.Find(id)?.Invoke(new DialogAnswer(id, clicked, window));
        }
        finally
        {
            GUIManager.Instance.DeleteGUIObject(window);
            CheckMsgSystemQueue();
            RestoreFocus();
        }
    }

    /// <summary>Gives the focus back to the text field after the last dialog.</summary>
    void RestoreFocus()
    {
        if (IsMSGDialogOpend)
            return;
        if (Dialogs.Field is { IsShown: true, Enabled: true } field && field.Exists() && Game.Current.Router.KeyTarget is null)
            field.SetFocus();
        Dialogs.Field = null;
    }

    static bool IsDialogOpen(string? except)
    {
        foreach (var path in GUIManager.Instance.OpenWindows)
        {
            if (path != except && GUIManager.Instance.FindGUIWindow(path) is { IsClosing: false, Param.MsgSystemID: not null })
                return true;
        }
        return false;
    }

    static string? TemplateOf(string id) =>
        Table?.GetStringData(id, "MSGS_PREFAB") is { Length: > 1 } path
            ? UIPathInfo.GetGUIPath(path.StartsWith(TemplateRoot) ? path[TemplateRoot.Length..] : path) : null;

    void Show(Message message)
    {
        if (IsMsgSystemEnable && IsMsgQueueEmpty)
        {
            Open(message);
            return;
        }
        Dialogs.Waiting.Enqueue(message);
        CheckMsgSystemQueue();
    }

    static void Open(Message message)
    {
        if (message.IsUnheard)
            MessageHandlers.Raised.Find(message.Id)?.Invoke(message.Parameters);
        Dialogs.Last = message.Id;
        if (TemplateOf(message.Id) is not { } template)
        {
            Unhandled.Report("dialog of the message", message.Id);
            return;
        }
        var path = template + message.Id;
        var manager = GUIManager.Instance;
        if (manager.FindGUIWindow(path) is { IsClosing: true })
            manager.RemoveGUI(path);
        var window = manager.FindGUIWindow(path);
        NoticeWindows.Close_164_WIN_EndApp();
        Dialogs.Field ??= Game.Current.Router.KeyTarget as PnxTextInput;
        if (window != null)
            manager.UpdateContents(path, CommanderVar, message.Key);
        else if (GUIManager.BuildGUI(template) is { } built)
            window = manager.AddGUIObject(path, built, CommanderVar, message.Key);
        if (window is null)
        {
            Unhandled.Warn($"The message {message.Id} isn't shown, because there is no window {template}.");
            return;
        }
        manager.FindGUIForm(path)?.Focus();
        var param = window.Param = new CSParamProperty { MsgSystemID = message.Id, Param = [.. message.Kept.Cast<object?>()] };
        MapArrows.ClearArrowBtns();
        window.AskedBy = message.AskedBy;
        window.StopRoutines(nameof(CloseOutdated));
        if (message.IsOutdated is { } isOutdated)
            window.Run(CloseOutdated(window, isOutdated), nameof(CloseOutdated));
        OnOpened(path);
        Singleton<DialogPictures>.Instance.Fill(window, message.Id);
        var missed = CSUsersInfo.Instance.MissedNames;
        ShowText(Write(message)); // Unlike lines, dialogs don't wait for names.
        if (CSUsersInfo.Instance.MissedNames > missed)
            NamelessLines.Instance.Add(() => Write(message), ShowText);
        if (Table?.GetStringData(message.Id, "MSGS_SE") is { Length: > 1 } sound && Game.Current.Assets.Sound(sound) is { } clip)
            Sounds.PlayOnce(clip);

        void ShowText(string? text)
        {
            // By the time a name arrives, the window may show another message with the same id.
            if (!window.Exists() || window.Param != param || LabelOf(window) is not { } label)
                return;
            label.Text = text ?? "";
            WindowLook.MakeRoom(window, label);
        }
    }

    static IEnumerable<Wait> CloseOutdated(PnxWindow window, Func<bool> isOutdated)
    {
        yield return Wait.Until(isOutdated);
        Instance.MsgUIButtonClicked(MSGButtonClickType.Cancel, window);
    }

    /// <summary>The label for the text. Its name ends with "Message", or with another word for speeches and prices.</summary>
    static PnxLabel? LabelOf(PnxWindow window) => window.GetControlByTypes<PnxLabel>()
        .Find(label => label.Name.Split('_')[^1] is "Message" or "TutorialSpeech" or "GoldUseCoolTime");
}
