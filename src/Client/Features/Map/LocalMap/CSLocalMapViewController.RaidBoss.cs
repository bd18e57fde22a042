using System.Numerics;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A raid boss who was called with the bell of a guild's house. He is shown as a crowd, whose size depends on his level.</summary>
public sealed partial class CSLocalMapViewController
{
    const float LeastSize = 20, MostSize = 70;

    const long CouncilHall = (long)GUILD_AGITBLDG.GUILDAGIT_UNITE_BLDG + 1;

    /// <summary>The size for level 40, at which the picture is drawn.</summary>
    const float DrawnSize = 59;

    /// <summary>The part of the picture around the leader, in pixels. Only this part can be clicked, because the rest covers buildings.</summary>
    static readonly Vector2 Core = new(630, 270);

    /// <summary>The name of the council hall. It is hidden while the crowd is there, because it would be written across it.</summary>
    static SceneObject? NameBehindCrowd =>
        Find(CSVDataParser.Instance.GetStringData("GaBldgList", "GA_BLD_SPR_1", CouncilHall), CouncilHall)?.Owner.Child("Name");

    public static bool IsCalledByBell(DunTroopsObject troop) =>
        Tables.GetCSVIntData("Nation", "NAT_INDEX", troop.GetVarValue(_FIN_TROOPOBJ_NID)) == RaidRules.CalledByBell;

    /// <summary>Sets the size of the crowd, and the part that can be clicked. There is no room for a name or a ring.</summary>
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

    /// <summary>Whether a troop is at the edge of a crowd, on its own side, or is kept from there by a wall. Also returns that place.</summary>
    static bool IsBesideCrowd(CSObjectSprite crowd, CSObjectSprite troop, out Vector3 edge)
    {
        const float apart = 3, nearly = 1.1f;
        var (middle, here) = (crowd.Owner.WorldPosition, troop.Owner.WorldPosition);
        var half = Core / 2 * crowd.Sprite!.Unit * crowd.Owner.LocalScale.X + new Vector2(apart);
        var way = here == middle ? -Vector2.UnitX : new Vector2(here.X - middle.X, here.Y - middle.Y) / half;
        edge = middle + new Vector3(way / way.Length() * half, 0);
        return way.Length() is > 1 / nearly and < nearly || mCam.IsLineCollistionDetection(edge, edge);
    }

    /// <summary>Lets the crowd around a defeated boss disappear slowly.</summary>
    public static void FadeAway(CSObjectSprite? shown)
    {
        if (shown is null)
            return;
        shown.Owner.Get<BoxCollider>()?.IsOn = false;
        NameBehindCrowd?.ActiveSelf = true;
        shown.Owner.Tween(1f, 0f, 1.5, left => shown.Sprite?.Color = Color.White with { A = (byte)(255 * left) }, "linear");
    }
}
