using System.Numerics;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The order of turns, shown between the two sides, and the beginning of each turn.</summary>
public sealed partial class CSBattleObjectMgr
{
    /// <summary>The number of icons for which there is room.</summary>
    const int BattleTurnInfoCMDSize = 6;

    /// <summary>The height from which an icon moves up: the buttons below the order hide it there.</summary>
    const float BehindButtons = 680;

    /// <summary>The commander who was first in the previous order.</summary>
    public long LastTopCMDID { get; private set; }

    /// <summary>The template of an icon in the order. It has the side's colour and points to that side.</summary>
    string TurnIconTemplate(long id) => BattleUI(IsLeftCommander(id) ? "WIN_TBattleTurnInfoCmd" : "WIN_TBattleTurnInfoEnemy");

    string TurnIconPath(long id) => TurnIconTemplate(id) + id;

    void MakeTurnInfoOfBattleObject()
    {
        foreach (var (id, fighter) in Battledata.BattleObjects)
            MakeTurnInfoOfBattleObject_Sub(id, fighter);
    }

    void MakeTurnInfoOfBattleObject_Sub(long id, CSBattleObject fighter)
    {
        if (GUIManager.BuildGUI(TurnIconTemplate(id)) is not { } built
            || GUI.AddGUIObject(TurnIconPath(id), built, _FIN_CMD_ID, id) is not { } icon)
            return;
        icon.Param.Param = [id];
        icon.Visible = false;
    }

    /// <summary>Shows a new order. The icons move to their places; that of the commander who has just acted comes up from below.</summary>
    public void MakeActionListUI2()
    {
        var order = Battledata.ActionList;
        var rounds = VarValue(_FIN_BTL_CUR_LEN);
        UpdateBattleNumber(rounds);
        var shown = Math.Min(Math.Min(GetTotalCurBackOfCMDs(), BattleTurnInfoCMDSize), Math.Min(rounds, order.Count));
        for (var i = 0; i < shown; i++)
            UpdateBattleTurnCmdName(i, order[i]);
        if (order.Count > 0)
            LastTopCMDID = order[0];
        foreach (var (id, _) in Battledata.BattleObjects)
        {
            if (!order.Contains(id))
                GUI.SetWindowVisible(TurnIconPath(id), false);
        }
    }

    void UpdateBattleTurnCmdName(int index, long cmd_id)
    {
        if (cmd_id == 0 || GUI.FindGUIWindow(TurnIconPath(cmd_id)) is not { } icon)
            return;
        var screen = MainScreenController.Instance;
        var place = GlobalConfig.Instance.IsMobile ? new Vector2(516, 460 + 32 * index) : new Vector2(512, 472 + 34 * index);
        var (x, y) = (screen.GetXLength(place.X), screen.GetYLength(place.Y));
        var comesBack = cmd_id == LastTopCMDID || !icon.Visible;
        icon.Visible = true;
        if (comesBack)
            icon.ForceSetPosition(x, screen.GetYLength(BehindButtons));
        UIController.MoveTo(icon, BattleIconMovingTime, comesBack ? 0.2 : 0, x, y, "easeOutCubic");
        ShowReadiness(icon, cmd_id);
        if (icon.GetControlByType<PnxLabel>("Name_Label_1") is not { } name)
            return;
        name.Text = (IsPVP() || IsMyCMD(cmd_id) ? Data.GetKoreanName("Commander", "CMD_STRING", cmd_id) : GetConvertCMDName(cmd_id)) ?? name.Text;
        name.Style.Normal.TextColor = (index == 0 ? name.Style.Active : name.Style.Focused).TextColor;
        icon.GetControl("Name_BOX_First")?.Visible = index == 0;
    }

    /// <summary>Moves the gauge of a commander's icon. The turn comes when it is full.</summary>
    void ShowReadiness(PnxWindow icon, long cmd_id)
    {
        if (GetBattleObject(cmd_id) is not { } fighter || icon.GetControlByType<PnxGauge>("Name_GAU_1") is not { } gauge)
            return;
        var (now, before) = (fighter.GetVarValue(_FIN_BTL_AP), fighter.GetVarValue(_FIN_BTL_AP + InventoryBase._OLD_VAR_DIFF));
        gauge.Min_Value = 0;
        gauge.Max_Value = 1000;
        gauge.CurrentValue = now < before ? 0 : before;
        gauge.UpdateCurValueWithAni(0, 0.8f, now);
    }

    /// <summary>Shows how many rounds are left. Against another player, the button to give up is hidden.</summary>
    public void UpdateBattleNumber(long rounds)
    {
        if (GUI.FindGUIWindow(BattleUI("5487_WIN_BattleNumber")) is not { } window)
            return;
        window.GetControl("5487_LBL_Number")?.Text = $"{StringManager.Instance.GetString_KR(3900565)} {Math.Max(0, rounds)}";
        if (IsPVP())
            window.GetControl("5487_BTN_GiveUp")?.Visible = false;
    }

    /// <summary>
    /// Shows that the first commander in the order acts: highlights the icon, and shows the commander on the stage with the name of the skill.
    /// </summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_DRAWTOPOBJECT_PAR3)]
    public void OnDrawTopObject(long SkillID, long TargetID, long successType)
    {
        if (Battledata.ActionList.Count == 0)
            return;
        var acting = Battledata.ActionList[0];
        var isLeft = IsLeftCommander(acting);
        if (IsNewTurn)
        {
            if (CSCameraManager.Instance.MainCamera is { } camera)
                CSSoundController.Instance.AddAudioSource(camera.Owner, "CompulsorySound/BattleSound/SE_BattleTurnChange", false);
            BattleViewForDesign.Instance.ProcessBattleCameraOnNewTurn(isLeft, acting);
            IsNewTurn = false;
        }
        SetAllBGNormal();
        ChangeBattleIconBG(acting, isLeft ? InBattleUIBG.ACTIVE_LEFT : InBattleUIBG.ACTIVE_RIGHT);
        var isThere = (isLeft ? LeftCommanderID : RightCommanderID) == acting;
        MakeOtherSprites(acting, EnterBattleObjectType.Side);
        if (SkillID != 0 && successType != (long)USESKILL_RESULT_TYPE.CASTING)
            ShowSkillNameUI(SkillID, isAnimation: !isThere);
    }

    /// <summary>Shows the name of a skill above the stage.</summary>
    public void ShowSkillNameUI(long SkillID, bool isAnimation)
    {
        if (GUI.AddGUIObject(BattleUI("5563_WIN_ActSkill")) is not { } window)
            return;
        if (isAnimation)
            UIController.MoveFrom(window, 0.5, 0, 0, window.Location.Y, "easeInOutCirc");
        window.GetControlByType<PnxLabel>()?.Text = SkillTexts.NameOfActive(SkillID);
    }

    public void DeleteSkillNameUI(long cmd_id, float delayTime) => GUI.DeleteGUIObjectWithDelay(BattleUI("5563_WIN_ActSkill"), delayTime);
}
