using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The talk about a mission. Its lines are the messages whose ids have the same beginning and end in 1, 2 and so on.</summary>
sealed class Quest_ESS_Template(string prefix) : EventHandlerBase
{
    const int MostLines = 29;

    readonly List<string> lines = [.. Enumerable.Range(1, MostLines).Select(number => prefix + number).TakeWhile(line => SpeakerOf(line) >= 0)];

    public string MsgsID => prefix;

    public override int StepCount => lines.Count;

    protected override string Title => prefix;

    /// <summary>Shows the first line.</summary>
    public void Init()
    {
        if (lines.Count == 0)
        {
            CSClientErrorReporter.Instance.ReportAndLog("[ESS] empty msg list", $"[ESS] empty msg list. msgsID={prefix} index=0 count=0");
            Close();
            return;
        }
        SpeechWindow.ClearStageForTalk();
        MapArrows.ClearArrowBtns();
        Begin();
    }

    protected override void Run(int step)
    {
        var speaker = SpeakerOf(lines[step]);
        var lord = CSPlayer.Instance.AID;
        MsgSystem.OnMsgSetCmd(lines[step], speaker == GlobalVar.CONST_MSG_READERCMD ? Spokesman.In(lines) : speaker, lord, lord);
        BtnClickEnable = IsAnyClickEnable = true;
    }

    static long SpeakerOf(string line) => CSVDataParser.Instance.Tables["MsgSystem"]?.GetIntData(line, "MSGS_CMDID") ?? -1;
}
