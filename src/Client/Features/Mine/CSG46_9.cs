using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Asks after a defeat in the mine whether the player uses a rally horn to continue, or leaves.</summary>
public sealed class CSG46_9 : MineWindow
{
    const string Name = "g46_9";

    static long Horns => CSItemBasicInfo.Instance.GetItemAmountTID(MineRules.RallyHorn);

    /// <summary>Does nothing, because the window can't be closed without an answer.</summary>
    protected internal override void OnBackButton()
    {
    }

    protected override void InitUIManager()
    {
        AddText("g46_9_1_0_1_Label", "CSG46_9__1");
        AddValue("g46_9_1_1_0_Label", (_, _, _) => Horns < 1 ? Local("CSG46_9__6") : Local("CSG46_9__2", Horns));
        AddText("g46_9_1_2_0_Label", "CSG46_9__3");
        AddValue("g46_9_1_3_0_Label", (_, _, _) => Local(Horns < 1 ? "CSG46_9__5" : "CSG46_9__4"));
        EventButtonAdder("g46_9_1_2_Btn", DungeonManager.RequestLeaveJewelDun);
        EventButtonAdder("g46_9_1_3_Btn", OnClickConfirm);
    }

    /// <summary>
    /// Called when the server asks: after a lost battle, or if a troop without soldiers was found. In the second case there is no battle to wait for.
    /// </summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_ASK_USE_REVIVAL_VAR0)]
    static void OnAsked()
    {
        DungeonManager.Instance.IsOpenReviveUI = true;
        if (CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.JewelDun)
            Game.Current.AtEndOfStep(MineReturn.ShowWhatWaits);
    }

    [OnRecordChanged(ENUMLIST._FIN_ITEM_ID)]
    static void CountHorns()
    {
        if (UIPrefabManager.Instance.IsUIActivate(Name))
            UIPrefabManager.Instance.GetUIManager(Name)!.Refresh();
    }

    static void OnClickConfirm()
    {
        if (Horns < 1)
        {
            OpenStore();
            return;
        }
        DungeonManager.RequestRevive();
        UIPrefabManager.Instance.UIDelete(Name);
    }

    /// <summary>Opens the market with items of the horn's type only: in the full list the horns are at the end.</summary>
    static void OpenStore()
    {
        var gui = GUIManager.Instance;
        StoreWindow.OpenMarketToBuy();
        gui.FindControl<PnxDropDownList>(StoreWindow.Path, "5367_DDL_TypeFilter_01")
            ?.Select((long)CSItemBasicInfo.Instance.GetItemType(MineRules.RallyHorn));
    }
}
