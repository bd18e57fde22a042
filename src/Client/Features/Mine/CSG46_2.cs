/*
 * Draws one gallery's entrance and handles clicks on it. SetData must come first, because it
 * stores the gallery's ID, which the picture, the cleared state and the click all use. The picture
 * is chosen once, in SetData, but a click checks again whether the gallery is open: it then opens
 * g46_3 for this gallery, or a message tells what is in the way.
 */
using System.Numerics;

namespace Larkon.Client;

/// <summary>The entrance of a gallery. Its animated picture shows whether the gallery is closed, open or cleared.</summary>
public sealed class CSG46_2 : Behaviour
{
    const string Group = "NationGroup";

    const float IconWidth = 110;

    long m_NationGroupID;

    static CSVDataParser Data => CSVDataParser.Instance;

    /// <summary>
    /// CSG46_1 calls this once for each new clone. Every call adds a click handler and can start
    /// another Flicker routine.
    /// </summary>
    public void SetData(long nationGroupID)
    {
        m_NationGroupID = nationGroupID;
        if (UtilHelper.Find<Button>(Owner, "g46_2_0_Icon") is not { } icon)
            return;
        icon.Clicked.Add(OnClickChange);
        if (CSUtilManager.GetFirstNationTIDByNationGID(nationGroupID) is > 0 and var first)
            Owner.LocalPosition = new Vector3(
                Data.GetCSVIntData("Nation", "NAT_BTN_XPOS", first), Data.GetCSVIntData("Nation", "NAT_BTN_YPOS", first), 0);
        SetTroopsImage(icon);
        UtilHelper.Find<Label>(Owner, "g46_2_0_Icon/g46_2_0_0_Name")?.Text = Data.GetKoreanName(Group, "NATG_NAME", nationGroupID) ?? "";
        UtilHelper.Find<Widget>(Owner, "g46_2_0_Icon/g46_2_0_0_Mark")?.IsShown = Data.GetCSVIntData(Group, "NATG_MARK", nationGroupID) != 0;
    }

    public void PointHere() => UtilHelper.Find<Widget>(Owner, "g46_2_0_Icon/g46_2_0_0_Arrow")?.IsShown = true;

    void SetTroopsImage(Button icon)
    {
        if (Data.GetStringData(Group, "NATG_IMG_SPRITE", m_NationGroupID) is not { Length: > 1 } picture)
            return;
        // The order matters: a closed gallery is shown as closed whatever else is true, and the
        // bottom one has no suffix and no cleared picture.
        var state = !CSUtilManager.IsOpenableNationGID(m_NationGroupID) ? "_D_" : m_NationGroupID == MineRules.Bottom ? "" : IsCleared ? "_C_" : "_A_";
        var path = $"SecondBundles/Img/JewelNation/Sprite/{picture}{state}";
        var frames = new List<Texture>();
        // Frames are numbered from 1, as in _A_1 and _A_2, and loading ends at the first missing
        // number.
        while (Game.Current.Assets.Texture($"{path}{frames.Count + 1}") is { } frame)
            frames.Add(frame);
        if (frames.Count == 0)
            return;
        (icon.Size, icon.Texture) = (new Vector2(IconWidth, IconWidth * frames[0].Height / frames[0].Width), frames[0]);
        // At one frame per second more than there are frames, a run takes a little under a second:
        // 5 frames at 6 per second last about 0.83.
        if (icon.Owner.Get<PictureAnimation>() is not { } animation)
            return;
        (animation.Frames, animation.FramesPerSecond) = ([.. frames], frames.Count + 1);
        Run(Flicker(animation));
    }

    /// <summary>
    /// A gallery is cleared once its last troop position has a win recorded for this player.
    /// </summary>
    bool IsCleared => Data.Host.GetPlayerData(ENUMLIST._FIN_TROOPS_POS_WIN, CSUtilManager.GetLastTposIDByNationGID(m_NationGroupID)) > 0;

    void OnClickChange()
    {
        if (!CSUtilManager.IsOpenableNationGID(m_NationGroupID))
            TellWhatIsInTheWay();
        else if (UIPrefabManager.Instance.GetUIManager("g46_3") is null)
            UIPrefabManager.Instance.UIOpen("g46_3", 0, m_NationGroupID);
    }

    void TellWhatIsInTheWay()
    {
        var position = Data.GetCSVIntData(Group, "NATG_REQ_SPAWN_TROOP", m_NationGroupID);
        MsgSystem.OnMsg("SYS_NAT_CLOSE", position, Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position));
    }

    static IEnumerable<Wait> Flicker(PictureAnimation animation)
    {
        // The pause is drawn anew each time, so the entrances don't keep flickering in step.
        while (true)
        {
            animation.Play();
            yield return Wait.Seconds(Game.Current.Random.Next(3, 5));
        }
    }
}
