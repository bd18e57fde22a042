using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A guild: who belongs to it, what it has learnt, and its words. Its members hear of every change.</summary>
sealed partial class Guild : Kept
{
    /// <summary>Lower numbers are those of other chat channels.</summary>
    const long FirstId = 1_000_000;

    const long WithoutHouse = -1;

    public string Name { get; init; } = "";

    /// <summary>The letter on its flag.</summary>
    public string Mark { get; set => Set(field, value, one => field = one); } = "";

    /// <summary>What is new, for its members.</summary>
    public string Notice { get; set => Set(field, value, one => field = one); } = "";

    /// <summary>What whoever would like to join reads first.</summary>
    public string Intro { get; set => Set(field, value, one => field = one); } = "";

    public Record Info { get; init => field = Own(value); } = new();

    /// <summary>The members, and those who would like to be.</summary>
    public Records Members { get; } = new(RecordKind.GuildMember);

    /// <summary>What those have done here who have left.</summary>
    public Records Former { get; } = new(RecordKind.GuildMember);

    /// <summary>What it writes down about everybody, also about those who may come back.</summary>
    [JsonIgnore]
    public IEnumerable<Record> Books => Members.Values.Concat(Former.Values);

    /// <summary>What it has written down about somebody who is or was here.</summary>
    public Record? BookOf(Player lord) => Members.GetValueOrDefault(lord.Id) ?? Former.GetValueOrDefault(lord.Id);

    /// <summary>What they say about themselves.</summary>
    public KeptMap<long, string> Greetings { get; } = [];

    /// <summary>By their rows in "GuildSkill", one for each line.</summary>
    public Records Skills { get; } = new(RecordKind.GuildSkill);

    [JsonIgnore]
    public World World { get => field ?? throw new InvalidOperationException($"{Name} has not been opened."); private set; }

    /// <summary>The members. Whoever has only applied hears nothing.</summary>
    [JsonIgnore]
    public Audience Audience { get => field ?? throw new InvalidOperationException($"{Name} has not been opened."); private set; }

    /// <summary>A value of the guild itself, for example its level.</summary>
    [JsonIgnore]
    public long this[long var]
    {
        get => Info[var];
        set => Info[var] = value;
    }

    /// <summary>A new guild, with a lord at its head.</summary>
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

    /// <summary>From now on its members hear of it.</summary>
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

    /// <summary>The guild is no more. Everybody keeps what is his.</summary>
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

    /// <summary>What a member does for the guild counts for both.</summary>
    public void Credit(Player lord, long points)
    {
        this[_FIN_GLD_CURSCORE] += points;
        this[_FIN_GLD_ACCSCORE] += points;
        MeritOfWeek[lord.Id] = MeritOfWeek.GetValueOrDefault(lord.Id) + points;
        Honour(lord, points);
    }

    /// <summary>A member gets merit that the guild doesn't share.</summary>
    public void Honour(Player lord, long points)
    {
        Members[lord.Id][_FIN_GMEM_CONTRI] += points;
        Members[lord.Id][_FIN_GMEM_ACC_CONTRI] += points;
    }

    /// <summary>A member spends what he has done for the guild, if that is enough. The guild loses nothing by it.</summary>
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

    /// <summary>It learns a skill, whose row in "GuildSkill" names its level, too.</summary>
    public void Teach(long skill) => Skills.Add(skill, new Record { [_FIN_GBLD_LV] = World.Cell("GuildSkill", "GLDSKL_CURLV", skill) });
}

sealed partial class RealmState
{
    public Shelf<Guild> Guilds { get; } = new("guild");
}
