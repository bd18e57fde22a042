/*
 * Handles the windows through which a player gets to his own guild house, to the guild quarter and
 * to the houses of others. The buttons only send requests or ask the view controller to move; the
 * map changes elsewhere. PlunderPercent, a value from the server, decides whether other guilds'
 * houses are open, and with it the texts and the house button. The quarter is divided into layers
 * numbered from 1, and a request for layer 0 leads to the part with the player's own guild.
 * Questions answered in dialogs return to the methods marked with DialogAnswer.
 */
using System.Globalization;
using Larkon.Client;
using static Larkon.Client.BGMapState;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The ways to the guild houses: the gate beside the castle (5598), the sign in their quarter (5291), and the window about a house (5599).</summary>
sealed class HouseWays : WindowCode<HouseWays>
{
    static string EnterPath => GUIPath("GUI/UIGuildAgit/5598_WIN_EnterGuild");

    static string InfoPath => GUIPath("GUI/UIGuildAgit/5599_WIN_GuildAreaInfo");

    static string MovementPath => GUIPath("GUI/UIMovement/5291_WIN_GuildAreaMovement");

    /// <summary>How much raiders can take now, in percent of the usual amount; 0 while the houses are closed.</summary>
    static long PlunderPercent => GlobalInfo.Instance.GetVarValue(_FIN_GLOVAR_FLAGWAR_STEALPERCENT);

    public static void Open_5598_WIN_EnterGuild()
    {
        if (!IsOpened(EnterPath))
            AddGUIObject(EnterPath);
    }

    /// <summary>
    /// The answer to RequestCreateGuildAgit: once the server has made the house, the gate is shown
    /// so that the player can enter it.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_CREATE_GUILDAGIT_PAR0)]
    static void HouseIsBuilt() => ShowAnswer(EnterPath);

    /// <summary>
    /// Only a value above the usual 100 percent selects the other text; 100 itself and 0, for
    /// closed houses, give the ordinary one.
    /// </summary>
    static string? Onxxx_5598_LBL_GuildArea() => Text(PlunderPercent > 100 ? 3941024 : 3941023);

    static void ButtonClicked_5598_BTN_GuildAgit(PnxButton button)
    {
        RequestEnterGuildAgit(Guilds.GetMyGuildID());
        DeleteGUIObject(button.ParentWindow);
    }

    static void ButtonClicked_5598_BTN_GuildArea(PnxButton button)
    {
        // The ranking is requested along with the move, and 0 stands for no particular layer, as
        // when no number is typed at the sign.
        Guilds.RequestGuildChaosRankList();
        CSBackGroundViewController.Instance.RequestMoveGuildArea(0);
        DeleteGUIObject(button.ParentWindow);
    }

    static void ButtonClicked_5598_BTN_Cancel(PnxButton button) => DeleteGUIObject(button.ParentWindow);

    /// <summary>
    /// The last number separates the two uses of this command: 0 here for an ordinary visit, 1 when
    /// the player has agreed to one of the attack questions below.
    /// </summary>
    static void RequestEnterGuildAgit(long guild) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, guild, 0);

    [DialogAnswer("GASYS_BUILDGA_CONFIRM")]
    static void RequestCreateGuildAgit() => CSGameConnector.Instance.Request(PCCOMMAND_CG_CREATE_GUILDAGIT_PAR0);

    /// <summary>
    /// Three different questions lead to the same request, and each hands over the guild whose
    /// house is meant.
    /// </summary>
    [DialogAnswer("GAWSYS_ATTACK_WAITING_TIME")]
    [DialogAnswer("GAWSYS_ATTACK_RECHARGE_02")]
    [DialogAnswer("GAWSYS_ATTACK_RECHARGE")]
    static void OnGAWSYS_ATTACK_WAITING_TIME(long guild) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, guild, 1);

    /// <summary>Leaves the house. If the player has taken something since the question was asked, a second question warns him.</summary>
    [DialogAnswer("GAWSYS_GA_OUT")]
    [DialogAnswer("GAWSYS_NOPILLAGE_EXIT")]
    static void OnGAWSYS_GA_OUT()
    {
        // Checked when the player answers, not when he was asked, since he can pick something up
        // in between.
        if (HouseYard.IsLaden)
            MsgSystem.OnMsg("GAWSYS_LOOT_STAYS");
        else
            LeaveHouse();
    }

    /// <summary>
    /// The answer to the second question leaves without checking the load again; going back through
    /// the check would repeat the question as long as the player carries something.
    /// </summary>
    [DialogAnswer("GAWSYS_LOOT_STAYS")]
    static void LeaveHouse() => CSBackGroundViewController.Instance.RequestLeaveGuildAgit(BGMapS_MYCity);

    /// <summary>Shows the number of this part of the guild quarter, and the buttons for the next ones.</summary>
    public static void Open_5291_WIN_GuildAreaMovement(long layers, long layer)
    {
        // No window is returned if it can't be added on this map. The number of layers is the
        // first key and the present layer the second; handlers with one number receive the second,
        // those with two receive both.
        if (FloorWindows.AddOnMap(MovementPath, BGMapS_Guild_City) is { } window)
            UpdateContents(window, layers, layer);
    }

    static string Onxxx_5291_TXF_GAreaNumber(long layer) => $"{layer}";

    /// <summary>
    /// With the next handler this keeps the arrows within 1 and the number of layers. With 5
    /// layers, the left arrow is off on layer 1 and the right one on layer 5, so the clicks needn't
    /// check the limits.
    /// </summary>
    static void Onxxx_5291_BTN_LeftArrow(PnxButton arrow, long layer) => arrow.Enabled = layer > 1;

    static void Onxxx_5291_BTN_RightArrow(PnxButton arrow, long layers, long layer) => arrow.Enabled = layer < layers;

    static void ButtonClicked_5291_BTN_LeftArrow(long layer) => GoToLayer(layer - 1);

    static void ButtonClicked_5291_BTN_RightArrow(long layer) => GoToLayer(layer + 1);

    /// <summary>
    /// The Enter key does the same as the button. The field can stand in for the button because
    /// only its window is used.
    /// </summary>
    static void Entered_5291_TXF_GAreaNumber(PnxTextField field) => ButtonClicked_5291_BTN_GuildArea(field);

    /// <summary>Goes to the part with the typed number. Without a number, the player comes to that of his own guild.</summary>
    static void ButtonClicked_5291_BTN_GuildArea(PnxControl control)
    {
        var typed = control.ParentWindow?.GetControl("5291_TXF_GAreaNumber")?.Text;
        // "12" goes to layer 12. Empty text, letters, a missing field or a number too large for a
        // long can't be parsed and give 0, the player's own part.
        GoToLayer(long.TryParse(typed, NumberStyles.Integer, CultureInfo.InvariantCulture, out var layer) ? layer : 0);
    }

    public static void Open_5599_WIN_GuildAreaInfo(long guild)
    {
        // The details arrive later. The window opens with what is known already, and
        // Update_5599_LBL_GuildNotice fills it again when the description comes.
        Guilds.RequestGuildDetailInfo(guild);
        if (AddGUIObject(InfoPath, 0, guild) is not { } window)
            return;
        var isInGuild = Guilds.GetMyGuildID() > 0;
        window.SetEnableControl<PnxButton>("5599_BTN_GuildChaos", isInGuild);
        // While the percentage is 0, only the own house can be entered: a member of guild 7 can
        // use the button for guild 7 but not for guild 8. A player without a guild can enter none.
        window.SetEnableControl<PnxButton>("5599_BTN_GuildAgit", isInGuild && (PlunderPercent != 0 || guild == Guilds.GetMyGuildID()));
        window.SetHidableControl<PnxLabel>("5599_LBL_GuildNotice", !GlobalConfig.Instance.IsTessel);
    }

    /// <summary>Called when the guild's description has arrived, or other values of the guild have changed.</summary>
    [OnBinary(PCCOMMAND_GC_GLDINTRO_BIN, Order = 1)]
    public static void Update_5599_LBL_GuildNotice() => Refresh(InfoPath);

    /// <summary>
    /// A guild that isn't known to the client yet shows "-" here and for the leader, until a
    /// refresh finds it.
    /// </summary>
    static ControlContent Onxxx_5599_LBL_Title(long guild) =>
        Guilds.FindGuild(guild) is { } found ? ControlContent.Typed($"{Guilds.NameOf(guild)}  Lv {found.Level}") : "-";

    [Serves("5599_LBL_GuildMaster")]
    static ControlContent Onxxx_GuildID_LBL_GuildLeaderNameStr(long guild) =>
        Guilds.FindGuild(guild) is { } found ? ControlContent.Typed($"{Text(3900615)}: {CSUsersInfo.Instance.GetPlayerName(found.MasterAID)}") : "-";

    /// <summary>
    /// There are three outcomes: the portrait of the leader's commander for a known guild, a fixed
    /// picture for an id below 1, and no picture path for a guild that isn't known yet.
    /// </summary>
    [Serves("5599_PIC_GuildMaster")]
    static ControlContent Onxxx_GuildID_LBL_GuildLeaderCmdImgFR(long guild) => Guilds.FindGuild(guild) is { } found
        ? CommanderPictures.Portrait("CMD_PORTRAIT_FR", Player.GetPlayerInfo(found.MasterAID).NormalData.GetVarValue(_FIN_PC_LEADER_ORI_CMDID))
        : ControlContent.Picture(guild < 1 ? "CompulsoryImg/UI/Compete_Die" : null);

    public static string Onxxx_5599_LBL_GuildPopularPoint(long guild) =>
        CSUtils.GetString_Currency(Guilds.FindGuild(guild)?.GetCount(_FIN_GLD_POPULAR_POINT) ?? 0);

    /// <summary>
    /// Attacks that are left today out of the daily number. The count belongs to the player, so it
    /// is the same whichever guild the window shows.
    /// </summary>
    [Serves("5921_LBL_Count")]
    static string Onxxx_5599_LBL_GuildChaosCount() =>
        $"{Text(3900529)}: {Player.Amount(_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT)}/{FeudRules.AttacksPerDay}";

    /// <summary>The number of visits that are left today. The own house has no limit.</summary>
    static ControlContent Onxxx_5599_LBL_GuildAgitCount(long guild) => guild == Guilds.GetMyGuildID()
        ? ControlContent.Nothing
        : $"{Text(3900529)}: {HouseVisitRules.FreeLeft(Player.Amount(_FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER))}/{HouseVisitRules.Free}";

    static ControlContent Onxxx_5599_LBL_Warning() => PlunderPercent == 0 ? Text(3901124) : ControlContent.Nothing;

    static void ButtonClicked_5599_BTN_GuildAgit(long guild)
    {
        // The test for guild > 0 comes first because a player without a guild could otherwise
        // match an empty id as his own. The own house needs no further check; for another one,
        // Check_EnterOtherGuildAgit decides. The window stays open after the request.
        if (guild > 0 && (guild == Guilds.GetMyGuildID() || Player.Check_EnterOtherGuildAgit(guild)))
            RequestEnterGuildAgit(guild);
    }

    static void ButtonClicked_5599_BTN_GuildChaos(PnxButton button, long guild)
    {
        FeudHud.RequestGuildChaos(guild);
        DeleteGUIObject(button.ParentWindow);
    }

    static void GoToLayer(long layer)
    {
        // The window with details of a place belongs to the layer that the player is leaving, so
        // it is removed before the move is requested.
        Gui.DeleteResourceSubInfoWindow();
        CSBackGroundViewController.Instance.RequestMoveGuildArea(layer);
    }
}
