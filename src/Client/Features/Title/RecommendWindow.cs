/*
 * Shows the sponsor gifts, the player's own sponsor and the friends he has brought, once the
 * server's list of friends has arrived. Opening the window chooses which groups are visible; the
 * Rows methods then give each table its keys, and the Onxxx methods turn a key into the content of
 * one cell. Gift tables use the gift as key, the friends' table uses the account, where 0 stands
 * for a free place. Sponsor and Player.RecommenderList are read afresh on each call, so the window
 * keeps no copy of them.
 */
using System.Globalization;
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The gifts for bringing friends into the game, the friend who has brought the player, and those whom he has brought.</summary>
sealed class RecommendWindow : WindowCode<RecommendWindow>
{
    /// <summary>
    /// Free rows are added after the friends whatever their number: with 2 friends the table has 8
    /// rows, with none it has 6.
    /// </summary>
    const int FreePlaces = 6;

    static string Path => GUIPath("GUI/CompulsoryGUI/UtilityUI/5593_WIN_Recommend");

    /// <summary>
    /// Below 1 means that the player has no sponsor. RecommendHelp uses the same limit to choose
    /// its text.
    /// </summary>
    public static long Sponsor => Player.Amount(_FIN_PC_RECOMMAND_AID);

    [OnText(PacketCommandID.PCCOMMAND_GC_ACK_RECOMMAND_LIST_BIN, Order = 1)]
    static void Open_5593_WIN_Recommend()
    {
        // This comes before the checks, so the block is lifted even when no window opens.
        Gui.DeleteBlockStateUI();
        if (GUIManager.HasTurnedAway || AddGUIObject(Path, Player.AID, Sponsor) is not { } window)
            return;
        // Above the level of the last gift, a player can't name a sponsor any more.
        var isYoung = Player.Level <= SponsorGifts.All[^1].Level;
        // Exactly one of these three groups is visible. With a sponsor it is the first, whatever
        // the level; without one, a player at the level of the last gift still gets the second,
        // and one level higher he gets the third. This relies on SponsorGifts.All ending with the
        // highest level.
        window.SetVisibleControl<PnxGroup>("5593_GRP_IntrodComplete", Sponsor >= 1);
        window.SetVisibleControl<PnxGroup>("5593_GRP_IntrodPossible", Sponsor < 1 && isYoung);
        window.SetVisibleControl<PnxGroup>("5593_GRP_IntrodImPossible", Sponsor < 1 && !isYoung);
        var hasFriends = Player.RecommenderList.Count > 0;
        window.SetVisibleControl<PnxGroup>("5593_GRP_RecommUser", hasFriends);
        window.SetVisibleControl<PnxGroup>("5593_GRP_RecommDefault", !hasFriends);
        UpdateContents(window, Player.AID, Sponsor);
    }

    /// <summary>
    /// The window for naming a friend doesn't outlive this one.
    /// </summary>
    static void Closed_5593_WIN_Recommend() => RecommendNameWindow.Delete_5594_WIN_RecommendName();

    static IReadOnlyList<long> Rows_5593_TXT_CompenIntrodList() => [.. SponsorGifts.All.Select(gift => gift.ForNewLord)];

    static IReadOnlyList<long> Rows_5593_TXT_CompensRecommList() => [.. SponsorGifts.All.Select(gift => gift.ForSponsor)];

    /// <summary>The castle level at which the new player gets a gift.</summary>
    [TextFunction("FUN_VAL_RECOMMEND_ITEMLEVEL")]
    static long GetRecommendCompenstionItemLevel(long gift) =>
        Array.Find(SponsorGifts.All, one => one.ForNewLord == gift || one.ForSponsor == gift).Level;

    /// <summary>
    /// Both gift tables share this handler, because the level is looked up by the gift in either
    /// column. If a gift occurs in several entries, the first one gives the level.
    /// </summary>
    [Serves("5593_LBL_InRecommLevel")]
    static string Onxxx_5593_LBL_InIntrodLevel(long gift) => $"{GetRecommendCompenstionItemLevel(gift)}";

    /// <summary>The player's friends, and free places which show that there can be more.</summary>
    static IReadOnlyList<long> Rows_5593_TXT_RecommUserList() => [.. Player.RecommenderList, .. new long[FreePlaces]];

    [Serves("5593_PIC_InRecommItem")]
    static ControlContent Onxxx_5593_PIC_InIntrodItem(long kind) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(kind);

    /// <summary>
    /// This and the next three handlers leave a free place empty, so that no player is looked up
    /// for key 0.
    /// </summary>
    static ControlContent Onxxx_5593_BOX_InUserCmd(long friend) =>
        friend < 1 ? ControlContent.Nothing : PlayerValues.Onxxx_PlayerAID_PIC_LeaderCmdImgMR(friend);

    static ControlContent Onxxx_5593_LBL_InUserName(long friend) =>
        friend < 1 ? ControlContent.Nothing : PlayerValues.Onxxx_PlayerAID_LBL_Name(friend);

    static ControlContent Onxxx_5593_LBL_InUserLevel(long friend) =>
        friend < 1 ? ControlContent.Nothing : PlayerValues.Onxxx_PlayerAID_LBL_LevelValue(friend);

    static ControlContent Onxxx_5593_LBL_InUserCountry(PnxControl label, long friend) =>
        friend < 1 ? ControlContent.Nothing : PlayerValues.Onxxx_PlayerAID_LBL_CountryColorAndName(label, friend);

    /// <summary>
    /// The reverse of the handlers above: the text appears in free places and is left out for
    /// friends.
    /// </summary>
    static ControlContent Onxxx_5593_LBL_InUserDefault(long friend) => friend < 1 ? Text(3900728) : ControlContent.Nothing;

    /// <summary>
    /// Counts the friends themselves, not the rows, so the free places don't add to the number.
    /// </summary>
    static string Onxxx_5593_LBL_RecommenderCount() => Player.RecommenderList.Count.ToString(CultureInfo.InvariantCulture) + Text(3900466);

    [Serves("5593_PIC_Default_03_01")]
    static ControlContent Onxxx_5593_PIC_Default_01_01() => CommanderKinds.Onxxx_OriginCmdID_BOX_CmdImgMR(453);

    [Serves("5593_PIC_Default_02_01")]
    static ControlContent Onxxx_5593_PIC_Default_01_02() => CommanderKinds.Onxxx_OriginCmdID_BOX_CmdImgMR(450);
}
