namespace Larkon.Realm;

/// <summary>Something that happens in a battle, told with the numbers of that moment to whoever watches.</summary>
abstract record News;

/// <summary>News of somebody. Those who have fallen or gone are news no more.</summary>
abstract record PersonalNews(Fighter Who) : News;

/// <summary>How a skill has met its target, as clients number it.</summary>
enum Success { Missed = 0, Hit = 1, Critical = 2, Covered = 8 }

/// <summary>The scene of a skill: who uses it on whom, and what it costs or brings the one who was aimed at.</summary>
/// <param name="Guard">Who has stepped in and taken the blow.</param>
/// <param name="Amount">Men who fall, below 0, or get up.</param>
/// <param name="IsSecond">A second blow, or one that is struck back.</param>
/// <param name="Men">How many men everybody has now whom the skill has touched.</param>
sealed record Scene(
    Fighter User, Fighter Target, Fighter? Guard, long Skill, Success Success, long Amount, bool IsSecond, long UpperHand,
    (Fighter Who, long Men)[] Men) : News
{
    /// <summary>The turn ends with this scene.</summary>
    public bool IsLast { get; set; }
}

sealed record Weather(bool IsRaining) : News;

/// <summary>Somebody has a new place. With his own step it is told before its scene.</summary>
sealed record Moved(Fighter Who, long Place, bool IsStep) : PersonalNews(Who);

/// <summary>A supporter takes the place of somebody who has fallen.</summary>
sealed record Joined(Fighter Who, long Place) : PersonalNews(Who);

/// <summary>Somebody who had fallen is on his feet again.</summary>
sealed record Rose(Fighter Who, long Place, long Men) : PersonalNews(Who);

sealed record Burned(Fighter Who, long Men, long UpperHand) : PersonalNews(Who);

/// <summary>Somebody's action points. The cost of a skill is told before its last scene, anything else afterwards.</summary>
sealed record Points(Fighter Who, long Amount, bool IsCost) : PersonalNews(Who);

sealed record EffectBegan(Fighter Who, Effect Effect) : PersonalNews(Who);

/// <summary>An effect goes on, for one turn less.</summary>
sealed record EffectLasts(Fighter Who, Effect Effect) : PersonalNews(Who);

sealed record EffectEnded(Fighter Who, Effect Effect) : PersonalNews(Who);
