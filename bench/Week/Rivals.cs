using Larkon.Realm;
using static Larkon.Shared.ENUMLIST;

/// <summary>Measures how well a player's army is placed: how often it beats neighbours with nine tenths of its power.</summary>
sealed class Rivals
{
    const double Weaker = 0.9;
    const int Neighbours = 5, Fights = 40;

    readonly SortedDictionary<long, double> won = [];

    /// <summary>
    /// Fights the neighbours nearest in power. Their numbers of soldiers are scaled to nine tenths of the player's power. The battles change nothing in the
    /// realm.
    /// </summary>
    /// <param name="castle">The castle level at which the army was placed.</param>
    public void Measure(World world, Player lord, long castle)
    {
        var power = Weaker * lord[_FIN_PC_CURRENT_POWER];
        var rivals = world.Neighbours.OrderBy(other => Math.Abs(other[_FIN_PC_ATTACK_POWER] - power)).Take(Neighbours).ToList();
        won[castle] = rivals.Average(rival => Enumerable.Range(0, Fights).Count(luck => Wins(world, lord, rival, power, luck)) / (double)Fights);
    }

    static bool Wins(World world, Player lord, Player rival, double power, int luck)
    {
        var battle = new LadderBattle(lord, rival, slot: 1).Prepare(world.Book, new Random(luck));
        foreach (var one in battle.Fighters.Where(one => one.Side == BattleSide.Right))
            one.Men = one.Most = (long)(one.Most * power / rival[_FIN_PC_ATTACK_POWER]);
        battle.PlayToTheEnd();
        return battle.Winner == BattleSide.Left;
    }

    public override string ToString() =>
        $"Won against neighbours with nine tenths of his power, at each castle: {string.Join(", ", won.Select(one => $"{one.Key} {one.Value:P0}"))}";
}
