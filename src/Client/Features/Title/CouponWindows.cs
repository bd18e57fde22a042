using System.Text;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Two windows for the codes of coupons: one that the game opens itself, and one that the server opens.</summary>
sealed class CouponWindows : WindowCode<CouponWindows>
{
    const int CouponLength = 64;
    const int ListedCouponLength = 12;

    /// <summary>The code that the server is checking.</summary>
    string sent = "";

    static string CouponPath => GUIPath("GUI/Utils/5584_WIN_Coupon");

    static string ServerCouponPath => GUIPath("StartView/Prefabs/5609_WIN_Coupon");

    static void Delete_5609_WIN_Coupon() => DeleteGUIObject(ServerCouponPath);

    static void ReQuestUsingCoupon(string coupon)
    {
        var body = new COutputBuffer(new byte[sizeof(long) + CouponLength]);
        body.WriteInt64(Player.Amount(ENUMLIST._FIN_PC_MEMBER_ID));
        body.WriteArray(Encoding.ASCII.GetBytes(coupon.PadRight(CouponLength, '\0')));
        CSGameConnector.Instance.RequestWithData(new(PacketCommandID.PCCOMMAND_CG_REQ_COUPON_BIN), body.Written);
    }

    static void ButtonClicked_5133_BTN_Coupon()
    {
        HudMenu.CloseSubMenus();
        CSGameConnector.Instance.SendCommandOne(PacketCommandID.PCCOMMAND_CG_REQ_OPEN_COUPON_UI_PAR0, VarOwnerType.CommandOwnerType, 0);
    }

    static void ButtonClicked_5154_BTN_HudCoupon() => ToggleGUIObject(CouponPath);

    void ButtonClicked_5584_BTN_Confirm(PnxButton source)
    {
        if (source.ParentWindow?.GetControlByType<PnxTextField>("5584_TXF_NameConts") is not { Text.Length: > 0 } field)
            return;
        sent = field.Text;
        ReQuestUsingCoupon(sent.Trim());
    }

    void ButtonClicked_5609_BTN_Confirm(PnxControl source)
    {
        if (source.ParentWindow?.GetControlByType<PnxTextField>("5609_TXF_CouponIn") is not { Text.Length: > 0 } field)
            return;
        sent = field.Text;
        var body = new COutputBuffer(new byte[2048]);
        body.WriteASCIIString(sent.Trim());
        CSGameConnector.Instance.SendSerialPacket(PacketCommandID.PCCOMMAND_CG_REQ_USE_COUPON_BIN_VAR1, body.Written);
        // After a wrong code the player can type the next one at once.
        field.SetFocus();
    }

    static void ButtonClicked_5609_BTN_Close() => Delete_5609_WIN_Coupon();

    /// <summary>Called with the result for a code; 0 if it is valid. The window stays open if the player is already typing another one.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_COUPON_PAR1)]
    void OnReceiveCoupon(long result)
    {
        if (FindControl<PnxTextField>(CouponPath, "5584_TXF_NameConts")?.Text == sent)
            DeleteGUIObject(CouponPath);
        if (result != 0)
            MsgSystem.OnMsg("NSYS_COUPON_UNKNOWN");
        else if (FindControl<PnxTextField>(ServerCouponPath, "5609_TXF_CouponIn")?.Text == sent)
            Delete_5609_WIN_Coupon();
    }

    /// <summary>Opens the window, and names the codes that the player has not used yet.</summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_ACK_OPEN_COUPON_UI_BIN)]
    static void OnAckOpenCouponUI(Packet packet)
    {
        if (ShowAnswer(ServerCouponPath) is null)
            return;
        var body = new CInputBuffer(packet.Body);
        if (body.Remaining == 0)
            return;
        var codes = new List<string>();
        for (var left = body.Count(body.ReadVarint64(), ListedCouponLength); left > 0; left--)
        {
            var code = Encoding.ASCII.GetString(body.Take(ListedCouponLength)).Where(sign => sign is >= ' ' and <= '~');
            if (string.Concat(code) is { Length: > 0 } readable)
                codes.Add(readable);
        }
        if (codes.Count > 0)
            MsgSystem.OnMsgWithString("NSYS_UNUSED_COUPON_STR_PARM", string.Join("  ", codes));
    }
}
