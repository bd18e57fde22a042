/*
 * Copies typed text to labels, works out dues from the crew and the fish toggle, and answers when
 * the form is handed in. Handlers that get no control find theirs through FormPath, which the
 * warning dialog also uses to close this window.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Sample: all controls for text input. What is typed on the left appears on the right.</summary>
sealed class SampleForm : WindowCode<SampleForm>
{
    public static string FormPath => "GUI/Samples/9001_WIN_Form";

    static void Changed_9001_TXF_Name(PnxTextField field) =>
        field.ParentWindow?.GetControl("9001_LBL_Name")?.Text = field.Text.Length > 0 ? field.Text : "A boat without a name";

    static void Changed_9001_TXF_Mark(PnxTextField field) => field.ParentWindow?.GetControl("9001_LBL_Mark")?.Text = field.Text;

    [Serves("9001_TGL_Fish")]
    static void Changed_9001_TXF_Crew()
    {
        // Either the crew or the toggle can lead here, so both are read afresh. While the crew
        // isn't a whole number, the dues stay unchanged.
        if (FindControl<PnxTextField>(FormPath, "9001_TXF_Crew") is not { } crew || !int.TryParse(crew.Text, out var men))
            return;
        var paysInFish = FindControl<PnxToggle>(FormPath, "9001_TGL_Fish")?.Value == true;
        // Twelve men owe 48 in fish, otherwise 900.
        FindControl<PnxNumAniBox>(FormPath, "9001_NAB_Dues")?.UpdateCurValueWithAni(0, 0.3f, paysInFish ? men * 4 : men * 75);
    }

    static void Onxxx_9001_NAB_Dues(PnxNumAniBox dues) => dues.CurrentValue = 300;

    static void Clicked_9001_LBL_Why(PnxLabel question) => question.Text = "Because it is so nice.";

    static void ButtonClicked_9001_BTN_HandIn()
    {
        // A missing toggle counts as no lamp.
        var hasLamp = FindControl<PnxToggle>(FormPath, "9001_TGL_Lamp")?.Value == true;
        var answer = FindControl<PnxLabel>(FormPath, "9001_LBL_Answer");
        answer?.Style.Normal.TextColor = hasLamp ? CSColors.GreenColor : CSColors.CoralColor;
        answer?.Text = hasLamp ? "Stamped. Please mind the third step, it is wet." : "Without a lamp this is a rock. Rocks need another form.";
    }

    static void ButtonClicked_9001_BTN_TearUp() => AddGUIObject("GUI/Samples/9007_WIN_Dialog");
}
