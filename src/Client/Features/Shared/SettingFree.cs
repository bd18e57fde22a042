using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Removes a commander from all formations and takes off his gear, so that he can do something else.</summary>
sealed class SettingFree : WindowCode<SettingFree>
{
    public static bool IsNeeded(long commander) => Player.GetCommander(commander) is { } one && (one.IsEquipedItem || Disposition.IsInAny(commander));

    /// <summary>Asks first if the commander is in a formation that fights, because he would be missed in the next battle.</summary>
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
