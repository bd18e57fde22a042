using System.Numerics;
using Larkon.Client;
using static Larkon.Client.KXDirection;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What the flags of the guild war do for a lord: a row of signs on his side of the field, and of his battles (5164, 5168).</summary>
sealed class GuildWarBuffs : WindowCode<GuildWarBuffs>
{
    const float Gap = 2;

    /// <summary>How far the signs stand from the corner in a battle: the corner belongs to whoever fights, and below him stand the soldiers.</summary>
    static readonly Vector2 BesidePortrait = new(209, 50);

    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    /// <summary>Shows the signs of a lord in the place of those that are there.</summary>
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

    /// <summary>A battle has begun: both lords bring their signs.</summary>
    public static void UpdateGuildBuff(KXDirection direction) =>
        AddGWarBuff(direction, Battle.VarValue(direction == LEFT ? _FIN_BTL_LEFT_AID : _FIN_BTL_RIGHT_AID));

    /// <summary>On the field the player sees his own, also when he comes back from a battle.</summary>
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
