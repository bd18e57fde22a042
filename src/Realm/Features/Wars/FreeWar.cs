/*
 * Runs the tourney through the hooks of War, with one number on the player for his state: 0 if he
 * doesn't take part, otherwise Joined or Resting. BeginNext adds a Tourney with the beginning of
 * the war, and by this time Settle and HonoursOf recognize it. While the war is on, its ranking
 * comes from the current results. Settle writes the final ones into the tourney as Honours, from
 * which later requests are answered.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The tourney: each player fights alone, against everybody but his own guild. The last ten tourneys are kept.</summary>
sealed class FreeWar : War
{
    const long Joined = 1, Resting = 2;
    const int Remembered = 10;
    const int PaidLords = 10;

    readonly Census<List<Honour>> present;

    public FreeWar(World world) : base(world, WarTerm.FreeWar, WarCalendar.OfFreeWar, _FIN_GLO_FREEWARSTATE, _FIN_GLOVAR_FREEWAR_NEXTTIME) =>
        present = new(world, () => Ranking.ConvertAll(AsHonour));

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_FreeWar;

    [Every(Pace.Hour, After = WarCalendar.FreeWar - WarCalendar.Notice)]
    void AnnounceNext() => AnnounceNext("GMSYS_FreeWar_Soon", Limits.LevelForDuels);

    [Every(Pace.Hour, After = WarCalendar.FreeWar, IsLong = true)]
    void BeginNext()
    {
        if (!Begin())
            return;
        World.State.Tourneys.Add(new Tourney { Id = World.State.NextId(), Begin = Since });
        // The first tourney is removed, while requests take the last one as the latest, so the
        // shelf has to run from oldest to newest. With ten kept, the new one is the eleventh and
        // the first goes.
        while (World.State.Tourneys.Count > Remembered)
            World.State.Tourneys.Remove(World.State.Tourneys.Values[0]);
        Announce("GMSYS_FreeWar_Begins", Limits.LevelForDuels);
    }

    [Request(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1)]
    void Join(Player lord, long joins)
    {
        // Leaving also works between wars. A resting player can't join again, because his state
        // isn't 0.
        if (joins == 0)
            Dismiss(lord);
        else if (IsOn && lord[_FIN_PC_REQ_PVP] == 0)
        {
            lord[_FIN_PC_REQ_PVP] = Joined;
            Enlist(lord);
        }
    }

    /// <summary>Sends the list of tourneys, together with the ranking of the latest one.</summary>
    [Request(PCCOMMAND_CG_REQUEST_FREEWARBASICINFO_PAR0)]
    void TellWars(Player lord)
    {
        Tell(lord, PCCOMMAND_GC_FREEWARINFO_BIN, World.State.Tourneys.Values.Select(war => (long[])[war.Id, ServerTime.FromDate(war.Begin)]));
        if (World.State.Tourneys.Values.LastOrDefault() is { } latest)
            TellLords(lord, latest);
        lord.Command(PCCOMMAND_GC_ACK_FREEWARINFO_PAR0);
    }

    [Request(PCCOMMAND_CG_REQUEST_FREEWARDETAILINFO_PAR1)]
    void TellWar(Player lord, long id)
    {
        // An unknown id, such as that of a tourney already removed, gets no answer at all.
        if (!World.State.Tourneys.TryGetValue(id, out var war))
            return;
        TellLords(lord, war);
        lord.Command(PCCOMMAND_GC_ACK_FREEWARDETAILINFO_PAR1, id);
    }

    /// <summary>Sends the ranking of all servers, of which this realm knows only its own players.</summary>
    [Request(PCCOMMAND_CG_REQ_SHAREFREEWAR_RANKING_START_VAR1)]
    void TellBest(Player lord, long known)
    {
        const int listed = 100, longestRow = 150;
        lord.Serialized(PCCOMMAND_GC_SHAREFREEWAR_RANKING_START_VAR0);
        if (World.State.Tourneys.Values.LastOrDefault() is { } latest)
        {
            var rows = new COutputBuffer(new byte[listed * longestRow]);
            foreach (var (index, one) in HonoursOf(latest).Take(listed).Index())
            {
                // HonoursOf leaves out stored players who no longer exist, so that this lookup
                // finds the others. The name is the current one, not that from the time of the
                // tourney.
                var other = World.State.Players[one.Lord];
                foreach (var number in (long[])[index + 1, other.Id, other.Home, one.Wins, one.Losses, one.Points, latest.Id, ServerTime.FromDate(latest.Begin)])
                    rows.WriteVariant64(number);
                rows.WriteUnicodeString(other.Name);
            }
            lord.Client?.Serialized(PCCOMMAND_GC_SHAREFREEWAR_RANKING_VAR, rows.Written);
        }
        lord.Serialized(PCCOMMAND_GC_SHAREFREEWAR_RANKING_END_VAR0);
    }

    void TellLords(Player lord, Tourney war)
    {
        var honours = HonoursOf(war);
        foreach (var honour in honours)
            OtherLords.Introduce(lord, World.State.Players[honour.Lord]);
        // Places are counted anew in the filtered list: if the player at place 2 is gone, the one
        // at place 3 is sent as 2.
        Tell(lord, PCCOMMAND_GC_FREEWAR_DETAILINFO_BIN, honours.Select((one, index) => (long[])
            [war.Id, one.Lord, one.Points, one.Wins, one.Losses, index + 1, one.Level, one.Guild, one.Country]));
    }

    /// <summary>
    /// The honours of a tourney are empty until Settle fills them, so a running one is answered
    /// from the current ranking.
    /// </summary>
    List<Honour> HonoursOf(Tourney war) =>
        IsOn && war.Begin == Since ? present.Answer : [.. war.Honours.Values.Where(one => World.State.Players.ContainsKey(one.Lord))];

    /// <summary>
    /// Level and country are copied as numbers, so later changes to the player don't alter a
    /// finished tourney. Guild 0 means none.
    /// </summary>
    static Honour AsHonour(Placed one) =>
        new(one.Lord.Id, one.Tally.Points, one.Tally.Wins, one.Tally.Losses, one.Lord[_FIN_PC_LEVEL], one.Lord.Guild?.Id ?? 0, one.Lord[_FIN_PC_COUNTRY]);

    /// <summary>
    /// Splits the rows into packets: 120 rows go out as 50, 50 and 20, and no rows send nothing.
    /// The 90 bytes for a row leave ten for each of the nine numbers from TellLords, so longer rows
    /// need a higher limit.
    /// </summary>
    static void Tell(Player lord, int command, IEnumerable<long[]> rows)
    {
        const int perPacket = 50, longest = 90;
        foreach (var some in rows.Chunk(perPacket))
        {
            var body = new COutputBuffer(new byte[perPacket * longest]);
            foreach (var number in some.SelectMany(row => row))
                body.WriteVariant64(number);
            lord.Client?.Words(new(command), body.Written);
        }
    }

    /// <summary>Whether a player can fight. One who had no soldiers is ready again as soon as his formation has some.</summary>
    protected override bool IsReady(Player lord) =>
        lord[_FIN_PC_REQ_PVP] == Joined || (lord[_FIN_PC_REQ_PVP] == Resting && new OwnTroops(World.Book).Of(lord).HasSomebody);

    /// <summary>
    /// The state stays Resting even when he can fight again, so IsReady looks at his formation at
    /// each check.
    /// </summary>
    protected override void Rest(Player lord) => lord[_FIN_PC_REQ_PVP] = Resting;

    protected override void Dismiss(Player lord) => lord[_FIN_PC_REQ_PVP] = 0;

    /// <summary>
    /// Without the check for null, two players without a guild would count as members of the same
    /// one.
    /// </summary>
    protected override bool AreEnemies(Player one, Player other) => one.Guild is null || one.Guild != other.Guild;

    protected override void Settle(List<Placed> ranking)
    {
        if (World.State.Tourneys.Values.LastOrDefault(war => war.Begin == Since) is not { } latest)
            return;
        foreach (var one in ranking)
            latest.Honours[one.Place] = AsHonour(one);
    }

    protected override string Result => "TEXTBOX_Tourney_Result";

    protected override string Waiting => "NSYS_TOURNEY_WAITS";

    protected override string Missed => "TEXTBOX_Tourney_Missed";

    /// <summary>
    /// The first gets a prize and the ribbon, the second and third their own prizes, and places 4
    /// to 10 the last prize in the list. The cases are tried from the top, so 1 has to stand before
    /// the ranges that include it.
    /// </summary>
    protected override Goods RewardOf(Placed one) => one.Place switch
    {
        1 => Goods.Thing(TourneyRules.Prizes[0]) + Goods.Thing(TourneyRules.Ribbon),
        <= 3 => Goods.Thing(TourneyRules.Prizes[one.Place - 1]),
        <= PaidLords => Goods.Thing(TourneyRules.Prizes[^1]),
        _ => Goods.None,
    };
}

/// <summary>A tourney, with the players by their ranks.</summary>
sealed class Tourney : Kept
{
    public DateTime Begin { get; init; }

    public KeptMap<int, Honour> Honours { get; } = [];
}

/// <summary>
/// Holds ids instead of references, so a player has to be looked up and may be gone by then.
/// </summary>
sealed record Honour(long Lord, int Points, int Wins, int Losses, long Level, long Guild, long Country);

sealed partial class RealmState
{
    public Shelf<Tourney> Tourneys { get; } = new("tourney");
}
