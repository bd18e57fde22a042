using Larkon.Client;
using static ZPGUIManager.NameFields;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The name of a new character. Below the field is what is wrong with it.</summary>
sealed class NameWindow : WindowCode<NameWindow>
{
    public const string NameField = "5151_TXF_NameInput";
    const string NameWarning = "5151_LBL_NotName";
    const float AnswerSeconds = 10;

    /// <summary>The name that the player has to confirm.</summary>
    string chosenName = "";

    /// <summary>Whether the server has chosen the name, and the player has not seen it yet.</summary>
    bool isNameUnknown;

    public static string Path => StartPath("5151_WIN_NameGeneration");

    void ButtonClicked_5151_BTN_Confirm(PnxControl source)
    {
        if (TakeName(source, NameField, NameWarning) is { } name)
            UseName(new CheckedText(CSTextBoardManager.Instance.IsCheckUseingkOfString(name), name));
    }

    static void SpecialButtonClicked_5151_BTN_Confirm(PnxControl source) => LetCheckName(source, NameField, NameWarning);

    /// <summary>Removes the warning about the previous name.</summary>
    [Serves("5153_TXF_NameInput", "5594_TXF_NameInput")]
    static void Changed_5151_TXF_NameInput(PnxTextField field) =>
        field.ParentWindow?.GetControlByTypes<PnxLabel>()
            .Find(label => label.Name is "5151_LBL_NotName" or "5153_LBL_Warning" or "5594_LBL_Warning")?.Text = "";

    /// <summary>Goes back to the list of servers.</summary>
    static void ButtonClicked_5151_BTN_Back()
    {
        CSGameConnector.Instance.Disconnect();
        DeleteGUIObject(Path);
        ServerListWindow.Open_5150_WIN_GServer_List();
    }

    /// <summary>Lets the server choose a name.</summary>
    [Serves("5151_BTN_AutoCreateSub")]
    static void ButtonClicked_5151_BTN_AutoCreate() => MsgSystem.OnMsg("SYS_Choose_Name");

    /// <summary>Asks for a name if the account has no character on this server yet.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME)]
    static void AskForName()
    {
        DeleteGUIObject(ServerListWindow.Path);
        TakeNameAgain(null);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_INSERT_ANOTHERCHARACTER_NAME)]
    static void NameTaken() => TakeNameAgain(NameIsTaken);

    static void TakeNameAgain(int? problem)
    {
        if (AddGUIObject(Path)?.GetControlByType<PnxTextField>(NameField) is { } field && GlobalConfig.Instance.IsTessel)
            field.MaxLenght = GlobalVar.CONST_TESSEL_MAXINPUT;
        TellAboutName(problem);
    }

    [OnNGWord("5151_BTN_Confirm", TellsRefusal = true)]
    void UseName(CheckedText name)
    {
        if (!name.IsValid)
        {
            TellAboutName(NameIsForbidden);
            return;
        }
        chosenName = name.Text;
        MsgSystem.OnMsgWithString("SYS_Take_Name", chosenName);
    }

    /// <summary>Creates the character if the player confirms its name. Otherwise he can change it.</summary>
    [DialogAnswer("SYS_Take_Name")]
    void FoundLord(DialogAnswer answer)
    {
        if (answer.IsYes)
        {
            RequestName(chosenName, byChance: false);
            return;
        }
        TellAboutName(null);
    }

    [DialogAnswer("SYS_Choose_Name")]
    void FoundLordByChance() => RequestName("temp", byChance: true);

    /// <summary>Creates the character. The button to go back is disabled for some seconds, in which the server can answer.</summary>
    void RequestName(string name, bool byChance)
    {
        TellAboutName(null);
        SetNameButtons(false);
        FindGUIWindow(Path)?.SetDelayEnableControl<PnxButton>("5151_BTN_Back", true, AnswerSeconds);
        isNameUnknown = byChance;
        CSGameConnector.Instance.RequestMakeCharacter(name, byChance);
    }

    [OnMapBegun]
    void ReadOutName()
    {
        if (isNameUnknown)
            MsgSystem.OnMsgWithString("SYS_Name_Chosen", CSUsersInfo.Instance.GetPlayerName(Player.AID) ?? "");
        isNameUnknown = false;
    }

    static void TellAboutName(int? problem)
    {
        SetNameButtons(true);
        if (FindControl<PnxLabel>(Path, NameWarning) is { } label)
            label.Text = problem is { } text ? Text(text) ?? "" : "";
        FindControl<PnxTextField>(Path, NameField)?.SetFocus();
    }

    /// <summary>Enables or disables the buttons. They are disabled until the server has answered, or the connection is lost.</summary>
    static void SetNameButtons(bool flag)
    {
        foreach (var button in new[] { "5151_BTN_Confirm", "5151_BTN_AutoCreate", "5151_BTN_Back" })
        {
            if (FindControl<PnxButton>(Path, button) is { } found)
                found.Enabled = flag;
        }
    }
}
