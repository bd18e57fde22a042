/*
 * Lists a boss's rewards from the RaidRandomReward table, one grid row for each table row.
 * InitUIManager registers how a cell draws itself from its row ID, and InitUI then picks the rows
 * that fit the boss and its level. Each row has up to ten reward slots, read through Of with a
 * slot number, and Has decides whether a slot is filled. Item rewards also get a tooltip, which is
 * a GUI object apart from the window.
 */
using System.Globalization;
using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The rewards for defeating a foreman: for the player who called him out, for the last attack, and for each rank.</summary>
public sealed class CSG46_10 : MineWindow
{
    const string Table = "RaidRandomReward", Name = "g46_10", List = "g46_10_1_2_0_1_0_Grid", Row = "g46_10_1_2_0_1_0_0_";
    const int Slots = 10;
    const long Commander = 1, Item = 2, Money = 3;

    /// <summary>The middle of a row's first reward, the largest distance to the last one, and the largest distance between two.</summary>
    const float FirstSlot = -134, Room = 470, WidestPitch = 104;

    static readonly Vector2 BesidePointer = new(20, 10);

    enum RaidRewardType { RaidRewardType_Order, RaidRewardType_Summon, RaidRewardType_Last }

    /// <summary>
    /// Shows the rewards for level 1. Nothing is filled if the window doesn't open.
    /// </summary>
    public static void Open(long bossTposID) => (UIPrefabManager.Instance.UIOpen(Name) as CSG46_10)?.InitUI(bossTposID, 1);

    public void InitUI(long bossTposID, long bossLevel) =>
        FillList(List, GetRewardInfoTIDList(bossTposID, bossLevel).Select(row => new UIReuseContentsData(row)));

    protected override void InitUIManager()
    {
        AddText("g46_10_1_1_0_Label", "CSG46_10__1");
        AddText("g46_10_1_2_1_2_Label", "CSG46_10__5");
        EventButtonAdder("g46_10_1_1_1_CloseBtn", OnBackButton);
        // The type is tested before the rank, and only the first rank of a range counts: ranks 2
        // to 2 give place-2, 3 to 10 give place-3, and 4 to 10 give medals.
        AddImage(Row + "0_Sign", row => "Img/icons/" + (TypeOf(row), Of("RANK_FROM", row)) switch
        {
            (RaidRewardType.RaidRewardType_Summon, _) => "bell",
            (RaidRewardType.RaidRewardType_Last, _) => "battle",
            (_, <= 3 and var place) => $"place-{place}",
            _ => "medals",
        });
        AddValue(Row + "1_Name", (_, row, _) => row < 1 ? "" : GetRewardName(row));
        // Cells are numbered from 0 in the window, but slots from 1 in the table.
        for (var slot = 0; slot < Slots; slot++)
            AddSlot($"{Row}3_{slot}", slot + 1);
        GetGameObject(List)!.Get<UIReuseGrid>()!.CellMade += AddTips;
    }

    /// <summary>
    /// Removes a tooltip that is still shown, since it doesn't belong to this window's own objects.
    /// </summary>
    protected override void OnDisabled() => OnReleaseSelectUI();

    void AddSlot(string cell, int slot)
    {
        AddOwn(cell, (around, row) =>
        {
            around.ActiveSelf = Has(row, slot);
            // Six rewards stand 470 / 5 = 94 apart, so the last is at -134 + 470 = 336. Up to five
            // would get more than 104 and are held to that. Math.Max avoids a division by zero
            // when there is only one reward or none.
            var pitch = Math.Min(WidestPitch, Room / Math.Max(1, Enumerable.Range(1, Slots).Count(one => Has(row, one)) - 1));
            around.LocalPosition = around.LocalPosition with { X = FirstSlot + (slot - 1) * pitch };
        });
        AddImage(cell + "_1_Rarity", row => !Has(row, slot) ? null
            : Of("CLASS_TYPE", row, slot) == Item ? "Img/" + ItemSymbolicManager.Instance.CellOf(Of("DEATIL_TYPE", row, slot))
            : "Img/skin/cell");
        AddImage(cell + "_2_Icon", row => Has(row, slot) ? IconOf(Of("CLASS_TYPE", row, slot), Of("DEATIL_TYPE", row, slot)) : null);
        // Items and money show their count. Other types show it only if their detail type is 1.
        AddValue(cell + "_3_Label", (_, row, _) => Has(row, slot)
            && (Of("CLASS_TYPE", row, slot) is Item or Money || Of("DEATIL_TYPE", row, slot) == 1)
            ? CSUtils.GetString_Currency(Of("COUNT", row, slot)) : "");
    }

    /// <summary>Adds tooltips to the rewards in a row.</summary>
    static void AddTips(SceneObject cell)
    {
        for (var slot = 1; slot <= Slots; slot++)
        {
            // The handler needs its own copy. The loop variable is shared by all handlers and
            // would be 11 for each of them once the loop has ended.
            var number = slot;
            if (cell.FindBelow($"{Row}3_{slot - 1}_2_Icon") is { } icon)
                CSTooltipManager.OnAddEvent(icon, shown => OnPressSelectUI(shown, number), OnReleaseSelectUI);
        }
    }

    internal static string? IconOf(long type, long id) => type switch
    {
        Commander => "Img/" + CSCMDBasicInfo.Instance.GetCMDIconName_TID(id),
        Item => "Img/" + CSVDataParser.Instance.GetStringData("Item", "ITEM_ICON", id),
        Money => CSItemBasicInfo.Instance.GetMoneyIconString((MoneyType)id),
        _ => null,
    };

    static void OnPressSelectUI(SceneObject icon, int slot)
    {
        // The row is read when the icon is pressed, not when the tooltip is added, so a cell that
        // has come to show another row gives the right item.
        var row = UIContents.KeyOf(icon);
        if (Has(row, slot) && Of("CLASS_TYPE", row, slot) == Item)
            GUIManager.Instance.AddTooltipGUIForWdg(ItemTooltips.KindPath, 0, Of("DEATIL_TYPE", row, slot), BesidePointer);
    }

    static void OnReleaseSelectUI() => GUIManager.Instance.DeleteGUIObject(ItemTooltips.KindPath);

    /// <summary>The rows for a boss: the reward for calling him out, the one for the last attack, then the ranks in the order of the table.</summary>
    static List<long> GetRewardInfoTIDList(long tposID, long level)
    {
        // Both ends of the level range belong to it: a row from 1 to 10 fits levels 1 and 10.
        var rows = CSVDataParser.Instance.Tables.Rows(Table).Select(row => row.ID)
            .Where(row => Of("TPOS_ID", row) == tposID && level >= Of("ENEMYLV_FROM", row) && level <= Of("ENEMYLV_TO", row)).ToList();
        return [.. Last(RaidRewardType.RaidRewardType_Summon), .. Last(RaidRewardType.RaidRewardType_Last),
            .. rows.Where(row => TypeOf(row) == RaidRewardType.RaidRewardType_Order)];

        // If several rows of this type fit, the last in the table wins. If none does, the list
        // simply has no such row.
        IEnumerable<long> Last(RaidRewardType type) => rows.Where(row => TypeOf(row) == type).TakeLast(1);
    }

    static string GetRewardName(long row) => TypeOf(row) switch
    {
        RaidRewardType.RaidRewardType_Summon => Local("CSG46_10__2"),
        RaidRewardType.RaidRewardType_Last => Local("CSG46_10__3"),
        RaidRewardType.RaidRewardType_Order => Local("CSG46_10__4", Places(Of("RANK_FROM", row), Of("RANK_TO", row))),
        _ => "",
    };

    static string Places(long from, long to) => from == to ? from.ToString(CultureInfo.InvariantCulture) : $"{from}~{to}";

    /// <summary>
    /// A slot counts as filled when its rate is above 0. Row IDs below 1 have no rewards.
    /// </summary>
    static bool Has(long row, int slot) => row > 0 && Of("RATE", row, slot) > 0;

    static RaidRewardType TypeOf(long row) => (RaidRewardType)Of("RANK_TYPE", row);

    static long Of(string column, long row) => Cell(Table, "RAIDRANDOM_REWARD_" + column, row);

    /// <summary>
    /// Column COUNT with slot 3 is read from RAIDRANDOM_REWARD_COUNT_3.
    /// </summary>
    static long Of(string column, long row, int slot) => Of($"{column}_{slot}", row);
}
