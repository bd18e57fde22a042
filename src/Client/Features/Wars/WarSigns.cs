using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What the signs of all wars share: the state on their tags, the sound that calls players, and the remaining time.</summary>
static class WarSigns
{
    const int Labels = 5;
    const int Grounds = 3;

    /// <summary>Shows a state on a war's tag: a label, and a background that glows if the player can do something or fights.</summary>
    /// <param name="names">The format of the control names, for their type and number.</param>
    /// <param name="state">0 between wars.</param>
    /// <param name="ground">The number of the background, if it isn't that of the state.</param>
    public static void ShowSign(PnxWindow tag, string names, int state, int? ground = null)
    {
        for (var number = 0; number < Labels; number++)
            tag.SetVisibleControl<PnxLabel>(string.Format(null, names, "LBL", number), number == state);
        for (var number = 1; number <= Grounds; number++)
        {
            var name = string.Format(null, names, "BOX", number);
            if (tag.GetControlByType<PnxAniBox>(name) is { } glow)
                WindowLook.PlayWhile(glow, number == (ground ?? state));
            else
                tag.SetVisibleControl<PnxBox>(name, number == (ground ?? state));
        }
    }

    public static void CallToWar() => Sounds.PlayOnce("Sound/Effect/UI2/PvP");

    /// <summary>The time until the present war ends, or until the next one begins. Empty if the server has not sent that time.</summary>
    /// <param name="nextTime">The var with the time, in server ticks.</param>
    public static string TimeOf(long nextTime, bool isOn = false) => TimeUntil(nextTime, isOn ? 5564951 : 5564952);

    /// <summary>A text about something that happens at this time, such as "Begins in", and how long that is from now.</summary>
    public static string TimeUntil(long nextTime, int text) =>
        CSUtils.GetConvertedDateTimeFromLong(GlobalInfo.Instance.GetVarValue(nextTime)) - Player.ServerTime is { Ticks: > 0 } left
            ? $"{Text(text)} {CSUtils.GetTimeStr(left)}" : "";

    /// <summary>What the tooltip of a war's tag says.</summary>
    public static string? Tip(PnxButton tag, string time) => time == "" ? DescriptionFromTable(tag) : $"{DescriptionFromTable(tag)}{{N}}{time}";
}
