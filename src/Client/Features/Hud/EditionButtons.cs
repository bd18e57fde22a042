using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What the upper bar has on some editions alone: the way to buy gold, and the page about the season's event.</summary>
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

    /// <summary>The page around the game opens it; a program by itself asks the browser.</summary>
    static void CallOpenEventPage()
    {
        if (HostBridges.Instance.Page is { } page)
            page.Call("OpenEventPage", "The game says hello!");
        else if (EventPage is { } address)
            Game.Current.Host.Open(address);
    }
}
