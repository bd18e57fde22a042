/*
 * Fills the lists of applicants and chosen fighters, and reads members' application states and
 * roles, also for the other windows of the guild war. The row methods fetch a list from the guild,
 * pass it to a MovingRows and write the count label; the cell methods then work on one member's
 * AID. A click goes through Decide and RequestForWar and changes nothing here: the outcome shows
 * once GuildWarWindow is refreshed by the changed member variables.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GWAR_APPLY_COMMAND;
using static Larkon.Shared.GWAR_APPLY_STATE;
using static Larkon.Shared.GWAR_ROLE;

namespace ZPGUIManager;

/// <summary>The members who have applied to fight for the guild, and those whom its officers have chosen (5580, fourth tab).</summary>
sealed class GuildWarFighters : WindowCode<GuildWarFighters>
{
    const long WhenToApply = 5580942;
    const long WhoFights = 5580943;

    /// <summary>
    /// Each list has its own MovingRows, fed by its row method and asked by Decide, so movement in
    /// one list doesn't block clicks in the other.
    /// </summary>
    readonly MovingRows waiting = new();
    readonly MovingRows fighting = new();

    /// <summary>The state of the player's own application.</summary>
    public static GWAR_APPLY_STATE OwnState => GetGuildMemberWarState(Player.AID);

    /// <summary>The state of a member's application.</summary>
    static GWAR_APPLY_STATE GetGuildMemberWarState(long memberAID) =>
        (GWAR_APPLY_STATE?)Guilds.FindGuildMemberByAID(memberAID)?.GetVarValue(_FIN_GMEM_GWAR_APPLY_STATE)
            is >= GWAR_APPLY_STATE_INIT and <= GWAR_APPLY_STATE_ACCEPT and var state ? state : GWAR_APPLY_STATE_DEFAULT;

    /// <summary>
    /// The cast keeps null for an unknown member. Null, or a value outside the range from vice
    /// general to general, fails the pattern and gives the normal role.
    /// </summary>
    public static GWAR_ROLE GetGuildMemberRole(long memberAID) =>
        (GWAR_ROLE?)Guilds.FindGuildMemberByAID(memberAID)?.GetVarValue(_FIN_GMEM_GWAR_ROLE)
            is >= GWAR_ROLE_VICE_GENERAL and <= GWAR_ROLE_GENERAL and var role ? role : GWAR_ROLE_NORMAL;

    public static string? GetStrGuildWarRole(GWAR_ROLE role) =>
        Text(role switch { GWAR_ROLE_GENERAL => 3900574, GWAR_ROLE_VICE_GENERAL => 3900575, _ => 3900576 });

    public static bool CheckGuildMemberRoleGenralOrMore(long memberAID) => GetGuildMemberRole(memberAID) != GWAR_ROLE_NORMAL;

    /// <summary>Changes a member's role in the war. Only officers can do this, while applications are open.</summary>
    public static void ReQuestChangedRole(long memberAID, GWAR_ROLE role)
    {
        // Asking for the role that the member already has sends nothing. An unknown member counts
        // as normal, so that role isn't requested for him either.
        if (role != GetGuildMemberRole(memberAID))
            Guilds.RequestGWarApply((long)GWAR_APPLY_COMMAND_ROLE, memberAID, (long)role);
    }

    /// <summary>
    /// The last argument holds the role in ReQuestChangedRole; the commands sent from here carry
    /// none, hence 0.
    /// </summary>
    public static void RequestForWar(GWAR_APPLY_COMMAND command, long member) => Guilds.RequestGWarApply((long)command, member, 0);

    public static void Update_5580_GRP_EditGWar(PnxWindow window)
    {
        window.SetEnableControl<PnxButton>("5580_BTN_GWarParticipation", GuildWarWindow.IsMember && GuildWarWindow.WarState == GuildWarState.Applications);
        window.SetHidableControl<PnxTextureTable>("5580_TXT_ApplicantList", HasLists);
        window.SetHidableControl<PnxTextureTable>("5580_TXT_ParticipantList", HasLists);
    }

    /// <summary>
    /// Stays true during the war, so the lists remain visible after applications have closed, while
    /// MayDecide no longer allows decisions.
    /// </summary>
    static bool HasLists => GuildWarWindow.IsMember && GuildWarWindow.WarState != GuildWarState.Over;

    static ControlContent Onxxx_5580_LBL_WhenToApply() => HasLists ? ControlContent.Nothing : Text(WhenToApply);

    static ControlContent Onxxx_5580_LBL_WhoFights() =>
        HasLists && Guilds.GetMyGuild()?.GetCWarParticipantList() is { Count: > 0 } ? ControlContent.Nothing : Text(WhoFights);

    /// <summary>Whether the player can decide about a member with an application in this state: he must be an officer, and applications must be open.</summary>
    static bool MayDecide(long member, GWAR_APPLY_STATE state) =>
        GuildWarWindow.WarState == GuildWarState.Applications && GuildRules.IsOfficer(GuildWindow.OwnDuty) && GetGuildMemberWarState(member) == state;

    RowKeys Rows_5580_TXT_ApplicantList(PnxTextureTable table)
    {
        var members = Guilds.GetMyGuild()?.GetCwarApplicantListList() ?? [];
        waiting.Follow(members);
        // With 12 members in the list, 5 of them in the applied state, the label reads (5/12)
        // while applications are open. In other states of the war the second number is 0.
        var (applied, all) = (members.Count(member => GetGuildMemberWarState(member) == GWAR_APPLY_STATE_APPLY),
            GuildWarWindow.WarState == GuildWarState.Applications ? members.Count : 0);
        table.ParentWindow?.GetControl("5580_LBL_ApplicantCountConts")?.Text = $"({applied}/{all})";
        return new(members, _FIN_GMEM_AID);
    }

    /// <summary>
    /// An officer gets an empty text, because his rows have the button to agree for the same state.
    /// </summary>
    static string? Onxxx_5580_LBL_ApplicantState(long member) =>
        !GuildRules.IsOfficer(GuildWindow.OwnDuty) && GetGuildMemberWarState(member) == GWAR_APPLY_STATE_APPLY ? Text(3900413) : "";

    static ControlContent Onxxx_5580_BTN_ApplicantAgree(long member) =>
        MayDecide(member, GWAR_APPLY_STATE_APPLY) ? Text(5580921) : ControlContent.Nothing;

    void ButtonClicked_5580_BTN_ApplicantAgree(long member) => Decide(waiting, GWAR_APPLY_COMMAND_ACCEPT, member);

    RowKeys Rows_5580_TXT_ParticipantList(PnxTextureTable table)
    {
        // Once the war is over the rows are emptied as well as hidden, so the count falls back to
        // 0.
        var members = HasLists ? Guilds.GetMyGuild()?.GetCWarParticipantList() ?? [] : [];
        fighting.Follow(members);
        table.ParentWindow?.GetControl("5580_LBL_ParticipantCountConts")?.Text = $"({members.Count}/{GuildWarRules.MostFighters})";
        return new(members, _FIN_GMEM_AID);
    }

    static void Onxxx_5580_LBL_ParticipantBG(PnxLabel ground, long member) =>
        ground.Style.Normal.Background = (GuildMembers.IsOnline(member) ? ground.Style.Active : ground.Style.Focused).Background;

    static ControlContent Onxxx_5580_BTN_ParticipantCancel(long member) =>
        MayDecide(member, GWAR_APPLY_STATE_ACCEPT) ? Text(5580922) : ControlContent.Nothing;

    void ButtonClicked_5580_BTN_ParticipantCancel(long member) => Decide(fighting, GWAR_APPLY_COMMAND_DENY, member);

    /// <summary>
    /// A click while the rows are moving is dropped, not queued, so the player has to click again.
    /// </summary>
    static void Decide(MovingRows rows, GWAR_APPLY_COMMAND command, long member)
    {
        if (!rows.AreMoving)
            RequestForWar(command, member);
    }

    /// <summary>Shows a member's role. It can't be changed here.</summary>
    static void Onxxx_5580_DDL_ParticipantClass(PnxDropDownList list, long member)
    {
        // The list is filled anew at each call, so the old entries must go first or the roles
        // would pile up.
        list.Clear();
        for (var role = GWAR_ROLE_GENERAL; role >= GWAR_ROLE_NORMAL; role--)
            list.AddItem((long)role, GetStrGuildWarRole(role) ?? "").Selected = role == GetGuildMemberRole(member);
        list.Enabled = false;
    }
}
