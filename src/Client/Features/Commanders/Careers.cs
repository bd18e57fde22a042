/*
 * Runs the four tabs on which a commander takes a career step at the cost of a colleague and
 * material. Drops and double clicks change the commander and the colleague held in the
 * CareerPlaces of the current tab, and Show then removes choices that no longer hold and redraws
 * the groups. The step button asks a question, and its answer sends the request. The server's
 * reply reaches StepTaken, which empties the places and keeps the risen commander in the light for
 * a moment. Most handlers get their tab from StrengthenCmdWindow.CurrentCareer, which can be null.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The four steps of a career. Each needs a colleague, who retires, and four kinds of material. They always succeed.</summary>
sealed class Careers : WindowCode<Careers>
{
    /// <summary>
    /// Used for the animation, for hiding its box and for the reset of Risen, so that all three end
    /// together.
    /// </summary>
    const float SecondsOfLight = 1.6f;
    const int Noble = 3900358, Peerless = 3900775;
    const long NotAddedYet = 5361915;

    /// <summary>What a commander has become with each step. The text follows his name.</summary>
    static readonly long[] StepTexts = [5361921, 5361922, 5361923, 5361924];

    /// <summary>
    /// StepTaken picks an entry by the number of its CareerStep, so the order here has to follow
    /// the values of the enum. StepTexts is read with the same index.
    /// </summary>
    public IReadOnlyList<CareerPlaces> Steps { get; } =
    [
        new(CareerStep.Temper, "Transcend", "", "NSYS_TRANSCEND_WARNING"),
        new(CareerStep.Renew, "Revive", "R", "NSYS_REVIVAL_WARNING"),
        new(CareerStep.Prove, "Awake", "A", "NSYS_AWAKE_WARNING"),
        new(CareerStep.Crown, "Evolution", "EV", "NSYS_EVOLUTION_WARNING"),
    ];

    /// <summary>
    /// Tries to put a commander on one of the two places of a tab. As long as nobody is there to
    /// rise, a commander meant as the colleague is treated as the one who rises.
    /// </summary>
    public static void Place(CareerPlaces career, long id, bool isColleague)
    {
        // The same commander can't fill both places, and dropping him again where he already
        // stands changes nothing.
        if (!Player.IsMyCommander(id) || Player.GetCommander(id) is not { } commander || id == career.Commander || id == career.Colleague)
            return;
        if (isColleague && career.Riser is { } riser)
            PlaceColleague(career, riser, commander);
        else if (CareerRules.Refusal(Data.Tables, career.Step, commander) is { } refusal)
            MsgSystem.OnMsg(refusal);
        else
            (career.Commander, career.Result) = (id, "");
        // Needed after a change of the commander too: Show removes a colleague who served the
        // previous one but doesn't serve the new one.
        Show(career);
    }

    /// <summary>
    /// Takes the colleague if he serves, otherwise explains what is wrong. The wrong person is
    /// reported first, with a message of its own if the step needs a second copy of the riser. For
    /// the right person the reason is his kind in the Temper step and his mastery in the others.
    /// </summary>
    static void PlaceColleague(CareerPlaces career, Commander riser, Commander colleague)
    {
        var needed = CareerRules.Colleague(Data.Tables, career.Step, riser);
        if (career.Serves(colleague.CMDID))
        {
            // If he can't leave, the place keeps what it had.
            if (StrengthenCmdWindow.CanLeave(colleague.CMDID))
                career.Colleague = colleague.CMDID;
        }
        else if (colleague.OriginCMDID != needed && needed == riser.OriginCMDID)
            MsgSystem.OnMsg("NSYS_EVOLUTION_NOTENOUGH_SAME_MATERIAL_CMD");
        else if (colleague.OriginCMDID != needed)
            MsgSystem.OnMsgWithString("NSYS_CAREER_COLLEAGUE", CommanderNames.GetCommanderName(needed));
        else if (career.Step == CareerStep.Temper)
            MsgSystem.OnMsgWithString(
                "NSYS_CAREER_COLLEAGUE",
                $"{CommanderNames.GetCommanderName(needed)}, {Text(CareerRules.KindOfColleague(Data.Tables, riser) == CommanderType.Noble ? Noble : Peerless)}");
        else
            MsgSystem.OnMsg("NSYS_EVOLUTION_NOTENOUGH_STRENGTH_LV2", CareerRules.MasteryOfColleague(Data.Tables, career.Step, riser));
    }

    /// <summary>Fills a tab. Removes commanders who have left or don't meet the conditions any more.</summary>
    public static void Show(CareerPlaces career)
    {
        // Without the window nothing is checked or removed, so the places can hold outdated ids
        // until the next Show.
        if (StrengthenCmdWindow.Window is not { } window)
            return;
        // The commander has to be checked before the colleague, because Serves judges the
        // colleague against the Riser. In the other order a colleague could stay who was accepted
        // for a commander removed a moment later.
        if (career.Riser is not { } riser || CareerRules.Refusal(Data.Tables, career.Step, riser) != null)
            career.Commander = 0;
        if (!career.Serves(career.Colleague))
            career.Colleague = 0;
        UpdateContentsGroup(window, $"5361_GRP_{career.Name}Info");
        // A selected commander comes before the risen one, so a new choice made during the light
        // is shown at once.
        UpdateContentsGroup(window, $"5361_GRP_{career.Name}Cmd", _FIN_CMD_ID, career.Commander > 0 ? career.Commander : career.Risen);
        // A colleague already placed wins over the hint about who is needed. With nobody to rise,
        // both numbers are 0, and the labels for name and status stay empty.
        var (isThere, who) = career switch
        {
            { Colleague: > 0 } => (1, career.Colleague),
            { Riser: { } waiting } => (0, CareerRules.Colleague(Data.Tables, career.Step, waiting)),
            _ => (0, 0),
        };
        UpdateContentsGroup(window, $"5361_GRP_{career.Way}MaterialCmd", isThere, who);
        var things = career.Material.All;
        // The four rows are always filled, so that none keeps an item of the previous commander.
        // With three kinds of material, the fourth row gets the id 0, for which its count and
        // status are empty.
        for (var number = 0; number < 4; number++)
            UpdateContentsGroup(window, $"5361_GRP_{career.Way}Material{number + 1}", 0, number < things.Length ? things[number].Id : 0);
        window.SetVisibleControl<PnxGroup>("5361_GRP_SelectCmdCondition", MasteryOfColleague(career) > 0);
        UpdateContentsGroup(window, "5361_GRP_SelectCmdCondition");
        UpdateContentsGroup(window, "5361_GRP_KindOfCmd");
        // IsReady looks at the colleague, so this has to come after the removals above.
        window.SetEnableControl<PnxButton>($"5361_BTN_{career.Name}Cmd", career.IsReady);
    }

    [Serves("5361_BOX_ReviveCol", "5361_BOX_AwakeCol", "5361_BOX_EvolutionCol")]
    static void Dropped_5361_BOX_TranscendCol()
    {
        if (StrengthenCmdWindow.CurrentCareer is { } career)
            Place(career, StrengthenCmdWindow.CarriedCandidate, isColleague: false);
    }

    [Serves("5361_BOX_RMaterialCmdCol0", "5361_BOX_AMaterialCmdCol0", "5361_BOX_EVMaterialCmdCol0")]
    static void Dropped_5361_BOX_MaterialCmdCol0()
    {
        if (StrengthenCmdWindow.CurrentCareer is { } career)
            Place(career, StrengthenCmdWindow.CarriedCandidate, isColleague: true);
    }

    /// <summary>
    /// Empties the whole tab, not just this place, because the colleague was chosen for this
    /// commander. The text about the last step goes too.
    /// </summary>
    [Serves("5361_BOX_ReviveCol", "5361_BOX_AwakeCol", "5361_BOX_EvolutionCol")]
    static void DoubleClicked_5361_BOX_TranscendCol()
    {
        if (StrengthenCmdWindow.CurrentCareer is not { } career)
            return;
        career.Clear();
        Show(career);
    }

    [Serves("5361_BOX_RMaterialCmdCol0", "5361_BOX_AMaterialCmdCol0", "5361_BOX_EVMaterialCmdCol0")]
    static void DoubleClicked_5361_BOX_MaterialCmdCol0()
    {
        if (StrengthenCmdWindow.CurrentCareer is not { } career)
            return;
        career.Colleague = 0;
        Show(career);
    }

    /// <summary>Asks before the step. The question names the colleague who retires, and the material.</summary>
    [Serves("5361_BTN_ReviveCmd", "5361_BTN_AwakeCmd", "5361_BTN_EvolutionCmd")]
    static void ButtonClicked_5361_BTN_TranscendCmd()
    {
        // IsReady is worked out again here, because the button keeps the state from the last Show,
        // and material or colleague may have gone since then.
        if (StrengthenCmdWindow.CurrentCareer is not { IsReady: true } career)
            return;
        var things = career.Material.All.Select(thing =>
            $"{CSUtils.GetString_Currency(thing.Amount)} {Data.GetKoreanName("Item", "ITEM_NAME", thing.Id)}");
        // The two ids go with the question to the handler of its answer. The request is therefore
        // about the pair named in the question, even if the places change before the player
        // answers.
        MsgSystem.Ask(
            career.Question, [career.Commander, career.Colleague], CommanderNames.Onxxx_CmdID_LBL_CmdName(career.Commander),
            CommanderNames.Onxxx_CmdID_LBL_CmdName(career.Colleague), string.Join(", ", things));
    }

    /// <summary>
    /// This step is sent with Request and answered through OnCommand, while the other three use
    /// SendSerialized and OnSerialized. The sending and the receiving side of a step have to match.
    /// </summary>
    [DialogAnswer("NSYS_TRANSCEND_WARNING")]
    static void RequestTranscend(long commander, long colleague) =>
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_CMDTSD_PAR2, commander, colleague);

    [DialogAnswer("NSYS_REVIVAL_WARNING")]
    static void RequestRevive(long commander, long colleague) => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQ_CMDRV_PAR2, commander, colleague);

    [DialogAnswer("NSYS_AWAKE_WARNING")]
    static void RequestAwake(long commander, long colleague) => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQ_CMDAW_PAR2, commander, colleague);

    [DialogAnswer("NSYS_EVOLUTION_WARNING")]
    static void RequestEvolution(long commander, long colleague) => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQ_CMD_EV_PAR2, commander, colleague);

    [OnCommand(PCCOMMAND_GC_REQ_CMDTSD_PAR2)]
    void OnReceivedTranscend(long commander) => StepTaken(CareerStep.Temper, commander);

    [OnSerialized(PCCOMMAND_GC_REQ_CMDRV_PAR2)]
    void OnReceivedRevive(long commander) => StepTaken(CareerStep.Renew, commander);

    [OnSerialized(PCCOMMAND_GC_REQ_CMDAW_PAR2)]
    void OnReceivedAwake(long commander) => StepTaken(CareerStep.Prove, commander);

    [OnSerialized(PCCOMMAND_GC_REQ_CMD_EV_PAR2)]
    void OnReceivedEvolution(long commander) => StepTaken(CareerStep.Crown, commander);

    /// <summary>Shows what has changed since the request, because the server has refused the step. It has also sent a message with the reason.</summary>
    [OnCommand(PCCOMMAND_GC_CMDTSD_FAILED_PAR0)]
    [OnSerialized(PCCOMMAND_GC_CMDRV_FAILED_PAR0)]
    [OnSerialized(PCCOMMAND_GC_CMDAW_FAILED_PAR0)]
    [OnSerialized(PCCOMMAND_GC_CMD_EV_FAILED_PAR0)]
    static void StepRefused() => StrengthenCmdWindow.RefreshStrengthenCmd();

    void StepTaken(CareerStep step, long commander)
    {
        var career = Steps[(int)step];
        // An empty place is accepted, because Show may already have removed the commander before
        // this reply came.
        if (career.Commander > 0 && career.Commander != commander)
            return; // the player has selected another commander meanwhile
        // Done before the window is checked, so that the pair is also gone if the player has
        // closed the window or opened another tab.
        career.Clear();
        if (StrengthenCmdWindow.Window is not { } window || StrengthenCmdWindow.CurrentCareer != career)
            return;
        // Risen and Result have to be set after Clear, which would wipe them, and before Show,
        // which displays them.
        Sounds.PlayOnce("Effect/UI2/e_upgrade_success");
        (career.Risen, career.Result) = (commander, $"{CommanderNames.Onxxx_CmdID_LBL_CmdName(commander)} {Text(StepTexts[(int)step])}");
        Show(career);
        // Started before the search for the light's box, so that Risen is reset even if no such
        // box is found.
        window.Run(LeaveLight());
        if (window.GetControlByType<PnxAniBox>($"5361_BOX_{career.Name}Light") is not { } light)
            return;
        light.Visible = true;
        light.StartBoxAni();
        light.DelayStopBoxAni(SecondsOfLight);
        light.SetDelayHidable(false, SecondsOfLight);

        IEnumerable<Wait> LeaveLight()
        {
            yield return Wait.Seconds(SecondsOfLight);
            career.Risen = 0;
            // Risen is reset in any case, but Show works only for the open tab, as it also sets
            // groups that the tabs share.
            if (StrengthenCmdWindow.CurrentCareer == career)
                Show(career);
        }
    }

    [DialogAnswer("NSYS_REINFORCE_TRANSCEND")]
    static void ShowTempering(long pupil)
    {
        // The tab has to be opened before CurrentCareer is read, or the pupil would be placed on
        // whichever tab was open.
        Gui.OpenTab(StrengthenCmdWindow.Window, "5361_TAB_Transcend");
        if (StrengthenCmdWindow.CurrentCareer is { } career)
            Place(career, pupil, isColleague: false);
    }

    [Serves("5361_LBL_ReviveDone", "5361_LBL_AwakeDone", "5361_LBL_EvolutionDone")]
    static string Onxxx_5361_LBL_TranscendDone() => StrengthenCmdWindow.CurrentCareer?.Result ?? "";

    [Serves("5361_LBL_ReviveEmpty", "5361_LBL_AwakeEmpty", "5361_LBL_EvolutionEmpty")]
    static string? Onxxx_5361_LBL_TranscendEmpty(long commander) => commander > 0 ? "" : Text(3900639);

    // The colleague's place has the var 1 and his id as its key, or the var 0 and the row id of the commander who is needed.

    static long RowOfColleague(long isThere, long who) => isThere == 1 ? Player.GetOriginCMDID(who) : who;

    [Serves("5361_BOX_RMaterial0", "5361_BOX_AMaterial0", "5361_BOX_EVMaterial0")]
    static ControlContent Onxxx_5361_BOX_Material0(long isThere, long who) =>
        CommanderPictures.Portrait("CMD_PORTRAIT_MR", RowOfColleague(isThere, who));

    /// <summary>Shows the colleague, or the commander who is needed.</summary>
    [Serves("5361_BOX_RMaterialCmdCol0", "5361_BOX_AMaterialCmdCol0", "5361_BOX_EVMaterialCmdCol0")]
    static void Over_5361_BOX_MaterialCmdCol0(PnxControl place, long isThere, long who)
    {
        if (isThere == 1)
            CommanderTooltips.OpenEIDCmdInfo(place, who);
        else
            CommanderTooltips.OpenIDCmdInfo(place, who);
    }

    /// <summary>
    /// The veil has its Focused background only while a colleague is needed and missing. A filled
    /// place and one without a hint both get the Active one.
    /// </summary>
    [Serves("5361_BOX_RMaterialOver0", "5361_BOX_AMaterialOver0", "5361_BOX_EVMaterialOver0")]
    static void Onxxx_5361_BOX_MaterialOver0(PnxBox veil, long isThere, long who) =>
        veil.Style.Normal.Background = (isThere == 0 && who > 0 ? veil.Style.Focused : veil.Style.Active).Background;

    /// <summary>
    /// A commander who is only needed has no picture here. For a placed one, an evolution step
    /// above 0 takes precedence over his mastery.
    /// </summary>
    [Serves("5361_BOX_RMaterialEnchant0", "5361_BOX_AMaterialEnchant0", "5361_BOX_EVMaterialEnchant0")]
    static ControlContent Onxxx_5361_BOX_MaterialEnchant0(long isThere, long who) =>
        isThere == 0 ? ControlContent.Picture(ControlContent.NoPicture)
        : Player.GetCommander(who)?.EvolutionStep > 0 ? CommanderPictures.Onxxx_CmdID_BOX_CmdReviveAllImg(who)
        : CommanderPictures.Onxxx_CmdID_BOX_CmdMasteryImg(who);

    [Serves("5361_LBL_RMaterialName0", "5361_LBL_AMaterialName0", "5361_LBL_EVMaterialName0")]
    static string Onxxx_5361_LBL_MaterialName0(long isThere, long who) =>
        RowOfColleague(isThere, who) is > 0 and var row ? CommanderNames.GetCommanderName(row) : "";

    [Serves("5361_LBL_RMaterialStatus0", "5361_LBL_AMaterialStatus0", "5361_LBL_EVMaterialStatus0")]
    static string? Onxxx_5361_LBL_MaterialStatus0(PnxLabel label, long isThere, long who)
    {
        if (who < 1 || StrengthenCmdWindow.CurrentCareer is not { } career)
            return "";
        // The riser is left out, because the step may need a second copy of him. If he is the only
        // one, the text is 3900367, not the one for an unsuitable colleague.
        var colleagues = Player.MyNation!.UsableCommanders.Where(one => one.CMDID != career.Commander).ToList();
        var (style, text) = isThere == 1 ? (label.Style.Active, 3900871)
            : colleagues.Exists(one => career.Serves(one.CMDID)) ? (label.Style.Hover, NotAddedYet)
            : (label.Style.Focused, colleagues.Exists(one => one.CmdFormID == CommanderRules.PersonOf(Data.Tables, who)) ? Seats.NotSuitable : 3900367);
        label.Style.Normal.TextColor = style.TextColor;
        return Text(text);
    }

    static string Onxxx_5361_LBL_MosTile2_Sub() =>
        StrengthenCmdWindow.CurrentCareer is { } career ? $"{MasteryOfColleague(career)}{Text(3941021)}" : "";

    /// <summary>
    /// The method's own name covers row 1 of the first tab, so its list starts at 2.
    /// </summary>
    [Serves("5361_LBL_RMaterialItem1..4", "5361_LBL_AMaterialItem1..4", "5361_LBL_EVMaterialItem1..4", "5361_LBL_MaterialItem2..4")]
    static string Onxxx_5361_LBL_MaterialItem1(PnxLabel label, long item) => ItemValues.Onxxx_ItemID_LBL_ItemName(label, item);

    [Serves("5361_BOX_MaterialOver2..4", "5361_BOX_RMaterialOver1..4", "5361_BOX_AMaterialOver1..4", "5361_BOX_EVMaterialOver1..4")]
    static void Over_5361_BOX_MaterialOver1(PnxBox row, long kind) => ItemTooltips.OpenIDItemTooltip(row, kind);

    /// <summary>How many pieces the player has, and how many are needed.</summary>
    [Serves("5361_LBL_RMaterialCount1..4", "5361_LBL_AMaterialCount1..4", "5361_LBL_EVMaterialCount1..4", "5361_LBL_MaterialCount2..4")]
    static string Onxxx_5361_LBL_MaterialCount1(long item) =>
        item < 1 ? "" : $"{CSUtils.GetString_Currency(Player.CountOf(item))}/{CSUtils.GetString_Currency(Needed(item))}";

    /// <summary>Highlights a material if the player has too little of it.</summary>
    [Serves("5361_BOX_MaterialOver2..4", "5361_BOX_RMaterialOver1..4", "5361_BOX_AMaterialOver1..4", "5361_BOX_EVMaterialOver1..4")]
    static void Onxxx_5361_BOX_MaterialOver1(PnxBox row, long item) =>
        row.Style.Normal.Background = (Player.CountOf(item) < Needed(item) ? row.Style.Focused : row.Style.Active).Background;

    [Serves("5361_LBL_MaterialStatus2..4", "5361_LBL_RMaterialStatus1..4", "5361_LBL_AMaterialStatus1..4", "5361_LBL_EVMaterialStatus1..4")]
    static string? Onxxx_5361_LBL_MaterialStatus1(PnxLabel label, long item)
    {
        // With 30 needed, 12 pieces give the Focused color and the text 3900367, while exactly 30
        // are enough.
        var isEnough = Player.CountOf(item) >= Needed(item);
        label.Style.Normal.TextColor = (isEnough ? label.Style.Active : label.Style.Focused).TextColor;
        return item < 1 ? "" : Text(isEnough ? 3900871 : 3900367);
    }

    /// <summary>The mastery that the colleague needs; 0 for none.</summary>
    static long MasteryOfColleague(CareerPlaces career) =>
        career.Riser is { } riser ? CareerRules.MasteryOfColleague(Data.Tables, career.Step, riser) : 0;

    /// <summary>
    /// Without a current career the result is 0, so a count of 0 is then enough.
    /// </summary>
    static long Needed(long item) => StrengthenCmdWindow.CurrentCareer?.Material.All.FirstOrDefault(thing => thing.Id == item).Amount ?? 0;
}
