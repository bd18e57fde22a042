using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// The three boats before the gate teach how to fight, each something else. Whoever has left them out learns it in the first battles that he
/// fights himself, wherever that is.
/// </summary>
public sealed class FirstBattles : IAccountState
{
    public const long SecondBoat = 2;

    const string LeftOut = "BoatLeftOut", MadeUpFor = "BoatMadeUpFor";

    static readonly long[] Boats = [GlobalVar.CONST_TUTORIAL_TROOPSID_01, SecondBoat, GlobalVar.CONST_TUTORIAL_TROOPSID_02];

    long lesson;

    /// <summary>The boat whose lesson belongs to the battle that goes on, or 0.</summary>
    public static long Lesson => Singleton<FirstBattles>.Instance.lesson;

    /// <summary>Whether the crew of a boat is beaten, perhaps without its lord. Then nobody has to see the opening again.</summary>
    public static bool HasWon => Array.Exists(Boats, IsBeaten);

    /// <summary>A battle begins.</summary>
    /// <returns>The boat whose lesson belongs to it, or 0.</returns>
    public static long Begin()
    {
        var (battle, pages) = (CSBattleObjectMgr.Instance, PlayerPrefsInfo.Instance);
        var boat = CSSceneController.Instance.IsFirstGame ? battle.VarValue(_FIN_BTL_ID) is var now && IsBeaten(now) ? 0 : now
            : battle.IsPVP() || AutomaticPlay.IsOn ? 0
            : Array.Find(Boats, left => pages.HasSeen(LeftOut + left) && !pages.HasSeen(MadeUpFor + left));
        if (boat > 0 && !CSSceneController.Instance.IsFirstGame)
            pages.Remember(MadeUpFor + boat);
        return Singleton<FirstBattles>.Instance.lesson = boat;
    }

    /// <summary>Whoever fights a boat again has learned what it teaches.</summary>
    static bool IsBeaten(long boat) => CSPlayer.Instance.GetPlayerInfo(0)
        .IsClearTroopsPos(CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_NAT", boat), boat);

    /// <summary>The player skips the boats that he hasn't beaten.</summary>
    public static void LeaveOut()
    {
        foreach (var boat in Boats.Where(boat => !IsBeaten(boat)))
            PlayerPrefsInfo.Instance.Remember(LeftOut + boat);
    }
}
