using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Two guilds on a field, for one round of their war. Who has more points at its end has won it.</summary>
/// <param name="right">None if there are not enough guilds. Then the other one wins without a fight.</param>
sealed partial class GuildMatch(GuildWars war, Guild left, Guild? right) : Aim(war.World, NoMansLand)
{
    /// <summary>Its row in "Dungeon".</summary>
    const long NoMansLand = 201;

    /// <summary>So many stand abreast, with the next rank behind them.</summary>
    const int Abreast = 4;

    const int Ranks = 3;

    static readonly Vector2 Middle = new(236, 395);
    static readonly Vector2 Rank = new(-80, 0);
    static readonly Vector2 Step = new(0, 95);

    /// <summary>How many enemies each lord has beaten since he was beaten himself.</summary>
    readonly Dictionary<Player, int> rows = [];

    public Guild LeftGuild => left;

    public Guild? RightGuild => right;

    /// <summary>Lords who have fallen too often to get up again in this match. In the next one they fight on.</summary>
    public HashSet<Player> Fallen { get; } = [];

    public override Ground Ground => war.Ground;

    public override IReadOnlyList<long> Teams { get; } = [Field.Left, Field.Right, Field.Nobody];

    /// <summary>Who is cut off can come back, as <see cref="GuildWars"/> offers him.</summary>
    public override Absence WhenCutOff => Absence.Leaves;

    /// <summary>The war goes on without anybody.</summary>
    public override TimeSpan? Patience => null;

    public override bool HasBegun => war.IsFighting;

    /// <summary>Everybody may stay until the next round, or for a last look.</summary>
    public override TimeSpan Farewell => war.Rest;

    public override TimeSpan UnseenFight => TimeSpan.FromMinutes(1);

    /// <summary>One side can't win any more once all its people have fallen too often.</summary>
    public override long? Winner =>
        HasBegun && SideThat(team => !Field.Troops.Any(one => one.Team == team && one.Lord is { } lord && !Fallen.Contains(lord))) is not null ? Leader : null;

    /// <summary>Who is ahead. Between equals it is whose people were beaten less often, and then who stood higher before.</summary>
    long Leader => right is null || Standing(left).CompareTo(Standing(right)) > 0 ? Field.Left : Field.Right;

    static (long, long, long) Standing(Guild guild) =>
        (guild[_FIN_GLD_GWAR_POINT], -guild.Members.Values.Sum(member => member[_FIN_GMEM_LAST_GWAR_LOSE_COUNT]), -guild.WarPlace);

    public override void Build()
    {
        foreach (var (team, guild) in Sides)
        {
            Field.Team(team)[_FIN_DUN_GUILD_ID] = guild.Id;
            // Both sides see how the other one does.
            Field.Audience.Keep(RecordKind.Guild, guild.Info);
            var fighters = new Records(RecordKind.GuildMember, new VarDataPair(_FIN_GLD_ID, guild.Id));
            foreach (var lord in guild.Fighters())
                fighters.Add(lord.Id, guild.Members[lord.Id]);
            Field.Audience.Keep(fighters);
        }
        LayOut();
    }

    IEnumerable<(long Team, Guild Guild)> Sides => right is null ? [(Field.Left, left)] : [(Field.Left, left), (Field.Right, right)];

    long? SideThat(Func<long, bool> isOut) => Sides.Select(side => side.Team).Where(isOut).Cast<long?>().FirstOrDefault();

    /// <summary>The side for which a lord fights, if he does.</summary>
    public long? TeamOf(Player lord) => Sides.Where(side => side.Guild == lord.Guild).Select(side => (long?)side.Team).FirstOrDefault();

    /// <summary>They stand before their tents, on either side.</summary>
    public override Vector2 Start(long team, int number)
    {
        // The first one stands in the middle, the others by turns below and above him.
        var aside = (number % Abreast + 1) / 2 * (number % 2 == 0 ? -1 : 1);
        // Each rank looks through the gaps of the one before it. Whoever finds them full stands between two ranks.
        var (rank, late) = (number / Abreast % Ranks, number / Abreast / Ranks % 2);
        var place = Middle + (rank + late / 2f) * Rank + (aside - rank % 2 / 2f) * Step;
        return team == Field.Left ? place : place with { X = Ground.Ends.High.X + Ground.Ends.Low.X - place.X };
    }

    public override void Greet(Player lord) => war.Tell(lord, this);

    // Fights.

    public override bool AreFoes(FieldTroop one, FieldTroop other) => HasBegun && base.AreFoes(one, other);

    /// <summary>There is much room, and many lords whose names want to be read.</summary>
    public override float Reach(FieldTroop target) => 160;

    public override FieldBattle Meet(FieldTroop left, FieldTroop right) => new GuildWarFight(war, Field, left, right);

    /// <summary>
    /// The computer looks for those who are like its lord. It leaves riders and wagons to those who play, and them in peace if they had no chance.
    /// </summary>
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
            rows.Remove(beaten);
            Count(beaten, _FIN_GMEM_LAST_GWAR_LOSE_COUNT, 1);
            if (Recovery(loser) is null)
                Fallen.Add(beaten);
        }
        if (winner.Lord is not { } lord)
            return;
        var points = GuildWarRules.PointsFor(loser.Record[_FIN_TROOPOBJ_TPOSID]);
        if (loser.Lord is not null)
        {
            var row = rows[lord] = rows.GetValueOrDefault(lord) + 1;
            points = GuildWarRules.PointsForLord + (row - 1) * GuildWarRules.PointsInRow;
            Count(lord, _FIN_GMEM_LAST_GWAR_WIN_COUNT, 1);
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

    /// <summary>Mercenaries have no place in the books of the guild.</summary>
    void Count(Player lord, long var, long more)
    {
        if (lord.Guild is { } guild && TeamOf(lord) is not null && guild.Members.TryGetValue(lord.Id, out var member))
            member[var] += more;
    }

    /// <summary>Whoever has fallen too often watches the rest from the camp.</summary>
    public override TimeSpan? Recovery(FieldTroop beaten)
    {
        if (beaten.Lord is not { } lord)
            return RecoveryOf(beaten);
        var defeats = TeamOf(lord) is null ? beaten.Record[_FIN_TROOPOBJ_LOSECOUNT] : lord.Guild!.Members[lord.Id][_FIN_GMEM_LAST_GWAR_LOSE_COUNT];
        return defeats > GuildWarRules.Recoveries(World.Tables) ? null : base.Recovery(beaten);
    }

    /// <summary>Ends the match. Points of the last fights count, too.</summary>
    public void Decide() => Field.End(() => Leader);

    public override void End(long winner)
    {
        war.Win(this, winner);
        foreach (var lord in Field.Troops.Select(one => one.Lord).OfType<Player>())
            EndHelp(lord);
    }

    public override void Leave(Player lord) => EndHelp(lord);
}

/// <summary>A fight in the war of the guilds. The war takes no more than a part of anybody's barracks.</summary>
sealed class GuildWarFight(GuildWars war, Field field, FieldTroop left, FieldTroop right) : FieldBattle(field, left, right)
{
    /// <summary>By this kind clients know that they may choose, whoever the enemy is.</summary>
    public override BattleDetailType Kind => Left.Player is not null && Right.Player is not null ? base.Kind : BattleDetailType.BattleDetailType_GWar_SummonAI;

    protected override long MostLosses(Player lord) => war.SoldiersAtStake(lord);

    protected override void Pay(Player lord, Battle battle, BattleSide side, long lost)
    {
        base.Pay(lord, battle, side, lost);
        war.Spend(lord, lost);
    }
}
