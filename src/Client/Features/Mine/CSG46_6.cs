/*
 * The missing count comes from BarracksRules each time a part is filled, and the label, the price
 * and the button all derive from it. A change of _FIN_PC_TROOPS refreshes the window, so the three
 * stay in step.
 */
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Fills the barracks before the player enters the mine: shows how many soldiers he has, and the price of the missing ones.</summary>
public sealed class CSG46_6 : MineWindow
{
    static long Missing => BarracksRules.Missing(CSVDataParser.Instance.Tables, CSPlayer.Instance);

    [OnVarChanged(_FIN_PC_TROOPS)]
    static void Count() => UIPrefabManager.Instance.GetUIManager("g46_6")?.Refresh();

    protected override void InitUIManager()
    {
        AddText("g46_6_1_0_Label", "CSG46_6__1");
        // The soldiers present are the maximum minus the missing ones: with a maximum of 500 and
        // 120 missing, the text gets 380 and 500.
        AddValue("g46_6_1_1_Label", (_, _, _) =>
            Local("CSG46_6__2", CSUtils.GetString_Currency(CSPlayer.Instance.MaxCallUpCount - Missing),
                CSUtils.GetString_Currency(CSPlayer.Instance.MaxCallUpCount)));
        AddValue("g46_6_1_2_0_Label", (_, _, _) => Local("CSG46_6__3"));
        AddValue("g46_6_1_2_1_Price", (_, _, _) => CSUtils.GetString_Currency(BarracksRules.GoldForRefill(Missing, long.MaxValue)));
        AddOwn("g46_6_1_2_Btn", (button, _) => button.Get<Button>()!.IsEnabled = Missing > 0);
        EventButtonAdder("g46_6_1_2_Btn", BarracksWindow.OfferRefill);
        EventButtonAdder("g46_6_1_3_CloseBtn", OnBackButton);
    }
}
