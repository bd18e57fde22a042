using Larkon.Client;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>What is told about a purchase.</summary>
public sealed partial class GUIManager
{
    [OnCommand(PCCOMMAND_GC_PURCHASE_ITEM_PAR1)]
    void OpenItemBuyTextMsg(long ItemID)
    {
        CSTextBoardManager.Instance.OnTextBoard($"{Data.GetKoreanName("Item", "ITEM_NAME", ItemID)} {Text(3900442)}");
        ShowAsBought(ItemID);
    }
}
