using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>A match of two guilds, for one round of the guild war. The guild with more points at the end wins.</summary>
/// <param name="right">The opponent; null if there are not enough guilds. Then the other one wins without a fight.</param>
sealed partial class GuildMatch(GuildWars war, Guild left, Guild? right) : Aim(war.World, NoMansLand)
{
    /// <summary>The row id in the table "Dungeon".</summary>
    const long NoMansLand = 201;

    /// <summary>The number of players in each rank at the start.</summary>
    const int Abreast = 4;

    const int Ranks = 3;

    static readonly Vector2 Middle = new(236, 395);
    static readonly Vector2 RankOffset = new(-80, 0);
    static readonly Vector2 PlaceOffset = new(0, 95);

    /// <summary>The values of a guild's member that clients show as his results in a match.</summary>
    static readonly long[] Results = [_FIN_GMEM_LAST_GWAR_WIN_COUNT, _FIN_GMEM_LAST_GWAR_LOSE_COUNT, _FIN_GMEM_LAST_GWAR_POINT];

    /// <summary>The results of members in the match before. They are added to those of this one when it closes.</summary>
    readonly Dictionary<Record, long[]> earlier = [];

    /// <summary>The consecutive victories of each player.</summary>
    readonly Dictionary<Player, int> streaks = [];

    public Guild LeftGuild => left;

    public Guild? RightGuild => right;

    /// <summary>Players who were defeated too often to be revived in this match. They can fight in the next one.</summary>
    public HashSet<Player> Fallen { get; } = [];

    public override Ground Ground => war.Ground;

    public override IReadOnlyList<long> Teams { get; } = [Field.Left, Field.Right, Field.Nobody];

    /// <summary>Players who are disconnected can return, see <see cref="GuildWars"/>.</summary>
    public override Absence WhenCutOff => Absence.Leaves;

    /// <summary>Null, because the match goes on without players.</summary>
    public override TimeSpan? Patience => null;

    public override bool HasBegun => war.IsFighting;

    /// <summary>The time for which players can stay: until the next round, or for some seconds after the last one.</summary>
    public override TimeSpan Farewell => war.Rest;

    public override TimeSpan UnseenFight => TimeSpan.FromMinutes(1);

    /// <summary>The winner of a match that ends early, because all players of one side were defeated too often. The points still decide who wins.</summary>
    public override long? Winner =>
        HasBegun && SideThat(team => !Field.Troops.Any(one => one.Team == team && one.Lord is { } lord && !Fallen.Contains(lord))) is not null ? Leader : null;

    /// <summary>The side that is ahead. If the points are equal, the one with fewer defeats is, and then the one with the better rank before.</summary>
    long Leader => right is null || Standing(left).CompareTo(Standing(right)) > 0 ? Field.Left : Field.Right;

    static (long, long, long) Standing(Guild guild) =>
        (guild[_FIN_GLD_GWAR_POINT], -guild.Members.Values.Sum(member => member[_FIN_GMEM_LAST_GWAR_LOSE_COUNT]), -guild.WarPlace);

    public override void Build()
    {
        foreach (var (team, guild) in Sides)
        {
            Field.Team(team)[_FIN_DUN_GUILD_ID] = guild.Id;
            // Both sides see the results of the other one.
            Field.Audience.Keep(RecordKind.Guild, guild.Info);
            var fighters = new Records(RecordKind.GuildMember, new VarDataPair(_FIN_GLD_ID, guild.Id));
            foreach (var lord in guild.Fighters())
                fighters.Add(lord.Id, guild.Members[lord.Id]);
            foreach (var member in guild.Members.Values)
            {
                earlier[member] = [.. Results.Select(result => member[result])];
                foreach (var result in Results)
                    member[result] = 0;
            }
            Field.Audience.Keep(fighters);
        }
        LayOut();
    }

    IEnumerable<(long Team, Guild Guild)> Sides => right is null ? [(Field.Left, left)] : [(Field.Left, left), (Field.Right, right)];

    long? SideThat(Func<long, bool> isOut) => Sides.Select(side => side.Team).Where(isOut).Cast<long?>().FirstOrDefault();

    /// <summary>The side of the player's guild; null if it isn't in this match.</summary>
    public long? TeamOf(Player lord) => Sides.Where(side => side.Guild == lord.Guild).Select(side => (long?)side.Team).FirstOrDefault();

    /// <summary>Players start in front of their tents, on both sides.</summary>
    public override Vector2 Start(long team, int number)
    {
        // The first player is in the middle, the others are alternately below and above him.
        var aside = (number % Abreast + 1) / 2 * (number % 2 == 0 ? -1 : 1);
        // Every other rank is shifted by half a step. When all ranks are full, further players start between them.
        var (rank, late) = (number / Abreast % Ranks, number / Abreast / Ranks % 2);
        var place = Middle + (rank + late / 2f) * RankOffset + (aside - rank % 2 / 2f) * PlaceOffset;
        return team == Field.Left ? place : place with { X = Ground.Ends.High.X + Ground.Ends.Low.X - place.X };
    }

    public override void Greet(Player lord) => war.Tell(lord, this);

    public override bool AreFoes(FieldTroop one, FieldTroop other) => HasBegun && base.AreFoes(one, other);

    /// <summary>The distance for attacks. It is long, because the field is large and many names have to be readable.</summary>
    public override float Reach(FieldTroop target) => 160;

    public override FieldBattle Meet(FieldTroop left, FieldTroop right) => new GuildWarFight(war, Field, left, right);

    /// <summary>The computer attacks players with a similar power. It leaves riders and wagons to players, and spares those who are much weaker.</summary>
    public override IEnumerable<FieldTroop> Choose(FieldTroop hunter, IReadOnlyList<FieldTroop> prey)
    {
        const int noChance = 2;
        var power = hunter.Lord!.Strength;
        var lords = prey.Where(one => one.Lord is not null && (Field.IsLed(one) || one.Lord.Strength * noChance > power))
            .OrderBy(one => Math.Abs(one.Lord!.Strength - power)).ToList();
        return lords.Take((lords.Count + 1) / 2);
    }

    public override void EndFight(FieldTroop winner, FieldTroop loser)
    {
        if (loser.Lord is { } beaten)
        {
            streaks.Remove(beaten);
            Count(beaten, _FIN_GMEM_LAST_GWAR_LOSE_COUNT, 1);
            if (Recovery(loser) is null)
                Fallen.Add(beaten);
        }
        if (winner.Lord is not { } lord)
            return;
        Count(lord, _FIN_GMEM_LAST_GWAR_WIN_COUNT, 1);
        var points = GuildWarRules.PointsFor(loser.Record[_FIN_TROOPOBJ_TPOSID]);
        if (loser.Lord is not null)
        {
            var streak = streaks[lord] = streaks.GetValueOrDefault(lord) + 1;
            points = GuildWarRules.PointsForLord + (streak - 1) * GuildWarRules.PointsInRow;
            World.Happened(lord, Deed.BeatLord, loser.Lord.Id);
        }
        Gain(winner, lord, points);
    }

    void Gain(FieldTroop winner, Player lord, long points)
    {
        var guild = Sides.First(side => side.Team == winner.Team).Guild;
        guild[_FIN_GLD_GWAR_POINT] += points;
        Count(lord, _FIN_GMEM_LAST_GWAR_POINT, points);
        if (lord.Habits is null)
            lord.Guild?.Credit(lord, GuildRules.PointsForVictory);
        lord.Message("TEXTBOX_GuildWar_Points", points);
        if (guild[_FIN_GLD_GWAR_POINT] >= GuildWarRules.PointsToWin)
            Field.After(TimeSpan.Zero, Decide);
    }

    /// <summary>Adds to a value of a guild's member. Neighbours from outside the guild have no record there.</summary>
    void Count(Player lord, long var, long more)
    {
        if (lord.Guild is { } guild && TeamOf(lord) is not null && guild.Members.TryGetValue(lord.Id, out var member))
            member[var] += more;
    }

    /// <summary>The time until a defeated troop is revived; null for players who were defeated too often.</summary>
    public override TimeSpan? Recovery(FieldTroop beaten)
    {
        if (beaten.Lord is not { } lord)
            return RecoveryOf(beaten);
        var defeats = TeamOf(lord) is null ? beaten.Record[_FIN_TROOPOBJ_LOSECOUNT] : lord.Guild!.Members[lord.Id][_FIN_GMEM_LAST_GWAR_LOSE_COUNT];
        return defeats > GuildWarRules.Recoveries(World.Tables) ? null : base.Recovery(beaten);
    }

    /// <summary>Ends the match. Current fights are decided first, and their points count.</summary>
    public void Decide() => Field.End(() => Leader);

    public override void End(long winner)
    {
        war.Win(this, winner);
        foreach (var lord in Field.Troops.Select(one => one.Lord).OfType<Player>())
            EndHelp(lord);
    }

    public override void Leave(Player lord) => EndHelp(lord);

    public override void Close()
    {
        foreach (var (member, results) in earlier)
        {
            foreach (var (result, amount) in Results.Zip(results))
                member[result] += amount;
        }
        earlier.Clear();
    }

    /// <summary>The points of a guild's member in the match before, as long as his record has only those of this one.</summary>
    public long EarlierPoints(Record member) => earlier.GetValueOrDefault(member)?[^1] ?? 0;
}

/// <summary>A battle in the guild war. The whole war takes only a part of a player's soldiers.</summary>
sealed class GuildWarFight(GuildWars war, Field field, FieldTroop left, FieldTroop right) : FieldBattle(field, left, right)
{
    /// <summary>This kind tells clients that the player can choose, whoever the opponent is.</summary>
    public override BattleDetailType Kind => Left.Player is not null && Right.Player is not null ? base.Kind : BattleDetailType.BattleDetailType_GWar_SummonAI;

    protected override long MostLosses(Player lord) => war.SoldiersAtStake(lord);

    protected override void Pay(Player lord, Battle battle, BattleSide side, long lost)
    {
        base.Pay(lord, battle, side, lost);
        war.Spend(lord, lost);
    }
}
