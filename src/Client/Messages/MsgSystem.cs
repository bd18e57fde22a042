namespace Larkon.Client;

/// <summary>
/// The one road by which the client tells the player something. A message is a row of the table "MsgSystem"; the row says
/// whether it is a dialog, a line of the chat, or a text that floats over the scene.
/// </summary>
public sealed partial class MsgSystem
{
    const long CommanderVar = ENUMLIST._CMD_ID;

    /// <summary>Ends of the connection or the program.</summary>
    static readonly HashSet<string> Endings =
    [
        "SYS_Connect_CloseServer", "SYS_LogOut_Banishment", "SYS_LogOut_Double", "SYS_Notice_GameRestart",
        "SYS_Login_Disconnect", "SYS_Notice_GameRestart2", "SYS_LogOut_Disconnect",
    ];

    public static MsgSystem Instance => Singleton<MsgSystem>.Instance;

    /// <summary>The question that was shown last.</summary>
    public string LastStr_MSGS_ID => Dialogs.Last;

    static CSVStream? Table => CSVDataParser.Instance.Tables["MsgSystem"];

    /// <summary>Raises a message with the numbers that its text takes.</summary>
    public static void OnMsg(string id, params long[] parameters) => Instance.Raise(new Message(id, 0, [], parameters));

    /// <summary>Raises a message about a commander, or another key that its text and its window are bound to.</summary>
    public static void OnMsgSetCmd(string id, long key, params long[] parameters) => Instance.Raise(new Message(id, key, [], parameters));

    /// <summary>Raises a message by its number in the tables.</summary>
    public static void OnMsgFromServer(long number, long key, params long[] parameters)
    {
        if (CSVDataParser.Instance.GetMSGS_ID(number) is { } id)
            OnMsgSetCmd(id, key, parameters);
        else
            Log.Warning($"There is no message with the number {number}.");
    }

    /// <summary>
    /// Asks the player something (<c>OnMsgSetKeyvalue</c>). The numbers that it is about come to the method that hears the answer
    /// (<see cref="DialogAnswerAttribute"/>): "Yes" means what was asked, and nothing else.
    /// </summary>
    public static void Ask(string question, long[] about, params long[] parameters) => Instance.Raise(new Message(question, 0, about, parameters));

    /// <summary>The same for what other players or the server can change meanwhile: the question closes when that happens.</summary>
    /// <param name="subject">Reads what has to stay as it is, such as the price. Called at each step while the question is open.</param>
    public static void Ask(string question, long[] about, Func<long> subject, params long[] parameters)
    {
        var asked = subject();
        Instance.Raise(new Message(question, 0, about, parameters) { IsOutdated = () => subject() != asked });
    }

    /// <summary>The same for a question whose text takes words.</summary>
    public static void Ask(string question, long[] about, string word, params string[] others) => RaiseWithWords(question, about, [word, .. others]);

    /// <summary>Raises a message whose text takes words.</summary>
    public static void OnMsgWithString(string id, params string[] words) => RaiseWithWords(id, [], words);

    /// <summary>Shows what the connections have to say.</summary>
    public void Listen() => ConnectionMessages.Instance.Raised += (id, arguments) =>
        OnMsg(id, [.. arguments.Select(argument => Convert.ToInt64(argument))]);

    /// <summary>The text of a message as it stands in the tables, or none when there is no such message.</summary>
    public static string? TextOf(string id) =>
        Table?.GetStringData(id, "MSGS_STRING") is { } text ? StringManager.Instance.GetString_KR(text) : null;

    /// <summary>What players typed in the words is never read as a template.</summary>
    static void RaiseWithWords(string id, long[] about, string[] words)
    {
        if (TextOf(id) is { } template && StringManager.Instance.MakeStringWithStrParam(template, words) is { } text)
            Instance.Raise(new Message(id, 0, about, []) { Text = text });
    }

    void Raise(Message message)
    {
        // The Tessel platform sells its gold by itself.
        if (GlobalConfig.Instance.IsTessel && message.Id is "NSYS_NOMONEY_CASH" or "NSYS_NOMONEY_GOLD")
            message = message with { Id = message.Id + "2" };
        var isDialog = IsDialog(message.Id);
        if (!isDialog)
            ShowLine(message, Table?.GetStringData(message.Id, "MSGS_TYPE"));
        // Whoever listens may change what a dialog is about to show.
        MessageHandlers.Raised.Find(message.Id)?.Invoke(message.Parameters);
        if (isDialog)
            Show(message);
    }

    /// <summary>Whether a message opens a window. The others are lines in the chat or over the map.</summary>
    public static bool IsDialog(string id) => Table?.GetStringData(id, "MSGS_TYPE") is not (null or "3" or "4" or "6" or "7" or "8");

    /// <summary>What other lords do is told when their names are known. The first number of such a line is a lord, in one line the second as well.</summary>
    static void ShowLine(Message message, string? type)
    {
        var lords = message.Id == "USERLOG_PVPWin" ? 2 : type is "3" or "7" ? Math.Min(1, message.Parameters.Length) : 0;
        if (type is null)
        {
            Unhandled.Report("message", message.Id);
            Add("NoMsg " + message.Id);
        }
        else if (message.Parameters.Length >= lords)
            NamelessLines.Instance.Add(message.Parameters[..lords], () =>
                Add(message.Text ?? StringManager.Instance.MakeString(TextOf(message.Id), message.Parameters, CommanderVar, message.Key)));

        void Add(string? text)
        {
            if (text != null)
                MessageLines.Instance.Add(new MessageLine(message.Id, text, ToGuild: type == "7", Floats: type == "4", Runs: type == "8"));
        }
    }
}

/// <summary>A raised message.</summary>
/// <param name="Key">What its text and its window are bound to.</param>
/// <param name="Kept">Numbers for the answer.</param>
/// <param name="Parameters">Numbers for the text.</param>
sealed record Message(string Id, long Key, long[] Kept, long[] Parameters)
{
    /// <summary>Whoever has raised it answers for what comes of it.</summary>
    public Wish? AskedBy { get; } = UnderWay.Instance.Present;

    /// <summary>The finished text, where it was made of words.</summary>
    public string? Text { get; init; }

    /// <summary>Whether the question no longer means what it says. Null where that can't happen.</summary>
    public Func<bool>? IsOutdated { get; init; }

    /// <summary>It has waited since before the map was there, and whoever listens to it hasn't been told.</summary>
    public bool IsUnheard { get; init; }
}
