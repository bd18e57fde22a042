/*
 * Shows the guilds page by page and lets a player without a guild found one or apply. The page
 * number lives in Guilds, not here: the arrows change it, and the rows, the page mark and the
 * state of the arrows are read from it. Joining only requests the selected guild's description;
 * the window for the application opens when that arrives.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The list of all guilds, where the player applies to one or founds his own (5540, first tab).</summary>
sealed class GuildList : WindowCode<GuildList>
{
    const string Left = "5540_BTN_PublicizeArrowLeft";
    const string Right = "5540_BTN_PublicizeArrowRight";

    public static void Update_5540_GRP_Publicize(PnxWindow window)
    {
        Update_CatalogBTNHidable(window, GuildWindow.OwnDuty);
        window.SetEnableControl<PnxButton>(Left, Guilds.CurGuildPage > 1);
        // On page 1 of 4 only this arrow works, on page 4 only the left one. The handlers of the
        // arrows test no range themselves and rely on this.
        window.SetEnableControl<PnxButton>(Right, Guilds.CurGuildPage < Guilds.ToTalGuildPage);
    }

    static void Update_CatalogBTNHidable(PnxWindow window, long dutyID)
    {
        // A waiting application counts as joined here, as WordsOnApplication shows: it looks for
        // one only if IsGuildJoin is true. Such a player therefore sees neither of these two
        // buttons, only the one for cancelling.
        window.SetHidableControl<PnxButton>("5540_BTN_PublicizeCreate", !Guilds.IsGuildJoin());
        window.SetHidableControl<PnxButton>("5540_BTN_PublicizeJoin", !Guilds.IsGuildJoin());
        window.SetHidableControl<PnxButton>("5540_BTN_PublicizeCancel", GuildManager.IsGuildJoining(dutyID));
    }

    /// <summary>What the player can do with this list, or which guild has not answered his application.</summary>
    public static string? WordsOnApplication() => !Guilds.IsGuildJoin() ? Text(3900449)
        : GuildManager.IsGuildJoining(GuildWindow.OwnDuty) && Guilds.GetGuildName(Guilds.GetMyGuildID(), out var guild)
            ? TypedText.Quote(guild) + Text(3900448)
        : "";

    static void Rows_5540_TXT_PublicizeList(PnxTextureTable table)
    {
        // Remembered before the rows are filled, so that the selection can follow the guild to its
        // new row.
        var chosen = table.SelectedKey;
        GuildWindow.FillInPlace(table, Guilds.GetCurGuildPageList(), _FIN_GLD_ID);
        // The index is negative if the guild isn't on this page; then nothing is restored. No
        // event is raised, since the player hasn't chosen anything anew.
        if (table.GetIndexByKeyValue(chosen) is >= 0 and var index)
            table.ChooseOnly(index, raiseEvent: false);
    }

    static string Onxxx_5540_LBL_PublicizeMark() => $"{Guilds.CurGuildPage} / {Guilds.ToTalGuildPage}";

    /// <summary>
    /// The first test keeps a row without a guild from being marked when the player's own guild ID
    /// is 0 as well.
    /// </summary>
    static ControlContent Onxxx_5540_BOX_PublicizeMine(long guild) => ControlContent.ShownIf(guild > 0 && guild == Guilds.GetMyGuildID());

    /// <summary>For example "[Kiln]", in the country's colour.</summary>
    static string Onxxx_5540_LBL_PublicizeNation(PnxLabel label, long guild)
    {
        if (Guilds.FindGuild(guild) is not { } found)
            return "";
        var country = PlayerValues.CountryRow(found.GetVarValue(_FIN_GLD_NATION));
        // The colour is set on the label while its text is made, so it follows the guild that the
        // row shows at the moment.
        label.Style.Normal.TextColor = CSColors.OfCountry(country);
        return $"[{PlayerValues.CountryName(country)}]";
    }

    static void ButtonClicked_5540_BTN_PublicizeArrowLeft() => Guilds.CurGuildPage--;

    static void ButtonClicked_5540_BTN_PublicizeArrowRight() => Guilds.CurGuildPage++;

    static void ButtonClicked_5540_BTN_PublicizeCreate()
    {
        GuildWindow.Close_5540_WIN_Guild();
        GuildFounding.Open_5541_WIN_GuildCreate();
    }

    /// <summary>Requests the description of the selected guild, which the player reads before he applies.</summary>
    static void ButtonClicked_5540_BTN_PublicizeJoin(PnxButton button)
    {
        // The lookup may give 0 or less if nothing is selected; then the player is told to select
        // a guild.
        if (button.ParentWindow!.GetSelectedKeyValueInTable("5540_TXT_PublicizeList") is >= 1 and var guild)
            Guilds.RequestGuildDetailInfo(guild);
        else
            MsgSystem.OnMsg("GDSYS_NOSELECTED_LIST");
    }

    static void ButtonClicked_5540_BTN_PublicizeCancel() => Guilds.AckyGuilWithdrawal(Player.AID);
}
