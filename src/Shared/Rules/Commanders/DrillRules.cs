namespace Larkon.Shared;

/// <summary>The kinds of drills in the table "MosSpecialAbility".</summary>
public static class DrillRules
{
    public const long OfTroops = 1, OfFormations = 2;
}
