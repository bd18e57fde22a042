/*
 * Reacts to the server's word that an item was bought: shows its name in a notice, then passes its
 * id to SpecialOffers.
 */
using Larkon.Client;
using static Larkon.Shared.PacketCommandID;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What is told about a purchase.</summary>
static class BoughtItems
{
    [OnCommand(PCCOMMAND_GC_PURCHASE_ITEM_PAR1)]
    static void OpenItemBuyTextMsg(long ItemID)
    {
        CSTextBoardManager.Instance.OnTextBoard($"{Data.GetKoreanName("Item", "ITEM_NAME", ItemID)} {Text(3900442)}");
        SpecialOffers.ShowAsBought(ItemID);
    }
}
