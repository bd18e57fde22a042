using System.Numerics;

namespace Larkon.Client;

/// <summary>Words and numbers that appear above the stage for a moment.</summary>
public sealed partial class CSBattleObjectMgr
{
    const string Pictures = "Img/CompulsoryImg/BattleFx/";

    /// <summary>Seconds for which an announcement is shown.</summary>
    const double AnnouncementSeconds = 1.5;

    /// <summary>Seconds at normal speed for which the result of a blow is shown.</summary>
    const double HitSeconds = 1.25;

    /// <summary>The x of the camera in front of which words fly away from the viewer.</summary>
    const float FlightPlace = -1000;

    /// <summary>Creates a picture in the world, centred on a point.</summary>
    public static SceneObject MakeImgTextEffect(string path, Vector3 position)
    {
        var picture = new SceneObject(path, BattleViewForDesign.Instance.Owner).Add<CS3DImage>();
        picture.Init(path, position);
        return picture.Owner;
    }

    public void ShowDodgeEffect() => ShowWord("MissMsg", 20);

    public void ShowCriticalEffect() => ShowWord("CriticalMsg", 20);

    /// <summary>Shows that a part of the blow was blocked. The words for several parts appear one below the other.</summary>
    /// <param name="amount">The number of the part, from 0.</param>
    [DelayedCall("ShowDefenceBoxEffect")]
    public void ShowDefenceBoxEffect(long amount) => ShowWord("DefenceBoxMsg", 20 - 14 * Math.Min(amount, 2), Math.Max(0.4, HitSeconds - 0.1 - 0.3 * amount));

    /// <summary>Shows that a skill from afar was blocked, and also its effect if it has one.</summary>
    [DelayedCall("BlockSkill")]
    public void ShowBlockedSkillEffect(long skillID)
    {
        Fly("BlockMsg", 0, 49, 200, BattleIconMovingTime, "easeInExpo", AnnouncementSeconds);
        if (Data.GetCSVIntData("Skill_Active", "ASK_REQ_DBUFF", skillID) == 1)
            Fly("BlockMsg_02", 0, 28, 200, BattleIconMovingTime, "easeInExpo", AnnouncementSeconds, 0.2);
    }

    [DelayedCall("ShowDefenceEffect")]
    public void ShowDefenceEffect(long isLeft) => Fly("DefenceMsg", isLeft != 0 ? -48 : 42, 10, 200, BattleIconMovingTime, "easeOutQuart", AnnouncementSeconds);

    [DelayedCall("ShowRevivalSkillEffect")]
    public void ShowRevivalSkillEffect(long targetID)
    {
        var isLeft = IsLeftCommander(targetID);
        BattleViewForDesign.Instance.ShowRevival(isLeft);
        Fly("RevivalMsg", isLeft ? -24 : 25, 1, 140, BattleIconMovingTime, "easeOutQuart", AnnouncementSeconds);
    }

    public void ShowJoinSupportorEffect(KXDirection direction) => Announce(direction == KXDirection.LEFT ? "SupportorBlueMsg" : "SupportorRedMsg");

    public void ShowRevivalEffect(KXDirection direction) => Announce(direction == KXDirection.LEFT ? "RevivalBlueMsg" : "RevivalRedMsg");

    /// <summary>Shows how many soldiers a commander has lost or regained, on his half of the stage.</summary>
    public void ShowArithmeticEffect(long targetID, long amount, bool isDamage)
    {
        const int maxDigits = 6;
        var digits = $"{amount}";
        if (digits.Length > maxDigits)
            return;
        for (var i = 0; i < digits.Length; i++)
            MakeOneAriEffect(i + 1, digits[i], isDamage, BattleViewForDesign.Instance.StandsLeft(targetID));
    }

    static void MakeOneAriEffect(int order, char digit, bool isDamage, bool isLeft)
    {
        const float digitWidth = 15;
        const float belowPortraits = 30;
        var view = CSCameraManager.Instance.GetMainCameraPosition;
        var number = MakeImgTextEffect(Pictures + (isDamage ? "RedNumber_" : "GreenNumber_") + digit,
            new Vector3(view.X + (isLeft ? -110 : 60) + digitWidth * order, 20, view.Z));
        var pace = Instance.BattleAccParameter;
        number.ScaleTo(Size(1.5f), 0.3 * pace, ended: () => number.ScaleTo(Vector3.One, 0.5 * pace));
        Rise(number, belowPortraits, HitSeconds);
    }

    /// <summary>Shows a word in the middle of the view. It grows, shrinks and rises.</summary>
    static void ShowWord(string name, float y, double seconds = HitSeconds)
    {
        var pace = Instance.BattleAccParameter;
        var word = MakeImgTextEffect(UIPathInfo.GetGUIPath(Pictures + name), new Vector3(CSCameraManager.Instance.GetMainCameraPosition.X, y, -1));
        word.ScaleTo(Size(1.2f), 0.3 * pace, "linear", ended: () => word.ScaleTo(Size(0.6f), 0.5 * pace, delay: 0.3 * pace));
        Rise(word, y + 30, seconds);
    }

    static void Rise(SceneObject sign, float y, double seconds)
    {
        const double fadeSeconds = 0.15;
        var pace = Instance.BattleAccParameter;
        sign.MoveTo(sign.LocalPosition with { Y = y }, AnnouncementSeconds * pace, delay: 0.6 * pace);
        sign.Tween(1f, 0f, fadeSeconds * pace, rest => sign.Get<CS3DImage>()!.SetColor(Color.White.WithAlpha(rest)), "linear", (seconds - fadeSeconds) * pace);
        sign.Destroy(seconds * pace);
    }

    void Announce(string name) => Fly(name, 0, 64, 200, 0.8 - BattleIconMovingTime * BattleAccParameter, "easeInExpo", 1.2);

    /// <summary>Shows a word that flies away from the viewer until it has its size.</summary>
    static void Fly(string name, float x, float y, float depth, double seconds, string ease, double seen, double delay = 0)
    {
        var word = MakeImgTextEffect(UIPathInfo.GetGUIPath(Pictures + name), new Vector3(FlightPlace + x, y, 0));
        word.MoveTo(word.LocalPosition with { Z = depth }, seconds, ease, delay);
        word.Destroy(seen);
    }

    static Vector3 Size(float scale) => new(scale, scale, 1);
}
