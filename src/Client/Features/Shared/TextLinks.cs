using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Names in texts, mostly in the chat, that can be clicked: the server tells about them, and a tooltip tells the player.</summary>
public sealed partial class GUIManager
{
    /// <summary>The text with the name that was clicked last.</summary>
    PnxLabel? askedIn;

    internal void AskAbout(PnxLabel text, TextLink link)
    {
        DeleteTooltipGUI(text);
        askedIn = text;
        CSGameConnector.Instance.RequestOtherDataInfo(link.Account, link.Id, KindOf(link));
    }

    /// <summary>What the server calls the things that people talk about.</summary>
    static long KindOf(TextLink link) => link.Kind switch { "CMD" => 1, "ITM" => 2, "AID" => 3, _ => 0 };

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDED_OTHER_CMDINFO_PAR1)]
    public void OpenChatLinkCmdEIDTLT(long commander)
    {
        if (askedIn is { IsAlive: true } text && Player.GetCommander(commander) != null)
            OpenEIDCmdInfo(text, commander);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDED_OTHER_ITEMINFO_PAR1)]
    public void OpenChatLinkItemEIDTLT(long item)
    {
        if (askedIn is { IsAlive: true } text && Player.GetItemByEID_All(item) != null)
            OpenEIDItemTooltip(text, item);
    }
}
