/*
 * Fills the table of applicants in the guild window and sends the answers to them. Filling the
 * rows also decides whether the details and the buttons are shown, and selecting a row hands that
 * account to the details group. The buttons for accepting and refusing get their applicant from
 * the table's selection through ChosenBeside.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The players who have applied to the guild. Master and deputy decide about them, and can invite others (5540, fifth tab).</summary>
sealed class GuildApplicants : WindowCode<GuildApplicants>
{
    readonly MovingRows rows = new();

    void Rows_5540_TXT_ApplicantList(PnxTextureTable table)
    {
        var applicants = Guilds.GetMyGuild()?.GetApplicantList() ?? [];
        // ChosenBeside asks these rows whether they are moving, so they have to be told of each
        // list that the table gets.
        rows.Follow(applicants);
        GuildWindow.FillPeople(table, applicants);
        table.ParentWindow!.SetHidableControl<PnxGroup>("5540_GRP_ApplicantInfo", applicants.Count > 0);
        Update_ApplicantBTNHidable(table.ParentWindow!, GuildWindow.OwnDuty);
    }

    static void Clicked_5540_TXT_ApplicantList(PnxTextureTable table, long applicant)
    {
        if (applicant > 0)
            UpdateContentsGroup(table.ParentWindow, "5540_GRP_ApplicantInfo", _FIN_GMEM_AID, applicant);
    }

    static void Update_ApplicantBTNHidable(PnxWindow window, long dutyID)
    {
        window.SetHidableControl<PnxButton>("5540_BTN_ApplicantInvite", GuildManager.IsGuildVisMaster(dutyID));
        window.SetHidableControl<PnxGroup>("5540_GRP_Applicant_Button", GuildManager.IsGuildVisMaster(dutyID));
        if (!GlobalConfig.Instance.IsTessel)
            return;
        window.GetControlByType<PnxGroup>("5540_GRP_ApplicantCMD")?.Style.Normal.Background = null;
        window.SetHidableControl<PnxLabel>("5540_LBL_ApplicantIntrodConts", false);
    }

    /// <summary>
    /// The pattern needs at least one element, so a missing guild and an empty list both show the
    /// text.
    /// </summary>
    static ControlContent Onxxx_5540_LBL_NoApplicants() =>
        Guilds.GetMyGuild()?.GetApplicantList() is [_, ..] ? ControlContent.Nothing : Text(5540951);

    /// <summary>
    /// Gives 0 while the rows are moving, and both callers act only on keys above 0, so a click at
    /// that moment decides about nobody.
    /// </summary>
    long ChosenBeside(PnxButton button) =>
        rows.AreMoving ? 0 : button.ParentWindow!.GetSelectedKeyValueInTable("5540_TXT_ApplicantList");

    void ButtonClicked_5540_BTN_ApplicantAccept(PnxButton button)
    {
        // Accepting has no request of its own: the applicant becomes a member by getting the duty
        // of a commoner.
        if (ChosenBeside(button) is > 0 and var applicant)
            Guilds.RequestUpdateGuildMemberDuty(applicant, GuildDuty.GuildDuty_Commoner);
    }

    void ButtonClicked_5540_BTN_ApplicantRefusal(PnxButton button)
    {
        if (ChosenBeside(button) is > 0 and var applicant)
            Guilds.AckDenyGuildJoin(applicant);
    }

    static void ButtonClicked_5540_BTN_ApplicantInvite() => GuildInvitations.Open_5545_WIN_Invitation();
}
