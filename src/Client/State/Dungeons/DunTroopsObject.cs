using System.Buffers.Binary;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What a troop on a dungeon's map does.</summary>
public enum DunTObjBattleState
{
    DunTObjBattleState_Normal,
    DunTObjBattleState_Battle,
    DunTObjBattleState_Rest,
    DunTObjBattleState_Dead,
    DunTObjBattleState_Flagwarpoint,
}

/// <summary>Kinds of troops on a map, as the server numbers them.</summary>
public enum Dun_ObjectType { Dun_ObjectType_Player, Dun_ObjectType_NPC, Dun_ObjectType_Item, Dun_ObjectType_RaidBoss, Dun_ObjectType_None }

/// <summary>A value of a troop has come in, changed or not.</summary>
public sealed record TroopChanged(DunTroopsObject Troop, long Var, long Value);

/// <summary>A troop is beaten for good. Lords get up again.</summary>
public sealed record TroopFell(DunTroopsObject Troop);

/// <summary>A troop has begun a fight or ended one, lies on the ground or is back on its feet.</summary>
public sealed record TroopTurned(DunTroopsObject Troop, DunTObjBattleState Before);

/// <summary>
/// A troop on a dungeon's map: a lord's, an enemy's, or what a team has to hold. Between two words of the server the client moves it on.
/// Positions are points of the design, counted from the upper left corner; in the gem mine they are places of the world.
/// </summary>
public sealed class DunTroopsObject(DunTeam owner) : InventoryBase(_FIN_TROOPOBJ_START, _FIN_TROOPOBJ_END)
{
    public const int MoveLength = 12;

    public DunTeam OwnerDunTeam => owner;

    /// <summary>The server's order.</summary>
    public MoveInfo m_MoveInfo { get; } = new();

    /// <summary>How far the client has come with it.</summary>
    public MoveInfo_Client m_MoveInfo_Clinet { get; } = new();

    /// <summary>The key of the sprite that shows the troop.</summary>
    public string SpriteKeyName { get; set; } = "";

    /// <summary>The battle state that the map shows.</summary>
    public DunTObjBattleState PreBatlleState { get; private set; }

    /// <summary>The place in the ranking of a party, from 1 on.</summary>
    public long MyOrder { get; set; }

    public long GetID() => GetVarValue(_FIN_TROOPOBJ_ID);

    public long GetAID() => GetVarValue(_FIN_TROOPOBJ_AID);

    public bool IsPlayer() => GetAID() > 0;

    public bool IsMyPlayer() => IsPlayer() && GetAID() == CSPlayer.Instance.AID;

    /// <summary>Whether this is what a team has to hold.</summary>
    public bool IsShield() => GetVarValue(_FIN_TROOPOBJ_NID) < 0;

    /// <summary>Whether this is an enemy of the whole guild.</summary>
    public bool IsRaidBoss() => GetVarValue(_FIN_TROOPOBJ_TYPE) == (long)Dun_ObjectType.Dun_ObjectType_RaidBoss;

    public bool IsClear => GetVarValue(_FIN_TROOPOBJ_CLEAR) > 0;

    public bool IsDown => IsClear || PreBatlleState == DunTObjBattleState.DunTObjBattleState_Dead;

    /// <summary>Whether nothing keeps it from fighting now. Who searches a house is found in the middle of it.</summary>
    public bool IsFree => !IsClear && PreBatlleState is DunTObjBattleState.DunTObjBattleState_Normal or DunTObjBattleState.DunTObjBattleState_Flagwarpoint;

    /// <summary>Whether it is free, and somebody who can be fought at all.</summary>
    public bool IsFighter => IsFree && GetVarValue(_FIN_TROOPOBJ_TYPE) != (long)Dun_ObjectType.Dun_ObjectType_Item && !IsShield();

    public bool IsMyTeam(DunTroopsObject? target) => target?.OwnerDunTeam == owner;

    public DungeonTeamType GetMyTeamType() => (DungeonTeamType)owner.GetTeamID();

    /// <summary>What the troop has done for its party.</summary>
    public long GetMyPoint() =>
        1000 * GetCount(_FIN_TROOPOBJ_WINCOUNT) + GetCount(_FIN_TROOPOBJ_KILLTROOPS) - 500 * GetCount(_FIN_TROOPOBJ_LOSECOUNT) - GetCount(_FIN_TROOPOBJ_DEADTROOPS);

    /// <summary>How much of what has to be held still stands: 1 for nearly all, 4 for nearly nothing.</summary>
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

    /// <summary>Takes in a move as the server writes it. One of another length is none.</summary>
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
    /// Goes as far towards the destination as the time allows. It always counts from where the server saw the troop last: out of many small
    /// steps, each cut to whole units, a slow walk would never come to anything.
    /// </summary>
    public void Update_Position()
    {
        SyncPosition();
        var shown = m_MoveInfo_Clinet;
        var (x, y) = (shown.DesPosX - shown.CurPosX, shown.DesPosY - shown.CurPosY);
        var (way, moved) = (MathF.Sqrt(x * x + y * y), (long)(CSPlayer.Instance.CurSyncTime - m_MoveInfo.StartTime).TotalMilliseconds * 0.001f * m_MoveInfo.Speed);
        if (moved >= way)
            (shown.CurPosX, shown.CurPosY) = (shown.DesPosX, shown.DesPosY);
        else
        {
            shown.SetCurPosX(x, Math.Abs(x / way * moved));
            shown.SetCurPosY(y, Math.Abs(y / way * moved));
        }
    }

    /// <summary>Where the troop is by now.</summary>
    public void GetCurPos(out int xPos, out int yPos)
    {
        Update_Position();
        (xPos, yPos) = (m_MoveInfo_Clinet.CurPosX, m_MoveInfo_Clinet.CurPosY);
    }

    long GetCount(long var) => Math.Max(0, GetVarValue(var));
}
