using System.Buffers.Binary;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The state of a troop on the map of a dungeon.</summary>
public enum DunTObjBattleState
{
    DunTObjBattleState_Normal,
    DunTObjBattleState_Battle,
    DunTObjBattleState_Rest,
    DunTObjBattleState_Dead,
    DunTObjBattleState_Flagwarpoint,
}

/// <summary>The kinds of troops on a map. The server sends these numbers.</summary>
public enum Dun_ObjectType { Dun_ObjectType_Player, Dun_ObjectType_NPC, Dun_ObjectType_Item, Dun_ObjectType_RaidBoss, Dun_ObjectType_None }

/// <summary>A value of a troop was received. It may be the same as before.</summary>
public sealed record TroopChanged(DunTroopsObject Troop, long Var, long Value);

/// <summary>A troop that belongs to no player is defeated for good.</summary>
public sealed record TroopFell(DunTroopsObject Troop);

/// <summary>The state of a troop has changed, for example because a fight began or ended.</summary>
public sealed record TroopTurned(DunTroopsObject Troop, DunTObjBattleState Before);

/// <summary>
/// A troop on the map of a dungeon: a player's, an enemy's, or an object that a team has to defend. Between the server's messages the client moves
/// it. Positions are pixels from the upper left corner of the map's design; in the gem mine they are world units.
/// </summary>
public sealed class DunTroopsObject(DunTeam owner) : InventoryBase(_FIN_TROOPOBJ_START, _FIN_TROOPOBJ_END)
{
    public const int MoveLength = 12;

    public DunTeam OwnerDunTeam => owner;

    /// <summary>The movement as the server sent it last.</summary>
    public MoveInfo m_MoveInfo { get; } = new();

    /// <summary>The position that the client has calculated from the last movement.</summary>
    public MoveInfo_Client m_MoveInfo_Clinet { get; } = new();

    /// <summary>The key of the sprite that shows the troop.</summary>
    public string SpriteKeyName { get; set; } = "";

    /// <summary>The latest state that the server has sent.</summary>
    public DunTObjBattleState PreBatlleState { get; private set; }

    /// <summary>The troop's place in the ranking of its party, from 1.</summary>
    public long MyOrder { get; set; }

    /// <summary>Whether its player has left after the end of the dungeon. The troop is no longer on the map, but still in the results.</summary>
    public bool HasLeft { get; set; }

    public long GetID() => GetVarValue(_FIN_TROOPOBJ_ID);

    public long GetAID() => GetVarValue(_FIN_TROOPOBJ_AID);

    public bool IsPlayer() => GetAID() > 0;

    public bool IsMyPlayer() => IsPlayer() && GetAID() == CSPlayer.Instance.AID;

    /// <summary>Whether this is the object that a team has to defend.</summary>
    public bool IsShield() => GetVarValue(_FIN_TROOPOBJ_NID) < 0;

    /// <summary>Whether this is a boss that the whole guild fights.</summary>
    public bool IsRaidBoss() => GetVarValue(_FIN_TROOPOBJ_TYPE) == (long)Dun_ObjectType.Dun_ObjectType_RaidBoss;

    public bool IsClear => GetVarValue(_FIN_TROOPOBJ_CLEAR) > 0;

    public bool IsDown => IsClear || PreBatlleState == DunTObjBattleState.DunTObjBattleState_Dead;

    /// <summary>Whether the troop can be attacked now: it isn't defeated, fighting or resting. A troop that plunders a guild house can be attacked.</summary>
    public bool IsFree => !IsClear && PreBatlleState is DunTObjBattleState.DunTObjBattleState_Normal or DunTObjBattleState.DunTObjBattleState_Flagwarpoint;

    /// <summary>Whether the troop is free, and neither an item nor an object to defend.</summary>
    public bool IsFighter => IsFree && GetVarValue(_FIN_TROOPOBJ_TYPE) != (long)Dun_ObjectType.Dun_ObjectType_Item && !IsShield();

    public bool IsMyTeam(DunTroopsObject? target) => target?.OwnerDunTeam == owner;

    public DungeonTeamType GetMyTeamType() => (DungeonTeamType)owner.GetTeamID();

    /// <summary>The score by which the players of a party are ranked: victories and killed soldiers minus defeats and losses.</summary>
    public long GetMyPoint() =>
        1000 * GetCount(_FIN_TROOPOBJ_WINCOUNT) + GetCount(_FIN_TROOPOBJ_KILLTROOPS) - 500 * GetCount(_FIN_TROOPOBJ_LOSECOUNT) - GetCount(_FIN_TROOPOBJ_DEADTROOPS);

    /// <summary>The picture of the object to defend, by its remaining health: 1 for 70 % and more, 2 from 40 %, 3 from 10 %, else 4.</summary>
    public int CheckShieldSpriteHP()
    {
        var most = (double)CSVDataParser.Instance.GetCSVIntData("Dungeon", "DG_SHIELD_HP", owner.OwnerDungeon.GetDunOID());
        return (GetVarValue(_FIN_TROOPOBJ_HP) / most) switch { >= 0.7 => 1, >= 0.4 => 2, >= 0.1 => 3, _ => 4 };
    }

    public override void UpdateDataPair(ReadOnlySpan<VarDataPair> dataList)
    {
        base.UpdateDataPair(dataList);
        foreach (var pair in dataList)
        {
            if (pair.Var == _FIN_TROOPOBJ_CLEAR && pair.Value > 0 && !IsPlayer())
                News.Tell(new TroopFell(this));
            else if (pair.Var == _FIN_TROOPOBJ_BATTLESTATE && (DunTObjBattleState)pair.Value != PreBatlleState)
            {
                var before = PreBatlleState;
                PreBatlleState = (DunTObjBattleState)pair.Value;
                News.Tell(new TroopTurned(this, before));
            }
            News.Tell(new TroopChanged(this, pair.Var, pair.Value));
        }
    }

    /// <summary>Reads a movement from a packet. Returns false if the data doesn't have <see cref="MoveLength"/> bytes.</summary>
    public bool ReadMove(ReadOnlySpan<byte> body)
    {
        if (body.Length != MoveLength)
            return false;
        var move = m_MoveInfo;
        (move.CurPosX, move.CurPosY, move.DesPosX, move.DesPosY) = (At(body, 0), At(body, 1), At(body, 2), At(body, 3));
        (move.Size, move.Speed, move.StartTime) = (At(body, 4), At(body, 5), CSPlayer.Instance.CurSyncTime);
        SyncPosition();
        return true;

        static short At(ReadOnlySpan<byte> body, int number) => BinaryPrimitives.ReadInt16LittleEndian(body[(2 * number)..]);
    }

    void SyncPosition() =>
        (m_MoveInfo_Clinet.CurPosX, m_MoveInfo_Clinet.CurPosY, m_MoveInfo_Clinet.DesPosX, m_MoveInfo_Clinet.DesPosY) =
        (m_MoveInfo.CurPosX, m_MoveInfo.CurPosY, m_MoveInfo.DesPosX, m_MoveInfo.DesPosY);

    public bool IsDestinationArrived() =>
        (m_MoveInfo_Clinet.CurPosX, m_MoveInfo_Clinet.CurPosY) == (m_MoveInfo_Clinet.DesPosX, m_MoveInfo_Clinet.DesPosY);

    /// <summary>
    /// Moves the troop towards its destination, as far as the time since the movement's start allows. This starts from the server's position each
    /// time: positions are whole numbers, and rounding many small steps would stop slow troops.
    /// </summary>
    public void Update_Position()
    {
        SyncPosition();
        var shown = m_MoveInfo_Clinet;
        var (x, y) = (shown.DesPosX - shown.CurPosX, shown.DesPosY - shown.CurPosY);
        var (distance, moved) = (
            MathF.Sqrt(x * x + y * y), (long)(CSPlayer.Instance.CurSyncTime - m_MoveInfo.StartTime).TotalMilliseconds * 0.001f * m_MoveInfo.Speed);
        if (moved >= distance)
            (shown.CurPosX, shown.CurPosY) = (shown.DesPosX, shown.DesPosY);
        else
        {
            shown.SetCurPosX(x, Math.Abs(x / distance * moved));
            shown.SetCurPosY(y, Math.Abs(y / distance * moved));
        }
    }

    /// <summary>Updates the position and returns it.</summary>
    public void GetCurPos(out int xPos, out int yPos)
    {
        Update_Position();
        (xPos, yPos) = (m_MoveInfo_Clinet.CurPosX, m_MoveInfo_Clinet.CurPosY);
    }

    long GetCount(long var) => Math.Max(0, GetVarValue(var));
}
