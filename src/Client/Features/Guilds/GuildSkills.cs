using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The roll call, and the guild's skills: members use them, officers upgrade them (5540, third tab).</summary>
sealed class GuildSkills : WindowCode<GuildSkills>
{
    const string Skills = "GuildSkill";
    const string SkillTable = "5540_TXT_EstablishmentUse";

    /// <summary>After an upgrade, the next level of the skill takes its row, at another price.</summary>
    readonly MovingRows rows = new();

    public static void UpdateEstablishment(PnxWindow window) =>
        window.SetEnableControl<PnxButton>("5540_BTN_EstablishAttend", Guilds.IsGuildAttendable());

    /// <summary>Updates the list with the remaining times.</summary>
    public void Update_5540_TXT_EstablishmentUse()
    {
        if (FindControl<PnxTextureTable>(GuildWindow.Path, SkillTable) is { } table)
            Rows_5540_TXT_EstablishmentUse(table);
    }

    void Rows_5540_TXT_EstablishmentUse(PnxTextureTable table)
    {
        var skills = Guilds.GetMyGuild()?.GetBuildingList() ?? [];
        rows.Follow(skills);
        GuildWindow.FillInPlace(table, skills, _FIN_GBLD_ID);
    }

    static string Onxxx_5540_LBL_EstablishScoreGuildConts() =>
        Guilds.GetMyGuild() is { } guild ? CSUtils.GetString_Currency(guild.GetCount(_FIN_GLD_CURSCORE)) : GuildWindow.Missing;

    static string Onxxx_5540_LBL_EstablishScoreUserConts() =>
        CSUtils.GetString_Currency(Math.Max(0, Guilds.GetKeyValueByKeyName(Player.AID, _FIN_GMEM_PRESENT)));

    static ControlContent Onxxx_5540_PIC_EstablishIcon(long skill) =>
        ControlContent.Picture(skill < 1 ? null : Data.GetCSVData(Skills, "GLDSKL_ICON", skill));

    static string? Onxxx_5540_LBL_EstablishUseName(PnxLabel label, long skill)
    {
        label.Style.Normal.TextColor = UseOf(skill) != null ? CSColors.GoldColor : CSColors.DarkBeigeColor;
        return skill < 1 ? "" : Data.GetKoreanName(Skills, "GLDSKL_NAME", skill);
    }

    static ControlContent Onxxx_5540_BOX_EstablishInUse(long skill) => ControlContent.ShownIf(UseOf(skill) != null);

    /// <summary>The remaining time of the skill, or what the player needs to use it.</summary>
    static string Onxxx_5540_LBL_EstablishUseState(PnxLabel label, long skill)
    {
        if (skill < 1)
            return "";
        if (UseOf(skill) is not { } use)
        {
            label.Style.Normal.TextColor = CheckUseGuildSkill(skill) ? CSColors.SandyBrownColor : CSColors.DarkPinkColor;
            return $"{Text(3900398)}{Cell("GLDSKL_REQ_PRES", skill)}{Text(3900399)}";
        }
        var left = Player.GetLeftTime(use.GetVarValue(_FIN_PBUF_LTIME));
        label.Style.Normal.TextColor = CSColors.GreenColor;
        if (left <= TimeSpan.Zero || Guilds.FindGuildBuiling(Guilds.GetMyGuildID(), skill) is null)
            return Text(3900019) ?? "";
        return $"{Text(3900019)} ({(left.TotalHours < 1 ? $"{left:mm\\:ss}" : $"{left:hh\\:mm\\:ss}")})";
    }

    /// <summary>Shows the button for an upgrade to officers. It is enabled if the guild has the level and the points for it.</summary>
    static ControlContent Onxxx_5540_BTN_EstablishBasicDevelop(PnxButton button, long skill)
    {
        button.Enabled = CheckGuildBuildingLevelUp(skill);
        return GuildManager.IsGuildVisMaster(GuildWindow.OwnDuty) ? Text(3900063) : ControlContent.Nothing;
    }

    static string? Onxxx_5540_BTN_EstablishUse(PnxButton button, long skill)
    {
        button.Enabled = CheckUseGuildSkill(skill) && Player.MyNation?.PlayerBufs[Cell("GLDSKL_PBUF", skill)] is null;
        return Text(3900400);
    }

    static void ButtonClicked_5540_BTN_EstablishAttend() => Guilds.RequestAttendance();

    static void ButtonClicked_5540_BTN_EstablishUse(long skill)
    {
        if (CheckUseGuildSkill(skill))
            Guilds.ActUseGuildSkill(skill);
    }

    void ButtonClicked_5540_BTN_EstablishBasicDevelop(long skill)
    {
        if (!rows.AreMoving && CheckGuildBuildingLevelUp(skill))
            Guilds.ReqGuildBuilingLevelUp(skill);
    }

    /// <summary>Whether the player has answered enough roll calls to use a skill.</summary>
    static bool CheckUseGuildSkill(long buildingID) =>
        Guilds.FindGuildMemberByAID(Player.AID) is { } member && member.GetCount(_FIN_GMEM_PRESENT) >= Cell("GLDSKL_REQ_PRES", buildingID);

    static bool CheckGuildBuildingLevelUp(long buildingID) =>
        Guilds.GetMyGuild() is { } guild && GuildRules.CanLearn(Data.Tables, buildingID, guild.Level, guild.GetVarValue(_FIN_GLD_CURSCORE));

    /// <summary>The buttons of a row have the same tooltip as the row: what the skill does, and the price of its next level.</summary>
    [Serves("5540_BTN_EstablishUse", "5540_BTN_EstablishBasicDevelop")]
    static void Over_5540_TXT_EstablishmentUse(PnxControl place, long skill) => GuildTooltips.Update_5331_TLT_GuildSkill(place, skill);

    static long Cell(string column, long skill) => Data.GetCSVIntData(Skills, column, skill);

    /// <summary>The player's buff from this skill, at any of its levels.</summary>
    static PlayerBuf? UseOf(long skill) => Player.GetUseGuildPBuf(Cell("GLDSKL_PBUF", skill), Cell("GLDSKL_MAXLV", skill));
}
