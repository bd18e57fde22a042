using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The first three battles, against boats, teach how to fight. A player who skips them gets their lessons in later battles.</summary>
public sealed class FirstBattles : IAccountState
{
    public const long SecondBoat = 2;

    const string SkippedKey = "BoatLeftOut", LessonGivenKey = "BoatMadeUpFor";

    static readonly long[] Boats = [GlobalVar.CONST_TUTORIAL_TROOPSID_01, SecondBoat, GlobalVar.CONST_TUTORIAL_TROOPSID_02];

    long lesson;

    /// <summary>The boat whose lesson belongs to the present battle, or 0.</summary>
    public static long Lesson => Singleton<FirstBattles>.Instance.lesson;

    /// <summary>Whether a boat has been beaten. Then the player may skip the opening.</summary>
    public static bool HasWon => Array.Exists(Boats, IsBeaten);

    /// <summary>Called when a battle begins.</summary>
    /// <returns>The boat whose lesson belongs to it, or 0.</returns>
    public static long Begin()
    {
        var (battle, pages) = (CSBattleObjectMgr.Instance, PlayerPrefsInfo.Instance);
        var boat = CSSceneController.Instance.IsFirstGame ? battle.VarValue(_FIN_BTL_ID) is var now && IsBeaten(now) ? 0 : now
            : battle.IsPVP() || AutomaticPlay.IsOn ? 0
            : Array.Find(Boats, left => pages.HasSeen(SkippedKey + left) && !pages.HasSeen(LessonGivenKey + left));
        if (boat > 0 && !CSSceneController.Instance.IsFirstGame)
            pages.Remember(LessonGivenKey + boat);
        return Singleton<FirstBattles>.Instance.lesson = boat;
    }

    /// <summary>Whether a boat has been beaten. Its lesson isn't shown again then.</summary>
    static bool IsBeaten(long boat) => CSPlayer.Instance.GetPlayerInfo(0)
        .IsClearTroopsPos(CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_NAT", boat), boat);

    /// <summary>Called when the player skips the boats that are not beaten yet.</summary>
    public static void LeaveOut()
    {
        foreach (var boat in Boats.Where(boat => !IsBeaten(boat)))
            PlayerPrefsInfo.Instance.Remember(SkippedKey + boat);
    }
}
