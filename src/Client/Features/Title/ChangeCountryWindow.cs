using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Changes the player's country. This uses up the item that opens the window.</summary>
sealed class ChangeCountryWindow : WindowCode<ChangeCountryWindow>
{
    static string Path => GUIPath("GUI/TitleUI/10001_WIN_ChangeCountry");

    public static void Add_10001_WIN_ChangeCountry(long itemID)
    {
        if (!IsOpened(Path))
            AddGUIObject(Path, ENUMLIST._FIN_ITEM_ID, itemID);
    }

    public static void Delete_10001_WIN_ChangeCountry() => DeleteGUIObject(Path);

    static void ButtonClicked_10001_BTN_End() => Delete_10001_WIN_ChangeCountry();

    static void ButtonClicked_10001_BTN_WE() => ChooseCountry(GameConstants.CONST_COUNTRY_YUI);

    static void ButtonClicked_10001_BTN_CHOK() => ChooseCountry(GameConstants.CONST_COUNTRY_CHOC);

    static void ButtonClicked_10001_BTN_OH() => ChooseCountry(GameConstants.CONST_COUNTRY_O);

    /// <summary>Asks before the player changes his country. He must not be in a guild, and must choose another country.</summary>
    static void ChooseCountry(long country)
    {
        if (Player.Amount(ENUMLIST._FIN_PC_GUILD_ID) >= 1)
            MsgSystem.OnMsg("NSYS_CANNT_CHANGECOUNTRY_GUILD");
        else if (Player.MyCountryID == country)
            MsgSystem.OnMsg("NSYS_CANNT_SAMECOUNTRY");
        else
            MsgSystem.Ask("NSYS_CHANGE_COUNTRY", [country], country);
    }

    [DialogAnswer("NSYS_CHANGE_COUNTRY")]
    static void ChangeCountry(long country) => CSGameConnector.Instance.ReqChangeCountry(country);
}
