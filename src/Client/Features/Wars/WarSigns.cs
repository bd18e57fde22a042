using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What the wars have in common on the screen: their tags, the horn that calls, and the clock.</summary>
static class WarSigns
{
    const int Labels = 5;
    const int Grounds = 3;

    /// <summary>Shows one state of a war's tag: its word, and behind it a ground that glows if the player can do something or fights.</summary>
    /// <param name="names">Of the tag's parts, with their kind and their number.</param>
    /// <param name="state">0 for the time between wars.</param>
    /// <param name="ground">If it is not that of the state.</param>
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

    /// <summary>The time left until a war ends, or until the next one begins. Empty on servers that don't tell it.</summary>
    /// <param name="nextTime">The var with the end or beginning.</param>
    public static string TimeOf(long nextTime, bool isOn = false) =>
        CSUtils.GetConvertedDateTimeFromLong(GlobalInfo.Instance.GetVarValue(nextTime)) - Player.ServerTime is { Ticks: > 0 } left
            ? $"{Text(isOn ? 5564951 : 5564952)} {CSUtils.GetTimeStr(left)}" : "";

    /// <summary>The tooltip of a war's tag.</summary>
    public static string? Tip(PnxButton tag, string time) => time == "" ? DescriptionFromTable(tag) : $"{DescriptionFromTable(tag)}{{N}}{time}";
}
