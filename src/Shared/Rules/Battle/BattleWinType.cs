namespace Larkon.Shared;

/// <summary>The result of a battle, from the worst defeat to the best victory. Raids, the ladder and feuds have only one of each.</summary>
public enum BattleWinType
{
    WinType_LOST_3,
    WinType_LOST_2,
    WinType_LOST_1,
    WinType_WIN_1,
    WinType_WIN_2,
    WinType_WIN_3,
    WinType_RAID_LOST,
    WinType_RAID_WIN,
    WinType_COMPETE_LOST,
    WinType_COMPETE_WIN,
    WinType_Conquer_WIN,
    WinType_Conquer_LOST,
}
