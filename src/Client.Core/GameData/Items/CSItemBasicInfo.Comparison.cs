using System.Text;

namespace Larkon.Client;

/// <summary>Compares items and their additional effects.</summary>
public sealed partial class CSItemBasicInfo
{
    /// <summary>The differences between a new item and the one that is worn now. The window's height is adapted to the text.</summary>
    public string GetStringOfPropertyVariation(PnxControl control, IVarRecord? newItem, IVarRecord? oldItem)
    {
        var text = new StringBuilder();
        if (newItem is null && oldItem is null)
            text.Append(Coloured(LossColour, Text(3900206))).Append('\n');

        var sums = new OrderedDictionary<ItemPlusProperty, long>();
        var plus = new HashSet<ItemPlusProperty>();
        AddTo(sums, plus, newItem, 1);
        AddTo(sums, plus, oldItem, -1);
        var column = control.Style.FontSize / 2 + 10;
        foreach (var (kind, sum) in sums.Where(one => one.Key != ItemPlusProperty.ITEM_EQP_TDMG_COR))
        {
            var name = NameOf(kind);
            text.Append(plus.Contains(kind) ? Coloured(GainColour, name) : name).Append(' ', Math.Max(column - 3 * name.Length, 0))
                .Append(sum < 0 ? Coloured(LossColour, Amount(kind, sum)) : Coloured(GainColour, "+" + Amount(kind, sum))).Append('\n');
        }
        var result = WithoutLastBreak(text);
        control.ParentWindow?.ResizingWindow(control, result, 0);
        return result;
    }

    /// <summary>An additional effect before and after it was changed.</summary>
    public string GetTextItemOption(ItemPlusProperty oldKind, long oldAmount, ItemPlusProperty newKind, long newAmount)
    {
        return $"{Text(3900472)}[{GetTextOfPlus(oldKind, oldAmount)}] -> [{GetTextOfPlus(newKind, newAmount)}]";
    }

    public string GetTextOfPlus(ItemPlusProperty kind, long amount) => $"{NameOf(kind)}: +{Amount(kind, amount)}";

    /// <summary>The range of an additional effect when it is changed: "Attack: +7 to +34".</summary>
    public string GetTextOfPlusRange(IVarRecord item, ItemPlusProperty kind)
    {
        var (least, most) = GetPlusRange(item, kind);
        return $"{NameOf(kind)}: +{Amount(kind, least)} {Text(5366954)} +{Amount(kind, most)}";
    }

    static void AddTo(OrderedDictionary<ItemPlusProperty, long> sums, HashSet<ItemPlusProperty> plus, IVarRecord? item, int sign)
    {
        if (item is null)
            return;
        foreach (var (property, value, isPlus) in GearValues.Of(CSVDataParser.Instance.Tables, item))
        {
            sums[property] = sums.GetValueOrDefault(property) + sign * value;
            if (isPlus)
                plus.Add(property);
        }
    }
}
