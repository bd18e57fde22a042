using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Links in texts, mostly in the chat. A click requests data from the server and shows it in a window.</summary>
sealed class TextLinks : WindowCode<TextLinks>
{
    /// <summary>The window in which a link was clicked last.</summary>
    PnxWindow? clickedIn;

    public void AskAbout(PnxLabel text, TextLink link)
    {
        Gui.DeleteTooltipGUI(text);
        clickedIn = text.ParentWindow;
        CSGameConnector.Instance.RequestOtherDataInfo(link.Account, link.Id, KindOf(link));
    }

    /// <summary>The server's number for a kind of link.</summary>
    static long KindOf(TextLink link) => link.Kind switch { "CMD" => 1, "ITM" => 2, "AID" => 3, _ => 0 };

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDED_OTHER_CMDINFO_PAR1)]
    public void OpenChatLinkCmdEIDTLT(long commander)
    {
        if (Player.GetCommander(commander) != null)
            Gui.OpenToStay(CommanderTooltips.CommanderPath, clickedIn, _FIN_CMD_ID, commander);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDED_OTHER_ITEMINFO_PAR1)]
    public void OpenChatLinkItemEIDTLT(long item)
    {
        if (Player.GetItemByEID_All(item) != null)
            Gui.OpenToStay(ItemTooltips.ItemPath, clickedIn, _FIN_ITEM_EID, item);
    }
}
