using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The names of buttons that show none, and what a shadow waits for.</summary>
static class HudTips
{
    const int CastleLevel = 3900409;
    const int Needed = 5133952;
    const int FirstWin = 5133953;
    const int FirstTake = 5133956;

    static string WayIntoWorld => $"{Text(FirstWin)}{Data.GetKoreanName("Nation", "NAT_NAME", FrontRules.PetrelStack)}";

    /// <summary>What is said about something that is closed until the castle has grown.</summary>
    public static string WaitsForCastle(long level) => $"{Text(CastleLevel)}{level}";

    /// <summary>What stands in front of a control's description: its name, where that can't be read, and what it waits for.</summary>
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

    /// <summary>What opens with a mission says which.</summary>
    public static string WaitsForMission(long mission) => Text(FirstTake) + MissionTexts.NameOfQuest(mission);

    /// <summary>Why a button can't be used: something has to grow first. Otherwise its window knows.</summary>
    static string? WaitsFor(PnxControl control)
    {
        if (control is not PnxButton button || button.IsGridTitle)
            return null;
        if (button.Name == "5133_BTN_Castle" && CSSceneController.Instance.IsFirstGame)
            return Text(FirstWin) + Data.GetKoreanName("Nation", "NAT_NAME", CSLocalMapViewController.PlayedFront);
        if (button.Name == "5133_BTN_GoToWar" && Player.Level >= HudLevels.LevelFor(button.Name))
            return WaitsForMission(HudLevels.FirstCampaign);
        if (HudLevels.LevelFor(button.Name) is > 0 and var level)
            return Player.Level < level ? WaitsForCastle(level) : WayIntoWorld;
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
        return button.ParentWindow?.Name == HudLevels.TrialsWindow && !HudLevels.IsWorldOpen ? WayIntoWorld : null;
    }
}
