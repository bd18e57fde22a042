using Larkon.Client;
using static Larkon.Client.CSLocalMapViewController;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.CommanderPictures;

namespace ZPGUIManager;

/// <summary>Shown before a battle of the campaign: the enemy at a position, the rewards, the battles left today, and the ways to fight.</summary>
sealed class GoToWarWindow : WindowCode<GoToWarWindow>
{
    const string Positions = "TroopsPosition";
    const long LastSimpleFront = 129;
    const float Foot = 164;

    /// <summary>The position in the open window, or 0.</summary>
    public static long PositionInView => FindOpen(Path)?.VarKeyValue ?? 0;

    /// <summary>The position that the player has clicked last.</summary>
    public long Wanted { private get; set; }

    static string Path => GUIPath("GUI/CompulsoryGUI/PVPUI/5292_WIN_GoToWarEnemyCorps");

    /// <summary>Called when the server has sent how often a position can be attacked today. The player may have clicked another position meanwhile.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_UPDATE_SCE_CON_COUNT_PAR2)]
    void FightsOfTodayArrived(long front, long position)
    {
        if (position == Wanted && front == PlayedFront && (IsOpened(Path) || !GUIManager.HasTurnedAway))
            OpenAssetUI_5292_WIN_GoToWarEnemyCorps(front, position);
    }

    public static void OpenAssetUI_5292_WIN_GoToWarEnemyCorps(long nationID, long troopsPosID)
    {
        var open = FindOpen(Path);
        if (open != null)
            UpdateContents(open, _FIN_TROOPS_POS_ID, troopsPosID);
        if ((open ?? AddGUIObject(Path, _FIN_TROOPS_POS_ID, troopsPosID)) is not { } window)
            return;
        Player.IsRepeatRaid = false;
        GoingToWar.DeleteQuestDialogPvpUI();
        if (nationID <= LastSimpleFront)
            MapArrows.ClearArrowBtns();
        window.Param.Param = [nationID, troopsPosID];
        var speech = GetString_5292_LBL_CorpsEnemySpeech(troopsPosID, out var canFight);
        window.GetControl("5292_LBL_CorpsEnemySpeech")?.Text = speech;
        ShowFoot(window, !IsInMine);
        if (IsInMine)
            return;
        ShowWaysToFight(window, nationID, troopsPosID, canFight);
        CSLocalMapViewController.Instance.MarkPosition();
        if (canFight)
            PointAtAttack(window, nationID, troopsPosID);
        if ((Data.GetKoreanName(Positions, "TPOS_ADVICE", troopsPosID)?.Length ?? 0) > 1)
            BattleHintWindow.Open_5323_WIN_BattleHint(troopsPosID);
        else
            BattleHintWindow.Delete_5323_WIN_BattleHint();
    }

    /// <summary>Updates the window when the number of battles left today has changed.</summary>
    [OnVarChanged(_FIN_TROOPS_POS_TODAY_LEFT)]
    static void UpdateAssetUI_5292_WIN_GoToWarEnemyCorps(long left, long before, long troopsPosID)
    {
        if (left > 0 && PositionInView == troopsPosID)
            OpenAssetUI_5292_WIN_GoToWarEnemyCorps(Cell("TPOS_NAT", troopsPosID), troopsPosID);
    }

    /// <summary>Asks for the number of battles at the position when a new day has begun.</summary>
    [OnVarChanged(_FIN_GLO_DAYPASSED_TURN)]
    static void AskForFightsOfToday()
    {
        if (PositionInView is > 0 and var position)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_UPDATE_SCE_CON_COUNT_PAR2, Cell("TPOS_NAT", position), position);
    }

    static void Closed_5292_WIN_GoToWarEnemyCorps()
    {
        BattleHintWindow.Delete_5323_WIN_BattleHint();
        CSLocalMapViewController.Instance.MarkPosition();
    }

    static ControlContent Onxxx_5292_PIC_General(long position) => Portrait("CMD_PORTRAIT_FR", GeneralAt(position));

    /// <summary>The general at a position. If he is already in the player's service, another commander stands in for him.</summary>
    public static long GeneralAt(long position)
    {
        var general = Cell("TPOS_GENERAL_CMD", position);
        return StandIns.At(Data.Tables, position, person => Player.MyNation?.UsableCommanders.Any(own => own.CmdFormID == person) == true)
            .GetValueOrDefault(general, general);
    }

    static void Rows_5292_TST_MOS(PnxTextureTable table, long position) => SoldierGrid.Fill(table, position);

    /// <summary>Fills the table of helpers. It has room for the first three only.</summary>
    static void Rows_5292_TST_SubMos(PnxTextureTable table, long position) => SoldierGrid.Fill(table, position, first: 10, count: 3);

    static string Onxxx_5292_LBL_CorpsRewardSilver(long position) =>
        CSUtils.GetString_Currency(Cell("TPOS_DROP_EXP", position) * (100 + MoreExperience) / 100);

    /// <summary>The bonus on the experience of battles, in percent: from the player's buffs, and today's bonus for all players.</summary>
    static long MoreExperience => GlobalInfo.Instance.GetCount(_FIN_GLOVAR_CMDEXP_GMDIR)
        + (Player.MyNation?.PlayerBufs.Keys.Where(buff => Data.GetCSVIntData("PBuff", "PBUFF_VAR1", buff) is _FIN_PC_EXP_PRO or _FIN_PC_CMDEXP_PRO)
            .Sum(buff => Data.GetCSVIntData("PBuff", "PBUFF_VALUE1", buff)) ?? 0);

    static string Onxxx_5292_LBL_CorpsRewardGear(long position) =>
        string.Join(", ", Gifts(position).Select(item => Data.GetKoreanName("Item", "ITEM_NAME", item)));

    static ControlContent Onxxx_5292_BOX_Reward_01(long position) =>
        ItemSymbolicManager.Instance.GetDropItemIconPath(position) is { } icon ? ControlContent.Picture(icon) : ControlContent.Nothing;

    static ControlContent Onxxx_5292_BOX_Reward_01_Back(long position) =>
        ControlContent.ShownIf(ItemSymbolicManager.Instance.GetDropItemIconPath(position) != null);

    static ControlContent Onxxx_5292_BOX_Reward_02_Item(long position) => GiftPicture(position, 0);

    static ControlContent Onxxx_5292_BOX_Reward_02(long position) => GiftFrame(position, 0);

    static ControlContent Onxxx_5292_BOX_Reward_02_Back(long position) => ControlContent.ShownIf(GiftAt(position, 0) > 0);

    static ControlContent Onxxx_5292_BOX_Reward_03_Item(long position) => GiftPicture(position, 1);

    static ControlContent Onxxx_5292_BOX_Reward_03(long position) => GiftFrame(position, 1);

    static ControlContent Onxxx_5292_BOX_Reward_03_Back(long position) => ControlContent.ShownIf(GiftAt(position, 1) > 0);

    static void Over_5292_BOX_Reward_01(PnxBox gear, long position) =>
        Gui.AddTooltip(gear, GUIPath("GUI/ToolTips/5376_TLT_ItemSymbolicDesc"), _FIN_TROOPS_POS_ID, position);

    static void Over_5292_BOX_Reward_02_Item(PnxBox gift, long position) => ItemTooltips.OpenIDItemTooltip(gift, GiftAt(position, 0));

    static void Over_5292_BOX_Reward_03_Item(PnxBox gift, long position) => ItemTooltips.OpenIDItemTooltip(gift, GiftAt(position, 1));

    /// <summary>The best grade of the gear that can be found there.</summary>
    static string Onxxx_5376_LBL_Grade(PnxLabel label, long position)
    {
        var name = ItemSymbolicManager.Instance.GetDropItemID(position, out var grade);
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemGradeColor(grade);
        return $"[{name}]";
    }

    static string Onxxx_5376_LBL_Explanation(long position) =>
        $"{Text(3900351)} {ItemSymbolicManager.Instance.GetDropItemStrDesc(position)}{Text(3900352)}";

    static string Onxxx_5292_LBL_FightsLeft(long position) => $"{FightsLeftAt(position)} / {Cell("TPOS_MAX_BATTLE", position)}";

    /// <summary>The text of the button for the attack. New players don't see the price, since they have more orders than battles.</summary>
    static string? Onxxx_5292_BTN_Corps(PnxButton button, long position) => HudLevels.IsUnlocked("5122_WIN_CoolGoToWar")
        ? DeedForOrders(button, Text(3901002), Cell("TPOS_NEED_ORDER", position))
        : Text(3901002);

    /// <summary>The text of a button, with its price in orders below it.</summary>
    public static string DeedForOrders(PnxButton button, string? deed, long orders) =>
        $"{deed}\n<size={button.Style.FontSize - 7}>{Text(3900821)}: {orders}</size>";

    static string Onxxx_5292_BTN_CorpsInitialization(long position) =>
        GoodsText.DeedForGold(Prices.MoreFights, $"{Text(3900647)} +{Cell("TPOS_RECHARGE_COUNT", position)}");

    static void ButtonClicked_5292_BTN_Corps(PnxButton button)
    {
        Gui.DeHighLightControl(button);
        GoingToWar.Instance.ResetScenarioBoss();
        GoToWarFrom(button);
    }

    static void ButtonClicked_5292_BTN_AutoBattle(long position)
    {
        GoingToWar.Instance.ResetScenarioBoss();
        AutoBattleWindows.Open_5282_WIN_AutoBattleScenario(position);
    }

    static void ButtonClicked_5292_BTN_BossBattle(PnxButton button)
    {
        if (button.ParentWindow!.Param.Param is [long nation, long position])
            GoingToWar.Instance.BeginSeries(nation, position);
    }

    static string? Tip_5292_BTN_CorpsInitialization(PnxButton button) => DescriptionFromTable(button, Goods.Gold(Prices.MoreFights));

    static void ButtonClicked_5292_BTN_CorpsInitialization(long position)
    {
        if (Player.MyMoney < Prices.MoreFights)
            MsgSystem.OnMsg("NSYS_NOMONEY_GOLD");
        else
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_PLUS_CONQUER_COUNT_PAR2, position, PlayedFront);
    }

    static void GoToWarFrom(PnxButton button)
    {
        if (button.ParentWindow!.Param.Param is [long nation, long position])
            GoingToWar.ReqeustGoToWarOnScenario(nation, position);
    }

    /// <summary>What the general says. If the player can't attack, this is the reason.</summary>
    static string GetString_5292_LBL_CorpsEnemySpeech(long position, out bool enableCorps)
    {
        enableCorps = false;
        if (!IsInMine && FightsLeftAt(position) < 1)
            return $"{Text(3900139 + Game.Current.Random.Next(2))}";
        enableCorps = IsAttackableTroops(position, out var required);
        return enableCorps
            ? $"{Data.GetStringData("Commander2", "CMD_DIALOGUE_TXT", GeneralAt(position))}"
            : $"{{C E9995EFF}}{Data.GetKoreanName(Positions, "TPOS_STRING", required)}{{C D9C4A3FF}} {Text(3900136 + Game.Current.Random.Next(2))}";
    }

    static long Cell(string column, long position) => Data.GetCSVIntData(Positions, column, position);

    static long FightsLeftAt(long position) =>
        Math.Max(0, Player.GetPlayerInfo(0).GetTroopsPos(Cell("TPOS_NAT", position), position)?.GetVarValue(_FIN_TROOPS_POS_TODAY_LEFT) ?? 0);

    /// <summary>Particular items that can be won at a position, up to three.</summary>
    static IEnumerable<long> Gifts(long position) =>
        Enumerable.Range(1, 3).Select(number => Cell($"TPOS_DROPITEM_{number}", position)).TakeWhile(item => item > 0);

    /// <summary>The id of the first or second item that can be won at a position, by its index; 0 if there is none. The window has pictures for two.</summary>
    static long GiftAt(long position, int index) =>
        Enumerable.Range(1, 2).Select(number => Cell($"TPOS_DROPITEM_{number}", position)).Where(item => item > 0).ElementAtOrDefault(index);

    static ControlContent GiftPicture(long position, int index) => GiftAt(position, index) is > 0 and var item
        ? ControlContent.Picture(Data.GetStringData("Item", "ITEM_ICON", item))
        : ControlContent.Nothing;

    static ControlContent GiftFrame(long position, int index) => GiftAt(position, index) is > 0 and var item
        ? ControlContent.Picture(ItemSymbolicManager.Instance.CellOf(item))
        : ControlContent.Nothing;

    /// <summary>Hides the lower part in the gem mine, where the player attacks an enemy on the map.</summary>
    static void ShowFoot(PnxWindow window, bool isShown)
    {
        foreach (var part in (string[])["5292_GRP_Corpsubjugation", "5292_BTN_AutoBattle", "5292_BTN_BossBattle", "5292_BTN_Corps", "5292_PIC_Attack"])
            window.SetHidableControl<PnxControl>(part, isShown);
        window.ForceSetSize(window.Rect.Width, window.InitRect.Height - (isShown ? 0 : Foot));
    }

    /// <summary>Shows the buttons for fighting by hand, automatically, or until no battle is left. The last two need a position that was won before.</summary>
    static void ShowWaysToFight(PnxWindow window, long nation, long position, bool canFight)
    {
        var hasMore = nation >= FrontRules.FirstToRepeat && Cell("TPOS_RECHARGE_COUNT", position) > 0;
        var isRepeatable = hasMore && canFight && Player.GetPlayerInfo(0).IsClearTroopsPos(nation, position);
        window.SetEnableControl<PnxButton>("5292_BTN_Corps", canFight);
        window.SetHidableControl<PnxButton>("5292_BTN_CorpsInitialization", hasMore);
        window.SetVisibleControl<PnxDrawTexture>("5292_PIC_Gold", hasMore);
        window.SetEnableControl<PnxButton>("5292_BTN_AutoBattle", isRepeatable && Cell("TPOS_TYPE", position) != FrontRules.Boss);
        window.SetEnableControl<PnxButton>("5292_BTN_BossBattle", isRepeatable);
    }

    /// <summary>On the first fronts, shows new players where to click.</summary>
    static void PointAtAttack(PnxWindow window, long nation, long position)
    {
        var attack = window.GetControl("5292_BTN_Corps");
        if (nation == FrontRules.Ternholm)
            Gui.HighLightControl(attack, CONST_TUTORIAL_TEMPQUESTID_LW);
        else if (nation <= LastSimpleFront && (Defeats.Hurt || !Player.GetPlayerInfo(0).IsClearTroopsPos(nation, position)))
            Gui.HighLightControl(attack);
    }
}
