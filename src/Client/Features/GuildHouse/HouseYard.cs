using Larkon.Client;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>What is open in the yard of a guild's house, one's own or another's, until the player leaves it.</summary>
sealed class HouseYard : WindowCode<HouseYard>
{
    static string[] OnlyInYard =>
    [
        TakeApartWindow.Path, MakingWindow.Path, BoardWindow.Path, RaidWindow.Path, StablesWindow.StablesPath, CellarWindow.Path, CouncilWindow.Path,
        StablesWindow.WeaversPath, Wheels.Path,
    ];

    /// <summary>The guild with which the player has a feud, while he looks at its people; otherwise the one in whose house he is.</summary>
    static long LookedAt =>
        Player.CurBGMapState == BGMapState.BGMapS_Guild_Chaos ? Guilds.GuildChaosGuildID : Guilds.CurGuildAgit_GuildID;

    /// <summary>Comes before the yard is shown.</summary>
    [OnCommand(PCOMMANDID_GC_ENTER_OTHERGUILDAGIT_PAR1)]
    static void ToldWhoseHouse(long guild) => Guilds.CurGuildAgit_GuildID = guild;

    /// <summary>Something has been taken out of the house that the player visits.</summary>
    [OnCommand(PCCOMMAND_GC_UPDATE_UI_GUILDAGIT_PAR1)]
    static void UpdateGuildAgitUIOnOtherAgit()
    {
        for (var building = GUILDAGIT_MAIN_BLDG; building < GUILDAGIT_BLDG_MAX; building++)
            UpdateContents(CSLocalMapViewController.GetOtherGuildAgitBuildingInfo(building), 0, (long)building);
        UpdateContents(CSLocalMapViewController.GetOtherGuildAgitBuildingInfo(GUILDAGIT_BOARD_BLDG), 0, (long)GUILDAGIT_BOARD_BLDG);
        UpdateContents(Plunder.LootPath, 0, 0);
    }

    /// <summary>Whoever is in another guild's house is sent home.</summary>
    [OnCommand(PCCOMMAND_GC_END_FLAGWAR)]
    static void EndFlagWar()
    {
        MsgSystem.OnMsg("GAWSYS_GAW_END");
        if (Guilds.IsInOtherGuildAgit)
            CSBackGroundViewController.Instance.RequestLeaveGuildAgit(BGMapState.BGMapS_MYCity);
    }

    /// <summary>Whether the player carries something that he would lose by going home.</summary>
    public static bool IsLaden => Guilds.IsInOtherGuildAgit && Guilds.IsStealResourceAtFlagWar;

    static void ButtonClicked_5902_BTN_Out() => MsgSystem.OnMsg(IsLaden ? "GAWSYS_LOOT_STAYS" : "GAWSYS_GA_OUT");

    static ControlContent Onxxx_5903_LBL_GuildBanner() => GuildValues.Onxxx_GuildID_LBL_GuildFlagName(LookedAt);

    static ControlContent Onxxx_5903_BOX_GuildBanner() => GuildValues.Onxxx_GuildID_BOX_GuildFlagImg(LookedAt);

    static ControlContent Onxxx_5903_LBL_GuildName() => GuildValues.Onxxx_GuildID_LBL_GuildName(LookedAt);

    /// <summary>Closes everything that was opened in the yard, whosever it is.</summary>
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
