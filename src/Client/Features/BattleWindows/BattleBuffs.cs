using System.Text;
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Icons for the effects on the two commanders on the stage, and their tooltips.</summary>
sealed class BattleBuffs : WindowCode<BattleBuffs>
{
    [Serves("5482_BOX_Buff")]
    static ControlContent Onxxx_5480_BOX_Buff(long sign, long key) => ControlContent.Picture(sign == (long)BBuffinfoType._SPECIAL
        ? Data.GetCSVData("AE_Commander", "CAE_ICON", key)
        : CSBuffBasicManager.Instance.GetIconOfBBuffinfoType((BBuffinfoType)sign));

    /// <summary>Sets the background, which is different for harmful and helpful effects.</summary>
    [Serves("5482_BOX_Buffbg")]
    static void Onxxx_5480_BOX_Buffbg(PnxBox box, long sign, long key)
    {
        var isWorse = sign == (long)BBuffinfoType._SPECIAL ? IsHarm(key) : InfoOf(sign, key)?.GetTotlaValueByBuffType() < 0;
        box.Style.Normal.Background = (isWorse ? box.Style.Focused : box.Style.Active).Background;
    }

    [Serves("5482_LBL_Desc")]
    static string Onxxx_5480_LBL_Desc(long sign, long key) => InfoOf(sign, key)?.GetString_TotlaValueByBuffType() ?? "";

    /// <summary>The name and description of an effect, for example that of a formation.</summary>
    static string Onxxx_5342_LBL_BuffToolTip(long effect) =>
        $"{{C FFC85A}}{Data.GetKoreanName("AE_Commander", "CAE_NAME", effect)}{{C ?}}{{N}}{Data.GetKoreanName("AE_Commander", "CAE_DESC", effect)}";

    /// <summary>Shows a tooltip with the sum of the effects behind an icon, the effects themselves, and how long they last.</summary>
    [Serves("5482_BOX_BuffOver")]
    static void Over_5480_BOX_BuffOver(PnxBox box, long sign, long key)
    {
        if (key < 1 || Gui.AddTooltip(box, GUIPath("GUI/CompulsoryGUI/TooltipUI/5398_TLT_BattleBuffInfo"), sign, key) is not { } window
            || window.GetControl("5398_LBL_BuffToolTip") is not PnxLabel head || window.GetControl("5398_LBL_BuffToolTipValue") is not PnxLabel value)
            return;
        var (names, values) = (new StringBuilder(), new StringBuilder());
        if (sign == (long)BBuffinfoType._SPECIAL)
            names.Append($"<size={head.Style.Margin.Top}>{Data.GetKoreanName("AE_Commander", "CAE_NAME", key)}</size>\n")
                .Append(Data.GetKoreanName("AE_Commander", "CAE_DESC", key));
        else
            InfoOf(sign, key)?.GetString_ToBuffProperty(names, values, head.Style.Margin.Top, effect => EndOf(key, effect));
        (head.Text, value.Text) = ($"{names}", $"{values}");
        window.ResizingWindow(head, head.Text, 12);
        value.ForceSetSize(value.Rect.Width, head.Rect.Height);
    }

    /// <summary>Whether an effect lowers more values than it raises.</summary>
    static bool IsHarm(long effect)
    {
        var sum = 0L;
        for (var field = AE_Field.CAE_PATK; field < AE_Field.CAE_END; field++)
            sum += Math.Sign(Data.GetCSVIntData("AE_Commander", $"{field}", effect));
        return sum < 0;
    }

    /// <summary>The text ", 2 rounds left"; empty if the effect doesn't end by itself.</summary>
    static string EndOf(long commander, long effect) =>
        CSBattleObjectMgr.Instance.GetBattleObject(commander)?.BattleBuff.Find_Buff(effect)?.GetVarValue(_FIN_BTL_BO_AE_LEFT_TURN) switch
        {
            null or < 1 => "",
            1 => ", " + Text(3942002),
            var left => $", {left} {Text(3942001)}",
        };

    static BBuffInfo? InfoOf(long sign, long commander) =>
        sign == (long)BBuffinfoType._SPECIAL
            ? null
            : CSBattleObjectMgr.Instance.GetBattleObject(commander)?.BattleBuff.Find_BBuffInfo((BBuffinfoType)sign);
}
