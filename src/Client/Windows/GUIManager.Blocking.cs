using Larkon.Client;
using Larkon.Engine;

namespace ZPGUIManager;

/// <summary>While an answer of the server decides how things go on, nothing else can be done.</summary>
public sealed partial class GUIManager
{
    /// <summary>An answer that has not come by then is not coming.</summary>
    internal const double LongestBlocking = 15;

    static string BlockingPath => Convert("GUI/Utils/5578_WIN_BlockingState");

    public void AddBlockStateUI()
    {
        DeleteBlockStateUI();
        AddGUIObject(BlockingPath)?.Run(EndLater());

        IEnumerable<Wait> EndLater()
        {
            yield return Wait.Seconds(LongestBlocking);
            DeleteBlockStateUI();
        }
    }

    public void DeleteBlockStateUI() => DeleteGUIObject(BlockingPath);
}
