namespace Larkon.Shared;

/// <summary>The targets of a skill: the column "ASK_TARGET".</summary>
public enum SkillTarget
{
    Self = 1,
    Enemy,
    Row,
    Column,
    Enemies,
    Comrade,
    Side,
    OtherComrade,
    OthersOfSide,
}
