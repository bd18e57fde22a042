using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// The windows around a battle. The battle itself is played in src/Client/Battle by <see cref="CSBattleObjectMgr"/>. The windows of this folder show it and
/// pass on what the player chooses.
/// </summary>
sealed class BattleScreen : WindowCode<BattleScreen>
{
    const string Aspect = "WIN_BattleAspect";
    const string Clock = "5485_WIN_BattleCount";
    const string LeftSupport = "5173_WIN_LeftSupport";
    const string RightSupport = "5174_WIN_RightSupport";

    /// <summary>The opacity of the clock while nobody has to choose.</summary>
    const float IdleClock = 0.35f;

    static readonly string[] Always =
    [
        "WIN_TBattleField", AutomaticPlay.Window, Clock, "5487_WIN_BattleNumber", "5488_WIN_Left_Disposition", "5489_WIN_Right_Disposition",
        "5479_WIN_ActSequnce",
    ];

    public static string PathOf(string window) => GUIPath("GUI/CompulsoryGUI/BattleUI/" + window);

    /// <summary>Opens or closes the board and the windows around it.</summary>
    public static void SetBattleFieldUI(bool IsOpen)
    {
        if (!IsOpen)
        {
            foreach (var window in (string[])[.. Always, Aspect, LeftSupport, RightSupport])
                DeleteGUIObject(PathOf(window));
            return;
        }
        foreach (var window in Always)
            AddGUIObject(PathOf(window));
        CSBattleObjectMgr.Instance.UpdateBattleNumber(CSBattleObjectMgr.Instance.VarValue(_FIN_BTL_CUR_LEN));
        if (HasSupporters(_FIN_BTL_LEFT_AID))
            AddGUIObject(PathOf(LeftSupport));
        if (HasSupporters(_FIN_BTL_RIGHT_AID))
            AddGUIObject(PathOf(RightSupport));
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
            AddGUIObject(PathOf(Aspect));
    }

    /// <summary>Begins a battle: announces both players, starts the music, and sets speed and automatic play.</summary>
    public static void OnMakeBattleAttackUI()
    {
        BattleSpeed.SetForceBattleSpeedx2();
        AddGUIObject(PathOf("5566_WIN_LeftCmdStart"));
        AddGUIObject(PathOf("5567_WIN_RightCmdStart"));
        AutomaticPlay.Begin();
        CSBattleObjectMgr.Instance.PlayBattleStartBG();
        GuildWarBuffs.UpdateGuildBuff(KXDirection.LEFT);
        GuildWarBuffs.UpdateGuildBuff(KXDirection.RIGHT);
    }

    /// <summary>Shows the seconds that are left to choose a skill; null while nobody has to choose.</summary>
    public static void ShowChoiceTime(long? seconds)
    {
        if (FindGUIWindow(PathOf(Clock)) is not { } window)
            return;
        window.GetControl("5485_LBL_Count")?.Text =
            seconds is { } left ? $"{Text(CSBattleObjectMgr.Instance.PlayerAttackTurn ? 3900566 : 5485901)}: {left}" : "";
        window.GetControl("5485_PIC_Clock")?.Color = seconds is null ? Color.White.WithAlpha(IdleClock) : Color.White;
    }

    /// <summary>Shows new players in words who is winning.</summary>
    public static void Update5485_LBL_Count(long aspe)
    {
        const long experienced = 10, even = 500;
        if (Player.Level <= experienced && FindControl<PnxLabel>(PathOf(Aspect), "780_LBL_Words") is { } label)
        {
            // The other half of the bar contains the number.
            label.Style.Alignment = aspe < even ? Alignment.MiddleRight : Alignment.MiddleLeft;
            label.Text = CSBattleObjectMgr.Instance.IsDecided ? "" : GetStrCurASPE(aspe) ?? "";
        }
    }

    /// <summary>Who has the upper hand, in the words of the player's own side.</summary>
    static string? GetStrCurASPE(long aspe)
    {
        var own = CSBattleObjectMgr.Instance.Battledata.DirectionOnBattle == KXDirection.LEFT ? aspe : 2 * CSBattleObjectMgr.MaxASPE - aspe;
        return Text(own switch { <= 299 => 3900623, < 500 => 3900624, 500 => 3900625, <= 700 => 3900626, _ => 3900627 });
    }

    static string Onxxx_5485_LBL_Count() => "";

    /// <summary>Whether a side has supporters. Lords have them from level 51 on, and enemies of the campaign if the table contains some.</summary>
    static bool HasSupporters(long accountVar)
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
