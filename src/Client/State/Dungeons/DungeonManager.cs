using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>All dungeons that the client knows, and the one that the player is in.</summary>
public sealed partial class DungeonManager : IAccountState
{
    readonly OrderedDictionary<long, Dungeon> m_DungeonH = [];

    public static DungeonManager Instance => Singleton<DungeonManager>.Instance;

    /// <summary>The player's own troop.</summary>
    public long PlayerTOID { get; private set; }

    Dungeon? GetDungeon(long dungeonID) => m_DungeonH.GetValueOrDefault(dungeonID);

    /// <summary>The dungeon that the player is in, or none.</summary>
    public Dungeon? GetDefaultDungeon() => GetDungeon(CSPlayer.Instance.CurDunID);

    public DUNGEON_TYPE GetDefaultDungeonType() => GetDefaultDungeon()?.GetMode() ?? DUNGEON_TYPE.DUNGEON_TYPE_UNDEFINE;

    /// <summary>The row of table "Dungeon", or 0.</summary>
    public long GetDefaultDungeonOID() => GetDefaultDungeon()?.GetDunOID() ?? 0;

    /// <summary>Whether a row of table "Dungeon" is a place of guilds: the field on which they fight, or the yard of a house.</summary>
    public static bool IsGuildDungeon(long dunOID) =>
        (DUNGEON_TYPE)CSVDataParser.Instance.GetCSVIntData("Dungeon", "DG_MODE", dunOID) is DUNGEON_TYPE.DUNGEON_TYPE_GWAR or DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT;

    public DunTroopsObject? GetDunTroopsObject(long TO_ID) => GetDefaultDungeon()?.GetDunTroopsObject(TO_ID);

    /// <summary>All that is known of the lord who leads a troop; none when no lord does.</summary>
    public PlayerInfoManager? GetUserInfoByDunTroopsObject(long TO_ID) =>
        GetDunTroopsObject(TO_ID) is { } troop && troop.IsPlayer() ? CSPlayer.Instance.GetPlayerInfo(troop.GetAID()) : null;

    public DunTroopsObject? GetPlayerDunTroopsObject() => GetDunTroopsObject(PlayerTOID);

    public DunTeam? GetMyDungeonTeam() => GetDefaultDungeon()?.GetDunTeamByTO_ID(PlayerTOID);

    public DunTroopsObject? GetLeftTeamShield() => GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Left)?.ShieldTroopObject;

    public DunTroopsObject? GetRightTeamShield() => GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Right)?.ShieldTroopObject;

    /// <summary>For which guild a team fights; -1 without such a team.</summary>
    public long GetDunTeamGuildID(DungeonTeamType DunTeamType) =>
        GetDefaultDungeon()?.GetDunTeam(DunTeamType)?.GetVarValue(_FIN_DUN_GUILD_ID) ?? Sentinel.NonSelectedValue;

    public bool IsSameTeamObject(long target) => GetMyDungeonTeam() is { } team && team.GetDunTroopObject(target) != null;

    /// <summary>The other side. In the yard of a guild's house there may be several, and whom the bell has called is fought on whichever he stands.</summary>
    public IEnumerable<DunTroopsObject> Opponents => GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT
        ? GetDefaultDungeon()!.GetListDunTroopsObject().Where(troop => troop.IsRaidBoss() || !IsSameTeamObject(troop.GetID()))
        : GetDefaultDungeon()?.GetOtherDunTeam()?.Troops ?? [];

    /// <summary>Whether an attack on a troop would be heard, however far away it is.</summary>
    public bool CanBeAttacked(long troop) => GetDunTroopsObject(troop) is { IsFree: true } && !IsSameTeamObject(troop)
        && GetDefaultDungeon()?.M_GWarDun_BattleState is not (GWarDun_BattleState.DunState_Before or GWarDun_BattleState.DunState_After);

    /// <summary>From three lords of one guild on, an expedition brings more silver.</summary>
    public bool CheckBonusSilver() =>
        GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Left)?.GetCountSameGuildUser() >= DungeonRules.GuildParty;

    /// <summary>Whether a lord of the player's party is of his guild.</summary>
    public bool CheckDunPlayerIsMyGuild(long otherAID) =>
        otherAID > 0 && GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Left)?.CheckSameGuildUser(otherAID) == true;

    /// <summary>The lords of the player's party, the best first. Each of them learns his place.</summary>
    public List<long> GetKeyListByRank()
    {
        var ranked = (GetDefaultDungeon()?.GetDunTeam(DungeonTeamType.DunTeamType_Left)?.Troops ?? [])
            .Where(troop => troop.IsPlayer()).OrderByDescending(troop => troop.GetMyPoint()).ToList();
        foreach (var (place, troop) in ranked.Index())
            troop.MyOrder = place + 1;
        return ranked.ConvertAll(troop => troop.GetID());
    }

    /// <summary>The lords of a side in the war of the guilds, by their points. Who has only come to help is in no guild's book.</summary>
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
        var (category, sub) = (record.Category.Value, record.Sub);
        if (!m_DungeonH.TryGetValue(category, out var dungeon))
            m_DungeonH.Add(category, dungeon = new Dungeon());
        switch (sub.Var)
        {
            case _FIN_DUN_ID:
                CSPlayer.Instance.CurDunID = category;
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

    /// <summary>The dungeon owns such a record. A troop whose team is not there yet belongs to nobody.</summary>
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
