using Larkon.Client;
using static Larkon.Shared.DUNGEON_TYPE;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DungeonWindows;
using static ZPGUIManager.HudSets;

namespace ZPGUIManager;

/// <summary>The windows around the map of a dungeon: the way out, the soldiers in reserve, the strength of the gate, and the time.</summary>
sealed class DungeonHud : WindowCode<DungeonHud>
{
    static readonly System.Numerics.Vector2 HelpOfTrial = new(85, 14);

    /// <summary>When the trial began.</summary>
    DateTime PriDunStartTime { get; set; }

    /// <summary>Whether the player has asked for a trial that has not begun yet.</summary>
    public bool IsTrialNew { private get; set; }

    /// <summary>The trial's duration in milliseconds; null while it goes on, and 0 after a defeat.</summary>
    public long? PDungeonClearTime { get; set; }

    /// <summary>Opens the windows of the dungeon that the player is in.</summary>
    public static void WakeUpDungeonHUD()
    {
        HudSets.HUDType? type = DungeonManager.Instance.GetDefaultDungeonType() switch
        {
            DUNGEON_TYPE_NORMAL => HudSets.HUDType._Dungeon_Normal,
            DUNGEON_TYPE_PRIVATE => HudSets.HUDType._Dungeon_Private,
            DUNGEON_TYPE_GWAR => HudSets.HUDType._Dungeon_GWar,
            _ => null,
        };
        HudMenu.Instance.SleepHUDMenu();
        if (type is not { } set)
            return;
        HudMenu.Instance.HUDUIList.AddRange(WindowsOf(set).Where(path => AddGUIObject(path) != null));
        if (set != HudSets.HUDType._Dungeon_Private)
            return;
        FindGUIWindow(HudPath("5533_WIN_Reservist"))?.SetHidableControl<PnxGroup>("5533_GRP_AutoDungeon", false);
        FindGUIWindow(OperationPath)?.SetHidableControl<PnxButton>("5531_BTN_Score", false);
        var help = MainScreenController.Instance.CalculationSizeByViewRect(HelpOfTrial);
        FindGUIWindow(HudPath("5530_WIN_DescHelp"))?.ForceSetPosition(help.X, help.Y);
    }

    /// <summary>Closes all windows about the dungeon.</summary>
    public static void SleepDungeonHUD()
    {
        HudMenu.Instance.SleepHUDMenu();
        TroopWindows.DeleteNormalDunInfoUI();
        DungeonEnd.DeleteDunResult();
    }

    static string? Onxxx_5530_LBL_Help() =>
        Text(DungeonManager.Instance.GetDefaultDungeon()?.M_GWarDun_BattleState != GWarDun_BattleState.DunState_After ? 5530951
            : DungeonEnd.Instance.IsDungeonLost ? 5530953
            : 5530952);

    [Serves("5161_BTN_Out")]
    static void ButtonClicked_5531_BTN_Out()
    {
        if (DungeonManager.Instance.GetDefaultDungeon() is { IsOver: true })
            ExitDungeon();
        else
            MsgSystem.OnMsg("DSYS_INDUNGEON_OUT");
    }

    [DialogAnswer("DSYS_INDUNGEON_OUT")]
    static void ExitDungeon()
    {
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_EXITDUNGEON);
        KXTimer.CancelReserveFunctions("UpdateResultPDunEffect");
        KXTimer.CancelReserveFunctions("DeleteResultPDunEffect");
        CSParticleEffectMgr.DeleteAllEffect();
        if (!RepeatedExpedition.IsOn)
            return;
        RepeatedExpedition.End();
        MsgSystem.OnMsg("TEXTBOX_Off_AUTO_DUN");
    }

    static void ButtonClicked_5531_BTN_Score() => DungeonEnd.OpenDunResultInfo();

    static string Onxxx_5533_LBL_ReservistConts() => CSUtils.GetString_Currency(Player.Amount(_FIN_PC_TROOPS));

    static void ButtonClicked_5533_BTN_Reservist() => BarracksWindow.Open_5390_WIN_Barracks();

    static void Onxxx_5533_TGL_AutoBattle(PnxToggle toggle)
    {
        toggle.SetValueWithoutEvent(Player.CanAutoBattleInDungeon());
        toggle.Text = Text(5533902) ?? "";
    }

    /// <summary>Switches automatic attacks on or off. They need a patron's pass.</summary>
    static void Changed_5533_TGL_AutoBattle(PnxToggle toggle)
    {
        if (toggle.Value && !Player.IsHavingVIPbuf)
        {
            toggle.SetValueWithoutEvent(false);
            MsgSystem.OnMsg("TEXTBOX_CANT_AUTOBAT");
            return;
        }
        PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon = toggle.Value;
        MsgSystem.OnMsg(toggle.Value ? "TEXTBOX_On_AUTOBAT_DUN" : "TEXTBOX_Off_AUTOBAT_DUN");
    }

    /// <summary>Ends automatic attacks if no commander can fight. Otherwise the same battle would be requested again and again.</summary>
    [OnRaised("NSYS_NOBODY_FIGHTS")]
    static void EndAttacks()
    {
        PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon = false;
        Refresh(HudPath("5533_WIN_Reservist"));
    }

    static void Onxxx_5533_TGL_AutoDungeon(PnxToggle toggle)
    {
        toggle.SetValueWithoutEvent(RepeatedExpedition.IsOn && Player.IsHavingVIPbuf);
        toggle.Text = Text(5533903) ?? "";
    }

    /// <summary>Switches the repetition of this expedition on or off. It needs a patron's pass.</summary>
    static void Changed_5533_TGL_AutoDungeon(PnxToggle toggle)
    {
        if (toggle.Value && !Player.IsHavingVIPbuf)
        {
            toggle.SetValueWithoutEvent(false);
            MsgSystem.OnMsg("TEXTBOX_CANT_AUTOBAT");
            return;
        }
        if (toggle.Value)
            RepeatedExpedition.Begin(DungeonManager.Instance.GetDefaultDungeonOID());
        else
            RepeatedExpedition.End();
        MsgSystem.OnMsg(toggle.Value ? "TEXTBOX_On_AUTO_DUN" : "TEXTBOX_Off_AUTO_DUN");
    }

    static void Onxxx_5534_GAU_StrongholdHP(PnxGauge gauge)
    {
        if (DungeonManager.Instance.GetLeftTeamShield() is not { } shield)
            return;
        var left = Math.Max(0, shield.GetVarValue(_FIN_TROOPOBJ_HP));
        ShowLeft(gauge, left, Cell("DG_SHIELD_HP", DungeonManager.Instance.GetDefaultDungeonOID()));
        gauge.ParentWindow?.GetControl("5534_LBL_StrongholdConts")?.Text = CSUtils.GetString_Currency(left);
    }

    [On<TroopChanged>]
    static void Update_5534_GAU_StrongholdHP() => Refresh(HudPath("5534_WIN_StrongholdHP"));

    /// <param name="gone">
    /// Milliseconds since the trial began, for a player who returns after a lost connection. In a new trial it is ignored: some servers send something else.
    /// </param>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_PDUN_LEFTTIME)]
    void OnTrialBegun(long gone)
    {
        (PriDunStartTime, PDungeonClearTime) = (Player.CurSyncTime - TimeSpan.FromMilliseconds(IsTrialNew ? 0 : Math.Max(0, gone)), null);
        IsTrialNew = false;
    }

    string Onxxx_5441_LBL_DunTime()
    {
        var time = PDungeonClearTime is { } clear ? TimeSpan.FromMilliseconds(clear) : Player.CurSyncTime - PriDunStartTime;
        return $@"{time:mm\:ss\.ff}";
    }

    [Serves("5913_BTN_SerchNearEnemy")]
    static void ButtonClicked_5539_BTN_SerchNearEnemy() => CSLocalMapViewController.Instance.SelectOtherNPC();

    [Serves("5163_BTN_Cancel", "5913_BTN_Cancel")]
    static void ButtonClicked_5539_BTN_Cancel() => CSLocalMapViewController.Instance.FreeSelectObject();
}
