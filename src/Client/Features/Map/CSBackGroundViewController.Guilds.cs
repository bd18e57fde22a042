using ZPGUIManager;
using static Larkon.Client.BGMapState;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The ways to the guilds' quarter, and out of a guild's house.</summary>
public sealed partial class CSBackGroundViewController
{
    /// <summary>The map to open when the server lets the player out of a house; none if the server puts him out by itself.</summary>
    public BGMapState WantingBGMapState { get; set; }

    /// <summary>Asks the server to let the player out of a guild's house.</summary>
    public void RequestLeaveGuildAgit(BGMapState wanted)
    {
        WantingBGMapState = wanted;
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
    }

    public void RequestMoveGuildArea(long layer) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_ENTER_GUILDAREA_PAR1, layer);

    /// <summary>
    /// Shows a part of the guilds' quarter, unless the player has turned to something else. The packet contains the number of the part and the number of parts,
    /// 4 bytes each, then the guild id for each spot, 8 bytes each.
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
