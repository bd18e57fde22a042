using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The battlefield, its music, and the names of the enemies.</summary>
public sealed partial class CSBattleObjectMgr
{
    Color? sceneColour;

    /// <summary>Creates the battlefield, if the place has one. It is far from everything else, and has its own camera.</summary>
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

    /// <summary>Plays the music of the world map, which only the Chinese edition has. It isn't repeated: the usual music continues after it.</summary>
    public static void PlayWorldStartBG()
    {
        if (GlobalConfig.Instance.ServerType == ServerType.CHINA)
            CSSoundController.Instance.PlayBGM("BGM_Cha/BGM_WORLD", loop: false);
    }

    /// <summary>Warns the player of handbooks for a second skill that end within five days.</summary>
    public void CheckSP2_LeftDays()
    {
        const int soon = 5;
        foreach (var (id, _) in Battledata.BattleObjects)
        {
            if (Player.IsMyCommander(id) && Player.GetCommander(id) is { IsTimeLeftOfSP2: true, DaysOfSP2: <= soon } commander)
                MsgSystem.OnMsg("USERLOG_CMD_SP2_LEFTDAYS", id, commander.DaysOfSP2);
        }
    }

    /// <summary>Fills the window with the waiting supporters of a side, if it is open.</summary>
    public void Update_BattleUI_TXT_Support(KXDirection direction)
    {
        var (window, table) = direction == KXDirection.LEFT ? ("5173_WIN_LeftSupport", "5173_TXT_Support") : ("5174_WIN_RightSupport", "5174_TXT_Support");
        if (GUI.FindControl<PnxTextureTable>(BattleUI(window), table) is { } cells)
            Update_BattleUI_TXT_Support(cells, direction);
    }

    /// <summary>Fills a table with the waiting supporters of a side.</summary>
    public void Update_BattleUI_TXT_Support(PnxTextureTable table, KXDirection direction)
    {
        table.InitDataWithoutDelete();
        table.IntKeyVarName = (long)direction;
        foreach (var (cell, commander) in Battledata.Get_Supportor(direction).GetViewSupportorList(direction).Index())
            table.AddData(cell, null, commander, CSBattleSupportor.PositionOfCell(direction, cell), 0, 0, SortingDataType.SDT_Normal, commander != 0);
        table.ReMakeTable();
    }

    /// <summary>The name of an enemy, with a number if several are of the same kind. Empty for all other commanders.</summary>
    public string GetConvertCMDName(long cmd_id)
    {
        var names = CSCMDBasicInfo.Instance;
        var kind = names.GetCMDTID(cmd_id);
        var alike = Battledata.GetList_BattleObect_Origin(KXTarget.ANOTHER_01).Where(other => names.GetCMDTID(other) == kind).ToList();
        var number = alike.IndexOf(cmd_id) + 1;
        return number == 0 ? "" : names.GetCMDName_BYTID(kind) + (alike.Count > 1 ? $" {number}" : "");
    }

    /// <summary>Removes a commander from the stage.</summary>
    public void ResetSprite(long cmd_id)
    {
        if (cmd_id > 0)
            BattleViewForDesign.Instance.OnDeleteSpriteObject(cmd_id);
    }

    /// <summary>Removes everything from the stage.</summary>
    static void ResetStage() => BattleViewForDesign.Instance.ClearAllEffects();
}
