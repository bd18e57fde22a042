using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// Members and applicants.
sealed partial class Guild
{
    static readonly TimeSpan Quiet = TimeSpan.FromMinutes(10);

    /// <summary>The time of the last message about each player's coming and going.</summary>
    readonly Dictionary<(string Message, long Lord), DateTime> told = [];

    [JsonIgnore]
    public Player Master => World.State.Players[this[_FIN_GLD_MASTERAID]];

    /// <summary>Whether it can take another member.</summary>
    [JsonIgnore]
    public bool HasRoom => Lords().Count() < GuildRules.MostMembers(World.Tables, this[_FIN_GLD_LEVEL]);

    /// <summary>The members, without applicants.</summary>
    public IEnumerable<Player> Lords() => With(GuildRules.IsMember);

    public IEnumerable<Player> Officers() => With(GuildRules.IsOfficer);

    public IEnumerable<Player> Applicants() => With(duty => duty == (long)GuildDuty.GuildDuty_Pending);

    public long DutyOf(Player lord) => Members.GetValueOrDefault(lord.Id)?[_FIN_GMEM_DUTY] ?? 0;

    /// <summary>Members and applicants.</summary>
    public IEnumerable<Player> Everybody() => With(_ => true);

    /// <summary>Adds a player's application. If the guild takes everybody, he is a member at once.</summary>
    public void Apply(Player lord, string greeting)
    {
        Greetings[lord.Id] = greeting;
        if (this[_FIN_GLD_JOINTYPE] == 1)
        {
            Welcome(lord);
            return;
        }
        Members.Add(lord.Id, new Record { [_FIN_GMEM_DUTY] = (long)GuildDuty.GuildDuty_Pending });
        lord[_FIN_PC_GUILD_ID] = Id;
        lord.Client?.Record(Members.Whole(Members[lord.Id]));
        foreach (var officer in Officers())
            GuildNews.Introduce(officer, this, lord);
        TellOnce(Officers(), "USERLOG_Guild_Applied", lord);
        GuildNeighbours.Consider(this, lord);
    }

    /// <summary>Takes in a new member, and tells all members.</summary>
    public void Welcome(Player lord)
    {
        TakeIn(lord, GuildDuty.GuildDuty_Commoner);
        lord.Write("TEXTBOX_Guild_Welcome", Id);
        TellMove(GuildNews.OthersOf(this, lord), "USERLOG_Guild_Joined", lord);
    }

    /// <summary>Tells members that a player has joined or left. If the guild takes everybody, he can do so again and again, and they aren't told each time.</summary>
    public void TellMove(IEnumerable<Player> members, string message, Player about)
    {
        if (this[_FIN_GLD_JOINTYPE] != 1)
            told.Remove((message, about.Id));
        TellOnce(members, message, about);
    }

    /// <summary>
    /// Tells members what a player has done, but only once in ten minutes. Otherwise he could fill their chat, for example by withdrawing and applying again.
    /// </summary>
    public void TellOnce(IEnumerable<Player> members, string message, Player about)
    {
        if (told.GetValueOrDefault((message, about.Id)) + Quiet > World.Now)
            return;
        told[(message, about.Id)] = World.Now;
        foreach (var member in members)
            member.Message(message, about.Id);
    }

    public void Refuse(Player applicant)
    {
        LetGo(applicant);
        applicant.Write("TEXTBOX_Guild_Refused", Id);
    }

    public void TakeIn(Player lord, GuildDuty duty)
    {
        if (Former.TryGetValue(lord.Id, out var member))
        {
            Former.Remove(lord.Id);
            Members[lord.Id] = member;
            this[_FIN_GLD_POPULAR_POINT] += member[_FIN_GMEM_POPULAR_POINT];
        }
        else if (!Members.TryGetValue(lord.Id, out member))
            Members.Add(lord.Id, member = new Record());
        if (!Greetings.ContainsKey(lord.Id))
            Greetings[lord.Id] = lord.Notice;
        member[_FIN_GMEM_DUTY] = (long)duty;
        member[_FIN_GMEM_PRETURN] = lord.HasAttended ? Campaign.Today(World) : 0;
        lord[_FIN_PC_GUILD_ID] = Id;
        GuildBadge.PutOn(lord);
        Audience.Join(lord);
        GuildNews.Tell(lord, this);
        foreach (var other in GuildNews.OthersOf(this, lord))
            GuildNews.Introduce(other, this, lord);
    }

    /// <summary>Removes a member or an applicant. The record of a member is kept for the case that he returns.</summary>
    public void LetGo(Player lord)
    {
        var member = lord.Guild == this ? Members[lord.Id] : null;
        lord[_FIN_PC_GUILD_ID] = 0;
        Members.Remove(lord.Id);
        if (member is not null)
        {
            member[_FIN_GMEM_GWAR_APPLY_STATE] = member[_FIN_GMEM_GWAR_ROLE] = 0;
            Former[lord.Id] = member;
            this[_FIN_GLD_POPULAR_POINT] = Math.Max(0, this[_FIN_GLD_POPULAR_POINT] - member[_FIN_GMEM_POPULAR_POINT]);
            // Only members see who has applied.
            foreach (var applicant in Applicants())
                OtherLords.Introduce(lord, applicant);
        }
        Greetings.Remove(lord.Id);
        GuildBadge.TakeOff(lord);
        Audience.Leave(lord);
        LeaveHouses(lord);
    }

    /// <summary>Removes a player from the yard of a house. Without a guild, he would count as a raider there, or carry loot for no guild.</summary>
    static void LeaveHouses(Player lord)
    {
        if (lord.Field is { Aim: GuildYard } yard)
            yard.Leave(lord);
    }

    public void Appoint(Player member, long duty)
    {
        if (DutyOf(member) == duty)
            return;
        Members[member.Id][_FIN_GMEM_DUTY] = duty;
        member.Write("TEXTBOX_Guild_Duty", duty);
    }

    /// <summary>Makes another member the master.</summary>
    public void ChangeMaster(Player to)
    {
        Members[this[_FIN_GLD_MASTERAID]][_FIN_GMEM_DUTY] = (long)GuildDuty.GuildDuty_Decan;
        Members[to.Id][_FIN_GMEM_DUTY] = (long)GuildDuty.GuildDuty_Master;
        this[_FIN_GLD_MASTERAID] = to.Id;
    }

    /// <summary>Makes another member the master, and tells everybody.</summary>
    public void HandOver(Player to)
    {
        ChangeMaster(to);
        Audience.Message("USERLOG_Guild_NewMaster", to.Id);
        to.Write("TEXTBOX_Guild_Duty", (long)GuildDuty.GuildDuty_Master);
    }

    /// <summary>Removes players who were deleted by hand from the state file. If the master was one of them, the member with the most merit follows.</summary>
    void ForgetTheGone()
    {
        foreach (var gone in Members.Keys.Where(id => !World.State.Players.ContainsKey(id)).ToList())
        {
            Members.Remove(gone);
            Greetings.Remove(gone);
        }
        if (Members.Count == 0 || Members.ContainsKey(this[_FIN_GLD_MASTERAID]))
            return;
        var (heir, member) = Members.MaxBy(one => (GuildRules.IsMember(one.Value[_FIN_GMEM_DUTY]), one.Value[_FIN_GMEM_ACC_CONTRI]));
        member[_FIN_GMEM_DUTY] = (long)GuildDuty.GuildDuty_Master;
        this[_FIN_GLD_MASTERAID] = heir;
    }

    IEnumerable<Player> With(Func<long, bool> duty) => Members.Where(one => duty(one.Value[_FIN_GMEM_DUTY])).Select(one => World.State.Players[one.Key]);
}

sealed partial class Player
{
    /// <summary>The guild of which the player is a member; null for none, also while his application is pending.</summary>
    [JsonIgnore]
    public Guild? Guild => GuildIf(GuildRules.IsMember);

    /// <summary>The player's guild if his duty there allows something, for example <see cref="GuildRules.IsOfficer"/>; otherwise null.</summary>
    public Guild? GuildIf(Func<long, bool> may) =>
        World.State.Guilds.TryGetValue(this[_FIN_PC_GUILD_ID], out var guild) && may(guild.DutyOf(this)) ? guild : null;
}
