namespace Larkon.Client;

/// <summary>Fixed values of the widget windows.</summary>
public static class CSReadOnly
{
    /// <summary>The size that widget windows are designed for.</summary>
    public const int SCREEN_WIDTH = 960;
    public const int SCREEN_HEIGHT = 540;

    /// <summary>The answer of a search that finds nothing.</summary>
    public const long DEF_BASE_VALUE = Sentinel.NonSelectedValue;

    /// <summary>The item that brings fallen troops back.</summary>
    public const long DEF_ITEM_TID_REVIVE = 60240;

    /// <summary>The pictures of silver, gold and two more goods.</summary>
    public const string DEF_NAME_UI_1011 = "UI_1011";
    public const string DEF_NAME_UI_1012 = "UI_1012";
    public const string DEF_NAME_UI_1016 = "UI_1016";
    public const string DEF_NAME_UI_1017 = "UI_1017";

    /// <summary>The name plates of troops in a dungeon, by what can be done with them.</summary>
    public static readonly Color COLOR_HEX_YELLOW_BRIGHT = new(0xFF, 0xDB, 0x80);
    public static readonly Color COLOR_HEX_DUN_ENEMY_NAME = new(0xD0, 0x2D, 0x2D);
    public static readonly Color COLOR_RGBA_GREEN_BRIGHT = Color.FromFractions(0.545f, 0.992f, 0.412f);
    public static readonly Color COLOR_RGBA_SKYBLUE_BRIGHT = Color.FromFractions(0, 1, 1);
}
