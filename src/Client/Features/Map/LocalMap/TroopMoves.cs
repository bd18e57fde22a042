/*
 * Applies the server's packets about troops in a dungeon to the map. Moves are first read into the
 * troop, and only then does the map controller act on them. A packet whose troop is unknown or
 * whose body can't be read moves nothing.
 */
using ZPGUIManager;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Moves troops as the server tells it, and removes those that leave.</summary>
static class TroopMoves
{
    static DungeonManager Dungeons => DungeonManager.Instance;

    [OnBinary(PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN)]
    static void OnArrivedTransformInfo(Packet packet)
    {
        if (Dungeons.GetDunTroopsObject(packet.Param.par3) is not { } troop || !troop.ReadMove(packet.Body))
            return;
        // The first packet contains the troop's position, later ones its destination.
        if (!troop.m_MoveInfo_Clinet.IsInit)
        {
            troop.m_MoveInfo_Clinet.IsInit = true;
            CSLocalMapViewController.WarpTObjectTransform(troop);
        }
        // The first packet gets here too, after its warp.
        CSLocalMapViewController.CheckDunTObjectTransform(troop.GetID());
    }

    [OnBinary(PCCOMMAND_GC_WARP_DUNTOBJ_BIN)]
    static void OnWarpTransformInfo(Packet packet)
    {
        if (Dungeons.GetDunTroopsObject(packet.Param.par3) is { } troop && troop.ReadMove(packet.Body))
            CSLocalMapViewController.WarpTObjectTransform(troop);
    }

    [OnCommand(PCCOMMAND_GC_USER_OUT_DUNGEON_PAR2)]
    static void OnUserOutDungeon(long TO_ID, long account)
    {
        if (Dungeons.GetDunTroopsObject(TO_ID) is { } troop)
        {
            CSLocalMapViewController.Instance.DeleteInDunObject(troop);
            // Once the dungeon is over, another player's troop stays in its team and is only
            // marked as left. In a running dungeon, or if it is the player's own, it is deleted
            // from the team.
            troop.HasLeft = troop.OwnerDunTeam.OwnerDungeon.IsOver && !troop.IsMyPlayer();
            if (!troop.HasLeft)
                troop.OwnerDunTeam.DeleteDunTroopObject(TO_ID);
            DungeonEnd.ShowChanges();
        }
        // This runs even if the troop wasn't found, so the player still leaves the channel.
        if (account != CSPlayer.Instance.AID)
            return;
        CSDungeonChannelMgr.Instance.LeaveChannel();
        GuildWarCourse.EndGWarExceptionHandling();
    }

    [OnSerialized(PCCOMMAND_GC_USER_OUT_DUNGEON_VAR2)]
    static void OnUserOutDungeon2(long TO_ID, long account) => OnUserOutDungeon(TO_ID, account);
}
