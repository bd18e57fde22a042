/*
 * Keeps the rooms in which lords gather for a party dungeon. Make opens a room and starts Fill,
 * which invites a helper every few seconds; Join, Leave and Banish change who is in it. Start
 * fills the room, marks it as left and hands members and helpers to DungeonRun. The room stays in
 * the dictionary after that, until its last member leaves or Make sweeps it out when empty.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The rooms before expeditions: opening, joining and leaving them, and the way in. The realm's lords fill empty places.</summary>
sealed class Expeditions(World world)
{
    /// <summary>Rooms are channels of the chat, which have these numbers.</summary>
    const long FirstRoom = 10_000, LastRoom = 999_999;

    const int LongestTitle = 40;

    static readonly TimeSpan NextHelper = TimeSpan.FromSeconds(6);

    readonly SortedDictionary<long, Room> rooms = [];
    /// <summary>
    /// The number given last; Make raises it first, so the first room is 10001. After 999999 it
    /// starts again at 10000.
    /// </summary>
    long lastRoom = FirstRoom;

    IEnumerable<Room> Open => rooms.Values.Where(room => !room.HasLeft);

    [Request(PCCOMMAND_CG_REQ_DUNINSLIST)]
    void List(Player lord)
    {
        foreach (var room in Open)
            room.Announce(lord);
        lord.Command(PCOMMANDID_HC_UPDATE_CHANNELLIST);
    }

    [Request(PCOMMANDID_CG_MAKE_CHANNEL_DUN)]
    void Make(Player lord, long dungeon, long password, string title)
    {
        if (world.Cell("Dungeon", "DG_MODE", dungeon) != DungeonRun.Party || world.Cell("Dungeon", "DG_MAX_USER", dungeon) == 0 || !MayJoin(lord, dungeon)
            || password is not (0 or >= DungeonRules.LeastPassword) || title.Length is 0 or > LongestTitle)
            return;
        // ToList makes a copy, because removing from the dictionary while enumerating it would
        // throw.
        foreach (var empty in rooms.Values.Where(one => one.Members.Count == 0).ToList())
            rooms.Remove(empty.Id);
        lastRoom = lastRoom >= LastRoom ? FirstRoom : lastRoom + 1;
        var room = rooms[lastRoom] = new Room(world, lastRoom, dungeon, title, password);
        // The leader is passed along because he joins only on the next line and the room has no
        // members yet.
        Tell(room, lord);
        room.Join(lord);
        world.At(world.Now + NextHelper, () => Fill(room));
    }

    [Request(PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2)]
    void Join(Player lord, long id, long password)
    {
        if (!rooms.TryGetValue(id, out var room) || room.HasLeft)
            lord.Message("MSYS_NOTFOUND_ROOM");
        else if (room.Members.Count >= room.Places)
            lord.Message("MSYS_DUNGEONROOM_FULL");
        else if (!room.Opens(password))
            lord.Message("MSYS_PASSWORD_WARNING");
        else if (!MayJoin(lord, room.Dungeon))
            lord.Message("MSYS_CANNOTJOIN_EXPROOM");
        else
        {
            // The test above counts members but not helpers, so helpers may hold the remaining
            // places. This must come before the lord joins.
            room.MakeRoom();
            room.Join(lord);
        }
    }

    [Request(PCOMMANDID_CG_LEAVE_CHANNEL_DUN)]
    void Leave(Player lord, long id)
    {
        // Once the lord is in a dungeon, this request no longer takes him out of the room.
        if (lord.Room?.Id == id && lord.Dungeon is null)
            Leave(lord);
    }

    [Request(PCOMMANDID_CG_EXPELL_OTHER_DUN_PAR1)]
    void Banish(Player lord, long other)
    {
        if (lord.Room is not { HasLeft: false } room || room.Leader != lord || other == lord.Id)
            return;
        // A member is told and leaves like anybody else; any other id is taken for a helper.
        if (room.Members.FirstOrDefault(one => one.Id == other) is { } guest)
        {
            guest.Message("MSYS_BANISHMENT_GUEST");
            Leave(guest);
        }
        else
            room.Dismiss(other);
    }

    /// <summary>The leader looks at who is with him.</summary>
    [Request(PCCOMMAND_CG_REQ_OTHERUSER_FORMATIONINFO_PAR1)]
    static void Show(Player lord, long other)
    {
        if (lord.Room is not { } room || room.Members.Concat(room.Helpers).FirstOrDefault(one => one.Id == other) is not { } member)
            return;
        // A lord who asks for himself gets no army, but still the command that completes the
        // request.
        if (member != lord)
            OtherLords.ShowArmy(lord, member);
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_OTHERUSER_FORMATIONINFO_PAR1, other);
    }

    /// <summary>Sets out with everybody who is not held up elsewhere.</summary>
    [Request(PCCOMMAND_CG_STARTDUNGEON)]
    void Start(Player lord)
    {
        if (lord.Room is not { HasLeft: false } room || room.Leader != lord || !Dungeons.MayEnter(world, lord, room.Dungeon))
            return;
        // The leader has passed the same check above, so he stays. The copy is needed because
        // Leave changes the members.
        foreach (var late in room.Members.Where(one => !Dungeons.MayEnter(world, one, room.Dungeon)).ToList())
            Leave(late);
        // Invites until no more helpers come, instead of waiting for the timer.
        while (room.Invite())
        {
        }
        // Set before the run opens: it hides the room from the list, refuses newcomers and lets
        // Fill come to an end.
        room.HasLeft = true;
        TellGone(room);
        foreach (var one in room.Members)
            one[_FIN_PC_DUN_PLAYLEFTCOUNT]--;
        DungeonRun.Open(world, room.Dungeon, room.Members, room.Helpers);
    }

    [OnLeave]
    void Leave(Player lord)
    {
        if (lord.Room is not { } room)
            return;
        // Read before the lord leaves, because the room may have another leader afterwards.
        var wasLeader = room.Leader == lord;
        room.Leave(lord);
        if (room.Members.Count == 0)
        {
            rooms.Remove(room.Id);
            TellGone(room);
        }
        else if (wasLeader && !room.HasLeft)
            Tell(room);
    }

    void Fill(Room room)
    {
        // Goes on even when nobody could be invited, so that places that become free later are
        // filled. It stops when an invitation fails and the room has left or is empty.
        if (room.Invite() || room is { HasLeft: false, Members.Count: > 0 })
            world.At(world.Now + NextHelper, () => Fill(room));
    }

    void Tell(Room room, Player? leader = null)
    {
        foreach (var one in world.Online)
        {
            room.Announce(one, leader);
            one.Command(PCOMMANDID_HC_UPDATE_CHANNELLIST);
        }
    }

    void TellGone(Room room)
    {
        world.Everybody.Words(new(PCOMMANDID_GC_DELETECHANNEL_ITEM_DUN, room.Id), " ");
        world.Everybody.Command(PCOMMANDID_HC_UPDATE_CHANNELLIST);
    }

    /// <summary>Whoever has no run left today cannot come along.</summary>
    bool MayJoin(Player lord, long dungeon) => lord.Room is null && lord[_FIN_PC_DUN_PLAYLEFTCOUNT] > 0 && Dungeons.MayEnter(world, lord, dungeon);
}
