using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Blocks the whole screen while the client waits for an answer that decides how the game continues.</summary>
public sealed partial class GUIManager
{
    /// <summary>Seconds after which the screen is unblocked even without an answer.</summary>
    internal const double LongestBlocking = 15;

    /// <summary>Seconds before the blocking window is visible. Most answers arrive sooner, and the screen would flash.</summary>
    const double UnseenSeconds = 0.3;

    /// <summary>A flag with which scripts switch clicks on windows on and off. The game itself ignores it and checks which windows are open.</summary>
    public bool GlobalWindowClickFlag
    {
        get;
        set
        {
            field = value;
            if (CSUtils.IsDebug)
                Log.Info($"GlobalWindowClickFlag is setted {value}");
        }
    } = true;

    [DelayedCall("SetEnableGlobalWindowClickFlag")]
    void SetEnableGlobalWindowClickFlag() => GlobalWindowClickFlag = true;

    static string BlockingPath => GUIPath("GUI/Utils/5578_WIN_BlockingState");

    public void AddBlockStateUI()
    {
        DeleteBlockStateUI();
        if (AddGUIObject(BlockingPath) is not { } window || FindGUIForm(BlockingPath) is not { } form)
            return;
        form.Visible = false;
        window.Run(ShowAndEnd());

        IEnumerable<Wait> ShowAndEnd()
        {
            yield return Wait.Seconds(UnseenSeconds);
            form.Visible = true;
            yield return Wait.Seconds(LongestBlocking - UnseenSeconds);
            DeleteBlockStateUI();
        }
    }

    public void DeleteBlockStateUI() => DeleteGUIObject(BlockingPath);
}
