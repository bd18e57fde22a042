using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A team in a dungeon, with its troops in the order in which they were added.</summary>
public sealed class DunTeam(Dungeon owner) : InventoryBase(_FIN_DUN_TEAM_START, _FIN_DUN_TEAM_END)
{
    readonly OrderedDictionary<long, DunTroopsObject> m_troopObjectDic = [];

    public Dungeon OwnerDungeon => owner;

    /// <summary>The object that the team has to defend; null if there is none.</summary>
    public DunTroopsObject? ShieldTroopObject { get; set; }

    public IReadOnlyList<DunTroopsObject> Troops => m_troopObjectDic.Values;

    public long GetTeamID() => GetVarValue(_FIN_DUN_TEAM_ID);

    public DunTroopsObject GetNewDunTroopObject(long TOID, out bool isNew)
    {
        isNew = !m_troopObjectDic.TryGetValue(TOID, out var troop);
        if (isNew)
            m_troopObjectDic.Add(TOID, troop = new DunTroopsObject(this));
        return troop!;
    }

    public DunTroopsObject? GetDunTroopObject(long TOID) => m_troopObjectDic.GetValueOrDefault(TOID);

    public bool DeleteDunTroopObject(long TOID) => m_troopObjectDic.Remove(TOID);

    /// <summary>The guild id of the first player in the team; -1 if the team has no players.</summary>
    public long GetGuildIDOfFirstTroopObejct() =>
        Troops.FirstOrDefault(troop => troop.IsPlayer()) is { } first ? GuildManager.Instance.GetGuildID(first.GetAID()) : Sentinel.NonSelectedValue;

    /// <summary>Whether another player is in this team, and in the player's own guild. Applicants count too.</summary>
    public bool CheckSameGuildUser(long otherAID) =>
        GuildManager.Instance.GetMyGuildID() is > 0 and var guild && Troops.Any(troop => troop.GetAID() == otherAID)
            && GuildManager.Instance.GetGuildID(otherAID) == guild;

    /// <summary>The number of players in this team who are full members of the player's own guild.</summary>
    public int GetCountSameGuildUser() => Troops.Count(troop => troop.IsPlayer() && GuildManager.Instance.CheckIsMyGuidMember(troop.GetAID()));
}
