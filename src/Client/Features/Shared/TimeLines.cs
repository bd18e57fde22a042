using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Actions that the player can do only so often. Each kind has a line of places; a place is free again when its time is over.</summary>
static class TimeLines
{
    const int Places = 9;

    /// <summary>The first place that can be used now, or null. Some can be used before their time is over, up to a common limit.</summary>
    /// <param name="timeLine">The number of the line, a multiple of ten.</param>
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

    /// <summary>Whether the player must wait, because no place of the line is free.</summary>
    public static bool IsCoolTimeLeft(long command) => Player.MyNation?.UserCommands[command] != null && GetAvailabeUserCommand(command / 10 * 10) is null;
}
