using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What the player can do only so often: each kind has a line of places, and one is free again when its time is over.</summary>
static class TimeLines
{
    const int Places = 9;

    /// <summary>The first place that can be used now, or none. A time that need not run out leaves its place usable up to the common limit.</summary>
    /// <param name="timeLine">The line's number, a multiple of ten.</param>
    public static UserCommand? GetAvailabeUserCommand(long timeLine)
    {
        for (var id = timeLine + 1; id <= timeLine + Places && Player.MyNation?.UserCommands[id] is { } place; id++)
        {
            if (!place.IsLeftTime
                || (place.LeftTimeSec <= GlobalInfo.Instance.GetMaxCoolTime(id) && place.GetVarValue(ENUMLIST._FIN_COMMAND_PAR1) == 0))
                return place;
        }
        return null;
    }

    /// <summary>Whether the player has to wait before he can do this again: no place of its line is free.</summary>
    public static bool IsCoolTimeLeft(long command) => Player.MyNation?.UserCommands[command] != null && GetAvailabeUserCommand(command / 10 * 10) is null;
}
