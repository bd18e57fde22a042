using Larkon.Client;
using static Larkon.Shared.BattleDetailType;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The switch with which the player lets the computer choose the skills of his commanders. In some battles the computer always chooses.</summary>
sealed class AutomaticPlay : WindowCode<AutomaticPlay>
{
    public const string Window = "WIN_TBattleTurnInfo";

    /// <summary>Whether the computer chooses for the player.</summary>
    public static bool IsOn => Switch is { Value: true };

    static PnxToggle? Switch => FindControl<PnxToggle>(BattleScreen.PathOf(Window), "WIN_TGL_Entrust");

    /// <summary>Whether the player has unlocked the switch by winning the position "The Larder".</summary>
    static bool IsKnown => Player.GetPlayerData(FrontRules.Larder, _FIN_TROOPS_POS_WIN) > 0;

    /// <summary>Sets the switch when a battle begins, as the player has left it.</summary>
    public static void Begin()
    {
        if (IsForceEntrust() && Switch is { } entrust)
        {
            entrust.SetValueWithoutEvent(true);
            entrust.Enabled = false;
            return;
        }
        UpdateEntrustUI(Player.Amount(_FIN_PC_OPTION_ENTRUST));
        if (IsKnown || FindGUIWindow(BattleScreen.PathOf(Window)) is not { } turns)
            return;
        turns.SetEnableControl<PnxToggle>("WIN_TGL_Entrust", false);
        if (turns.GetControl("WIN_LBL_Entrust") is { Style: var style })
            style.Normal.TextColor = style.Disabled.TextColor;
    }

    /// <summary>Whether the computer always chooses in this battle.</summary>
    static bool IsForceEntrust()
    {
        var battle = CSBattleObjectMgr.Instance;
        if (battle.IsPVP())
            return IsEntrust_Season() && DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT;
        return battle.GetEnemyNationID() == GlobalVar.CONST_OTHERNATIONID && battle.GetBattleDetailType() switch
        {
            BattleDetailType_Compete or BattleDetailType_CWar or BattleDetailType_FreeWar
                or BattleDetailType_GWar_SummonAI or BattleDetailType_Chaos_Mock => false,
            BattleDetailType_Conquer => IsEntrust_Season(),
            BattleDetailType_ManToMan => !battle.IsManToManRevenge,
            _ => true,
        };
    }

    /// <summary>Whether it is autumn or winter, when the computer always chooses in more kinds of battles.</summary>
    static bool IsEntrust_Season() => GlobalInfo.Instance.GetVarValue(_FIN_SUN) is 3 or 4;

    [OnVarChanged(_FIN_PC_OPTION_ENTRUST)]
    static void UpdateEntrustUI(long option) => Switch?.SetValueWithoutEvent(option > 0);

    static string? Tip_WIN_TGL_Entrust() => Text(IsKnown ? 3942004 : 3942003);

    static void Changed_WIN_TGL_Entrust(PnxToggle toggle) => CSBattleObjectMgr.Instance.RequestChangeEntrust(toggle.Value);
}
