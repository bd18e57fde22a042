using Larkon.Client;

namespace ZPGUIManager;

/// <summary>While an answer of the server decides how things go on, nothing else can be done.</summary>
public sealed partial class GUIManager
{
    /// <summary>An answer that has not come by then is not coming.</summary>
    internal const double LongestBlocking = 15;

    /// <summary>Most answers come at once. Nobody is to see the screen flash for them.</summary>
    const double UnseenSeconds = 0.3;

    /// <summary>Whether scripts want clicks on windows. They agree on it among themselves: the game asks what is open.</summary>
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
