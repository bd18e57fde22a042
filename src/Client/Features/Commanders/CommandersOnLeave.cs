/*
 * Lists the commanders of TavernRules.OnLeave with portrait, price and lock, and hires the
 * selected one after a question. The ids here are rows of the commander tables, not ids of
 * commanders the player already has. Pointing at a guest shows his price for a moment, and leaving
 * the table brings back the price of the selected one. Hiring goes from the button to a question,
 * and only the answer sends the request.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The second tab of the tavern: commanders on leave, whom the player can hire from a certain level on.</summary>
sealed class CommandersOnLeave : WindowCode<CommandersOnLeave>
{
    /// <summary>
    /// Gives Sentinel.ErrorValue while the window is closed. The callers accept only ids above 0 as
    /// a choice.
    /// </summary>
    static long GetSelectedPubOfficeCmdInCmdID() =>
        FindGUIWindow(PubWindow.Path)?.GetSelectedKeyValueInTable(PubWindow.LeaveTable) ?? Sentinel.ErrorValue;

    /// <summary>Shows the price of a commander, even if he isn't selected.</summary>
    static void Update5555_LBL_EmplyCostConts(long origin) =>
        FindGUIWindow(PubWindow.Path)?.GetControl("5555_LBL_EmplyCostConts")?.Text = PriceOf(origin);

    static string PriceOf(long origin) => origin > 0 ? CSUtils.GetString_Currency(SilverFor(origin)) : "";

    /// <summary>
    /// The price depends on the grade alone, so two commanders of the same grade cost the same.
    /// </summary>
    static long SilverFor(long origin) => TavernRules.SilverOnLeave(Data.GetCSVIntData("Commander2", "CMD_GRADE", origin));

    static IReadOnlyList<long> Rows_5555_TXT_OfficePubSlot() => TavernRules.OnLeave;

    static void Over_5555_BOX_Question(PnxBox question) => Gui.AddFixedTooltip(question, GUIPath("GUI/ToolTips/5351_TLT_PubShadowCmdInfo"), 0, 0);

    /// <summary>Shows details of a commander, or the player's level from which he can be hired.</summary>
    static void Over_5555_TXT_OfficePubSlot(PnxTextureTable guests, long origin)
    {
        // Over an empty place the price stays as it is, instead of being blanked.
        if (origin > 0)
            Update5555_LBL_EmplyCostConts(origin);
        if (IsTooEarly(origin))
            Gui.AddTooltip(guests, GUIPath("GUI/ToolTips/5363_TLT_PubReqLevel"), _FIN_ORIGIN_ID, origin);
        else
            CommanderTooltips.OpenIDCmdInfo(guests, origin);
    }

    static string? Onxxx_5363_LBL_CmdName(long origin) => CommanderNames.GetCommanderName(origin);

    static string Onxxx_5363_LBL_ReqLevel(long origin) => $"{Text(3900409)}{LevelToReturn(origin)}";

    /// <summary>Shows the price of the selected commander again, because the button beside it hires him.</summary>
    static void Out_5555_TXT_OfficePubSlot() => Update5555_LBL_EmplyCostConts(GetSelectedPubOfficeCmdInCmdID());

    static string Onxxx_5555_LBL_EmplyCostConts() => PriceOf(GetSelectedPubOfficeCmdInCmdID());

    /// <summary>
    /// Needs a selection, a high enough level, and a commander who isn't already in the player's
    /// list.
    /// </summary>
    static bool CanClick_5555_BTN_Employ() => GetSelectedPubOfficeCmdInCmdID() is > 0 and var chosen && !IsTooEarly(chosen) && !IsHere(chosen);

    static void ButtonClicked_5555_BTN_Employ()
    {
        var origin = GetSelectedPubOfficeCmdInCmdID();
        if (origin < 1)
            return;
        // The id in the brackets comes back as the parameter of Employ when the player agrees.
        // Nothing is requested before that.
        if (IsHere(origin))
            MsgSystem.OnMsg("NSYS_NOMORE_SHADOW");
        else
            MsgSystem.Ask("NSYS_EMPLOY_SHADOW", [origin], origin, SilverFor(origin));
    }

    [DialogAnswer("NSYS_EMPLOY_SHADOW")]
    static void Employ(long origin) => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_HIRE_PAR1, origin);

    static ControlContent Onxxx_5555_PIC_OfficeCmd(long origin) => CommanderPictures.Portrait("CMD_PORTRAIT_MR", origin);

    static ControlContent Onxxx_5555_BOX_OfficeBlank(long origin) =>
        ControlContent.Picture(CommanderPictures.RimOf(Data.GetCSVIntData("Commander2", "CMD_GRADE", origin)));

    static string Onxxx_5555_LBL_OfficeName(PnxLabel label, long origin) => CommanderKinds.Onxxx_OriginCmdID_LBL_GradeCmdName(label, origin) ?? "";

    static ControlContent Onxxx_5555_BOX_OfficeLock(long origin) =>
        ControlContent.Picture(IsTooEarly(origin) ? "icons/lock" : ControlContent.NoPicture);

    /// <summary>
    /// Being here already counts before the level, so a hired commander never shows a required
    /// level.
    /// </summary>
    static string? Onxxx_5555_LBL_OfficeUsed(long origin) =>
        IsHere(origin) ? Text(5555909) : IsTooEarly(origin) ? $"{Text(5555910)} {LevelToReturn(origin)}" : "";

    /// <summary>
    /// Without a nation the call gives null, and the comparison turns that into false.
    /// </summary>
    static bool IsHere(long origin) => Player.MyNation?.IsOrigindCmdInMyCmdList(origin, 0) == true;

    static long LevelToReturn(long origin) => Data.GetCSVIntData("Commander2", "CMD_REQ_PLV", origin);

    /// <summary>
    /// The required level itself is enough: with 30 required, a player of level 29 is too early and
    /// one of level 30 is not.
    /// </summary>
    static bool IsTooEarly(long origin) => Player.Level < LevelToReturn(origin);
}
