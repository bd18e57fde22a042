/*
 * Starts the same expedition over and over through a reservation under MULTI_DUNGEON. Begin
 * reserves an instance, Check decides whether to wait or start, and End cancels the reservation;
 * IsOn only asks whether it exists, so no separate flag has to be kept in step.
 */
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Repeats an expedition when the player isn't busy, as long as runs and cards are left. Needs a patron's pass.</summary>
public sealed class RepeatedExpedition(long dungeonID) : ContentsInfo(initDelayCounter: 3)
{
    static CSPlayer Player => CSPlayer.Instance;

    public static bool IsOn => Reservation.Instance.IsReserved(ContentsEnum.MULTI_DUNGEON);

    public static void Begin(long dungeonID) => Reservation.Instance.Reserve(ContentsEnum.MULTI_DUNGEON, new RepeatedExpedition(dungeonID));

    /// <summary>
    /// Besides direct calls, these messages end the repetition, so that it doesn't keep requesting
    /// rooms it can't use.
    /// </summary>
    [OnRaised("NSYS_NOBODY_FIGHTS"), OnRaised("MSYS_CANNOTJOIN_EXPROOM"), OnRaised("NSYS_EXPROOM_BUSY")]
    public static void End() => Reservation.Instance.Cancel(ContentsEnum.MULTI_DUNGEON);

    public override bool Check()
    {
        // Both a run and a card are needed: 3 runs with 0 cards give false.
        if (Player.Amount(_FIN_PC_DUN_PLAYLEFTCOUNT) < 1 || Player.Amount(_FIN_PC_DUN_LEFTCOUNT) < 1)
            return false;
        // A busy player restarts the countdown, so the expedition starts only after an unbroken
        // free spell.
        if (Player.IsSpecialState)
            BeginAnew();
        else if (CountDown())
            StartExpedition();
        return true;
    }

    void StartExpedition()
    {
        var title = PlayerPrefsInfo.Instance.DungeonName is { Length: > 0 } own ? own : CSUsersInfo.Instance.GetPlayerName(Player.AID) ?? "";
        CSGameConnector.Instance.RequestMakeChannel_Dun(CSBanString.Instance.GetFiltedContainingBanChatField(title), dungeonID, 0);
        // Starts the room requested just before, so the order of the two requests matters.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_STARTDUNGEON);
        BeginAnew();
    }
}
