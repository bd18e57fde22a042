namespace Larkon.Client;

public sealed partial class GlobalVar
{
    // The attacks for which the player can have too few troops
    public const long CONST_LACKTROOPS_SCENARIO = 1;
    public const long CONST_LACKTROOPS_RESOURCE = 2;
    public const long CONST_LACKTROOPS_USERRESOURCE = 3;
    public const long CONST_LACKTROOPS_COMPETE = 4;
    public const long CONST_LACKTROOPS_USERATTACK = 5;
    public const long CONST_LACKTROOPS_MAILUSERATTACK = 6;
    public const long CONST_LACKTROOPS_SUBJECTUSERATTACK = 7;

    // The maximum lengths of names, room titles and room passwords
    public const int CONST_TESSEL_MAXINPUT = 6;
    public const int CONST_DEFAULT_MAXINPUT = NameRules.LongestName;

    // The number of requests (TIMES) that are allowed within some seconds (TERM)
    public const long CONST_REQTIMEOUT_TERM_TRADE = 3;
    public const long CONST_REQTIMEOUT_TIMES_TRADE = 5;
    public const long CONST_REQTIMEOUT_TERM_CHAT = 6;
    public const long CONST_REQTIMEOUT_TIMES_CHAT = 5;
    public const long CONST_SECNARIO_SPRITE_MARGIN = 36;

    /// <summary>How much higher the large chat is than the small one.</summary>
    public static float CONST_CHATTING_CHANGEDHEIGHT =>
        MainScreenController.Instance.GetYLength(GlobalConfig.Instance.IsMobile ? 200 : 100);
}
