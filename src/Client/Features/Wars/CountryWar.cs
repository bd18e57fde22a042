using Larkon.Client;
using static Larkon.Client.CWaringState;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static ZPGUIManager.WarSigns;

namespace ZPGUIManager;

/// <summary>The country war: its tag below the upper bar, the messages at its beginning and end, and the request to join.</summary>
sealed class CountryWar : WindowCode<CountryWar>
{
    /// <summary>Whether the player has been told that a war is on. Then he is also told when it ends.</summary>
    bool IsCwaringMsg { get; set; }

    static string Path => GUIPath(WindowPaths.HudFolder + "5142_WIN_CWar");

    public static void Request_Join_Cwar()
    {
        if (Player.CWaringState == CWaringState_Idle)
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);
    }

    static void Onxxx_5142_WIN_CWar(PnxWindow tag) =>
        ShowSign(tag, "5142_{0}_Cwar_{1}", Player.MyCountryID == GlobalVar.CONST_COUNTRY_Share ? 0 : Player.CWaringState switch
        {
            CWaringState_Idle => 1,
            CWaringState_Matching => 2,
            CWaringState_Readying => 3,
            _ => 0,
        });

    static string? Tip_5142_BTN_CWar(PnxButton tag) => Tip(tag, CountryWarWindow.Onxxx_5564_LBL_Clock());

    static void ButtonClicked_5142_BTN_CWar()
    {
        HudMenu.CloseSubMenus();
        Player.CheckSpecialQuestComplete(Deed.SeeCountryWar);
        if (!DeleteGUIObject(CountryWarWindow.Path))
            CSCWarManager.Instance.ReqeustCwarUerinfo();
    }

    [OnMapBegun]
    [OnVarChanged(_FIN_GLO_CWARING)]
    [OnVarChanged(_FIN_PC_CWAR_JOINING)]
    [OnVarChanged(_FIN_PC_CWAR_MATCHING)]
    [OnVarChanged(_FIN_PC_COUNTRY)]
    void FollowCountryWar()
    {
        Refresh(Path);
        CountryWarWindow.UpdateCWarUI();
        var isOn = Player.CWaringState != CWaringState_Default;
        if (IsCwaringMsg == isOn || Player.MyCountryID == GlobalVar.CONST_COUNTRY_Share)
            return;
        IsCwaringMsg = isOn;
        if (isOn)
            CallToWar();
        MsgSystem.OnMsg(isOn ? "CWARSYS_START_NOTICE" : "CWARSYS_END_NOTICE");
    }
}
