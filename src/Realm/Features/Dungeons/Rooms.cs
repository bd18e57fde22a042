using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The rooms that can be joined, as everybody sees them in the list.</summary>
sealed class Rooms(World world)
{
    /// <summary>Rooms are channels of the chat, which have these numbers.</summary>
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

    /// <summary>The expedition has not begun after all.</summary>
    public void Reopen(Room room)
    {
        open[room.Id] = room;
        Tell(room);
    }

    /// <param name="leader">Who leads it, when he has not come in yet.</param>
    public void Tell(Room room, Player? leader = null)
    {
        foreach (var one in world.Online)
        {
            room.Announce(one, leader);
            one.Command(PCOMMANDID_HC_UPDATE_CHANNELLIST);
        }
    }
}
