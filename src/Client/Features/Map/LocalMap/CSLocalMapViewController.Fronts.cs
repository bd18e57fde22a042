using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The order of the fronts, and which fronts and positions are open to the player.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <summary>The only side front that is followed by another one.</summary>
    const long FrontWithFollower = 3003;

    const long ScenarioFront = 1;

    static PlayerInfoManager Own => CSPlayer.Instance.GetPlayerInfo(0);

    /// <summary>The front that the player has visited last. If the server doesn't tell it, the last one that is open to him.</summary>
    public static long PlayedFront => CSPlayer.Instance.Amount(_FIN_LAST_PLAYSCENARO_NATID) is > 0 and var visited ? visited
        : Tables.Rows("Nation").Where(row => row.Number("NAT_TYPE") == ScenarioFront).Select(row => row.ID).LastOrDefault(front => Own.GetNation(front) != null);

    /// <summary>Whether the player may attack a position.</summary>
    /// <param name="required">The position that has to be won first; 0 for none.</param>
    public static bool IsAttackableTroops(long position, out long required)
    {
        required = Math.Max(0, Position("TPOS_REQ_ATK", position));
        return IsWonOrNone(required);
    }

    /// <summary>Whether the player can visit a front: he knows it, and has won the position that opens it.</summary>
    public static bool IsEnterableNation(long front) =>
        Own.GetNation(front) != null && Front("NAT_REQ_SPAWN_TROOP", front) is > 0 and var gate
        && Own.GetTroopsPos(Front("NAT_REQ_SPAWN", front), gate)?.GetVarValue(_FIN_TROOPS_POS_WIN) > 0;

    /// <summary>Whether there is an enemy to attack on the last front that the player has visited, or a way on from there. Works on all maps.</summary>
    public static bool IsRoadOpen => ShallRepeat && EasierOn(PlayedFront).Any()
        || FrontSign.HasMoved && IsEnterableNation(GetPostNationIDOnScenario(PlayedFront))
        || Own.GetNation(PlayedFront)?.TroopsPositions.Any(one =>
            one.Value.GetVarValue(_FIN_TROOPS_POS_WIN) <= 0 && IsThere(one.Key) && IsAttackableTroops(one.Key, out _)) == true;

    /// <summary>Whether a new player has a reason to repeat battles: he was too weak for the next one, or his castle needs the rewards.</summary>
    static bool ShallRepeat => Defeats.Hurt || (LessonPointers.DoesCastleLackSpoils && FrontSign.WayOn is null);

    /// <summary>The front before this one.</summary>
    public static long GetPreNationIDOnScenario(long front) => Front("NAT_REQ_SPAWN", front);

    /// <summary>The next front on the main road; 0 for none.</summary>
    public static long GetPostNationIDOnScenario(long front) => Tables.Rows("Nation")
        .Where(row => row.Number("NAT_TYPE") == ScenarioFront && row.Number("NAT_REQ_SPAWN") == front
            && (row.Number("NAT_IS_MAIN") == 1 || front == FrontWithFollower))
        .Select(row => row.ID).FirstOrDefault();

    /// <summary>Asks the server to lead to the previous or the next front.</summary>
    public static void ScenarioChangeBtnClicked(bool isLeft) =>
        CSGameConnector.Instance.RequestChangePlayScenario(isLeft ? GetPreNationIDOnScenario(PlayedFront) : GetPostNationIDOnScenario(PlayedFront));

    /// <summary>If the player has won the last visited front, asks the server to lead to one for which he has a mission.</summary>
    public static void FollowWar()
    {
        var asked = MissionTexts.ShownMissions().Select(quest => CSQuestUpdate.FrontOf(CSQuestUpdate.GoalOf(quest))).Where(front => front > 0).ToList();
        if (CSPlayer.Instance.GetPlayerData(PlayedFront, _FIN_NAT_CLEAR) == 1 && !Defeats.Hurt
            && !asked.Contains(PlayedFront) && !CSQuestUpdate.Instance.HasOfferOn(PlayedFront)
            && asked.Find(IsEnterableNation) is > 0 and var front)
            CSGameConnector.Instance.RequestChangePlayScenario(front);
    }

    static bool IsWonOrNone(long position) =>
        position < 1 || Own.GetTroopsPos(Position("TPOS_NAT", position), position)?.GetVarValue(_FIN_TROOPS_POS_WIN) > 0;

    static long Position(string column, long position) => Tables.GetCSVIntData("TroopsPosition", column, position);

    static long Front(string column, long front) => Tables.GetCSVIntData("Nation", column, front);
}
