using System.Numerics;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Whom the raid bell of a guild's house has called: a whole crowd, which is the larger the stronger it is.</summary>
public sealed partial class CSLocalMapViewController
{
    const float LeastSize = 20, MostSize = 70;

    const long CouncilHall = (long)GUILD_AGITBLDG.GUILDAGIT_UNITE_BLDG + 1;

    /// <summary>The pictures show a crowd of level 40.</summary>
    const float DrawnSize = 59;

    /// <summary>Who stands around the leader, in points of the picture. The others cover buildings that somebody may want to enter.</summary>
    static readonly Vector2 Core = new(630, 270);

    /// <summary>It would be written across everybody who stands before the council hall.</summary>
    static SceneObject? NameBehindCrowd =>
        Find(CSVDataParser.Instance.GetStringData("GaBldgList", "GA_BLD_SPR_1", CouncilHall), CouncilHall)?.Owner.Child("Name");

    public static bool IsCalledByBell(DunTroopsObject troop) =>
        Tables.GetCSVIntData("Nation", "NAT_INDEX", troop.GetVarValue(_FIN_TROOPOBJ_NID)) == RaidRules.CalledByBell;

    /// <summary>There is room for neither a name nor a ring.</summary>
    static void ShowCrowd(CSObjectSprite shown, DunTroopsObject troop)
    {
        shown.Owner.LocalScale = new Vector3(Math.Min(LeastSize + troop.GetVarValue(_FIN_TROOPOBJ_KILLTROOPS) - 1, MostSize) / DrawnSize);
        var touch = shown.Owner.Get<BoxCollider>()!;
        (touch.Centre, touch.Size, touch.IsOn) = (Vector2.Zero, Core * shown.Sprite!.Unit, !troop.IsClear);
        if (troop.IsClear)
            shown.Sprite.Color = default;
        else
            NameBehindCrowd?.ActiveSelf = false;
    }

    /// <summary>Whether a troop stands beside a crowd, and where it would: at the edge on its own side, unless there is a wall.</summary>
    static bool IsBesideCrowd(CSObjectSprite crowd, CSObjectSprite troop, out Vector3 edge)
    {
        const float apart = 3, nearly = 1.1f;
        var (middle, here) = (crowd.Owner.WorldPosition, troop.Owner.WorldPosition);
        var half = Core / 2 * crowd.Sprite!.Unit * crowd.Owner.LocalScale.X + new Vector2(apart);
        var way = here == middle ? -Vector2.UnitX : new Vector2(here.X - middle.X, here.Y - middle.Y) / half;
        edge = middle + new Vector3(way / way.Length() * half, 0);
        return way.Length() is > 1 / nearly and < nearly || mCam.IsLineCollistionDetection(edge, edge);
    }

    /// <summary>They have been beaten, and go home.</summary>
    public static void FadeAway(CSObjectSprite? shown)
    {
        if (shown is null)
            return;
        shown.Owner.Get<BoxCollider>()?.IsOn = false;
        NameBehindCrowd?.ActiveSelf = true;
        shown.Owner.Tween(1f, 0f, 1.5, left => shown.Sprite?.Color = Color.White with { A = (byte)(255 * left) }, "linear");
    }
}
