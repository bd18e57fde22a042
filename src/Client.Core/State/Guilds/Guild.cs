using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What the client knows about a guild: members, skills and the guild house.</summary>
public sealed partial class Guild() : InventoryBase(_FIN_GLD_START, _FIN_GLD_END)
{
    public RecordMap<GuildMember> Members { get; } = new(_FIN_GMEM_AID);

    public RecordMap<GuildBuilding> Buildings { get; } = new(_FIN_GBLD_ID);

    /// <summary>The buildings of the guild house, by <see cref="GUILD_AGITBLDG"/>.</summary>
    public RecordMap<GuildHouseBuilding> AgitBldgs { get; } = new(_FIN_GCBLD_ID);

    /// <summary>
    /// The number of full members. It is counted for the player's own guild. For other guilds the server sends it, since the client doesn't know
    /// all members.
    /// </summary>
    public long GuildMemberCount { get => GuildManager.Instance.GetMyGuild() == this ? FullMembers.Count() : field; set; }

    /// <summary>The letter on its flag.</summary>
    public string FlagName { get; set; } = "";

    public string GuildName { get; set; } = "";

    public string GuildNotice { get; set; } = "";

    public string GuildIntro { get; set; } = "";

    public long Level => GetVarValue(_FIN_GLD_LEVEL);

    public long MasterAID => GetVarValue(_FIN_GLD_MASTERAID);

    public long GetGuildACCScore() => GetVarValue(_FIN_GLD_ACCSCORE);

    /// <summary>The map for records of this kind; null if guilds have no such records.</summary>
    internal IRecordMap? RecordsOf(long kind) => kind switch
    {
        _FIN_GMEM_AID => Members,
        _FIN_GBLD_ID => Buildings,
        _FIN_GCBLD_ID => AgitBldgs,
        _ => null,
    };

    public bool IsCanLevelUp() => GuildRules.CanRise(CSVDataParser.Instance.Tables, Level, GetVarValue(_FIN_GLD_CURSCORE));

    /// <summary>The ids of the skills that members can use, ascending.</summary>
    public List<long> GetBuildingList() => [.. Buildings.Keys.Where(building => building >= GuildRules.FirstSkill).Order()];

    /// <summary>The sum of the flag points in the guild house, which other guilds can take.</summary>
    public long GetFlagwarPoint() => AgitBldgs.Sum(building => Math.Max(0, building.Value.GetVarValue(_FIN_GCBLD_FLAGWAR_POINT)));

    /// <summary>Clears all records of the guild after the player has left it. The server sends no more updates for them.</summary>
    internal void Forget()
    {
        Members.Clear();
        Buildings.Clear();
        AgitBldgs.Clear();
    }

    public void InitAllFlagwarPoint()
    {
        foreach (var (_, building) in AgitBldgs)
            building.UpdateVar(_FIN_GCBLD_FLAGWAR_POINT, 0);
        foreach (var (_, member) in Members)
            member.UpdateVar(_FIN_GMEM_ACC_FLAGWAR_POINT, 0);
    }

    public void ForgetFeudPoints()
    {
        UpdateVar(_FIN_GLD_POPULAR_POINT, 0);
        foreach (var (_, member) in Members)
            member.UpdateVar(_FIN_GMEM_POPULAR_POINT, 0);
    }
}
