namespace Larkon.Realm;

/// <summary>Something that has happened in a battle, with the numbers of that moment.</summary>
abstract record News;

/// <summary>News of a fighter. It isn't reported if he has fallen or left.</summary>
abstract record PersonalNews(Fighter Who) : News;

/// <summary>The result of a skill for its target. The numbers are those of the protocol.</summary>
enum Success { Missed = 0, Hit = 1, Critical = 2, Covered = 8 }

/// <summary>The use of a skill, which clients show as a scene.</summary>
/// <param name="Guard">The fighter who takes the attack in place of the target; null for none.</param>
/// <param name="Amount">The change of the target's soldiers, negative if they fall.</param>
/// <param name="IsSecond">Whether it is a further attack of the same skill, or an attack in return.</param>
/// <param name="Men">The number of soldiers that each affected fighter has now.</param>
sealed record Scene(
    Fighter User, Fighter Target, Fighter? Guard, long Skill, Success Success, long Amount, bool IsSecond, long UpperHand,
    (Fighter Who, long Men)[] Men) : News
{
    /// <summary>Whether the turn ends with this scene.</summary>
    public bool IsLast { get; set; }
}

sealed record Weather(bool IsRaining) : News;

/// <summary>A fighter has a new position. If he takes a step, this is reported before its scene.</summary>
sealed record Moved(Fighter Who, long Place, bool IsStep) : PersonalNews(Who);

/// <summary>A supporter takes the position of a fallen commander.</summary>
sealed record Joined(Fighter Who, long Place) : PersonalNews(Who);

/// <summary>A fallen commander is revived.</summary>
sealed record Rose(Fighter Who, long Place, long Men) : PersonalNews(Who);

sealed record Burned(Fighter Who, long Men, long UpperHand) : PersonalNews(Who);

/// <summary>The action points of a fighter. The cost of a skill is reported before its last scene, other changes afterwards.</summary>
sealed record Points(Fighter Who, long Amount, bool IsCost) : PersonalNews(Who);

sealed record EffectBegan(Fighter Who, Effect Effect) : PersonalNews(Who);

/// <summary>An effect lasts for one turn less.</summary>
sealed record EffectLasts(Fighter Who, Effect Effect) : PersonalNews(Who);

sealed record EffectEnded(Fighter Who, Effect Effect) : PersonalNews(Who);
