using Larkon.Client;

namespace ZPGUIManager;

/// <summary>A commander leaves all formations and his gear, so that he can do something else.</summary>
sealed class SettingFree : WindowCode<SettingFree>
{
    /// <summary>Whether somebody stands in a formation, or wears anything.</summary>
    public static bool IsNeeded(long commander) => Player.GetCommander(commander) is { } one && (one.IsEquipedItem || Disposition.IsInAny(commander));

    /// <summary>Whoever marches or stands guard would be missed in the next battle, so the player is asked first.</summary>
    public static void Begin(long commander)
    {
        if (Player.IsFighting(commander))
            MsgSystem.Ask("NSYS_SET_FREE_FIGHTER", [commander], CommanderNames.Onxxx_CmdID_LBL_CmdName(commander));
        else
            SetFree(commander);
    }

    [DialogAnswer("NSYS_SET_FREE_FIGHTER")]
    static void OnAnswer(long commander) => SetFree(commander);

    static void SetFree(long commander)
    {
        Disposition.LeaveFormations(commander);
        Player.EquipCancelAll(commander);
    }
}
