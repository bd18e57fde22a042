using Larkon.Client;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The windows that can be open in the yard of a guild house, the player's own or another one.</summary>
sealed class HouseYard : WindowCode<HouseYard>
{
    static string[] OnlyInYard =>
    [
        TakeApartWindow.Path, MakingWindow.Path, BoardWindow.Path, RaidWindow.Path, StablesWindow.StablesPath, CellarWindow.Path, CouncilWindow.Path,
        StablesWindow.WeaversPath, Wheels.Path,
    ];

    /// <summary>The guild whose camp the player visits in a feud, or else the guild in whose house he is.</summary>
    static long LookedAt =>
        Player.CurBGMapState == BGMapState.BGMapS_Guild_Chaos ? Guilds.GuildChaosGuildID : Guilds.CurGuildAgit_GuildID;

    /// <summary>Arrives before the yard is shown.</summary>
    [OnCommand(PCOMMANDID_GC_ENTER_OTHERGUILDAGIT_PAR1)]
    static void ToldWhoseHouse(long guild) => Guilds.CurGuildAgit_GuildID = guild;

    /// <summary>Called when something was taken from the house that the player visits.</summary>
    [OnCommand(PCCOMMAND_GC_UPDATE_UI_GUILDAGIT_PAR1)]
    static void UpdateGuildAgitUIOnOtherAgit()
    {
        for (var building = GUILDAGIT_MAIN_BLDG; building < GUILDAGIT_BLDG_MAX; building++)
            UpdateContents(CSLocalMapViewController.GetOtherGuildAgitBuildingInfo(building), 0, (long)building);
        UpdateContents(CSLocalMapViewController.GetOtherGuildAgitBuildingInfo(GUILDAGIT_BOARD_BLDG), 0, (long)GUILDAGIT_BOARD_BLDG);
        UpdateContents(Plunder.LootPath, 0, 0);
    }

    /// <summary>Called when the flag war has ended. Players in other guilds' houses have to leave.</summary>
    [OnCommand(PCCOMMAND_GC_END_FLAGWAR)]
    static void EndFlagWar()
    {
        MsgSystem.OnMsg("GAWSYS_GAW_END");
        if (Guilds.IsInOtherGuildAgit)
            CSBackGroundViewController.Instance.RequestLeaveGuildAgit(BGMapState.BGMapS_MYCity);
    }

    /// <summary>Whether the player carries loot, which he would lose by leaving.</summary>
    public static bool IsLaden => Guilds.IsInOtherGuildAgit && Guilds.IsStealResourceAtFlagWar;

    static void ButtonClicked_5902_BTN_Out() => MsgSystem.OnMsg(IsLaden ? "GAWSYS_LOOT_STAYS" : "GAWSYS_GA_OUT");

    static ControlContent Onxxx_5903_LBL_GuildBanner() => GuildValues.Onxxx_GuildID_LBL_GuildFlagName(LookedAt);

    static ControlContent Onxxx_5903_BOX_GuildBanner() => GuildValues.Onxxx_GuildID_BOX_GuildFlagImg(LookedAt);

    static ControlContent Onxxx_5903_LBL_GuildName() => GuildValues.Onxxx_GuildID_LBL_GuildName(LookedAt);

    /// <summary>Closes all windows that belong to the yard.</summary>
    public static void DeleteAllGuildAgitBldUI()
    {
        HouseBuildings.Delete_Win_GuildAgitBld();
        foreach (var path in OnlyInYard)
            DeleteGUIObject(path);
        CSLocalMapViewController.CloseOtherGuildAgitBuildingInfo();
        YardTroops.Delete_5905_WIN_AWarSelectInfo();
        YardTroops.Delete_5912_WIN_RaidBossInfo();
    }
}
