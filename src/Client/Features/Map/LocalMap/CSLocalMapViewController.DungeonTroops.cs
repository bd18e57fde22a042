using System.Numerics;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>How the troops of a dungeon look and move.</summary>
public sealed partial class CSLocalMapViewController
{
    const string Rider = "CompulsorySprite/Commander/CMD_90000";
    const string Plunderer = "GAWar/gawar_plunderer";
    const string OwnRing = "Utils/SELECT_02/Oneself";
    const string Glow = "EnergyEffects/Prefab/Red_Run";
    const float NameSize = 13 * CSCameraManager.WorldUnit;
    const float BelowFeet = 22 * CSCameraManager.WorldUnit;

    /// <summary>The depth of a troop's name. It is in front of the names of buildings.</summary>
    const float InFrontOfSigns = -6;

    /// <summary>Positions that exist only for an event. Their leaders look like ordinary troops.</summary>
    const long FirstOfEvent = 29_000, LastOfEvent = 29_100;

    /// <summary>The shortest distance that a troop walks, in world units.</summary>
    const float ShortestWay = 2;

    static readonly Color Dimmed = Color.White with { A = 140 };
    static readonly Vector3 GlowBehind = new(0, 11, 0.02f);

    /// <summary>The sign above a troop that is fighting.</summary>
    static readonly Vector3 BattleSignPlace = new(0, 26, -2);

    const float BattleSignSize = 0.6f;

    /// <summary>The largest distance between two troops that fight each other, in world units. All others are farther apart.</summary>
    const int FightingDistance = 28;

    /// <summary>The path of a troop's sprite; null for none. The player rides, and other players look like the troops of their leaders.</summary>
    static string? GetDunTroopsPath(DunTroopsObject troop)
    {
        if (IsGuildWar)
            return GetGwarTroopsPath(troop);
        if (troop.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Flagwarpoint)
            return Plunderer;
        if (troop.IsPlayer())
            return troop.IsMyPlayer() ? Rider : CSPlayer.Instance.GetUserLeaderCmdPath(troop.GetAID());
        if (IsInMine || IsCalledByBell(troop))
            return Tables.GetCSVData("TroopsPosition", "TPOS_SPR", troop.GetVarValue(_FIN_TROOPOBJ_TPOSID));
        if (troop.IsShield())
            return Tables.GetCSVData("Dungeon", "DG_SHIELD_SP_PATH", troop.OwnerDunTeam.OwnerDungeon.GetDunOID());
        return RankOf(troop) >= 2 && troop.GetVarValue(_FIN_TROOPOBJ_TPOSID) is < FirstOfEvent or > LastOfEvent ? "NPC/MOS_445" : "NPC/MOS_444";
    }

    /// <summary>Adds a troop to the map at its present position; null if that isn't possible.</summary>
    CSObjectSprite? MakeDungeonObject(DunTroopsObject troop)
    {
        var place = PointOf(troop);
        if (place == default && IsCalledByBell(troop) && troop.GetVarValue(_FIN_TROOPOBJ_TPOSID) is var boss) // some servers don't say where he stands
            place = new(Position("TPOS_POS_X", boss), Position("TPOS_POS_Y", boss));
        if (troop.HasLeft || GetDunTroopsPath(troop) is not { } path
            || MakeTroopObject(path, troop.GetID(), (long)place.X, (long)place.Y, CountryOf(troop)) is not { Sprite: { } sprite } made)
            return null;
        troop.SpriteKeyName = GetSpriteKeyName(path, troop.GetID());
        (made.SPType, made.Par1, made.Par2) = (SpriteObjectType.SPOT_DungeonTObj, troop.GetID(), troop.GetVarValue(_FIN_TROOPOBJ_NID));
        made.Owner.Get<BoxCollider>()!.Pointer += (_, e) => DungeonGround.Hear(e);
        if (troop.IsShield())
        {
            TroopReactions.ShowDamage(troop, isNew: true);
            return made;
        }
        if (IsCalledByBell(troop))
        {
            ShowCrowd(made, troop);
            return made;
        }
        made.Rest = troop.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Flagwarpoint ? "Work_01" : "Stand_01";
        sprite.IsMirrored = place.X < MainScreenController.DefaultXResolution / 2;
        if (troop.IsPlayer())
            TurnToEnemy(troop);
        if (!IsInMine)
            made.Owner.LocalScale = new Vector3(RankOf(troop) switch { 2 => 1.3f, >= 3 => 1.8f, _ => 1 });
        if (IsInMine)
            AddTag(made, troop);
        else if (IsGuildWar)
            DressForGuildWar(made, troop);
        else if (!troop.IsClear)
            AddName(made, troop);
        made.Lit += isOn => OnDunObejctMouseEnter(troop, made, isOn);
        if (troop.IsMyPlayer())
        {
            CSCharacterObjectInfoManager.Instance.AttatchSprite(made, OwnRing, RingBelowFeet, "Oneself");
            made.Owner.Add<TakesView>();
            made.Owner.Get<BoxCollider>()!.IsOn = false; // Otherwise the troop would receive clicks on a building behind it.
        }
        else if (!troop.IsClear && RankOf(troop) >= 3 && !IsInMine)
            CSCharacterObjectInfoManager.Instance.AttatchSprite(made, Glow, GlowBehind, troop.GetID() + "AuraEffect")?.Sprite?.Color = Dimmed;
        CheckDunTObjectTransform(troop.GetID());
        if (troop.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Dead)
            Lay(made);
        return made;
    }

    /// <summary>Turns a troop to the nearest troop of the other side, even if that one isn't drawn yet.</summary>
    public static void TurnToEnemy(DunTroopsObject troop)
    {
        var here = PointOf(troop);
        var enemy = troop.OwnerDunTeam.OwnerDungeon.GetListDunTroopsObject().Where(other => !other.IsMyTeam(troop) && !other.IsClear && !IsFlag(other))
            .MinBy(other => Vector2.Distance(PointOf(other), here));
        if (enemy != null)
            GetInDunObject(troop)?.Sprite?.IsMirrored = PointOf(enemy).X > here.X;
    }

    static bool IsFlag(DunTroopsObject troop) => IsGuildWar && troop.GetVarValue(_FIN_TROOPOBJ_TYPE) == GuildWarTroops.Flag;

    /// <summary>Shows a defeated troop lying on the ground, behind all others.</summary>
    public static void Lay(CSObjectSprite? fallen)
    {
        if (!fallen.Exists())
            return;
        fallen.PlayAnim("Dead_01");
        fallen.Owner.WorldPosition = fallen.Owner.WorldPosition with { Z = Farthest };
    }

    /// <summary>Replaces the sprite of a troop whose state has changed. It keeps its place.</summary>
    public void ChangedSprite(DunTroopsObject troop)
    {
        if (GetInDunObject(troop) is not { } old)
            return;
        var place = old.Owner.WorldPosition;
        CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(troop.SpriteKeyName);
        MakeDungeonObject(troop)?.Owner.WorldPosition = place;
        if (SelectObectID == troop.GetID())
            OnDunObjectLeftClicked(SelectObectID);
    }

    /// <summary>The rank of a troop: 0 for ordinary troops and players, 2 or more for leaders.</summary>
    static long RankOf(DunTroopsObject troop) =>
        troop.IsPlayer() ? 0 : Tables.GetCSVIntData("TroopsPosition", "TPOS_TYPE", troop.GetVarValue(_FIN_TROOPOBJ_TPOSID));

    static long? CountryOf(DunTroopsObject troop) => troop.IsPlayer() ? PlayerValues.CountryRow(PlayerValues.CountryOf(troop.GetAID())) : null;

    /// <summary>Writes the name of a player or leader below the troop. In a guild's house, the player's own side is blue, as in the guild war.</summary>
    static void AddName(CSObjectSprite shown, DunTroopsObject troop)
    {
        var name = troop.IsPlayer() ? NameOfLord(troop.GetAID())
            : RankOf(troop) >= 2
            ? CSVDataParser.Instance.GetKoreanName("TroopsPosition", "TPOS_STRING", troop.GetVarValue(_FIN_TROOPOBJ_TPOSID))
            : null;
        WriteName(shown, name, CSPlayer.Instance.CurBGMapState != BGMapState.BGMapS_Guild_House ? troop.IsMyPlayer() ? CSColors.GoldColor : Color.White
            : (troop.GetMyTeamType() == DungeonTeamType.DunTeamType_Left) != GuildManager.Instance.IsEquipableGuildAgitID ? CSColors.BlueColor
            : CSColors.PinkColor);
    }

    /// <summary>The name of a player. In the yard of a guild's house it begins with the name of his guild.</summary>
    static string? NameOfLord(long lord)
    {
        var name = CSUsersInfo.Instance.GetPlayerName(lord);
        return CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House
            && GuildManager.Instance.NameOf(GuildManager.Instance.GetGuildID(lord)) is { Length: > 0 } guild
            ? $"<{guild}>\n{name}"
            : name;
    }

    static void WriteName(CSObjectSprite shown, string? name, Color colour)
    {
        if (string.IsNullOrEmpty(name))
            return;
        var below = BelowFeet + name.Count(sign => sign == '\n') / 2f * NameSize;
        var label = new SceneObject("Name", shown.Owner) { LocalPosition = new Vector3(0, -below, InFrontOfSigns / shown.Owner.LocalScale.X) };
        label.LocalScale = new Vector3(1 / shown.Owner.LocalScale.X);
        label.Add(new Caption { Text = name, Size = NameSize, Bold = true, Color = colour });
        label.Add(new TroopName { Home = label.LocalPosition.Y });
    }

    /// <summary>Turns troops that fight to each other, with one sign above both. Nobody else can attack them meanwhile.</summary>
    public static void ShowBattleSign(DunTroopsObject troop)
    {
        var key = "Battle" + troop.GetID();
        var foe = IsFighting(troop) ? FoeOf(troop) : null;
        if (!IsFighting(troop) || GetInDunObject(troop) is not { IsOnItsWay: false } shown)
        {
            CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(key);
            return;
        }
        var way = foe is null ? 0 : GetTObjectPosition(foe).X - shown.Owner.WorldPosition.X;
        if (foe is not null)
            shown.Sprite?.IsMirrored = way > 0;
        if (foe?.GetID() < troop.GetID())
            CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(key);
        else if (CSCharacterObjectInfoManager.Instance.AttatchSprite(shown, AttackableSign, BattleSignPlace, key)?.Owner is { } sign)
        {
            sign.LocalScale = new Vector3(BattleSignSize / shown.Owner.LocalScale.X);
            sign.LocalPosition = BattleSignPlace with { X = way / 2 / shown.Owner.LocalScale.X };
        }
    }

    static bool IsFighting(DunTroopsObject troop) => troop is { IsClear: false, PreBatlleState: DunTObjBattleState.DunTObjBattleState_Battle };

    /// <summary>The troop that a troop is fighting: the nearest one that fights right beside it.</summary>
    static DunTroopsObject? FoeOf(DunTroopsObject troop) => troop.OwnerDunTeam.OwnerDungeon.GetListDunTroopsObject()
        .Where(one => IsFighting(one) && !one.IsMyTeam(troop) && one.DistanceTo(troop) < FightingDistance)
        .MinBy(troop.DistanceTo);

    /// <summary>Lets a troop walk to the destination that the server has sent.</summary>
    public static void CheckDunTObjectTransform(long id)
    {
        if (DungeonManager.Instance.GetDunTroopsObject(id) is not { m_MoveInfo_Clinet: { IsInit: true } shown } troop)
            return;
        (shown.DesPosX, shown.DesPosY) = (troop.m_MoveInfo.DesPosX, troop.m_MoveInfo.DesPosY);
        if (GetInDunObject(troop) is not { } sprite)
            return;
        var (from, to) = (sprite.Owner.WorldPosition, PlaceOf(shown.DesPosX, shown.DesPosY));
        var way = new Vector2(to.X - from.X, to.Y - from.Y).Length();
        if (way > ShortestWay && troop.m_MoveInfo.Speed >= 1)
            sprite.MoveToTagert("Move_01", to, way / (IsInMine ? 1 : CSCameraManager.WorldUnit) / troop.m_MoveInfo.Speed);
    }

    /// <summary>Puts a troop at the position that the server has sent, in a cloud of dust.</summary>
    public static void WarpTObjectTransform(DunTroopsObject troop)
    {
        if (GetInDunObject(troop) is not { } sprite)
            return;
        sprite.StopMove();
        sprite.Owner.WorldPosition = PlaceOf(troop.m_MoveInfo_Clinet.CurPosX, troop.m_MoveInfo_Clinet.CurPosY);
        Whirl(sprite, troop);
    }

    /// <summary>Shows dust around a troop that has just arrived or recovered.</summary>
    public static void Whirl(CSObjectSprite? shown, DunTroopsObject troop)
    {
        if (shown.Exists())
            CSParticleEffectMgr.Instance.AttatchEffectToTObject(shown.Owner, "Temple_EFF/whirlwindBase",
                troop.GetID() + "WarpEffect", new Vector3(0, -4, 0));
    }

    /// <summary>Converts a position as the server sends it to the world. Objects that are lower on the screen are in front.</summary>
    static Vector3 PlaceOf(float x, float y) => IsInMine
        ? new Vector3(x, y, DepthAt(PointOf(new Vector3(x, y, 0)).Y))
        : CSCameraManager.Instance.GetWorldPosFromPixelPos(x, MainScreenController.DefaultYResolution - y, DepthAt(y));

    /// <summary>The present position of a troop in the design.</summary>
    static Vector2 PointOf(DunTroopsObject troop)
    {
        troop.GetCurPos(out var x, out var y);
        return IsInMine ? PointOf(new Vector3(x, y, 0)) : new(x, y);
    }

    /// <summary>Converts a position in the world to one for the server: in world units in the mine, otherwise in design units.</summary>
    public static Vector2 ForServer(Vector3 place) => IsInMine ? new(place.X, place.Y) : PointOf(place);
}
