/*
 * Shows the rewards at the end of a dungeon and lets the player turn a card. OpenDungeonResult
 * waits for the battle's result and the celebration, resets the choice, draws the cards and starts
 * CountDown, which enables the exits when the time has run out. A click on a card sends a request;
 * the answer reaches OnCardTurned, which stores it in the dungeon and calls ShowCards to redraw
 * from there. Trials use window 5535 and normal dungeons 5528, so shared code builds control names
 * from the window's first four characters. The fields chosen and hasGivenUp belong to this object,
 * not to the window.
 */
using Larkon.Client;
using static Larkon.Shared.Dun_ReturnType;
using static Larkon.Shared.DUNGEON_TYPE;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DungeonWindows;

namespace ZPGUIManager;

/// <summary>The reward of a dungeon: fixed items and silver for everybody, and five cards. Each player may turn one, and sees what the others get.</summary>
sealed class DungeonCards : WindowCode<DungeonCards>
{
    /// <summary>
    /// One label for each of the two windows. The countdown tries both and skips the one that the
    /// open window lacks.
    /// </summary>
    static readonly string[] TimeLabels = ["5528_LBL_Time", "5535_LBL_Time"];

    /// <summary>
    /// Name is the number of a text, Icon a path below "Img/". The picture of DG_DROP_ITEM isn't
    /// taken from here: GetPICBGPath reads it from the Item table by the item's id.
    /// </summary>
    static readonly Dictionary<Dun_ReturnType, (long Name, string Icon)> Kinds = new()
    {
        [DG_DROP_NONE] = (3900305, "CompulsoryImg/Icon/Icon_64_Bang"), [DG_DROP_FAME] = Counted(_FIN_PC_FAME), [DG_DROP_FOOD] = Counted(_FIN_PC_FOOD),
        [DG_DROP_ORDER] = Counted(_FIN_PC_ORDER), [DG_DROP_SILVER] = Counted(_FIN_PC_SILVER), [DG_DROP_ITEM] = (3900134, ""),
        [DG_DROP_UNIDENTIFY] = (3900306, "CompulsoryImg/UI/PartyPlay_Clear_Item_01"),
    };

    /// <summary>The cards that the player has clicked. A card stays closed if the bag has no room for its item.</summary>
    readonly HashSet<PnxControl> chosen = [];

    /// <summary>
    /// Set by the button for giving up and cleared when the cards open. While it is set, ShowCards
    /// keeps the cards, the refill and the button itself disabled.
    /// </summary>
    bool hasGivenUp;

    static long PresentDungeon => DungeonManager.Instance.GetDefaultDungeonOID();

    static bool IsTrial => DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE_PRIVATE;

    /// <summary>
    /// Trials and normal dungeons have separate counters, for the cards here and for the runs
    /// below.
    /// </summary>
    static long CardsLeft => Player.Amount(IsTrial ? _FIN_PC_PDUN_LEFTCOUNT : _FIN_PC_DUN_LEFTCOUNT);

    static long RunsLeft => Player.Amount(IsTrial ? _FIN_PC_PDUN_PLAYLEFTCOUNT : _FIN_PC_DUN_PLAYLEFTCOUNT);

    /// <summary>Opens the cards once the last battle's result is closed and a record is celebrated. Until then the player can't leave the dungeon.</summary>
    public void OpenDungeonResult(long clearEvent)
    {
        // While something else is on the screen, this books itself again every 0.3 seconds with
        // the same clearEvent. A dungeon without a reward window doesn't wait; it ends at the next
        // check.
        if ((ResultWindow.IsBattleResultOpen || DungeonEnd.Instance.IsCelebrating) && RewardWindow() is not null)
        {
            FindControl<PnxButton>(OperationPath, "5531_BTN_Out")?.Enabled = false;
            Game.Current.Calls.Book(0.3, nameof(OpenDungeonResult), () => OpenDungeonResult(clearEvent));
            return;
        }
        // A window that is already open is left alone, so a second call can't reset the player's
        // choice or start another countdown.
        if (RewardWindow() is not { } path || IsOpened(path) || AddGUIObject(path, clearEvent, DungeonRules.SecondsForCards) is not { } window)
            return;
        // Both must be reset before the cards are drawn: ShowCards reads hasGivenUp, and the
        // highlight passes over the buttons in chosen.
        chosen.Clear();
        hasGivenUp = false;
        ShowCards();
        window.SetEnableControl<PnxButton>("5528_BTN_Confirmation", false);
        window.SetEnableControl<PnxButton>("5535_BTN_End", false);
        if (clearEvent != 0)
            DecorateForEvent(window);
        else
            window.SetHidableControl<PnxBox>("5528_BOX_EvemtEffect", false);
        FindControl<PnxButton>(OperationPath, "5531_BTN_Out")?.Enabled = false;
        window.Run(CountDown(window), nameof(CountDown));
    }

    /// <summary>Gives the cards another back and shows an icon, during the event with more rewards.</summary>
    static void DecorateForEvent(PnxWindow window)
    {
        var back = ImgFactory.LoadImage("Img/cards/back-feast");
        for (var card = 1; card <= DungeonRules.Cards; card++)
        {
            // The button has a background for each of its states, so all four are replaced.
            // Otherwise the usual back would reappear when the card is hovered, pressed or
            // disabled.
            if (window.GetControl($"{window.Name[..4]}_BTN_Return_{card}")?.Style is { } style)
                style.Normal.Background = style.Hover.Background = style.Active.Background = style.Disabled.Background = back;
        }
        window.GetControl("5528_BOX_EvemtEffect")?.Owner.Get<KXPnxBoxFadeColor>()?.FadeColor();
    }

    /// <summary>Counts the seconds for the choice, then enables the way out. Stops during talks, because the player can't choose then.</summary>
    IEnumerable<Wait> CountDown(PnxWindow window)
    {
        HighlightPDunOutBtn();
        // Zero is shown too, so the exits open one wait after it. 75 seconds left are written as
        // "01 : 15".
        for (var left = DungeonRules.SecondsForCards; left >= 0; left--)
        {
            foreach (var name in TimeLabels)
                window.GetControl(name)?.Text = $@"{TimeSpan.FromSeconds(left):mm\ \:\ ss}";
            // Waits at least one second for each step, and goes on waiting second by second while
            // a talk is open, with the label unchanged.
            do
                yield return Wait.Seconds(1);
            while (Player.IsESSOpened);
        }
        window.SetEnableControl<PnxButton>("5528_BTN_Confirmation", true);
        window.SetEnableControl<PnxButton>("5535_BTN_End", true);
        FindControl<PnxButton>(OperationPath, "5531_BTN_Out")?.Enabled = true;
        // Needed again here, because a disabled button isn't highlighted and the exits have only
        // just been enabled.
        HighlightPDunOutBtn();
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_RETURNINFO_DUN_PAR5)]
    void OnCardTurned(Dun_ReturnType type, long troop, long value, int index, long count)
    {
        if (DungeonManager.Instance.GetDefaultDungeon() is not { } dungeon)
            return;
        dungeon.UpdateDunReturnInfo(index, type, troop, value, count);
        // The quest is checked with the message for index 1 alone, so the messages for the other
        // cards of a trial don't repeat it.
        if (IsTrial && index == 1)
            Player.CheckSpecialQuestComplete(Deed.FinishTrial);
        ShowCards();
        HighlightPDunOutBtn();
    }

    /// <summary>
    /// A change of the counter, say from 0 to 1 after a refill, can make closed cards clickable
    /// while the window stays open.
    /// </summary>
    [OnVarChanged(_FIN_PC_DUN_LEFTCOUNT)]
    void UpdateNormalDunReturnUI() => ShowCards();

    /// <summary>
    /// Redraws the window from the dungeon's data, and does nothing without an open window or a
    /// dungeon. It may be called at any time, as a card that already shows its face isn't turned
    /// again.
    /// </summary>
    public void ShowCards()
    {
        if (FindGUIWindow(RewardWindow()) is not { } window || DungeonManager.Instance.GetDefaultDungeon() is not { } dungeon)
            return;
        var number = window.Name[..4];
        for (var card = 1; card <= DungeonRules.Cards; card++)
        {
            // Cards are numbered from 1 in the control names but from 0 in the dungeon's data. A
            // card without data keeps its look.
            if (dungeon.GetDunReturnInfo(card - 1) is { } info)
                ShowCard(window, number, card, info, !hasGivenUp && CardsLeft > 0 && !dungeon.IsAlreadySelect);
        }
        UpdateControlSpecial(RewardWindow(), number + "_LBL_Compensation");
        // A refill is offered while there are fewer cards than runs: with 1 card and 3 runs it is
        // enabled, with 3 and 3 it isn't.
        window.SetEnableControl<PnxButton>(number + "_BTN_RefillCount", CardsLeft < RunsLeft && !hasGivenUp);
        window.SetEnableControl<PnxButton>(number + "_BTN_GiveUp", !hasGivenUp && !dungeon.IsAlreadySelect);
    }

    /// <summary>Updates a card. When it is opened it turns, and its face appears in the middle of the turn.</summary>
    static void ShowCard(PnxWindow window, string number, int card, DunReturnInfo info, bool canChoose)
    {
        if (window.GetControlByType<PnxGroup>($"{number}_GRP_Card_{card}") is not { Breadth: 1 } group
            || group.GetControl($"{number}_BTN_Return_{card}") is not { } back)
            return;
        // Two cases need no turn: the content is still unknown, or the back is already hidden
        // because the card was opened before.
        if (info.type == DG_DROP_UNIDENTIFY || !back.Visible)
        {
            (back.Text, back.Enabled) = (canChoose ? GetRetLableName(info.type) ?? "" : "", canChoose);
            return;
        }
        (back.Text, back.Enabled) = ("", false);
        // The back is disabled before the turn starts, so it can't be clicked during it. The
        // callback then swaps the back for the face.
        WindowLook.Turn(group, () =>
        {
            back.Visible = false;
            ShowFace(group, $"{number}_{{0}}_{card}", info);
        });
    }

    static void ShowFace(PnxGroup card, string name, DunReturnInfo info)
    {
        // Par1 depends on the kind: for DG_DROP_ITEM it is the item's id, for the others an
        // amount. A count is written only for items, and only from 2 upwards.
        var (isThing, isCounted) = (info.type == DG_DROP_ITEM, info is { type: DG_DROP_ITEM, ItemCount: > 1 });
        Find("BOX_Item")?.Image = ImgFactory.LoadImage(GetPICBGPath(info.type, info.Par1));
        Find("BOX_Grade")?.Image = isThing ? ImgFactory.LoadImage("Img/" + ItemSymbolicManager.Instance.GetItemGradeBgPath(info.Par1)) : null;
        Find("LBL_Kind")?.Text = isThing ? "" : GetRetLableName(info.type) ?? "";
        if (Find("LBL_ReturnValue") is { } value)
        {
            value.Text = GetRetLableValName(info.type, info.Par1) ?? "";
            value.Style.Normal.TextColor = isThing ? CSItemBasicInfo.Instance.GetItemColor(info.Par1) : CSColors.GoldColor;
        }
        Find("LBL_ItemCount")?.Text = isCounted ? $"{info.ItemCount}" : "";
        if (Find("LBL_Name") is { } lord)
        {
            lord.IsTextTyped = true;
            // An entry without an account gets an empty line instead of a search for a name.
            NamelessLines.Instance.Add(() => info.AID > 0 ? CSUsersInfo.Instance.GetPlayerName(info.AID) : "", name => lord.Text = name ?? "");
            lord.Style.Normal.TextColor = info.AID == Player.AID ? CSColors.CoralColor : RankRows.ColourOf(info.AID, CSColors.SandyBrownColor);
        }

        // The name still holds a {0} for the part: for card 3 in window 5528 it is "5528_{0}_3",
        // and "BOX_Item" gives "5528_BOX_Item_3".
        PnxControl? Find(string part) => card.GetControl(string.Format(name, part));
    }

    static (long Name, string Icon) Counted(long var) => (GoodsLook.NameOf(var), GoodsLook.PictureOf(var));

    /// <summary>The name of a kind of reward.</summary>
    public static string? GetRetLableName(Dun_ReturnType type) => Text(Kinds.GetValueOrDefault(type).Name);

    static string GetPICBGPath(Dun_ReturnType type, long value) =>
        "Img/" + (type == DG_DROP_ITEM ? Data.GetStringData("Item", "ITEM_ICON", value) : Kinds.GetValueOrDefault(type).Icon);

    static string? GetRetLableValName(Dun_ReturnType type, long value) => type switch
    {
        DG_DROP_NONE or DG_DROP_UNIDENTIFY => "",
        DG_DROP_ITEM => Data.GetKoreanName("Item", "ITEM_NAME", value),
        _ => CSUtils.GetString_Currency(value),
    };

    /// <summary>Turns a card. The last character of the button's name is its number.</summary>
    [Serves("5528_BTN_Return_2..5", "5535_BTN_Return_1..5")]
    void ButtonClicked_5528_BTN_Return_1(PnxButton button)
    {
        // Remembered so that the highlight moves on to another card if this one stays closed.
        // Giving up is disabled at once, without waiting for the answer; a later ShowCards decides
        // anew from the dungeon's data.
        chosen.Add(button);
        Gui.DeHighLightControl(button);
        button.ParentWindow?.SetEnableControl<PnxButton>(button.Name[..4] + "_BTN_GiveUp", false);
        // The server counts from 0, so "5528_BTN_Return_3" sends 2.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_SELECT_RETURN_DUN_PAR1, button.Name[^1] - '1');
    }

    /// <summary>Shows the cards again if the item doesn't fit into the player's bag. He can choose another card, or none.</summary>
    [OnRaised("MSYS_ITEM_FULL")]
    void ChooseAnew() => ShowCards();

    /// <summary>After a victory, shows players below level 41 what to click next: a card, the button that closes the cards, or the way out.</summary>
    public void HighlightPDunOutBtn()
    {
        const int firstLevelWithoutHelp = 41;
        if (RewardWindow() is not { } path || Player.Level >= firstLevelWithoutHelp)
            return;
        // The first enabled, visible card that wasn't clicked comes first, then the window's
        // closing button. The way out is taken when the window isn't open.
        var next = FindOpen(path) is { } cards
            ? cards.GetControlByTypes<PnxButton>().Find(button =>
                button is { Enabled: true, IsShown: true } && button.Name.Contains("_BTN_Return_") && !chosen.Contains(button))
                ?? cards.GetControl("5535_BTN_End") ?? cards.GetControl("5528_BTN_Confirmation")
            : FindControl<PnxButton>(OperationPath, "5531_BTN_Out");
        if (next is { Enabled: true })
            Gui.HighLightControl(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
    }

    [Serves("5528_WIN_CombiResult")]
    void Closed_5535_WIN_PrivateResult() => HighlightPDunOutBtn();

    [Serves("5535_BTN_GiveUp")]
    void ButtonClicked_5528_BTN_GiveUp()
    {
        // Must be set before ShowCards, which disables the cards by it. The highlight can then
        // pass from the cards to the closing button.
        hasGivenUp = true;
        ShowCards();
        HighlightPDunOutBtn();
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_GIVEUP_DUNRETURN_PAR0);
    }

    [Serves("5523_BTN_ChargeCompen", "5524_BTN_RefillCount", "5535_BTN_RefillCount")]
    static string Onxxx_5528_BTN_RefillCount() => GoodsText.DeedForGold(DungeonRules.PriceOfCard, $"{Text(3900648)} +1");

    [Serves("5523_BTN_ChargeCompen", "5524_BTN_RefillCount", "5535_BTN_RefillCount")]
    static string? Tip_5528_BTN_RefillCount(PnxButton button) => DescriptionFromTable(button, Goods.Gold(DungeonRules.PriceOfCard));

    [Serves("5524_BTN_RefillCount")]
    static void ButtonClicked_5528_BTN_RefillCount() => Request_Rechage_DunReturnCount(DUNGEON_TYPE_NORMAL);

    static void ButtonClicked_5535_BTN_RefillCount() => Request_Rechage_DunReturnCount(DUNGEON_TYPE_PRIVATE);

    /// <summary>Buys one more card for today.</summary>
    public static void Request_Rechage_DunReturnCount(DUNGEON_TYPE type) =>
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_RECHARGE_DUNRETURNCOUNT_PAR1, (long)type);

    [Serves("5535_LBL_Compensation")]
    static string Onxxx_5528_LBL_Compensation() => $"{Text(3900648)}: {CardsLeft}";

    /// <summary>
    /// The silver from the table is multiplied by SilverOfGuildParty if CheckBonusSilver holds,
    /// otherwise by 1.
    /// </summary>
    [Serves("5535_LBL_Basic")]
    static string Onxxx_5528_LBL_Basic() =>
        CSUtils.GetString_Currency(Cell("DG_RETURN_SILVER", PresentDungeon)
            * (DungeonManager.Instance.CheckBonusSilver() ? DungeonRules.SilverOfGuildParty : 1));

    [Serves("5535_LBL_StandardItem")]
    static string Onxxx_5528_LBL_StandardItem() => $"{Cell("DG_RETURN_JEWEL", PresentDungeon)}";

    /// <summary>
    /// A fixed text, chosen by the same test that raises the silver.
    /// </summary>
    static string Onxxx_5528_LBL_GuildScore() => DungeonManager.Instance.CheckBonusSilver() ? "100" : "0";

    static string? Onxxx_5528_LBL_GuildEffect() => DungeonManager.Instance.CheckBonusSilver() ? Text(3900864) : "";

    /// <summary>
    /// ItemOf picks the item by the last character of the name: "5528_BOX_AddItem2" shows the
    /// second, "5535_BOX_AddItem" ends in a letter and shows the first. Without an item the box
    /// stays empty.
    /// </summary>
    [Serves("5528_BOX_AddItem2", "5528_BOX_AddItem3", "5535_BOX_AddItem", "5535_BOX_AddItem2")]
    static ControlContent Onxxx_5528_BOX_AddItem(PnxControl box) => ItemOf(box) is ( > 0 and var item, _)
        ? ControlContent.Picture(Data.GetStringData("Item", "ITEM_ICON", item))
        : ControlContent.Nothing;

    [Serves("5528_BOX_AddItemEffect2", "5528_BOX_AddItemEffect3", "5535_BOX_AddItemEffect", "5535_BOX_AddItemEffect2")]
    static ControlContent Onxxx_5528_BOX_AddItemEffect(PnxControl box) => ItemOf(box) is ( > 0 and var item, _)
        ? ControlContent.Picture(ItemSymbolicManager.Instance.CellOf(item))
        : ControlContent.Nothing;

    /// <summary>
    /// Needs both an item and a count above 0. Unlike on the cards, a count of 1 is written too.
    /// </summary>
    [Serves("5528_LBL_AddItemVal2", "5528_LBL_AddItemVal3", "5535_LBL_AddItemVal", "5535_LBL_AddItemVal2")]
    static string Onxxx_5528_LBL_AddItemVal(PnxControl label) => ItemOf(label) is ( > 0, > 0 and var count) ? $"{count}" : "";

    /// <summary>The path of the window with the cards for this dungeon; null if it has none.</summary>
    static string? RewardWindow() => DungeonManager.Instance.GetDefaultDungeonType() switch
    {
        DUNGEON_TYPE_PRIVATE => DungeonPath("5535_WIN_PrivateResult"),
        DUNGEON_TYPE_NORMAL => DungeonPath("5528_WIN_CombiResult"),
        _ => null,
    };

    /// <summary>The item that a control shows, and its count. The third one is only given during the event with more rewards.</summary>
    static (long Item, long Count) ItemOf(PnxControl control) => control.Name[^1] switch
    {
        '3' => RewardTooltip.IsFeast ? (Cell("DGE_RETURN_ITEM_01", PresentDungeon), Cell("DGE_RETURN_ITEM_COUNT_01", PresentDungeon)) : default,
        '2' => (Cell("DG_RETURN_ITEM_02", PresentDungeon), Cell("DG_RETURN_ITEM_COUNT_02", PresentDungeon)),
        _ => (Cell("DG_RETURN_ITEM_01", PresentDungeon), Cell("DG_RETURN_ITEM_COUNT_01", PresentDungeon)),
    };
}
