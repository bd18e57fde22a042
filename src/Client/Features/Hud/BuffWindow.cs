using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The list of the player's buffs: what they are, what they do, and how long they last.</summary>
sealed class BuffWindow : WindowCode<BuffWindow>
{
    const long HigherBounty = 20;
    const int LongestTime = 100;

    static readonly Dictionary<string, BuffType> BuffTabs = new()
    {
        ["5565_TAB_UseBuff"] = BuffType.BuffType_Default,
        ["5565_TAB_GuildBuff"] = BuffType.BuffType_Guild,
        ["5565_TAB_OfficeBuff"] = BuffType.BuffType_Offece,
        ["5565_TAB_ItemBuff"] = BuffType.BuffType_Item,
        ["5565_TAB_CountryBuff"] = BuffType.BuffType_Country,
    };

    public static string Path => GUIPath("GUI/PlayerBuffUI/5565_WIN_PlayerBuff");

    static void ButtonClicked_5143_BTN_PlayerBuff()
    {
        HudMenu.CloseSubMenus();
        ToggleGUIObject(Path);
    }

    [OnRaised("CHATLOG_ItemBuff_Start")]
    [OnRecordChanged(_FIN_PBUF_ID)]
    [OnRecordChanged(_FIN_GLOBAL_START)]
    static void ShowNewBuff() => Refresh(Path);

    [OnRaised("NSYS_PERIOD_COMPLETED_ITEM")]
    static void EndBuffOfItem(long item)
    {
        if (item > 0)
            MsgSystem.OnMsg("CHATLOG_ItemBuff_End", item);
        Refresh(Path);
    }

    static RowKeys Rows_5565_TXT_PlayerBuffList(PnxControl list) => new(ShownBuffs(list), _FIN_PBUF_ID);

    /// <summary>The text in place of an empty list. It names the bonuses for all players, which are never in the list.</summary>
    static ControlContent Onxxx_5565_LBL_Empty(PnxLabel label) => ShownBuffs(label).Count > 0 ? ControlContent.Nothing
        : GlobalInfo.Instance.IngGlobaGMBuf ? $"{Text(5565952)}{{N}}{BuffIcons.Tip_5299_BOX_Buff()}"
        : Text(5565951);

    static string? Onxxx_5565_LBL_ListInBuffType(long buff) => Text(buff < CONST_MAX_COUNTRYSILVERBUFF ? 3900110 : Nation.TypeOf(buff) switch
    {
        BuffType.BuffType_Country => 3900110,
        BuffType.BuffType_Guild => 3900432,
        BuffType.BuffType_Item => 3900134,
        BuffType.BuffType_Offece => 3900433,
        _ => 3900019,
    });

    [Serves("5104_LBL_Name")]
    static string? Onxxx_5565_LBL_ListInBuffName(long buff) => buff < CONST_MAX_COUNTRYSILVERBUFF
        ? $"{Text(3900480)} Lv {(buff < HigherBounty ? 1 : 2)}"
        : Data.GetKoreanName("PBuff", "PBUFF_NAME", buff);

    [Serves("5104_LBL_Desc")]
    static string? Onxxx_5565_LBL_ListInBuffDesc(long buff) => buff < CONST_MAX_COUNTRYSILVERBUFF
        ? $"{Text(3900479)} {buff}%"
        : Data.GetKoreanName("PBuff", "PBUFF_DESC", buff)?.Replace("{N}", " ");

    [Serves("5104_LBL_Time")]
    static string Onxxx_5565_LBL_ListInBuffTime(long buff)
    {
        if (buff <= CONST_MAX_COUNTRYSILVERBUFF || Nation.TypeOf(buff) == BuffType.BuffType_Offece || BuffTimeLeft(buff) is not { } left)
            return "-";
        return left.TotalDays > LongestTime || !HasTime(buff) ? "-" : TimeLeft.InWords(left);
    }

    [Serves("5104_PIC_Buff")]
    static ControlContent Onxxx_5565_PIC_ListInBuff(long buff) => ControlContent.Picture(Data.GetCSVData("PBuff", "PBUFF_ICON", buff));

    /// <summary>The buffs of the selected tab. Those of the guild war are shown elsewhere.</summary>
    static List<long> ShownBuffs(PnxControl inWindow)
    {
        var type = CurrentTab(inWindow.ParentWindow, "5565_GRP_TAB") is { } tab ? BuffTabs[tab.Name] : BuffType.BuffType_Default;
        var buffs = Player.MyNation?.GetPlayerBufList(type) ?? [];
        return [.. buffs.Where(buff => buff > 0 && (buff <= CONST_MAX_COUNTRYSILVERBUFF || Nation.TypeOf(buff) != BuffType.BuffType_GWar))];
    }

    public static bool HasEnded(long buff) => HasTime(buff) && BuffTimeLeft(buff) <= TimeSpan.Zero;

    /// <summary>Whether a buff ends by itself. Some servers have lasting ones, which they send without a time.</summary>
    static bool HasTime(long buff) => Player.GetMyPlayerBuf(buff)?.GetVarValue(_FIN_PBUF_LTIME) > 0;

    /// <summary>Null for a buff that the player doesn't have.</summary>
    static TimeSpan? BuffTimeLeft(long buff) =>
        Player.GetMyPlayerBuf(buff) is { } held ? Player.GetLeftTime(held.GetVarValue(_FIN_PBUF_LTIME)) : null;
}
