/*
 * Opening a chest takes two windows, both keyed by the item and its bag place. OpenSilverBox shows
 * the closed chest and a waiting gauge, and a timer then uses up the item, provided the gauge
 * window still exists. The server's amount arrives in UpdateGainItemBox, which removes the gauge
 * and turns the chest into the result. Closing the gauge before the timer fires therefore cancels
 * the request.
 */
using Larkon.Client;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>Opens a silver chest: an animation while the player waits, then the amount of silver.</summary>
sealed class SilverBox : WindowCode<SilverBox>
{
    const int FullGauge = 100;

    static string BoxPath => GUIPath("GUI/Utils/5588_WIN_GainBoxItem");

    static string WaitingPath => GUIPath("GUI/Utils/5579_WIN_WaitingGauge");

    /// <summary>
    /// Derived from the gauge window, so there is no flag to reset. It is already false while the
    /// result is on display.
    /// </summary>
    public static bool IsBeingOpened => IsOpened(WaitingPath);

    public static void OpenSilverBox(long item, long place)
    {
        if (!Player.IsItemEquipEffect())
            return;
        OpenGainItemBox(item, place);
        Open_5579_WIN_WaitingGauge(item, place);
    }

    static void OpenGainItemBox(long item, long place)
    {
        // The last result may still be on display with its groups already switched, so the new
        // chest starts with a new window.
        Gui.RemoveGUI(BoxPath);
        if (AddGUIObject(BoxPath, place, item) is not { } window)
            return;
        // Layout One hides 5588_GRP_GainBoxTwo, and also 5588_GRP_GainBoxItemOne, which
        // UpdateGainItemBox shows later with the amount.
        var layout = LayoutOf(item);
        window.SetHidableControl<PnxGroup>("5588_GRP_GainBox" + (layout == "One" ? "Two" : "One"), false);
        window.SetHidableControl<PnxGroup>("5588_GRP_GainBoxItem" + layout, false);
        foreach (var box in AnimationsOf(window, layout))
            box.StartBoxAni();
    }

    static void Open_5579_WIN_WaitingGauge(long item, long place)
    {
        const float secondsToFill = 1.2f;
        // Longer than the gauge takes, so it stands full for 0.2 seconds before the item is used.
        const double secondsToOpen = 1.4;
        if (AddGUIObject(WaitingPath, place, item)?.GetControlByType<PnxGauge>("5579_GAU_WaitingGauge") is not { } gauge)
            return;
        gauge.UpdateCurValueWithAni(0, secondsToFill, FullGauge);
        // A second chest within 1.4 seconds would otherwise leave two calls pending, and both
        // would find the newer gauge window and use its item.
        KXTimer.CancelReserveFunctions("Request_SilverBox");
        KXTimer.ReserveFunctions(secondsToOpen, "Request_SilverBox");
    }

    /// <summary>Opens the chest, unless the player has closed the window before.</summary>
    [DelayedCall("Request_SilverBox")]
    static void Request_SilverBox()
    {
        if (FindGUIWindow(WaitingPath) is not { VarKeyName: var place, VarKeyValue: var item } window)
            return;
        ItemUse.UseUp(item, place);
        window.Run(WaitForSilver());

        IEnumerable<Wait> WaitForSilver()
        {
            const float secondsForLateAnswer = 3;
            yield return UnderWay.Instance.UntilDone();
            // Some servers send the amount after the time, and it is shown only while the window is open.
            yield return Wait.Seconds(secondsForLateAnswer);
            // If no amount has come by now, the close handler also removes the chest, because its
            // BeforeOpen group is still visible.
            DeleteGUIObject(window);
        }
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_OPEN_SIVER_BOX_PAR1)]
    static void UpdateGainItemBox(long silver)
    {
        const float secondsToRead = 2.2f;
        if (FindGUIWindow(BoxPath) is not { VarKeyValue: var item } window)
        {
            DeleteGUIObject(WaitingPath);
            return;
        }
        var layout = LayoutOf(item);
        // Must come before the gauge is deleted: Closed_5579_WIN_WaitingGauge takes a visible
        // BeforeOpen group as the sign of an unopened chest and would delete this window.
        window.SetHidableControl<PnxGroup>("5588_GRP_BeforeOpen" + layout, false);
        DeleteGUIObject(WaitingPath);
        foreach (var box in AnimationsOf(window, layout))
            box.StopBoxAni();
        // An amount of 0 or less has no result to show, so the chest disappears without sound or
        // message.
        if (silver < 1)
        {
            DeleteGUIObject(window);
            return;
        }
        window.Run(CloseWhenRead());
        CSBackGroundViewController.Instance.ShowCoinEffect();
        Sounds.PlayOnce("CompulsorySound/UISound/UI_GetItem_01");
        window.SetHidableControl<PnxGroup>("5588_GRP_GainBoxItem" + layout, true);
        window.GetControlByType<PnxLabel>("5588_LBL_GainSilver" + layout)?.Text = CSUtils.GetString_Currency(silver);
        // The limit itself counts as a jackpot: if it were 500, then 499 would give a message and
        // 500 the text board.
        if (silver < JackpotOf(item))
            MsgSystem.OnMsg("TEXTBOX_GAIN_SILVER", silver);
        else
            CSTextBoardManager.Instance.OnTextBoard($"{Text(3900054)} {CSUtils.GetString_Currency(silver)} {Text(3900344)}");

        IEnumerable<Wait> CloseWhenRead()
        {
            yield return Wait.Seconds(secondsToRead);
            DeleteGUIObject(window);
        }
    }

    /// <summary>Closes the picture of the chest too, if the chest was not opened.</summary>
    static void Closed_5579_WIN_WaitingGauge()
    {
        if (FindGUIWindow(BoxPath) is { VarKeyValue: var item } box && box.GetControl("5588_GRP_BeforeOpen" + LayoutOf(item)) is { Visible: true })
            DeleteGUIObject(box);
    }

    static string Onxxx_5579_GAU_WaitingGauge(PnxGauge gauge)
    {
        (gauge.Max_Value, gauge.CurrentValue) = (FullGauge, 0);
        return "";
    }

    static string? Onxxx_5579_LBL_VariableText(long item) => Text(CSItemBasicInfo.Instance.IsSilveBox(item) ? 3900622 : 3900570);

    [Serves("5588_PIC_BoxTwo")]
    static ControlContent Onxxx_5588_PIC_BoxOne(long item) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(item);

    /// <summary>The layout of the window for a chest, of which there are two. It is a part of the controls' names.</summary>
    static string LayoutOf(long item) => item is CONST_SILVERBOX_01 or CONST_SILVERBOX_03 or CONST_SILVERBOX_06 ? "One" : "Two";

    /// <summary>From this amount on, the result appears as large text over the map.</summary>
    static long JackpotOf(long item) => item switch
    {
        CONST_SILVERBOX_01 or CONST_SILVERBOX_03 => CONST_JACKPOT_SILVER_01,
        CONST_SILVERBOX_06 => CONST_JACKPOT_SILVER_03,
        _ => CONST_JACKPOT_SILVER_02,
    };

    /// <summary>
    /// For layout One these are 5588_BOX_OpenAniBoxOne1 and 5588_BOX_OpenAniBoxOne2. OfType drops a
    /// box that the window lacks.
    /// </summary>
    static IEnumerable<PnxAniBox> AnimationsOf(PnxWindow window, string layout) =>
        new[] { "1", "2" }.Select(number => window.GetControlByType<PnxAniBox>($"5588_BOX_OpenAniBox{layout}{number}")).OfType<PnxAniBox>();
}
