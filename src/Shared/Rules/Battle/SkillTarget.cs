namespace Larkon.Shared;

/// <summary>At whom a skill is aimed, and who feels it besides: the column "ASK_TARGET".</summary>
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
