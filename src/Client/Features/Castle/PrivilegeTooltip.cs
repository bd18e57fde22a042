using System.Numerics;
using Larkon.Client;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.PrivilegeTooltip;
using static ZPGUIManager.Privileges;

namespace ZPGUIManager;

/// <summary>Tells beside a privilege what it does, what its next level brings, and what that asks for.</summary>
public sealed partial class GUIManager
{
    internal PnxButton? pointedPrivilege;

    [Serves("5562_BTN_BattleProperty")]
    internal void Over_5562_BTN_CityProperty(PnxButton button, long privilege)
    {
        if (privilege <= 0 || button.ParentWindow is not { } owner)
            return;
        var isLearned = privilege % 10 > 0;
        var kind = isLearned && Privilege("STPDT_BTL_POINT", privilege + 1) >= 0 ? 3 : isLearned || button.Enabled ? 1 : 2;
        var path = UIPathInfo.GetGUIPath($"GUI/ToolTips/5330_TLT_PublicOfficeSkill{kind}");
        if (AddGUIObject(path, isLearned ? 1 : 0, isLearned ? privilege : privilege + 1) is not { } tooltip)
            return;
        (owner.ChildTooltip, pointedPrivilege) = (path, button);
        var place = button.CurViewPosition;
        var room = Game.Current.Screen - tooltip.Size;
        tooltip.ForceSetPosition(Math.Min(place.Right + BesidePrivilege.X, room.X), Math.Min(place.Y + BesidePrivilege.Y, room.Y));
    }

    [Serves("5562_BTN_BattleProperty")]
    internal void Out_5562_BTN_CityProperty(PnxButton button)
    {
        pointedPrivilege = null;
        if (button.ParentWindow?.ChildTooltip is { } path)
            DeleteGUIObject(path);
    }

    static string? Onxxx_5330_LBL_SkillName(long privilege) => Data.GetKoreanName("StipendTech", "STPDT_NAME", privilege);

    static string? Onxxx_5330_LBL_SkillDesc(long privilege) => Data.GetKoreanName("StipendTech", "STPDT_DESC", privilege);

    static string? Onxxx_5330_LBL_NextSkillName(long privilege) => Onxxx_5330_LBL_SkillName(privilege + 1);

    static string? Onxxx_5330_LBL_NextillDesc(long privilege) => Onxxx_5330_LBL_SkillDesc(privilege + 1);

    static string? Onxxx_5330_LBL_MaxActDesc(long privilege) =>
        Text(Privilege("STPDT_CURLV", privilege) >= Privilege("STPDT_MAXLV", privilege) ? 3900407 : 3900406);

    /// <summary>The points that must be spent on the board before. The key var tells that the privilege is learned, and the next level counts.</summary>
    static string Onxxx_5330_LBL_ReqSkill1(PnxLabel label, long isLearned, long privilege)
    {
        var next = privilege + isLearned;
        var (asked, spent) = Privilege("STPDT_TYPE", next) == CityBoard
            ? (Privilege("STPDT_BLD_POINT", next), CSStipendInfo.Instance.AccUsingAffairCount)
            : (Privilege("STPDT_BTL_POINT", next), CSStipendInfo.Instance.AccUsingBattleCount);
        label.Style.Normal.TextColor = spent >= asked ? CSColors.BrightGreenColor : CSColors.RedColor;
        return asked < 1 ? "" : $"{Text(3900393)} : {asked}";
    }

    /// <summary>The other privilege that must be there before.</summary>
    static string Onxxx_5330_LBL_ReqSkill2(PnxLabel label, long isLearned, long privilege)
    {
        var asked = Privilege("STPDT_REQ_SPAWN", privilege + isLearned);
        if (asked < 1)
            return "";
        var isThere = Player.GetMyPlayerBufBySameTypes(Privilege("STPDT_PBUF", asked)) != null;
        label.Style.Normal.TextColor = isThere ? CSColors.BrightGreenColor : CSColors.RedColor;
        return $"{Text(3900394)} : {Data.GetKoreanName("StipendTech", "STPDT_NAME", asked)}";
    }
}

static class PrivilegeTooltip
{
    public const int CityBoard = 1;

    public static readonly Vector2 BesidePrivilege = new(10, 10);

    /// <summary>The pointer still rests on a privilege that has changed.</summary>
    public static void TellOfPrivilegeAgain()
    {
        if (Gui.pointedPrivilege is not { } button || !button.Exists())
            return;
        Gui.Out_5562_BTN_CityProperty(button);
        Gui.Over_5562_BTN_CityProperty(button, button.VarKeyValue);
    }
}
