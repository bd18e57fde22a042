/*
 * Reuses one window for whichever player's id it is opened with. The handlers receive that id as
 * lord, and it decides what they show and whom the buttons act on. Clicks only send requests or
 * ask a question. When the server confirms a change to the watch list, WatchList refreshes this
 * window, and the two watch buttons swap.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>A player in the camp of a guild (5601): the points for a victory over him, and the ways to attack.</summary>
sealed class FeudLordWindow : WindowCode<FeudLordWindow>
{
    public static string Path => GUIPath("GUI/UIGuildAgit/5601_WIN_GuildChaosUserInfo");

    public static void Open_5601_WIN_GuildChaosUserInfo(long userAID)
    {
        // An open window is refilled with the new id instead of adding a second one. It may be
        // hidden or behind others, so it is also made visible and its form focused.
        if (FindOpen(Path) is not { } open)
        {
            AddGUIObject(Path, userAID, userAID);
            return;
        }
        open.Visible = true;
        UpdateContents(open, userAID, userAID);
        open.Owner.GetAbove<PnxForm>()?.Focus();
    }

    static void Onxxx_5601_WIN_GuildChaosUserInfo(PnxWindow window, long lord)
    {
        // At most one of the two watch buttons is visible, and neither when the player looks at
        // himself.
        var (isOther, isWatched) = (lord != Player.AID, Player.GetWatchedLordInfo(lord) != null);
        window.SetHidableControl<PnxButton>("5601_BTN_WatchedLord_Register", isOther && !isWatched);
        window.SetHidableControl<PnxButton>("5601_BTN_WatchedLord_Remove", isOther && isWatched);
        window.SetHidableControl<PnxGroup>("5601_GRP_Protected", LordWindows.ProtectedFor(lord) > TimeSpan.Zero);
    }

    static string Onxxx_5601_LBL_UserDesc_02(long lord) => PlayerValues.AmountOf(lord, _FIN_PC_ATTACK_POWER);

    static string Onxxx_5601_LBL_UserDesc_03(long lord) =>
        CSUtils.GetString_Currency(Math.Max(0, Guilds.GetKeyValueByKeyName(lord, _FIN_GMEM_POPULAR_POINT)));

    static string Onxxx_5601_LBL_UserDesc_04(long lord) => $"+{CSUtils.GetString_Currency(Player.GetStealPopularPoint(lord))}";

    static string? Onxxx_5601_BTN_Attack(PnxButton button, long lord)
    {
        button.Enabled = !Guilds.CheckIsMyGuidMember(lord);
        return Text(3901002);
    }

    static void ButtonClicked_5601_BTN_Attack(long lord) => FeudHud.RequestAttackPopularWar(lord);

    static string? Onxxx_5601_BTN_AttackMock(PnxButton button, long lord)
    {
        // Unlike a real attack, practice is open against members of the player's own guild, but
        // not against himself.
        button.Enabled = lord != Player.AID;
        return Text(3941029);
    }

    static void ButtonClicked_5601_BTN_AttackMock(long lord) =>
        MsgSystem.Ask("SYS_ChaosMock_Battle", [lord], lord, FeudRules.SilverForPractice);

    /// <summary>
    /// The last argument, 1, marks practice. FeudHud.RequestAttackPopularWar sends the same command
    /// with 0.
    /// </summary>
    [DialogAnswer("SYS_ChaosMock_Battle")]
    static void Practise(long lord) => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_ATTACK_POPULARWAR_PAR2, lord, 1);

    static void ButtonClicked_5601_BTN_WatchedLord_Register(long lord) => CSGameConnector.Instance.RequestAddWatchedLord(lord);

    [Serves("5602_BTN_InWatchedLord_Remove")]
    static void ButtonClicked_5601_BTN_WatchedLord_Remove(long lord) => CSGameConnector.Instance.RequestRemoveWatchedLord(lord);
}
