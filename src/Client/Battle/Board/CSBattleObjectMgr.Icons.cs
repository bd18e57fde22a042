using System.Numerics;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The commanders' icons on the board: one for each of the nine places of a side.</summary>
public sealed partial class CSBattleObjectMgr
{
    const int LastPlace = 9;

    static readonly Vector2 RevivedLeft = new(307, 180);
    static readonly Vector2 RevivedRight = new(676, 180);
    static readonly Vector2 JoiningLeft = new(407, 180);
    static readonly Vector2 JoiningRight = new(576, 180);

    static readonly Dictionary<InBattleUIBG, string> Frames = new()
    {
        [InBattleUIBG.NORMAL_LEFT] = "Img/CompulsoryImg/UI/Battle_BlueChr2_normal",
        [InBattleUIBG.NORMAL_RIGHT] = "Img/CompulsoryImg/UI/Battle_RedChr2_normal",
        [InBattleUIBG.ACTIVE_LEFT] = "Img/CompulsoryImg/UI/Battle_BlueChr3_over",
        [InBattleUIBG.ACTIVE_RIGHT] = "Img/CompulsoryImg/UI/Battle_RedChr3_over",
    };

    static GUIManager GUI => GUIManager.Instance;

    static string BattleUI(string window) => UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/BattleUI/" + window);

    /// <summary>The path of a commander's icon.</summary>
    public static string FieldIconPath(bool isLeft, long btl_cmd_id) =>
        BattleUI(isLeft ? "WIN_TBattleGroup_InBattleCmd" : "WIN_TBattleGroup_InBattleEnemy") + btl_cmd_id;

    public PnxWindow? GetBattleFieldIcon(long btl_cmd_id) => GUI.FindGUIWindow(FieldIconPath(IsLeftCommander(btl_cmd_id), btl_cmd_id));

    /// <summary>The position of the icon for a place. The third column is next to the middle of the screen.</summary>
    public Vector2 GetBattleIconLocation(long position, KXDirection direction)
    {
        if (position is < 1 or > LastPlace)
            return Vector2.Zero;
        CSBattleData.GetMapIndex(position, out var row, out var column);
        var isLeft = direction == KXDirection.LEFT;
        return OnScreen(GlobalConfig.Instance.IsMobile
            ? new Vector2(isLeft ? 8 + 168 * column : 985 - 168 * column, 400 + 107 * row)
            : new Vector2(isLeft ? 4 + 169 * column : 979 - 169 * column, 406 + 102 * row));
    }

    /// <summary>Creates the icons when the battle begins. Supporters have none.</summary>
    void MakeBattleFieldObject()
    {
        foreach (var (id, fighter) in Battledata.BattleObjects)
        {
            if (fighter.Position is < 1 or > LastPlace)
                continue;
            var side = Battledata.GetDirection_Commander(id);
            CSBattleData.GetMapIndex(fighter.Position, out var row, out var column);
            Battledata.Get_BattleMap(side).SetMapInfoRed(row, column, id);
            MakeBattleIcon(id, fighter, GetBattleIconLocation(fighter.Position, side));
        }
        Update_BattleUI_TXT_Support(KXDirection.LEFT);
        Update_BattleUI_TXT_Support(KXDirection.RIGHT);
    }

    /// <summary>Creates an icon at a position on the screen, without target mark and skills.</summary>
    PnxWindow? MakeBattleIcon(long id, CSBattleObject fighter, Vector2 place)
    {
        var isLeft = IsLeftCommander(id);
        var template = BattleUI(isLeft ? "WIN_TBattleGroup_InBattleCmd" : "WIN_TBattleGroup_InBattleEnemy");
        if (GUIManager.BuildGUI(template) is not { } built || GUI.AddGUIObject(template + id, built, 0, 0, update: false) is not { } icon)
            return null;
        fighter.BattleWindow = icon;
        icon.Param.Param = [id];
        icon.PointerEntered += () => MouseOnIcon(id, icon);
        icon.ForceSetPosition(place.X, place.Y);
        GUI.UpdateContentsGroup(icon, Prefix(id) + "_GRP_BattleGroupInfo", _FIN_BTL_CMD_ID, id);
        SetBattleStateIcon(icon, id, fighter.State);
        SetTargetIconVisible(icon, id, false);
        icon.GetControl(Prefix(id) + "_GRP_BattleGroupAct")?.Visible = false;
        return icon;
    }

    /// <summary>Creates the icon of a commander who has been revived. It then moves to its place.</summary>
    public void MakeRevivalBattleIcon(long cmdID)
    {
        if (GetBattleObject(cmdID) is not { } fighter)
            return;
        var side = Battledata.GetDirection_Commander(cmdID);
        Battledata.Set_Buff_BattleObject(fighter.BOType, cmdID);
        ShowRevivalEffect(side);
        MakeBattleIcon(cmdID, fighter, OnScreen(side == KXDirection.LEFT ? RevivedLeft : RevivedRight));
        MakeTurnInfoOfBattleObject_Sub(cmdID, fighter);
    }

    /// <summary>Creates the icon of a supporter who joins the fight.</summary>
    public void SetSupporterIntrudeinbattle(long cmdID, long oldPosition)
    {
        if (GetBattleObject(cmdID) is not { } fighter)
            return;
        var side = Battledata.GetDirection_Commander(cmdID);
        ShowJoinSupportorEffect(side);
        Battledata.Get_Supportor(side).RemoveViewSupportorCMD(cmdID, oldPosition);
        Update_BattleUI_TXT_Support(side);
        MakeBattleIcon(cmdID, fighter, OnScreen(side == KXDirection.LEFT ? JoiningLeft : JoiningRight));
    }

    /// <summary>Removes a commander from the board and from the order of turns.</summary>
    /// <returns>Whether the commander was in the battle.</returns>
    public bool DeleteBattleObjectIcon(long CMDID)
    {
        ClearSkillList(CMDID);
        if (GetBattleObject(CMDID) is not { } fighter)
            return false;
        Battledata.Get_BattleMap(Battledata.GetDirection_Commander(CMDID)).Leave(CMDID);
        GUI.DeleteGUIObject(fighter.BattleWindow);
        GUI.DeleteGUIObject(TurnIconPath(CMDID));
        fighter.BattleBuff.Clear_BattleBuffInfo();
        return true;
    }

    /// <summary>Fills an icon again. With a skill it shows how many action points that would leave.</summary>
    public void UpdateBattleIconUI(long btl_cmd_id, long skillID) => GUI.UpdateContents(GetBattleFieldIcon(btl_cmd_id), skillID, btl_cmd_id);

    void ChangeBattleIconBG(long btl_cmd_id, InBattleUIBG frame)
    {
        var group = frame is InBattleUIBG.NORMAL_RIGHT or InBattleUIBG.ACTIVE_RIGHT ? "693_GRP_BattleGroupInfo" : "692_GRP_BattleGroupInfo";
        if (GetBattleFieldIcon(btl_cmd_id)?.GetControlByType<PnxGroup>(group) is { } info && Frames.TryGetValue(frame, out var picture))
            info.Style.Normal.Background = ImgFactory.LoadImage(picture);
    }

    void SetAllBGNormal()
    {
        foreach (var (id, _) in Battledata.BattleObjects)
            ChangeBattleIconBG(id, IsLeftCommander(id) ? InBattleUIBG.NORMAL_LEFT : InBattleUIBG.NORMAL_RIGHT);
    }

    string Prefix(long btl_cmd_id) => IsLeftCommander(btl_cmd_id) ? "692" : "693";

    static Vector2 OnScreen(Vector2 design) =>
        new(MainScreenController.Instance.GetXLength(design.X), MainScreenController.Instance.GetYLength(design.Y));
}
