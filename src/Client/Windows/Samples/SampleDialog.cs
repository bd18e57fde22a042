using Larkon.Client;
using static ZPGUIManager.SampleForm;

namespace ZPGUIManager;

/// <summary>Sample: a modal warning. Its button is disabled until a word is typed.</summary>
sealed class SampleDialog : WindowCode<SampleDialog>
{
    static void Changed_9007_TXF_Word(PnxTextField field) =>
        field.ParentWindow?.SetEnableControl<PnxButton>("9007_BTN_Tear", field.Text == "ROCK");

    static void ButtonClicked_9007_BTN_Tear(PnxControl button)
    {
        DeleteGUIObject(button.ParentWindow);
        DeleteGUIObject(FormPath);
    }
}
