using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// The first three battles, against boats, teach how to fight. If a player skips one, or leaves it before his first attack, its lesson comes in a later battle
/// of the campaign, where there is time to read it.
/// </summary>
public sealed class FirstBattles : IAccountState
{
    public const long SecondBoat = 2;

    /// <summary>Saved for each boat: that its lesson is due, and that the player has had it. Nothing is due for a lord who played elsewhere before.</summary>
    const string DueKey = "BoatLeftOut", LessonGivenKey = "BoatMadeUpFor";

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
        var unbeaten = CSSceneController.Instance.IsFirstGame && battle.VarValue(_FIN_BTL_ID) is var boat && !IsBeaten(boat) ? boat : 0;
        if (unbeaten > 0)
            pages.Remember(DueKey + unbeaten);
        var due = battle.GetBattleDetailType() != BattleDetailType.BattleDetailType_Scenario || AutomaticPlay.IsOn ? 0
            : Array.Find(Boats, one => pages.HasSeen(DueKey + one) && !pages.HasSeen(LessonGivenKey + one));
        return Singleton<FirstBattles>.Instance.lesson = due > 0 ? due : unbeaten;
    }

    /// <summary>Called when the player attacks: he has had the lesson of this battle.</summary>
    public static void EndLesson()
    {
        if (Lesson > 0)
            PlayerPrefsInfo.Instance.Remember(LessonGivenKey + Lesson);
    }

    /// <summary>Whether a boat has been beaten. Its lesson isn't shown again then.</summary>
    static bool IsBeaten(long boat) => CSPlayer.Instance.GetPlayerInfo(0)
        .IsClearTroopsPos(CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_NAT", boat), boat);

    /// <summary>Called when the player skips the boats that are not beaten yet.</summary>
    public static void LeaveOut()
    {
        foreach (var boat in Boats.Where(boat => !IsBeaten(boat)))
            PlayerPrefsInfo.Instance.Remember(DueKey + boat);
    }
}
