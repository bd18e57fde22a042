using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>All dungeons that the client knows, and the one that the player is in.</summary>
public sealed partial class DungeonManager : IAccountState
{
    readonly OrderedDictionary<long, Dungeon> m_DungeonH = [];

    public static DungeonManager Instance => Singleton<DungeonManager>.Instance;

    /// <summary>The id of the player's own troop.</summary>
    public long PlayerTOID { get; private set; }

    Dungeon? GetDungeon(long dungeonID) => m_DungeonH.GetValueOrDefault(dungeonID);

    /// <summary>The dungeon that the player is in; null for none.</summary>
    public Dungeon? GetDefaultDungeon() => GetDungeon(CSPlayer.Instance.CurDunID);

    public DUNGEON_TYPE GetDefaultDungeonType() => GetDefaultDungeon()?.GetMode() ?? DUNGEON_TYPE.DUNGEON_TYPE_UNDEFINE;

    /// <summary>The row id of the player's dungeon in the table "Dungeon"; 0 for none.</summary>
    public long GetDefaultDungeonOID() => GetDefaultDungeon()?.GetDunOID() ?? 0;

    /// <summary>Whether a row of the table "Dungeon" is the battlefield of a guild war or a guild house.</summary>
    public static bool IsGuildDungeon(long dunOID) =>
        (DUNGEON_TYPE)CSVDataParser.Instance.GetCSVIntData("Dungeon", "DG_MODE", dunOID) is DUNGEON_TYPE.DUNGEON_TYPE_GWAR or DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT;

    public DunTroopsObject? GetDunTroopsObject(long TO_ID) => GetDefaultDungeon()?.GetDunTroopsObject(TO_ID);

    /// <summary>The account data of the player who owns a troop; null if no player does.</summary>
    public PlayerInfoManager? GetUserInfoByDunTroopsObject(long TO_ID) =>
        GetDunTroopsObject(TO_ID) is { } troop && troop.IsPlayer() ? CSPlayer.Instance.GetPlayerInfo(troop.GetAID()) : null;

    public DunTroopsObject? GetPlayerDunTroopsObject() => GetDunTroopsObject(PlayerTOID);

    public DunTeam? GetMyDungeonTeam() => GetDefaultDungeon()?.GetDunTeamByTO_ID(PlayerTOID);

    public DunTroopsObject? GetLeftTeamShield() => GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Left)?.ShieldTroopObject;

    public DunTroopsObject? GetRightTeamShield() => GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Right)?.ShieldTroopObject;

    /// <summary>The id of the guild that a team fights for; -1 if there is no such team.</summary>
    public long GetDunTeamGuildID(DungeonTeamType DunTeamType) =>
        GetDefaultDungeon()?.GetDunTeam(DunTeamType)?.GetVarValue(_FIN_DUN_GUILD_ID) ?? Sentinel.NonSelectedValue;

    public bool IsSameTeamObject(long target) => GetMyDungeonTeam() is { } team && team.GetDunTroopObject(target) != null;

    /// <summary>
    /// The troops that the player can fight. A guild house may have several other teams, and a called boss can be fought whatever its team is.
    /// </summary>
    public IEnumerable<DunTroopsObject> Opponents => GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT
        ? GetDefaultDungeon()!.GetListDunTroopsObject().Where(troop => troop.IsRaidBoss() || !IsSameTeamObject(troop.GetID()))
        : GetDefaultDungeon()?.GetOtherDunTeam()?.Troops ?? [];

    /// <summary>Whether the server would accept an attack on a troop, whatever the distance.</summary>
    public bool CanBeAttacked(long troop) => GetDunTroopsObject(troop) is { IsFree: true } && !IsSameTeamObject(troop)
        && GetDefaultDungeon()?.M_GWarDun_BattleState is not (GWarDun_BattleState.DunState_Before or GWarDun_BattleState.DunState_After);

    /// <summary>Whether the party gets more silver because enough of its players are in the player's guild.</summary>
    public bool CheckBonusSilver() =>
        GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Left)?.GetCountSameGuildUser() >= DungeonRules.GuildParty;

    /// <summary>Whether another player is in the party, and in the player's own guild.</summary>
    public bool CheckDunPlayerIsMyGuild(long otherAID) =>
        otherAID > 0 && GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Left)?.CheckSameGuildUser(otherAID) == true;

    /// <summary>
    /// The troop ids of the party's players, ordered by score, the highest first. Also stores each troop's place in <see
    /// cref="DunTroopsObject.MyOrder"/>.
    /// </summary>
    public List<long> GetKeyListByRank()
    {
        var ranked = (GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Left)?.Troops ?? [])
            .Where(troop => troop.IsPlayer()).OrderByDescending(troop => troop.GetMyPoint()).ToList();
        foreach (var (place, troop) in ranked.Index())
            troop.MyOrder = place + 1;
        return ranked.ConvertAll(troop => troop.GetID());
    }

    /// <summary>The accounts of a team in a guild war, ordered by points. Accounts without a known guild, such as helpers, are left out.</summary>
    public List<long> GetKeyListByGWarRank(DungeonTeamType dunTeamType) =>
    [
        .. (GetDefaultDungeon()?.GetDunTeam(dunTeamType)?.Troops ?? []).Select(troop => troop.GetAID())
            .Where(lord => lord > 0 && GuildManager.Instance.FindGuildMemberByAID(lord) != null)
            .OrderByDescending(lord => GuildManager.Instance.FindGuildMemberByAID(lord)!.GetVarValue(_FIN_GMEM_LAST_GWAR_POINT)),
    ];

    public void Reset() => m_DungeonH.Clear();

    [OnRecord(_FIN_DUN_ID)]
    void OnDungeonRecord(CategoryRecord record)
    {
        // The owner of the record is the dungeon. Most servers repeat its id in the category, some only send it there.
        var (id, sub) = (record.OwnerID > 0 ? record.OwnerID : record.Category.Value, record.Sub);
        if (!m_DungeonH.TryGetValue(id, out var dungeon))
            m_DungeonH.Add(id, dungeon = new Dungeon());
        switch (sub.Var)
        {
            case _FIN_DUN_ID:
                CSPlayer.Instance.CurDunID = id;
                dungeon.UpdateDataPair(record.Fields);
                break;
            case _FIN_DUN_TEAM_ID:
                var team = dungeon.GetNewDunTeam(sub.Value);
                team.Update(_FIN_DUN_TEAM_ID, sub.Value);
                team.UpdateDataPair(record.Fields);
                break;
            default:
                Unhandled.Report("record of a dungeon", $"{sub.Var}");
                break;
        }
    }

    /// <summary>Stores a troop. The owner of such a record is the dungeon. If its team is unknown, the troop is ignored.</summary>
    [OnRecord(_FIN_DUN_TEAM_ID)]
    void OnTroopRecord(CategoryRecord record)
    {
        if (GetDungeon(record.OwnerID)?.GetDunTeam((DungeonTeamType)record.Category.Value) is not { } team)
        {
            Unhandled.Warn("The server sends a troop of a dungeon before its team.");
            return;
        }
        var troop = team.GetNewDunTroopObject(record.Sub.Value, out var isNew);
        troop.Update(_FIN_TROOPOBJ_ID, record.Sub.Value);
        troop.UpdateDataPair(record.Fields);
        if (!isNew)
            return;
        if (troop.IsMyPlayer())
            PlayerTOID = troop.GetID();
        if (troop.IsShield())
            team.ShieldTroopObject = troop;
    }
}
