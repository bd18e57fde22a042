using Larkon.Client;
using static Larkon.Shared.BattleDetailType;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The windows around a battle: when they open and close, and how a battle begins.</summary>
sealed class BattleField : WindowCode<BattleField>
{
    /// <summary>The computer chooses for the player.</summary>
    public static bool IsPlayingByItself => FindControl<PnxToggle>(BattleWindows.Path(BattleWindows.TurnInfo), "WIN_TGL_Entrust") is { Value: true };

    /// <summary>Opens or closes the board with everything around it.</summary>
    public static void SetBattleFieldUI(bool IsOpen)
    {
        if (!IsOpen)
        {
            foreach (var window in BattleWindows.All)
                DeleteGUIObject(BattleWindows.Path(window));
            return;
        }
        foreach (var window in BattleWindows.Always)
            AddGUIObject(BattleWindows.Path(window));
        CSBattleObjectMgr.Instance.UpdateBattleNumber(CSBattleObjectMgr.Instance.VarValue(_FIN_BTL_CUR_LEN));
        if (BattleWindows.HasSupporters(_FIN_BTL_LEFT_AID))
            AddGUIObject(BattleWindows.Path(BattleWindows.LeftSupport));
        if (BattleWindows.HasSupporters(_FIN_BTL_RIGHT_AID))
            AddGUIObject(BattleWindows.Path(BattleWindows.RightSupport));
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
            AddGUIObject(BattleWindows.Path(BattleWindows.Aspect));
    }

    /// <summary>Both lords are announced, the music begins, and whoever has chosen automatic play before has it again.</summary>
    public static void OnMakeBattleAttackUI()
    {
        BattleSpeed.SetForceBattleSpeedx2();
        AddGUIObject(BattleWindows.Path("5566_WIN_LeftCmdStart"));
        AddGUIObject(BattleWindows.Path("5567_WIN_RightCmdStart"));
        if (IsForceEntrust() && FindControl<PnxToggle>(BattleWindows.Path(BattleWindows.TurnInfo), "WIN_TGL_Entrust") is { } entrust)
        {
            entrust.SetValueWithoutEvent(true);
            entrust.Enabled = false;
        }
        else
        {
            UpdateEntrustUI(Player.GetPlayerData(0, _FIN_PC_OPTION_ENTRUST));
            if (!BattleWindows.KnowsAutomaticPlay && FindGUIWindow(BattleWindows.Path(BattleWindows.TurnInfo)) is { } turns)
            {
                turns.SetEnableControl<PnxToggle>("WIN_TGL_Entrust", false);
                if (turns.GetControl("WIN_LBL_Entrust") is { Style: var style })
                    style.Normal.TextColor = style.Disabled.TextColor;
            }
        }
        CSBattleObjectMgr.Instance.PlayBattleStartBG();
        GuildWarBuffs.UpdateGuildBuff(KXDirection.LEFT);
        GuildWarBuffs.UpdateGuildBuff(KXDirection.RIGHT);
    }

    /// <summary>Whether this battle plays by itself, whatever the player wants.</summary>
    public static bool IsForceEntrust()
    {
        var battle = CSBattleObjectMgr.Instance;
        if (battle.IsPVP())
            return IsEntrust_Season() && DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT;
        return battle.GetEnemyNationID() == GlobalVar.CONST_OTHERNATIONID && battle.GetBattleDetailType() switch
        {
            BattleDetailType_Compete or BattleDetailType_CWar or BattleDetailType_FreeWar or BattleDetailType_GWar_SummonAI or BattleDetailType_Chaos_Mock => false,
            BattleDetailType_Conquer => IsEntrust_Season(),
            BattleDetailType_ManToMan => !battle.IsManToManRevenge,
            _ => true,
        };
    }

    /// <summary>In the second half of the year lords leave more to their officers.</summary>
    static bool IsEntrust_Season() => GlobalInfo.Instance.GetVarValue(_FIN_SUN) is 3 or 4;

    /// <summary>Shows whether the computer chooses for the player.</summary>
    [OnVarChanged(_FIN_PC_OPTION_ENTRUST)]
    public static void UpdateEntrustUI(long option) =>
        FindControl<PnxToggle>(BattleWindows.Path(BattleWindows.TurnInfo), "WIN_TGL_Entrust")?.SetValueWithoutEvent(option > 0);

    static string? Tip_WIN_TGL_Entrust() => Text(BattleWindows.KnowsAutomaticPlay ? 3942004 : 3942003);

    static void Changed_WIN_TGL_Entrust(PnxToggle toggle) => CSBattleObjectMgr.Instance.RequestChangeEntrust(toggle.Value);

    [Serves("WIN_LBL_Entrust")]
    static string? Onxxx_WIN_TBattleTurnInfo() => Text(3900183);

    /// <summary>The player hears what is lost before he gives up.</summary>
    static void ButtonClicked_5487_BTN_GiveUp() => BattleWindows.AskToGiveUp();

    /// <summary>The seconds that are left for a choice, or nothing while nobody chooses.</summary>
    public static void ShowChoiceTime(long? seconds)
    {
        if (FindGUIWindow(BattleWindows.Path(BattleWindows.Count)) is not { } window)
            return;
        window.GetControl("5485_LBL_Count")?.Text = seconds is { } left ? $"{Text(CSBattleObjectMgr.Instance.PlayerAttackTurn ? 3900566 : 5485901)}: {left}" : "";
        window.GetControl("5485_PIC_Clock")?.Color = seconds is null ? Color.White.WithAlpha(BattleWindows.IdleClock) : Color.White;
    }

    /// <summary>Tells new lords in words who has the upper hand, while nobody chooses.</summary>
    public static void Update5485_LBL_Count(long aspe)
    {
        const long experienced = 10, even = 500;
        if (Player.GetBuildingLV(GlobalVar.MainBuildingID) <= experienced
            && FindControl<PnxLabel>(BattleWindows.Path(BattleWindows.Aspect), "780_LBL_Words") is { } label)
        {
            // The number rides on the other half of the bar.
            label.Style.Alignment = aspe < even ? Alignment.MiddleRight : Alignment.MiddleLeft;
            label.Text = CSBattleObjectMgr.Instance.IsDecided ? "" : GetStrCurASPE(aspe) ?? "";
        }
    }

    static string? GetStrCurASPE(long aspe) => Text(aspe switch { <= 299 => 3900623, < 500 => 3900624, 500 => 3900625, <= 700 => 3900626, _ => 3900627 });

    static string Onxxx_5485_LBL_Count() => "";
}

file static class BattleWindows
{
    public const string TurnInfo = "WIN_TBattleTurnInfo";
    public const string Count = "5485_WIN_BattleCount";
    public const string Aspect = "WIN_BattleAspect";
    public const string LeftSupport = "5173_WIN_LeftSupport";
    public const string RightSupport = "5174_WIN_RightSupport";
    public const float IdleClock = 0.35f;

    static readonly string[] GivingUp = ["NSYS_GIVEUP_CAMPAIGN", "NSYS_GIVEUP_BATTLE", "NSYS_GIVEUP_CONTEST"];

    public static readonly string[] Always =
    [
        "WIN_TBattleField", TurnInfo, Count, "5487_WIN_BattleNumber", "5488_WIN_Left_Disposition", "5489_WIN_Right_Disposition",
        "5479_WIN_ActSequnce",
    ];

    public static IEnumerable<string> All => [.. Always, Aspect, LeftSupport, RightSupport];

    /// <summary>Commanders choose for themselves once the masters of The Larder have taught it.</summary>
    public static bool KnowsAutomaticPlay => Player.GetPlayerData(FrontRules.Larder, _FIN_TROOPS_POS_WIN) > 0;

    /// <summary>Asks whether a battle is to be given up, and names what that costs in a battle of this kind.</summary>
    public static void AskToGiveUp()
    {
        var battle = CSBattleObjectMgr.Instance;
        var orders = Data.GetCSVIntData("TroopsPosition", "TPOS_NEED_ORDER", battle.VarValue(_FIN_BTL_ID));
        if (battle.IsContest)
            MsgSystem.OnMsg("NSYS_GIVEUP_CONTEST");
        else if (battle.GetBattleDetailType() == BattleDetailType_Scenario && orders > 0)
            MsgSystem.OnMsg("NSYS_GIVEUP_CAMPAIGN", orders);
        else
            MsgSystem.OnMsg("NSYS_GIVEUP_BATTLE");
    }

    /// <summary>The battle is over before the player has answered.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_BATTLE_END_PAR1)]
    static void StopAsking()
    {
        foreach (var question in GivingUp)
            MsgSystem.Instance.DeleteMsgUI(question);
    }

    /// <summary>The player's own side has lost; the server ends the battle.</summary>
    [DialogAnswer("NSYS_GIVEUP_CAMPAIGN"), DialogAnswer("NSYS_GIVEUP_BATTLE"), DialogAnswer("NSYS_GIVEUP_CONTEST")]
    static void GiveUp() => CSGameConnector.Instance.SendSerialPacket(PacketCommandID.PCCOMMAND_CG_GIVEUP_BATTLE_PAR0, []);

    public static string Path(string window) => Convert("GUI/CompulsoryGUI/BattleUI/" + window);

    /// <summary>Lords have supporters from level 51 on, enemies of the campaign where their position says so.</summary>
    public static bool HasSupporters(long accountVar)
    {
        const long firstLevel = 51;
        var battle = CSBattleObjectMgr.Instance;
        var account = battle.VarValue(accountVar);
        return account > 0
            ? CSUsersInfo.Instance.GetPlayerLevel(account) >= firstLevel
            : accountVar == _FIN_BTL_RIGHT_AID && Enumerable.Range(10, 6).Any(place =>
                Data.GetCSVIntData("TroopsPosition", $"TPOS_CORD_{place}", battle.VarValue(_FIN_BTL_ID)) >= 1);
    }
}
