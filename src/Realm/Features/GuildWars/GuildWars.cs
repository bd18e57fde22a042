using System.Buffers.Binary;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildWarRules;
using static Larkon.Shared.GWAR_STATE;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The guild war. Every two hours members can apply. Then eight guilds fight two rounds, each against another opponent.</summary>
sealed partial class GuildWars
{
    const long TimeUp = 1, GoesOn = 0;

    /// <summary>The seconds between the rounds, in which players can read the results.</summary>
    const int Pause = 20;

    /// <summary>The stages of a war, with their duration in seconds.</summary>
    static readonly (GWAR_STATE Stage, int Seconds)[] Course =
    [
        (GWAR_STATE_SHOW_VS1, 15), (GWAR_STATE_SHOW_COUNTDOWN1, 10), (GWAR_STATE_ROUND1, 480), (GWAR_STATE_NONE, Pause),
        (GWAR_STATE_SHOW_VS2, 15), (GWAR_STATE_SHOW_COUNTDOWN2, 10), (GWAR_STATE_ROUND2, 480),
    ];

    static readonly TimeSpan LastLook = TimeSpan.FromSeconds(30);

    /// <summary>If the realm pauses for longer during a war, the war is broken off, because players couldn't fight.</summary>
    static readonly TimeSpan LongestNap = TimeSpan.FromMinutes(1);

    /// <summary>The guilds in the current war, the best first; none between two wars.</summary>
    List<Guild> guilds = [];
    List<GuildMatch> matches = [];
    GWAR_STATE stage = GWAR_STATE_NONE;
    DateTime end;

    public GuildWars(World world)
    {
        const float horizon = 250, buttons = 606;
        World = world;
        Ground = new(Ground.Walls(world.Options.Content, "Mesh/DunCollision/ShieldBG_GWar")) { Ends = Ground.Screens(1, horizon, buttons) };
        // The correction of a wrong clock has moved this time like all others, but wars keep their hours.
        if (world.State.Leap is not null)
            SetNextTime();
        world.At(world.Now, () =>
        {
            GuildLeagues.Remember(world);
            if (guilds.Count == 0)
                BreakOff(); // if the realm was closed during a war
        });
    }

    public World World { get; }

    /// <summary>The map has a river with one bridge, and mountains at the top.</summary>
    public Ground Ground { get; }

    /// <summary>Whether the troops on the fields can move.</summary>
    public bool IsFighting => stage is GWAR_STATE_ROUND1 or GWAR_STATE_ROUND2;

    /// <summary>How long players stay on a field whose match is over.</summary>
    public TimeSpan Rest => IsSecond ? LastLook : end + TimeSpan.FromSeconds(stage == GWAR_STATE_NONE ? 1 : Pause + 1) - World.Now;

    GuildWarState State
    {
        get => (GuildWarState)World.State.Globals[_FIN_GLO_GWAR_STATE];
        set
        {
            World.State.Globals[_FIN_GLO_GWAR_STATE] = (long)value;
            SetNextTime();
        }
    }

    DateTime EndOfApplications => WarCalendar.OfGuildWar.Latest(World.Now).AddMinutes(WarCalendar.GuildWarApplications);

    bool IsTimeToApply => World.Now < EndOfApplications;

    bool IsSecond => stage is GWAR_STATE_SHOW_VS2 or GWAR_STATE_SHOW_COUNTDOWN2 or GWAR_STATE_ROUND2;

    /// <summary>Sets the time that clients show: the end of the applications, or the beginning of the next war.</summary>
    void SetNextTime() => World.State.GlobalValues[_FIN_GLOVAR_GWAR_NEXTTIME] = ServerTime.FromDate(
        State == GuildWarState.Applications ? EndOfApplications : WarCalendar.OfGuildWar.Next(World.Now));

    [Every(Pace.TwoHours, After = WarCalendar.GuildWar - WarCalendar.Notice)]
    void Announce()
    {
        if (!WarCalendar.OfGuildWar.IsNear(World.Now))
            return;
        foreach (var lord in World.Online.Where(lord => lord.Guild is not null && lord[_FIN_PC_LEVEL] >= Limits.LevelForGuildWar))
            lord.Message("GMSYS_GuildWar_Soon");
    }

    [Every(Pace.TwoHours, After = WarCalendar.GuildWar, IsLong = true)]
    void OpenLists()
    {
        BreakOff();
        // The realm was closed when the last war should have begun.
        if (State == GuildWarState.Applications)
        {
            GuildWarLists.Close(World);
            CallOff(World.State.Guilds.Values);
        }
        State = IsTimeToApply ? GuildWarState.Applications : GuildWarState.Over;
        if (IsTimeToApply)
            GuildWarLists.Open(World);
    }

    [Every(Pace.TwoHours, After = WarCalendar.GuildWar + WarCalendar.GuildWarApplications)]
    void Begin()
    {
        // After a pause of the realm, this can be the missed beginning of an earlier war.
        if (IsTimeToApply)
            return;
        BreakOff();
        if (State != GuildWarState.Applications)
            GuildWarLists.Open(World);
        GuildWarLists.Close(World);
        var isTooLate = World.Now.AddSeconds(Course.Sum(one => one.Seconds)) > WarCalendar.OfGuildWar.End(World.Now);
        var able = isTooLate ? [] : GuildLeagues.Gather(World);
        if (able.Count < 2)
        {
            CallOff(World.State.Guilds.Values);
            return;
        }
        CallOff(World.State.Guilds.Values.Except(able));
        guilds = able;
        State = GuildWarState.War;
        CountAnew();
        var time = World.Now;
        foreach (var (next, seconds) in Course)
        {
            var (begin, finish) = (time, time.AddSeconds(seconds));
            Book(begin, () => Enter(next, finish));
            time = finish;
        }
        Book(time, Settle);
        Book(World.Now, LookAround);
    }

    /// <summary>Cancels the war for these guilds, and tells their players.</summary>
    void CallOff(IEnumerable<Guild> idle)
    {
        State = GuildWarState.Over;
        foreach (var guild in idle)
        {
            foreach (var lord in guild.Fighters().Where(lord => lord.Habits is null))
                lord.Write("TEXTBOX_GuildWar_CalledOff");
            GuildWarLists.Clear(guild);
        }
    }

    /// <summary>Books a call for this war. It is left out if the war is over by then.</summary>
    void Book(DateTime time, Action action)
    {
        var own = guilds;
        World.At(time, () =>
        {
            if (own == guilds)
                action();
        });
    }

    void CountAnew()
    {
        foreach (var guild in World.State.Guilds.Values)
        {
            guild.WarPlace = guilds.IndexOf(guild) + 1;
            guild.WarVictories = 0;
            guild[_FIN_GLD_GWAR_ATTACKPOWER_SUM] = guild.Fighters().Sum(lord => lord.Strength);
            foreach (var member in guild.Books)
                member[_FIN_GMEM_LAST_GWAR_WIN_COUNT] = member[_FIN_GMEM_LAST_GWAR_LOSE_COUNT] = member[_FIN_GMEM_LAST_GWAR_POINT] = member[_FIN_GMEM_LAST_ATTACKPOWER] = 0;
        }
        losses.Clear();
        expected.Clear();
        reminded.Clear();
        undecided.Clear();
        foreach (var lord in guilds.SelectMany(guild => guild.Fighters()).Where(lord => lord.Client is not null))
            expected[lord] = World.Now;
    }

    void Enter(GWAR_STATE next, DateTime finish)
    {
        (stage, end) = (next, finish);
        switch (next)
        {
            case GWAR_STATE_SHOW_VS1 or GWAR_STATE_SHOW_VS2:
                OpenFields();
                CallIn();
                return;
            case GWAR_STATE_NONE:
                matches.ForEach(match => match.Decide());
                matches.ForEach(match => match.Field.Audience.Binary(new(PCCOMMAND_GC_GWAR_1END_BIN), []));
                return;
            case GWAR_STATE_ROUND1 or GWAR_STATE_ROUND2:
                matches.ForEach(match => match.Field.Check());
                break;
        }
        foreach (var match in matches)
            match.Field.Audience.Binary(new(PCCOMMAND_GC_GWAR_NOTIFY_BIN, (long)stage, SecondsLeft), MatchesOf(match));
    }

    long SecondsLeft => Math.Max(0, (long)Math.Ceiling((end - World.Now).TotalSeconds));

    /// <summary>Opens the fields. First the best guild of a league meets the last one; then winners meet winners, and losers meet losers.</summary>
    void OpenFields()
    {
        // Players on a field go on to the next one, and so do those who have left because they weren't revived any more.
        foreach (var lord in matches.SelectMany(match => match.Field.Lords.Where(IsOnField).Concat(match.Fallen)).Where(lord => lord.Client is not null))
            expected.TryAdd(lord, World.Now);
        matches = [];
        guilds.ForEach(guild => guild[_FIN_GLD_GWAR_POINT] = 0);
        foreach (var places in guilds.Chunk(GuildsInLeague))
        {
            // All fighters of a guild may have left it meanwhile.
            var league = places.Where(guild => guild.Fighters().Any()).ToList();
            var (won, lost) = (league.Where(guild => guild.WarVictories > 0).ToList(), league.Where(guild => guild.WarVictories == 0).ToList());
            (Guild?, Guild?)[] pairs = IsSecond
                ? [(At(won, 0), At(won, 1)), (At(lost, 0), At(lost, 1))] : [(At(league, 0), At(league, 3)), (At(league, 1), At(league, 2))];
            foreach (var (one, other) in pairs)
            {
                if (one is not null)
                    World.Try(() => Open(one, other), $"The field of {one.Name}");
            }
        }

        static Guild? At(IReadOnlyList<Guild> all, int place) => place < all.Count ? all[place] : null;
    }

    void Open(Guild one, Guild? other)
    {
        // Players expect their own guild on the left.
        if (other is not null && !IsPlayed(one) && IsPlayed(other))
            (one, other) = (other, one);
        var match = new GuildMatch(this, one, other);
        Field.Open(match);
        matches.Add(match);
        foreach (var guild in new[] { one, other }.OfType<Guild>())
        {
            var lords = guild.Fighters().Where(lord => lord.Habits is not null || expected.ContainsKey(lord)).ToList();
            var mercenaries = MercenariesFor(guild, lords);
            lords.RemoveAll(lord => lord.Habits is null);
            lords.ForEach(Enlist);
            foreach (var lord in lords.Concat(mercenaries))
                match.Field.Add(lord, guild == one ? Field.Left : Field.Right);
        }
    }

    static bool IsOnField(Player lord) => lord.Field is { Aim: GuildMatch } field && field.IsHere(lord);

    static bool IsPlayed(Guild guild) => guild.Fighters().Any(lord => lord.Client is not null);

    /// <summary>Neighbours of other guilds help if a guild has fewer than six fighters. They are a little weaker than these.</summary>
    List<Player> MercenariesFor(Guild guild, List<Player> lords)
    {
        const int fewest = 6;
        const double share = 0.9;
        var power = share * guild.Fighters().Average(lord => lord.Strength);
        return
        [
            .. World.Neighbours.Where(lord => (lord.Guild is null || !guilds.Contains(lord.Guild)) && !matches.Exists(match => match.Field.TroopOf(lord) is not null))
                .OrderBy(lord => Math.Abs(lord.Strength - power)).Take(fewest - lords.Count),
        ];
    }

    /// <summary>Called when a match is over.</summary>
    public void Win(GuildMatch match, long winner)
    {
        if (State != GuildWarState.War)
            return;
        if ((winner == Field.Left ? match.LeftGuild : match.RightGuild) is { } guild)
            guild.WarVictories += IsSecond ? 1 : 2;
        if (IsSecond)
            match.Field.Audience.Command(PCCOMMAND_GC_ONEND_DUNGEON_PAR4, winner, (long)LastLook.TotalSeconds, 0, 0);
        else
            match.Field.Audience.Command(PCCOMMAND_GC_GWAR_LEFT_SECONDS_PAR3, (long)GWAR_STATE_ROUND1, (long)Rest.TotalSeconds, TimeUp);
    }

    /// <summary>Tells a player who joins a field the state of the war. Before a round he also sees the other match of his league.</summary>
    public void Tell(Player lord, GuildMatch match)
    {
        if (match.Field.IsOver || IsFighting)
            lord.Command(PCCOMMAND_GC_GWAR_LEFT_SECONDS_PAR3, (long)(IsSecond ? GWAR_STATE_ROUND2 : GWAR_STATE_ROUND1),
                match.Field.IsOver ? (long)Rest.TotalSeconds : SecondsLeft, match.Field.IsOver ? TimeUp : GoesOn);
        else
            lord.Binary(new(PCCOMMAND_GC_GWAR_NOTIFY_BIN, (long)stage, SecondsLeft), MatchesOf(match));
    }

    /// <summary>The match itself, then the other one of its league.</summary>
    byte[] MatchesOf(GuildMatch match)
    {
        const int size = 36;
        var league = match.LeftGuild[_FIN_GLD_LAST_GWAR_LEAGUE_NO];
        var isForBest = match.LeftGuild.WarVictories > 0;
        var isPresented = stage is GWAR_STATE_SHOW_VS1 or GWAR_STATE_SHOW_VS2;
        var shown = matches.Where(one => one == match || isPresented && one.LeftGuild[_FIN_GLD_LAST_GWAR_LEAGUE_NO] == league).OrderBy(one => one != match).ToList();
        var body = new byte[2 * size * shown.Count];
        foreach (var (number, one) in shown.Index())
        {
            Write(2 * number, one.LeftGuild, isAlone: one.RightGuild is null);
            Write(2 * number + 1, one.RightGuild, isAlone: false);
        }
        return body;

        void Write(int number, Guild? guild, bool isAlone)
        {
            var row = body.AsSpan(size * number, size);
            BinaryPrimitives.WriteInt64LittleEndian(row, guild?.Id ?? 0);
            BinaryPrimitives.WriteInt64LittleEndian(row[8..], guild?.Master[_FIN_PC_LEADER_ORI_CMDID] ?? 0);
            BinaryPrimitives.WriteInt64LittleEndian(row[16..], guild?[_FIN_GLD_NATION] ?? 0);
            BinaryPrimitives.WriteInt32LittleEndian(row[24..], isAlone ? 1 : 0);
            BinaryPrimitives.WriteInt32LittleEndian(row[28..], (int)league);
            BinaryPrimitives.WriteInt32LittleEndian(row[32..], isForBest ? 1 : 0);
        }
    }
}
