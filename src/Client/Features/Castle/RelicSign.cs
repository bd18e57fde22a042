using Larkon.Client;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>On every map a sign beside the missions tells that somebody stands before the castle with a relic to sell.</summary>
sealed class RelicSign : WindowCode<RelicSign>
{
    public static string Path => GUIPath("GUI/CompulsoryGUI_Kor/HUDMainUI/5112_WIN_HalidomAlarm");

    static void ButtonClicked_5112_BTN_HalidomAlarm() => MsgSystem.OnMsg("NSYS_HALIDOM_BUY", RelicRules.Price);

    [DialogAnswer("NSYS_HALIDOM_BUY")]
    static void RequestBuyHalidom() => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_BUY_HALIITEM_PAR0);

    [OnCommand(PCCOMMAND_GC_GET_HALIITEM_PAR1)]
    static void RelicBought(long piece)
    {
        MsgSystem.OnMsg("TEXTBOX_GET_HALIDOM", piece);
        Sounds.PlayOnce("CompulsorySound/UISound/UI_GetItem_01");
    }
}
