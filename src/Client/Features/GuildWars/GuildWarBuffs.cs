using System.Numerics;
using Larkon.Client;
using static Larkon.Client.KXDirection;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The buffs that players get from flags in the guild war: a row of icons on their side of the field, and of their battles (5164, 5168).</summary>
sealed class GuildWarBuffs : WindowCode<GuildWarBuffs>
{
    const float Gap = 2;

    /// <summary>The distance of the icons from the corner in a battle, where the player's portrait and soldiers are.</summary>
    static readonly Vector2 BesidePortrait = new(209, 50);

    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    /// <summary>Shows the icons of a player instead of the present ones.</summary>
    static void AddGWarBuff(KXDirection direction, long userAID)
    {
        DeleteGWarBuffUI(direction);
        if (userAID < 1 || Player.GetPlayerInfo(userAID).MyNation is not { } nation)
            return;
        var beside = GuildWarBanners.IsOnField ? default : direction == LEFT ? BesidePortrait : BesidePortrait with { X = -BesidePortrait.X };
        var offset = 0f;
        foreach (var buff in nation.GetPlayerBufList(BuffType.BuffType_GWar))
        {
            if (BuildGUI(SignPath(direction)) is not { } built)
                return;
            Battle.Add_GWarBuffID(direction, buff);
            if (AddGUIObject(SignPath(direction) + buff, built, _FIN_PBUF_ID, buff) is not { } sign)
                continue;
            sign.ForceSetPosition(sign.Location.X + MainScreenController.Instance.GetXLength(beside.X) + offset,
                sign.Location.Y + MainScreenController.Instance.GetYLength(beside.Y));
            var step = sign.Size.X + MainScreenController.Instance.GetYLength(Gap);
            offset += direction == LEFT ? step : -step;
        }
    }

    static void DeleteGWarBuffUI(KXDirection direction)
    {
        foreach (var buff in Battle.GetList_GWarBuffID(direction))
            DeleteGUIObject(SignPath(direction) + buff);
        Battle.Clear_GWarBuffID(direction);
    }

    public static void DeleteAllGwarBuff()
    {
        DeleteGWarBuffUI(LEFT);
        DeleteGWarBuffUI(RIGHT);
    }

    /// <summary>Shows the icons of the player who fights on this side.</summary>
    public static void UpdateGuildBuff(KXDirection direction) =>
        AddGWarBuff(direction, Battle.VarValue(direction == LEFT ? _FIN_BTL_LEFT_AID : _FIN_BTL_RIGHT_AID));

    /// <summary>Shows the player's own icons on the field, also after a battle.</summary>
    [OnRecordChanged(_FIN_PBUF_ID)]
    [On<StateBegun>]
    public static void UpdateGWarBuff()
    {
        if (GuildWarBanners.IsOnField && DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GWAR
            && DungeonManager.Instance.GetPlayerDunTroopsObject() is { } own)
            AddGWarBuff(own.GetMyTeamType() == DungeonTeamType.DunTeamType_Right ? RIGHT : LEFT, Player.AID);
    }

    [Serves("5168_PIC_Buff")]
    static ControlContent Onxxx_5164_PIC_Buff(long buff) => ControlContent.Picture(Data.GetStringData("PBuff", "PBUFF_ICON", buff));

    static string SignPath(KXDirection direction) =>
        GUIPath("GUI/HUDGWar/" + (direction == LEFT ? "5164_WIN_GWarLeftBuff" : "5168_WIN_GWarRightBuff"));
}
