using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A guild as far as the client knows it: who is in it, what it can do, and how its house stands.</summary>
public sealed partial class Guild() : InventoryBase(_FIN_GLD_START, _FIN_GLD_END)
{
    public RecordMap<GuildMember> Members { get; } = new(_FIN_GMEM_AID);

    public RecordMap<GuildBuilding> Buildings { get; } = new(_FIN_GBLD_ID);

    /// <summary>The buildings of its house, by <see cref="GUILD_AGITBLDG"/>.</summary>
    public RecordMap<GuildHouseBuilding> AgitBldgs { get; } = new(_FIN_GCBLD_ID);

    /// <summary>How many full members it has. Of other guilds the server tells this number, and of their members only those whom the player has met.</summary>
    public long GuildMemberCount { get => GuildManager.Instance.GetMyGuild() == this ? FullMembers.Count() : field; set; }

    /// <summary>The letter on its flag.</summary>
    public string FlagName { get; set; } = "";

    public string GuildName { get; set; } = "";

    public string GuildNotice { get; set; } = "";

    public string GuildIntro { get; set; } = "";

    public long Level => GetVarValue(_FIN_GLD_LEVEL);

    public long MasterAID => GetVarValue(_FIN_GLD_MASTERAID);

    public long GetGuildACCScore() => GetVarValue(_FIN_GLD_ACCSCORE);

    /// <summary>The records of one kind; none for a kind that guilds don't have.</summary>
    internal IRecordMap? RecordsOf(long kind) => kind switch
    {
        _FIN_GMEM_AID => Members,
        _FIN_GBLD_ID => Buildings,
        _FIN_GCBLD_ID => AgitBldgs,
        _ => null,
    };

    public bool IsCanLevelUp() => GuildRules.CanRise(CSVDataParser.Instance.Tables, Level, GetVarValue(_FIN_GLD_CURSCORE));

    /// <summary>The skills that members can use, by rising id.</summary>
    public List<long> GetBuildingList() => [.. Buildings.Keys.Where(building => building >= GuildRules.FirstSkill).Order()];

    /// <summary>What lies in its house for raiders.</summary>
    public long GetFlagwarPoint() => AgitBldgs.Sum(building => Math.Max(0, building.Value.GetVarValue(_FIN_GCBLD_FLAGWAR_POINT)));

    /// <summary>The player has left: from now on the server tells no more of it than of others.</summary>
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
