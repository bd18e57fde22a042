/*
 * Leads players from a room to a shared expedition. Make opens a room and Join adds players, while
 * Fill invites neighbours on a timer. Start, which only the leader can use, checks all members
 * again, fills the room and moves everybody to a new field. A player is in one room at most, kept
 * in lord.Room, and the requests for leaving, banishing and starting work from there.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The rooms in which players meet before expeditions. Neighbours fill empty places.</summary>
sealed class Expeditions(World world)
{
    const int LongestTitle = 40;
    const string CannotJoin = "MSYS_CANNOTJOIN_EXPROOM";

    static readonly TimeSpan HelperInterval = TimeSpan.FromSeconds(6);

    readonly Rooms rooms = new(world);

    [Request(PCCOMMAND_CG_REQ_DUNINSLIST)]
    void List(Player lord)
    {
        foreach (var room in rooms.Open)
            room.Announce(lord);
        lord.Command(PCOMMANDID_HC_UPDATE_CHANNELLIST);
    }

    [Request(PCOMMANDID_CG_MAKE_CHANNEL_DUN)]
    void Make(Player lord, long dungeon, long password, string title)
    {
        // Such requests are dropped without a message. A password is either 0 or at least
        // LeastPassword.
        if (Dungeons.KindOf(world, dungeon) != DUNGEON_TYPE.DUNGEON_TYPE_NORMAL || world.Cell("Dungeon", "DG_MAX_USER", dungeon) == 0
            || password is not (0 or >= DungeonRules.LeastPassword) || title.Length is 0 or > LongestTitle)
            return;
        if (!MayJoin(lord, dungeon))
        {
            lord.Message(CannotJoin);
            return;
        }
        var room = rooms.Make(lord, dungeon, title, password);
        if (room.IsForFriends)
            return;
        world.At(world.Now + HelperInterval, () => Fill(room));
    }

    [Request(PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2)]
    void Join(Player lord, long id, long password)
    {
        // The order decides which reason a player reads. One who is already in this room only gets
        // its channel again, before the checks for places and password could refuse him.
        if (rooms.Find(id) is not { } room)
            lord.Message("MSYS_NOTFOUND_ROOM");
        else if (lord.Room == room)
            lord.Command(PCOMMANDID_GC_ENTERED_DUN_PAR1, id);
        else if (room.Members.Count >= room.Places)
            lord.Message("MSYS_DUNGEONROOM_FULL");
        else if (!room.Opens(password))
            lord.Message("MSYS_PASSWORD_WARNING");
        else if (!MayJoin(lord, room.Dungeon))
            lord.Message(CannotJoin);
        else if (room.Banished.Contains(lord))
            lord.Message("MSYS_BANISHMENT_GUEST");
        else
        {
            // Only members count against the places above, so neighbours may occupy the rest. That
            // is why room is made before the player joins.
            room.MakeRoom();
            room.Join(lord);
        }
    }

    [Request(PCOMMANDID_CG_LEAVE_CHANNEL_DUN)]
    static void Leave(Player lord, long id)
    {
        // The id must be that of his present room, so a request about another one doesn't remove
        // him.
        if (lord.Room?.Id == id)
            Leave(lord);
    }

    [Request(PCOMMANDID_CG_EXPELL_OTHER_DUN_PAR1)]
    static void Banish(Player lord, long other)
    {
        if (lord.Room is not { } room || room.Leader != lord || other == lord.Id)
            return;
        if (room.Members.FirstOrDefault(one => one.Id == other) is { } guest)
        {
            guest.Message("MSYS_BANISHMENT_GUEST");
            // Join looks at this list, so the guest can't come back to this room.
            room.Banished.Add(guest);
            Leave(guest);
        }
        else
            room.Dismiss(other);
    }

    /// <summary>Shows the army of another player in the room.</summary>
    [Request(PCCOMMAND_CG_REQ_OTHERUSER_FORMATIONINFO_PAR1)]
    static void Show(Player lord, long other)
    {
        if (lord.Room is not { } room || room.Members.Concat(room.Helpers).FirstOrDefault(one => one.Id == other) is not { } member)
            return;
        if (member != lord)
            OtherLords.ShowArmy(lord, member);
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_OTHERUSER_FORMATIONINFO_PAR1, other);
    }

    /// <summary>Begins the expedition with all players in the room, unless one of them can't enter now.</summary>
    [Request(PCCOMMAND_CG_STARTDUNGEON)]
    void Start(Player lord)
    {
        if (lord.Room is not { } room || room.Leader != lord)
            return;
        // MayJoin can't be used here, because it demands that the player is in no room. The leader
        // is checked first, as he gets a different message about himself than about others.
        if (!Dungeons.MayEnter(world, lord, room.Dungeon))
        {
            lord.Message(CannotJoin);
            return;
        }
        if (room.Members.FirstOrDefault(one => !Dungeons.MayEnter(world, one, room.Dungeon)) is { } late)
        {
            lord.Message("NSYS_EXPROOM_BUSY", late.Id);
            return;
        }
        // Invite does the work in the condition. It is repeated until it returns false, so that
        // neighbours come at once and not at the timer's pace.
        while (room.Invite())
        {
        }
        var party = room.SetOut();
        var field = Field.Open(new Expedition(world, room.Dungeon, room.Id));
        foreach (var one in party)
        {
            // The run is used up only now. Joining a room and leaving it again costs nothing.
            one[_FIN_PC_DUN_PLAYLEFTCOUNT]--;
            field.Join(one, Field.Left);
        }
        foreach (var helper in room.Helpers)
            field.Add(helper, Field.Left);
    }

    [OnLeave]
    static void Leave(Player lord) => lord.Room?.Leave(lord);

    void Fill(Room room)
    {
        // Invite is called on each round, and the timer goes on while it succeeds or the room can
        // still be found. A full room is therefore still watched, and a place that becomes empty
        // later can be filled.
        if (room.Invite() || rooms.Find(room.Id) == room)
            world.At(world.Now + HelperInterval, () => Fill(room));
    }

    /// <summary>Whether a player can join a room. He needs a run that is left today.</summary>
    bool MayJoin(Player lord, long dungeon) => lord.Room is null && lord[_FIN_PC_DUN_PLAYLEFTCOUNT] > 0 && Dungeons.MayEnter(world, lord, dungeon);
}
