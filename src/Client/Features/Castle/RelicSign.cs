using Larkon.Client;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>A sign beside the missions, on every map, while a piece of a relic is on sale in front of the castle.</summary>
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
