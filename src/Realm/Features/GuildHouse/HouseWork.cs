using System.Buffers.Binary;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Jobs in the houses of guilds. They go on while the player is offline, and his pay waits for him.</summary>
sealed class HouseWork(World world)
{
    const string Done = "HouseWorkDone";

    /// <summary>The merit for each job, for the guild and for the player.</summary>
    const long Merit = 5;

    const int SizeOfPlace = 16;

    static readonly JOB_TYPE[] Places = [.. Enum.GetValues<JOB_TYPE>().Where(job => HouseJobRules.BuildingOf(job) is not null)];

    readonly HouseJobRules rules = new(world.Tables);

    /// <summary>Resets the daily uses of each place.</summary>
    [OnNewDay]
    static void BeginDay(Player lord)
    {
        foreach (var uses in Places.Select(HouseJobRules.UsesLeft).Where(uses => uses > 0))
            lord[uses] = HouseJobRules.UsesPerDay;
    }

    /// <summary>Sends the state of all places in a building.</summary>
    [Request(PCCOMMAND_CG_REQ_STATUS_GUILD_JOB_PAR2)]
    void Show(Player lord, long building, long tab)
    {
        if (GuildYard.HouseOf(lord) is null)
            return;
        Pay(lord);
        if (building == (long)GUILDAGIT_DUNGEON_BLDG)
        {
            Cellars.Show(lord);
            return;
        }
        var places = Places.Where(job => HouseJobRules.BuildingOf(job) == (GUILD_AGITBLDG)building).ToList();
        if (places.Count == 0)
            return;
        var body = new byte[2 * sizeof(int) + places.Count * SizeOfPlace];
        BinaryPrimitives.WriteInt32LittleEndian(body, (int)building);
        BinaryPrimitives.WriteInt32LittleEndian(body.AsSpan(sizeof(int)), (int)tab);
        foreach (var (number, job) in places.Index())
            Write(lord, job, body.AsSpan(2 * sizeof(int) + number * SizeOfPlace));
        lord.Client?.Words(new(PCCOMMAND_GC_ACK_STATUS_GUILD_JOB_BIN), body);
    }

    /// <param name="piece">The id of the gear that is taken apart, or used up for what is made.</param>
    /// <param name="item">The row id of the item that is made.</param>
    [Request(PCCOMMAND_CG_START_GUILD_JOB_PAR3)]
    void Begin(Player lord, long place, long piece, long item)
    {
        var job = (JOB_TYPE)place;
        if (job == JOB_TYPE.JOBTYPE_ROULETTE)
        {
            HouseWheels.Turn(lord);
            return;
        }
        if (HouseJobRules.BuildingOf(job) is not { } building || GuildYard.HouseOf(lord) is not { } guild || !guild.IsOpen(building)
            || lord.HouseJobs.ContainsKey(job) || !IsOpenTo(lord, guild, job))
            return;
        var laid = lord.Bag.TryGetValue(piece, out var record) ? record[_FIN_ITEM_ID] : 0;
        item = HouseJobRules.IsMaking(job) ? item : HouseJobRules.IsTakingApart(job) ? laid : 0;
        var asked = rules.GearFor(job, item);
        if (!rules.CanDo(job, item, guild.LevelOf(building)) || (asked > 0 && laid != asked) || !lord.Pay(rules.PriceOf(job, guild.LevelOf(building), item)))
            return;
        if (asked > 0)
            lord.Pack(lord.Workbench, piece);
        if (HouseJobRules.UsesLeft(job) is > 0 and var uses)
            lord[uses]--;
        var saved = lord.Retinue.SelectMany(one => (long[])[one[_FIN_TPSK_SP], one[_FIN_CMD_SP2]]).Select(HouseJobRules.PercentSavedBy).DefaultIfEmpty().Max();
        var end = world.Now + rules.TimeFor(job, item) * (100 - saved) / 100;
        lord.HouseJobs.Add(job, new(guild.Id, item, asked > 0 ? piece : 0, end));
        world.At(end, Done, lord.Id, (long)job);
        Tell(lord, job);
    }

    /// <summary>Finishes a job at once, for gold.</summary>
    [Request(PCCOMMAND_CG_COMPLETE_GUILD_JOB_PAR1)]
    void Hasten(Player lord, long place)
    {
        if (lord.HouseJobs.TryGetValue((JOB_TYPE)place, out var work) && lord.Pay(Goods.Gold(rules.HasteFor((JOB_TYPE)place, work.Item))))
            Finish(lord, place);
    }

    /// <summary>Cancels a job in the workshop. The player gets back the gear and the whole price.</summary>
    [Request(PCCOMMAND_CG_CANCEL_GUILD_JOB_PAR1)]
    void Stop(Player lord, long place)
    {
        var job = (JOB_TYPE)place;
        if (HouseJobRules.BuildingOf(job) != GUILDAGIT_CRAFT_BLDG || !lord.HouseJobs.TryGetValue(job, out var work)
            || (work.Piece > 0 && !lord.Unpack(lord.Workbench, work.Piece)))
            return;
        lord.Wages.Add(world, rules.PriceOf(job, 0, work.Item));
        lord[HouseJobRules.UsesLeft(job)] = Math.Min(HouseJobRules.UsesPerDay, lord[HouseJobRules.UsesLeft(job)] + 1);
        Clear(lord, job);
        Pay(lord);
    }

    [OnTime(Done)]
    void Finish(Player lord, long place)
    {
        var job = (JOB_TYPE)place;
        if (!lord.HouseJobs.TryGetValue(job, out var work))
            return;
        Clear(lord, job);
        lord.Workbench.Things.Remove(work.Piece);
        world.State.Guilds.TryGetValue(work.Guild, out var guild);
        var building = HouseJobRules.BuildingOf(job)!.Value;
        var gains = rules.GainsOf(job, guild?.LevelOf(building) ?? 1, work.Item, lord.Buffs.ContainsKey(GameConstants.CONST_GABLD_NEW_BUFFID));
        lord.Wages.Add(world, gains.Own);
        if (guild is not null)
            Book(guild, lord, building, gains);
        if (lord.Guild == guild)
            guild?.Credit(lord, Merit);
        Pay(lord);
    }

    /// <summary>Adds what a job gives to the guild, to the building and to the member's experience.</summary>
    public static void Book(Guild guild, Player lord, GUILD_AGITBLDG building, JobGains gains)
    {
        if (gains.Store > 0)
            guild[gains.Store] += gains.Stored;
        guild.House[(long)building][_FIN_GCBLD_FLAGWAR_POINT] += gains.FlagPoints;
        guild.Grow(building, gains.Kept);
        if (lord.Guild == guild)
            guild.Members[lord.Id][HouseJobRules.ExperienceIn(building)] += gains.OwnExperience;
    }

    /// <summary>Gives the player the pay for finished jobs, if he is online and has room for it.</summary>
    [OnEnter(order: 10)]
    static void Pay(Player lord)
    {
        if (lord.Client is null || lord.Wages.IsEmpty)
            return;
        var wages = Goods.None;
        foreach (var thing in lord.Wages.Things.Values)
            wages += Goods.Thing(thing[_FIN_ITEM_ID], Math.Max(1, thing[_FIN_ITEM_VAL]));
        foreach (var (var, amount) in lord.Wages.Money)
            wages += Goods.Of(var, amount);
        if (lord.Unpack(lord.Wages))
            lord.TellGain(wages);
    }

    /// <summary>Whether a player can use a place: the building has the level, and he has the experience and a use left today.</summary>
    bool IsOpenTo(Player lord, Guild guild, JOB_TYPE job)
    {
        var (building, (level, experience)) = (HouseJobRules.BuildingOf(job)!.Value, rules.Needs(job));
        return guild.LevelOf(building) >= level && guild.Members[lord.Id][HouseJobRules.ExperienceIn(building)] >= experience
            && (HouseJobRules.UsesLeft(job) is 0 || lord[HouseJobRules.UsesLeft(job)] > 0);
    }

    void Clear(Player lord, JOB_TYPE job)
    {
        lord.HouseJobs.Remove(job);
        world.Cancel(Done, lord.Id, (long)job);
        Tell(lord, job);
    }

    void Tell(Player lord, JOB_TYPE job)
    {
        var body = new byte[SizeOfPlace];
        Write(lord, job, body);
        lord.Client?.Words(new(PCCOMMAND_GC_UPDATE_STATUS_GUILD_JOB_BIN), body);
    }

    /// <summary>Tells a client of a turn of the wheels: first how many seconds it takes, and at the end the result.</summary>
    public static void TellTurn(Player lord, long seconds, long goods = 0, long luck = 0)
    {
        var body = new byte[SizeOfPlace];
        Write(body, JOB_TYPE.JOBTYPE_ROULETTE, seconds, 0);
        lord.Client?.Words(new(PCCOMMAND_GC_UPDATE_STATUS_GUILD_JOB_BIN, 0, goods, luck), body);
    }

    void Write(Player lord, JOB_TYPE job, Span<byte> body)
    {
        var work = lord.HouseJobs.GetValueOrDefault(job);
        Write(body, job, work is null ? 0 : Math.Max(1, (long)Math.Ceiling((work.End - world.Now).TotalSeconds)), work?.Item ?? 0);
    }

    /// <summary>Writes a place, the seconds for which it is busy, and the item.</summary>
    static void Write(Span<byte> body, JOB_TYPE job, long seconds, long item)
    {
        BinaryPrimitives.WriteInt32LittleEndian(body, (int)job);
        BinaryPrimitives.WriteInt64LittleEndian(body[4..], seconds);
        BinaryPrimitives.WriteInt32LittleEndian(body[12..], (int)item);
    }
}

/// <summary>A player's job at one place of a guild's house.</summary>
/// <param name="Guild">The id of the guild that has the house, even after the player has left it.</param>
/// <param name="Item">The row id of the item that is made or taken apart; 0 for none.</param>
/// <param name="Piece">The id of the gear on the workbench; 0 for none.</param>
sealed record HouseJob(long Guild, long Item, long Piece, DateTime End);

sealed partial class Player
{
    public KeptMap<JOB_TYPE, HouseJob> HouseJobs { get; } = [];

    /// <summary>Gear that is being taken apart, or used up for other gear.</summary>
    public Parcel Workbench { get; } = new();

    /// <summary>The pay for finished jobs, until the player is online and has room for it.</summary>
    public Parcel Wages { get; } = new();
}
