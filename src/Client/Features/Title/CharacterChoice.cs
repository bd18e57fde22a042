/*
 * Runs the step between connecting to a server and entering the game, in which one of the
 * account's characters is picked. When the connection reaches this step, ChooseCharacter either
 * answers by itself during an automatic login, or hides the list of servers and opens the window.
 * From there the player sends his choice, or goes back, which ends the connection and shows the
 * list of servers again. Characters are looked up by the number of their server, which is also the
 * key of the rows.
 */
using System.Globalization;
using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>Lets the player choose one of the account's characters, if the server asks for it.</summary>
sealed class CharacterChoice : WindowCode<CharacterChoice>
{
    /// <summary>
    /// Seconds until both buttons can be used again after a choice, in case the window is still
    /// open then.
    /// </summary>
    const float CharacterAnswerSeconds = 10;

    static CSGlobalGameServerInfo Servers => CSGlobalGameServerInfo.Instance;

    static string Path => StartPath("5158_WIN_EventAccountList");

    static string CharactersHelpPath => StartPath("5387_TLT_EventAccount");

    static void Over_5158_BOX_Question(PnxBox question) => Gui.AddFixedTooltip(question, CharactersHelpPath, 0, 0);

    static IReadOnlyList<long> Rows_5158_TXT_AccountList() => Servers.GetUserCharacterList();

    static string? Onxxx_5158_LBL_ServerName(long server) => Servers.FindServerData(server)?.ServerName;

    static string? Onxxx_5158_LBL_UserName(long server) => Servers.GetUserCharacterData(server)?.Name;

    static string? Onxxx_5158_LBL_Level(long server) => Servers.GetUserCharacterData(server)?.Level.ToString(CultureInfo.InvariantCulture);

    static void DoubleClicked_5158_TXT_AccountList() => ButtonClicked_5158_BTN_Select();

    /// <summary>Enters with the selected character. The buttons are disabled for some seconds, in which the server can answer.</summary>
    static void ButtonClicked_5158_BTN_Select()
    {
        // A double click on a row also ends up here, whatever the state of the button. The test
        // for the disabled button keeps a second double click from sending another choice while
        // the first is waiting for its answer.
        if (FindGUIWindow(Path) is not { } window || window.GetControl("5158_BTN_Select") is { Enabled: false }
            || window.GetControlByType<PnxTextureTable>("5158_TXT_AccountList") is not { SelectedKey: >= 1 and var server }
            || Servers.GetUserCharacterData(server) is not { } character)
            return;
        CSGameConnector.Instance.SendSelectAID(character.AID);
        foreach (var button in (string[])["5158_BTN_Select", "5158_BTN_End"])
        {
            window.SetEnableControl<PnxButton>(button, false);
            window.SetDelayEnableControl<PnxButton>(button, true, CharacterAnswerSeconds);
        }
    }

    /// <summary>Goes back to the list of servers.</summary>
    static void ButtonClicked_5158_BTN_End()
    {
        CSGameConnector.Instance.Disconnect();
        Servers.ResetUserCharacterList();
        DeleteGUIObject(Path);
        // The list was only hidden, so it is shown again as it was; its button must then be
        // enabled for another attempt.
        Gui.FindGUIObject(ServerListWindow.Path)?.ActiveSelf = true;
        LetChooseServer();
    }

    [OnConnection(ConnectionStep.ChooseCharacter)]
    static void ChooseCharacter()
    {
        // The character on the current server comes first, otherwise the first in the list. With
        // characters on servers 3 and 5 and current server 4, the one on 3 is sent.
        if (AutomaticLogin.Instance is { IsUnderWay: true }
            && (Servers.GetUserCharacterData(GlobalConfig.Instance.CurGameServerID)
            ?? Servers.GetUserCharacterData(Servers.GetUserCharacterList()[0])) is { } own)
        {
            CSGameConnector.Instance.SendSelectAID(own.AID);
            return;
        }
        Gui.FindGUIObject(ServerListWindow.Path)?.ActiveSelf = false;
        if (AddGUIObject(Path)?.GetControlByType<PnxTextureTable>("5158_TXT_AccountList") is not { } lords)
            return;
        lords.SelectFirstNotEmptyChild();
        Game.Current.Router.KeyTarget = lords;
    }

    /// <summary>Enables the button for another attempt.</summary>
    [DialogAnswer("EVESYS_CONTACT_FAILED")]
    [DelayedCall("NonSelectedServer")]
    static void LetChooseServer() => FindControl<PnxButton>(ServerListWindow.Path, "5150_BTN_Confirm")?.Enabled = true;
}
