namespace Larkon.Client;

/// <summary>Messages over the screen, one at a time. A new one replaces the last at once.</summary>
public sealed class CSTextBoardManager3
{
    ScreenText? shown;

    public static CSTextBoardManager3 Instance => Singleton<CSTextBoardManager3>.Instance;

    public void OnTextBoard(ScreenLine line)
    {
        if (!shown.Exists())
            shown = ScreenText.Make("CompulsoryTextBoard/TextBoard_Kor/Kelvo_Name");
        shown?.Show(line);
    }
}
