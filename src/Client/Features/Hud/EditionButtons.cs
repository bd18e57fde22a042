using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Buttons of the upper bar that only some editions have: for buying gold, and for the page about an event.</summary>
sealed class EditionButtons : WindowCode<EditionButtons>
{
    static Uri? GoldPage => GlobalConfig.Instance.Settings.Page("6003_BTN_C_BuyGold_Goto");

    static Uri? EventPage => GlobalConfig.Instance.Settings.Page("Event");

    static ControlContent Onxxx_5133_BTN_KorGold() => ControlContent.ShownIf(GoldPage != null && GlobalConfig.Instance.IsKoreaServer);

    static ControlContent Onxxx_5133_BTN_ChaGold() => ControlContent.ShownIf(GoldPage != null && GlobalConfig.Instance.ServerType == ServerType.CHINA);

    [Serves("5133_BTN_ChaGold")]
    static void ButtonClicked_5133_BTN_KorGold() => Game.Current.Host.Open(GoldPage!);

    static ControlContent Onxxx_5109_BTN_SpecialEvent() =>
        ControlContent.ShownIf(GlobalConfig.Instance.ServerType == ServerType.CHINA && (EventPage != null || HostBridges.Instance.Page != null));

    static void ButtonClicked_5109_BTN_SpecialEvent() => CallOpenEventPage();

    /// <summary>Opens the event's page: through the web page in which the game runs, otherwise in the browser.</summary>
    static void CallOpenEventPage()
    {
        if (HostBridges.Instance.Page is { } page)
            page.Call("OpenEventPage", "The game says hello!");
        else if (EventPage is { } address)
            Game.Current.Host.Open(address);
    }
}
