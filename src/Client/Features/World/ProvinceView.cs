using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace Larkon.Client;

/// <summary>A province, as seen from the player's own.</summary>
readonly struct ProvinceView(TableRow province)
{
    const long City = 1;

    static CSPlayer Player => CSPlayer.Instance;

    static long Home => Player.Amount(_FIN_PC_PROVINCEID);

    /// <summary>The country that the province belongs to, or the shared one.</summary>
    public long Country => PlayerValues.CountryRow(province.Number("WP_GROUP"));

    public bool IsCity => province.Number("WP_TYPE") <= City;

    public bool IsOwn => province.ID == Home;

    /// <summary>Whether its lowest level is not above the levels of the player's province.</summary>
    public bool IsInReach => IsCity && Least <= CSVDataParser.Instance.GetCSVIntData("WorldProvince", "WP_REQ_LV", Home);

    /// <summary>Whether the province opposes the player's own one. Provinces come in groups of three, one for each country.</summary>
    public bool IsFacing => !IsOwn && Country != CONST_COUNTRY_Share && province.ID == FirstOfThree + Country - CONST_COUNTRY_YUI;

    public bool IsAttackable => IsFacing && Country != Player.MyCountryID;

    /// <summary>Whether the player can move to the province now.</summary>
    public bool IsMovable => MoveRules.MayMove(
        CSVDataParser.Instance.Tables, province.ID, Home, Player.Level, Player.Amount(_FIN_PC_COUNTRY),
        front => Player.GetPlayerData(front, _FIN_NAT_CLEAR) == 1);

    /// <summary>The lowest level of the players in the province.</summary>
    public long Least => province.Number("WP_REQ_LOW_LV");

    static long FirstOfThree => Home - Player.MyCountryID switch { CONST_COUNTRY_CHOC => 1, CONST_COUNTRY_O => 2, _ => 0 };
}
