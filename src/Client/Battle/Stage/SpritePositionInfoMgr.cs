using System.Numerics;
using static Larkon.Client.CSBattleObjectMgr;
using static Larkon.Client.CSBattleObjectMgr.PositionType;

namespace Larkon.Client;

/// <summary>The place of a figure on the stage: the middle of its box in the world, and its size.</summary>
/// <param name="Size">The side of the box; 180 for figures of normal size.</param>
public readonly record struct SpritePositionInfo(Vector2 Place, float Size);

/// <summary>
/// The places of a commander (0) and his ten soldiers (from front to back), for each
/// position of a troop on the stage, and the points from which troops enter it.
/// </summary>
public static class SpritePositionInfoMgr
{
    /// <summary>The figures of a troop: the commander and ten soldiers.</summary>
    public const int MOSBattleObjectCount = 11;

    /// <summary>The right side is a mirror image of the left one: the two x of a figure add up to this.</summary>
    const float Mirror = 868;

    const float CommanderSize = 360;
    const float CommanderTop = 108;

    static readonly (float X, float Y, float Size)[] Soldiers =
    [
        (9, -4, 260), (20, 5, 220), (-5, -14, 320), (3, 11, 190), (-5, 3, 220), (-16, -6, 260), (-30, -16, 320), (28, 13, 190), (-30, 5, 220), (-41, -4, 260),
    ];

    /// <summary>The name of the object of a commander, or of one of his soldiers.</summary>
    public static string GetKeyName(long index, long cmd_id) => $"SPName_{cmd_id}_i{index}";

    /// <summary>The place of a figure. For a wrong index, it is that of the commander.</summary>
    public static SpritePositionInfo GetSpritePositionInfo(long index, PositionType position)
    {
        if (index is < 1 or >= MOSBattleObjectCount)
            return new SpritePositionInfo(new Vector2(Commander(position), World(0, CommanderTop + CommanderSize / 2).Y), CommanderSize);
        var (x, y, size) = Soldiers[index - 1];
        x = position switch
        {
            Left => x,
            RightMyTeam => Commander(Left) + Commander(RightMyTeam) - x,
            Right => Mirror - x,
            _ => Commander(Right) + Commander(LeftOtherTeam) - (Mirror - x),
        };
        return new SpritePositionInfo(new Vector2(x, y), size);
    }

    /// <summary>The x from which a troop enters the stage at the side.</summary>
    public static float GetStartXPos(PositionType position) => World(position switch { Left => 0, LeftOtherTeam => 2576, RightMyTeam => 1124, _ => 4000 }, 0).X;

    /// <summary>The y from which a guard enters the stage: on the left it is above the screen, on the right in its middle.</summary>
    public static float GetStartYPos(PositionType position) =>
        -World(0, IsLeftPosition(position) ? MainScreenController.DefaultXResolution - 350 : MainScreenController.DefaultYResolution - 350).Y;

    static float Commander(PositionType position) => World(LeftEdge(position) + CommanderSize / 2, 0).X;

    static float LeftEdge(PositionType position) => position switch { Left => 560, RightMyTeam => 760, Right => 3350, _ => 3110 };

    /// <summary>Converts a point of the design, counted from its upper left corner, to the world.</summary>
    static Vector2 World(float x, float y) => new Vector2(
        x - MainScreenController.DefaultXResolution / 2f, MainScreenController.DefaultYResolution / 2f - y) * CSCameraManager.WorldUnit;
}
