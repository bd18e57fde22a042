namespace Larkon.Client;

/// <summary>The type of an object on a map. It decides what a click does.</summary>
public enum SpriteObjectType
{
    SPOT_Default,
    SPOT_MyBuilding,
    SPOT_WorldCity,
    SPOT_WorldAsset,
    SPOT_LocalOtherUser,
    SPOT_LocalFarm,
    SPOT_LocalIron,
    SPOT_LocalSilver,
    SPOT_ScenarioNat,
    SPOT_DungeonTObj,
    SPOT_QuestAlarm,
    SPOT_Halidom,
    SPOT_Recommend,
    SPOT_EnterGuild,
    SPOT_GuildAgitBld,
    SPOT_GuildArea,
    SPOT_HallofFame,
    SPOT_ManToMan,
    SPOT_GuildChaos,
    SPOT_JoyStic,
    SPOT_ShareServerGate,
    SPOT_JewelDungeon,
    SPOT_LotteryQuest,
}
