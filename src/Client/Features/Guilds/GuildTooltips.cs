/*
 * Opens the tooltip of a guild skill and fills the labels of the skill and guild tooltips. Each
 * level of a skill is a row of the GuildSkill table with its own ID, and the next level is read
 * from the ID that follows. The levels of a skill therefore need consecutive IDs. The requirement
 * labels compare that next row with the player's own guild through `Needs`.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The tooltips of a guild's skill (5331) and of a guild (5378).</summary>
sealed class GuildTooltips : WindowCode<GuildTooltips>
{
    /// <summary>Shows the tooltip for a skill. The last level has another one, without a next level.</summary>
    public static void Update_5331_TLT_GuildSkill(PnxControl source, long guildSkillID)
    {
        // `NextSkill` adds one to the ID, so subtracting one here reads the skill's own row: for
        // skill 12 it gets 11 and reads row 12. If the current level equals the highest, layout 1
        // is opened, otherwise layout 2.
        var isLast = NextSkill("GLDSKL_CURLV", guildSkillID - 1) == NextSkill("GLDSKL_MAXLV", guildSkillID - 1);
        // An ID of zero or less, as in a row without a skill, opens no tooltip.
        if (guildSkillID > 0)
            Gui.AddTooltip(source, GUIPath($"GUI/ToolTips/5331_TLT_GuildSkill{(isLast ? 1 : 2)}"), _FIN_GBLD_ID, guildSkillID);
    }

    static string? Onxxx_5331_LBL_SkillName(long skill) => Data.GetKoreanName("GuildSkill", "GLDSKL_NAME", skill);

    static string? Onxxx_5331_LBL_SkillDesc(long skill) => Data.GetKoreanName("GuildSkill", "GLDSKL_DESC", skill);

    static string? Onxxx_5331_LBL_NextSkillName(long skill) => Onxxx_5331_LBL_SkillName(skill + 1);

    static string? Onxxx_5331_LBL_NextillDesc(long skill) => Onxxx_5331_LBL_SkillDesc(skill + 1);

    static string Onxxx_5331_LBL_ReqSkill1(PnxLabel label, long skill) => Needs(label, 3900405, NextSkill("GLDSKL_LV_VALUE", skill), _FIN_GLD_LEVEL);

    static string Onxxx_5331_LBL_ReqSkill2(PnxLabel label, long skill) =>
        Needs(label, 3900404, NextSkill("GLDSKL_COST_VALUE", skill), _FIN_GLD_CURSCORE);

    /// <summary>What the next level requires, in green if the guild has it.</summary>
    static string Needs(PnxLabel label, long text, long needed, long var)
    {
        // Without a guild there is nothing to compare, so the text is empty and the label keeps
        // its colour.
        if (Guilds.GetMyGuild() is not { } guild)
            return "";
        // Reaching the exact amount is enough: if 500 is needed, 500 is green and 499 is red.
        label.Style.Normal.TextColor = guild.GetVarValue(var) >= needed ? CSColors.BrightGreenColor : CSColors.RedColor;
        return Text(text) + CSUtils.GetString_Currency(needed);
    }

    /// <summary>
    /// Reads the row after the given skill, so callers pass the current level to get the next one.
    /// </summary>
    static long NextSkill(string column, long skill) => Data.GetCSVIntData("GuildSkill", column, skill + 1);

    static ControlContent Onxxx_5378_PIC_CityFlag(PnxControl picture, long guild) =>
        GuildValues.Onxxx_GuildID_LBL_GuildCountryFlagImg(picture, guild);

    /// <summary>
    /// The guild holds only its master's account ID, so the name is looked up separately.
    /// </summary>
    static ControlContent Onxxx_5378_LBL_LeaderConts(long guild) =>
        Guilds.FindGuild(guild) is { } found ? ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(found.MasterAID)) : "";

    static string Onxxx_5378_LBL_MemCountConts(long guild) => Guilds.FindGuild(guild) is { } found ? $"{found.GuildMemberCount}" : "";
}
