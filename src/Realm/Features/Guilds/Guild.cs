using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A guild: its members, its skills and its texts. The members' clients are told of every change.</summary>
sealed partial class Guild : Kept
{
    /// <summary>The id is also that of the guild's chat channel. Lower ids are those of other channels.</summary>
    const long FirstId = 1_000_000;

    const long WithoutHouse = -1;

    public string Name { get; init; } = "";

    /// <summary>The letter on its flag.</summary>
    public string Mark { get; set => Set(field, value, one => field = one); } = "";

    /// <summary>News for the members.</summary>
    public string Notice { get; set => Set(field, value, one => field = one); } = "";

    /// <summary>The text for players who want to join.</summary>
    public string Intro { get; set => Set(field, value, one => field = one); } = "";

    public Record Info { get; init => field = Own(value); } = new();

    /// <summary>Members and applicants, by their player ids.</summary>
    public Records Members { get; } = new(RecordKind.GuildMember);

    /// <summary>The records of former members, in case they return.</summary>
    public Records Former { get; } = new(RecordKind.GuildMember);

    /// <summary>The records of members, applicants and former members.</summary>
    [JsonIgnore]
    public IEnumerable<Record> Books => Members.Values.Concat(Former.Values);

    /// <summary>The record of a member, an applicant or a former member; null for none.</summary>
    public Record? BookOf(Player lord) => Members.GetValueOrDefault(lord.Id) ?? Former.GetValueOrDefault(lord.Id);

    /// <summary>What members write about themselves, by their player ids.</summary>
    public KeptMap<long, string> Greetings { get; } = [];

    /// <summary>The skills by their row ids in the table "GuildSkill", which differ for each level.</summary>
    public Records Skills { get; } = new(RecordKind.GuildSkill);

    [JsonIgnore]
    public World World { get => field ?? throw new InvalidOperationException($"{Name} has not been opened."); private set; }

    /// <summary>The members who are told of changes. Applicants aren't.</summary>
    [JsonIgnore]
    public Audience Audience { get => field ?? throw new InvalidOperationException($"{Name} has not been opened."); private set; }

    /// <summary>A value of the guild itself, for example its level.</summary>
    [JsonIgnore]
    public long this[long var]
    {
        get => Info[var];
        set => Info[var] = value;
    }

    public static Guild Found(World world, Player master, string name, string mark)
    {
        var guild = new Guild { Id = FirstId + world.State.NextId(), Name = name, Mark = mark };
        guild[_FIN_GLD_ID] = guild.Id;
        guild[_FIN_GLD_LEVEL] = 1;
        guild[_FIN_GLD_NATION] = master[_FIN_PC_COUNTRY];
        guild[_FIN_GLD_FLAG_ID] = GuildRules.FirstFlag;
        guild[_FIN_GLD_AREA_INDEX] = WithoutHouse;
        guild[_FIN_GLD_MASTERAID] = master.Id;
        world.State.Guilds.Add(guild);
        guild.Open(world);
        foreach (var skill in world.Rows("GuildSkill").Where(skill => world.Cell("GuildSkill", "GLDSKL_CURLV", skill) == 1))
            guild.Teach(skill);
        guild.TakeIn(master, GuildDuty.GuildDuty_Master);
        return guild;
    }

    /// <summary>Adds the guild to the world. From now on its members are told of changes.</summary>
    public void Open(World world)
    {
        World = world;
        ForgetTheGone();
        Members.Under = Skills.Under = House.Under = new VarDataPair(_FIN_GLD_ID, Id);
        Audience = new Audience(world.Changes);
        Audience.Keep(RecordKind.Guild, Info);
        Audience.Keep(Members);
        Audience.Keep(Skills);
        Audience.Keep(House);
        foreach (var lord in Lords())
            Audience.Join(lord);
    }

    /// <summary>Dissolves the guild.</summary>
    public void End()
    {
        Yard?.Close();
        foreach (var applicant in Applicants().ToList())
        {
            LetGo(applicant);
            applicant.Write("TEXTBOX_Guild_Dissolved");
        }
        foreach (var lord in Lords())
        {
            lord[_FIN_PC_GUILD_ID] = 0;
            GuildBadge.TakeOff(lord);
            LeaveHouses(lord);
        }
        Audience.End();
        World.State.Guilds.Remove(this);
        World.Everybody.Command(PCCOMMAND_GC_DELETED_GUILD_PAR1, Id);
    }

    /// <summary>Gives merit to a member, and the same points to the guild.</summary>
    public void Credit(Player lord, long points)
    {
        this[_FIN_GLD_CURSCORE] += points;
        this[_FIN_GLD_ACCSCORE] += points;
        MeritOfWeek[lord.Id] = MeritOfWeek.GetValueOrDefault(lord.Id) + points;
        Honour(lord, points);
    }

    /// <summary>Gives merit to a member, without points for the guild.</summary>
    public void Honour(Player lord, long points)
    {
        Members[lord.Id][_FIN_GMEM_CONTRI] += points;
        Members[lord.Id][_FIN_GMEM_ACC_CONTRI] += points;
    }

    /// <summary>Takes merit from a member. If he has too little, he gets a message. The guild keeps its points.</summary>
    public bool PayMerit(Player lord, long points)
    {
        var member = Members[lord.Id];
        if (member[_FIN_GMEM_CONTRI] < points)
        {
            lord.Message("NSYS_NO_MERIT");
            return false;
        }
        member[_FIN_GMEM_CONTRI] -= points;
        return true;
    }

    /// <summary>Adds a skill by its row id in the table "GuildSkill".</summary>
    public void Teach(long skill) => Skills.Add(skill, new Record { [_FIN_GBLD_LV] = World.Cell("GuildSkill", "GLDSKL_CURLV", skill) });
}

sealed partial class RealmState
{
    public Shelf<Guild> Guilds { get; } = new("guild");
}
