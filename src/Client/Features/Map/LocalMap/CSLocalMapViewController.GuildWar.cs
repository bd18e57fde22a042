using System.Numerics;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>How the troops look in the guild war: their leaders, sides, power and bonuses.</summary>
public sealed partial class CSLocalMapViewController
{
    const string HelpFlag = "GWarObj/Flag_Buff_01";
    const string HelpRing = "Utils/SELECT_03";

    /// <summary>The distance from the top of the picture to the sign. The pictures have room for raised swords.</summary>
    const float BelowTop = 2;

    static readonly Vector3 BadgePlace = new(-9, 9, -2);
    static readonly Vector3 HelpFlagPlace = new(9, 9, -2);

    static readonly Dictionary<GWAR_ROLE, string> SignsOfRoles = new()
    {
        [GWAR_ROLE.GWAR_ROLE_GENERAL] = "GWarObj/Flag_Role_01", [GWAR_ROLE.GWAR_ROLE_VICE_GENERAL] = "GWarObj/Flag_Role_02",
    };

    public static bool IsGuildWar => DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GWAR;

    /// <summary>The sprite of a troop. Generals and the player ride, and other players look like the troops of their leaders.</summary>
    public static string? GetGwarTroopsPath(DunTroopsObject troop) =>
        troop.GetVarValue(_FIN_TROOPOBJ_TYPE) == GuildWarTroops.Flag ? Tables.GetCSVData("GWar", "GWAR_OBJ_SPIPATH_I", GuildWarTroops.PositionOf(troop))
        : troop.IsShield() ? Tables.GetCSVData("Dungeon", "DG_SHIELD_SP_PATH", troop.OwnerDunTeam.OwnerDungeon.GetDunOID())
        : !troop.IsPlayer() ? Tables.GetCSVData("TroopsPosition", "TPOS_SPR", GuildWarTroops.PositionOf(troop))
        : troop.IsMyPlayer() ? Rider
        : GuildWarFighters.GetGuildMemberRole(troop.GetAID()) switch
        {
            GWAR_ROLE.GWAR_ROLE_GENERAL => "Commander/CMD_94000",
            GWAR_ROLE.GWAR_ROLE_VICE_GENERAL => "Commander/CMD_95000",
            _ => CSPlayer.Instance.GetUserLeaderCmdPath(troop.GetAID()),
        };

    /// <summary>Adds the name, the badge and the signs of a troop. Each side has its own colour for names.</summary>
    static void DressForGuildWar(CSObjectSprite shown, DunTroopsObject troop)
    {
        var position = GuildWarTroops.PositionOf(troop);
        var lord = LordBehind(troop);
        var ofSide = troop.GetMyTeamType() == DungeonTeamType.DunTeamType_Third ? CSColors.BeigeColor
            : GuildWarHud.IsOwn(troop.GetMyTeamType()) ? CSColors.BlueColor : CSColors.PinkColor;
        if (troop.IsPlayer())
            WriteName(shown, CSUsersInfo.Instance.GetPlayerName(lord), ofSide);
        else if (lord > 0)
            WriteName(shown, GuildWarTroops.CallerName(position, lord), ofSide);
        else if (troop.GetVarValue(_FIN_TROOPOBJ_TYPE) == GuildWarTroops.Flag)
            CSCharacterObjectInfoManager.Instance.AttatchSprite(shown, HelpRing, RingBelowFeet, troop.GetID() + "ItemEffect");
        else
            WriteName(shown, CSVDataParser.Instance.GetKoreanName("TroopsPosition", "TPOS_STRING", position), ofSide);
        if (lord > 0)
            CSCharacterObjectInfoManager.Instance.AttatchSprite(shown, GetAttackPowerPath(GetAttackPowerOfDunObject_GWar(troop)),
                BadgePlace, troop.GetID() + "Badge");
        AttachGWarRoleSprite(shown, troop);
    }

    /// <summary>Shows a sign above the leaders of the player's guild.</summary>
    static void AttachGWarRoleSprite(CSObjectSprite shown, DunTroopsObject troop)
    {
        var key = troop.GetID() + "Role";
        CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(key);
        if (SignsOfRoles.TryGetValue(GuildWarFighters.GetGuildMemberRole(troop.GetAID()), out var sign) && shown.Sprite is { } sprite)
            CSCharacterObjectInfoManager.Instance.AttatchSprite(shown, sign, new(0, sprite.Centre.Y + sprite.Size.Y / 2 - BelowTop, -2), key);
    }

    /// <summary>The power of the player who owns a troop or has called a wagon; 0 for other troops.</summary>
    static long GetAttackPowerOfDunObject_GWar(DunTroopsObject troop) => LordBehind(troop) is > 0 and var lord ? PowerOf(lord) : 0;

    static long PowerOf(long lord) => Math.Max(0, CSPlayer.Instance.GetPlayerInfo(lord).NormalData.GetVarValue(_FIN_PC_ATTACK_POWER));

    static long LordBehind(DunTroopsObject troop) =>
        GuildWarTroops.IsSupply(GuildWarTroops.PositionOf(troop)) ? troop.GetVarValue(_FIN_TROOPOBJ_CALLER_AID) : troop.GetAID();

    /// <summary>The picture of the badge for a player's power.</summary>
    public static string GetAttackPowerPath(long fin_pc_attack_power)
    {
        var badge = Tables.Rows("Badge").Select(row => row.ID)
            .FirstOrDefault(badge => fin_pc_attack_power <= Tables.GetCSVIntData("Badge", "BG_RANK_MAX", badge), 1);
        return Tables.GetCSVData("Badge", "BG_RANK_ICON", badge)!;
    }

    static void AddGWarItemBuffSprite(CSObjectSprite shown, DunTroopsObject troop)
    {
        var key = troop.GetID() + "GWarBuff";
        if (troop.IsPlayer() && CSPlayer.Instance.GetPlayerInfo(troop.GetAID()).MyNation?.IsPlayerBuff(BuffType.BuffType_GWar) == true)
            CSCharacterObjectInfoManager.Instance.AttatchSprite(shown, HelpFlag, HelpFlagPlace, key);
        else
            CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(key);
    }
}
