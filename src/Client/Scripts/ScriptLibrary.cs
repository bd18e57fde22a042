/*
 * Turns the text of the scripts into lists of delegates that an EventHandlerBase runs step by
 * step. The constructor reads the text once, line by line: an unindented line names a script, an
 * indented one is a step of one or more commands separated by commas. Read checks each command
 * against the game's tables while loading, so mistakes are reported then, while whatever depends
 * on the player is looked up when the step runs. CSEventController gets the finished steps through
 * Instance and Find.
 */
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>All scripts by name. They are in the file "Scripts/Talks", whose beginning explains the commands.</summary>
sealed class ScriptLibrary
{
    const string LeaderOfArmy = "leader";
    const string Nobody = "nobody";
    const string Lord = "lord";

    /// <summary>
    /// Methods marked with ScriptStepAttribute, by the word that calls them. Two methods with the
    /// same word make With throw an InvalidOperationException, which the reading of a command
    /// doesn't catch.
    /// </summary>
    static readonly Lazy<HandlerTable<string, Action<long[]>>> Commands = new(() =>
        new HandlerTable<string, Action<long[]>>("deed of a script").With<ScriptStepAttribute>(Handlers.OfClient, Handlers.BindNumbers));

    readonly Dictionary<string, List<ScriptStep>> scripts = [];
    readonly CSVDataParser data;

    /// <summary>The messages of the script that is being read.</summary>
    List<string> lines = [];

    /// <param name="report">Called for invalid commands and missing names. Only the command with the mistake is left out.</param>
    public ScriptLibrary(string text, CSVDataParser data, Action<string> report)
    {
        // Has to come before the loop, because Read and Say use the field.
        this.data = data;
        List<ScriptStep>? script = null;
        foreach (var (number, line) in text.Split('\n').Index())
        {
            // Also removes the carriage return that Split leaves at Windows line ends. Leading
            // space stays, since it marks a step.
            var words = line.TrimEnd();
            if (words is "" or ['#', ..])
                continue;
            if (!char.IsWhiteSpace(words[0]))
            {
                // A new list instead of Clear, because the steps of the previous script still hold
                // theirs.
                lines = [];
                // The new list is assigned even if the name is taken, so the steps of a second
                // script are read and checked but can't be found.
                if (!scripts.TryAdd(words, script = []))
                    Report($"there are two scripts '{words}', the first one counts");
                continue;
            }
            if (script is null)
                Report("a step stands before the first script");
            // Adding delegates makes one step that runs its commands in order. Before the first
            // script nothing is read here, as the null check skips the argument too.
            script?.Add(words.Split(',').Select(ReadOrLeaveOut).Aggregate((first, second) => first + second));

            void Report(string fault) => report($"Scripts/Talks.txt, line {number + 1}: {fault}.");

            ScriptStep ReadOrLeaveOut(string command)
            {
                try
                {
                    return Read(command.Split(' ', StringSplitOptions.RemoveEmptyEntries));
                }
                catch (FormatException fault)
                {
                    Report(fault.Message);
                    // An empty command keeps the other commands of the line, and the step its
                    // place in the count.
                    return _ => { };
                }
            }
        }
    }

    public static ScriptLibrary Instance => Singleton<Loaded>.Instance.Library;

    public IEnumerable<string> Names => scripts.Keys;

    /// <summary>
    /// Null for an unknown name, which OpenESS reports.
    /// </summary>
    public IReadOnlyList<ScriptStep>? Find(string name) => scripts.GetValueOrDefault(name);

    /// <summary>
    /// The order of the cases matters: "unless" and "below" must be tried before the plain "say",
    /// which would take them as arguments. With "below 5" the speech is shown at level 4 but not at
    /// 5. An unknown mission after "unless" falls through to the plain "say" and is refused there.
    /// </summary>
    ScriptStep Read(string[] command) => command switch
    {
        ["say", .. var words, "unless", var mission] when long.TryParse(mission, out var quest) && data.GetCSVData("Quest", "QUEST_TYPE", quest) != null =>
            SayIf(() => !CSPlayer.Instance.HasReached(quest), ["say", .. words]),
        ["say", .. var words, "below", var level] when long.TryParse(level, out var castle) =>
            SayIf(() => CSPlayer.Instance.Level < castle, ["say", .. words]),
        ["say", var speaker, var message, .. var arguments] => Say(speaker, message, arguments),
        ["wait"] => script => script.BtnClickEnable = script.IsAnyClickEnable = true,
        ["picture", var path, .. var place] when place.Length is 2 or 4 && place.All(number => int.TryParse(number, out _)) =>
            Picture(path, [.. place.Select(int.Parse)]),
        ["finish", var mission] when long.TryParse(mission, out var quest) && data.GetCSVData("Quest", "QUEST_TYPE", quest) != null =>
            _ => MissionWindow.ReqFinishQuest(quest),
        ["close"] => script => script.Close(),
        [var name] when Commands.Value.Find(name) is { } own => _ => own([]),
        _ => throw new FormatException($"'{string.Join(' ', command)}' is nothing that a script can do"),
    };

    /// <summary>Shows a speech only if a condition is met. Otherwise no click is needed.</summary>
    ScriptStep SayIf(Func<bool> condition, string[] say)
    {
        // Read now, so that its mistakes are found while loading. What is left may end in another
        // condition; then both must hold.
        var step = Read(say);
        return script =>
        {
            if (condition())
                step(script);
        };
    }

    ScriptStep Say(string speaker, string message, string[] arguments)
    {
        if (data.Tables["MsgSystem"]?.GetStringData(message, "MSGS_STRING") is null)
            throw new FormatException($"there is no message '{message}'");
        if (arguments.Any(argument => argument != Lord))
            throw new FormatException($"a message can be given '{Lord}', not '{string.Join(' ', arguments)}'");
        // The steps keep this list, not the field, which changes with the next script. By the time
        // they run it holds the later messages of the script too.
        var talk = lines;
        talk.Add(message);
        // A function, because Spokesman.In needs the complete list.
        Func<long> who = speaker switch
        {
            LeaderOfArmy => () => Spokesman.In(talk),
            Nobody => () => 0,
            _ when long.TryParse(speaker, out var commander) && data.GetCSVData("Commander2", "CMD_PORTRAIT_FR", commander) != null => () => commander,
            _ => throw new FormatException($"there is no speaker '{speaker}'"),
        };
        // Each "lord" becomes the account of the player at the time of the speech.
        return _ => MsgSystem.OnMsgSetCmd(message, who(), [.. arguments.Select(_ => CSPlayer.Instance.AID)]);
    }

    /// <summary>Shows a picture in the present view, even if the map has been moved.</summary>
    static ScriptStep Picture(string path, int[] place)
    {
        const float beforeMap = -5;
        if (Game.Current.Assets.Texture(path) is null)
            throw new FormatException($"there is no picture '{path}'");
        return script =>
        {
            // Two numbers give the position and leave width and height 0, the defaults of
            // AllocImage; four give the size as well.
            var picture = script.AllocImage(path, place[0], place[1], beforeMap, place.ElementAtOrDefault(2), place.ElementAtOrDefault(3)).Owner;
            var cameras = CSCameraManager.Instance;
            // Moves the picture by the distance between the two cameras: with the view at 30, 10
            // and the centre at 0, 0 it shifts by 30, 10. Z stays, which keeps its depth.
            if (cameras is { MainCamera.Owner.WorldPosition: var view, StaticCamera.Owner.WorldPosition: var centre })
                picture.WorldPosition += (view - centre) with { Z = 0 };
        };
    }

    /// <summary>The scripts of the game. They are read when the first one is needed.</summary>
    sealed class Loaded
    {
        /// <summary>
        /// Without the file the library is empty and Find returns null for each name.
        /// </summary>
        public ScriptLibrary Library { get; } = new(Game.Current.Assets.Text("Scripts/Talks") ?? "", CSVDataParser.Instance, Log.Error);
    }
}

/// <summary>A step of a script.</summary>
delegate void ScriptStep(EventHandlerBase script);
