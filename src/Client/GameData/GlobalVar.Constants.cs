namespace Larkon.Client;

public sealed partial class GlobalVar
{
    // Menus of the HUD
    public const long HUD_UI_Event = 8;
    public const long HUD_UI_CountryWar = 18;
    public const long HUD_UI_GuildWar = 24;
    public const long HUD_UI_Guide = 32;

    // What there are too few troops for
    public const long CONST_LACKTROOPS_SCENARIO = 1;
    public const long CONST_LACKTROOPS_RESOURCE = 2;
    public const long CONST_LACKTROOPS_USERRESOURCE = 3;
    public const long CONST_LACKTROOPS_COMPETE = 4;
    public const long CONST_LACKTROOPS_USERATTACK = 5;
    public const long CONST_LACKTROOPS_MAILUSERATTACK = 6;
    public const long CONST_LACKTROOPS_SUBJECTUSERATTACK = 7;

    // The longest texts of names, room titles and room passwords
    public const int CONST_TESSEL_MAXINPUT = 6;
    public const int CONST_DEFAULT_MAXINPUT = 8;

    // Lengths of chat texts
    public const int CONST_CHATBUILDER_MINLENGTH = 64;
    public const int CONST_CHATBUILDER_MAXLENGTH = 128;
    public const int CONST_CHATBUILDERLAGE_MAXLENGTH = 256;
    public const int CONST_CHATBUILDERLAGE_MAXLENGTH_2 = 512;

    // How many requests a player may send within how many seconds
    public const long CONST_REQTIMEOUT_TERM_TRADE = 3;
    public const long CONST_REQTIMEOUT_TIMES_TRADE = 5;
    public const long CONST_REQTIMEOUT_TERM_CHAT = 6;
    public const long CONST_REQTIMEOUT_TIMES_CHAT = 5;

    // Seconds until troops come back in a war
    public const double CONST_TIME_REGEN_WAR = 15;
    public const double CONST_TIME_REGEN_SHRINK = 12;
    public const double CONST_TIME_REGEN_WAR_DELAY = 4;

    // Sizes and distances in windows
    public const int CONST_FONTSIZE_SMALL = 29;
    public const int CONST_FONTSIZE_ONE = 45;
    public const int CONST_FONTSIZE_TWO = 70;
    public const int CONST_FONTSIZE_THREE = 62;
    public const float CONST_MOVEPIXELX_ONE = 0.5f;
    public const float CONST_MOVEPIXELY_ONE = 0.45f;
    public const float CONST_MOVEPIXELX_TWO = 0.6f;
    public const float CONST_MOVEPIXELY_TWO = 0.6f;
    public const long CONST_TABPADDING_NORMAL = 24;
    public const long CONST_TABPADDING_ACTIVE = 16;
    public const long CONST_SECNARIO_SPRITE_MARGIN = 36;

    /// <summary>How far the chat moves when it changes its height.</summary>
    public static float CONST_CHATTING_CHANGEDHEIGHT =>
        MainScreenController.Instance.GetYLength(GlobalConfig.Instance.IsMobile ? 200 : 100);
}
