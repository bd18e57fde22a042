using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Merging: two commanders with the same number of stars are put on cards and become one.</summary>
sealed class Merging : WindowCode<Merging>
{
    const float ShineSeconds = 3.4f;
    const double SecondsForCard = 2.5;
    const long LevelForAllAtOnce = 11;

    const long TwoMakeOne = 3900387;
    const long PerhapsBetter = 5554924;
    const long SurelyBetter = 5554925;
    const long SurelyPeerless = 5554926;
    const long Cancelled = 5554930;

    /// <summary>Whether the animation before the request is running.</summary>
    bool isMergePending;

    /// <summary>Waits for the server's answer about the two commanders.</summary>
    Routine? request;

    /// <summary>The ids of the commanders on the two cards; 0 for none.</summary>
    public long MixLeftCMDID { get => Player.OnMergeCards.Left; set => Player.OnMergeCards = (value, MixRightCMDID); }

    public long MixRightCMDID { get => Player.OnMergeCards.Right; set => Player.OnMergeCards = (MixLeftCMDID, value); }

    public bool IsMerging => IsPairMerging || AutomaticMerging.Instance.IsAutoMixing;

    bool IsPairMerging => isMergePending || request is { IsRunning: true };

    /// <summary>The commander whose grade determines the kind of merge; 0 without any.</summary>
    public long MergingOne => MixLeftCMDID > 0 ? MixLeftCMDID : MixRightCMDID;

    static MixShineEffect? MergeShine => TroopsWindow.Window?.Owner.FirstBelow<MixShineEffect>();

    [OnBuildingMenu("GET_MIX_COMMANDER")]
    static void OpenMerging() => TroopsWindow.Add_5554_WIN_Troops(TroopsWindow.MergeTab);

    /// <summary>Clears the cards when the window closes. A merge that hasn't been requested yet is cancelled, and the player is told.</summary>
    public void ForgetMerging()
    {
        if (isMergePending)
            CSTextBoardManager.Instance.OnTextBoard(Text(Cancelled) ?? "");
        (MixLeftCMDID, MixRightCMDID, isMergePending) = (0, 0, false);
        KXTimer.CancelReserveFunctions("RequestMixCommander");
        AutomaticMerging.Instance.Forget();
    }

    /// <summary>Fills the tab, which must be open.</summary>
    public void FillMergeTab(PnxWindow window)
    {
        var grade = CSCMDBasicInfo.Instance.GetCMDGrade(MergingOne);
        window.SetVisibleControl<PnxGroup>("5554_GRP_CurMixBuffState", MergeRules.FailuresOf(grade) != 0);
        window.SetVisibleControl<PnxGroup>("5554_GRP_CurMixBuff", MergeLuck.IsReady(grade));
        UpdateContentsGroup(window, "5554_GRP_Mix");
        if (window.GetControlByType<PnxLabel>("5554_LBL_OptionDesc") is { } hint)
            hint.Text = Prospects() ?? "";
        Update5554_BTN_Mix();
    }

    /// <summary>The text about the chance for a better commander, and about what is lost.</summary>
    string? Prospects()
    {
        if (Player.GetCommander(MixLeftCMDID) is not { } left || Player.GetCommander(MixRightCMDID) is not { } right
            || left.Grade >= MergeRules.MostStars)
            return Text(TwoMakeOne);
        if (MergeRules.Peerless(Data.Tables, left.OriginCMDID, right.OriginCMDID).Count > 0)
            return Text(SurelyPeerless);
        var chance = MergeLuck.IsReady(left.Grade) ? 100
            : MergeRules.Chance(left.Grade, Player.Amount(_FIN_PC_CMDMIX_PRO), GlobalInfo.Instance.GetVarValue(_FIN_GLOVAR_CMDMIX_GMPRO));
        return chance == 100 ? Text(SurelyBetter) : StringManager.Instance.MakeString(Text(PerhapsBetter), [chance]);
    }

    /// <summary>Updates which controls can be used during a merge. The filter and the order of the list belong to all tabs.</summary>
    public void Update5554_BTN_Mix()
    {
        if (TroopsWindow.Window is not { } window)
            return;
        window.SetEnableControl<PnxButton>("5554_BTN_Mix", MixLeftCMDID > 0 && MixRightCMDID > 0 && !IsMerging);
        window.SetEnableControl<PnxButton>("5554_BTN_MixCancel", (MixLeftCMDID > 0 || MixRightCMDID > 0) && !IsMerging);
        window.SetEnableControl<PnxButton>("5554_BTN_MixGrade", !IsMerging && Player.Level >= LevelForAllAtOnce);
        window.SetEnableControl<PnxDropDownList>("5554_DDL_GeneralFilterList", !AutomaticMerging.Instance.IsAutoMixing);
        window.SetEnableControl<PnxToggle>("5554_TGL_GeneralList", !AutomaticMerging.Instance.IsAutoMixing);
    }

    ControlContent Onxxx_5554_PIC_Card_Img_1() => CommanderPictures.Portrait("CMD_PORTRAIT_FR", Player.GetOriginCMDID(MixLeftCMDID));

    ControlContent Onxxx_5554_PIC_Card_Img_2() => CommanderPictures.Portrait("CMD_PORTRAIT_FR", Player.GetOriginCMDID(MixRightCMDID));

    string Onxxx_5554_LBL_Name_1() => CommanderNames.Onxxx_CmdID_LBL_CmdName(MixLeftCMDID);

    string Onxxx_5554_LBL_Name_2() => CommanderNames.Onxxx_CmdID_LBL_CmdName(MixRightCMDID);

    void Over_5554_PIC_Card_CMD_1(PnxControl card) => CommanderTooltips.OpenEIDCmdInfo(card, MixLeftCMDID);

    void Over_5554_PIC_Card_CMD_2(PnxControl card) => CommanderTooltips.OpenEIDCmdInfo(card, MixRightCMDID);

    void Dropped_5554_PIC_Card_CMD_1() => PutOnCard(TroopsWindow.Carried, isLeft: true);

    void Dropped_5554_PIC_Card_CMD_2() => PutOnCard(TroopsWindow.Carried, isLeft: false);

    void DoubleClicked_5554_PIC_Card_CMD_1() => TakeFromCards(isLeft: true, isRight: false);

    void DoubleClicked_5554_PIC_Card_CMD_2() => TakeFromCards(isLeft: false, isRight: true);

    void ButtonClicked_5554_BTN_MixCancel() => TakeFromCards(isLeft: true, isRight: true);

    void ButtonClicked_5554_BTN_MixSelect() => PutOnFreeCard(TroopsWindow.GetSelectedCommanderInCommanderListT());

    /// <summary>A right click or a double click in the list puts a commander on a card.</summary>
    void DoubleClicked_5554_TXT_General(long commander)
    {
        if (TroopsWindow.Tab == TroopsWindow.MergeTab)
            PutOnFreeCard(commander);
    }

    public void PutOnFreeCard(long commander)
    {
        // During the lesson, the click that selected the commander has already put him on a card.
        if (FirstUseLessons.Instance.IsTutorialCmdMixUI && Player.IsAlreadyAddedOnMix(commander))
            return;
        if (MixLeftCMDID == 0)
            PutOnCard(commander, isLeft: true);
        else if (MixRightCMDID == 0)
            PutOnCard(commander, isLeft: false);
    }

    void PutOnCard(long commander, bool isLeft)
    {
        if (!IsMerging)
            Lay(commander, isLeft);
    }

    public void Lay(long commander, bool isLeft)
    {
        if (IsPairMerging || !AddCMDCardOnMix(commander, isLeft ? MixRightCMDID : MixLeftCMDID, isLeft))
            return;
        (MixLeftCMDID, MixRightCMDID) = isLeft ? (commander, MixRightCMDID) : (MixLeftCMDID, commander);
        MergedCard.Clear();
        MergingChanged();
    }

    public void TakeFromCards(bool isLeft, bool isRight)
    {
        if (IsMerging)
            return;
        (MixLeftCMDID, MixRightCMDID) = (isLeft ? 0 : MixLeftCMDID, isRight ? 0 : MixRightCMDID);
        MergingChanged();
    }

    /// <summary>Updates the window after a card has changed or a merge is over, whichever tab is open.</summary>
    public void MergingChanged()
    {
        if (TroopsWindow.Window is not { } window || TroopsWindow.Tab != TroopsWindow.MergeTab)
        {
            Update5554_BTN_Mix();
            return;
        }
        FillMergeTab(window);
        TroopsWindow.People?.Refresh();
        TroopsLessons.QuestHighLightWindowTglStep(window);
    }

    /// <summary>Whether a commander can be put on a card. If not, a message tells the reason.</summary>
    bool AddCMDCardOnMix(long id, long other, bool isLeft)
    {
        if (Player.MyNation?.GetCommander(id) is not { } commander)
            return false;
        var origin = commander.OriginCMDID;
        if (MergeRules.IsOnLeave(Data.Tables, origin))
        {
            MsgSystem.OnMsg("NSYS_NOMIX_SHADOW");
            return false;
        }
        var refusal = CareerRules.Outsider(Data.Tables, origin) is { } outsider ? outsider
            : commander.IsEquipedItem ? "NSYS_NOITEM_COMMANDER"
            : Player.IsAlreadyAddedOnMix(id) ? "NSYS_ALREADY_ADD"
            : Player.IsTraingingCMD(id) ? "NSYS_FIRST_CANCEL_CMD_TRAINING"
            : Player.IsCMDInAllPos(id) ? "NSYS_FIRST_CANCEL_CMD_FORMATION"
            : MergeRules.Refusal(origin, commander.Grade, CSCMDBasicInfo.Instance.GetCMDGrade(other), isLeft);
        if ((refusal ?? MergeRules.Warning(origin)) is { } message)
            MsgSystem.OnMsg(message);
        return refusal is null;
    }

    void ButtonClicked_5554_BTN_Mix()
    {
        switch (CSCMDBasicInfo.Instance.GetCMDGrade(MixLeftCMDID))
        {
            case < 9 when HasMastery(MixLeftCMDID) || HasMastery(MixRightCMDID):
                MsgSystem.Ask("NSYS_MIX_MASTERY_WARNING", [MixLeftCMDID, MixRightCMDID]);
                break;
            case < 9:
                OnClicked_5554_BTN_MIX();
                break;
            case 10:
                MsgSystem.Ask("NSYS_MIX_TENTH_WARNING", [MixLeftCMDID, MixRightCMDID]);
                break;
            default:
                MsgSystem.Ask("NSYS_MIX_NINTH_WARNING", [MixLeftCMDID, MixRightCMDID]);
                break;
        }
    }

    /// <summary>Whether other commanders have retired for this one. Then the player is asked before the merge.</summary>
    static bool HasMastery(long commander) => Player.GetCommander(commander) is { } found && (found.EnchantLevel > 0 || found.EvolutionStep > 0);

    [DialogAnswer("NSYS_MIX_MASTERY_WARNING")]
    [DialogAnswer("NSYS_MIX_TENTH_WARNING")]
    [DialogAnswer("NSYS_MIX_NINTH_WARNING")]
    void MergeAsked(long left, long right)
    {
        if (Player.OnMergeCards == (left, right))
            OnClicked_5554_BTN_MIX();
    }

    /// <summary>Plays an animation before the request. The cards can't be changed meanwhile.</summary>
    void OnClicked_5554_BTN_MIX()
    {
        if (IsMerging)
            return;
        isMergePending = true;
        Sounds.PlayOnce("Effect/UI2/g_combine");
        MergeShine?.StartShineEffect();
        Update5554_BTN_Mix();
        KXTimer.ReserveFunctions(ShineSeconds, "RequestMixCommander");
    }

    [DelayedCall("RequestMixCommander")]
    void RequestMixCommander()
    {
        isMergePending = false;
        StopShineEffect();
        RequestMixCMD();
    }

    [DelayedCall("StopShineEffect")]
    static void StopShineEffect() => MergeShine?.StopShineEffect();

    [DelayedCall("RequestMixCMD")]
    public void RequestMixCMD()
    {
        if (TroopsWindow.Window is not { } window)
            return;
        if (MixLeftCMDID > 0 && MixRightCMDID > 0)
            request = window.Run(Merge());
        else
            MsgSystem.OnMsg("NSYS_ADDGRADE_COMMANDER");
    }

    /// <summary>Requests the merge. If no result arrives, it was refused. Automatic merging continues with the next pair.</summary>
    IEnumerable<Wait> Merge()
    {
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_MIX_CMD_PAR4, MixRightCMDID, MixLeftCMDID, 0, 0);
        yield return UnderWay.Instance.UntilDone();
        request = null;
        if (AutomaticMerging.Instance.IsAutoMixing)
            (MixLeftCMDID, MixRightCMDID) = (0, 0);
        MergingChanged();
        AutomaticMerging.Instance.RequestNextAutoMixing();
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_RESULT_MIX_CMD_PAR5)]
    void MergeResult(long first, long second, long result, long outcome, long kind)
    {
        Sounds.PlayOnce(outcome switch { 0 => "Effect/UI2/g_combine_tie", -1 => "Effect/UI2/UI_Terrible_02", _ => "Effect/UI2/g_combine_success" });
        var isAwaited = request is { IsRunning: true };
        if (isAwaited)
            request!.Stop();
        if (Player.OnMergeCards == (first, second) || Player.OnMergeCards == (second, first))
            Player.OnMergeCards = default;
        MergingChanged();
        if (TroopsWindow.Window is { } window)
        {
            if (outcome > 0)
                MergeShine?.StartSuccessEffect();
            MergedCard.Show(window, result);
        }
        else
        {
            GainedCards.OpenGainCmd(result);
        }
        // A talk about the merge would cover the card.
        Game.Current.Calls.Book(SecondsForCard, nameof(Deed.MergeCommanders), () => Player.CheckSpecialQuestComplete(Deed.MergeCommanders));
        if (isAwaited)
            AutomaticMerging.Instance.RequestNextAutoMixing();
    }
}
