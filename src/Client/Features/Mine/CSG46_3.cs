/*
 * Describes the gallery whose ID the window was opened with, and asks the server to let the player
 * in. The texts get that ID as their key, and the button reads the same key from the window's
 * owner.
 */
namespace Larkon.Client;

/// <summary>Shows what is in a gallery, and lets the player enter it.</summary>
public sealed class CSG46_3 : MineWindow
{
    protected override void InitUIManager()
    {
        AddValue("g46_3_1_1_0_0_Name", (_, gallery, _) => gallery < 1 ? "" : Local("CSG46_3__1", NameIn("NationGroup", "NATG_NAME", gallery)));
        AddImage("g46_3_1_2_1_Image", DescriptionOf);
        AddText("g46_3_1_3_0_1_Label", "CSG46_3__3");
        AddValue("g46_3_1_3_0_2_Label", (_, gallery, _) => NameIn("NationGroup", "NATG_RECOM_POWER", gallery));
        AddText("g46_3_1_3_1_0_Label", "CSG46_3__2");
        EventButtonAdder("g46_3_1_1_3_CloseBtn", OnBackButton);
        EventButtonAdder("g46_3_1_3_1_EnterBtn", OnClick_EnterBtn);
    }

    void OnClick_EnterBtn()
    {
        var gallery = UIContents.KeyOf(Owner);
        var floors = CSVDataParser.Instance.Tables.Rows("Nation").Where(row => row.Number("NAT_INDEX") == gallery).Select(row => row.ID);
        // The gallery's first floor in table order is entered. Without floors, FirstOrDefault
        // gives 0 and nothing is requested.
        if (floors.FirstOrDefault() is > 0 and var floor)
            DungeonManager.RequestEnterJewelDun(floor, 0);
    }
}
