using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Tooltips of HUD buttons: the name of a button that doesn't show it, and what a disabled button requires.</summary>
static class HudTips
{
    const int CastleLevel = 3900409;
    const int Needed = 5133952;
    const int FirstWin = 5133953;
    const int FirstTake = 5133956;
    const int FirstMove = 5133957;

    static string WayIntoWorld => $"{Text(FirstWin)}{Data.GetKoreanName("Nation", "NAT_NAME", FrontRules.PetrelStack)}";

    /// <summary>Says which castle level is required.</summary>
    public static string WaitsForCastle(long level) => $"{Text(CastleLevel)}{level}";

    /// <summary>The text above a control's description: its name if the control doesn't show it, and what it requires.</summary>
    public static string? TitleOf(PnxControl control)
    {
        var waitsFor = control.Enabled ? null : WaitsFor(control);
        var isNameless = (control.Enabled ? control.Style.Normal : control.Style.Disabled).TextColor.A == 0;
        var name = isNameless ? StringManager.Instance.GetOriginStringFromUITable(control.Name) : null;
        return (name, waitsFor) switch
        {
            ({ Length: > 0 }, { }) => $"{{C FFC85A}}{name}{{C ?}}{{N}}{waitsFor}",
            ({ Length: > 0 }, null) => $"{{C FFC85A}}{name}{{C ?}}",
            _ => waitsFor,
        };
    }

    /// <summary>Says which mission is required.</summary>
    public static string WaitsForMission(long mission) => Text(FirstTake) + MissionTexts.NameOfQuest(mission);

    /// <summary>What a disabled button requires; null if its own window explains it.</summary>
    static string? WaitsFor(PnxControl control)
    {
        if (control is not PnxButton button || button.IsGridTitle)
            return null;
        if (button.Name == "5133_BTN_Castle" && CSSceneController.Instance.IsFirstGame)
            return Text(FirstWin) + Data.GetKoreanName("Nation", "NAT_NAME", CSLocalMapViewController.PlayedFront);
        // A window in front disables open buttons, too.
        if (HudLevels.LevelFor(button.Name) > 0 && HudLevels.IsOpenAt(button.Name, Player.Level))
            return null;
        if (button.Name == "5133_BTN_GoToWar" && Player.Level >= HudLevels.LevelFor(button.Name))
            return WaitsForMission(HudLevels.FirstCampaign);
        if (HudLevels.LevelFor(button.Name) is > 0 and var level)
            return Player.Level < level ? WaitsForCastle(level) : HudLevels.IsWorldOpen ? Text(FirstMove) : WayIntoWorld;
        var window = button.ParentWindow?.Owner.Parent?.Name;
        foreach (var row in HudLevels.Rows)
        {
            if (HudLevels.PathOf(row) != window || HudLevels.IsUnlocked(row))
                continue;
            var (building, needed) = (row.Number("HUDMENU_BUILDING_ID"), row.Number("HUDMENU_BUILDING_LV"));
            return building == GlobalVar.MainBuildingID
                ? WaitsForCastle(needed)
                : $"{Text(Needed)}{Data.GetKoreanName("BldBase", "BLD_BASE_NAME", building)} {needed}";
        }
        return button.ParentWindow?.Name switch
        {
            HudLevels.TaxesWindow when HudLevels.IsBeforeTaxes => WaitsForMission(LessonOf.Missions),
            HudLevels.TrialsWindow when !HudLevels.IsWorldOpen => WayIntoWorld,
            _ => null,
        };
    }
}
