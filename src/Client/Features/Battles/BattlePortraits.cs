using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The portraits of the two commanders on the stage, and what a tooltip tells of a fighter.</summary>
sealed class BattlePortraits : WindowCode<BattlePortraits>
{
    const long LastLevelOfHelp = 10;

    /// <summary>Shows who has come onto one side of the stage.</summary>
    public static void OpenUI_SpriteInfo(KXDirection direction, long cmdID) => AddGUIObject(BattlePortraits.Path(direction), _FIN_BTL_CMD_ID, cmdID);

    /// <summary>He has left the stage, and with him what belongs to his portrait.</summary>
    public static void DeleteUI_SpriteInfo(KXDirection direction, long cmdID)
    {
        if (FindGUIWindow(BattlePortraits.Path(direction)) is not { } window || window.VarKeyValue != cmdID)
            return;
        DeleteGUIObject(window);
        CSBattleObjectMgr.Instance.SetActiveAllBuffInfoUI(direction, false);
        CSBattleObjectMgr.Instance.ClearDisposition(direction);
    }

    [Serves("695_LBL_CurForce")]
    static string Onxxx_694_LBL_CurForce(long commander) => $"{BattlePortraits.Fighter(commander)?.Cur_Force}";

    [Serves("695_GAU_CurForce")]
    static void Onxxx_694_GAU_CurForce(PnxGauge gauge, long commander) => CSBattleObjectMgr.Instance.SetForceGauge(gauge, commander);

    [Serves("696_LBL_CmdLv")]
    static string Onxxx_697_LBL_CmdLv(long commander)
    {
        var battle = CSBattleObjectMgr.Instance;
        var level = battle.RaidBoossLevel > 0 && !battle.IsMyCMD(commander) ? battle.RaidBoossLevel : Player.GetCommander(commander)?.Level ?? 0;
        return level > 0 ? $"Lv {level}" : "";
    }

    [Serves("693_PIC_Cmd", "694_PIC_Cmd", "695_PIC_Cmd")]
    static ControlContent Onxxx_692_PIC_Cmd(long commander) => Portrait("CMD_PORTRAIT_MR", Player.GetOriginCMDID(commander));

    /// <summary>The frame of his grade.</summary>
    [Serves("695_BOX_Rim")]
    static void Onxxx_694_BOX_Rim(PnxBox box, long commander) =>
        box.Image = ImgFactory.LoadImage("Img/" + RimOf(Player.GetCommander(commander)?.Grade ?? 0));

    /// <summary>The formation by its effect, which gives it its name.</summary>
    [Serves("5489_LBL_Disposition")]
    static ControlContent Onxxx_5488_LBL_Disposition(long effect) => effect < 1 ? ControlContent.Nothing : Data.GetKoreanName("AE_Commander", "CAE_NAME", effect);

    /// <summary>Whose turn comes when, as a plain list.</summary>
    static RowKeys Rows_690_LST_TBattleTurn() => new(CSBattleObjectMgr.Instance.Battledata.ActionList, _FIN_CMD_ID);

    static ControlContent Onxxx_690_LST_TBattleTurn0(long commander) =>
        Data.GetStringData("Nation", "NAT_ICON", Player.GetPlayerInfo(0).GetNationIDByCommander(commander)) is { Length: > 1 } icon ? ControlContent.Picture(icon) : ControlContent.Nothing;

    static string? Onxxx_690_LST_TBattleTurn1(long commander) => Data.GetKoreanName("Commander", "CMD_STRING", commander);

    /// <summary>What he is busy with.</summary>
    static string? Onxxx_690_LST_TBattleTurn2(long commander) =>
        BattlePortraits.Fighter(commander)?.GetVarValue(_FIN_BTL_SKILL) is > 0 and var skill ? Onxxx_1620_LBL_Head(skill) : "";

    static string? Onxxx_1620_LBL_Head(long skill) => Data.GetKoreanName("Skill_Active", "ASK_NAME", skill);

    /// <summary>Tells how soon somebody acts; the clock tells it of the one who does now.</summary>
    [Serves("Name_Label_1", "5485_LBL_Count")]
    static void Over_Name_GAU_1(PnxControl source, long commander)
    {
        if (commander == 0)
            commander = CSBattleObjectMgr.Instance.CurAttackerID;
        if (commander > 0)
            Gui.AddTooltip(source, Convert("GUI/CompulsoryGUI/TooltipUI/TLT_TBattle_Count"), _FIN_CMD_ID, commander);
    }

    static string Onxxx_3003_LBL_Desc2(long commander) =>
        BattlePortraits.Fighter(commander) is { } fighter ? $"{Text(3900477)}{fighter.GetVarValue(_FIN_BTL_AP)}" : "";

    static string Onxxx_3003_LBL_Desc3(long commander) =>
        Player.GetCommander(commander) is { } found ? $"{Text(3900478)}{found.GetVarValue(_FIN_MOS_SPD)}" : "";

    /// <summary>New lords are told what the clock is for.</summary>
    static ControlContent Onxxx_3012_LBL_Desc() => Player.GetBuildingLV(GlobalVar.MainBuildingID) <= BattlePortraits.LastLevelOfHelp ? Text(3900629) : ControlContent.Nothing;

    [Serves("5174_TXT_Support")]
    static void Rows_5173_TXT_Support(PnxTextureTable table) =>
        CSBattleObjectMgr.Instance.Update_BattleUI_TXT_Support(table, table.Name.StartsWith("5173", StringComparison.Ordinal) ? KXDirection.LEFT : KXDirection.RIGHT);

    /// <summary>Nobody sees the places where nobody waits.</summary>
    [Serves("5174_BOX_SupportorCell")]
    static ControlContent Onxxx_5173_BOX_SupportorCell(long side, long commander) => ControlContent.ShownIf(commander > 0);

    /// <summary>Lights up who joins next, where the player has chosen one of his own.</summary>
    [Serves("5174_BOX_SupportorBg")]
    static void Onxxx_5173_BOX_SupportorBg(PnxBox box, long side, long commander)
    {
        var battle = CSBattleObjectMgr.Instance;
        var isNext = commander > 0 && (KXDirection)side is KXDirection.LEFT or KXDirection.RIGHT && battle.IsMyCMD(commander)
            && commander == battle.Battledata.Get_Supportor((KXDirection)side).GetCMD(Player.GetPlayerData(0, _FIN_PC_NEXTSUPPORTOR_POSID));
        box.Style.Normal.Background = isNext ? box.Style.Active.Background : null;
    }

    /// <summary>The player chooses which of his own joins next.</summary>
    [Serves("5174_TXT_Support")]
    static void Clicked_5173_TXT_Support(PnxTextureTable table, long commander, int cell)
    {
        if (CSBattleObjectMgr.Instance.IsMyCMD(commander))
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_CHANGE_NEXTSUPPORTOR_POS_PAR1,
                CSBattleSupportor.PositionOfCell((KXDirection)table.IntKeyVarName, cell));
    }

    static string Path(KXDirection direction) => GUIManager.Convert(
        "GUI/CompulsoryGUI/BattleUI/" + (direction == KXDirection.LEFT ? "WIN_TBattlePortrait_Cmd" : "WIN_TBattlePortrait_Enemy"));

    static CSBattleObject? Fighter(long commander) => CSBattleObjectMgr.Instance.GetBattleObject(commander);
}
