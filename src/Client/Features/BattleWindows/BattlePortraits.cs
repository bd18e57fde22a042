using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;

namespace ZPGUIManager;

/// <summary>The portraits of the two commanders on the stage.</summary>
sealed class BattlePortraits : WindowCode<BattlePortraits>
{
    /// <summary>Shows the portrait of a commander who has entered the stage.</summary>
    public static void OpenUI_SpriteInfo(KXDirection direction, long cmdID) => AddGUIObject(Path(direction), _FIN_BTL_CMD_ID, cmdID);

    /// <summary>Removes the portrait of a commander who has left the stage, with the icons of his effects and formation.</summary>
    public static void DeleteUI_SpriteInfo(KXDirection direction, long cmdID)
    {
        if (FindGUIWindow(Path(direction)) is not { } window || window.VarKeyValue != cmdID)
            return;
        DeleteGUIObject(window);
        CSBattleObjectMgr.Instance.SetActiveAllBuffInfoUI(direction, false);
        CSBattleObjectMgr.Instance.ClearDisposition(direction);
    }

    [Serves("695_LBL_CurForce")]
    static string Onxxx_694_LBL_CurForce(long commander) => $"{Fighter(commander)?.Cur_Force}";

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

    [Serves("695_BOX_Rim")]
    static void Onxxx_694_BOX_Rim(PnxBox box, long commander) =>
        box.Image = ImgFactory.LoadImage("Img/" + RimOf(Player.GetCommander(commander)?.Grade ?? 0));

    /// <summary>The name of a formation, which is that of its effect.</summary>
    [Serves("5489_LBL_Disposition")]
    static ControlContent Onxxx_5488_LBL_Disposition(long effect) =>
        effect < 1 ? ControlContent.Nothing : Data.GetKoreanName("AE_Commander", "CAE_NAME", effect);

    static string Path(KXDirection direction) => BattleScreen.PathOf(
        direction == KXDirection.LEFT ? "WIN_TBattlePortrait_Cmd" : "WIN_TBattlePortrait_Enemy");

    static CSBattleObject? Fighter(long commander) => CSBattleObjectMgr.Instance.GetBattleObject(commander);
}
