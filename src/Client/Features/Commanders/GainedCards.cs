using System.Buffers.Binary;
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Shows new commanders on cards. If several come at once, their cards lie face down first and are turned one by one.</summary>
sealed class GainedCards : WindowCode<GainedCards>
{
    const double SecondsBetweenCards = 0.3;
    const double SecondsFaceDown = 2.2;
    const int CardsInRow = 5;
    const string CardOfOne = "GUI/CompulsoryGUI/UtilityUI/5558_WIN_GainCmd";

    /// <summary>The id of the last commander in a group that is arriving; 0 for none. Other windows are disabled until he is shown.</summary>
    long eventLastCMDEID;

    /// <summary>The time in seconds at which the next single card can open.</summary>
    double nextCardAt;

    public bool AreCommandersArriving => eventLastCMDEID != 0;

    /// <summary>Whether the card of a new commander is on the screen. Talks about him wait until it has gone.</summary>
    public static bool IsSomebodyIntroduced => Gui.OpenWindows.Any(window => window.StartsWith(GUIPath(CardOfOne), StringComparison.Ordinal));

    public static void OpenGainCmd(long commander) => OpenCard(CardOfOne, commander)?.Owner.Get<ActionGainGoods>()?.Move(commander);

    static string? CardPath(string template, long commander) => GUIPath(template) + commander;

    static PnxWindow? OpenCard(string template, long commander) =>
        BuildGUI(GUIPath(template)) is { } built ? AddGUIObject(CardPath(template, commander)!, built, _FIN_CMD_ID, commander) : null;

    [OnCommand(PacketCommandID.PCCOMMAND_GC_GAINCMD_BYQUEST_PAR1)]
    static void GainCmdByQuest(long commander) => OpenGainCmd(commander);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_GETCMD_APPOINTMENT_PAR1)]
    static void GainCmdfromAppointment(long commander)
    {
        OpenGainCmd(commander);
        CSChatManager.RequestChat_CommanderPackage(commander, 3900607, 3900542);
    }

    [OnRaised("USERLOG_GAIN_CMD")]
    void GainedCommander(long commander, long kind, long isShown)
    {
        if (isShown < 0)
        {
            PrintTextBoxCmd(commander);
            return;
        }
        var now = Game.Current.Time.Now;
        nextCardAt = Math.Max(now, nextCardAt);
        Game.Current.Calls.Book(nextCardAt - now, nameof(OpenGainCmd), () => OpenGainCmd(commander));
        nextCardAt += SecondsBetweenCards;
    }

    /// <summary>Shows the text "Mirune has joined you", if there is no card.</summary>
    static void PrintTextBoxCmd(long commander) => CSTextBoardManager.Instance.OnTextBoard(Onxxx_5558_LBL_Joined(commander));

    static string Onxxx_5558_LBL_Joined(long commander) => $"{CommanderNames.Onxxx_CmdID_LBL_CmdName(commander)} {Text(3900392)}";

    [Serves("5575_BOX_Card")]
    static ControlContent Onxxx_5558_BOX_Card(long commander) =>
        ControlContent.Picture($"cards/gained-{ItemGrade.FromCommander(Player.GetCommander(commander)?.Grade ?? 0) / 10}");

    [Serves("5575_PIC_Cmd")]
    static ControlContent Onxxx_5558_PIC_Cmd(long commander) => CommanderPictures.CutOut(Player.GetOriginCMDID(commander));

    /// <summary>Called when several commanders have arrived. The packet contains their ids, 8 bytes each.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_CMDLIST_BIN)]
    void CommandersArrived(Packet packet)
    {
        var commanders = new long[packet.Body.Length / sizeof(long)];
        for (var order = 0; order < commanders.Length; order++)
            commanders[order] = BinaryPrimitives.ReadInt64LittleEndian(packet.Body[(order * sizeof(long))..]);
        // The first card opens at once, and its place depends on whether it is also the last one.
        eventLastCMDEID = commanders.LastOrDefault();
        foreach (var (order, commander) in commanders.Index())
            KXTimer.ReserveFunctions(SecondsBetweenCards * order, "UpdateGainEventCmd", ("CMDID", commander), ("ORDER", (long)order));
        if (AreCommandersArriving)
            RestingWindows.Instance.DisableToogleedUI();
    }

    [DelayedCall("UpdateGainEventCmd")]
    void OpenGainEventCmd(long cmdid, long order)
    {
        if (cmdid <= 0 || OpenCard("GUI/Utils/5575_WIN_GainEventCmd", cmdid) is not { } card)
            return;
        if (order == 0 && cmdid == eventLastCMDEID)
            order = CardsInRow / 2;
        // The two rows have room for ten cards. All others lie on one pile beside them.
        var (x, y) = order < 2 * CardsInRow ? (136 * (order % CardsInRow) + 240, order < CardsInRow ? 150 : 340) : (936, 245);
        card.ForceSetPosition(MainScreenController.Instance.GetXLength(x), MainScreenController.Instance.GetYLength(y));
        card.SetVisibleControl<PnxGroup>("5575_GRP_DetailProfile", false);
        // Cards of rare commanders shine before they are turned.
        if (Player.GetCommander(cmdid)?.Grade >= RareFinds.Stars)
            card.Owner.AllBelow<KXPnxBoxFadeColor>().ForEach(light => light.FadeColor());
        KXTimer.ReserveFunctions(SecondsFaceDown, "MovingGainEventCmd", ("CMDID2", cmdid));
    }

    /// <summary>Turns a card. If the player has closed it, it must still count, because it may have been the last one.</summary>
    [DelayedCall("MovingGainEventCmd")]
    void MoveEventCmdCard(long cmdid2)
    {
        if (FindGUIWindow(CardPath("GUI/Utils/5575_WIN_GainEventCmd", cmdid2)) is not { } card || card.Owner.Get<ActionGainGoods>() is not { } flight)
        {
            Reset_EventLastCmdEID(cmdid2);
            return;
        }
        WindowLook.Turn(card.GetControlByType<PnxGroup>("5575_GRP_Card")!, () =>
        {
            card.SetVisibleControl<PnxBox>("5575_BOX_CardBack", false);
            card.SetVisibleControl<PnxGroup>("5575_GRP_DetailProfile", true);
        });
        CSChatManager.RequestChat_CommanderPackage(cmdid2, 3900541, 3900542);
        flight.Move(cmdid2, Reset_EventLastCmdEID);
    }

    void Reset_EventLastCmdEID(long commander)
    {
        if (commander != eventLastCMDEID)
            return;
        eventLastCMDEID = 0;
        RestingWindows.Instance.EnableToogleedUI();
    }
}
