using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Explains a privilege: what it does, what its next level brings, and what this requires.</summary>
sealed class PrivilegeTooltip : WindowCode<PrivilegeTooltip>
{
    PnxButton? pointed;

    [Serves("5562_BTN_BattleProperty")]
    void Over_5562_BTN_CityProperty(PnxButton button, long privilege)
    {
        if (privilege <= 0)
            return;
        var isLearned = privilege % 10 > 0;
        var kind = isLearned && Privileges.Cell("STPDT_BTL_POINT", privilege + 1) >= 0 ? 3 : isLearned || button.Enabled ? 1 : 2;
        Gui.AddFixedTooltip(button, GUIPath($"GUI/ToolTips/5330_TLT_PublicOfficeSkill{kind}"), _FIN_PBUF_ID, privilege);
        pointed = button;
    }

    [Serves("5562_BTN_BattleProperty")]
    void Out_5562_BTN_CityProperty() => pointed = null;

    static string? Onxxx_5330_LBL_SkillName(long privilege) => Data.GetKoreanName("StipendTech", "STPDT_NAME", LevelToTell(privilege));

    static string? Onxxx_5330_LBL_SkillDesc(long privilege) => Data.GetKoreanName("StipendTech", "STPDT_DESC", LevelToTell(privilege));

    static string? Onxxx_5330_LBL_NextSkillName(long privilege) => Data.GetKoreanName("StipendTech", "STPDT_NAME", privilege + 1);

    static string? Onxxx_5330_LBL_NextillDesc(long privilege) => Data.GetKoreanName("StipendTech", "STPDT_DESC", privilege + 1);

    static string? Onxxx_5330_LBL_MaxActDesc(long privilege) =>
        Text(Privileges.Cell("STPDT_CURLV", LevelToTell(privilege)) >= Privileges.Cell("STPDT_MAXLV", LevelToTell(privilege)) ? 3900407 : 3900406);

    /// <summary>The points that must be spent on the board before the next level.</summary>
    static string Onxxx_5330_LBL_ReqSkill1(PnxLabel label, long privilege)
    {
        var next = privilege + 1;
        var (asked, spent) = Privileges.Cell("STPDT_TYPE", next) == PrivilegeRules.CityBoard
            ? (Privileges.Cell("STPDT_BLD_POINT", next), CSStipendInfo.Instance.AccUsingAffairCount)
            : (Privileges.Cell("STPDT_BTL_POINT", next), CSStipendInfo.Instance.AccUsingBattleCount);
        label.Style.Normal.TextColor = spent >= asked ? CSColors.BrightGreenColor : CSColors.RedColor;
        return asked < 1 ? "" : $"{Text(3900393)}: {asked}";
    }

    /// <summary>Another privilege that must be learned first.</summary>
    static string Onxxx_5330_LBL_ReqSkill2(PnxLabel label, long privilege)
    {
        var asked = Privileges.Cell("STPDT_REQ_SPAWN", privilege + 1);
        if (asked < 1)
            return "";
        var isThere = Player.GetMyPlayerBufBySameTypes(Privileges.Cell("STPDT_PBUF", asked)) != null;
        label.Style.Normal.TextColor = isThere ? CSColors.BrightGreenColor : CSColors.RedColor;
        return $"{Text(3900394)}: {Data.GetKoreanName("StipendTech", "STPDT_NAME", asked)}";
    }

    /// <summary>The level that the tooltip explains: the present one, or the first if the privilege has not been learned.</summary>
    static long LevelToTell(long privilege) => privilege % 10 == 0 ? privilege + 1 : privilege;

    /// <summary>Updates the tooltip if the pointer is still on a privilege that has changed.</summary>
    public void TellAgain()
    {
        if (pointed is { } button && button.Exists())
            Over_5562_BTN_CityProperty(button, button.VarKeyValue);
    }
}
