using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A room in which players wait for each other before an expedition. It closes when they set out, or when the last one has left.</summary>
sealed class Room(Rooms rooms, World world, long id, long dungeon, string title, long password)
{
    readonly List<Player> members = [];

    public long Id => id;

    public long Dungeon => dungeon;

    /// <summary>The players in the room, the leader first.</summary>
    public IReadOnlyList<Player> Members => members;

    /// <summary>Neighbours in the places that no player has taken.</summary>
    public List<Player> Helpers { get; } = [];

    /// <summary>Players whom the leader has sent away. They can't return.</summary>
    public HashSet<Player> Banished { get; } = [];

    public Player? Leader => members.FirstOrDefault();

    public int Places => (int)world.Cell("Dungeon", "DG_MAX_USER", dungeon);

    /// <summary>Whether the room has a password. Then neighbours fill the empty places only at the start.</summary>
    public bool IsForFriends => password != 0;

    public bool Opens(long given) => password == 0 || password == given;

    /// <summary>Tells a client of the room. It doesn't learn the password, only whether there is one.</summary>
    /// <param name="founder">The leader, if he hasn't joined yet.</param>
    public void Announce(Player to, Player? founder = null)
    {
        var leader = founder ?? Leader!;
        Names.Tell(to, leader);
        to.Words(new(PCOMMANDID_GC_CHANNEL_ITEM_DUN, id, leader.Id, password > 0 ? DungeonRules.LeastPassword : 0, dungeon), title);
    }

    public void Join(Player lord)
    {
        members.Add(lord);
        lord.Room = this;
        Attempt.IfItFails(() => Leave(lord));
        Introduce(lord);
        TellMembers(lord);
        lord.Command(PCOMMANDID_GC_ENTERED_DUN_PAR1, id);
        TellArrival(lord);
    }

    public void Leave(Player lord)
    {
        var wasLeader = lord == Leader;
        foreach (var one in members)
            one.Command(PCCOMMAND_GC_USER_OUT_INSDUN_PAR2, lord.Id, id);
        members.Remove(lord);
        lord.Room = null;
        if (members.Count == 0)
            rooms.Close(this);
        if (!wasLeader || Leader is not { } next)
            return;
        foreach (var one in members)
            one.Command(PCCOMMAND_GC_CHANGE_LEADER_PAR2, next.Id, id);
        rooms.Tell(this);
    }

    /// <summary>Closes the room at the start of the expedition. Clients keep its chat channel.</summary>
    /// <returns>The players who take part.</returns>
    public IReadOnlyList<Player> SetOut()
    {
        rooms.Close(this);
        Player[] all = [.. members];
        members.Clear();
        foreach (var one in all)
            one.Room = null;
        Attempt.IfItFails(() =>
        {
            members.AddRange(all);
            foreach (var one in all)
                one.Room = this;
            rooms.Reopen(this);
        });
        return all;
    }

    /// <summary>Adds a neighbour. False if there is no place or nobody suitable.</summary>
    public bool Invite()
    {
        if (members.Count == 0 || members.Count + Helpers.Count >= Places)
            return false;
        var accounts = world.State.Accounts.Values.SelectMany(account => account.Players).ToHashSet();
        if (OtherLords.LikeHim(world, Leader!).FirstOrDefault(one => !accounts.Contains(one.Id) && !Helpers.Contains(one)) is not { } helper)
            return false;
        Helpers.Add(helper);
        foreach (var one in members)
            OtherLords.Introduce(one, helper);
        TellArrival(helper);
        return true;
    }

    /// <summary>Removes the last neighbour if a player needs the place.</summary>
    public void MakeRoom()
    {
        if (Helpers.Count > 0 && members.Count + Helpers.Count >= Places)
            Dismiss(Helpers[^1].Id);
    }

    /// <summary>Removes a neighbour. Another one may join.</summary>
    public void Dismiss(long helper)
    {
        if (Helpers.RemoveAll(one => one.Id == helper) == 0)
            return;
        foreach (var one in members)
            one.Command(PCCOMMAND_GC_USER_OUT_INSDUN_PAR2, helper, id);
    }

    void Introduce(Player lord)
    {
        foreach (var other in members.Concat(Helpers).Where(one => one != lord))
        {
            OtherLords.Introduce(lord, other);
            OtherLords.Introduce(other, lord);
        }
    }

    void TellArrival(Player lord)
    {
        foreach (var one in members.Where(one => one != lord))
            one.Command(PCCOMMAND_GC_NEWUSER_ENTERED_INSDUN_PAR2, lord.Id, id);
    }

    void TellMembers(Player lord)
    {
        var room = new VarDataPair(_FIN_INSROOM_START, id);
        lord.Client?.Record([room, room, .. members.Concat(Helpers).Select(one => new VarDataPair(_FIN_INSROOM_CHANNEL_NUM, one.Id))]);
    }
}

sealed partial class Player
{
    [System.Text.Json.Serialization.JsonIgnore]
    public Room? Room { get; set; }
}
