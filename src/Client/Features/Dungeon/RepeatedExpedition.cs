using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Patrons can let an expedition follow the other, as long as runs and cards are left. It begins when the player has nothing else to do.</summary>
public sealed class RepeatedExpedition : IAccountState
{
    const int Pause = 3; // seconds

    long dungeon;
    int left = Pause;

    public static RepeatedExpedition Instance => Singleton<RepeatedExpedition>.Instance;

    public bool IsOn => dungeon > 0;

    static CSPlayer Player => CSPlayer.Instance;

    public void Begin(long dungeonID) => (dungeon, left) = (dungeonID, Pause);

    public void End() => dungeon = 0;

    [ServesPlayer(PlayerCall.CheckReservations)]
    void Check()
    {
        if (!IsOn)
            return;
        if (Player.GetPlayerData(0, _FIN_PC_DUN_PLAYLEFTCOUNT) < 1 || Player.GetPlayerData(0, _FIN_PC_DUN_LEFTCOUNT) < 1)
            End();
        else if (Player.IsSpecialState)
            left = Pause;
        else if (--left <= 0)
            SetOut();
    }

    void SetOut()
    {
        var title = PlayerPrefsInfo.Instance.DungeonName is { Length: > 0 } own ? own : CSUsersInfo.Instance.GetPlayerName(Player.AID) ?? "";
        CSGameConnector.Instance.RequestMakeChannel_Dun(title, dungeon, 0);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_STARTDUNGEON);
        left = Pause;
    }
}
