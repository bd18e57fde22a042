using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The way from front to front, and which of them, and of their positions, are open to the player.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <summary>Another side front lies behind this one.</summary>
    const long FrontWithFollower = 3003;

    const long ScenarioFront = 1;

    static PlayerInfoManager Own => CSPlayer.Instance.GetPlayerInfo(0);

    /// <summary>The front that the player looks at.</summary>
    public static long PlayedFront => CSPlayer.Instance.GetPlayerData(0, _FIN_LAST_PLAYSCENARO_NATID);

    /// <summary>Whether the way to a position is free.</summary>
    /// <param name="required">The position that has to be won first, or 0.</param>
    public static bool IsAttackableTroops(long position, out long required)
    {
        required = Math.Max(0, Position("TPOS_REQ_ATK", position));
        return IsWonOrNone(required);
    }

    /// <summary>Whether the player can visit a front: he knows it, and has won what lies before it.</summary>
    public static bool IsEnterableNation(long front) =>
        Own.GetNation(front) != null && Front("NAT_REQ_SPAWN_TROOP", front) is > 0 and var gate
        && Own.GetTroopsPos(Front("NAT_REQ_SPAWN", front), gate)?.GetVarValue(_FIN_TROOPS_POS_WIN) > 0;

    /// <summary>
    /// Whether there is somebody to fight on the front that the player has looked at last, or a way on from there. Told from elsewhere, too.
    /// </summary>
    public static bool IsRoadOpen => ShallRepeat && EasierOn(PlayedFront).Any()
        || FrontSign.HasMoved && IsEnterableNation(GetPostNationIDOnScenario(PlayedFront))
        || Own.GetNation(PlayedFront)?.TroopsPositions.Any(one =>
            one.Value.GetVarValue(_FIN_TROOPS_POS_WIN) <= 0 && IsThere(one.Key) && IsAttackableTroops(one.Key, out _)) == true;

    /// <summary>Whether a young lord has a reason to beat somebody once more: he was too weak for the next one, or the castle waits for spoils.</summary>
    static bool ShallRepeat => Defeats.Hurt || (LessonPointers.DoesCastleLackSpoils && FrontSign.WayOn is null);

    /// <summary>The front before this one.</summary>
    public static long GetPreNationIDOnScenario(long front) => Front("NAT_REQ_SPAWN", front);

    /// <summary>The front behind this one on the main road, or 0.</summary>
    public static long GetPostNationIDOnScenario(long front) => Tables.Rows("Nation")
        .Where(row => row.Number("NAT_TYPE") == ScenarioFront && row.Number("NAT_REQ_SPAWN") == front
            && (row.Number("NAT_IS_MAIN") == 1 || front == FrontWithFollower))
        .Select(row => row.ID).FirstOrDefault();

    /// <summary>Asks to be led to the next front, or to the one before.</summary>
    public static void ScenarioChangeBtnClicked(bool isLeft) =>
        CSGameConnector.Instance.RequestChangePlayScenario(isLeft ? GetPreNationIDOnScenario(PlayedFront) : GetPostNationIDOnScenario(PlayedFront));

    /// <summary>Asks to be led to the front for which there is a mission, when nobody is left to be beaten on the one looked at last.</summary>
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
