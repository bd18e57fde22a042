namespace Larkon.Realm;

/// <summary>
/// One lord against another one, with as many as stand in their formations. Nobody falls for good. Unless both play, the computer plays
/// for the one who was challenged.
/// </summary>
abstract class BattleOfLords : Occasion
{
    /// <param name="isAtHome">The other one's people stand as they defend his land.</param>
    protected BattleOfLords(Player challenger, Player other, bool bothPlay = false, bool isAtHome = false)
    {
        (Challenger, Other) = (challenger, other);
        var world = challenger.World;
        var troops = new OwnTroops(world.Book);
        Left = troops.Of(challenger, isRested: true);
        Right = troops.Of(other, isRested: true, isAtHome: isAtHome) with { PlaysItself = !bothPlay };
        Setting = bothPlay ? Meeting(world) : InTheOpen(world);
    }

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    protected World World => Challenger.World;

    protected Player Challenger { get; }

    protected Player Other { get; }
}
