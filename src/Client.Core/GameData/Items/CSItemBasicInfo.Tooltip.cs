/*
 * Puts together the tooltip of an item from three parts in a fixed order: basic properties,
 * additional effects and description. GetStringOfitemAbility first turns the id into a row of
 * "Item", since the flags decide whether it is a row, a single item or an offer. The parts then
 * share one StringBuilder. AddDescription comes last because it measures the text above it to
 * place the separator line, and then fits the window to the whole text.
 */
using System.Text;
using static Larkon.Client.ItemDescType;

namespace Larkon.Client;

public sealed partial class CSItemBasicInfo
{
    const string SeparatorLabel = "ItemInfo_LBL_Line2";

    /// <summary>The text about an item for a tooltip; null without the item. If it has a description, the window's height is adapted to it.</summary>
    /// <param name="control">The label that the text is for.</param>
    public string? GetStringOfitemAbility(PnxControl control, long id, ItemDescType type)
    {
        IVarRecord? item = null;
        if (id < 1)
            return null;
        // A flag outside the ID group means that the id is not a row of "Item". EID and TRADE
        // flags can't be mixed, as one id can't stand for both; such a type gives null.
        if ((type & ~ID_ALL) != 0)
        {
            item = (type & ~EID_ALL) == 0 ? Parser.Host.GetItemByEID_All(id) : (type & ~TRADE_ALL) == 0 ? Parser.Host.FindTradeItem(id) : null;
            if (item is null)
                return null;
            // From here on the id is the row of "Item", as the table lookups below need it.
            id = item.GetVarValue(ENUMLIST._FIN_ITEM_ID);
        }

        var text = new StringBuilder();
        if ((type & (ID_VALUE | EID_VALUE | TRADE_VALUE)) != 0)
            AddBasicProperties(text, type, id, item?.GetCount(ENUMLIST._FIN_ITEM_CUR_ENCHANT) ?? 0);
        if (item != null)
            AddPlusProperties(text, type, item, Cell(id, "ITEM_GRADE"));
        if ((type & (ID_DESC | EID_DESC | TRADE_DESC)) != 0)
            AddDescription(text, control, id);
        return WithoutLastBreak(text);
    }

    void AddPlusProperties(StringBuilder text, ItemDescType type, IVarRecord item, long grade)
    {
        var first = (ItemPlusProperty)item.GetCount(ENUMLIST._FIN_ITEM_PLUS_TYPE1);
        var second = (ItemPlusProperty)item.GetCount(ENUMLIST._FIN_ITEM_PLUS_TYPE2);
        // Leaving before the break below avoids an empty line for an item without effects.
        if (first < ItemPlusProperty.ITEM_EQP_PATK && second < ItemPlusProperty.ITEM_EQP_PATK)
            return;
        // The whole text sets the effects apart with an empty line and keeps each maximum beside
        // its amount; for a partial text the maximum goes below it.
        var isWhole = type is EID_ALL or TRADE_ALL;
        if (isWhole)
            text.Append('\n');
        if ((type & (EID_PLUSFIRST | TRADE_PLUSFIRST)) != 0)
            AddPlusProperty(text, first, item.GetCount(ENUMLIST._FIN_ITEM_PLUS_MOUNT1), item, grade, isWhole);
        if ((type & (EID_PLUSSECOND | TRADE_PLUSSECOND)) != 0)
            AddPlusProperty(text, second, item.GetCount(ENUMLIST._FIN_ITEM_PLUS_MOUNT2), item, grade, isWhole);
    }

    void AddDescription(StringBuilder text, PnxControl control, long itemID)
    {
        var separator = 0f;
        if (text.Length > 0)
        {
            // Measured before the description is added, so the height covers just the text above
            // the separator. It stays 0 if there is none, which hides the line further down.
            separator = control.HeightFor(text.ToString(), control.Rect.Width) + control.Rect.Y - control.Style.FontSize / 2;
            text.Append('\n');
        }
        if (Parser.GetKoreanName("Item", "ITEM_DESC", itemID) is { } description)
            text.Append(EscapedText.Read(description)).Append('\n');
        if (Cell(itemID, "ITEM_SKILLBOOK") == 1)
        {
            // Spaces move the text to the right edge.
            var time = Text(3900915) + Cell(itemID, "ITEM_USE_TIME") + Text(3900069);
            // For a width of 300 and a time text 94 wide, 294 - 94 = 200 remain; with spaces 4
            // wide, that makes 50 of them. A text that is too wide gets none.
            var free = control.Rect.Width * 0.98f - WidthOf(time);
            text.Append(Coloured(BookTimeColour, new string(' ', Math.Max(0, (int)(free / WidthOf(" ")))) + time)).Append('\n');

            float WidthOf(string part) => TextLayout.WidthOf(part, control.Style.FontSize, control.Style.Bold);
        }

        // Windows without this separator label are not resized here; the text is complete at this
        // point either way.
        if (control.ParentWindow is not { } window || window.GetControlByType<PnxLabel>(SeparatorLabel) is not { } line)
            return;
        if (separator > 0)
            line.ForceSetYPosition(separator);
        else
            line.Visible = false;
        window.ResizingWindow(control, text.ToString(), 0);
    }

    /// <summary>
    /// Removes a single break at the end, and accepts an empty text.
    /// </summary>
    static string WithoutLastBreak(StringBuilder text) =>
        text.ToString(0, text.Length > 0 && text[^1] == '\n' ? text.Length - 1 : text.Length);
}
