using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Disables the bars and the large windows while points are being spent or commanders arrive. Windows that open then can be used.</summary>
sealed class RestingWindows : WindowCode<RestingWindows>
{
    readonly List<PnxWindow> resting = [];

    public void DisableToogleedUI()
    {
        foreach (var path in Gui.OpenWindows)
        {
            if (FindGUIWindow(path) is not { IsResting: false } window
                || !(window.IsToggled || HudMenu.Instance.HUDUIList.Contains(path) || path == MissionView.Path))
                continue;
            window.IsResting = true;
            resting.Add(window);
        }
        TroopsLessons.RefreshTroopsLesson();
    }

    /// <summary>Enables the windows again, unless there is another reason to wait.</summary>
    public void EnableToogleedUI()
    {
        if (BuildUpWindow.IsGrowing || GainedCards.Instance.AreCommandersArriving)
            return;
        foreach (var window in resting.Where(static window => window.Exists()))
            Gui.SetWindowEnable(window, true);
        resting.Clear();
        TroopsLessons.RefreshTroopsLesson();
    }
}
