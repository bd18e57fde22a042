/*
 * Asks for an amount of silver, shows the merit for it while the player types, and requests the
 * donation when he confirms. Preview and confirmation both read the field through SilverIn, so
 * they agree on the amount.
 */
using System.Globalization;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Lets the player give silver to the guild (5553), for which he gets merit.</summary>
sealed class GuildGifts : WindowCode<GuildGifts>
{
    const string Amount = "5553_TXF_SilverConts";
    const int MostSilver = 100_000_000;

    static string Path => GUIPath("GUI/UIGuild/5553_WIN_SilverContribute");

    public static void Open_5553_WIN_SilverContribute()
    {
        if (!IsOpened(Path))
            AddGUIObject(Path)?.GetControlByType<PnxTextField>(Amount)?.MaxValue = MostSilver;
    }

    /// <summary>
    /// The starting value, until the first change of the amount replaces it.
    /// </summary>
    static string Onxxx_5553_LBL_ContributeConts() => "0";

    static string? Onxxx_5553_LBL_SilverConts() => StringManager.Instance.MakeString(Text(5553902), [GuildRules.LeastGift]);

    /// <summary>
    /// The rules hold the limit in points, so it is multiplied by the silver for one point to name
    /// it in silver.
    /// </summary>
    static string? Onxxx_5553_LBL_Limit() =>
        StringManager.Instance.MakeString(Text(5553951), [GuildRules.MostPointsForSilver * GuildRules.SilverForPoint]);

    static void Changed_5553_TXF_SilverConts(PnxTextField field) => Update_5553_LBL_ContributeConts(field);

    /// <summary>Shows the merit for the silver, up to the limit of a day.</summary>
    static void Update_5553_LBL_ContributeConts(PnxTextField field) => field.ParentWindow?.GetControl("5553_LBL_ContributeConts")?.Text =
        CSUtils.GetString_Currency(GuildRules.PointsFor(SilverIn(field)));

    static void ButtonClicked_5553_BTN_Confirm(PnxButton button)
    {
        // An amount below the least gift leaves the window open, and answering the message leads
        // back to the field.
        if (SilverIn(button.ParentWindow?.GetControl(Amount)) is not (>= GuildRules.LeastGift and var silver))
        {
            MsgSystem.OnMsg("GDSYS_NOTENOUGH_SILVER");
            return;
        }
        Guilds.RequestDonateSilver(silver);
        DeleteGUIObject(button.ParentWindow);
    }

    [DialogAnswer("GDSYS_NOTENOUGH_SILVER")]
    static void TypeMoreSilver() => Gui.SetWindowInTextfieldFocus(Path, Amount);

    /// <summary>
    /// A missing field, an empty text and anything but a whole number count as 0. Separators aren't
    /// accepted: "1000" gives 1000, but "1,000" gives 0.
    /// </summary>
    static long SilverIn(PnxControl? field) => long.TryParse(field?.Text, CultureInfo.InvariantCulture, out var silver) ? silver : 0;
}
