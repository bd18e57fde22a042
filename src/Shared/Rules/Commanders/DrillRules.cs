namespace Larkon.Shared;

/// <summary>The types of drills in the table "MosSpecialAbility".</summary>
public static class DrillRules
{
    public const long OfTroops = 1, OfFormations = 2;
}
