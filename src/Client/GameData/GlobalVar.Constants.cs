namespace Larkon.Client;

public sealed partial class GlobalVar
{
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
    public const int CONST_DEFAULT_MAXINPUT = NameRules.LongestName;

    // How many requests a player may send within how many seconds
    public const long CONST_REQTIMEOUT_TERM_TRADE = 3;
    public const long CONST_REQTIMEOUT_TIMES_TRADE = 5;
    public const long CONST_REQTIMEOUT_TERM_CHAT = 6;
    public const long CONST_REQTIMEOUT_TIMES_CHAT = 5;
    public const long CONST_SECNARIO_SPRITE_MARGIN = 36;

    /// <summary>How far the chat moves when it changes its height.</summary>
    public static float CONST_CHATTING_CHANGEDHEIGHT =>
        MainScreenController.Instance.GetYLength(GlobalConfig.Instance.IsMobile ? 200 : 100);
}
