namespace Larkon.Shared;

/// <summary>The rank of a member in the guild, the highest first. Pending is an applicant, who is not a member yet.</summary>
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
