/*
 * Keeps the ids of the players somebody has blocked and sends his client the whole list when he
 * enters and after each change. Channel lines still go out to him; only whispers and requests that
 * ask Hears are stopped on the server.
 */
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The players whose chat lines a player doesn't want to see. His client hides them.</summary>
sealed class BlockLists(World world)
{
    [OnEnter]
    void Tell(Player player)
    {
        // The list below holds only ids, so the names go first. An id without a player is skipped
        // here but stays in the list.
        foreach (var blocked in player.Blocked.Select(id => world.State.Players.GetValueOrDefault(id)).OfType<Player>())
            Names.Tell(player, blocked);
        // Each id takes four bytes. An empty set still sends a packet, so the client also learns
        // that the last entry is gone.
        byte[] list = [.. player.Blocked.SelectMany(blocked => BitConverter.GetBytes((int)blocked))];
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_BAN_AIDLIST_BIN), list);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_ADD_BANAID_BIN)]
    void Block(Player player, byte[] body)
    {
        var reader = new CInputBuffer(body);
        var name = reader.ReadFixedLenString(reader.Count(reader.ReadInt64(), 1));
        if (world.FindPlayer(name) is not { } other || other == player)
        {
            player.Message("CHATLOG_NoExist_User");
            return;
        }
        if (other.IsKnownAsMaster)
        {
            player.Message("NSYS_BLOCK_MASTER");
            return;
        }
        // Somebody who is already blocked passes even when the list is full.
        if (player.Blocked.Count >= Limits.Blocked && !player.Blocked.Contains(other.Id))
        {
            player.Message("NSYS_BLOCK_LIST_FULL", Limits.Blocked);
            return;
        }
        player.Blocked.Add(other.Id);
        Tell(player);
        player.Message("CHATLOG_User_Blocked", other.Id);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_DELETE_BANAID_PAR1)]
    void Unblock(Player player, long blocked)
    {
        if (!player.Blocked.Remove(blocked))
            return;
        Tell(player);
        player.Message("CHATLOG_User_Unblocked", blocked);
    }
}

sealed partial class Player
{
    /// <summary>Whether another player can whisper to this one or ask him for something. If not, the other player gets a message.</summary>
    public bool Hears(Player speaker)
    {
        // A master is heard even if his id is in the list.
        if (!Blocked.Contains(speaker.Id) || speaker.IsKnownAsMaster)
            return true;
        Names.Tell(speaker, this);
        speaker.Message("CHATLOG_User_Unwanted", Id);
        return false;
    }
}
