using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The order in which commanders act, and how soon each of them does.</summary>
sealed class TurnOrder : WindowCode<TurnOrder>
{
    const long LastLevelOfHelp = 10;

    static RowKeys Rows_690_LST_TBattleTurn() => new(CSBattleObjectMgr.Instance.Battledata.ActionList, _FIN_CMD_ID);

    static ControlContent Onxxx_690_LST_TBattleTurn0(long commander) =>
        Data.GetStringData("Nation", "NAT_ICON", Player.GetPlayerInfo(0).GetNationIDByCommander(commander)) is { Length: > 1 } icon
            ? ControlContent.Picture(icon)
            : ControlContent.Nothing;

    static string? Onxxx_690_LST_TBattleTurn1(long commander) => Data.GetKoreanName("Commander", "CMD_STRING", commander);

    /// <summary>The skill that the commander is preparing.</summary>
    static string? Onxxx_690_LST_TBattleTurn2(long commander) =>
        Fighter(commander)?.GetVarValue(_FIN_BTL_SKILL) is > 0 and var skill ? Onxxx_1620_LBL_Head(skill) : "";

    static string? Onxxx_1620_LBL_Head(long skill) => Data.GetKoreanName("Skill_Active", "ASK_NAME", skill);

    /// <summary>Shows how soon a commander acts. The clock has no commander of its own, so it uses the one who acts now.</summary>
    [Serves("Name_Label_1", "5485_LBL_Count")]
    static void Over_Name_GAU_1(PnxControl source, long commander)
    {
        if (commander == 0)
            commander = CSBattleObjectMgr.Instance.CurAttackerID;
        if (commander > 0)
            Gui.AddTooltip(source, GUIPath("GUI/CompulsoryGUI/TooltipUI/TLT_TBattle_Count"), _FIN_CMD_ID, commander);
    }

    static string Onxxx_3003_LBL_Desc2(long commander) =>
        Fighter(commander) is { } fighter ? $"{Text(3900477)}{fighter.GetVarValue(_FIN_BTL_AP)}" : "";

    static string Onxxx_3003_LBL_Desc3(long commander) =>
        Player.GetCommander(commander) is { } found ? $"{Text(3900478)}{found.GetVarValue(_FIN_MOS_SPD)}" : "";

    /// <summary>Explains the clock to new players.</summary>
    static ControlContent Onxxx_3012_LBL_Desc() =>
        Player.Level <= LastLevelOfHelp ? Text(3900629) : ControlContent.Nothing;

    static CSBattleObject? Fighter(long commander) => CSBattleObjectMgr.Instance.GetBattleObject(commander);
}
