using ZPGUIManager;
using static Larkon.Client.BGMapState;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The ways into a guild's house and out of it, and to the quarter where these houses stand.</summary>
public sealed partial class CSBackGroundViewController
{
    /// <summary>Where the player wants to go as soon as the server has let him out of the house; none if the server puts him out unasked.</summary>
    public BGMapState WantingBGMapState { get; set; }

    /// <summary>Asks the way out of a guild's house.</summary>
    public void RequestLeaveGuildAgit(BGMapState wanted)
    {
        WantingBGMapState = wanted;
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
    }

    public void RequestMoveGuildArea(long layer) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_ENTER_GUILDAREA_PAR1, layer);

    /// <summary>
    /// The server has told which guilds live in a part of their quarter: whole numbers for the part and for how many there are, then the guilds,
    /// spot by spot. Whoever has turned to something else stays there.
    /// </summary>
    [OnText(PCCOMMAND_GC_ACK_ENTER_GUILDAREA_BIN)]
    void OnReceiveMoveGuildArea(Packet packet)
    {
        if (packet.Body.Length < 2 * sizeof(int))
            return;
        if (CurBGMapState != BGMapS_Guild_City && !GUIManager.HasTurnedAway && !CSUtils.Instance.IsHUDMainBtnState && ChangeState(BGMapS_Guild_City))
            GUIManager.Instance.DeleteResourceSubInfoWindow();
        if (CurBGMapState == BGMapS_Guild_City)
            CSLocalMapViewController.Instance.MakeGuildAreaObjectSprite(packet.Body);
    }
}
