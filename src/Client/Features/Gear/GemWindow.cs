using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The gem cutter's window: five tabs for different work, each with its gems, and the gem selected for the work ("on the cloth").</summary>
sealed class GemWindow : WindowCode<GemWindow>
{
    public const string CutTab = "5362_TAB_StrengthenGem";
    public const string SwapTab = "5362_TAB_ChangeGem";
    public const string PeerlessTab = "5362_TAB_MythGradeGem";
    const string ApartTab = "5362_TAB_Decompose";
    public const long NoGems = 5362958;

    const string WornTab = "5362_TAB_EquipGem";
    const float SecondsToAdmire = 1.2f;

    static readonly Dictionary<string, long> Titles = new()
    {
        [CutTab] = 3900631, [SwapTab] = 3900632, [PeerlessTab] = 1872, [ApartTab] = 1879, [WornTab] = 3900983,
    };

    /// <summary>The EID of the gem that is selected for the work, or 0.</summary>
    long gemOnCloth;

    /// <summary>The EID of the gem that was made last, or 0. It is marked in the list.</summary>
    long newGem;

    public static string Path => GUIPath("GUI/StrengthenGearUI/5362_WIN_StrengthenGem");

    /// <summary>The gem that is selected for the work, or null.</summary>
    public ItemComponent? GemOnCloth => Player.MyNation?.GetItemByEID(gemOnCloth);

    /// <summary>The EID of the gem that the last cut has produced; 0 if another gem was selected since.</summary>
    public long GemJustCut { get; private set; }

    public void Open_5362_WIN_StrengthenGem()
    {
        if (ToggleGUIObject(Path) is not { } window)
            return;
        DeleteGUIObject(StrengthenGearWindow.Path);
        if (CurrentTab(window, "5362_GRP_TAB") is { } tab)
            Changed_5362_GRP_TAB(tab);
    }

    [OnBuildingMenu("GEM_UP")]
    void OpenGemCutter() => Open_5362_WIN_StrengthenGem();

    void Changed_5362_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        ShowPage(window, tab);
        window.SetVisibleControl<PnxButton>("5362_BTN_Select", GlobalConfig.Instance.IsMobile && tab.Name != WornTab);
        Reset_5362_WIN_StrengthenGem(window);
    }

    /// <summary>Clears the selected gem and the result.</summary>
    void Reset_5362_WIN_StrengthenGem(PnxWindow window)
    {
        var tab = TabOf(window);
        window.GetControl("5362_LBL_Title")?.Text = Text(Titles.GetValueOrDefault(tab ?? "")) ?? "";
        foreach (var label in (string[])["5362_LBL_ResultSuccessful", "5362_LBL_ChangeSuccessful", "5362_LBL_MythSuccessful"])
            window.SetHidableControl<PnxLabel>(label, false);
        GemJustCut = newGem = 0;
        if (tab == WornTab)
        {
            if (window.GetControl("5362_BTN_UnEquipGem") is { } button)
                Gui.UpdateContentsControl(button, 0, 0);
            GemList.FillFilters(window);
            GemList.Update_5362_TXT_HoldingGem();
            return;
        }
        ShowGems(window, 0);
        Pick(window, 0);
    }

    /// <summary>Updates the window after a change of items (gems and shards), silver or gold.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    [OnVarChanged(_FIN_PC_SILVER)]
    [OnVarChanged(_FIN_PC_GOLD)]
    [OnVarChanged(_FIN_PC_SILVERCHECK)]
    void Update_5362_WIN_StrengthenGem()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        if (TabOf(window) == WornTab)
        {
            GemList.Update_5362_TXT_HoldingGem();
            return;
        }
        var picked = GemOnCloth?.EID ?? 0;
        using (ListIn(window)?.KeepChoice())
            ShowGems(window, picked);
        Pick(window, picked);
    }

    /// <summary>The name of the selected tab, which says what work is being done.</summary>
    static string? TabOf(PnxWindow? window) => CurrentTab(window, "5362_GRP_TAB")?.Name;

    static PnxTextureTable? ListIn(PnxWindow window) =>
        window.GetControlByType<PnxTextureTable>(TabOf(window) == ApartTab ? "5362_TXT_MaterialItemList" : "5362_TXT_KindOfGem");

    /// <summary>Fills the list of the selected tab, and selects the gem that is being worked on.</summary>
    static void ShowGems(PnxWindow window, long picked)
    {
        if (ListIn(window) is { } list)
            Rows_5362_TXT_KindOfGem(list, picked);
    }

    [Serves("5362_TXT_MaterialItemList")]
    static void Rows_5362_TXT_KindOfGem(PnxTextureTable list, long picked)
    {
        var tab = TabOf(list.ParentWindow);
        list.IntKeyVarName = picked;
        list.InitDataWithoutDelete();
        foreach (var (row, gem) in (Player.MyNation?.Items ?? []).Where(item => IsListed(item.ID, tab)).Index())
            list.AddThing(row, gem);
        list.ReMakeTable();
        WindowLook.TellIfEmpty(list, NoGems);
        if (picked > 0 && list.IndexOf(row => row.EID == picked) is >= 0 and var place)
            list.ChooseOnly(place, raiseEvent: false);
    }

    [Serves("5362_TXT_MaterialItemList")]
    void Clicked_5362_TXT_KindOfGem(PnxTextureTable list, int row)
    {
        if (!GlobalConfig.Instance.IsMobile)
            PickFrom(list, row);
        else if (list.ParentWindow is { } window)
            GearLessons.PointAtGems(window);
    }

    [Serves("5362_TXT_MaterialItemList")]
    void DoubleClicked_5362_TXT_KindOfGem(PnxTextureTable list, int row) => PickFrom(list, row);

    [Serves("5362_TXT_MaterialItemList")]
    static void Over_5362_TXT_KindOfGem(PnxTextureTable list, int row) => ItemTooltips.OpenEIDItemTooltip(list, list.GetSortData(row)?.EID ?? 0);

    [Serves("5362_BOX_ChangeResultItem", "5362_BOX_MythSlot", "5362_BOX_SlotItem")]
    static bool Takes_5362_BOX_ReqGem() => Cargo.Current?.Source.Name is "5362_TXT_KindOfGem" or "5362_TXT_MaterialItemList";

    [Serves("5362_BOX_ChangeResultItem", "5362_BOX_MythSlot", "5362_BOX_SlotItem")]
    void Dropped_5362_BOX_ReqGem()
    {
        if (Cargo.Current is { Source: PnxTextureTable list, Index: var row } && Takes_5362_BOX_ReqGem())
            PickFrom(list, row);
    }

    static bool CanClick_5362_BTN_Select(PnxButton button) => ChosenIn(button) != null;

    void ButtonClicked_5362_BTN_Select(PnxButton button)
    {
        if (ChosenIn(button) is { } list)
            PickFrom(list, list.FirstSelected);
    }

    static PnxTextureTable? ChosenIn(PnxButton button) =>
        button.ParentWindow?.GetControlByTypes<PnxTextureTable>().Find(static list => list is { IsShown: true, FirstSelected: >= 0 });

    void PickFrom(PnxTextureTable list, int row)
    {
        if (list.ParentWindow is { } window && list.GetSortData(row) is { IsHavingData: true, KeyValue: var item, EID: var gem }
            && (TabOf(window) != CutTab || !IsPeerless(item)))
        {
            GemJustCut = 0;
            Pick(window, gem);
        }
    }

    /// <summary>Selects a gem for the work of the selected tab; 0 selects none.</summary>
    void Pick(PnxWindow window, long gem)
    {
        var tab = TabOf(window);
        gemOnCloth = gem;
        if (tab == CutTab)
        {
            GemCutting.Update_StrengthenGemInfo(window, gem);
            GearLessons.PointAtGems(window);
        }
        else if (tab == SwapTab)
            GemCutting.Update_5362_GRP_ChangeGem(window, gem);
        else if (tab == PeerlessTab)
            GemRising.Update_5362_GRP_MythGradeGem(window, gem);
        else
            GemRising.Update_5362_GRP_DecomposeGem(window, gem);
    }

    /// <summary>Shows the gem that the work has produced, with light and sound.</summary>
    public void ShowWhatBecameOf(long gem, string tab, string light, string label)
    {
        if (ShowGemResult(gem, tab, light) is not { } window)
            return;
        Sounds.PlayOnce("Effect/UI2/e_upgrade_success");
        Smithy.Shine(window, light, SecondsToAdmire);
        window.SetHidableControl<PnxLabel>(label, true);
        window.SetDelayHidableControl<PnxLabel>(label, false, SecondsToAdmire);
    }

    /// <returns>The window, or null if another tab is selected.</returns>
    public PnxWindow? ShowGemResult(long gem, string tab, string light)
    {
        if (FindGUIWindow(Path) is not { } window || TabOf(window) != tab)
            return null;
        window.GetControlByType<PnxAniBox>(light)?.StopBoxAni();
        newGem = gem;
        // If the player has selected another gem meanwhile, it stays selected.
        var hasAnother = GemOnCloth is { EID: var now } && now != gem;
        if (tab == CutTab && !hasAnother)
            GemJustCut = gem;
        // After a cut no gem is selected, because a selected row could not be clicked again for the next cut.
        var picked = hasAnother ? gemOnCloth : tab == CutTab ? 0 : gem;
        ShowGems(window, picked);
        Pick(window, picked);
        return window;
    }

    [Serves("5362_PIC_MaterialItem")]
    static ControlContent Onxxx_5362_PIC_InItem(long item) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(item);

    /// <summary>The background for the gem's grade. Dims gems that can't be cut any further.</summary>
    static ControlContent Onxxx_5362_BOX_InItemGrade(PnxBox box, long item)
    {
        var isDim = TabOf(box.ParentWindow) == CutTab && IsPeerless(item);
        box.IsAlpha = isDim;
        if (box.Parent is PnxSlot slot && slot.GetControlByType<PnxDrawTexture>("5362_PIC_InItem") is { } picture)
            picture.Color = Color.White.WithAlpha(isDim ? 0.4f : 1);
        return ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item);
    }

    ControlContent Onxxx_5362_BOX_InItemNew(PnxBox mark) =>
        mark.Parent is PnxSlot { Data.EID: > 0 and var gem } && gem == newGem ? Text(3901093) : ControlContent.Nothing;

    static ControlContent Onxxx_5362_BOX_MaterialItemGrade(long item) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item);

    /// <summary>For example "Bright ruby: Attack : 96", in the colour of its grade.</summary>
    public static string NameAndValue(PnxLabel label, long item)
    {
        var (rules, name) = (CSItemBasicInfo.Instance, Data.GetKoreanName("Item", "ITEM_NAME", item));
        return $"{rules.GetStrItemColorToHex(item)}{name}{{C ?}}{{N}}{rules.GetStringOfitemAbility(label, item, ItemDescType.ID_VALUE)}";
    }

    /// <summary>Whether a gem can't be cut any further.</summary>
    static bool IsPeerless(long item) => Data.GetCSVIntData("Item", "ITEM_MYTH_GRADE", item) > 0;

    static bool IsListed(long item, string? tab) => CSItemBasicInfo.Instance.IsGem(CSItemBasicInfo.Instance.GetItemType(item)) && tab switch
    {
        CutTab => Data.GetCSVIntData("Item", "ITEM_MYTH_GRADE", item) < 2,
        PeerlessTab => Data.GetCSVIntData("Item", "ITEM_GRADE", item) == ItemGradeGlobalInfo.ItemGradeGI_Mix,
        _ => true,
    };
}
