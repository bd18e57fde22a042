using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The open rooms, which all players see in a list.</summary>
sealed class Rooms(World world)
{
    /// <summary>Rooms are also chat channels, whose ids are in this range.</summary>
    public const long First = 10_000, Last = 999_999;

    readonly SortedDictionary<long, Room> open = [];
    long last = First;

    public IEnumerable<Room> Open => open.Values;

    public Room? Find(long id) => open.GetValueOrDefault(id);

    public Room Make(Player founder, long dungeon, string title, long password)
    {
        last = last >= Last ? First : last + 1;
        var room = open[last] = new Room(this, world, last, dungeon, title, password);
        Tell(room, founder);
        room.Join(founder);
        return room;
    }

    public void Close(Room room)
    {
        open.Remove(room.Id);
        world.Everybody.Words(new(PCOMMANDID_GC_DELETECHANNEL_ITEM_DUN, room.Id), " ");
        world.Everybody.Command(PCOMMANDID_HC_UPDATE_CHANNELLIST);
    }

    /// <summary>Opens a closed room again, because its expedition couldn't begin.</summary>
    public void Reopen(Room room)
    {
        open[room.Id] = room;
        Tell(room);
    }

    /// <param name="leader">The leader, if he hasn't joined yet.</param>
    public void Tell(Room room, Player? leader = null)
    {
        foreach (var one in world.Online)
        {
            room.Announce(one, leader);
            one.Command(PCOMMANDID_HC_UPDATE_CHANNELLIST);
        }
    }
}
