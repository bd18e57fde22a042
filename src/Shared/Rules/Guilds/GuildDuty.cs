namespace Larkon.Shared;

/// <summary>What somebody is in his guild. Whoever has only applied isn't in it yet.</summary>
public enum GuildDuty
{
    GuildDuty_Pending = 1,
    GuildDuty_Master,
    GuildDuty_ViceMaster,
    GuildDuty_HundredThousand,
    GuildDuty_TenThousand,
    GuildDuty_Chiliarch,
    GuildDuty_Centurion,
    GuildDuty_Decan,
    GuildDuty_Commoner,
}
