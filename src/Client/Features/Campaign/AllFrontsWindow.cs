using Larkon.Client;
using static Larkon.Client.CSLocalMapViewController;

namespace ZPGUIManager;

/// <summary>All fronts of the campaign, a part of the island at a time; a click on one leads there.</summary>
public sealed partial class GUIManager
{
    void ButtonClicked_5293_BTN_AllBG() => AddScenarioMapBG();

    void ButtonClicked_5570_BTN_END() => AddScenarioMapBG();

    /// <summary>Opens the window on the part where the player is, or closes it.</summary>
    public void AddScenarioMapBG()
    {
        if (ToggleGUIObject(AllFronts.WindowPath) is not { } window)
            return;
        var page = Data.GetCSVIntData("Nation", "NAT_MAP_NUM", PlayedFront);
        Update_5570_DDL_ScenairoList(window, page);
        UpdateScenarioMapBG(window, page);
    }

    void Changed_5570_DDL_ScenairoList(PnxDropDownList list)
    {
        if (list.GetSelectedKeyLong() is >= 0 and var page && list.ParentWindow is { } window)
            UpdateScenarioMapBG(window, page);
    }

    /// <summary>The server leads there, and the map follows.</summary>
    static void ButtonClicked_ScenarioGoToBtn(PnxButton button)
    {
        (button.Parent as PnxGroup)?.Enabled = false;
        (button.Parent as PnxGroup)?.SetDelayEnable(true, AllFronts.RestSeconds);
        CSGameConnector.Instance.RequestChangePlayScenario(button.VarKeyValue);
    }

    static void Update_5570_DDL_ScenairoList(PnxWindow window, long page)
    {
        if (window.GetControlByType<PnxDropDownList>("5570_DDL_ScenairoList") is not { } list)
            return;
        list.Clear();
        for (var number = 1; number <= Data.NationMap_Max; number++)
            list.AddItem(number, $"{Text(3901069)} {number}").Selected = number == page;
    }

    /// <summary>Puts a button at each front of the page that is open to the player.</summary>
    static void UpdateScenarioMapBG(PnxWindow window, long page)
    {
        if (window.GetControlByType<PnxGroup>("5570_GRP_GotoBtn") is not { } group || window.GetControlByType<PnxButton>("5570_BTN_Style") is not { } template)
            return;
        window.GetControl("5570_PIC_Map")?.Image = ImgFactory.LoadImage($"SecondBundles/Img/Scenario/Map_{100 + page}");
        foreach (var old in group.GetControlByTypes<PnxButton>())
            old.Owner.Destroy();
        template.Visible = true;
        foreach (var front in Data.Tables.Rows("Nation").Where(row => row.Number("NAT_MAP_NUM") == page && IsEnterableNation(row.ID)))
        {
            var button = group.AddControl_Duplicate(template, "ScenarioGoToBtn");
            var screen = MainScreenController.Instance;
            button.ForceSetPosition(
                screen.GetXLength(front.Number("NAT_BTN_XPOS") - AllFronts.Margin.X), screen.GetYLength(front.Number("NAT_BTN_YPOS") + AllFronts.Margin.Y));
            if (front.ID == PlayedFront)
                button.Style.Normal.TextColor = CSColors.GoldColor;
            (button.VarKeyValue, button.Text) = (front.ID, Data.GetKoreanName("Nation", "NAT_NAME", front.ID) ?? "");
        }
        template.Visible = false;
    }
}

file static class AllFronts
{
    public const float RestSeconds = 2;

    public static string WindowPath => GUIManager.Convert("GUI/UIMovement/5570_WIN_ScenarioBG");

    public static readonly System.Numerics.Vector2 Margin = new(10, 3);
}
