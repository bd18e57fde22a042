using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>A player who can't join a war at once gets a message that it waits for him. When the war is over, the message is removed.</summary>
static class WaitingWars
{
    [OnVarChanged(_FIN_GLO_GWAR_STATE), OnVarChanged(_FIN_GLO_CWARING), OnVarChanged(_FIN_GLO_FREEWARSTATE)]
    static void TakeBack()
    {
        foreach (var (word, isOn) in ((string, bool)[])
        [
            ("GWARSYS_WAITS", GuildWarWindow.WarState == GuildWarState.War),
            ("NSYS_COUNTRYWAR_WAITS", CSPlayer.Instance.CWaringState != CWaringState.CWaringState_Default),
            ("NSYS_TOURNEY_WAITS", CSPlayer.Instance.IsFreewarIng),
        ])
        {
            if (!isOn)
                MsgSystem.Instance.DeleteMsgUI(word);
        }
    }
}
