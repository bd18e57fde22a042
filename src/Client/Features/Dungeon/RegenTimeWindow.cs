using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The player's troop is down. The window counts the seconds until it stands again.</summary>
public sealed partial class GUIManager
{
    static string RegenTimePath => Convert("GUI/HUDGWar/5169_WIN_RegenTime");

    DateTime warRegenTime;

    /// <summary>The troop has just fallen.</summary>
    public void Set_RegenTime_War() => warRegenTime = Game.Current.Time.Device.AddSeconds(RegenTimes.InCamp + RegenTimes.WayThere);

    /// <param name="regenType">1 for a troop that has fallen in a dungeon.</param>
    public void Add_5169_WIN_RegenTime(long regenType) => AddGUIObject(RegenTimePath, regenType, SecondsToRise);

    public void Delete_5169_WIN_RegenTime() => DeleteGUIObject(RegenTimePath);

    long SecondsToRise => (long)(warRegenTime - Game.Current.Time.Device).TotalSeconds;

    static string? Onxxx_5169_LBL_Title() => Text(3900600);

    static string? Onxxx_5169_LBL_Desc1() => Text(3900601);

    static string Onxxx_5169_LBL_Desc2() => $"{RegenTimes.InCamp}{Text(3900602)}";

    string Onxxx_5169_LBL_Time() => SecondsToRise >= 0 ? $"{Text(3900595)} {SecondsToRise:00} {Text(3900596)}" : "";
}

file static class RegenTimes
{
    public const int InCamp = 15;
    public const int WayThere = 4;
}
