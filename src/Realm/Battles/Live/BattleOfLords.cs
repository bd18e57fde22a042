namespace Larkon.Realm;

/// <summary>A battle between the formations of two players, without lasting losses. Unless both play, the computer plays for the other player.</summary>
abstract class BattleOfLords : Occasion
{
    /// <param name="bothPlay">Whether the other player plays, too. Otherwise his defending formation fights for him.</param>
    protected BattleOfLords(Player challenger, Player other, bool bothPlay = false)
    {
        (Challenger, Other) = (challenger, other);
        var world = challenger.World;
        var troops = new OwnTroops(world.Book);
        Left = troops.Of(challenger, isRested: true);
        Right = troops.Of(other, isRested: true, isAtHome: !bothPlay) with { PlaysItself = !bothPlay };
        Setting = bothPlay ? Meeting(world) : InTheOpen(world);
    }

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    protected World World => Challenger.World;

    protected Player Challenger { get; }

    protected Player Other { get; }
}
