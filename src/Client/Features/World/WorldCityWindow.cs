using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.CommanderPictures;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>A province on the world map: its description, what it requires, and the buttons to visit it or to move there.</summary>
sealed class WorldCityWindow : WindowCode<WorldCityWindow>
{
    const string Provinces = "WorldProvince";

    static string Path => GUIPath("GUI/UIArea/5281_WIN_WorldCity");

    static long Home => Player.Amount(_FIN_PC_PROVINCEID);

    /// <summary>Whether the player must win a front before he can move to a province: he is new and has no country.</summary>
    static bool IsFrontAsked => Player.Level <= MoveRules.LastGuidedLevel && Player.MyCountryID == GlobalVar.CONST_COUNTRY_Share;

    /// <summary>Whether the player has fields or mines, which are lost when the castle moves.</summary>
    static bool HoldsLand => Player.GetPlayerData(0, _FIN_PC_FARM_INDEX) >= 0 || Player.GetPlayerData(0, _FIN_PC_SMINE_INDEX) >= 0
        || Player.GetPlayerData(0, _FIN_PC_IRON_INDEX) >= 0;

    public static void OpenAssetUI_5281_WIN_WorldCity(long ProID)
    {
        if (AddGUIObject(Path, _FIN_PROVI_ID, ProID) is not { } window)
            return;
        var mayMove = Data.Tables[Provinces]?.Row(ProID) is { } province && new ProvinceView(province).IsMovable;
        window.SetEnableControl<PnxButton>("5281_BTN_CityMigration", mayMove);
        window.SetHidableControl<PnxGroup>("5281_GRP_ReqNation", IsFrontAsked && Cell("WP_REQ_CLEAR_NAT", ProID) > 0);
        window.GetControl("5281_LBL_MoveHint")?.Text = Text(HintFor(ProID, mayMove)) ?? "";
        if (mayMove)
            Gui.HighLightControl(window.GetControl("5281_BTN_CityMigration"), CONST_TUTORIAL_TEMPQUESTID_LW);
    }

    static string? Onxxx_5281_WIN_WorldCity(long province) => Data.GetKoreanName(Provinces, "WP_NAME", province);

    [Serves("5286_PIC_Farm")]
    static ControlContent Onxxx_5281_PIC_CityCastle(long province) => ControlContent.Picture(Data.GetCSVData(Provinces, "WP_IMG_PATH", province));

    static ControlContent Onxxx_5281_PIC_CityFlag(long province) => CountryFlag(Cell("WP_GROUP", province));

    static string? Onxxx_5281_LBL_CityFlag(long province) => CountryName(Cell("WP_GROUP", province));

    static ControlContent Onxxx_5281_PIC_Cmd() => Portrait("CMD_PORTRAIT_FR", Player.LeaderOriginID);

    static string? Onxxx_5281_LBL_CityDesc(long province) => Data.GetKoreanName(Provinces, "WP_DESC", province);

    static string Onxxx_5281_LBL_ReqLevel(PnxControl label, long province)
    {
        MarkDemand(label, isPast: !IsLevelRight(province) && Player.Level >= Cell("WP_REQ_LOW_LV", province), isMet: IsLevelRight(province));
        return $"Lv {Cell("WP_REQ_LOW_LV", province)}";
    }

    static string Onxxx_5281_LBL_ReqNation(PnxControl label, long province)
    {
        var front = Cell("WP_REQ_CLEAR_NAT", province);
        MarkDemand(label, isPast: Home >= province, isMet: IsFrontWon(province));
        return front < 1 ? "" : $"{Data.GetKoreanName("Nation", "NAT_NAME", front)} {Text(IsFrontWon(province) ? 5281957 : 3900142)}";
    }

    static void ButtonClicked_5281_BTN_Admission(PnxButton button, long province)
    {
        DeleteGUIObject(button.ParentWindow);
        if (CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_City))
            CSBackGroundViewController.Instance.RequestLocalInfo(province, (long)WorldAssetType.WorldAssetType_City, 0);
    }

    /// <summary>Asks the server to move the castle. The map changes when that has happened.</summary>
    static void ButtonClicked_5281_BTN_CityMigration(PnxButton button, long province)
    {
        Gui.DeHighLightControl(button);
        DeleteGUIObject(button.ParentWindow);
        CSGameConnector.Instance.RequestMoveCity(province);
    }

    /// <summary>Shows a requirement in green or red. One that no longer matters has no colour.</summary>
    static void MarkDemand(PnxControl label, bool isPast, bool isMet)
    {
        label.Style.Normal.TextColor = isPast ? CSColors.BeigeColor : isMet ? CSColors.GreenColor : CSColors.BrightRedColor;
        if (label.Parent is { Style: var row })
            row.Normal.Background = (isPast ? row.Active : isMet ? row.OnNormal : row.OnActive).Background;
    }

    /// <summary>What the player should know before he moves, or why he can't. A front that he must win is shown elsewhere.</summary>
    static long HintFor(long province, bool mayMove) =>
        mayMove ? HoldsLand ? 5281951 : 0
        : province == Home ? 5281952
        : CountryAround(province) != Player.MyCountryID ? CountryAround(province) == GlobalVar.CONST_COUNTRY_Share ? 5281953 : 5281954
        : Player.Level < Cell("WP_REQ_LOW_LV", province) ? 5281955
        : !IsLevelRight(province) ? 5281956
        : 0;

    static long CountryAround(long province) => CountryRow(Cell("WP_GROUP", province));

    static bool IsLevelRight(long province) => province != Home && MoveRules.IsLevelRight(Data.Tables, province, Player.Level);

    static bool IsFrontWon(long province) =>
        Cell("WP_REQ_CLEAR_NAT", province) is > 0 and var front && Player.GetPlayerData(front, _FIN_NAT_CLEAR) == 1;

    static long Cell(string column, long province) => Data.GetCSVIntData(Provinces, column, province);
}
