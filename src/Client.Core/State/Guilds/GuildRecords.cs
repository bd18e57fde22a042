using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A member of a guild, or an applicant.</summary>
public sealed class GuildMember() : InventoryBase(_FIN_GMEM_START, _FIN_GMEM_END)
{
    /// <summary>The text in which the member introduces himself.</summary>
    public string MemberIntro { get; set; } = "";

    public long Duty => GetVarValue(_FIN_GMEM_DUTY);
}

/// <summary>A skill of a guild. Members can use it for a while.</summary>
public sealed class GuildBuilding() : InventoryBase(_FIN_GBLD_START, _FIN_GBLD_END);

/// <summary>A building of a guild house.</summary>
public sealed class GuildHouseBuilding() : InventoryBase(_FIN_GCBLD_START, _FIN_GCBLD_END);
