namespace Larkon.Client;

/// <summary>Messages over the screen that are shown one after the other. When the scene changes, waiting ones are dropped.</summary>
public sealed class CSTextBoardManager2
{
    readonly Queue<ScreenLine> waiting = new();
    ScreenText? shown;

    public static CSTextBoardManager2 Instance => Singleton<CSTextBoardManager2>.Instance;

    public void OnTextBoard(ScreenLine line)
    {
        if (!shown.Exists())
        {
            waiting.Clear();
            shown = ScreenText.Make("CompulsoryTextBoard/TextBoard_Kor/Kelvo_NoticeBoard");
            shown?.Over += ShowNext;
        }
        waiting.Enqueue(line);
        if (shown is { IsShowing: false })
            ShowNext();
    }

    void ShowNext()
    {
        if (waiting.TryDequeue(out var line))
            shown!.Show(line);
    }
}
