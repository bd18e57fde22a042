namespace Larkon.Client;

/// <summary>The colours of texts, name plates and fades.</summary>
public static class CSColors
{
    public static readonly Color RedColor = new(217, 28, 26);
    public static readonly Color BrightRedColor = new(244, 54, 52);
    public static readonly Color PinkColor = new(244, 69, 98);
    public static readonly Color DarkPinkColor = new(240, 92, 92);
    public static readonly Color GreenColor = new(84, 165, 24);
    public static readonly Color BrightGreenColor = new(60, 198, 40);
    public static readonly Color BlueColor = new(50, 150, 255);
    public static readonly Color BrightYellowColor = new(255, 230, 125);
    public static readonly Color BrightBrownColor = new(192, 177, 144);
    public static readonly Color SandyBrownColor = new(152, 138, 110);
    public static readonly Color BeigeColor = new(242, 226, 194);
    public static readonly Color DarkBeigeColor = new(218, 194, 164);
    public static readonly Color OrangeColor = new(255, 140, 20);
    public static readonly Color DarkOrangeColor = new(210, 160, 40);
    public static readonly Color BrightOrangeColor = new(255, 170, 0);
    public static readonly Color CoralColor = new(233, 153, 94);
    public static readonly Color GrayColor = new(100, 100, 100);
    public static readonly Color GoldColor = new(255, 200, 90);
    public static readonly Color Share_CountryColor = new(240, 230, 190);

    // The colours of the countries' names. The first is lighter than the country's real colour, which can't be read on a dark background.
    public static readonly Color Yui_CountryColor = new(240, 100, 80);
    public static readonly Color Choc_CountryColor = new(0, 160, 0);
    public static readonly Color O_CountryColor = new(225, 165, 0);

    public static readonly Color FadeInColorwhite = new(255, 255, 255, 0);
    public static readonly Color FadeInColorblack = new(0, 0, 0, 0);
    public static readonly Color DisableColor = new(0, 0, 0, 204);
    public static readonly Color TextBoarSystemColor = new(200, 255, 100);
    public static readonly Color TextBoarNoticeColor = new(255, 240, 30);

    /// <summary>The colour for a country's name, by its id. Unknown ids have that of <see cref="Share_CountryColor"/>.</summary>
    public static Color OfCountry(long country) => country switch
    {
        GlobalVar.CONST_COUNTRY_YUI => Yui_CountryColor,
        GlobalVar.CONST_COUNTRY_CHOC => Choc_CountryColor,
        GlobalVar.CONST_COUNTRY_O => O_CountryColor,
        _ => Share_CountryColor,
    };
}
