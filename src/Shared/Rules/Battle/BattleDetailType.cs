/*
 * Numbers the kinds of battles from 0 to 19 by their order alone, so inserting or moving one
 * shifts the numbers after it.
 */
namespace Larkon.Shared;

/// <summary>The kinds of battles.</summary>
public enum BattleDetailType
{
    /// <summary>
    /// Being 0, this is also the value of a field that was never set.
    /// </summary>
    BattleDetailType_ETC,
    BattleDetailType_FreePVP,
    BattleDetailType_Conquer,
    BattleDetailType_Country,
    BattleDetailType_Resource,
    BattleDetailType_Duel,
    BattleDetailType_Compete,
    BattleDetailType_Dungeon,
    BattleDetailType_DungeonPVP,
    BattleDetailType_Scenario,
    BattleDetailType_CWar,
    BattleDetailType_DungeonAGit_PVP,
    BattleDetailType_RaidBoss,
    BattleDetailType_FreeWar,
    BattleDetailType_ManToMan,
    BattleDetailType_DungeonJewel_PVP,
    BattleDetailType_DungeonJewel_PVE,
    BattleDetailType_GWar_SummonAI,
    /// <summary>
    /// This is 18, while its PVP counterpart is 11.
    /// </summary>
    BattleDetailType_DungeonAGit_PVE,
    BattleDetailType_Chaos_Mock,
}
