namespace Larkon.Client;

/// <summary>
/// Shows all messages to the player. A message is a row of the table "MsgSystem",
/// which says whether it is a dialog, a line in the chat or a text over the scene.
/// </summary>
public sealed partial class MsgSystem
{
    const long CommanderVar = ENUMLIST._CMD_ID;

    public static MsgSystem Instance => Singleton<MsgSystem>.Instance;

    /// <summary>The id of the last dialog.</summary>
    public string LastStr_MSGS_ID => Dialogs.Last;

    static CSVStream? Table => CSVDataParser.Instance.Tables["MsgSystem"];

    /// <summary>Raises a message with numbers for its text.</summary>
    public static void OnMsg(string id, params long[] parameters) => Instance.Raise(new Message(id, 0, [], parameters));

    /// <summary>Raises a message about a commander or another key, to which its text and its window are bound.</summary>
    public static void OnMsgSetCmd(string id, long key, params long[] parameters) => Instance.Raise(new Message(id, key, [], parameters));

    /// <summary>Raises a message by its number in the table.</summary>
    public static void OnMsgFromServer(long number, long key, params long[] parameters)
    {
        if (CSVDataParser.Instance.GetMSGS_ID(number) is { } id)
            OnMsgSetCmd(id, key, parameters);
        else
            Log.Warning($"There is no message with the number {number}.");
    }

    /// <summary>
    /// Asks the player a question (<c>OnMsgSetKeyvalue</c>). The numbers in <paramref name="about"/> are passed
    /// to the method with the <see cref="DialogAnswerAttribute"/>, so that the answer counts for what was asked.
    /// </summary>
    public static void Ask(string question, long[] about, params long[] parameters) => Instance.Raise(new Message(question, 0, about, parameters));

    /// <summary>Asks about something that other players or the server can change. The question closes if that happens.</summary>
    /// <param name="subject">Returns the value that must not change, such as the price. Called at each step while the question is open.</param>
    public static void Ask(string question, long[] about, Func<long> subject, params long[] parameters)
    {
        var asked = subject();
        Instance.Raise(new Message(question, 0, about, parameters) { IsOutdated = () => subject() != asked });
    }

    /// <summary>Asks the player a question that has texts as parameters.</summary>
    public static void Ask(string question, long[] about, string word, params string[] others) => RaiseWithWords(question, about, [word, .. others]);

    /// <summary>Raises a message with texts as parameters.</summary>
    public static void OnMsgWithString(string id, params string[] words) => RaiseWithWords(id, [], words);

    /// <summary>Begins to show the messages of the connections.</summary>
    public void Listen() => ConnectionMessages.Instance.Raised += (id, arguments) =>
        OnMsg(id, [.. arguments.Select(argument => Convert.ToInt64(argument))]);

    /// <summary>The text of a message as in the tables, or null if there is no such message.</summary>
    public static string? TextOf(string id) =>
        Table?.GetStringData(id, "MSGS_STRING") is { } text ? StringManager.Instance.GetString_KR(text) : null;

    /// <summary>Raises a message with texts as parameters. They may be typed by players, and are never read as templates.</summary>
    static void RaiseWithWords(string id, long[] about, string[] words)
    {
        if (TextOf(id) is { } template && StringManager.Instance.MakeStringWithStrParam(template, words) is { } text)
            Instance.Raise(new Message(id, 0, about, []) { Text = text });
    }

    void Raise(Message message)
    {
        // On the Tessel platform gold is sold elsewhere, so the message differs.
        if (GlobalConfig.Instance.IsTessel && message.Id is "NSYS_NOMONEY_CASH" or "NSYS_NOMONEY_GOLD")
            message = message with { Id = message.Id + "2" };
        var isDialog = IsDialog(message.Id);
        if (!isDialog)
            ShowLine(message, Table?.GetStringData(message.Id, "MSGS_TYPE"));
        // Before a dialog opens, as the methods may change what it shows.
        MessageHandlers.Raised.Find(message.Id)?.Invoke(message.Parameters);
        if (isDialog)
            Show(message);
    }

    static string? Write(Message message) =>
        message.Text ?? StringManager.Instance.MakeString(TextOf(message.Id), message.Parameters, CommanderVar, message.Key);

    /// <summary>Whether a message opens a window. All others are lines in the chat or texts over the map.</summary>
    public static bool IsDialog(string id) => Table?.GetStringData(id, "MSGS_TYPE") is not (null or "3" or "4" or "6" or "7" or "8");

    /// <summary>Shows a line when all names in it are known. The one about the winner of a duel is left out if the server hasn't sent both players.</summary>
    static void ShowLine(Message message, string? type)
    {
        if (type is null)
        {
            Unhandled.Report("message", message.Id);
            Add("NoMsg " + message.Id);
        }
        else if (message.Id != "USERLOG_PVPWin" || message.Parameters.Length >= 2)
            NamelessLines.Instance.Add(() => Write(message), Add);

        void Add(string? text)
        {
            if (text != null)
                MessageLines.Instance.Add(new MessageLine(message.Id, text, ToGuild: type == "7", Floats: type == "4", Runs: type == "8"));
        }
    }
}

/// <summary>A message that was raised.</summary>
/// <param name="Key">The key to which the text and the window are bound.</param>
/// <param name="Kept">The numbers for the answer.</param>
/// <param name="Parameters">The numbers for the text.</param>
sealed record Message(string Id, long Key, long[] Kept, long[] Parameters)
{
    /// <summary>The click whose method has raised the message; null if no click did.</summary>
    public Wish? AskedBy { get; } = UnderWay.Instance.Present;

    /// <summary>The finished text, if the message has texts as parameters.</summary>
    public string? Text { get; init; }

    /// <summary>Returns whether the question is outdated and has to close. Null if this can't happen.</summary>
    public Func<bool>? IsOutdated { get; init; }

    /// <summary>Whether the message waits for the map. Methods with <see cref="OnRaisedAttribute"/> are then called when it is shown.</summary>
    public bool IsUnheard { get; init; }
}
