/*
 * Fills a chat label with marked-up messages and a list box with plain lines, and appends what the
 * player types. The button and the Enter key lead to the same method, which reads the text field,
 * adds a line to the label and empties the field. Clicking a link in the label shows its kind and
 * id in another label.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Sample: chat messages with links, and a plain log.</summary>
sealed class SampleChat : WindowCode<SampleChat>
{
    static readonly string[] SampleTalk =
    [
        "{C 988a6e}18:02{C ?} {C ffc85a}<b>{AID 7}Yevin </b>{C ?}The ford is clear.",
        "{C 988a6e}18:02{C ?} {C ffc85a}<b>{AID 8}Lisharne </b>{C ?}Then we cross before the moon is up.",
        "{C 988a6e}18:03{C ?} {C 54a518}[Guild]{C ?} {C ffc85a}<b>{AID 9}Ekkar </b>{C ?}Bring ladders. Many ladders.",
        "{C 988a6e}18:05{C ?} {C ffc85a}<b>{AID 10}Tarkhai </b>{C ?}Who wants {ITM 1501 1501}[Ember of the Ford +9]{C ?}? I will take a horse for it, or two small ones.",
        "{C 988a6e}18:06{C ?} {C ffc85a}<b>{AID 11}김하린 </b>{C ?}{CMD 564 564}[Hadru]{C ?} 장군이 성문 앞에 있어요.",
        "{C 988a6e}18:06{C ?} {C e9995e}[System] Maroha has reached the fourth rank.{C ?}",
    ];

    static string Onxxx_9006_LBL_ChatOut(PnxLabel label)
    {
        // Removing the handler first keeps it attached only once, however often the label is
        // filled; otherwise one click would call it several times.
        label.TextLinkClicked -= ShowSampleLink;
        label.TextLinkClicked += ShowSampleLink;
        return string.Join('\n', SampleTalk.Concat(SampleTalk).Concat(SampleTalk));
    }

    static void Onxxx_9006_TOL_Boats(PnxTextOutputListBox log)
    {
        // Without this, each filling would add the 39 lines again.
        log.ClearAllItems();
        for (var hour = 1; hour < 40; hour++)
            log.Add($"Night {hour}: one boat, no light.");
    }

    [Serves("9006_BTN_Say")]
    static void ButtonClicked_9006_TXF_ChatIn(PnxControl source)
    {
        // The source may be the button or the field, so the field is looked up through the window.
        // Empty input sends nothing.
        if (source.ParentWindow?.GetControlByType<PnxTextField>("9006_TXF_ChatIn") is not { Text.Length: > 0 } field)
            return;
        source.ParentWindow.GetControl("9006_LBL_ChatOut")?.Text += $"\n{{C 988a6e}}18:07{{C ?}} {{C ffc85a}}<b>Arden </b>{{C ?}}{TypedText.Quote(field.Text)}";
        field.Text = "";
    }

    static void Entered_9006_TXF_ChatIn(PnxControl field) => ButtonClicked_9006_TXF_ChatIn(field);

    static void ShowSampleLink(PnxLabel label, TextLink link) =>
        label.ParentWindow?.GetControl("9006_LBL_Link")?.Text = $"{link.Kind} {link.Id}";
}
