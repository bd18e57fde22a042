using Larkon.Client;
using Larkon.Shared;

namespace ZPGUIManager;

/// <summary>The name of a new lord. What is wrong with one stands under the field.</summary>
public sealed partial class GUIManager
{
    const int NameIsForbidden = 3900040;
    const int NameHasBlank = 3900041;
    const int NameIsTaken = 3900043;

    const string NameField = "5151_TXF_NameInput";
    const string NameWarning = "5151_LBL_NotName";

    static string NamePath => StartPath("5151_WIN_NameGeneration");

    /// <summary>The account has no character here yet.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME)]
    void AskForName()
    {
        DeleteGUIObject(ServerListPath);
        if (AddGUIObject(NamePath)?.GetControlByType<PnxTextField>(NameField) is { } field && GlobalConfig.Instance.IsTessel)
            field.MaxLenght = GlobalVar.CONST_TESSEL_MAXINPUT;
        TellAboutName(null);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_INSERT_ANOTHERCHARACTER_NAME)]
    void NameTaken()
    {
        AddGUIObject(NamePath);
        TellAboutName(NameIsTaken);
    }

    void ButtonClicked_5151_BTN_Confirm(PnxControl source)
    {
        if (TakeName(source, NameField, NameWarning) is { } name)
            UseName(new CheckedText(CSTextBoardManager.Instance.IsCheckUseingkOfString(name), name));
    }

    void SpecialButtonClicked_5151_BTN_Confirm(PnxControl source) => LetCheckName(source, NameField, NameWarning);

    [OnNGWord("5151_BTN_Confirm", TellsRefusal = true)]
    void UseName(CheckedText name)
    {
        if (name.IsValid)
            RequestName(name.Text, byChance: false);
        else
            TellAboutName(NameIsForbidden);
    }

    /// <summary>The server finds a name.</summary>
    [Serves("5151_BTN_AutoCreateSub")]
    void ButtonClicked_5151_BTN_AutoCreate() => RequestName("temp", byChance: true);

    void RequestName(string name, bool byChance)
    {
        TellAboutName(null);
        SetNameButtons(false);
        CSGameConnector.Instance.RequestMakeCharacter(name, byChance);
    }

    void TellAboutName(int? problem)
    {
        SetNameButtons(true);
        if (FindControl<PnxLabel>(NamePath, NameWarning) is { } label)
            label.Text = problem is { } text ? StringManager.Instance.GetString_KR(text) ?? "" : "";
        FindControl<PnxTextField>(NamePath, NameField)?.SetFocus();
    }

    /// <summary>The buttons rest until the server has answered, or the connection is gone.</summary>
    void SetNameButtons(bool flag)
    {
        foreach (var button in new[] { "5151_BTN_Confirm", "5151_BTN_AutoCreate" })
        {
            if (FindControl<PnxButton>(NamePath, button) is { } found)
                found.Enabled = flag;
        }
    }
}
