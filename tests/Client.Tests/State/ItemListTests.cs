/*
 * Checks the lists that windows take from the player's nation: things in the bag, pieces of
 * relics, and buffs. The lord field loads small tables of items, buffs and stipends, and each test
 * then sends records with lord.Owns and compares the ids in the resulting lists. The expected
 * order is part of the check, so the records arrive in a mixed order. A change to a row of the
 * tables can move an item into another list.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Items, relics and buffs as windows list them.</summary>
public sealed class ItemListTests : IDisposable
{
    const long Book = 700;
    const long Exchange = GameConstants.CONST_ITEMID_SBEXCHANGE;

    readonly Lord lord = new(
        $"Item\nID ITEM_SKILLBOOK ITEM_USE_CMD_TYPE ITEM_TYPE ITEM_GRADE ITEM_MNF_REQ_MINELV ITEM_MNF_REQ_MATRL\n" +
        $"{Book} 1 0 2 0 0 0\n701 1 2 2 0 0 0\n800 0 0 10 40 1 {Exchange}\n801 0 0 10 30 0 0\n{Exchange} 0 0 2 0 0 0",
        "PBuff\nID PBUFF_TYPE\n40501 4\n40601 5\n40602 5\n1203 2",
        "StipendTech\nID STPDT_PBUF STPDT_TYPE STPDT_IMAGE_POS\n111 40501 1 1");

    public void Dispose() => lord.Dispose();

    [Fact]
    public void The_bag_is_listed_by_what_things_are_good_for()
    {
        var eid = 0L;
        // The things get the ids 1 to 6 in this order, so 2 and 4 are the two exchange items, 5 is
        // item 800 and 6 is item 801.
        foreach (var item in (long[])[Book, Exchange, 701, Exchange, 800, 801])
            lord.Owns(_FIN_ITEM_ID, item, (_FIN_ITEM_EID, ++eid), (_FIN_ITEM_INDEX, eid));
        var nation = lord.Nation;
        // Exchange items come first, the later one leading, and the skill books 1 and 3 follow.
        Assert.Equal([4, 2, 1, 3], nation.GetSBookAndExchangeItemList());
        // Book 701 is left out. It differs from Book in ITEM_USE_CMD_TYPE, 2 instead of 0.
        Assert.Equal([1], nation.GetSkillBookItemListByMosType(1));
        Assert.Equal([5], nation.GetList_GainItem(ItemType.ITEMTYPE_Weapon, 0, isMultGrade: true));
        Assert.Equal([6], nation.GetList_GainItem(ItemType.ITEMTYPE_Weapon, 30, isMultGrade: false));
        Assert.Equal([2, 4], nation.GetList_MaterialItem(Exchange));
        // The player owns a Book, but no row names it in ITEM_MNF_REQ_MATRL, as row 800 names
        // Exchange.
        Assert.Empty(nation.GetList_MaterialItem(Book));
        var own = lord.Player.GetPlayerInfo(0);
        // An id that the bag doesn't hold gives -1.
        Assert.Equal((4, -1), (own.GetPlayerItemData(Exchange, _FIN_ITEM_EID, 4), own.GetPlayerItemData(Exchange, _FIN_ITEM_EID, 9)));
    }

    [Fact]
    public void Things_are_told_apart_even_if_the_server_does_not_number_them()
    {
        lord.Owns(_FIN_ITEM_ID, Book, (_FIN_ITEM_INDEX, 1));
        lord.Owns(_FIN_ITEM_ID, Book, (_FIN_ITEM_INDEX, 2));
        // The records had no _FIN_ITEM_EID. The listed ids must still lead to two different
        // things, so their places are compared and not the ids.
        Assert.Equal([1, 2], lord.Nation.GetItemEIDListByItemID(Book).Select(id => lord.Player.GetItemByEID(id)?.Index ?? 0));

        // When the bag is sorted, the server sends them all again at their new places.
        lord.Player.ForgetUnnumberedItems();
        lord.Owns(_FIN_ITEM_ID, Book, (_FIN_ITEM_INDEX, 0));
        lord.Owns(_FIN_ITEM_ID, Book, (_FIN_ITEM_INDEX, 1));
        Assert.Equal([0, 1], lord.Nation.Items.Select(item => item.Index));
    }

    [Fact]
    public void A_set_of_relics_is_complete_with_six_pieces()
    {
        // Pieces 11 to 16 make one set and 21 to 26 the next. Here 11 and 26 are missing, so ten
        // pieces complete nothing.
        foreach (var piece in (long[])[16, 12, 13, 14, 15, 21, 22, 23, 24, 25])
            lord.Owns(_FIN_HALIDOM_ID, piece, (_FIN_HALIDOM_COUNT, 1));
        Assert.False(lord.Nation.IsAllCollectHalidom);
        lord.Owns(_FIN_HALIDOM_ID, 11, (_FIN_HALIDOM_COUNT, 1));
        // One complete set is enough for IsAllCollectHalidom, though 22 still belongs to an
        // incomplete one.
        Assert.Equal((true, false, true),
            (lord.Nation.IsAllCollectHalidomPieces(13), lord.Nation.IsAllCollectHalidomPieces(22), lord.Nation.IsAllCollectHalidom));
        Assert.Equal([11, 12, 13, 14, 15, 16], lord.Nation.GetHalidomSetList(10));
    }

    [Fact]
    public void Buffs_are_listed_by_kind_and_lift_the_public_office()
    {
        foreach (var buff in (long[])[40602, 40501, 40601, 1203])
            lord.Owns(_FIN_PBUF_ID, buff, (_FIN_PBUF_LTIME, 9));
        Assert.Equal([40601, 40602], lord.Nation.GetPlayerBufList(BuffType.BuffType_GWar));
        // The default kind lists buffs of the other kinds too, with a 0 in front.
        Assert.Equal([0, 1203, 40501, 40601, 40602], lord.Nation.GetPlayerBufList(BuffType.BuffType_Default));
        Assert.Equal(111, CSStipendInfo.Instance.GetStipendTechDic(StipendType.AFFAIR)[0]);
        lord.Nation.InitGWarBufList();
        // The two buffs with PBUFF_TYPE 5 are gone, and the list without a kind has no leading 0.
        Assert.Equal([1203, 40501], lord.Nation.GetPlayerBufList());
    }
}
