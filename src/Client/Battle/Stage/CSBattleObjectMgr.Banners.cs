using System.Numerics;

namespace Larkon.Client;

/// <summary>The few words and numbers that pass over the stage.</summary>
public sealed partial class CSBattleObjectMgr
{
    const string Pictures = "Img/CompulsoryImg/BattleFx/";

    /// <summary>How long an announcement is seen.</summary>
    const double Seen = 1.5;

    /// <summary>How long a blow is told, at normal speed: until it ends.</summary>
    const double Told = 1.25;

    /// <summary>The place of the camera before which words fly away from the viewer.</summary>
    const float FlightPlace = -1000;

    /// <summary>Puts a picture into the world, around a point.</summary>
    public static SceneObject MakeImgTextEffect(string path, Vector3 position)
    {
        var picture = new SceneObject(path, BattleViewForDesign.Instance.Owner).Add<CS3DImage>();
        picture.Init(path, position);
        return picture.Owner;
    }

    public void ShowDodgeEffect() => ShowWord("MissMsg", 20);

    public void ShowCriticalEffect() => ShowWord("CriticalMsg", 20);

    /// <summary>Parts of the blow were caught: their words come one after the other, each below the last.</summary>
    /// <param name="amount">Which of them it is, from 0 on.</param>
    [DelayedCall("ShowDefenceBoxEffect")]
    public void ShowDefenceBoxEffect(long amount) => ShowWord("DefenceBoxMsg", 20 - 14 * Math.Min(amount, 2), Math.Max(0.4, Told - 0.1 - 0.3 * amount));

    /// <summary>A skill from afar is barred, and perhaps its effect too.</summary>
    [DelayedCall("BlockSkill")]
    public void ShowBlockedSkillEffect(long skillID)
    {
        Fly("BlockMsg", 0, 49, 200, BattleIconMovingTime, "easeInExpo", Seen);
        if (Data.GetCSVIntData("Skill_Active", "ASK_REQ_DBUFF", skillID) == 1)
            Fly("BlockMsg_02", 0, 28, 200, BattleIconMovingTime, "easeInExpo", Seen, 0.2);
    }

    [DelayedCall("ShowDefenceEffect")]
    public void ShowDefenceEffect(long isLeft) => Fly("DefenceMsg", isLeft != 0 ? -48 : 42, 10, 200, BattleIconMovingTime, "easeOutQuart", Seen);

    [DelayedCall("ShowRevivalSkillEffect")]
    public void ShowRevivalSkillEffect(long targetID)
    {
        var isLeft = IsLeftCommander(targetID);
        BattleViewForDesign.Instance.ShowRevival(isLeft);
        Fly("RevivalMsg", isLeft ? -24 : 25, 1, 140, BattleIconMovingTime, "easeOutQuart", Seen);
    }

    public void ShowJoinSupportorEffect(KXDirection direction) => Announce(direction == KXDirection.LEFT ? "SupportorBlueMsg" : "SupportorRedMsg");

    public void ShowRevivalEffect(KXDirection direction) => Announce(direction == KXDirection.LEFT ? "RevivalBlueMsg" : "RevivalRedMsg");

    /// <summary>Shows what a commander has lost or won, on the half of the stage on which he stands.</summary>
    public void ShowArithmeticEffect(long targetID, long amount, bool isDamage)
    {
        const int most = 6;
        var digits = $"{amount}";
        if (digits.Length > most)
            return;
        for (var i = 0; i < digits.Length; i++)
            MakeOneAriEffect(i + 1, digits[i], isDamage, BattleViewForDesign.Instance.StandsLeft(targetID));
    }

    static void MakeOneAriEffect(int order, char digit, bool isDamage, bool isLeft)
    {
        const float wide = 15;
        const float belowPortraits = 30;
        var view = CSCameraManager.Instance.GetMainCameraPosition;
        var number = MakeImgTextEffect(Pictures + (isDamage ? "RedNumber_" : "GreenNumber_") + digit,
            new Vector3(view.X + (isLeft ? -110 : 60) + wide * order, 20, view.Z));
        var pace = Instance.BattleAccParameter;
        number.ScaleTo(Size(1.5f), 0.3 * pace, ended: () => number.ScaleTo(Vector3.One, 0.5 * pace));
        Rise(number, belowPortraits, Told);
    }

    /// <summary>A word in the middle of the view: it swells, shrinks and rises.</summary>
    static void ShowWord(string name, float y, double seconds = Told)
    {
        var pace = Instance.BattleAccParameter;
        var word = MakeImgTextEffect(UIPathInfo.GetGUIPath(Pictures + name), new Vector3(CSCameraManager.Instance.GetMainCameraPosition.X, y, -1));
        word.ScaleTo(Size(1.2f), 0.3 * pace, "linear", ended: () => word.ScaleTo(Size(0.6f), 0.5 * pace, delay: 0.3 * pace));
        Rise(word, y + 30, seconds);
    }

    static void Rise(SceneObject sign, float y, double seconds)
    {
        const double fades = 0.15;
        var pace = Instance.BattleAccParameter;
        sign.MoveTo(sign.LocalPosition with { Y = y }, Seen * pace, delay: 0.6 * pace);
        sign.Tween(1f, 0f, fades * pace, rest => sign.Get<CS3DImage>()!.SetColor(Color.White.WithAlpha(rest)), "linear", (seconds - fades) * pace);
        sign.Destroy(seconds * pace);
    }

    void Announce(string name) => Fly(name, 0, 64, 200, 0.8 - BattleIconMovingTime * BattleAccParameter, "easeInExpo", 1.2);

    /// <summary>A word that flies away from the viewer until it has its size.</summary>
    static void Fly(string name, float x, float y, float depth, double seconds, string ease, double seen, double delay = 0)
    {
        var word = MakeImgTextEffect(UIPathInfo.GetGUIPath(Pictures + name), new Vector3(FlightPlace + x, y, 0));
        word.MoveTo(word.LocalPosition with { Z = depth }, seconds, ease, delay);
        word.Destroy(seen);
    }

    static Vector3 Size(float scale) => new(scale, scale, 1);
}
