using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Controls are filled by their names, in whatever window they are.</summary>
public sealed class ValueTests
{
    const long Me = 7;
    const long Other = 9;

    static string Shown(string control, long key, string more = "")
    {
        using var game = new WrittenWindows(("GUI/9", "", $"<PnxLabel name='{control}' rect='0 0 100 20' {more} />"));
        GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_AID, Me);
        CSPlayer.Instance.GetPlayerInfo(Me).NormalData.UpdateVar(_FIN_PC_LEVEL, 1234567);
        var other = CSPlayer.Instance.GetPlayerInfo(Other).NormalData;
        other.UpdateVar(_FIN_PC_LEVEL, 15);
        other.UpdateVar(_FIN_PC_COUNTRY, 2);
        other.UpdateVar(_FIN_PC_CURRENT_POWER, 12500);
        GUIManager.Instance.AddGUIObject("GUI/9", _FIN_PC_ID, key);
        return game.Get<PnxLabel>(control).Text;
    }

    [Theory]
    [InlineData("5346_LBL_Level", Other, "Lv15")]
    [InlineData("5593_LBL_IntrodLevel", Other, "15")]
    [InlineData("5593_LBL_IntrodLevel", 0, "-")]
    [InlineData("5593_LBL_IntrodCountry", Other, "[Reed]")]
    [InlineData("5580_LBL_ApplicantPower", Other, "12,500")]
    [InlineData("5800_LBL_InInfoName", 0, "-")]
    [InlineData("5511_LBL_Rank", Other, "001")]
    public void Players(string control, long account, string text) => Assert.Equal(text, Shown(control, account));

    [Theory]
    [InlineData("", "1,234,567")]
    [InlineData("isOnlyString='true'", "1234567")]
    public void Plain_numbers_get_separators(string more, string text) => Assert.Equal(text, Shown("5133_LBL_UserLv", Me, more));
}
