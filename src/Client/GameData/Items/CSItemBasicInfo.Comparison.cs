/*
 * Compares two items by adding up their properties with opposite signs: AddTo counts the new item
 * with 1 and the old one with -1 into shared sums, and what remains is the change.
 * GetStringOfPropertyVariation writes one coloured line for each sum and has the window resized
 * for the text. GetTextItemOption stands apart and only formats the two effects it is given.
 */
using System.Text;

namespace Larkon.Client;

/// <summary>What the player wins and loses by a change.</summary>
public sealed partial class CSItemBasicInfo
{
    /// <summary>How a new item differs from the one that is worn now. The window gets as high as the text needs.</summary>
    public string GetStringOfPropertyVariation(PnxControl control, IVarRecord? newItem, IVarRecord? oldItem)
    {
        var text = new StringBuilder();
        if (newItem is null && oldItem is null)
            text.Append(Coloured(Loss, Text(3900206))).Append('\n');

        // Keeps the order of insertion, so the new item's properties come first, then those that
        // only the old one has.
        var sums = new OrderedDictionary<ItemPlusProperty, long>();
        var plus = new HashSet<ItemPlusProperty>();
        AddTo(sums, plus, newItem, 1);
        AddTo(sums, plus, oldItem, -1);
        var column = control.Style.FontSize / 2 + 10;
        foreach (var (kind, sum) in sums.Where(one => one.Key != ItemPlusProperty.ITEM_EQP_TDMG_COR))
        {
            var name = NameOf(kind);
            // The name is coloured if either item has the property as a plus effect, even one
            // being lost. At font size 20 the column is 20, so a name of 4 characters gets 8
            // spaces.
            text.Append(plus.Contains(kind) ? Coloured(Gain, name) : name).Append(' ', Math.Max(column - 3 * name.Length, 0))
                .Append(sum < 0 ? Coloured(Loss, Amount(kind, sum)) : Coloured(Gain, "+" + Amount(kind, sum))).Append('\n');
        }
        var result = WithoutLastBreak(text);
        control.ParentWindow?.ResizingWindow(control, result, 0);
        return result;
    }

    /// <summary>A plus effect before and after it was rolled anew.</summary>
    public string GetTextItemOption(ItemPlusProperty oldKind, long oldAmount, ItemPlusProperty newKind, long newAmount)
    {
        return $"{Text(3900472)}[{Option(oldKind, oldAmount)}] -> [{Option(newKind, newAmount)}]";

        string Option(ItemPlusProperty kind, long amount) => $"{NameOf(kind)} : +{Amount(kind, amount)}";
    }

    void AddTo(OrderedDictionary<ItemPlusProperty, long> sums, HashSet<ItemPlusProperty> plus, IVarRecord? item, int sign)
    {
        if (item is null)
            return;
        var id = item.GetVarValue(ENUMLIST._FIN_ITEM_ID);
        var enchant = Math.Max(item.GetCount(ENUMLIST._FIN_ITEM_CUR_ENCHANT), 0);
        foreach (var kind in ItemProperties.All)
        {
            // Enchanting adds nothing to a property without a base value. Base 50 with 3 for each
            // of 4 levels gives 62.
            if (Cell(id, kind.Column()) is > 0 and var value)
                Add(kind, value + (kind.GrowsWithEnchant() ? Cell(id, "ITEM_ADD_ENCHANT") * enchant : 0));
        }
        AddPlus(ENUMLIST._FIN_ITEM_PLUS_TYPE1, ENUMLIST._FIN_ITEM_PLUS_MOUNT1);
        AddPlus(ENUMLIST._FIN_ITEM_PLUS_TYPE2, ENUMLIST._FIN_ITEM_PLUS_MOUNT2);

        void AddPlus(long kindVar, long amountVar)
        {
            if ((ItemPlusProperty)item.GetCount(kindVar) is >= ItemPlusProperty.ITEM_EQP_PATK and var kind)
            {
                Add(kind, item.GetCount(amountVar));
                plus.Add(kind);
            }
        }

        void Add(ItemPlusProperty kind, long value) => sums[kind] = sums.GetValueOrDefault(kind) + sign * value;
    }
}
