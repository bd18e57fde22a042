namespace Larkon.Shared;

/// <summary>The buildings of a guild house. Their row ids in the table "GaBldgList" are higher by one.</summary>
public enum GUILD_AGITBLDG
{
    GUILDAGIT_MAIN_BLDG,
    GUILDAGIT_MINE_BLDG,
    GUILDAGIT_CRAFT_BLDG,
    GUILDAGIT_DUNGEON_BLDG,
    GUILDAGIT_UNITE_BLDG,
    GUILDAGIT_HORSE_BLDG,
    GUILDAGIT_LAUNDRY_BLDG,
    GUILDAGIT_BLDG_MAX,
    GUILDAGIT_GATE_BLDG = 100,
    GUILDAGIT_ROULLET_BLDG,
    GUILDAGIT_PORTAL_BLDG,
    GUILDAGIT_BOARD_BLDG,
    GUILDAGIT_RAID_BLDG,
}
