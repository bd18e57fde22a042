namespace Larkon.Client;

/// <summary>The one text that floats over everything. A new one takes the place of the old at once.</summary>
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
