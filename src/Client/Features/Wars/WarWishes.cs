using ZPGUIManager;
using static Larkon.Client.ContentsEnum;

namespace Larkon.Client;

/// <summary>
/// Joins a war automatically when it begins, if the player wants that. Ends everything else that he does, except a battle or carrying goods out of another
/// guild's house.
/// </summary>
abstract class WarWish() : ContentsInfo(initDelayCounter: 1)
{
    protected static CSPlayer Player => CSPlayer.Instance;

    protected abstract bool CanJoin { get; }

    [OnMapBegun]
    static void Reserve()
    {
        Reservation.Instance.Reserve(ContentsEnum.CWar, new CountryWarWish());
        Reservation.Instance.Reserve(ContentsEnum.FreeWar, new FreeWarWish());
    }

    public override bool Check()
    {
        if (!Player.IsCWarFreewarAutoOption || Reservation.Instance.IsReserved(MULTI_DUNGEON) || !CanJoin)
            return true;
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle || GuildManager.Instance is { IsInOtherGuildAgit: true, IsStealResourceAtFlagWar: true })
        {
            BeginAnew();
            return true;
        }
        LeaveEverythingElse();
        if (CountDown())
            Join();
        return true;
    }

    protected abstract void Join();

    static void LeaveEverythingElse()
    {
        if (AutoBattleWindows.Close5284_WIN_AutoBattleSimulation())
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_CANCEL_AUTOBATTLE_PAR0);
        if (Player.PlayerSpecialState == SPECIALSTATE.GuildAgit)
            CSBackGroundViewController.Instance.RequestLeaveGuildAgit(BGMapState.BGMapS_MYCity);
        else if (Player.PlayerSpecialState == SPECIALSTATE.JewelDun)
            DungeonManager.RequestLeaveJewelDun();
    }
}

sealed class CountryWarWish : WarWish
{
    /// <summary>The seconds for which a player who logs in during a war can look around.</summary>
    const long FirstSeconds = 5;

    /// <summary>Whether the player can join the war now. It has priority over the battles in the cellars.</summary>
    protected override bool CanJoin
    {
        get
        {
            if (Player.PlayingSecCount < FirstSeconds || Player.CWaringState != CWaringState.CWaringState_Idle || Player.IsWaitingPVP
                || Player.MyCountryID == GlobalVar.CONST_COUNTRY_Share)
                return false;
            Reservation.Instance.Cancel(GUILD_HellGate);
            return true;
        }
    }

    protected override void Join() => CountryWar.Request_Join_Cwar();
}

sealed class FreeWarWish : WarWish
{
    protected override bool CanJoin => Player is { IsFreewarIng: true, IsWaitingPVP: false }
        && Player.CWaringState is CWaringState.CWaringState_Idle or CWaringState.CWaringState_Default && !Reservation.Instance.IsReserved(GUILD_HellGate);

    protected override void Join() => HallOfFameWindow.RequestJoinFreeWar(isJoining: true);
}
