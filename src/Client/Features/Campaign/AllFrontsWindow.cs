/*
 * Lets the player browse the campaign's fronts page by page and ask to move to one of them.
 * Opening the window fills the page list and draws the page of the played front; choosing another
 * page draws that one. Each drawing empties the layers and refills them with copies of template
 * controls, placed by the coordinates in the Nation table. A click on a front's button only sends
 * a request, so nothing in the window changes at that moment.
 */
using System.Numerics;
using Larkon.Client;
using static Larkon.Client.CSLocalMapViewController;

namespace ZPGUIManager;

/// <summary>All fronts of the campaign, a part of the island on each page. A click on a front goes there.</summary>
sealed class AllFrontsWindow : WindowCode<AllFrontsWindow>
{
    /// <summary>Each mode of the campaign has the same chapters.</summary>
    const int Chapters = 7;

    /// <summary>The last chapter, which is named after the place where the campaign ends.</summary>
    const long Weir = 107;

    /// <summary>
    /// Text id of the first chapter's line. The zero-based chapter is added to it, so the seven
    /// texts must have consecutive ids, 5570911 to 5570917.
    /// </summary>
    const long FirstLine = 5570911;

    static readonly Color MistColour = new(118, 126, 132);

    /// <summary>
    /// The groups that hold the copies made for a page. They are emptied before each drawing, so a
    /// group that receives copies must be listed here, or those of earlier pages would pile up.
    /// </summary>
    static readonly string[] Layers = ["5570_GRP_Places", "5570_GRP_GotoBtn", "5570_GRP_Bosses"];

    /// <summary>
    /// Added to each position from the Nation table, for buttons, pictures and bosses alike, so a
    /// change here moves them all together.
    /// </summary>
    static readonly Vector2 Margin = new(-10, 3);

    /// <summary>From a front's button to the upper left corner of its picture, and to its boss.</summary>
    static readonly Vector2 ToPlace = new(-155, -206), ToBoss = new(-2, -5);

    static string Path => GUIPath("GUI/UIMovement/5570_WIN_ScenarioBG");

    static void ButtonClicked_5293_BTN_AllBG() => AddScenarioMapBG();

    static void ButtonClicked_5570_BTN_END() => AddScenarioMapBG();

    /// <summary>Opens the window, or closes it.</summary>
    static void AddScenarioMapBG() => ToggleGUIObject(Path);

    /// <summary>Selects the page with the player's front when the window opens.</summary>
    static void Onxxx_5570_DDL_ScenairoList(PnxDropDownList list)
    {
        // The page comes from the played front's own row, so the list and the map start on the
        // same page.
        var (window, page) = (list.ParentWindow!, Data.GetCSVIntData("Nation", "NAT_MAP_NUM", PlayedFront));
        Update_5570_DDL_ScenairoList(window, page);
        UpdateScenarioMapBG(window, page);
    }

    static void Changed_5570_DDL_ScenairoList(PnxDropDownList list)
    {
        // A negative key is ignored and leaves the drawn page as it is.
        if (list.GetSelectedKeyLong() is >= 0 and var page && list.ParentWindow is { } window)
            UpdateScenarioMapBG(window, page);
    }

    /// <summary>Asks the server to change the front. The map follows when it has done so.</summary>
    static void ButtonClicked_ScenarioGoToBtn(long front) => CSGameConnector.Instance.RequestChangePlayScenario(front);

    static void Update_5570_DDL_ScenairoList(PnxWindow window, long page)
    {
        if (window.GetControlByType<PnxDropDownList>("5570_DDL_ScenairoList") is not { } list)
            return;
        list.Clear();
        // The key of each item is the page number itself, counted from 1, which is why the
        // selected key can be used directly as the page.
        for (var number = 1; number <= Data.NationMap_Max; number++)
            list.AddItem(number, $"{Text(3901069)} {number}").Selected = number == page;
    }

    /// <summary>Shows all fronts of a page with their bosses. Those that the player can enter have a button; the others are dimmed.</summary>
    static void UpdateScenarioMapBG(PnxWindow window, long page)
    {
        // Both controls are looked up before anything is changed, so if one is missing the window
        // keeps its present contents.
        if (window.GetControlByType<PnxGroup>("5570_GRP_GotoBtn") is not { } group
            || window.GetControlByType<PnxButton>("5570_BTN_Style") is not { } template)
            return;
        // The pictures are numbered from 101 and repeat with the chapters: page 9 gives chapter 1
        // and therefore Map_102, the same as page 2.
        window.GetControl("5570_PIC_Map")?.Image = ImgFactory.LoadImage($"SecondBundles/Img/Scenario/Map_{101 + Chapter(page)}");
        window.GetControl("5570_PIC_Lord")?.Image = ImgFactory.LoadImage($"Img/landmarks/lord-{Player.MyCountryID}");
        // Hidden on the last chapter, whose index is 6, as on pages 7 and 14.
        window.SetVisibleControl<PnxLabel>("5570_LBL_Weir", Chapter(page) < Chapters - 1);
        foreach (var layer in Layers)
            window.GetControlByType<PnxGroup>(layer)?.DeleteGroupInChild();
        // Sorted from top to bottom, so copies of lower fronts are added after those of higher
        // ones. The first row also supplies the chapter's name below.
        var fronts = Data.Tables.Rows("Nation").Where(row => row.Number("NAT_MAP_NUM") == page).OrderBy(row => row.Number("NAT_BTN_YPOS")).ToList();
        foreach (var front in fronts)
        {
            // Comes before the check, because fronts that can't be entered are shown too, only
            // without a button.
            ShowPlace(window, front);
            if (!IsEnterableNation(front.ID))
                continue;
            // The button must be added to its group before it is placed, since its position is
            // calculated from its parent.
            var button = group.AddControl_Duplicate(template, "ScenarioGoToBtn");
            Put(button, front);
            if (front.ID == PlayedFront)
                button.Style.Normal.TextColor = CSColors.GoldColor;
            (button.Visible, button.VarKeyValue, button.Text) = (true, front.ID, NameOf(front));
        }
        // The name is taken from the group of the first front, so a page without fronts has none
        // to show.
        if (fronts.Count > 0)
            ShowChapter(window, page, Data.GetKoreanName("NationGroup", "NATG_NAME", fronts[0].Number("NAT_INDEX")));
    }

    static string? Onxxx_5570_LBL_Weir() => Data.GetKoreanName("NationGroup", "NATG_NAME", Weir);

    /// <summary>
    /// Zero-based chapter of a page that is counted from 1: page 1 gives 0, page 7 gives 6, and
    /// page 8 starts again at 0.
    /// </summary>
    static long Chapter(long page) => (page - 1) % Chapters;

    static string NameOf(TableRow front) => Data.GetKoreanName("Nation", "NAT_NAME", front.ID) ?? "";

    /// <summary>
    /// Places a control at a front's coordinates. The control must already have a parent.
    /// </summary>
    static void Put(PnxControl control, TableRow front, Vector2 offset = default)
    {
        // The parent's initial position is subtracted because the table counts from the window,
        // not from the layer. With an x of 300, the margin of -10, an offset of -155 and a parent
        // at 20, the result is 115.
        var at = new Vector2(front.Number("NAT_BTN_XPOS"), front.Number("NAT_BTN_YPOS")) + Margin + offset - control.Parent!.InitRect.Position;
        control.ForceSetPosition(MainScreenController.Instance.GetXLength(at.X), MainScreenController.Instance.GetYLength(at.Y));
    }

    static void ShowPlace(PnxWindow window, TableRow front)
    {
        if (Copy(window, "5570_GRP_Place", "5570_GRP_Places") is not { } place || Copy(window, "5570_GRP_Boss", "5570_GRP_Bosses") is not { } boss)
            return;
        // Ternholm counts as open even when it can't be entered, so its picture is lit.
        var (isOpen, isWon) = (front.ID == FrontRules.Ternholm || IsEnterableNation(front.ID),
            Player.GetPlayerData(front.ID, ENUMLIST._FIN_NAT_CLEAR) > 0);
        Put(place, front, ToPlace);
        place.GetControl("5570_PIC_Here")?.Visible = front.ID == PlayedFront;
        place.GetControl("5570_PIC_Place")?.Image = ImgFactory.LoadImage(front.Text("NAT_BG") + (isOpen ? "_Lit" : "_Mist"));
        // Null leaves a front that isn't won without this picture.
        place.GetControl("5570_PIC_Won")?.Image = isWon ? ImgFactory.LoadImage($"Img/landmarks/won-{Player.MyCountryID}") : null;
        place.GetControl("5570_PIC_War")?.Visible = isOpen && !isWon;

        Put(boss, front, ToBoss);
        boss.GetControl("5570_PIC_Boss")?.Image = ImgFactory.LoadImage("Img/" + front.Text("NAT_ICON"));
        boss.GetControl("5570_PIC_Boss")?.Color = isOpen ? Color.White : MistColour;
        boss.GetControl("5570_LBL_Front")?.Text = NameOf(front);
        // The name is shown here only if the front can't be entered; otherwise its button carries
        // it.
        boss.GetControl("5570_LBL_Front")?.Visible = !IsEnterableNation(front.ID);
    }

    /// <summary>Shows the name of a chapter and what it is about, on a background of the same width.</summary>
    static void ShowChapter(PnxWindow window, long page, string? name)
    {
        const float around = 36;
        if (window.GetControl("5570_GRP_Chapter") is not { } ground || window.GetControl("5570_LBL_ChapterLine") is not { } line)
            return;
        window.GetControl("5570_LBL_Chapter")?.Text = name ?? "";
        line.Text = Text(FirstLine + Chapter(page)) ?? "";
        var width = TextLayout.WidthOf(line.Text, line.Style.FontSize, line.Style.Bold) + around;
        // Calculated from the initial rectangle, so the right edge stays fixed however often the
        // page changes. With a right edge of 900 and a width of 300, the left edge is at 600.
        ground.ForceSetPosition(ground.InitRect.Right - width, ground.InitRect.Y);
        ground.ForceSetSize(width, ground.InitRect.Height);
        foreach (var text in new[] { line, window.GetControl("5570_LBL_Chapter")! })
            text.ForceSetSize(width - around / 2, text.InitRect.Height);
    }

    /// <summary>
    /// Returns a visible copy of a template group inside a layer, or null if either is missing.
    /// Copies of one template share a name, so callers must keep the returned group to reach its
    /// parts.
    /// </summary>
    static PnxGroup? Copy(PnxWindow window, string template, string layer)
    {
        if (window.GetControlByType<PnxGroup>(template) is not { } group || window.GetControlByType<PnxGroup>(layer) is not { } on)
            return null;
        var copy = on.AddControl_Duplicate(group, template + "Copy");
        copy.Visible = true;
        return copy;
    }
}
