/*
 * Writes the lines about an item's properties as coloured markup. AddBasicProperties takes the
 * values from BasicProperties, which reads them from the item's row, and adds the gain from
 * enchanting; AddPlusProperty writes one additional effect with the highest amount it can reach.
 * Both append to the caller's StringBuilder and end with a line break, so that the next part can
 * follow directly and the caller trims the last break. The helpers for names, colours and amounts
 * also serve the comparison of two items.
 */
using System.Globalization;
using System.Text;
using static Larkon.Client.ItemDescType;
using static Larkon.Shared.ItemPlusProperty;

namespace Larkon.Client;

/// <summary>The lines of a text about an item's properties.</summary>
public sealed partial class CSItemBasicInfo
{
    const string GainColour = "63b553ff";
    const string BaseColour = "a79a77ff";
    const string BonusColour = "5b8254ff";
    const string MostColour = "d2b4f0ff";
    const string BookTimeColour = "5baac9ff";
    const string LossColour = "f05c5cff";

    void AddBasicProperties(StringBuilder text, ItemDescType type, long itemID, long enchant)
    {
        // The type must equal one of these single flags: for a combination such as ID_VALUE
        // nothing is removed. Of two properties, the first choice drops the last one and the
        // second choice drops the first one. A lone property stays in both cases.
        var properties = BasicProperties(itemID).ToList();
        if (properties.Count >= 2 && type is ID_VALUEFIRST or EID_VALUEFIRST or TRADE_VALUEFIRST)
            properties.RemoveAt(properties.Count - 1);
        if (properties.Count >= 2 && type is ID_VALUESECOND or EID_VALUESECOND or TRADE_VALUESECOND)
            properties.RemoveAt(0);

        var added = Cell(itemID, "ITEM_ADD_ENCHANT");
        for (var i = 0; i < properties.Count; i++)
        {
            var (kind, value) = properties[i];
            // With a value of 100, 5 per level and level 3, the bonus is 15 and the text reads
            // "115(100 +15)", followed by " / " and the 5 per level.
            var bonus = kind.GrowsWithEnchant() && enchant >= 1 ? added * enchant : 0;
            text.Append(NameOf(kind)).Append(": ");
            if (kind.IsPercent())
                text.Append(Amount(kind, value)).Append('\n');
            else if (bonus >= 1)
                text.Append(Coloured(GainColour, value + bonus))
                    .Append(Coloured(BaseColour, $"({value}")).Append(Coloured(BonusColour, $" +{bonus}")).Append(')');
            else
                text.Append(value);

            // A property that gains per level gets its own line, and percentages have ended theirs
            // above. The others are joined with commas, but the last one must break the line
            // because additional effects or a description can follow.
            if (kind.GrowsWithEnchant() && added >= 1)
                text.Append(" / ").Append(Coloured(BonusColour, Text(3900348) + added)).Append('\n');
            else if (!kind.IsPercent())
                text.Append(added == 0 && (kind.GrowsWithEnchant() || kind == ITEM_EQP_PDMG_COR) || i == properties.Count - 1 ? "\n" : ", ");
        }
    }

    /// <summary>The properties that the item itself has. For mounts and capes, the main one comes first.</summary>
    IEnumerable<(ItemPlusProperty Kind, long Value)> BasicProperties(long itemID)
    {
        ItemPlusProperty? main = GetItemType(itemID) switch
        {
            ItemType.ITEMTYPE_Vehicle => ITEM_EQP_TDEF,
            ItemType.ITEMTYPE_Cape => ITEM_EQP_MAX_FORCE,
            _ => null,
        };
        // False sorts before true and OrderBy is stable, so just the main kind moves to the front.
        // If main is null, the order of ItemProperties.All stays. Values below 1 count as absent.
        return ItemProperties.All.Where(kind => kind != ITEM_EQP_TDMG_COR).OrderBy(kind => kind != main)
            .Select(kind => (Kind: kind, Value: Cell(itemID, kind.Column()))).Where(one => one.Value >= 1);
    }

    void AddPlusProperty(StringBuilder text, ItemPlusProperty kind, long amount, IVarRecord item, long grade, bool isSameLine)
    {
        // Lower kinds mean that this place holds no effect, so an item with a single effect gets
        // no line for the other one.
        if (kind < ITEM_EQP_PATK)
            return;
        var most = GetMaxPlusValueOfItem(item, grade, kind);
        text.Append(Coloured(GainColour, $"{NameOf(kind)}: +{Amount(kind, amount)}"))
            .Append(Coloured(MostColour, $"{(isSameLine ? "  " : "\n")}(Max: {Amount(kind, (long)most)})")).Append('\n');
    }

    static string NameOf(ItemPlusProperty kind) => Parser.GetKoreanName("ItemPlusProperty", "IPP_KORNAME", (long)kind) ?? "";

    static string Text(long id) => StringManager.Instance.GetString_KR(id) ?? "";

    static string Coloured(string colour, object text) => $"<color=#{colour}>{text}</color>";

    /// <summary>A value as text. Percentages have one decimal.</summary>
    static string Amount(ItemPlusProperty kind, long value) =>
        kind.GetItemPropertyPercentValue(value).ToString(kind.IsPercent() ? "F1" : "F0", CultureInfo.InvariantCulture) + (kind.IsPercent() ? "%" : "");
}
