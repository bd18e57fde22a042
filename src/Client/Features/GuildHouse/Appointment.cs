using Larkon.Client;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>
/// An appointment: those who retire step to the middle, a light plays over them, and only then is the realm asked. Until it answers, or has had time
/// enough to, the window takes no input.
/// </summary>
sealed class Appointment : WindowCode<Appointment>
{
    const float SecondsToStepForward = 1.4f;
    const float SecondsOfAppointment = 1.6f;
    const float SecondsOfGlory = 1;
    const float SecondsUntilAppointmentLost = 5;

    static void ButtonClicked_5516_BTN_Resolution(PnxButton button) => MsgSystem.OnMsgWithString("NSYS_APPOINT_WARNING", Seats.NamesOfSeated(button));

    [DialogAnswer("NSYS_APPOINT_WARNING")]
    static void Appoint(DialogAnswer answer)
    {
        if (!answer.IsYes || FindControl<PnxButton>(CouncilWindow.Path, "5516_BTN_Resolution") is not { Enabled: true } button)
            return;
        button.Enabled = false;
        RequestGAResolutionUI();
    }

    static void RequestGAResolutionUI()
    {
        UpdateGAResolutionEffect(isStart: true);
        KXTimer.ReserveFunctions(SecondsToStepForward, "StartEffectGAResolution");
    }

    static void UpdateGAResolutionEffect(bool isStart)
    {
        if (FindGUIWindow(CouncilWindow.Path) is not { } window || window.Owner.FirstBelow<ActionGaResolutionMove>() is not { } seats)
            return;
        if (isStart)
        {
            window.Enabled = false;
            // Those who retire are seen, though nobody can change their mind any more.
            window.SetEnableControl<PnxGroup>("5516_GRP_Material", true);
            window.SetEnableControl<PnxAniBox>("5516_BOX_EffectAni1", true);
            seats.StartGroupMove();
        }
        else
        {
            seats.EndGroupMove();
        }
    }

    [DelayedCall("StartEffectGAResolution")]
    static void StartEffectGAResolution()
    {
        if (FindControl<PnxAniBox>(CouncilWindow.Path, "5516_BOX_EffectAni1") is not { } light)
            return;
        Sounds.PlayOnce("Effect/UI2/g_combine");
        light.Visible = true;
        light.StartBoxAni();
        KXTimer.ReserveFunctions(SecondsOfAppointment, "EndEffectGAResolutionOne");
    }

    [DelayedCall("EndEffectGAResolutionOne")]
    static void EndEffectGAResolutionOne()
    {
        if (FindGUIWindow(CouncilWindow.Path) is not { } window)
            return;
        window.GetControlByType<PnxAniBox>("5516_BOX_EffectAni1")?.StopBoxAni();
        RequestCMDUnite(window.GetControl("5516_GRP_SelectCmd")?.VarKeyValue ?? 0, Seats.SeatedIn(window));
        KXTimer.ReserveFunctions(SecondsUntilAppointmentLost, "AppointmentLost");
    }

    static void RequestCMDUnite(long target, long[] retiring) =>
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_CMDUNITE_PAR5, [target, .. retiring]);

    [OnCommand(PCCOMMAND_GC_REQ_CMDUNITE_PAR2)]
    static void OnReceiveCMDUnite(long commander, long _)
    {
        Sounds.PlayOnce("Effect/UI2/g_combine_success");
        EndAppointment();
        if (FindControl<PnxAniBox>(CouncilWindow.Path, "5516_BOX_EffectAni2") is { } glory)
        {
            glory.Visible = true;
            glory.StartBoxAni();
        }
        GainedCards.OpenGainCmd(commander);
    }

    /// <summary>The realm has refused, or its answer is lost.</summary>
    [OnCommand(PCCOMMAND_GC_CMDUNITE_FAILED_PAR0)]
    [DelayedCall("AppointmentLost")]
    static void EndAppointment()
    {
        KXTimer.CancelReserveFunctions("AppointmentLost");
        if (FindGUIWindow(CouncilWindow.Path) is not { } window)
            return;
        window.Enabled = true;
        CouncilWindow.ShowAppointment(window, Seats.RowIn(window));
        KXTimer.ReserveFunctions(SecondsOfGlory, "EndEffectGAResolutionTwo");
    }

    /// <summary>What has not been asked for by then never is, nor for whoever sits there when the hall opens again.</summary>
    static void Closed_5516_WIN_AgitResolution()
    {
        foreach (var step in (string[])["StartEffectGAResolution", "EndEffectGAResolutionOne", "EndEffectGAResolutionTwo", "AppointmentLost"])
            KXTimer.CancelReserveFunctions(step);
    }

    [DelayedCall("EndEffectGAResolutionTwo")]
    static void EndEffectGAResolutionTwo()
    {
        FindControl<PnxAniBox>(CouncilWindow.Path, "5516_BOX_EffectAni2")?.StopBoxAni();
        UpdateGAResolutionEffect(isStart: false);
    }
}
