/*
 * Runs the appointment of a commander from the council window, from the question to the last
 * light. The button asks for confirmation and hands over the chosen keys; the answer starts the
 * coroutine Appoint, which disables the window, plays the animation, sends the request and waits.
 * The server's answer arrives separately in OnReceiveCMDUnite or OnRefused, which play a sound
 * and, on success, light the second effect. The coroutine then enables the window and puts that
 * light out.
 */
using Larkon.Client;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>
/// Appoints a commander, for whom others retire. The request is sent only after an animation. Until the realm has answered, the window is disabled; closing it
/// before the request cancels the appointment.
/// </summary>
sealed class Appointment : WindowCode<Appointment>
{
    const double SecondsToStepForward = 1.4;
    const double SecondsOfAppointment = 1.6;
    const double SecondsOfSuccess = 1;

    /// <summary>
    /// The first number is the key of the selected commander, or 0 without that group; those who
    /// are seated follow. The array goes into the request unchanged, so its order matters.
    /// </summary>
    static void ButtonClicked_5516_BTN_Resolution(PnxButton button) => MsgSystem.Ask(
        "NSYS_APPOINT_WARNING", [button.ParentWindow?.GetControl("5516_GRP_SelectCmd")?.VarKeyValue ?? 0, .. Seats.SeatedIn(button)],
        Seats.NamesOfSeated(button));

    [DialogAnswer("NSYS_APPOINT_WARNING")]
    static void Appoint(long[] chosen)
    {
        // The window stays disabled while an appointment runs, so a second answer then starts
        // nothing.
        if (FindOpen(CouncilWindow.Path) is { Enabled: true } window)
            window.Run(Appoint(window, chosen), nameof(Appoint));
    }

    static IEnumerable<Wait> Appoint(PnxWindow window, long[] chosen)
    {
        var seats = window.Owner.FirstBelow<ActionGaResolutionMove>();
        window.Enabled = false;
        // The seats and the effect would be dark otherwise, because the whole window is disabled.
        window.SetEnableControl<PnxGroup>("5516_GRP_Material", true);
        window.SetEnableControl<PnxAniBox>("5516_BOX_EffectAni1", true);
        seats?.StartGroupMove();
        yield return Wait.Seconds(SecondsToStepForward);
        Sounds.PlayOnce("Effect/UI2/g_combine");
        Shine(window, "5516_BOX_EffectAni1");
        yield return Wait.Seconds(SecondsOfAppointment);
        window.GetControlByType<PnxAniBox>("5516_BOX_EffectAni1")?.StopBoxAni();
        // Sent 1.4 + 1.6 = 3 seconds after the start.
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_CMDUNITE_PAR5, chosen);
        yield return UnderWay.Instance.UntilDone();
        window.Enabled = true;
        CouncilWindow.ShowAppointment(window, Seats.RowIn(window));
        yield return Wait.Seconds(SecondsOfSuccess);
        window.GetControlByType<PnxAniBox>("5516_BOX_EffectAni2")?.StopBoxAni();
        seats?.EndGroupMove();
    }

    [OnCommand(PCCOMMAND_GC_REQ_CMDUNITE_PAR2)]
    static void OnReceiveCMDUnite(long commander, long _)
    {
        Sounds.PlayOnce("Effect/UI2/g_combine_success");
        // Appoint stops this light one second after its wait has ended.
        Shine(FindGUIWindow(CouncilWindow.Path), "5516_BOX_EffectAni2");
        GainedCards.OpenGainCmd(commander);
    }

    [OnCommand(PCCOMMAND_GC_CMDUNITE_FAILED_PAR0)]
    static void OnRefused() => Sounds.PlayOnce("Effect/UI2/g_combine_tie");

    static void Shine(PnxWindow? window, string name)
    {
        if (window?.GetControlByType<PnxAniBox>(name) is not { } light)
            return;
        light.Visible = true;
        light.StartBoxAni();
    }
}
