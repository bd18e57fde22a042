using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Removes the highlighting if the player ignores it, and points at a person on the map who offers a mission.</summary>
sealed class PointerPatience : IAccountState
{
    const int Seconds = 20;

    PnxControl? pointed;
    int seconds;

    public static PointerPatience Instance => Singleton<PointerPatience>.Instance;

    /// <summary>Called every second.</summary>
    public void Wait()
    {
        if (Gui.IsPointedHidden)
            Gui.DeHighLightControl(Gui.PointedControl);
        seconds = Gui.PointedControl == pointed ? seconds + 1 : 0;
        pointed = Gui.PointedControl;
        if (seconds < Seconds || MissionOffers.Instance.IsOfferPointedAt || WayOut.LargeWindow != null || !CSQuestUpdate.Instance.HasOfferHere)
            return;
        Gui.DeHighLightControl(pointed);
        MissionOffers.Instance.PointAtOffer();
    }
}
