/*
 * Keeps sending the player into cellar battles while a reservation for GUILD_HellGate stands.
 * Begin stores a new instance in Reservation. Check drives the run: in the guild house it lets the
 * countdown pass and then calls GoDown, which starts one battle. A lost floor battle, any of the
 * three messages raised on End, or a search that finds no floor to fight cancels the reservation.
 */
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Attacks one cellar floor after the other until a battle is lost or none is left today. Needs a patron's pass.</summary>
public sealed class RepeatedDescent() : ContentsInfo(initDelayCounter: 3)
{
    static CSPlayer Player => CSPlayer.Instance;

    public static bool IsOn => Reservation.Instance.IsReserved(ContentsEnum.GUILD_HellGate);

    public static void Begin() => Reservation.Instance.Reserve(ContentsEnum.GUILD_HellGate, new RepeatedDescent());

    [OnRaised("GASYS_LEGACY_NOSPIRIT"), OnRaised("NSYS_NOBODY_FIGHTS"), OnRaised("NSYS_COMMANDERS_AWAY")]
    public static void End()
    {
        Reservation.Instance.Cancel(ContentsEnum.GUILD_HellGate);
        GUIManager.Instance.Refresh(CellarWindow.Path);
    }

    /// <summary>Stops after a defeat. Otherwise the same battle would be lost again and again.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7)]
    static void EndWhenLost(BattleWinType win)
    {
        // The floor test comes first because the result command can belong to another kind of
        // battle, whose loss must not end the run.
        if (CellarRules.IsFloor(CSBattleObjectMgr.Instance.VarValue(_FIN_BTL_ID)) && !BattleResults.IsVictory(win))
            End();
    }

    public override bool Check()
    {
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
            BeginAnew();
        else if (Player.PlayerSpecialState != SPECIALSTATE.GuildAgit)
            return false;
        else if (CountDown())
            GoDown();
        return true;
    }

    static void GoDown()
    {
        // No progress is stored: each search starts at floor 0, so a floor is attacked again until
        // its fights are used up.
        for (var floor = 0L; floor < CellarRules.Floors; floor++)
        {
            var position = CellarRules.PositionOf(floor);
            if (!CellarWindow.IsOpen(position) || NextFight.FightsLeft(position) < 1)
                continue;
            CSBattleObjectMgr.GoToWarOnScenario(CellarRules.Nation, position);
            return;
        }
        MsgSystem.OnMsg("TEXTBOX_Cellars_Done");
        End();
    }
}
