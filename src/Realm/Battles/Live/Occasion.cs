using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Why two sides fight: what it costs, who stands there, and what it brings. Each kind of battle is a class of its own, and needs
/// nothing else.
/// </summary>
abstract class Occasion
{
    public abstract BattleDetailType Kind { get; }

    /// <summary>The row of "TroopsPosition" where it is fought, or 0.</summary>
    public virtual long Position => 0;

    public abstract BattleSetting Setting { get; }

    /// <summary>The attacker.</summary>
    public abstract Party Left { get; }

    public abstract Party Right { get; }

    public virtual Goods Price => Goods.None;

    /// <summary>Nobody chooses anything; the computer plays both sides.</summary>
    public virtual bool PlaysItself => false;

    /// <summary>The lord is learning how it is done: nobody hurries him.</summary>
    public virtual bool IsLesson => false;

    /// <summary>Whether anybody is there to fight.</summary>
    public bool HasSomebody => Left.HasSomebody && Right.HasSomebody;

    /// <summary>The battle is over: gives and takes what comes of it, and tells the lords.</summary>
    public abstract void End(Battle battle);

    /// <summary>Shows a lord the place from which he came to the battle.</summary>
    public virtual void LeadBack(Player lord) => lord.TellPlace(Place.Home);

    /// <summary>What a lord is told once he is out of the battle.</summary>
    public virtual void AfterTheWayHome(Player lord)
    {
    }
}
