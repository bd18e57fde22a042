using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The battlefield, its music, and the names of those who fight.</summary>
public sealed partial class CSBattleObjectMgr
{
    Color? sceneColour;

    /// <summary>Lays out the ground of the battle, if the place has one. It has a camera of its own, far from everything else.</summary>
    public void MakeBattleBackGround(long isDay)
    {
        if (!BackgroundGO.Exists())
        {
            var place = Player.PlayerSpecialState == SPECIALSTATE.TBattle ? Math.Max(1, VarValue(_FIN_BTL_BASE_ID)) : 0;
            if (place == 0 || Data.GetCSVData("Base", "BASE_BG", place) is not { } name)
                return;
            BackgroundGO = Game.Current.Templates.TryBuild("Mesh/" + name, null, name);
            if (!BackgroundGO.Exists())
            {
                Unhandled.Report("battlefield", name);
                return;
            }
        }
        var cameras = CSCameraManager.Instance;
        cameras.BGCamera = BackgroundGO.FindBelow("BG Camera")?.Get<Camera>();
        if (cameras is not { BGCamera: not null, MainCamera: { Background: { } colour } main })
            return;
        (sceneColour, main.Background) = (colour, null);
        if (VarValue(_FIN_BTL_RAIN_STAT) > 0)
            BattleViewForDesign.Instance.OnShowBattleWeather(true);
    }

    public void DeleteBackGround()
    {
        if (!BackgroundGO.Exists())
            return;
        var cameras = CSCameraManager.Instance;
        cameras.BGCamera = null;
        if (cameras.MainCamera is { } main)
            main.Background = sceneColour;
        BackgroundGO.Destroy();
        BackgroundGO = null;
    }

    public void PlayBattleStartBG() => CSSoundController.Instance.PlayBGM(GlobalConfig.Instance.ServerType switch
    {
        ServerType.JAPAN or ServerType.JAPAN_TEST => "BGM_Jpn/BGM_Battle",
        ServerType.CHINA => "BGM_Cha/BGM_Battle",
        _ => "BGM_Kor/BGM_Battle",
    }, loop: true);

    /// <summary>One edition has music for the map of the world. It ends by itself, and that of all maps goes on.</summary>
    public static void PlayWorldStartBG()
    {
        if (GlobalConfig.Instance.ServerType == ServerType.CHINA)
            CSSoundController.Instance.PlayBGM("BGM_Cha/BGM_WORLD", loop: false);
    }

    /// <summary>Tells whose handbook of the second skill is about to run out.</summary>
    public void CheckSP2_LeftDays()
    {
        const int soon = 5;
        foreach (var (id, _) in Battledata.BattleObjects)
        {
            if (Player.IsMyCommander(id) && Player.GetCommander(id) is { IsTimeLeftOfSP2: true, DaysOfSP2: <= soon } commander)
                MsgSystem.OnMsg("USERLOG_CMD_SP2_LEFTDAYS", id, commander.DaysOfSP2);
        }
    }

    /// <summary>Fills the window of those who wait behind a side, if it is open.</summary>
    public void Update_BattleUI_TXT_Support(KXDirection direction)
    {
        var (window, table) = direction == KXDirection.LEFT ? ("5173_WIN_LeftSupport", "5173_TXT_Support") : ("5174_WIN_RightSupport", "5174_TXT_Support");
        if (GUI.FindControl<PnxTextureTable>(BattleUI(window), table) is { } cells)
            Update_BattleUI_TXT_Support(cells, direction);
    }

    /// <summary>Fills a table with those who wait behind a side.</summary>
    public void Update_BattleUI_TXT_Support(PnxTextureTable table, KXDirection direction)
    {
        table.InitDataWithoutDelete();
        table.IntKeyVarName = (long)direction;
        foreach (var (cell, commander) in Battledata.Get_Supportor(direction).GetViewSupportorList(direction).Index())
            table.AddData(cell, null, commander, CSBattleSupportor.PositionOfCell(direction, cell), 0, 0, SortingDataType.SDT_Normal, commander != 0);
        table.ReMakeTable();
    }

    /// <summary>The name of somebody who fights against the player, with a number where several are alike; nothing for all others.</summary>
    public string GetConvertCMDName(long cmd_id)
    {
        var names = CSCMDBasicInfo.Instance;
        var kind = names.GetCMDTID(cmd_id);
        var alike = Battledata.GetList_BattleObect_Origin(KXTarget.ANOTHER_01).Where(other => names.GetCMDTID(other) == kind).ToList();
        var number = alike.IndexOf(cmd_id) + 1;
        return number == 0 ? "" : names.GetCMDName_BYTID(kind) + (alike.Count > 1 ? $" {number}" : "");
    }

    /// <summary>Takes a commander off the stage.</summary>
    public void ResetSprite(long cmd_id)
    {
        if (cmd_id > 0)
            BattleViewForDesign.Instance.OnDeleteSpriteObject(cmd_id);
    }

    /// <summary>Clears the stage when a battle is forgotten.</summary>
    static void ResetStage() => BattleViewForDesign.Instance.ClearAllEffects();
}
